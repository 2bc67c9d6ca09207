/*
 * Lets the player choose a banner by turning two carousels, and shows the result on a Fagnon that
 * its owner supplies. Each ListeIndices holds how far its row has turned and works out which
 * picture stands where; LayOut reads both and sends the images to their places through Put. Arrows
 * and SetIconeAndFond change the turns first and call LayOut afterwards. Until the first LayOut
 * the images are empty.
 */
namespace Pellomar.Game.Home.Clan;

/// <summary>The picker of a banner: a carousel of emblems over one of backgrounds.</summary>
public sealed class Formulaire_Gestion_IconesAndFlags : Image
{
    private const float duration = 0.15f, rowGap = 70, size = 128;
    /// <summary>
    /// Has to cover a whole round of the longer carousel, or SetIconeAndFond could stop before
    /// reaching a picture.
    /// </summary>
    private const int maxTurns = 150;

    /// <summary>From the middle outwards.</summary>
    private static readonly (float X, float IconScale, float BackgroundScale, float Alpha)[] places =
        [(0, 1, 1, 1), (150, 0.72f, 0.8f, 0.85f), (270, 0.52f, 0.56f, 0.75f), (350, 0, 0, 0)];

    private readonly ListeIndices ListeIndicesIcones = new(IconeListe: true), ListeIndicesFlags = new(IconeListe: false);
    /// <summary>
    /// Indexed by indexInitial: an image keeps its index while its place changes.
    /// </summary>
    private readonly Image[] emblems, Flags;
    private readonly Label noEmblem = TextPresets.Soft("?", Theme.PlayText).At(Align.Center, 0, rowGap);
    private readonly Fagnon fagnonTop;

    public Formulaire_Gestion_IconesAndFlags(Fagnon fagnonTop) : base("frames/well-cream", "banner")
    {
        this.fagnonTop = fagnonTop;
        Fill = Fill.Sliced;
        this.OfSize(FormRows.Width, 4 * rowGap + 28)
            .With(Frames.Row(size + 36, 4 * rowGap + 12, Frames.GoldRow), noEmblem);
        emblems = CreateRow("emblem", ListeIndicesIcones, rowGap);
        Flags = CreateRow("background", ListeIndicesFlags, -rowGap);
    }

    /// <summary>0 while none is chosen.</summary>
    public int IDIcon => ListeIndicesIcones.GetIndexMilieu();

    /// <inheritdoc cref="IDIcon"/>
    public int IDFlag => ListeIndicesFlags.GetIndexMilieu();

    /// <summary>Turns both carousels to a banner, as far as they have it.</summary>
    public void SetIconeAndFond(int fond, int icone)
    {
        // Turns one way until the number is in the middle; from 0, picture 3 of 40 takes 37
        // rounds. A number that the carousel lacks would loop forever without maxTurns.
        for (var round = 0; IDIcon != icone && round < maxTurns; round++) ListeIndicesIcones.GoRight();
        // Compares background numbers, not places: IDFlag has already swapped 19 and 29.
        for (var round = 0; IDFlag != fond && round < maxTurns; round++) ListeIndicesFlags.GoRight();
        LayOut();
    }

    private Image[] CreateRow(string name, ListeIndices list, float y)
    {
        Image[] images = [.. Enumerable.Range(0, ListeIndices.PlaceCount).Select(_ => Icons.Create("", size).At(Align.Center, 0, y))];
        this.With(images).With(
            FormRows.CreateArrow(name, -1, Turn).CenteredOn(Align.Left, 64, y),
            FormRows.CreateArrow(name, 1, Turn).CenteredOn(Align.Right, -64, y));
        return images;

        // An arrow brings the picture on its side to the middle: the row moves the other way.
        void Turn(int direction)
        {
            // From turns = 0, the left arrow gives -1, and image 2 moves from place 2 to place 3,
            // the middle.
            if (direction < 0) list.GoRight();
            else list.GoLeft();
            LayOut();
        }
    }

    private void LayOut()
    {
        for (var i = 0; i < ListeIndices.PlaceCount; i++)
        {
            Put(emblems[i], ListeIndicesIcones.GetIndexByInitial(i), isEmblem: true);
            Put(Flags[i], ListeIndicesFlags.GetIndexByInitial(i), isEmblem: false);
        }

        noEmblem.Active = IDIcon == 0;
        fagnonTop.UpdateFagnon(IDFlag, IDIcon);
    }

    private static void Put(Image image, RangIndex position, bool isEmblem)
    {
        var offset = position.indexActuel - ListeIndices.Middle;
        // Places run from 0 to 6, so the distance from the middle is 0 to 3, one entry each. At 3
        // the image has no size and no opacity, which hides its change of picture and its jump to
        // the other end.
        var place = places[Math.Abs(offset)];
        image.Source = (isEmblem ? GetterFagnon.GetIconeByIndex(position.indexImage) : GetterFagnon.GetFondByIndex(position.indexImage))!;
        image.KillTweens();
        image.MoveXTo(Math.Sign(offset) * place.X, duration);
        image.ScaleTo(isEmblem ? place.IconScale : place.BackgroundScale, duration);
        image.FadeTo(place.Alpha, duration);
    }
}
