/*
 * Carries out what the server answered to a purchase confirmed in this sheet. The three
 * RetourAchatCompleted overloads handle cards, flowers and pots; each reads the open sheet through
 * instance and drops the answer when there is none. A success starts the sounds and animations, as
 * coroutines on the sheet for cards and flowers. A lack of gems leads to ShowMissingGems, while a
 * lack of flowers leads to NotEnough, which can call BuyCard again to pay with gems.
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
    /// <summary>Seconds between two cards that leave.</summary>
    private const float ValC = 0.0625f;

    /// <summary>How often a swarm of flowers flies into the header for a pack of this size.</summary>
    public static int CountFlights(int flowers) => flowers switch { < 2500 => 2, < 25000 => 4, _ => 12 };

    /// <summary>Buys the card of the day that was last shown here, unless the day has changed under the sheet.</summary>
    public static void BuyCard(bool withGems)
    {
        // The place is looked up at each call, because the request names the card by its index in
        // the day's list. FindIndex gives -1 when the shown card is no longer there, and nothing
        // is sent. A yes in NotEnough arrives here after CloseFiche, so it depends on instance and
        // datasCarte outliving the closing.
        if (ModelPaiements.CartesDuJour.FindIndex(card => card == instance?.datasCarte) is >= 0 and var place)
        {
            ActionsBoutique.AchatCarte(place, RetourAchatCompleted, withGems);
            return;
        }

        CloseFiche();
        AffichageInfos.AfficheMessage(Texts.OfferGone);
    }

    public static void RetourAchatCompleted(StatusAchatCarte status)
    {
        if (instance is not { datasCarte: { } card } sheet) return;

        switch (status)
        {
            case StatusAchatCarte.success:
                MenuViewSprite.ForceMajCartes();
                sheet.DoCompleteAchatFX(card.quantite);
                break;
            case StatusAchatCarte.pas_assez_de_fleur:
                sheet.Run(NotEnough(card));
                break;
            case StatusAchatCarte.pas_assez_de_gem:
                ShowMissingGems();
                break;
            case StatusAchatCarte.offre_deja_achete:
                CloseFiche();
                AffichageInfos.AfficheMessage(Texts.CardAlreadyBought);
                break;
            default: throw new ArgumentOutOfRangeException(nameof(status));
        }

        // Reached after each known status, refusals included; an unknown one throws before it.
        HomeBoutiqueSprite.UpdateOffersStore();
    }

    public static void RetourAchatCompleted(StatusAchatFleur status)
    {
        if (instance is not { datasFleur: { } pack, request: { } request } sheet) return;

        switch (status)
        {
            case StatusAchatFleur.success:
                // The counter is freed when the flowers have been counted, not when the sheet closes.
                sheet.request = request with { ActionClose = null };
                // The request must have lost its ActionClose by now: the coroutine begins with
                // Close, and OnHalfClosed calls whatever action is still there.
                sheet.Run(sheet.DoCompleteAchatFleurFx(pack.droplets));
                break;
            case StatusAchatFleur.pas_assez_de_gem:
                // No flowers will fly after a refusal, so the header's counter is released here.
                HomeHeader.CanMajFleurs = true;
                ShowMissingGems();
                break;
            default: throw new ArgumentOutOfRangeException(nameof(status));
        }
    }

    public static void RetourAchatCompleted(StatusAchatPot status)
    {
        if (instance is not { } sheet) return;

        switch (status)
        {
            case StatusAchatPot.success:
                SoundManager.CallSound(_IDSon.BoutonAchat, 0.5f);
                MenuViewSprite.AnimeOuverturePot.Prepare(autoHide: true);
                MenuViewSprite.AnimeOuverturePot.StartAnime(null);
                break;
            case StatusAchatPot.pas_assez_de_gem:
                ShowMissingGems();
                break;
            // An unknown offer gives no message; the sheet just closes below.
            case StatusAchatPot.offre_inconnue: break;
            default: throw new ArgumentOutOfRangeException(nameof(status));
        }

        sheet.Close(desactiveRaycast: false);
    }

    private static void ShowMissingGems()
    {
        AffichageInfos.AfficheMessage(Texts.NotEnoughGems);
        CloseFiche();
        HomeBoutiqueSprite.FonceAuxGemmes();
    }

    private static IEnumerator<Wait> NotEnough(ModelCarteDuJour carte)
    {
        CloseFiche();
        SoundManager.CallSound(_IDSon.PasAssezGems, 0.5f);
        yield return Wait.For(0.2f);

        // The balance is read after the pause. With a price of 500 and 380 flowers, 120 are
        // missing; with 600 flowers the difference of -100 becomes 0.
        var missing = Math.Max(0, carte.prix - ModelJoueur.droplets);
        GestionFicheDialogue.AfficherFicheDialogue(
            Texts.NotEnoughFlowers, Texts.MissingFlowers.With("nb", missing),
            Wording.Gems(ParamsBoutique.CombienDeGemsPourDesFleurs(missing)),
            Reply, GestionFicheDialogue.colorBouton.vert);

        static void Reply(bool yes)
        {
            if (yes) BuyCard(withGems: true);
        }
    }

    private static IEnumerator<Wait> Chime()
    {
        // The sounds start at 0, 0.885 and 1.07 seconds; the last pause adds nothing.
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
        foreach (var (i, card) in FondCarte.Index())
        {
            // Each card starts ValC after the one before: with five cards the last leaves at 0.25
            // seconds.
            card.MoveTo(new Vector2(-2, 1.889f) * Theme.WorldUnit, 0.35f).After(i * ValC);
            card.FadeAllTo(0, 0.3f).After(i * ValC);
        }

        // One sound more than there are copies, up to maxCards: 1 copy gives 2, 10 copies give 5.
        Run(Puff(Math.Min(copies + 1, maxCards)));
        if (opened) After(0.5f, CloseFiche);

        static IEnumerator<Wait> Puff(int times)
        {
            for (var i = 0; i < times; i++)
            {
                SoundManager.CallSound(_IDSon.OuverturePopUp, 0.6f);
                yield return Wait.For(ValC);
            }
        }
    }

    private IEnumerator<Wait> DoCompleteAchatFleurFx(int fleurs)
    {
        Close();
        HomeHeader.CanMajFleurs = false;
        SoundManager.CallSound(_IDSon.BoutonAchat, 0.5f);
        yield return Wait.For(0.25f);

        HomeHeader.GlingGling(fleurs, fleurs: true);
        // A pack of 3000 flowers gives 4 swarms, started 0.185 seconds apart. Each Chime is a
        // coroutine of its own, so the chimes overlap and do not slow the loop.
        for (var i = 0; i < CountFlights(fleurs); i++)
        {
            HomeCombatSprite.LanceAnimgainDroplets(12, UpdateNb: false);
            Run(Chime());
            yield return Wait.For(0.185f);
        }
    }
}
