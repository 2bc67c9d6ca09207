/*
 * Sends clan searches and clan or player detail requests through ControllerExternalData, and
 * spares the server a repeated search. Rechercher builds the request and either answers from the
 * results already held in ResultatsRechercheClub or sends it, and OnFound closes a search that was
 * sent. Both work on the static fields for the last request, the time of its reply and the search
 * under way, so there is one such state for the whole game. The detail requests keep nothing here.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Web;

/// <summary>Looks for clans, and asks for the details of one clan or one player.</summary>
public static class RechercheDeClan
{
    /// <summary>Seconds for which the same search is answered by its last results.</summary>
    private const int freshness = 14;

    private static PHP_Club_ChercheClub? lastRecherche;
    private static int lastRechercheTime;
    private static bool rechercheEnCours;

    /// <param name="after">Finds the clans in <see cref="ResultatsRechercheClub"/>.</param>
    public static void Rechercher(
        string? pays, int coupesSomme, int coupesMin, int ouvert, string? nomClub, int MembreMin, int MembreMax, Action? after)
    {
        var search = new PHP_Club_ChercheClub
        {
            Pays = pays,
            CoupesMin = coupesMin,
            NomClub = nomClub,
            CoupesSomme = coupesSomme,
            Ouvert = ouvert,
            MembreMin = MembreMin,
            MembreMax = MembreMax,
            callback_empty = () => OnFound(after),
        };
        if (rechercheEnCours || IsFresh(search))
        {
            after?.Invoke();
            return;
        }

        rechercheEnCours = true;
        lastRecherche = search;
        WebScreens.Current?.ShowOverlay();
        ControllerExternalData.SendAction(search);
    }

    /// <param name="after">Takes the whole reply.</param>
    public static void InfoClan(int no_club, bool IA, Action<JsonMap> after) =>
        ControllerExternalData.SendAction(new PHP_Club_InfoClub { no_club = no_club, isIa = IA, callback_data = after });

    /// <summary>The record is returned empty, and is filled when <paramref name="onReady"/> runs.</summary>
    public static ResultatRechercheClub GetInfosClub(int no_club, bool ia, Action? onReady)
    {
        var club = new ResultatRechercheClub { no_club = no_club, ClubIA = ia };
        club.GetInfosClub(onReady);
        return club;
    }

    public static void InfoJoueur(int no_joueur, Action<JsonMap> after) =>
        ControllerExternalData.SendAction(new PHP_Club_InfoJoueur { NoJoueur = no_joueur, callback_data = after });

    public static void InfoJoueurIA(int no_joueur, Action<JsonMap> after) =>
        ControllerExternalData.SendAction(new PHP_Club_InfoJoueur { NoJoueur = no_joueur, isIa = true, callback_data = after });

    /// <summary>
    /// With lastRecherche gone IsFresh is false, so the next search goes to the server even with
    /// the same criteria.
    /// </summary>
    public static void ResetRecherche()
    {
        lastRecherche = null;
        lastRechercheTime = 0;
        rechercheEnCours = false;
    }

    /// <summary>
    /// An empty result is never fresh, so it is asked for again. With a reply at second 100, the
    /// same search is answered from memory up to second 114 and sent again from 115.
    /// </summary>
    private static bool IsFresh(PHP_Club_ChercheClub search) =>
        lastRecherche is not null && GetCriteria(lastRecherche) == GetCriteria(search) && ResultatsRechercheClub.Resultats.Count > 0
            && ModelPrincipal.GetTempsPasseFrom(lastRechercheTime) <= freshness;

    /// <summary>
    /// Tuples compare by value, so two request objects with equal criteria count as the same
    /// search. A criterion added to the request must be added here too, or searches that differ in
    /// it alone would share results.
    /// </summary>
    private static (string?, int, int, string?, int, int, int) GetCriteria(PHP_Club_ChercheClub r) =>
        (r.Pays, r.CoupesMin, r.CoupesSomme, r.NomClub, r.Ouvert, r.MembreMin, r.MembreMax);

    /// <summary>
    /// The time is taken at the reply, not at the sending, so a slow answer loses none of its
    /// freshness. The flag falls before the callback runs, which lets the callback start another
    /// search.
    /// </summary>
    private static void OnFound(Action? after)
    {
        WebScreens.Current?.HideOverlay();
        rechercheEnCours = false;
        lastRechercheTime = ModelPrincipal.GetTimeStamp();
        after?.Invoke();
    }
}
