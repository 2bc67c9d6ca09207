using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Older;

/// <summary>A page of the older home.</summary>
public abstract class AbsPageHome : Component<Element>
{
    protected AbsPageHome(string nom) => new Element(nom).With(_canvas).Add(this);

    public bool isActive => _canvas.Active;

    /// <summary>All that the page shows.</summary>
    protected Element _canvas { get; } = new Element("content").FillParent();

    /// <param name="changed">The player has just come to it.</param>
    public virtual void UpdatePage(bool changed) { }

    public virtual void OnPageQuit() { }

    public virtual void OnResolutionChanged() { }

    public void DoSetActive() => _canvas.Active = true;

    public void DoSetInactive() => _canvas.Active = false;
}

/// <summary>The older shop, which never had anything to sell.</summary>
public sealed class PageHomeBoutique : AbsPageHome
{
    public PageHomeBoutique() : base("shop") => _canvas.Add(new Column(Theme.BigGap)
    {
        TextPlate.Signboard(Texts.ShopPage),
        Placeholders.Empty(Texts.NothingHere, onCream: false),
        Frames.Plank(Theme.PageWidth),
    });
}
