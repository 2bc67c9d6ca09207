/*
 * Plays each seed's match twice on one stage: live against a referee in his own process, then from
 * the archive in his result. Create reads the options and sums up the views; Play runs the live
 * match, Cut breaks its line for a while, and Replay shows it again. A witness notes the frames of
 * each showing, and Judge compares them with the archive. The client's state is static, so matches
 * run one after another, and each showing must be judged before the next resets it.
 */
using System.CommandLine;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Match.Session;

namespace Pellomar.Trials;

/// <summary>
/// Plays online matches at random over a line as bad as one likes, then their replays, and tells how far both differ from the referee.
/// </summary>
public static class OnlineCommand
{
    private const int cutAt = 30;

    /// <summary>
    /// RoundTrip is in milliseconds, Loss in percent and Cut in seconds; each is 0 when its option
    /// is left out, which means a good line.
    /// </summary>
    private sealed record Line(int RoundTrip, int Loss, int Cut, bool Guest, bool Details);

    /// <summary>What one device has shown of a match.</summary>
    private sealed record View(bool HasRightStars, Temoin.Ecarts Gaps);

    public static Command Create()
    {
        var seed = new Option<int>("--seed") { HelpName = "N", Description = "the seed of the first match", DefaultValueFactory = _ => 1 };
        var count = new Option<int>("--count") { HelpName = "N", Description = "how many matches", DefaultValueFactory = _ => 1 };
        var roundTrip = new Option<int>("--round-trip") { HelpName = "MS", Description = "the line's delay; a bad line runs in real time" };
        var loss = new Option<int>("--loss") { HelpName = "PERCENT", Description = "the share of datagrams lost, in each direction" };
        var cut = new Option<int>("--cut") { HelpName = "SECONDS", Description = $"nothing passes for so long, {cutAt} s into the match" };
        var guest = new Option<bool>("--guest") { Description = "play as the guest of another person, not as the host of a bot" };
        var details = new Option<bool>("--details") { Description = "show the log, and each difference" };

        var command = new Command("online", "play against a referee, and compare") { seed, count, roundTrip, loss, cut, guest, details };
        command.SetAction(options =>
        {
            var line = new Line(
                options.GetValue(roundTrip), options.GetValue(loss), options.GetValue(cut), options.GetValue(guest),
                options.GetValue(details));
            MatchDeBots.Preparer();
            using var report = new Report(showLog: line.Details);
            // ToList plays the matches here, once; a lazy sequence would play them again for each
            // figure below. Each match gives two views, live and replay.
            var views = Enumerable.Range(options.GetValue(seed), options.GetValue(count)).SelectMany(each => Play(each, line)).ToList();
            report.Exactly("results.wrong", views.Count(view => !view.HasRightStars), 0);
            report.Exactly("tower.lives.wrong", views.Sum(view => view.Gaps.ViesDeTours), 0);
            report.Exactly("ghosts", views.Sum(view => view.Gaps.Fantomes), 0);
            // Only shown, without a limit: 3 jumps in 6000 states give 0.5.
            report.Show("jumps.per.1000", 1000.0 * views.Sum(view => view.Gaps.Sauts) / views.Sum(view => view.Gaps.Etats));
            return report.End();
        });
        return command;
    }

