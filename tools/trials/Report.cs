using System.Collections.Concurrent;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Pellomar.Trials;

/// <summary>
/// What a run has to show: one figure a line, and an exit code that is 1 when a figure is wrong. While it lives it reads the log in the
/// console's place, keeps the errors, and looks for secrets in every line.
/// </summary>
public sealed partial class Report : IDisposable
{
    private const int maxExamples = 10;

    private readonly ConcurrentQueue<string> errors = [];
    private readonly ConcurrentQueue<string> warnings = [];
    private readonly ConcurrentQueue<string> leaks = [];
    private readonly bool wasOnConsole = Log.ToConsole;
    private bool failed;

    /// <param name="showLog">The log goes to the console all the same.</param>
    public Report(bool showLog = false)
    {
        Log.ToConsole = showLog;
        Log.Written += Read;
    }

    /// <summary>The lines so far in which the game, its server or a referee has told of a fault.</summary>
    public IReadOnlyCollection<string> Errors => errors;

    /// <summary>The warnings so far, such as that a picture or a sound is missing.</summary>
    public IReadOnlyCollection<string> Warnings => warnings;

    public static bool IsError(string line) => Error().IsMatch(line);

    /// <summary>A figure that is never wrong.</summary>
    public void Show(string name, double value) => Check(name, value, isRight: true, $"anything");

    public void Exactly(string name, double value, double wanted) => Check(name, value, value == wanted, $"{wanted}");

    public void AtLeast(string name, double value, double least) => Check(name, value, value >= least, $"{least} or more");

    public void AtMost(string name, double value, double most) => Check(name, value, value <= most, $"{most} or less");

    /// <summary>How many there are, which must be 0. The first few are told on the error output.</summary>
    public void None(string name, IReadOnlyCollection<string> faults)
    {
        foreach (var fault in faults.Distinct().Take(maxExamples))
            Console.Error.WriteLine($"{name}: {Secret().Replace(fault, "(secret)")}");
        Exactly(name, faults.Count, 0);
    }

    /// <summary>Takes a line of a log; that of this process comes by itself. Any thread may call.</summary>
    public void Read(string line)
    {
        if (IsError(line)) errors.Enqueue(line);
        if (line.StartsWith("warning: ", StringComparison.Ordinal)) warnings.Enqueue(line);
        if (Secret().IsMatch(line)) leaks.Enqueue(line);
    }

    /// <summary>Prints the last figure, of the secrets in the logs, and returns the exit code.</summary>
    public int End()
    {
        None("secrets.logged", leaks);
        return failed ? 1 : 0;
    }

    public void Dispose()
    {
        Log.Written -= Read;
        Log.ToConsole = wasOnConsole;
    }

    [GeneratedRegex(@"^(\[referee \d+\] )?(error: |Unhandled exception)|^\[server\] (.* failed|after a commit): ")]
    private static partial Regex Error();

    /// <summary>
    /// By their shape, so that none is missed: passwords, sessions and tickets are 64 small hexadecimal digits, as is only the fingerprint
    /// before the '@' of an address; a receipt begins with the name of its store.
    /// </summary>
    [GeneratedRegex("[0-9a-f]{64}(?!@)|play-money(:|%3[Aa])[^ \"&]*")]
    private static partial Regex Secret();

    private void Check(string name, double value, bool isRight, FormattableString wanted)
    {
        failed |= !isRight;
        var figure = string.Create(CultureInfo.InvariantCulture, $"{name} {value:0.##}");
        Console.WriteLine(isRight ? figure : $"{figure}   WRONG: wanted {FormattableString.Invariant(wanted)}");
    }
}
