/*
 * Applies the server's island replies to the static island models. PaseDatas takes the island
 * section out of the JSON, applies the common block, then hands the rest to the Read method for
 * that kind of request. Those methods record status words and, where the status is OK, deduct the
 * price and set new levels. SUCCESS means only that the reply was recognised, so callers must read
 * the status property to learn whether the action worked.
 */
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ModelIleAuxChampis;

namespace Pellomar.Game.Models;

/// <summary>Replies of the mushroom island. Each kind of action reads its last status word here.</summary>
public static class FromServicesIAC
{
    private const string ok = "OK";
    /// <summary>
    /// These numbers belong to farm requests; in training, for instance, 2 is a collection.
    /// </summary>
    private const int openPot = 2, repair = 3;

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
        if (jsonobject.GetDictionary("CLIENT__services_iac") is not { } island) return RetourServeur.ACTION_NON_VALIDE;

        // The cast does not reject a number outside the enum; such a request ends in the default
        // case below.
        var request = (IslandRequest)island.GetInt("service_demande");
        var reply = new Reply(island, island.GetInt("action"), island.GetString("status"));

        // From_Pots_Ouverture applies the common block itself.
        if ((request, reply.Action) is (IslandRequest.Farm, openPot)) From_Pots_Ouverture.FromDictionary(island);
        else FromPHPBase.ParseBase(island);

        switch (request)
        {
            // Must stand before the next case, or an outdated island would overwrite a newer
            // upgrade. The reply still counts as SUCCESS, and its boosts are read.
            case IslandRequest.Load when IsLoadOutdated: break;
            case IslandRequest.Load when island.GetDictionary("ile_au_champis") is { } state: FromDictionary(state); break;
            case IslandRequest.Save: break;
            case IslandRequest.Farm: ReadFarm(reply); break;
            case IslandRequest.Barracks when reply.Action is 1 or 2: ReadBarracks(reply); break;
            case IslandRequest.Production: ReadProduction(reply); break;
            case IslandRequest.Training: ReadTraining(reply); break;
            case IslandRequest.Castle: ReadCastle(reply); break;
            case IslandRequest.Boosters: ReadBoosters(reply); break;
            // Also reached by a Load without ile_au_champis and by barracks actions other than 1
            // and 2. The common block has been applied by then, the boosts below have not.
            default: return RetourServeur.ACTION_NON_VALIDE;
        }

        if (island.GetList("boostsmaj") is { } boosts) BoostsFromList(boosts);
        return RetourServeur.SUCCESS;
    }

    public static void Forget()
    {
        status_action_pot = status_action_caserne = status_action_production = status_action_entrainement = null;
        status_action_chateau = status_achat_booster = status_activer_booster = null;
        collecte_entranement_nb_cartes = collecte_entranement_no_fruit = 0;
    }

    private static void ReadFarm(Reply reply)
    {
        status_action_pot = reply.Status;
        IACFermeAuxChampis.FromDictionary(reply.Data.GetDictionary("ferme_aux_champis"));
        if (reply is { Action: repair, Status: ok }) reply.Pay();
    }

    private static void ReadBarracks(Reply reply)
    {
        status_action_caserne = reply.Status;
        if (reply is not { Action: 1, Status: ok }) return;

        reply.Pay();
        // The level goes first because MajDatas derives budget, places and intervals from it and
        // fits the fighters to them.
        IACCaserne.NivActu = reply.Data.GetInt("niv_caserne");
        IACCaserne.MajDatas();
    }

    private static void ReadProduction(Reply reply)
    {
        if (reply.Action != 1) return;

        status_action_production = reply.Status;
        if (reply.Status != ok) return;

        reply.Pay();
        // Zones count from 0 in the order of TailleZoneProduction, so 2 is GRANDE. In a farm of 3
        // workers, num 3 adds one, num 1 changes a level and num 5 is ignored, as is an unknown
        // zone.
        Champs.ElementAtOrDefault(reply.Data.GetInt("zone"))?.Hire(reply.Data.GetInt("num"), reply.Data.GetInt("niv"));
    }

    private static void ReadTraining(Reply reply)
    {
        IACCampEntrainement.FromDictionary(reply.Data.GetDictionary("entrainement"));
        if (reply.Action is 1 or 2) status_action_entrainement = reply.Status;
        if (reply is { Action: 1, Status: ok }) reply.Pay();
        if (reply.Action != 2) return;

        // Replaced by each collection, whatever its status; other actions leave the last result
        // readable.
        collecte_entranement_nb_cartes = reply.Data.GetInt("nb_cartes_recues");
        collecte_entranement_no_fruit = reply.Data.GetInt("no_fruit");
    }

    private static void ReadCastle(Reply reply)
    {
        status_action_chateau = reply.Status;
        if (reply.Status != ok) return;

        reply.Pay();
        IACChateau.NivActu = reply.Data.GetInt("niv_chateau");
    }

    private static void ReadBoosters(Reply reply)
    {
        if (reply.Action == 1) status_achat_booster = reply.Status;
        if (reply.Action == 2) status_activer_booster = reply.Status;
        if (reply is not { Action: 1 or 2, Status: ok }) return;

        // The reply's list replaces the stock instead of adding to it; a missing list empties it.
        ListeBoosters = reply.Data.GetListInt("liste_boosts") ?? [];
        if (reply.Action == 2 && reply.Data.GetList("boosts") is { } boosts) BoostsFromList(boosts);
    }

    private sealed record Reply(JsonMap Data, int Action, string? Status)
    {
        /// <summary>
        /// Subtracts the price that the server names, not a local one: a stock of 500 with
        /// cout_piment 120 leaves 380. Call it once per reply, after checking the status.
        /// </summary>
        public void Pay() => NBPiments -= Data.GetDouble("cout_piment");
    }
}
