using static Pellomar.Game.ModelPrincipal;

namespace Pellomar.Game;

/// <summary>
/// The game's own error. Creating one already logs it and, unless told otherwise, resets the game: catching it undoes neither.
/// </summary>
public sealed class MyException : Exception
{
    /// <param name="cas">What the player is told.</param>
    public MyException(
        string? message_debug = null, int errorID = -1, bool resetGame = true, bool log = true, RetourServeur cas = RetourServeur.ERREUR)
        : base($"PROD: PROD - JOUEUR {ModelJoueur.IDJoueur} - ID: {errorID} - Erreur: {message_debug}")
    {
        if (log) Log.Error(Message);
        if (resetGame) ComportementErreurs.ResetGameFromError(cas, message_debug, errorID);
    }
}
