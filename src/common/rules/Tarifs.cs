namespace Pellomar.Common;

/// <summary>The prices that the client shows and the server takes.</summary>
public static class Tarifs
{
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
