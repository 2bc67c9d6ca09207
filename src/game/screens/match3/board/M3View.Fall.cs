namespace Pellomar.Game.Match3;

// The fall: pieces drop into the holes under them, and new ones come from above.
public sealed partial class M3View
{
    private static void _chuteunepiece(Case source, Case target)
    {
        target._setcolor_type_alpha1(source._item.item_color, source._item.item_type);
        target.Fall.ChuterPieceEffect(source.RectPiece.Position, source._nbchute);
        source._die();
    }

    private void ChutePieces()
    {
        for (var x = 0; x < squares.GetLength(0); x++)
        {
            var holes = 0;
            for (var y = squares.GetLength(1) - 1; y >= 0; y--)
            {
                if (!squares[x, y]._item.HasColor) holes++;
                squares[x, y]._nbchute = holes;
            }
        }
    }

    // From the bottom up, so that a piece always finds its place free.
    private void _gestionchutes()
    {
        for (var x = 0; x < squares.GetLength(0); x++)
        {
            for (var y = squares.GetLength(1) - 1; y >= 0; y--)
                if (squares[x, y] is { _item.HasColor: true, _nbchute: > 0 } source) _chuteunepiece(source, squares[x, y + source._nbchute]);
            _reinitrandomcases(x, squares[x, 0]._nbchute);
        }
    }

    private void _reinitrandomcases(int x, int count)
    {
        for (var rank = 0; rank < count; rank++)
        {
            var square = squares[x, count - 1 - rank];
            square._setcolor_type_alpha1(ModelM3._getPieceRandom, PieceType.Normal);
            square.Fall.FaisChuterMaReinit(rank);
        }
    }
}
