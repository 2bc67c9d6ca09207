/*
 * Shows another player's board as floor tiles under one picture per cell. The constructor builds
 * both, with the pictures invisible, and codes passed to the static update then only change the
 * pictures. The update finds the board through an instance held from OnCreate to OnDestroy.
 */
using Pellomar.Game.Home;

namespace Pellomar.Game.Match3;

/// <summary>Another player's board, small, to be looked at only.</summary>
public sealed class PlateauConcurrent : Component<Element>
{
    public const int NbLignes = 5, NbColonnes = 5, TaillePiece = 35;

    public PlateauConcurrent()
    {
        var corner = new Element("corner").At(Align.TopLeft);
        RecuperationSpritePiece.LayTiles(corner, NbColonnes, NbLignes, TaillePiece);
        _CasesConcurrent = [.. Grids.Create(NbColonnes, NbLignes, InstancieCaseVide).All()];
        foreach (var image in _CasesConcurrent) corner.Add(image);
        Arrange.Zone(NbColonnes * TaillePiece, NbLignes * TaillePiece).With(corner).Add(this);
    }

    public static PlateauConcurrent? instance { get; private set; }

    /// <summary>The pictures of all cells, column by column.</summary>
    public IReadOnlyList<Image> _CasesConcurrent { get; }

    /// <param name="codes">Three digits for each cell, column by column: see <see cref="ModelItemM3.Code"/>.</param>
    public static void UpdateCasesOtherJoueur(IEnumerable<string> codes)
    {
        // Pairs by position and stops at the shorter list; without a board the codes are dropped.
        foreach (var (image, code) in (instance?._CasesConcurrent ?? []).Zip(codes))
        {
            // "321" is colour 3, type 2: a pear row piece. A leading 0 or fewer than three digits
            // blanks the cell.
            image.Source = code is [not '0' and var color, var type, _, ..]
                ? RecuperationSpritePiece.RecuperationSpritePieces(color - '0', (PieceType)(type - '0'))
                : "";
            image.Alpha = image.Source == "" ? 0 : 1;
        }
    }

    protected override void OnCreate() => instance = this;

    protected override void OnDestroy()
    {
        // A newer board may already have registered itself; the old one must not clear it.
        if (instance == this) instance = null;
    }

    private static Image InstancieCaseVide(Coord place)
    {
        var image = RecuperationSpritePiece.Square("", TaillePiece, new Vector2(place.X, -place.Y) * TaillePiece);
        image.Alpha = 0;
        return image;
    }
}
