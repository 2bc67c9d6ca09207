/*
 * Plays the discovery of a new card: header and pot fade, the legend slides under the card, the
 * fanfare sounds, and then the usual layout comes back. It starts from AnimeComplete_2 during a
 * pot, or alone through LanceAnimeDecouverteDeCarte, and IsAnimeDecouverteOnly tells the two
 * endings apart. Within a pot, ToLayoutNormal hands over to DoAnimeComplete_2; alone, a timer
 * leads to Etape.ResumeComplet, where a tap closes the scene.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Battle;

// A card that the player has never owned has the scene to itself for a moment, which no tap can skip.
public sealed partial class AnimationOuverturePot
{
    private const float legendeSousLaCarte = -610;

    private bool IsAnimeDecouverteOnly;

    /// <summary>The card on the screen has had its moment.</summary>
    private bool isCarteDecouverte;

    /// <summary>The discovery of one card that the player already holds, without a pot.</summary>
    public void LanceAnimeDecouverteDeCarte(Action? animeComplete, int id, int count, bool isChampi)
    {
        // Looked up before anything else, so that an unknown id throws while the input is still
        // free.
        var carte = ModelFruitsJoueur.GetCarteJoueur(id, isChampi) ?? throw new ArgumentOutOfRangeException(nameof(id), id, "No such card.");
        if (!PrendreLEcran()) return;

        From_Pots_Ouverture.pot_en_cours_d_ouverture = TypePot.FREE_POT;
        // Reads the pot type set just above, and must precede anime_en_cours = true, since it
        // returns at once while an opening runs.
        Prepare(autoHide: true);
        anime_en_cours = IsAnimeDecouverteOnly = true;
        OnAnimeComplete = animeComplete;
        enTete.Look.Alpha = 0;
        // A list of one reward lets Gain, PrepareFruit and Setjauge work just as they do for a
        // pot.
        gains = [new(SorteDeRecompense.Carte, count, carte, Nouvelle: true)];
        recompenseEnCours = 0;
        PrepareFruit();
        Setjauge(0);
        regie.Run(DecouvrirSeule());
    }

    private IEnumerator<Wait> DecouvrirSeule()
    {
        floraison.Eclore();
        yield return Wait.For(0.2f);

        legende.Entrer(ecart: 0);
        yield return Wait.For(0.2f);

        StartAnimeCarteDecouverte();
    }

    private void StartAnimeCarteDecouverte() => regie.Run(ToLayoutDecouverte());

    private IEnumerator<Wait> ToLayoutDecouverte()
    {
        etape = Etape.Decouverte;
        Time.Scale = 1;
        enTete.FadeAllTo(0, 0.2f);
        bouton.HideBouton();
        yield return Wait.For(0.4f);

        fanfare.Sonner(Gain.Rarete == TypeCarte.CHAMPIGNON);
        pot.FadeAllTo(0, 0.3f);
        pot.Briller(false);
        legende.MoveYTo(legendeSousLaCarte, 0.3f);
        yield return Wait.For(0.5f);

        floraison.Flotter();
        yield return Wait.For(2.25f);

        // From here a tap calls EndAnimeCarteDecouverte through Toucher; without one, the timer
        // does so after two seconds.
        etape = Etape.DecouverteAQuitter;
        regie.After(2, EndAnimeCarteDecouverte);
    }

    private void EndAnimeCarteDecouverte()
    {
        // After a tap the timer is still pending and would play the return a second time.
        regie.Cancel(EndAnimeCarteDecouverte);
        // Keeps AnimeComplete_2 from starting the same discovery again if it runs later for this
        // card.
        isCarteDecouverte = true;
        etape = Etape.Decouverte;
        regie.Run(ToLayoutNormal());
        if (IsAnimeDecouverteOnly) regie.After(2.5f, AutoriseFinAnimeDecouverteOnly);
    }

    private IEnumerator<Wait> ToLayoutNormal()
    {
        if (!IsAnimeDecouverteOnly) pot.FadeAllTo(1, 0.3f);
        legende.MoveYTo(hauteurDeLaLegende, 0.3f);
        floraison.Poser();
        yield return fanfare.Replier();

        if (IsAnimeDecouverteOnly) yield break;

        pot.Briller(true);
        fanfare.Taire();
        enTete.FadeAllTo(1, 0.4f);
        // A precious card leaves the button unclickable here, and DoAnimeComplete_2 then brings it
        // in after half a second. For the others, clickable is set after PrepareBouton, which has
        // just turned it off.
        if (!Gain.Precieuse)
        {
            PrepareBouton(force: true);
            bouton.clickable = true;
        }

        DoAnimeComplete_2();
    }

    private void AutoriseFinAnimeDecouverteOnly()
    {
        cliquerPourContinuer.FadeAllTo(1, 0.2f);
        etape = Etape.ResumeComplet;
    }
}
