/*
 * Drives the magic, free and star pots, and the bonus offered after a match, through the menu
 * service as one player in a simulated lobby. xUnit builds a new instance for each case, so the 12
 * wands set in the constructor and the clock start afresh. Requests go through Ask or Status,
 * while Change, Grant and WinStars alter the stored player in a transaction without a match being
 * played. Time is moved with lobby.Wait, and deadlines are compared with that same clock.
 */
using Pellomar.Server;
using static Pellomar.Common.MenuRequest;

namespace Pellomar.Tests.Server;

public sealed class PotsTests : IDisposable
{
    private const int hour = 3600, day = 24 * hour;

    private readonly Lobby lobby = new();
    private readonly Caller ann;

    public PotsTests()
    {
        ann = lobby.Enter();
        Change(player => player.Wands = 12);
    }

    public void Dispose() => lobby.Dispose();

    [Fact]
    public void The_first_pot_brings_an_upgrade_and_a_new_card_which_the_reply_already_counts()
    {
        var reply = Ask(OpenMagicPot);

        var cards = reply.GetDictionary("data_carte").GetList("fruit")!.Cast<JsonList>().Select(card => string.Join(' ', card)).ToList();
        Assert.Contains("1 1 3", cards);
        Assert.Contains("8 1 1", cards);
        Assert.Equal(130, reply.GetInt(0, "data_joueur", "droplets"));
        Assert.Equal(1, reply.GetInt(0, "data_joueur", "pot_recolte"));
        // Type 0 in the reply says that no pot is left, so opening again gets pas_de_pot.
        Assert.Equal(0, reply.GetInt(-1, "data_pot", "pot_magique_type"));
        Assert.Equal("pas_de_pot", Status(OpenMagicPot));
    }

    [Fact]
    public void A_magic_pot_is_ordered_sped_up_as_announced_and_opened_when_ripe()
    {
        var offered = Ask(OpenMagicPot).GetInt(0, "data_pot", "pot_magique_type_next");
        var pot = Ask(OrderMagicPot).GetDictionary("data_pot");
        Assert.Equal(offered, pot.GetInt("pot_magique_type"));
        Assert.Equal(3 * hour, SecondsLeft(pot));
        Assert.Equal("pot_non_commandable", Status(OrderMagicPot));
        var firstPrice = pot.GetInt("cout_next");

        while (pot.GetInt("cout_next") is > 0 and var price)
        {
            var wands = ann.Read(player => player.Wands);
            // The prediction needs the pot as it stood before the request. The next line replaces
            // pot, and the assertion then compares its new deadline, and the wands less the
            // announced price.
            var predicted = Prices.GetTimeLeftAfterSpeedUp(SecondsLeft(pot), pot.GetInt("reduc_next"));
            pot = Ask(SpeedUpMagicPot).GetDictionary("data_pot");
            Assert.Equal((predicted, wands - price), (SecondsLeft(pot), ann.Read(player => player.Wands)));
        }

        Assert.Equal("pot_upgrade_max", Status(SpeedUpMagicPot));
        lobby.Wait(SecondsLeft(pot) - 10);
        Assert.Equal("pot_non_ouvrable", Status(OpenMagicPot));

        // A client whose clock is a second ahead.
        lobby.Wait(9);
        Assert.Equal("OK", Status(OpenMagicPot));
        Assert.Equal("pas_assez_de_magic_point", Status(OrderMagicPot));

        // Ordering and speeding up have used up the wands, so they are filled again. The price is
        // then back at its first step: speed-ups are counted per pot.
        Change(player => player.Wands = 12);
        Assert.Equal(firstPrice, Ask(OrderMagicPot).GetInt(0, "data_pot", "cout_next"));
    }

    /// <summary>
    /// Opening the planted pot at once costs 16 gems and half of that for a VIP, so 15 - 8 leaves
    /// 7. A refusal takes nothing.
    /// </summary>
    [Theory]
    [InlineData(false, 16, "OK", 0)]
    [InlineData(false, 15, "pas_assez_de_gem", 15)]
    [InlineData(true, 15, "OK", 7)]
    public void Gems_open_it_sooner_and_a_vip_pays_half(bool vip, int gems, string status, int left)
    {
        Plant();
        Change(player =>
        {
            player.Gems = gems;
            player.VipUntil = vip ? int.MaxValue : 0;
        });

        Assert.Equal(status, Status(BuyMagicPot));
        Assert.Equal(left, ann.Read(player => player.Gems));
    }

    [Fact]
    public void The_free_pot_comes_back_after_its_time()
    {
        Assert.Equal("OK", Status(OpenFreePot));
        lobby.Wait(4 * hour - 10);
        Assert.Equal("pot_non_ouvrable", Status(OpenFreePot));
        lobby.Wait(10);
        Assert.Equal("OK", Status(OpenFreePot));
    }

