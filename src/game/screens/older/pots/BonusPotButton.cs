/*
 * Each button asks BonusPots whether its pot can be opened, passes the answer to SetReady, which
 * starts the shaking, and sets the thumbnail's caption. The free pot's button then schedules its
 * own next update, while the star pot's waits to be called.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Older;

/// <summary>Makes a <see cref="PotThumbnail"/> a button that shakes while its pot can be opened.</summary>
public abstract class BonusPotButton : BoutonSprite
{
    public bool dispo { get; private set; }

    public bool Shaking { get; private set; }

    protected PotThumbnail Thumbnail => (PotThumbnail)Owner;

    public abstract void UpdateElement();

    public void ShakeMonBouton()
    {
        // Drops the pending repeat, so that a second call does not start a second loop.
        Cancel(ShakeMonBouton);
        Shaking = dispo;
        if (!dispo) return;

        new Sequence(Owner).Add(Owner.ScaleTo(1.025f, 0.16f)).Add(Owner.ScaleTo(1, 0.18f)).Start();
        After(1.8f, ShakeMonBouton);
    }

    protected override void OnStart() => UpdateElement();

    protected void SetReady(bool ready)
    {
        dispo = ready;
        // A loop already running is left alone; it ends by itself at its next repeat once dispo is
        // false.
        if (dispo && !Shaking) ShakeMonBouton();
    }
}

public sealed class HomeCombatFreePot : BonusPotButton
{
    public override void UpdateElement()
    {
        SetReady(BonusPots.IsFreePotReady);
        Thumbnail.ShowFreePot();
        Cancel(UpdateElement);
        After(PotThumbnail.UpdateInterval, UpdateElement);
    }
}

public sealed class HomeCombatStaryPot : BonusPotButton
{
    public override void UpdateElement()
    {
        SetReady(BonusPots.IsStarPotReady);
        if (BonusPots.HasStarPotCooledDown) Thumbnail.ShowStars();
        else Thumbnail.ShowStarsWait();
    }
}
