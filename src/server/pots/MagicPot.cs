namespace Pellomar.Server;

/// <summary>A player's one timed pot: ordered for wands, sped up for more, opened when it is ready or sooner for gems.</summary>
internal sealed class MagicPot(Player player, Work work)
{
    private readonly PotShelf shelf = player.Part<PotShelf>();
    private readonly PotNumbers numbers = PotNumbers.Of(work.Rules);

    public bool IsEmpty => shelf.Growing == TypePot.NONE;

    public bool IsReady => !IsEmpty && SecondsToWait <= 0;

    public TypePot Next => numbers.Cycle[shelf.Ordered % numbers.Cycle.Length];

    /// <summary>Null when the pot allows no more, and for the gift.</summary>
    public SpeedUp? NextSpeedUp => shelf.Growing > TypePot.FREE_POT ? numbers.SpeedUps.ElementAtOrDefault(shelf.SpeedUps) : null;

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

    private int SecondsToWait => shelf.ReadyAt - work.Now - PotsService.Grace;

    public void Order()
    {
        shelf.Growing = Next;
        shelf.ReadyAt = work.Now + work.Rules.Pot(shelf.Growing).duree;
        shelf.Ordered++;
    }

    public void SpeedUpBy(SpeedUp step)
    {
        shelf.ReadyAt = work.Now + Prices.GetTimeLeftAfterSpeedUp(shelf.ReadyAt - work.Now, step.PercentKept);
        shelf.SpeedUps++;
    }

    /// <summary>Gives the player what it holds, and empties the slot.</summary>
    public PotContent Open()
    {
        var content = shelf.Ordered == 0 ? player.Receive(numbers.Gift.Content) : player.OpenPot(shelf.Growing);
        player.PotsOpened++;
        shelf.Growing = TypePot.NONE;
        shelf.ReadyAt = 0;
        shelf.SpeedUps = 0;
        return content;
    }
}
