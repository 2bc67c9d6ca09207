namespace Pellomar.Game.Match3;

// The fall: pieces drop into the holes under them, and new ones come from above.
public sealed partial class M3View
{
    private static void _chuteunepiece(Case source, Case arrivee)
    {
        arrivee._setcolor_type_alpha1(source._item.item_color, source._item.item_type);
        arrivee.Chute.ChuterPieceEffect(source.RectPiece.Position, source._nbchute);
        source._die();
    }

    private void ChutePieces()
    {
        for (var x = 0; x < cases.GetLength(0); x++)
        {
            var vides = 0;
            for (var y = cases.GetLength(1) - 1; y >= 0; y--)
            {
                if (!cases[x, y]._item.HasColor) vides++;
                cases[x, y]._nbchute = vides;
            }
        }
    }

    // From the bottom up, so that a piece always finds its place free.
    private void _gestionchutes()
    {
        for (var x = 0; x < cases.GetLength(0); x++)
        {
            for (var y = cases.GetLength(1) - 1; y >= 0; y--)
                if (cases[x, y] is { _item.HasColor: true, _nbchute: > 0 } source) _chuteunepiece(source, cases[x, y + source._nbchute]);
            _reinitrandomcases(x, cases[x, 0]._nbchute);
        }
    }

    private void _reinitrandomcases(int x, int nombre)
    {
        for (var rang = 0; rang < nombre; rang++)
        {
            var nouvelle = cases[x, nombre - 1 - rang];
            nouvelle._setcolor_type_alpha1(ModelM3._getPieceRandom, TypePiece.Normale);
            nouvelle.Chute.FaisChuterMaReinit(rang);
        }
    }
}
