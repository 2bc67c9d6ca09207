/*
 * Passes the rankings of a reply to ModelClassement, either all four or the one that was asked
 * for.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

public static class FromServicesClassement
{
    private const string bloc = "CLIENT__aff_classement";

    public static RetourServeur PaseDatas(JsonMap jsonobject)
    {
        if (jsonobject.GetList(bloc, "classement") is not { } liste) return RetourServeur.ACTION_NON_VALIDE;

        var id = jsonobject.GetInt(-1, bloc, "classement_demande");
        // A single ranking still sits at its own index: for id 2, FromList reads the third item of
        // the list.
        if (id == -1) ModelClassement.FromListAll(liste);
        else ModelClassement.FromList(id, liste);
        return RetourServeur.SUCCESS;
    }
}
