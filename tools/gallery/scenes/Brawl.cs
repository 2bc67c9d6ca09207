/*
 * Runs an endless fight between two sides that walk towards each other across a field. Cartoon
 * builds the field, and its local Enter joins a puppet, an animator with five named clips, and a
 * Fighter. Fighter.OnUpdate picks between walking, standing and striking, but the clips set the
 * moment of what follows: they call Land, Thump and Leave partway or at their end. Land finds a
 * foe and makes it Suffer, at once or when the arrow arrives. Suffer starts the flinch or the
 * fall, and Leave brings the fallen back with full lives.
 */
using Pellomar.Game.Looks;
using static Pellomar.Engine.Channel;

namespace Pellomar.Gallery.Scenes;

/// <summary>A whole little game: five drawings walk, strike, are struck, fall, and come back for more.</summary>
public static class Brawl
{
    /// <summary>
    /// Enter gives these names to the clips, and Fighter plays and tests them, so both must use the
    /// same ones.
    /// </summary>
    private const string standing = "stand", walking = "walk", striking = "strike", flinching = "struck", falling = "fall";

    // The hat of a mushroom, and the roof of a tower, are always a little late.
    private static readonly Clip hops = new("", 1)
    {
        { "whole", Y, (0, 0), (0.12f, 0), (0.5f, 0.42f), (0.88f, 0), (1, 0) },
        { "whole", Turn, (0, 0), (0.3f, -9), (0.7f, 7), (1, 0) },
        { "whole/bust", ScaleY, (0, 0.76f), (0.2f, 1.14f), (0.5f, 1.02f), (0.86f, 1.1f), (1, 0.76f) },
        { "whole/bust", ScaleX, (0, 1.16f), (0.2f, 0.9f), (0.5f, 1), (0.86f, 0.93f), (1, 1.16f) },
        { "whole/bust/hat", Y, (0, -0.04f), (0.2f, -0.06f), (0.6f, 0.15f), (0.9f, 0.16f), (1, -0.04f) },
        { "whole/bust/hat", Turn, (0, 0), (0.35f, 7), (0.75f, -7), (1, 0) },
        { "whole/bust/hat/flag", Turn, (0, -12), (0.5f, 18), (1, -12) },
        { "shadow", ScaleX, (0, 1.05f), (0.5f, 0.65f), (1, 1.05f) },
    };

    /// <summary>
    /// The hat and flag tracks end on the value they start with, so the clip can follow itself
    /// without a jump.
    /// </summary>
    private static readonly Clip breathes = new("", 1)
    {
        MotionClips.Breath,
        { "whole/bust/hat", Y, (0, 0), (0.6f, 0.04f), (1, 0) },
        { "whole/bust/hat/flag", Turn, (0, -8), (0.5f, 10), (1, -8) },
    };

    /// <summary>
    /// Starts already squashed, with no lead-in, and ends at rest, ready for standing. A negative X
    /// is backwards for both sides, since the whole fighter is mirrored by its scale.
    /// </summary>
    private static readonly Clip struck = new("", 1)
    {
        { "whole", X, (0, 0), (0.2f, -0.22f), (1, 0) },
        { "whole", Y, (0, 0), (0.25f, 0.16f), (0.5f, 0), (1, 0) },
        { "whole/bust", Turn, (0, 0), (0.2f, 24), (0.6f, -6), (1, 0) },
        { "whole/bust", ScaleX, (0, 0.78f), (0.3f, 1.12f), (1, 1) },
        { "whole/bust", ScaleY, (0, 1.16f), (0.3f, 0.92f), (1, 1) },
        { "whole/bust/arm-front", Turn, (0, 0), (0.25f, 70), (1, 0) },
        { "whole/bust/arm-back", Turn, (0, 0), (0.25f, -70), (1, 0) },
        { "whole/bust/hat", Y, (0, 0), (0.35f, 0.3f), (0.8f, -0.02f), (1, 0) },
        { "whole/bust/hat", Turn, (0, 0), (0.35f, -16), (1, 0) },
    };

