using Pellomar.Game.Util;

namespace Pellomar.Game.Home;

/// <summary>Listens to an event of the models for as long as its owner lives, shown or not.</summary>
public sealed class Ecoute : Component
{
    private readonly CustomEvent evenement;
    private readonly Action reagir;

    public Ecoute(CustomEvent evenement, Action reagir)
    {
        this.evenement = evenement;
        this.reagir = reagir;
        evenement.AddListener(Entendre);
    }

    protected override void OnDestroy() => evenement.RemoveListener(Entendre);

    // OnDestroy is not called on what was never shown: by this method the event knows whose listener it is, and drops it.
    private void Entendre() => reagir();
}
