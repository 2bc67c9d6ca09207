using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>Light in the shape of a card.</summary>
internal static class Lueurs
{
    /// <summary>Unseen until it is given an opacity; it reaches this far beyond its parent.</summary>
    public static Image Creer(float debord) =>
        new Image("cadres/lueur") { Fill = Fill.Sliced, TakesInput = false, Alpha = 0 }.FillParent(-debord, -debord, -debord, -debord);

    /// <summary>The pink pulse behind a card that offers its place.</summary>
    public static void Appeler(this Image lueur, bool oui)
    {
        lueur.KillTweens();
        lueur.Tint = Palette.Appel;
        lueur.Alpha = oui ? 1 : 0;
        if (oui) lueur.TintTo(Palette.AppelPale, 0.25f).Loop(backAndForth: true);
    }
}
