using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>A panel of planks that hangs from the top of the page. When it grows, the planks come down with its lower edge.</summary>
internal sealed class WoodPanel : Element
{
    private const float slat = 104, border = 7, shadow = 14;

    public WoodPanel() : base("panelling")
    {
        var width = HomeClanSprite.SceneryWidth;
        var slats = new Element("slats") { new Mask() }.FillParent();
        for (var i = 0; i * slat < MenuViewSprite.Size.Y; i++)
        {
            // Each overlaps the next by a hair, and every other one lies the other way round.
            var plank = Frames.Create("clan/slat", width, slat + 2).At(Align.Bottom, 0, i * slat);
            plank.Scale = new(i % 2 == 0 ? 1 : -1, 1);
            slats.Add(plank);
        }

        this.With(
            slats,
            new Image { Tint = Palette.VeryThinOverlay }.OfSize(width, shadow).At(Align.Bottom, 0, -shadow),
            new Image { Tint = Palette.Brown }.OfSize(width, border).At(Align.Bottom));
    }
}
