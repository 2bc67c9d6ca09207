/*
 * Follows an upgrade of the pear from the click on its sheet to the server's answer, with the ways
 * it can go wrong. Ici and LaBas read the same five numbers from the game and from the server, so
 * that one comparison shows whether they agree. Holding a request back on Serveur.Line lets a test
 * look at the page before the answer. The later tests cover missing flowers and gems, a level won
 * on the way, and the tutorial.
 */
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Home.Deck;

public sealed class UpgradeTests : AuxCartes
{
    /// <summary>
    /// Indexed by the level to be reached, so this is the price of going from 6 to 7.
    /// </summary>
    private static ParamUpgradeCarte Palier => Rules.Shipped.Upgrades[Niveau + 1];

    private static (int Niveau, int Copies, int Fleurs, int Gemmes, int Xp) Ici =>
        (ModelFruitsJoueur.GetFruitJoueur(Poire)!.niv, ModelFruitsJoueur.GetFruitJoueur(Poire)!.carte, ModelJoueur.droplets, ModelJoueur.gem,
            ModelJoueur.xp);

    /// <summary>
    /// Same order as in Ici, since the tuples are compared by position.
    /// </summary>
    private (int, int, int, int, int) LaBas => Serveur.Read(joueur =>
        (joueur.Card(CardId.Fighter(Poire))!.Level, joueur.Card(CardId.Fighter(Poire))!.Copies, joueur.Flowers, joueur.Gems, joueur.Xp));

    [Theory]
    [InlineData(0.1f, false)]
    [InlineData(0.1f, true)]
    [InlineData(8, false)]
    [InlineData(8, true)]
    public void Early_or_late_accepted_or_refused_the_page_ends_usable_and_its_numbers_true(float retard, bool refuse)
    {
        Ouvrir();
        Stage.Add(ScreenLoader.Creer(1010));
        ScreenLoader.HideLoader();
        OuvrirLaFiche().Advance(1);
        var avant = Ici;
        // Changed behind the page's back: it still believes in 150 copies and lets the click
        // through, and the server then refuses.
        if (refuse) Serveur.Change(joueur => joueur.Put(new(CardId.Fighter(Poire), Niveau, Copies: 0)));
        Serveur.Line.Next(Service.Cards, CardsRequest.Upgrade, times: 3).HoldBack();

        // Every click hurries it, and none leaves before the answer.
        Stage.Click("ameliorer", 0.05f);
        // With 0.1 this is a single click, with 8 about eighty, so the answer comes either early
        // in the scene or long after it was hurried.
        for (var t = 0f; t < retard; t += 0.1f) Stage.Click(40, 400).Advance(0.05f);
        Assert.True(FicheInfosFruit.HasInfos);
        Assert.Equal(retard < 1, MyClickRaycaster.EnabledOverlay);
        Serveur.Line.Mend();
        Serveur.Line.Release();
        Stage.Advance(9);
        // Only a success leaves a sheet to be closed. After a refusal it must have gone by itself,
        // as the last line checks for both.
        if (!refuse) Stage.Click("Close", 4);

        // A refusal is measured against the earlier numbers and not the server's, whose copies
        // were set to 0.
        Assert.Equal(refuse ? avant : LaBas, Ici);
        Assert.Equal(refuse ? Niveau : Niveau + 1, Carte(Poire).modelCarte!.niv);
        Assert.Equal((false, true, true, 1), (FicheInfosFruit.HasInfos, MyClickRaycaster.Ouvert, HomeHeader.CanMajXP, Time.Scale));
    }

