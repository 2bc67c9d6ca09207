namespace Pellomar.Game.Util;

/// <summary>
/// The game's own error. Creating one already logs it and, unless told otherwise, resets the game: catching it undoes neither.
/// </summary>
public sealed class MyException : Exception
{
    /// <param name="cas">What the player is told; a plain error without one.</param>
    public MyException(string? message_debug = null, int errorID = -1, bool resetGame = true, bool log = true, RetourServeur? cas = null)
        : base(Rediger(message_debug, errorID, cas))
    {
        if (log) Log.Error(Message);
        if (resetGame) Signaler?.Invoke(cas ?? RetourServeur.ERREUR, message_debug, errorID);
    }

    /// <summary>The error sink: takes the case, the message and the error's number.</summary>
    public static Action<RetourServeur, string?, int>? Signaler { get; set; }

    /// <summary>The number of the player, for the message.</summary>
    public static Func<int>? Joueur { get; set; }

    /// <summary>Errors are only logged: one is being shown, or expected.</summary>
    public static bool PreventResetGame { get; set; }

    /// <summary>Logs an error and, unless told otherwise, resets the game, but lets the caller go on: nothing is thrown.</summary>
    public static void Declarer(string? message_debug = null, int errorID = -1, bool resetGame = true, RetourServeur? cas = null) =>
        _ = new MyException(message_debug, errorID, resetGame, cas: cas);

    private static string Rediger(string? message_debug, int errorID, RetourServeur? cas) =>
        $"{(cas is null ? "PROD: " : "")}PROD - JOUEUR {Joueur?.Invoke()} - ID: {errorID} - Erreur: {message_debug}";
}
