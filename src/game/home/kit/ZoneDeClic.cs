namespace Pellomar.Game.Home;

/// <summary>Takes a click without looking like a button: the room around a sheet or a bubble.</summary>
public sealed class ZoneDeClic(Action auClic) : Component
{
    protected override bool ShowsHand => false;

    protected override void OnClick() => auClic();
}
