using SkiaSharp;

namespace Pellomar.Game;

/// <summary>Short messages over everything else: they rise, then fade.</summary>
public static class AffichageInfos
{
    /// <summary>A message to show, in place of the one on screen. Without a listener nothing is shown.</summary>
    public static event Action<MessageInfos>? Message;

    public static void AfficheMessage(string texte, float DelayFade = 1, float TempsMonter = 1.5f) =>
        AfficheMessage(texte, SKColors.White, DelayFade, TempsMonter);

    public static void AfficheMessage(string texte, SKColor couleur, float DelayFade = 1, float TempsMonter = 1.5f) =>
        Message?.Invoke(new(texte, couleur, DelayFade, TempsMonter));
}

public readonly record struct MessageInfos(string Texte, SKColor Couleur, float DelayFade, float TempsMonter);
