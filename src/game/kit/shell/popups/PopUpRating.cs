/*
 * Puts up the review question through ReferencePopups and hands the callback of the chosen button
 * to Desinit. It opens no store itself: that is left to the caller's callback for yes.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Shell;

/// <summary>Asks the player to review the game in the store.</summary>
public sealed class PopUpRating() : ModalPanel("rating")
{
    private Action? TodoafterOui;
    private Action? TodoafterPlusTard;

    public static PopUpRating? instance { get => field is { IsDestroyed: false, IsClosing: false } ? field : null; private set; }

    public static void CallPopUpRating(Action afterOui, Action? After = null)
    {
        instance ??= (PopUpRating?)ReferencePopups.CreerPopUp(ReferencePopups.Popup.rating);
        // On a panel that is already open, both callbacks are replaced together, so omitting After
        // also clears the earlier one.
        instance?.TodoafterOui = afterOui;
        instance?.TodoafterPlusTard = After;
    }

    public void GoRate() => Desinit(TodoafterOui);

    public void GoLater() => Desinit(TodoafterPlusTard);

    protected override Panel BuildPanel() => new(
        Texts.ReviewTitle,
        Texts.ReviewText,
        CanvasButtons.Create(Texts.ReviewLater, GoLater, "ui/button-violet", sound: _IDSon.BoutonNegatif),
        CanvasButtons.Create(Texts.ReviewYes, GoRate, "ui/button-gold"));
}
