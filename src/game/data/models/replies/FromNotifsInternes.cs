/*
 * Hands a reply's internal notifications to ModelNotifsInternes, with -1 when no service is named;
 * a missing list changes nothing and still succeeds.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

public static class FromNotifsInternes
{
    private const string block = "CLIENT__aff_notifs_internes";

    public static RetourServeur PaseDatas(JsonMap jsonobject)
    {
        if (jsonobject.GetList(block, "notif") is { } list)
            ModelNotifsInternes.FromList(jsonobject.GetInt(-1, block, "service_demande"), list);
        return RetourServeur.SUCCESS;
    }
}
