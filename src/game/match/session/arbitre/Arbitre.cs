using System.Net;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Common.CustomOpCodes;

namespace Pellomar.Game.Match.Session;

/// <summary>
/// The referee of one online match, from the server's order to the players' rewards. It has the stage and the static state of its process
/// to itself, and no clock but its frames: the caller runs <see cref="Step"/> sixty times a second, or as fast as possible.
/// </summary>
public sealed partial class Arbitre : IDisposable
{
    // In seconds: how long the first player is waited for, then the other one, then the rewards, and at last those who have to hear them.
    private const int attenteDuPremier = 30, attenteDuSecond = 5, attenteDesRecompenses = 5, attenteDesAdieux = 10;

    /// <summary>Seconds for which players may stay on the field after a match, to send each other a last emote.</summary>
    private const int derniersMots = 40;

    /// <summary>From the word that it begins to the beginning, at most; it is always a whole second.</summary>
    private const double preavis = 1.5;

    /// <summary>Nothing in the rules takes this player for a beginner.</summary>
    public const int VictoiresDUnHabitue = 100;

    private readonly RefereeOrder ordre;
    private readonly Action<RefereeLine> dire;
    private readonly TimeProvider horlogeAvant = ModelPrincipal.Horloge;
    private readonly Stage stage;
    private readonly JsonMap dataPartie;
    private readonly Siege[] sieges;
    private readonly MultiplayerEventManager_Arbitre session;
    private readonly ServerSocketTrelk socket;

    private Phase phase;

    /// <summary>When waiting ends in this phase, in unix seconds.</summary>
    private double echeance;
    private double finDesDerniersMots;
    private int finDuJeu;
    private GameServer_FinPartieResultat? resultat;

    /// <param name="dire">Gets what the server is to hear.</param>
    public Arbitre(RefereeOrder ordre, Action<RefereeLine> dire)
    {
        this.ordre = ordre;
        this.dire = dire;
        dataPartie = Json.Parse(ordre.SetUp) as JsonMap ?? throw new InvalidDataException("The set-up of a match is a JSON object.");
        LireLaPartie();
        sieges = [.. ordre.Tickets.Select((ticket, i) => new Siege(hote: i == 0, ticket))];
        session = new(sieges, Diffuser);

        stage = new(ordre.Seed) { OnError = Incident };
        MultiplayerEventsManager.Reset();
        MultiplayerEventsManager.Installer(session, isGameServer: true);
        stage.Scenes.Load(TerrainDeJeu.SceneNue);
        stage.Step();
        stage.Step();

        var heure = ordre.SteppedFrom is { } depuis ? DateTimeOffset.UnixEpoch.AddSeconds(depuis) : DateTimeOffset.UtcNow;
        ModelPrincipal.Horloge = new HorlogeDeScene { Debut = heure.AddSeconds(-Time.UnscaledNow) };
        socket = new(IPAddress.Parse(ordre.Address), ordre.Port, ordre.Ports)
        {
            Admits = ticket => sieges.Any(siege => siege.Admet(ticket)),
            MessagesPerSecond = ordre.MessagesPerSecond,
        };
        socket.Connected += Accueillir;
        Passer(Phase.Personne, attenteDuPremier);
        dire(new RefereeReady(socket.Port));
    }

    private enum Phase
    {
        Personne,
        Quelquun,
        Jeu,
        Recompenses,
        Adieux,
        Termine,
    }

    /// <summary>Its clock, in unix seconds.</summary>
    public double Maintenant => ModelPrincipal.GetTimeStampSec();

    /// <summary>There is nothing left to do.</summary>
    public bool Termine => phase == Phase.Termine;

    /// <summary>One frame: what the players have said, then the match, then what they are told.</summary>
    public void Step()
    {
        socket.Receive();
        stage.Step();
        Rattraper();
        Avancer();
        socket.Flush(Time.FrameDelta);
    }

