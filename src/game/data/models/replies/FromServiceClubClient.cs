/*
 * Sorts club replies by the service they answer. Search results and a newly created club are
 * stored here, while other known services are only acknowledged.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

public static class FromServiceClubClient
{
    public static RetourServeur PaseDatas(JsonMap jsonobject)
    {
        if (jsonobject.GetDictionary("CLIENT__service_club") is not { } club) return RetourServeur.ACTION_NON_VALIDE;

        var service = club.GetString("service_demande");
        switch (service)
        {
            // Without a result list the guard fails and the reply falls through to the refusal
            // below.
            case "recherche_de_club" when club.GetList("resultats_recherche") is { } results:
                ResultatsRechercheClub.FromListRecherche(results);
                return RetourServeur.SUCCESS;

            // ReadNewClan may be unset; the comparison with true then fails just as a false answer
            // does.
            case "club_creer" when ClanQueries.ReadNewClan?.Invoke(club) == true:
                return RetourServeur.SUCCESS;

            case "recherche_de_club" or "club_creer":
                return RetourServeur.ACTION_NON_VALIDE;

            // The callbacks of these requests read the reply themselves.
            case "info_specifique_club" or "info_specifique_club_ia" or "info_specifique_joueur" or "info_specifique_joueur_ia"
                or "ecrire_message_de_club" or "refuser_invitation_notif":
                return RetourServeur.SUCCESS;

            default:
                // An unknown service throws instead of returning a refusal, so a new one must be
                // added above first.
                throw new MyException($"FromServiceClubClient service_demande inconnu {service}");
        }
    }
}
