namespace Pellomar.Common;

/// <summary>The prices that the client shows and the server takes.</summary>
public static class Tarifs
{
    /// <summary>The gems for any number of flowers, between the prices of the shop's packs.</summary>
    public static int CombienDeGemsPourDesFleurs(List<PalierDroplets> packs, int fleurs)
    {
        if (fleurs == 0 || packs.Count == 0) return 0;
        if (fleurs >= packs[^1].droplets) return (int)MathF.Ceiling((float)packs[^1].gem / packs[^1].droplets * fleurs);

        var i = packs.FindIndex(pack => pack.droplets >= fleurs);
        var (droplets, gems) = i == 0 ? new(1, 1) : packs[i - 1];
        var pente = (float)(packs[i].gem - gems) / (packs[i].droplets - droplets);
        return (int)MathF.Ceiling(pente * (fleurs - droplets) + gems);
    }

    /// <summary>What a VIP pays of a pot's price.</summary>
    public static int PrixVIP(int gems) => gems / 2;

    /// <summary>The gems for a pot opened now and the bonus of the last match, taken together: never less than for one of them.</summary>
    public static int PrixDuPotEtDuBonus(int pot, int bonus, int reduction) => Math.Max(pot + bonus - reduction, Math.Max(pot, bonus));

    /// <summary>The seconds that a pot still needs after a speed-up. In single precision on both sides, or its timer would jump.</summary>
    public static int ResteApresAcceleration(int reste, int pourcentGarde) => (int)(pourcentGarde / 100f * reste);

    /// <summary>The gems to open a pot now that still needs <paramref name="reste"/> seconds.</summary>
    public static int GetPrixDeblocagePot(List<PalierMinute> paliers_minutes, int reste)
    {
        if (reste <= 0 || paliers_minutes.Count == 0) return 0;

        var minutes = reste / 60;
        var suivant = paliers_minutes.FindIndex(palier => palier.minute > minutes);
        if (suivant == 0) return paliers_minutes[0].gem;
        if (suivant < 0) return paliers_minutes[^1].gem;

        var (avant, apres) = (paliers_minutes[suivant - 1], paliers_minutes[suivant]);
        return (int)MathF.Round((float)(apres.gem - avant.gem) / (apres.minute - avant.minute) * (minutes - avant.minute) + avant.gem);
    }
}
