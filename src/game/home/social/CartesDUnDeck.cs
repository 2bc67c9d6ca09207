/*
 * Keeps eight fruit places and two mushroom places, which the owner puts into its own layout
 * through Fruits and Champis. Montrer fills them from a deck and can be called again for another
 * one. A click sets the owner's sheet aside, opens the card's sheet after a delay, and hands it
 * Revenir to bring the first sheet back.
 */
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Social;

/// <summary>The ten places of somebody's deck, for their owner to lay out. A click on a card shows it in place of the sheet.</summary>
public sealed class CartesDUnDeck
{
    private const int nbFruits = 8, nbChampis = 2;
    private const float retour = 0.125f;

    private readonly Abs_Fiche fiche;
    private readonly float delai;
    private readonly Place[] fruits, champis;

    /// <param name="delai">From the click to the card's sheet.</param>
    public CartesDUnDeck(Abs_Fiche fiche, float largeur, float delai = 0.15f)
    {
        this.fiche = fiche;
        this.delai = delai;
        fruits = [.. Enumerable.Range(0, nbFruits).Select(_ => new Place(largeur, CallFruitLater))];
        champis = [.. Enumerable.Range(0, nbChampis).Select(_ => new Place(largeur, CallFruitLater))];
    }

    /// <summary>
    /// A new array at each call, but with the same places in it: reordering the array leaves this
    /// object's own order alone.
    /// </summary>
    public Element[] Fruits => [.. fruits];

    public Element[] Champis => [.. champis];

    public void Montrer(DeckJoueur? deck, bool avecNiveaux = true)
    {
        // A null deck empties the ten places. ElementAtOrDefault keeps a short deck from throwing,
        // and cards beyond the eighth fruit are left out.
        foreach (var (i, place) in fruits.Index())
            place.Montrer(deck?.fruits.ElementAtOrDefault(i) is { } carte ? new(carte.num, carte.niv, Champi: false) : null, avecNiveaux);
        foreach (var (i, place) in champis.Index())
            place.Montrer(deck?.champignons.ElementAtOrDefault(i) is { } carte ? new(carte.num, carte.niv, Champi: true) : null, avecNiveaux);
    }

    private void CallFruitLater(Carte carte)
    {
        fiche.Ecarter();
        // The timer is started on the sheet that steps aside. The delay is spent here, so the
        // card's sheet opens with delay 0.
        fiche.After(delai, () =>
        {
            if (carte.Champi) FicheInfosFruit.AfficherPopupInfoChampi(carte.Numero, carte.Niveau, delay: 0, Revenir, forceOnTop: true);
            else FicheInfosFruit.AfficherPopupInfoFruit(carte.Numero, carte.Niveau, delay: 0, Revenir, forceOnTop: true);
        });
    }

    private void Revenir() => fiche.Revenir(retour);

    private sealed record Carte(int Numero, int Niveau, bool Champi);

    private sealed class Place : Element
    {
        private readonly FaceDeCarte face;

        // Not the card's own caption, which would shrink with it until nobody could read it.
        private readonly Label niveau = Typo.Blanc(taille: Theme.TexteLegende);

        private Carte? montree;

        public Place(float largeur, Action<Carte> auClic) : base("place")
        {
            face = new(largeur) { AvecCout = false, AvecNiveau = false };
            Size = face.Size;
            // The card is read at the click, so one handler serves whichever card is shown. The
            // place needs a first Montrer before it takes clicks, as montree is null until then.
            this.Avec(face, niveau.SurUneLigne(largeur - 8).A(Align.Bottom, 0, largeur * 0.03f)).Cliquable(() => auClic(montree!));
        }

        public void Montrer(Carte? carte, bool avecNiveau)
        {
            montree = carte;
            // Switched off with a null card, which is what the handler's montree! relies on.
            Get<BoutonSprite>()!.clickable = carte is not null;
            niveau.Text = carte is not null && avecNiveau ? Textes.PrefixeNiveau + Typo.Nombre(carte.Niveau) : "";
            if (carte is null) face.Vider();
            else face.Montrer(carte.Numero, carte.Champi, carte.Niveau);
        }
    }
}
