namespace Pellomar.Game.Home;

/// <summary>Takes a click without looking like a button: the room around a sheet or a bubble.</summary>
/// <param name="pourEcrire">The mouse shows that one can write there.</param>
public sealed class ZoneDeClic(Action auClic, bool pourEcrire = false) : Component
{
    protected override bool ShowsHand => false;

    protected override bool ShowsTextCursor => pourEcrire;

    protected override void OnClick() => auClic();
}
