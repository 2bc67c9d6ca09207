/*
 * Follows the sheet that offers a bonus and a growing pot after a match, from the reward to its
 * settlement. Most tests call Proposer, which prepares a finished match and opens the sheet
 * directly; RevenirVainqueur instead grants a victory and lets the home bring the sheet by itself
 * once the gains have flown. EstReglee then checks that nothing is left pending. Client state is
 * read from the static models and can differ on purpose from the server's, which tests change
 * through Serveur.
 */
using Pellomar.Gallery;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Home.Battle;

public sealed class ApresMatchTests : AlAccueil
{
    /// <summary>
    /// The player starts with 320 gems. After a victory the bonus costs 5 and adds 6 wands, 9 to
    /// 15; after a forfeit it costs 3.
    /// </summary>
    [Theory]
    [InlineData(Outcome.Won, "fermer", 9, 320)]
    [InlineData(Outcome.Won, "bonus", 15, 315)]
    [InlineData(Outcome.Lost, "fermer", 5, 320)]
    [InlineData(Outcome.Forfeit, "bonus", 9, 317)]
    public void The_bonus_is_taken_or_left_and_the_sheet_does_not_come_back(Outcome issue, string choix, int baguettes, int gemmes)
    {
        Proposer(issue, potEnCours: false);
        // A click beside the sheet must not close it, as the choice would be lost unanswered.
        CliquerACote();
        Assert.True(GestionFichePertePartie.isOpened);

        Stage.Click(choix, thenWait: 1);

        Assert.Equal((baguettes, gemmes), (ModelJoueur.magic_point_affichage, ModelJoueur.gem));
        EstReglee();
    }

    /// <summary>
    /// The pot alone costs 16. With the bonus it is 19, less than 16 + 5, and the wands rise to 15
    /// as with the bonus alone.
    /// </summary>
    [Theory]
    [InlineData("ouvrir", 9, 320 - 16)]
    [InlineData("jackpot", 15, 320 - 19)]
    public void The_growing_pot_is_opened_alone_or_with_the_bonus(string choix, int baguettes, int gemmes)
    {
        Proposer(Outcome.Won, potEnCours: true);

        Stage.Click(choix);
        Assert.True(AnimationOuverturePot.EnCours);
        // The limit of 300 taps lets an opening that does not end fail the checks below instead of
        // hanging the test.
        for (var tapes = 0; tapes < 300 && AnimationOuverturePot.EnCours; tapes++) CliquerACote();
        Stage.Advance(1);

        Assert.Equal((baguettes, gemmes, EtatPot.COMMANDABLE), (ModelJoueur.magic_point, ModelJoueur.gem, ModelPots.GetEtatPot()));
        EstReglee();
    }

    [Fact]
    public void A_refused_pot_leaves_the_sheet_alive()
    {
        Proposer(Outcome.Won, potEnCours: true);
        // Changed on the server without a refresh: the sheet still offers a pot that the server
        // will refuse to open.
        Serveur.Change(joueur => joueur.Part<PotShelf>().Growing = TypePot.NONE);

        Stage.Click("ouvrir");
        Assert.True(GestionFichePertePartie.isOpened);
        Assert.DoesNotContain(Stage.ReadTexts(), texte => texte.Contains(Textes.OuvrirMaintenant, StringComparison.Ordinal));
        Assert.Contains(Textes.MagiquePousseEn, Stage.ReadTexts(HomeCombatPot.instance!.Owner));

        Stage.Click("fermer", thenWait: 1);
        EstReglee();
    }

    /// <summary>
    /// The first number is the room left below the maximum. The string lists what the counter
    /// shows, relative to that maximum: with room for 5, three wands land, -5 to -2; with room for
    /// 1, one lands and the rest shows "full".
    /// </summary>
    [Theory]
    [InlineData(Outcome.Won, 5, "-5 -4 -3 -2")]
    [InlineData(Outcome.Won, 1, "-1 0 full")]
    [InlineData(Outcome.Won, 0, "0 full")]
    [InlineData(Outcome.Lost, 0, "0 lost -1")]
    public void The_counter_shows_wands_landing_overflowing_and_being_lost(Outcome issue, int place, string attendu)
    {
        var plafond = Rules.Shipped.MaxWands;
        Entrer(joueur: joueur =>
        {
            joueur.Wands = plafond - place;
            RewardsService.Grant(joueur, MatchNumbers.Of(Rules.Shipped).Reward(issue, 1, 0, 0, Rules.Shipped.ArenaAt(0)));
        }).Advance(4);
        var textes = HomeCombatPot.instance!.Baguettes.Children.OfType<Label>().ToList();
        List<string> vus = [Vu()];

        Stage.Click("fermer", thenWait: 0);
        // Looks at the counter after each of 150 frames and notes changes, so a skipped or
        // repeated step would alter the string.
        for (var image = 0; image < 150; image++, Stage.Step())
            if (Vu() != vus[^1]) vus.Add(Vu());

        Assert.Equal(attendu, string.Join(' ', vus));
        Stage.Advance(2);
        Assert.Equal($"{Serveur.Read(joueur => joueur.Wands) - plafond}", Vu());

        // The order of the tests matters. The second label, when scaled up, overrides the count,
        // and a text of "1" is taken for the loss before it can be parsed as a number of wands.
        string Vu() => textes[1].Scale.X > 0 ? "full" : textes[0].Text == "1" ? "lost" : $"{int.Parse(textes[0].Text, null) - plafond}";
    }

