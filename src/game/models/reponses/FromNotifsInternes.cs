/*
 * Hands the internal notifications of a reply, with the number of the service asked for, to
 * ModelNotifsInternes; a reply without the list still counts as a success.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

public static class FromNotifsInternes
{
    private const string bloc = "CLIENT__aff_notifs_internes";

    public static RetourServeur PaseDatas(JsonMap jsonobject)
    {
        if (jsonobject.GetList(bloc, "notif") is { } liste)
            ModelNotifsInternes.FromList(jsonobject.GetInt(-1, bloc, "service_demande"), liste);
        return RetourServeur.SUCCESS;
    }
}
