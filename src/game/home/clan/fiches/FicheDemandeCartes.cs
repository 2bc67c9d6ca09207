/*
 * Lets the player pick one of their cards and ask the clan for copies of it. Remplir writes the
 * limits of the arena and has SetCards rebuild the grid, where PlacerCartes lays out one group and
 * returns where the next may begin. OnUpdate follows the selection and scrolls to the picked card.
 * Each card carries two actions: one opens its information sheet and returns here afterwards, the
 * other sends the request, whose answer closes this sheet.
 */
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

/// <summary>The cards that the player may ask the clan for: common and rare fruit, and mushrooms at the weekend.</summary>
public sealed class FicheDemandeCartes : Fiche<FicheDemandeCartes>
{
    private const int parRang = 4;
    private const float largeurCarte = 196, pasX = 216, HauteurCarte = 310, SeparationChampis = 60, haut = 76, sousLePanneau = 240;

    private readonly Label TxtTexte = Typo.Brun().Paragraphe();
    private readonly Element ParentItemsCartes = new("cartes") { Height = 0 };
    private readonly Defilement scroll;
    private readonly List<CarteDeck> Cartes = [];
    private CarteDeck? choisie;

    public FicheDemandeCartes() : base(Textes.DemandeCartesTitre)
    {
        scroll = new(ParentItemsCartes);
        Corps.Avec(TxtTexte, Cadres.CreuxCreme(Theme.LargeurContenu, 1090).Avec(scroll.FillParent(bottom: 6, top: 6)));
    }

    public static void AfficherFicheDemandeCartes() => Ouvrir();

    protected override void Remplir()
    {
        var dons = ParamsJeu.GetParamAreneMoi()?.infos_don;
        TxtTexte.Text = (ModelInfoClub.mode_weekend ? Textes.DemandeChampisLimite : Textes.DemandeFruitsLimite)
            .Avec("x", ModelJoueur.arene)
            .Avec("co", Plafond(TypeCarte.COMMON))
            .Avec("rare", Plafond(TypeCarte.RARE))
            .Avec("champis", Plafond(TypeCarte.CHAMPIGNON));

        SetCards();

        // Without arena parameters or a rule for the rarity the text shows 0.
        int Plafond(TypeCarte rarete) => dons?[(int)rarete]?.recu_max ?? 0;
    }

    private void SetCards()
    {
        // The elements and the list are emptied together, because OnUpdate takes a card's row from
        // its index in Cartes.
        ParentItemsCartes.Vider();
        Cartes.Clear();
        // Common and rare go in as one list, so the first rare card continues the row of the last
        // common one.
        var bas = PlacerCartes([.. Possedees(TypeCarte.COMMON), .. Possedees(TypeCarte.RARE)], haut);
        if (ModelInfoClub.mode_weekend && Possedees(TypeCarte.CHAMPIGNON) is { Count: > 0 } champis)
        {
            var PosPremierChampi = bas + SeparationChampis;
            bas = PlacerCartes(champis, PosPremierChampi);
            // The list opens at the top and slides to the mushrooms after 0.3, which shows the
            // player that there are more below.
            Cadre.Attendre(0.3f, () => scroll.Aller(PosPremierChampi - haut, 1.15f));
        }

        // The extra 240 leaves room under the last row for a picked card's panel.
        ParentItemsCartes.Height = bas + sousLePanneau;
        scroll.Aller(0);
    }

    // The panel of a card that is picked comes into view, and goes when the list is pulled.
    protected override void OnUpdate()
    {
        if (!opened) return;

        // Pulling the list drops the selection first, so the search below finds no card and the
        // scroll is left to the player.
        if (scroll.Vue.IsHeld && choisie is { IsSelect: true }) choisie.Deselect();
        var carte = Cartes.Find(static carte => carte.IsSelect);
        // Goes on only when the selection changes; otherwise each update would start the scrolling
        // anew.
        if (carte == choisie) return;

        choisie = carte;
        // The first two rows, indices 0 to 7, are shown from the top; further down the list stops
        // so that about a row stays visible above the card.
        if (carte is not null) scroll.Aller(Cartes.IndexOf(carte) < 2 * parRang ? 0 : -carte.Y - HauteurCarte, 0.15f);
    }

    /// <summary>
    /// A list that is not there yet gives an empty result, and cards still to be discovered are
    /// left out.
    /// </summary>
    private static List<ModelFruitJoueur> Possedees(TypeCarte rarete) =>
        (rarete == TypeCarte.CHAMPIGNON ? ModelFruitsJoueur.liste_champignons : ModelFruitsJoueur.liste_fruits)
            ?.FindAll(carte => !carte.a_decouvrir && carte.typeCarte == rarete) ?? [];

    private static void DemanderCarte(ModelFruitJoueur carte)
    {
        // The overlay stays up until DoDemanderCarte hides it, which covers the wait for the
        // answer.
        ScreenLoader.ShowOverlay();
        ActionsClub.DemanderCarte(DoDemanderCarte, carte.id, carte.isChampi());
    }

    private static void DoDemanderCarte(ResultatServicesDemandeCarte resultat)
    {
        // Checked before anything else, so an undefined value throws before the sheet is touched.
        if (!Enum.IsDefined(resultat)) throw Avis.Inconnu(resultat);

        if (resultat == ResultatServicesDemandeCarte.action_impossible) Avis.Dire(Textes.ActionImpossible);
        // Runs for every defined result, so the sheet closes after a refusal as well.
        HomeClanSprite.ReinitDemandeFruits();
        CloseFiche();
        ScreenLoader.HideOverlay();
    }

    /// <returns>Where the next row would begin.</returns>
    private float PlacerCartes(List<ModelFruitJoueur> cartes, float depuis)
    {
        foreach (var (i, modele) in cartes.Index())
        {
            var carte = new CarteDeck(largeurCarte);
            // Columns are centred around 0 and rows come from whole division: card 5 gives (1 -
            // 1.5) * 216 = -108 across and starts one row, 310, below depuis.
            var place = new Vector2((i % parRang - (parRang - 1) / 2f) * pasX, depuis + i / parRang * HauteurCarte + carte.Height / 2);
            ParentItemsCartes.Add(carte.CentreSur(Align.Top, place.X, -place.Y));
            carte.Init(modele.id, modele.isChampi(), posDeck: -1);
            carte.SetCustomData(null, Textes.Demander, () => AfficherDatasCetteCarte(modele), () => DemanderCarte(modele));
            Cartes.Add(carte);
        }

        // Rounds up to full rows: 5 cards from 76 give (5 + 3) / 4 = 2 rows and 76 + 620 = 696. An
        // empty list returns depuis unchanged.
        return depuis + (cartes.Count + parRang - 1) / parRang * HauteurCarte;
    }

    private void AfficherDatasCetteCarte(ModelFruitJoueur carte)
    {
        // Moves this sheet aside first; ReshowFiche is handed over as the callback that brings it
        // back.
        Ecarter();
        if (carte.isChampi()) FicheInfosFruit.AfficherPopupInfoChampi(carte.id, carte.niv, delay: 0.25f, ReshowFiche, forceOnTop: true);
        else FicheInfosFruit.AfficherPopupInfoFruit(carte.id, carte.niv, delay: 0.25f, ReshowFiche, forceOnTop: true);
    }

    private void ReshowFiche() => Revenir(0.125f);
}
