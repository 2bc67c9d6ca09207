/*
 * Checks sounds from recipe to playback. Recipes are written to a temporary folder and read back
 * through Sounds.Read, and their samples are judged by length, peak and pitch. Playback is tested
 * through speakers, on a stage that advances time or with a recorder that collects what is heard.
 */
namespace Pellomar.Tests.Engine;

public sealed class SoundTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_recipe_gives_its_length_and_pitch()
    {
        var sound = Write("ping", """
            ping
              sine A5 for 0.5 volume 0.3
            """);

        Assert.Equal(0.5f, sound.Length);
        Assert.Equal(880, Pitch(sound, 0, 0.5f), 5f);
    }

    [Fact]
    public void A_tune_plays_its_notes_at_their_beats_and_loops_in_time()
    {
        // At tempo 120 a beat lasts half a second. The bar holds A4 for two beats, plays A5 for
        // one and rests for one; % repeats it, so 8 beats make 4 seconds, with A5 at 3 and silence
        // from 3.5.
        var sound = Write("tunes/scale", """
            tempo 120
            loop A
            organ
              sine fall 0.01
            A
              organ | A4 - A5 . | %
            """);

        Assert.Equal(4, sound.Length);
        Assert.Equal(440, Pitch(sound, 0.1f, 0.9f), 5f);
        Assert.Equal(880, Pitch(sound, 3.1f, 3.4f), 5f);
        Assert.Equal(0, Pitch(sound, 3.55f, 3.95f));
    }

    [Fact]
    public void Every_sound_of_the_game_is_heard_and_none_breaks_up()
    {
        foreach (var sound in Sounds.All)
        {
            var peak = 0f;
            foreach (var sample in sound.Samples.Span) peak = Math.Max(peak, Math.Abs(sample));
            Assert.True(peak is > 0.05f and < 0.95f, $"{sound.Name}: {peak}");
        }
    }

    [Fact]
    public void A_speaker_without_a_device_plays_for_as_long_as_its_sound()
    {
        using var stage = new Stage();
        var speaker = new Speaker { Sound = Sounds.Get("Victoire") };
        var thing = stage.Add(new SceneObject("thing") { speaker });
        stage.Step();

        speaker.Play();
        stage.Advance(4);
        Assert.True(speaker.IsPlaying);

        // The 3 seconds of pause must not count: the sound is longer than 4 seconds, and one more
        // after resuming ends it.
        speaker.Pause();
        stage.Advance(3);
        speaker.Resume();
        Assert.True(speaker.IsPlaying);

        stage.Advance(1);
        Assert.False(speaker.IsPlaying);

        speaker.Loops = true;
        speaker.Play();
        stage.Advance(60);
        Assert.True(speaker.IsPlaying);

        thing.Active = false;
        Assert.False(speaker.IsPlaying);
    }

    [Fact]
    public void A_loop_that_is_stopped_just_before_its_end_does_not_start_again()
    {
        var sound = Write("hum", """
            hum
              sine A4 for 0.5
            """);
        _ = sound.Samples;
        using var recorder = new SoundRecorder();
        var speaker = new Speaker { Sound = sound, Loops = true };

        speaker.Play();
        recorder.Listen(0.4f);
        speaker.Stop();
        recorder.Listen(0.4f);
        // The loop would restart at 0.5 seconds, within the second stretch. Silence is demanded
        // from 0.8 on, so a short fade after Stop is allowed.
        var before = recorder.Samples;
        recorder.Listen(0.4f);

        Assert.Contains(before, sample => sample != 0);
        Assert.All(recorder.Samples[before.Length..], static sample => Assert.Equal(0, sample));
    }

    private Sound Write(string file, string recipe)
    {
        Directory.CreateDirectory(Path.Combine(folder, "tunes"));
        File.WriteAllText(Path.Combine(folder, file + ".txt"), recipe);
        // Sounds are keyed by file name without folder, so "tunes/scale" is found as "scale".
        return Sounds.Read(folder)[Path.GetFileName(file)];
    }

    // By the times that the wave goes up through zero.
    private static float Pitch(Sound sound, float from, float to)
    {
        // Samples of two channels alternate, hence the factor 2 here and the step of 2 below,
        // which reads one channel.
        var samples = sound.Samples.Span[(2 * (int)(from * Sound.Rate))..(2 * (int)(to * Sound.Rate))];
        var rises = 0;
        for (var i = 2; i < samples.Length; i += 2)
            if (samples[i - 2] < 0 && samples[i] >= 0) rises++;
        // A rise missed at the edge of half a second shifts the result by 2 Hz, within the
        // tolerance of 5.
        return rises / (to - from);
    }
}
