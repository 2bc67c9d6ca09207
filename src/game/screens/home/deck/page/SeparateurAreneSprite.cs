using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Deck;

/// <summary>The band over the cards of an arena that the player has not reached.</summary>
public static class SeparateurAreneSprite
{
    public static Image Create(int arena) =>
        Frames.Well(Theme.PageWidth, 80).With(TextPresets.Gold(Texts.ArenaX.With("x", arena), Theme.ButtonText).OnOneLine(600));
}
