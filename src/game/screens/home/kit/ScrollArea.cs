namespace Pellomar.Game.Home;

/// <summary>
/// A window on something higher, pulled by the pointer or turned by the wheel. What is out of sight is not drawn. A sideways drag goes
/// on to the pages.
/// </summary>
public class ScrollArea : Element
{
    // Badges, sprigs and gauges reach beyond the rectangle of what carries them.
    private const float overhang = 130;

    private Element? placeholder;

    /// <param name="content">A column or a grid, or an element with a height and children placed by hand.</param>
    public ScrollArea(Element content) : base("scroll-area")
    {
        View = new ScrollView(content) { WheelStep = Theme.RowStep }.FillParent();
        Add(View);
        Add(new ContentUpdater());
    }

    public ScrollView View { get; }

    /// <summary>How far down it is, in pixels.</summary>
    public float ScrollOffset => View.Offset;

    /// <summary>False holds it still: something in it is being dragged.</summary>
    public bool CanScroll
    {
        get => !View.IsLocked;
        set
        {
            View.Velocity = 0;
            View.IsLocked = !value;
        }
    }

    /// <summary>Scrolls to this many pixels from the top, as near as its ends allow.</summary>
    public void GoTo(float height, float duration = 0)
    {
        var goal = Math.Clamp(height, 0, View.Range);
        View.Velocity = 0;
        View.Content.KillTweens();
        if (duration > 0) View.Content.MoveYTo(goal, duration, Ease.OutQuart);
        else View.Offset = goal;
    }

    public void GoToBottom() => GoTo(float.MaxValue);

    /// <summary>Shows the turning flower in place of the content.</summary>
    public void ShowWaiting() => Replace(Placeholders.Waiting());

    /// <summary>Shows the sleeping queen in place of the content.</summary>
    public void ShowEmpty(string text, bool onCream = true) => Replace(Placeholders.Empty(text, onCream));

    public void ShowContent() => Replace(null);

    /// <summary>Called once a frame, after the content has moved.</summary>
    protected virtual void UpdateContent() =>
        Cull(View.Content, View.ToWorld(new Vector2(0, View.Rect.Top - overhang)).Y, View.ToWorld(new Vector2(0, View.Rect.Bottom + overhang)).Y);

    private static void Cull(SceneObject parent, float bottom, float top)
    {
        for (var i = 0; i < parent.Children.Count; i++)
        {
            if (parent.Children[i] is not Element { Active: true, Rect: var frame } child) continue;

            // An element without a height only carries others: look at those.
            if (frame.Height <= 0)
            {
                Cull(child, bottom, top);
                continue;
            }

            child.IsCulled = child.ToWorld(new Vector2(0, frame.Top)).Y > top || child.ToWorld(new Vector2(0, frame.Bottom)).Y < bottom;
            if (!child.IsCulled && child is Layout) Cull(child, bottom, top);
        }
    }

    private void Replace(Element? replacement)
    {
        placeholder?.DestroyNow();
        placeholder = replacement;
        View.Active = replacement is null;
        if (replacement is not null) Add(replacement);
    }

    private sealed class ContentUpdater : Component<ScrollArea>
    {
        protected override void OnLateUpdate() => Owner.UpdateContent();
    }
}
