namespace Pellomar.Game.Util;

/// <summary>
/// The game's own error. Creating one already logs it and, unless told otherwise, resets the game: catching it undoes neither.
/// </summary>
public sealed class MyException : Exception
{
    /// <param name="cas">What the player is told; a plain error without one.</param>
    public MyException(string? message_debug = null, int errorID = -1, bool resetGame = true, bool log = true, RetourServeur? cas = null)
        : base(Compose(message_debug, errorID, cas))
    {
        if (log) Log.Error(Message);
        if (resetGame) ErrorSink?.Invoke(cas ?? RetourServeur.ERREUR, message_debug, errorID);
    }

    /// <summary>Called with each error that is to reset the game: what the player is told, the message and the error's number.</summary>
    public static Action<RetourServeur, string?, int>? ErrorSink { get; set; }

    /// <summary>The number of the player, for the message.</summary>
    public static Func<int>? Player { get; set; }

    /// <summary>Errors are only logged: one is being shown, or expected.</summary>
    public static bool PreventResetGame { get; set; }

    /// <summary>Logs an error and, unless told otherwise, resets the game, but lets the caller go on: nothing is thrown.</summary>
    public static void Report(string? message_debug = null, int errorID = -1, bool resetGame = true, RetourServeur? outcome = null) =>
        _ = new MyException(message_debug, errorID, resetGame, cas: outcome);

    private static string Compose(string? message_debug, int errorID, RetourServeur? outcome) =>
        $"{(outcome is null ? "PROD: " : "")}PROD - JOUEUR {Player?.Invoke()} - ID: {errorID} - Erreur: {message_debug}";
}
