/*
 * Runs matches and small scenes on a stage without a window and checks what the looks do over
 * time. Most tests build their own Stage, advance it by fixed seconds and read positions, scales
 * or child counts; the others start a match from the base class and read the fighters from
 * ControllerCombat. RecordCourse plays a whole match into a string, so that two runs can be
 * compared. ViewFactory.IsEnabled and Screen.Size are static, so a test sets them before it builds
 * what depends on them.
 */
using System.Text;
using Pellomar.Game.Fight;
using Pellomar.Game.Looks;
using Pellomar.Game.Session;
using Pellomar.Game.Ui;
using Pellomar.Tests.Game.Rules;
using SkiaSharp;
using static Pellomar.Game.Fight.GestionnairePoolingProjectile;

namespace Pellomar.Tests.Game.Looks;

public sealed class LooksTests : InMatch
{
    [Fact]
    public void A_match_takes_the_same_course_whether_or_not_somebody_looks()
    {
        LogIn();
        // The unseen run has to come before the flag is set, or both runs would have views and the
        // comparison would prove nothing.
        var unseen = RecordCourse(drawn: false);
        ViewFactory.IsEnabled = true;
        Assert.Equal(unseen, RecordCourse(drawn: true));
    }

    /// <summary>The panels of the display take what is above and below.</summary>
    [Theory]
    [InlineData(1080, 2340)]
    [InlineData(1080, 1920)]
    [InlineData(768, 1024)]
    [InlineData(1600, 2000)]
    public void Both_floors_are_seen_whole_on_every_screen(float width, float height)
    {
        // The size is shared static state, so the finally block puts it back even when an
        // assertion throws; otherwise later tests would measure on this screen.
        var before = Screen.Size;
        try
        {
            Screen.Size = new(width, height);
            using var stage = new Stage();
            var camera = stage.Add(new Camera { new M3Camera { Middle = 6.33f } });

            // Two opposite corners stand for the whole field: left end of the lower floor at y
            // -5.08, right end of the upper one at 8.13. The smaller Y must land at 20 to 40% of
            // the height and the larger at 50 to 90%, which leaves strips free at both edges for
            // the panels.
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
        // Sixty puffs are played, three a second. Three children at the end mean that a round
        // finds the objects of the round before free again; a puff lasting longer than a second
        // would raise the count.
        for (var second = 0; second < 20; second++)
        {
            for (var i = 0; i < 3; i++) Effects.Puff.Play(field, new(i, 0));
            stage.Advance(1);
        }

        Assert.Equal(3, field.Children.Count);
    }

    [Fact]
    public void The_trace_of_a_shot_outlasts_it_and_then_goes_back_to_it()
    {
        ViewFactory.IsEnabled = true;
        using var match = StartMatch();
        var shot = new Shot(Pool_Proj_Princesse).Launch(Drop(FruitNom.Poire), id: 1);
        // The trail is looked up while it still hangs below the shot. After the impact it must
        // live on in the tree with particles left, and a second later have the shot's owner as its
        // parent again, ready for the next launch.
        var trace = (Particles)shot.Owner.Find("trail")!;
        match.Advance(0.3f);
        shot.Impact();
        match.Advance(0.1f);
        Assert.True(trace is { ActiveInTree: true, Count: > 0 });

        match.Advance(1);
        Assert.Same(shot.Owner, trace.Parent);
    }

    [Fact]
    public void What_comes_onto_the_field_is_seen_in_its_place_from_the_first_picture_on()
    {
        ViewFactory.IsEnabled = true;
        using var match = StartMatch();
        using var renderer = new Renderer();
        // Arguments are evaluated from left to right, so the first count is taken before
        // CreeMaBuche runs and the second right after it, with no stage step between them. The
        // call must leave the number drawn unchanged.
        Assert.Equal(CountDrawn(), CountDrawn(static () => ControllerCombat.CreeMaBuche(true, 100, 0, Floor.up)));

        // A fighter that another one brings does not grow from nothing.
        MultiplayerEventsManager.SendPopFruit(
            FruitNom.MamieKiwivolante, delaiSpawn: 0.01f, lev: 1, fromspell: 1, joueur_local: true, posx: 200, floor: Floor.up);
        // The index from the end picks the last unit in the list, which is taken to be the one
        // just sent.
        var shadow = ControllerCombat.UnitsJ1[^1].Owner.AllBelow<Sprite>().First(sprite => sprite.Name == "pedestal");
        CountDrawn();
        // The height is read after one picture and compared with the height after one more step. A
        // shadow that still grew or slid into place would move by more than 0.1.
        var first = shadow.WorldPosition.Y;
        match.Stage.Step();
        Assert.Equal(shadow.WorldPosition.Y, first, 0.1f);

        int CountDrawn(Action? before = null)
        {
            before?.Invoke();
            renderer.Capture(match.Stage, 0.1f).Dispose();
            return renderer.Drawn;
        }
    }

    /// <summary>
    /// With a duration of 1 the clock is at rest size at 0.65 s, swollen at 0.79 s, thus before its
    /// time, and gone at 1.4 s. A duration of 0 never runs out here: after 2 s it still stands at
    /// rest size.
    /// </summary>
    [Theory]
    [InlineData(1, 0.65f, true, 1)]
    [InlineData(1, 0.79f, true, 1.75f)]
    [InlineData(1, 1.4f, false, 0)]
    [InlineData(0, 2, true, 1)]
    public void A_clock_springs_a_moment_before_its_time_and_vanishes(float duration, float after, bool isThere, float size)
    {
        using var stage = new Stage();
        var clock = stage.Add(new ClockSpawn { RestSize = 1 });
        clock.CallClock(duration, player: true);
        stage.Advance(after);
        Assert.Equal(isThere, clock.Active);
        // The tolerance of 0.4 is wide because the spring is caught in motion, yet 1.75 less 0.4
        // is still 1.35, which a clock at rest does not reach.
        Assert.Equal(size, clock.Scale.X, 0.4f);
    }

    [Fact]
    public void What_floats_stays_near_its_place_and_its_after_images_do_not_pile_up()
    {
        using var stage = new Stage();
        var field = stage.Add(new SceneObject("field"));
        var images = new PersistenceRetinienne { Pers = static () => new("image"), TempsDeVie = 0.3f };
        var thing = new SceneObject { Y = 5, Contents = { new UpDown(_decal: 1, _timeLoop: 0.5f), images } };
        field.Add(thing);
        // The query is lazy, so for each element the stage advances 0.05 s and then the height is
        // read. ToList runs it, 3 s in all; without it nothing would move before the assertions.
        var heights = Enumerable.Range(0, 60).Select(_ => stage.Advance(0.05f)).Select(_ => thing.Y).ToList();
        Assert.Equal(4, heights.Min(), 0.1f);
        Assert.Equal(6, heights.Max(), 0.1f);
        // The floating thing is itself a child of the field, hence the minus one. Two or three
        // images remain although 3 s have passed, because an image lives for 0.3 s.
        Assert.InRange(field.Children.Count - 1, 2, 3);
    }

    /// <summary>
    /// A duration of 2 is checked on both sides of its end, at 1.9 s and 2.1 s. Zero means no end,
    /// so the effect is still there.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, 0)]
    public void An_effect_on_a_canvas_stays_for_its_time_or_for_good(float duration, int remaining)
    {
        using var stage = new Stage();
        var effect = new PopFx(static () => new("effect"));
        var element = stage.Add(new SceneObject { effect });
        effect.PopMonFx(duration);
        stage.Advance(1.9f);
        Assert.Single(element.Children);
        stage.Advance(0.2f);
        Assert.Equal(remaining, element.Children.Count);
    }

    [Fact]
    public void A_pointer_turns_to_its_target_and_creeps_up_to_it()
    {
        using var stage = new Stage();
        var target = stage.Add(new SceneObject { Position = new(0, 30) });
        // The target lies straight along Y, which makes the angle 90 degrees. After one second the
        // pointer has covered 12 of the 30 units, so it moves gradually instead of jumping.
        var pointer = stage.Add(new SceneObject { new LookAtForDebug(target, move: true) });
        stage.Advance(1);
        Assert.Equal(90, pointer.Rotation, 0.1f);
        Assert.Equal(12, pointer.Y, 0.5f);
    }

    /// <summary>
    /// Plays 100 seconds between the same two bots with the same seed and writes a line per unit
    /// per second, first one side and then the other. With equal inputs, any difference between two
    /// results comes from the views or the drawing.
    /// </summary>
    private static string RecordCourse(bool drawn)
    {
        using var surface = SKSurface.Create(new SKImageInfo(108, 192));
        // A tenth of the scale fits a 1080 by 1920 picture onto the small surface, which keeps a
        // hundred drawings cheap.
        surface.Canvas.Scale(0.1f);
        using var renderer = new Renderer();
        var bots = GameData.Read<JsonList>("bots");
        using var match = new HeadlessMatch((JsonMap)bots[3]!, (JsonMap)bots[4]!, seed: 5, botsOnBothSides: true);
        var course = new StringBuilder();
        for (var second = 0; second < 100; second++)
        {
            match.Advance(1);
            // Drawing comes between the advance and the record, so a change that it made to the
            // match would show in the text at once.
            if (drawn) renderer.Draw(match.Stage, surface.Canvas);
            foreach (var unit in ControllerCombat.UnitsJ1.Concat(ControllerCombat.UnitsJ2)) course.Append(unit).Append(unit.viesync).AppendLine();
        }

        return course.ToString();
    }
}
