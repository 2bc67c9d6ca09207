/*
 * Plays clan, friend, duel and deep-link actions through the game's client code against a running
 * server, with other players controlled by the test. Actions go out through the static action
 * classes, results come back through callbacks noted in one list, and the static models show what
 * the client then believes. WaitASecond lets requests, answers and news travel between the two
 * sides, so almost every step is followed by one before anything is checked. Several tests cut the
 * link or silence the server to see what survives.
 */
using Pellomar.Game.Hud;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;
using Pellomar.Server;
using Pellomar.Tests.Server;

namespace Pellomar.Tests.Game.Links.Web;

/// <summary>The game's clan actions against the real server, with other people who play by hand.</summary>
public sealed class ActionsClubTests : WithServer
{
    private readonly List<object> outcomes = [];

    public ActionsClubTests()
    {
        // The scripted referee and the player must be in place before Start, because the game
        // signs in as that player.
        Server.StartReferee = (order, heard) => new ScriptedReferee(order, heard);
        Server.SignUp(SamplePlayer.InArena(5));
        Start();
        WaitASecond();
    }

    /// <summary>
    /// Looked up afresh at each use, from the latest card request in the chat. Tests copy the id
    /// and the count first, since a newer request would change which card this is.
    /// </summary>
    private static ModelFruitJoueur Card => ModelFruitsJoueur.GetFruitJoueur(RequestItem.info_demande!.no_carte)!;

    private static ModelChatClub RequestItem => Item(TypeDeMessage.demande_fruit);

    [Fact]
    public void A_lone_player_joins_bots_gets_and_gives_cards_opens_the_chest_and_duels()
    {
        RechercheDeClan.Rechercher("GB", 0, 0, -1, "seed", -1, -1, null);
        WaitASecond();
        ActionsClub.DemanderARejoindreLeClub(ResultatsRechercheClub.Resultats.Single().no_club, (result, _) => Note(result));
        WaitASecond();
        // Taken before the gift, as the expected count is built from it: one copy less for the
        // gift, plus the full quantity asked for, which the clan's bots supply within the skipped
        // hour.
        var (card, copies) = (Card.id, Card.carte);
        ActionsClub.DonnerCarte(Note, RequestItem.id_chat_event);
        WaitASecond();
        ActionsClub.DemanderCarte(Note, card, isChampi: false);
        WaitASecond();
        Skip(() => WaitFor(3600));
        var mine = ModelInfoClub.info_club_chat.Single(item => item.no_auteur == ModelJoueur.IDJoueur && item.info_demande is not null);
        Assert.Equal(copies - 1 + mine.info_demande!.quantite_demande, ModelFruitsJoueur.GetFruitJoueur(card)!.carte);

        // The chest is collected on a Tuesday of the server's calendar, so the clock moves there
        // first.
        Skip(() => OtherPlayers.WaitFor(DayOfWeek.Tuesday));
        ActionsClub.CollecterCoffre(Note);
        WaitASecond();
        Assert.Equal((Server.Read(me => me.Flowers), 0), (ModelJoueur.droplets, ModelInfoClub.GetMoi()!.GetPotARecolter()));
        Assert.Equal(ModelInfoClub.clubs_pot_level, From_Pots_Ouverture.emplacement_en_cours_d_ouverture);

        ActionsClub.DemandeDuel(Note);
        // A bot has to take up the challenge within this time; the match that starts must carry
        // the id of the duel's own chat item.
        Stage.Advance(4.5f);
        Assert.Equal(Item(TypeDeMessage.commence_duel).id_chat_event, MatchLauncher.Current!.id_chat_event_duel_club);
        // Each action answers with its own enum type, so the five results are compared by their
        // text.
        Assert.Equal(Enumerable.Repeat("action_ok", 5), outcomes.Select(outcome => $"{outcome}"));
    }

