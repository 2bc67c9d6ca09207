/*
 * Sends the player's letters to the support, fetches those received, and opens the support's page.
 * The fetched list counts as fresh for a short time: MessagerieValide holds the time of the last
 * fetch, and sending a letter, opening the page or a reset puts it back to 0. Completions wait in
 * static fields until the reply, one for each kind of request, so a newer request replaces the one
 * before it.
 */
using System.Globalization;
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

public enum StatusRetourEnvoiMessage { ok, droit_de_postage_insuffisants, error }

/// <summary>The player's letters to and from the support.</summary>
public static class ActionsMessagerie
{
    /// <summary>
    /// In seconds, as is the elapsed time it is compared with.
    /// </summary>
    private const int freshness = 60;

    /// <summary>When the messages were last fetched; 0 when they are stale.</summary>
    private static int MessagerieValide;
    private static Action? OnRecupMessagesComplete;
    private static Action<StatusRetourEnvoiMessage>? OnEnvoiMessageComplete;

    public static void EnvoyerMessage(string sujet, string message, Action<StatusRetourEnvoiMessage>? OnComplete)
    {
        OnEnvoiMessageComplete = OnComplete;
        ControllerExternalData.SendAction(new PHP_Messagerie_EnvoyerMessage { sujet = sujet, message = message, callback_data = OnSent });
    }

    public static void ValiderLectureMessage(int no_message) =>
        ControllerExternalData.SendAction(new PHP_Messagerie_ValideLectureMessage { no_message = no_message });

    public static void GetMessages(Action? OnComplete)
    {
        // Both conditions must hold to skip the server. A list fetched 59 seconds ago with nothing
        // unread is answered at once; at 60 seconds, or with one unread message, it is fetched
        // again.
        if (ModelPrincipal.GetTempsPasseFrom(MessagerieValide) < freshness && ModelJoueur.messages_crm_non_lus <= 0)
        {
            OnComplete?.Invoke();
            return;
        }

        OnRecupMessagesComplete = OnComplete;
        ControllerExternalData.SendAction(new PHP_Messagerie_GetMessages { callback_empty = OnMessagesReceived });
    }

    public static void InvaliderMessagerie() => MessagerieValide = 0;

    /// <summary>Opens the support's page, if the player may write now.</summary>
    /// <param name="OnComplete">Called when that page is closed.</param>
    public static void AfficherMessagerie(Action? OnComplete)
    {
        WebScreens.Current?.ShowOverlay();
        ControllerExternalData.SendAction(
            new PHP_Messagerie_CanSendMessages { callback_data = reply => OpenPage(reply, OnComplete) });
    }

    public static void Reset()
    {
        InvaliderMessagerie();
        OnRecupMessagesComplete = null;
        OnEnvoiMessageComplete = null;
    }

    private static void OnSent(JsonMap reply)
    {
        // A missing or unknown status counts as an error.
        var status = reply.GetStringS(null, "CLIENT__services_messages", "status") switch
        {
            "OK" => StatusRetourEnvoiMessage.ok,
            "droit_de_postage_insuffisants" => StatusRetourEnvoiMessage.droit_de_postage_insuffisants,
            _ => StatusRetourEnvoiMessage.error,
        };
        // The list is made stale before the completion runs, so a screen that calls GetMessages
        // from there gets a new fetch.
        if (status == StatusRetourEnvoiMessage.ok) InvaliderMessagerie();
        Completion.Take(ref OnEnvoiMessageComplete)?.Invoke(status);
    }

    private static void OnMessagesReceived()
    {
        // Stamped when the answer arrives, so a request that fails does not make the list fresh.
        MessagerieValide = ModelPrincipal.GetTimeStamp();
        Completion.Take(ref OnRecupMessagesComplete)?.Invoke();
    }

    private static void OpenPage(JsonMap reply, Action? OnAutoClose)
    {
        // Undoes the ShowOverlay of AfficherMessagerie. It comes before the early returns, or the
        // overlay would stay up when no page opens.
        WebScreens.Current?.HideOverlay();

        // If a duel has begun meanwhile, no message is shown over it.
        if (MatchLauncher.IsLaunching) return;
        if (!FromServicesMessages.CanSendMessage)
        {
            WebScreens.Current?.ShowMessage(Texts.WriteAgainTomorrow);
            return;
        }

        // Letters may be written on the page, so the next GetMessages must ask the server.
        InvaliderMessagerie();
        var player = Base64.Encrypt(ModelJoueur.IDJoueur.ToString(CultureInfo.InvariantCulture));
        // Escaped because it becomes part of an address; a reply without a ticket gives an empty
        // text.
        var ticket = Uri.EscapeDataString(reply.GetStringS(null, "CLIENT__services_messages", "ticket") ?? "");
        var address = ParamServeur.URL_CUSTOMER_SERVICE?.Replace("{id_b64}", player).Replace("{ticket}", ticket);
        ComportementsPlateforme.AfficheIFrame(address, OnAutoClose);
    }
}
