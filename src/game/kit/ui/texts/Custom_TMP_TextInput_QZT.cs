/*
 * Turns off the field's own opening by click and adds a collider with a click target, which opens
 * the keyboard and refits the collider to the field late in each frame.
 */
namespace Pellomar.Game.Ui;

/// <summary>A text field among sprites: it opens by the clicks that <see cref="MyClickRaycaster"/> lets through.</summary>
public sealed class Custom_TMP_TextInput_QZT : Custom_TMP_TextInput
{
    public Custom_TMP_TextInput_QZT(string placeholder = "", float size = 30) : base(placeholder, size)
    {
        OpensOnClick = false;
        Add(new Collider());
        // Added after the collider, which it fetches without a null check once enabled.
        Add(new ClickTarget(this));
    }

    private sealed class ClickTarget(Custom_TMP_TextInput textField) : ClickableSprite
    {
        protected override void OnPointerClick() => textField.OpenKeyboard();

        protected override void OnEnable() => UpdateCollider();

        protected override void OnLateUpdate() => UpdateCollider();

        private void UpdateCollider()
        {
            var box = Get<Collider>()!;
            box.Size = textField.Size;
            // Leads from the pivot to the field's middle; zero for a centred pivot.
            box.Offset = (Align.Center - textField.Pivot) * textField.Size;
        }
    }
}
