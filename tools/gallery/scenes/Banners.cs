/*
 * Shows one crest for each icon number in a grid of six columns. The background is the number
 * modulo the count of backgrounds, so these start over when the icons outnumber them.
 */
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Gallery.Scenes;

public static class Banners
{
    /// <summary>Every ground and every emblem that a clan can choose.</summary>
    public static SceneObject ClanBanners()
    {
        var banners = new Grid(columns: 6, spacing: 12) { Scale = new(0.7f) };
        for (var id = 0; id < HelperImageFagnons.IconCount; id++) banners.Add(new Crest(id % HelperImageFagnons.BackgroundCount, id));
        return new Canvas("banners") { Match = 0, Contents = { new Image { Tint = Palette.Violet }.FillParent(), banners } };
    }
}
