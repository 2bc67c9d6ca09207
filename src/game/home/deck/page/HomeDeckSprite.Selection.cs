using Pellomar.Game.Models;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Deck;

// The card whose panel is open, and the one whose sheet is.
public sealed partial class HomeDeckSprite
{
    private CarteDeck? choisie, carte_fiche_actu;

    public static CarteDeck? carte_select_actu => Instance?.choisie;

    public static void OnSelectCarte(CarteDeck carte)
    {
        InactivityChecker.ResetInactiveTime();
        Instance?.choisie = carte.IsSelectable() ? carte : null;
        InfobulleTutoUpgradeCarte.ForceHide();
        ConfirmerSelection(carte);
    }

    /// <summary>Forgets the selection, but for the card whose sheet is open. Nothing while a place is being chosen.</summary>
    public static void OnDeselectCarte()
    {
        if (Instance is not { } deck || IsModeSwitchActive()) return;

        deck.choisie = deck.carte_fiche_actu is { } lue && lue.IsSelectable() ? lue : null;
        deck.DeselectAutesCartes(deck.choisie);
    }

    public static void SelectFisrtUpgradableInDeck()
    {
        if (Instance is not { } deck) return;

        deck.choisie = deck.zoneDeck.SelectFisrtUpgradableInDeck();
    }

    public static void AfficheInfoCarteFruit(int id_fruit, CarteDeck carte) =>
        Instance?.Lire(ModelFruitsJoueur.GetFruitJoueur(id_fruit)!, carte);

    public static void AfficheInfoCarteChampi(int id_champi, CarteDeck carte) =>
        Instance?.Lire(ModelFruitsJoueur.GetChampiJoueur(id_champi)!, carte);

    /// <summary>A place of the deck takes the card that waits for one of its kind; any other card is brought into sight.</summary>
    internal static void ConfirmerSelection(CarteDeck carte)
    {
        if (Instance is not { } deck || carte.modelCarte is not { } modele) return;

        if (deck.enAttente is var (id, isChampi) && isChampi == modele.isChampi() && carte.PosInDeck >= 0)
            deck.ValideChangementDeck(ModelDecksJoueur.selection, id, carte.PosInDeck, isChampi);
        else deck.ScrollToCarte(carte);

        if (deck.carte_fiche_actu != carte) deck.carte_fiche_actu = null;
        deck.DeselectAutesCartes(carte);
    }

    private void DeselectAutesCartes(CarteDeck? carte)
    {
        zoneDeck.DeselectAutesCartes(carte);
        zoneFruit.DeselectAutesCartes(carte);
        zoneChampi.DeselectAutesCartes(carte);
    }

    private void Lire(ModelFruitJoueur modele, CarteDeck carte)
    {
        carte_fiche_actu = carte;
        MenuViewSprite.FicheInfosFruit?.AfficherInfos(modele, carteJoueur: true, OnClose: OnFicheInfoClosed);
    }

    private void OnFicheInfoClosed()
    {
        OnDeselectCarte();
        carte_fiche_actu?.ReSelect();
        carte_fiche_actu = null;
    }
}
