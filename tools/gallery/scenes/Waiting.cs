/*
 * Shows the ways to let time pass, one titled sample for each: a routine, delayed calls, awaited
 * work, and a number kept in a settings file. Delays only arranges them; the behaviour sits in
 * small private components that act on their Owner. The samples do not depend on each other. The
 * speed cards set the static Time.Scale, which belongs to no single sample.
 */
using SkiaSharp;

namespace Pellomar.Gallery.Scenes;

/// <summary>Routines, delayed calls, awaited work, the speed of time, and what is kept between two runs.</summary>
public static class Waiting
{
    public static SceneObject Delays()
    {
        var speeds = new Row(12) { Position = new(0, -400) };
        // A click replaces the speed and does not multiply it: x0.25 after x4 gives a quarter of
        // the normal speed.
        foreach (var speed in new[] { 0, 0.25f, 1, 4 }) speeds.Add(new Card($"x{speed}", () => Time.Scale = speed, width: 140));

        return new Canvas("delays")
        {
            new Image { Tint = new(0xff5a3f8f) }.FillParent(),
            Titled("A routine", 330, Lamps()),
            Titled("Asleep, and called back by itself", 90, new Image("fruits/08") { Size = new(130, 150), Contents = { new Sleeper() } }),
            Titled("Awaited beside the game, shown in a frame", -130, new Label("", 34) { new Reader() }),
            Titled("Kept", -260, new Label("", 34) { new Visits() }),
            speeds,
        };
    }

    private static Element Titled(string title, float y, Element thing) => new(title)
    {
        Position = new(0, y),
        Contents =
        {
            new Label(title, 26)
            {
                // The title stands 105 above a picture or a row, but 52.5 above a label, which is
                // less tall.
                Position = new(0, 105 * (thing is Label ? 0.5f : 1)),
                Style = TextStyle.Plain with { Color = SKColors.White },
            },
            thing,
        },
    };

    private static Row Lamps()
    {
        // The light is a component and takes no place among the children, so indices 0 to 2 are
        // the three lamps. TrafficLight counts on that.
        var lamps = new Row(16) { new TrafficLight() };
        foreach (var color in new[] { 0xffff5a4a, 0xffffc83a, 0xff6fd94f })
            lamps.Add(new Image("effects/glow") { Size = new(110, 110), Tint = new((uint)color) });
        return lamps;
    }

    private sealed class TrafficLight : Component
    {
        protected override void OnStart() => Run(Change());

        private IEnumerator<Wait> Change()
        {
            for (var lit = 0; ; lit = (lit + 1) % 3)
            {
                for (var i = 0; i < 3; i++) ((Visual)Owner.Children[i]).Alpha = i == lit ? 1 : 0.2f;
                yield return Wait.For(lit == 1 ? 0.4f : 1);
                // Yielding the motion holds the routine until the lamp has grown and shrunk, 0.2
                // seconds, before the next one lights. A full round is 1.2 + 0.6 + 1.2 = 3
                // seconds.
                yield return ((Element)Owner.Children[lit]).ScaleTo(new Vector2(1.2f), 0.1f).Loop(2, backAndForth: true);
            }
        }
    }

    private sealed class Sleeper : Component
    {
        /// <summary>
        /// Tied to OnEnable and not to OnStart because Wake makes the owner active again, which
        /// brings control back here: one second awake, half a second asleep, over and over.
        /// </summary>
        protected override void OnEnable() => After(1, Sleep);

        private void Sleep()
        {
            Owner.Active = false;
            // Asked for when the owner is already inactive, so the cycle relies on delayed calls
            // still coming due for a sleeping object.
            After(0.5f, Wake);
        }

        private void Wake() => Owner.Active = true;
    }

    private sealed class Reader : Component
    {
        protected override async void OnStart()
        {
            var label = (Label)Owner;
            label.Text = "...";
            // The files are counted on a pool thread while the game goes on. The function is
            // static and captures nothing, so no scene object is touched from there.
            var words = await Task.Run(static () => Directory.EnumerateFiles(Pictures.Folder, "*.svg", SearchOption.AllDirectories)
                .Sum(static file => new FileInfo(file).Length));
            // The label may have been destroyed during the wait, hence the test. The sum is in
            // bytes, and the division drops the remainder.
            if (label.IsAlive()) label.Text = $"{words / 1024} kB of drawings, frame {Time.Frame}";
        }
    }

    private sealed class Visits : Component
    {
        protected override void OnStart()
        {
            var settings = new SettingsStore(DataFolder.File("gallery.json"));
            // Counts each start of this component, so reopening the scene in the same run adds one
            // too.
            settings.Set("visits", settings.GetInt("visits") + 1);
            settings.Save();
            ((Label)Owner).Text = $"Visit number {settings.GetInt("visits")}";
        }
    }
}
