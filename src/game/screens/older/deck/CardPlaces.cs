using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;

namespace Pellomar.Game.Older;

/// <summary>
/// Converts places of <see cref="CardGrid"/> into the home's pixels, for a zone that hangs by the middle of its upper edge.
/// </summary>
internal static class CardPlaces
{
    public static CardGrid Columns => CardGrid.For(Width);

    private static float Width => MenuViewSprite.Size.X / Theme.Unit + MenuView.MARGINS_TOTAL;

    public static T Below<T>(this T element, float depth, float x = 0) where T : Element =>
        element.CenteredOn(Align.Top, x, -depth * Theme.Unit);

    public static void Put(this CarteDeckFruit card, Vector2 place, float scale, int index, bool anim = false)
    {
        card.SetScale(scale);
        card.SetPosition((place.X - Width / 2) * Theme.Unit, place.Y * Theme.Unit, index, anim);
    }

    public static Vector2 FromMiddle(float x, float y) => new(Width / 2 + x, y);
}
