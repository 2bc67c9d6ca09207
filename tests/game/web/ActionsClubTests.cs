/*
 * Plays the game's clan, friend and link actions against a running server, while other people act
 * through their own connections. A test starts an action, lets time pass with Patienter or
 * Scene.Advance, then compares the game's models, the server's data and the outcomes. Callbacks go
 * through Noter into issues, whose order is the order of the answers. ModelInfoClub, ModelJoueur
 * and the other models are reached through their types and describe the one player whom the
 * constructor signs up.
 */
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;
using Pellomar.Server;
using Pellomar.Tests.Server;

namespace Pellomar.Tests.Game.Web;

/// <summary>The game's clan actions against the real server, with other people who play by hand.</summary>
public sealed class ActionsClubTests : AvecServeur
{
    private readonly List<object> issues = [];

    public ActionsClubTests()
    {
        // The referee and the account are given to the server before Demarrer starts the game, and
        // Patienter lets that start settle before a test begins.
        Serveur.StartReferee = (order, heard) => new ScriptedReferee(order, heard);
        Serveur.SignUp(Someone.InArena(5));
        Demarrer();
        Patienter();
    }

    /// <summary>
    /// Looked up anew on every use, from the latest card request in the chat. A new request can
    /// change the answer, so tests copy the id and the number of copies before they act.
    /// </summary>
    private static ModelFruitJoueur Carte => ModelFruitsJoueur.GetFruitJoueur(Demandee.info_demande!.no_carte)!;

    private static ModelChatClub Demandee => Item(TypeDeMessage.demande_fruit);

    [Fact]
    public void A_lone_player_joins_bots_gets_and_gives_cards_opens_the_chest_and_duels()
    {
        RechercheDeClan.Rechercher("GB", 0, 0, -1, "seed", -1, -1, null);
        Patienter();
        // Single also checks that the search found exactly one clan.
        ActionsClub.DemanderARejoindreLeClub(ResultatsRechercheClub.Resultats.Single().no_club, (resultat, _) => Noter(resultat));
        Patienter();
        var (carte, copies) = (Carte.id, Carte.carte);
        ActionsClub.DonnerCarte(Noter, Demandee.id_chat_event);
        Patienter();
        ActionsClub.DemanderCarte(Noter, carte, isChampi: false);
        Patienter();
        Sauter(() => Attendre(3600));
        var mienne = ModelInfoClub.info_club_chat.Single(item => item.no_auteur == ModelJoueur.IDJoueur && item.info_demande is not null);
        // One copy was given away, and during the hour that was skipped the clan filled the
        // player's own request completely.
        Assert.Equal(copies - 1 + mienne.info_demande!.quantite_demande, ModelFruitsJoueur.GetFruitJoueur(carte)!.carte);

        Sauter(() => Company.WaitFor(DayOfWeek.Tuesday));
        ActionsClub.CollecterCoffre(Noter);
        Patienter();
        // The droplets in the game must equal the flowers on the server, and nothing may be left
        // to collect.
        Assert.Equal((Serveur.Read(moi => moi.Flowers), 0), (ModelJoueur.droplets, ModelInfoClub.GetMoi()!.GetPotARecolter()));
        Assert.Equal(ModelInfoClub.clubs_pot_level, From_Pots_Ouverture.emplacement_en_cours_d_ouverture);

        ActionsClub.DemandeDuel(Noter);
        Scene.Advance(4.5f);
        Assert.Equal(Item(TypeDeMessage.commence_duel).id_chat_event, Lanceur.Actuel!.id_chat_event_duel_club);
        // The five answers are joining, giving, asking, collecting and the duel. Their types
        // differ, so they are compared as text.
        Assert.Equal(Enumerable.Repeat("action_ok", 5), issues.Select(issue => $"{issue}"));
    }

