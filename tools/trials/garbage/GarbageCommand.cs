using System.CommandLine;
using System.Text.RegularExpressions;
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Session;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>
/// Records what the game and its server say to each other, and sends it spoiled: first to the server, by an attacker, while the game plays
/// at the same time and must notice nothing; then to the game, which may complain and start again, but must always come back.
/// </summary>
public sealed partial class GarbageCommand : IDisposable
{
    private const int plenty = 1_000_000, arena = 6;

    private readonly Report report;
    private readonly Mutator mutator;
    private readonly TestServer server;
    private readonly Stage stage;
    private readonly Renderer renderer = new();
    private readonly RandomPlayer randomPlayer;
    private readonly Wiretap tap;
    private readonly Middleman middleman = new();
    private readonly StartReferee directly;
    private readonly Timer watchdog;
    private readonly (int Id, string Password) account;
    private readonly List<(CustomOpCodes OpCode, byte[] Body)> plays = [];
    private readonly List<string> crashes = [], hangs = [], disturbances = [];
    private readonly HashSet<string> thrown = [];
    private TestClient[] mates = [];
    private bool mustNoticeNothing;
    private string latest = "nothing";
    private int sent;

    private GarbageCommand(Report report, int seed, LimitNumbers? limits = null)
    {
        this.report = report;
        mutator = new(new(seed));
        server = new(seed: seed, rules: RandomPlayer.ShortMatches(), limits: limits);
        stage = new(seed) { OnError = Unhandled };
        randomPlayer = new(stage, new(seed)) { AfterFrame = AfterFrame };
        tap = new(server);
        directly = server.StartReferee;
        watchdog = new(_ => GiveUp());
        account = (server.SignUp(SamplePlayer.InArena(arena) + Enrich), PreferencesJoueur.mdp);
        Log.Written += Judge;
    }

    public static Command Create() => Trial.Command(
        "garbage", "send spoiled messages to the server and to the game, and print what crashes or hangs", usualCount: 20_000,
        (report, _, count, seed) =>
        {
            using (var trial = new GarbageCommand(report, seed)) trial.Run(count);
            using (var trial = new GarbageCommand(report, seed, Rules.Default.Numbers<LimitNumbers>("limits"))) trial.Flood();
        });

    public void Dispose()
    {
        Log.Written -= Judge;
        watchdog.Dispose();
        middleman.Dispose();
        renderer.Dispose();
        stage.Dispose();
        server.Dispose();
    }

    private static void Enrich(Player player)
    {
        player.Gems = plenty;
        player.Flowers = plenty;
        player.Wands = Rules.Default.MaxWands;
        player.Cups = Rules.Default.Arenas[arena - 1].Cups + 100;
        player.Part<PlayerClanState>().NextCardRequest = 0;
        foreach (var fruit in new[] { FruitNom.Bannane, FruitNom.Ananas }) player.Put(new(CardId.Fighter(fruit), Level: 9, Copies: 5000));
    }

    /// <summary>Errors by which a reader says that it has turned a message down, or the game that it starts again.</summary>
    [GeneratedRegex(@"^(\[referee \d+\] )?error: (\[(ComportementErreur|ControllerExternalData|MasterSocketIO|ClientSocketTrelk)\]"
        + @"|(WS )?Failed |\.\.\. fail|.*PROD - JOUEUR)")]
    private static partial Regex Complaint();

    private void Run(int count)
    {
        // The shares follow what one costs: a bad reply may start the game again, an archive is a whole match.
        (string Name, double Share, Action<int> Send)[] directions =
        [
            ("server.forms", 0.3, SendForms), ("server.events", 0.2, SendEvents), ("server.packets", 0.2, SendPackets),
            ("client.replies", 0.05, SpoilReplies), ("client.events", 0.1, SpoilEvents), ("client.packets", 0.145, SpoilPackets),
            ("client.archives", 0.005, SpoilArchives),
        ];
        Record();
        foreach (var (name, share, send) in directions)
        {
            var due = (int)Math.Ceiling(count * share);
            sent = 0;
            mustNoticeNothing = name.StartsWith("server", StringComparison.Ordinal);
            try
            {
                while (sent < due && hangs.Count == 0) send(due - sent);
            }
            catch (TimeoutException error)
            {
                hangs.Add($"after {latest}: {error.Message}");
            }

            report.AtLeast(name, sent, due);
        }

        FloodTheReferee();
        report.AtLeast("server.forms.served", formsServed, Math.Floor(count * directions[0].Share / 10));
        ReportFaults("");
    }

    private void ReportFaults(string part)
    {
        report.None($"{part}disturbed", disturbances);
        report.None($"{part}crashes", crashes);
        report.None($"{part}hangs", hangs);
    }

