using Pellomar.Engine;

namespace Pellomar.Game;

/// <summary>Strikes nobody: when its time has come it stops and calls something. Between, it keeps its distance.</summary>
public abstract class Fruit_Invocateur : Abs_IA
{
    private float charge;
    private bool isBacking;

    /// <summary>How near an enemy may come before it stops.</summary>
    public float TolBloq { get; init; } = 2;
    public bool BloqueParTous { get; init; } = true;

    /// <summary>Seconds that a change of floor costs.</summary>
    public float PauseEtage { get; init; }

    /// <summary>Seconds from one call to the next.</summary>
    protected abstract float TimeLoading { get; }

    protected virtual bool PeutLancer => ControllerCombat.HasEnnemyOnHisFloor(_isLeft, FloorFruit, false);

    protected abstract void Lancer();

    protected override void Initafter() => (charge, isBacking) = (0, false);

    protected override void BehaviourFruit()
    {
        base.BehaviourFruit();
        charge += Time.Delta;
        if (charge > TimeLoading && !isBacking && !isCrapauted && !Frozen && !Paralyzed && Actual_State is State.Walking or State.waiting && PeutLancer) Actual_State = State.Loading_Attack;
    }

    protected override void ChangeToLoading_Attack()
    {
        isBacking = true;
        _anim!.Restart(Gestes.Frappe);
        Run(GoBackToWalk(_anim.Length));
    }

    protected override void UpdateLoading_Attack() { }

    private IEnumerator<Wait> GoBackToWalk(float when)
    {
        yield return Wait.For(when);
        isBacking = false;
        Actual_State = Bloque ? State.waiting : State.Walking;
    }

    public override void HitEnnemy()
    {
        if (viesync <= 0) return;

        charge = 0;
        Lancer();
    }

    protected override void DoUnSpawnEtage()
    {
        base.DoUnSpawnEtage();
        charge = Math.Min(charge, TimeLoading) - PauseEtage;
    }

    private bool Bloque => EstBloque(TolBloq, BloqueParTous) || HasEnnemyInRangeForInvocateurs;

    protected override void _refreshColliders()
    {
        AttendreSi(Bloque);
        base._refreshColliders();
    }
}

/// <summary>Calls small fighters of its kind.</summary>
public sealed class AI_Grappe : Fruit_Invocateur
{
    /// <summary>How far ahead they appear.</summary>
    public float Devant { get; init; }
    public _IDSon Son { get; init; }

    protected override float TimeLoading => ((PouvoirInvocation)monFruit.pouvoir!).frequence / 10f + monFruit.attaque_fequence;

    protected override bool PeutLancer => true;

    protected override void Lancer()
    {
        SoundManager.CallSound(Son, 0.65f);
        Vue?.Pouf(1.2f);
        // Whole lane units.
        MultiplayerEventsManager.SendPopFruit(((PouvoirInvocation)monFruit.pouvoir!).fruit_id, 0.01f, GetLvl, syncid, _isLeft, 0,
            (int)(DistanceParcourueX + Devant) * 100, (int)DistanceParcourueY * 100, -1, false, FloorFruit, null, -1, 0);
    }
}

/// <summary>Calls a saucer that eats fruit.</summary>
public sealed class AI_CosmoPoire : Fruit_Invocateur
{
    protected override float TimeLoading => ((PouvoirMangeurDeFruit)monFruit.pouvoir!).recharge / 10f;

    protected override void Lancer()
    {
        SoundManager.CallSound(_IDSon.TirCosmoPoire, 0.55f);
        ControllerCombat.CreeMonAbsInvoc(_isLeft, -1, -1, -1, 7, FloorFruit);
    }
}

/// <summary>Calls a cloud that strikes one after the other.</summary>
public sealed class AI_PommeZeus : Fruit_Invocateur
{
    private PouvoirFoudre Foudre => (PouvoirFoudre)monFruit.pouvoir!;

    protected override float TimeLoading => Foudre.recharge / 10f;

    protected override void Lancer()
    {
        SoundManager.CallSound(_IDSon.TirPommeZeus, 0.925f);
        if (MultiplayerEventsManager.IsGameServer) ControllerCombat.CreeMonAbsInvoc(_isLeft, Foudre.quant_unite, Foudre.pv, -666, 1, _isLeft ? Floor.up : Floor.bottom);
    }
}

/// <summary>Its song wins an enemy over.</summary>
public sealed class AI_Framboise : Fruit_Invocateur
{
    private static readonly Tir note = new("Portee") { Bouche = new(1, 1), AvecPouvoir = true, Sons = [(_IDSon.TirFramboise, 1)] };

    protected override float TimeLoading => ((PouvoirHypnose)monFruit.pouvoir!).recharge_sec;

    protected override bool PeutLancer => ControllerCombat.HasEnnemyOnHisFloor(_isLeft, FloorFruit, true, DistanceParcourueX);

    protected override void Lancer()
    {
        // The match lets shots go only from those who have a target.
        Cible = this;
        sendLanceProjectile();
        Cible = null;
    }

    public override void LanceProjectile(int id) => note.Partir(this, id);
}
