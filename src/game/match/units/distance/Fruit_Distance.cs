using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Units;

/// <summary>Strikes from afar, those whom its eyes find.</summary>
public class Fruit_Distance : Abs_IA
{
    private Targetting_Distance? yeux;

    /// <summary>What it shoots; some only make the gestures.</summary>
    public Tir? Tir { get; init; }

    /// <summary>Targets of another height are let go when they are nearer than that.</summary>
    public float EcartAutreHauteur { get; init; }

    /// <summary>Each shot at a close target throws it back a little.</summary>
    public bool Recule { get; init; }

    /// <summary>Those who come together stop one behind the other.</summary>
    public bool EnFile { get; init; }

    protected Targetting_Distance TargetCollider =>
        yeux ??= Owner.GetBelow<Targetting_Distance>() ?? throw new InvalidOperationException($"'{Owner.Name}' has no eyes.");

    protected override void InitComponentsWithModelFruits() => SizeMyLDV();

    private void SizeMyLDV()
    {
        TargetCollider.ResizeboxLDV();
        if (EnFile) TargetCollider.Decaler(InGroupe ? IdGrp * (IdGrp <= 2 ? 2 : 1) % 6 * 0.18f - 0.38f : 0);
    }

    protected override bool CheckIfTargetTooNearAndNotSameStage =>
        base.CheckIfTargetTooNearAndNotSameStage && (Cible!.isaerien == isaerien || Math.Abs(Cible.WorldX - WorldX) >= EcartAutreHauteur);

    public override void LanceProjectile(int id)
    {
        if (Tir is null || Cible is null) return;

        Tir.Partir(this, id);
        if (Recule) Run(ReculeAttack(Cible.WorldX));
    }

    private IEnumerator<Wait> ReculeAttack(float cible)
    {
        yield return Wait.For(0.05f);
        if (Math.Abs(WorldX - cible) <= 0.98f * monFruit.attaque_distance) GlisserVers(Math.Max(0.5f, DistanceParcourueX - 0.4f), 0.35f);
    }
}
