namespace Pellomar.Game.Match3;

/// <summary>The fall of a cell's piece: it drops, squashes, springs up and comes to rest.</summary>
public sealed class Chutes(Case saCase) : Component<Element>
{
    private const float cote = M3View._taillePiece;
    private const float MultiplicateurTailleTemps = 50 / cote;
    private const float delaiParRang = 0.016f, delaiEntreNouvelles = 0.033f, hauteurDesNouvelles = 240;

    // From this many rows on, a piece bounces as if it came from much higher.
    private const int grandeChute = 4;
    private const float elanDeGrandeChute = 1000;

    private Routine? routine;
    private Motion? repos;

    /// <summary>No match is looked for meanwhile. It ends a little before the piece is at rest.</summary>
    public bool _falling { get; private set; }

    public bool EnCours => _falling || repos is { IsDone: false };

    /// <param name="depart">Where the piece that it takes over is seen.</param>
    public void ChuterPieceEffect(Vector2 depart, int rangs) =>
        Lancer(depart, rangs * delaiParRang, elan: rangs >= grandeChute ? elanDeGrandeChute : 0);

    /// <param name="rang">Among the new pieces of its column, from the lowest.</param>
    public void FaisChuterMaReinit(int rang) => Lancer(saCase._getpos with { Y = hauteurDesNouvelles }, rang * delaiEntreNouvelles, elan: 0);

    private void Lancer(Vector2 depart, float delai, float elan)
    {
        routine?.Stop();
        Owner.KillTweens();
        Owner.Position = depart;
        _falling = true;
        routine = Run(Atterrissage(delai, elan));
    }

    private IEnumerator<Wait> Atterrissage(float delai, float elan)
    {
        const float rythme = MultiplicateurTailleTemps / 28;
        yield return Wait.For(delai);

        var sol = saCase._getpos;
        var distance = Owner.Y - sol.Y;
        var choc = Math.Clamp(distance / (2 * cote), 1, 40);
        yield return Owner.MoveTo(sol - new Vector2(0, choc), distance / 25 * rythme);

        var rebond = (distance + elan) / 40 * rythme;
        Owner.MoveTo(sol, rebond / 3);
        yield return Owner.SizeTo(new(cote, cote - 2 * choc), rebond / 3, Ease.OutBack);

        Owner.MoveTo(sol + new Vector2(0, 2 * choc), rebond / 3, Ease.OutBack);
        yield return Owner.SizeTo(new(cote, cote + choc), rebond / 3, Ease.OutBack);

        Owner.MoveTo(sol, rebond / 2, Ease.OutBack);
        repos = Owner.SizeTo(new(cote), rebond / 2, Ease.OutBack);
        yield return Wait.For(0.05f);

        _falling = false;
    }
}
