using Pellomar.Game.Match.Fight;
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Match.Looks;

/// <summary>A little clock over a fighter that is about to act. Colour and direction tell its side.</summary>
public sealed class ClockSpawn() : Pendule("ClockSpawn")
{
    private static readonly SKColor bleu = Palette.Moi, rouge = Palette.Lui;

    public void CallClock(float duree, bool player)
    {
        Couleur = player ? bleu : rouge;
        Lancer(duree, player ? 1 : -1);
    }

    protected override bool PeutSonner => GetAbove<Abs_IA>() is not { Initialized: false };
}

/// <summary>A little clock on a mushroom that is about to work.</summary>
public sealed class ClockSpell() : Pendule("ClockSpell")
{
    public void CallClock(float duree)
    {
        Couleur = Palette.Nectar;
        Lancer(duree, 1);
    }

    protected override float AvantDeRetrecir => 0.25f;
}

/// <summary>Fills up while its hand goes round once, then springs and vanishes. It is through a moment before the time is.</summary>
public abstract class Pendule : SceneObject
{
    private const float avance = 0.3f;

    private readonly Secteur secteur = new();
    private readonly Sprite aiguille = new("effets/horloge-aiguille") { Y = 0.22f };
    private readonly SceneObject axe;
    private readonly Sprite lueur = new("effets/halo") { Alpha = 0 };

    protected Pendule(string nom) : base(nom)
    {
        axe = new("axe") { aiguille };
        Add(new Sprite("effets/horloge-fond"));
        Add(secteur);
        Add(axe);
        Add(lueur);
    }

    /// <summary>Its size when nothing springs.</summary>
    public float Taille { get; init; } = 0.5f;

    protected SKColor Couleur { set => secteur.Tint = value; }

    protected virtual bool PeutSonner => true;

    /// <summary>Seconds for which it stays after it has sprung.</summary>
    protected virtual float AvantDeRetrecir => 0;

    /// <param name="sens">1 clockwise, -1 the other way.</param>
    protected void Lancer(float duree, int sens)
    {
        this.KillTweens();
        secteur.KillTweens();
        lueur.KillTweens();
        Active = true;
        Scale = new(Taille);
        Look.Alpha = 0;
        lueur.Alpha = 0;
        Tourner(0, sens);
        if (duree <= 0) return;

        this.FadeAllTo(1, 0.1f);
        secteur.Animate(static it => it.Part, (_, part) => Tourner(part, sens), 1, Math.Max(0, duree - avance)).Then(Sonner);
    }

    private void Tourner(float part, int sens)
    {
        secteur.Part = part;
        secteur.Sens = sens;
        axe.Rotation = -360 * part * sens;
    }

    private void Sonner()
    {
        if (!PeutSonner) return;

        lueur.Alpha = 0.5f;
        new Sequence(lueur).Add(lueur.FadeTo(0.95f, 0.075f)).Pause(0.1f).Add(lueur.FadeTo(0, 0.1f)).Start();
        new Sequence(this)
            .Add(this.ScaleTo(Taille * 1.75f, 0.085f)).Add(this.ScaleTo(Taille * 0.6f, 0.075f)).Add(this.ScaleTo(Taille * 1.22f, 0.085f))
            .Add(this.ScaleTo(Taille, 0.075f)).Call(Disparaitre).Start();
    }

    private void Disparaitre()
    {
        this.FadeAllTo(0, 0.15f).After(0.25f);
        this.ScaleTo(0, 0.175f).After(AvantDeRetrecir).Then(() => Active = false);
    }

    private sealed class Secteur() : Visual("secteur")
    {
        private static readonly SKRect disque = new(-0.46f, -0.46f, 0.46f, 0.46f);

        public float Part { get; set; }
        public int Sens { get; set; }

        protected override void Draw(Painter painter)
        {
            if (Part > 0) painter.Canvas.DrawArc(disque, -90, 360 * Part * Sens, true, painter.Paint(SKColors.White));
        }
    }
}
