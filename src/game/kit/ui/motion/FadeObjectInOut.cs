namespace Pellomar.Game.Ui;

/// <summary>Fades its whole branch. What is to stay half seen in it has an opacity of its own.</summary>
public class FadeObjectInOut : Component
{
    private Motion? fade;

    /// <summary>Called at the end of every fade, even when there was nothing to fade.</summary>
    public Action? OnFadeComplete { get; set; }

    public float alphaActu => Owner.Look.Alpha;

    public void SetAlpha(float alpha)
    {
        fade?.Kill();
        Owner.Look.Alpha = alpha;
    }

    /// <summary>Fades the branch in: from nothing, unless it is fully visible already.</summary>
    public void FadeIn(float newFadeTime, float delay = 0) => Fade(0, 1, newFadeTime, delay);

    /// <summary>Fades the branch out: from fully visible, unless it is invisible already.</summary>
    public void FadeOut(float newFadeTime, float delay = 0) => Fade(1, 0, newFadeTime, delay);

    private void Fade(float start, float end, float duration, float delay)
    {
        if (!Owner.ActiveInTree)
        {
            SetAlpha(end);
            OnFadeComplete?.Invoke();
            return;
        }

        SetAlpha(alphaActu == end ? end : start);
        fade = Owner.FadeAllTo(end, duration).After(delay).Then(() => OnFadeComplete?.Invoke());
    }
}
