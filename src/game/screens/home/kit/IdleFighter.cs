using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Looks;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Home;

/// <summary>A fighter between two matches: it breathes, and shows its blow now and then, and whenever it is touched.</summary>
public sealed class IdleFighter : CanvasFighter
{
    private static readonly Appearance mushroomAppearance = new(BodyType.Rooted, MotionClips.Cast, SplashColor: default);

    public IdleFighter(int num, float size, bool facesLeft) : base(num, size, facesLeft, Idle, CreateStrike) => Add(new StrikeTrigger());

    private IdleFighter(SceneObject mushroom, float size) : base(mushroom, mushroomAppearance, size, facesLeft: false, Idle, CreateStrike) =>
        Add(new StrikeTrigger());

    /// <summary>It shows its blow only when it is told to.</summary>
    public bool StrikesOnDemand { get; set; }

    /// <summary>A mushroom, which moves like a fighter that is rooted and casts spells.</summary>
    public static IdleFighter CreateMushroom(int num, float size) =>
        new(BuildMushroom(HelperImagesChampis.GetSpriteCarteChampi(num)), size);

    /// <summary>The parts that one is made of, to be read ahead.</summary>
    public static IEnumerable<string> Images(int num) => Rig.Images(HelperImagesFruits.GetSpriteCarteFruit(num));

    public void Strike() => Get<StrikeTrigger>()!.Strike();

    private static Clip CreateStrike(Appearance appearance)
    {
        var strike = appearance.Strike.As(AnimationStates.Strike, 0.7f, AnimationStates.Idle);
        if (appearance.BodyType.Flies) strike.Add(MotionClips.Wings);
        return strike;
    }

    private static SceneObject BuildMushroom(string drawing)
    {
        var ground = Pictures.Get($"{drawing}#shadow").Area;
        var bust = new SceneObject("bust");
        var mushroom = new SceneObject("mushroom") { new SceneObject("whole") { bust } };
        foreach (var (order, name) in Pictures.Parts(drawing).Index())
        {
            var part = new Sprite($"{drawing}#{name}", name) { Order = order };
            part.Position = new Vector2(part.Picture.Pivot.X - ground.MidX, ground.MidY - part.Picture.Pivot.Y) / 100;
            (name == "shadow" ? mushroom : bust).Add(part);
        }

        return mushroom;
    }

    private sealed class StrikeTrigger : Component<IdleFighter>
    {
        private float untilStrike = VisualRandom.Between(1.5f, 12);

        protected override void OnUpdate()
        {
            if (!Owner.StrikesOnDemand && (untilStrike -= Time.Delta) < 0) Strike();
        }

        protected override void OnPointerDown()
        {
            SoundManager.CallSound(_IDSon.Pouf2, 0.6f);
            Strike();
        }

        public void Strike()
        {
            untilStrike = VisualRandom.Between(5, 14);
            Get<Animator>()!.Play(AnimationStates.Strike);
        }
    }
}
