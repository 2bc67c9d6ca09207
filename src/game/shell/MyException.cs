using Pellomar.Engine;
using static Pellomar.Game.ModelPrincipal;

namespace Pellomar.Game;

/// <summary>
/// The game's own error. Creating one already logs it and, unless told otherwise, resets the game: catching it undoes neither.
/// </summary>
public sealed class MyException : Exception
{
    public MyException(RetourServeur cas, string? message_debug = null, int errorID = -1, bool resetGame = true, bool log = true)
        : base(Annonce($"PROD - JOUEUR {ModelJoueur.IDJoueur} - ID: {errorID} - Erreur: {message_debug}", log))
    {
        if (resetGame) ComportementErreurs.ResetGameFromError(cas, message_debug, errorID);
    }

    public MyException(string? message_debug = null, int errorID = -1, bool resetGame = true, bool log = true)
        : base(Annonce($"PROD: PROD - JOUEUR {ModelJoueur.IDJoueur} - ID: {errorID} - Erreur: {message_debug}", log))
    {
        if (resetGame) ComportementErreurs.ResetGameFromError(RetourServeur.ERREUR, message_debug, errorID);
    }

    public MyException(string message_debug, bool resetGame, bool log = true)
        : base(Annonce($"PROD: PROD - JOUEUR {ModelJoueur.IDJoueur} - Erreur: {message_debug}", log))
    {
        if (resetGame) ComportementErreurs.ResetGameFromError(message_debug, 10001);
    }

    private static string Annonce(string message, bool log)
    {
        if (log) Log.Error(message);
        return message;
    }
}
