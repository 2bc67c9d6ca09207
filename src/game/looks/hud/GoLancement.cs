using Pellomar.Game.Flow;

namespace Pellomar.Game.Hud;

/// <summary>The start of play: the cards come into the hand, but until its count is over nothing may be played.</summary>
public sealed class GoLancement : Component
{
    private const float startDelay = 0.5f, stepDuration = 0.48f, lastStepDuration = 0.8f;

    public required PlayerHand? Hand { get; init; }

    protected override void OnCreate() => Run(Count());

    protected override void OnDisable() => PartieController.Rounding = false;

    private IEnumerator<Wait> Count()
    {
        yield return Wait.For(startDelay);
        PartieController.Rounding = true;
        Hand?.PopStackStartPartie();
        yield return Wait.For(3 * stepDuration + lastStepDuration);
        PartieController.Rounding = false;
    }
}
