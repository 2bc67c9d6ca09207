using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Units;

/// <summary>Acts from afar, on those whom its eyes find: on foot or in the air, as its card says.</summary>
public abstract class Fruit_Distance : Abs_IA
{
    private const float dureeDeVisee = 0.25f;

    private readonly Tourelle tourelle = new();
    private Targetting_Distance? yeux;

    /// <summary>What it shoots; some only make the gestures.</summary>
    public Tir? Tir { get; init; }

    /// <summary>With one, its shots leave in the direction it has turned to.</summary>
    public Visee? Visee { get; init; }

    /// <summary>Where it points, in degrees above straight ahead.</summary>
    public float Angle => tourelle.Angle;

    protected Targetting_Distance TargetCollider =>
        yeux ??= Owner.GetBelow<Targetting_Distance>() ?? throw new InvalidOperationException($"'{Owner.Name}' has no eyes.");

    protected override float EcartDesTours => Math.Max(base.EcartDesTours, TargetCollider.EcartDesTours);

    /// <summary>The point that it turns around: the mouth of its shot lies straight ahead of it.</summary>
    private Vector2 Pivot => Owner.WorldPosition + new Vector2(0, Tir?.Bouche.Y ?? 0);

    protected override void InitComponentsWithModelFruits()
    {
        tourelle.Remettre();
        SizeMyLDV();
    }

    protected virtual void SizeMyLDV() => TargetCollider.ResizeboxLDV();

    protected override void BehaviourFruit()
    {
        base.BehaviourFruit();
        if (Visee is null) return;

        tourelle.Avancer(Time.Delta);
        Vue?.Orienter(tourelle.Angle);
    }

    protected override void Walk()
    {
        if (Visee is not null) tourelle.Tourner(Visee.Repos, Visee.Retour);
        base.Walk();
    }

    protected override void UpdatesEtatsAttaques()
    {
        if (Visee?.Vers(this, Pivot, Cible!) is { } angle) tourelle.Tourner(angle, dureeDeVisee);
    }

    protected void Redresser() => tourelle.Remettre();

    public override void LanceProjectile(int id)
    {
        if (Tir is not null && Cible is not null) Tirer(Tir, id);
    }

    protected virtual void Tirer(Tir tir, int id)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(tourelle.Angle));
        var bouche = new Vector2(tir.Bouche.X * cos, tir.Bouche.Y + tir.Bouche.X * sin);
        (tir with { Bouche = bouche, Angle = tir.Angle + tourelle.Angle }).Partir(this, id);
    }
}
