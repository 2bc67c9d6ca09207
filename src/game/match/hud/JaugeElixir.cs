/*
 * Draws a nectar gauge and keeps it in step with a JaugeNectar. Creer builds the layers and puts
 * the component among them; after that OnUpdate reads the gauge on each update, with no events
 * involved. The pale bar and the state icons follow the gauge directly, while the solid bar and
 * the number change only when the whole count differs from vu, the last count shown.
 */
using System.Globalization;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>One side's nectar: whole units in a bar, and over them, paler, the one that is on its way.</summary>
public sealed class JaugeElixir : Component
{
    /// <summary>
    /// Made once and shared by all gauges, so a change of count builds no new string. The + 1 gives
    /// the maximum itself an entry.
    /// </summary>
    private static readonly string[] nombres =
        [.. Enumerable.Range(0, JaugeNectar._maxElixir + 1).Select(n => n.ToString(CultureInfo.InvariantCulture))];

    /// <summary>
    /// Stands for nothing shown yet: it differs from any real count, so the first update always
    /// draws.
    /// </summary>
    private int vu = -1;

    public required JaugeNectar Jauge { get; init; }
    public required Image Barre { get; init; }
    public required Image Fantome { get; init; }
    public required SceneObject Goutte { get; init; }
    public required Label Nombre { get; init; }
    public required SceneObject Boost { get; init; }
    public required SceneObject Gel { get; init; }
    public required SceneObject Lueur { get; init; }

    public static Element Creer(JaugeNectar jauge, float largeur, float hauteur)
    {
        const float bord = 7;
        var fantome = new Image("ui/nectar-barre", "fantome") { Fill = Fill.Sliced, Alpha = 0.45f };
        var barre = new Image("ui/nectar-barre", "barre") { Fill = Fill.Sliced };
        var lueur = new Image("ui/nectar-barre", "lueur") { Fill = Fill.Sliced, Tint = Palette.OrClair };
        var verre = new Element("verre");
        // Lines stand only between units, at i / maximum, with none at the two ends. The cast
        // matters: in whole numbers each of these divisions would give 0.
        for (var i = 1; i < JaugeNectar._maxElixir; i++)
            verre.Add(new Image("ui/nectar-trait", "trait")
            {
                Anchors = new Vector2(i / (float)JaugeNectar._maxElixir, 0.5f),
                Size = new(6, hauteur - 2 * bord),
            });

        var nombre = new Label("", hauteur * 0.95f, "nombre") { Position = new(0, -hauteur * 0.14f) };
        var goutte = new Image("ui/nectar-goutte", "goutte")
        {
            Size = new(hauteur * 1.6f, hauteur * 1.81f),
            Anchors = Align.Left,
            Position = new(-hauteur * 0.45f, hauteur * 0.18f),
            Contents = { nombre },
        };
        var boost = new Image("effets/etat-enrage", "boost")
        {
            Size = new(hauteur),
            Anchors = Align.Right,
            Position = new(-hauteur * 0.3f, hauteur * 0.3f),
        };
        var gel = new Image("effets/etat-gele", "gel")
        {
            Size = new(hauteur),
            Anchors = Align.Right,
            Position = new(-hauteur * 0.3f, hauteur * 0.3f),
        };
        return new Image("ui/nectar-barre-fond", "nectar")
        {
            Fill = Fill.Sliced,
            Size = new(largeur, hauteur),
            Contents =
            {
                fantome.FillParent(bord, bord, bord, bord), barre.FillParent(bord, bord, bord, bord),
                lueur.FillParent(bord, bord, bord, bord),
                verre.FillParent(bord, bord, bord, bord), boost, gel, goutte,
                new JaugeElixir
                {
                    Jauge = jauge,
                    Barre = barre,
                    Fantome = fantome,
                    Goutte = goutte,
                    Nombre = nombre,
                    Boost = boost,
                    Gel = gel,
                    Lueur = lueur,
                },
            },
        };
    }

    protected override void OnUpdate()
    {
        // Capped at a full bar. While a unit is on its way this share runs ahead of the solid bar,
        // and the gap between them is the part already gained.
        Fantome.FillAmount = Math.Min(1, Jauge.GetElixirQuantite / JaugeNectar._maxElixir);
        Boost.Active = Jauge.NectarBoost;
        Gel.Active = Jauge.Frozen;
        Lueur.Active = Jauge.EstPleine;
        // The sine swings the glow between 0.10 and 0.60, a little under one full swing per second
        // of Time.Now.
        if (Lueur.Active) ((Visual)Lueur).Alpha = 0.35f + 0.25f * MathF.Sin(Time.Now * 6);
        // What stands above runs on every update; what follows runs only when the whole count has
        // changed.
        if (vu == Jauge.QuantityElixir) return;

        var premier = vu < 0;
        vu = Jauge.QuantityElixir;
        // Clamped because it serves as an index: a count outside 0 to the maximum would throw.
        Nombre.Text = nombres[Math.Clamp(vu, 0, JaugeNectar._maxElixir)];
        var part = vu / (float)JaugeNectar._maxElixir;
        // A sequence still running from the last change would go on writing FillAmount against the
        // new one.
        Barre.KillTweens();
        if (premier)
        {
            // The first count is set at once, so a gauge does not appear to fill up as the match
            // opens.
            Barre.FillAmount = part;
            return;
        }

        // For a share of 0.5 the bar goes to 0.5215, back to 0.4915 and then rests at 0.5, in 0.33
        // seconds altogether.
        Goutte.Sursauter(1.25f, duree: 0.07f);
        // A little too far, a little back.
        new Sequence(Barre).Add(Remplir(part + 0.0215f, 0.165f)).Add(Remplir(part - 0.0085f, 0.0975f)).Add(Remplir(part, 0.0675f)).Start();
    }

    /// <summary>
    /// The static lambdas capture nothing; the bar reaches them as an argument.
    /// </summary>
    private Tween Remplir(float part, float duree) =>
        Barre.Animate(static barre => barre.FillAmount, static (barre, valeur) => barre.FillAmount = valeur, part, duree);
}
