namespace Pellomar.Game.Util;

/// <summary>
/// A module of the game, as the others know it: how it plugs into those below, and what it forgets when. The program hands them all to
/// <see cref="GameModules"/>.
/// </summary>
public abstract class GameModule
{
    /// <summary>What it does when the game starts or starts again, each at its step.</summary>
    public virtual (ResetStep Step, Action Act)[] Reset => [];

    /// <summary>What it does when every link to the server is cut; a reset begins with that.</summary>
    public virtual Action[] Disconnection => [];

    /// <summary>What it does between two scenes, when the old one is gone.</summary>
    public virtual Action[] SceneChange => [];

    /// <summary>What brings it back to the start of the process, its account and caches included.</summary>
    public virtual Action[] FullReset => [];

    /// <summary>What its screens show, read after the login: a drawing takes longer to read than a frame lasts.</summary>
    public virtual IEnumerable<string> Images => [];

    /// <summary>Registers its scenes and templates.</summary>
    public virtual void Register() { }

    /// <summary>Sets the hooks of lower modules and listens to their events. Runs once for each process.</summary>
    public virtual void Wire() { }
}
