/*
 * Checks how the rankings and the sheets opened from them stack up and return. Tests click their
 * way down from the rankings to a clan, a player or a card, then close the sheets and compare what
 * is left. Montre names the open sheets in one string, so an exact match also proves that no other
 * of the four is open. The last test needs no navigation: it fills a single row and looks at its
 * background.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Home.Social;

public sealed class ClassementTests : ParmiLesAutres
{
    [Fact]
    public void Rankings_clan_member_and_card_are_closed_one_by_one_and_each_sheet_returns()
    {
        Entrer().Click("classement", thenWait: 1).Click(Textes.ClassementClans);
        CliquerSurLePremier<ItemClassement>(GestionFicheClassement.instance!);
        CliquerSurLePremier<Item_Joueur>(GestionFicheClub.instance!);
        CliquerSurLePremier<FaceDeCarte>(GestionFicheJoueur.instance!);
        Assert.Equal("carte", Montre());

        // Four closings undo four openings in reverse order; the empty string stands for nothing
        // left open.
        foreach (var suivante in (string[])["joueur", "clan", "classement", ""])
        {
            Fermer();
            Assert.Equal(suivante, Montre());
        }

        AssertRienNEstOuvert();
        // A sheet left behind unseen would catch this click, so opening the history proves that
        // the home takes input again.
        Stage.Click("historique");
        Assert.True(GestionFicheHisto.isOpened);
    }

    [Fact]
    public void The_rankings_come_back_where_they_were_after_a_detour_through_a_profile_and_its_clan()
    {
        Entrer().Click("classement", thenWait: 1);
        Stage.TurnWheel(Stage.FindVisible("defilement"), 3).Advance(1);
        // ToList keeps the texts read now; the comparison after the detour needs the rows as they
        // were after scrolling.
        var avant = Stage.ReadTexts(Stage.FindVisible("defilement")).ToList();
        var questions = Serveur.Line.Count(Service.Rankings);

        // Skips the first four because the list has been scrolled, and wants a player with a clan,
        // as the next click needs the button that leads to it.
        Stage.Click(ModelClassement.ClassementJoueurMondial.Elements.Skip(4).First(j => j.no_club > 0).nom_joueur, thenWait: 1);
        Stage.Click(Textes.VoirLeClan, thenWait: 1);
        Assert.Equal("clan", Montre());
        Fermer();

        Assert.Equal(avant, Stage.ReadTexts(Stage.FindVisible("defilement")));
        // Coming back must use the rankings already loaded, without asking the server again.
        Assert.Equal(questions, Serveur.Line.Count(Service.Rankings));
        Fermer();
        AssertRienNEstOuvert();
    }

    /// <summary>
    /// The row carries the player's own identifier in all three cases. First place wins over the
    /// player's colour, and the ia flag takes that colour away even when the identifier is the
    /// same.
    /// </summary>
    [Theory]
    [InlineData(0, false, Cadres.LigneOr)]
    [InlineData(1, false, Cadres.LigneMoi)]
    [InlineData(1, true, Cadres.LigneCreme)]
    public void The_players_own_rank_is_blue_unless_it_is_the_first_or_a_bot_has_the_same_number(int rang, bool ia, string fond)
    {
        Entrer().Click("classement");
        var ligne = new ItemClassement(GestionFicheClassement.instance!);

        ligne.MajItem(rang, new ElementClassement(ModelJoueur.IDJoueur, "Margaux", 700, 0, "", 0, 0, ia));

        Assert.Equal(fond, ligne.Source);
    }

    private static string Montre() => string.Concat(
        GestionFicheClassement.isOpened ? "classement" : "",
        GestionFicheClub.isOpened ? "clan" : "",
        GestionFicheJoueur.isOpened ? "joueur" : "",
        FicheInfosFruit.HasInfos ? "carte" : "");
}
