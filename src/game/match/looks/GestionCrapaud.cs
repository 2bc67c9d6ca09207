using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Looks;

/// <summary>The golden gauge under the life of a toad: it is itself again when this is full.</summary>
public sealed class GestionCrapaud : BarreDeVie
{
    public GestionCrapaud() : base(largeur: 0.9f, hauteur: 0.14f)
    {
        Image = "ui/vie-or";
        Alpha = 0;
    }

    public void Suivre(Abs_IA fruitLinked)
    {
        Alpha = fruitLinked.isCrapauted ? 1 : 0;
        Montrer(1 - fruitLinked.getPourcentCrapaud, aussitot: true);
    }
}
