using Pellomar.Game.Models;
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Game.Web;

// What becomes of a reply.
public static partial class ControllerExternalData
{
    private const int renvoisMax = 2;

    // The request has been turned into a login, or has been given a new password: each happens once.
    private static bool loginRefait;
    private static bool passeRefait;

    /// <summary>The service that the request was meant for, while it is a login.</summary>
    private static ActionsServeur? serviceInterrompu;

    /// <summary>The last reply as it came, secrets included: pass it through <see cref="Masque"/> before anybody sees it.</summary>
    public static string? DernierRetourServer { get; private set; }

    public static void ShareLastRetour() => ComportementShare.ShareTextUsingShareSheet(Masque.Texte(DernierRetourServer ?? ""));

    private static void _actionComplete(PHP_Base action, string recu)
    {
        DernierRetourServer = Eclaircir(action, recu);
        JsonMap reponse;
        try
        {
            if (action.num_action == ActionsServeur.LOGIN_SESSION && ReponseServeur.VeutUnLogin(DernierRetourServer))
            {
                RefaireLogin(action);
                return;
            }

            reponse = ReponseServeur.Lire(DernierRetourServer);
            if (ReponseServeur.OrdreDeRenvoi(reponse) is { } dernierConnu)
            {
                Renvoyer(action, dernierConnu);
                return;
            }

            Appliquer(action, reponse);
        }
        catch (EchecServeur echec)
        {
            if (!Rattraper(action, echec.ID)) _dataFail(echec.Cas, echec.Detail, echec.ID);
            return;
        }

        if (serviceInterrompu is { } service && _actionActu == action) Reprendre(action, service);
        else Terminer(action, () => action.callback_data?.Invoke(reponse));
    }

    private static void _actionCompleteRaw(PHP_Base action, byte[] octets) => Terminer(action, () => action.callback_binary?.Invoke(octets));

    /// <summary>The island's replies may come scrambled, or plain.</summary>
    private static string Eclaircir(PHP_Base action, string recu)
    {
        if (action.num_action != ActionsServeur.SERVICE_ILE_AUX_CHAMPIS) return recu;

        var clair = Vigenere.DecrypteVigenere(recu, GetSecureKey(action.xml_id), limite: false);
        return clair is ['{', _, ..] ? clair : recu;
    }

    private static void Appliquer(PHP_Base action, JsonMap reponse)
    {
        var retour = ModelPrincipal.UpdateModels(action.num_action, reponse, action.xml_id);
        if (retour != RetourServeur.SUCCESS) throw new EchecServeur(retour);
        if (ModelPrincipal.xml_id != action.xml_id) throw new EchecServeur(RetourServeur.WRONG_XML);
    }

    private static void Renvoyer(PHP_Base action, int dernierConnu)
    {
        if (++nb_retry > renvoisMax || dernierConnu <= 0) throw new EchecServeur(RetourServeur.ACTION_NON_VALIDE);

        _old_xml_id = dernierConnu;
        action.xml_id = GetXML_ID();
        _resendAction();
    }

    /// <summary>True when another login may mend what the server has refused, and is on its way.</summary>
    private static bool Rattraper(PHP_Base action, int erreur)
    {
        var estLogin = action.num_action is ActionsServeur.LOGIN or ActionsServeur.LOGIN_SESSION;
        switch (erreur)
        {
            // A post that went unanswered may have acted: asked again under new numbers, it would act twice.
            case ReponseServeur.LoginPerime when !loginRefait && (estLogin || nb_timeout == 0):
                loginRefait = true;
                break;

            case ReponseServeur.PasseRefuse when !passeRefait && estLogin && ComportementLogin.RetrouverLeCompte():
                passeRefait = true;
                action.RelireCompte();
                break;

            default:
                return false;
        }

        if (!estLogin) serviceInterrompu = action.num_action;
        RefaireLogin(action);
        return true;
    }

    private static void RefaireLogin(PHP_Base action)
    {
        action.num_action = ActionsServeur.LOGIN;
        _resendAction();
    }

    // The login's reply says nothing of what was asked: callbacks that ran now would take an earlier request's outcome for their own.
    private static void Reprendre(PHP_Base action, ActionsServeur service)
    {
        serviceInterrompu = null;
        _old_xml_id = _xml_id;
        nb_timeout = 0;
        action.num_action = service;
        Numeroter(action);
        _resendAction();
    }

    private static void Terminer(PHP_Base action, Action livrer)
    {
        // Reading the reply may have raised an error, which has ended every request.
        if (_actionActu != action) return;

        PasserALaSuite();
        livrer();
        action.callback_empty?.Invoke();
        PrepareRefreshSessionAuto();
        lastActionTime = ModelPrincipal.GetTimeStamp();
    }

    private static void PasserALaSuite()
    {
        MasqueOverlayTimeout();
        _old_xml_id = _xml_id;
        _actionActu = null;
        _actionEnCours = false;
        OublierEssais();
        TrySendNextAction();
    }

    private static void OublierEssais()
    {
        nb_retry = 0;
        nb_timeout = 0;
        loginRefait = false;
        passeRefait = false;
        serviceInterrompu = null;
    }

    private static void _dataFail(RetourServeur cas, string? message_debug, int errorID)
    {
        var action = _actionActu;
        OublierEssais();
        if (errorID > 0 && action?.callback_fail_status?.Invoke(errorID) == true)
        {
            if (_actionActu == action) PasserALaSuite();
            PrepareRefreshSessionAuto();
            return;
        }

        // Nothing more is sent until the reset: the queue stays marked as busy.
        _actionActu = null;
        action?.callback_fail?.Invoke();

        // That callback may have started the game again: the new login must not be cut off for the old one's error.
        if (_actionActu is not null) return;

        if (!Enum.IsDefined(cas))
        {
            MyException.Declarer($"[ControllerExternalData] cas non reconnu : {cas}", ListeErreurs.PHP__CAS_NON_RECONNU);
        }
        else if (cas is RetourServeur.IDJ_FAIL or RetourServeur.PASS_FAIL && PreferencesJoueur.no_joueur > 0)
        {
            ComportementLogin.ProposerDeRenoncer();
        }
        else
        {
            MasqueOverlayTimeout();
            ComportementErreurs.ResetGameFromError(cas, message_debug, errorID == -1 ? NumeroDe(cas) : errorID);
        }
    }

    private static int NumeroDe(RetourServeur cas) => cas switch
    {
        RetourServeur.NO_XML_ID => ListeErreurs.PHP__NO_XML_ID,
        RetourServeur.ACTION_NON_VALIDE => ListeErreurs.PHP__ACTION_NON_VALIDE,
        RetourServeur.JSON_DATA_ERROR => ListeErreurs.PHP__JSON_DATA_ERROR,
        RetourServeur.WRONG_XML => ListeErreurs.PHP__WRONG_XML,
        RetourServeur.DECO => ListeErreurs.PHP__DECO,
        _ => -1,
    };
}
