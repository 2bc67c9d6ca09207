using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Deck;

/// <summary>The sign over the cards that are still to be found.</summary>
public static class BandeauADecouvrir
{
    public static TextPlate Creer(bool isChampi) => TextPlate.Signboard(isChampi ? Texts.MushroomsToDiscover : Texts.FruitToDiscover);
}

/// <summary>The band over the cards of an arena that the player has not reached.</summary>
public static class SeparateurAreneSprite
{
    public static Image Creer(int arene) =>
        Frames.Well(Theme.PageWidth, 80).With(TextPresets.Gold(Texts.ArenaX.With("x", arene), Theme.ButtonText).OnOneLine(600));
}
