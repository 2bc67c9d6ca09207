using Pellomar.Gallery;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Server;

namespace Pellomar.Tests.Game;

public sealed class ApresMatchTests : AlAccueil
{
    [Theory]
    [InlineData(Outcome.Won, "fermer", 9, 320)]
    [InlineData(Outcome.Won, "bonus", 15, 315)]
    [InlineData(Outcome.Lost, "fermer", 5, 320)]
    [InlineData(Outcome.Forfeit, "bonus", 9, 317)]
    public void The_bonus_is_taken_or_left_and_the_sheet_does_not_come_back(Outcome issue, string choix, int baguettes, int gemmes)
    {
        Proposer(issue, potEnCours: false);
        CliquerACote();
        Assert.True(GestionFichePertePartie.isOpened);

        Stage.Cliquer(choix, puisAttendre: 1);

        Assert.Equal((baguettes, gemmes), (ModelJoueur.magic_point_affichage, ModelJoueur.gem));
        EstReglee();
    }

    [Theory]
    [InlineData("ouvrir", 9, 320 - 16)]
    [InlineData("jackpot", 15, 320 - 19)]
    public void The_growing_pot_is_opened_alone_or_with_the_bonus(string choix, int baguettes, int gemmes)
    {
        Proposer(Outcome.Won, potEnCours: true);

        Stage.Cliquer(choix);
        Assert.True(AnimationOuverturePot.EnCours);
        for (var tapes = 0; tapes < 300 && AnimationOuverturePot.EnCours; tapes++) CliquerACote();
        Stage.Advance(1);

        Assert.Equal((baguettes, gemmes, EtatPot.COMMANDABLE), (ModelJoueur.magic_point, ModelJoueur.gem, ModelPots.GetEtatPot()));
        EstReglee();
    }

    [Fact]
    public void A_refused_pot_leaves_the_sheet_alive()
    {
        Proposer(Outcome.Won, potEnCours: true);
        Serveur.Change(joueur => joueur.Part<PotShelf>().Growing = TypePot.NONE);

        Stage.Cliquer("ouvrir");
        Assert.True(GestionFichePertePartie.isOpened);

        Stage.Cliquer("fermer", puisAttendre: 1);
        EstReglee();
    }

    [Theory]
    [InlineData("bonus")]
    [InlineData("ouvrir")]
    [InlineData("jackpot")]
    public void Without_the_gems_it_leads_to_the_shop_and_the_offer_stands(string choix)
    {
        Proposer(Outcome.Won, potEnCours: true);
        ModelJoueur.gem = 4;

        Stage.Cliquer(choix, puisAttendre: 1);

        Assert.Equal((AbsPageHomeSprite.Boutique, false), (MenuViewSprite.PageActu, GestionFichePertePartie.isOpened));
        Assert.Equal(RecompenseStatus.A_VALIDER, ModelRecompenseEnAttente.status);
    }

    private void Proposer(Outcome issue, bool potEnCours)
    {
        Entrer();
        Recoltes.FinirUnMatch(issue, potEnCours);
        Ouvrir(GestionFichePertePartie.AfficherFichePertePartie);
    }

    private static void EstReglee()
    {
        Assert.Equal(RecompenseStatus.NONE, ModelRecompenseEnAttente.status);
        Assert.Equal((0, true), (Abs_Fiche.NbPopUps, MyClickRaycaster.Ouvert));
    }
}
