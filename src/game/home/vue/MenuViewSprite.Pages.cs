using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home;

// From page to page.
public sealed partial class MenuViewSprite
{
    private const int aucune = -1;

    private int page_actu = aucune;

    /// <summary>The number of the current page; see <see cref="AbsPageHomeSprite"/>.</summary>
    public static int PageActu => Instance is { page_actu: not aucune } vue ? vue.page_actu : AbsPageHomeSprite.Combat;

    public IReadOnlyList<AbsPageHomeSprite> Pages { get; }

    public AbsPageHomeSprite PageBoutique => Pages[AbsPageHomeSprite.Boutique];

    public AbsPageHomeSprite PageDeck => Pages[AbsPageHomeSprite.Deck];

    public AbsPageHomeSprite PageCombat => Pages[AbsPageHomeSprite.Combat];

    public AbsPageHomeSprite PageClan => Pages[AbsPageHomeSprite.Clan];

    public AbsPageHomeSprite PageLast => Pages[AbsPageHomeSprite.Ile];

    private AbsPageHomeSprite? PageMontree => page_actu == aucune ? null : Pages[page_actu];

    /// <summary>The page of that kind; null without a home.</summary>
    public static T? Page<T>() where T : class => Instance?.Pages.OfType<T>().FirstOrDefault();

    public static void AfficheUnePage(int page)
    {
        if (Instance is not { } vue) return;

        // While the player's challenge waits for an answer, the clan's page cannot be left: it alone can withdraw the challenge.
        if (PageActu == AbsPageHomeSprite.Clan && Liens.BloqueControlsForDuel?.Invoke() == true) return;

        GameController.UpdateView();
        vue.scrollsnap.CurrentPage = page;
    }

    public static void AffichePageDeckForUpgrade()
    {
        Page<IPageDeck>()?.ChoisirUneCarteAAmeliorer();
        AfficheUnePage(AbsPageHomeSprite.Deck);
    }

    /// <summary>Ignored while the pages are being dragged.</summary>
    public static void NavigationClicked(int page)
    {
        if (!Vivante.scrollsnap.isScrolling) AfficheUnePage(page);
    }

    /// <summary>The pages and the deck's list hold still: something else needs the finger.</summary>
    public static void StopScroll()
    {
        Instance?.scrollsnap.Enabled = false;
        Page<IPageDeck>()?.StopScroll();
    }

    public static void StartScroll()
    {
        Instance?.scrollsnap.Enabled = true;
        Page<IPageDeck>()?.StartScroll();
    }

    public static void ForceMajCartes() => Page<IPageDeck>()?.ForceUpdateCartes();

    public static void ForceMajCarte(int idCarte, bool isChampi) => Page<IPageDeck>()?.ForceUpdateCarte(idCarte, isChampi);

    public static void ForceMajBoutique()
    {
        Instance?.PageBoutique.UpdatePage(changed: false);
        ModelPaiements.MajOffresDecouverteDeCartes();
    }

    private void OnPageChange(int page)
    {
        if (page == AbsPageHomeSprite.Combat) header.ModeComplet();
        else if (page < AbsPageHomeSprite.Combat) header.ModeReduit();
        else header.ModePasLa();
        PoserLesBandes(page);
        if (page == page_actu) return;

        if (page_actu == AbsPageHomeSprite.Boutique) ModelPaiements.ValideConsultationPromo();
        PageMontree?.OnDesactive();
        PageMontree?.OnPageQuit();
        if (page_actu == AbsPageHomeSprite.Clan) ModelInfoClub.SaveLastChatItem();

        page_actu = page;
        Pages[page].OnActive();
        Pages[page].UpdatePage(changed: true);

        // After the update above, in which the chat marks the new messages: those after the one that was saved last.
        if (page == AbsPageHomeSprite.Clan) ModelInfoClub.SaveLastChatItem();
        if (page != AbsPageHomeSprite.Combat) navigation.HideInfobulle(AbsPageHomeSprite.Boutique);
        if (page == AbsPageHomeSprite.Boutique) EntrerDansLaBoutique();
        if (page == AbsPageHomeSprite.Clan) (PageClan as IPageClan)?.LancerRechercheSiPasDeClan();

        if (posDoigtTuto < 0 || posDoigtTuto == page) HomeNavigation.MasquerDoigtTuto();
        else SetTimeout.Add(MajTuto, 0.5f);
        MajNotifsNavigation();

        if (page is not (AbsPageHomeSprite.Boutique or AbsPageHomeSprite.Combat)
            && ModelRecompenseEnAttente.status == RecompenseStatus.A_VALIDER)
            Liens.AfficherFichePertePartie?.Invoke();
    }
}
