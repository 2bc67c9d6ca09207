/*
 * Builds the replies of a server on the device, from the rule files and the saved progress.
 * Demander has Repondre make the reply for a service, then passes it to UpdateModels under the
 * same number. Repondre puts one block, made by Init, Login, Menu or DebutPartie, into a common
 * envelope with status, number and time. Login is the menu block with the player's number and the
 * changed rules added. DebutPartie reads ModelJoueur, so the models must be filled before a match
 * is asked for.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ModelPrincipal;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Game.Web;

/// <summary>
/// Answers in the server's own words while there is no server: with the rules that come with the game, and with the progress kept
/// on this device.
/// </summary>
public static class ReponseLocale
{
    /// <summary>
    /// In seconds, like the timestamps it divides.
    /// </summary>
    private const int unJour = 86400;

    /// <summary>
    /// The versions are functions, so each comparison reads the current value and not the one from
    /// when this class was initialised. A key serves three times: as file name under param/, as the
    /// entry inside that file, and as the name in the reply.
    /// </summary>
    private static readonly Dictionary<string, Func<int>> sections = new()
    {
        ["general"] = () => ParamsJeu.version_general,
        ["arene_et_club"] = () => ParamsJeu.version_arene_et_club,
        ["combat"] = () => ParamsJeu.version_combat,
        ["liste_fruit"] = () => ParamsJeu.version_fruits_general,
        ["boutique"] = () => ParamsBoutique.Version,
        ["ile_aux_champis"] = () => ParamsIleAuxChampis.Version,
    };

    /// <summary>Asks, and takes the answer over into the models. A start needs <c>INIT</c>, then <c>LOGIN</c>.</summary>
    public static RetourServeur Demander(ActionsServeur service) => UpdateModels(service, Repondre(service, xml_id: 1), 1);

    /// <summary>For a scene that runs alone: what the start of the game would have done before.</summary>
    public static void Entrer()
    {
        // INIT brings the languages and the address of the texts, so the language is set after it
        // and before LOGIN.
        Demander(ActionsServeur.INIT);
        ControllerChargement.ChangeLangue(ControllerChargement.LangueDeDepart);
        Demander(ActionsServeur.LOGIN);
    }

    /// <summary>
    /// A service without a local answer throws NotSupportedException; no reply with a failing
    /// status is ever built here.
    /// </summary>
    public static JsonMap Repondre(ActionsServeur service, int xml_id)
    {
        // Each arm pairs a block with the key it takes in the envelope. Only the chosen arm runs,
        // so the rule files are read for a login alone. The two GESTION_PARTIE services share a
        // key and differ in service_demande.
        var (racine, bloc) = service switch
        {
            ActionsServeur.INIT => ("init", Init()),
            ActionsServeur.LOGIN or ActionsServeur.LOGIN_SESSION => ("login", Login()),
            ActionsServeur.SERVICES_MENU => ("CLIENT__services_menu", Menu()),
            ActionsServeur.GESTION_PARTIE_CLIENT =>
                ("CLIENT__gestion_partie", new() { ["service_demande"] = "verification", ["action"] = "OK" }),
            ActionsServeur.GESTION_PARTIE_GAME_SERVER => ("CLIENT__gestion_partie", DebutPartie()),
            _ => throw new NotSupportedException($"{service} needs a server"),
        };
        return new() { ["status"] = "OK", ["xml_id"] = xml_id, ["heure"] = GetTimeStampDevice(), [racine] = bloc };
    }

    private static JsonMap Init() => new()
    {
        ["langues"] = new JsonList
        {
            new JsonMap { ["code_langue"] = "fr", ["nom_local"] = "Français" },
            new JsonMap { ["code_langue"] = "en", ["nom_local"] = "English" },
        },
        ["assets"] = new JsonMap { ["url_textes"] = "{lang}.txt", ["version_textes"] = "1" },
        ["services"] = new JsonMap { ["login"] = "login", ["services_menu"] = "menu", ["gestion_partie_game_server"] = "partie" },
        ["session"] = "local",
    };

    private static JsonMap Login()
    {
        // The login is the menu's own map, added to in place.
        var login = Menu();
        // A known number above 0 is kept, so 57 stays 57; 0 or less becomes 1.
        var idj = PreferencesJoueur.no_joueur is > 0 and var connu ? connu : 1;
        login["idj"] = idj;
        login["idj_public"] = $"{idj}";
        // Without a changed section the key is left out altogether, not sent empty.
        if (NouvellesRegles() is { Count: > 0 } regles) login["param"] = regles;
        return login;
    }

    private static JsonMap Menu()
    {
        var menu = ProgresLocal.Lire();
        var maintenant = DateTimeOffset.FromUnixTimeSeconds(GetTimeStampDevice());
        // The integer division drops the time of day: 100000 / 86400 is 1, and (1 + 1) * 86400
        // gives 172800, the next midnight in UTC. At exactly midnight the result is a full day
        // ahead.
        var demain = (GetTimeStampDevice() / unJour + 1) * unJour;
        menu["service_demande"] = 1;
        // The first of the next month at 00:00 UTC, as the default offset is zero. Adding a month
        // to the first also carries December over into January of the next year.
        if (menu.GetDictionary("data_joueur") is { } joueur)
            joueur["fin_chamionnat"] = new DateTimeOffset(maintenant.Year, maintenant.Month, 1, 0, 0, 0, default).AddMonths(1)
                .ToUnixTimeSeconds();
        if (menu.GetDictionary("data_boutique") is { } boutique)
            boutique["heure_rotation_boutique"] = boutique["heure_rotation_cartes"] = demain;
        return menu;
    }

    /// <summary>Like the server, only the sections whose version the game does not hold yet.</summary>
    public static JsonMap NouvellesRegles()
    {
        var regles = new JsonMap();
        foreach (var (nom, versionConnue) in sections)
        {
            var section = Donnees.Lire<JsonMap>($"param/{nom}").GetDictionary(nom);
            // Any difference counts, a lower version too. "num_version" is read as the fallback
            // for sections that have no "version".
            if (section.GetInt("version", section.GetInt("num_version")) != versionConnue()) regles[nom] = section;
        }

        return regles;
    }

    /// <summary>A match against a bot of the player's arena.</summary>
    private static JsonMap DebutPartie()
    {
        var bots = Donnees.Lire<JsonList>("bots").OfType<JsonMap>().ToList();
        // Arena 0 is treated as arena 1. If no bot belongs to the arena, the draw below is made
        // from all bots, so a match can still begin.
        var arene = bots.FindAll(b => b.GetInt("arene") == Math.Max(ModelJoueur.arene, 1));
        var moi = ParamsPartieJoueur.FromMe();
        // Level, arena and deck are filled in here, before the player is turned into a map for the
        // reply.
        moi.niveau = ModelJoueur.niveau;
        moi.arene = ModelJoueur.arene;
        moi.deck = DeckJoueur.FromMoi();
        return new()
        {
            ["service_demande"] = "debut",
            ["data_partie"] = new JsonMap
            {
                ["type"] = "ia",
                ["profil_ia"] = Chance.Of(arene.Count > 0 ? arene : bots),
                ["joueur"] = new JsonList { moi.ToDictionary() },
            },
        };
    }
}
