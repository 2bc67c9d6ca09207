/*
 * Drives the static SoundManager on a simulated stage and judges it by the state of the Speaker
 * that plays its music. A test first forgets the device store, then creates the stage, and lets
 * Music put the manager on it before any sound is called. Time moves through stage.Advance, so a
 * fade can be read halfway as well as at its end.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Util;

namespace Pellomar.Tests.Game.Kit.Shell;

public class SoundManagerTests
{
    [Fact]
    public void Music_asked_for_while_it_is_off_comes_in_when_it_is_switched_on()
    {
        DeviceStore.Forget();
        using var stage = new Stage();
        var music = Music(stage);

        ParamClient.Pref_Music = false;
        SoundManager.CallMusic(_IDMusic.Home);
        stage.Advance(1);
        Assert.False(music.IsPlaying);

        ParamClient.Pref_Music = true;
        stage.Advance(3);
        Assert.True(music.IsPlaying);
        Assert.Equal("home", music.Sound?.Name);
        Assert.Equal(0.15f, music.Volume, 0.001f);
    }

    [Fact]
    public void An_effect_that_stops_the_music_gives_it_back()
    {
        DeviceStore.Forget();
        using var stage = new Stage();
        var music = Music(stage);
        SoundManager.CallMusic(_IDMusic.Level1, faded: false);

        SoundManager.CallSound(_IDSon.Victoire, StopMusic: true);
        stage.Advance(2);
        Assert.False(music.IsPlaying);

        // Two seconds of the effect have already passed, so its full length plus 3 leaves about
        // five seconds for the music to return.
        stage.Advance(SoundManager.GetClip(_IDSon.Victoire)!.Length + 3);
        Assert.True(music.IsPlaying);
    }

    [Fact]
    public void Music_fades_into_the_next_piece_into_silence_and_out_of_it()
    {
        DeviceStore.Forget();
        using var stage = new Stage();
        var music = Music(stage);
        SoundManager.CallMusic(_IDMusic.Home, faded: false);

        SoundManager.CallMusic(_IDMusic.EndGame, Epic: true);
        stage.Advance(0.3f);
        // The old piece has to fade out first: after 0.3 seconds it is still loaded, somewhat
        // below its 0.15.
        Assert.Equal("home", music.Sound?.Name);
        Assert.InRange(music.Volume, 0.05f, 0.14f);

        stage.Advance(3);
        Assert.Equal("last-minute", music.Sound?.Name);
        Assert.Equal(0.3f, music.Volume, 0.001f);

        SoundManager.DoStopMusic();
        stage.Advance(0.9f);
        Assert.True(music.IsPlaying);
        // The epic piece rests at 0.3; a tenth of that is left 0.9 seconds into a fade of about
        // one second.
        Assert.Equal(0.03f, music.Volume, 0.01f);
        stage.Advance(1);
        Assert.False(music.IsPlaying);

        SoundManager.CallMusic(_IDMusic.Home);
        stage.Advance(0.1f);
        Assert.True(music.IsPlaying);
        Assert.InRange(music.Volume, 0, 0.02f);
    }

    /// <summary>
    /// The manager's object may carry several speakers; the music is read from the last, so
    /// component order matters here.
    /// </summary>
    private static Speaker Music(Stage stage) => stage.Add(SoundManager.Create()).Components.OfType<Speaker>().Last();
}
