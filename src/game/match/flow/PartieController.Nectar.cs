/*
 * Fills, prices and shares the nectar held in four static gauges. InitialisationPartie prepares
 * them when a match is set up. Afterwards, within one update, AvancerNectar lets time run on the
 * J1 and J2 gauges, and CheckChangementNectar then sends those that have changed. The game server
 * works out the seconds per unit itself, while other devices keep the value that DoMajJauge last
 * wrote. Lower prices come from Discounts, where the normal price is the index.
 */
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using static Pellomar.Game.Params.ParamPouvoir;

namespace Pellomar.Game.Match.Flow;

// The nectar of all players of the match, one gauge each.
public sealed partial class PartieController
{
    public static JaugeNectar JaugeJ1 { get; } = new();
    public static JaugeNectar JaugeJ2 { get; } = new();

    /// <summary>The partners in a match of two against two. Their nectar changes only by what the match tells.</summary>
    public static JaugeNectar JaugeAlly2 { get; } = new();
    public static JaugeNectar JaugeAdv2 { get; } = new();

    /// <summary>The lower price for each normal price.</summary>
    public static List<int> Discounts { get; } = [];

    public static int _quantityElixir { get => JaugeJ1.QuantityElixir; set => JaugeJ1.QuantityElixir = value; }
    public static int _quantityElixirJ2 { get => JaugeJ2.QuantityElixir; set => JaugeJ2.QuantityElixir = value; }
    public static bool SoldesJ1 => JaugeJ1.nbUseSoldes > 0;
    public static int nbUseSoldesJ1 { get => JaugeJ1.nbUseSoldes; set => JaugeJ1.nbUseSoldes = value; }
    public static int nbUseSoldesJ2 { get => JaugeJ2.nbUseSoldes; set => JaugeJ2.nbUseSoldes = value; }
    public static int nbUseSoldesJAlly2 { get => JaugeAlly2.nbUseSoldes; set => JaugeAlly2.nbUseSoldes = value; }
    public static int nbUseSoldesJAdv2 { get => JaugeAdv2.nbUseSoldes; set => JaugeAdv2.nbUseSoldes = value; }

    public static JaugeNectar Jauge(bool isleft) => isleft ? JaugeJ1 : JaugeJ2;

    /// <summary>The gauge of a player: own team or not, and the place in it.</summary>
    public static JaugeNectar? Jauge((bool OwnTeam, int Index) joueur) => joueur switch
    {
        { Index: < 0 or > 1 } => null,
        (true, var index) => index == ParamsPartie.NumCeJoueur ? JaugeJ1 : JaugeAlly2,
        (false, 0) => JaugeJ2,
        _ => JaugeAdv2,
    };

    public static int GetQuantityElixir((bool, int) joueur) => Jauge(joueur)?.QuantityElixir ?? 0;

    /// <summary>
    /// With five entries, a price of 4 reads the last one and a price of 5 stays 5. While the list
    /// is empty, prices stay as they are.
    /// </summary>
    public static int PrixSolde(int prix) => prix < Discounts.Count ? Discounts[prix] : prix;

    /// <summary>What a card costs a player now.</summary>
    public static int Prix(int prix, (bool, int) joueur) => Jauge(joueur) is { nbUseSoldes: > 0 } ? PrixSolde(prix) : prix;

    public static void SetQuantityElixir((bool, int) joueur, int q)
    {
        if (Jauge(joueur) is { } jauge) jauge.QuantityElixir = q;
    }

    private static void InitialisationPartie()
    {
        foreach (var jauge in new[] { JaugeJ1, JaugeJ2, JaugeAlly2, JaugeAdv2 })
            jauge.Preparer(PremierTuto ? JaugeNectar._maxElixir : 7, 1 / ParamNectar.normal);

        // Booster runs only while this rate is still 0; ParUnite divides by it.
        if (ParamNectar.last_minute_fromPouvoir == 0) ParamNectar.Booster(ParamsJeu.GetPouvoir<PouvoirNectar>(TypePouvoir.nectar));
        // The list outlives a match: without clearing it, the new prices would land behind the old
        // ones, and PrixSolde would go on reading those.
        Discounts.Clear();
        Discounts.AddRange(ParamsJeu.GetPouvoir<PouvoirDiscount>(TypePouvoir.discount).discount);
    }

