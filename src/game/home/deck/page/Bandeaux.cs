using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Deck;

/// <summary>The sign over the cards that are still to be found.</summary>
public static class BandeauADecouvrir
{
    public static Etiquette Creer(bool isChampi) => Etiquette.Enseigne(isChampi ? Textes.ChampisADecouvrir : Textes.FruitsADecouvrir);
}

/// <summary>The band over the cards of an arena that the player has not reached.</summary>
public static class SeparateurAreneSprite
{
    public static Image Creer(int arene) =>
        Cadres.Creux(Theme.LargeurPage, 80).Avec(Typo.Or(Textes.AreneX.Avec("x", arene), Theme.TexteBouton).SurUneLigne(600));
}
