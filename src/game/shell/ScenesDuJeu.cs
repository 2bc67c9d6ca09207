/*
 * Names the scenes and builds the shell, the object that is kept while other scenes come and go.
 * Enregistrer hands over factories, so nothing is built until a scene is asked for. CreerCoquille
 * makes the error button first, because the button has to be both a child of the shell and a
 * property of its GameController.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Shell;

/// <summary>The scenes of the game by name.</summary>
public static class ScenesDuJeu
{
    public const string Depart = "Boot";

    /// <summary>What outlasts all other scenes.</summary>
    public const string Coquille = "Loading";
    public const string Accueil = "HomeSprite";

    public static void Enregistrer()
    {
        Scenes.Register(Depart, AssetsBundleLoader.Creer);
        // A lambda, because a method group with an optional parameter does not fit a delegate
        // without parameters.
        Scenes.Register(Coquille, static () => CreerCoquille());
    }

    /// <param name="dejaALAccueil">See <see cref="GameController.DejaALAccueil"/>.</param>
    public static SceneObject CreerCoquille(bool dejaALAccueil = false)
    {
        // Plane 1040 is above the highest one given out in Meubler, 1030 for the dialogs, so the
        // button can be reached over them.
        var coquille = Meubler(CreerBoutonErreur(1040), dejaALAccueil);
        foreach (var canvas in coquille.AllBelow<Canvas>()) canvas.Layer = Calques.Coquille;
        return coquille;
    }

    private static Canvas CreerBoutonErreur(int plan)
    {
        var bouton = Boutons.Rond("ui/icone-infos", GameController.ResetGame, taille: 72);
        bouton.Anchors = Align.TopRight;
        bouton.Position = new(-48, -48 - AspectUtility.SafeZoneTop);

        var ecran = Ecrans.Creer("erreur", plan);
        ecran.Add(bouton);
        // Hidden until something activates the canvas; GameController holds this same one as
        // BoutonErreur.
        ecran.Active = false;
        return ecran;
    }

    // From back to front.
    private static SceneObject Meubler(Canvas boutonErreur, bool dejaALAccueil) => new("coquille")
    {
        KeepAcrossScenes = true,
        Contents =
        {
            ScreenLoader.Creer(1000),
            ReferencePopups.Creer(1012),
            MyWebView.Creer(1018),
            AffichageInfos.Creer(1020),
            DialogManager.Creer(1030),
            boutonErreur,
            PopupsManager.Creer(),
            new SceneObject("pointeur") { new MyClickRaycaster(), new ResolutionUtils() },
            SoundManager.Creer(),
            new InactivityChecker(),
            new GameController { BoutonErreur = boutonErreur, DejaALAccueil = dejaALAccueil },
        },
    };
}
