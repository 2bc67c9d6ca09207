namespace Pellomar.Game.Fight;

/// <summary>How a fighter is held up by the enemies that touch it.</summary>
/// <param name="TolBloq">A blocker counts while it is that near.</param>
public sealed record BlockingRule(float TolBloq)
{
    /// <summary>Enemies that would never strike it hold it up, too.</summary>
    public bool CanAllBlock { get; init; }

    /// <summary>A tower is its target, not in its way.</summary>
    public bool ShouldSkipTowers { get; init; }

    /// <summary>A blocker that turns into a toad is still in the way.</summary>
    public bool CanToadsBlock { get; init; }

    /// <summary>The fighter notes blockers while it still spawns.</summary>
    public bool IsActiveAtSpawn { get; init; }

    /// <summary>The fighter also waits for an enemy on foot who is close ahead.</summary>
    public bool ShouldKeepDistance { get; init; }

    /// <summary>Blockers are only counted: the fighter decides by itself when to wait.</summary>
    public bool IsCountOnly { get; init; }
}
