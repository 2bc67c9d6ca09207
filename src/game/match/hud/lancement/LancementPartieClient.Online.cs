using Pellomar.Game.Match.Net;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Match.Hud;

public static partial class LancementPartieClient
{
    /// <summary>Seconds that he waits for a free match before he is told so.</summary>
    private const int delaiAvis = 5;

    /// <summary>Tells him that he waits, and lets him go.</summary>
    private static Dialogue? avisDAttente;

    /// <summary>A match for cups, against whomever the master finds.</summary>
    public static void AfficheJeuOnline()
    {
        if (Commencer(online: true)) Verifier();
    }

    /// <param name="id_chat_event">The duel's item in the clan's chat; 0 between friends.</param>
    public static void LanceDuel(ModelInfoDuel infoDuel, int id_chat_event)
    {
        // A replay can be watched again, and somebody waits for him here.
        if (MultiplayerEventsManager.Implementation is MultiplayerEventManager_Replay) Reset();
        if (!Commencer(online: true)) return;

        partie_en_attente_ami = infoDuel;
        id_chat_event_duel_club = id_chat_event;
        AfficheJeu(TypeDePartie.ami);
        GestionTransition.PartenaireDuelTrouve(after: null, infoDuel);
    }

    /// <summary>Back into the match that the web service has reported.</summary>
    /// <param name="auto">Nobody has asked for a match: if this one is out of reach, the way leads home and not to a new one.</param>
    /// <param name="force">Also in the middle of a launch.</param>
    public static void RejoindrePartieEnCours(bool auto, bool force)
    {
        if (enCoursJeu && !force) return;

        StopTimeout();
        enCoursJeu = true;
        PartieEnCours = Maintenant;
        _enModeReco = auto ? Reco.Automatique : Reco.SurVerification;
        partie_en_attente_online = true;
        GestionTransition.LancementJeu(AfficherRecherche: true);
        Installer(online: true);
        ChargerScene();
        ScreenLoader.Texte = Textes.AdversaireTrouve;
        EcouterGameServer();
        Quillvexs_Client.type_de_partie = ModelPartieEnCours.type_de_partie;
        Quillvexs_Client.RejoindrePartieEnCours(InfosGameServer.FromModelPartieEnCours());
        if (ModelPartieEnCours.joueurs is { Count: 2 } joueurs)
            GestionTransition.PartenaireDuelTrouve(after: null, ModelInfoDuel.FromResumeJoueurCombats(joueurs));
        ModelPartieEnCours.Reset();
    }

    /// <inheritdoc cref="ILanceurDeParties.AttendreUnePartie"/>
    public static void AttendreUnePartie()
    {
        // The way home may have to ask for the shop's offers first: the held scene, given up only then, would take the new wait along.
        GameController.CancelAutoSceneActivation();
        RentrerSansMatch();
        AfficheJeuOnline();
    }

    /// <summary>Asks whether a match may begin.</summary>
    private static void Verifier()
    {
        var lancement = PartieEnCours;
        enCoursJeu = true;
        ScreenLoader.ShowOverlay();
        ControllerExternalData.SendAction(new PHP_Client_Partie_VerifierPartie
        {
            callback_empty = () =>
            {
                // He may have gone home meanwhile.
                if (lancement == PartieEnCours) RetourVerifierDebutPartiePossible();
            },
        });
    }

    private static void RetourVerifierDebutPartiePossible()
    {
        if (FromGestionPartie.action_verification != "attente")
        {
            CesserDAttendre();

            // However long he has waited, his match begins only now.
            PartieEnCours = Maintenant;
        }

        switch (FromGestionPartie.action_verification)
        {
            case "OK" when partie_en_attente_online:
                AfficheJeu(TypeDePartie.normal);
                break;
            case "OK":
                DoAfficheJeuOffline();
                break;
            case "rejoindre_partie":
                enCoursJeu = false;
                RejoindrePartieEnCours(auto: false, force: false);
                break;
            case "service_menu_affiche":
                Clore();
                MultiplayerEventsManager.Reset();
                ViewManager.AfficheMenu(appelServeurAvant: true);
                break;
            case "attente":
                // He does as he is told: nobody is to ask whether he is still there.
                InactivityChecker.ResetInactiveTime();
                enCoursJeu = false;
                // On his way home from a search, the change of scenes takes the veil away.
                ScreenLoader.ShowOverlay();
                SetTimeout.Add(Verifier, Math.Max(1, FromGestionPartie.temps_attente));
                if (avisDAttente is null && Maintenant - PartieEnCours >= delaiAvis) AnnoncerLAttente();
                break;
            case var action:
                throw new MyException($"[LancementPartieClient] RetourVerifierDebutPartiePossible action invalide: {action}");
        }
    }

    private static void AnnoncerLAttente()
    {
        // Taken away without an answer, as when the machine sleeps, it comes back while he still waits.
        avisDAttente = new(
            Textes.AttenteTitre, Textes.AttenteTexte, Textes.Annuler, RentrerSansMatch, SansReponse: () => avisDAttente = null);
        NativeDialogs.Demander(avisDAttente);
    }

    /// <summary>However his wait has ended, neither its veil nor its notice stays. Without a launch, the veil is somebody else's.</summary>
    private static void CesserDAttendre()
    {
        SetTimeout.Remove(Verifier);
        if (PartieEnCours > 0) ScreenLoader.HideOverlay();
        if (avisDAttente is { } avis) NativeDialogs.Retirer(avis);
        avisDAttente = null;
    }

    private static void AfficheJeu(TypeDePartie type)
    {
        Quillvexs_Client.type_de_partie = type;
        GestionTransition.LancementJeu(AfficherRecherche: type is not (TypeDePartie.replay or TypeDePartie.spectateur));
        StartTimeout(delaiLancement);
        Installer(online: true);
        ChargerSceneDerriereLeVolet();
        EcouterGameServer();
        Quillvexs_Client.IsOn = true;
        Quillvexs_Client.OnConnectedToMasterServer = () => ScreenLoader.Texte = Textes.ConnexionFaite;
        ScreenLoader.Texte = Textes.ConnexionEnCours;
        Quillvexs_Client.StartConnect();
    }

    private static void EcouterGameServer()
    {
        Quillvexs_Client.OnPartieTrouve = () => ScreenLoader.Texte = Textes.AdversaireTrouve;
        Quillvexs_Client.OnDataPartieReceived = PrepareGame;
        Quillvexs_Client.OnGameStarted = StartGame;
        Quillvexs_Client.OnFail = etape => OnFailConnect(matchMuet: etape == (int)Quillvexs_Client.Echec.GameServer);
    }

    /// <summary>The server lets go of a player who cannot reach his match.</summary>
    private static void AnnulerReco()
    {
        Action ensuite = _enModeReco == Reco.SurVerification ? AfficheJeuOnline : RetourMenuFinDePartie;
        ControllerExternalData.SendAction(new PHP_Client_Partie_AnnulerPartie { callback_empty = ensuite });
    }
}
