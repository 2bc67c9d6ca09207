/*
 * Lets a fighter throw a returning boomerang, with the game server deciding when. CheckZoneAgro
 * looks for enemies and sends two kinds of call; DoCallFunction receives them, noting the range or
 * starting the throwing gesture. LanceBoomerang releases the boomerang, and Attraper takes it
 * back. IsBoomering is true from the gesture until the end of the catch and blocks a second throw,
 * while HasEnnemyInRange keeps the fighter standing between throws.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>Throws a boomerang that flies around it and hurts all in its way, before and behind.</summary>
public sealed class AI_BananeSlip : Abs_IA
{
    private const float MargeEpaisseurDetection = 0.5f;
    private readonly Boomerang monBoomerang = new() { Speed = 6 };
    private bool HasEnnemyInRange;
    private bool lastState;
    private bool IsBoomering;

    private PouvoirBoomerang Pouvoir => monFruit.Pouvoir<PouvoirBoomerang>();
    private float XFront => Pouvoir.portee_avant.ToDist() + 1;
    private float XBack => Pouvoir.portee_arriere.ToDist() + 0.7f;

    protected override bool TientSonGeste => IsBoomering && !IsIdlingForEnd;

    protected override void OnCreate() => ControllerCombat.Poser("Boomerang", monBoomerang);

    protected override void Initafter()
    {
        HasEnnemyInRange = false;
        lastState = false;
        StopBoomerang();
        if (MultiplayerEventsManager.IsGameServer) Run(CheckZoneAgro());
    }

    private IEnumerator<Wait> CheckZoneAgro()
    {
        while (true)
        {
            yield return Wait.For(0.35f);
            if (!Initialized || Actual_State == State.Spawning) continue;

            HasEnnemyInRange = DetectEnnemy();
            // Sent only on a change, since the loop runs about three times a second; the throw
            // below is asked for on each round until IsBoomering is set.
            if (HasEnnemyInRange != lastState) callFunctionFromServer(FighterAct.NoticeEnemyInRange, HasEnnemyInRange ? 1 : 0, 0, 0, 0);
            lastState = HasEnnemyInRange;
            if (HasEnnemyInRange && !IsBoomering && !Impuissant && !IsIdlingForEnd) CallLanceBoomerang();
        }
    }

    private bool DetectEnnemy()
    {
        if (CantRepositionne) return false;

        foreach (var ia in ControllerCombat.Units(!_isLeft))
        {
            if (ia is Fruit_Cactus or { Initialized: false } || ia.FloorFruit != FloorFruit || ia.isCrapauted) continue;

            // Negative means behind: with XFront 4 and XBack 2, the margin makes the range run
            // from -2.5 to 4.5.
            var devant = ia.GetDistanceXInverse - DistanceParcourueX;
            if (devant >= -XBack - MargeEpaisseurDetection && devant <= XFront + MargeEpaisseurDetection) return true;
        }

        return false;
    }

    public void CallLanceBoomerang() => callFunctionFromServer(FighterAct.ThrowBoomerang, 0, 0, 0, 0);

    public override void DoCallFunction(FighterAct id, int a, int b, int c, int d)
    {
        base.DoCallFunction(id, a, b, c, d);
        if (id == FighterAct.NoticeEnemyInRange) ChangeEtatRange(a);
        if (id == FighterAct.ThrowBoomerang) LanceAttaque();
    }

    private void ChangeEtatRange(int to) => HasEnnemyInRange = to == 1;

    private void LanceAttaque()
    {
        // Set at the start of the gesture, before the boomerang is in the air, so CheckZoneAgro
        // does not ask again meanwhile.
        IsBoomering = true;
        _anim?.Restart(Gestes.Frappe);
        SoundManager.CallSound(_IDSon.DecocheFleche, 0.85f);
    }

    public void LanceBoomerang()
    {
        if (EstParti) return;

        IsBoomering = true;
        monBoomerang.Lancer(this, XFront, XBack);
        Vue?.TenirBoomerang(enMain: false);
    }

    /// <summary>
    /// Cuts a throw short at whatever stage it is and leaves the boomerang in hand, ready for
    /// another.
    /// </summary>
    private void StopBoomerang()
    {
        monBoomerang.Ranger();
        Vue?.TenirBoomerang(enMain: true);
        IsBoomering = false;
    }

    protected override void BehaviourFruit()
    {
        base.BehaviourFruit();
        // A throw broken off here is not resumed; clearing IsBoomering lets the server ask for a
        // new one once the fighter can act.
        if (IsBoomering && (Frozen || Paralyzed)) StopBoomerang();
    }

    // Stickiness slows its feet, not its arm.
    protected override void GestionSpeedAnim()
    {
        base.GestionSpeedAnim();
        // Comes after the base, whose speed it replaces except when frozen or paralysed.
        if (!Frozen && !Paralyzed) SetSpeedAnim(Raging ? PartieController.Effets(_isLeft).prctFreqRage : 1);
    }

    protected override void Walk()
    {
        _setPosition();
        if (IsBoomering || HasEnnemyInRange) Joue(Gestes.Repos);
        else base.Walk();
    }

    protected override void ChangeToWaiting()
    {
        if (!IsBoomering) base.ChangeToWaiting();
    }

    public override void DestroyMeNow()
    {
        StopBoomerang();
        base.DestroyMeNow();
    }

    /// <summary>The boomerang is back in its hand.</summary>
    public void Attraper() => Run(ReceptionBoomerang());

    private IEnumerator<Wait> ReceptionBoomerang()
    {
        Exclamer(SoundManager.GetHitRandom());
        Vue?.TenirBoomerang(enMain: true);
        _anim?.Restart(Gestes.Reception);
        // IsBoomering stays true through the catch, so the next throw waits these 0.65 seconds
        // unless StopBoomerang clears it sooner.
        yield return Wait.For(0.65f);
        Exclamer(_IDSon.RireWendrix);
        IsBoomering = false;
    }

    private void Exclamer(_IDSon son)
    {
        if (viesync > 0 && !isCrapauted) SoundManager.CallSound(son);
    }
}
