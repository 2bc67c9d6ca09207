/*
 * Animates gains towards the header's counters and delivers validated purchases. The LanceAnimgain
 * methods send a capped number of pieces to a counter's icon, with chimes for flowers and gems.
 * ValidePaiement picks the delivery by transaction type, or sets ValidePaiementWaiting when there
 * is no page or a match is being played; DoValidePaiementWaiting tries again later. An offer with
 * pots loops through ValidePaiement_STD, once per pot and a last time for the currencies.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Battle;

// What flies into the header, and what a purchase delivers.
public sealed partial class HomeCombatSprite
{
    /// <summary>
    /// Caps the pieces, not the amount: a gain of 200 flies as 50 pieces with 10 chimes, while the
    /// counter is still given 200.
    /// </summary>
    private const int piecesMax = 50, piecesParTintement = 5;

    /// <summary>A purchase has been paid, and is shown as soon as there is a home.</summary>
    public static bool ValidePaiementWaiting { get; private set; }

    /// <param name="UpdateNb">The header's counter runs up with them.</param>
    public static void LanceAnimgainDroplets(int nb, bool UpdateNb) => instance?.LanceGain(nb, gems: false, UpdateNb);

    /// <inheritdoc cref="LanceAnimgainDroplets"/>
    public static void LanceAnimgainGems(int nb, bool UpdateNb) => instance?.LanceGain(nb, gems: true, UpdateNb);

    /// <inheritdoc cref="LanceAnimgainDroplets"/>
    public static void LanceAnimgainCoupes(int nb, bool UpdateNb)
    {
        if (instance is null || nb <= 0) return;

        // The counter receives the whole gain here, before the loop below limits the pieces.
        if (UpdateNb) HomeHeader.GlingGling(nb, coupes: true);
        for (var i = 0; i < Math.Min(nb, piecesMax); i++)
        {
            var taille = VisualRandom.Between(0.85f, 1.2f);
            Piece(Icones.Coupe, MenuViewSprite.ParentFxCoupes)
                .Init(default, i, MenuViewSprite.IcoCoupes, null, amplitude: 200, 0.004f, 0.03f, taille, NoOverride: true);
        }
    }

    /// <summary>Shows what the last validated purchase brought.</summary>
    public static void ValidePaiement()
    {
        ModelPaiements.MajOffresDecouverteDeCartes();
        // Evaluated afresh at each call, so a replayed purchase clears the flag by itself, or goes
        // on waiting if a match is still being played.
        ValidePaiementWaiting = instance is null || LancementPartieClient.enCoursJeu;
        if (ValidePaiementWaiting) return;

        switch (FromValidePaiementMobile.type_transaction)
        {
            case "carte_decouverte":
                // The shop's wait is lifted through the callback handed over here, not by this
                // method.
                MenuViewSprite.AnimeOuverturePot.LanceAnimeDecouverteDeCarte(
                    LibererLaBoutique, FromValidePaiementMobile.carte_decouverte_id, FromValidePaiementMobile.carte_decouverte_quant, false);
                break;
            case "offre_vip": LivrerLesGemmesVip(FromValidePaiementMobile.nb_gem_livre); break;
            default: ValidePaiement_STD(); break;
        }
    }

    public void DoValidePaiementWaiting()
    {
        if (ValidePaiementWaiting) ValidePaiement();
    }

    private static void LibererLaBoutique() => HomeBoutiqueSprite.WaitFinAnim = false;

    private static void LivrerLesGemmesVip(int gemmes)
    {
        if (gemmes <= 0) return;

        // The player's total already counts the delivery, so it is taken off before the pieces
        // fly: with 120 gems of which 20 are new, the header restarts from 100.
        HomeHeader.SetGems(ModelJoueur.gem - gemmes);
        HomeHeader.CanMajGems = false;
        LanceAnimgainGems(gemmes, UpdateNb: true);
    }

    /// <summary>The offer's pots one after the other, then its flowers and gems.</summary>
    private static void ValidePaiement_STD()
    {
        // The header shows the old totals until the gains have flown in.
        HomeHeader.CanMajFleurs = HomeHeader.CanMajGems = false;
        // Each pot gets this same method as its callback, so the next one is looked for when the
        // opening ends. With two pots the method runs three times, and the third run delivers the
        // currencies.
        if (ActionsBoutique.GetNextOuverturePotPromo())
        {
            // No automatic hiding between pots: HideAnime below closes the opening once none is
            // left.
            MenuViewSprite.AnimeOuverturePot.Prepare(autoHide: false);
            MenuViewSprite.AnimeOuverturePot.StartAnime(ValidePaiement_STD);
            return;
        }

        // An offer without pots may have no opening to find, hence the null check.
        RefPopUpsHome.Trouver<AnimationOuverturePot>()?.HideAnime();
        var fleurs = FromValidePaiementMobile.nb_droplets_livre;
        var gemmes = FromValidePaiementMobile.nb_gem_livre;
        HomeHeader.SetFleurs(ModelJoueur.droplets - fleurs);
        HomeHeader.SetGems(ModelJoueur.gem - gemmes);
        LanceAnimgainDroplets(fleurs, UpdateNb: true);
        LanceAnimgainGems(gemmes, UpdateNb: true);

        // With flowers to count, the end of their animation lifts this.
        HomeHeader.CanMajFleurs = fleurs <= 0;
        HomeHeader.GlingGling(gemmes);
        LibererLaBoutique();
    }

    // From the middle of the screen, whichever page is on it.
    private static FXGainXP Piece(string icone, Element compteur) => FXGainXP.Creer(icone, RefPopUpsHome.instance!.ParentPopUps, compteur);

    /// <summary>
    /// One chime is the same sound three times, at 0, 0.885 and 1.07 seconds.
    /// </summary>
    private static IEnumerator<Wait> Tinter(_IDSon son)
    {
        const float volume = 0.35f;

        SoundManager.CallSound(son, volume);
        yield return Wait.For(0.885f);

        SoundManager.CallSound(son, volume);
        yield return Wait.For(0.185f);

        SoundManager.CallSound(son, volume);
    }

    private void LanceGain(int nb, bool gems, bool UpdateNb)
    {
        if (nb <= 0) return;

        // Chosen together, so that icon, starting parent, target and sound belong to the same
        // currency.
        var (icone, parent, cible, son) = gems
            ? (Icones.Gemme, MenuViewSprite.ParentFxGems, MenuViewSprite.IcoGems, _IDSon.GainGems)
            : (Icones.Fleur, MenuViewSprite.ParentFxDroplets, MenuViewSprite.IcoFleur, _IDSon.GainFleurs);
        if (UpdateNb) HomeHeader.GlingGling(nb, fleurs: !gems);

        for (var i = 0; i < Math.Min(nb, piecesMax); i++)
        {
            // Pieces 0, 5, 10 and so on each start a chime: 12 pieces give three.
            if (i % piecesParTintement == 0) Run(Tinter(son));
            var taille = VisualRandom.Between(0.75f, 1.15f);
            Piece(icone, parent).Init(default, i, cible, null, amplitude: 150, 0.004f, 0.025f, taille, NoOverride: gems);
        }
    }
}
