/*
 * Builds the requests for logging in, fetching texts, syncing with Game Center and sending the
 * push notification id. ToForm extends the base's pairs, except in PHP_GetTextes, which begins
 * with an empty form. The login also reports the versions of the rules, shop and island
 * parameters.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using static Pellomar.Game.Models.ParamServeur.ActionsServeur;

namespace Pellomar.Game.Web;

/// <param name="type">2 goes on with the session; anything else is a full login.</param>
public sealed class PHP_Login(int type = 1) : PHP_Base(type == 2 ? LOGIN_SESSION : LOGIN)
{
    public string? langue { get; set; }
    public string? id_fb { get; set; }
    public string? id_device { get; set; }

    /// <summary>
    /// Both kinds of login add these same pairs, and ControllerExternalData relies on one object
    /// serving for both: it turns a session login into a full one by changing num_action and
    /// sending again. The pair check_notif_push is either oui or missing.
    /// </summary>
    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml)
        .With("langue", langue ?? "en")
        .With("id_fb", id_fb ?? "")
        .With("id_device", string.IsNullOrEmpty(id_device) ? DeviceInfo.Id : id_device)
        .With("nom", PreferencesJoueur.nom_joueur)
        .With("version_fruit_client", ParamsJeu.version_fruits)
        .With("version_combat_client", ParamsJeu.version_combat)
        .With("version_param_pot", ParamsJeu.version_general)
        .With("version_fruit_general", ParamsJeu.version_fruits_general)
        .With("version_boutique", ParamsBoutique.Version)
        .With("version_ile_aux_champis", ParamsIleAuxChampis.Version)
        .With("version_arene_et_club", ParamsJeu.version_arene_et_club)
        .WithIfFilled("check_notif_push", PreferencesJoueur.force_recheck_notifs_push_ios ? "oui" : null);
}

/// <summary>Asked before anybody is logged in: it tells nothing of the account.</summary>
public sealed class PHP_GetTextes() : PHP_Base(SERVICE_GET_TEXTES)
{
    public required string url_fichier { get; set; }

    /// <summary>
    /// Does not call base.ToForm, so old_xml goes unused and a pair added to the base does not
    /// reach this request.
    /// </summary>
    public override RequestForm ToForm(int old_xml) =>
        new RequestForm().With("xml_id", xml_id).With("uid", uid).With("lid", lid).With("url_fichier", url_fichier);
}

public sealed class PHP_SyncGameCenter() : PHP_Base(SYNC_GAME_CENTER)
{
    public int service_demande { get; set; }
    public required string id_device { get; set; }
    public string? id_game_center { get; set; }
    public string? nom_game_center { get; set; }
    public int no_sync_demande { get; set; }

    public override RequestForm ToForm(int old_xml)
    {
        var form = base.ToForm(old_xml)
            .With("id_device", id_device)
            .With("id_game_center", id_game_center ?? "0")
            .With("nom_game_center", nom_game_center ?? "")
            .With("service_demande", service_demande);
        // Only service 2 carries no_sync_demande; for any other number the pair is left out, even
        // if the property is set.
        return service_demande == 2 ? form.With("no_sync_demande", no_sync_demande) : form;
    }
}

public sealed class PHP_NotifsPush_MAJ() : PHP_Base(SERVICE_NOTIFS_PUSH)
{
    public required string notif_id { get; set; }

    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).For("1").With("notif_id", notif_id);
}
