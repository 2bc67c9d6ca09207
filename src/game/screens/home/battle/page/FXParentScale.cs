/*
 * Enlarges a chosen object by valueScale and brings it back, within TimeScale seconds, at each
 * call of DoScale.
 */
namespace Pellomar.Game.Home.Battle;

/// <summary>Makes something swell for a moment, whenever an effect asks for it.</summary>
public sealed class FXParentScale : Component
{
    private Vector2 BaseScale = Vector2.One;

    public SceneObject? WhoIScale { get; init; }

    public float valueScale { get; init; } = 0.1f;

    public float TimeScale { get; init; } = 0.2f;

    public void DoScale()
    {
        if (WhoIScale is not { } target) return;

        new Sequence(target)
            .Add(target.ScaleTo(BaseScale + new Vector2(valueScale), TimeScale / 2, Ease.Linear))
            .Add(target.ScaleTo(BaseScale, TimeScale / 2, Ease.Linear))
            .Start();
    }

    /// <summary>
    /// Taken once at the start, so that a call in the middle of a swell still returns to the
    /// resting size.
    /// </summary>
    protected override void OnStart() => BaseScale = WhoIScale?.Scale ?? BaseScale;
}