    [Fact]
    public void A_lively_clan_arrives_whole_and_every_member_and_ranked_player_has_a_profile()
    {
        OtherPlayers.LivelyClan();
        WaitASecond();
        // GetValues returns the enum sorted, so the sorted chat types match only if every kind of
        // message is present.
        Assert.Equal(Enum.GetValues<TypeDeMessage>(), ModelInfoClub.info_club_chat.Select(item => item.type_message).Distinct().Order());
        Assert.Equal((10, 7, true), (ModelInfoClub.info_club_joueur.Count, ModelInfoClub.MembresEnLigne, ModelInfoClub.mode_weekend));

        for (var ranking = 0; ranking < 4; ranking++) ActionsMenu.GetClassement(ranking, null);
        WaitASecond();
        var players = ModelClassement.ClassementJoueurMondial.Elements;
        // One bot with a clan, one bot without and one real player, since a profile is asked for
        // with the JoueurIA flag. First throws if the ranking lacks one of them.
        var profiles = new[]
        {
            players.First(j => j.ia && j.no_club > 0),
            players.First(j => j.ia && j.no_club == 0),
            players.First(j => !j.ia),
        }
            .Select(j => (j.nom_joueur, Profile: new ResultatRechercheClub_InfoJoueur { no_joueur = j.no_joueur, JoueurIA = j.ia }))
                .ToList();
        // The request returns at once and the answer fills the same object later, so the profiles
        // are read only after the wait.
        profiles.ForEach(row => row.Profile.GetInfosJoueur(null));
        var best = ModelClassement.ClassementClubMondial.Elements[0];
        var club = RechercheDeClan.GetInfosClub(best.no_club, best.ia, null);
        WaitASecond();

        Assert.All(profiles, row => Assert.Equal((row.nom_joueur, true), (row.Profile.nom, row.Profile.HasInfos)));
        // The ranking's totals must agree with the member list that arrives separately: the
        // members' cups add up to the clan's.
        Assert.Equal((best.coupes_club, best.nombre_membres), (club.joueurs!.Sum(j => j.coupes), club.joueurs!.Count));
    }

    [Fact]
    public void Friends_inbox_and_history_reach_the_models_and_a_bonus_is_paid_once()
    {
        OtherPlayers.Friends(count: 2);
        OtherPlayers.History();
        OtherPlayers.Inbox();
        var gems = ModelJoueur.gem;
        // The bonus is requested from inside the list's callback, because the friends must have
        // arrived first.
        ActionsAmis.GetListeAmis(() => ActionsAmis.RecupererBonusAmis(Note));
        ActionsMessagerie.GetMessages(null);
        WaitASecond();
        // No wait follows, so this second request has to be answered on the spot. The gems rise by
        // 20 once, and the next bonus asks for three friends.
        ActionsAmis.RecupererBonusAmis(Note);

        Assert.Equal([StatusRecupBonusAmis.OK, StatusRecupBonusAmis.aucun_bonus_a_recup], outcomes);
        Assert.Equal((2, gems + 20, 3), (ModelAmis.liste_amis.Count, ModelJoueur.gem, ModelAmis.next_bonus_ami_recoltable!.amis_requis));
        Assert.Equal(
            new { NewReponsesClub = 3, NewMessagesAdmin = 1, Messages = 4, messages_crm_non_lus = 1 },
            new
            {
                ModelNotifsInternes.NewReponsesClub,
                ModelNotifsInternes.NewMessagesAdmin,
                Messages = Messagerie.Messages.Count,
                ModelJoueur.messages_crm_non_lus,
            });
    }

