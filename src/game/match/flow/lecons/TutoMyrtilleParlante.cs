namespace Pellomar.Game.Match.Flow;

/// <summary>The queen steps forward and speaks, until the player answers.</summary>
public static class TutoMyrtilleParlante
{
    /// <summary>A double click must not skip a page.</summary>
    private const float entreDeuxReponses = 1;

    private static string? suivant;
    private static Action? After;
    private static float t = float.NegativeInfinity;

    /// <summary>What she says; null while she is away.</summary>
    public static string? Replique { get; private set; }

    /// <param name="texteSuivant">A second page, or none.</param>
    public static void sCallPopUpMyrtille(string texte, string? texteSuivant, Action? after)
    {
        if (PartieController.Instance is null || PartieController.Stop) return;

        Replique = texte;
        suivant = texteSuivant;
        After = after;
    }

    public static void Close()
    {
        if (Replique is null || Time.Now - t < entreDeuxReponses) return;

        t = Time.Now;
        Replique = suivant;
        suivant = null;
        if (Replique is not null) return;

        var suite = After;
        After = null;
        suite?.Invoke();
    }

    internal static void Oublier()
    {
        Replique = null;
        suivant = null;
        After = null;
        t = float.NegativeInfinity;
    }
}
