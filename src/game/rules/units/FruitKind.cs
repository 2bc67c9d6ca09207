using Pellomar.Game.Fight;

namespace Pellomar.Game.Units;

/// <summary>One kind of fighter: its measures, and what makes it act.</summary>
/// <param name="Name">What its objects are called.</param>
public sealed record FruitKind(FruitCard Card, string Name, Func<Abs_IA> CreateFighter)
{
    private IReadOnlyDictionary<string, Clip>? clips;

    /// <summary>The card it comes from; its pictures carry the same number.</summary>
    public int Num => Card.Num;

    /// <summary>Its size on the field, before the match's own factor; its drawing is about two units wide and high.</summary>
    public float Size { get; init; } = 0.56f;

    /// <summary>
    /// The box in which it touches and is touched, in the units of its drawing. It stands on the ground and leans forward. Without one
    /// nothing touches it, and it has no gestures.
    /// </summary>
    public Vector2? Body { get; init; } = new(2.1f, 2.1f);

    /// <summary>How far down and up its arms or eyes reach, when that is more than its own height, and how wide.</summary>
    public (float Bottom, float Top, float Width)? Reach { get; init; }

    /// <summary>Creates the eyes of those who strike from afar; null for all others.</summary>
    public Func<Targetting_Distance>? CreateTargeting { get; init; }

    /// <summary>Seconds that a strike takes. The blow falls halfway; the whole must fit into half the time between two strikes.</summary>
    public float StrikeDuration { get; init; } = 0.42f;

    /// <summary>Gestures that only it has; one of them may take the place of the common strike.</summary>
    public IReadOnlyList<Clip> OwnClips { get; init; } = [];

    /// <summary>Shared by all of its kind. Motions of the parts can be added to them before the first one is seen.</summary>
    public IReadOnlyDictionary<string, Clip> Clips => clips ??= CreateClips(StrikeDuration, OwnClips);

    public SceneObject Create()
    {
        var fighter = CreateFighter();
        fighter.SizeFruitOriginal = Size;
        var thing = new SceneObject(Name) { fighter };
        if (Body is { } body)
        {
            thing.Add(new Collider(body.X, body.Y) { Offset = new(0.15f, body.Y / 2) });
            thing.Add(new Animator(Clips));
        }

        var reach = Reach is var (bottom, top, width) ? new Collider(width, top - bottom) { Offset = new(0.15f, (top + bottom) / 2) } : null;
        if (CreateTargeting is not null) thing.Add(new SceneObject("eyes") { reach ?? new Collider(), CreateTargeting() });
        else if (reach is not null) thing.Add(new SceneObject("arm") { reach, new ReachSensor((Fruit_Melee)fighter, reach) });
        Views.Factory?.AddFruitView(thing, this);
        return thing;
    }

    internal static Dictionary<string, Clip> CreateClips(float strike, params IEnumerable<Clip> ownClips)
    {
        var animations = new Dictionary<string, Clip>
        {
            [AnimationStates.Idle] = new(AnimationStates.Idle, 1.2f) { Then = AnimationStates.Idle },
            [AnimationStates.Walk] = new(AnimationStates.Walk, 0.6f) { Then = AnimationStates.Walk },
            [AnimationStates.Strike] = new(AnimationStates.Strike, strike) { Then = AnimationStates.Idle },
        };
        animations[AnimationStates.Strike].Add(0.5f, static it => it.Get<Abs_IA>()?.HitEnnemy());
        foreach (var clip in ownClips) animations[clip.Name] = clip;
        return animations;
    }
}
