using System.Net;
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Common.CustomOpCodes;

namespace Pellomar.Game.Session;

/// <summary>
/// The referee of one online match, from the server's order to the players' rewards. It has the stage and the static state of its process
/// to itself, and no clock but its frames: the caller runs <see cref="Step"/> sixty times a second, or as fast as possible.
/// </summary>
public sealed partial class Referee : IDisposable
{
    // In seconds: how long the first player is waited for, then the other one, then the rewards, and at last those who have to hear them.
    private const int firstPlayerWait = 30, secondPlayerWait = 5, rewardWait = 5, closingWait = 10;

    /// <summary>Seconds for which players may stay on the field after a match, to send each other a last emote.</summary>
    private const int emoteTime = 40;

    /// <summary>Seconds from the announcement of the start to the start itself, at most: it falls on a whole second.</summary>
    private const double startNotice = 1.5;

    /// <summary>A number of won matches at which no rule takes a player for a beginner.</summary>
    public const int RegularPlayerWins = 100;

    private readonly RefereeOrder order;
    private readonly Action<RefereeLine> tell;
    private readonly TimeProvider clockBefore = ModelPrincipal.Clock;
    private readonly Stage stage;
    private readonly JsonMap matchData;
    private readonly Seat[] seats;
    private readonly MultiplayerEventManager_Referee session;
    private readonly ServerSocketTrelk socket;

    private Phase phase;

    /// <summary>When waiting ends in this phase, in unix seconds.</summary>
    private double deadline;
    private double emoteTimeEnd;
    private int gameEnd;
    private GameServer_FinPartieResultat? result;

    /// <param name="tell">Gets what the server is to hear.</param>
    public Referee(RefereeOrder order, Action<RefereeLine> tell)
    {
        this.order = order;
        this.tell = tell;
        matchData = Json.Parse(order.SetUp) as JsonMap ?? throw new InvalidDataException("The set-up of a match is a JSON object.");
        ReadMatch();
        seats = [.. order.Tickets.Select((ticket, i) => new Seat(isHost: i == 0, ticket))];
        session = new(seats, Broadcast);

        stage = new(order.Seed) { OnError = HandleError };
        MultiplayerEventsManager.Reset();
        MultiplayerEventsManager.Install(session, isGameServer: true);
        stage.Scenes.Load(Battlefield.HeadlessScene);
        stage.Step();
        stage.Step();

        var now = order.SteppedFrom is { } from ? DateTimeOffset.UnixEpoch.AddSeconds(from) : DateTimeOffset.UtcNow;
        ModelPrincipal.Clock = new SceneClock { Start = now.AddSeconds(-Time.UnscaledNow) };
        socket = new(IPAddress.Parse(order.Address), order.Port, order.Ports)
        {
            Admits = ticket => seats.Any(seat => seat.Admits(ticket)),
            MessagesPerSecond = order.MessagesPerSecond,
        };
        socket.Connected += Welcome;
        SwitchTo(Phase.AwaitingFirstPlayer, firstPlayerWait);
        tell(new RefereeReady(socket.Port));
    }

    private enum Phase
    {
        AwaitingFirstPlayer,
        AwaitingSecondPlayer,
        Playing,
        Rewards,
        Closing,
        Over,
    }

    /// <summary>Its clock, in unix seconds.</summary>
    public double Now => ModelPrincipal.GetTimeStampSec();

    /// <summary>There is nothing left to do.</summary>
    public bool IsOver => phase == Phase.Over;

    /// <summary>One frame: what the players have said, then the match, then what they are told.</summary>
    public void Step()
    {
        socket.Receive();
        stage.Step();
        CatchUp();
        Advance();
        socket.Flush(Time.FrameDelta);
    }

