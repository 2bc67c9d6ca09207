using Pellomar.Game.Util;

namespace Pellomar.Game.Flow;

/// <summary>The queen steps forward and speaks, until the player answers.</summary>
public static class TutoMyrtilleParlante
{
    /// <summary>A double click must not skip a page.</summary>
    private const float answerInterval = 1;

    private static string? secondPage;
    private static Action? After;
    private static float t = float.NegativeInfinity;

    /// <summary>What she says; null while she is away.</summary>
    public static string? Speech { get; private set; }

    /// <param name="nextText">A second page, or none.</param>
    public static void sCallPopUpMyrtille(string texte, string? nextText, Action? after)
    {
        if (PartieController.Instance is null || PartieController.Stop) return;

        Speech = texte;
        secondPage = nextText;
        After = after;
    }

    public static void Close()
    {
        if (Speech is null || Time.Now - t < answerInterval) return;

        t = Time.Now;
        Speech = secondPage;
        secondPage = null;
        if (Speech is not null) return;

        Completion.Take(ref After)?.Invoke();
    }

    internal static void Forget()
    {
        Speech = null;
        secondPage = null;
        After = null;
        t = float.NegativeInfinity;
    }
}
