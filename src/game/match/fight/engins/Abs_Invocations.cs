using Pellomar.Game.Match.Session;

namespace Pellomar.Game.Match.Fight;

/// <summary>A machine or a god that a power calls: it flies over a floor, from behind one end to the other.</summary>
public abstract class Abs_Invocations : Passage
{
    /// <summary>The target of one that was sent on to the other floor.</summary>
    protected const int suite = -667;
    private float age;

    /// <summary>What it can still do.</summary>
    public int NbIte { get; set; }

    /// <summary>How wide it strikes, in hundredths of a lane unit.</summary>
    public int Zone { get; set; }

    /// <summary>In lane units.</summary>
    public float PosCiblage { get; set; }

    public float DureeVie { get; init; } = 7;

    protected bool canMovement { get; set; } = true;

    /// <summary>The place it is called for, on its floor.</summary>
    protected float Centre => Sens * (PosCiblage - Abs_IA.TailleMap / 2);

    protected bool EstSuite => (int)MathF.Round(PosCiblage * 100) == suite;

    protected float Avance => Owner.X * Sens;

    /// <summary>What one sees of it, if anybody looks.</summary>
    protected IEnginVu? Vue => Get<IEnginVu>();

    protected override void OnStart() => Init();

    protected virtual void Init() => Placer(-Sens * (Abs_IA.TailleMap / 2 + 3.8f), 5.58f);

    protected override void OnUpdate()
    {
        age += Time.Delta;
        if (age > DureeVie || Avance > 11.5f) Owner.Destroy();
        else Move();
    }

    protected virtual void Move()
    {
        if (canMovement) Owner.X += Sens * Speed * Time.Delta;
    }

    /// <summary>The match decides whom it strikes; see <see cref="DoLanceProjectile"/>.</summary>
    protected void LanceProjectile(Abs_IA? cible) => MultiplayerEventsManager.SendLanceProjectileAbsInvoc(this, cible?.syncid ?? -1, Floor);

    public virtual void DoLanceProjectile(Abs_IA? cible, int id, Floor floor) { }

    protected override bool Rencontre(Abs_IA ia) => false;
}