    /// <summary>The server's answer to the result: the last thing that the players are told.</summary>
    public void Recompenser(string json)
    {
        if (phase != Phase.Recompenses) return;

        resultat = new() { TempsEcoule = session.Fin!.TempsEcoule, resultat = json };
        foreach (var siege in sieges) DireLaFin(siege);
        finDesDerniersMots = Maintenant + derniersMots;
        Passer(Phase.Adieux, attenteDesAdieux);
    }

    /// <summary>The match cannot go on. Nothing is decided, and its players are sent home.</summary>
    public void Abandonner(string raison)
    {
        if (phase >= Phase.Recompenses) return;

        foreach (var siege in sieges) siege.Envoyer(GameServerAction_Error, raison.ToBytes());
        Passer(Phase.Adieux, attente: 1);
    }

    public void Dispose()
    {
        socket.Dispose();
        stage.Dispose();
        MultiplayerEventsManager.Reset();
        ModelPrincipal.Horloge = horlogeAvant;
    }

    /// <summary>To the rules, this process is the host's device.</summary>
    private void LireLaPartie()
    {
        ParamsJeu.FromDictionary(ordre.Rules is null ? Donnees.Regles() : Json.Parse(ordre.Rules) as JsonMap, FromServer: true);
        ModelJoueur.IDJoueur = (dataPartie.GetList("joueur")?.FirstOrDefault() as JsonMap).GetInt("no_joueur");
        ModelJoueur.partie_gagne = VictoiresDUnHabitue;
        Quillvexs_Client.type_de_partie = ordre.Kind;
        ParamsPartie.Reset();
        ParamsPartie.FromDictionary(dataPartie);
        PartieController.isIA = ParamsPartie.PartieAdversaire.isIA;
        if (!ParamsPartie.IsHote || ParamsPartie.IsPartieDouble || ordre.Tickets.Count != (PartieController.isIA ? 1 : 2))
            throw new InvalidDataException("A referee needs a person as host, one guest, and a ticket for each person.");
    }

    /// <summary>An error in one fighter does not end a match; an error that would reset a player's game does.</summary>
    private bool Incident(Exception erreur)
    {
        Log.Error($"[Arbitre] {erreur}");
        if (erreur is MyException) Abandonner(erreur.Message);
        return true;
    }

    private void Passer(Phase suivante, double attente)
    {
        phase = suivante;
        echeance = Maintenant + attente;
    }

    private void Avancer()
    {
        var echu = Maintenant >= echeance;
        switch (phase)
        {
            case Phase.Personne when Array.Exists(sieges, static siege => siege.Pret):
                Passer(Phase.Quelquun, attenteDuSecond);
                break;
            case Phase.Quelquun when echu || Array.TrueForAll(sieges, static siege => siege.Pret):
                Commencer();
                break;
            case Phase.Jeu when session.Fin is { } fin:
                Passer(Phase.Recompenses, attenteDesRecompenses);
                dire(new RefereeResult(fin.Etat, fin.EtoileJ1, fin.EtoileJ2, Archive(fin)));
                break;
            case Phase.Recompenses when echu:
                Recompenser("");
                break;
            case Phase.Adieux when Maintenant < finDesDerniersMots && Array.Exists(sieges, static siege => siege.Connecte):
                break;
            case Phase.Personne or Phase.Adieux when echu:
                phase = Phase.Termine;
                break;
        }
    }

    private void Commencer()
    {
        var debut = (int)(Maintenant + preavis);
        finDuJeu = debut + MultiplayerEventManager_Client.CompteARebours + ParamsPartie.DureePartie;
        phase = Phase.Jeu;
        MultiplayerEventsManager.StartPartie(finDuJeu);
        foreach (var siege in sieges) DireLeDebut(siege);
        dire(new RefereeStarted(debut));
    }

    /// <summary>A replay shows no rewards; its last record waits for the end of the fight to have been shown.</summary>
    private byte[] Archive(GameServer_FinPartie fin)
    {
        var dernierMot = new GameServer_FinPartieResultat { TempsEcoule = fin.TempsEcoule + 1, resultat = "{}" };
        return new ReplayArchive(ordre.VersionFruits, ordre.VersionCombat, [.. session.Historique, fin, dernierMot]).ToBytes();
    }
}
