using System.Text;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Ui;
using Pellomar.Game.Match.Session;
using SkiaSharp;

namespace Pellomar.Tests.Game;

public sealed class LooksTests : EnMatch
{
    [Fact]
    public void A_match_takes_the_same_course_whether_or_not_somebody_looks()
    {
        Connecter();
        var unseen = Course(drawn: false);
        Costumier.EstLa = true;
        try
        {
            Assert.Equal(unseen, Course(drawn: true));
        }
        finally
        {
            Costumier.EstLa = false;
        }
    }

    /// <summary>The panels of the display take what is above and below.</summary>
    [Theory]
    [InlineData(1080, 2340)]
    [InlineData(1080, 1920)]
    [InlineData(768, 1024)]
    [InlineData(1600, 2000)]
    public void Both_floors_are_seen_whole_on_every_screen(float width, float height)
    {
        var before = Screen.Size;
        try
        {
            Screen.Size = new(width, height);
            using var stage = new Stage();
            var camera = stage.Add(new Camera { new M3Camera { Milieu = 6.33f } });

            var (lowest, highest) =
                (camera.WorldToScreen(new Vector2(-Abs_IA.TailleMap / 2, -3.88f - 1.2f)),
                    camera.WorldToScreen(new Vector2(Abs_IA.TailleMap / 2, 3.53f + 4.6f)));
            Assert.InRange(lowest.X, 0, width * 0.2f);
            Assert.InRange(highest.X, width * 0.8f, width);
            Assert.InRange(lowest.Y, height * 0.2f, height * 0.4f);
            Assert.InRange(highest.Y, height * 0.5f, height * 0.9f);
        }
        finally
        {
            Screen.Size = before;
        }
    }

    [Fact]
    public void Sights_that_are_over_are_shown_again_instead_of_made_anew()
    {
        using var stage = new Stage();
        var field = stage.Add(new SceneObject("field"));
        for (var second = 0; second < 20; second++)
        {
            for (var i = 0; i < 3; i++) Effets.Pouf.Jouer(field, new(i, 0));
            stage.Advance(1);
        }

        Assert.Equal(3, field.Children.Count);
    }

    private static string Course(bool drawn)
    {
        using var surface = SKSurface.Create(new SKImageInfo(108, 192));
        surface.Canvas.Scale(0.1f);
        using var renderer = new Renderer();
        var bots = Donnees.Lire<JsonList>("bots");
        using var partie = new PartieSansFenetre((JsonMap)bots[3]!, (JsonMap)bots[4]!, seed: 5, botDesDeuxCotes: true);
        var course = new StringBuilder();
        for (var second = 0; second < 100; second++)
        {
            partie.Avancer(1);
            if (drawn) renderer.Draw(partie.Stage, surface.Canvas);
            foreach (var ia in ControllerCombat.UnitsJ1.Concat(ControllerCombat.UnitsJ2)) course.Append(second).Append(ia).AppendLine();
        }

        return course.ToString();
    }
}
