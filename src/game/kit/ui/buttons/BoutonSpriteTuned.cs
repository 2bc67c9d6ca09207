namespace Pellomar.Game.Ui;

/// <summary>A button of any proportions, that may repeat its action ever faster while it is held.</summary>
public class BoutonSpriteTuned : BoutonSprite
{
    private const float firstInterval = 0.275f;

    private Routine? repeating;

    /// <summary>How much it grows under the pointer, and shrinks when pressed.</summary>
    public float Amplitude
    {
        get => Feedback.HoverScale - 1;
        set
        {
            Feedback.HoverScale = 1 + value;
            Feedback.PressScale = 1 - value;
        }
    }

    /// <summary>Repeats while held.</summary>
    public bool ClickLong { get; set; }

    /// <summary>The button is repeating now.</summary>
    public bool isLongClick { get; private set; }

    public Vector2 baseScaleXY { get => Feedback.Rest; set => Feedback.Rest = value; }

    /// <summary>The next feedback starts from this scale; the object keeps its own until then.</summary>
    public void ChangeBaseScale(Vector2 value) => Feedback.Rest = value;

    public void ChangeBaseScale(float value) => ChangeBaseScale(new Vector2(value));

    public void ChangeScale(float value)
    {
        ChangeBaseScale(value);
        Owner.Scale = new(value);
    }

    protected override void OnCreate() => ChangeBaseScale(Owner.Scale);

    protected override void OnPointerDown()
    {
        base.OnPointerDown();
        if (!ClickLong || !clickable) return;

        repeating?.Stop();
        repeating = Run(LongClick());
    }

    protected override void OnPointerUp()
    {
        base.OnPointerUp();
        Release();
    }

    protected override void OnPointerExit()
    {
        base.OnPointerExit();
        Release();
    }

    /// <summary>Called after each repeat, with a measure of how fast they follow each other: from about 0.1 to 0.95.</summary>
    protected virtual void Repeat(float acceleration) { }

    private void Release()
    {
        repeating?.Stop();
        isLongClick = false;
    }

    private IEnumerator<Wait> LongClick()
    {
        yield return Wait.For(0.35f);
        isLongClick = true;
        var interval = firstInterval;
        while (clickable)
        {
            interval = interval > 0.015f ? interval * 0.9f : 0.015f;
            OnClick?.Invoke();
            Repeat((firstInterval - interval) * 3.64f);
            yield return Wait.For(interval);
        }
    }
}

/// <summary>Tells how fast it repeats, for effects that grow with it.</summary>
public sealed class BoutonSpriteTunedLong : BoutonSpriteTuned
{
    public static float curAmpli { get; internal set; }

    protected override void Repeat(float acceleration) => curAmpli = acceleration;

    protected override void OnPointerUp()
    {
        base.OnPointerUp();
        curAmpli = 0;
    }
}
