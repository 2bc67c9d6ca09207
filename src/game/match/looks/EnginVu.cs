using Pellomar.Game.Match.Fight;
using static Pellomar.Engine.Channel;

namespace Pellomar.Game.Match.Looks;

/// <summary>What powers send over the field, as one sees it.</summary>
public sealed class EnginVu : Component, IEnginVu
{
    /// <param name="Bouger">Moves the parts: the figure, seconds since it came, way since the last frame.</param>
    /// <param name="Bas">How far below its place it is drawn: the floor above hides what flies too high.</param>
    private sealed record Allure(
        string Dessin,
        Action<SceneObject, float, float> Bouger,
        float Taille = 1,
        int Plan = Plans.Tirs,
        float Bas = 0,
        Arme Arme = Arme.Aucune);

    private enum Arme { Aucune, Mitraille, Bombe, Faisceau }

    private static readonly string[] anneaux = ["anneau-1", "anneau-2", "anneau-3", "anneau-4"];

    private static readonly Dictionary<string, Allure> allures = new()
    {
        ["Helico"] = new("engins/helico", static (m, t, _) =>
        {
            Planer(m, t);
            Partie(m, "helice").Scale = new(MathF.Cos(t * 38), 1);
            Partie(m, "helice-queue").Rotation = t * 900;
        }, 0.9f, Bas: 0.7f, Arme: Arme.Mitraille),
        ["Chasseur"] = new("engins/avion", Voler, 0.95f, Bas: 0.5f, Arme: Arme.Mitraille),
        ["Bombardier"] = new("engins/bombardier", Voler, Bas: 0.5f, Arme: Arme.Bombe),
        ["Ovni"] = new("engins/soucoupe", static (m, t, _) =>
        {
            Planer(m, t);
            m.Rotation = 4 * MathF.Sin(t * 2.4f);
            ((Visual)Partie(m, "feux")).Alpha = MathF.Sin(t * 14) > 0 ? 1 : 0.55f;
        }, Bas: 0.5f, Arme: Arme.Faisceau),
        ["Zeus"] = new("engins/orage", static (m, t, _) =>
        {
            Planer(m, t);
            m.Scale = new(-1 - 0.03f * MathF.Sin(t * 3), 1 + 0.03f * MathF.Sin(t * 3));
            ((Visual)Partie(m, "eclairs")).Alpha = MathF.Sin(t * 9) > 0.2f ? 1 : 0;
        }, Bas: 0.6f),
        ["Buche"] = new("engins/buche", static (m, _, chemin) => Buste(m).Rotation -= chemin * 75, 0.8f, 60),
        ["Tornade"] = new("engins/tornade", static (m, t, _) =>
        {
            for (var i = 1; i <= 4; i++) Partie(m, anneaux[i - 1]).Scale = new(1 + 0.08f * MathF.Sin(t * 9 + i), 1);
            Partie(m, "feuilles").Scale = new(MathF.Cos(t * 7), 1);
            Buste(m).Rotation = 5 * MathF.Sin(t * 5);
        }, 1.1f, 60),
        ["Mineur"] = new(
            "champis/19",
            static (m, t, _) => (m.Y, m.Rotation) = (0.35f + 0.12f * MathF.Abs(MathF.Sin(t * 9)), 7 * MathF.Sin(t * 9)),
            0.5f,
            60),
        ["Vortex"] = new("engins/vortex", static (m, t, _) => Buste(m).Rotation = -t * 220, 0.9f, -50),
        ["Prout"] = new(
            "effets/nuage-poison", static (m, t, _) => m.Scale = new(1 + 0.06f * MathF.Sin(t * 5), 1 + 0.06f * MathF.Cos(t * 5)), 0.7f),
        ["Boomerang"] = new("tirs/boomerang", static (m, t, _) => m.Rotation = -t * 900),
    };

    /// <summary>From the gun to the ground.</summary>
    private static readonly Effet balle = new(0.3f)
    {
        Images = ["tirs/graine"],
        Geste = new("", 0.28f) { { "graine", X, (0, 0), (1, 1.6f) }, { "graine", Y, (0, 0), (1, -4.4f) }, { "graine", Turn, (0, -70) } },
    };

    private static readonly Effet bombe = new(0.62f)
    {
        Images = ["tirs/obus"],
        Geste = new("", 0.6f)
        {
            { "obus", X, (0, 0), (1, 1.5f) },
            { "obus", Y, (0, 0), (0.5f, -1.5f), (1, -4.5f) },
            { "obus", Turn, (0, 0), (1, -80) },
        },
    };

    private readonly Allure allure;
    private readonly SceneObject figure;
    private Sprite? faisceau;
    private float temps;
    private float dernierX = float.NaN;
    private float avantBalle;
    private bool tire;

    private EnginVu(Allure allure)
    {
        this.allure = allure;
        figure = Pictures.Parts(allure.Dessin).Contains("corps") ? new Marionnette(allure.Dessin) : new Sprite(allure.Dessin);
    }

    public static void Habiller(SceneObject engin, string nom)
    {
        if (allures.TryGetValue(nom, out var allure)) engin.Add(new EnginVu(allure));
    }

    protected override void OnCreate()
    {
        Owner.Add(new SortGroup { Order = allure.Plan });
        Owner.Add(new SceneObject("taille") { Y = -allure.Bas, Scale = new(allure.Taille), Contents = { figure } });
        if (allure.Arme == Arme.Faisceau)
            Owner.Add(faisceau = new("engins/faisceau") { Y = -1, Scale = new(0.9f, 0.82f), Order = -1, Active = false });
    }

    /// <summary>It strikes, or has stopped striking.</summary>
    public void Tirer(bool actif)
    {
        if (allure.Arme == Arme.Bombe && actif)
            bombe.Jouer(Owner.Parent!, Owner.WorldPosition - new Vector2(0, 0.9f), 1, miroir: Owner.Scale.X < 0);
        if (faisceau is not null) faisceau.Active = actif;
        tire = actif;
    }

    protected override void OnLateUpdate()
    {
        temps += Time.Delta;
        var x = Owner.X;
        allure.Bouger(figure, temps, float.IsNaN(dernierX) ? 0 : Math.Min(1, Math.Abs(x - dernierX)));
        dernierX = x;
        if (tire && allure.Arme == Arme.Mitraille) Mitrailler();
    }

    private void Mitrailler()
    {
        avantBalle -= Time.Delta;
        if (avantBalle > 0) return;

        avantBalle = 0.07f;
        var miroir = Owner.Scale.X < 0;
        balle.Jouer(Owner.Parent!, Owner.WorldPosition + new Vector2(miroir ? -0.9f : 0.9f, -1), 1, miroir: miroir);
        Effets.Impact.Jouer(
            Owner.Parent!,
            new(Owner.WorldPosition.X + (miroir ? -1 : 1) * Whim.Between(1.7f, 2.9f),
                Owner.Parent!.WorldPosition.Y + Whim.Between(0, 0.5f)),
            0.6f);
    }

    private static void Planer(SceneObject m, float t) => m.Y = 0.08f * MathF.Sin(t * 3);

    private static void Voler(SceneObject m, float t, float chemin)
    {
        Planer(m, t);
        m.Rotation = 2.5f * MathF.Sin(t * 2);
        Partie(m, "helice").Scale = new(1, MathF.Cos(t * 38));
    }

    private static SceneObject Buste(SceneObject m) => ((Marionnette)m).Buste;

    private static SceneObject Partie(SceneObject m, string nom) => Buste(m).Find(nom)!;
}
