namespace Pellomar.Game.Ui;

/// <summary>Shows another object while a box with a certain tag touches this one's own.</summary>
public sealed class EnablerDisabler : Component
{
    public required SceneObject victime { get; init; }

    public required string Tagcible { get; init; }

    protected override void OnEnable()
    {
        victime.Active = false;
        // A collider that is switched on again also reports what touches it already.
        Get<Collider>()?.Enabled = false;
        Get<Collider>()?.Enabled = true;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Tag == Tagcible) victime.Active = true;
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.Tag == Tagcible) victime.Active = false;
    }
}
