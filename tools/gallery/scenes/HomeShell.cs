using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Gallery.Scenes;

/// <summary>The home's pages, and the sheets and bubbles of its shell.</summary>
public static class HomeShell
{
    /// <summary>Without the free pot, which Play would ask her to open first.</summary>
    public static SceneObject Accueil() => Vitrine.Accueil(joueur: Vitrine.Pot(TypePot.GOLDEN_POT));

    public static SceneObject AccueilBoutique() => Vitrine.Accueil(AbsPageHomeSprite.Boutique);

    public static SceneObject AccueilCartes() => Vitrine.Accueil(AbsPageHomeSprite.Deck);

    public static SceneObject AccueilClan() => Vitrine.Accueil(AbsPageHomeSprite.Clan);

    /// <summary>All that can ask for attention at once.</summary>
    public static SceneObject AccueilAgite() => Vitrine.Accueil(avant: () => ModelJoueur.messages_crm_non_lus = 1, puis: () =>
    {
        HomeNavigation.instance!.SetNotification(AbsPageHomeSprite.Deck, 3, showBG: false);
        HomeNavigation.instance.SetNotification(AbsPageHomeSprite.Clan, 2, showBG: true);
        HomeNavigation.instance.SetInfobulle(AbsPageHomeSprite.Boutique, Textes.NouvellesCartesDuJour);
        HomeNavigation.AfficherDoigtTuto(AbsPageHomeSprite.Ile);

        var depart = MenuViewSprite.Page<IPageCombat>()!.BoutonPlay;
        HomeHeader.CanMajFleurs = false;
        ModelJoueur.droplets += 120;
        HomeHeader.GlingGling(120, fleurs: true);
        for (var i = 0; i < 20; i++)
            FXGainXP.Creer(Icones.Fleur, depart, MenuViewSprite.ParentFxDroplets)
                .Init(default, i, MenuViewSprite.IcoFleur, null, 150, 0.01f, 0.03f);
    });

    public static SceneObject Banniere() => Vitrine.Fiche(() =>
    {
        AfficheNotifTop.AfficheNotifAvecBoutons(
            Textes.DonRecu.Avec("nom", "Capucine").Avec("nb", 3).Avec("nomCarte", ModelTexte.GetTexte(ModelTexte.NOMS_FRUITS[3])),
            () => { }, () => { }, Textes.Accepter, Textes.Refuser, AfficheNotifTop.SansFin);
        GestionDoigtTuto.AfficherDoigtTuto("essai", MenuViewSprite.Page<IPageCombat>()!.BoutonPlay, new(140, -30));
    });

    public static SceneObject ContenuDUnPot() => Vitrine.Fiche(() =>
    {
        var bulle = new InfobulleCoffre();
        var pot = Icones.Creer("pots/07", 260).A(Align.Center, 360, -100);
        RefPopUpsHome.instance!.Canvasparent.Avec(pot, bulle);
        bulle.GenereretPlacerInfobulle(new(dropletsMin: 420, dropletsMax: 560, nbCartes: 48, nbRare: 9, nbLegend: 1, nbChampi: 2), pot);
    });

    public static SceneObject Reglages() => Vitrine.Fiche(GestionFicheSettings.AfficherFicheSettings);

    public static SceneObject Langues() => Vitrine.Fiche(GestionFicheChoixLangue.AfficherFicheChoixLangue);

    public static SceneObject Quitter() => Vitrine.Fiche(GestionFicheQuitterJeu.AfficherFicheValiderQuitter);

    public static SceneObject FicheDialogue() => Vitrine.Fiche(() => GestionFicheDialogue.AfficherFicheDialogue(
        Textes.PauseTitre, Textes.PauseTexte, Textes.PauseBouton, null, GestionFicheDialogue.colorBouton.vert));

    public static SceneObject FicheDoubleChoix() => Vitrine.Fiche(() =>
        GestionFicheDialogueDoubleChoix.AfficherFicheDialogue(Textes.PageBoutique, Textes.MagasinMuet, Textes.Oui, Textes.Non, null, null));

    public static SceneObject FicheLongue() => Vitrine.Fiche(() => GestionFicheDialogueLongue.AfficherFicheDialogue(
        Textes.PageCartes, string.Join("\n\n", ModelTexte.DESCRIPTIONS_FRUITS[1..14].Select(ModelTexte.GetTexte)), Textes.PauseBouton));
}
