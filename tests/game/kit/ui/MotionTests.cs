/*
 * Checks small motion components by putting each on an object in a simulated stage and letting
 * simulated time pass. Most cases use one image inside a canvas, which the constructor puts on the
 * stage; the others add objects of their own. Advance runs a stretch of time unseen, while Sample
 * goes frame by frame and keeps a reading after each, for behaviour that shows only over time.
 * Components must be attached before time moves, since nothing here runs until the stage steps.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Tests.Game.Kit.Ui;

/// <summary>The small components that a scene puts on an object to make it move, blink or appear.</summary>
public sealed class MotionTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly Image image = new();

    public MotionTests() => stage.Add(new Canvas { image });

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_fade_to_and_fro_reaches_both_ends_again_and_again_and_rests_while_switched_off()
    {
        var effect = image.Attach(new EffetFadeInOutAlpha { In = 0.8f, Out = 0.2f, Duration = 0.5f });
        // Several cycles pass before the sample, so finding both ends within the next 1.2 s shows
        // that the fade repeats and didn't merely start well.
        stage.Advance(3);

        var alphas = Sample(() => MathF.Round(image.Alpha, 2), seconds: 1.2f);
        Assert.Equal((0.2f, 0.8f), (alphas.Min(), alphas.Max()));

        effect.Enabled = false;
        // Alpha is not rounded here, so even a tiny drift while switched off would give a second
        // distinct value.
        Assert.Single(Sample(() => image.Alpha, seconds: 1).Distinct());
    }

    [Fact]
    public void What_fades_in_when_it_appears_begins_from_nothing_each_time()
    {
        image.Add(new FadeOnEnable { Duration = 1 });
        stage.Advance(0.7f);
        Assert.InRange(image.Look.Alpha, 0.4f, 0.9f);

        // Off and on with no frame between must be enough to restart the fade. Alpha then stays at
        // exactly 0 for the sampled 0.15 s before it climbs, and the 1.2 s after that covers the
        // rest.
        image.Active = false;
        image.Active = true;

        Assert.All(Sample(() => image.Look.Alpha, seconds: 0.15f), alpha => Assert.Equal(0, alpha));
        stage.Advance(1.2f);
        Assert.Equal(1, image.Look.Alpha);
    }

    [Fact]
    public void A_green_blink_comes_five_times_a_second()
    {
        image.Add(new ClignoteVert());

        var greens = Sample(() => image.Tint.Red < 128, seconds: 2);

        // Pairing each frame with the next counts the moments green comes on, not the green
        // frames. Two seconds at five a second give 10, or 9 when one such moment falls at the
        // edge of the sample.
        Assert.InRange(greens.Zip(greens.Skip(1)).Count(step => step is (false, true)), 9, 10);
    }

    [Fact]
    public void Neighbours_start_their_animators_out_of_step()
    {
        Animator[] neighbours = [new(), new()];
        foreach (var animator in neighbours) stage.Add(new SceneObject { animator, new AnimRandom() });
        Assert.DoesNotContain(neighbours, animator => animator.Enabled);

        stage.Advance(3.4f);

        Assert.All(neighbours, animator => Assert.True(animator is { Enabled: true, Speed: >= 0.88f and <= 1.12f }));
        Assert.NotEqual(neighbours[0].Speed, neighbours[1].Speed);
    }

    [Fact]
    public void A_hidden_object_can_show_itself_after_a_while()
    {
        var activator = image.Attach(new SetActiveDelayed());
        image.Attach(new Disablable()).DisableMe();

        activator.ActiveMoiDelayed(1);

        // The tuple is evaluated left to right, so the second sample goes on where the first
        // stopped: hidden at about 0.9 s, shown at about 1.1 s, around the delay of 1.
        Assert.Equal((false, true), (Sample(() => image.Active, seconds: 0.9f)[^1], Sample(() => image.Active, seconds: 0.2f)[^1]));
    }

    [Fact]
    public void A_switch_that_comes_back_inside_its_trigger_shows_its_object_again()
    {
        var guard = stage.Add(new SceneObject { new Collider(1, 1), new EnablerDisabler { victime = image, Tagcible = "target" } });
        stage.Add(new SceneObject { Tag = "other", Contents = { new Collider(4, 4) } });
        stage.Step();
        Assert.False(image.Active);

        // The target now overlaps the guard. Switching the component off and on inside the overlap
        // must not lose it, although nothing enters the trigger anew.
        var target = stage.Add(new SceneObject { Tag = "target", Contents = { new Collider(4, 4) } });
        stage.Step();
        guard.Get<EnablerDisabler>()!.Enabled = false;
        guard.Get<EnablerDisabler>()!.Enabled = true;
        stage.Step();
        Assert.True(image.Active);

        target.Y = 10;
        stage.Step();
        Assert.False(image.Active);
    }

    [Fact]
    public void Frames_are_counted_against_the_real_clock()
    {
        var counter = stage.Add(new Label { new FPSCount { Clock = new StageClock() } });

        stage.Advance(2.5f);

        Assert.Equal("FPS: 60", counter.Text);
    }

    /// <summary>
    /// The limits lie between neighbouring cases: 99 is too short where 150 counts, 25 is too steep
    /// where 20 passes, and 350 ends outside an image that reaches 200 from its centre.
    /// </summary>
    [Theory]
    [InlineData(150, 20, "right")]
    [InlineData(-150, 0, "left")]
    [InlineData(99, 0, "")]
    [InlineData(150, 25, "")]
    [InlineData(350, 0, "")]
    public void A_swipe_is_long_level_and_inside_its_area(float x, float y, string expected)
    {
        var seen = "";
        image.Size = new(400);
        var detector = image.Attach(new SwipeDetector());
        detector.onSwipeRight += () => seen += "right";
        detector.onSwipeLeft += () => seen += "left";

        // The factor turns layout units into screen pixels. The 0.99 turns 20 into 19.8 and 25
        // into 24.75, which keeps the accepted case off the exact limit.
        stage.Drag(image.Center, image.Center + new Vector2(x, y * 0.99f) * Screen.Width / Canvas.Reference.X, 10);

        Assert.Equal(expected, seen);
    }

    /// <summary>
    /// Steps before it measures, so the state before the first frame is not in the list. A length
    /// of zero gives an empty list, on which the callers' Min or [^1] would throw.
    /// </summary>
    private List<T> Sample<T>(Func<T> measure, float seconds)
    {
        List<T> measurements = [];
        for (var time = 0f; time < seconds; time += Time.FrameDelta)
        {
            stage.Step();
            measurements.Add(measure());
        }

        return measurements;
    }
}
