namespace Pellomar.Game.Match3;

/// <summary>What special pieces reach. The marks run out from near to far, so that the blast is seen to spread.</summary>
public static class Blasts
{
    private const float _delaiinitialVagueSuper = 0.2f, _intervalvaguesuper = 0.16f;
    private const float _valueInitiale = 0.25f, _valueintervague = 0.32f;

    /// <summary>The shortest distance to a target, in cells: a mega effect spares its own cell, and the two that it sits between.</summary>
    private const float minRange = 40f / M3View._taillePiece;

    public static void MarkLine(Cell[,] grid, Coord origin, bool row)
    {
        foreach (var cell in grid)
        {
            if (cell.pos == origin || !cell._item.HasColor || cell._item.isBloc) continue;
            if (row ? cell.pos.Y == origin.Y : cell.pos.X == origin.X)
                cell._setExploNormal(cell.pos.Distance(origin) * _intervalvaguesuper + _delaiinitialVagueSuper);
        }
    }

    /// <summary>Two mega pieces: square rings over the whole board, in which no special piece survives to fire.</summary>
    public static void _gestionVague(Cell[,] grid, Coord origin)
    {
        foreach (var cell in grid.All().Where(cell => !cell._item.isBloc))
        {
            var ring = Math.Max(Math.Abs(cell.pos.X - origin.X), Math.Abs(cell.pos.Y - origin.Y));
            cell._item.item_type = PieceType.Normal;
            cell._setExploNormal(ring * _valueintervague + _valueInitiale);
        }
    }

    /// <summary>The targets of a mega effect, by rising angle.</summary>
    public static List<(Coord Place, float Angle)> CreeMoiUneListeDeTargets(Cell[,] grid, Vector2 origin, int color) =>
    [
        .. from cell in grid.All()
           where cell._item.item_color == color && !cell._item.IsMega && !cell._gonnaboom && Vector2.Distance(origin, cell.pos) >= minRange
           let angle = float.RadiansToDegrees(MathF.Atan2(origin.Y - cell.pos.Y, cell.pos.X - origin.X))
           orderby angle
           select (cell.pos, angle),
    ];
}
