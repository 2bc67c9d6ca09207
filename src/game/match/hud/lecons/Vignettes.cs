/*
 * Builds small looping scenes for the lesson pages. Each public method creates its figures once
 * and hands Scene a closure that poses them from the time t, in seconds since the loop began.
 * Scene puts the figures in a masked sky under a frame and adds a Boucle, which calls the closure
 * once at creation and then on each update, with the time wrapped at the period. The picture comes
 * back with alpha 0, so it stays invisible until something raises that.
 */
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>The moving pictures of the lessons' pages. Each plays its little scene again and again.</summary>
public static class Vignettes
{
    /// <summary>
    /// The line the figures' feet stand on, counted from the middle of the picture, so below it.
    /// </summary>
    private const float sol = -104;

    private static readonly Vector2 format = new(590, 330);

    public static Element Jouer()
    {
        var carte = CarteDe(FruitNom.fraise, new(-205, 55));
        var doigt = DoigtDeLecon.Doigt();
        var fraise = Fruit(FruitNom.fraise, x: 0, sol, taille: 130);
        return Scene(periode: 3.6f, [Sol(sol), Figure("tours/1-rouge", 205, sol, 230, versLaGauche: true), fraise, carte, doigt], t =>
        {
            // Part is 0 before 0.5 s and 1 after 1.3 s, so the card waits, glides and then rests
            // at the place where the fruit will appear.
            carte.Position = Vector2.Lerp(new(-205, 55), new(-90, sol + 60), Part(t, 0.5f, 1.3f));
            // Shrinks from 0.85 to 0.5 on the way, 0.675 at t = 0.9, and vanishes after 1.4 s,
            // just as the fruit begins to grow.
            carte.Scale = new(t > 1.4f ? 0 : 0.85f - 0.35f * Part(t, 0.5f, 1.3f));
            doigt.Position = carte.Position;
            doigt.Alpha = 1 - Part(t, 1.4f, 1.7f);
            fraise.Scale = new(Part(t, 1.4f, 1.6f));
            // Stays at x = -90 until 1.7 s, when the fruit is fully grown, then walks to 100,
            // short of the tower at 205.
            Marcher(fraise, t, -90 + 190 * Part(t, 1.7f, 3.4f), sol);
        });
    }

    public static Element Passage()
    {
        const float haut = 30, bas = -128;
        var fraise = Fruit(FruitNom.fraise, x: 0, bas, taille: 100);
        Element[] decor =
        [
            Sol(haut), Sol(bas), Figure("terrain/passage", -240, haut, 120), Figure("terrain/passage", 240, bas, 120),
            Figure("tours/1-rouge", 200, haut, 135, versLaGauche: true), fraise,
        ];
        return Scene(periode: 4, decor, t =>
        {
            // The lower walk ends at x = 240 and the upper one starts at -240, the places of the
            // two passages. Moving a passage means changing these numbers too.
            if (t < 2) Marcher(fraise, t, -80 + 320 * t / 2, bas);
            else Marcher(fraise, t, -240 + 350 * (t - 2) / 2, haut);
            // Hides the jump between the floors: the scale is 0.5 at t = 1.9, 0 at t = 2 and 1
            // again from t = 2.2.
            fraise.Scale = new(Math.Min(1, Math.Abs(t - 2) * 5));
        });
    }

    public static Element Defense()
    {
        var raisins = Enumerable.Range(0, 4).Select(_ => Fruit(FruitNom.Raisinstrois, x: 0, sol, taille: 84, versLaGauche: true)).ToArray();
        var helico = Figure("engins/helico", 0, 30, 120);
        var boum = new Image("effets/mot-boum") { Size = new(230), KeepsShape = true, Position = new(60, sol + 50) };
        return Scene(periode: 3.2f, [Sol(sol), Figure("terrain/passage", -225, sol, 190), .. raisins, boum, helico], t =>
        {
            helico.X = -380 + 260 * t;
            // The difference of two Parts makes the word grow from 1.7 s, stand at full size, and
            // shrink away from 2.7 s. At 1.7 s the helicopter is at x = 62, right above the word
            // at 60.
            boum.Scale = new(Part(t, 1.7f, 1.9f) - Part(t, 2.7f, 2.9f));
            for (var i = 0; i < raisins.Length; i++)
            {
                // Adding i to the time puts the four out of step with each other, while the row
                // keeps its spacing of 62.
                Marcher(raisins[i], t + i, 150 + 62 * i - 100 * t, sol);
                raisins[i].Active = t < 1.9f;
            }
        });
    }

    public static Element Nectar()
    {
        var nectar = new JaugeNectar();
        var jauge = JaugeElixir.Creer(nectar, largeur: 440, hauteur: 50).Owner;
        jauge.Position = new(28, -116);
        Stack[] cartes =
        [
            CarteDe(FruitNom.fraise, new(-150, 62)), CarteDe(FruitNom.Poire, new(0, 62)), CarteDe(FruitNom.Manguesol, new(150, 62)),
        ];
        return Scene(periode: 6, [.. cartes, (Element)jauge, new Label(Textes.TutoTonNectar, 30) { Position = new(28, -64) }], t =>
        {
            // Splits one running amount in two: at t = 3 it is 3.6, so 3 goes to Preparer and the
            // 0.6 left over to Avancer. Just before the loop ends it is nearly 7.2.
            nectar.Preparer((int)(t * 1.2f), parUnite: 1);
            nectar.Avancer(t * 1.2f % 1);
            foreach (var carte in cartes) carte.Remplir(nectar);
        });
    }

