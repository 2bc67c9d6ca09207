using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>Light in the shape of a card.</summary>
internal static class Glows
{
    /// <summary>Unseen until it is given an opacity; it reaches this far beyond its parent.</summary>
    public static Image Create(float overhang) =>
        new Image("frames/glow") { Fill = Fill.Sliced, TakesInput = false, Alpha = 0 }.FillParent(-overhang, -overhang, -overhang, -overhang);

    /// <summary>The pink pulse behind a card that offers its place.</summary>
    public static void SetPulsing(this Image glow, bool yes)
    {
        glow.KillTweens();
        glow.Tint = Palette.CardGlow;
        glow.Alpha = yes ? 1 : 0;
        if (yes) glow.TintTo(Palette.PaleCardGlow, 0.25f).Loop(backAndForth: true);
    }
}
