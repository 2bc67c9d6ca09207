/*
 * Applies the authority's orders about the two sides to the controllers that show them, for a live
 * match and a replay alike. Orders speak of owners, hosts and seats, so each method first turns
 * these into this player's side or the other, through AMoi or IsHote. Most methods are static and
 * only pass values on. Invocations are the exception: they are kept by number in ListeAbsInvoc, so
 * that later shots can find the one that fires.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Params;
using static Pellomar.Game.Match.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Match.Session;

// What the authority says about the two sides: their powers, nectar, cards and stars.
public abstract partial class SessionSuiveuse
{
    private readonly Dictionary<int, Abs_Invocations> ListeAbsInvoc = [];

    protected static void Appliquer(GameServer_StartPouvoir usage)
    {
        if (!usage.Autorise) return;

        // The start is given relative to now: a power begun at 12 and applied at 12.5 gets -0.5,
        // so it can catch up. An unknown slot is passed over.
        GestionSpells.ParId(usage.ViewID)
            ?.LancerPouvoir(usage.PouvoirID, usage.PouvoirNiv, usage.TempEcouleStart - TempEcoule, (float)usage.TempsEcoule);
    }

    protected static void Appliquer(GameServer_MajSlotSpell date) => GestionSpells.ParId(date.IdSlot)?.LastUsed = date.LastUsed;

    protected static void Appliquer(GameServer_AfficheEmote emote) => GestionnaireEmotes.CallEmote(AMoi(emote.Owner), emote.IdEmote);

    protected static void Appliquer(GameServer_MajJauge jauge) => PartieController.DoMajJauge(
        AMoi(jauge.Owner), jauge.NumCeJoueur, jauge.IsBoost, jauge.IsGel, jauge.NectarActu, jauge.Factu, jauge.GainNectar);

    /// <summary>
    /// MajScore takes this player's score first: for a guest, a J1 of 2 and a J2 of 3 become (3,
    /// 2).
    /// </summary>
    protected static void Appliquer(GameServer_Score score) =>
        GestionStars.MajScore(IsHote ? score.ScoreJ1 : score.ScoreJ2, IsHote ? score.ScoreJ2 : score.ScoreJ1);

    protected static void Appliquer(GameServer_MajDeck mains)
    {
        // Seats count host, guest, the host's partner, the guest's: one bit says the side, the other the partner.
        const int enFace = 1, partenaire = 2;
        // The guest's partner gets 1 | 2 = 3. From there 3 ^ 1 = 2 is the host's partner, 3 ^ 2 =
        // 1 the guest and 3 ^ 3 = 0 the host, so both arrays must keep the order of the seats.
        var moi = (IsHote ? 0 : enFace) | (ParamsPartie.NumCeJoueur == 0 ? 0 : partenaire);
        List<int>[] cartes = [mains.SyncStackHote, mains.SyncStackAdv, mains.SyncStackAlly2, mains.SyncStackAdv2];
        int[] soldes = [mains.SyncUseSolde, mains.SyncUseSoldeJ2, mains.SyncUseSoldeAlly2, mains.SyncUseSoldeAdv2];

        PartieController.SyncStackRead(cartes[moi]);
        if (ParamsPartie.isReplay) PartieController.SyncStackReadJ2(cartes[moi ^ enFace]);
        PartieController.nbUseSoldesJ1 = soldes[moi];
        PartieController.nbUseSoldesJ2 = soldes[moi ^ enFace];
        PartieController.nbUseSoldesJAlly2 = soldes[moi ^ partenaire];
        PartieController.nbUseSoldesJAdv2 = soldes[moi ^ enFace ^ partenaire];
        GestionnaireStacks.MajDiscount();
        GestionnaireStacks.DoPopStackFini();
    }

    /// <summary>The cards of the player who has just played one, if the order that brings the fighters holds them.</summary>
    protected static void LireLaMain(GameServer_InstancierFruit pop)
    {
        // Without cards nothing below runs, so the count of discounts stays as it was too.
        if (pop.SyncStack is not { } cartes) return;

        if (!AMoi(pop.Owner))
        {
            PartieController.SyncStackReadJ2(cartes);
        }
        else if (pop.NumCeJoueur == ParamsPartie.NumCeJoueur)
        {
            PartieController.SyncStackRead(cartes);
            GestionnaireStacks.DoPopStackFini();
        }

        // Done for a partner's play as well, although the partner's cards were not read above: the
        // gauge is found by side and player number.
        PartieController.Jauge((AMoi(pop.Owner), pop.NumCeJoueur))?.nbUseSoldes = pop.SyncUseSolde;
        GestionnaireStacks.MajDiscount();
    }

    protected void Appliquer(GameServer_InstancierAbsInvoc ordre)
    {
        // An order told twice must not create a second invocation under the same number.
        if (ListeAbsInvoc.ContainsKey(ordre.ViewID)) return;

        var invoc = ControllerCombat.DoCreerMonAbsInvoc(
            AMoi(ordre.Owner), ordre.Quantite, ordre.Degats, ordre.PositionCible, ordre.Type, ordre.Etage);
        if (invoc is null) return;

        invoc.syncableView.SetID(ordre.ViewID);
        ListeAbsInvoc[ordre.ViewID] = invoc;
    }

    protected void Appliquer(GameServer_LancerProjectileAbsInvoc tir)
    {
        // A shot from an invocation that is unknown or destroyed is dropped. The target may be
        // null, when Fruit no longer finds it.
        if (ListeAbsInvoc.GetValueOrDefault(tir.InvocID) is { IsDestroyed: false } invoc)
            invoc.DoLanceProjectile(Fruit(tir.IDCible), tir.IDProjectile, tir.Etage);
    }
}
