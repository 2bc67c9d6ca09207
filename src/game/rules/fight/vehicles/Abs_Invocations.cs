using Pellomar.Game.Session;

namespace Pellomar.Game.Fight;

/// <summary>A machine or a god that a power calls: it flies over a floor, from behind one end to the other.</summary>
public abstract class Abs_Invocations : Hazard
{
    /// <summary>In place of a target: it has crossed one floor already, and goes on over the other.</summary>
    protected const int followUp = -667;

    protected const float altitude = 5.58f;

    /// <summary>How many strikes it has left.</summary>
    public int NbIte { get; set; }

    /// <summary>How wide it strikes, in hundredths of a lane unit.</summary>
    public int Zone { get; set; }

    /// <summary>The place it is called for, in lane units.</summary>
    public float PosCiblage { get; set; }

    protected bool canMovement { get; set; } = true;

    protected bool IsFollowUp => (int)MathF.Round(PosCiblage * 100) == followUp;

    /// <summary>The place it is called for, counted like <see cref="Hazard.Progress"/>.</summary>
    protected float TargetProgress => PosCiblage - HalfMap;

    protected override void OnStart() => Init();

    protected virtual void Init()
    {
        PutOnFloor(-HalfMap - 3.8f, altitude);
        CallDeathPop();
    }

    protected virtual void CallDeathPop() => Owner.Destroy(after: 7);

    protected override void OnUpdate() => Move();

    protected virtual void Move()
    {
        if (canMovement) Advance(Speed);
    }

    /// <summary>The match decides whom it strikes; see <see cref="DoLanceProjectile"/>.</summary>
    protected void LanceProjectile(Abs_IA? cible) => MultiplayerEventsManager.SendLanceProjectileAbsInvoc(this, cible?.syncid ?? -1, Floor);

    public virtual void DoLanceProjectile(Abs_IA? cible, int id, Floor floor) { }
}
