/*
 * Supplies the actions that put the interface's static state back, in a lighter and a deeper form,
 * and registers the text styles.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Ui;

public sealed class UiModule : GameModule
{
    /// <summary>
    /// Closes only the current view's click gate; the other gates, blockers, padding and click
    /// listeners last until FullReset, whose Forget clears them.
    /// </summary>
    public override (ResetStep Step, Action Act)[] Reset =>
    [
        (ResetStep.CameraFromTop, () => Camera.Main?.Get<M3Camera>()?.CancelAnimeFromTop()),
        (ResetStep.TextInput, CustomInput.Reinit),
        (ResetStep.SpriteInput, () => MyClickRaycaster.Enabled = false),
    ];

    public override Action[] FullReset =>
    [
        MyClickRaycaster.Forget,
        ResolutionUtils.Forget,
        () => M3Camera.CalculeProportions(),
        () => BoutonSpriteTunedLong.curAmpli = 0,
    ];

    public override void Register() => TextStyles.Register();
}