    public static Element Champis()
    {
        Element[] rage = Champi(ChampiNom.rage, Textes.TutoRage, y: 78),
        nectar = Champi(ChampiNom.boostnectar, Textes.TutoBoostNectar, y: -78);
        return Scene(periode: 10, [.. rage, .. nectar], t =>
        {
            // Relies on the order inside Champi: its first element is the button, and the button's
            // first child the mushroom's picture. Putting anything before either breaks this
            // lookup or its cast.
            AllureDeChampi.De(ChampiNom.rage).Poser((Element)rage[0].Children[0], t);
            AllureDeChampi.De(ChampiNom.boostnectar).Poser((Element)nectar[0].Children[0], t);
        });
    }

    public static Element Equipe()
    {
        var (poire, banane) = (Fruit(FruitNom.Poire, x: 0, sol, taille: 170), Fruit(FruitNom.Bannane, x: 0, sol, taille: 150));
        return Scene(periode: 3, [Sol(sol), Figure("tours/1-rouge", 205, sol, 230, versLaGauche: true), banane, poire], t =>
        {
            Marcher(poire, t, -80 + 50 * t, sol);
            // The shift of 0.2 keeps the two from hopping together; both walk at 50 a second, so
            // the gap of 140 stays.
            Marcher(banane, t + 0.2f, -220 + 50 * t, sol);
        });
    }

    private static Image Scene(float periode, Element[] figures, Action<float> poser)
    {
        // The mask cuts off what walks out of the sky, which is 16 smaller than the frame, 8 on
        // each side.
        var ciel = new Image("", "ciel") { Tint = Palette.Givre, Size = format - new Vector2(16), Contents = { new Mask() } };
        foreach (var figure in figures) ciel.Add(figure);
        return new("", "vignette")
        {
            Alpha = 0,
            Size = format,
            IsOutOfReach = true,
            Contents = { ciel, new Image("ui/cadre-vignette") { Fill = Fill.Sliced }.FillParent(), new Boucle(periode, poser) },
        };
    }

    private static Element[] Champi(int num, string texte, float y) =>
    [
        new Image("ui/bouton-champi")
        {
            Size = new(132, 136),
            Position = new(-205, y),
            Contents = { new Image(HelperImagesChampis.GetSpriteCarteChampi(num)) { Size = new(92), KeepsShape = true } },
        },
        new Label(texte, 30)
        {
            Size = new(390, 120),
            MinFontSize = 20,
            Position = new(75, y),
            Alignment = Align.Left,
            Style = BulleDeGuide.Encre,
        },
    ];

    private static Stack CarteDe(int num, Vector2 place)
    {
        var carte = new Stack { Position = place };
        carte.Montrer(new(ModelsFruits.GetFruitByNumAndLvl(num, 1)));
        return carte;
    }

    /// <summary>
    /// Hangs from its top edge, 14 above the given line, so that feet placed on the line stand a
    /// little inside the ground.
    /// </summary>
    private static Image Sol(float y) => new("ui/sol-vignette") { Size = new(format.X, 70), Pivot = Align.Top, Y = y + 14 };

    private static Image Fruit(int num, float x, float y, float taille, bool versLaGauche = false) =>
        Figure(HelperImagesFruits.GetSpriteCarteFruit(num), x, y, taille, versLaGauche);

    private static Image Figure(string dessin, float x, float y, float taille, bool versLaGauche = false)
    {
        // With the pivot near the bottom edge, the position is that of the feet. A negative x
        // scale mirrors the picture, so a closure that sets Scale to a positive number turns the
        // figure back to the right.
        var figure = new Image(dessin) { Pivot = new(0.5f, 0.05f), Position = new(x, y), Scale = new(versLaGauche ? -1 : 1, 1) };
        // Makes the height equal to taille and keeps the proportions: a picture of 200 by 400 with
        // taille 100 becomes 50 by 100.
        figure.Size = figure.NaturalSize * taille / figure.NaturalSize.Y;
        return figure;
    }

    private static void Marcher(Element figure, float t, float x, float y)
    {
        // The absolute value gives two hops of height 7 for each full sway of the rotation below,
        // one about every 0.35 s.
        figure.Position = new(x, y + 7 * MathF.Abs(MathF.Sin(t * 9)));
        figure.Rotation = 4 * MathF.Sin(t * 9);
    }

    /// <summary>How far a move is that lasts from one moment to another, from 0 to 1.</summary>
    private static float Part(float t, float debut, float fin) => Ease.InOutSine[Math.Clamp((t - debut) / (fin - debut), 0, 1)];

    private sealed class Boucle(float periode, Action<float> poser) : Component
    {
        private float temps;

        /// <summary>
        /// Poses the figures before the first update, so they are not seen at the places they were
        /// built with.
        /// </summary>
        protected override void OnCreate() => poser(0);

        /// <summary>
        /// The sum keeps growing and only the wrapped value is handed on: 7.5 s with a period of
        /// 3.6 gives 0.3.
        /// </summary>
        protected override void OnUpdate() => poser((temps += Time.Delta) % periode);
    }
}
