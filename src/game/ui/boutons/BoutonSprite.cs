using Pellomar.Game.Audio;

namespace Pellomar.Game.Ui;

/// <summary>A button in the world.</summary>
public class BoutonSprite : ClickableSprite
{
    public BoutonSprite() => Ressort = new(this);

    /// <summary>What it does.</summary>
    public new Action? OnClick { get; set; }

    /// <summary>While false it doesn't move, sound or act.</summary>
    public bool clickable { get => Ressort.Actif; set => Ressort.Actif = value; }

    /// <summary>Beats, to be noticed.</summary>
    public bool vibre { get => Ressort.Bat; set => Ressort.Bat = value; }

    public UnSon SonAuClick { get; set; } = (_IDSon.none, 1);

    /// <summary>The scale at rest.</summary>
    public float baseScale { get => Ressort.Repos.X; init => Ressort.Repos = new(value); }

    protected Ressort Ressort { get; }

    public void SetBaseScale(float value)
    {
        if (value == baseScale) return;

        Ressort.Repos = new(value);
        OnPointerExit();
    }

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

    protected override void OnEnable()
    {
        if (vibre) Ressort.Relacher();
    }

    protected override void OnDisable() => Ressort.Arreter();
}
