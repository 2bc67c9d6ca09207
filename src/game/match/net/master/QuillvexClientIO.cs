using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Match.Net;

/// <summary>Matchmaking: asks the master for a match, and reports its game server (host, port, ticket) or a failure.</summary>
public static partial class QuillvexClientIO
{
    private const float delaiConnexion = 5, delaiAccuse = 5, delaiRecherche = 20, delaiDuel = 12;

    /// <summary>By then the master has found a bot for a player who is alone, unless no match is free.</summary>
    private const float delaiComplet = 8;

    private static Action<string, int, string>? OnSuccessRecherche;
    private static Action? OnFailRecherche;
    private static bool RechercheActuForceIA;
    private static int RechercheActuRetry;

    /// <summary>The search that waits for the connection.</summary>
    private static Action? envoiEnAttente;

    /// <summary>Of the search that has been sent.</summary>
    public static TypeDePartie type_de_partie { get; private set; } = TypeDePartie.none;

    /// <summary>A search is under way that will end by itself, well or badly.</summary>
    public static bool RechercheMinutee { get; private set; }

    public static void RechercherPartieNormale(bool forceIA, Action<string, int, string> OnSuccess, Action OnFail)
    {
        if (!Accepter(OnSuccess, OnFail)) return;

        RechercheActuForceIA = forceIA;
        RechercheActuRetry = 0;
        TenterPartieNormale();
    }

    public static void RechercherPartieAmi(Action<string, int, string> OnSuccess, Action OnFail)
    {
        if (Accepter(OnSuccess, OnFail)) UneFoisConnecte(EnvoyerDuel);
    }

    public static void RechercherPartieEntrainement(Action<string, int, string> OnSuccess, Action OnFail)
    {
        if (Accepter(OnSuccess, OnFail)) UneFoisConnecte(() => Envoyer(TypeDePartie.entrainement, MasterEvents.Training, []));
    }

    public static void ReceptionEventSocket(string EventName, JsonMap? Datas, string RawDatas)
    {
        switch (EventName)
        {
            case MasterEvents.SearchTaken:
                SetTimeout.Remove(Retenter);
                if (Datas.GetString("status") == MasterEvents.AlreadyPlaying) Repondre(Datas);
                break;
            case MasterEvents.GameServer:
                Repondre(Datas);
                break;
            case MasterEvents.NoGameServer:
                Repondre(null);
                break;
        }
    }

    public static void Reset()
    {
        type_de_partie = TypeDePartie.none;
        Clore();
    }

    private static bool Accepter(Action<string, int, string> OnSuccess, Action OnFail)
    {
        if (type_de_partie != TypeDePartie.none || envoiEnAttente is not null)
        {
            OnFail();
            return false;
        }

        OnSuccessRecherche = OnSuccess;
        OnFailRecherche = OnFail;
        return true;
    }

    private static void UneFoisConnecte(Action envoi)
    {
        envoiEnAttente = envoi;
        if (MasterSocketIO.IsSocketConnected) EnvoyerEnAttente();
        else MasterSocketIO.OnSocketConnected.AddListener(EnvoyerEnAttente);
    }

    private static void EnvoyerEnAttente()
    {
        MasterSocketIO.OnSocketConnected.RemoveListener(EnvoyerEnAttente);
        var envoi = envoiEnAttente;
        envoiEnAttente = null;
        envoi?.Invoke();
    }

    private static void TenterPartieNormale()
    {
        Minuter(delaiConnexion);
        UneFoisConnecte(EnvoyerPartieNormale);
    }

    private static void EnvoyerPartieNormale()
    {
        Minuter(delaiRecherche);
        SetTimeout.Add(Retenter, delaiAccuse);
        SetTimeout.Add(VoirSiComplet, delaiComplet);
        Envoyer(TypeDePartie.normal, MasterEvents.Search, new()
        {
            ["nb_couronnes"] = ModelJoueur.coupe,
            ["force_ia"] = RechercheActuForceIA ? 1 : 0,
            ["joueurs_affrontes"] = ListeAdversaires,
            ["delta"] = ParamsJeu.GetParamAreneMoi()?.delta_coupes ?? 0,
        });
    }

