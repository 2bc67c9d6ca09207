using System.Text;
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Params;

/// <summary>The replies about starting, ending and replaying matches; whoever launches a match reads them next.</summary>
public static class FromGestionPartie
{
    /// <summary>Seconds to wait before asking again.</summary>
    public static int temps_attente { get; private set; }

    /// <summary>What the server decided: "OK", "rejoindre_partie", "service_menu_affiche" or "attente".</summary>
    public static string? action_verification { get; private set; }
    public static bool force_IA_Niaise { get; private set; }

    /// <summary>The rules of a recorded match have come.</summary>
    public static bool get_params_ok { get; set; }

    /// <summary>The whole reply at the end of a match, as JSON.</summary>
    public static string? retour_fin_partie { get; private set; }
    public static JsonList? data_fin_combat { get; private set; }

    /// <summary>The number of the archived match.</summary>
    public static string? no_partie { get; private set; }
    public static byte[]? replay { get; set; }

    public static RetourServeur PaseDatas(JsonMap? jsonobject)
    {
        var match = jsonobject.GetDictionary("CLIENT__gestion_partie") ?? jsonobject.GetDictionary("partie");
        switch (match.GetString("service_demande"))
        {
            case "debut":
                ParamsJeu.FromDictionary(match.GetDictionary("param"));
                ParamsPartie.FromDictionary(match.GetDictionary("data_partie"));
                break;
            case "verification":
                action_verification = match.GetString("action");
                force_IA_Niaise = match.GetBool("niaise");
                temps_attente = match.GetInt("temps_attente");
                FromPHPBase.ParseBase(match);
                break;
            case "demande_params" when match.GetDictionary("param") is { } param:
                get_params_ok = true;
                ParamsJeu.FromDictionary(param, FromServer: true);
                break;
            case "fin":
                retour_fin_partie = Json.Write(match);
                data_fin_combat = match.GetList("data_fin_combat_socket");
                break;
            case "archive_fin":
                no_partie = match.GetString("no_partie");
                break;
            case "demande_replay":
                replay = match.GetString("sequences") is { Length: > 0 } sequences ? Encoding.UTF8.GetBytes(sequences) : null;
                break;
            case "demande_params" or "erreur_partie_client":
                break;
            default:
                return RetourServeur.ACTION_NON_VALIDE;
        }

        return RetourServeur.SUCCESS;
    }

    public static void Forget()
    {
        temps_attente = 0;
        action_verification = null;
        force_IA_Niaise = false;
        get_params_ok = false;
        retour_fin_partie = null;
        data_fin_combat = null;
        no_partie = null;
        replay = null;
    }
}
