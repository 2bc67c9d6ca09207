/*
 * Covers two celebrations on the home, the level-up and the end of a season, and what remains when
 * they are closed, put off or cut short. Some tests open the sheet themselves after SampleRewards
 * has prepared it. Others change the player on the server and call Revenir, which fetches the
 * state and loads a new home, so that the home decides what to show. FinirUnMatch pays a match on
 * the server only, and needs Revenir before the client knows of it.
 */
using Pellomar.Gallery;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Home.Battle;

public sealed class NiveauEtSaisonTests : AlAccueil
{
    public NiveauEtSaisonTests() => Entrer();

    [Fact]
    public void A_new_level_counts_the_towers_up_and_holds_the_home_until_it_is_closed()
    {
        var vie = ParamsJeu.GetModelTourByNum(BlocDeTour.Base, ModelJoueur.niveau).pv;
        // The gain is the difference between the base tower's points at this level and at the one
        // before, so the test holds whatever the tables say.
        var gain = vie - ParamsJeu.GetModelTourByNum(BlocDeTour.Base, ModelJoueur.niveau - 1).pv;
        // Puts the header back at the former level, as before the rise. The first close must bring
        // this block to 0 while clicks stay shut; the second close opens them.
        HomeHeader.BloqueBarreXPUpgrade(ModelJoueur.niveau - 1);
        AffichageLevelUp.AfficheLevelUp();
        Stage.Advance(2).Click(Textes.Fermer, thenWait: 4);

        Assert.Equal((false, 0), (MyClickRaycaster.Ouvert, HomeHeader.BloqueXpUpgrade));
        Assert.Contains($"{vie}", Stage.ReadTexts());
        Assert.Contains($"+{gain}", Stage.ReadTexts());

        Stage.Click(Textes.Fermer);
        Assert.Equal((true, false), (MyClickRaycaster.Ouvert, HomeNavigation.CantCLickonItem));

        // The same sheet for the current level shows the points without a gain, since nothing has
        // risen.
        Ouvrir(AffichageLevelUp.AfficheLevelActuel);
        Assert.Contains($"{vie}", Stage.ReadTexts());
        Assert.DoesNotContain($"+{gain}", Stage.ReadTexts());
    }

    /// <summary>
    /// Both fall to 4000 cups, but 4850 has earned a pot and 4050 has not, which decides the
    /// caption of the button.
    /// </summary>
    [Theory]
    [InlineData(4850, true)]
    [InlineData(4050, false)]
    public void A_seasons_end_counts_the_cups_down_opens_its_pot_if_any_and_is_forgotten(int coupes, bool avecPot)
    {
        SampleRewards.EndSeason(coupes);
        Ouvrir(FicheResultatSaison.AfficherFicheResultatSaison).Advance(0.6f);
        Assert.Contains($"{coupes}", Stage.ReadTexts(FicheResultatSaison.instance!.parentFiche));

        Stage.Advance(4);
        Assert.Contains("4000", Stage.ReadTexts(FicheResultatSaison.instance.parentFiche));

        Stage.Click(avecPot ? Textes.SaisonRecolter : Textes.SaisonContinuer, thenWait: 1);
        Assert.Equal(avecPot, AnimationOuverturePot.EnCours);
        for (var tapes = 0; tapes < 300 && AnimationOuverturePot.EnCours; tapes++) CliquerACote();

        Assert.False(ModelRecompenseChampionatEnAttente.status);
        Assert.Equal((0, true, false), (Abs_Fiche.NbPopUps, MyClickRaycaster.Ouvert, MenuViewSprite.AnimeOuverturePot.Active));
    }

    [Fact]
    public void A_seasons_pot_that_is_not_collected_waits()
    {
        SampleRewards.EndSeason(4850);
        Ouvrir(FicheResultatSaison.AfficherFicheResultatSaison).Click("fermer");
        // Fetches the state again to show that closing the sheet did not collect the pot: it is
        // still reported at tier 2.
        Serveur.Refresh();

        Assert.Equal((false, 2), (FicheResultatSaison.isOpened, ModelRecompenseChampionatEnAttente.palier_pot));
    }

