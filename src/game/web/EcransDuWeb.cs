namespace Pellomar.Game.Web;

/// <summary>What the web client shows the player, through the shell above it.</summary>
public interface IEcransDuWeb
{
    /// <summary>A dialogue with one button, in place of any other.</summary>
    /// <param name="preventReset">Coming back to the game while it is open does not start the game again.</param>
    void AfficherErreur(string titre, string texte, string bouton, Action apres, bool preventReset = true);

    /// <param name="sansReponse">In place of an answer, when the question is taken away: by the machine's sleep, or by an error.</param>
    void Demander(
        string titre, string texte, (string Nom, Action Action) oui, (string Nom, Action Action) non, bool force = false,
        Action? sansReponse = null);

    void CloseDialogs();

    /// <summary>Shows the terms. The watchdog waits while the player reads.</summary>
    void DemanderAccord(Action accepte);

    /// <summary>Asks for a review in the store.</summary>
    void DemanderAvis(Action oui);

    /// <summary>A few words that rise and fade.</summary>
    void AfficheMessage(string texte);

    /// <summary>The same for a sentence or two, with the time to read them.</summary>
    void AfficheConseil(string texte);

    /// <summary>The view on screen shows what the models hold now.</summary>
    void UpdateView();

    void TextesPrets();

    /// <summary>Clears the screen of pages and dialogues, and empties the loading gauge.</summary>
    void PreparerLogin();

    /// <summary>The loading gauge moves on.</summary>
    void EtapeFranchie();

    void LoginTermine();

    /// <summary>Nothing can be touched until <see cref="HideOverlay"/>.</summary>
    void ShowOverlay();

    void HideOverlay();
}

public static class EcransDuWeb
{
    /// <summary>Null in a program without screens.</summary>
    public static IEcransDuWeb? Actuels { get; set; }
}
