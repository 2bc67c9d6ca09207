namespace Pellomar.Server;

/// <summary>A player's one timed pot: ordered for wands, sped up for more, opened when it is ready or sooner for gems.</summary>
internal sealed class MagicPot(Player player, Work work)
{
    private readonly PotsState pots = player.Part<PotsState>();
    private readonly PotNumbers numbers = PotNumbers.Of(work.Rules);

    public bool IsEmpty => pots.Growing == TypePot.NONE;

    public bool IsReady => !IsEmpty && SecondsToWait <= 0;

    public TypePot Next => numbers.Cycle[pots.Ordered % numbers.Cycle.Length];

    /// <summary>Null when the pot allows no more, and for the gift.</summary>
    public SpeedUp? NextSpeedUp => pots.Growing > TypePot.FREE_POT ? numbers.SpeedUps.ElementAtOrDefault(pots.SpeedUps) : null;

    /// <summary>For the order, or for the next speed-up.</summary>
    public int WandsForNextStep => IsEmpty ? numbers.WandsToOrder : NextSpeedUp?.Wands ?? 0;

    public int GemsToOpen
    {
        get
        {
            var gems = Prices.GetPotPrice(work.Rules.MinutePrices, SecondsToWait);
            return player.IsVip ? Prices.GetVipPrice(gems) : gems;
        }
    }

    public int DiscountWithBonus => numbers.DiscountWithBonus;

    private int SecondsToWait => pots.ReadyAt - work.Now - PotsService.Grace;

    public void Order()
    {
        pots.Growing = Next;
        pots.ReadyAt = work.Now + work.Rules.Pot(pots.Growing).duree;
        pots.Ordered++;
    }

    public void SpeedUpBy(SpeedUp step)
    {
        pots.ReadyAt = work.Now + Prices.GetTimeLeftAfterSpeedUp(pots.ReadyAt - work.Now, step.PercentKept);
        pots.SpeedUps++;
    }

    /// <summary>Gives the player what it holds, and empties the slot.</summary>
    public PotContent Open()
    {
        var content = pots.Ordered == 0 ? player.Receive(numbers.Gift.Content) : player.OpenPot(pots.Growing);
        player.PotsOpened++;
        pots.Growing = TypePot.NONE;
        pots.ReadyAt = 0;
        pots.SpeedUps = 0;
        return content;
    }
}
