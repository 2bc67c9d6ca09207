namespace Pellomar.Game.Match3;

// What special pieces set off.
public sealed partial class M3View
{
    /// <summary>The blast of a row or column piece.</summary>
    public static void _explosuperAtPos(Coord place, bool ligne)
    {
        LaunchBeams(place, ligne);
        Blasts.MarkLine(Cells, place, ligne);
    }

    /// <summary>Sets off a mega piece that a blast has reached, on a random colour.</summary>
    public static void DoMegaRandom(Coord place) => _doMegaNormal(place, ModelM3.RandomColor);

    /// <summary>Every piece of a colour explodes. The place is in cells, halves too.</summary>
    public static void _doMegaNormal(Vector2 place, int couleur) => _getparentFX.Add(Mega.Create(place, toSuper: false, couleur));

    /// <summary>Every piece of a colour becomes a row or column piece, and then explodes. The place is in cells, halves too.</summary>
    public static void _doMegaSuper(Vector2 place, int couleur) => _getparentFX.Add(Mega.Create(place, toSuper: true, couleur));

    public static void _doMegaDouble(Coord origin)
    {
        _getparentFX.Add(Vaguefx.Create(origin));
        Blasts._gestionVague(Cells, origin);
        ControllerM3._havetoMakeExplosions = true;
    }

    /// <summary>Two row or column pieces blast a cross, at the second.</summary>
    public static void _doubleSuperImpact(Case first, Case second)
    {
        LaunchBeams(second.pos, row: true);
        LaunchBeams(second.pos, row: false);
        DestroyMesDeuxCases(first, second);
        ControllerM3._havetocheckExplosions = ControllerM3._havetoMakeExplosions = true;
        Blasts.MarkLine(Cells, second.pos, row: true);
        Blasts.MarkLine(Cells, second.pos, row: false);
    }

    private static void DestroyMesDeuxCases(Case first, Case second)
    {
        first.ExploseCase(asNormal: true);
        second.ExploseCase(asNormal: true);
    }

    private static void LaunchBeams(Coord origin, bool row)
    {
        if (Cells.At(origin)._item is not { HasColor: true } piece) return;

        foreach (var direction in row ? (Coord[])[Coord.Right, Coord.Left] : [Coord.Down, Coord.Up])
            if (Cells.Contains(origin + direction)) _getparentFX.Add(Superfx.Create(origin, direction, piece.item_color));
    }
}
