/*
 * Lays out numbered deck buttons from the right edge, with a halo on the chosen one. Init and
 * AddEarnedTabs create the buttons that are missing for the player's level. A press only calls the
 * callback; the strip itself changes when SelectOnglet is called, which recomputes places and
 * looks from _ongletSelect.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>The strip over the deck: a numbered tab for each deck that the player's level allows, if it allows several.</summary>
public sealed class OngletsSelectionDeck : Image
{
    private const float step = 0.7f * Theme.WorldUnit, edge = 0.45f * Theme.WorldUnit, gap = 0.05f * Theme.WorldUnit;

    private readonly List<Button> onglets_decks_joueur = [];
    private readonly Image Selector = Frames.Halo(190, Palette.GoldHalo).CenteredOn(Align.Right);
    private readonly Action<int> OnOngletSelect;
    private int _ongletSelect;

    public OngletsSelectionDeck(Action<int> OnOngletSelect) : base("frames/well", "decks")
    {
        this.OnOngletSelect = OnOngletSelect;
        Fill = Fill.Sliced;
        Height = 108;
        Selector.Active = false;
        this.With(TextPresets.White(Texts.YourStrategy, Theme.SectionText).OnOneLine(400).AlignedLeft().At(Align.Left, 30, 2), Selector);
    }

    private static int AllowedDecks => ParamsJeu.GetNiveauByNum(ModelJoueur.niveau).deck;

    /// <summary>Chooses the first tab if the player's choice has none.</summary>
    public void Init()
    {
        AddEarnedTabs();
        // A selection outside 1 to AllowedDecks is replaced by deck 1, through the same callback
        // as a press.
        if (ModelDecksJoueur.selection < 1 || ModelDecksJoueur.selection > AllowedDecks) OnOngletSelect(1);
    }

    /// <summary>A level that is won on this very page may bring a deck.</summary>
    public void AddEarnedTabs()
    {
        // A single allowed deck gets no tab at all. With 3 tabs and 4 decks allowed, the loop
        // below skips 3 ids and creates only tab 4.
        if (AllowedDecks <= Math.Max(1, onglets_decks_joueur.Count)) return;

        foreach (var id in Enumerable.Range(1, AllowedDecks).Skip(onglets_decks_joueur.Count))
        {
            var tab = new Button(TextPresets.Number(id), ButtonColor.Violet, width: 108, height: 88) { Name = $"deck {TextPresets.Number(id)}" };
            tab.Click.OnClick = () => OnOngletSelect(id);
            onglets_decks_joueur.Add(tab);
            Add(tab.CenteredOn(Align.Right));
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
        foreach (var (i, tab) in onglets_decks_joueur.Index())
        {
            var chosen = i + 1 == _ongletSelect;
            // Counted back from the right edge, with neighbours pushed away from the chosen tab.
            // With three tabs and the second chosen, they lie at -1.90, -1.15 and -0.40 world
            // units.
            tab.X = -edge - (onglets_decks_joueur.Count - 1 - i) * step + Math.Sign(i + 1 - _ongletSelect) * gap;
            tab.Color = chosen ? ButtonColor.Gold : ButtonColor.Violet;
            // The chosen tab lets presses through, so it cannot call the callback again.
            tab.IgnoresPointer = chosen;
            tab.Click.ChangeScale(chosen ? 1 : 0.85f);
            if (!chosen) continue;

            // A slide still under way would compete with the new target; a duration of 0 then
            // places the halo without a slide.
            Selector.KillTweens();
            Selector.MoveXTo(tab.X, animeSelecteur ? 0.35f : 0, Ease.OutBackBy(0.7f));
        }
    }
}
