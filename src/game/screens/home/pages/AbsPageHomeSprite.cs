using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>
/// One of the five pages. Its constructor fills <see cref="Content"/>; the page itself always runs, the content only near the screen.
/// <see cref="OnActive"/> and <see cref="OnDesactive"/> come twice for each change, and also for a page that is only peeked at.
/// </summary>
public abstract class AbsPageHomeSprite : Component
{
    public const int Boutique = 0, Deck = 1, Battle = 2, Clan = 3, Island = 4, PageCount = 5;

    protected AbsPageHomeSprite(int numero)
    {
        var header = numero switch { Boutique or Deck => Theme.ReducedHeaderHeight, Battle => Theme.HeaderHeight, _ => 0 };
        var top = header + AspectUtility.SafeZoneTop * Theme.Unit;
        var bottom = Theme.BarHeight + AspectUtility.SafeZoneBottom * Theme.Unit;
        Content = new("content") { Size = MenuViewSprite.Size, Active = false };
        Content.Add(Zone = new Element("zone").FillParent(bottom: bottom, top: top));
    }

    /// <summary>As large as the screen, over the page's background.</summary>
    public Element Content { get; }

    /// <summary>The part of <see cref="Content"/> between header and bar.</summary>
    public Element Zone { get; }

    /// <summary>Shows what the models hold now.</summary>
    /// <param name="changed">It has just become the current page, or the home is being prepared.</param>
    public abstract void UpdatePage(bool changed);

    /// <summary>The page stops being the current one.</summary>
    public virtual void OnPageQuit() { }

    public virtual void OnResolutionChanged() { }

    /// <summary>The home has started: once, for all five pages.</summary>
    public virtual void OnVueStarted() { }

    public virtual void OnActive() { }

    public virtual void OnDesactive() { }
}
