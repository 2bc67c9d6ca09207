/*
 * Gives a machine of the rules its looks: Habiller finds an Allure by name and adds an EnginVu,
 * which hangs the drawing below the machine and then follows the calls of IEnginVu. There are two
 * layers. The figure is set anew in each late update by the Allure's motion, from the time alone,
 * while the body around it carries what lasts or is tweened: offset, size, tilt, climb and fades.
 * A lasting change made to the figure itself could be overwritten by the next frame.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Match.Looks;

/// <summary>What powers send over the field, as one sees it.</summary>
public sealed class EnginVu : Component, IEnginVu
{
    /// <param name="Bouger">Moves the parts: the figure, and seconds since it came.</param>
    /// <param name="Bas">How far below its place it is drawn: the floor above hides what flies too high.</param>
    private sealed record Allure(
        string Dessin,
        Action<SceneObject, float>? Bouger,
        float Taille = 1,
        int Plan = Plans.Tirs,
        float Bas = 0,
        Arme Arme = Arme.Aucune);

    /// <summary>
    /// Decides what Tirer does. Aucune and Faisceau fire nothing there: the beam is switched on and
    /// off through the method Faisceau.
    /// </summary>
    private enum Arme { Aucune, Dards, Fleches, Foudre, Faisceau }

    private const float degresParUnite = 75;

    private static readonly string[] anneaux = ["anneau-1", "anneau-2", "anneau-3", "anneau-4"];

    /// <summary>
    /// Names must match exactly. The motions are static and shared by all machines of a kind, so
    /// they may keep no state and work out everything from t. One that calls Buste or Partie needs
    /// a drawing with a "corps" part, since only that becomes a Marionnette; the others move the
    /// figure as a whole.
    /// </summary>
    private static readonly Dictionary<string, Allure> allures = new()
    {
        ["Helico"] = new("engins/helico", static (m, t) =>
        {
            Planer(m, t);
            // The width swings between 1 and -1, which looks like a rotor turning, seen from the
            // side, about six times a second.
            Partie(m, "helice").Scale = new(MathF.Cos(t * 38), 1);
            Partie(m, "helice-queue").Rotation = t * 900;
        }, 0.9f, Bas: 0.7f, Arme: Arme.Fleches),
        ["Chasseur"] = new("engins/avion", Voler, 0.95f, Bas: 0.5f, Arme: Arme.Dards),
        ["Bombardier"] = new("engins/bombardier", Voler, Bas: 0.5f),
        ["Ovni"] = new("engins/soucoupe", static (m, t) =>
        {
            Planer(m, t);
            m.Rotation = 4 * MathF.Sin(t * 2.4f);
            ((Visual)Partie(m, "feux")).Alpha = MathF.Sin(t * 14) > 0 ? 1 : 0.55f;
        }, Bas: 0.5f, Arme: Arme.Faisceau),
        ["Zeus"] = new("engins/orage", static (m, t) =>
        {
            Planer(m, t);
            // The negative width mirrors the drawing. Both factors grow and shrink together by 3%,
            // from 0.97 to 1.03 in size, so the cloud breathes without changing shape.
            m.Scale = new(-1 - 0.03f * MathF.Sin(t * 3), 1 + 0.03f * MathF.Sin(t * 3));
            ((Visual)Partie(m, "eclairs")).Alpha = MathF.Sin(t * 9) > 0.2f ? 1 : 0;
        }, Bas: 0.6f, Arme: Arme.Foudre),
        ["Buche"] = new("engins/buche", Bouger: null, 0.8f, 60),
        ["Tornade"] = new("engins/tornade", static (m, t) =>
        {
            // Adding i shifts each ring by one radian, so the swelling runs through the funnel as
            // a wave instead of all at once.
            for (var i = 1; i <= 4; i++) Partie(m, anneaux[i - 1]).Scale = new(1 + 0.08f * MathF.Sin(t * 9 + i), 1);
            Partie(m, "feuilles").Scale = new(MathF.Cos(t * 7), 1);
            Buste(m).Rotation = 5 * MathF.Sin(t * 5);
        }, 1.1f, 60),
        ["Mineur"] = new(
            "champis/19",
            static (m, t) => (m.Y, m.Rotation) = (0.35f + 0.12f * MathF.Abs(MathF.Sin(t * 9)), 7 * MathF.Sin(t * 9)),
            0.5f,
            60),
        ["Vortex"] = new("engins/vortex", static (m, t) => Buste(m).Rotation = -t * 220, 0.9f, -50),
        ["Prout"] = new(
            "effets/nuage-poison", static (m, t) => m.Scale = new(1 + 0.06f * MathF.Sin(t * 5), 1 + 0.06f * MathF.Cos(t * 5)), 0.7f),
        ["Boomerang"] = new("tirs/boomerang", static (m, t) => m.Rotation = -t * 900),
    };

    private readonly Allure allure;
    private readonly SceneObject figure;
    private readonly SceneObject corps;
    private Sprite? faisceau;
    private float temps;
    private bool monte;

    private EnginVu(Allure allure)
    {
        this.allure = allure;
        // Drawings cut into parts become a puppet, single pictures a plain sprite, which has no
        // shadow and no parts to find.
        figure = Pictures.Parts(allure.Dessin).Contains("corps") ? new Marionnette(allure.Dessin) : new Sprite(allure.Dessin);
        corps = new("corps") { Y = -allure.Bas, Scale = new(allure.Taille), Contents = { figure } };
    }

    private Passage Engin => Get<Passage>()!;

    private SceneObject? Ombre => (figure as Marionnette)?.Ombre;

    public static void Habiller(SceneObject engin, string nom)
    {
        if (allures.TryGetValue(nom, out var allure)) engin.Add(new EnginVu(allure));
    }

    protected override void OnCreate()
    {
        // Hidden until OnStart, or it could be seen for a moment at a place that is not yet its
        // own.
        Owner.IsCulled = true;
        Owner.Add(new SortGroup { Order = allure.Plan });
        Owner.Add(corps);
        if (Engin is Abs_Invocations) Marquer();
        // The log comes without a shadow until MontrerOmbre is called.
        if (Engin is Buche) Ombre?.Active = false;
        if (allure.Arme == Arme.Fleches) corps.Rotation = -12;
        if (allure.Arme != Arme.Faisceau) return;

        // Order -1 draws the beam behind the machine. The field stays null for the other weapons,
        // and Faisceau relies on that to ignore them.
        Owner.Add(faisceau = new("engins/faisceau") { Y = -1, Scale = new(0.9f, 0.82f), Order = -1, Active = false });
        ((Visual)Partie(figure, "feux")).Tint = Engin.side ? Palette.Moi : Palette.Lui;
    }

    // Only now is it in its place.
    protected override void OnStart() => Owner.IsCulled = false;

    public void Tirer()
    {
        switch (allure.Arme)
        {
            case Arme.Dards: Lacher(ProjectileChasseur.Creer(), bouche: new(0.2f, -0.5f)); break;
            case Arme.Fleches: Lacher(ProjectileHelico.Creer(Engin.side), bouche: new(0.9f, -0.5f)); break;
            case Arme.Foudre: Gronder(); break;
        }
    }

    public void Faisceau(bool allume)
    {
        if (faisceau is null) return;

        faisceau.Tint = Engin.side ? SKColors.White : Palette.RoseClair;
        faisceau.Active = allume;
    }

    /// <summary>The machine levels out as it climbs.</summary>
    public void Monter(float hauteur)
    {
        // Only the first climb starts the tween, as Monter may be called again and again; the
        // height adds up with each call. It matters for the helicopter, which starts tilted by -12
        // degrees.
        if (!monte) corps.RotateTo(0, 1.5f, Ease.OutQuad);
        monte = true;
        corps.Y += hauteur;
    }

    /// <summary>
    /// A positive speed turns clockwise: 2 gives -150. Each call adds another RotateEver, and the
    /// figure must be a puppet.
    /// </summary>
    public void Tourner(float vitesse) => Buste(figure).Add(new RotateEver { AxeRotation = new(0, 0, -vitesse * degresParUnite) });

    public void MontrerOmbre() => Ombre?.Active = true;

    public void Fondre(float alpha, float duree, float? depuis = null)
    {
        // Stops an earlier fade, which would pull against the new one, but also a levelling still
        // under way.
        corps.KillTweens();
        if (depuis is { } debut) corps.Look.Alpha = debut;
        corps.FadeAllTo(alpha, duree);
    }

    protected override void OnLateUpdate()
    {
        temps += Time.Delta;
        allure.Bouger?.Invoke(figure, temps);
    }

    /// <summary>What flies over a floor shows whose it is, as fighters do.</summary>
    private void Marquer() => corps.Add(new Sprite(FruitVu.Marque(Engin.side)) { Position = new(-1, 0.65f), Order = 100 });

    private void Lacher(SceneObject tir, Vector2 bouche)
    {
        // The shot belongs to the machine's parent, so it does not move along with the machine.
        // Its place is set after that, from a point in the body's own measure, so size, tilt and
        // climb count: at size 0.9 the helicopter's (0.9, -0.5) becomes (0.81, -0.45) before the
        // tilt.
        Owner.Parent!.Add(tir);
        tir.WorldPosition = corps.ToWorld(bouche);
    }

    private void Gronder()
    {
        // A tween left from the last thunder would fight the squash. The body jumps to 1.2 by 0.85
        // of its size and springs back in 0.3 s.
        corps.KillTweens();
        corps.Scale = new Vector2(1.2f, 0.85f) * allure.Taille;
        corps.ScaleTo(allure.Taille, 0.3f, Ease.OutBack);
    }

    private static void Planer(SceneObject m, float t) => m.Y = 0.08f * MathF.Sin(t * 3);

    private static void Voler(SceneObject m, float t)
    {
        Planer(m, t);
        m.Rotation = 2.5f * MathF.Sin(t * 2);
        Partie(m, "helice").Scale = new(1, MathF.Cos(t * 38));
    }

    private static SceneObject Buste(SceneObject m) => ((Marionnette)m).Buste;

    /// <summary>
    /// The name must exist in the drawing, as the result is used without a check for null.
    /// </summary>
    private static SceneObject Partie(SceneObject m, string nom) => Buste(m).Find(nom)!;
}
