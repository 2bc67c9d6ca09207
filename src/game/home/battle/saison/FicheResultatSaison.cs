/*
 * Shows the end of a season: the cups count down from Saison.coupes_avant to ModelJoueur.coupe,
 * then either the pot or a word of encouragement appears, and the button comes last. Remplir picks
 * the variant from Saison.palier_pot, where 0 means no pot, and restarts the Reveler routine that
 * plays these steps. The button leads through LanceRecolte to OpenPotsSaison or to Quitter. Both
 * paths can end in Saison.RecompenseOK, but with a pot only the second pass of OpenPotsSaison
 * calls it.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

using Saison = Pellomar.Game.Models.ModelRecompenseChampionatEnAttente;

namespace Pellomar.Game.Home.Battle;

/// <summary>A season's end: the cups run down to where the next one begins, and the pot of the tier that was reached is opened.</summary>
public sealed class FicheResultatSaison : Fiche<FicheResultatSaison>
{
    private const int imagesDuDecompte = 70;
    private const float delaiDeFermeture = 0.1375f;

    private readonly Label TxtNbCoupes = Typo.Blanc(taille: 110).SurUneLigne(380).A(Align.Center, 90);
    private readonly Label TxtAmelioretoi = Typo.Brun(taille: Theme.TexteNom).Dans(760, 300);
    private readonly Image pastille = Icones.Creer("", 220).A(Align.Center, 150, -70);
    private readonly Element RecompenseFondPot = new("pot"), recolte = new("recolte");
    private readonly Bouton boutonRecolter;
    private Routine? reveal;

    public FicheResultatSaison() : base(Textes.FinDeSaison)
    {
        boutonRecolter = new("", Teinte.Or, LanceRecolte, 560, Theme.HauteurGrandBouton);
        RecompenseFondPot.Avec(
            Cadres.Rayons(440, Palette.Or), Icones.Creer(HelperImagesPots.GetSpriteImagePot(TypePot.CHAMPION_POT), 380), pastille);
        Corps.Avec(
            Typo.Doux(Textes.TesCoupes, Theme.TexteNom),
            Disposition.Zone(Theme.LargeurContenu, 160).Avec(Icones.Creer(Icones.Coupe, 160).A(Align.Center, -180), TxtNbCoupes),
            Typo.Doux(Textes.TaRecompense, Theme.TexteNom),
            Cadres.CreuxCreme(Theme.LargeurContenu, 450).Avec(RecompenseFondPot, TxtAmelioretoi),
            Disposition.Zone(Theme.LargeurContenu, Theme.HauteurGrandBouton).Avec(recolte.Avec(boutonRecolter)));
    }

    protected override Action? ActionDuBloqueur => null;

    public static void AfficherFicheResultatSaison() => Ouvrir();

    /// <param name="reac">It closes for the pot's opening, which takes the input itself.</param>
    public static void CloseFiche(bool reac)
    {
        if (instance is { opened: true } fiche) fiche.After(delaiDeFermeture, () => fiche.Fermer(desactiveRaycast: !reac));
    }

    /// <summary>Also the completion of its own opening: the second time there is no pot left, and the season is forgotten.</summary>
    public static void OpenPotsSaison()
    {
        var scene = MenuViewSprite.AnimeOuverturePot;
        if (Saison.GetPotRecompense())
        {
            // The scene is told not to hide itself, because its end calls this method again and
            // the other branch then hides it.
            scene.Prepare(autoHide: false);
            scene.StartAnime(OpenPotsSaison);
            CloseFiche(reac: true);
        }
        else
        {
            scene.HideAnime();
            Saison.RecompenseOK();
        }
    }

    protected override void Quitter()
    {
        // With a tier above 0 this only closes the sheet, so the season stays pending and its pot
        // can still be collected.
        CloseFiche(reac: false);

        // Seen, and nothing to collect: it is not to come back after every match and at every start.
        if (Saison.palier_pot == 0) Saison.RecompenseOK();
    }

    protected override void Remplir()
    {
        var avecPot = Saison.palier_pot > 0;
        boutonRecolter.Texte = avecPot ? Textes.SaisonRecolter : Textes.SaisonContinuer;
        // Without a pot the badge keeps its former image, which does not show because its parent
        // RecompenseFondPot stays hidden.
        if (avecPot) pastille.Source = Champions.Pastille(Saison.palier_pot);
        // Two running reveals would write the same label and scale the same elements.
        reveal?.Stop();
        reveal = Run(Reveler(avecPot));
    }

    private void LanceRecolte()
    {
        if (Saison.palier_pot > 0) OpenPotsSaison();
        else Quitter();
    }

    private static void Paraitre(Element chose, float duree, Ease courbe)
    {
        chose.FadeAllTo(1, duree);
        chose.ScaleTo(1, duree, courbe);
    }

    private IEnumerator<Wait> Reveler(bool avecPot)
    {
        var coupes = Saison.coupes_avant;
        TxtAmelioretoi.Text = "";
        TxtNbCoupes.Text = Typo.Nombre(coupes);
        // Tweens left from an earlier reveal are killed first, or they would go on changing the
        // scale and opacity reset here.
        foreach (var cache in (Element[])[TxtNbCoupes, RecompenseFondPot, recolte])
        {
            cache.KillTweens();
            cache.Scale = Vector2.Zero;
            cache.Look.Alpha = 0;
        }

        SoundManager.CallSound(_IDSon.AreneUp);
        yield return Wait.For(1.05f);

        Paraitre(TxtNbCoupes, 0.25f, Ease.OutBackBy(1.5f));
        yield return Wait.For(0.35f);

        // The whole division sets how many cups go per frame: 750 lost cups give 10 and take 75
        // frames, while 139 give 1 and take 139. Below 70 it yields 0, which Math.Max lifts to 1
        // so that the loop still ends.
        var pas = Math.Max(1, (coupes - ModelJoueur.coupe) / imagesDuDecompte);
        while (coupes > ModelJoueur.coupe)
        {
            // The last step is cut short to land exactly on the current cups. If there were none
            // to lose, the loop is skipped and the first number stays.
            coupes = Math.Max(coupes - pas, ModelJoueur.coupe);
            TxtNbCoupes.Text = Typo.Nombre(coupes);
            yield return Wait.Frame;
        }

        if (avecPot)
        {
            yield return Wait.For(0.25f);

            Paraitre(RecompenseFondPot, 0.3f, Ease.OutBack);
        }
        else TxtAmelioretoi.Text = Textes.SaisonPlusHaut;
        yield return Wait.For(avecPot ? 1 : 0.5f);

        Paraitre(recolte, 0.3f, Ease.OutBack);
    }
}
