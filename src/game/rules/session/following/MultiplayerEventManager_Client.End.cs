using Pellomar.Game.Flow;
using Pellomar.Game.Net;
using Pellomar.Game.Util;
using static Pellomar.Game.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Session;

// The end of the fight, then its result.
public sealed partial class MultiplayerEventManager_Client
{
    /// <summary>The last score that has come, due or not.</summary>
    private GameServer_Score? LastMajScore;

    /// <summary>The rewards, when they have come before the end of the fight was shown.</summary>
    private string? pendingResult;

    /// <summary>What was said of the end while this device was still on its way into the match.</summary>
    private Action? missedEnd;
    private bool PartieDejaFinie;

    /// <summary>Seconds for which the start, or after the fight its result, has been waited for.</summary>
    private float waited;

    public override void SetFinalStars(int host, int guest) => OnceStarted(() => base.SetFinalStars(host, guest));

    public override void FinPartieClient(int status) => OnceStarted(() => base.FinPartieClient(status));

    public override void RecompenseReady(IIncommingMessage recompense) => OnceStarted(() => ReadResult(recompense));

    protected override void ShowEnd()
    {
        base.ShowEnd();
        if (pendingResult is { } result) Settle(result);
    }

    /// <summary>Gives up waiting for the start, or for the result after the fight: nothing else watches the line then.</summary>
    private void CheckTimeout()
    {
        waited = StartPartieWaiting || PartieFinie ? waited + Time.UnscaledDelta : 0;
        if (waited > secondsBeforeGivingUp) Settle(result: "");
    }

    private void OnceStarted(Action act)
    {
        if (PartieStarted) act();
        else missedEnd += act;
    }

    private void ReadResult(IIncommingMessage recompense)
    {
        GameShell.Current?.ShowNetworkError(false);
        string result;
        try
        {
            result = recompense.Deserialize(new GameServer_FinPartieResultat()).resultat;
        }
        catch (EndOfStreamException)
        {
            result = Json.TryParse(recompense.AsString()) is null ? "" : recompense.AsString();
            if (IsEnding) ShowEnd();
        }

        // A result is shown after the end of the fight. If no readable message has told of that end, it is now.
        if (!PartieFinie && !IsEnding) FinishAtOnce();
        if (IsEnding) pendingResult = result;
        else Settle(result);
    }

    /// <summary>Ends the fight at once: the stars that are known decide.</summary>
    private void FinishAtOnce()
    {
        if (LastMajScore is { } score) Apply(score);
        _lastPartieStatus = PartieController.StarP1.CompareTo(PartieController.StarP2);
        PartieController.StarP1Fin = PartieController.StarP1;
        PartieController.StarP2Fin = PartieController.StarP2;
        ShowEnd();
    }

    /// <summary>A match has one end, whatever the server repeats; without a result it is that of a lost connection.</summary>
    private void Settle(string result)
    {
        if (PartieDejaFinie) return;

        PartieDejaFinie = true;
        if (result.Length > 0) MatchEvents.Settle(_lastPartieStatus, result);
        else MatchEvents.LoseConnection();
    }
}