    [Fact]
    public void A_lively_clan_arrives_whole_and_every_member_and_ranked_player_has_a_profile()
    {
        Company.LivelyClan();
        Patienter();
        // The chat must hold at least one message of every kind. GetValues returns the values in
        // order, so the kinds found are sorted before comparing.
        Assert.Equal(Enum.GetValues<TypeDeMessage>(), ModelInfoClub.info_club_chat.Select(item => item.type_message).Distinct().Order());
        Assert.Equal((10, 7, true), (ModelInfoClub.info_club_joueur.Count, ModelInfoClub.MembresEnLigne, ModelInfoClub.mode_weekend));

        for (var classement = 0; classement < 4; classement++) ActionsMenu.GetClassement(classement, null);
        Patienter();
        var joueurs = ModelClassement.ClassementJoueurMondial.Elements;
        // One of each sort: a bot with a clan, a bot without, and a real person. The name from the
        // ranking is kept beside the profile, to be compared with the one the server sends.
        var profils = new[]
        {
            joueurs.First(j => j.ia && j.no_club > 0),
            joueurs.First(j => j.ia && j.no_club == 0),
            joueurs.First(j => !j.ia),
        }
            .Select(j => (j.nom_joueur, Profil: new ResultatRechercheClub_InfoJoueur { no_joueur = j.no_joueur, JoueurIA = j.ia }))
                .ToList();
        profils.ForEach(ligne => ligne.Profil.GetInfosJoueur(null));
        var meilleur = ModelClassement.ClassementClubMondial.Elements[0];
        // The object is returned at once and filled when the answer comes, so it may be read only
        // after Patienter.
        var club = RechercheDeClan.GetInfosClub(meilleur.no_club, meilleur.ia, null);
        Patienter();

        Assert.All(profils, ligne => Assert.Equal((ligne.nom_joueur, true), (ligne.Profil.nom, ligne.Profil.HasInfos)));
        // The ranking's total of cups and number of members must agree with the list of members.
        Assert.Equal((meilleur.coupes_club, meilleur.nombre_membres), (club.joueurs!.Sum(j => j.coupes), club.joueurs!.Count));
    }

    [Fact]
    public void Friends_inbox_and_history_reach_the_models_and_a_bonus_is_paid_once()
    {
        Company.Friends(count: 2);
        Company.History();
        Company.Inbox();
        var gems = ModelJoueur.gem;
        // The bonus is asked for in the callback of the list, so that the friends are known by
        // then.
        ActionsAmis.GetListeAmis(() => ActionsAmis.RecupererBonusAmis(Noter));
        ActionsMessagerie.GetMessages(null);
        Patienter();
        // No waiting follows: the refusal of a second bonus is there as soon as the call returns.
        ActionsAmis.RecupererBonusAmis(Noter);

        Assert.Equal([StatusRecupBonusAmis.OK, StatusRecupBonusAmis.aucun_bonus_a_recup], issues);
        Assert.Equal((2, gems + 20, 3), (ModelAmis.liste_amis.Count, ModelJoueur.gem, ModelAmis.next_bonus_ami_recoltable!.amis_requis));
        Assert.Equal((3, 1, 4, 1),
            (ModelNotifsInternes.NewReponsesClub, ModelNotifsInternes.NewMessagesAdmin, Messagerie.Messages.Count,
                ModelJoueur.messages_crm_non_lus));
    }

    [Fact]
    public void An_action_waits_for_the_room_keeps_others_out_and_a_cut_answer_restarts_the_game_without_giving_twice()
    {
        Company.LivelyClan();
        Patienter();
        var (demande, carte, copies) = (Demandee.id_chat_event, Carte.id, Carte.carte);
        MasterSocketIO.Reset();
        ActionsClub.DonnerCarte(Noter, demande);
        // DonnerCarte is still waiting for the room that was reset, so this second action is
        // turned away at once. That is why its answer stands first in issues.
        ActionsClub.QuitterLeClub(Noter);
        Assert.True(Bandeau);
        Patienter();
        Assert.Equal([ResultatServicesClub.autre_action_en_cours, ResultatServicesDonCarte.action_ok], issues);
        Assert.False(Bandeau);

        ActionsClub.DonnerCarte(Noter, demande);
        // The connection is replaced while the second gift is under way, so its answer never
        // reaches the callback and issues stays at two.
        MasterSocketIO.Reconnect();
        Scene.Advance(7.5f);
        // After 7.5 s the game is still waiting in silence; the dialogue comes only later.
        Assert.Null(Dialogue);
        Patienter();
        Assert.NotNull(Dialogue);
        ResetGame();
        Patienter();
        // Two copies are gone, one for each gift: the server carried out the second although its
        // answer was lost, and the restart did not send it again.
        Assert.Equal((2, copies - 2), (issues.Count, ModelFruitsJoueur.GetFruitJoueur(carte)!.carte));
    }

