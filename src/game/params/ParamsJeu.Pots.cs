/*
 * Answers what a flower pot holds, how long it takes to open and what opening it early costs, from
 * the lists that ParamsJeu.LireGeneral fills. Without those rules, Pot falls back on an empty pot
 * and the price is 0.
 */
namespace Pellomar.Game;

public static partial class ParamsJeu
{
    public static InfoPot GetInfoPot(int arene, TypePot typeDePot)
    {
        var pot = Pot((int)typeDePot);
        // The arena number is itself the place in these lists, without the minus 1 that Pot
        // applies to the kind. A place outside a list gives the default value instead of throwing.
        var (min, max) = pot.droplets.ElementAtOrDefault(arene);
        return new(
            min,
            max,
            pot.fruit_tous.ElementAtOrDefault(arene),
            pot.fruit_rare.ElementAtOrDefault(arene),
            pot.fruit_legendaire.ElementAtOrDefault(arene),
            pot.champignons.ElementAtOrDefault(arene));
    }

    /// <summary>In seconds.</summary>
    public static int GetTempsOuverturePot(int type) => Pot(type).duree;

    /// <summary>The gems to open a pot now that still needs <paramref name="reste"/> seconds.</summary>
    public static int GetPrixDeblocagePot(int reste)
    {
        if (reste <= 0 || paliers_minutes.Count == 0) return 0;

        // Whole minutes only: 119 seconds count as 1 minute.
        var minutes = reste / 60;
        var suivant = paliers_minutes.FindIndex(palier => palier.minute > minutes);
        if (suivant == 0) return paliers_minutes[0].gem;
        if (suivant < 0) return paliers_minutes[^1].gem;

        // The price follows a straight line between the two steps, so the list must be sorted by
        // minute. With steps of 10 minutes for 4 gems and 60 for 24, 35 minutes cost 20 / 50 * 25
        // + 4 = 14.
        var (avant, apres) = (paliers_minutes[suivant - 1], paliers_minutes[suivant]);
        return (int)MathF.Round((float)(apres.gem - avant.gem) / (apres.minute - avant.minute) * (minutes - avant.minute) + avant.gem);
    }

    /// <summary>An empty one for a kind that the rules do not know.</summary>
    private static FlowerPot Pot(int type) => flower_pots.ElementAtOrDefault(type - 1) ?? new(null);
}
