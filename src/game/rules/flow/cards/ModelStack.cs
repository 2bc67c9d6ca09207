using Pellomar.Game.Params;

namespace Pellomar.Game.Flow;

/// <summary>A fighter's card in the hand: its price, and whether there is nectar for it.</summary>
public sealed class ModelStack(ModelFruit fruit)
{
    public ModelFruit StackFruit { get; } = fruit;

    public int _valueStack => StackFruit.cout_nectar;

    /// <summary>The price under the discount power.</summary>
    public int lowcost => PartieController.GetDiscountedPrice(_valueStack);

    public int Price => getprix(PartieController.SoldesJ1);

    /// <summary>How much of the price there is: above 1 when there is more.</summary>
    public float _getprctremplissage => Price > 0 ? (float)PartieController._quantityElixir / Price : 1;

    public bool isFull => PartieController._quantityElixir >= Price;

    public bool isAerien => StackFruit.Etage == ParamsJeu.EtageFruit.CIEL;

    public float getTempsSpawn => StackFruit.temps_spawn;

    public int getprix(bool discount) => discount ? lowcost : _valueStack;
}
