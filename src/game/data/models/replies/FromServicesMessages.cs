/*
 * Reads the replies of the mailbox service: the message list goes to Messagerie, the unread count
 * to ModelJoueur, and the answer to a ticket request stays here in CanSendMessage until the next
 * one or Forget.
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
        switch ((MailboxRequest)messages.GetInt("service_demande"))
        {
            case MailboxRequest.List:
                Messagerie.FromList(messages.GetList("messages"));
                break;
            case MailboxRequest.MarkRead:
                ModelJoueur.messages_crm_non_lus = messages.GetInt("messages_crm_non_lus");
                break;
            // Sending a message brings nothing to store, and CanSendMessage keeps its value.
            case MailboxRequest.Write:
                break;
            case MailboxRequest.HandOutTicket:
                // Any other word, or none, withdraws the permission.
                CanSendMessage = messages.GetString("status") == "OK";
                break;
            default:
                return RetourServeur.ACTION_NON_VALIDE;
        }

        return RetourServeur.SUCCESS;
    }

    public static void Forget() => CanSendMessage = false;
}
