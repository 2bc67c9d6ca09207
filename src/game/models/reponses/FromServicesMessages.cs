/*
 * Handles the replies of the message service by request number: the message list goes to
 * Messagerie, the unread count to the player, and the right to write stays here.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

public static class FromServicesMessages
{
    /// <summary>The player may write to the support now.</summary>
    public static bool CanSendMessage { get; private set; }

    public static RetourServeur PaseDatas(JsonMap jsonobject)
    {
        if (jsonobject.GetDictionary("CLIENT__services_messages") is not { } messages) return RetourServeur.ACTION_NON_VALIDE;
        switch (messages.GetInt("service_demande"))
        {
            case 1:
                Messagerie.FromList(messages.GetList("messages"));
                break;
            case 2:
                ModelJoueur.messages_crm_non_lus = messages.GetInt("messages_crm_non_lus");
                break;
            // Valid, but carries nothing to store.
            case 3:
                break;
            case 4:
                // Any status other than exactly "OK" withdraws the right.
                CanSendMessage = messages.GetString("status") == "OK";
                break;
            default:
                return RetourServeur.ACTION_NON_VALIDE;
        }

        return RetourServeur.SUCCESS;
    }

    /// <summary>
    /// Back to false until a reply to request 4 grants it again.
    /// </summary>
    public static void Reinitialiser() => CanSendMessage = false;
}
