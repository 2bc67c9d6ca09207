/*
 * Draws a gauge as strips of equal size laid over each other. In each update the ghost follows the
 * running quantity directly, while the bar follows only whole units and swings to each new value.
 * The constructor makes the parts that depend on the gauge, and Create sizes, nests and attaches
 * them. LueurCoutCarte starts switched off and DoGlowPampi is not called here: both are for users
 * of the view.
 */
using System.Globalization;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>One side's nectar: whole units in a bar, and over them, paler, the one that is on its way.</summary>
public sealed class JaugeElixir : Component
{
    /// <summary>
    /// A float, so that i / max and lastValue / max are not cut down to whole numbers.
    /// </summary>
    private const float max = NectarGauge._maxElixir;

    /// <summary>
    /// Built once, with each number at its own index; the + 1 makes room for both 0 and the
    /// maximum.
    /// </summary>
    private static readonly string[] numbers =
        [.. Enumerable.Range(0, NectarGauge._maxElixir + 1).Select(n => n.ToString(CultureInfo.InvariantCulture))];

    private readonly Image bar = CreateStrip("bar");
    private readonly Image ghost = CreateStrip("ghost");
    private readonly Image glow = CreateStrip("glow");
    private readonly Image GlowPampi = new("effects/glow", "production") { Tint = Palette.PaleGold, Alpha = 0 };
    private readonly Image drop = new("ui/nectar-drop", "drop") { Anchors = Align.Left };
    private readonly Label number = new("", 30, "number");
    /// <summary>
    /// -1 means that no value has been shown yet.
    /// </summary>
    private int lastValue = -1;

    private JaugeElixir(NectarGauge gauge, float height)
    {
        Gauge = gauge;
        // Signs keep a size of at least 26: a height of 24 would give only 20.4, while 40 gives
        // 34.
        Signs = GaugeSigns.Create(gauge, Math.Max(26, height * 0.85f));
    }

    public NectarGauge Gauge { get; }

    public Element Signs { get; }

    /// <summary>Glows over as much of the bar as the chosen card costs.</summary>
    public Image LueurCoutCarte { get; } = CreateStrip("cost");

    /// <summary>
    /// Values out of range show the nearest end, so -1 reads "0" and the index stays within the
    /// table.
    /// </summary>
    public static string Number(int nectar) => numbers[Math.Clamp(nectar, 0, NectarGauge._maxElixir)];

    public static JaugeElixir Create(NectarGauge gauge, float width, float height, bool hasDrop = true)
    {
        var view = new JaugeElixir(gauge, height);
        var edge = height / 7;
        // The ghost lies beneath the bar, so it shows only where it reaches past the whole units.
        var glass = new Element("glass") { view.ghost, view.bar, view.glow, view.LueurCoutCarte }.FillParent(edge, edge, edge, edge);
        // Lines stand between units and not at the ends: ten units would need nine.
        for (var i = 1; i < max; i++)
            glass.Add(new Image("", "line")
            {
                Tint = Palette.Ink,
                Alpha = 0.6f,
                Anchors = new Vector2(i / max, 0.5f),
                Size = new(height / 16, height - 2 * edge),
            });
        // Added after the lines, so that it shines over them.
        glass.Add(view.GlowPampi);

        view.ghost.Alpha = 0.45f;
        view.glow.Look.Flash = 1;
        view.LueurCoutCarte.Look.Flash = 1;
        view.LueurCoutCarte.Alpha = 0.45f;
        view.LueurCoutCarte.Active = false;
        view.GlowPampi.Size = new(height * 3);
        view.Signs.Anchors = Align.Right;
        view.Signs.Position = new(-height * 0.9f, height * 0.1f);
        view.number.FontSize = height * 0.9f;
        view.number.Y = -height * 0.14f;
        view.drop.Size = new(height * 1.5f, height * 1.7f);
        view.drop.Position = new(-height * 0.45f, height * 0.15f);
        view.drop.Active = hasDrop;
        view.drop.Add(view.number);

        var background = new Image("ui/nectar-bar-background", "nectar") { glass, view.drop, view.Signs };
        background.Fill = Fill.Sliced;
        background.Size = new(width, height);
        background.IgnoresPointer = true;
        return background.Attach(view);
    }

    /// <summary>Lets the last unit glow: a fighter has made it.</summary>
    public void DoGlowPampi()
    {
        // Without a whole unit there is none to light up, and the anchor below would fall left of
        // the bar.
        if (Gauge.QuantityElixir < 1) return;

        GlowPampi.KillTweens();
        // The middle of the last unit: for 4 units of 10 it is 3.5 / 10 = 0.35 of the width.
        GlowPampi.Anchors = new Vector2((Gauge.QuantityElixir - 0.5f) / max, 0.5f);
        GlowPampi.Alpha = 0;
        new Sequence(GlowPampi).Add(GlowPampi.FadeTo(0.9f, 0.25f)).Pause(0.1f).Add(GlowPampi.FadeTo(0, 0.15f)).Start();
    }

    protected override void OnUpdate()
    {
        UpdateJaugeFantome();
        UpdateJaugeGlobale();
    }

    /// <summary>
    /// Capped at 1, so a quantity above the maximum does not overfill the strip.
    /// </summary>
    private void UpdateJaugeFantome() => ghost.FillAmount = Math.Min(1, Gauge.GetElixirQuantite / max);

    private void UpdateJaugeGlobale()
    {
        // A beginner is not to be hurried.
        glow.Active = Gauge.IsFull && !ModelJoueur.is_tuto;
        // Pulses between 0.02 and 0.38, about once a second, and so never goes below 0.
        if (glow.Active) glow.Alpha = 0.2f + 0.18f * MathF.Sin(Time.Now * 6);
        if (lastValue == Gauge.QuantityElixir) return;

        // The first reading is set directly: a gauge that has just appeared neither jolts nor
        // swings up from nothing.
        var first = lastValue < 0;
        lastValue = Gauge.QuantityElixir;
        number.Text = Number(lastValue);
        var fraction = lastValue / max;
        // A swing still under way would go on pulling the bar to the old value.
        bar.KillTweens();
        if (first)
        {
            bar.FillAmount = fraction;
            return;
        }

        // Spending jolts the drop as well as gaining does.
        drop.Jolt(1.25f, duration: 0.07f);
        // The bar overshoots, swings back and settles.
        new Sequence(bar).Add(FillTo(fraction + 0.0215f, 0.165f)).Add(FillTo(fraction - 0.0085f, 0.0975f)).Add(FillTo(fraction, 0.0675f)).Start();
    }

    private static Image CreateStrip(string name) => new Image("ui/nectar-bar", name) { Fill = Fill.Sliced }.FillParent();

    /// <summary>
    /// One leg of the swing. For a fraction of 0.5 the legs aim at 0.5215, 0.4915 and 0.5, and take
    /// 0.33 seconds together.
    /// </summary>
    private Tween FillTo(float fraction, float duration) =>
        bar.Animate(static it => it.FillAmount, static (it, value) => it.FillAmount = value, fraction, duration);
}