    [Fact]
    public void What_happens_while_the_link_is_down_is_told_when_it_is_back()
    {
        var amis = Company.LivelyClan(Rank.Member);
        Patienter();
        var (carte, copies) = (Carte.id, Carte.carte);
        ActionsClub.DemanderCarte(null, carte, isChampi: false);
        Patienter();

        Serveur.MasterLink!.Dispose();
        // The range takes the friends at 1 and 2, who give one copy each while the game is cut
        // off. LastItem is the request made above.
        foreach (var ami in amis[1..3]) ami.Act(ClanEvents.Give, ("ID_chat_event", ami.LastItem()), ("quantite_donnee", 1));
        Patienter();
        // The game has to learn of both gifts after it reconnects, in the number of copies as well
        // as in the notices.
        Assert.Equal((copies + 2, 2), (Carte.carte, NotifDemandeCarte.dons.Count));

        Serveur.MasterLink.Dispose();
        // The expulsion also happens while the link is down, so the game learns of it only on its
        // return and must then empty its clan and member list.
        amis[0].Act(ClanEvents.Expel, ("no_exclu", ModelJoueur.IDJoueur));
        Patienter();
        Assert.Equal((0, 0), (ModelJoueur.no_clan, ModelInfoClub.info_club_joueur.Count));
    }

    [Theory]
    [InlineData(false, "action_impossible")]
    [InlineData(true, "action_ok")]
    public void What_a_player_asks_of_a_clan_that_has_just_expelled_them_is_answered_and_blocks_nothing(bool veutPartir, string issue)
    {
        var amis = Company.LivelyClan(Rank.Member);
        Patienter();
        var carte = Carte.id;

        Serveur.MasterLink!.Dispose();
        amis[0].Act(ClanEvents.Expel, ("no_exclu", ModelJoueur.IDJoueur));
        // The game has not yet heard of the expulsion. Leaving still succeeds, since the player is
        // out as wished, while asking for a card is impossible.
        if (veutPartir) ActionsClub.QuitterLeClub(Noter);
        else ActionsClub.DemanderCarte(Noter, carte, isChampi: false);
        Scene.Advance(10);

        Assert.Equal([issue], issues.Select(recue => $"{recue}"));
        // Whatever the answer, no action may remain open and neither banner nor dialogue may stay.
        Assert.Equal((false, false, null), (ActionsClub.ActionEnCours, Bandeau, Dialogue));
    }

    [Fact]
    public void A_request_to_join_changes_nothing_until_a_leader_accepts_it()
    {
        var chef = Company.Person("Chef").Connect();
        var clan = chef.Found("La Serre", Charter.OnRequest);
        ActionsClub.DemanderARejoindreLeClub(clan, (resultat, _) => Noter(resultat));
        Patienter();
        // The request is answered at once, but with a decision pending, and the player still has
        // no clan.
        Assert.Equal((ResultatServiceDemandeARejoindre.en_deliberation, 0), (issues.Single(), ModelJoueur.no_clan));

        chef.Act(ClanEvents.Admit, ("ID_chat_event", chef.LastItem()));
        Patienter();
        // The player does nothing more: the leader's acceptance alone sets the clan and connects
        // the room.
        Assert.Equal((clan, "La Serre", true), (ModelJoueur.no_clan, ModelInfoClub.club_nom, MasterSocketIO.IsClubConnected));
    }

    [Fact]
    public void A_founding_that_is_refused_after_an_earlier_one_is_no_success()
    {
        Fonder();
        Assert.Equal(RangDeClub.President, ModelInfoClub.GetMoi()!.rang);
        ActionsClub.QuitterLeClub(null);
        Patienter();
        // With this negative value, a time 7200 ahead of now, the server refuses the next
        // founding.
        Serveur.Change(moi => moi.Clan = -(Maintenant + 7200));
        Fonder();

        // The callbacks of the first founding must not be called again for the second, or there
        // would be another "founded".
        Assert.Equal(["founded", "refused"], issues);
        Assert.Equal(0, ModelJoueur.no_clan);

        void Fonder()
        {
            CreationDeClan.Creer(
                "Les Figues", 3, 4, "Molles et fières", 0, TypeDeClub.Prive, "FR", () => Noter("founded"), _ => Noter("refused"));
            Patienter();
        }
    }

    [Fact]
    public void Somebody_elses_duel_does_not_answer_my_action()
    {
        var amis = Company.LivelyClan();
        Patienter();
        var defi = Item(TypeDeMessage.demande_duel).id_chat_event;

        // The friend takes the duel first, so the room tells of an acceptance while the player's
        // own action is waiting. Taking that for its answer would start a match that belongs to
        // somebody else.
        amis[1].Act(ClanEvents.AcceptDuel, ("ID_chat_event", defi));
        ActionsClub.AccepterDuel(defi, Noter);
        Patienter();

        Assert.Equal([ResultatServicesAccepterDuel.duel_plein], issues);
        Assert.False(Lanceur.EnLancement);
    }