    private static void EnvoyerDuel()
    {
        var duel = Lanceur.Actuel?.partie_en_attente_ami;
        Minuter(delaiDuel);
        Envoyer(TypeDePartie.ami, MasterEvents.Duel, new()
        {
            ["no_joueur_inviteur"] = duel?.j1?.no_joueur ?? 0,
            ["no_joueur_invite"] = duel?.j2?.no_joueur ?? 0,
            ["no_club"] = ModelJoueur.no_clan,
            ["ID_chat_event"] = Lanceur.Actuel?.id_chat_event_duel_club ?? 0,
        });
    }

    private static void Envoyer(TypeDePartie type, string evenement, JsonMap demande)
    {
        type_de_partie = type;
        demande["no_joueur"] = ModelJoueur.IDJoueur;
        demande["version"] = MasterEvents.Version;
        MasterSocketIO.SendEvent(evenement, demande);
    }

    private static void Minuter(float delai)
    {
        RechercheMinutee = true;
        SetTimeout.Add(Expirer, delai);
    }

    /// <summary>Searches again: first as before, then for a bot; after that it gives up.</summary>
    private static void Retenter()
    {
        SetTimeout.Remove(Retenter);
        if (++RechercheActuRetry > 2)
        {
            Echouer();
            return;
        }

        RechercheActuForceIA |= RechercheActuRetry == 2;
        TenterPartieNormale();
    }

    private static void Expirer()
    {
        if (type_de_partie != TypeDePartie.ami && RechercheActuRetry == 0) Retenter();
        else if (type_de_partie == TypeDePartie.none) Echouer();
        else Verifier();
    }

    /// <summary>
    /// Others may have taken the last free match since the player was let in, who then waits at home, is told so and may give up.
    /// </summary>
    private static void VoirSiComplet() => Interroger(() =>
    {
        // A match that is being prepared is worth a second's wait, a free one more.
        if (FromGestionPartie.action_verification == "attente" && FromGestionPartie.temps_attente > 1) Attendre();
    });

    /// <summary>The match may have been made, and only its address lost.</summary>
    private static void Verifier() => Interroger(() =>
    {
        if (FromGestionPartie.action_verification == "rejoindre_partie")
        {
            Clore();
            Lanceur.Actuel?.RejoindrePartieEnCours(auto: true, force: true);
        }
        else if (FromGestionPartie.action_verification == "attente" && type_de_partie == TypeDePartie.normal) Attendre();
        else Echouer();
    });

    private static void Interroger(Action conclure)
    {
        var recherche = OnFailRecherche;
        ControllerExternalData.SendAction(new PHP_Client_Partie_VerifierPartie
        {
            callback_empty = () =>
            {
                // The address may have come meanwhile.
                if (ReferenceEquals(OnFailRecherche, recherche)) conclure();
            },
        });
    }

    private static void Attendre()
    {
        Clore();
        Lanceur.Actuel?.AttendreUnePartie();
    }

    private static void Repondre(JsonMap? datas)
    {
        if (type_de_partie == TypeDePartie.none) return;

        if (datas.GetString("game_server_ip") is { Length: > 0 } hote && datas.GetInt("game_server_port") is > 0 and var port)
        {
            var trouve = OnSuccessRecherche;
            Clore();
            trouve?.Invoke(hote, port, datas.GetString("ticket") ?? "");
        }
        else Echouer();
    }

    private static void Echouer()
    {
        var echec = OnFailRecherche;
        Clore();
        echec?.Invoke();
    }

    /// <summary>Nothing more is sent or reported.</summary>
    private static void Clore()
    {
        OnSuccessRecherche = null;
        OnFailRecherche = null;
        envoiEnAttente = null;
        RechercheActuRetry = 0;
        RechercheMinutee = false;
        SetTimeout.Remove(Expirer);
        SetTimeout.Remove(Retenter);
        SetTimeout.Remove(VoirSiComplet);
    }
}
