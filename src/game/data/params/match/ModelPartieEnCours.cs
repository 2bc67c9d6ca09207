using Pellomar.Game.Models;

namespace Pellomar.Game.Params;

/// <summary>The match that still runs for us on a game server, after a crash or a restart.</summary>
public static class ModelPartieEnCours
{
    private static readonly InfosGameServer none = new(etat: false, ip_serv: null, port_serv: 0, heure_debut: 0, TypeDePartie.none);

    public static bool etat => Server.etat;
    public static string? ip_serv => Server.ip_serv;
    public static int port_serv => Server.port_serv;
    public static int heure_debut => Server.heure_debut;
    public static TypeDePartie type_de_partie => Server.type_de_partie;
    public static List<ResumeJoueurCombat> joueurs { get; private set; } = [];

    internal static InfosGameServer Server { get; private set; } = none;

    /// <summary>A reply without this block: no match runs.</summary>
    public static void FromPHP_partie_en_cours(JsonMap? datas)
    {
        Reset();
        if (!datas.GetBool("etat")) return;

        Server = InfosGameServer.FromPHP_partie_en_cours(datas)!;
        joueurs = datas.GetRecords("joueurs", ResumeJoueurCombat.FromResumeJoueurCombat) ?? [];
    }

    public static void Reset() => Server = none;
}

/// <summary>Where a match runs, for whoever wants to join it.</summary>
/// <param name="heure_debut">The official start, in unix seconds.</param>
/// <param name="ticket">What we show there to take our seat again.</param>
public sealed record InfosGameServer(
    bool etat, string? ip_serv, int port_serv, int heure_debut, TypeDePartie type_de_partie, string? ticket = null)
{
    public static InfosGameServer? FromPHP_partie_en_cours(JsonMap? datas)
    {
        if (datas is null) return null;

        var isRunning = datas.GetBool("etat");
        return new(
            isRunning,
            isRunning ? datas.GetString("ip_serv") : null,
            isRunning ? datas.GetInt("port_serv") : 0,
            datas.GetInt("heure_debut_officielle"),
            ModelInfoDuel.GetTypeDePartieFromServer(datas.GetString("type_de_partie")),
            datas.GetString("ticket"));
    }

    public static InfosGameServer FromModelPartieEnCours() => ModelPartieEnCours.Server;
}
