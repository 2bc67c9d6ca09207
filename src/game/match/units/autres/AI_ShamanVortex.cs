/*
 * Sends a shaman to a computed place, where it opens a vortex ahead of itself. Init works out the
 * floor and position, BehaviourFruit watches for them and moves to Loading_Attack, and the call
 * ouvrir reaches DoCallFunction, which makes the vortex appear. monVortex.CanAspire tells whether
 * it is open: it guards against opening twice and lets life drain only meanwhile.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>Walks a while, then opens a whirl that swallows all who come. It wastes away as long as it is open.</summary>
public sealed class AI_ShamanVortex : Abs_IA
{
    private const float PosMaxVortex = 11;
    private const int ouvrir = 99;
    private readonly Vortex monVortex = new();
    private float PosShamanSpawnVortex;
    private Floor VortexFloor;

    public AI_ShamanVortex() => CantBeHealed = true;

    protected override SceneObject notouchVortex => monVortex.Owner;

    private PouvoirVortex Pouvoir => monFruit.Pouvoir<PouvoirVortex>();

    // It stays where it opens, whatever happens to the shaman.
    protected override void OnCreate() => ControllerCombat.Poser("Vortex", monVortex);

    public override void Init(
        ModelFruit monfruit, int player, float spawntime, float posx, float posy, int idg, bool canSpawn, Floor etage, int vieactu,
        int type_fruit, int coutnectar)
    {
        base.Init(monfruit, player, spawntime, posx, posy, idg, canSpawn, etage, vieactu, type_fruit, coutnectar);
        // A walk too long for this floor goes on at the start of the other: from 0, a
        // distance_marche of 1300 gives 13, so 2 on the other floor. With distance_vortex at 150
        // the shaman stops at 0.5, since the vortex opens ahead of it.
        var x = DistanceParcourueX + Pouvoir.distance_marche / 100f;
        VortexFloor = x < PosMaxVortex ? etage : etage.Autre;
        PosShamanSpawnVortex = (x < PosMaxVortex ? x : x - PosMaxVortex) - Pouvoir.distance_vortex / 100f;
        monVortex.Die();
        Run(PerteVie((int)(Pouvoir.perte_vie / 1000f * viesync), () => monVortex.CanAspire));
    }

    protected override void BehaviourFruit()
    {
        base.BehaviourFruit();
        if (Impuissant)
        {
            // If it is still in Loading_Attack when it recovers, the last branch below asks for a
            // new opening.
            monVortex.Die();
            return;
        }

        // SoyunHypnotizado skips the test of floor and place, but not the limit PosMaxVortex.
        if (!Initialized || DistanceParcourueX >= PosMaxVortex
            || !(SoyunHypnotizado || (FloorFruit == VortexFloor && DistanceParcourueX >= PosShamanSpawnVortex)))
            return;

        if (Actual_State is State.Walking or State.waiting) Actual_State = State.Loading_Attack;
        else if (Actual_State == State.Loading_Attack && !monVortex.CanAspire) callFunctionFromServer(ouvrir, 0, 0, 0, 0);
    }

    protected override void ChangeToLoading_Attack() => callFunctionFromServer(ouvrir, 0, 0, 0, 0);

    protected override void UpdateLoading_Attack() => Joue(Gestes.Special);

    public override void DoCallFunction(int id, int a, int b, int c, int d)
    {
        base.DoCallFunction(id, a, b, c, d);
        // The call can be sent more than once before it is answered; those that come while the
        // vortex is open do nothing.
        if (id != ouvrir || monVortex.CanAspire) return;

        SoundManager.CallSound(_IDSon.Vortex, 0.925f);
        var place = Owner.WorldPosition + new Vector2(Sens * (1 + Pouvoir.distance_vortex / 100f), 0.35f);
        monVortex.Appear(this, place, Pouvoir.diametre_vortex / 150f);
    }

    protected override void ChangeToDying()
    {
        monVortex.Die();
        base.ChangeToDying();
    }

    protected override (float Rayon, bool ParTous)? Arret => (1.25f, true);
}
