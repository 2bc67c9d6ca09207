using SkiaSharp;

namespace Pellomar.Game.Ui;

/// <summary>
/// How a button feels: it grows under the pointer, gives way into the shade when pressed, springs back, and beats to be noticed.
/// </summary>
public sealed class Ressort(Component bouton)
{
    private static readonly SKColor ombre = Palette.GrisLilas;

    private Motion? mouvement;
    private bool actif = true;
    private bool bat;

    /// <summary>The scale at rest; all others are shares of it.</summary>
    public Vector2 Repos { get; set; } = Vector2.One;

    public float Survol { get; set; } = 1.02f;

    public float Presse { get; set; } = 0.98f;

    /// <summary>While false it neither gives way nor beats.</summary>
    public bool Actif { get => actif; set => Changer(ref actif, value); }

    /// <summary>Beats while it is left alone.</summary>
    public bool Bat { get => bat; set => Changer(ref bat, value); }

    public void Survoler()
    {
        if (actif) Aller(Survol, 0.1f, Ease.OutCubic);
    }

    public void Presser()
    {
        if (!actif) return;

        Aller(Presse, 0.04f, Ease.OutQuad);
        bouton.Owner.Look.Tint = ombre;
    }

    public void Relacher()
    {
        bouton.Owner.Look.Tint = SKColors.White;
        if (actif && bat) Battre();
        else Aller(1, 0.25f, Ease.OutBackBy(3)).Then(() => mouvement = null);
    }

    /// <summary>At rest at once: for a button that disappears.</summary>
    public void Arreter()
    {
        if (mouvement is null) return;

        mouvement.Kill();
        mouvement = null;
        bouton.Owner.Scale = Repos;
        bouton.Owner.Look.Tint = SKColors.White;
    }

    private void Changer(ref bool champ, bool valeur)
    {
        if (champ == valeur) return;

        champ = valeur;
        if (bouton.Running && (bat || mouvement is not null)) Relacher();
    }

    private void Battre()
    {
        mouvement?.Kill();
        mouvement = new Sequence(bouton.Owner)
            .Add(bouton.Owner.ScaleTo(Repos, 0.2f, Ease.OutBack))
            .Add(bouton.Owner.ScaleTo(Repos * Survol, 0.2f, Ease.OutBack))
            .Start().Loop();
    }

    private Motion Aller(float taille, float duree, Ease ease)
    {
        mouvement?.Kill();
        return mouvement = bouton.Owner.ScaleTo(Repos * taille, duree, ease).Unscaled();
    }
}