    [Fact]
    public void A_refused_challenge_can_be_repeated_and_a_second_challenger_does_not_disturb_the_first()
    {
        var amis = Company.LivelyClan();
        Patienter();
        ActionsAmis.DemandeDuelJoueurClub(amis[0].Id);
        amis[0].Act(FriendDuelEvents.Decline, ("no_joueur_inviteur", ModelJoueur.IDJoueur));
        Patienter();
        // After the refusal no challenge is pending any more, so a new one can be sent.
        Assert.Equal((Textes.DuelRefuseTitre, null), (Dialogue, ActionsAmis.DemandeDuelEnCours));

        // The second challenge arrives while the first is still open and is declined without any
        // action by the player.
        foreach (var ami in amis[1..3])
            ami.Act(FriendDuelEvents.Challenge, ("invite", ModelJoueur.IDJoueur), ("version", MasterEvents.Version));
        Patienter();
        // Challenging someone whose own challenge is waiting accepts it: this friend hears
        // Accepted and the launcher names them as the opponent.
        ActionsAmis.DemandeDuelJoueurClub(amis[1].Id);

        Assert.Equal([FriendDuelEvents.Accepted, FriendDuelEvents.Declined], amis[1..3].Select(ami => ami.Heard[^1].Name));
        Assert.Equal(amis[1].Id, Lanceur.Actuel!.partie_en_attente_ami!.adversaire!.no_joueur);
    }

    [Theory]
    [InlineData("to a friend", FriendDuelEvents.Withdrawn)]
    [InlineData("from a friend", FriendDuelEvents.Declined)]
    [InlineData("to his clan", ClanEvents.CancelDuel)]
    public void Another_match_ends_the_challenge_that_waits_also_when_the_server_is_silent(string defi, string entendu)
    {
        var ami = Company.LivelyClan()[0];
        Patienter();
        // The kind of challenge decides who must be told: a friend hears of a withdrawal or a
        // refusal, the clan of a cancelled duel.
        if (defi == "to a friend") ActionsAmis.DemandeDuelJoueurClub(ami.Id);
        else if (defi == "to his clan") ActionsClub.DemandeDuel(null);
        else ami.Act(FriendDuelEvents.Challenge, ("invite", ModelJoueur.IDJoueur), ("version", MasterEvents.Version));
        Scene.Advance(0.5f);

        // From here the server's news is held back, so the challenge has to end without waiting
        // for a confirmation.
        Serveur.NewsIsLate = true;
        LancementPartieClient.AfficheJeuOffline();
        Scene.Advance(0.2f);
        Assert.Equal(entendu, ami.Heard[^1].Name);

        Scene.Advance(8.5f);
        // The missing answer must not bring up an error later, in the middle of the other match.
        Assert.Null(Dialogue);
    }

    [Theory]
    [InlineData("club_promote_moi", """{"status": {"id": 6013}}""", 10108)]
    [InlineData("invite_joueur_externe_moi", """{"status": "OK", "CLUB_SERVER__service_room": {"status": "notif_non_trouve"}}""", 10112)]
    [InlineData("accepter_invitation_share_moi", """{"status": {"id": 6008}}""", 10130)]
    [InlineData("club_error", "{}", 10119)]
    public void An_answer_that_its_action_does_not_know_ends_in_an_error_with_its_number(string evenement, string texte, int numero)
    {
        // The event is handed straight to the receiver, without a server, and the error dialogue
        // must be up when the call returns.
        ActionsClub.ReceptionEventSocket(evenement, Map(texte), texte);

        Assert.Contains($"{numero}", NativeDialogs.Affiche!.Texte);
    }

    [Fact]
    public void A_quiet_room_is_pinged_and_answers()
    {
        ActionsClub.DemanderARejoindreLeClub(Company.Person("Léa").Found("La Serre", Charter.Open), null);
        Patienter();
        var recevoir = MasterSocketIO.ActionsDeClub!;
        List<string> recus = [];
        // Adds a recorder behind the game's own receiver, so the game goes on handling events. The
        // old delegate is put back before the assertion.
        MasterSocketIO.ActionsDeClub = recevoir + ((evenement, _, _) => recus.Add(evenement));
        // Switched off so that the player's idleness does not get in the way during the 216
        // seconds that follow.
        InactivityChecker.StopInactivityCheck();

        Scene.Advance(216);
        MasterSocketIO.ActionsDeClub = recevoir;

        Assert.Equal([ClanEvents.Ping], recus);
    }

