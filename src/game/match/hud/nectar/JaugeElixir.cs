/*
 * Draws one JaugeNectar as a bar with a number, signs and glows. Creer is the only way in: it
 * builds the elements and attaches the component, which then reads the gauge on every update. The
 * ghost strip follows the exact amount each frame, while the bar and the number move only when the
 * whole count differs from lastValue. DoGlowPampi and LueurCoutCarte are there for callers to use.
 */
using System.Globalization;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>One side's nectar: whole units in a bar, and over them, paler, the one that is on its way.</summary>
public sealed class JaugeElixir : Component
{
    /// <summary>
    /// A float on purpose: i / max and lastValue / max would be whole divisions with an int, giving
    /// 0 for everything below the maximum.
    /// </summary>
    private const float max = JaugeNectar._maxElixir;

    /// <summary>
    /// Made once, with each text at the index of its number, so that showing a count creates no new
    /// string.
    /// </summary>
    private static readonly string[] nombres =
        [.. Enumerable.Range(0, JaugeNectar._maxElixir + 1).Select(n => n.ToString(CultureInfo.InvariantCulture))];

    private readonly Image barre = Bande("barre");
    private readonly Image fantome = Bande("fantome");
    private readonly Image lueur = Bande("lueur");
    private readonly Image GlowPampi = new("effets/halo", "production") { Tint = Palette.OrPale, Alpha = 0 };
    private readonly Image goutte = new("ui/nectar-goutte", "goutte") { Anchors = Align.Left };
    private readonly Label nombre = new("", 30, "nombre");
    /// <summary>
    /// No count is negative once shown, so -1 marks a gauge that has not been drawn yet and makes
    /// the first update write the number.
    /// </summary>
    private int lastValue = -1;

    private JaugeElixir(JaugeNectar jauge, float hauteur)
    {
        Jauge = jauge;
        Signes = SignesDeJauge.Creer(jauge, Math.Max(26, hauteur * 0.85f));
    }

    public JaugeNectar Jauge { get; }

    public Element Signes { get; }

    /// <summary>Glows over as much of the bar as the chosen card costs.</summary>
    public Image LueurCoutCarte { get; } = Bande("cout");

    /// <summary>
    /// Numbers out of range get the nearest text instead of failing on the array: -1 reads "0".
    /// </summary>
    public static string Nombre(int nectar) => nombres[Math.Clamp(nectar, 0, JaugeNectar._maxElixir)];

    public static JaugeElixir Creer(JaugeNectar jauge, float largeur, float hauteur, bool avecGoutte = true)
    {
        var vue = new JaugeElixir(jauge, hauteur);
        // The glass is inset by this on every side. With hauteur 50 that is about 7.1, which
        // leaves 35.7 for the height of the strokes.
        var bord = hauteur / 7;
        var verre = new Element("verre") { vue.fantome, vue.barre, vue.lueur, vue.LueurCoutCarte }.FillParent(bord, bord, bord, bord);
        for (var i = 1; i < max; i++)
            verre.Add(new Image("", "trait")
            {
                Tint = Palette.Encre,
                Alpha = 0.6f,
                Anchors = new Vector2(i / max, 0.5f),
                Size = new(hauteur / 16, hauteur - 2 * bord),
            });
        verre.Add(vue.GlowPampi);

        vue.fantome.Alpha = 0.45f;
        vue.lueur.Look.Flash = 1;
        vue.LueurCoutCarte.Look.Flash = 1;
        vue.LueurCoutCarte.Alpha = 0.45f;
        vue.LueurCoutCarte.Active = false;
        vue.GlowPampi.Size = new(hauteur * 3);
        vue.Signes.Anchors = Align.Right;
        vue.Signes.Position = new(-hauteur * 0.9f, hauteur * 0.1f);
        vue.nombre.FontSize = hauteur * 0.9f;
        vue.nombre.Y = -hauteur * 0.14f;
        vue.goutte.Size = new(hauteur * 1.5f, hauteur * 1.7f);
        vue.goutte.Position = new(-hauteur * 0.45f, hauteur * 0.15f);
        vue.goutte.Active = avecGoutte;
        vue.goutte.Add(vue.nombre);

        var fond = new Image("ui/nectar-barre-fond", "nectar") { verre, vue.goutte, vue.Signes };
        fond.Fill = Fill.Sliced;
        fond.Size = new(largeur, hauteur);
        fond.IsOutOfReach = true;
        // Returns the component, not the element; callers place the whole bar through its Owner.
        return fond.With(vue);
    }

    /// <summary>The last unit was made by a fighter.</summary>
    public void DoGlowPampi()
    {
        // Without a whole unit there is none for the glow to sit on.
        if (Jauge.QuantityElixir < 1) return;

        GlowPampi.KillTweens();
        // Half a unit back is the middle of the last one: with 4 units the glow stands at 3.5 /
        // max.
        GlowPampi.Anchors = new Vector2((Jauge.QuantityElixir - 0.5f) / max, 0.5f);
        GlowPampi.Alpha = 0;
        new Sequence(GlowPampi).Add(GlowPampi.FadeTo(0.9f, 0.25f)).Pause(0.1f).Add(GlowPampi.FadeTo(0, 0.15f)).Start();
    }

    protected override void OnUpdate()
    {
        UpdateJaugeFantome();
        UpdateJaugeGlobale();
    }

    /// <summary>
    /// The ghost is set directly each frame, without a tween, and never beyond the full width.
    /// </summary>
    private void UpdateJaugeFantome() => fantome.FillAmount = Math.Min(1, Jauge.GetElixirQuantite / max);

    private void UpdateJaugeGlobale()
    {
        // A beginner is not to be hurried.
        lueur.Active = Jauge.EstPleine && !ModelJoueur.is_tuto;
        // Swings between 0.02 and 0.38, about once a second. It has to stay above the return
        // below, or the pulse would freeze while the count stands still.
        if (lueur.Active) lueur.Alpha = 0.2f + 0.18f * MathF.Sin(Time.Now * 6);
        if (lastValue == Jauge.QuantityElixir) return;

        var premier = lastValue < 0;
        lastValue = Jauge.QuantityElixir;
        nombre.Text = Nombre(lastValue);
        var part = lastValue / max;
        // Stops a swing still under way, about 0.33 s in all, which would otherwise pull the bar
        // towards the old count.
        barre.KillTweens();
        if (premier)
        {
            // The first value is simply put in place: a gauge that has just appeared has gained
            // nothing to celebrate.
            barre.FillAmount = part;
            return;
        }

        goutte.Sursauter(1.25f, duree: 0.07f);
        // The bar overshoots, swings back and settles.
        new Sequence(barre).Add(Remplir(part + 0.0215f, 0.165f)).Add(Remplir(part - 0.0085f, 0.0975f)).Add(Remplir(part, 0.0675f)).Start();
    }

    private static Image Bande(string nom) => new Image("ui/nectar-barre", nom) { Fill = Fill.Sliced }.FillParent();

    private Tween Remplir(float part, float duree) =>
        barre.Animate(static it => it.FillAmount, static (it, valeur) => it.FillAmount = valeur, part, duree);
}
