using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;

namespace Pellomar.Game.Ancien;

/// <summary>From the units of <see cref="Quadrillage"/> to the home's pixels, in a zone that hangs by the middle of its top.</summary>
internal static class PlacesDeCartes
{
    public static Quadrillage Colonnes => Quadrillage.Pour(Largeur);

    private static float Largeur => MenuViewSprite.Taille.X / Theme.Unite + MenuView.MARGINS_TOTAL;

    public static T Sous<T>(this T element, float profondeur, float x = 0) where T : Element =>
        element.CentreSur(Align.Top, x, -profondeur * Theme.Unite);

    public static void Poser(this CarteDeckFruit carte, Vector2 place, float echelle, int rang, bool anim = false)
    {
        carte.SetScale(echelle);
        carte.SetPosition((place.X - Largeur / 2) * Theme.Unite, place.Y * Theme.Unite, rang, anim);
    }

    public static Vector2 DepuisLeMilieu(float x, float y) => new(Largeur / 2 + x, y);
}
