/*
 * Prints a table of sound measurements: first the single sounds from their own samples, then the
 * home and three matches from recordings. Home and Match each set up a stage and pass it to
 * Listen, which steps it, records it and hands the samples to SoundMeasurement. All rows are
 * finished before the table is printed, so nothing appears until the last match is over.
 */
using System.CommandLine;
using Pellomar.Game.Audio;
using Pellomar.Game.Looks;
using Pellomar.Game.Session;

namespace Pellomar.Trials;

/// <summary>Measures every sound by itself, then the home and some matches as a player hears them.</summary>
public static class SoundsCommand
{
    private const float frame = 1 / 60f;

    public static Command Create()
    {
        var command = new Command("sounds", "measure length, loudness and pitch of every sound, of the home and of matches");
        command.SetAction(static _ =>
        {
            BotMatch.Prepare();
            ViewFactory.IsEnabled = true;
            (string Name, SoundMeasurement Measured)[] rows =
            [
                .. Sounds.All.Distinct().Select(static sound => (sound.Name, SoundMeasurement.Of(sound.Samples.Span))),
                ("(the home)", Home(seconds: 60)),
                .. ((int[])[1, 5, 14]).Select(static arena => ($"(a match in arena {arena})", Match(arena, seconds: 170))),
            ];
            RuleTables.WriteTable(Console.Out, ["sound", "seconds", "loudness dB", "peak dB", "Hz"], rows.Select(static row => new[]
            {
                row.Name, RuleTables.Format(row.Measured.Seconds), RuleTables.Format(MathF.Round(row.Measured.Loudness, 1)),
                RuleTables.Format(MathF.Round(row.Measured.Peak, 1)), RuleTables.Format(MathF.Round(row.Measured.Pitch)),
            }));
        });
        return command;
    }

    /// <summary>
    /// Nothing ends this early: 60 seconds take about 3600 steps.
    /// </summary>
    public static SoundMeasurement Home(float seconds)
    {
        using var stage = new Stage();
        return Listen(stage, _IDMusic.Home, seconds, until: static () => false);
    }

    /// <summary>
    /// The arena number picks the bots and, cast to _IDMusic, the music as well. A match that ends
    /// before the time is up gives a shorter recording.
    /// </summary>
    public static SoundMeasurement Match(int arena, float seconds)
    {
        var bots = BotMatch.BotsOfArena(arena);
        using var match = new HeadlessMatch(bots[0], bots[1], botsOnBothSides: true);
        return Listen(match.Stage, (_IDMusic)arena, seconds, until: static () => MultiplayerEventsManager.PartieFinie);
    }

    private static SoundMeasurement Listen(Stage stage, _IDMusic music, float seconds, Func<bool> until)
    {
        using var recorder = new SoundRecorder();
        stage.Add(SoundManager.Create());
        SoundManager.CallMusic(music, faded: false);
        // Time is counted in frames and not by the clock, so the recording does not depend on the
        // machine's speed. Each step is followed by recording one frame of the same length.
        for (var time = 0f; time < seconds && !until(); time += frame)
        {
            stage.Step();
            recorder.Listen(frame);
        }

        return SoundMeasurement.Of(recorder.Samples);
    }
}
