using Pellomar.Game.Shell;

namespace Pellomar.Trials;

/// <summary>
/// Notes each time that the game starts again for no reason that the player could know. Another language and a long sleep are reasons. An
/// error is in the log, and counted there.
/// </summary>
public sealed class Restarts(TestServer server, Weather weather, Report report) : Component
{
    private bool wasCutOff;
    private int errorsBefore;
    private string languageBefore = LanguageOn(server);

    public List<string> Surprises { get; } = [];

    /// <summary>The player's language on the server: the device also keeps a choice that the server has refused.</summary>
    private static string LanguageOn(TestServer server) => server.Read(player => player.Language);

    protected override void OnUpdate()
    {
        if (GameController.IsDeco && !wasCutOff)
        {
            var language = LanguageOn(server);
            if (report.Errors.Count == errorsBefore && language == languageBefore && !weather.HasSlept)
                Surprises.Add($"at {Time.UnscaledNow:0} s");
            languageBefore = language;
        }

        wasCutOff = GameController.IsDeco;
        errorsBefore = report.Errors.Count;
    }
}
