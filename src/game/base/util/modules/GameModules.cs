namespace Pellomar.Game.Util;

/// <summary>All modules together: one call for each kind of forgetting, for the game and its tests alike.</summary>
public static class GameModules
{
    private static GameModule[] modules = [];

    public static IReadOnlyList<GameModule> All => modules;

    /// <summary>
    /// Plugs the modules in, given from the lowest up. A further call only registers the scenes again, which a test may have replaced.
    /// </summary>
    public static void Install(params GameModule[] all)
    {
        if (modules.Length == 0)
        {
            modules = all;
            foreach (var module in modules) module.Wire();
        }

        foreach (var module in modules) module.Register();
    }

    /// <summary>Reads the drawings of all modules in the background.</summary>
    public static Task ReadAhead() => Pictures.ReadAhead([.. modules.SelectMany(module => module.Images).Distinct()]);

    /// <inheritdoc cref="GameModule.Reset"/>
    public static void Reset()
    {
        foreach (var (step, act) in modules.SelectMany(module => module.Reset).OrderBy(entry => entry.Step)) Try($"{step}", act);
    }

    /// <inheritdoc cref="GameModule.Disconnection"/>
    public static void Disconnect()
    {
        foreach (var act in modules.SelectMany(module => module.Disconnection)) Try("disconnection", act);
    }

    /// <inheritdoc cref="GameModule.SceneChange"/>
    public static void ChangeScene()
    {
        foreach (var act in modules.Reverse().SelectMany(module => module.SceneChange)) Try("scene switch", act);
    }

    /// <summary>As at the start of the process, from the highest module down. It needs no stage.</summary>
    public static void ResetFully()
    {
        foreach (var act in modules.Reverse().SelectMany(module => module.FullReset)) act();
    }

    private static void Try(string moment, Action act)
    {
        try
        {
            act();
        }
        // What is broken must not keep the rest from starting again.
        catch (Exception error)
        {
            Log.Error($"[GameModules] {moment}: {error}");
        }
    }
}
