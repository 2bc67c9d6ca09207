/*
 * Covers a clan's sheet from both sides: getting in by button, request or link, and getting out by
 * leaving, being removed or finding the clan gone. Tests of the sheet alone hand Consulter a
 * result filled in by hand; the others found a real clan in the avant step of Entrer and let
 * Company's clients act as its members. Actions of those clients reach the game only once
 * Stage.Advance has run. Most checks end on what remains open and on whether input is accepted
 * again.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Home.Social;

public sealed class FicheDuClanTests : ParmiLesAutres
{
    /// <summary>
    /// The limit is 50 members: at 49 there is room, at 50 there is none. Ferme still offers a
    /// button, for a request, while Prive offers none even with 3 members.
    /// </summary>
    [Theory]
    [InlineData(TypeDeClub.Ouvert, 49, true)]
    [InlineData(TypeDeClub.Ouvert, 50, false)]
    [InlineData(TypeDeClub.Ferme, 49, true)]
    [InlineData(TypeDeClub.Prive, 3, false)]
    public void A_full_or_private_clan_offers_no_way_in(TypeDeClub type, int membres, bool offre)
    {
        Entrer();
        Ouvrir(() => GestionFicheClub.Consulter(new() { no_club = 7, HasInfos = true, type = type, nombre_de_membre = membres }));

        // Any active button below parentFiche counts as a way in.
        Assert.Equal(offre, GestionFicheClub.instance!.parentFiche.AllBelow<Bouton>().Any(bouton => bouton.ActiveInTree));
    }

    [Theory]
    [InlineData(Charter.Open, "Join", true)]
    [InlineData(Charter.OnRequest, "Ask to join", false)]
    public void Input_comes_back_after_knocking_at_a_clan(string porte, string bouton, bool admis)
    {
        // Filled in by the avant step, which runs within Entrer, so the number is known by the
        // time the sheet is opened.
        var clan = 0;
        Entrer(AbsPageHomeSprite.Clan, avant: () =>
        {
            clan = Company.Person("Léa").Found("La Serre", porte);
            Company.Connect();
        });
        Ouvrir(() => GestionFicheClub.Consulter(new() { no_club = clan })).Click(bouton, thenWait: 2);

        Assert.Equal(admis, ModelJoueur.no_clan == clan);
        // An admitted player sees the sheet close, while one who only asked stays on it.
        Assert.Equal(!admis, GestionFicheClub.isOpened);
        Assert.True(MyClickRaycaster.Ouvert);
    }

    /// <summary>
    /// The French texts have a non-breaking space before the colon; an ordinary space would not
    /// match and could let the line break there.
    /// </summary>
    [Theory]
    [InlineData("en", TypeDeClub.Ouvert, "Join: from 2400 cups")]
    [InlineData("en", TypeDeClub.Ferme, "Ask to join: from 2400 cups")]
    [InlineData("fr", TypeDeClub.Ouvert, "Rejoindre\u00a0: dès 2400 coupes")]
    [InlineData("fr", TypeDeClub.Ferme, "Demander\u00a0: dès 2400 coupes")]
    public void A_clan_that_wants_more_cups_says_how_many_on_one_line(string langue, TypeDeClub type, string bouton)
    {
        Entrer(joueur: lui => lui.Language = langue);
        Ouvrir(() => GestionFicheClub.Consulter(new() { no_club = 7, HasInfos = true, type = type, coupe_min = 2400 }));

        Assert.Equal(1, ((Label)Stage.FindVisible(bouton)).LineCount);
    }

    [Fact]
    public void A_player_let_in_while_looking_at_the_clan_appears_among_its_members()
    {
        var clan = 0;
        var chef = Company.Person("Léa").Connect();
        Entrer(AbsPageHomeSprite.Clan, avant: () =>
        {
            clan = chef.Found("La Serre", Charter.OnRequest);
            Company.Connect();
        });
        Ouvrir(() => GestionFicheClub.Consulter(new() { no_club = clan })).Click("Ask to join", thenWait: 1);

        // The request is the last item the chief has received, so the click and its one second of
        // waiting must come first, or LastItem would point to something else.
        chef.Act(ClanEvents.Admit, ("ID_chat_event", chef.LastItem()));
        Stage.Advance(3);

        var fiche = Stage.ReadTexts(GestionFicheClub.instance!.parentFiche);
        Assert.Contains("Margaux", fiche);
        // Two members: the founder and the player just admitted. The sheet was opened before that,
        // so it must have been refreshed in place.
        Assert.Contains("2/50", fiche);
        Assert.DoesNotContain("Ask to join", Stage.ReadTexts());
    }

    [Theory]
    [InlineData(Charter.Open, true)]
    [InlineData(Charter.ByInvitation, false)]
    public void A_clans_link_opens_an_open_clan_and_is_a_request_to_any_other(string porte, bool admis)
    {
        var hote = "";
        Entrer(AbsPageHomeSprite.Clan, avant: () =>
        {
            var lea = Company.Person("Léa");
            lea.Found("La Serre", porte);
            // The link names a member by public identifier, not the clan by number.
            hote = lea.Read(elle => elle.PublicId);
            Company.Connect();
        });

        ComportementLogin.OnDeepLinkReceived($"pellomar://club_request?ami={hote}");
        Stage.Advance(1).FindVisible(admis ? Textes.BienvenueAuClan.Avec("nom_club", "La Serre") : Textes.RejoindreDemandeEnvoyee);

        // The or belongs to the pattern, so either clan state counts as being in the clan.
        Assert.Equal(admis, HomeClanSprite.instance!.etatActuel is EtatHomeDeClan.Clan or EtatHomeDeClan.ClanWeekEnd);
    }

    [Fact]
    public void Leaving_asks_first_and_leaves_no_sheet_behind()
    {
        Entrer(AbsPageHomeSprite.Clan, avant: () => Company.LivelyClan());
        Ouvrir(() => GestionFicheClub.Consulter(ModelInfoClub.ToResultatRechercheClub())).Click(Textes.QuitterClan, thenWait: 1);
        // Closes only the question; the clan's sheet below it must still be open and the player
        // still a member.
        Fermer();
        Assert.True(GestionFicheClub.isOpened);

        Stage.Click(Textes.QuitterClan, thenWait: 1).Click(Textes.QuitterClanOui, thenWait: 2);

        Assert.True(ModelJoueur.no_clan <= 0);
        Assert.False(GestionFicheClub.isOpened);
        AssertRienNEstOuvert();
    }

    [Fact]
    public void Leaving_says_which_cards_are_lost_and_the_last_member_that_the_clan_is()
    {
        TestClient[] clan = [];
        Entrer(AbsPageHomeSprite.Clan, avant: () => clan = Company.LivelyClan(Rank.President));
        Assert.Equal(Textes.QuitterClanTexte, Question());

        var carte = Serveur.Read(moi => moi.Cards.First(card => Rules.Shipped.Card(card.Id)!.Rarity == TypeCarte.COMMON).Id.Number);
        // An open card request changes the question, which must now contain 7h.
        ActionsClub.DemanderCarte(null, carte, isChampi: false);
        Stage.Advance(1);
        Assert.Contains("7h", Question(), StringComparison.Ordinal);

        foreach (var membre in clan) membre.Act(ClanEvents.Leave);
        Stage.Advance(1);
        // Once the other members have left, the warning comes at the end of the text, so whatever
        // precedes it is not compared.
        Assert.EndsWith(Textes.QuitterClanDernier, Question(), StringComparison.Ordinal);

        // Opens the sheet and asks to leave, keeps the first text of the dialogue, then closes
        // twice, once for the dialogue and once for the sheet, so that it can be called again.
        string Question()
        {
            Ouvrir(() => GestionFicheClub.Consulter(ModelInfoClub.ToResultatRechercheClub())).Click(Textes.QuitterClan, thenWait: 1);
            var texte = Stage.ReadTexts(GestionFicheDialogue.instance!.parentFiche).First();
            Fermer();
            Fermer();
            return texte;
        }
    }

    /// <summary>
    /// The removal arrives either while only the sheet is open or while the question is on screen.
    /// In the second case the player still says yes to leaving a clan that he is no longer in.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_player_removed_while_leaving_meets_no_error(bool pendantLaQuestion)
    {
        TestClient[] clan = [];
        Entrer(AbsPageHomeSprite.Clan, avant: () => clan = Company.LivelyClan(Rank.Member));
        Ouvrir(() => GestionFicheClub.Consulter(ModelInfoClub.ToResultatRechercheClub()));
        if (pendantLaQuestion) Stage.Click(Textes.QuitterClan, thenWait: 1);

        clan[0].Act(ClanEvents.Expel, ("no_exclu", ModelJoueur.IDJoueur));
        Stage.Advance(1);
        if (pendantLaQuestion) Stage.Click(Textes.QuitterClanOui, thenWait: 1);

        Assert.Null(NativeDialogs.Affiche);
        AssertRienNEstOuvert();
    }

    [Fact]
    public void A_clan_that_is_gone_says_so_and_closes()
    {
        Entrer();
        Ouvrir(() => GestionFicheClub.Consulter(new() { no_club = 9999 }));

        Assert.Contains(Textes.ClanDisparu, Stage.ReadTexts());
        // Nothing is clicked here: the sheet has to close by itself within the second.
        Stage.Advance(1);
        AssertRienNEstOuvert();
    }
}
