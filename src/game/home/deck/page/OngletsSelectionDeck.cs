/*
 * Shows the numbered deck tabs and reports a tap through the callback received at construction. A
 * tap alone does not move the highlight: that waits for a call to SelectOnglet. Tabs are only
 * appended, in rising order, so a tab's index plus one is its deck number. Adding tabs and
 * selecting one both end in ReplaceOnglets, which works out the whole strip again from
 * _ongletSelect.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>The strip over the deck: a numbered tab for each deck that the player's level allows, if it allows several.</summary>
public sealed class OngletsSelectionDeck : Image
{
    private const float pas = 0.7f * Theme.UniteMonde, bord = 0.45f * Theme.UniteMonde, ecart = 0.05f * Theme.UniteMonde;

    private readonly List<Bouton> onglets_decks_joueur = [];
    private readonly Image Selector = Cadres.Halo(190, Palette.HaloOr).CentreSur(Align.Right);
    private readonly Action<int> OnOngletSelect;
    private int _ongletSelect;

    public OngletsSelectionDeck(Action<int> OnOngletSelect) : base("cadres/creux", "decks")
    {
        this.OnOngletSelect = OnOngletSelect;
        Fill = Fill.Sliced;
        Height = 108;
        Selector.Active = false;
        this.Avec(Typo.Blanc(Textes.TaStrategie, Theme.TexteSection).SurUneLigne(400).AGauche().A(Align.Left, 30, 2), Selector);
    }

    private static int DecksPermis => ParamsJeu.GetNiveauByNum(ModelJoueur.niveau).deck;

    /// <summary>Chooses the first tab if the player's choice has none.</summary>
    public void Init()
    {
        AjouterLesOngletsGagnes();
        // Checked once the tabs exist, so a callback that leads to SelectOnglet finds tab 1 in
        // place. With three decks allowed, a selection of 0 or 4 falls back to 1.
        if (ModelDecksJoueur.selection < 1 || ModelDecksJoueur.selection > DecksPermis) OnOngletSelect(1);
    }

    /// <summary>A level that is won on this very page may bring a deck.</summary>
    public void AjouterLesOngletsGagnes()
    {
        // A single allowed deck gets no tab. With no tabs yet, an allowance of 2 creates both 1
        // and 2; with two tabs, an allowance of 3 adds just the third.
        if (DecksPermis <= Math.Max(1, onglets_decks_joueur.Count)) return;

        foreach (var id in Enumerable.Range(1, DecksPermis).Skip(onglets_decks_joueur.Count))
        {
            var onglet = new Bouton(Typo.Nombre(id), Teinte.Violet, largeur: 108, hauteur: 88) { Name = $"deck {Typo.Nombre(id)}" };
            onglet.Clic.OnClick = () => OnOngletSelect(id);
            onglets_decks_joueur.Add(onglet);
            Add(onglet.CentreSur(Align.Right));
        }

        Selector.Active = true;
        _ongletSelect = ModelDecksJoueur.selection;
        ReplaceOnglets(animeSelecteur: false);
    }

    public void SelectOnglet(int id)
    {
        _ongletSelect = id;
        ReplaceOnglets(animeSelecteur: true);
    }

    private void ReplaceOnglets(bool animeSelecteur)
    {
        foreach (var (i, onglet) in onglets_decks_joueur.Index())
        {
            var choisi = i + 1 == _ongletSelect;
            // Counted leftwards from the right edge, with a small gap around the chosen tab. With
            // three tabs and the second chosen, they stand at -1.90, -1.15 and -0.40 world units.
            onglet.X = -bord - (onglets_decks_joueur.Count - 1 - i) * pas + Math.Sign(i + 1 - _ongletSelect) * ecart;
            onglet.Teinte = choisi ? Teinte.Or : Teinte.Violet;
            onglet.IsOutOfReach = choisi;
            onglet.Clic.ChangeScale(choisi ? 1 : 0.85f);
            if (!choisi) continue;

            // An earlier slide may still be running and would pull the halo towards the old tab.
            Selector.KillTweens();
            Selector.MoveXTo(onglet.X, animeSelecteur ? 0.35f : 0, Ease.OutBackBy(0.7f));
        }
    }
}