    private static void AvancerNectar()
    {
        if (!_partieLancee) return;

        UpdateJaugeFantome(JaugeJ1);
        UpdateJaugeFantome(JaugeJ2);
        if (!GestionnaireStacks.AttendLHelico) NoHandFor -= Time.Delta;
    }

    private static void UpdateJaugeFantome(JaugeNectar jauge)
    {
        // A full gauge skips the rate too; it is worked out again once nectar has been spent.
        if (jauge.EstPleine) return;

        // Players' devices keep the last rate that the referee has sent.
        if (MultiplayerEventsManager.IsGameServer) jauge.ValueIncrementation = ParUnite(jauge);
        // During lag no time is counted, so waiting earns nothing.
        jauge.Avancer(MultiplayerEventsManager.IsModeLag() ? 0 : Time.Delta);
    }

    /// <summary>Seconds for one unit. In the first lesson the player has a pace of their own, and the opponent's never changes.</summary>
    private static float ParUnite(JaugeNectar jauge)
    {
        // Debit gives units per second, so its inverse is the time for one: a rate of 0.25 would
        // give 4 seconds.
        if (!ModelJoueur.SpeedNectar) return 1 / Debit(jauge.NectarBoost);
        if (jauge != JaugeJ1) return jauge.ValueIncrementation;
        if (!TutoPopUp.TutoNectarDone) return 1 / ParamNectar.last_minute_fromPouvoir;

        // With the boost, a unit takes 67.5% of the time it took before the lesson was read,
        // whatever the clock says.
        return jauge.NectarBoost ? 0.675f / ParamNectar.last_minute_fromPouvoir : 1 / Debit(false);
    }

    private static float Debit(bool boost) => (boost, TimeSoonOver) switch
    {
        (false, false) => ParamNectar.normal,
        (false, true) => ParamNectar.last_minute,
        (true, false) => ParamNectar.normal_fromPouvoir,
        (true, true) => ParamNectar.last_minute_fromPouvoir,
    };

    private static void CheckChangementNectar()
    {
        SendDatasJauges(JaugeJ1, true, ParamsPartie.NumCeJoueur);
        SendDatasJauges(JaugeJ2, false, 0);
        if (!ParamsPartie.IsPartieDouble) return;

        SendDatasJauges(JaugeAlly2, true, ParamsPartie.NumPasCeJoueur);
        SendDatasJauges(JaugeAdv2, false, 1);
    }

    private static void SendDatasJauges(JaugeNectar jauge, bool isleft, int num)
    {
        if (!jauge.AChange) return;

        MultiplayerEventsManager.SendMajJauge(
            isleft, num, jauge.NectarBoost, jauge.Frozen, (short)jauge.QuantityElixir, jauge.valueFantome, jauge.ValueIncrementation);
        jauge.RecordafterSent();
    }

    /// <summary>What the match says about a gauge holds.</summary>
    public static void DoMajJauge(bool isleft, int index, bool isBoost, bool isGel, int nectarActu, float factu, float gainNectar)
    {
        // One against one, only the side counts and the index is ignored. With two seats a side,
        // an own-team index other than NumCeJoueur means the partner, and one outside 0 and 1
        // finds no gauge.
        var jauge = ParamsPartie.IsPartieDouble ? Jauge((isleft, index)) : Jauge(isleft);
        if (jauge is null) return;

        jauge.NectarBoost = isBoost;
        jauge.QuantityElixir = nectarActu;
        jauge.valueFantome = factu;
        jauge.ValueIncrementation = gainNectar;
        // The server keeps its own freeze; the others are told only yes or no, and hold it as 100
        // or 0.
        if (!MultiplayerEventsManager.IsGameServer) jauge._freezeElixir = isGel ? 100 : 0;
    }
}
