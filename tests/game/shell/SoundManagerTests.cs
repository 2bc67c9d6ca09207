/*
 * Drives SoundManager on a simulated Stage and checks what its music Speaker plays and how loud.
 * The tests set the preference or call SoundManager, let time pass with stage.Advance, then read
 * the speaker. Memoire.Reinitialiser comes before the Stage and the manager, because ParamClient
 * and SoundManager are reached through their types and may keep values from an earlier test.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Util;

namespace Pellomar.Tests.Game;

public class SoundManagerTests
{
    [Fact]
    public void Music_asked_for_while_it_is_off_comes_in_when_it_is_switched_on()
    {
        Memoire.Reinitialiser();
        using var stage = new Stage();
        var musique = Musique(stage);

        ParamClient.Pref_Music = false;
        SoundManager.CallMusic(_IDMusic.Home);
        stage.Advance(1);
        Assert.False(musique.IsPlaying);

        // Nobody calls CallMusic again: the piece asked for while the preference was off has to be
        // remembered for this line to bring it in.
        ParamClient.Pref_Music = true;
        stage.Advance(3);
        Assert.True(musique.IsPlaying);
        Assert.Equal("accueil", musique.Sound?.Name);
        Assert.Equal(0.15f, musique.Volume, 0.001f);
    }

    [Fact]
    public void An_effect_that_stops_the_music_gives_it_back()
    {
        Memoire.Reinitialiser();
        using var stage = new Stage();
        var musique = Musique(stage);
        SoundManager.CallMusic(_IDMusic.Level1, faded: false);

        SoundManager.CallSound(_IDSon.Victoire, StopMusic: true);
        stage.Advance(2);
        Assert.False(musique.IsPlaying);

        // Two seconds have already gone by, so the clip's whole length plus three leaves room for
        // the music to return.
        stage.Advance(SoundManager.GetClip(_IDSon.Victoire)!.Length + 3);
        Assert.True(musique.IsPlaying);
    }

    [Fact]
    public void A_piece_fades_before_the_next_one_begins_and_into_silence_when_there_is_none()
    {
        Memoire.Reinitialiser();
        using var stage = new Stage();
        var musique = Musique(stage);
        SoundManager.CallMusic(_IDMusic.Home, faded: false);

        SoundManager.CallMusic(_IDMusic.EndGame, Epic: true);
        stage.Advance(0.3f);
        Assert.Equal("accueil", musique.Sound?.Name);
        Assert.InRange(musique.Volume, 0.05f, 0.14f);

        stage.Advance(3);
        Assert.Equal("derniere-minute", musique.Sound?.Name);
        Assert.Equal(0.3f, musique.Volume, 0.001f);

        SoundManager.DoStopMusic();
        // The fade runs down from 0.3: after 0.9 s a tenth is left, 0.03, and at 1.1 s the speaker
        // has stopped.
        stage.Advance(0.9f);
        Assert.Equal(0.03f, musique.Volume, 0.01f);
        stage.Advance(0.2f);
        Assert.False(musique.IsPlaying);
    }

    private static Speaker Musique(Stage stage) => stage.Add(SoundManager.Creer()).Components.OfType<Speaker>().Last();
}
