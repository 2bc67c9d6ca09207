using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Flow;

/// <summary>The two queens who watch from the edges of the field. They cheer and mourn their towers; in a lesson ours speaks.</summary>
public static class MyrtilleBordure
{
    public const int TourArrive = 1, TourTombe = 2;

    /// <summary>Seconds for which a bubble holds the match up, unless the player keeps it.</summary>
    private const float lecture = 1.5f;

    private static Action? OnClose;
    private static Routine? parole;

    /// <summary>A queen (true: the opponent's) has news of her tower.</summary>
    public static event Action<bool, int>? Annonce;

    /// <summary>A queen (true: ours) leaves her corner for her own tower.</summary>
    public static event Action<bool>? Partie;

    /// <summary>What stands in her bubble; null without one.</summary>
    public static string? Texte { get; private set; }

    /// <summary>The bubble holds the match up.</summary>
    public static bool open { get; private set; }

    /// <summary>The bubble stays until the player sends it away.</summary>
    public static bool clikopen { get; private set; }

    public static void CallTexteMyrtille(string texte, bool AvecObjectif, Action? onClose)
    {
        if (PartieController.Instance is not { } partie) return;

        open = true;
        OnClose = onClose;
        PartieController.StopAIS = true;
        if (AvecObjectif) MapController.CallObjectif();
        parole?.Stop();
        parole = partie.Run(Retenir(texte));
    }

    /// <summary>A word in passing, while the match goes on. Dropped when she is speaking already.</summary>
    public static void CallTexteMyrtilleNoBlockage(string texte, float temps, float DelaiInitial)
    {
        if (!open && parole is not { IsDone: false }) parole = PartieController.Instance?.Run(Glisser(texte, temps, DelaiInitial));
    }

    public static void CloseTexteMyrtille()
    {
        if (!open) return;

        var suite = OnClose;
        Oublier();
        PartieController.StopAIS = TutoPopUp.Ouverte != TutoPopUp.Page.Aucune;
        MapController.CloseObjectif();
        suite?.Invoke();
    }

    /// <summary>The player wants time to read.</summary>
    public static void Cliquez() => clikopen = open;

    public static void CallEmote(bool top, int quelletour)
    {
        if (quelletour is TourArrive or TourTombe) Annonce?.Invoke(top, quelletour);
    }

    public static void HideMyrtille(bool laquelle) => Partie?.Invoke(laquelle);

    internal static void Oublier()
    {
        parole?.Stop();
        parole = null;
        OnClose = null;
        Texte = null;
        open = false;
        clikopen = false;
    }

    private static IEnumerator<Wait> Retenir(string texte)
    {
        Texte = texte;
        yield return Wait.For(lecture);
        if (!clikopen) CloseTexteMyrtille();
    }

    private static IEnumerator<Wait> Glisser(string texte, float temps, float delai)
    {
        yield return Wait.For(delai);
        Texte = texte;
        yield return Wait.For(temps);
        Texte = null;
    }
}
