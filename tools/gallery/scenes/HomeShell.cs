/*
 * Opens the home on its different pages and shows the sheets, bubbles and notices that can lie
 * over it. Scenes of a page go through SampleHome.Page and those of a sheet through
 * SampleHome.Sheet, and both get the opening call as a function to run later. That delay matters,
 * because the calls use live objects such as HomeNavigation.instance, MenuViewSprite.Instance and
 * RefPopUpsHome.instance.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Gallery.Scenes;

/// <summary>The home's pages, and the sheets and bubbles of its shell.</summary>
public static class HomeShell
{
    /// <summary>Without the free pot, which Play would ask the player to open first.</summary>
    public static SceneObject HomePage() => SampleHome.Page(player: SampleHome.WithPot(TypePot.GOLDEN_POT));

    public static SceneObject HomeOnShop() => SampleHome.Page(AbsPageHomeSprite.Boutique);

    public static SceneObject HomeOnCards() => SampleHome.Page(AbsPageHomeSprite.Deck);

    public static SceneObject HomeOnClan() => SampleHome.Page(AbsPageHomeSprite.Clan);

    /// <summary>All that can ask for attention at once.</summary>
    public static SceneObject BusyHome() => SampleHome.Page(before: () => ModelJoueur.messages_crm_non_lus = 1, then: () =>
    {
        // The two notices differ in showBG, so both looks of the badge are in one picture.
        HomeNavigation.instance!.SetNotification(AbsPageHomeSprite.Deck, 3, showBG: false);
        HomeNavigation.instance.SetNotification(AbsPageHomeSprite.Clan, 2, showBG: true);
        HomeNavigation.instance.SetInfobulle(AbsPageHomeSprite.Boutique, Texts.NewCardsOfTheDay);
        HomeNavigation.AfficherDoigtTuto(AbsPageHomeSprite.Island);

        var start = MenuViewSprite.Instance!.PageCombat.BoutonPlay;
        // The flag is cleared before the balance changes. The 120 added to the balance and the 120
        // given to GlingGling belong together and should change together.
        HomeHeader.CanMajFleurs = false;
        ModelJoueur.droplets += 120;
        HomeHeader.GlingGling(120, fleurs: true);
        // Twenty flowers start at the Play button and head for MenuViewSprite.IcoFleur. Each gets
        // its own number i, with the same timing values.
        for (var i = 0; i < 20; i++)
            FXGainXP.Create(Icons.Flower, start, MenuViewSprite.ParentFxDroplets)
                .Init(default, i, MenuViewSprite.IcoFleur, null, 150, 0.01f, 0.03f);
    });

    public static SceneObject ClanBanner() => SampleHome.Sheet(() =>
    {
        // Fills the three placeholders of the gift text and passes Endless as the duration, so
        // that the banner stays for the picture. Both buttons do nothing.
        AfficheNotifTop.AfficheNotifAvecBoutons(
            Texts.GiftReceived.With("nom", "Capucine").With("nb", 3).With("nomCarte", ModelTexte.GetTexte(ModelTexte.NOMS_FRUITS[3])),
            () => { }, () => { }, Texts.Accept, Texts.Decline, AfficheNotifTop.Endless);
        // Points at the Play button, shifted by 140 and -30, while the banner is up.
        GestionDoigtTuto.AfficherDoigtTuto("demo", MenuViewSprite.Instance!.PageCombat.BoutonPlay, new(140, -30));
    });

    public static SceneObject PotContents() => SampleHome.Sheet(() =>
    {
        var bubble = new InfobulleCoffre();
        var pot = Icons.Create("pots/07", 260).At(Align.Center, 360, -100);
        // Pot and bubble are both on the canvas before the bubble is filled, since the next call
        // takes the pot as the thing to place the bubble by.
        RefPopUpsHome.instance!.Canvasparent.With(pot, bubble);
        bubble.GenereretPlacerInfobulle(new(dropletsMin: 420, dropletsMax: 560, nbCartes: 48, nbRare: 9, nbLegend: 1, nbChampi: 2), pot);
    });

    public static SceneObject Settings() => SampleHome.Sheet(GestionFicheSettings.AfficherFicheSettings);

    public static SceneObject Languages() => SampleHome.Sheet(GestionFicheChoixLangue.AfficherFicheChoixLangue);

    public static SceneObject Quit() => SampleHome.Sheet(GestionFicheQuitterJeu.AfficherFicheValiderQuitter);

    public static SceneObject DialogueSheet() => SampleHome.Sheet(() => GestionFicheDialogue.AfficherFicheDialogue(
        Texts.ShortMaintenanceTitle, Texts.ShortMaintenanceText, Texts.Ok, null, GestionFicheDialogue.colorBouton.vert));

    /// <summary>
    /// Shows the sheet with two answers; both handlers are null, as the scene is only looked at.
    /// </summary>
    public static SceneObject TwoChoicesSheet() => SampleHome.Sheet(() =>
        GestionFicheDialogueDoubleChoix.AfficherFicheDialogue(Texts.ShopPage, Texts.SilentStore, Texts.Yes, Texts.No, null, null));

    /// <summary>
    /// Joins thirteen descriptions, entries 1 to 13, with blank lines between them to get a text of
    /// great length. The end of the range, 14, is not included.
    /// </summary>
    public static SceneObject LongSheet() => SampleHome.Sheet(() => GestionFicheDialogueLongue.AfficherFicheDialogue(
        Texts.CardsPage, string.Join("\n\n", ModelTexte.DESCRIPTIONS_FRUITS[1..14].Select(ModelTexte.GetTexte)), Texts.Ok));
}
