/*
 * Shared frame for the slots that stand on a shop shelf: the constructor stacks a niche holding
 * the title above a price button, and CreateShelf lines finished slots up on one plank. A subclass
 * fills the niche, with AddPile or its own picture, and supplies ClickOnMe, which both the niche
 * and the button call.
 */
namespace Pellomar.Game.Home.Shop;

/// <summary>An offer that stands in a niche on a shelf, with its price hanging below.</summary>
public abstract class ShelfSlot : Abs_Slot
{
    private const float height = 480, plank = 84;

    protected ShelfSlot(int ID) : base(ID, FixedWidth, height)
    {
        monBouton = new PriceButton(ClickOnMe, width: 250).CenteredOn(Align.Bottom, 0, Theme.ButtonHeight / 2);
        // The niche is 480 - 84 - 36 = 360 high; the next line shifts it by half of that, so its
        // top edge meets the slot's.
        Niche = Arrange.Zone(FixedWidth, height - plank - 36).At(Align.Top).WhenClicked(ClickOnMe);
        this.With(Niche.CenteredOn(Align.Top, 0, -Niche.Height / 2).With(Titre), monBouton);
    }

    public PriceButton monBouton { get; }

    protected Label Titre { get; } = TextPresets.White().Within(FixedWidth - 24, 76).At(Align.Top, 0, -8);
    protected Element Niche { get; }

    /// <summary>One shelf, with its niches.</summary>
    public static Element CreateShelf(params ShelfSlot[] slots)
    {
        var shelf = Arrange.Zone(Theme.PageWidth, height);
        for (var i = 0; i < slots.Length; i++) shelf.Add(Frames.Well(FixedWidth, height - plank - 10).At(Align.TopLeft, Place(i)));
        shelf.Add(Frames.Plank(Theme.PageWidth + 32).At(Align.Bottom, 0, plank));
        // A second pass, so that the slots are added after the wells and the plank; both passes
        // use Place, which keeps slot i on well i.
        for (var i = 0; i < slots.Length; i++) shelf.Add(slots[i].At(Align.TopLeft, Place(i)));
        return shelf;

        static float Place(int i) => 2 + i * (FixedWidth + Gap);
    }

    protected abstract void ClickOnMe();

    /// <summary>A heap in its light, with its amount on it.</summary>
    protected void AddPile(string image, uint light, Label number) => Niche.With(
        Frames.Halo(330, light).CenteredOn(Align.Bottom, 0, 120),
        Icons.Create(image, 250).At(Align.Bottom, 0, -24),
        number.OnOneLine(FixedWidth - 24).At(Align.Top, 0, -78));
}
