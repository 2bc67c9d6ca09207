/*
 * Applies a reply of the island's service to the static island models and keeps its status word
 * for whoever sent the request. PaseDatas unwraps the reply, applies the common block, then picks
 * one handler by the kind of request. The handlers store the status, and on "OK" they take the
 * cost from NBPiments and set new levels or workers. A status stays until a later reply of its
 * kind or Reinitialiser, so read it after PaseDatas has returned.
 */
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ModelIleAuxChampis;

namespace Pellomar.Game.Models;

/// <summary>Replies of the mushroom island. Each kind of action reads its last status word here.</summary>
public static class FromServicesIAC
{
    private const string ok = "OK";
    /// <summary>
    /// Action numbers of a Farm request; the same numbers mean other things for other requests.
    /// </summary>
    private const int ouvrirUnPot = 2, reparer = 3;

    public static string? status_action_pot { get; private set; }
    public static string? status_action_caserne { get; private set; }
    public static string? status_action_production { get; private set; }
    public static string? status_action_entrainement { get; private set; }
    public static string? status_action_chateau { get; private set; }
    public static string? status_achat_booster { get; private set; }
    public static string? status_activer_booster { get; private set; }

    // What the last training brought.
    public static int collecte_entranement_nb_cartes { get; private set; }
    public static int collecte_entranement_no_fruit { get; private set; }

    public static RetourServeur PaseDatas(JsonMap jsonobject)
    {
        // Without the island's block nothing is applied, not even the common part.
        if (jsonobject.GetDictionary("CLIENT__services_iac") is not { } ile) return RetourServeur.ACTION_NON_VALIDE;

        var demande = (IslandRequest)ile.GetInt("service_demande");
        var reponse = new Reponse(ile, ile.GetInt("action"), ile.GetString("status"));

        // From_Pots_Ouverture applies the common block itself.
        if ((demande, reponse.Action) is (IslandRequest.Farm, ouvrirUnPot)) From_Pots_Ouverture.FromDictionary(ile);
        else FromPHPBase.ParseBase(ile);

        // The common block is already applied here, so a reply refused by the default case has
        // still left its mark there.
        switch (demande)
        {
            // Must stand before the next case: the island sent with an overtaken load is ignored,
            // yet the reply counts as a success.
            case IslandRequest.Load when ChargementDepasse: break;
            // A load without its island matches no case and ends in the default.
            case IslandRequest.Load when ile.GetDictionary("ile_au_champis") is { } etat: FromDictionary(etat); break;
            case IslandRequest.Save: break;
            case IslandRequest.Farm: Ferme(reponse); break;
            // Barracks replies with another action are refused before they touch the status.
            case IslandRequest.Barracks when reponse.Action is 1 or 2: Caserne(reponse); break;
            case IslandRequest.Production: Production(reponse); break;
            case IslandRequest.Training: Entrainement(reponse); break;
            case IslandRequest.Castle: Chateau(reponse); break;
            case IslandRequest.Boosters: Boosters(reponse); break;
            default: return RetourServeur.ACTION_NON_VALIDE;
        }

        // Comes after the handlers, so this list has the last word over the "boosts" that Boosters
        // may just have applied.
        if (ile.GetList("boostsmaj") is { } boosts) BoostsFromList(boosts);
        return RetourServeur.SUCCESS;
    }

    public static void Reinitialiser()
    {
        status_action_pot = status_action_caserne = status_action_production = status_action_entrainement = null;
        status_action_chateau = status_achat_booster = status_activer_booster = null;
        collecte_entranement_nb_cartes = collecte_entranement_no_fruit = 0;
    }

    private static void Ferme(Reponse reponse)
    {
        status_action_pot = reponse.Status;
        // The farm is passed on whatever the status or action; only a successful repair is paid
        // below.
        IACFermeAuxChampis.FromDictionary(reponse.Datas.GetDictionary("ferme_aux_champis"));
        if (reponse is { Action: reparer, Status: ok }) reponse.Payer();
    }

    private static void Caserne(Reponse reponse)
    {
        status_action_caserne = reponse.Status;
        // Action 2 only leaves its status; the cost and the new level belong to action 1.
        if (reponse is not { Action: 1, Status: ok }) return;

        reponse.Payer();
        // The level is taken as the server sends it, not counted up, and is in place before
        // MajDatas runs.
        IACCaserne.NivActu = reponse.Datas.GetInt("niv_caserne");
        IACCaserne.MajDatas();
    }

    private static void Production(Reponse reponse)
    {
        // Other actions count as handled but leave the last status as it was.
        if (reponse.Action != 1) return;

        status_action_production = reponse.Status;
        if (reponse.Status != ok) return;

        reponse.Payer();
        // A zone outside Champs gives null, and nobody is hired.
        Champs.ElementAtOrDefault(reponse.Datas.GetInt("zone"))?.Embaucher(reponse.Datas.GetInt("num"), reponse.Datas.GetInt("niv"));
    }

    private static void Entrainement(Reponse reponse)
    {
        // The camp follows the server even when the action failed; a reply without it leaves the
        // camp as it is.
        IACCampEntrainement.FromDictionary(reponse.Datas.GetDictionary("entrainement"));
        if (reponse.Action is 1 or 2) status_action_entrainement = reponse.Status;
        if (reponse is { Action: 1, Status: ok }) reponse.Payer();
        // Action 2 is the one that brings cards; after any other the previous result stays
        // readable.
        if (reponse.Action != 2) return;

        collecte_entranement_nb_cartes = reponse.Datas.GetInt("nb_cartes_recues");
        collecte_entranement_no_fruit = reponse.Datas.GetInt("no_fruit");
    }

    private static void Chateau(Reponse reponse)
    {
        status_action_chateau = reponse.Status;
        if (reponse.Status != ok) return;

        reponse.Payer();
        IACChateau.NivActu = reponse.Datas.GetInt("niv_chateau");
    }

    private static void Boosters(Reponse reponse)
    {
        // Buying and activating keep separate words, so one does not overwrite the other.
        if (reponse.Action == 1) status_achat_booster = reponse.Status;
        if (reponse.Action == 2) status_activer_booster = reponse.Status;
        if (reponse is not { Action: 1 or 2, Status: ok }) return;

        // The server's list replaces the old one whole; a successful reply without it leaves no
        // boosters.
        ListeBoosters = reponse.Datas.GetListInt("liste_boosts") ?? [];
        if (reponse.Action == 2 && reponse.Datas.GetList("boosts") is { } boosts) BoostsFromList(boosts);
    }

    private sealed record Reponse(JsonMap Datas, int Action, string? Status)
    {
        /// <summary>
        /// Each call subtracts the cost again, so a handler must call it once per reply, and only
        /// after checking for "OK".
        /// </summary>
        public void Payer() => NBPiments -= Datas.GetDouble("cout_piment");
    }
}