    private void Record()
    {
        mustNoticeNothing = true;
        tap.PlugIn();
        stage.Scenes.Load(GameScenes.Start);
        ComeHome();
        foreach (var action in GameActions.WithoutAClan) Do(action);

        mates = OtherPlayers.LivelyClan(Rank.President, chest: true);
        OtherPlayers.Friends();
        OtherPlayers.Inbox();
        tap.PlugIn();
        Do(GameController.ResetGame);

        middleman.FromGame = (opCode, body) => plays.Add((opCode, body));
        PlayOnline();
        middleman.FromGame = null;
        foreach (var action in GameActions.Requests.Concat(GameActions.Journeys).Concat(GameActions.InAClan)) Do(action);
        Watch();
        mates[0].Act(FriendDuelEvents.Challenge, ("invite", account.Id), ("version", MasterEvents.Version));
        Do(() => { });
        Do(ActionsAmis.RefuserDemandeDeDuel);
        tap.IsRecording = false;
    }

    /// <summary>The game does that, shows what comes of it, and must then be at home again.</summary>
    private void Do(Action action, float seconds = 0.7f)
    {
        Guard(action);
        randomPlayer.Wait(seconds);
        ComeHome();
    }

    private void PlayOnline()
    {
        server.StartReferee = middleman.Before(directly);
        Do(ViewManager.AfficheJeu);
        server.StartReferee = directly;
    }

    private void WaitForTheReferees() => randomPlayer.WaitFor(() => server.Core.Transact(_ => !server.Core.Get<Referees>().Running.Any()));

    /// <summary>Watches the replay of the latest match.</summary>
    private void Watch() => Do(() => ControllerExternalData.SendAction(new PHP_Menu_GetHistoParties
    {
        callback_empty = () => ActionsJeu.LancerReplay(ModelHistoriqueParties.historique[^1], account.Id, null),
    }));

    private void ComeHome()
    {
        var since = Time.UnscaledNow;
        if (!randomPlayer.RunUntil(() => RandomPlayer.IsHome, RandomPlayer.LongestMatch, () => Guard(() => FindTheWay(Time.UnscaledNow - since))))
            hangs.Add($"after {latest} the game does not come home, and shows: {string.Join(" | ", stage.ReadTexts())}");

        Guard(Abs_Fiche.CloseAndEraseAllFiches);
        server.Network.Posts.Clear();
        server.Core.Transact(work => Enrich(work.Players[account.Id]));
    }

    /// <summary>Goes home as a player would: says yes to all, and leaves what can be left.</summary>
    private void FindTheWay(float seconds)
    {
        const float longestTraining = 12, longestReplay = 25, replaySpeed = 4;

        // A spoiled login may name another account, and the game rightly keeps what its server tells it.
        PreferencesJoueur.no_joueur = account.Id;
        if (PreferencesJoueur.mdp != account.Password) PreferencesJoueur.mdp = account.Password;

        var title = NativeDialogs.Current?.Title;
        NativeDialogs.Reply(yes: true);
        var kind = MultiplayerEventsManager.PartieStarted ? Quillvexs_Client.type_de_partie : TypeDePartie.none;
        if (kind == TypeDePartie.replay) Time.Scale = replaySpeed;

        // These have no way out but to close the game and start it again.
        if (title == Texts.SuspendedTitle || title == Texts.VersionTitle || kind == TypeDePartie.tutoriel) GameController.ResetGame();
        // Once a match is over, its result waits for a click.
        else if (RandomPlayer.IsPlaying
            && (kind, seconds) is (TypeDePartie.entrainement, > longestTraining) or (TypeDePartie.replay, > longestReplay))
            stage.Press(Key.Back);
        else randomPlayer.Play();
    }

    /// <summary>A drawing may stumble over what the models hold.</summary>
    private void Look() => Guard(() => renderer.Capture(stage, 0.1f).Dispose());

    private byte[] Note(string what, byte[] spoiled)
    {
        sent++;
        latest = $"{what} {sent} ({mutator.Last})";
        Log.Write($"[garbage] {latest}");
        return spoiled;
    }

    private void AfterFrame()
    {
        middleman.Pump();
        watchdog.Change(3 * RemotePlayer.Timeout, Timeout.InfiniteTimeSpan);
    }

    /// <summary>A frame never ends: the game or a referee goes round in circles.</summary>
    private void GiveUp()
    {
        report.None("hangs", [$"after {latest} no frame ends any more"]);
        Environment.Exit(1);
    }

    private void Guard(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error) when (Unhandled(error)) { }
    }

    /// <summary>As in a window, the game goes on.</summary>
    private bool Unhandled(Exception error)
    {
        if (thrown.Add($"{error.GetType()} {error.StackTrace}")) Log.Error($"{error}");
        return true;
    }

    private void Judge(string line)
    {
        Interlocked.Increment(ref lines);
        var isDeath = line.Contains("without a result: its referee", StringComparison.Ordinal);
        if (!isDeath && !Report.IsError(line)) return;

        lock (crashes)
        {
            if (isDeath || !Complaint().IsMatch(line)) crashes.Add($"after {latest}: {line}");
            else if (mustNoticeNothing && line.StartsWith("error: [", StringComparison.Ordinal))
                disturbances.Add($"after {latest}: {line}");
        }
    }
}
