/*
 * Empties the template pools between scenes; a full reset has DeviceStore forget and clears
 * PreventResetGame.
 */
namespace Pellomar.Game.Util;

public sealed class UtilModule : GameModule
{
    public override Action[] SceneChange => [RessourcesLoader.Reset];

    public override Action[] FullReset =>
    [
        DeviceStore.Forget,
        () => MyException.PreventResetGame = false,
    ];
}
