namespace Pellomar.Game.Shell;

/// <summary>A message that waits for an answer. Without <see cref="Non"/> there is one button.</summary>
public sealed record Dialogue(string Titre, string Texte, string Oui, Action? ActionOui, string? Non = null, Action? ActionNon = null);

/// <summary>The dialogues that come before everything else, one at a time; <see cref="EcranDialogue"/> draws them.</summary>
public static class NativeDialogs
{
    private static readonly Queue<Dialogue> en_attente = new();

    /// <summary>The one on screen.</summary>
    public static Dialogue? Affiche { get; private set; }

    /// <param name="forceAffichage">In place of the one on screen and of all that wait.</param>
    public static void AfficheDialog(string titre, string texte, string bouton, Action? action = null, bool forceAffichage = false) =>
        Demander(new(titre, texte, bouton, action), forceAffichage);

    public static void AfficheDialogueOuiNon(
        string titre, string texte, string bouton_oui, string bouton_non, Action? action_oui, Action? action_non = null,
        bool forceAffichage = false) =>
        Demander(new(titre, texte, bouton_oui, action_oui, bouton_non, action_non), forceAffichage);

    /// <summary>The player's answer.</summary>
    public static void Repondre(bool oui)
    {
        if (Affiche is not { } dialogue) return;

        Affiche = null;
        (oui ? dialogue.ActionOui : dialogue.ActionNon)?.Invoke();
        // The answer may have brought up a dialogue of its own.
        if (Affiche is null && en_attente.TryDequeue(out var suivant)) Affiche = suivant;
    }

    /// <summary>Drops all of them, without an answer.</summary>
    public static void CloseDialogs()
    {
        en_attente.Clear();
        Affiche = null;
    }

    private static void Demander(Dialogue dialogue, bool forceAffichage)
    {
        if (forceAffichage) CloseDialogs();
        if (Affiche is null) Affiche = dialogue;
        else en_attente.Enqueue(dialogue);
    }
}
