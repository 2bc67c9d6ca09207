/*
 * Sets up the card page for the tests that inherit it and finds cards in the live tree. Ouvrir
 * comes first, because Cartes, and with it Carte and Place, reads HomeDeckSprite.Instance when it
 * is enumerated.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Home.Deck;

/// <summary>Margaux's page of the cards. Her pear can grow, and leads her collection.</summary>
public abstract class AuxCartes : AlAccueil
{
    protected const int Poire = FruitNom.Poire, Niveau = 6, Copies = 150;

    protected static IEnumerable<CarteDeck> Cartes =>
        HomeDeckSprite.Instance!.Contenu.AllBelow<CarteDeck>().Where(carte => carte.ActiveInTree);

    /// <summary>
    /// Single makes a fruit that is shown twice fail the test, as well as one that is missing.
    /// </summary>
    protected static CarteDeck Carte(int fruit) => Cartes.Single(carte => carte.modelCarte?.modelFruit?.num == fruit);

    protected static CarteDeck Place(int numero) => Cartes.First(carte => carte.PosInDeck == numero);

    /// <summary>
    /// joueur runs after the pear is put, so a test can still change what was set here; null adds
    /// nothing.
    /// </summary>
    protected void Ouvrir(Action<Player>? joueur = null) =>
        Entrer(AbsPageHomeSprite.Deck, (margaux => margaux.Put(new(CardId.Fighter(Poire), Niveau, Copies))) + joueur).Advance(0.5f);

    protected Stage Descendre() => Stage.TurnWheel(HomeDeckSprite.Instance!.Zone, 6).Advance(0.2f);

    /// <summary>Through the panel of the pear.</summary>
    protected Stage OuvrirLaFiche() => Descendre().Click(Carte(Poire)).Click(Carte(Poire).GetBelow<Bouton>()!);
}
