namespace Pellomar.Game;

public static class HomeHeader
{
    /// <summary>The level at which the experience bar is held while a level-up is shown; 0: free.</summary>
    public static int NiveauBloque { get; private set; }

    public static event Action? BarreLiberee;

    public static void BloqueBarreXPUpgrade(int niv)
    {
        NiveauBloque = Math.Max(niv, 0);
        if (NiveauBloque == 0) BarreLiberee?.Invoke();
    }
}
