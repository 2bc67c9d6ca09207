using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>Planks that hang from the top of the page, as far down as it is high. They come down with its lower edge.</summary>
internal sealed class Lambris : Element
{
    private const float latte = 104, lisere = 7, ombre = 14;

    public Lambris() : base("lambris")
    {
        var largeur = HomeClanSprite.LargeurDuDecor;
        var lattes = new Element("lattes") { new Mask() }.FillParent();
        for (var i = 0; i * latte < MenuViewSprite.Taille.Y; i++)
        {
            // Each overlaps the next by a hair, and every other one lies the other way round.
            var planche = Cadres.Creer("clan/latte", largeur, latte + 2).A(Align.Bottom, 0, i * latte);
            planche.Scale = new(i % 2 == 0 ? 1 : -1, 1);
            lattes.Add(planche);
        }

        this.Avec(
            lattes,
            new Image { Tint = Palette.VoileTresFin }.De(largeur, ombre).A(Align.Bottom, 0, -ombre),
            new Image { Tint = Palette.Brun }.De(largeur, lisere).A(Align.Bottom));
    }
}
