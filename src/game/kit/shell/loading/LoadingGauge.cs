/*
 * Draws a bar whose length trails the progress of ScreenLoader, with an orange at its tip. The
 * tracker eases the shown fraction towards that progress frame by frame, and both pieces are laid
 * out from it.
 */
namespace Pellomar.Game.Shell;

/// <summary>The gauge of the loading screen: it runs after what is done, and an orange rolls ahead of it.</summary>
public sealed class LoadingGauge : Element
{
    private const float edge = 20, radius = 34, minFill = 0.08f;

    private readonly Image fill = new("loading/gauge-full")
    {
        Fill = Fill.Sliced,
        Anchors = Align.Left,
        Pivot = Align.Left,
        Position = new(edge, 0),
    };
    private readonly Image orange = new("loading/basket#orange") { Size = new(2 * radius), Anchors = Align.Left, KeepsShape = true };
    private float shown;

    public LoadingGauge(float width) : base("gauge")
    {
        Size = new(width, 88);
        Add(new Image("loading/gauge") { Fill = Fill.Sliced }.FillParent());
        Add(fill);
        Add(orange);
        Add(new Tracker());
        Arrange();
    }

    private void Arrange()
    {
        // The gauge never looks empty.
        var length = (minFill + (1 - minFill) * shown) * (Width - 2 * edge);
        // With a width of 560 and nothing done, length is 0.08 * 520 = 41.6: the fill is held at
        // 48, and the orange stands at 61.6.
        fill.Size = new(MathF.Max(length, 48), 48);
        orange.Position = new(edge + length, 16);
        // Rolls without slipping: 34 units forward, one radius, turn it by one radian, about 57
        // degrees.
        orange.Rotation = -length / radius * (180 / MathF.PI);
    }

    private sealed class Tracker : Component<LoadingGauge>
    {
        protected override void OnEnable()
        {
            Owner.shown = 0;
            Owner.Arrange();
        }

        protected override void OnUpdate()
        {
            var goal = ScreenLoader.Progress;
            // A goal that falls back leaves the bar where it is; OnEnable is what empties it.
            if (goal - Owner.shown < 0.0005f) return;

            // The exponential makes the pace independent of the frame rate: about 63% of the gap
            // closes in 0.2 seconds.
            Owner.shown += (goal - Owner.shown) * (1 - MathF.Exp(-5 * Time.UnscaledDelta));
            Owner.Arrange();
        }
    }
}
