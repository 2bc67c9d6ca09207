using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Social;

/// <summary>A banner on a plate that tells the player's own clan, in blue, from the others, in red.</summary>
public sealed class FagnonSurPlaque : Element
{
    private readonly Image plaque;
    private readonly Fagnon fagnon;

    public FagnonSurPlaque(float hauteur) : base("plaque")
    {
        Size = new(hauteur);
        this.Avec(plaque = Cadres.Halo(hauteur * 1.5f), fagnon = new(hauteur));
    }

    public void Montrer(int fond, int icone, bool monClan)
    {
        plaque.Active = fond != 0;
        plaque.Tint = monClan ? Palette.MoiVif : Palette.LuiVif;
        fagnon.UpdateFagnon(fond, icone);
    }
}
