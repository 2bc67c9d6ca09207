using Pellomar.Game.Web;

namespace Pellomar.Game.Shell;

/// <summary>A message that waits for an answer. Without <see cref="Non"/> there is one button.</summary>
public sealed record Dialogue(string Titre, string Texte, string Oui, Action? ActionOui, string? Non = null, Action? ActionNon = null);

/// <summary>The dialogues that come before everything else, one at a time; <see cref="DialogManager"/> draws them.</summary>
public static class NativeDialogs
{
    private const string garde = "nativeDialog";

    private static readonly Queue<Dialogue> en_attente = new();
    private static int ID;

    private static string GardeActuelle => FormattableString.Invariant($"{garde}{ID}");

    /// <summary>The one on screen.</summary>
    public static Dialogue? Affiche { get; private set; }

    /// <param name="forceAffichage">In place of the one on screen and of all that wait.</param>
    /// <param name="preventReset">Coming back to the game while it is open does not start the game again.</param>
    public static void AfficheDialog(
        string titre, string texte, string bouton, Action? action = null, bool forceAffichage = false, bool preventReset = true) =>
        Demander(new(titre, texte, bouton, action), forceAffichage, preventReset);

    public static void AfficheDialogueOuiNon(
        string titre, string texte, string bouton_oui, string bouton_non, Action? action_oui, Action? action_non = null,
        bool forceAffichage = false) =>
        Demander(new(titre, texte, bouton_oui, action_oui, bouton_non, action_non), forceAffichage);

    /// <summary>The player's answer.</summary>
    public static void Repondre(bool oui)
    {
        if (Affiche is not { } dialogue) return;

        Affiche = null;
        InactivityChecker.StopPreventResetAfterFocusIn(GardeActuelle);
        (oui ? dialogue.ActionOui : dialogue.ActionNon)?.Invoke();
        AfficheNextInQueue();
    }

    /// <summary>Nothing while one is on screen: an answer may have brought up a dialogue of its own.</summary>
    public static void AfficheNextInQueue()
    {
        if (Affiche is null && en_attente.TryDequeue(out var suivant)) Demander(suivant, forceAffichage: false);
    }

    /// <summary>Drops all of them, without an answer.</summary>
    public static void CloseDialogs()
    {
        InactivityChecker.StopPreventResetAfterFocusInPrefix(garde);
        en_attente.Clear();
        Affiche = null;
    }

    private static void Demander(Dialogue dialogue, bool forceAffichage, bool preventReset = true)
    {
        if (forceAffichage) CloseDialogs();
        if (Affiche is not null)
        {
            en_attente.Enqueue(dialogue);
            return;
        }

        Affiche = dialogue;
        ID++;
        if (preventReset) InactivityChecker.PreventResetAfterFocusIn(GardeActuelle);
    }
}
