using Pellomar.Game.Fight;

namespace Pellomar.Game.Flow;

/// <summary>The two queens who watch from the edges of the field. They cheer and mourn their towers; in a lesson ours speaks.</summary>
public static class MyrtilleBordure
{
    public const int TowerArrived = 1, TowerFell = 2;

    /// <summary>Seconds for which a bubble holds the match up, unless the player keeps it.</summary>
    private const float readingTime = 1.5f;

    private static Action? OnClose;
    private static Routine? speech;

    /// <summary>A queen (true: the opponent's) has news of her tower: <see cref="TowerArrived"/> or <see cref="TowerFell"/>.</summary>
    public static event Action<bool, int>? Announced;

    /// <summary>A queen (true: ours) leaves her corner for her own tower.</summary>
    public static event Action<bool>? Departed;

    /// <summary>The text in our queen's bubble; null while there is none.</summary>
    public static string? Text { get; private set; }

    /// <summary>The bubble holds the match up.</summary>
    public static bool open { get; private set; }

    /// <summary>The bubble stays until the player sends it away.</summary>
    public static bool clikopen { get; private set; }

    public static void CallTexteMyrtille(string texte, bool AvecObjectif, Action? onClose)
    {
        if (PartieController.Instance is not { } match) return;

        open = true;
        OnClose = onClose;
        PartieController.StopAIS = true;
        if (AvecObjectif) MapController.CallObjectif();
        speech?.Stop();
        speech = match.Run(HoldText(texte));
    }

    /// <summary>A word in passing, while the match goes on. Dropped when she is speaking already.</summary>
    public static void CallTexteMyrtilleNoBlockage(string texte, float temps, float DelaiInitial)
    {
        if (!open && speech is not { IsDone: false }) speech = PartieController.Instance?.Run(ShowTextBriefly(texte, temps, DelaiInitial));
    }

    public static void CloseTexteMyrtille()
    {
        if (!open) return;

        var next = OnClose;
        Forget();
        PartieController.StopAIS = TutoPopUp.OpenPage != TutoPopUp.Page.None;
        MapController.CloseObjectif();
        next?.Invoke();
    }

    /// <summary>Keeps the bubble open: the player wants time to read.</summary>
    public static void Cliquez() => clikopen = open;

    public static void CallEmote(bool top, int news)
    {
        if (news is TowerArrived or TowerFell) Announced?.Invoke(top, news);
    }

    public static void HideMyrtille(bool which) => Departed?.Invoke(which);

    internal static void Forget()
    {
        speech?.Stop();
        speech = null;
        OnClose = null;
        Text = null;
        open = false;
        clikopen = false;
    }

    private static IEnumerator<Wait> HoldText(string text)
    {
        Text = text;
        yield return Wait.For(readingTime);
        if (!clikopen) CloseTexteMyrtille();
    }

    private static IEnumerator<Wait> ShowTextBriefly(string text, float time, float delay)
    {
        yield return Wait.For(delay);
        Text = text;
        yield return Wait.For(time);
        Text = null;
    }
}
