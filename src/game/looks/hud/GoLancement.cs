using Pellomar.Game.Flow;

namespace Pellomar.Game.Hud;

/// <summary>The start of play: the cards come into the hand, but until its count is over nothing may be played.</summary>
public sealed class GoLancement : Component
{
    private const float before = 0.5f, oneStep = 0.48f, lastStep = 0.8f;

    public required PlayerHand? Main { get; init; }

    protected override void OnCreate() => Run(Count());

    protected override void OnDisable() => PartieController.Rounding = false;

    private IEnumerator<Wait> Count()
    {
        yield return Wait.For(before);
        PartieController.Rounding = true;
        Main?.PopStackStartPartie();
        yield return Wait.For(3 * oneStep + lastStep);
        PartieController.Rounding = false;
    }
}
