using Pellomar.Game.Models;

namespace Pellomar.Game.Home;

/// <summary>Keeps its label on the time left until a moment of the server's clock, for as long as it is shown.</summary>
public sealed class Countdown : Component<Label>
{
    private int? deadline;
    private int shown;
    private Func<int, string> write = Duration;
    private Action? atEnd;

    /// <summary>"2h 41min"; "0s" at the end.</summary>
    public static string Duration(int seconds) => seconds > 0 ? Texte.ToCoCTime(seconds) : $"0{Texts.SecondUnit}";

    /// <summary>Takes the place of the countdown before.</summary>
    /// <param name="words">Turns the seconds into a text; without it, the bare time is shown.</param>
    /// <param name="onEnd">Called once, in the first frame that finds the time over.</param>
    public void Start(int until, Func<int, string>? words = null, Action? onEnd = null)
    {
        deadline = until;
        write = words ?? Duration;
        atEnd = onEnd;
        Show(Remaining(until));
    }

    public void Stop() => deadline = null;

    protected override void OnUpdate()
    {
        if (deadline is not { } until) return;

        var remaining = Remaining(until);
        if (remaining != shown) Show(remaining);
        if (remaining > 0) return;

        Stop();
        atEnd?.Invoke();
    }

    private static int Remaining(int until) => Math.Max(0, until - ModelPrincipal.GetTimeStamp());

    private void Show(int reste)
    {
        shown = reste;
        Owner.Text = write(reste);
    }
}

public static class Countdowns
{
    /// <inheritdoc cref="Countdown.Start"/>
    public static Label CountDown(this Label label, int until, Func<int, string>? words = null, Action? onEnd = null)
    {
        (label.Get<Countdown>() ?? label.Attach(new Countdown())).Start(until, words, onEnd);
        return label;
    }

    /// <summary>Ends its countdown, if it has one, and shows a text that stays.</summary>
    public static void Freeze(this Label label, string text)
    {
        label.Get<Countdown>()?.Stop();
        label.Text = text;
    }
}
