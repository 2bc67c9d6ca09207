using System.CommandLine;
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Match.Session;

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
            MatchDeBots.Preparer();
            Costumier.EstLa = true;
            (string Name, Mesure Mesure)[] rows =
            [
                .. Sounds.All.Distinct().Select(static sound => (sound.Name, Mesure.Of(sound.Samples.Span))),
                ("(the home)", Home(seconds: 60)),
                .. ((int[])[1, 5, 14]).Select(static arena => ($"(a match in arena {arena})", Match(arena, seconds: 170))),
            ];
            Regles.Tableau(Console.Out, ["sound", "seconds", "loudness dB", "peak dB", "Hz"], rows.Select(static row => new[]
            {
                row.Name, Regles.Texte(row.Mesure.Seconds), Regles.Texte(MathF.Round(row.Mesure.Loudness, 1)),
                Regles.Texte(MathF.Round(row.Mesure.Peak, 1)), Regles.Texte(MathF.Round(row.Mesure.Pitch)),
            }));
        });
        return command;
    }

    public static Mesure Home(float seconds)
    {
        using var stage = new Stage();
        return Listen(stage, _IDMusic.Home, seconds, until: static () => false);
    }

    public static Mesure Match(int arena, float seconds)
    {
        var bots = MatchDeBots.DeLArene(arena);
        using var match = new PartieSansFenetre(bots[0], bots[1], botDesDeuxCotes: true);
        return Listen(match.Stage, (_IDMusic)arena, seconds, until: static () => MultiplayerEventsManager.PartieFinie);
    }

    private static Mesure Listen(Stage stage, _IDMusic music, float seconds, Func<bool> until)
    {
        using var recorder = new SoundRecorder();
        stage.Add(SoundManager.Creer());
        SoundManager.CallMusic(music, faded: false);
        for (var time = 0f; time < seconds && !until(); time += frame)
        {
            stage.Step();
            recorder.Listen(frame);
        }

        return Mesure.Of(recorder.Samples);
    }
}
