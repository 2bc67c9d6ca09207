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

    // What was never shown is not told of its end.
    private void Entendre()
    {
        if (Owner.IsDestroyed) evenement.RemoveListener(Entendre);
        else reagir();
    }
}
