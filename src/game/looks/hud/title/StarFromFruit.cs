/*
 * Animates a star that grows on the spot, flies to a goal and ends in a burst of rays. It needs a
 * parent and a starting position before Fly is called; the end of the move triggers GoImpact,
 * after which star and burst destroy themselves.
 */
namespace Pellomar.Game.Hud;

/// <summary>The star that springs from a fallen tower and flies to its place in the title.</summary>
public sealed class StarFromFruit : Image
{
    public const float DelaiAvantdeBouger = 0.35f, TempsObjectif = 0.5f;

    public StarFromFruit() : base("ui/star", "flying-star")
    {
        Size = new(60, 58);
        Scale = default;
    }

    public void Fly(Vector2 goal)
    {
        this.ScaleTo(1.8f, DelaiAvantdeBouger, Ease.OutBack);
        this.RotateTo(-720, TempsObjectif).After(DelaiAvantdeBouger);
        this.ScaleTo(0.75f, 0.85f * TempsObjectif, Ease.InQuad).After(DelaiAvantdeBouger);
        this.MoveTo(goal, TempsObjectif, Ease.InOutQuad).After(DelaiAvantdeBouger).Then(GoImpact);
    }

    private void GoImpact()
    {
        var burst = new Image("effects/rays", "shard") { Size = new(170), Position = Position, Scale = default };
        // The burst lasts 0.45 seconds and the star only 0.25 more, so the burst hangs on the
        // parent.
        Parent!.Add(burst);
        burst.ScaleTo(1, 0.2f, Ease.OutQuad);
        burst.RotateTo(40, 0.45f);
        burst.FadeTo(0, 0.25f).After(0.2f).Then(burst.Destroy);
        this.ScaleTo(0, 0.25f).Then(Destroy);
    }
}
