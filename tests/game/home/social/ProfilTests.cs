/*
 * Checks the profile sheet of another player: the buttons that the ranks allow, changes of rank,
 * duels between friends, invitations and the gems earned with friends. Regarder leads to a clan
 * mate's profile by way of the clan sheet and fills the field clan, which the tests then use to
 * find that member. Other tests start from the friends list, the ranking or an event from the
 * socket. After an action they compare the screen, the static models and the sheets that remain
 * open.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Home.Social;

public sealed class ProfilTests : ParmiLesAutres
{
    /// <summary>
    /// Positions in the array that LivelyClan returns, not ranks. A test combines one of them with
    /// the rank given to the player.
    /// </summary>
    private const int president = 0, vicePresident = 1, ancien = 2, membre = 4;

    /// <summary>
    /// Filled by Regarder while the home is being prepared; it is empty until then.
    /// </summary>
    private TestClient[] clan = [];

    [Theory]
    [InlineData(Rank.VicePresident, president, "Friendly duel")]
    [InlineData(Rank.Elder, ancien, "Friendly duel")]
    [InlineData(Rank.VicePresident, ancien, "Promote, Demote, Friendly duel")]
    [InlineData(Rank.Elder, membre, "Promote, Remove, Friendly duel")]
    public void What_can_be_done_to_a_clan_mate_depends_on_both_ranks(Rank moi, int lui, string boutons)
    {
        Regarder(moi, lui);

        string[] tous = [Textes.Promouvoir, Textes.Retrograder, Textes.Exclure, Textes.InviterAuClan, Textes.DuelAmical];
        // The texts keep the order in which the sheet shows them, because tous only filters. The
        // expected string therefore fixes the order of the buttons too.
        Assert.Equal(boutons, string.Join(", ", Stage.ReadTexts(GestionFicheJoueur.instance!.parentFiche).Where(tous.Contains)));
    }

    [Theory]
    [InlineData(vicePresident, "Promote", true, RangDeClub.President)]
    [InlineData(membre, "Promote", true, RangDeClub.Elder)]
    [InlineData(ancien, "Demote", false, RangDeClub.Member)]
    [InlineData(membre, "Remove", true, null)]
    public void A_change_of_rank_closes_every_sheet(int lui, string bouton, bool question, RangDeClub? ensuite)
    {
        Regarder(Rank.President, lui).Click(bouton, thenWait: 1);
        // A promotion and a removal ask for confirmation first, while a demotion is carried out at
        // the first click.
        Assert.Equal(question, GestionFicheDialogue.isOpened);
        // The button in the dialogue bears the same label as the one in the profile, so the same
        // text is clicked again.
        if (question) Stage.Click(bouton, thenWait: 1);

        // A removed member is no longer found, so the result is null, as the row with "Remove"
        // expects.
        Assert.Equal(ensuite, ModelInfoClub.GetJoueurByID(clan[lui].Id)?.rang);
        Assert.False(GestionFicheJoueur.isOpened || GestionFicheClub.isOpened);
        AssertRienNEstOuvert();
    }

    [Fact]
    public void A_removal_that_is_refused_keeps_the_profile()
    {
        Regarder(Rank.President, membre).Click(Textes.Exclure, thenWait: 1);
        // Comes between the question and its confirmation, so the answer is given in a state that
        // has changed since the question was asked.
        ActionsClub.DemandeDuel(null);
        // Climbs from the label to the button that holds it and calls its handler directly,
        // without going through a click on the screen.
        Stage.FindVisible(Textes.ExclureOui).Parent!.Parent!.Get<BoutonSprite>()!.OnClick!();
        Stage.Advance(0.8f);

        Assert.Contains(Textes.ActionImpossible, Stage.ReadTexts());
        Assert.True(GestionFicheJoueur.isOpened);
        Fermer();
        // Closing the profile must reveal the clan sheet from which it was opened.
        Assert.True(GestionFicheClub.isOpened);
    }

    [Fact]
    public void A_friend_is_challenged_from_the_profile_and_the_list_returns_without_a_request()
    {
        TestClient[] amis = [];
        Entrer(avant: () => amis = Company.Friends());
        Ouvrir(GestionFicheAmis.AfficherFichePotos);
        // Counted after the list has been loaded, so a further request made on the way back would
        // show.
        var questions = Serveur.Line.Count(Service.Friends);

        Stage.Click("Jules", thenWait: 1).Click(Textes.DuelAmical, thenWait: 1);
        Assert.Equal(amis[0].Id, ActionsAmis.DemandeDuelEnCours?.no_joueur);
        // Cancelling must clear the pending request, or the friend would still count as
        // challenged.
        Stage.Click(Textes.Annuler);
        Assert.Null(ActionsAmis.DemandeDuelEnCours);

        Fermer();
        Assert.True(GestionFicheAmis.isOpened);
        Assert.Equal(questions, Serveur.Line.Count(Service.Friends));
        Fermer();
        AssertRienNEstOuvert();
    }

    [Fact]
    public void A_friends_challenge_is_answered_on_the_top_banner_over_an_open_sheet()
    {
        TestClient[] amis = [];
        Entrer(avant: () => amis = Company.Friends()).Click("classement", thenWait: 1);

        // The friend's own client sends the challenge, so it travels through the server before it
        // reaches the banner.
        amis[0].Act(FriendDuelEvents.Challenge, ("invite", ModelJoueur.IDJoueur), ("version", MasterEvents.Version));
        Stage.Advance(1).FindVisible("Jules challenges you!");
        Stage.Click(Textes.Refuser, thenWait: 1);

        Assert.Null(ActionsAmis.InvitationDuelEnCours);
        Assert.DoesNotContain("Jules challenges you!", Stage.ReadTexts());
        Assert.True(GestionFicheClassement.isOpened);
    }

    [Fact]
    public void A_tag_in_a_challengers_name_is_shown_and_not_obeyed()
    {
        Entrer();

        // The fields are separated by commas and the name holds a tag. The test expects its angle
        // brackets to be replaced by similar signs, so that the text is displayed as typed.
        ActionsAmis.ReceptionEventSocket(FriendDuelEvents.Challenged, new() { ["datas_inviteur"] = "9,<size=900>Max,420,2,3,Us" });

        Stage.Advance(1).FindVisible("‹size=900›Max challenges you!");
    }

    [Fact]
    public void A_bot_without_a_clan_is_invited_once()
    {
        Entrer(avant: () => Company.LivelyClan());
        Ouvrir(() => ActionsMenu.GetClassement(0, null));
        // The ranking supplies a bot whose no_club is 0, which stands for no clan.
        var bot = ModelClassement.ClassementJoueurMondial.Elements.First(joueur => joueur is { ia: true, no_club: 0 });
        Ouvrir(() => GestionFicheJoueur.AfficherFicheJoueur(new() { no_joueur = bot.no_joueur, JoueurIA = true }, resultat: null));

        // The same button is clicked twice: the first answer confirms the invitation, the second
        // says that it was already made.
        foreach (var reponse in (string[])[Textes.InvitationEnvoyee, Textes.DejaInvite])
            Stage.Click(Textes.InviterAuClan, thenWait: 1).FindVisible(reponse);
    }

    [Fact]
    public void The_gems_for_friends_reach_the_header()
    {
        Entrer(avant: () => Company.Friends(1));
        Ouvrir(GestionFicheAmis.AfficherFichePotos);
        // Computed before the click, because collecting the bonus changes the values it is made
        // of.
        var attendues = ModelJoueur.gem + ModelAmis.bonus_ami_recoltable!.gems;

        Stage.Click(Stage.FindVisible("parrainage").AllBelow<Bouton>().Single(), thenWait: 4);

        Assert.Contains(Typo.Nombre(attendues), Stage.ReadTexts(MenuViewSprite.Header.Owner));
        Assert.True(HomeHeader.CanMajGems);
        Assert.Contains($"1/{ModelAmis.next_bonus_ami_recoltable!.amis_requis}", Stage.ReadTexts());
    }

    /// <summary>
    /// Enters with the rank moi, opens the player's own clan and clicks the row of the member at
    /// index lui.
    /// </summary>
    private Stage Regarder(Rank moi, int lui)
    {
        Entrer(AbsPageHomeSprite.Clan, avant: () => clan = Company.LivelyClan(moi));
        Ouvrir(() => GestionFicheClub.Consulter(ModelInfoClub.ToResultatRechercheClub()));
        var liste = GestionFicheClub.instance!.parentFiche.AllBelow<ListeRecyclee<Item_Joueur>>().Single();
        // The list is first moved to the member, whose row may otherwise not exist, and one step
        // lets it fill its rows.
        liste.AllerA(ModelInfoClub.ToResultatRechercheClub().joueurs!.FindIndex(joueur => joueur.no_joueur == clan[lui].Id));
        Stage.Step();
        // The row is recognised by the player it shows at this moment, not by its position among
        // the elements.
        return Stage.Click(liste.AllBelow<Item_Joueur>().First(ligne => ligne.datas?.no_joueur == clan[lui].Id), thenWait: 1);
    }
}
