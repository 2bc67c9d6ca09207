/*
 * Turns each clan event from the master connection into its effect on this device. Effet only
 * chooses the effect; ReceptionEventSocket runs it after noting the time, setting the ping timer
 * and passing on donation news. Events that end in Mine answer the player's own actions and often
 * go to Conclure, the others are news from the clan. The order of the cases counts: those that
 * name the player stand before the general one, which would otherwise swallow them.
 */
using Pellomar.Game.Match.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using static Pellomar.Common.ClanEvents;

namespace Pellomar.Game.Web;

// What arrives, and the ping that keeps a quiet room open.
public static partial class ActionsClub
{
    private const int erreurDuServeur = 10119;
    /// <summary>
    /// The random part gives 150 to 210 and the margin makes it 155 to 215, so a timer set at the
    /// last event finds a silence of at least 150 when it fires, and pings.
    /// </summary>
    private const int silenceAvantPing = 150, dispersionDuPing = 60, margeDuPing = 5;
    private const string bonjour = "coucou";

    private static int LastReceptionActionClub;

    /// <summary>The clan's model has already taken what the event brings.</summary>
    public static void ReceptionEventSocket(string EventName, JsonMap? Datas, string RawDatas)
    {
        // An event that is not the clan's leaves the clock and the timer alone. Whether the event
        // names the player is tested here, before RattraperDons runs.
        if (Effet(EventName, new(Datas, RawDatas)) is not { } effet) return;

        // Any clan event breaks the silence, even one that leads to RienDePlus.
        LastReceptionActionClub = ModelPrincipal.GetTimeStamp();
        PreparePing();
        RattraperDons(Datas.GetDictionary(Room, "notif_immediate"));
        effet();
    }

    public static void PreparePing() =>
        SetTimeout.Add(SendClubPing, GameRandom.Between(silenceAvantPing, silenceAvantPing + dispersionDuPing) + margeDuPing);

    /// <summary>
    /// Sets the next timer even when no ping was due, so the chain goes on until Reset removes it.
    /// </summary>
    public static void SendClubPing()
    {
        if (ModelPrincipal.GetTempsPasseFrom(LastReceptionActionClub) >= silenceAvantPing) Pinger();
        PreparePing();
    }

    /// <summary>Null for an event that is not the clan's.</summary>
    private static Action? Effet(string evenement, ReponseDeClub recu) => evenement switch
    {
        Join + Mine => () => Conclure(rejoindre, recu, () => Entrer(recu.Salon.GetInt(0, "info_club", "club_no"))),
        FollowLink + Mine => () => LienSuivi(recu),
        AcceptInvitation + Mine => () => InviteAcceptee(recu),
        Invite + Mine => () => Conclure(inviter, recu),
        Admit + Mine => () => Conclure(accepterDemande, recu),
        TurnDown + Mine => () => Conclure(refuserDemande, recu),
        Leave + Mine => () => Conclure(quitter, recu, () => ChangerDeClan(0)),
        Edit + Mine => () => Conclure(modifier, recu),
        Expel + Mine => () => Conclure(exclure, recu),
        Promote + Mine => () => Conclure(promouvoir, recu),
        Collect + Mine =>
            () => Conclure(collecter, recu, () => From_Pots_Ouverture.FromDictionary(recu.Salon.GetDictionary("data_pour_client"))),
        AskCards + Mine => () => Conclure(demanderCarte, recu),
        Give + Mine => () => CarteDonnee(recu),
        ShareReplay + Mine => () => PartagerUnReplayComplete(recu),
        OfferDuel + Mine => () => Conclure(defier, recu),
        CancelDuel + Mine => () => Conclure(annulerDuel, recu),
        AcceptDuel + Mine => () => DuelAccepte(recu),
        DuelBegan + Mine => () => ActionEnCours = false,

        Show + Mine => EntrerAuSalon,
        Expel when MeNomme(recu.Salon, "joueur_exclu") => EtreExclu,
        Admit when MeNomme(recu.Salon, "joueur_accepte") => () => EtreAdmis(recu.Salon.GetDictionary("info_club")),
        TurnedDown when MeNomme(recu.Datas, "joueur_refus") => () => EtreRefuse(recu.Datas.GetString("club_nom")),
        Give when MeNomme(recu.Salon.GetDictionary("receveur"), "no_joueur") => () => CarteRecue(recu.Salon.GetDictionary("receveur")),
        AcceptDuel when JoueCeDuel(recu) => () => DuelAccepte(recu),
        WentOffline when MeNomme(recu.Salon, "joueur_deco") => Pinger,
        Error => () => ComportementErreurs.ResetGameFromError(recu.Brut, erreurDuServeur),

        Show or Ping or WentOffline or Join or Admit or TurnDown or TurnedDown or Leave or Edit or Expel or Promote or Say or Say + Mine
            or AskCards or Give or Collect or OfferDuel or CancelDuel or AcceptDuel or DuelBegan => RienDePlus,
        _ => null,
    };

    /// <summary>For an event whose news the clan's model has taken already.</summary>
    private static void RienDePlus()
    {
    }

    /// <summary>
    /// The -1 stands for a missing key, so that an event naming nobody is not taken for the
    /// player's.
    /// </summary>
    private static bool MeNomme(JsonMap? datas, string cle) => datas.GetInt(cle, -1) == ModelJoueur.IDJoueur;

    private static void EntrerAuSalon()
    {
        if (MasterSocketIO.IsClubConnected) return;

        ModelInfoClub.SaveState();
        // Set before the listeners run: a clan action begun by one of them would otherwise wait
        // for the room again.
        MasterSocketIO.IsClubConnected = true;
        MasterSocketIO.OnClubConnected.Invoke();
        SalonRejoint?.Invoke();
    }

    private static void Pinger()
    {
        if (MasterSocketIO.IsClubConnected) MasterSocketIO.SendEvent(Ping, bonjour);
    }
}
