using Pellomar.Game.Shell;
using Pellomar.Game.Util;

namespace Pellomar.Trials;

/// <summary>
/// Notes each time that the game starts again for no reason that he could know. Another language and a long sleep are reasons; an error is
/// told by the log, and counted there.
/// </summary>
public sealed class Restarts(Weather weather, Report report) : Component
{
    private bool wasCutOff;
    private int errorsBefore;
    private string languageBefore = Language;

    public List<string> Surprises { get; } = [];

    private static string Language => Memoire.Reglages.GetString("langue");

    protected override void OnUpdate()
    {
        if (GameController.IsDeco && !wasCutOff)
        {
            if (report.Errors.Count == errorsBefore && Language == languageBefore && !weather.HasSlept)
                Surprises.Add($"at {Time.UnscaledNow:0} s");
            languageBefore = Language;
        }

        wasCutOff = GameController.IsDeco;
        errorsBefore = report.Errors.Count;
    }
}
