/*
 * Shows a tower on top of what FruitVu provides: rolling wheels, a turning weapon, a life plate, a
 * healing ray and the tower's fall. The constructor finds the moving parts by name in the body;
 * Preparer then ties the view to a fighter, and OnLateUpdate refreshes the plate and the wheels
 * from it. Pointer and RayonDeSoin are driven from outside. In the fall, killfruit and Detroner
 * both use Ejecter to put a free figure on the floor, and DisableTour hides body and plate.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Ui;
using SkiaSharp;
using static Pellomar.Engine.Channel;

namespace Pellomar.Game.Match.Looks;

/// <summary>A tower as one sees it: it rolls in, aims, shows its life, and comes down.</summary>
public sealed class TourVue : FruitVu, ITourVue
{
    /// <summary>
    /// For a tower of scale 1; Rouler multiplies it by the owner's scale.
    /// </summary>
    private const float rayonRoue = 0.26f;

    private readonly SceneObject? visee;
    private readonly List<SceneObject> roues = [];
    private readonly string couleur;
    private readonly PlaqueDeTour plaque = new();

    /// <summary>The figure on top: a banana, a pear, and at last the queen.</summary>
    private readonly Sprite monKing;
    private RayonRainbow? soin;
    /// <summary>
    /// NaN means that no position is known yet, so the first frame after Preparer rolls nothing.
    /// </summary>
    private float dernierX = float.NaN;
    /// <summary>
    /// The way rolled since the last puff of dust.
    /// </summary>
    private float roule;

    public TourVue(int num, bool isleft)
        : base($"tours/{num}{(isleft ? "" : "-rouge")}", new(Carrure.Enracine, Looks.Coup.Tirer, Palette.GrisLilas), PlaqueDeTour.Barre())
    {
        couleur = isleft ? "bleue" : "rouge";
        // This part must exist, since the figure is used later without a check; wheels and weapon
        // may be missing.
        monKing = (Sprite)Corps.Buste.Find("vigie")!;
        foreach (var nom in new[] { "roue-avant", "roue-arriere" })
            if (Corps.Tout.Find(nom) is { } roue) roues.Add(roue);

        // The weapon aims with its holder; its clip lets it kick back.
        if (Corps.Buste.Find("arme") is not { } arme) return;

        // The pivot takes the weapon's place and the weapon sits at its origin. Pointer turns the
        // pivot while the clip moves the weapon inside it, so the kick follows the aim. The clip
        // in Animer reaches the weapon by this very path, so the names must agree.
        visee = new("visee") { Position = arme.Position };
        Corps.Buste.Add(visee);
        arme.SetParent(visee, keepWorld: false);
        arme.Position = default;
    }

    private SceneObject Sol => MapController.getParent(Ia.FloorFruit);
    private float Taille => Ia.SizeFruit * Grossissement;

    protected override float Grossissement => 1.08f;

    /// <summary>On the floor's edge, where nothing covers it: flyers crowd around its roof, and a low screen has no sky above it.</summary>
    protected override float HauteurDeBarre => -1.07f;

    public static void Animer(IReadOnlyDictionary<string, Clip> clips)
    {
        // Each track ends on the value it starts with, so the clip can repeat without a jump.
        clips[Gestes.Repos].Add(new("", 1)
        {
            { "tout/buste/drapeau", Turn, (0, -4), (0.25f, 6), (0.5f, -4), (0.75f, 6), (1, -4) },
            { "tout/buste/drapeau", ScaleX, (0, 1), (0.25f, 0.85f), (0.5f, 1), (0.75f, 0.85f), (1, 1) },
            { "tout/buste/vigie", Y, (0, 0), (0.5f, 0.05f), (1, 0) },
            { "tout/buste/vigie", Turn, (0, -3), (0.5f, 3), (1, -3) },
        });
        // The weapon's kick and the figure's hop both peak at 0.58; change them together.
        clips[Gestes.Frappe].Add(new("", 1)
        {
            { "tout/buste/visee/arme", X, (0, 0), (0.4f, 0.06f), (0.5f, 0.06f), (0.58f, -0.22f), (1, 0) },
            { "tout/buste/vigie", Y, (0, 0), (0.45f, -0.05f), (0.58f, 0.16f), (1, 0) },
            { "tout/buste/vigie", ScaleY, (0, 1), (0.45f, 0.92f), (0.58f, 1.08f), (1, 1) },
            { "tout/buste", ScaleX, (0, 1), (0.55f, 0.98f), (0.65f, 1.02f), (1, 1) },
        });
    }

    public override void Preparer(Abs_IA ia)
    {
        base.Preparer(ia);
        dernierX = float.NaN;
        Corps.Active = true;
        Owner.Add(plaque);
        plaque.Preparer(ia);
        // Dividing by the fighter's size keeps the plate equally large on all towers: size 2 with
        // Sens -1 gives a scale of (-0.5, 0.5).
        plaque.Scale = new Vector2(Sens, 1) / ia.SizeFruit;
        plaque.Y = HauteurDeBarre * Grossissement;
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (Ia is null) return;

        plaque.Montrer(Ia);
        var x = Owner.WorldPosition.X;
        // A step of 1 or more in one frame counts as being placed elsewhere, not as rolling.
        if (!float.IsNaN(dernierX) && Math.Abs(x - dernierX) is > 0 and < 1) Rouler(Math.Abs(x - dernierX));
        dernierX = x;
    }

    private void Rouler(float chemin)
    {
        // Arc length over radius, turned into degrees: 0.1 at scale 1 turns a wheel by about 22.
        foreach (var roue in roues) roue.Rotation -= chemin / (rayonRoue * Math.Abs(Owner.Scale.Y)) * (180 / MathF.PI);
        // The rocking depends on the place and not on time, so a tower that stands still does not
        // rock.
        Corps.Tout.Rotation = 0.8f * MathF.Sin(Owner.WorldPosition.X * 9);
        roule += chemin;
        if (roule < 0.35f) return;

        roule = 0;
        Effets.Poussiere.Jouer(Sol, Owner.WorldPosition + new Vector2(-Sens * 0.9f, 0.1f), miroir: Sens < 0);
    }

    public void Pointer(Vector2? cible)
    {
        if (visee is null) return;

        // Worked out in the space of the pivot's parent, where its rotation applies. Without a
        // target the weapon eases back to straight ahead.
        var vers = cible is { } point ? visee.Parent!.ToLocal(point) - visee.Position : Vector2.UnitX;
        var angle = Math.Clamp(Abs_Projectile.Cap(Vector2.Zero, vers), -50, 50);
        // Closes a share of the gap per call, a fifth at 60 frames a second; the cap at 1 keeps a
        // long frame from overshooting.
        visee.Rotation += (angle - visee.Rotation) * Math.Min(1, Time.Delta * 12);
    }

    public void RayonDeSoin(Abs_IA? cible)
    {
        soin?.Active = cible is not null;
        if (cible is null) return;

        if (soin is null) Owner.Add(soin = new());
        // The ray is a child of the owner, so both ends are turned into its space. The first
        // offset is added after that and the second before, in world units.
        soin.Tendre(
            Owner.ToLocal(monKing.WorldPosition) + new Vector2(0.55f, 0.45f),
            Owner.ToLocal(cible.Owner.WorldPosition + new Vector2(0, 1.3f)));
    }

    public void LancerEtoile(int laquelle) => PartieView.LanceLetoile(laquelle, Owner.WorldPosition + new Vector2(0, 1));

    public void killfruit()
    {
        var figure = Ejecter(monKing.Source, Taille);
        // Kept in locals because the callback runs over 1.6 seconds later and must not depend on
        // Ia then.
        var voie = Ia.FloorFruit;
        var taille = Taille;
        figure.RotateTo(-Sens * 32, 0.92f, Ease.InExpo).After(1);
        figure.MoveYTo(0, VisualRandom.Between(0.52f, 0.61f), Ease.InExpo).After(1.15f).Then(() =>
        {
            ControllerCombat.InstancieExplosionAtPos(figure.WorldPosition + new Vector2(0, 0.31f), Palette.Fraise, voie, 1.2f * taille);
            figure.Destroy();
        });
    }

    public void Detroner(float attente, float chute)
    {
        var Cadavre = Ejecter($"duel/reine-{couleur}-triste", 0.45f * Taille);
        Cadavre.Y += 0.5f;
        // Lands with its centre 0.75 above the floor, so the puff is placed that much lower; then
        // it rocks without end.
        Cadavre.MoveYTo(0.75f, chute, Ease.InExpo).After(attente).Then(() =>
        {
            ControllerCombat.PopunPouf(Cadavre.WorldPosition - new Vector2(0, 0.75f), 1.2f);
            Cadavre.Rotation = -4;
            Cadavre.RotateTo(4, 0.4f, Ease.InOutSine).Loop(backAndForth: true);
        });
    }

    /// <summary>The walls begin to shake, and the figure that stood on them moves on its own from now on.</summary>
    private Sprite Ejecter(string image, float taille)
    {
        var figure = new Sprite(image) { Scale = new(Sens * taille, taille), Order = Plans.Effets + 1 };
        // On the floor and not on the tower, so that neither the shaking nor the hiding of the
        // body touches it.
        Sol.Add(figure);
        figure.WorldPosition = monKing.WorldPosition;
        monKing.Active = false;
        Corps.Shake(new(0.09f, 0.03f), 0.3f, 40, fadeOut: false);
        DoTint(SKColors.White, 0.3f, 0.7f);
        return figure;
    }

    public override void Eclater() => Effets.Explosion.Jouer(Sol, Owner.WorldPosition + new Vector2(0, 1.3f), Taille * 1.6f);

    public void DisableTour()
    {
        Effets.Onde.Jouer(Sol, Owner.WorldPosition, 1.4f);
        Effets.Ruine.Jouer(Sol, Owner.WorldPosition, Taille, miroir: Sens < 0);
        Corps.Active = false;
        plaque.Active = false;
    }
}
