using Pellomar.Game.Ui;

namespace Pellomar.Game.Shell;

/// <summary>A panel on a veil. Sprites take no clicks until it is gone.</summary>
public abstract class PanneauModal(string name) : Element(name)
{
    private Panneau? panneau;

    /// <summary>The panel has its answer, and takes no other.</summary>
    public bool SeFerme { get; private set; }

    internal void Ouvrir(Canvas parent)
    {
        panneau = Dessiner();
        Add(new Image { Tint = Palette.Voile }.FillParent());
        Add(panneau);
        parent.Add(this.FillParent());
        MyClickRaycaster.Bloquer(this);
        Look.Alpha = 0;
        this.FadeAllTo(1, 0.23f);
        panneau.Jaillir(panneau.EchelleDans(parent.Size), 0.28f);
    }

    protected abstract Panneau Dessiner();

    /// <summary>Runs the answer, then leaves.</summary>
    protected void Desinit(Action? reponse = null)
    {
        if (SeFerme) return;

        SeFerme = true;
        reponse?.Invoke();
        if (IsDestroyed) return;

        this.FadeAllTo(0, 0.23f);
        panneau!.ScaleTo(0, 0.25f, Ease.InBack).Then(Destroy);
    }
}
