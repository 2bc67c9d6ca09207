using System.Text;
using Pellomar.Engine;
using Pellomar.Game;
using SkiaSharp;
using Xunit;

namespace Pellomar.Tests.Game;

public sealed class LooksTests : EnMatch
{
    [Fact]
    public void A_match_takes_the_same_course_whether_or_not_somebody_looks()
    {
        Connecter();
        var unseen = Course(drawn: false);
        Costumier.Ouvrir();
        try
        {
            Assert.Equal(unseen, Course(drawn: true));
        }
        finally
        {
            Costumier.Fermer();
        }
    }

    private static string Course(bool drawn)
    {
        using var surface = SKSurface.Create(new SKImageInfo(108, 192));
        surface.Canvas.Scale(0.1f);
        using var renderer = new Renderer();
        var bots = ProgresLocal.Donnees<JsonList>("bots");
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
