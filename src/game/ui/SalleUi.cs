/*
 * Hands its base class the interface's clean-up as lists of delegates: reading Reset or Oubli
 * builds the list and runs none of it.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Ui;

public sealed class SalleUi : Salle
{
    /// <summary>
    /// The sprite step closes one gate only; Oubli closes them all and drops the blockers.
    /// </summary>
    public override (EtapeReset Etape, Action Faire)[] Reset =>
    [
        (EtapeReset.CameraFromTop, () => Camera.Main?.Get<M3Camera>()?.CancelAnimeFromTop()),
        (EtapeReset.TextInput, CustomInput.Reinit),
        (EtapeReset.SpriteInput, () => MyClickRaycaster.Enabled = false),
    ];

    public override Action[] Oubli =>
    [
        MyClickRaycaster.Oublier,
        ResolutionUtils.Oublier,
        () => M3Camera.CalculeProportions(),
        () => BoutonSpriteTunedLong.curAmpli = 0,
    ];

    public override void Enregistrer() => StylesTexte.Enregistrer();
}
