/*
 * Builds the forms that identify the player and the device: login, sync of the platform account
 * and push id, along with the request for texts. All but PHP_GetTextes extend the common pairs of
 * base.ToForm. The values are read when the form is built, some from the properties and, for the
 * login, others from the static preferences and parameters.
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
    /// Both types of login send the same pairs; only the service differs. A missing language gives
    /// "en", and a null or empty id_device gives way to Appareil.Identifiant.
    /// </summary>
    public override Formulaire ToForm(int old_xml) => base.ToForm(old_xml)
        .Avec("langue", langue ?? "en")
        .Avec("id_fb", id_fb ?? "")
        .Avec("id_device", string.IsNullOrEmpty(id_device) ? Appareil.Identifiant : id_device)
        .Avec("nom", PreferencesJoueur.nom_joueur)
        .Avec("version_fruit_client", ParamsJeu.version_fruits)
        .Avec("version_combat_client", ParamsJeu.version_combat)
        .Avec("version_param_pot", ParamsJeu.version_general)
        .Avec("version_fruit_general", ParamsJeu.version_fruits_general)
        .Avec("version_boutique", ParamsBoutique.Version)
        .Avec("version_ile_aux_champis", ParamsIleAuxChampis.Version)
        .Avec("version_arene_et_club", ParamsJeu.version_arene_et_club)
        .AvecSiRempli("check_notif_push", PreferencesJoueur.force_recheck_notifs_push_ios ? "oui" : null);
}

/// <summary>Asked before anybody is logged in: it tells nothing of the account.</summary>
public sealed class PHP_GetTextes() : PHP_Base(SERVICE_GET_TEXTES)
{
    public required string url_fichier { get; set; }

    /// <summary>
    /// Starts from an empty form instead of base.ToForm, so the pairs that identify the request are
    /// added by hand and old_xml goes unused.
    /// </summary>
    public override Formulaire ToForm(int old_xml) =>
        new Formulaire().Avec("xml_id", xml_id).Avec("uid", uid).Avec("lid", lid).Avec("url_fichier", url_fichier);
}

public sealed class PHP_SyncGameCenter() : PHP_Base(SYNC_GAME_CENTER)
{
    public int service_demande { get; set; }
    public required string id_device { get; set; }
    public string? id_game_center { get; set; }
    public string? nom_game_center { get; set; }
    public int no_sync_demande { get; set; }

    public override Formulaire ToForm(int old_xml)
    {
        var form = base.ToForm(old_xml)
            .Avec("id_device", id_device)
            .Avec("id_game_center", id_game_center ?? "0")
            .Avec("nom_game_center", nom_game_center ?? "")
            .Avec("service_demande", service_demande);
        // The number is sent only with request 2; for any other it is ignored.
        return service_demande == 2 ? form.Avec("no_sync_demande", no_sync_demande) : form;
    }
}

public sealed class PHP_NotifsPush_MAJ() : PHP_Base(SERVICE_NOTIFS_PUSH)
{
    public required string notif_id { get; set; }

    public override Formulaire ToForm(int old_xml) => base.ToForm(old_xml).Demande("1").Avec("notif_id", notif_id);
}
