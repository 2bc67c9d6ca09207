/*
 * Checks that the arenas' pictures and music are complete and distinct, that arena 0 falls back on
 * the first, and that rendered sound keeps its level. The first and last tests log in before they
 * read anything.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Params;
using Pellomar.Game.Web;
using Pellomar.Trials;

namespace Pellomar.Tests.Game.Match;

public sealed class ArenesTests : EnMatch
{
    [Fact]
    public void Every_arena_has_drawings_and_a_tune_of_its_own()
    {
        Connecter();
        // Arenas are numbered from 1, and the same number serves as the music's id through the
        // cast.
        var arenes = Enumerable.Range(1, ParamsJeu.NbArenes).ToList();
        var images = arenes.ConvertAll(arene => ImagesDArene.ImagesLevelEnRessources[arene]);

        Assert.All(images.SelectMany(arene => arene.Toutes).Concat(Decor.Images), nom => Assert.True(Pictures.Exists(nom), nom));
        Assert.Distinct(images);
        Assert.Distinct(arenes.Select(arene => SoundManager.Air((_IDMusic)arene)));
    }

    [Fact]
    public void Training_borrows_the_first_arena_whose_drawings_go_with_the_scene()
    {
        var entrainement = ImagesDArene.LoadImageLevel(0);
        var sol = Pictures.Get(entrainement.Sol);
        Assert.Equal(ImagesDArene.ImagesLevelEnRessources[1], entrainement);

        // Clearing must really drop the picture: the next Get has to return another object for the
        // same name.
        ControllerChargement.ClearAllLoadedImages();
        Assert.NotSame(sol, Pictures.Get(entrainement.Sol));
        Assert.Throws<ArgumentOutOfRangeException>(() => ImagesDArene.LoadImageLevel(ImagesDArene.Derniere + 1));
    }

    [Fact]
    public void A_match_is_as_loud_as_the_home_and_stays_under_full_scale()
    {
        Connecter();
        var accueil = SoundsCommand.Home(seconds: 20);
        var match = SoundsCommand.Match(arena: 5, seconds: 60);

        // The loudness of both may differ by 2 at most in either direction. The upper limit of -1
        // keeps the peak below full scale, and the lower one catches near silence.
        Assert.InRange(match.Loudness - accueil.Loudness, -2, 2);
        Assert.InRange(match.Peak, -20, -1);
    }
}
