/*
 * Answers the menu requests that open, order, speed up or buy a pot, and describes all three pots
 * to the client. Due times and the star count live in PotsState, a part of the player; the magic
 * pot's rules are asked of a MagicPot built anew for the request. A handler first tests whether
 * the pot may be opened or changed, then takes payment where there is a price, and only then
 * changes the state. A refusal is a normal answer with a status word, not an exception.
 */
namespace Pellomar.Server;

/// <summary>The three pots of the battle page: the free one, the one that stars fill, and the magic one.</summary>
public sealed class PotsService : Feature
{
    /// <summary>Seconds by which the client's clock may run ahead of ours. It restarts the game at any refusal.</summary>
    internal const int Grace = 2;

    /// <summary>Stars count only while a star pot is there to take them.</summary>
    public static void AddStars(Player player, int stars, Work work)
    {
        // A new player's StarPotAt is 0, so their stars count at once; after an opening, stars won
        // before the next due time are lost. The cap drops any surplus: with 10 to collect, 8 and
        // 3 more give 10.
        var pots = player.Part<PotsState>();
        if (pots.StarPotAt <= work.Now) pots.Stars = Math.Min(pots.Stars + stars, StarsToOpen(work.Rules));
    }

    // Always whole: the client empties the slot of a pot that is not named.
    public override void Describe(Request request, JsonMap block)
    {
        var pots = request.Player.Part<PotsState>();
        var pot = new MagicPot(request.Player, request.Work);
        block["data_pot"] = new JsonMap
        {
            ["pot_bonus"] = pots.FreePotAt,
            ["pot_etoile"] = new JsonMap { ["etoile"] = pots.Stars, ["heure_next"] = pots.StarPotAt },
            ["pot_magique_type"] = (int)pots.Growing,
            ["pot_magique_echeance"] = pots.ReadyAt,
            ["pot_magique_clicks"] = pots.SpeedUps,
            ["pot_magique_type_next"] = (int)pot.Next,
            ["cout_next"] = pot.WandsForNextStep,
            ["reduc_next"] = pot.NextSpeedUp?.PercentKept ?? 0,
            ["reduc_ouverture_et_bonus"] = pot.DiscountWithBonus,
        };
    }

    internal static JsonMap Status(string status) => new() { ["status_transaction"] = status };

    protected override void Map(Routes routes)
    {
        routes.Map(Service.Menu, MenuRequest.OpenStarPot, OpenStarPot);
        routes.Map(Service.Menu, MenuRequest.OpenFreePot, OpenFreePot);
        routes.Map(Service.Menu, MenuRequest.OrderMagicPot, OrderMagicPot);
        routes.Map(Service.Menu, MenuRequest.BuyMagicPot, BuyMagicPot);
        routes.Map(Service.Menu, MenuRequest.OpenMagicPot, OpenMagicPot);
        routes.Map(Service.Menu, MenuRequest.SpeedUpMagicPot, SpeedUpMagicPot);
    }

    private static JsonMap OpenFreePot(Request request)
    {
        var pots = request.Player.Part<PotsState>();
        // A pot due at 1000 opens from 998 on and is refused at 997.
        if (pots.FreePotAt > request.Now + Grace) return Status("pot_non_ouvrable");

        // The wait counts from this opening and not from the old due time, so pots do not pile up
        // for a player who stays away.
        pots.FreePotAt = request.Now + Special(request.Rules, "cycle_free");
        return request.Player.OpenPot(TypePot.FREE_POT).ToAnswer();
    }

    private static JsonMap OpenStarPot(Request request)
    {
        var player = request.Player;
        var rules = request.Rules;
        var pots = player.Part<PotsState>();
        if (pots.StarPotAt > request.Now + Grace || pots.Stars < StarsToOpen(rules)) return Status("pot_non_ouvrable");

        pots.Stars = 0;
        pots.StarPotAt = request.Now + Special(rules, "cycle_stary");
        // The arena decides which cards can come. The VIP factor multiplies flowers, gems and
        // copies after the draw, so it adds no further cards: with a factor of 2, a lot of 3
        // copies becomes 6.
        var content = PotDraw.Draw(rules, TypePot.STARY_POT, player.Arena, request.Work.Random);
        return player.Receive(player.IsVip ? content.Times(PotNumbers.Of(rules).StarPotFactorForVip) : content).ToAnswer();
    }

    private static JsonMap OrderMagicPot(Request request)
    {
        var pot = new MagicPot(request.Player, request.Work);
        if (!pot.IsEmpty) return Status("pot_non_commandable");
        if (!request.Player.TryPay(wands: pot.WandsForNextStep)) return Status("pas_assez_de_magic_point");

        pot.Order();
        return Status("OK");
    }

    private static JsonMap SpeedUpMagicPot(Request request)
    {
        var pot = new MagicPot(request.Player, request.Work);
        if (pot.IsEmpty) return Status("pas_de_pot");

        // The pot has ripened while the request was on its way: the player keeps the wands.
        if (pot.IsReady) return Status("OK");
        if (pot.NextSpeedUp is not { } step) return Status("pot_upgrade_max");
        if (!request.Player.TryPay(wands: step.Wands)) return Status("pas_assez_de_magic_point");

        pot.SpeedUpBy(step);
        return Status("OK");
    }

    private static JsonMap BuyMagicPot(Request request)
    {
        var pot = new MagicPot(request.Player, request.Work);
        if (pot.IsEmpty) return Status("pas_de_pot");

        return request.Player.TryPay(gems: pot.GemsToOpen) ? pot.Open().ToAnswer() : Status("pas_assez_de_gem");
    }

    private static JsonMap OpenMagicPot(Request request)
    {
        var pot = new MagicPot(request.Player, request.Work);
        if (pot.IsEmpty) return Status("pas_de_pot");

        // Ripeness is left to MagicPot, while the other two handlers compare the due time
        // themselves.
        return pot.IsReady ? pot.Open().ToAnswer() : Status("pot_non_ouvrable");
    }

    private static int StarsToOpen(Rules rules) => Special(rules, "ouverture_stary");

    private static int Special(Rules rules, string name) => rules.Section("general").GetInt(0, "pots_speciaux", name);
}
