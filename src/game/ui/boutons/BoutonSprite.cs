using Pellomar.Game.Audio;

namespace Pellomar.Game.Ui;

/// <summary>A button in the world, or on an element of the home.</summary>
public class BoutonSprite : ClickableSprite
{
    public BoutonSprite() => Ressort = new(this);

    /// <summary>What it does.</summary>
    public new Action? OnClick { get; set; }

    /// <summary>While false it doesn't move, sound or act.</summary>
    public bool clickable { get => Ressort.Actif; set => Ressort.Actif = value; }

    /// <summary>Beats, to be noticed.</summary>
    public bool vibre
    {
        get;
        set
        {
            if (field == value) return;

            field = value;
            if (value) StartVibre();
            else StopVibre();
        }
    }

    public float vibre_in_delay { get => Ressort.Battement.InDelay; set => Ressort.Battement.InDelay = value; }
    public float vibre_out_delay { get => Ressort.Battement.OutDelay; set => Ressort.Battement.OutDelay = value; }
    public float vibre_in_time { get => Ressort.Battement.InTime; set => Ressort.Battement.InTime = value; }
    public float vibre_out_time { get => Ressort.Battement.OutTime; set => Ressort.Battement.OutTime = value; }

    /// <summary>How much larger it is at the height of its beat.</summary>
    public float InScale { get => Ressort.Battement.Sommet; set => Ressort.Battement.Sommet = value; }

    public UnSon SonAuClick { get; set; } = (_IDSon.none, 1);

    /// <summary>The scale at rest, from the next feedback on; <see cref="SetBaseScale"/> applies it at once.</summary>
    public float baseScale { get => Ressort.Repos.X; set => Ressort.Repos = new(value); }

    protected Ressort Ressort { get; }

    protected override bool ShowsHand => clickable;

    public void SetBaseScale(float value)
    {
        if (value == baseScale) return;

        Ressort.Repos = new(value);
        OnPointerExit();
        Ressort.Poser();
    }

    public void StartVibre() => Ressort.StartVibre();

    public void StopVibre() => Ressort.StopVibre();

    protected override void OnPointerEnter() => Ressort.Survoler();

    protected override void OnPointerDown() => Ressort.Presser();

    protected override void OnPointerUp() => Ressort.Relacher();

    protected override void OnPointerExit() => Ressort.Relacher();

    protected override void OnPointerClick()
    {
        if (!clickable) return;

        SoundManager.CallSound(SonAuClick);
        OnClick?.Invoke();
    }

    protected override void OnEnable() => Ressort.Reprendre();

    protected override void OnDisable() => Ressort.Arreter();
}