    [Fact]
    public void An_action_waits_for_the_room_keeps_others_out_and_a_cut_answer_restarts_the_game_without_giving_twice()
    {
        OtherPlayers.LivelyClan();
        WaitASecond();
        var (request, card, copies) = (RequestItem.id_chat_event, Card.id, Card.carte);
        // With the link reset, the gift has to wait for the clan's room and holds the place of the
        // action in progress. The attempt to leave is turned away at once, which is why its result
        // is noted first.
        MasterSocketIO.Reset();
        ActionsClub.DonnerCarte(Note, request);
        ActionsClub.QuitterLeClub(Note);
        Assert.True(HasBanner);
        WaitASecond();
        Assert.Equal([ResultatServicesClub.autre_action_en_cours, ResultatServicesDonCarte.action_ok], outcomes);
        Assert.False(HasBanner);

        ActionsClub.DonnerCarte(Note, request);
        // Reconnecting straight after the gift loses the answer, though not the gift itself.
        MasterSocketIO.Reconnect();
        Stage.Advance(7.5f);
        Assert.Null(Dialog);
        WaitASecond();
        Assert.NotNull(Dialog);
        ResetGame();
        WaitASecond();
        // Two gifts cost two copies, so the restart neither lost the second nor sent it again. Its
        // callback never ran, which leaves two outcomes.
        Assert.Equal((2, copies - 2), (outcomes.Count, ModelFruitsJoueur.GetFruitJoueur(card)!.carte));
    }

    [Fact]
    public void What_happens_while_the_link_is_down_is_told_when_it_is_back()
    {
        var friends = OtherPlayers.LivelyClan(Rank.Member);
        WaitASecond();
        var (card, copies) = (Card.id, Card.carte);
        ActionsClub.DemanderCarte(null, card, isChampi: false);
        WaitASecond();

        Server.MasterLink!.Dispose();
        // The range 1..3 means friends 1 and 2, and their last chat item is the request just made.
        // One card from each gives the two extra copies, learnt only after the link is back.
        foreach (var friend in friends[1..3]) friend.Act(ClanEvents.Give, ("ID_chat_event", friend.LastItem()), ("quantite_donnee", 1));
        WaitASecond();
        Assert.Equal((copies + 2, 2), (Card.carte, NotifDemandeCarte.dons.Count));

        Server.MasterLink.Dispose();
        // The expulsion happens while the link is down, so the client must clear its clan and
        // member list from what it finds on its return.
        friends[0].Act(ClanEvents.Expel, ("no_exclu", ModelJoueur.IDJoueur));
        WaitASecond();
        Assert.Equal((0, 0), (ModelJoueur.no_clan, ModelInfoClub.info_club_joueur.Count));
    }

    /// <summary>
    /// Once expelled, asking for a card is impossible, but asking to leave still counts as done
    /// because the player is out already.
    /// </summary>
    [Theory]
    [InlineData(false, "action_impossible")]
    [InlineData(true, "action_ok")]
    public void What_a_player_asks_of_a_clan_that_has_just_expelled_them_is_answered_and_blocks_nothing(bool wantsToLeave, string outcome)
    {
        var friends = OtherPlayers.LivelyClan(Rank.Member);
        WaitASecond();
        var card = Card.id;

        Server.MasterLink!.Dispose();
        friends[0].Act(ClanEvents.Expel, ("no_exclu", ModelJoueur.IDJoueur));
        if (wantsToLeave) ActionsClub.QuitterLeClub(Note);
        else ActionsClub.DemanderCarte(Note, card, isChampi: false);
        Stage.Advance(10);

        Assert.Equal([outcome], outcomes.Select(received => $"{received}"));
        // An action left pending would block the later ones, so the lock, the banner and the
        // dialog must all be gone.
        Assert.Equal((false, false, null), (ActionsClub.ActionEnCours, HasBanner, Dialog));
    }

