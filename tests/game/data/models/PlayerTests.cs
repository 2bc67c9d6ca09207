/*
 * Checks what the models keep about a player: level, arena, cups, decks, cards and the marks on
 * new cards and invitations. Menu wraps a fragment of JSON in a menu reply and passes it to
 * Receive, so the models change as they do after a server reply; other tests write to the static
 * models directly. Where costs, tiers or card data are needed, LogIn comes first to load the
 * rules, and expected values are then taken from ParamsJeu instead of being fixed.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Tests.Game.Data.Models;

public class PlayerTests : FreshModels
{
    [Fact]
    public void A_level_up_starts_from_the_level_that_was_shown_last()
    {
        var remembered = 0;
        ModelJoueur.LevelHeld += level => remembered = level;
        // The first level received has no earlier one to compare with, so it becomes the starting
        // point without an animation.
        Menu(""" "niveau": 5 """);
        Assert.False(ModelJoueur.MustShowAnimePassageNiveau);

        // Two rises arrive before the animation is shown. It must run from 5 to 7, not from 6, so
        // the second rise may not replace the held level.
        Menu(""" "niveau": 6 """);
        Menu(""" "niveau": 7 """);
        Assert.Equal((true, 5, 7), (ModelJoueur.MustShowAnimePassageNiveau, ModelJoueur.AnimePassageNiveauAvant, ModelJoueur.niveau));
        Assert.Equal(5, remembered);

        ModelJoueur.AnimePassageNiveauOK();
        // Once the animation is acknowledged, 7 is the level last shown, and receiving it again
        // starts nothing.
        Menu(""" "niveau": 7 """);
        Assert.False(ModelJoueur.MustShowAnimePassageNiveau);
    }

    [Fact]
    public void Values_at_the_root_win_over_those_in_the_records()
    {
        // niveau and gems come twice and the root wins: 4 over 3, 120 over 10. droplets stands
        // only in the record and is taken from there, as a number although it was sent as text.
        Menu(""" "data_joueur": {"niveau": 3, "gem": 10, "droplets": "40"}, "niveau": 4, "nb_gems": "120" """);
        Assert.Equal((4, 120, 40), (ModelJoueur.niveau, ModelJoueur.gem, ModelJoueur.droplets));

        // A reply that mentions neither level nor gems must leave both as they were, not set them
        // to 0.
        Menu("""
             "popup_review": 1 
             """);
        Assert.Equal((4, 120), (ModelJoueur.niveau, ModelJoueur.gem));
        Assert.True(ModelPrincipal.must_show_popup_rating);
    }

    [Fact]
    public void A_forced_arena_is_shown_once()
    {
        ModelJoueur.CallPassageArene(2);
        Assert.True(ModelJoueur.HasAreneUp);

        ModelJoueur.AnimePassageAreneOK();
        // Going from arena 2 to arena 2 is no rise, so the forced display does not come back.
        ModelJoueur.SetPassageArene(2, 2);
        Assert.False(ModelJoueur.HasAreneUp);
    }

    [Fact]
    public void Cups_fill_the_way_to_the_next_arena_and_the_last_tier_is_full()
    {
        LogIn();
        var (start, end) = (ParamsChampionnat.GetCoupesAreneChampion(2), ParamsChampionnat.GetCoupesAreneChampion(3));
        ModelJoueur.arene_championnat = 2;
        ModelJoueur.coupe = (start + end) / 2;
        // The tolerance covers the integer division above, which can lose half a cup.
        Assert.Equal(0.5f, ModelJoueur.PercAvancementArene(), 0.02f);

        // The last tier has no next bound to measure against, so the progress is 1 whatever the
        // cups.
        ModelJoueur.arene_championnat = ParamsJeu.NbArenes + ParamsChampionnat.paliers.Count;
        Assert.Equal(1, ModelJoueur.PercAvancementArene());
    }

    [Fact]
    public void A_deck_selection_stays_among_the_decks_that_the_level_allows()
    {
        LogIn();
        // Selection 3 points past the two decks sent, and it is also held to the number of decks
        // that level 1 allows; the smaller limit wins.
        Menu(""" "data_deck": {"selection": 3, "liste_deck": [{"num": 1, "fruits": [3, 0], "champignons": [3]}, {"num": 2, "fruits": [0, 0], "champignons": []}]} """);
        Assert.Equal(Math.Min(2, ParamsJeu.GetNiveauByNum(1).deck), ModelDecksJoueur.selection);

        ModelDecksJoueur.selection = 1;
        // The zero in [3, 0] makes index 1 the first free place, and -1 says that the mushrooms
        // are full. The cost is that of fruit 3 alone: neither the empty place nor the mushroom
        // changes it.
        Assert.Equal(
            (1, -1), (ModelDecksJoueur.GetCurrentDeck().GetPlaceDispoFruit(), ModelDecksJoueur.GetCurrentDeck().GetPlaceDispoChampi()));
        Assert.Equal(ParamsJeu.GetCoutNectar(3), ModelDecksJoueur.GetCoutElixir());

        ModelDecksJoueur.selection = 2;
        // A deck without any fruit costs 0, so the calculation has to cope with having nothing to
        // average.
        Assert.Equal(0, ModelDecksJoueur.GetCoutElixir());
    }

    [Fact]
    public void A_card_is_upgradable_with_the_copies_of_its_next_level()
    {
        LogIn();
        // The card is at level 1, so the number that counts is the one listed for level 2. One
        // copy fewer is not enough; the exact number is.
        var required = ParamsJeu.GetInfoUpgradeCarte(2).carte_commune;
        Cards(required - 1);
        Assert.False(ModelFruitsJoueur.GetFruitJoueur(1)!.IsUpgradable());
        Cards(required);
        Assert.Equal(1, ModelFruitsJoueur.GetNBUpgradable());

        // At the highest level no number of copies makes a card upgradable, not even 99999.
        ModelFruitsJoueur.MajCarte(1, isChampi: false, [1, ParamsJeu.niv_max_fruit, 99999]);
        Assert.Equal(0, ModelFruitsJoueur.GetNBUpgradable());

        // A card normally comes as a row of id, level and copies. The map, the short row and the
        // bare text have to be survived without adding to the upgradable count.
        void Cards(int copies) => Menu($$""" "data_carte": {"fruit": [[1, 1, {{copies}}], {"id": 8, "niv": 1}, [3, 1], "12"], "champignon": []} """);
    }

    [Fact]
    public void A_card_not_found_yet_is_known_but_not_owned()
    {
        LogIn();
        var card = ModelFruitsJoueur.GetFruitJoueur(33)!;

        // Card 33 can be looked up before it is owned: it is flagged a_decouvrir and stands at the
        // lowest level of its rarity. Number 0 stands for no card and gives null.
        Assert.True(card.a_decouvrir);
        Assert.Equal(ParamsJeu.GetNivMinParRarete(card.typeCarte), card.niv);
        Assert.False(ModelFruitsJoueur.IsCarteJoueur(33, isChampi: false));
        Assert.Null(ModelFruitsJoueur.GetFruitJoueur(0));
    }

    [Fact]
    public void A_card_upgrade_moves_the_card_and_what_it_cost()
    {
        LogIn();
        ModelJoueur.xp = 120;
        // The gain is 150 - 120 = 30, taken from the inner block; the joueur_xp of 0 beside the
        // status must not be used.
        Receive(ActionsServeur.SERVICES_CARTES, """
            "CLIENT__services_cartes": {"service_demande": 2, "status": "OK", "joueur_xp": 0,
                "retour_upgrade_carte": {"carte_type": "fruit", "carte_id": 3, "carte_carte": 4, "carte_niv": 2, "joueur_xp": 150, "nb_droplets": 7, "nb_gems": 9}}
            """);
        var card = ModelFruitsJoueur.GetFruitJoueur(3)!;
        Assert.Equal(
            new { niv = 2, carte = 4, LastXPUpgrade = 30, droplets = 7, gem = 9 },
            new { card.niv, card.carte, FromUpgradeCarte.LastXPUpgrade, ModelJoueur.droplets, ModelJoueur.gem });

        // A refusal changes the status alone, so the 9 gems from the previous reply remain.
        Receive(ActionsServeur.SERVICES_CARTES, """ "CLIENT__services_cartes": {"service_demande": 2, "status": "carte_niv_max"} """);
        Assert.Equal((StatusUpgradeCarte.carte_niv_max, 9), (FromUpgradeCarte.LastStatus, ModelJoueur.gem));
    }

    [Fact]
    public void New_cards_are_marked_for_each_account()
    {
        ModelJoueur.IDJoueur = 1;
        SharedObjects.AjouterCarteNew(5, isChampi: false);
        SharedObjects.AjouterCarteNew(5, isChampi: false);
        SharedObjects.AjouterCarteNew(5, isChampi: true);

        (ModelJoueur.IDJoueur, var before) = (2, SharedObjects.GetNbNew());
        // before was counted for account 1, since the right side of a tuple assignment is
        // evaluated ahead of the left. Reset then loads the marks of account 2, which has none. It
        // was 2 for three additions: the repeated fruit counts once, and mushroom 5 is separate
        // from fruit 5.
        SharedObjects.Reset();
        Assert.Equal((2, 0), (before, SharedObjects.GetNbNew()));

        ModelJoueur.IDJoueur = 1;
        SharedObjects.Reset();
        SharedObjects.ValiderCarte(5, isChampi: false);
        Assert.True(SharedObjects.IsNouvelleCarte(5, isChampi: true));
        // The setting's key ends with the account number, and clearing the mark of the fruit is
        // written through to it.
        Assert.Equal("[]", DeviceStore.Settings.GetString("FruitsNew_1"));
    }

    [Fact]
    public void An_invitation_counts_for_a_day()
    {
        SharedObjects.AddInviteClubIA(12);
        // 90,000 seconds are more than the 86,400 of a day, so invitation 12 has lapsed while 13,
        // added afterwards, still counts. Number 1 was never invited and must not match as a part
        // of 12 or 13.
        WaitFor(90_000);
        SharedObjects.AddInviteClubIA(13);
        Assert.Equal(
            (false, true, false), (SharedObjects.HasInviteClubIA(12), SharedObjects.HasInviteClubIA(13), SharedObjects.HasInviteClubIA(1)));
    }

    /// <summary>
    /// The block is spliced in after service_demande, so it has to be a list of JSON members
    /// without braces around it.
    /// </summary>
    private static void Menu(string block) =>
        Receive(ActionsServeur.SERVICES_MENU, $$$""" "CLIENT__services_menu": {"service_demande": 1, {{{block}}}} """);
}
