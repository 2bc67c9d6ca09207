using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Deck;

/// <summary>The sign over the cards that are still to be found.</summary>
public static class BandeauADecouvrir
{
    public static TextPlate Creer(bool isChampi) => TextPlate.Signboard(isChampi ? Texts.MushroomsToDiscover : Texts.FruitToDiscover);
}
