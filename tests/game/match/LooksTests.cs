/*
 * Checks that the visual side of a match neither changes its course nor leaves remnants, and that
 * sights appear where and as long as they should. Tests that need costumes set the static
 * Costumier.EstLa and put it back to false in a finally block, since it would otherwise leak into
 * later tests. Single effects are tried on a bare Stage without a match, where time passes only
 * through Advance. Course plays a seeded match between two bots and writes it down as text, so
 * that two runs can be compared.
 */
using System.Text;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Ui;
using SkiaSharp;
using static Pellomar.Game.Match.Fight.GestionnairePoolingProjectile;

namespace Pellomar.Tests.Game.Match;

public sealed class LooksTests : EnMatch
{
    [Fact]
    public void A_match_takes_the_same_course_whether_or_not_somebody_looks()
    {
        Connecter();
        // The unseen run comes first, before the costumes are switched on, so the two runs differ
        // in costumes as well as in drawing.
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
        // The screen size is static, so it is kept here and given back even when an assertion
        // fails.
        var before = Screen.Size;
        try
        {
            Screen.Size = new(width, height);
            using var stage = new Stage();
            var camera = stage.Add(new Camera { new M3Camera { Milieu = 6.33f } });

            // These are opposite corners of what must be visible: the left end at -3.88 - 1.2 =
            // -5.08 and the right end at 3.53 + 4.6 = 8.13. On 1080 by 2340 the lower one must
            // come out between 468 and 936 in height, the upper one between 1170 and 2106.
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

        // Sixty puffs were played, three in each of twenty seconds. Three children mean that each
        // round took up the objects of the round before.
        Assert.Equal(3, field.Children.Count);
    }

    [Fact]
    public void The_trace_of_a_shot_outlasts_it_and_then_goes_back_to_it()
    {
        Costumier.EstLa = true;
        try
        {
            using var partie = Commencer();
            var tir = new Tir(Pool_Proj_Princesse).Partir(Lacher(FruitNom.Poire), id: 1);
            // The trace is looked up while it still hangs below the shot, and the reference is
            // kept to follow it after the impact.
            var trace = (Particles)tir.Owner.Find("trace")!;
            partie.Avancer(0.3f);
            tir.Impact();
            partie.Avancer(0.1f);
            Assert.True(trace is { ActiveInTree: true, Count: > 0 });

            partie.Avancer(1);
            // By now 1.1 seconds have passed since the impact, and the trace must hang below its
            // own shot again, ready for the next use.
            Assert.Same(tir.Owner, trace.Parent);
        }
        finally
        {
            Costumier.EstLa = false;
        }
    }

    [Fact]
    public void What_comes_onto_the_field_is_seen_in_its_place_from_the_first_picture_on()
    {
        Costumier.EstLa = true;
        try
        {
            using var partie = Commencer();
            using var renderer = new Renderer();
            // Arguments are evaluated from left to right, so the first count is taken before the
            // log exists and the second right after it was made. Equal counts mean that the log
            // adds nothing to its first picture.
            Assert.Equal(Dessines(), Dessines(static () => ControllerCombat.CreeMaBuche(true, 100, 0, Floor.up)));

            // Whom another one brings does not grow from nothing.
            MultiplayerEventsManager.SendPopFruit(
                FruitNom.MamieKiwivolante, delaiSpawn: 0.01f, lev: 1, fromspell: 1, joueur_local: true, posx: 200, floor: Floor.up);
            var ombre = ControllerCombat.UnitsJ1[^1].Owner.AllBelow<Sprite>().First(sprite => sprite.Name == "socle");
            Dessines();
            var premiere = ombre.WorldPosition.Y;
            partie.Stage.Step();
            // The shadow's height in the first picture is held against the height one step later.
            // A sprite that was first drawn elsewhere and then jumped into place would differ by
            // more than 0.1.
            Assert.Equal(ombre.WorldPosition.Y, premiere, 0.1f);

            // The action runs before the capture, with no step between them, so the picture shows
            // the newcomer as it was created.
            int Dessines(Action? avant = null)
            {
                avant?.Invoke();
                renderer.Capture(partie.Stage, 0.1f).Dispose();
                return renderer.Drawn;
            }
        }
        finally
        {
            Costumier.EstLa = false;
        }
    }

    /// <summary>
    /// With a duration of 1 the clock has its plain size at 0.65, is swollen to about 1.75 at 0.79,
    /// and is gone with no size left at 1.4. A duration of 0 sets no end: it is still there after
    /// two seconds. The tolerance of 0.4 leaves room for the swing.
    /// </summary>
    [Theory]
    [InlineData(1, 0.65f, true, 1)]
    [InlineData(1, 0.79f, true, 1.75f)]
    [InlineData(1, 1.4f, false, 0)]
    [InlineData(0, 2, true, 1)]
    public void A_clock_springs_a_moment_before_its_time_and_vanishes(float duree, float apres, bool la, float taille)
    {
        using var stage = new Stage();
        var pendule = stage.Add(new ClockSpawn { Taille = 1 });
        pendule.CallClock(duree, player: true);
        stage.Advance(apres);
        Assert.Equal(la, pendule.Active);
        Assert.Equal(taille, pendule.Scale.X, 0.4f);
    }

    [Fact]
    public void What_floats_stays_near_its_place_and_its_after_images_do_not_pile_up()
    {
        using var stage = new Stage();
        var field = stage.Add(new SceneObject("field"));
        var images = new PersistenceRetinienne { Pers = static () => new("image"), TempsDeVie = 0.3f };
        var objet = new SceneObject { Y = 5, Contents = { new UpDown(_decal: 1, _timeLoop: 0.5f), images } };
        field.Add(objet);
        // Both selections are lazy, so each height is read right after its own advance and not
        // after all sixty. Together they cover three seconds, six loops of 0.5, around the
        // starting height of 5.
        var hauteurs = Enumerable.Range(0, 60).Select(_ => stage.Advance(0.05f)).Select(_ => objet.Y).ToList();
        Assert.Equal(4, hauteurs.Min(), 0.1f);
        Assert.Equal(6, hauteurs.Max(), 0.1f);
        // One child is the object itself and is taken off. The rest are after-images, each living
        // 0.3 seconds.
        Assert.InRange(field.Children.Count - 1, 2, 3);
    }

    /// <summary>
    /// A duration of 2 is probed on both sides of its end, at 1.9 and 2.1 seconds. Zero means that
    /// the effect stays.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, 0)]
    public void An_effect_on_a_canvas_stays_for_its_time_or_for_good(float duree, int restent)
    {
        using var stage = new Stage();
        var pop = new PopFx(static () => new("effet"));
        var element = stage.Add(new SceneObject { pop });
        pop.PopMonFx(duree);
        stage.Advance(1.9f);
        Assert.Single(element.Children);
        stage.Advance(0.2f);
        Assert.Equal(restent, element.Children.Count);
    }

    [Fact]
    public void A_pointer_turns_to_its_target_and_creeps_up_to_it()
    {
        using var stage = new Stage();
        var cible = stage.Add(new SceneObject { Position = new(0, 30) });
        var pointeur = stage.Add(new SceneObject { new LookAtForDebug(cible, move: true) });
        stage.Advance(1);
        Assert.Equal(90, pointeur.Rotation, 0.1f);
        // The target is 30 straight above, hence 90 degrees, and after one second 12 of the 30
        // have been covered.
        Assert.Equal(12, pointeur.Y, 0.5f);
    }

    private static string Course(bool drawn)
    {
        // The small surface is scaled by 0.1, so it takes in a picture of 1080 by 1920 at little
        // cost. It is made in both runs, and only the drawing depends on the flag.
        using var surface = SKSurface.Create(new SKImageInfo(108, 192));
        surface.Canvas.Scale(0.1f);
        using var renderer = new Renderer();
        var bots = Donnees.Lire<JsonList>("bots");
        // The fixed seed and the same two bots make the runs comparable; with any other source of
        // chance the texts would differ for reasons unrelated to drawing.
        using var partie = new PartieSansFenetre((JsonMap)bots[3]!, (JsonMap)bots[4]!, seed: 5, botDesDeuxCotes: true);
        var course = new StringBuilder();
        for (var second = 0; second < 100; second++)
        {
            partie.Avancer(1);
            if (drawn) renderer.Draw(partie.Stage, surface.Canvas);
            // Both sides are written down each second in list order, so a changed order of units
            // counts as a difference just as changed life does.
            foreach (var ia in ControllerCombat.UnitsJ1.Concat(ControllerCombat.UnitsJ2)) course.Append(ia).Append(ia.viesync).AppendLine();
        }

        return course.ToString();
    }
}
