using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Deck;

/// <summary>The sign over the cards that are still to be found.</summary>
public static class BandeauADecouvrir
{
    public static TextPlate Create(bool isMushroom) => TextPlate.Signboard(isMushroom ? Texts.MushroomsToDiscover : Texts.FruitToDiscover);
}
