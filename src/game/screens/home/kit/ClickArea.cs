namespace Pellomar.Game.Home;

/// <summary>Takes a click without looking like a button: the room around a sheet or a bubble.</summary>
/// <param name="forWriting">The mouse shows that one can write there.</param>
public sealed class ClickArea(Action onClick, bool forWriting = false) : Component
{
    protected override bool ShowsHand => false;

    protected override bool ShowsTextCursor => forWriting;

    protected override void OnClick() => onClick();
}
