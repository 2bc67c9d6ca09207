/*
 * Passes a ranking list to ModelClassement: under its id when classement_demande gives one, or as
 * the list of all rankings when that is -1 or missing.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

public static class FromServicesClassement
{
    private const string block = "CLIENT__aff_classement";

    public static RetourServeur PaseDatas(JsonMap jsonobject)
    {
        if (jsonobject.GetList(block, "classement") is not { } list) return RetourServeur.ACTION_NON_VALIDE;

        var id = jsonobject.GetInt(-1, block, "classement_demande");
        if (id == -1) ModelClassement.FromListAll(list);
        else ModelClassement.FromList(id, list);
        return RetourServeur.SUCCESS;
    }
}
