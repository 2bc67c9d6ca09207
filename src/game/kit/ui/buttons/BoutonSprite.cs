using Pellomar.Game.Audio;

namespace Pellomar.Game.Ui;

/// <summary>A button in the world, or on an element of the home.</summary>
public class BoutonSprite : ClickableSprite
{
    public BoutonSprite() => Feedback = new(this);

    public new Action? OnClick { get; set; }

    /// <summary>While false it doesn't move, sound or act.</summary>
    public bool clickable { get => Feedback.IsActive; set => Feedback.IsActive = value; }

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

    public float vibre_in_delay { get => Feedback.Beat.InDelay; set => Feedback.Beat.InDelay = value; }
    public float vibre_out_delay { get => Feedback.Beat.OutDelay; set => Feedback.Beat.OutDelay = value; }
    public float vibre_in_time { get => Feedback.Beat.InTime; set => Feedback.Beat.InTime = value; }
    public float vibre_out_time { get => Feedback.Beat.OutTime; set => Feedback.Beat.OutTime = value; }

    /// <summary>How much larger it is at the height of its beat.</summary>
    public float InScale { get => Feedback.Beat.Peak; set => Feedback.Beat.Peak = value; }

    public UnSon SonAuClick { get; set; } = (_IDSon.none, 1);

    /// <summary>The scale at rest, from the next feedback on; <see cref="SetBaseScale"/> applies it at once.</summary>
    public float baseScale { get => Feedback.Rest.X; set => Feedback.Rest = new(value); }

    protected ButtonFeedback Feedback { get; }

    protected override bool ShowsHand => clickable;

    public void SetBaseScale(float value)
    {
        if (value == baseScale) return;

        Feedback.Rest = new(value);
        OnPointerExit();
        Feedback.ResetScale();
    }

    public void StartVibre() => Feedback.StartBeat();

    public void StopVibre() => Feedback.StopBeat();

    protected override void OnPointerEnter() => Feedback.Hover();

    protected override void OnPointerDown() => Feedback.Press();

    protected override void OnPointerUp() => Feedback.Release();

    protected override void OnPointerExit() => Feedback.Release();

    protected override void OnPointerClick()
    {
        if (!clickable) return;

        SoundManager.CallSound(SonAuClick);
        OnClick?.Invoke();
    }

    protected override void OnEnable() => Feedback.Resume();

    protected override void OnDisable() => Feedback.Halt();
}
