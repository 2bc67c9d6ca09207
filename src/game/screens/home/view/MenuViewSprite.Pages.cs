using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home;

// From page to page.
public sealed partial class MenuViewSprite
{
    private const int none = -1;

    private int page_actu = none;

    /// <summary>The number of the current page; see <see cref="AbsPageHomeSprite"/>.</summary>
    public static int PageActu => Instance is { page_actu: not none } view ? view.page_actu : AbsPageHomeSprite.Battle;

    public IReadOnlyList<AbsPageHomeSprite> Pages { get; }

    public HomeBoutiqueSprite PageBoutique { get; }

    public HomeDeckSprite PageDeck { get; }

    public HomeCombatSprite PageCombat { get; }

    public HomeClanSprite PageClan { get; }

    public AbsPageHomeSprite PageLast { get; }

    private AbsPageHomeSprite? ShownPage => page_actu == none ? null : Pages[page_actu];

    public static void AfficheUnePage(int page)
    {
        if (Instance is not { } view) return;

        // While the player's challenge waits for an answer, the clan's page cannot be left: it alone can withdraw the challenge.
        if (PageActu == AbsPageHomeSprite.Clan && HomeClanSprite.BloqueControlsForDuel) return;

        GameController.UpdateView();
        view.scrollsnap.CurrentPage = page;
    }

    public static void AffichePageDeckForUpgrade()
    {
        CarteDeck.MustSelectFisrstCarteUpgradableInDeck = true;
        AfficheUnePage(AbsPageHomeSprite.Deck);
    }

    /// <summary>Ignored while the pages are being dragged.</summary>
    public static void NavigationClicked(int page)
    {
        if (!LiveInstance.scrollsnap.isScrolling) AfficheUnePage(page);
    }

    /// <summary>The pages and the deck's list hold still: something else needs the finger.</summary>
    public static void StopScroll()
    {
        Instance?.scrollsnap.Enabled = false;
        Instance?.PageDeck.StopScroll();
    }

    public static void StartScroll()
    {
        Instance?.scrollsnap.Enabled = !HomeClanSprite.BloqueControlsForDuel;
        Instance?.PageDeck.StartScroll();
    }

    public static void ForceMajCartes() => Instance?.PageDeck.ForceUpdateCartes();

    public static void ForceMajCarte(int idCarte, bool isChampi) => Instance?.PageDeck.ForceUpdateCarte(idCarte, isChampi);

    public static void ForceMajBoutique()
    {
        Instance?.PageBoutique.UpdatePage(changed: false);
        ModelPaiements.MajOffresDecouverteDeCartes();
    }

    private void OnPageChange(int page)
    {
        // The support's letters hide header and bar: on another page there would be no way out.
        if (page != AbsPageHomeSprite.Battle) HomeCombat_Chat.instance?.CloseChat();

        if (page == AbsPageHomeSprite.Battle) header.ModeComplet();
        else if (page < AbsPageHomeSprite.Battle) header.ModeReduit();
        else header.ModePasLa();
        SetPadding(page);
        if (page == page_actu) return;

        if (page_actu == AbsPageHomeSprite.Boutique) ModelPaiements.ValideConsultationPromo();
        ShownPage?.OnDesactive();
        ShownPage?.OnPageQuit();
        if (page_actu == AbsPageHomeSprite.Clan) ModelInfoClub.SaveLastChatItem();

        page_actu = page;
        Pages[page].OnActive();
        Pages[page].UpdatePage(changed: true);

        // After the update above, in which the chat marks the new messages: those after the one that was saved last.
        if (page == AbsPageHomeSprite.Clan) ModelInfoClub.SaveLastChatItem();
        if (page != AbsPageHomeSprite.Battle) navigation.HideInfobulle(AbsPageHomeSprite.Boutique);
        if (page == AbsPageHomeSprite.Boutique) EnterShop();
        if (page == AbsPageHomeSprite.Clan) PageClan.LancerRechercheSiPasDeClan();

        if (posDoigtTuto < 0 || posDoigtTuto == page) HomeNavigation.MasquerDoigtTuto();
        else SetTimeout.Add(MajTuto, 0.5f);
        MajNotifsNavigation();

        if (page is not (AbsPageHomeSprite.Boutique or AbsPageHomeSprite.Battle)
            && ModelRecompenseEnAttente.status == RecompenseStatus.A_VALIDER)
            GestionFichePertePartie.AfficherFichePertePartie();
    }
}
