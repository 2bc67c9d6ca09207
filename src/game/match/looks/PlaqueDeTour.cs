using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Net;

namespace Pellomar.Game.Match.Looks;

/// <summary>
/// What stands at the foot of a tower: its life in figures, on a small plate under its level. Once it is hurt, they stand on its bar.
/// </summary>
public sealed class PlaqueDeTour : SceneObject
{
    private const string cadre = "tours/vie-fond";
    private const float hauteur = 0.8f;

    private readonly Label HPtxt = new("", 56) { Order = 1 };
    private readonly Label LvlSolo = new("", 38) { Order = 1 };
    private readonly Sprite fond = new("tours/plaque") { Scale = new(0.8f) };
    private readonly Sprite pastille = new(cadre) { Scale = new(hauteur / 0.5f), Size = new(1.15f, 0.5f), Fill = Fill.Sliced };
    private readonly SceneObject SocleSolo;
    private int vie = -1;

    public PlaqueDeTour() : base("plaque")
    {
        SocleSolo = new("socle") { Position = new(0, hauteur), Contents = { fond, LvlSolo } };
        Add(new SortGroup { Order = Plans.Barres + 1, AmongAll = true });
        Add(pastille);
        Add(SocleSolo);
        Add(HPtxt);
    }

    /// <summary>Wide, and framed in gold: its ground is the floor's edge, which has the side's colour too.</summary>
    public static BarreDeVie Barre() => new(largeur: 3.1f, hauteur) { Cadre = cadre, Bord = 0.14f };

    public void Preparer(Abs_IA tour)
    {
        fond.Source = tour._isLeft ? "tours/plaque" : "tours/plaque-rouge";
        LvlSolo.Text = Quillvexs_Client.type_de_partie is TypeDePartie.ami or TypeDePartie.double_ami ? "=" : $"{tour.GetLvl}";
    }

    public void Montrer(Abs_IA tour)
    {
        SocleSolo.Active = tour.isFullLife;
        pastille.Active = tour.isFullLife || tour.viesync <= 0;
        var reste = Math.Max(0, tour.viesync);
        if (reste == vie) return;

        vie = reste;
        HPtxt.Text = $"{reste}";
    }
}
