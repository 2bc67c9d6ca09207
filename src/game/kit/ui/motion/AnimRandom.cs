namespace Pellomar.Game.Ui;

/// <summary>Starts its object's animator late and at a pace of its own, so that neighbours do not move in step.</summary>
public sealed class AnimRandom : Component
{
    protected override void OnCreate()
    {
        var anim = Get<Animator>() ?? throw new InvalidOperationException($"AnimRandom needs an Animator on '{Owner.Name}'.");
        anim.Enabled = false;
        After(VisualRandom.Between(0.05f, 3.3f), () =>
        {
            anim.Speed = VisualRandom.Between(0.88f, 1.12f);
            anim.Enabled = true;
        });
    }
}
