/*
 * Moves the chat's input bar, or the clan form, clear of the on-screen keyboard. Both fields
 * report height changes to FollowKeyboard, which replaces the running routine with a new
 * MoveWithKeyboard; this locks the page, waits its turn and calls KBSize or RaiseForm. A height of
 * 0 brings things down and unlocks the page.
 */
namespace Pellomar.Game.Home.Clan;

// The page makes room for the keyboard, and holds still while the player writes.
public sealed partial class HomeClanSprite
{
    private const float riseDuration = 0.125f, descentDuration = 0.065f, retryDelay = 0.15f, aboveKeyboard = 0.5f * Theme.WorldUnit;
    private const int attempts = 5;

    private Routine? keyboard;
    private bool KbMoving;

    private void ListenToKeyboards()
    {
        var description = FormulaireParent.descriptionTexte;
        InputFieldMaison.Resized += PlaceChat;
        InputFieldMaison.monInputField.OnKeyboardHeightChangedEvent += pixels => FollowKeyboard(pixels, KBSize);
        InputFieldMaison.monInputField.OnKeyboardClosedEvent += () => KbMoving = false;
        description.InputBox.OnKeyboardHeightChangedEvent += pixels =>
            FollowKeyboard(pixels, height => RaiseForm(description, height));
        description.InputBox.OnKeyboardClosedEvent += InputFieldMaison.AnnulMessage;
    }

    private void FollowKeyboard(int pixels, Action<float> raise)
    {
        if (!Running) return;

        keyboard?.Stop();
        keyboard = Run(MoveWithKeyboard(pixels * MenuViewSprite.GetCanvasScale() * Theme.Unit, raise));
    }

    private IEnumerator<Wait> MoveWithKeyboard(float height, Action<float> raise)
    {
        if (height > 0) LockPage();
        // Waits at most 5 × 0.15 = 0.75 s. The limit matters because a routine stopped midway
        // leaves KbMoving set.
        for (var attempt = 0; KbMoving && attempt < attempts; attempt++) yield return Wait.For(retryDelay);

        KbMoving = true;
        raise(height);
        yield return Wait.For(height > 0 ? riseDuration : descentDuration);

        KbMoving = false;
        if (height <= 0) UnlockPage();
    }

    // Lifts the bar and the chat above the keyboard, which covers the navigation first.
    private void KBSize(float keyboard)
    {
        InputFieldMaison.KillTweens();
        // With the zone 150 above the screen's bottom, a keyboard of 600 lifts the bar by 450, and
        // one of 100 not at all.
        InputFieldMaison.MoveYTo(Math.Max(0, keyboard - Zone.OffsetMin.Y), riseDuration).OnStep(PlaceChat);
    }

    private void RaiseForm(Element textField, float keyboard)
    {
        // The last bracket is the present lift, 0 at rest, so a form already raised gives the same
        // result.
        var fieldBottom = Content.ToLocal(textField.Center).Y - textField.Height / 2 - Content.Rect.Top - (panelContent.Y + tabsHeight / 2);
        var missing = keyboard > 0 ? Math.Max(0, keyboard + aboveKeyboard - fieldBottom) : 0;
        panelContent.KillTweens();
        // The content rests at -58, half of tabsHeight: a lift of 200 ends at 142.
        panelContent.MoveYTo(missing - tabsHeight / 2, riseDuration);
    }
}
