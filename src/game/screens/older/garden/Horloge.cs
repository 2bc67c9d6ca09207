using Pellomar.Game.Home;

namespace Pellomar.Game.Older;

/// <summary>The mushroom bed's clock.</summary>
public sealed class Horloge : Component<Element>
{
    private const float side = 180, rest = 1;

    private readonly Image Fleche = CreateHand();

    public Horloge() => Icons.Create("effects/clock-background", side).With(Fleche).Add(this);

    /// <summary>Called each time the hand has gone round.</summary>
    public Action? LanceHorloge { get; set; }

    /// <summary>A hand that turns around its hub.</summary>
    public static Image CreateHand() => new("effects/clock-needle") { Size = new(26, 80), Pivot = new(0.5f, 0.16f), TakesInput = false };

    public void TourneLaFleche(float seconds)
    {
        Fleche.KillTweens();
        Fleche.Rotation = rest;
        Fleche.RotateTo(rest - 360, seconds).Then(() =>
        {
            Fleche.Rotation = rest;
            After(0.05f, () => LanceHorloge?.Invoke());
        });
    }
}
