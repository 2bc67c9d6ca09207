/*
 * Takes the confirmation sheet from the server's answer to its end. Each kind of purchase has its
 * own RetourAchatCompleted, chosen by the type of the status, which plays the success or explains
 * the refusal. Missing flowers can be made up with gems through a dialogue that leads back to
 * AcheterLaCarte, while missing gems lead to the gems in the shop. The animations run as
 * coroutines on the sheet and go on after it has been asked to close.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Home.Shop;

// What follows the server's answer.
public sealed partial class GestionFichePrepopupAchat
{
    /// <summary>Between two cards that leave.</summary>
    private const float ValC = 0.0625f;

    /// <summary>How many flights of flowers a pack is worth.</summary>
    public static int Vols(int fleurs) => fleurs switch { < 2500 => 2, < 25000 => 4, _ => 12 };

    /// <summary>Buys the card of the day that was last shown here, unless the day has changed under the sheet.</summary>
    public static void AcheterLaCarte(bool avecDesGemmes)
    {
        // FindIndex gives -1 when the card is no longer in today's list, and also when no sheet
        // exists, so both end in the message below. The server is sent the place, which is why it
        // is looked up at the last moment.
        if (ModelPaiements.CartesDuJour.FindIndex(carte => carte == instance?.datasCarte) is >= 0 and var place)
        {
            ActionsBoutique.AchatCarte(place, RetourAchatCompleted, avecDesGemmes);
            return;
        }

        CloseFiche();
        AffichageInfos.AfficheMessage(Textes.OffreDisparue);
    }

    public static void RetourAchatCompleted(StatusAchatCarte status)
    {
        // An answer that finds no sheet or no card is dropped, and the shop's offers are not
        // updated either.
        if (instance is not { datasCarte: { } carte } fiche) return;

        switch (status)
        {
            case StatusAchatCarte.success:
                MenuViewSprite.ForceMajCartes();
                fiche.DoCompleteAchatFX(carte.quantite);
                break;
            case StatusAchatCarte.pas_assez_de_fleur:
                fiche.Run(NotEnough(carte));
                break;
            case StatusAchatCarte.pas_assez_de_gem:
                ManquerDeGemmes();
                break;
            case StatusAchatCarte.offre_deja_achete:
                CloseFiche();
                AffichageInfos.AfficheMessage(Textes.CarteDejaAchetee);
                break;
            default: throw new ArgumentOutOfRangeException(nameof(status));
        }

        // Reached after each known status, refusals included, so that the shop shows the offers as
        // they now stand.
        HomeBoutiqueSprite.UpdateOffersStore();
    }

    public static void RetourAchatCompleted(StatusAchatFleur status)
    {
        if (instance is not { datasFleur: { } pack, demande: { } demande } fiche) return;

        switch (status)
        {
            case StatusAchatFleur.success:
                // The count of the flowers lets go of the counter.
                fiche.demande = demande with { ActionClose = null };
                fiche.Run(fiche.DoCompleteAchatFleurFx(pack.droplets));
                break;
            case StatusAchatFleur.pas_assez_de_gem:
                // Nothing will be counted, so the flowers' counter is released here.
                HomeHeader.CanMajFleurs = true;
                ManquerDeGemmes();
                break;
            default: throw new ArgumentOutOfRangeException(nameof(status));
        }
    }

    public static void RetourAchatCompleted(StatusAchatPot status)
    {
        if (instance is not { } fiche) return;

        switch (status)
        {
            case StatusAchatPot.success:
                SoundManager.CallSound(_IDSon.BoutonAchat, 0.5f);
                MenuViewSprite.AnimeOuverturePot.Prepare(autoHide: true);
                MenuViewSprite.AnimeOuverturePot.StartAnime(null);
                break;
            case StatusAchatPot.pas_assez_de_gem:
                ManquerDeGemmes();
                break;
            // Nothing is said for an unknown offer; the sheet just closes below.
            case StatusAchatPot.offre_inconnue: break;
            default: throw new ArgumentOutOfRangeException(nameof(status));
        }

        fiche.Fermer(desactiveRaycast: false);
    }

    private static void ManquerDeGemmes()
    {
        AffichageInfos.AfficheMessage(Textes.PasAssezDeGemmes);
        CloseFiche();
        HomeBoutiqueSprite.FonceAuxGemmes();
    }

    /// <summary>
    /// Closes the confirmation, then offers to pay for the missing flowers with gems. The card is
    /// passed in, so the sum does not depend on what the sheet shows later.
    /// </summary>
    private static IEnumerator<Wait> NotEnough(ModelCarteDuJour carte)
    {
        CloseFiche();
        SoundManager.CallSound(_IDSon.PasAssezGems, 0.5f);
        yield return Wait.For(0.2f);

        // For a price of 1000 and 650 flowers, 350 are missing, and the gems are worked out from
        // those 350. The floor of 0 covers a player whose flowers have reached the price in the
        // meantime.
        var manque = Math.Max(0, carte.prix - ModelJoueur.droplets);
        GestionFicheDialogue.AfficherFicheDialogue(
            Textes.PasAssezDeFleurs, Textes.FleursManquantes.Avec("nb", manque),
            Mots.Gemmes(ParamsBoutique.CombienDeGemsPourDesFleurs(manque)),
            Repondre, GestionFicheDialogue.colorBouton.vert);

        static void Repondre(bool oui)
        {
            // The card is looked up again on a yes, so a day that changes while the dialogue is
            // open ends in a message and not in the wrong card.
            if (oui) AcheterLaCarte(avecDesGemmes: true);
        }
    }

    /// <summary>
    /// Three chimes, at 0, 0.885 and 1.07 seconds. The last pause is 0 because nothing follows it.
    /// </summary>
    private static IEnumerator<Wait> Tinter()
    {
        foreach (var pause in (float[])[0.885f, 0.185f, 0])
        {
            SoundManager.CallSound(_IDSon.GainFleurs, 0.35f);
            yield return Wait.For(pause);
        }
    }

    private void DoCompleteAchatFX(int copies)
    {
        SoundManager.CallSound(_IDSon.BoutonAchat, 0.5f);
        TxtTexte.Text = "";
        foreach (var (i, carte) in FondCarte.Index())
        {
            // Each card leaves ValC after the one before, so the third starts at 0.125 seconds.
            // Souffler spaces its sounds by the same ValC, to keep them in step.
            carte.MoveTo(new Vector2(-2, 1.889f) * Theme.UniteMonde, 0.35f).After(i * ValC);
            carte.FadeAllTo(0, 0.3f).After(i * ValC);
        }

        // One sound more than the copies, up to cartesMax: 3 copies give 4 sounds if the limit
        // allows it.
        Run(Souffler(Math.Min(copies + 1, cartesMax)));
        if (opened) After(0.5f, CloseFiche);

        static IEnumerator<Wait> Souffler(int fois)
        {
            for (var i = 0; i < fois; i++)
            {
                SoundManager.CallSound(_IDSon.OuverturePopUp, 0.6f);
                yield return Wait.For(ValC);
            }
        }
    }

    private IEnumerator<Wait> DoCompleteAchatFleurFx(int fleurs)
    {
        Fermer();
        // The counter is held before the flowers fly, so that the total does not jump ahead of
        // GlingGling, which counts them in.
        HomeHeader.CanMajFleurs = false;
        SoundManager.CallSound(_IDSon.BoutonAchat, 0.5f);
        yield return Wait.For(0.25f);

        HomeHeader.GlingGling(fleurs, fleurs: true);
        // 3000 flowers give 4 flights, started 0.185 seconds apart.
        for (var i = 0; i < Vols(fleurs); i++)
        {
            HomeCombatSprite.LanceAnimgainDroplets(12, UpdateNb: false);
            // Run beside the loop and not awaited: a series of chimes lasts longer than the gap
            // between flights, so the series overlap.
            Run(Tinter());
            yield return Wait.For(0.185f);
        }
    }
}
