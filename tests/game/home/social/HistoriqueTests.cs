/*
 * Checks the list of past matches: its order, sharing, replays, the opponent's profile and the
 * details sheet. Matches are played through Company in the avant step of Entrer, and the tests
 * then open the list from the home or fetch the history with GetHistoriqueParties. Results are
 * read from the texts on the Stage and from the static ModelHistoriqueParties, where index 0 holds
 * the match that a test looks at.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;

namespace Pellomar.Tests.Game.Home.Social;

public sealed class HistoriqueTests : ParmiLesAutres
{
    [Fact]
    public void The_latest_match_stays_first_and_can_be_shared_once()
    {
        Entrer(avant: () =>
        {
            Company.LivelyClan();
            Company.Played(ModelJoueur.IDJoueur, null, hostStars: 0, guestStars: 1, ago: 5000);
            Company.Played(ModelJoueur.IDJoueur, null, hostStars: 3, guestStars: 2);
        }).Click("historique", thenWait: 1);
        // The list is closed and opened again, so the order must also hold when the sheet is
        // filled a second time.
        Fermer().Click("historique", thenWait: 1);
        var dernier = GestionFicheHisto.instance!.parentFiche.AllBelow<ItemHisto>().First();
        Assert.Contains("3 - 2", Stage.ReadTexts(dernier));

        Stage.Click(dernier.AllBelow<Bouton>().Single(bouton => bouton.Texte == Textes.Partager));

        Assert.Contains(Textes.PartiePartagee, Stage.ReadTexts());
        // Only the texts of this row are read, because other rows may still offer the button.
        Assert.DoesNotContain(Textes.Partager, Stage.ReadTexts(dernier));
    }

    [Fact]
    public void A_replay_that_was_not_kept_says_so_and_a_bots_profile_opens()
    {
        Entrer(avant: () => Company.Played(ModelJoueur.IDJoueur, null, hostStars: 1, guestStars: 0)).Click("historique", thenWait: 1);
        Stage.Click(Textes.Regarder);
        Assert.Contains(Textes.PartieNonGardee, Stage.ReadTexts());

        // The name is taken from the model because it is both the text to click and the title to
        // expect.
        var bot = ModelHistoriqueParties.historique[0].adversaire!.nom_joueur;
        Stage.Click(bot, thenWait: 5);

        Assert.Equal(bot, GestionFicheJoueur.instance!.Titre);
        Stage.FindVisible(Textes.SesFruits);
    }

    [Theory]
    [InlineData(false, "Match result")]
    [InlineData(true, "Duel under way")]
    public void A_duel_that_still_runs_has_no_result(bool enCours, string titre)
    {
        Entrer(avant: () => Company.Played(ModelJoueur.IDJoueur, Company.Person("Léa").Id, 1, 0, isDuel: true));
        // The sheet is shown from the callback, since it needs historique[0], which is there once
        // the history has been fetched.
        Ouvrir(() => MenuViewSprite.GetHistoriqueParties(
            () => GestionFicheInfosCombat.AfficherFicheInfosCombat(ModelHistoriqueParties.historique[0], enCours)));

        Stage.FindVisible(titre);
        // One assertion serves both rows: the score must be there when enCours is false and absent
        // when it is true.
        Assert.Equal(!enCours, Stage.ReadTexts().Contains("1 - 0"));
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 20)]
    public void The_details_of_a_friendly_match_hide_the_levels(bool amical, int niveaux)
    {
        Entrer(avant: () => Company.Played(ModelJoueur.IDJoueur, Company.Person("Léa").Id, 1, 0, isDuel: amical));
        Ouvrir(() => MenuViewSprite.GetHistoriqueParties(
            () => GestionFicheInfosCombat.AfficherFicheInfosCombat(ModelHistoriqueParties.historique[0])));

        // The count is limited to the element "match", so a level written elsewhere on the screen
        // does not disturb the expected 0 or 20.
        Assert.Equal(niveaux, Stage.ReadTexts(Stage.FindVisible("match")).Count(texte => texte.StartsWith("Lvl", StringComparison.Ordinal)));
    }
}
