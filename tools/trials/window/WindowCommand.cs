/*
 * Prepares an account in a temporary data folder, starts the real program on that folder, plays
 * one match with the mouse and then reads the stored result. SignUp and Check open the server's
 * data directly, before the program starts and after it has ended, while Play knows the game only
 * through GameFromOutside. Findings are gathered in one Report, whose End gives the command's exit
 * code.
 */
using System.CommandLine;
using Pellomar.App;
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>
/// The real thing, with nothing simulated: the program in a window, its own server over sockets, a referee's process, and a mouse that
/// plays one match. It needs an X display, xdotool and ImageMagick.
/// </summary>
public static class WindowCommand
{
    /// <summary>A blank or half-painted window has far fewer.</summary>
    private const int minColours = 10_000;

    // In shares of the window.
    private static readonly Vector2 playButton = new(0.5f, 0.65f), lane = new(0.6f, 0.66f), continueButton = new(0.5f, 0.87f);
    /// <summary>
    /// The four cards of the hand, from left to right.
    /// </summary>
    private static readonly Vector2[] hand = [new(0.23f, 0.86f), new(0.4f, 0.86f), new(0.58f, 0.86f), new(0.75f, 0.86f)];

    public static Command Create()
    {
        // One word for a program that runs by itself, two for a host and its file; Run appends the
        // data folder's argument.
        var program = new Argument<string[]>("PROGRAM") { Description = "the game, such as: dotnet pellomar.dll", Arity = new(1, 2) };
        var pictures = new Option<DirectoryInfo>("--pictures") { HelpName = "DIR", Required = true };
        var command = new Command("window", "play an online match in the real window, with the mouse") { program, pictures };
        command.SetAction(options => Run(options.GetValue(program)!, options.GetValue(pictures)!));
        return command;
    }

    private static int Run(string[] program, DirectoryInfo pictures)
    {
        var data = Directory.CreateTempSubdirectory("pellomar-window");
        try
        {
            using var report = new Report(showLog: true);
            pictures.Create();
            // The same folder goes to the program as --data-dir, so the account made here is the
            // one it finds.
            DataFolder.Path = data.FullName;
            var player = SignUp();
            // The block's end disposes the game before Check opens the same server data.
            using (var game = new GameFromOutside([.. program, "--data-dir", data.FullName])) Play(game, pictures, report);
            Check(player, report);
            report.None("errors", report.Errors);
            return report.End();
        }
        finally
        {
            data.Delete(recursive: true);
        }
    }

    private static ServerCore OpenServer() => new(Wiring.Server(DataFolder.File("server")));

    /// <summary>Somebody who has had the lessons, and whose pot is growing: nothing stands in the way of the play button.</summary>
    private static int SignUp()
    {
        using var server = OpenServer();
        var (id, password) = server.Transact(work =>
        {
            var (player, password) = Accounts.Create(work, "en");
            SamplePlayer.InArena(1)(player);
            player.Part<PotsState>().Growing = TypePot.EARTHEN_POT;
            // Ready one full growing time from now, so the pot is still growing when the game
            // starts.
            player.Part<PotsState>().ReadyAt = work.Now + work.Rules.Pot(TypePot.EARTHEN_POT).duree;
            return (player.Id, password);
        });
        DeviceStore.Reopen();
        // Marks the terms as accepted; with the number and password below, the program can log in
        // without a newcomer's first screens.
        DeviceStore.Settings.Set(ComportementLogin.TermsKey, 1);
        PreferencesJoueur.no_joueur = id;
        PreferencesJoueur.mdp = password;
        return id;
    }

    private static void Play(GameFromOutside game, DirectoryInfo pictures, Report report)
    {
        var drags = 0;
        game.WaitFor("in view: Home", seconds: 90);
        Photograph("home", after: 3);
        // Clicks about once a second until the match is in view, so a click that comes too early
        // does no harm.
        game.WaitFor("in view: Jeu", seconds: 90, meanwhile: () => game.Click(playButton));
        game.WaitFor("is settled", seconds: 330, meanwhile: () =>
        {
            // Counts up before choosing: the first drag takes hand[1], the fourth hand[0], the
            // fifth hand[1] again.
            game.Drag(hand[++drags % hand.Length], lane);
            // The twentieth drag comes after 20 s or more of play, with cards likely on the field.
            if (drags == 20) Photograph("match", after: 0);
        });
        Photograph("result", after: 4);
        // WaitFor searches only behind the line it found last, so the first "in view: Home" cannot
        // end this wait.
        game.WaitFor("in view: Home", seconds: 120, meanwhile: () => game.Click(continueButton));
        Photograph("home-again", after: 3);
        report.Exactly("exit.code", game.Close(), 0);

        void Photograph(string name, int after)
        {
            Task.Delay(TimeSpan.FromSeconds(after)).Wait();
            report.AtLeast($"colours.{name}", game.Photograph(Path.Combine(pictures.FullName, $"{name}.png")), minColours);
        }
    }

    private static void Check(int id, Report report)
    {
        using var server = OpenServer();
        server.Transact(work =>
        {
            report.Exactly("matches", work.Players[id].Part<MatchRecord>().Played, 1);
            // Counts only the owner's authorised plays with Fromspell -1; one is enough to show
            // that a drag reached the match.
            var plays = ReplayArchive.FromBytes(Archives.Recording(work, number: 1)).Records.OfType<GameServer_InstancierFruit>();
            report.AtLeast("cards.played", plays.Count(play => play is { Owner: true, Autorise: true, Fromspell: -1 }), 1);
        });
    }
}
