/*
 * Rebuilds the label every frame from the current touches: a heading chosen by their number, then
 * an entry for each finger with its position.
 */
namespace Pellomar.Game.Ui;

/// <summary>For developers: writes into its label where the fingers are.</summary>
public sealed class NavigationMenu : Component<Label>
{
    protected override void OnUpdate()
    {
        var touches = Input.Touches;
        // No finger and three or more share the last heading.
        var text = touches.Length switch
        {
            1 => "Move plateau ",
            2 => "Zoom plateau ",
            _ => "quedal",
        };
        for (var i = 0; i < touches.Length; i++)
            text += FormattableString.Invariant($" <br> touche {i} est en : ({touches[i].Position.X:F2}, {touches[i].Position.Y:F2}) // ");
        Owner.Text = text;
    }
}
