using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Ui;
using SkiaSharp;
using static Pellomar.Engine.Channel;

namespace Pellomar.Game.Match.Looks;

/// <summary>A tower as one sees it: it rolls in, aims, and comes down with its queen.</summary>
public sealed class TourVue : FruitVu, ITourVue
{
    private const float rayonRoue = 0.26f;

    private readonly SceneObject? visee;
    private readonly List<SceneObject> roues = [];
    private readonly string couleur;
    private Sprite? soin;
    private float dernierX = float.NaN;
    private float roule;

    public TourVue(int num, bool isleft)
        : base($"tours/{num}{(isleft ? "" : "-rouge")}", new(Carrure.Enracine, Looks.Coup.Tirer, Palette.GrisLilas), largeurVie: 1.9f)
    {
        couleur = isleft ? "bleue" : "rouge";
        foreach (var nom in new[] { "roue-avant", "roue-arriere" })
            if (Corps.Tout.Find(nom) is { } roue) roues.Add(roue);

        // The weapon aims with its holder; its clip lets it kick back.
        if (Corps.Buste.Find("arme") is not { } arme) return;

        visee = new("visee") { Position = arme.Position };
        Corps.Buste.Add(visee);
        arme.SetParent(visee, keepWorld: false);
        arme.Position = default;
    }

    public static void Animer(IReadOnlyDictionary<string, Clip> clips)
    {
        clips[Gestes.Repos].Add(new("", 1)
        {
            { "tout/buste/drapeau", Turn, (0, -4), (0.25f, 6), (0.5f, -4), (0.75f, 6), (1, -4) },
            { "tout/buste/drapeau", ScaleX, (0, 1), (0.25f, 0.85f), (0.5f, 1), (0.75f, 0.85f), (1, 1) },
            { "tout/buste/reine", Y, (0, 0), (0.5f, 0.05f), (1, 0) },
            { "tout/buste/reine", Turn, (0, -3), (0.5f, 3), (1, -3) },
        });
        clips[Gestes.Frappe].Add(new("", 1)
        {
            { "tout/buste/visee/arme", X, (0, 0), (0.4f, 0.06f), (0.5f, 0.06f), (0.58f, -0.22f), (1, 0) },
            { "tout/buste/reine", Y, (0, 0), (0.45f, -0.05f), (0.58f, 0.16f), (1, 0) },
            { "tout/buste/reine", ScaleY, (0, 1), (0.45f, 0.92f), (0.58f, 1.08f), (1, 1) },
            { "tout/buste", ScaleX, (0, 1), (0.55f, 0.98f), (0.65f, 1.02f), (1, 1) },
        });
    }

    public override void Preparer(Abs_IA ia)
    {
        base.Preparer(ia);
        dernierX = float.NaN;
        Corps.Active = true;
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (Ia is null) return;

        var x = Owner.WorldPosition.X;
        if (!float.IsNaN(dernierX) && Math.Abs(x - dernierX) is > 0 and < 1) Rouler(Math.Abs(x - dernierX));
        dernierX = x;
    }

    private void Rouler(float chemin)
    {
        foreach (var roue in roues) roue.Rotation -= chemin / (rayonRoue * Math.Abs(Owner.Scale.Y)) * (180 / MathF.PI);
        Corps.Tout.Rotation = 0.8f * MathF.Sin(Owner.WorldPosition.X * 9);
        roule += chemin;
        if (roule < 0.35f) return;

        roule = 0;
        Effets.Poussiere.Jouer(Owner.Parent!.Parent!, Owner.WorldPosition + new Vector2(-Sens * 0.9f, 0.1f), 1, null, null, Sens < 0);
    }

    /// <summary>Her queen cheers her on, and cries over her.</summary>
    public void CallAnnonce(bool arrive) => Emoji_gestion.AppelEmote(Ia._isLeft, arrive ? Emotes.Pompom : Emotes.Pleure);

    /// <summary>Its weapon follows a point of the world.</summary>
    public void Pointer(Vector2 cible)
    {
        if (visee is null) return;

        var vers = visee.Parent!.ToLocal(cible) - visee.Position;
        visee.Rotation += (Math.Clamp(MathF.Atan2(vers.Y, vers.X) * (180 / MathF.PI), -50, 50) - visee.Rotation) * Math.Min(
            1, Time.Delta * 12);
    }

    /// <summary>The rainbow goes along with both.</summary>
    public void RayonDeSoin(Abs_IA? cible)
    {
        if (soin is not null) soin.Active = cible is not null;
        if (cible is null) return;

        if (soin is null) Owner.Add(soin = new Sprite("effets/rayon-arc-en-ciel") { Order = 200 });
        var (de, vers) = (new Vector2(0.6f, 3), Owner.ToLocal(cible.Owner.WorldPosition + new Vector2(0, 0.6f)));
        soin.Position = (de + vers) / 2;
        soin.Rotation = Abs_Projectile.Cap(de, vers);
        soin.Scale = new(Vector2.Distance(de, vers) / 3, 1 + 0.15f * MathF.Sin(Time.Now * 20));
    }

    /// <summary>It shakes, bursts and sinks into its ruins; the queen jumps out, crying.</summary>
    public override void Eclater()
    {
        var (etage, place, taille) = (Owner.Parent!.Parent!, Owner.WorldPosition, Math.Abs(Owner.Scale.Y));
        Corps.Shake(new(0.09f, 0.03f), 0.3f, 40, fadeOut: false);
        Luire(SKColors.White, 0.3f, 0.7f);
        Run(Tomber(etage, place, taille));
    }

    private IEnumerator<Wait> Tomber(SceneObject etage, Vector2 place, float taille)
    {
        yield return Wait.For(0.28f);
        Effets.Explosion.Jouer(etage, place + new Vector2(0, 1.3f), taille * 1.6f);
        Effets.Onde.Jouer(etage, place, 1.4f);
        Effets.Ruine.Jouer(etage, place, taille, null, null, Sens < 0);
        Effets.Reine.Jouer(etage, place + new Vector2(0, 2), taille, null, $"duel/reine-{couleur}-triste", Sens < 0);
        Corps.Active = false;
    }

    /// <summary>The other queen rejoices.</summary>
    public void LancerEtoile(int laquelle)
    {
        PartieView.LanceLetoile(laquelle, Owner.WorldPosition + new Vector2(0, 1));
        Emoji_gestion.AppelEmote(!Ia._isLeft, Emotes.Pompom);
    }
}
