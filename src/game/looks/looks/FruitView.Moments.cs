using Pellomar.Game.Fight;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Looks;

// What happens once: it comes, it is struck, it leaves.
public partial class FruitView
{
    private ClockSpawn? clock;

    public void PopSpawnFX()
    {
        Effects.Spawn.Play(Ground, Owner.WorldPosition, 1, Fighter._isLeft ? blue : red);
        Effects.Leaves.Play(Ground, Owner.WorldPosition);
    }

    public void CountDown(float seconds)
    {
        if (clock is null) overhead.Add(clock = new ClockSpawn { RestSize = 0.4f, Y = 0.12f });
        clock.CallClock(seconds, Fighter._isLeft);
    }

    public void DoFxCoupSurFruit() =>
        Effects.Impact.Play(Ground, Middle + new Vector2(VisualRandom.Between(-0.25f, 0.35f), VisualRandom.Between(-0.3f, 0.3f)), 1);

    public void PopMomoOnMe(KindOfMomoma word, float height = 1)
    {
        Effects.Impact.Play(Ground, Middle + new Vector2(Facing * 0.25f, 0));
        Momomato.PopUnMomomaAtPos(Owner.WorldPosition + new Vector2(0, height), word, Fighter.FloorFruit);
    }

    public void PopUnPoufSurMoi(float size) => Effects.Puff.Play(Ground, Middle, size);

    public void PopunGrosCoeur() => Effects.BigHeart.Play(Ground, Top, 0.7f);

    public void StrikeWithLightning() => Effects.Lightning.Play(Ground, Owner.WorldPosition);

    /// <summary>The gate swallows it, or lets it out.</summary>
    public void PopunSide(bool arrives)
    {
        Effects.FloorChange.Play(Ground, Owner.WorldPosition, 1, Fighter._isLeft ? blue : red);
        figure.KillTweens();
        if (arrives) figure.PopIn();
        else figure.ScaleTo(0, 0.3f, Ease.InQuad);
    }

    /// <summary>The fighter bursts: it is thrown back, with a splash in its colour and a stain that stays a while.</summary>
    public virtual void Burst()
    {
        var size = Math.Abs(Owner.Scale.Y);
        Effects.Knockout.Play(Ground, figure.WorldPosition, size * scalingParent.Scale.Y, null, drawing, !Fighter._isLeft);
        ControllerCombat.InstancieExplosionAtPos(figure.WorldPosition, appearance.SplashColor, Fighter.FloorFruit, size);
    }
}
