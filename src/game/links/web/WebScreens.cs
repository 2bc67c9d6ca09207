namespace Pellomar.Game.Web;

/// <summary>What the web client shows the player, through the shell above it.</summary>
public interface IWebScreens
{
    /// <summary>A dialogue with one button, in place of any other.</summary>
    /// <param name="preventReset">Coming back to the game while it is open does not start the game again.</param>
    void ShowError(string title, string text, string button, Action after, bool preventReset = true);

    /// <param name="onNoReply">In place of an answer, when the question is taken away: by the machine's sleep, or by an error.</param>
    void Ask(
        string title, string text, (string Name, Action Action) yes, (string Name, Action Action) no, bool force = false,
        Action? onNoReply = null);

    void CloseDialogs();

    /// <summary>Shows the terms. The watchdog waits while the player reads.</summary>
    void AskForConsent(Action accepted);

    /// <summary>Asks for a review in the store.</summary>
    void AskForReview(Action yes);

    /// <summary>A few words that rise and fade.</summary>
    void ShowMessage(string text);

    /// <summary>As <see cref="ShowMessage"/>, for a sentence or two, with the time to read them.</summary>
    void ShowLongMessage(string text);

    /// <summary>The view on screen shows what the models hold now.</summary>
    void UpdateView();

    void UpdateTexts();

    /// <summary>Clears the screen of pages and dialogues, and empties the loading gauge.</summary>
    void PrepareLogin();

    /// <summary>The loading gauge moves on.</summary>
    void AdvanceLoading();

    void FinishLogin();

    /// <summary>Nothing can be touched until <see cref="HideOverlay"/>.</summary>
    void ShowOverlay();

    void HideOverlay();
}

public static class WebScreens
{
    /// <summary>Null in a program without screens.</summary>
    public static IWebScreens? Current { get; set; }
}