    /// <summary>
    /// Does not come back to rest: the body ends turned by 90 and 1.3 behind its place, until Leave
    /// starts the walk. It first hits the ground at 0.45, then bounces, which is why Thump is
    /// called at 0.46.
    /// </summary>
    private static readonly Clip falls = new("", 1)
    {
        { "whole", X, (0, 0), (0.45f, -1.1f), (0.6f, -1.25f), (1, -1.3f) },
        { "whole", Y, (0, 0), (0.22f, 1.1f), (0.45f, 0.62f), (0.52f, 0.8f), (0.6f, 0.62f), (1, 0.62f) },
        { "whole", Turn, (0, 0), (0.45f, 92), (0.52f, 84), (0.6f, 90), (1, 90) },
        { "whole/bust", ScaleX, (0, 0.8f), (0.2f, 1), (0.45f, 1.2f), (0.54f, 0.95f), (0.62f, 1) },
        { "whole/bust/arm-front", Turn, (0, 0), (0.15f, 80), (0.3f, -20), (0.45f, 90), (0.6f, 30) },
        { "whole/bust/arm-back", Turn, (0, 0), (0.15f, -80), (0.3f, 20), (0.45f, -90), (0.6f, -30) },
        { "whole/leg-front", Turn, (0, 0), (0.2f, 60), (0.35f, 10), (0.5f, 50), (0.7f, 20) },
        { "whole/leg-back", Turn, (0, 0), (0.2f, -20), (0.35f, 40), (0.5f, -20), (0.7f, 0) },
        { "whole/bust/hat", Y, (0, 0), (0.3f, 0.9f), (0.55f, 0.5f), (1, 0.45f) },
        { "whole/bust/hat", Turn, (0, 0), (0.55f, -75), (1, -80) },
        { "shadow", ScaleX, (0, 1), (0.45f, 0.5f), (0.5f, 0) },
    };

    public static SceneObject Cartoon()
    {
        ViewFactory.IsEnabled = true;
        // The view is never lower than 4.2 units: an aspect of 2 would give 3.84, so 4.2 is taken.
        var field = new SceneObject("field")
        {
            new Camera { ViewHeight = Math.Max(4.2f, 7.68f / Screen.Aspect), Position = new(0, 1.6f) },
            new Sprite("terrain/1-sky") { Order = DrawOrder.Sky, Position = new(0, 6.33f) },
            new Sprite("terrain/1-hills") { Order = DrawOrder.Hills },
            new Sprite("terrain/1-ground") { Order = DrawOrder.Ground },
        };
        // Side 1 starts on the left with three fighters of 3 lives, side -1 on the right with two
        // of 6 and 9. The archer's reach of 3.3 is how far off it stops to shoot.
        Enter("first/apple", 0.72f, MotionClips.Walk, MotionClips.Punch, new(1, reach: 1.35f, lives: 3, start: new(-1.4f, 0.1f)));
        Enter("fruits/03", 0.72f, MotionClips.Waddle, MotionClips.Charge, new(1, reach: 2.1f, lives: 3, start: new(-2.6f, -0.1f)));
        Enter("fruits/02", 0.72f, MotionClips.Walk, MotionClips.Bow, new(1, reach: 3.3f, lives: 3, start: new(-3.5f, 0.04f))
        {
            Shot = "shots/arrow",
        });
        Enter("first/mushroom", 0.78f, hops, MotionClips.Charge, new(-1, reach: 1.4f, lives: 6, start: new(1.3f, -0.12f)));
        Enter("first/tower", 0.66f, hops, MotionClips.Crush, new(-1, reach: 1.6f, lives: 9, start: new(2.9f, 0.08f)));
        return field;

        void Enter(string drawing, float size, Clip walk, Clip blow, Fighter fighter)
        {
            // The hops and breathes clips look for the flag at "whole/bust/hat/flag", so it must
            // hang under the hat before they play.
            var puppet = new Rig(drawing);
            // The flag goes where the roof goes.
            if (puppet.UpperBody.Find("flag") is { } flag) flag.SetParent(puppet.UpperBody.Find("hat"));

            // A clip with "then" moves on by itself. Falling has none, so the Leave event at its
            // end must start the next one. The blow lands halfway through the strike: 0.3 into a
            // length of 0.6.
            Animator animator = new(
                breathes.As(standing, 0.9f, then: standing),
                walk.As(walking, 0.62f, then: walking),
                new Clip("", 1) { blow, { 0.5f, static it => it.Get<Fighter>()!.Land() } }.As(striking, 0.6f, then: standing),
                struck.As(flinching, 0.42f, then: standing),
                new Clip("", 1)
                {
                    falls,
                    { 0.46f, static it => it.Get<Fighter>()!.Thump() },
                    { 1, static it => it.Get<Fighter>()!.Leave() },
                }.As(falling, 1.1f));
            // The clip paths begin below the puppet and not below its owner. Fighter casts this
            // back to Rig to make it flash, so it has to be one.
            animator.PartsRoot = puppet;
            // With side -1 the X scale is negative, which turns the drawing to face left.
            field.Add(new SceneObject(drawing)
            {
                Scale = new(fighter.Side * size, size),
                Contents = { puppet, animator, fighter, new SortGroup { Order = fighter.Depth } },
            });
        }
    }