    /// <summary>
    /// The second number is won before the season ends, the third after it. 4780 + 70 and 4850 both
    /// fall to 4000; a later loss of 40 then gives 3960, not 4810.
    /// </summary>
    [Theory]
    [InlineData(4780, 70, 0, 4000)]
    [InlineData(4850, 0, -40, 3960)]
    [InlineData(4850, 0, 20, 4020)]
    public void A_seasons_end_is_shown_whatever_the_cups_and_the_road_says_no_more_of_its_tiers(
        int coupes, int montee, int dernierMatch, int apres)
    {
        Serveur.Change(joueur => joueur.Cups = coupes);
        Serveur.Refresh();
        // Marks the arena changes so far as seen, so that the later check for announcements
        // concerns the season alone.
        ModelJoueur.AnimePassageAreneOK();
        if (montee != 0) FinirUnMatch(montee);
        // One second past the end, so that the next match already belongs to the new season.
        Serveur.Clock.Advance(TimeSpan.FromSeconds(ModelPrincipal.GetTempsRestantTo(ModelJoueur.fin_chamionnat) + 1));
        if (dernierMatch != 0) FinirUnMatch(dernierMatch);

        Revenir();
        Assert.Equal((true, apres, ""), (FicheResultatSaison.isOpened, ModelJoueur.coupe, Annonce()));

        Stage.Click("fermer", thenWait: 1);
        // Settles the season. The next return, with 20 cups more, must bring neither the sheet nor
        // word of an arena.
        ModelRecompenseChampionatEnAttente.RecompenseOK();
        FinirUnMatch(20);
        Revenir();
        Assert.Equal((false, ""), (FicheResultatSaison.isOpened, Annonce()));

        // Joins whichever arena announcements are on screen; an empty string means none.
        string Annonce() => string.Concat(Stage.ReadTexts().Where(texte => texte == Textes.ArenePerdue || texte == Textes.NouvelleArene));
    }

    [Fact]
    public void A_seasons_pot_whose_flowers_are_spent_leaves_no_debt_in_the_purse()
    {
        SampleRewards.EndSeason(4850);
        // The season's flowers are already paid, and 7 are left. A header that took the pot's
        // flowers off that sum to count them up again could start below zero, hence the search for
        // a minus sign.
        Serveur.Change(joueur => joueur.Flowers = 7);
        Revenir();

        Stage.Advance(4).Click(Textes.SaisonRecolter, thenWait: 1);

        Assert.DoesNotContain(Stage.ReadTexts(HomeHeader.instance!.Owner), texte => texte.StartsWith('-'));
    }

    [Fact]
    public void A_level_whose_feast_a_match_has_cut_short_is_the_headers_at_the_next_visit()
    {
        // Levels is indexed by the current level, which yields the experience at which the next
        // one begins. The open header must not show the new level yet, as its feast is still to
        // come.
        Serveur.Change(joueur => joueur.Xp = Rules.Shipped.Levels[joueur.Level].Xp);
        Serveur.Refresh();
        Assert.DoesNotContain($"{ModelJoueur.niveau}", Stage.ReadTexts(HomeHeader.instance!.GetIcoXP));

        Revenir();
        Serveur.Refresh();
        GameController.UpdateView();

        Assert.Contains($"{ModelJoueur.niveau}", Stage.ReadTexts(HomeHeader.instance!.GetIcoXP));
    }

    /// <summary>As a match for cups ends: it is paid before anything is told.</summary>
    private void FinirUnMatch(int coupes) => Serveur.Core.Transact(work =>
    {
        var joueur = work.Players[ModelJoueur.IDJoueur];
        // Lets the features catch up before the reward is paid. A season that has run out is thus
        // closed first, and the cups of this match count from the lowered total.
        foreach (var feature in work.Core.Features) feature.CatchUp(joueur, work);
        RewardsService.Grant(joueur, new(coupes > 0 ? Outcome.Won : Outcome.Lost, coupes));
    });

    /// <summary>As from a match: the player's state is fetched, and the home is a new one.</summary>
    private void Revenir()
    {
        // Fetched before the scene loads, so that the new home is built from the new state.
        Serveur.Refresh();
        Stage.Scenes.Load(ScenesDuJeu.Accueil);
        Stage.Advance(1.5f);
    }
}
