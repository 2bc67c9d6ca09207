/*
 * Applies the authority's events about the two sides to this device's game. The authority speaks
 * of host and guest, so IsMine and IsHote first turn that into own and opposing side. Most events
 * are then passed straight on to static game classes; only vehicles are remembered here, by
 * number, so that a later shot order finds the one that must fire.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Params;
using static Pellomar.Game.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Session;

// What the authority says about the two sides: their powers, nectar, cards and stars.
public abstract partial class FollowerSession
{
    private readonly Dictionary<int, Abs_Invocations> ListeAbsInvoc = [];

    protected static void Apply(GameServer_StartPouvoir cast)
    {
        if (!cast.Autorise) return;

        // The third argument is the time left until the start, negative once it has passed: a
        // start at 12.0 applied at 12.5 gives -0.5.
        GestionSpells.ById(cast.ViewID)
            ?.LancerPouvoir(cast.PouvoirID, cast.PouvoirNiv, cast.TempEcouleStart - TempEcoule, (float)cast.TempsEcoule);
    }

    protected static void Apply(GameServer_MajSlotSpell lastUse) => GestionSpells.ById(lastUse.IdSlot)?.LastUsed = lastUse.LastUsed;

    protected static void Apply(GameServer_AfficheEmote emote) => GestionnaireEmotes.CallEmote(IsMine(emote.Owner), emote.IdEmote);

    protected static void Apply(GameServer_MajJauge gauge) => PartieController.DoMajJauge(
        IsMine(gauge.Owner), gauge.NumCeJoueur, gauge.IsBoost, gauge.IsGel, gauge.NectarActu, gauge.Factu, gauge.GainNectar);

    protected static void Apply(GameServer_Score score) =>
        GestionStars.UpdateScore(IsHote ? score.ScoreJ1 : score.ScoreJ2, IsHote ? score.ScoreJ2 : score.ScoreJ1);

    protected static void Apply(GameServer_MajDeck hands)
    {
        // Seats count host, guest, the host's partner, the guest's: one bit says the side, the other the partner.
        const int opposite = 1, partner = 2;
        // The guest's partner gets 1 | 2 = 3; from there the XORs lead to opponent 2, partner 1
        // and the other opponent 0. Both arrays below must keep this seat order.
        var mySeat = (IsHote ? 0 : opposite) | (ParamsPartie.NumCeJoueur == 0 ? 0 : partner);
        List<int>[] cards = [hands.SyncStackHote, hands.SyncStackAdv, hands.SyncStackAlly2, hands.SyncStackAdv2];
        int[] discountUses = [hands.SyncUseSolde, hands.SyncUseSoldeJ2, hands.SyncUseSoldeAlly2, hands.SyncUseSoldeAdv2];

        PartieController.SyncStackRead(cards[mySeat]);
        if (ParamsPartie.isReplay) PartieController.SyncStackReadJ2(cards[mySeat ^ opposite]);
        PartieController.nbUseSoldesJ1 = discountUses[mySeat];
        PartieController.nbUseSoldesJ2 = discountUses[mySeat ^ opposite];
        PartieController.nbUseSoldesJAlly2 = discountUses[mySeat ^ partner];
        PartieController.nbUseSoldesJAdv2 = discountUses[mySeat ^ opposite ^ partner];
        GestionnaireStacks.MajDiscount();
        GestionnaireStacks.DoPopStackFini();
    }

    /// <summary>Takes over the cards of the player who has just played one, if the order that brings the fighters holds them.</summary>
    protected static void ReadHand(GameServer_InstancierFruit order)
    {
        // Without cards the discount count is not taken over either.
        if (order.SyncStack is not { } cards) return;

        if (!IsMine(order.Owner))
        {
            PartieController.SyncStackReadJ2(cards);
        }
        else if (order.NumCeJoueur == ParamsPartie.NumCeJoueur)
        {
            PartieController.SyncStackRead(cards);
            GestionnaireStacks.DoPopStackFini();
        }

        // A partner's order gets here with its cards unread, and changes only the discounts on
        // that player's gauge.
        PartieController.GetGauge((IsMine(order.Owner), order.NumCeJoueur))?.DiscountsLeft = order.SyncUseSolde;
        GestionnaireStacks.MajDiscount();
    }

    protected void Apply(GameServer_InstancierAbsInvoc order)
    {
        // The number stays taken even when its vehicle has been destroyed, so a repeated order
        // creates no second one.
        if (ListeAbsInvoc.ContainsKey(order.ViewID)) return;

        var vehicle = ControllerCombat.DoCreerMonAbsInvoc(
            IsMine(order.Owner), order.Quantite, order.Degats, order.PositionCible, order.Type, order.Etage);
        // Nothing is recorded on failure, so the same order could still succeed if it came again.
        if (vehicle is null) return;

        vehicle.syncableView.SetID(order.ViewID);
        ListeAbsInvoc[order.ViewID] = vehicle;
    }

    protected void Apply(GameServer_LancerProjectileAbsInvoc shot)
    {
        // A shot from an unknown or destroyed vehicle is dropped, but a target that is gone only
        // becomes null and the shot is still fired.
        if (ListeAbsInvoc.GetValueOrDefault(shot.InvocID) is { IsDestroyed: false } vehicle)
            vehicle.DoLanceProjectile(FindFruit(shot.IDCible), shot.IDProjectile, shot.Etage);
    }
}