    /// <summary>
    /// side is both the team and the direction of walking: 1 goes right, -1 goes left. reach is a
    /// distance along X, and lives is the number of blows it takes to fall.
    /// </summary>
    private sealed class Fighter(int side, float reach, int lives, Vector2 start) : Component
    {
        /// <summary>
        /// edge is where the fallen come back in, far the limit to which a blow can push.
        /// </summary>
        private const float edge = 4.6f, far = 3.1f;
        private static readonly string[] words = ["effects/word-pow", "effects/word-smack", "effects/word-ouch", "effects/word-boing"];
        private Animator clips = null!;
        /// <summary>
        /// Lives left. At 0 the fighter is down: Foe passes it over and Suffer ignores it until
        /// Leave fills this again.
        /// </summary>
        private int left;
        /// <summary>
        /// The time before which it may not strike again.
        /// </summary>
        private float rested;

        public int Side => side;

        /// <summary>What flies to the foe; without it, the blow itself must reach.</summary>
        public string? Shot { get; init; }

        /// <summary>Whoever stands lower is nearer.</summary>
        public int Depth => (int)(start.Y * -100);

        private Rig Puppet => (Rig)clips.PartsRoot!;

        private Vector2 Middle => Owner.Position + new Vector2(0, 0.75f);

        /// <summary>
        /// Until this has run, left is 0, so the others do not yet see this fighter as a foe.
        /// </summary>
        protected override void OnStart()
        {
            clips = Get<Animator>()!;
            left = lives;
            Owner.Position = start;
            clips.Play(standing);
        }

        protected override void OnUpdate()
        {
            // These three must play to their end; otherwise Go or the standing clip would cut them
            // short and their events might not come.
            if (clips.State is striking or flinching or falling) return;

            if (Foe() is not { } foe) Go();
            else if (Math.Abs(foe.Owner.X - Owner.X) > reach) Go();
            else if (Time.Now < rested) clips.Play(standing);
            else
            {
                clips.Play(striking);
                // Counted from the end of the strike: 0.6 plus 0.1 to 0.5, so 0.7 to 1.1 between
                // blows. The chance in it keeps the fighters out of step.
                rested = Time.Now + clips.Length + VisualRandom.Between(0.1f, 0.5f);
            }
        }

