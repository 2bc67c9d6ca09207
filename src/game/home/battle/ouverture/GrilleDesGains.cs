using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Battle;

/// <summary>How the summary of a pot is laid out: ten cards at most, in one row or two.</summary>
/// <param name="Cartes">Flowers and gems are among them, unless there are many real cards.</param>
/// <param name="Lignes">Otherwise they are lines of text below.</param>
public sealed record GrilleDesGains(IReadOnlyList<Recompense> Cartes, IReadOnlyList<Recompense> Lignes)
{
    private const int auPlus = 10, beaucoup = 8, surUnRang = 3;
    private static readonly Vector2 pas = new(CarteGainFruit.WIDTH + 26, CarteGainFruit.HEIGHT + 30);

    public int PremierRang => Cartes.Count <= surUnRang ? Cartes.Count : (Cartes.Count + 1) / 2;

    public float Echelle => Cartes.Count > beaucoup || Lignes.Count > 0 ? 0.8f : 1;

    public static GrilleDesGains De(IReadOnlyList<Recompense> gains)
    {
        if (gains.Count == 0) throw new MyException("[AnimationOuverturePot] ApparitionCartes -> aucune carte...");

        var cartes = gains.Where(static gain => gain.Carte is not null).ToList();
        return cartes.Count < beaucoup ? new(gains, []) : new([.. cartes.Take(auPlus)], [.. gains.Where(static gain => gain.Carte is null)]);
    }

    /// <summary>From the middle of the first row.</summary>
    public Vector2 Place(int numero)
    {
        var dessous = numero >= PremierRang;
        var dansLeRang = dessous ? Cartes.Count - PremierRang : PremierRang;
        var colonne = dessous ? numero - PremierRang : numero;
        return new((colonne - (dansLeRang - 1) / 2f) * pas.X, dessous ? -pas.Y : 0);
    }
}
