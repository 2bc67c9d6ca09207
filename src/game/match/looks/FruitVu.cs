using Pellomar.Game.Match.Fight;
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Match.Looks;

/// <summary>
/// A fighter as one sees it: its puppet on the ground, and what hovers over its head. A headless match has none, and no rule asks it.
/// </summary>
public partial class FruitVu : Component, IFruitVu
{
    private const float place = 0.5f, reculMax = 0.9f;

    /// <summary>From its middle to where it touches an enemy, in the units of its drawing.</summary>
    private const float devant = 0.9f;

    private static readonly SKColor bleu = Palette.Moi, rouge = Palette.Lui;

    private readonly SortGroup rang = new();

    /// <summary>Shows it larger than the rules measure it.</summary>
    private readonly SceneObject loupe = new("loupe");

    /// <summary>All that is seen of it.</summary>
    private readonly SceneObject figure = new("figure");
    private readonly Apparence apparence;
    private readonly string dessin;
    private readonly float foulee;
    private readonly float souffle = VisualRandom.Unit;
    private readonly Sprite socle = new("effets/socle") { Order = -2 };
    private Vector2 ombre;

    /// <summary>Seconds since the last blow taken.</summary>
    private float depuisCoup = 10;

    public FruitVu(string dessin, Apparence apparence, BarreDeVie? vie = null)
    {
        this.dessin = dessin;
        this.apparence = apparence;
        foulee = Gestuelle.Foulee(apparence.Carrure);
        Corps = new(dessin);
        ombre = Corps.Ombre?.Position ?? default;
        if (apparence.Pointage is { } pointage)
        {
            axe = pointage.Corps > 0 ? Corps.Suspendre() : null;
            tourelle = pointage.Partie is { } partie ? Corps.Articuler(partie) : null;
        }

        barre = vie ?? new(1.15f, 0.24f);
        tete = new("tete") { barre, jauge, marque, niveau, MesIcones, new SortGroup { Order = Plans.Barres, AmongAll = true } };
    }

    protected Abs_IA Ia { get; private set; } = null!;
    protected Marionnette Corps { get; }
    protected Animator? Anim { get; private set; }
    protected float Sens => Ia.Sens;
    private SceneObject Etage => MapController.getParent(Ia.FloorFruit);

    /// <summary>The middle of its body in the world.</summary>
    protected Vector2 Milieu => figure.ToWorld(new Vector2(0, Corps.Hauteur * 0.5f));
    private Vector2 Sommet => figure.ToWorld(new Vector2(0, Corps.Hauteur));

    /// <summary>How much larger it is drawn: the small ones most, so that each can be told at a glance.</summary>
    protected virtual float Grossissement => Math.Clamp(1.78f - 0.32f * Corps.Sommet * Ia.SizeFruit, 1.1f, 1.55f);

    /// <summary>Of its drawing in the world; the other side's is mirrored.</summary>
    private Vector2 Echelle => Owner.Scale * loupe.Scale;

    private float Altitude => Ia.isaerien ? Fruit_Volant.Altitude : Owner.Y - (decollage ?? Owner.Y);

    public int SortingOrderFruit { get => rang.Order; set => rang.Order = value; }

    protected override void OnCreate()
    {
        Owner.Add(rang);
        Owner.Add(loupe);
        loupe.Add(figure);
        figure.Add(socle);
        figure.Add(Corps);
        figure.Add(tete);
    }

    /// <summary>A new life begins.</summary>
    public virtual void Preparer(Abs_IA ia)
    {
        Ia = ia;
        Anim = Get<Animator>();
        Anim?.Puppet = Corps.Tout.Parent;
        Anim?.Phase = souffle;
        loupe.Scale = new(Grossissement);

        // The figure grows backwards: its front stays where it meets its enemies.
        loupe.X = apparence.Carrure == Carrure.Enracine ? 0 : (1 - Grossissement) * devant;
        socle.Tint = (ia._isLeft ? bleu : rouge).WithAlpha(140);

        // On the ground its mark says enough; a ring shows over which spot a flyer is.
        socle.Active = ia.isaerien;
        Corps.Look.Alpha = 1;
        Corps.Look.Flash = 0;
        socle.Alpha = 1;
        depuisCoup = 10;
        Corps.Position = default;
        Corps.Rotation = 0;
        Corps.Scale = Vector2.One;
        figure.KillTweens();
        // A cactus's post is behind the end of the lane, where a narrow screen would cut it in two.
        figure.X = ia is Units.Fruit_Cactus ? 0.8f / ia.SizeFruit : 0;
        figure.Scale = Vector2.One;
        OublierStatuts();
        OublierSignes();
        PreparerVie();
    }