    [Fact]
    public void A_request_to_join_changes_nothing_until_a_leader_accepts_it()
    {
        var leader = OtherPlayers.Person("Chef").Connect();
        var clan = leader.CreateClan("La Serre", Charter.OnRequest);
        ActionsClub.DemanderARejoindreLeClub(clan, (result, _) => Note(result));
        WaitASecond();
        Assert.Equal((ResultatServiceDemandeARejoindre.en_deliberation, 0), (outcomes.Single(), ModelJoueur.no_clan));

        // The leader's last chat item is the request to join, and its id is what Admit needs.
        leader.Act(ClanEvents.Admit, ("ID_chat_event", leader.LastItem()));
        WaitASecond();
        Assert.Equal((clan, "La Serre", true), (ModelJoueur.no_clan, ModelInfoClub.club_nom, MasterSocketIO.IsClubConnected));
    }

    [Fact]
    public void A_founding_that_is_refused_after_an_earlier_one_is_no_success()
    {
        CreateClan();
        Assert.Equal(RangDeClub.President, ModelInfoClub.GetMoi()!.rang);
        ActionsClub.QuitterLeClub(null);
        WaitASecond();
        // A negative clan value built from a time two hours ahead makes the server refuse the next
        // founding.
        Server.Change(me => me.Clan = -(Now + 7200));
        CreateClan();

        // The callbacks of the first founding must not run again for the second, whose refusal
        // would then look like a success.
        Assert.Equal(["founded", "refused"], outcomes);
        Assert.Equal(0, ModelJoueur.no_clan);

        void CreateClan()
        {
            CreationDeClan.Creer(
                "Les Figues", 3, 4, "Molles et fières", 0, TypeDeClub.Prive, "FR", () => Note("founded"), _ => Note("refused"));
            WaitASecond();
        }
    }

    [Fact]
    public void Somebody_elses_duel_does_not_answer_my_action()
    {
        var friends = OtherPlayers.LivelyClan();
        WaitASecond();
        var challenge = Item(TypeDeMessage.demande_duel).id_chat_event;

        // The friend is first to accept, so news of that duel reaches the client while its own
        // action is pending. It must wait for its own answer, duel_plein, and launch nothing.
        friends[1].Act(ClanEvents.AcceptDuel, ("ID_chat_event", challenge));
        ActionsClub.AccepterDuel(challenge, Note);
        WaitASecond();

        Assert.Equal([ResultatServicesAccepterDuel.duel_plein], outcomes);
        Assert.False(MatchLauncher.IsLaunching);
    }

    [Fact]
    public void A_refused_challenge_can_be_repeated_and_a_second_challenger_does_not_disturb_the_first()
    {
        var friends = OtherPlayers.LivelyClan();
        WaitASecond();
        ActionsAmis.DemandeDuelJoueurClub(friends[0].Id);
        friends[0].Act(FriendDuelEvents.Decline, ("no_joueur_inviteur", ModelJoueur.IDJoueur));
        WaitASecond();
        // The pending challenge has to be cleared by the refusal, or no new one could be sent.
        Assert.Equal((Texts.DuelRefusedTitle, null), (Dialog, ActionsAmis.DemandeDuelEnCours));

        foreach (var friend in friends[1..3])
            friend.Act(FriendDuelEvents.Challenge, ("invite", ModelJoueur.IDJoueur), ("version", MasterEvents.Version));
        WaitASecond();
        // Challenging somebody whose own challenge is waiting accepts it: that friend hears
        // Accepted, the other challenger is declined, and the match is against the first.
        ActionsAmis.DemandeDuelJoueurClub(friends[1].Id);

        Assert.Equal([FriendDuelEvents.Accepted, FriendDuelEvents.Declined], friends[1..3].Select(friend => friend.Heard[^1].Name));
        Assert.Equal(friends[1].Id, MatchLauncher.Current!.pendingDuel!.adversaire!.no_joueur);
    }

