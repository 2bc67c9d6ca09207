/*
 * Lays a support chat over the battle page and gives the page back on closing. CallChat reuses the
 * chat found on the page or builds one, then Ouvrir locks the input, slides the two tabs in,
 * requests the letters and fades the veil; the battle is hidden and the list shown only when that
 * fade ends. CloseChat runs the same way backwards and leaves the chat inactive on the page. The
 * letters arrive by callback and are rebuilt only when their numbers have changed.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

/// <summary>The player's letters to the support and its answers, in place of the battle page, its header and its bar.</summary>
public sealed class HomeCombat_Chat : Element
{
    /// <summary>
    /// The duration serves both fades of the veil and the closing slide; the opening slide has its
    /// own time and delay.
    /// </summary>
    private const float duree = 0.25f, hauteurOnglet = 190;

    private readonly HomeCombatSprite page;
    private readonly Image Fond = new Image(name: "ombre") { Tint = Palette.VoileDeFiche, Alpha = 0 }.FillParent();
    private readonly Column lettres = new(Theme.Ecart) { Padding = Theme.Ecart };
    private readonly Defilement parentChat;
    private readonly Element OngletFermer, OngletContacter;

    /// <summary>The numbers of the letters that are shown.</summary>
    private int[] datas = [];

    /// <summary>
    /// Builds the chat in its closed state: transparent veil, inactive list, tabs beyond the edges.
    /// Adding itself to the page's content is what lets instance find it later.
    /// </summary>
    private HomeCombat_Chat(HomeCombatSprite page) : base("support")
    {
        this.page = page;
        parentChat = new Defilement(new Element("lettres") { lettres.A(Align.Bottom) }) { Active = false }
            .FillParent(bottom: Bas - 16, top: Haut - 16);
        // Shifted up by its own height, so it waits just above the top edge; the other tab waits
        // below the bottom edge in the same way.
        OngletFermer = new Element("onglet-fermer").De(Theme.LargeurPage, hauteurOnglet).A(Align.Top, 0, hauteurOnglet).Avec(
            Etiquette.Enseigne(Textes.Courrier, Theme.TexteTitre),
            Bouton.Fermer(CloseChat).CentreSur(Align.Right, -60));
        OngletContacter = new Element("onglet-contacter").De(Theme.LargeurPage, hauteurOnglet).A(Align.Bottom, 0, -hauteurOnglet).Avec(
            new Bouton(Textes.NousEcrire, Teinte.Or, CallContacter, 640, Theme.HauteurGrandBouton) { Icone = "icones/crayon" });
        this.FillParent().Avec(Fond, parentChat, OngletFermer, OngletContacter);
        page.Contenu.Add(this);
    }

    /// <summary>
    /// Looked up on the current page instead of being stored, so it cannot outlive that page. Null
    /// without a battle page or before the first opening.
    /// </summary>
    public static HomeCombat_Chat? instance => HomeCombatSprite.instance?.Contenu.Children.OfType<HomeCombat_Chat>().FirstOrDefault();

    /// <summary>
    /// Space taken at the top once open: the tab plus the safe zone, which Theme.Unite converts
    /// from canvas units to pixels.
    /// </summary>
    private static float Haut => hauteurOnglet + AspectUtility.SafeZoneTop * Theme.Unite;

    private static float Bas => hauteurOnglet + AspectUtility.SafeZoneBottom * Theme.Unite;

    public static void CallChat()
    {
        if (HomeCombatSprite.instance is { } page) (instance ?? new(page)).Ouvrir();
    }

    /// <summary>
    /// The input lock and the chat's reach are given up at once, but the element stays active until
    /// the veil has faded, or the fade would not be seen.
    /// </summary>
    public void CloseChat()
    {
        GameController.UpdateView();
        Verrouiller(false);
        IsOutOfReach = true;
        Glisser(haut: hauteurOnglet, bas: -hauteurOnglet, duree, retard: 0);
        parentChat.Active = false;
        Fondre(0, () =>
        {
            Active = false;
            page.Defile.RendreLeCombat();
        });
        HomeNavigation.DoShow();
        HomeHeader.DoShow();
    }

    public void RefreshMessagerie() => ActionsMessagerie.GetMessages(GenerationListeItemsMessagerie);

    /// <summary>
    /// These flags are static and outlast the chat, so a lock set on opening must be released on
    /// closing.
    /// </summary>
    private static void Verrouiller(bool verrou)
    {
        MyClickRaycaster.IgnorePadding = verrou;
        MyClickRaycaster.CantDesignorePadding = verrou;
        HomeNavigation.CantCLickonItem = verrou;
    }

    private void Ouvrir()
    {
        Active = true;
        IsOutOfReach = false;
        Verrouiller(true);
        MenuViewSprite.StopScroll();
        // The targets reduce to the safe zones alone: hauteurOnglet - Haut is minus the top one,
        // Bas - hauteurOnglet plus the bottom one. Without a notch both are 0, flush with the
        // edges.
        Glisser(haut: hauteurOnglet - Haut, bas: Bas - hauteurOnglet, 0.275f, retard: 0.15f);
        parentChat.Attendre();
        RefreshMessagerie();
        page.Defile.ReduireLeCombat(duree);
        // The battle is hidden only under the finished veil. The list is scrolled again here
        // because it was inactive while the letters may have come in.
        Fondre(1, () =>
        {
            // The settings, which this comes from, have freed the bar as they closed.
            Verrouiller(true);
            page.Defile.MasquerLeCombat();
            parentChat.Active = true;
            AllerALaDerniere();
        });
        HomeNavigation.DoHide();
        HomeHeader.DoHide();
    }

    private void Glisser(float haut, float bas, float temps, float retard)
    {
        // A slide still running from the opposite move would pull the tabs to the other target.
        OngletFermer.KillTweens();
        OngletContacter.KillTweens();
        OngletFermer.MoveYTo(haut, temps, Ease.OutQuad).After(retard);
        OngletContacter.MoveYTo(bas, temps, Ease.OutQuad).After(retard);
    }

    private void Fondre(float alpha, Action puis)
    {
        Fond.KillTweens();
        // Callers give 0 or 1; the veil stops at 0.8, so it never becomes fully opaque.
        Fond.FadeTo(alpha * 0.8f, duree).Then(puis);
    }

    private void CallContacter() => ActionsMessagerie.AfficherMessagerie(RefreshMessagerie);

    /// <summary>
    /// Runs as the answer to a request, so the chat may be gone by then.
    /// </summary>
    private void GenerationListeItemsMessagerie()
    {
        if (IsDestroyed) return;

        if (Messagerie.Messages.Count == 0)
        {
            parentChat.DireVide(Textes.AucunMessage, surCreme: false);
            return;
        }

        parentChat.MontrerContenu();
        // Only the numbers and their order are compared: going from 4, 5 to 4, 5, 6 rebuilds the
        // list, while a letter that was merely marked as read keeps its bubble.
        int[] numeros = [.. Messagerie.Messages.Select(lettre => lettre.no_message)];
        if (numeros.SequenceEqual(datas)) return;

        datas = numeros;
        lettres.Vider();
        foreach (var lettre in Messagerie.Messages) lettres.Add(new ItemMessagerie().GenererItemMessagerie(lettre));
        AllerALaDerniere();
    }

    // A few letters lie at the bottom, where the last of many does.
    private void AllerALaDerniere()
    {
        // The column must be arranged before its height is read. Letters 300 high in a view of
        // 1000 give a content of 1000; letters 1400 high give 1400 and can be scrolled.
        lettres.Arrange();
        parentChat.Vue.Content.Height = Math.Max(lettres.Height, parentChat.Height);
        parentChat.AllerEnBas();
    }
}
