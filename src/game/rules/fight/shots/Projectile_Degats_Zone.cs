namespace Pellomar.Game.Fight;

/// <summary>Hurts nobody itself: it leaves a blast on the first enemy it touches. On its way it bends towards its target.</summary>
public class Projectile_Degats_Zone : Abs_Projectile
{
    private bool DoneTargetting;

    /// <summary>How far its blast reaches to each side, in hundredths of a lane unit.</summary>
    public float zone { get; set; }
    public float ScaleMultiplicatorZone { get; init; } = 1;

    /// <summary>From the feet of the one it touches to its blast.</summary>
    public Vector2 Recallage { get; init; }

    /// <summary>The share of its damage that towers take.</summary>
    public float PourcentDegatSurTour { get; init; } = 1;

    protected float actualspeed { get; set; }

    public override void Prepare(Abs_IA shooter, Abs_IA? target, int number)
    {
        base.Prepare(shooter, target, number);
        zone = shooter.monFruit.attaque_zone;
    }

    protected override void Initialisation()
    {
        DoneTargetting = false;
        actualspeed = _speed;
    }

    protected override void Deplacement()
    {
        if (!DoneTargetting && Destination is { } feet)
        {
            DoneTargetting = true;
            Run(TurnToTarget(feet - Owner.Position));
        }

        Advance(actualspeed);
    }

    private IEnumerator<Wait> TurnToTarget(Vector2 path)
    {
        yield return Wait.For(path.Length() / actualspeed * 0.23f);
        Turn(Owner.Position + path, 0.6f, Ease.OutQuad);
        actualspeed *= 0.92f;
    }

    protected override bool CanHit(Abs_IA unit) => unit.Player != _player && !unit.isCrapauted;

    protected override void _doHit(Abs_IA ia)
    {
        CreateZone(ia.Owner.WorldPosition + Recallage);
        DoDestroyProj();
    }

    /// <summary>The shot has arrived: the blast, on the ground below it or where it is, and its word.</summary>
    protected void Explode(bool onGround)
    {
        var place = Owner.Parent!.WorldPosition + (onGround ? Owner.Position with { Y = 0 } : Owner.Position);
        CreateZone(place);
        ShowWord(KindOfMomoma.Boom, onGround ? place + Vector2.UnitY : place);
    }

    private void CreateZone(Vector2 place) =>
        ZoneDeDegat.Explode(owner, floor, place, zone * ScaleMultiplicatorZone, _puissance, IDFrom, PourcentDegatSurTour);
}
