/*
 * Checks a web-service reply against the awaited request and passes it to the reader that fits the
 * action. UpdateModels compares the numbers first, then corrects the clock offset, raises the
 * events, and only then hands the same map to a reader, whose result it returns. Listeners
 * therefore run before that reader has updated the models.
 */
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Game.Models;

public static partial class ModelPrincipal
{
    /// <summary>A reply names an event for the analytics.</summary>
    public static event Action<string>? AnalyticsEventRequested;

    /// <summary>A reply says that the next sign of life to the server can wait.</summary>
    public static event Action? SessionRefreshed;

    /// <summary>The request that the last reply answers; -1 when it did not say.</summary>
    public static int xml_id { get; private set; }

    /// <summary>Where every reply of the web services comes in.</summary>
    /// <param name="xml_id_valide">The request that waits for an answer.</param>
    public static RetourServeur UpdateModels(ActionsServeur num_action, JsonMap jsonobject, int xml_id_valide)
    {
        // Stored before the checks, so a rejected reply also replaces the last number. With 7
        // awaited, a reply numbered 6 leaves 6 here and returns WRONG_XML, and neither clock nor
        // models change.
        xml_id = jsonobject.GetInt("xml_id", -1);
        if (xml_id < 0) return RetourServeur.NO_XML_ID;
        if (xml_id != xml_id_valide) return RetourServeur.WRONG_XML;

        var time = jsonobject.GetInt("heure");
        // What the device's clock lacks to match the server's: 1000 from the server at 940 on the
        // device gives 60. A time of zero or less keeps the earlier offset.
        if (time > 0) _deltaTime = time - GetTimeStampDevice();

        if (jsonobject.GetString("adjust_event") is { Length: > 0 } eventName) AnalyticsEventRequested?.Invoke(eventName);
        if (jsonobject.GetInt("maj_session") == 1) SessionRefreshed?.Invoke();

        // SERVICE_GET_TEXTES succeeds without its content being read here. An action without an
        // arm is refused only now, after the clock and the events have been handled.
        return num_action switch
        {
            ActionsServeur.INIT => FromInit.PaseDatas(jsonobject),
            ActionsServeur.LOGIN or ActionsServeur.LOGIN_SESSION => FromLogin.PaseDatas(jsonobject),
            ActionsServeur.GESTION_PARTIE_CLIENT or ActionsServeur.GESTION_PARTIE_GAME_SERVER => FromGestionPartie.PaseDatas(jsonobject),
            ActionsServeur.BOUTIQUE => FromValidePaiementMobile.PaseDatas(jsonobject),
            ActionsServeur.SYNC_GAME_CENTER => FromSyncGameCenter.PaseDatas(jsonobject),
            ActionsServeur.SERVICES_MENU => FromServicesMenu.PaseDatas(jsonobject),
            ActionsServeur.SERVICES_CARTES => FromServicesCartes.PaseDatas(jsonobject),
            ActionsServeur.SERVICES_CLUB_CLIENT => FromServiceClubClient.PaseDatas(jsonobject),
            ActionsServeur.SERVICE_MESSAGES => FromServicesMessages.PaseDatas(jsonobject),
            ActionsServeur.SERVICE_AMIS => FromServicesAmis.PaseDatas(jsonobject),
            ActionsServeur.SERVICE_CLASSEMENT => FromServicesClassement.PaseDatas(jsonobject),
            ActionsServeur.SERVICE_NOTIFS_INTERNES => FromNotifsInternes.PaseDatas(jsonobject),
            ActionsServeur.SERVICE_NOTIFS_PUSH => FromNotifsPush.PaseDatas(jsonobject),
            ActionsServeur.SERVICE_GET_TEXTES => RetourServeur.SUCCESS,
            ActionsServeur.SERVICE_ILE_AUX_CHAMPIS => FromServicesIAC.PaseDatas(jsonobject),
            _ => RetourServeur.ACTION_NON_VALIDE,
        };
    }
}
