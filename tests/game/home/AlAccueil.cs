/*
 * Gives tests of the home a stage to act on: Entrer puts up a page, Ouvrir opens a sheet over it,
 * and both return the stage so that clicks can be chained.
 */
using Pellomar.Gallery;
using Pellomar.Game.Home;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Home;

/// <summary>Margaux's home, under the pointer.</summary>
public abstract class AlAccueil : Modeles, IDisposable
{
    protected Stage Stage { get; } = new();

    void IDisposable.Dispose()
    {
        Stage.Dispose();
        // An explicit interface implementation cannot be called by its simple name, so this
        // reaches the inherited Dispose and does not recurse.
        Dispose();
        GC.SuppressFinalize(this);
    }

    /// <inheritdoc cref="SampleHome.Page"/>
    protected Stage Entrer(int page = AbsPageHomeSprite.Combat, Action<Player>? joueur = null, Action? avant = null)
    {
        Stage.Add(SampleHome.Page(page, player: joueur, before: avant));
        return Stage.Advance(1);
    }

    /// <summary>Opens a sheet, and waits until it takes clicks.</summary>
    protected Stage Ouvrir(Action ouvrir)
    {
        ouvrir();
        return Stage.Advance(0.6f);
    }

    protected Stage CliquerACote() => Stage.ClickBeside();
}
