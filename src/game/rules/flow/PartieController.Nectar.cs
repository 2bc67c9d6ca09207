/*
 * Fills, prices and synchronises the nectar gauges of a match. InitialisationPartie prepares all
 * four gauges and the discount list. While play is not halted, each update lets AdvanceNectar add
 * time to the two main gauges, then CheckChangementNectar sends the gauges that differ from their
 * last sent state. The referee computes the seconds per unit; other devices receive them through
 * DoMajJauge. The gauges are static and outlive a match, so they must be prepared again before the
 * next one.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using static Pellomar.Game.Params.ParamPouvoir;

namespace Pellomar.Game.Flow;

// The nectar of all players of the match, one gauge each.
public sealed partial class PartieController
{
    public static NectarGauge GaugeJ1 { get; } = new();
    public static NectarGauge GaugeJ2 { get; } = new();

    /// <summary>The partners in a match of two against two. Their nectar changes only by what the match tells.</summary>
    public static NectarGauge GaugeAlly2 { get; } = new();
    public static NectarGauge GaugeOpponent2 { get; } = new();

    /// <summary>The lower price for each normal price.</summary>
    public static List<int> Discounts { get; } = [];

    public static int _quantityElixir { get => GaugeJ1.QuantityElixir; set => GaugeJ1.QuantityElixir = value; }
    public static int _quantityElixirJ2 { get => GaugeJ2.QuantityElixir; set => GaugeJ2.QuantityElixir = value; }
    public static bool SoldesJ1 => GaugeJ1.DiscountsLeft > 0;
    public static int nbUseSoldesJ1 { get => GaugeJ1.DiscountsLeft; set => GaugeJ1.DiscountsLeft = value; }
    public static int nbUseSoldesJ2 { get => GaugeJ2.DiscountsLeft; set => GaugeJ2.DiscountsLeft = value; }
    public static int nbUseSoldesJAlly2 { get => GaugeAlly2.DiscountsLeft; set => GaugeAlly2.DiscountsLeft = value; }
    public static int nbUseSoldesJAdv2 { get => GaugeOpponent2.DiscountsLeft; set => GaugeOpponent2.DiscountsLeft = value; }

    public static NectarGauge GetGauge(bool isleft) => isleft ? GaugeJ1 : GaugeJ2;

    /// <summary>The gauge of a player: own team or not, and the place in it.</summary>
    public static NectarGauge? GetGauge((bool OwnTeam, int Index) joueur) => joueur switch
    {
        { Index: < 0 or > 1 } => null,
        (true, var index) => index == ParamsPartie.NumCeJoueur ? GaugeJ1 : GaugeAlly2,
        (false, 0) => GaugeJ2,
        _ => GaugeOpponent2,
    };

    /// <summary>
    /// A place other than 0 or 1 has no gauge and counts as 0 nectar.
    /// </summary>
    public static int GetQuantityElixir((bool, int) joueur) => GetGauge(joueur)?.QuantityElixir ?? 0;

    /// <summary>
    /// The normal price is the index into the list: with four entries, price 3 reads the last one,
    /// while price 4 lies past the end and stays 4.
    /// </summary>
    public static int GetDiscountedPrice(int price) => price < Discounts.Count ? Discounts[price] : price;

    /// <summary>What a card costs a player now.</summary>
    public static int GetPrice(int price, (bool, int) joueur) =>
        GetGauge(joueur) is { DiscountsLeft: > 0 } ? GetDiscountedPrice(price) : price;

    /// <summary>
    /// Does nothing for a place without a gauge; the gauge itself caps the amount, so 12 becomes
    /// 10.
    /// </summary>
    public static void SetQuantityElixir((bool, int) joueur, int quantity)
    {
        if (GetGauge(joueur) is { } gauge) gauge.QuantityElixir = quantity;
    }

    private static void InitialisationPartie()
    {
        // The parameter is in units per second and the gauge wants seconds per unit, hence the
        // inverse: 0.5 gives 2 seconds.
        foreach (var gauge in new[] { GaugeJ1, GaugeJ2, GaugeAlly2, GaugeOpponent2 })
            gauge.Prepare(IsFirstLesson ? NectarGauge._maxElixir : 7, 1 / ParamNectar.normal);

        // GetSecondsPerUnit divides by this rate, and zero would make a unit take forever.
        if (ParamNectar.last_minute_fromPouvoir == 0) ParamNectar.Boost(ParamsJeu.GetPower<PouvoirNectar>(TypePouvoir.nectar));
        // The list is static and AddRange appends, so entries left from before would keep the low
        // indexes that prices look up.
        Discounts.Clear();
        Discounts.AddRange(ParamsJeu.GetPower<PouvoirDiscount>(TypePouvoir.discount).discount);
    }

    private static void AdvanceNectar()
    {
        if (!_partieLancee) return;

        UpdateJaugeFantome(GaugeJ1);
        UpdateJaugeFantome(GaugeJ2);
        if (!GestionnaireStacks.IsWaitingForHelicopter) NoHandFor -= Time.Delta;
    }

    private static void UpdateJaugeFantome(NectarGauge jauge)
    {
        // A full gauge keeps the seconds already gathered, and filling resumes from them once
        // nectar is spent.
        if (jauge.IsFull) return;

        // Players' devices keep the last rate that the referee has sent.
        if (MultiplayerEventsManager.IsGameServer) jauge.SecondsPerUnit = GetSecondsPerUnit(jauge);
        // During lag no time is added, but seconds gathered earlier can still turn into a unit.
        jauge.Advance(MultiplayerEventsManager.IsModeLag() ? 0 : Time.Delta);
    }

    /// <summary>Seconds for one unit. In the first lesson the player has a pace of their own, and the opponent's never changes.</summary>
    private static float GetSecondsPerUnit(NectarGauge gauge)
    {
        if (!ModelJoueur.SpeedNectar) return 1 / GetFlowRate(gauge.NectarBoost);
        if (gauge != GaugeJ1) return gauge.SecondsPerUnit;
        if (!TutoPopUp.TutoNectarDone) return 1 / ParamNectar.last_minute_fromPouvoir;

        // Under a boost a unit takes 0.675 of the usual boosted time: at a rate of 0.5, 1.35
        // seconds instead of 2.
        return gauge.NectarBoost ? 0.675f / ParamNectar.last_minute_fromPouvoir : 1 / GetFlowRate(false);
    }

    private static float GetFlowRate(bool isBoosted) => (isBoosted, TimeSoonOver) switch
    {
        (false, false) => ParamNectar.normal,
        (false, true) => ParamNectar.last_minute,
        (true, false) => ParamNectar.normal_fromPouvoir,
        (true, true) => ParamNectar.last_minute_fromPouvoir,
    };

    private static void CheckChangementNectar()
    {
        SendDatasJauges(GaugeJ1, true, ParamsPartie.NumCeJoueur);
        SendDatasJauges(GaugeJ2, false, 0);
        if (!ParamsPartie.IsPartieDouble) return;

        SendDatasJauges(GaugeAlly2, true, ParamsPartie.NumPasCeJoueur);
        SendDatasJauges(GaugeOpponent2, false, 1);
    }

    private static void SendDatasJauges(NectarGauge jauge, bool isleft, int num)
    {
        // Gathered seconds don't count as a change, so a gauge that is merely filling sends
        // nothing until it gains a unit.
        if (!jauge.HasChanged) return;

        MultiplayerEventsManager.SendMajJauge(
            isleft, num, jauge.NectarBoost, jauge.Frozen, (short)jauge.QuantityElixir, jauge.valueFantome, jauge.SecondsPerUnit);
        jauge.RecordafterSent();
    }

    /// <summary>Sets a gauge to what the match says about it.</summary>
    public static void DoMajJauge(bool isleft, int index, bool isBoost, bool isGel, int nectarActu, float secondsGathered, float gainNectar)
    {
        // With one player a side, the index is ignored and the side alone picks the gauge.
        var gauge = ParamsPartie.IsPartieDouble ? GetGauge((isleft, index)) : GetGauge(isleft);
        if (gauge is null) return;

        gauge.NectarBoost = isBoost;
        gauge.QuantityElixir = nectarActu;
        gauge.valueFantome = secondsGathered;
        gauge.SecondsPerUnit = gainNectar;
        // The referee keeps its own countdown. Elsewhere 100 seconds hold the gauge frozen until a
        // later message reports the thaw and sets 0.
        if (!MultiplayerEventsManager.IsGameServer) gauge._freezeElixir = isGel ? 100 : 0;
    }
}
