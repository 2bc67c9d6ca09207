using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>Throws a boomerang that flies around it and hurts all in its way, before and behind.</summary>
public sealed class AI_BananeSlip : Abs_IA
{
    private const int lancer = 51, etatPortee = 52;
    private readonly Boomerang monBoomerang = new() { Speed = 6 };
    private bool HasEnnemyInRange;
    private bool IsBoomering;

    private PouvoirBoomerang Pouvoir => monFruit.Pouvoir<PouvoirBoomerang>();
    private float XFront => Pouvoir.portee_avant / 140f + 1;
    private float XBack => Pouvoir.portee_arriere / 140f + 0.7f;

    protected override void OnCreate() => ControllerCombat.Poser("Boomerang", monBoomerang);

    protected override void Initafter()
    {
        HasEnnemyInRange = IsBoomering = false;
        monBoomerang.Ranger();
        if (MultiplayerEventsManager.IsGameServer) Run(CheckZoneAgro());
    }

    private IEnumerator<Wait> CheckZoneAgro()
    {
        while (true)
        {
            yield return Wait.For(0.35f);
            if (!Initialized || Actual_State == State.Spawning) continue;

            var la = DetectEnnemy();
            if (la != HasEnnemyInRange) callFunctionFromServer(etatPortee, la ? 1 : 0, 0, 0, 0);
            if (la && !IsBoomering && !Impuissant) callFunctionFromServer(lancer, 0, 0, 0, 0);
        }
    }

    private bool DetectEnnemy()
    {
        if (CantRepositionne) return false;

        foreach (var ia in ControllerCombat.Units(!_isLeft))
        {
            if (ia is Fruit_Cactus or { Initialized: false } || ia.FloorFruit != FloorFruit || ia.isCrapauted) continue;

            var devant = ia.GetDistanceXInverse - DistanceParcourueX;
            if (devant >= -XBack - 0.5f && devant <= XFront + 0.5f) return true;
        }

        return false;
    }

    public override void DoCallFunction(int id, int a, int b, int c, int d)
    {
        base.DoCallFunction(id, a, b, c, d);
        if (id == etatPortee) HasEnnemyInRange = a == 1;
        if (id != lancer) return;

        IsBoomering = true;
        SoundManager.CallSound(_IDSon.DecocheFleche, 0.85f);
        _anim?.Restart(Gestes.Frappe);
    }

    public override void HitEnnemy()
    {
        if (IsBoomering) monBoomerang.Lancer(this, XFront, XBack);
    }

    protected override void BehaviourFruit()
    {
        base.BehaviourFruit();
        if (!IsBoomering || (!Frozen && !Paralyzed)) return;

        monBoomerang.Ranger();
        IsBoomering = false;
    }

    protected override void Walk()
    {
        if (!IsBoomering && !HasEnnemyInRange) base.Walk();
        else _setPosition();
    }

    public override void DestroyMeNow()
    {
        monBoomerang.Ranger();
        base.DestroyMeNow();
    }

    /// <summary>The boomerang is back in its hand.</summary>
    public void Attraper() => Run(ReceptionBoomerang());

    private IEnumerator<Wait> ReceptionBoomerang()
    {
        Joue(Gestes.Repos);
        yield return Wait.For(0.65f);
        if (viesync > 0 && !isCrapauted) SoundManager.CallSound(_IDSon.RireWendrix);
        IsBoomering = false;
    }
}
