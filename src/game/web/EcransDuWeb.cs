namespace Pellomar.Game.Web;

/// <summary>What the web client shows the player, through the shell above it.</summary>
public interface IEcransDuWeb
{
    /// <summary>A dialogue with one button, over everything else.</summary>
    void AfficherErreur(string titre, string texte, string bouton, Action apres);

    /// <summary>Shows the terms, unless they were accepted before.</summary>
    void DemanderAccord(Action accepte);

    /// <summary>Asks for a review in the store.</summary>
    void DemanderAvis(Action oui);

    void TextesPrets();

    /// <summary>The loading gauge moves on.</summary>
    void EtapeFranchie();

    void LoginTermine();

    /// <summary>The banner of a server that is slow to answer.</summary>
    void AfficheErrReseau();

    void MasqueErrReseau();

    void Partager(string texte, string? url = null);
}

public static class EcransDuWeb
{
    /// <summary>Null in a program without screens.</summary>
    public static IEcransDuWeb? Actuels { get; set; }
}
