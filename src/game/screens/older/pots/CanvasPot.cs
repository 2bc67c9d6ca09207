using Pellomar.Game.Home.Battle;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Older;

/// <summary>Makes a <see cref="PotThumbnail"/> a button of the older home, which beats while its pot can be opened.</summary>
public abstract class CanvasPot : Clickable
{
    protected CanvasPot()
    {
        vibre_in_delay = 1.5f;
        vibre_out_delay = vibre_in_time = vibre_out_time = 0.2f;
    }

    protected PotThumbnail Thumbnail => (PotThumbnail)Owner;
}

public sealed class PotsGratuits : CanvasPot
{
    public void UpdateElement()
    {
        Thumbnail.ShowFreePot();
        vibre = BonusPots.IsFreePotReady;
        if (Thumbnail.isAtTop) Thumbnail.image_pot.Y = vibre ? -80 : -95;
        Cancel(UpdateElement);
        After(PotThumbnail.UpdateInterval, UpdateElement);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        UpdateElement();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Cancel(UpdateElement);
    }
}

/// <summary>The star pot. It ignores the waiting time, and never updates itself.</summary>
public sealed class PotEtoile : CanvasPot
{
    public void UpdateElement()
    {
        Thumbnail.ShowStars();
        vibre = BonusPots.HasEnoughStars;
    }
}
