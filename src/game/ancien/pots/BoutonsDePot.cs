/*
 * Gives pot buttons a shake that repeats while the pot is ready. Subclasses read the pot's state
 * in UpdateElement and pass it to Annoncer, which starts ShakeMonBouton; that method reschedules
 * itself and ends at the first call that finds dispo false. HomeCombatFreePot refreshes itself on
 * a timer, HomeCombatStaryPot only at its start and when called.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Ancien;

/// <summary>Makes a <see cref="VignetteDePot"/> a button that shakes while its pot can be opened.</summary>
public abstract class BoutonDePotBonus : BoutonSprite
{
    public bool dispo { get; private set; }

    public bool Shaking { get; private set; }

    protected VignetteDePot Vignette => (VignetteDePot)Owner;

    public abstract void UpdateElement();

    public void ShakeMonBouton()
    {
        Cancel(ShakeMonBouton);
        Shaking = dispo;
        if (!dispo) return;

        new Sequence(Owner).Add(Owner.ScaleTo(1.025f, 0.16f)).Add(Owner.ScaleTo(1, 0.18f)).Start();
        After(1.8f, ShakeMonBouton);
    }

    protected override void OnStart() => UpdateElement();

    protected void Annoncer(bool pret)
    {
        dispo = pret;
        // Skipped while shaking, or each refresh would start a shake early and reset the 1.8
        // second rhythm.
        if (dispo && !Shaking) ShakeMonBouton();
    }
}

public sealed class HomeCombatFreePot : BoutonDePotBonus
{
    public override void UpdateElement()
    {
        Annoncer(PotsBonus.GratuitPret);
        Vignette.MontrerLeGratuit();
        Cancel(UpdateElement);
        After(VignetteDePot.Cadence, UpdateElement);
    }
}

public sealed class HomeCombatStaryPot : BoutonDePotBonus
{
    public override void UpdateElement()
    {
        Annoncer(PotsBonus.EtoilePret);
        if (PotsBonus.EtoileRevenu) Vignette.MontrerLesEtoiles();
        else Vignette.MontrerLAttenteDesEtoiles();
    }
}
