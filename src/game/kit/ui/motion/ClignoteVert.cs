using SkiaSharp;

namespace Pellomar.Game.Ui;

/// <summary>Blinks green, five times a second.</summary>
public sealed class ClignoteVert : Component<Visual>
{
    protected override void OnStart() =>
        new Sequence(this).Add(Owner.TintTo(SKColors.Lime, 0.1f)).Add(Owner.TintTo(SKColors.White, 0.1f)).Start().Loop();
}
