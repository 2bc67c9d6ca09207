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
        var gain = vie - ParamsJeu.GetModelTourByNum(BlocDeTour.Base, ModelJoueur.niveau - 1).pv;
        HomeHeader.BloqueBarreXPUpgrade(ModelJoueur.niveau - 1);
        AffichageLevelUp.AfficheLevelUp();
        Stage.Advance(2).Cliquer(Textes.Fermer, puisAttendre: 4);

        Assert.Equal((false, 0), (MyClickRaycaster.Ouvert, HomeHeader.BloqueXpUpgrade));
        Assert.Contains($"{vie}", Stage.Lire());
        Assert.Contains($"+{gain}", Stage.Lire());

        Stage.Cliquer(Textes.Fermer);
        Assert.Equal((true, false), (MyClickRaycaster.Ouvert, HomeNavigation.CantCLickonItem));

        Ouvrir(AffichageLevelUp.AfficheLevelActuel);
        Assert.Contains($"{vie}", Stage.Lire());
        Assert.DoesNotContain($"+{gain}", Stage.Lire());
    }

    [Theory]
    [InlineData(4850, true)]
    [InlineData(4050, false)]
    public void A_seasons_end_counts_the_cups_down_opens_its_pot_if_any_and_is_forgotten(int coupes, bool avecPot)
    {
        Recoltes.FinirLaSaison(coupes);
        Ouvrir(FicheResultatSaison.AfficherFicheResultatSaison).Advance(0.6f);
        Assert.Contains($"{coupes}", Stage.Lire(FicheResultatSaison.instance!.parentFiche));

        Stage.Advance(4);
        Assert.Contains("4000", Stage.Lire(FicheResultatSaison.instance.parentFiche));

        Stage.Cliquer(avecPot ? Textes.SaisonRecolter : Textes.SaisonContinuer, puisAttendre: 1);
        Assert.Equal(avecPot, AnimationOuverturePot.EnCours);
        for (var tapes = 0; tapes < 300 && AnimationOuverturePot.EnCours; tapes++) CliquerACote();

        Assert.False(ModelRecompenseChampionatEnAttente.status);
        Assert.Equal((0, true, false), (Abs_Fiche.NbPopUps, MyClickRaycaster.Ouvert, MenuViewSprite.AnimeOuverturePot.Active));
    }

    [Fact]
    public void A_seasons_pot_that_is_not_collected_waits()
    {
        Recoltes.FinirLaSaison(4850);
        Ouvrir(FicheResultatSaison.AfficherFicheResultatSaison).Cliquer("fermer");
        Serveur.Refresh();

        Assert.Equal((false, 2), (FicheResultatSaison.isOpened, ModelRecompenseChampionatEnAttente.palier_pot));
    }

    [Theory]
    [InlineData(4780, 70, 0, 4000)]
    [InlineData(4850, 0, -40, 3960)]
    [InlineData(4850, 0, 20, 4020)]
    public void A_seasons_end_is_shown_whatever_the_cups_and_the_road_says_no_more_of_its_tiers(
        int coupes, int montee, int dernierMatch, int apres)
    {
        Serveur.Change(joueur => joueur.Cups = coupes);
        Serveur.Refresh();
        ModelJoueur.AnimePassageAreneOK();
        if (montee != 0) FinirUnMatch(montee);
        Serveur.Clock.Advance(TimeSpan.FromSeconds(ModelPrincipal.GetTempsRestantTo(ModelJoueur.fin_chamionnat) + 1));
        if (dernierMatch != 0) FinirUnMatch(dernierMatch);

        Revenir();
        Assert.Equal((true, apres, ""), (FicheResultatSaison.isOpened, ModelJoueur.coupe, Annonce()));

        Stage.Cliquer("fermer", puisAttendre: 1);
        ModelRecompenseChampionatEnAttente.RecompenseOK();
        FinirUnMatch(20);
        Revenir();
        Assert.Equal((false, ""), (FicheResultatSaison.isOpened, Annonce()));

        string Annonce() => string.Concat(Stage.Lire().Where(texte => texte == Textes.ArenePerdue || texte == Textes.NouvelleArene));
    }

    [Fact]
    public void A_seasons_pot_whose_flowers_are_spent_leaves_no_debt_in_the_purse()
    {
        Recoltes.FinirLaSaison(4850);
        Serveur.Change(joueur => joueur.Flowers = 7);
        Revenir();

        Stage.Advance(4).Cliquer(Textes.SaisonRecolter, puisAttendre: 1);

        Assert.DoesNotContain(Stage.Lire(HomeHeader.instance!.Owner), texte => texte.StartsWith('-'));
    }

    [Fact]
    public void A_level_whose_feast_a_match_has_cut_short_is_the_headers_at_the_next_visit()
    {
        Serveur.Change(joueur => joueur.Xp = Rules.Shipped.Levels[joueur.Level].Xp);
        Serveur.Refresh();
        Assert.DoesNotContain($"{ModelJoueur.niveau}", Stage.Lire(HomeHeader.instance!.GetIcoXP));

        Revenir();
        Serveur.Refresh();
        GameController.UpdateView();

        Assert.Contains($"{ModelJoueur.niveau}", Stage.Lire(HomeHeader.instance!.GetIcoXP));
    }

    /// <summary>As a match for cups ends: it is paid before anything is told.</summary>
    private void FinirUnMatch(int coupes) => Serveur.Core.Transact(work =>
    {
        var joueur = work.Players[ModelJoueur.IDJoueur];
        foreach (var feature in work.Core.Features) feature.CatchUp(joueur, work);
        RewardsService.Grant(joueur, new(coupes > 0 ? Outcome.Won : Outcome.Lost, coupes));
    });

    /// <summary>As from a match: the player's state is fetched, and the home is a new one.</summary>
    private void Revenir()
    {
        Serveur.Refresh();
        Stage.Scenes.Load(ScenesDuJeu.Accueil);
        Stage.Advance(1.5f);
    }
}
