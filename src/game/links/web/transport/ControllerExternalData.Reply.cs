using Pellomar.Game.Models;
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Game.Web;

// What becomes of a reply.
public static partial class ControllerExternalData
{
    private const int maxResends = 2;

    // The request has been turned into a login, or has been given a new password: each happens once.
    private static bool isLoginRedone;
    private static bool isPasswordRenewed;

    /// <summary>The service that the request was meant for, while it is sent as a login instead.</summary>
    private static ActionsServeur? interruptedService;

    /// <summary>The last reply as it came, secrets included: pass it through <see cref="SecretMask"/> before anybody sees it.</summary>
    public static string? DernierRetourServer { get; private set; }

    public static void ShareLastRetour() => ComportementShare.ShareTextUsingShareSheet(SecretMask.WriteText(DernierRetourServer ?? ""));

    private static void _actionComplete(PHP_Base action, string received)
    {
        DernierRetourServer = Unscramble(action, received);
        JsonMap reply;
        try
        {
            if (action.num_action == ActionsServeur.LOGIN_SESSION && ServerReply.WantsLogin(DernierRetourServer))
            {
                RedoLogin(action);
                return;
            }

            reply = ServerReply.Read(DernierRetourServer);
            if (ServerReply.GetResendOrder(reply) is { } lastKnown)
            {
                SendAgain(action, lastKnown);
                return;
            }

            Apply(action, reply);
        }
        catch (ServerFailure failure)
        {
            if (!TryRecover(action, failure.ID)) _dataFail(failure.Outcome, failure.Detail, failure.ID);
            return;
        }

        if (interruptedService is { } service && _actionActu == action) Resume(action, service);
        else Complete(action, () => action.callback_data?.Invoke(reply));
    }

    private static void _actionCompleteRaw(PHP_Base action, byte[] bytes) => Complete(action, () => action.callback_binary?.Invoke(bytes));

    /// <summary>The island's replies may come scrambled, or plain.</summary>
    private static string Unscramble(PHP_Base action, string received)
    {
        if (action.num_action != ActionsServeur.SERVICE_ILE_AUX_CHAMPIS) return received;

        var plain = Vigenere.DecrypteVigenere(received, GetSecureKey(action.xml_id), limite: false);
        return plain is ['{', _, ..] ? plain : received;
    }

    private static void Apply(PHP_Base action, JsonMap reply)
    {
        var outcome = ModelPrincipal.UpdateModels(action.num_action, reply, action.xml_id);
        if (outcome != RetourServeur.SUCCESS) throw new ServerFailure(outcome);
        if (ModelPrincipal.xml_id != action.xml_id) throw new ServerFailure(RetourServeur.WRONG_XML);
    }

    private static void SendAgain(PHP_Base action, int lastKnown)
    {
        if (++nb_retry > maxResends || lastKnown <= 0) throw new ServerFailure(RetourServeur.ACTION_NON_VALIDE);

        _old_xml_id = lastKnown;
        action.xml_id = GetXML_ID();
        _resendAction();
    }

    /// <summary>True when another login may mend what the server has refused, and is on its way.</summary>
    private static bool TryRecover(PHP_Base action, int error)
    {
        var isLogin = action.num_action is ActionsServeur.LOGIN or ActionsServeur.LOGIN_SESSION;
        switch (error)
        {
            // A post that went unanswered may have acted: asked again under new numbers, it would act twice.
            case ServerReply.LoginExpired when !isLoginRedone && (isLogin || nb_timeout == 0):
                isLoginRedone = true;
                break;

            case ServerReply.PasswordRefused when !isPasswordRenewed && isLogin && ComportementLogin.RecoverAccount():
                isPasswordRenewed = true;
                action.ReloadAccount();
                break;

            default:
                return false;
        }

        if (!isLogin) interruptedService = action.num_action;
        RedoLogin(action);
        return true;
    }

    private static void RedoLogin(PHP_Base action)
    {
        action.num_action = ActionsServeur.LOGIN;
        _resendAction();
    }

    // The login's reply says nothing of what was asked: callbacks that ran now would take an earlier request's outcome for their own.
    private static void Resume(PHP_Base action, ActionsServeur service)
    {
        interruptedService = null;
        _old_xml_id = _xml_id;
        nb_timeout = 0;
        action.num_action = service;
        AssignNumber(action);
        _resendAction();
    }

    private static void Complete(PHP_Base action, Action deliver)
    {
        // Reading the reply may have raised an error, which has ended every request.
        if (_actionActu != action) return;

        GoToNext();
        deliver();
        action.callback_empty?.Invoke();
        PrepareRefreshSessionAuto();
        lastActionTime = ModelPrincipal.GetTimeStamp();
    }

    private static void GoToNext()
    {
        SetTimeout.Remove(_retryAction);
        MasqueOverlayTimeout();
        _old_xml_id = _xml_id;
        _actionActu = null;
        _actionEnCours = false;
        ForgetAttempts();
        TrySendNextAction();
    }

    private static void ForgetAttempts()
    {
        nb_retry = 0;
        nb_timeout = 0;
        isLoginRedone = false;
        isPasswordRenewed = false;
        interruptedService = null;
    }

    private static void _dataFail(RetourServeur cas, string? message_debug, int errorID)
    {
        var action = _actionActu;
        ForgetAttempts();
        if (errorID > 0 && action?.callback_fail_status?.Invoke(errorID) == true)
        {
            if (_actionActu == action) GoToNext();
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
            MyException.Report($"[ControllerExternalData] cas non reconnu : {cas}", ListeErreurs.PHP__CAS_NON_RECONNU);
        }
        else if (cas is RetourServeur.IDJ_FAIL or RetourServeur.PASS_FAIL && PreferencesJoueur.no_joueur > 0)
        {
            ComportementLogin.OfferToGiveUpAccount();
        }
        else
        {
            MasqueOverlayTimeout();
            ComportementErreurs.ResetGameFromError(cas, message_debug, errorID == -1 ? GetErrorNumber(cas) : errorID);
        }
    }

    private static int GetErrorNumber(RetourServeur outcome) => outcome switch
    {
        RetourServeur.NO_XML_ID => ListeErreurs.PHP__NO_XML_ID,
        RetourServeur.ACTION_NON_VALIDE => ListeErreurs.PHP__ACTION_NON_VALIDE,
        RetourServeur.JSON_DATA_ERROR => ListeErreurs.PHP__JSON_DATA_ERROR,
        RetourServeur.WRONG_XML => ListeErreurs.PHP__WRONG_XML,
        RetourServeur.DECO => ListeErreurs.PHP__DECO,
        _ => -1,
    };
}