    private static View[] Play(int seed, Line line)
    {
        var order = Affiche.AuHasard(seed, deuxPersonnes: line.Guest);
        // Any delay, loss or cut makes the sum positive and so chooses real time.
        using var match = new PartieEnLigne(order, tempsReel: line.RoundTrip + line.Loss + line.Cut > 0);
        // The other person exists only when the client is the guest. He connects past the relay,
        // so the bad line touches the client alone.
        using var host = line.Guest ? new JoueurNu(match.PortDirect, Affiche.TicketHote, no_joueur: 1) : null;
        match.Relais.AllerRetour = TimeSpan.FromMilliseconds(line.RoundTrip);
        match.Relais.Perte = line.Loss / 100.0;

        var chance = new Random(seed);
        var witness = new Temoin { Journal = line.Details ? Console.WriteLine : null };
        var frozenFrames = 0;
        var isCut = false;
        // Runs after each frame of match.Step. The client tries a play about once in 40 frames,
        // the bare host once in 90, drawn from the match's seed.
        match.ApresLImage = () =>
        {
            if (!isCut) witness.Noter();
            if (MultiplayerEventsManager.IsModeLag()) frozenFrames++;
            if (chance.Next(40) == 0) ClientSansFenetre.JouerAuHasard(chance);
            if (chance.Next(90) == 0) host?.Jouer(chance.Next(MesStacks.TailleMain), chance.Next(1200));
        };
        Join(match, line);
        if (line.Cut > 0)
        {
            match.Jusqua(() => MultiplayerEventsManager.TempEcoule > cutAt);

            // The game cannot know what happens meanwhile; and it comes back to the field of now, which it shows a moment later.
            isCut = true;
            Cut(match, line);
            match.Avancer(Quillvexs_Client.DecalageGS);
            isCut = false;
        }

        // Both ends must be done: the client has seen the finish, and the referee's result, with
        // the archive needed below, has come.
        if (!match.Jusqua(() => MultiplayerEventsManager.PartieFinie) || match.Resultat is not { } result)
            throw new InvalidOperationException($"Match {seed} has not ended.");

        var live = Judge($"match {seed,4}", witness, result, hostSide: !line.Guest);
        Console.WriteLine(FormattableString.Invariant(
            $"            frozen {frozenFrames * Time.FrameDelta:0.0} s, shown {Quillvexs_Client.DecalageGS:0.0} s behind"));
        // The replay is watched from the side that was not played live, so the two views cover
        // host and guest.
        return [live, Replay(match.Stage, order, result, hostSide: line.Guest, line)];
    }

    private static void Join(PartieEnLigne match, Line line) =>
        ClientSansFenetre.Rejoindre(match.Relais.Port, line.Guest ? Affiche.TicketInvite : Affiche.TicketHote, no_joueur: line.Guest ? 2 : 1);

    /// <summary>A client that has given up joins again, as the game does after its login.</summary>
    private static void Cut(PartieEnLigne match, Line line)
    {
        match.Relais.Coupe = true;
        match.Avancer(line.Cut);
        match.Relais.Coupe = false;

        // Measured from the line's return, so the time includes joining again if the client gave
        // up. The wait ends after 20 s at the latest.
        var back = Time.UnscaledNow;
        if (ClientSansFenetre.Echec is not null) Join(match, line);
        match.Jusqua(() => MultiplayerEventsManager.PartieStarted && !MultiplayerEventsManager.IsModeLag(), secondes: 20);
        Console.WriteLine(FormattableString.Invariant($"goes on {Time.UnscaledNow - back:0.0} s after the line's return"));
    }

    /// <summary>
    /// Steps the stage itself instead of the match, so the random plays of ApresLImage do not run
    /// into the replay. It stops after 300 s of frames; Judge then counts an unfinished replay as
    /// wrong.
    /// </summary>
    private static View Replay(Stage stage, RefereeOrder order, RefereeResult result, bool hostSide, Line line)
    {
        var witness = new Temoin { Journal = line.Details ? Console.WriteLine : null };
        ClientSansFenetre.Revoir(result.Archive, order, hostSide);
        for (var frames = 0; frames < 300 / Time.FrameDelta && !MultiplayerEventsManager.PartieFinie; frames++)
        {
            stage.Step();
            witness.Noter();
        }

        var view = Judge("    replay", witness, result, hostSide);
        // Comes after Judge, which still reads the state that this resets.
        ClientSansFenetre.Quitter();
        return view;
    }

    private static View Judge(string title, Temoin witness, RefereeResult result, bool hostSide)
    {
        // Puts the stars in the referee's order, host first: on the guest's side the host's are
        // those of Etoiles(false).
        var (host, guest) = (PartieController.Etoiles(hostSide), PartieController.Etoiles(!hostSide));
        var gaps = witness.Comparer(result.Archive);
        Console.WriteLine($"{title}  {result.HostStars}:{result.GuestStars}, seen {host}:{guest}  {gaps}");
        return new(MultiplayerEventsManager.PartieFinie && (host, guest) == (result.HostStars, result.GuestStars), gaps);
    }
}
