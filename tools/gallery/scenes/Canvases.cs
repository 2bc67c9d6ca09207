/*
 * Shows the user interface of the engine in two scenes: Canvases for layout, filling, masks and
 * fading, and SmallComponents for a few components of the game. Titled puts a caption under an
 * exhibit and Ink makes dark text for light frames. Moving keeps the exhibits in motion by handing
 * a share of 0 to 1 to a small action each frame. Grown instead runs a coroutine that tells the
 * fader above it to hide and show in turn.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Gallery.Scenes;

public static class CanvasScenes
{
    private static readonly (string Name, Vector2 Place)[] corners =
        [("TopLeft", Align.TopLeft), ("TopRight", Align.TopRight), ("BottomLeft", Align.BottomLeft), ("BottomRight", Align.BottomRight)];

    /// <summary>
    /// All 60 sparks leave in one burst, and their last size of 0 lets them shrink away instead of
    /// vanishing at once.
    /// </summary>
    private static readonly ParticleStyle sparks = new("effects/spark")
    {
        Burst = 60, Duration = 0, Life = 1.4f, Speed = (1, 4), Drag = 1.5f, Gravity = new(0, -1.5f), Scale = (0.3f, 0.7f), Sizes = [1, 0.8f, 0],
        Colors = [new(0xffffd24a), new(0xffff5a8f), new(0xff5ad1ff)], Confetti = true,
    };

    /// <summary>
    /// Corners that hold on, pictures that fill, a mask that opens, groups that fade as one, and a sign that stands in the world.
    /// </summary>
    public static SceneObject Canvases()
    {
        var page = new Canvas("page") { Match = 0 };
        // The same place serves as anchor and pivot, so each frame lies flush in its corner
        // whatever the size of the page.
        foreach (var (name, place) in corners)
            page.Add(new Image("ui/frame-cream")
            {
                Fill = Fill.Sliced,
                Anchors = place,
                Pivot = place,
                Size = new(230, 70),
                Contents = { Ink(name, 26) },
            });

        // Goes through the enum itself, so a new FillFrom gets its own picture. Three stand in a
        // row: i = 4 is column 1, row 1, at (0, 210).
        foreach (var (i, from) in Enum.GetValues<FillFrom>().Index())
            page.Add(Titled($"{from}", new(i % 3 * 230 - 230, 420 - i / 3 * 210), new Image("pots/05", "fill")
            {
                Size = new(130, 130),
                KeepsShape = true,
                FillFrom = from,
                Contents = { new Moving<Image>(static (it, share) => it.FillAmount = share) },
            }));

        // The width runs from 40 to 190 while the fruit inside keeps its size, so the mask shows
        // more or less of it. Tiling repeats the background instead of stretching it.
        page.Add(Titled("A mask", new(-230, -10), new Image("home/background")
        {
            Fill = Fill.Tiled,
            Size = new(180, 130),
            Contents =
            {
                new Image("fruits/03") { Size = new(150, 170) },
                new Mask(),
                new Moving<Element>(static (it, share) => it.Width = 40 + 150 * share),
            },
        }));
        // The fruits are 120 wide and 50 apart, so 70 of their width overlaps. The alpha is set on
        // their parent: fading each alone would let one show through the other.
        page.Add(Titled("Fading as one", new(0, -10), new Element
        {
            Contents =
            {
                new Image("fruits/11") { Size = new(120, 130), X = -25 },
                new Image("fruits/13") { Size = new(120, 130), X = 25 },
                new Moving<Element>(static (it, share) => it.Look.Alpha = share),
            },
        }));
        // Width grows from 90 to 180 while height shrinks from 130 to 70, to show that slicing
        // keeps the corners in shape.
        page.Add(Titled("Sliced", new(230, -10), new Image("ui/panel")
        {
            Fill = Fill.Sliced,
            Contents = { new Moving<Element>(static (it, share) => it.Size = new(90 + 90 * share, 130 - 60 * share)) },
        }));

        // The sign stands beside the page and not in it, so the camera sees it as part of the
        // world: 420 by 200 becomes 4.2 by 2. It swings between -10 and 10 degrees.
        return new("canvases")
        {
            new Camera { ViewHeight = 7.68f / Screen.Aspect, Background = new(0xff3f8f86) },
            new Element("sign")
            {
                Size = new(420, 200),
                Position = new(0, -3),
                Contents =
                {
                    new Image("ui/frame-cream") { Fill = Fill.Sliced }.FillParent(),
                    Ink("In the world, 100 units are one of its own", 34).FillParent(30, 20, 30, 20),
                    new Moving<Element>(static (it, share) => it.Rotation = 20 * share - 10),
                },
            },
            page,
        };
    }

    /// <summary>Small components that no screen of the game needs now. The text "Only in a browser" is removed at once.</summary>
    [ShownAt(0.7f)]
    public static SceneObject SmallComponents()
    {
        var firework = new Particles(sparks) { Position = new(0, 380) };
        firework.Add(new CallSoundOnAwake { sonAJouer = (_IDSon.Paillettes, 0.4f), sonAJouerALaMort = (_IDSon.TirFW, 1) });
        // The fuse is made before the button because the button needs its method, and is then
        // added to it to become part of the scene.
        var fuse = new CallPlayParticle(firework);
        var button = CanvasButtons.Create("Fireworks", fuse.CallParticles);
        button.Add(fuse);
        var sign = Ink("Only in a browser", 26);
        sign.Add(new Fonctions_WebGL());

        // Under MyAspectRatioFitter the frame stays 300 wide while its height goes from 60 to 150,
        // so height is the side that limits a picture with a ratio of 1.
        return new("small-components")
        {
            SoundManager.Create(),
            new Canvas("page")
            {
                Match = 0,
                Contents =
                {
                    new Image { Tint = new(0xff4c3380) }.FillParent(),
                    firework,
                    Titled("CallPlayParticle<br>CallSoundOnAwake", new(-190, 100), button),
                    Titled("FadableMobel", new(190, 100), new Element
                    {
                        Contents = { new FadeObjectInOut(), new Image("fruits/11") { Size = new(150, 160), Contents = { new Grown() } } },
                    }),
                    Titled("MyAspectRatioFitter", new(-190, -180), new Image("ui/frame-cream")
                    {
                        Fill = Fill.Sliced,
                        Contents =
                        {
                            new Moving<Element>(static (it, share) => it.Size = new(300, 60 + 90 * share)),
                            new Image("pots/05") { Contents = { new MyAspectRatioFitter { AspectRatio = 1 } } },
                        },
                    }),
                    Titled("Fonctions_WebGL", new(190, -180), new Image("ui/frame-cream")
                    {
                        Fill = Fill.Sliced,
                        Size = new(300, 150),
                        Contents = { sign },
                    }),
                    Titled("NavigationMenu", new(0, -420), new Label("", 26) { Width = 700, Contents = { new NavigationMenu() } }),
                },
            },
        };
    }

    /// <summary>
    /// "with" makes a changed copy, so TextStyle.Plain keeps its colour for the others.
    /// </summary>
    private static Label Ink(string text, float size) => new(text, size) { Style = TextStyle.Plain with { Color = new(0xff5a2d0c) } };

    /// <summary>
    /// The position belongs to a wrapper, so the thing may change its own size and the caption
    /// stays put. The caption is centred 100 below, which leaves room for things up to somewhat
    /// less than 200 high.
    /// </summary>
    private static Element Titled(string title, Vector2 at, Element thing) =>
        new(title) { Position = at, Contents = { thing, new Label(title, 24) { Y = -100 } } };

    /// <summary>Its size follows its visibility.</summary>
    private sealed class Grown : FadableMobel
    {
        /// <summary>
        /// The fader must sit on an element above this one; with none there, Breathe would fail on
        /// null.
        /// </summary>
        protected override void OnStart() => Run(Breathe(Owner.GetAbove<FadeObjectInOut>()!));

        protected override void OnUpdate() => Owner.Scale = new(alpha);

        private static IEnumerator<Wait> Breathe(FadeObjectInOut fader)
        {
            while (true)
            {
                // A fade of 1.5 inside a wait of 2 leaves 0.5 of rest before the way back. The
                // waits also give control back to the engine; without them this loop would never
                // let go.
                fader.FadeOut(1.5f);
                yield return Wait.For(2);

                fader.FadeIn(1.5f);
                yield return Wait.For(2);
            }
        }
    }

    /// <summary>Changes something to and fro, as a share from 0 to 1.</summary>
    private sealed class Moving<T>(Action<T, float> change) : Component where T : SceneObject
    {
        /// <summary>
        /// The cosine makes it start at 0, reach 1 after about 2.1 and be back at 0 after about
        /// 4.2, slowing down at both ends. The cast needs an owner of type T, so choose T to fit
        /// the element it is put in.
        /// </summary>
        protected override void OnUpdate() => change((T)Owner, 0.5f - 0.5f * MathF.Cos(Time.Now * 1.5f));
    }
}
