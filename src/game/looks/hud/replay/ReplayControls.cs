/*
 * Lets the viewer of a replay pause it, change its speed or leave. Time.Scale is the state that
 * counts, and 0 means paused, so SpeedReplay remembers the last running speed for the label and
 * for resuming. The buttons write the scale, and OnUpdate reads it back so that changes made
 * elsewhere reach the icon and the label too.
 */
using System.Globalization;
using Pellomar.Game.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>The three buttons of a replay: pause, speed, and the way out. They follow the time's speed, which keys may change too.</summary>
public sealed class ReplayControls : Component
{
    private const float size = 88, step = 94;

    private readonly Image icon = new("ui/icon-pause") { Size = new(size * 0.5f), Y = 3 };
    private readonly Label TexteXSpeed = MatchHud.CreateLine("", 30, width: 62);
    private float SpeedReplay;

    private static bool StopReplay => Time.Scale == 0;

    public static Element Create()
    {
        var controls = new ReplayControls();
        controls.TexteXSpeed.Y = 3;
        return new("controls")
        {
            CreateButton("pause", controls.icon, controls.DoStop, y: step),
            CreateButton("speed", controls.TexteXSpeed, controls.DoSpeed, y: 0),
            CreateButton("exit", new Image("ui/icon-home") { Size = new(size * 0.54f), Y = 3 }, DoRetourMenu, y: -step),
            controls,
        };
    }

    protected override void OnCreate()
    {
        Time.Scale = 1;
        SetSpeed(1);
    }

    protected override void OnUpdate()
    {
        icon.Source = StopReplay ? "ui/icon-play" : "ui/icon-pause";
        // While the replay is paused, everything is shown in its place, and nothing on its way there.
        if (StopReplay) Stage.CompleteTweens();
        else if (Time.Scale != SpeedReplay) SetSpeed(Time.Scale);
    }

    private static Image CreateButton(string name, Element drawing, Action onClick, float y) =>
        new("ui/button-round", name) { Size = new(size), Y = y, Contents = { drawing, CanvasButtons.Click(onClick) } };

    private static void DoRetourMenu()
    {
        // Time.Scale is static, so a pause or a fast speed could otherwise carry over into what
        // follows the replay.
        Time.Scale = 1;
        MatchEvents.LeaveReplay();
    }

    private void DoSpeed()
    {
        if (PartieController.Stop) return;

        // From 1 the speed goes to 2, 4, 0.5 and back to 1.
        SetSpeed(SpeedReplay >= 4 ? 0.5f : SpeedReplay * 2);
        // During a pause only the stored speed and the label change; DoStop applies the speed on
        // resuming.
        if (!StopReplay) Time.Scale = SpeedReplay;
    }

    private void DoStop()
    {
        if (!PartieController.Stop) Time.Scale = StopReplay ? SpeedReplay : 0;
    }

    /// <summary>
    /// Leaves Time.Scale alone. It must not be given the 0 of a pause, or resuming would have no
    /// speed to return to.
    /// </summary>
    private void SetSpeed(float speed)
    {
        SpeedReplay = speed;
        TexteXSpeed.Text = string.Create(CultureInfo.CurrentCulture, $"x{speed}");
    }
}