    /// <summary>The server's answer to the result: the last thing that the players are told.</summary>
    public void Reward(string json)
    {
        if (phase != Phase.Rewards) return;

        result = new() { TempsEcoule = session.End!.TempsEcoule, resultat = json };
        foreach (var seat in seats) SendEnd(seat);
        emoteTimeEnd = Now + emoteTime;
        SwitchTo(Phase.Closing, closingWait);
    }

    /// <summary>The match cannot go on. Nothing is decided, and its players are sent home.</summary>
    public void Abandon(string reason)
    {
        if (phase >= Phase.Rewards) return;

        foreach (var seat in seats) seat.Send(GameServerAction_Error, reason.ToBytes());
        SwitchTo(Phase.Closing, wait: 1);
    }

    public void Dispose()
    {
        socket.Dispose();
        stage.Dispose();
        MultiplayerEventsManager.Reset();
        ModelPrincipal.Clock = clockBefore;
    }

    /// <summary>To the rules, this process is the host's device.</summary>
    private void ReadMatch()
    {
        ParamsJeu.FromDictionary(order.Rules is null ? GameData.ReadRules() : Json.Parse(order.Rules) as JsonMap, FromServer: true);
        ModelJoueur.IDJoueur = (matchData.GetList("joueur")?.FirstOrDefault() as JsonMap).GetInt("no_joueur");
        ModelJoueur.partie_gagne = RegularPlayerWins;
        Quillvexs_Client.type_de_partie = order.Kind;
        ParamsPartie.Reset();
        ParamsPartie.FromDictionary(matchData);
        PartieController.isIA = ParamsPartie.PartieAdversaire.isIA;
        if (!ParamsPartie.IsHote || ParamsPartie.IsPartieDouble || order.Tickets.Count != (PartieController.isIA ? 1 : 2))
            throw new InvalidDataException("A referee needs a person as host, one guest, and a ticket for each person.");
    }

    /// <summary>An error in one fighter does not end a match; an error that would reset a player's game does.</summary>
    private bool HandleError(Exception error)
    {
        Log.Error($"[Referee] {error}");
        if (error is MyException) Abandon(error.Message);
        return true;
    }

    private void SwitchTo(Phase next, double wait)
    {
        phase = next;
        deadline = Now + wait;
    }

    private void Advance()
    {
        var isDue = Now >= deadline;
        switch (phase)
        {
            case Phase.AwaitingFirstPlayer when Array.Exists(seats, static seat => seat.IsReady):
                SwitchTo(Phase.AwaitingSecondPlayer, secondPlayerWait);
                break;
            case Phase.AwaitingSecondPlayer when isDue || Array.TrueForAll(seats, static seat => seat.IsReady):
                Start();
                break;
            case Phase.Playing when session.End is { } end:
                SwitchTo(Phase.Rewards, rewardWait);
                tell(new RefereeResult(end.Etat, end.EtoileJ1, end.EtoileJ2, Archive(end)));
                break;
            case Phase.Rewards when isDue:
                Reward("");
                break;
            case Phase.Closing when Now < emoteTimeEnd && Array.Exists(seats, static seat => seat.IsConnected):
                break;
            case Phase.AwaitingFirstPlayer or Phase.Closing when isDue:
                phase = Phase.Over;
                break;
        }
    }

    private void Start()
    {
        var start = (int)(Now + startNotice);
        gameEnd = start + MultiplayerEventManager_Client.Countdown + ParamsPartie.DureePartie;
        phase = Phase.Playing;
        MultiplayerEventsManager.StartPartie(gameEnd);
        foreach (var seat in seats) SendStart(seat);
        tell(new RefereeStarted(start));
    }

    /// <summary>A replay shows no rewards; its last record waits for the end of the fight to have been shown.</summary>
    private byte[] Archive(GameServer_FinPartie end)
    {
        var lastRecord = new GameServer_FinPartieResultat { TempsEcoule = end.TempsEcoule + 1, resultat = "{}" };
        return new ReplayArchive(order.VersionFruits, order.VersionCombat, [.. session.History, end, lastRecord]).ToBytes();
    }
}
