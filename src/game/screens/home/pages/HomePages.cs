namespace Pellomar.Game.Home;

/// <summary>The five places for pages, each with its background.</summary>
public static class HomePages
{
    public static IReadOnlyList<string> Backgrounds { get; } =
        ["backgrounds/shop", "backgrounds/cards", "backgrounds/battle", "backgrounds/clan", "backgrounds/island"];

    /// <summary>A page on its background, which reaches to those of its neighbours.</summary>
    internal static Element CreatePlace(AbsPageHomeSprite page, int number)
    {
        var size = MenuViewSprite.Size;

        // Sliced without margins: at rest it is then kept in just its size, and copied instead of scaled.
        var background = Frames.Create(Backgrounds[number], size.X + MenuViewSprite.MARGINS_TOTAL * Theme.Unit + 2, size.Y);

        // The content wakes when this box touches that of the view, which is just before it can be seen.
        var box = new Collider(size.X + 2 * Theme.BigGap, size.Y);
        var place = new Element($"page {number}") { background, page.Content, new SortGroup(), new OffScreenHider(background), box, page };
        place.Add(new TriggerItemHome { ChildItem = page.Content, page = page });
        return place.OfSize(size.X, size.Y);
    }

    private sealed class OffScreenHider(Image background) : Component
    {
        protected override void OnLateUpdate() =>
            Owner.IsCulled = background.ToWorld(new Vector2(background.Rect.Right, 0)).X < 0
                || background.ToWorld(new Vector2(background.Rect.Left, 0)).X > Screen.Width;
    }
}
