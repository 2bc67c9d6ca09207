using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Units;

/// <summary>Strikes from afar, those whom its eyes find.</summary>
public class Fruit_Distance : Abs_IA
{
    private const float dureeDeVisee = 0.25f;

    private readonly Tourelle tourelle = new();
    private Targetting_Distance? yeux;

    /// <summary>What it shoots; some only make the gestures.</summary>
    public Tir? Tir { get; init; }

    /// <summary>With one, its shots leave in the direction it has turned to.</summary>
    public Visee? Visee { get; init; }

    /// <summary>How steeply a shot rises at a target of the other height, when that differs.</summary>
    public float? AngleAutreHauteur { get; init; }

    /// <summary>Targets of another height are let go when they are nearer than that.</summary>
    public float EcartAutreHauteur { get; init; }

    /// <summary>Each shot at a close target throws it back a little.</summary>
    public bool Recule { get; init; }

    /// <summary>Those who come together stop one behind the other.</summary>
    public bool EnFile { get; init; }

    /// <summary>Each further fighter of the same card shoots farther.</summary>
    public bool PorteeParRang { get; init; }

    /// <summary>Heard with that share of its shots.</summary>
    public (_IDSon Son, float Chance)? Rire { get; init; }

    /// <summary>Where it points, in degrees above straight ahead.</summary>
    public float Angle => tourelle.Angle;

    protected Targetting_Distance TargetCollider =>
        yeux ??= Owner.GetBelow<Targetting_Distance>() ?? throw new InvalidOperationException($"'{Owner.Name}' has no eyes.");

    /// <summary>The point that it turns around: the mouth of its shot lies straight ahead of it.</summary>
    private Vector2 Pivot => Owner.WorldPosition + new Vector2(0, Tir?.Bouche.Y ?? 0);

    protected override void InitComponentsWithModelFruits()
    {
        tourelle.Remettre();
        SizeMyLDV();
    }

    private void SizeMyLDV()
    {
        if (PorteeParRang) monFruit.attaque_distance += IdGrp / 2.5f;
        TargetCollider.ResizeboxLDV(encore: PorteeParRang);

        // Its eyes must not bring back whom it has just let go, or it would never get to shoot at anybody else.
        if (EcartAutreHauteur > 0) TargetCollider.DistanceMinPasMemeEtage = EcartAutreHauteur - Targetting_Distance.AngleMort;
        if (EnFile) TargetCollider.Decaler(InGroupe ? Files.Place(IdGrp) * 0.18f - 0.38f : 0);
    }

    protected override bool CheckIfTargetTooNearAndNotSameStage =>
        base.CheckIfTargetTooNearAndNotSameStage && (Cible!.isaerien == isaerien || Math.Abs(Cible.WorldX - WorldX) >= EcartAutreHauteur);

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

    protected void Tirer(Tir tir, int id)
    {
        if (Rire is var (rire, chance) && Whim.Unit < chance) SoundManager.CallSound(rire, Whim.Between(0.52f, 0.63f));
        var cible = Cible;
        var angle = cible?.isaerien != isaerien ? AngleAutreHauteur ?? tir.Angle : tir.Angle;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(tourelle.Angle));
        var bouche = new Vector2(tir.Bouche.X * cos, tir.Bouche.Y + tir.Bouche.X * sin);
        (tir with { Bouche = bouche, Angle = angle + tourelle.Angle }).Partir(this, id);
        if (Recule && cible is not null) Run(ReculeAttack(cible.WorldX));
    }

    private IEnumerator<Wait> ReculeAttack(float cible)
    {
        yield return Wait.For(0.05f);
        if (Math.Abs(WorldX - cible) <= 0.98f * monFruit.attaque_distance) GlisserVers(Math.Max(0.5f, DistanceParcourueX - 0.4f), 0.35f);
    }
}
