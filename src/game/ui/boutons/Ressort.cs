using SkiaSharp;

namespace Pellomar.Game.Ui;

/// <summary>
/// How a button feels: it grows under the pointer, gives way into the shade when pressed, springs back, and beats to be noticed. A scale
/// or a tint that somebody else gives its object meanwhile is left alone.
/// </summary>
public sealed class Ressort(Component bouton)
{
    private static readonly SKColor ombre = Palette.GrisLilas;

    private Motion? mouvement;
    private (SKColor Avant, SKColor Pressee)? teinte;
    private bool bat;

    /// <summary>The scale at rest; all others are shares of it.</summary>
    public Vector2 Repos { get; set; } = Vector2.One;

    public float Survol { get; set; } = 1.02f;

    public float Presse { get; set; } = 0.98f;

    public Battement Battement { get; } = new();

    /// <summary>While false it neither gives way nor beats.</summary>
    public bool Actif
    {
        get;
        set
        {
            if (field == value) return;

            field = value;
            if (bouton.Running && (bat || mouvement is { IsDone: false })) Relacher();
        }
    } = true;

    private SceneObject Objet => bouton.Owner;

    public void Survoler()
    {
        if (Actif) Aller(Survol, 0.1f, Ease.OutCubic).Unscaled();
    }

    public void Presser()
    {
        if (!Actif) return;

        Aller(Presse, 0.04f, Ease.OutQuad).Unscaled();
        Eclaircir();
        var avant = Objet.Look.Tint;
        Objet.Look.Tint = new(Meler(avant.Red, ombre.Red), Meler(avant.Green, ombre.Green), Meler(avant.Blue, ombre.Blue), avant.Alpha);
        teinte = (avant, Objet.Look.Tint);
    }

    public void Relacher()
    {
        Eclaircir();
        if (Actif && bat && bouton.Running) Battre();
        else Aller(1, 0.25f, Ease.OutBackBy(3)).Unscaled();
    }

    /// <summary>Beats from now on, whenever it is there and left alone.</summary>
    public void StartVibre()
    {
        bat = true;
        Reprendre();
    }

    public void StopVibre()
    {
        bat = false;
        if (bouton.Running) Poser();
    }

    /// <summary>For a button that appears.</summary>
    public void Reprendre()
    {
        if (bat && bouton.Running) Relacher();
    }

    /// <summary>At the scale of rest, at once.</summary>
    public void Poser()
    {
        Interrompre();
        Objet.Scale = Repos;
        Reprendre();
    }

    /// <summary>For a button that disappears: what it has begun is undone.</summary>
    public void Arreter()
    {
        Eclaircir();
        if (bat || mouvement is { IsDone: false } || Objet.Scale == Repos * Survol || Objet.Scale == Repos * Presse) Objet.Scale = Repos;
        Interrompre();
    }

    private static byte Meler(byte a, byte b) => (byte)(a * b / byte.MaxValue);

    // One motion for all beats, so that a button that waits makes no garbage.
    private void Battre()
    {
        Interrompre();
        var periode = Battement.InDelay + Battement.OutDelay;
        var depart = Objet.Scale;
        var posee = depart;
        var monte = false;
        mouvement = Tween.Number(0, periode, periode, Avancer, Ease.Linear, bouton).Loop();

        void Avancer(float moment)
        {
            if (monte != moment > Battement.InDelay)
            {
                monte = !monte;
                depart = posee = Objet.Scale;
            }

            var part = monte ? (moment - Battement.InDelay) / Battement.InTime : moment / Battement.OutTime;
            var but = Repos * (monte ? Battement.Sommet : 1);
            if (Objet.Scale == posee) Objet.Scale = posee = Vector2.Lerp(depart, but, Ease.OutBack[Math.Min(1, part)]);
        }
    }

    private void Eclaircir()
    {
        if (teinte is var (avant, pressee) && Objet.Look.Tint == pressee) Objet.Look.Tint = avant;
        teinte = null;
    }

    private void Interrompre() => mouvement?.Kill();

    private Motion Aller(float taille, float duree, Ease ease)
    {
        Interrompre();
        var depart = Objet.Scale;
        var posee = depart;
        return mouvement = Tween.Number(0, 1, duree, Avancer, ease, Objet);

        void Avancer(float part)
        {
            if (Objet.Scale != posee) mouvement!.Kill();
            else Objet.Scale = posee = Vector2.Lerp(depart, Repos * taille, part);
        }
    }
}

/// <summary>The beat of a button, in seconds. Each delay counts from the start of one step to the start of the other.</summary>
public sealed class Battement
{
    /// <summary>Its height, as a share of the scale at rest.</summary>
    public float Sommet { get; set; } = 1.02f;

    public float InDelay { get; set; } = 0.2f;

    public float OutDelay { get; set; } = 0.2f;

    public float InTime { get; set; } = 0.2f;

    public float OutTime { get; set; } = 0.2f;
}