    [Fact]
    public void A_pot_bought_from_a_far_page_leaves_the_bench_ready_for_the_next()
    {
        // The purchase starts on the island, so the battle page is out of sight while the pot
        // opens. On return its counter must show 15, and the next pot must be orderable, which
        // takes 3 wands.
        Entrer(AbsPageHomeSprite.Ile, SampleHome.WithPot(TypePot.GOLDEN_POT, readyIn: 9000));
        SampleRewards.EndMatch(Outcome.Won, potGrowing: true);
        Ouvrir(GestionFichePertePartie.AfficherFichePertePartie).Advance(1).Click("jackpot");
        for (var tapes = 0; tapes < 300 && AnimationOuverturePot.EnCours; tapes++) CliquerACote();
        Stage.Advance(4);

        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Combat);
        Assert.Contains("15", Stage.Advance(4).ReadTexts(HomeCombatPot.instance!.Baguettes));

        Stage.Click("action-du-pot", thenWait: 2);
        Assert.Contains("12", Stage.ReadTexts(HomeCombatPot.instance.Baguettes));
    }

    [Theory]
    [InlineData("bonus")]
    [InlineData("ouvrir")]
    [InlineData("jackpot")]
    public void Without_the_gems_it_leads_to_the_shop_and_the_offer_stands(string choix)
    {
        Proposer(Outcome.Won, potEnCours: true);
        // Less than the bonus alone, the cheapest of the three at 5. It is set on the client
        // without touching the server.
        ModelJoueur.gem = 4;

        Stage.Click(choix, thenWait: 1);

        Assert.Equal((AbsPageHomeSprite.Boutique, false), (MenuViewSprite.PageActu, GestionFichePertePartie.isOpened));
        Assert.Equal(RecompenseStatus.A_VALIDER, ModelRecompenseEnAttente.status);
    }

    [Fact]
    public void After_a_victory_the_sheet_waits_for_the_gains_and_sells_nothing_to_a_finger_that_wants_to_play()
    {
        RevenirVainqueur();
        // Kept as a point because the sheet later lays its bonus button over the same spot.
        var jouer = Stage.FindVisible("jouer").Centre;
        var gemmes = ModelJoueur.gem;
        Assert.False(GestionFichePertePartie.isOpened);

        for (var tapes = 0; tapes < 8; tapes++) Stage.Click(jouer.X, jouer.Y).Advance(0.1f);
        // The finger stays down while the gains fly, and the sheet must not open under it.
        Stage.Press();
        for (var images = 0; images < 300 && Stage.Root.AllBelow<FXGainXP>().Any(); images++) Stage.Step();
        Assert.False(GestionFichePertePartie.isOpened);

        // Let go in the frame in which the sheet comes.
        Stage.Release();
        Assert.Equal((true, false), (GestionFichePertePartie.isOpened, ViewManager.PartieEnCours));
        // Twenty taps in quick succession buy nothing and close nothing. After a rest of half a
        // second, one tap on the same spot buys the bonus for 5 gems.
        for (var tapes = 0; tapes < 20; tapes++) Stage.Click(jouer.X, jouer.Y).Advance(0.1f);
        Assert.Equal((true, gemmes), (GestionFichePertePartie.isOpened, ModelJoueur.gem));

        Stage.Advance(0.5f).Click(jouer.X, jouer.Y).Advance(1);
        Assert.Equal((false, gemmes - 5), (GestionFichePertePartie.isOpened, ModelJoueur.gem));
        EstReglee();
    }

    [Theory]
    [InlineData("page-cartes")]
    [InlineData("page-boutique page-combat")]
    [InlineData("amis fermer")]
    [InlineData("profil fermer")]
    public void Whoever_turns_away_while_the_gains_fly_is_asked_about_the_wands_once(string clics)
    {
        // After 0.6 seconds the gains are still on their way. Each word in the argument is then
        // clicked in turn, before the sheet has come.
        RevenirVainqueur().Advance(0.6f);
        foreach (var clic in clics.Split(' ')) Stage.Click(clic);
        Stage.Advance(3.5f);
        Assert.Equal((true, 1), (GestionFichePertePartie.isOpened, Abs_Fiche.NbPopUps));

        // Leaving the page and coming back must not raise the question a second time.
        Stage.Click("fermer", thenWait: 1).Click("page-ile").Click("page-combat", thenWait: 2);
        EstReglee();

        Stage.Click("jouer");
        Assert.True(ViewManager.PartieEnCours);
    }

    // Without the free pot, which Play would have them open first.
    private Stage RevenirVainqueur() => Entrer(joueur: SampleHome.WithPot(TypePot.NONE) + (joueur => RewardsService.Grant(
        joueur, MatchNumbers.Of(Rules.Shipped).Reward(Outcome.Won, 3, joueur.Cups, joueur.Cups, Rules.Shipped.ArenaAt(joueur.Cups)))));

    private void Proposer(Outcome issue, bool potEnCours)
    {
        Entrer();
        SampleRewards.EndMatch(issue, potEnCours);
        Ouvrir(GestionFichePertePartie.AfficherFichePertePartie).Advance(1);
    }

    /// <summary>
    /// A settled reward is not enough: a sheet still counted as open or a closed raycaster would
    /// leave the home without response.
    /// </summary>
    private static void EstReglee()
    {
        Assert.Equal(RecompenseStatus.NONE, ModelRecompenseEnAttente.status);
        Assert.Equal((0, true), (Abs_Fiche.NbPopUps, MyClickRaycaster.Ouvert));
    }
}
