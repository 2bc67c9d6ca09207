namespace Pellomar.Game.Ui;

/// <summary>Fades its whole branch. What is to stay half seen in it has an opacity of its own.</summary>
public class FadeObjectInOut : Component
{
    private Motion? fondu;

    /// <summary>Called at the end of every fade, even when there was nothing to fade.</summary>
    public Action? OnFadeComplete { get; set; }

    public float alphaActu => Owner.Look.Alpha;

    public void SetAlpha(float alpha)
    {
        fondu?.Kill();
        Owner.Look.Alpha = alpha;
    }

    /// <summary>From nothing, unless it is all there.</summary>
    public void FadeIn(float newFadeTime, float delay = 0) => Fondre(0, 1, newFadeTime, delay);

    /// <summary>From all there is, unless nothing is left.</summary>
    public void FadeOut(float newFadeTime, float delay = 0) => Fondre(1, 0, newFadeTime, delay);

    private void Fondre(float debut, float fin, float duree, float delai)
    {
        if (!Owner.ActiveInTree)
        {
            SetAlpha(fin);
            OnFadeComplete?.Invoke();
            return;
        }

        SetAlpha(alphaActu == fin ? fin : debut);
        fondu = Owner.FadeAllTo(fin, duree).After(delai).Then(() => OnFadeComplete?.Invoke());
    }
}
