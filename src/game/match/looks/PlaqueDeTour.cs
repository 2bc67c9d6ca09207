using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Net;

namespace Pellomar.Game.Match.Looks;

/// <summary>
/// What stands at the foot of a tower: its life in figures and, until it is hurt and its bar takes the place, a plate with its level.
/// </summary>
public sealed class PlaqueDeTour : SceneObject
{
    private const float hauteurDesChiffres = -0.62f;

    private readonly Label HPtxt = new("", 46) { Y = hauteurDesChiffres, Order = 1 };
    private readonly Label LvlSolo = new("", 38) { Order = 1 };
    private readonly Sprite fond = new("tours/plaque") { Scale = new(0.8f) };
    private readonly SceneObject SocleSolo;
    private int vie = -1;

    public PlaqueDeTour() : base("plaque")
    {
        SocleSolo = new("socle") { Contents = { fond, LvlSolo } };
        Add(new SortGroup { Order = Plans.Barres, AmongAll = true });
        Add(SocleSolo);
        // The figures stand on the floor's edge, whose chevrons would run into them.
        Add(new Sprite("ui/vie-fond") { Y = hauteurDesChiffres, Scale = new(2.1f), Size = new(0.76f, 0.28f), Fill = Fill.Sliced });
        Add(HPtxt);
    }

    public void Preparer(Abs_IA tour)
    {
        fond.Source = tour._isLeft ? "tours/plaque" : "tours/plaque-rouge";
        LvlSolo.Text = Quillvexs_Client.type_de_partie is TypeDePartie.ami or TypeDePartie.double_ami ? "=" : $"{tour.GetLvl}";
    }

    public void Montrer(Abs_IA tour)
    {
        SocleSolo.Active = tour.isFullLife;
        var reste = Math.Max(0, tour.viesync);
        if (reste == vie) return;

        vie = reste;
        HPtxt.Text = $"{reste}";
    }
}
