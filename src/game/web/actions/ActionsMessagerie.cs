/*
 * Sends the player's letters to the support, fetches the messages and opens the support's page.
 * Each request stores its callback, and the reply takes it out with Prendre before running it.
 * MessagerieValide records the last fetch, so GetMessages can answer without a request while the
 * messages are fresh; sending a letter or opening the page makes them stale.
 */
using System.Globalization;
using Pellomar.Game.Models;
using static Pellomar.Game.Web.Completion;

namespace Pellomar.Game.Web;

public enum StatusRetourEnvoiMessage { ok, droit_de_postage_insuffisants, error }

/// <summary>The player's letters to and from the support.</summary>
public static class ActionsMessagerie
{
    /// <summary>
    /// Messages younger than this are not fetched again.
    /// </summary>
    private const int fraicheur = 60;

    /// <summary>When the messages were last fetched; 0 when they are stale.</summary>
    private static int MessagerieValide;
    /// <summary>
    /// Both callbacks wait here between request and reply, and are null when nothing is awaited.
    /// </summary>
    private static Action? OnRecupMessagesComplete;
    private static Action<StatusRetourEnvoiMessage>? OnEnvoiMessageComplete;

    public static void EnvoyerMessage(string sujet, string message, Action<StatusRetourEnvoiMessage>? OnComplete)
    {
        OnEnvoiMessageComplete = OnComplete;
        ControllerExternalData.SendAction(new PHP_Messagerie_EnvoyerMessage { sujet = sujet, message = message, callback_data = Envoye });
    }

    public static void ValiderLectureMessage(int no_message) =>
        ControllerExternalData.SendAction(new PHP_Messagerie_ValideLectureMessage { no_message = no_message });

    public static void GetMessages(Action? OnComplete)
    {
        // Both conditions must hold. At an age of 59 with nothing unread the callback runs at
        // once; at 60, or with one unread message, the messages are fetched.
        if (ModelPrincipal.GetTempsPasseFrom(MessagerieValide) < fraicheur && ModelJoueur.messages_crm_non_lus <= 0)
        {
            OnComplete?.Invoke();
            return;
        }

        OnRecupMessagesComplete = OnComplete;
        ControllerExternalData.SendAction(new PHP_Messagerie_GetMessages { callback_empty = MessagesRecus });
    }

    /// <summary>
    /// With 0 the age becomes the whole timestamp, far beyond the limit, so the next GetMessages
    /// asks the server.
    /// </summary>
    public static void InvaliderMessagerie() => MessagerieValide = 0;

    /// <summary>Opens the support's page, if the player may write now.</summary>
    /// <param name="OnComplete">Called when that page is closed.</param>
    public static void AfficherMessagerie(Action? OnComplete)
    {
        // Stays up until the reply comes; OuvrirPage removes it.
        EcransDuWeb.Actuels?.ShowOverlay();
        ControllerExternalData.SendAction(
            new PHP_Messagerie_CanSendMessages { callback_data = reponse => OuvrirPage(reponse, OnComplete) });
    }

    /// <summary>
    /// Waiting callbacks are dropped without being called, and a late reply then finds none.
    /// </summary>
    public static void Reset()
    {
        InvaliderMessagerie();
        OnRecupMessagesComplete = null;
        OnEnvoiMessageComplete = null;
    }

    private static void Envoye(JsonMap reponse)
    {
        // A reply without a status counts as an error.
        var status = reponse.GetStringS(null, "CLIENT__services_messages", "status") switch
        {
            "OK" => StatusRetourEnvoiMessage.ok,
            "droit_de_postage_insuffisants" => StatusRetourEnvoiMessage.droit_de_postage_insuffisants,
            _ => StatusRetourEnvoiMessage.error,
        };
        // Only a letter that was sent changes the list, so a refusal leaves the fetched messages
        // valid.
        if (status == StatusRetourEnvoiMessage.ok) InvaliderMessagerie();
        Prendre(ref OnEnvoiMessageComplete)?.Invoke(status);
    }

    private static void MessagesRecus()
    {
        MessagerieValide = ModelPrincipal.GetTimeStamp();
        Prendre(ref OnRecupMessagesComplete)?.Invoke();
    }

    private static void OuvrirPage(JsonMap reponse, Action? OnAutoClose)
    {
        // Comes before the early returns below, or the overlay would remain on the screen.
        EcransDuWeb.Actuels?.HideOverlay();

        // If a duel has begun meanwhile, no message is shown over it.
        if (Lanceur.EnLancement) return;
        // A player who may not write sees a message instead, and the callback for closing the page
        // is not called.
        if (!FromServicesMessages.CanSendMessage)
        {
            EcransDuWeb.Actuels?.AfficheMessage(Textes.MessageBienRecu);
            return;
        }

        // The player may write on that page, so what was fetched before no longer counts.
        InvaliderMessagerie();
        var joueur = Base64.Encrypt(ModelJoueur.IDJoueur.ToString(CultureInfo.InvariantCulture));
        // The ticket becomes part of an address, so its special characters are escaped. A missing
        // one leaves its place empty.
        var ticket = Uri.EscapeDataString(reponse.GetStringS(null, "CLIENT__services_messages", "ticket") ?? "");
        var adresse = ParamServeur.URL_CUSTOMER_SERVICE?.Replace("{id_b64}", joueur).Replace("{ticket}", ticket);
        ComportementsPlateforme.AfficheIFrame(adresse, OnAutoClose);
    }
}
