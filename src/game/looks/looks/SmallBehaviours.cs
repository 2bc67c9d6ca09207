namespace Pellomar.Game.Looks;

// Small habits for the templates of shots and effects. No card has them.

/// <summary>Floats that far above and below its place, each way in that many seconds.</summary>
public sealed class UpDown(float _decal, float _timeLoop) : Component
{
    private float posyInitiale;

    protected override void OnStart()
    {
        posyInitiale = Owner.Y;
        GoTo(_decal);
    }

    private void GoTo(float offset) => Owner.MoveYTo(posyInitiale + offset, _timeLoop, Ease.OutQuad).Then(() => GoTo(-offset));
}

/// <summary>Leaves short-lived after-images on its way.</summary>
public sealed class PersistenceRetinienne : Component
{
    private float _t;

    public Func<SceneObject>? Pers { get; init; }
    public float Intervalle { get; init; } = 0.1f;
    public float TempsDeVie { get; init; } = 0.1f;

    protected override void OnUpdate()
    {
        _t += Time.Delta;
        if (_t <= Intervalle) return;

        _t = 0;
        if (Pers?.Invoke() is not { } image) return;

        Owner.Parent!.Add(image);
        image.Position = Owner.Position;
        image.Rotation = Owner.Rotation;
        image.Scale = Owner.Scale;
        image.Destroy(TempsDeVie);
    }
}

/// <summary>Keeps pointing at another object, and may creep towards it a fifth of a unit each frame.</summary>
public sealed class LookAtForDebug(SceneObject target, bool move) : Component
{
    protected override void OnUpdate()
    {
        var direction = target.WorldPosition - Owner.WorldPosition;
        if (direction == Vector2.Zero) return;

        Owner.WorldRotation = float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));
        if (move) Owner.WorldPosition += Vector2.Normalize(direction) / 5;
    }
}

/// <summary>Shows an effect on an element of a canvas.</summary>
public sealed class PopFx(Func<SceneObject> FXTODO) : Component
{
    /// <param name="t">Seconds that it stays; 0 for good.</param>
    public void PopMonFx(float t)
    {
        var effect = FXTODO();
        Owner.Add(effect);
        effect.Scale = new(1.2f);
        effect.Position = new(0, -10);
        if (t > 0) effect.Destroy(t);
    }
}
