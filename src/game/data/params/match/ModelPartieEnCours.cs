using Pellomar.Game.Models;

namespace Pellomar.Game.Params;

/// <summary>The match that still runs for us on a game server, after a crash or a restart.</summary>
public static class ModelPartieEnCours
{
    public static bool etat { get; private set; }
    public static string? ip_serv { get; private set; }
    public static int port_serv { get; private set; }

    /// <summary>What we show there to take our seat again.</summary>
    public static string? ticket { get; private set; }

    /// <summary>The official start, in unix seconds.</summary>
    public static int heure_debut { get; private set; }
    public static TypeDePartie type_de_partie { get; private set; } = TypeDePartie.none;
    public static List<ResumeJoueurCombat> joueurs { get; private set; } = [];

    /// <summary>A reply without this block: no match runs.</summary>
    public static void FromPHP_partie_en_cours(JsonMap? datas)
    {
        Reset();
        if (!datas.GetBool("etat")) return;

        var server = InfosGameServer.FromPHP_partie_en_cours(datas)!;
        etat = true;
        ip_serv = server.ip_serv;
        port_serv = server.port_serv;
        heure_debut = server.heure_debut;
        type_de_partie = server.type_de_partie;
        ticket = server.ticket;
        joueurs = datas.GetRecords("joueurs", ResumeJoueurCombat.FromResumeJoueurCombat) ?? [];
    }

    public static void Reset()
    {
        etat = false;
        ip_serv = null;
        port_serv = 0;
        ticket = null;
        heure_debut = 0;
        type_de_partie = TypeDePartie.none;
    }
}

/// <summary>Where a match runs, for whoever wants to join it.</summary>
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

    public static InfosGameServer FromModelPartieEnCours() => new(
        ModelPartieEnCours.etat,
        ModelPartieEnCours.ip_serv,
        ModelPartieEnCours.port_serv,
        ModelPartieEnCours.heure_debut,
        ModelPartieEnCours.type_de_partie,
        ModelPartieEnCours.ticket);
}
