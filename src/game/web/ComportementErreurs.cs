using Pellomar.Engine;
using static Pellomar.Game.ModelPrincipal;

namespace Pellomar.Game;

/// <summary>Where every error ends that the game cannot go on from.</summary>
public static class ComportementErreurs
{
    private const int erreurInconnue = 10001, sansInternet = 10100;

    /// <summary>The first error since the last reset: disconnect and show the dialogue of its case.</summary>
    public static event Action<RetourServeur, string?, int>? Erreur;

    /// <summary>Errors are only logged: one is being handled, or expected.</summary>
    public static bool PreventResetGame { get; set; }

    public static void ResetGameFromError(int IDError) => ResetGameFromError(null, IDError);

    public static void ResetGameFromError(string? message, int IDError) => ResetGameFromError(RetourServeur.ERREUR, message, IDError);

    public static void ResetGameFromError(RetourServeur cas, string? message_debug, int IDError)
    {
        Log.Error($"[ComportementErreur] ResetGameFromError : cas:{cas} - message:{message_debug}");
        if (PreventResetGame) return;

        PreventResetGame = true;
        if (IDError == sansInternet) cas = RetourServeur.NO_INTERNET;
        Erreur?.Invoke(cas, message_debug, IDError == -1 ? erreurInconnue : IDError);
    }
}
