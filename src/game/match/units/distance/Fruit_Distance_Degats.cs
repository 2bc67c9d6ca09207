using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Units;

/// <summary>Shoots at enemies.</summary>
public class Fruit_Distance_Degats : Fruit_Distance
{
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

    protected override void SizeMyLDV()
    {
        if (PorteeParRang) monFruit.attaque_distance += IdGrp / 2.5f;
        TargetCollider.ResizeboxLDV(encore: PorteeParRang);

        // Its eyes must not bring back whom it has just let go, or it would never get to shoot at anybody else.
        if (EcartAutreHauteur > 0) TargetCollider.DistanceMinPasMemeEtage = EcartAutreHauteur - Targetting_Distance.AngleMort;
        if (EnFile) TargetCollider.Decaler(InGroupe ? Files.Place(IdGrp) * 0.18f - 0.38f : 0);
    }

    protected override bool CheckIfTargetTooNearAndNotSameStage =>
        base.CheckIfTargetTooNearAndNotSameStage && (Cible!.isaerien == isaerien || Math.Abs(Cible.WorldX - WorldX) >= EcartAutreHauteur);

    protected override void Tirer(Tir tir, int id)
    {
        if (Rire is var (rire, chance) && VisualRandom.Unit < chance) SoundManager.CallSound(rire, VisualRandom.Between(0.52f, 0.63f));
        var cible = Cible;
        base.Tirer(cible?.isaerien != isaerien && AngleAutreHauteur is { } angle ? tir with { Angle = angle } : tir, id);
        if (Recule && cible is not null) Run(ReculeAttack(cible.WorldX));
    }

    private IEnumerator<Wait> ReculeAttack(float cible)
    {
        yield return Wait.For(0.05f);
        if (Math.Abs(WorldX - cible) <= 0.98f * monFruit.attaque_distance) FaireUnPasEnArriere(Math.Max(0.5f, DistanceParcourueX - 0.4f));
    }
}