    [Theory]
    [InlineData(false, 19)]
    [InlineData(true, 38)]
    public void The_star_pot_takes_its_stars_once_a_day_and_is_double_for_a_vip(bool vip, int cards)
    {
        Change(player =>
        {
            player.Cups = 220;
            player.VipUntil = vip ? int.MaxValue : 0;
        });
        WinStars(9);
        Assert.Equal("pot_non_ouvrable", Status(OpenStarPot));

        WinStars(3);
        var pot = Ask(OpenStarPot).GetDictionary("resultat_transaction");
        Assert.Equal(cards, pot.GetRecords("lots_a_livrer", lot => lot.GetInt("quant"))!.Sum());

        // Ten more stars won on the day of the opening, followed by a whole day's wait, do not
        // open the pot again.
        WinStars(10);
        lobby.Wait(day);
        Assert.Equal("pot_non_ouvrable", Status(OpenStarPot));
    }

    /// <summary>
    /// The player starts with 12 wands and 100 gems. A win of 3 gives 15, or 12 + 3 + 6 = 21 when
    /// the bonus is bought for 5 gems. An accepted loss takes the stake, 12 - 1 = 11; bought off,
    /// it costs no wand and adds the 6, giving 18. flying is the gain that the reply announces.
    /// </summary>
    [Theory]
    [InlineData(Outcome.Won, 3, 0, 0, 15, 100, 3)]
    [InlineData(Outcome.Won, 3, 0, 1, 21, 95, 9)]
    [InlineData(Outcome.Lost, 0, 1, 0, 11, 100, 0)]
    [InlineData(Outcome.Lost, 0, 1, 1, 18, 95, 6)]
    public void A_bonus_is_taken_or_left_once(Outcome outcome, int prize, int atStake, int buys, int wands, int gems, int flying)
    {
        Grant(new(outcome, Wands: prize) { BonusWandsToWin = 6, BonusWandsToSave = atStake, BonusGems = 5 });

        Assert.Equal(flying, Ask(DecideBonus, buys).GetInt("magic_point_total"));
        // The same decision sent twice is answered with OK but charges and pays nothing more.
        Assert.Equal("OK", Ask(DecideBonus, buys).GetString("status"));
        Assert.Equal((wands, gems), ann.Read(player => (player.Wands, player.Gems)));
        Assert.Equal("none", Ask(Home).GetDictionary("recompense").GetString("status"));
    }

    [Fact]
    public void A_bonus_out_of_reach_waits_and_the_next_match_leaves_it()
    {
        // One gem more than the player's 100. The refusal leaves the offer open and the 2 wands at
        // stake untouched; the next reward, here a draw, settles it as declined: 12 - 2 = 10.
        Grant(new(Outcome.Lost) { BonusWandsToSave = 2, BonusGems = 101 });
        Assert.Equal("PAS_ASSEZ_DE_GEM", Ask(DecideBonus, 1).GetString("status"));
        Assert.Equal(12, ann.Read(player => player.Wands));

        Grant(new(Outcome.Draw));
        Assert.Equal(10, ann.Read(player => player.Wands));
    }

    [Fact]
    public void Bonus_and_pot_together_cost_less()
    {
        Plant();
        // A pot is growing, but without a bonus on offer the joint purchase is refused.
        Assert.Equal("pas_de_pot", Status(TakeBonusAndPot));

        Grant(new(Outcome.Won, Wands: 3) { BonusWandsToWin = 6, BonusGems = 5 });
        var reply = Ask(TakeBonusAndPot);

        // 16 for the pot and 5 for the bonus, less 2 for taking both, make 19 gems. The wands are
        // the 3 won plus the bonus 6.
        Assert.Equal((16 + 5 - 2, 9), (reply.GetInt("gem_used"), reply.GetInt("magic_point_total")));
        Assert.Equal(105 - 19, ann.Read(player => player.Gems));
        Assert.Equal((int)TypePot.EARTHEN_POT, reply.GetInt(0, "resultat_transaction", "type_de_pot"));
    }

    private int Now => (int)lobby.Clock.GetUtcNow().ToUnixTimeSeconds();

    private int SecondsLeft(JsonMap? pot) => pot.GetInt("pot_magique_echeance") - Now;

    /// <summary>
    /// For DecideBonus, buys is 1 to take the bonus and 0 to leave it.
    /// </summary>
    private JsonMap Ask(MenuRequest requestKind, int buys = 0) => ann.Ask(Service.Menu, requestKind, ("cas", buys));

    private string? Status(MenuRequest requestKind) => Ask(requestKind).GetString("status_transaction");

    private void Plant()
    {
        Ask(OpenMagicPot);
        Ask(OrderMagicPot);
    }

    private void Grant(MatchReward reward) => Change(player => RewardsService.Grant(player, reward));

    private void WinStars(int stars) => lobby.Core.Transact(work => PotsService.AddStars(work.Players[ann.Id], stars, work));

    private void Change(Action<Player> change) => lobby.Core.Transact(work => change(work.Players[ann.Id]));
}
