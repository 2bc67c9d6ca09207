using Pellomar.Game.Web;

namespace Pellomar.Game.Shell;

/// <summary>A message that waits for an answer. Without <see cref="Non"/> there is one button.</summary>
/// <param name="SansReponse">
/// Runs instead of an answer when the dialogue is taken away: whatever was held until the answer is released here too.
/// </param>
public sealed record Dialogue(
    string Titre, string Texte, string Oui, Action? ActionOui, string? Non = null, Action? ActionNon = null, Action? SansReponse = null);

/// <summary>The dialogues that come before everything else, one at a time; <see cref="DialogManager"/> draws them.</summary>
public static class NativeDialogs
{
    private const string garde = "nativeDialog";

    private static readonly List<Dialogue> en_attente = [];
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
        if (Affiche is not null || en_attente is not [var suivant, ..]) return;

        en_attente.RemoveAt(0);
        Demander(suivant);
    }

    /// <summary>Takes that one away, if it is still there.</summary>
    public static void Retirer(Dialogue dialogue)
    {
        if (Affiche == dialogue)
        {
            Affiche = null;
            InactivityChecker.StopPreventResetAfterFocusIn(GardeActuelle);
        }
        else if (!en_attente.Remove(dialogue))
        {
            return;
        }

        dialogue.SansReponse?.Invoke();
        AfficheNextInQueue();
    }

    /// <summary>Takes all of them away, without an answer.</summary>
    public static void CloseDialogs()
    {
        foreach (var dialogue in Vider()) dialogue.SansReponse?.Invoke();
    }

    /// <summary>The game itself is gone: nobody is left to hear of it.</summary>
    internal static void Oublier() => Vider();

    public static void Demander(Dialogue dialogue, bool forceAffichage = false, bool preventReset = true)
    {
        if (Affiche is not null && !forceAffichage)
        {
            en_attente.Add(dialogue);
            return;
        }

        var retires = forceAffichage ? Vider() : [];
        Affiche = dialogue;
        ID++;
        if (preventReset) InactivityChecker.PreventResetAfterFocusIn(GardeActuelle);

        // Now that the screen is taken: what they have to say waits for its turn.
        foreach (var retire in retires) retire.SansReponse?.Invoke();
    }

    private static List<Dialogue> Vider()
    {
        InactivityChecker.StopPreventResetAfterFocusInPrefix(garde);
        List<Dialogue> retires = [.. en_attente];
        if (Affiche is not null) retires.Insert(0, Affiche);
        en_attente.Clear();
        Affiche = null;
        return retires;
    }
}
