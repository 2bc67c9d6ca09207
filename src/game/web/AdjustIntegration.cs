namespace Pellomar.Game;

/// <summary>Counts what happens in the game for its makers.</summary>
public static class AdjustIntegration
{
    public static event Action<string>? Evenement;

    public static void SendEvent(string nom) => Evenement?.Invoke(nom);
}
