using Pellomar.Gallery;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Tests.Game;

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
}
