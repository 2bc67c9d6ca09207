using Pellomar.Game.Home.Battle;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Ancien;

/// <summary>Makes a <see cref="VignetteDePot"/> a button of the older home, which beats while its pot can be opened.</summary>
public abstract class PotDuCanvas : Clickable
{
    protected PotDuCanvas()
    {
        vibre_in_delay = 1.5f;
        vibre_out_delay = vibre_in_time = vibre_out_time = 0.2f;
    }

    protected VignetteDePot Vignette => (VignetteDePot)Owner;
}

public sealed class PotsGratuits : PotDuCanvas
{
    public void UpdateElement()
    {
        Vignette.MontrerLeGratuit();
        vibre = PotsBonus.GratuitPret;
        if (Vignette.haut) Vignette.image_pot.Y = vibre ? -80 : -95;
        Cancel(UpdateElement);
        After(VignetteDePot.Cadence, UpdateElement);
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

/// <summary>Counts the stars alone, and only when it is asked to.</summary>
public sealed class PotEtoile : PotDuCanvas
{
    public void UpdateElement()
    {
        Vignette.MontrerLesEtoiles();
        vibre = PotsBonus.EtoilesReunies;
    }
}
