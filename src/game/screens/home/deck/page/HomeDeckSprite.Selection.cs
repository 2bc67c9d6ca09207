using Pellomar.Game.Models;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Deck;

// The card whose panel is open, and the one whose sheet is.
public sealed partial class HomeDeckSprite
{
    private CarteDeck? chosen, carte_fiche_actu;

    public static CarteDeck? carte_select_actu => Instance?.chosen;

    public static void OnSelectCarte(CarteDeck carte)
    {
        InactivityChecker.ResetInactiveTime();
        Instance?.chosen = carte.IsSelectable() ? carte : null;
        InfobulleTutoUpgradeCarte.ForceHide();
        ConfirmSelection(carte);
    }

    /// <summary>Forgets the selection, but for the card whose sheet is open. Nothing while a place is being chosen.</summary>
    public static void OnDeselectCarte()
    {
        if (Instance is not { } deck || IsModeSwitchActive()) return;

        deck.chosen = deck.carte_fiche_actu is { } opened && opened.IsSelectable() ? opened : null;
        deck.DeselectAutesCartes(deck.chosen);
    }

    public static void SelectFisrtUpgradableInDeck()
    {
        if (Instance is not { } deck) return;

        deck.chosen = deck.zoneDeck.SelectFisrtUpgradableInDeck();
    }

    public static void AfficheInfoCarteFruit(int id_fruit, CarteDeck carte) =>
        Instance?.ShowInfo(ModelFruitsJoueur.GetFruitJoueur(id_fruit)!, carte);

    public static void AfficheInfoCarteChampi(int id_champi, CarteDeck carte) =>
        Instance?.ShowInfo(ModelFruitsJoueur.GetChampiJoueur(id_champi)!, carte);

    /// <summary>
    /// Acts on a click on a card: a place of the deck takes the card that waits for one of its kind; any other card is brought into sight.
    /// </summary>
    internal static void ConfirmSelection(CarteDeck card)
    {
        if (Instance is not { } deck || card.modelCarte is not { } model) return;

        if (deck.pending is var (id, isMushroom) && isMushroom == model.isChampi() && card.PosInDeck >= 0)
            deck.ApplyDeckChange(ModelDecksJoueur.selection, id, card.PosInDeck, isMushroom);
        else deck.ScrollToCarte(card);

        if (deck.carte_fiche_actu != card) deck.carte_fiche_actu = null;
        deck.DeselectAutesCartes(card);
    }

    private void DeselectAutesCartes(CarteDeck? carte)
    {
        zoneDeck.DeselectAutesCartes(carte);
        zoneFruit.DeselectAutesCartes(carte);
        zoneChampi.DeselectAutesCartes(carte);
    }

    private void ShowInfo(ModelFruitJoueur model, CarteDeck card)
    {
        carte_fiche_actu = card;
        MenuViewSprite.FicheInfosFruit?.AfficherInfos(model, carteJoueur: true, OnClose: OnFicheInfoClosed);
    }

    private void OnFicheInfoClosed()
    {
        OnDeselectCarte();
        carte_fiche_actu?.ReSelect();
        carte_fiche_actu = null;
    }
}
