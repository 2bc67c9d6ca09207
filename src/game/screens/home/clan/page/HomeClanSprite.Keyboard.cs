namespace Pellomar.Game.Home.Clan;

// The page makes room for the keyboard, and holds still while the player writes.
public sealed partial class HomeClanSprite
{
    private const float rise = 0.125f, descent = 0.065f, patience = 0.15f, aboveKeyboard = 0.5f * Theme.WorldUnit;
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
        keyboard = Run(Rise(pixels * MenuViewSprite.GetCanvasScale() * Theme.Unit, raise));
    }

    private IEnumerator<Wait> Rise(float height, Action<float> raise)
    {
        if (height > 0) HoldPage();
        for (var attempt = 0; KbMoving && attempt < attempts; attempt++) yield return Wait.For(patience);

        KbMoving = true;
        raise(height);
        yield return Wait.For(height > 0 ? rise : descent);

        KbMoving = false;
        if (height <= 0) ReleasePage();
    }

    // Lifts the bar and the chat above the keyboard, which covers the navigation first.
    private void KBSize(float keyboard)
    {
        InputFieldMaison.KillTweens();
        InputFieldMaison.MoveYTo(Math.Max(0, keyboard - Zone.OffsetMin.Y), rise).OnStep(PlaceChat);
    }

    private void RaiseForm(Element textField, float keyboard)
    {
        var fieldBottom = Content.ToLocal(textField.Centre).Y - textField.Height / 2 - Content.Rect.Top - (onWood.Y + tabsHeight / 2);
        var missing = keyboard > 0 ? Math.Max(0, keyboard + aboveKeyboard - fieldBottom) : 0;
        onWood.KillTweens();
        onWood.MoveYTo(missing - tabsHeight / 2, rise);
    }
}
