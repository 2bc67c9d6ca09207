using Pellomar.Game.Audio;

namespace Pellomar.Game.Ui;

/// <summary>A button in the world, or on an element of the home.</summary>
public class BoutonSprite : ClickableSprite
{
    public BoutonSprite() => Spring = new(this);

    public new Action? OnClick { get; set; }

    /// <summary>While false it doesn't move, sound or act.</summary>
    public bool clickable { get => Spring.IsActive; set => Spring.IsActive = value; }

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

    public float vibre_in_delay { get => Spring.Beat.InDelay; set => Spring.Beat.InDelay = value; }
    public float vibre_out_delay { get => Spring.Beat.OutDelay; set => Spring.Beat.OutDelay = value; }
    public float vibre_in_time { get => Spring.Beat.InTime; set => Spring.Beat.InTime = value; }
    public float vibre_out_time { get => Spring.Beat.OutTime; set => Spring.Beat.OutTime = value; }

    /// <summary>How much larger it is at the height of its beat.</summary>
    public float InScale { get => Spring.Beat.Peak; set => Spring.Beat.Peak = value; }

    public UnSon SonAuClick { get; set; } = (_IDSon.none, 1);

    /// <summary>The scale at rest, from the next feedback on; <see cref="SetBaseScale"/> applies it at once.</summary>
    public float baseScale { get => Spring.Rest.X; set => Spring.Rest = new(value); }

    protected Spring Spring { get; }

    protected override bool ShowsHand => clickable;

    public void SetBaseScale(float value)
    {
        if (value == baseScale) return;

        Spring.Rest = new(value);
        OnPointerExit();
        Spring.Settle();
    }

    public void StartVibre() => Spring.StartBeat();

    public void StopVibre() => Spring.StopBeat();

    protected override void OnPointerEnter() => Spring.Hover();

    protected override void OnPointerDown() => Spring.Press();

    protected override void OnPointerUp() => Spring.Release();

    protected override void OnPointerExit() => Spring.Release();

    protected override void OnPointerClick()
    {
        if (!clickable) return;

        SoundManager.CallSound(SonAuClick);
        OnClick?.Invoke();
    }

    protected override void OnEnable() => Spring.Resume();

    protected override void OnDisable() => Spring.Halt();
}