        /// <summary>The moment of its blow.</summary>
        public void Land()
        {
            // Looked up again, as the foe that set off the strike may have fallen before the blow
            // lands.
            if (Foe() is not { } foe) return;

            if (Shot is null)
            {
                // The extra 0.4 lets a blow count though the foe was pushed back meanwhile: a
                // reach of 1.35 still hits just under 1.75.
                if (Math.Abs(foe.Owner.X - Owner.X) < reach + 0.4f) foe.Suffer();
                return;
            }

            var arrow = new Sprite(Shot) { Position = Middle, Scale = new(0.5f * side, 0.5f), Order = DrawOrder.Shots };
            // Added to the field and not to the archer, whose own scale and steps would otherwise
            // move the arrow.
            Owner.Parent!.Add(arrow);
            // Flies to where the foe stood at the shot and hits that foe even if it has moved on.
            // If it has fallen by then, Suffer does nothing.
            arrow.MoveTo(foe.Middle, 0.25f).Then(() =>
            {
                arrow.Destroy();
                foe.Suffer();
            });
        }

        public void Thump()
        {
            // Uses the Y scale because X is negative on one side; the bigger the drawing, the
            // stronger the shake. The dust rises behind the feet, about where the body lies.
            Camera.Main?.Shake(0.25f, 0.05f * Owner.Scale.Y);
            Effects.Dust.Play(Owner.Parent!, Owner.Position - new Vector2(side, 0));
        }

        /// <summary>Up in smoke, and back from the edge of the field.</summary>
        public void Leave()
        {
            // The puff comes before the move, so it rises where the body lay. Side 1 then comes
            // back at -4.6, side -1 at 4.6.
            Effects.Puff.Play(Owner.Parent!, Owner.Position + new Vector2(-side, 0.4f));
            left = lives;
            Owner.X = -side * edge;
            clips.Play(walking);
        }

        private void Suffer()
        {
            // An arrow can arrive after the fall. Without this, left would drop below 0 and the
            // fall would not be recognised.
            if (left == 0) return;

            left--;
            Puppet.Look.Flash = 0.9f;
            Puppet.Animate(static it => it.Look.Flash, static (it, value) => it.Look.Flash = value, 0, 0.25f);
            Effects.Impact.Play(Owner.Parent!, Middle + new Vector2(side * 0.3f, VisualRandom.Between(-0.2f, 0.3f)));
            // With 9 lives a word comes at 6, 3 and 0 left; with 3 lives, only at the last blow.
            if (left % 3 == 0) Effects.Word.Play(Owner.Parent!, Middle + new Vector2(0, 0.4f), 0.8f, null, VisualRandom.Pick(words));
            // Pushed 0.12 away from the foe. The clamp also draws in to 3.1 a fighter hit while
            // still coming from the edge.
            Owner.MoveXTo(Math.Clamp(Owner.X - side * 0.12f, -far, far), 0.15f, Ease.OutQuad);
            // Nothing stops a blow but the last one.
            if (left == 0) clips.Play(falling);
            else if (clips.State != striking) clips.Restart(flinching);
        }

        // Nobody walks far beyond the middle.
        private void Go()
        {
            // Multiplying by side gives one test for both: side 1 stops past 1.2, side -1 past
            // -1.2.
            if (Owner.X * side > 1.2f)
            {
                clips.Play(standing);
                return;
            }

            clips.Play(walking);
            Owner.X += side * Time.Delta;
        }

        /// <summary>
        /// The nearest fighter of the other side that still has lives, measured along X only, or
        /// null. On a tie the earlier child of the field stays chosen.
        /// </summary>
        private Fighter? Foe()
        {
            Fighter? nearest = null;
            var around = Owner.Parent!.Children;
            for (var i = 0; i < around.Count; i++)
                if (around[i].Get<Fighter>() is { left: > 0 } other && other.Side != side
                    && (nearest is null || Math.Abs(other.Owner.X - Owner.X) < Math.Abs(nearest.Owner.X - Owner.X))) nearest = other;

            return nearest;
        }
    }
}
