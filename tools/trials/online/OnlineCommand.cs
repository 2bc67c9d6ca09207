/*
 * Plays each seed's match twice on one headless client: live, through a relay that can delay, lose
 * or cut its traffic, then as a replay of the referee's archive, watched from the other side. The
 * options become a Line; Play sets up the match, lets a callback record and act after its frames,
 * and has both runs judged into a View. The client's match state is static, so runs go one after
 * another, and each is judged before Leave resets that state. The totals of the views go to the
 * report, whose End gives the exit code.
 */
using System.CommandLine;
using Pellomar.Game.Flow;
using Pellomar.Game.Net;
using Pellomar.Game.Session;

namespace Pellomar.Trials;

/// <summary>
/// Plays online matches at random over a line as bad as one likes, then their replays, and tells how far both differ from the referee.
/// </summary>
public static class OnlineCommand
{
    /// <summary>
    /// Seconds on the match's own clock, TempEcoule, so the time taken to join does not count.
    /// </summary>
    private const int cutAt = 30;

    /// <summary>
    /// RoundTrip is in milliseconds, Loss in percent and Cut in seconds; zero leaves that trouble
    /// out. Play converts them for the relay: 200 and 5 become 0.2 s and 0.05.
    /// </summary>
    private sealed record Line(int RoundTrip, int Loss, int Cut, bool Guest, bool Details);

    /// <summary>What one device has shown of a match.</summary>
    private sealed record View(bool HasRightStars, FieldRecorder.Differences Gaps);

    public static Command Create()
    {
        var seed = new Option<int>("--seed") { HelpName = "N", Description = "the seed of the first match", DefaultValueFactory = _ => 1 };
        var count = new Option<int>("--count") { HelpName = "N", Description = "how many matches", DefaultValueFactory = _ => 1 };
        var roundTrip = new Option<int>("--round-trip") { HelpName = "MS", Description = "the line's delay; a bad line runs in real time" };
        var loss = new Option<int>("--loss") { HelpName = "PERCENT", Description = "the share of datagrams lost, in each direction" };
        var cut = new Option<int>("--cut") { HelpName = "SECONDS", Description = $"how long nothing gets through, {cutAt} s into the match" };
        var guest = new Option<bool>("--guest") { Description = "play as the guest of another person, not as the host of a bot" };
        var details = new Option<bool>("--details") { Description = "show the log, and each difference" };

        var command = new Command("online", "play against a referee, and compare") { seed, count, roundTrip, loss, cut, guest, details };
        command.SetAction(options =>
        {
            var line = new Line(
                options.GetValue(roundTrip), options.GetValue(loss), options.GetValue(cut), options.GetValue(guest),
                options.GetValue(details));
            BotMatch.Prepare();
            using var report = new Report(showLog: line.Details);
            // Seed 5 and count 3 play matches 5, 6 and 7 and give six views, a live one and a
            // replay for each. ToList plays them here, once; a lazy sequence would play them again
            // for each sum below.
            var views = Enumerable.Range(options.GetValue(seed), options.GetValue(count)).SelectMany(each => Play(each, line)).ToList();
            report.Exactly("results.wrong", views.Count(view => !view.HasRightStars), 0);
            report.Exactly("tower.lives.wrong", views.Sum(view => view.Gaps.TowerLives), 0);
            report.Exactly("ghosts", views.Sum(view => view.Gaps.Ghosts), 0);
            report.Show("jumps.per.1000", 1000.0 * views.Sum(view => view.Gaps.Jumps) / views.Sum(view => view.Gaps.States));
            return report.End();
        });
        return command;
    }

