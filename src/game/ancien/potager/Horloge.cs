/*
 * Drives a clock hand one full turn at a time: TourneLaFleche spins it for the given seconds, then
 * LanceHorloge is called, and the next turn begins only when it is asked for.
 */
using Pellomar.Game.Home;

namespace Pellomar.Game.Ancien;

/// <summary>The bed's own clock.</summary>
public sealed class Horloge : Component<Element>
{
    private const float cote = 180, repos = 1;

    private readonly Image Fleche = Aiguille();

    public Horloge() => Icones.Creer("effets/horloge-fond", cote).Avec(Fleche).Add(this);

    /// <summary>Called just after a turn.</summary>
    public Action? LanceHorloge { get; set; }

    /// <summary>A hand that turns around its hub.</summary>
    public static Image Aiguille() => new("effets/horloge-aiguille") { Size = new(26, 80), Pivot = new(0.5f, 0.16f), TakesInput = false };

    public void TourneLaFleche(float secondes)
    {
        Fleche.KillTweens();
        Fleche.Rotation = repos;
        // From 1 to -359 degrees is a whole turn, so putting the hand back to 1 afterwards does
        // not show.
        Fleche.RotateTo(repos - 360, secondes).Then(() =>
        {
            Fleche.Rotation = repos;
            After(0.05f, () => LanceHorloge?.Invoke());
        });
    }
}
