/*
 * Compares motions side by side. Nine runners cover the same distance in the same time, each with
 * its own ease, and three more fruits below show a jump, a shake and a sequence. Place hangs every
 * sample into the scene with its name. The motions are not started while the tree is built:
 * Started keeps a function and calls it with its owner in OnStart.
 */
namespace Pellomar.Gallery.Scenes;

public static class TweenScenes
{
    /// <summary>
    /// Entry i takes picture i + 1 and stands 0.95 below the one before. Nine rows reach from 5.6
    /// down to -2; more would come close to the samples at -4.2.
    /// </summary>
    private static readonly (string Name, Ease Ease)[] eases =
    [
        ("Linear", Ease.Linear), ("InQuad", Ease.InQuad), ("OutCubic", Ease.OutCubic), ("InOutQuart", Ease.InOutQuart),
        ("InOutSine", Ease.InOutSine),
        ("OutExpo", Ease.OutExpo), ("InCirc", Ease.InCirc), ("OutBack", Ease.OutBack), ("OutFlash", Ease.OutFlash),
    ];

    /// <summary>The same distance in the same time, each with another ease; below, motions that have a method of their own.</summary>
    public static SceneObject Tweens()
    {
        var scene = new SceneObject("tweens") { new Sprite("terrain/1-sky") { Order = -10 } };
        for (var i = 0; i < eases.Length; i++)
        {
            var runner = new Sprite($"fruits/{i + 1:00}") { Scale = new(0.45f) };
            var (name, ease) = eases[i];
            runner.Add(new Started(it => it.MoveXTo(3.2f, 1.5f, ease).Loop(backAndForth: true)));
            Place(name, runner, new(-1, 5.6f - i * 0.95f));
        }

        Place("JumpTo", Habit("fruits/11", static it => it.JumpTo(new(2, 0), 1, 1.2f, jumps: 2).Loop(backAndForth: true)), new(-3, -4.2f));
        Place("Shake", Habit("fruits/13", static it => it.Shake(new(0.2f, 0.2f), 1).Loop()), new(0.9f, -4.2f));
        // A squash of 0.2 seconds, then a leap in which scale, rise and fall (twice 0.25) and turn
        // all last 0.5, then a pause of 0.4. The rotation is put back to 0 before the loop, or the
        // next turn to 360 would have nowhere to go.
        Place("Sequence", Habit("fruits/12", static it => new Sequence(it)
            .Add(it.ScaleTo(new Vector2(0.75f, 0.45f), 0.2f, Ease.OutQuad))
            .Add(it.ScaleTo(0.6f, 0.5f, Ease.OutBack)).Together(it.MoveYTo(0.8f, 0.25f, Ease.OutQuad).Loop(2, backAndForth: true))
            .Together(it.RotateTo(360, 0.5f))
            .Call(() => it.Rotation = 0).Pause(0.4f).Start().Loop()), new(2.8f, -4.2f));
        return scene;

        // An x of exactly -1 marks a row of the ease table, whose caption goes to the left; other
        // samples have it underneath. Moving the rows means changing this test too.
        void Place(string name, SceneObject thing, Vector2 at) =>
            scene.Add(new SceneObject(name)
            {
                Position = at,
                Contents = { thing, new Label(name, 26) { Position = new(at.X == -1 ? -1.7f : 0, at.X == -1 ? 0.4f : -0.4f) } },
            });
    }

    private static Sprite Habit(string picture, Func<SceneObject, Motion> start) =>
        new(picture) { Scale = new(0.6f), Contents = { new Started(start) } };

    private sealed class Started(Func<SceneObject, Motion> start) : Component
    {
        protected override void OnStart() => start(Owner);
    }
}
