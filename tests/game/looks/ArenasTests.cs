/*
 * Checks the arenas' pictures and tunes, the arena that training borrows, and how loud a match is
 * beside the home. Tests that need the server's parameters log in first.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Looks;
using Pellomar.Game.Params;
using Pellomar.Game.Web;
using Pellomar.Tests.Game.Rules;
using Pellomar.Trials;

namespace Pellomar.Tests.Game.Looks;

public sealed class ArenasTests : InMatch
{
    [Fact]
    public void Every_arena_has_drawings_and_a_tune_of_its_own()
    {
        LogIn();
        var arenas = Enumerable.Range(1, ParamsJeu.NbArenes).ToList();
        var images = arenas.ConvertAll(arena => ArenaPictures.ImagesLevelEnRessources[arena]);

        Assert.All(images.SelectMany(arena => arena.All).Concat(Scenery.Images), name => Assert.True(Pictures.Exists(name), name));
        Assert.Distinct(images);
        // The arena's number is cast straight to a tune's identifier, so the numbering of _IDMusic
        // has to stay in step with the arenas.
        Assert.Distinct(arenas.Select(arena => SoundManager.GetTune((_IDMusic)arena)));
    }

    [Fact]
    public void Training_borrows_the_first_arena_whose_drawings_go_with_the_scene()
    {
        var training = ArenaPictures.LoadImageLevel(0);
        var ground = Pictures.Get(training.Ground);
        Assert.Equal(ArenaPictures.ImagesLevelEnRessources[1], training);

        // After clearing, Get must load a new object. Handing out the old one would mean that the
        // picture had outlived its scene.
        ControllerChargement.ClearAllLoadedImages();
        Assert.NotSame(ground, Pictures.Get(training.Ground));
        Assert.Throws<ArgumentOutOfRangeException>(() => ArenaPictures.LoadImageLevel(ArenaPictures.Last + 1));
    }

    [Fact]
    public void A_match_is_as_loud_as_the_home_and_stays_under_full_scale()
    {
        LogIn();
        var home = SoundsCommand.Home(seconds: 20);
        var match = SoundsCommand.Match(arena: 5, seconds: 60);

        // The match may be at most 2 louder or quieter than the home, and its peak has to stay
        // below zero.
        Assert.InRange(match.Loudness - home.Loudness, -2, 2);
        Assert.InRange(match.Peak, -20, -1);
    }
}