    private static View[] Play(int seed, Line line)
    {
        var order = RefereeOrders.AtRandom(seed, twoPeople: line.Guest);
        using var match = new RefereedMatch(order, inRealTime: line.RoundTrip + line.Loss + line.Cut > 0);
        // The opponent connects to the direct port and the client under test to the relay's, so
        // the bad line troubles only the latter. Against a bot there is no such opponent, and host
        // stays null.
        using var host = line.Guest ? new ProtocolClient(match.DirectPort, RefereeOrders.HostTicket, playerId: 1) : null;
        match.Relay.RoundTrip = TimeSpan.FromMilliseconds(line.RoundTrip);
        match.Relay.Loss = line.Loss / 100.0;

        var random = new Random(seed);
        var recorder = new FieldRecorder { Log = line.Details ? Console.WriteLine : null };
        var frozenFrames = 0;
        var isCut = false;
        // Set before Join, so that no frame is missed. The client tries a play about once in 40
        // frames, the opponent once in 90. Frozen frames are counted during the cut too, though
        // nothing is recorded then.
        match.AfterFrame = () =>
        {
            if (!isCut) recorder.Record();
            if (MultiplayerEventsManager.IsModeLag()) frozenFrames++;
            if (random.Next(40) == 0) HeadlessClient.PlayAtRandom(random);
            if (random.Next(90) == 0) host?.Play(random.Next(MesStacks.HandSize), random.Next(1200));
        };
        Join(match, line);
        if (line.Cut > 0)
        {
            match.RunUntil(() => MultiplayerEventsManager.TempEcoule > cutAt);

            // The recorder pauses: the game cannot know what happens meanwhile, and the field that it comes back to is shown a moment
            // later.
            isCut = true;
            Cut(match, line);
            match.Advance(Quillvexs_Client.DecalageGS);
            isCut = false;
        }

        // Without an end there is no result or archive to compare with, so the whole run stops
        // here.
        if (!match.RunUntil(() => MultiplayerEventsManager.PartieFinie) || match.Result is not { } result)
            throw new InvalidOperationException($"Match {seed} has not ended.");

        var live = Judge($"match {seed,4}", recorder, result, hostSide: !line.Guest);
        Console.WriteLine(FormattableString.Invariant(
            $"            frozen {frozenFrames * Time.FrameDelta:0.0} s, shown {Quillvexs_Client.DecalageGS:0.0} s behind"));
        // The live run is already judged, because WatchReplay begins by leaving the match. The
        // replay takes the opposite side: a host's match is watched as the guest.
        return [live, Replay(match.Stage, order, result, hostSide: line.Guest, line)];
    }

    private static void Join(RefereedMatch match, Line line) =>
        HeadlessClient.Join(
            match.Relay.Port, line.Guest ? RefereeOrders.GuestTicket : RefereeOrders.HostTicket, playerId: line.Guest ? 2 : 1);

    /// <summary>A client that has given up joins again, as the game does after its login.</summary>
    private static void Cut(RefereedMatch match, Line line)
    {
        match.Relay.IsCut = true;
        match.Advance(line.Cut);
        match.Relay.IsCut = false;

        var back = Time.UnscaledNow;
        // Joining again resets FailedStep and starts a new client session; one that has not given
        // up is left to recover by itself.
        if (HeadlessClient.FailedStep is not null) Join(match, line);
        // PartieStarted is asked for as well, since a client that has just joined again may not
        // lag and yet not play. After 20 seconds the match goes on regardless.
        match.RunUntil(() => MultiplayerEventsManager.PartieStarted && !MultiplayerEventsManager.IsModeLag(), seconds: 20);
        Console.WriteLine(FormattableString.Invariant($"goes on {Time.UnscaledNow - back:0.0} s after the line's return"));
    }

    private static View Replay(Stage stage, RefereeOrder order, RefereeResult result, bool hostSide, Line line)
    {
        var recorder = new FieldRecorder { Log = line.Details ? Console.WriteLine : null };
        HeadlessClient.WatchReplay(result.Archive, order, hostSide);
        // At most 300 seconds of frames. A replay that is still running then throws nothing, but
        // Judge counts its result as wrong.
        for (var frames = 0; frames < 300 / Time.FrameDelta && !MultiplayerEventsManager.PartieFinie; frames++)
        {
            stage.Step();
            recorder.Record();
        }

        var view = Judge("    replay", recorder, result, hostSide);
        HeadlessClient.Leave();
        return view;
    }

    private static View Judge(string title, FieldRecorder recorder, RefereeResult result, bool hostSide)
    {
        // GetStars takes true for the viewer's own side. For a guest, hostSide is false, so the
        // host's stars are those of GetStars(false), the opponent's.
        var (host, guest) = (PartieController.GetStars(hostSide), PartieController.GetStars(!hostSide));
        var gaps = recorder.Compare(result.Archive);
        Console.WriteLine($"{title}  {result.HostStars}:{result.GuestStars}, seen {host}:{guest}  {gaps}");
        return new(MultiplayerEventsManager.PartieFinie && (host, guest) == (result.HostStars, result.GuestStars), gaps);
    }
}
