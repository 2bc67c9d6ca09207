namespace Pellomar.Game.Match3;

/// <summary>What special pieces reach. The marks run out from near to far, so that the blast is seen to spread.</summary>
public static class Souffles
{
    private const float _delaiinitialVagueSuper = 0.2f, _intervalvaguesuper = 0.16f;
    private const float _valueInitiale = 0.25f, _valueintervague = 0.32f;

    /// <summary>In cells: a mega effect spares its own cell, and the two that it sits between.</summary>
    private const float porteeMin = 40f / M3View._taillePiece;

    public static void MarquerLaLigne(Cellule[,] grille, Coord origine, bool ligne)
    {
        foreach (var une in grille)
        {
            if (une.pos == origine || !une._item.HasColor || une._item.isBloc) continue;
            if (ligne ? une.pos.Y == origine.Y : une.pos.X == origine.X)
                une._setExploNormal(une.pos.Distance(origine) * _intervalvaguesuper + _delaiinitialVagueSuper);
        }
    }

    /// <summary>Two mega pieces: square rings over the whole board, in which no special piece survives to fire.</summary>
    public static void _gestionVague(Cellule[,] grille, Coord origine)
    {
        foreach (var une in grille.Toutes().Where(une => !une._item.isBloc))
        {
            var anneau = Math.Max(Math.Abs(une.pos.X - origine.X), Math.Abs(une.pos.Y - origine.Y));
            une._item.item_type = TypePiece.Normale;
            une._setExploNormal(anneau * _valueintervague + _valueInitiale);
        }
    }

    /// <summary>The targets of a mega effect, by rising angle.</summary>
    public static List<(Coord Place, float Angle)> CreeMoiUneListeDeTargets(Cellule[,] grille, Vector2 origine, int couleur) =>
    [
        .. from une in grille.Toutes()
           where une._item.item_color == couleur && !une._item.IsMega && !une._gonnaboom && Vector2.Distance(origine, une.pos) >= porteeMin
           let angle = float.RadiansToDegrees(MathF.Atan2(origine.Y - une.pos.Y, une.pos.X - origine.X))
           orderby angle
           select (une.pos, angle),
    ];
}
