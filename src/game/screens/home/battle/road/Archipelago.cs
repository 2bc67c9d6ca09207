using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Home.Battle;

/// <summary>Islets and clouds in the sky between two stops of the road.</summary>
public sealed class Archipelago : Element
{
    private const string islet = "island/islet", smallCloud = "loading/clouds#cloud-2", bigCloud = "loading/clouds#cloud-3";

    private readonly int side;
    private readonly SKColor tint;

    /// <param name="side">1, or -1 for the mirror image.</param>
    /// <param name="tint">The tint of the island below.</param>
    public Archipelago(int side, SKColor tint) : base("archipelago")
    {
        this.side = side;
        this.tint = tint;
        Add(new FirstAppearance());
    }

    public static IEnumerable<string> Images => [islet, smallCloud, bigCloud];

    private void Appear()
    {
        Put(smallCloud, -262, 30, new(310, 130), Palette.RoadCloud, new() { Period = 16, Travel = new(24, 0), Phase = 0.2f });
        Put(bigCloud, 246, -48, new(340, 143), Palette.RoadCloud, new() { Period = 16, Travel = new(24, 0), Phase = 0.7f });
        Put(islet, -82, 16, new(140, 80), tint, new() { Travel = new(0, 6), Phase = 0.1f });
        Put(islet, 66, 56, new(112, 64), tint, new() { Travel = new(0, 6), Phase = 0.45f });
        Put(islet, 54, -44, new(160, 91), tint, new() { Travel = new(0, 6), Phase = 0.8f });
    }

    private void Put(string drawing, float x, float y, Vector2 size, SKColor color, Sway sway)
    {
        var image = new Image(drawing) { KeepsShape = true, TakesInput = false, Size = size, Position = new(x * side, y), Tint = color };
        image.Add(sway);
        Add(image);
    }

    // Appears a frame after the rest of the road, whose first frame has enough to do.
    private sealed class FirstAppearance : Component<Archipelago>
    {
        protected override void OnUpdate()
        {
            Owner.Appear();
            Enabled = false;
        }
    }
}
