/*
 * Builds small looping pictures out of the game's own drawings, one for each topic of the lessons.
 * A public method creates its figures and hands them to Scene with a period and a pose function;
 * Loop then calls that function with the time inside the period. A pose derives what it changes
 * from that time alone, so the loop can start over without any clean-up. Positions are measured
 * from the middle of the picture, with y upwards.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>The moving pictures of the lessons' pages. Each plays its little scene again and again.</summary>
public static class LessonAnimations
{
    /// <summary>
    /// The height on which the figures stand in the pictures with a single floor; Ground and Figure
    /// both take it as their y.
    /// </summary>
    private const float ground = -104;

    private static readonly Vector2 pictureSize = new(590, 330);

    public static Element Play()
    {
        var card = CardOf(FruitNom.fraise, new(-205, 55));
        var pointer = LessonPointer.CreatePointer();
        var strawberry = Fruit(FruitNom.fraise, x: 0, ground, size: 130);
        return Scene(period: 3.6f, [Ground(ground), Figure("towers/1-red", 205, ground, 230, facesLeft: true), strawberry, card, pointer], t =>
        {
            // The pointer drags the card to where the strawberry will appear, at x -90. Halfway,
            // at 0.9 seconds, the card is at x -147.5 with a scale of 0.675.
            card.Position = Vector2.Lerp(new(-205, 55), new(-90, ground + 60), GetProgress(t, 0.5f, 1.3f));
            // The card vanishes at 1.4 seconds, the moment at which the strawberry begins to grow.
            card.Scale = new(t > 1.4f ? 0 : 0.85f - 0.35f * GetProgress(t, 0.5f, 1.3f));
            pointer.Position = card.Position;
            pointer.Alpha = 1 - GetProgress(t, 1.4f, 1.7f);
            strawberry.Scale = new(GetProgress(t, 1.4f, 1.6f));
            // From 1.7 to 3.4 seconds it goes from -90 to 100, short of the tower at 205, then
            // hops on the spot until the loop restarts.
            Walk(strawberry, t, -90 + 190 * GetProgress(t, 1.7f, 3.4f), ground);
        });
    }

    public static Element FloorChange()
    {
        const float top = 30, bottom = -128;
        var strawberry = Fruit(FruitNom.fraise, x: 0, bottom, size: 100);
        Element[] scenery =
        [
            Ground(top), Ground(bottom), Figure("terrain/gate", -240, top, 120), Figure("terrain/gate", 240, bottom, 120),
            Figure("towers/1-red", 200, top, 135, facesLeft: true), strawberry,
        ];
        return Scene(period: 4, scenery, t =>
        {
            // The first half leads along the lower floor from -80 to the gate at 240; the second
            // starts at the upper gate, at -240, and ends at 110 before the tower.
            if (t < 2) Walk(strawberry, t, -80 + 320 * t / 2, bottom);
            else Walk(strawberry, t, -240 + 350 * (t - 2) / 2, top);
            // Hides the jump between the gates: the scale is 0.5 at 1.9 seconds, 0 at 2 and whole
            // again from 2.2.
            strawberry.Scale = new(Math.Min(1, Math.Abs(t - 2) * 5));
        });
    }

    public static Element Defense()
    {
        var grapes = Enumerable.Range(0, 4).Select(_ => Fruit(FruitNom.Raisinstrois, x: 0, ground, size: 84, facesLeft: true)).ToArray();
        var helicopter = Figure("vehicles/helicopter", 0, 30, 120);
        var boom = new Image("effects/word-boom") { Size = new(230), KeepsShape = true, Position = new(60, ground + 50) };
        return Scene(period: 3.2f, [Ground(ground), Figure("terrain/gate", -225, ground, 190), .. grapes, boom, helicopter], t =>
        {
            // Flies from -380 to 452, so it enters and leaves beyond the picture's edges, which
            // are at 295 either way. It is above the explosion, at x 60, at about 1.7 seconds.
            helicopter.X = -380 + 260 * t;
            // The difference of two moves gives a scale that rises to 1 by 1.9 seconds, stays
            // there and falls back to 0 from 2.7 to 2.9.
            boom.Scale = new(GetProgress(t, 1.7f, 1.9f) - GetProgress(t, 2.7f, 2.9f));
            for (var i = 0; i < grapes.Length; i++)
            {
                // Adding i to the time keeps the four from hopping in step; their places stay 62
                // apart.
                Walk(grapes[i], t + i, 150 + 62 * i - 100 * t, ground);
                // They disappear just when the explosion has reached its full size and covers the
                // gap.
                grapes[i].Active = t < 1.9f;
            }
        });
    }

    public static Element Nectar()
    {
        var nectar = new NectarGauge();
        var gauge = JaugeElixir.Create(nectar, width: 440, height: 50).Owner;
        gauge.Position = new(28, -116);
        Stack[] cards =
        [
            CardOf(FruitNom.fraise, new(-150, 62)), CardOf(FruitNom.Poire, new(0, 62)), CardOf(FruitNom.Manguesol, new(150, 62)),
        ];
        return Scene(period: 6, [.. cards, (Element)gauge, new Label(Texts.LessonYourNectar, 30) { Position = new(28, -64) }], t =>
        {
            // The gauge is set afresh from the time: at 2 seconds, 2.4 units are 2 whole ones here
            // and 0.4 in the Advance below. Nothing adds up from frame to frame, so the gauge
            // falls back to zero with the loop.
            nectar.Prepare((int)(t * 1.2f), secondsPerUnit: 1);
            nectar.Advance(t * 1.2f % 1);
            foreach (var card in cards) card.ShowNectar(nectar);
        });
    }

    public static Element Mushrooms()
    {
        Element[] rage = MushroomRow(ChampiNom.rage, Texts.LessonRage, y: 78),
        nectar = MushroomRow(ChampiNom.boostnectar, Texts.LessonNectarBoost, y: -78);
        return Scene(period: 10, [.. rage, .. nectar], t =>
        {
            // Relies on the order in MushroomRow: the button comes first, and its first child is
            // the mushroom's picture.
            MushroomStyle.Of(ChampiNom.rage).Pose((Element)rage[0].Children[0], t);
            MushroomStyle.Of(ChampiNom.boostnectar).Pose((Element)nectar[0].Children[0], t);
        });
    }

    public static Element Team()
    {
        var (pear, banana) = (Fruit(FruitNom.Poire, x: 0, ground, size: 170), Fruit(FruitNom.Bannane, x: 0, ground, size: 150));
        return Scene(period: 3, [Ground(ground), Figure("towers/1-red", 205, ground, 230, facesLeft: true), banana, pear], t =>
        {
            Walk(pear, t, -80 + 50 * t, ground);
            // Starts 140 behind the pear and keeps that distance at the same speed; the 0.2
            // seconds put its hops out of step.
            Walk(banana, t + 0.2f, -220 + 50 * t, ground);
        });
    }

    /// <summary>
    /// Puts the figures into a masked sky, 8 smaller than the picture on each side, with the frame
    /// added after it. The picture has an alpha of 0 and nothing here raises it: whoever displays
    /// it has to.
    /// </summary>
    private static Image Scene(float period, Element[] figures, Action<float> pose)
    {
        var sky = new Image("", "sky") { Tint = Palette.Hoarfrost, Size = pictureSize - new Vector2(16), Contents = { new Mask() } };
        foreach (var figure in figures) sky.Add(figure);
        return new("", "vignette")
        {
            Alpha = 0,
            Size = pictureSize,
            IgnoresPointer = true,
            Contents = { sky, new Image("ui/frame-vignette") { Fill = Fill.Sliced }.FillParent(), new Loop(period, pose) },
        };
    }

    private static Element[] MushroomRow(int num, string text, float y) =>
    [
        new Image("ui/button-mushroom")
        {
            Size = new(132, 136),
            Position = new(-205, y),
            Contents = { new Image(HelperImagesChampis.GetSpriteCarteChampi(num)) { Size = new(92), KeepsShape = true } },
        },
        new Label(text, 30)
        {
            Size = new(390, 120),
            MinFontSize = 20,
            Position = new(75, y),
            Alignment = Align.Left,
            Style = GuideBubble.Ink,
        },
    ];

    private static Stack CardOf(int num, Vector2 place)
    {
        var card = new Stack { Position = place };
        card.Show(new(ModelsFruits.GetFruitByNumAndLvl(num, 1)));
        return card;
    }

    /// <summary>
    /// The strip's upper edge lies 14 above y, so that the figures stand in the ground and not on
    /// its rim.
    /// </summary>
    private static Image Ground(float y) => new("ui/ground-vignette") { Size = new(pictureSize.X, 70), Pivot = Align.Top, Y = y + 14 };

    private static Image Fruit(int num, float x, float y, float size, bool facesLeft = false) =>
        Figure(HelperImagesFruits.GetSpriteCarteFruit(num), x, y, size, facesLeft);

    /// <summary>
    /// Scales the drawing to the height asked for and keeps its proportions: one of 200 by 400 with
    /// a size of 230 becomes 115 by 230. The pivot near the lower edge makes y the height of the
    /// feet. Facing left is a negative horizontal scale, so a pose that sets Scale on such a figure
    /// would turn it round.
    /// </summary>
    private static Image Figure(string drawing, float x, float y, float size, bool facesLeft = false)
    {
        var figure = new Image(drawing) { Pivot = new(0.5f, 0.05f), Position = new(x, y), Scale = new(facesLeft ? -1 : 1, 1) };
        figure.Size = figure.NaturalSize * size / figure.NaturalSize.Y;
        return figure;
    }

    /// <summary>
    /// Sets the place and adds a hop of up to 7 and a sway of 4 to either side. The hop takes about
    /// 0.35 seconds, the sway twice that, so the figure leans the other way at the next hop.
    /// </summary>
    private static void Walk(Element figure, float t, float x, float y)
    {
        figure.Position = new(x, y + 7 * MathF.Abs(MathF.Sin(t * 9)));
        figure.Rotation = 4 * MathF.Sin(t * 9);
    }

    /// <summary>How far a move is that lasts from one moment to another, from 0 to 1.</summary>
    private static float GetProgress(float t, float start, float end) => Ease.InOutSine[Math.Clamp((t - start) / (end - start), 0, 1)];

    private sealed class Loop(float period, Action<float> pose) : Component
    {
        private float time;

        /// <summary>
        /// Poses the figures before the first update, since several are created at x 0 or at full
        /// size.
        /// </summary>
        protected override void OnCreate() => pose(0);

        /// <summary>
        /// With a period of 3.6, a total time of 7.5 gives 0.3; the pose never receives the period
        /// itself.
        /// </summary>
        protected override void OnUpdate() => pose((time += Time.Delta) % period);
    }
}
