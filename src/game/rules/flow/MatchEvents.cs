namespace Pellomar.Game.Flow;

/// <summary>What the rules of a match tell the screens above them. A match that nobody listens to takes the same course.</summary>
public static class MatchEvents
{
    /// <summary>The match scene is built.</summary>
    public static event Action? Prepared;

    /// <summary>The clock runs; true when the match was joined after its start.</summary>
    public static event Action<bool>? Started;

    /// <summary>A side has won a star: true for that of this device.</summary>
    public static event Action<bool>? StarWon;

    /// <summary>The side (true: this device's) and the emote's number.</summary>
    public static event Action<bool, int>? EmoteSent;

    /// <summary>The fight is over: 1 won, 0 draw, -1 lost.</summary>
    public static event Action<int>? Finished;

    /// <summary>The result, with the rewards as JSON.</summary>
    public static event Action<int, string>? Settled;

    /// <summary>The match has ended without a result: the connection is lost.</summary>
    public static event Action? ConnectionLost;

    /// <summary>The player leaves a training match.</summary>
    public static event Action? Abandoned;

    /// <summary>The viewer leaves a replay.</summary>
    public static event Action? ReplayLeft;

    /// <summary>This player's cards have become cheaper, or cost their full price again.</summary>
    public static event Action? PricesChanged;

    /// <summary>The fighters of one of this player's cards have come.</summary>
    public static event Action? PlayFinished;

    public static void LeaveReplay() => ReplayLeft?.Invoke();

    internal static void ChangePrices() => PricesChanged?.Invoke();

    internal static void FinishPlay() => PlayFinished?.Invoke();

    /// <summary>A producer has made one nectar; true for the side of this device.</summary>
    public static event Action<bool>? NectarProduced;

    internal static void ProduceNectar(bool isleft) => NectarProduced?.Invoke(isleft);

    internal static void Prepare() => Prepared?.Invoke();

    internal static void Start(bool isLate) => Started?.Invoke(isLate);

    internal static void WinStar(bool isMine) => StarWon?.Invoke(isMine);

    internal static void SendEmote(bool isMine, int emote) => EmoteSent?.Invoke(isMine, emote);

    internal static void Finish(int result) => Finished?.Invoke(result);

    internal static void Settle(int result, string rewards) => Settled?.Invoke(result, rewards);

    internal static void LoseConnection() => ConnectionLost?.Invoke();

    internal static void Abandon() => Abandoned?.Invoke();
}
