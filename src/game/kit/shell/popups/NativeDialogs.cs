using Pellomar.Game.Web;

namespace Pellomar.Game.Shell;

/// <summary>A message that waits for an answer. Without <see cref="No"/> there is one button.</summary>
/// <param name="OnNoAnswer">
/// Runs instead of an answer when the dialogue is taken away: whatever was held until the answer is released here too.
/// </param>
public sealed record Dialog(
    string Title, string Text, string Yes, Action? OnYes, string? No = null, Action? OnNo = null, Action? OnNoAnswer = null);

/// <summary>The dialogues that come before everything else, one at a time; <see cref="DialogManager"/> draws them.</summary>
public static class NativeDialogs
{
    private const string guardPrefix = "nativeDialog";

    private static readonly List<Dialog> en_attente = [];
    private static int ID;

    private static string CurrentGuard => FormattableString.Invariant($"{guardPrefix}{ID}");

    /// <summary>The one on screen.</summary>
    public static Dialog? Current { get; private set; }

    /// <param name="forceAffichage">In place of the one on screen and of all that wait.</param>
    /// <param name="preventReset">Coming back to the game while it is open does not start the game again.</param>
    public static void AfficheDialog(
        string titre, string texte, string bouton, Action? action = null, bool forceAffichage = false, bool preventReset = true) =>
        Ask(new(titre, texte, bouton, action), forceAffichage, preventReset);

    public static void AfficheDialogueOuiNon(
        string titre, string texte, string bouton_oui, string bouton_non, Action? action_oui, Action? action_non = null,
        bool forceAffichage = false) =>
        Ask(new(titre, texte, bouton_oui, action_oui, bouton_non, action_non), forceAffichage);

    /// <summary>The player's answer.</summary>
    public static void Reply(bool yes)
    {
        if (Current is not { } dialog) return;

        Current = null;
        InactivityChecker.StopPreventResetAfterFocusIn(CurrentGuard);
        (yes ? dialog.OnYes : dialog.OnNo)?.Invoke();
        AfficheNextInQueue();
    }

    /// <summary>Shows the next dialogue that waits, unless one is on screen: an answer may have brought up its own.</summary>
    public static void AfficheNextInQueue()
    {
        if (Current is not null || en_attente is not [var next, ..]) return;

        en_attente.RemoveAt(0);
        Ask(next);
    }

    /// <summary>Takes that one away, if it is still there.</summary>
    public static void Remove(Dialog dialogue)
    {
        if (Current == dialogue)
        {
            Current = null;
            InactivityChecker.StopPreventResetAfterFocusIn(CurrentGuard);
        }
        else if (!en_attente.Remove(dialogue))
        {
            return;
        }

        dialogue.OnNoAnswer?.Invoke();
        AfficheNextInQueue();
    }

    /// <summary>Takes all of them away, without an answer.</summary>
    public static void CloseDialogs()
    {
        foreach (var dialog in Clear()) dialog.OnNoAnswer?.Invoke();
    }

    /// <summary>The game itself is gone: nobody is left to hear of it.</summary>
    internal static void Forget() => Clear();

    public static void Ask(Dialog dialog, bool force = false, bool preventReset = true)
    {
        if (Current is not null && !force)
        {
            en_attente.Add(dialog);
            return;
        }

        var removedDialogs = force ? Clear() : [];
        Current = dialog;
        ID++;
        if (preventReset) InactivityChecker.PreventResetAfterFocusIn(CurrentGuard);

        // Only now that the new dialogue is up: any that these callbacks ask for waits for its turn.
        foreach (var removedDialog in removedDialogs) removedDialog.OnNoAnswer?.Invoke();
    }

    private static List<Dialog> Clear()
    {
        InactivityChecker.StopPreventResetAfterFocusInPrefix(guardPrefix);
        List<Dialog> removedDialogs = [.. en_attente];
        if (Current is not null) removedDialogs.Insert(0, Current);
        en_attente.Clear();
        Current = null;
        return removedDialogs;
    }
}
