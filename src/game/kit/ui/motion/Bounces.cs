namespace Pellomar.Game.Ui;

/// <summary>The small jumps by which things on the screen show that they live.</summary>
public static class Bounces
{
    /// <summary>Swells and comes back.</summary>
    public static void Jolt(this SceneObject item, float size = 1.22f, float rest = 1, float duration = 0.11f)
    {
        item.KillTweens();
        new Sequence(item).Add(item.ScaleTo(size * rest, duration, Ease.OutQuad)).Add(item.ScaleTo(rest, duration * 1.4f, Ease.OutBack))
            .Start();
    }

    /// <summary>Shakes the object for a moment, as a refusal.</summary>
    public static void Wobble(this SceneObject item, float angle = 1.6f)
    {
        item.KillTweens();
        var shake = new Sequence(item);
        foreach (var to in (ReadOnlySpan<float>)[1, -1, 0.7f, -0.4f, 0]) shake.Add(item.RotateTo(to * angle, 0.06f, Ease.InOutSine));
        shake.Start();
    }

    /// <summary>How every window opens.</summary>
    public static Motion PopOpen(this SceneObject window, float size = 1)
    {
        window.Scale = new(0.6f * size);
        return window.ScaleTo(size, 0.28f, Ease.OutBack);
    }

    /// <summary>Comes out of nothing.</summary>
    public static Motion PopIn(this SceneObject item, float size = 1, float duration = 0.3f)
    {
        item.Active = true;
        item.Scale = default;
        return item.ScaleTo(size, duration, Ease.OutBack);
    }

    /// <summary>Shrinks to nothing.</summary>
    public static Motion ShrinkAway(this SceneObject item, float duration = 0.2f) =>
        item.ScaleTo(0, duration, Ease.InBack).Then(() => item.Active = false);
}
