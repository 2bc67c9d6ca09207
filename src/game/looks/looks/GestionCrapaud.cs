using Pellomar.Game.Fight;

namespace Pellomar.Game.Looks;

/// <summary>The golden gauge under the life of a toad: it is itself again when this is full.</summary>
public sealed class GestionCrapaud : LifeBar
{
    public GestionCrapaud() : base(width: 0.9f, height: 0.14f)
    {
        Image = "ui/life-gold";
        Alpha = 0;
    }

    public void Follow(Abs_IA fruitLinked)
    {
        Alpha = fruitLinked.isCrapauted ? 1 : 0;
        Show(1 - fruitLinked.getPourcentCrapaud, atOnce: true);
    }
}
