/*
 * Runs a fighter that throws a boomerang, and the boomerang's flight. On the game server,
 * CheckZoneAgro looks for enemies and announces what it finds as numbered functions;
 * DoCallFunction turns these into the two flags and starts the gesture. HitEnnemy then launches
 * the boomerang, which calls Attraper at its last point. IsBoomering stays true from the order to
 * the end of the catch, and holds back both walking and a new throw.
 */
using System.Numerics;
using Pellomar.Engine;

namespace Pellomar.Game;

/// <summary>Throws a boomerang that flies around it and hurts all in its way, before and behind.</summary>
public sealed class AI_BananeSlip : Abs_IA
{
    /// <summary>
    /// CheckZoneAgro sends these numbers and DoCallFunction compares against them, so both ends
    /// must agree on them.
    /// </summary>
    private const int lancer = 51, etatPortee = 52;
    private readonly Boomerang monBoomerang = new() { Speed = 6 };
    private bool HasEnnemyInRange;
    private bool IsBoomering;

    private PouvoirBoomerang Pouvoir => (PouvoirBoomerang)monFruit.pouvoir!;
    /// <summary>
    /// A portee_avant of 280 gives 280 / 140 + 1 = 3; a portee_arriere of 140 gives 1.7 behind.
    /// </summary>
    private float XFront => Pouvoir.portee_avant / 140f + 1;
    private float XBack => Pouvoir.portee_arriere / 140f + 0.7f;

    protected override void OnCreate() => ControllerCombat.Poser("Boomerang", monBoomerang);

    protected override void Initafter()
    {
        (HasEnnemyInRange, IsBoomering) = (false, false);
        // Fighters are used again after their death, so a boomerang from an earlier life must be
        // put away.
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
            // Sent only when the answer changes, whereas a throw is asked for at each check that
            // allows one.
            if (la != HasEnnemyInRange) callFunctionFromServer(etatPortee, la ? 1 : 0, 0, 0, 0);
            if (la && !IsBoomering && !isCrapauted && !Frozen && !Paralyzed) callFunctionFromServer(lancer, 0, 0, 0, 0);
        }
    }

    private bool DetectEnnemy()
    {
        if (CantRepositionne) return false;

        foreach (var ia in ControllerCombat.Units(!_isLeft))
        {
            if (ia is Fruit_Cactus or { Initialized: false } || ia.FloorFruit != FloorFruit || ia.isCrapauted) continue;

            // Positive in front, negative behind. With reaches of 3 and 1.7, an enemy counts from
            // -2.2 to 3.5, half a unit more than the reach at either end.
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
        // If a freeze has cleared the flag since the order, the gesture's hit throws nothing.
        if (IsBoomering) monBoomerang.Lancer(this, XFront, XBack);
    }

    protected override void BehaviourFruit()
    {
        base.BehaviourFruit();
        if (!IsBoomering || (!Frozen && !Paralyzed)) return;

        // Freezing or paralysis cuts the flight short. Ranger makes the boomerang forget its
        // thrower, so Attraper is not called and the flag must be cleared here.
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
        // The flag outlasts the return by 0.65 seconds, during which the fighter neither walks nor
        // throws.
        Joue(Gestes.Repos);
        yield return Wait.For(0.65f);
        if (viesync > 0 && !isCrapauted) SoundManager.CallSound(_IDSon.RireWendrix);
        IsBoomering = false;
    }
}

/// <summary>Flies six points around the one who threw it, and hits each enemy once.</summary>
public sealed class Boomerang : Passage
{
    private readonly Vector2[] points = new Vector2[6];
    private AI_BananeSlip? lanceur;
    private int IDPos;
    private float depuis;

    /// <summary>
    /// Points are offsets from the thrower, not places on the field: out low in front, up, over its
    /// head, down behind, and back to (0, 1.5). Puissance is copied here, so a change during the
    /// flight does not alter the hits.
    /// </summary>
    public void Lancer(AI_BananeSlip qui, float devant, float derriere)
    {
        (lanceur, side, Floor, Puissance, IDPos, depuis) = (qui, qui._isLeft, qui.FloorFruit, qui.Puissance, 0, 0);
        Oublier();
        (points[0], points[1], points[2]) = (new(Sens * devant, 0.68f), new(Sens * devant, 3.05f), new(0.519f, 3.5f));
        (points[3], points[4], points[5]) = (new(-Sens * derriere, 3.05f), new(-Sens * derriere, 0.68f), new(0, 1.5f));
        Owner.WorldPosition = qui.Owner.WorldPosition + new Vector2(0, 1);
        Owner.Active = true;
    }

    public void Ranger() => (lanceur, Owner.Active) = (null, false);

    protected override void OnUpdate()
    {
        if (lanceur is null) return;

        // Worked out anew on each frame, so the path follows a thrower that moves.
        var but = lanceur.Owner.WorldPosition + points[IDPos];
        var reste = but - Owner.WorldPosition;
        Owner.WorldPosition += Vector2.Normalize(reste) * Math.Min(Speed * Time.Delta, reste.Length());
        Rencontrer(Owner.WorldPosition, new(0.7f, 1.2f));

        depuis += Time.Delta;
        // Whoever threw it may walk away from it: it never turns around one point for ever.
        if (reste.Length() > 0.3f && depuis < 1.5f) return;

        // The 1.5 seconds are allowed for each point, so six points take about 9 seconds at the
        // most.
        depuis = 0;
        if (++IDPos < points.Length) return;

        // Must come before Ranger, which sets lanceur to null.
        lanceur.Attraper();
        Ranger();
    }

    protected override bool Rencontre(Abs_IA ia)
    {
        ia.Vue?.Mot(Momomato.KindOfMomoma.Outch);
        ia.Hit(Puissance, -1, -1, -1, 66);
        return true;
    }
}
