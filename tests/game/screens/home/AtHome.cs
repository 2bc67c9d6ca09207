using Pellomar.Gallery;
using Pellomar.Game.Home;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Screens.Home;

/// <summary>Margaux's home, under the pointer.</summary>
public abstract class AtHome : FreshModels
{
    protected Stage Stage { get; } = new();

    /// <inheritdoc cref="SampleHome.Page"/>
    protected Stage EnterHome(int page = AbsPageHomeSprite.Battle, Action<Player>? player = null, Action? before = null)
    {
        Stage.Add(SampleHome.Page(page, player: player, before: before));
        return Stage.Advance(1);
    }

    /// <summary>Opens a sheet, and waits until it takes clicks.</summary>
    protected Stage Open(Action open)
    {
        open();
        return Stage.Advance(0.6f);
    }

    protected Stage ClickBeside() => Stage.ClickBeside();
}