    [Theory]
    [InlineData("to a friend", FriendDuelEvents.Withdrawn)]
    [InlineData("from a friend", FriendDuelEvents.Declined)]
    [InlineData("to his clan", ClanEvents.CancelDuel)]
    public void Another_match_ends_the_challenge_that_waits_also_when_the_server_is_silent(string challenge, string heard)
    {
        var friend = OtherPlayers.LivelyClan()[0];
        WaitASecond();
        if (challenge == "to a friend") ActionsAmis.DemandeDuelJoueurClub(friend.Id);
        else if (challenge == "to his clan") ActionsClub.DemandeDuel(null);
        else friend.Act(FriendDuelEvents.Challenge, ("invite", ModelJoueur.IDJoueur), ("version", MasterEvents.Version));
        Stage.Advance(0.5f);

        // From here the server's news is held back, so the offline match has to end the waiting
        // challenge without confirmation, and the missing answer must not bring up a dialog later.
        Server.NewsIsLate = true;
        LancementPartieClient.AfficheJeuOffline();
        Stage.Advance(0.2f);
        Assert.Equal(heard, friend.Heard[^1].Name);

        Stage.Advance(8.5f);
        Assert.Null(Dialog);
    }

    /// <summary>
    /// Calls the receiver directly with answers the action cannot interpret: an unknown status id,
    /// an unexpected status inside a service's part, and a bare error. Each must show its own
    /// number, so that a report leads back to the action.
    /// </summary>
    [Theory]
    [InlineData("club_promote_moi", """{"status": {"id": 6013}}""", 10108)]
    [InlineData("invite_joueur_externe_moi", """{"status": "OK", "CLUB_SERVER__service_room": {"status": "notif_non_trouve"}}""", 10112)]
    [InlineData("accepter_invitation_share_moi", """{"status": {"id": 6008}}""", 10130)]
    [InlineData("club_error", "{}", 10119)]
    public void An_answer_that_its_action_does_not_know_ends_in_an_error_with_its_number(string eventName, string text, int number)
    {
        ActionsClub.ReceptionEventSocket(eventName, Map(text), text);

        Assert.Contains($"{number}", NativeDialogs.Current!.Text);
    }

    [Fact]
    public void A_quiet_room_is_pinged_and_answers()
    {
        ActionsClub.DemanderARejoindreLeClub(OtherPlayers.Person("Léa").CreateClan("La Serre", Charter.Open), null);
        WaitASecond();
        var receive = MasterSocketIO.ClanActions!;
        List<string> received = [];
        // The recorder is added behind the original handler, so the client still deals with each
        // event before its name is noted. The original is put back afterwards because the delegate
        // is static.
        MasterSocketIO.ClanActions = receive + ((eventName, _, _) => received.Add(eventName));
        // Stopped so that the long idle stretch below isn't taken for an absent player.
        InactivityChecker.StopInactivityCheck();

        Stage.Advance(216);
        MasterSocketIO.ClanActions = receive;

        Assert.Equal([ClanEvents.Ping], received);
    }

    [Fact]
    public void A_comma_in_a_challengers_name_shifts_nothing()
    {
        // The name contains the separator, so splitting at commas gives seven pieces for six
        // fields. Taking them by position from the left would read " myself" as the cups.
        ActionsAmis.ReceptionEventSocket(FriendDuelEvents.Challenged, new() { ["datas_inviteur"] = "9,Me, myself,420,2,3,Us" });

        Assert.True(ActionsAmis.InvitationDuelEnCours is { nom_joueur: "Me, myself", coupes: 420, nom_clan: "Us" });
    }