    /// <summary>Its shape is there, but it does not act yet.</summary>
    public void EffectCantSpawn()
    {
        Corps.Look.Alpha = 0.5f;
        socle.Alpha = 0.4f;
    }

    public void EffectCanSpawn()
    {
        pale = apparence.NaitPale;
        Corps.Look.Alpha = pale ? 0.5f : 1;
        socle.Alpha = 1;
    }

    protected override void OnFirstPicture()
    {
        if (Ia is not null) PoserAuSol();
    }

    protected override void OnLateUpdate()
    {
        if (Ia is null) return;

        PrendreCorps();
        FairePlace();
        Marcher();
        Encaisser();
        Jubiler();
        AvancerEclat();
        AvancerVie();
        AvancerStatuts();
        PoserAuSol();
    }

    // Friends who fight on one spot stand in a row, or they would look like one.
    private void FairePlace()
    {
        if (Ia.IsTower || Ia is Units.Fruit_Cactus) return;

        var recul = 0f;
        foreach (var ami in ControllerCombat.Units(Ia._isLeft))
        {
            if (ami == Ia || ami.IsTower || ami.FloorFruit != Ia.FloorFruit || ami.isaerien != Ia.isaerien) continue;

            var avance = ami.DistanceParcourueX - Ia.DistanceParcourueX;
            if (avance is >= 0 and < place && (avance > 0 || ami.GetIDTemporaire < Ia.GetIDTemporaire)) recul += place - avance;
        }

        figure.X += (-Math.Min(recul, reculMax) - figure.X) * Math.Min(1, Time.Delta * 6);
    }

    // Feet keep to the ground: the walk goes by the way that is made, not by time.
    private void Marcher()
    {
        if (Anim is null || foulee <= 0) return;

        var tours = Anim.State == Gestes.Marche ? Ia.DistanceParcourueX / (foulee * Ia.SizeFruit * loupe.Scale.X) - Anim.Progress : 0;
        Anim.Phase = souffle + tours - MathF.Floor(souffle + tours);
    }

    // A blow throws the whole figure back, flattens it and lets it spring.
    private void Encaisser()
    {
        if (depuisCoup > 0.4f) return;

        depuisCoup += Time.Delta;
        var force = MathF.Exp(-9 * depuisCoup) * MathF.Cos(depuisCoup * 24);
        if (depuisCoup > 0.4f) force = 0;
        Corps.Position = new(-0.16f * force, 0);
        Corps.Rotation = 9 * force;
        Corps.Scale = new(1 + 0.1f * force, 1 - 0.13f * force);
    }

    // Those who are left alone on the field have won.
    private void Jubiler()
    {
        if (!Ia.IsIdlingForEnd || Ia.IsTower || ControllerCombat.Units(!Ia._isLeft).Count > 0) return;

        var saut = MathF.Abs(MathF.Sin((Time.Now + souffle) * 7));
        Corps.Position = new(0, 0.4f * saut);
        Corps.Scale = new(1.08f - 0.12f * saut, 0.9f + 0.16f * saut);
    }

    // Flyers, and those who take off, throw their shadow down on the lane.
    private void PoserAuSol()
    {
        if (Owner.Scale.Y <= 0.05f) return;

        var sol = Ia.isBeingAspired ? 0 : -Altitude / Echelle.Y;
        socle.Y = sol;
        if (Corps.Ombre is { } part) part.Position = ombre with { Y = sol + ombre.Y };
    }
}