    [Fact]
    public void Missing_flowers_are_bought_and_the_new_level_is_shown_before_the_answer_comes()
    {
        Ouvrir(joueur => joueur.Flowers = Palier.droplets - 30);
        var avant = Ici;
        var prix = ParamsBoutique.CombienDeGemsPourDesFleurs(30);
        OuvrirLaFiche().Click("ameliorer", 1);
        CliquerACote();
        // Refusing the purchase keeps the sheet and sends nothing.
        Assert.Equal((true, false, 0), (FicheInfosFruit.HasInfos, MyClickRaycaster.Ouvert, Serveur.Line.Count(Service.Cards)));

        Serveur.Line.Next(Service.Cards, CardsRequest.Upgrade).HoldBack();
        Stage.Click("ameliorer", 1).Click(BoutonDuDialogue(), 4);
        // The scene already says level 7, but the model waits for the answer.
        Assert.Equal(avant, Ici);
        Assert.Contains($"Level {Niveau + 1}", Stage.ReadTexts());

        // Any touch ends the scene, also one on its numbers.
        Serveur.Line.Release();
        Stage.Advance(5).Click("Hit points", 4);
        // The 30 flowers bought fill the gap exactly, so paying the price leaves 0. The gems fall
        // by what those 30 cost.
        Assert.Equal((Niveau + 1, Copies - Palier.carte_commune, 0, avant.Gemmes - prix, avant.Xp + Palier.xp), Ici);
        Assert.True(MyClickRaycaster.Ouvert);
    }

    [Fact]
    public void Without_gems_either_the_way_leads_to_the_shop()
    {
        Ouvrir(joueur => joueur.Flowers = joueur.Gems = 0);

        // The dialogue's button is looked up only after the first click has returned, by which
        // time the dialogue is open.
        OuvrirLaFiche().Click("ameliorer", 1).Click(BoutonDuDialogue(), 1.5f);

        Assert.Equal((AbsPageHomeSprite.Boutique, false, true), (MenuViewSprite.PageActu, FicheInfosFruit.HasInfos, MyClickRaycaster.Ouvert));
        Assert.Equal(0, Serveur.Line.Count(Service.Cards));
    }

    [Fact]
    public void A_level_won_is_held_back_in_the_header_until_the_experience_arrives()
    {
        // One point short of a threshold, so the experience of this upgrade is enough to pass it.
        Ouvrir(joueur => joueur.Xp = Rules.Shipped.Levels[6].Xp - 1);
        var niveau = ModelJoueur.niveau;

        OuvrirLaFiche().Click("ameliorer", 9);
        // The header keeps the old level while the model has the new one; 0 later means that
        // nothing is held back.
        Assert.Equal((niveau, niveau + 1), (HomeHeader.BloqueXpUpgrade, ModelJoueur.niveau));

        Stage.Click("Close", 8);
        Assert.Equal((0, false, true), (HomeHeader.BloqueXpUpgrade, ModelJoueur.MustShowAnimePassageNiveau, HomeHeader.CanMajXP));
    }

    [Fact]
    public void A_deck_that_comes_with_a_level_can_be_chosen_at_once()
    {
        Ouvrir(joueur => joueur.Xp = Rules.Shipped.Levels.First(niveau => niveau.Decks == 3).Xp - 1);
        OuvrirLaFiche().Click("ameliorer", 9).Click("Close", 8);

        // A second window has to be closed after the sheet. The wheel then undoes the scroll of
        // OuvrirLaFiche, to bring the deck buttons back.
        Stage.Click("Close", 2).TurnWheel(HomeDeckSprite.Instance!.Zone, -20).Advance(1).Click("deck 3", 1);

        Assert.Equal(3, Serveur.Read(joueur => joueur.ChosenDeck));
    }

    [Fact]
    public void The_finger_leads_a_new_player_through_a_first_upgrade()
    {
        // The beginner's setup is applied after the pear's. The finger's asker must pass from the
        // deck to the selected card and on to the sheet, and be null at the end.
        Ouvrir(DeckScenes.Beginner);
        Assert.Equal("carte_deck", GestionDoigtTuto.Asker);
        Assert.Contains(Textes.CartePeutGrandir, Stage.ReadTexts());

        Stage.Click(Place(1));
        Assert.Equal("carte_select", GestionDoigtTuto.Asker);

        Stage.Click(Place(1).GetBelow<Bouton>()!);
        Assert.Equal("fiche_info", GestionDoigtTuto.Asker);

        Stage.Click("ameliorer", 9).Click("Close", 4);
        Assert.False(MenuViewSprite.IsStepTutoUpgradeCarte());
        Assert.Null(GestionDoigtTuto.Asker);
    }

    /// <summary>
    /// Needs an open dialogue, so call it after the click that brings one up.
    /// </summary>
    private static Bouton BoutonDuDialogue() => GestionFicheDialogue.instance!.Owner.GetBelow<Bouton>()!;
}
