namespace Pellomar.Game.Match3;

/// <summary>The fall of a cell's piece: it drops, squashes, springs up and comes to rest.</summary>
public sealed class Chutes(Case ownSquare) : Component<Element>
{
    private const float side = M3View._taillePiece;
    private const float MultiplicateurTailleTemps = 50 / side;
    private const float delayPerRow = 0.016f, newPieceInterval = 0.033f, newPieceHeight = 240;

    // From this many rows on, a piece bounces as if it came from much higher.
    private const int bigFall = 4;
    private const float bigFallExtraHeight = 1000;

    private Routine? routine;
    private Motion? rest;

    /// <summary>The piece is falling, and no match is looked for. Ends a little before the piece is at rest.</summary>
    public bool _falling { get; private set; }

    public bool IsInProgress => _falling || rest is { IsDone: false };

    /// <param name="start">Where the piece that it takes over is seen.</param>
    public void ChuterPieceEffect(Vector2 start, int rows) =>
        Drop(start, rows * delayPerRow, extraHeight: rows >= bigFall ? bigFallExtraHeight : 0);

    /// <param name="rang">Among the new pieces of its column, from the lowest.</param>
    public void FaisChuterMaReinit(int rang) => Drop(ownSquare._getpos with { Y = newPieceHeight }, rang * newPieceInterval, extraHeight: 0);

    private void Drop(Vector2 start, float delay, float extraHeight)
    {
        routine?.Stop();
        Owner.KillTweens();
        Owner.Position = start;
        _falling = true;
        routine = Run(Atterrissage(delay, extraHeight));
    }

    private IEnumerator<Wait> Atterrissage(float delai, float extraHeight)
    {
        const float pace = MultiplicateurTailleTemps / 28;
        yield return Wait.For(delai);

        var ground = ownSquare._getpos;
        var distance = Owner.Y - ground.Y;
        var impact = Math.Clamp(distance / (2 * side), 1, 40);
        yield return Owner.MoveTo(ground - new Vector2(0, impact), distance / 25 * pace);

        var bounce = (distance + extraHeight) / 40 * pace;
        Owner.MoveTo(ground, bounce / 3);
        yield return Owner.SizeTo(new(side, side - 2 * impact), bounce / 3, Ease.OutBack);

        Owner.MoveTo(ground + new Vector2(0, 2 * impact), bounce / 3, Ease.OutBack);
        yield return Owner.SizeTo(new(side, side + impact), bounce / 3, Ease.OutBack);

        Owner.MoveTo(ground, bounce / 2, Ease.OutBack);
        rest = Owner.SizeTo(new(side), bounce / 2, Ease.OutBack);
        yield return Wait.For(0.05f);

        _falling = false;
    }
}
