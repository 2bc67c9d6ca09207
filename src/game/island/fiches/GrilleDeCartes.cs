/*
 * Lays out the player's cards in four columns for one to be chosen. Proposer filters and sorts the
 * fighters, fills a pool of CarteDeck that only grows, and rewires every card in use to the
 * current question. Suivi calls Suivre at each update, which notices a newly selected card and
 * scrolls to it. choisie remembers the selection seen last, and the drag handler uses it to
 * deselect that card.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;

namespace Pellomar.Game.Island;

/// <summary>The player's fighters to choose one from, under a question and over a way back.</summary>
internal sealed class GrilleDeCartes : Element
{
    private const int colonnes = 4, sansDefiler = 8;
    private const float pasX = 216, pasY = 1.85f * Theme.UniteMonde, marge = 200, placeDuPanneau = 300, pied = 120, tete = 60;

    private readonly Label question = Typo.Brun().SurUneLigne(Theme.LargeurContenu).A(Align.Top);
    private readonly Element grille = Disposition.Zone(Theme.LargeurContenu, 0);
    private readonly Defilement defilement;
    private readonly Bouton retirer;
    private readonly List<CarteDeck> Cartes = [];
    private CarteDeck? choisie;

    public GrilleDeCartes(Action retour) : base("grille")
    {
        Size = new(Theme.LargeurContenu, 1180);
        defilement = new Defilement(grille).FillParent(bottom: pied + 6, top: tete + 6);
        // Only a move while the view is held deselects, so the scrolling that Suivre starts leaves
        // the card selected.
        defilement.Vue.Moved += () =>
        {
            if (defilement.Vue.IsHeld) choisie?.Deselect();
        };
        retirer = new(Textes.RetirerCeFruit, Teinte.Rouge);
        this.Avec(
            question,
            new Image("cadres/creux-creme") { Fill = Fill.Sliced }.FillParent(bottom: pied, top: tete),
            defilement,
            new Row(Theme.GrandEcart) { new Bouton(Textes.RetourAuxPlaces, Teinte.Violet, retour), retirer }.A(Align.Bottom));
        Add(new Suivi());
    }

    /// <param name="vider">Frees the place; null where that cannot be done.</param>
    /// <param name="canAfford">Cards for which it is false are shown in grey.</param>
    public void Proposer(
        string titre,
        Func<ModelFruitJoueur, bool> convient,
        Action<ModelFruitJoueur> choisir,
        Action? vider = null,
        Func<ModelFruitJoueur, bool>? canAfford = null)
    {
        // A missing list counts as empty. OrderBy is stable, so fighters of one type keep the
        // list's order.
        var fruits = (ModelFruitsJoueur.liste_fruits ?? [])
            .Where(fruit => fruit is { a_decouvrir: false, typeCarte: >= TypeCarte.COMMON and <= TypeCarte.LEGENDARY } && convient(fruit))
            .OrderBy(fruit => fruit.typeCarte)
            .ToList();
        while (Cartes.Count < fruits.Count) Cartes.Add(Creer(Cartes.Count));
        // With 12 cards made and 5 fighters, ranks 5 to 11 are hidden, ready for a longer list.
        foreach (var (rang, carte) in Cartes.Index()) carte.Active = rang < fruits.Count;
        foreach (var (carte, fruit) in Cartes.Zip(fruits))
        {
            carte.Init(fruit.id, isChampi: false, posDeck: -1);
            carte.SetCustomData(
                null, Textes.ChoisirCeFruit, () => Presenter(carte, fruit), () => choisir(fruit), canAfford?.Invoke(fruit) ?? true);
        }

        question.Text = titre;
        retirer.Active = vider is not null;
        retirer.Clic.OnClick = vider;
        // Whole division counts the rows after the first: 8 fighters give 7 / 4 = 1, 9 give 2, and
        // none gives 0.
        grille.Height = marge + (fruits.Count - 1) / colonnes * pasY + placeDuPanneau + Theme.GrandEcart;
        if (fruits.Count == 0) defilement.DireVide(Textes.AucunFruitAChoisir);
        else defilement.MontrerContenu();
        defilement.Aller(0);
    }

    private static void Presenter(CarteDeck carte, ModelFruitJoueur fruit)
    {
        carte.Deselect();
        FicheInfosFruit.AfficherPopupInfoFruit(fruit.id, fruit.niv, delay: 0.25f, forceOnTop: true, addOverlay: true);
    }

    private CarteDeck Creer(int rang)
    {
        // Rank 5 is row 1, column 1, which lies at (1 - 1.5) * 216 = -108 from the centre.
        var (ligne, colonne) = Math.DivRem(rang, colonnes);
        var carte = new CarteDeck().CentreSur(Align.Top, (colonne - (colonnes - 1) / 2f) * pasX, -marge - ligne * pasY);
        grille.Add(carte);
        return carte;
    }

    // The panel of a chosen card hangs far below it: the list brings it into sight.
    private void Suivre()
    {
        var rang = Cartes.FindIndex(static carte => carte.IsSelect);
        var carte = rang < 0 ? null : Cartes[rang];
        // Acts once per new selection; scrolling at each update would pull the list back from the
        // player. Ranks 0 to 7 go to the top, while rank 8 goes to 2 * pasY - UniteMonde, which is
        // 2.7 * UniteMonde.
        if (carte is not null && carte != choisie)
            defilement.Aller(rang < sansDefiler ? 0 : rang / colonnes * pasY - Theme.UniteMonde, 0.15f);
        choisie = carte;
    }

    private sealed class Suivi : Component<GrilleDeCartes>
    {
        protected override void OnUpdate() => Owner.Suivre();
    }
}
