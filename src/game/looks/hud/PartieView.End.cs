using Pellomar.Game.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

// After the last blow: the score comes down and takes the place of the hand, and a button leads on.
public sealed partial class PartieView
{
    /// <summary>By how much the score rises over the middle of the panel, and the button lies under it.</summary>
    private const float EndOffset = 68;

    public required Score TopHud { get; init; }
    public required Clickable BoutonContinue { get; init; }

    /// <summary>What goes at the last blow: the mushrooms, or the controls of a replay; and the word on how to leave.</summary>
    public required IReadOnlyList<Element> SideButtons { get; init; }

    /// <summary>What makes room for the score: the cards and their nectar.</summary>
    public required IReadOnlyList<Element> Controls { get; init; }

    private float PanelMiddle => (RepositionnementCote.BottomHeight + RepositionnementCote.paddBas - Sky.Height) / 2;

    public static void HideSlotsFinPartie()
    {
        if (Instance is not { } view) return;

        view.EncartChampis.Spy.FadeOutSpy();
        foreach (var button in view.SideButtons)
        {
            button.KillTweens();
            button.IgnoresPointer = true;
            button.ShrinkAway(0.25f);
        }
    }

    public static void DoEffetTopHUD()
    {
        if (Instance is not { TopHud: var score } view) return;

        foreach (var control in view.Controls)
        {
            control.KillTweens();
            control.FadeAllTo(0, 0.25f).After(0.2f).Then(() => control.Active = false);
        }

        score.Show(PartieController.StarP1, PartieController.StarP2);
        score.Y = view.Sky.Height / 2 - RepositionnementCote.TopMargin - RepositionnementCote.TitleHeight / 2;
        score.Scale = new(1 / 3f);
        score.ScaleTo(1, 0.65f, Ease.OutBack);
        score.MoveYTo(view.PanelMiddle, 0.65f, Ease.OutCubic);
    }

    /// <summary>The score stays until the shutters come: the panel is never seen empty.</summary>
    public static void DoHideEffetTop()
    {
        Instance?.TopHud.ScaleTo(0, 0.32f, Ease.InBack).After(2.2f);
        Instance?.TopHud.FadeAllTo(0, 0.22f).After(2.3f);
    }

    public static void DoShowContinue()
    {
        if (Instance is not { BoutonContinue: var button } view) return;

        view.EncartChampis.ShowAll();
        view.TopHud.MoveYTo(view.PanelMiddle + EndOffset, 0.285f, Ease.InOutQuad).After(2.5f);
        button.Owner.Y = view.PanelMiddle - EndOffset - 8;
        button.Owner.PopIn(duration: 0.285f).After(2.7f).Then(() =>
        {
            button.clickable = true;
            button.vibre = true;
        });
    }

    public static void DoHideContinue()
    {
        if (Instance?.BoutonContinue is not { } button) return;

        button.vibre = false;
        button.clickable = false;
        button.Owner.KillTweens();
        button.Owner.ShrinkAway(0.585f);
    }
}