    [Fact]
    public void A_comma_in_a_challengers_name_shifts_nothing()
    {
        // Cutting at the commas gives seven pieces for six fields. The name is what remains
        // between the one field before it and the four after it: "Me, myself", then 420, 2, 3 and
        // Us.
        ActionsAmis.ReceptionEventSocket(FriendDuelEvents.Challenged, new() { ["datas_inviteur"] = "9,Me, myself,420,2,3,Us" });

        Assert.True(ActionsAmis.InvitationDuelEnCours is { nom_joueur: "Me, myself", coupes: 420, nom_clan: "Us" });
    }

    [Theory]
    [InlineData("pellomar://friend_request?ami={0}", 1, false)]
    [InlineData("Join us! https://garden.example/?invit=club_request&ami={0}&id=4&lang=fr", 0, true)]
    [InlineData("pellomar://friend_request", 0, false)]
    [InlineData("pellomar://club_request?ami=NOBODY", 0, false)]
    [InlineData("pellomar://friend_request?ami={1}", 0, false)]
    public void A_link_waits_for_the_end_of_the_start_and_is_then_dealt_with(string lien, int amis, bool clan)
    {
        var hote = Company.Person("Hôte");
        hote.Found("La Cave");
        // In the cases, {0} becomes the host's public id and {1} a text of 12,000 letters that
        // belongs to nobody.
        DeepLinking.Poster(Invitation.ToLink(string.Format(null, lien, hote.Read(lui => lui.PublicId), new string('é', 12_000))));
        Patienter();
        // The start is not finished, so the link must not have caused any call to the friends
        // service.
        Assert.Equal(0, Ligne.Count(Service.Friends));

        ComportementLogin.StartConnectGameService();
        Patienter();

        Assert.Equal((amis, clan), (Serveur.Core.Transact(work => Friends.Of(work, hote.Id).Count), MasterSocketIO.IsClubConnected));
        // The ?? passes on the dialogue when no link is waiting, so null means that neither is
        // left.
        Assert.Null(DeepLinking.DeepLinkWaiting ?? Dialogue);
    }

    [Theory]
    [InlineData(Invitation.Friend, 1, false)]
    [InlineData(Invitation.Clan, 0, true)]
    public void A_link_that_the_server_does_not_answer_is_followed_after_the_next_login(string genre, int amis, bool clan)
    {
        var hote = Company.Person("Hôte");
        hote.Found("La Cave");
        ComportementLogin.StartConnectGameService();
        Patienter();

        Serveur.MasterLink!.Dispose();
        (Ligne.IsDown, Serveur.NewsIsLate) = (true, true);
        DeepLinking.OnDeepLink($"pellomar://{genre}?ami={hote.Read(lui => lui.PublicId)}");
        Scene.Advance(20);
        // After 20 seconds without an answer the player is told, and the link must not be lost
        // with that.
        Assert.Equal(Textes.ServeurMuetTitre, Dialogue);

        (Ligne.IsDown, Serveur.NewsIsLate) = (false, false);
        NativeDialogs.Repondre(oui: true);
        Patienter();
        // Nobody opens the link again: it was kept, and this second login follows it.
        ComportementLogin.StartConnectGameService();
        Patienter();

        Assert.Equal((amis, clan), (Serveur.Core.Transact(work => Friends.Of(work, hote.Id).Count), MasterSocketIO.IsClubConnected));
        Assert.Null(DeepLinking.DeepLinkWaiting ?? Dialogue);
    }

    [Fact]
    public void The_link_that_led_to_the_installation_is_followed_once()
    {
        var lien = $"pellomar://friend_request?ami={Company.Person("Hôte").Read(lui => lui.PublicId)}";
        DeepLinking.OnDeferredDeepLink(lien);
        ComportementLogin.StartConnectGameService();
        Patienter();

        DeepLinking.OnDeepLink(lien);
        Patienter();

        // The same link comes twice, first as the deferred one and then as an ordinary one, but
        // the friends service is called only once.
        Assert.Equal((1, true), (Ligne.Count(Service.Friends), DeepLinking.UsedDeferrerdDeeplink));
    }

    /// <summary>
    /// Takes the newest message of the kind and throws when the chat has none, so a test must let
    /// the clan arrive first.
    /// </summary>
    private static ModelChatClub Item(TypeDeMessage genre) => ModelInfoClub.info_club_chat.Last(item => item.type_message == genre);

    /// <summary>
    /// Generic, so that one method can serve as the callback for the different result types; the
    /// values are boxed into a single list.
    /// </summary>
    private void Noter<T>(T issue) where T : notnull => issues.Add(issue);

    /// <summary>
    /// Lets time jump, then gives the game the chance to take in what happened meanwhile.
    /// </summary>
    private void Sauter(Action temps)
    {
        temps();
        Patienter();
    }
}
