namespace Pellomar.Game.Home.Battle;

/// <summary>Fills its parent, at a scale that leaves room for at least 1080 x 1920 of its own pixels: a phone's screen.</summary>
public sealed class PhoneArea : Element
{
    private static readonly Vector2 phone = new(1080, 1920);

    public PhoneArea() : base("board")
    {
        Size = phone;
        Add(new ScreenFitter());
    }

    private sealed class ScreenFitter : Component<PhoneArea>
    {
        protected override void OnEnable() => OnLateUpdate();

        protected override void OnLateUpdate()
        {
            if (Owner.Parent is not Element { Size: { X: > 0, Y: > 0 } available }) return;

            var scale = Math.Min(available.X / phone.X, available.Y / phone.Y);
            Owner.Size = available / scale;
            Owner.Scale = new(scale);
        }
    }
}
