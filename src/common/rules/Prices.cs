namespace Pellomar.Common;

/// <summary>The prices that the client shows and the server takes.</summary>
public static class Prices
{
    /// <summary>The gems for any number of flowers, interpolated between the prices of the shop's packs.</summary>
    public static int GetFlowersPrice(List<PalierDroplets> packs, int flowers)
    {
        if (flowers == 0 || packs.Count == 0) return 0;
        if (flowers >= packs[^1].droplets) return (int)MathF.Ceiling((float)packs[^1].gem / packs[^1].droplets * flowers);

        var i = packs.FindIndex(pack => pack.droplets >= flowers);
        var (droplets, gems) = i == 0 ? new(1, 1) : packs[i - 1];
        var slope = (float)(packs[i].gem - gems) / (packs[i].droplets - droplets);
        return (int)MathF.Ceiling(slope * (flowers - droplets) + gems);
    }

    /// <summary>What a VIP pays of a pot's price.</summary>
    public static int GetVipPrice(int gems) => gems / 2;

    /// <summary>The gems for a pot opened now and the bonus of the last match, taken together: never less than for one of them.</summary>
    public static int GetPotAndBonusPrice(int pot, int bonus, int reduction) => Math.Max(pot + bonus - reduction, Math.Max(pot, bonus));

    /// <summary>The seconds that a pot still needs after a speed-up. In single precision on both sides, or its timer would jump.</summary>
    public static int GetTimeLeftAfterSpeedUp(int remaining, int percentKept) => (int)(percentKept / 100f * remaining);

    /// <summary>The gems to open a pot now that still needs <paramref name="remaining"/> seconds.</summary>
    public static int GetPotPrice(List<PalierMinute> tiers, int remaining)
    {
        if (remaining <= 0 || tiers.Count == 0) return 0;

        var minutes = remaining / 60;
        var next = tiers.FindIndex(tier => tier.minute > minutes);
        if (next == 0) return tiers[0].gem;
        if (next < 0) return tiers[^1].gem;

        var (before, after) = (tiers[next - 1], tiers[next]);
        return (int)MathF.Round((float)(after.gem - before.gem) / (after.minute - before.minute) * (minutes - before.minute) + before.gem);
    }
}
