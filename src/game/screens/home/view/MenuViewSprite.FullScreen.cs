using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Deck;

namespace Pellomar.Game.Home;

// What takes the whole screen: each is made at its first use, and kept as long as the home.
public sealed partial class MenuViewSprite
{
    public static AnimationOuverturePot AnimeOuverturePot => RefPopUpsHome.CreateFullScreen<AnimationOuverturePot>()
        ?? throw new InvalidOperationException("There is no home: pots open only while it is shown.");

    /// <summary>Null without a home.</summary>
    public static FicheInfosFruit? FicheInfosFruit => Deck.FicheInfosFruit.Instance;

    /// <summary>What takes the whole screen is laid out 768 units of the canvas wide, whatever the screen.</summary>
    public static void ForceMatchWidth() => Instance?.WidenFullScreen(Canvas.Reference.X * Theme.Unit);

    public static void UnforceMatchWidth() => Instance?.WidenFullScreen(Size.X);

    private void WidenFullScreen(float width)
    {
        fullScreen.Size = Size * (width / Size.X);
        fullScreen.Scale = new(Size.X / width);
    }
}
