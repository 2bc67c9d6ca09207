using Pellomar.Game.Match.Flow;

namespace Pellomar.Game.Match.Hud;

/// <summary>The start of play: the cards come into the hand, but until its count is over nothing may be played.</summary>
public sealed class GoLancement : Component
{
    private const float avant = 0.5f, unPas = 0.48f, dernierPas = 0.8f;

    public required MainDuJoueur? Main { get; init; }

    protected override void OnCreate() => Run(Compter());

    protected override void OnDisable() => PartieController.Rounding = false;

    private IEnumerator<Wait> Compter()
    {
        yield return Wait.For(avant);
        PartieController.Rounding = true;
        Main?.PopStackStartPartie();
        yield return Wait.For(3 * unPas + dernierPas);
        PartieController.Rounding = false;
    }
}