    /// <summary>
    /// {0} becomes the host's public id and {1} a text of 12,000 characters. Links with a missing,
    /// unknown or oversized id must be dropped without a dialog, and one wrapped in a shared
    /// message must still be recognised.
    /// </summary>
    [Theory]
    [InlineData("pellomar://friend_request?ami={0}", 1, false)]
    [InlineData("Join us! https://garden.example/?invit=club_request&ami={0}&id=4&lang=fr", 0, true)]
    [InlineData("pellomar://friend_request", 0, false)]
    [InlineData("pellomar://club_request?ami=NOBODY", 0, false)]
    [InlineData("pellomar://friend_request?ami={1}", 0, false)]
    public void A_link_waits_for_the_end_of_the_start_and_is_then_dealt_with(string link, int friends, bool clan)
    {
        var host = OtherPlayers.Person("Hôte");
        host.CreateClan("La Cave");
        DeepLinking.Post(Invitation.ToLink(string.Format(null, link, host.Read(them => them.PublicId), new string('é', 12_000))));
        WaitASecond();
        // The link has been posted but must not be acted on before the sign-in that follows.
        Assert.Equal(0, Line.Count(Service.Friends));

        ComportementLogin.StartConnectGameService();
        WaitASecond();

        Assert.Equal((friends, clan), (Server.Core.Transact(work => Friends.Of(work, host.Id).Count), MasterSocketIO.IsClubConnected));
        // Null only when no link is left waiting and no dialog is open, since the second is read
        // when the first is null.
        Assert.Null(DeepLinking.DeepLinkWaiting ?? Dialog);
    }

    [Theory]
    [InlineData(Invitation.Friend, 1, false)]
    [InlineData(Invitation.Clan, 0, true)]
    public void A_link_that_the_server_does_not_answer_is_followed_after_the_next_login(string kind, int friends, bool clan)
    {
        var host = OtherPlayers.Person("Hôte");
        host.CreateClan("La Cave");
        ComportementLogin.StartConnectGameService();
        WaitASecond();

        // Requests, news and the open link are all cut, so neither kind of invitation can get
        // through, and after 20 s the silent-server dialog stands.
        Server.MasterLink!.Dispose();
        (Line.IsDown, Server.NewsIsLate) = (true, true);
        DeepLinking.OnDeepLink($"pellomar://{kind}?ami={host.Read(them => them.PublicId)}");
        Stage.Advance(20);
        Assert.Equal(Texts.SilentServerTitle, Dialog);

        (Line.IsDown, Server.NewsIsLate) = (false, false);
        // Accepting the dialog and signing in again must follow the kept link, without the player
        // opening it a second time.
        NativeDialogs.Reply(yes: true);
        WaitASecond();
        ComportementLogin.StartConnectGameService();
        WaitASecond();

        Assert.Equal((friends, clan), (Server.Core.Transact(work => Friends.Of(work, host.Id).Count), MasterSocketIO.IsClubConnected));
        Assert.Null(DeepLinking.DeepLinkWaiting ?? Dialog);
    }

    [Fact]
    public void The_link_that_led_to_the_installation_is_followed_once()
    {
        var link = $"pellomar://friend_request?ami={OtherPlayers.Person("Hôte").Read(them => them.PublicId)}";
        DeepLinking.OnDeferredDeepLink(link);
        ComportementLogin.StartConnectGameService();
        WaitASecond();

        // The same link arrives again by the ordinary route after the deferred one was followed.
        // The count of friend requests must stay at 1.
        DeepLinking.OnDeepLink(link);
        WaitASecond();

        Assert.Equal((1, true), (Line.Count(Service.Friends), DeepLinking.UsedDeferrerdDeeplink));
    }

    /// <summary>
    /// Takes the newest item of the kind and throws when the chat has none, so the chat must have
    /// arrived first.
    /// </summary>
    private static ModelChatClub Item(TypeDeMessage kind) => ModelInfoClub.info_club_chat.Last(item => item.type_message == kind);

    /// <summary>
    /// Generic so that it fits the callback of each action, whatever its result type; boxing keeps
    /// the type, so values of different enums stay distinct in the list.
    /// </summary>
    private void Note<T>(T outcome) where T : notnull => outcomes.Add(outcome);

    /// <summary>
    /// Moves the clock first, then gives the client time to hear what happened meanwhile.
    /// </summary>
    private void Skip(Action passTime)
    {
        passTime();
        WaitASecond();
    }
}
