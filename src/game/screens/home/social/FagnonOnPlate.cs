using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Social;

/// <summary>A banner on a plate that tells the player's own clan, in blue, from the others, in red.</summary>
public sealed class FagnonOnPlate : Element
{
    private readonly Image plate;
    private readonly Fagnon fagnon;

    public FagnonOnPlate(float height) : base("plate")
    {
        Size = new(height);
        this.With(plate = Frames.Halo(height * 1.5f), fagnon = new(height));
    }

    public void Show(int background, int icon, bool isMyClan)
    {
        plate.Active = background != 0;
        plate.Tint = isMyClan ? Palette.OwnBright : Palette.OpponentBright;
        fagnon.UpdateFagnon(background, icon);
    }
}
