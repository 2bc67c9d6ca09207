using Pellomar.Game.Models;
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Game.Web;

/// <summary>
/// A request to the web service, for <see cref="ControllerExternalData.SendAction"/>. Account and session are those of the moment it is
/// made. One that is dropped, before the login or while disconnected, runs none of its callbacks.
/// </summary>
public class PHP_Base(ActionsServeur action)
{
    /// <summary>True when the server's error is dealt with: the request then ends quietly, with no other callback.</summary>
    public delegate bool ActionFailStatus(int errorID);

    /// <summary>The session's id, from the latest start.</summary>
    public static string? static_session => FromInit.session;

    public string version_client { get; } = ParamClient.VERSION_CLIENT_COMPLETE;
    public string plateforme { get; } = "android";
    public ActionsServeur num_action { get; internal set; } = action;

    /// <summary>Called with a good reply, which the models hold by then.</summary>
    public Action<JsonMap>? callback_data { get; set; }

    /// <summary>With it the reply is taken as raw bytes, unchecked.</summary>
    public Action<byte[]>? callback_binary { get; set; }

    /// <summary>Called last, after a good reply.</summary>
    public Action? callback_empty { get; set; }

    /// <summary>Called when the request has failed, before the error is shown.</summary>
    public Action? callback_fail { get; set; }
    public ActionFailStatus? callback_fail_status { get; set; }

    /// <summary>The request's id, which the reply must repeat.</summary>
    public int xml_id { get; set; }
    public int no_joueur { get; private set; } = action <= ActionsServeur.LOGIN_SESSION ? PreferencesJoueur.no_joueur : ModelJoueur.IDJoueur;
    public string mdp { get; private set; } = PreferencesJoueur.mdp;

    /// <summary>The id of this start of the game; a reset begins with another.</summary>
    public string uid { get; set; } = "";

    /// <summary>The request's number, counted from the start of the process.</summary>
    public int lid { get; set; }
    public string? session { get; } = static_session;

    /// <summary>The request is skipped when its turn comes.</summary>
    public bool canceled { get; set; }

    /// <summary>Built anew for every post.</summary>
    /// <param name="old_xml">The id of the last request that succeeded.</param>
    public virtual RequestForm ToForm(int old_xml) => new RequestForm()
        .With("xml_id", xml_id)
        .With("uid", uid)
        .With("lid", lid)
        .With("version_client", version_client)
        .With("plateforme", plateforme)
        .With("no_joueur", no_joueur)
        .With("mdp", mdp)
        .With("ts", ModelPrincipal.GetTimeStamp())
        .WithIfFilled("session", session);

    /// <summary>The plain fields with which a scrambled form begins.</summary>
    public virtual RequestForm ToFormCrypt(int old_xml) =>
        new RequestForm().With("uid", uid).With("no_joueur", no_joueur).With("mdp", mdp).WithIfFilled("session", session);

    public virtual JsonMap toDico() => new()
    {
        ["xml_id"] = xml_id,
        ["lid"] = lid,
        ["uid"] = uid,
        ["version_client"] = version_client,
        ["plateforme"] = plateforme,
        ["session"] = session,
        ["no_joueur"] = no_joueur,
        ["mdp"] = mdp,
        ["ts"] = ModelPrincipal.GetTimeStamp(),
    };

    /// <summary>Reads the stored account again, since it has changed: what was refused must not go out again.</summary>
    internal void ReloadAccount()
    {
        no_joueur = PreferencesJoueur.no_joueur;
        mdp = PreferencesJoueur.mdp;
    }
}
