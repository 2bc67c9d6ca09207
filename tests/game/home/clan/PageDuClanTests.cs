/*
 * These tests use the clan page as a player does, with a server running behind it and other
 * clients playing the clan mates. A test enters alone, through Entrer with Company.Connect, or
 * through EnClan into a lively clan whose members are kept in camarades. Mates act straight on the
 * server, and the page learns of it as stage time passes. The server's clock runs apart from the
 * stage, so a jump in hours or days has to be followed by some stage time. Expected values come
 * mostly from ModelInfoClub and the chat items, compared with what the page shows.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;
using Pellomar.Server;
using Pellomar.Tests.Server;

namespace Pellomar.Tests.Game.Home.Clan;

/// <summary>The clan page under the pointer, against the real server.</summary>
public sealed class PageDuClanTests : AlAccueil
{
    /// <summary>
    /// EnClan fills this. It stays empty in tests that enter in another way, so an index into it is
    /// valid after EnClan.
    /// </summary>
    private TestClient[] camarades = [];

    /// <summary>
    /// The content is fetched from the current instance at each use, because a restart or a new
    /// scene may replace it.
    /// </summary>
    private static Element Page => HomeClanSprite.instance!.Contenu;

    private static GestionItemsChat Chat => Page.GetBelow<GestionItemsChat>()!;

    /// <summary>
    /// This is the latest request for cards by somebody else. It is searched anew each time, so it
    /// can point to another item once a newer request has come in.
    /// </summary>
    private static Item_Chat_DemanderFruits Demande =>
        Chat.Items.OfType<Item_Chat_DemanderFruits>().Last(item => item.monChat.no_auteur != ModelJoueur.IDJoueur);

    [Fact]
    public void A_lone_player_joins_bots_gives_and_gets_cards_opens_the_pot_and_duels()
    {
        // The referee must be set before the player enters, so that the duel at the end of this
        // scenario is run by the scripted one.
        Serveur.StartReferee = (order, heard) => new ScriptedReferee(order, heard);
        Company.WaitFor(DayOfWeek.Wednesday);
        Entrer(AbsPageHomeSprite.Clan, avant: Company.Connect).Click("The Seedlings").Click("Join", 2);
        Assert.Equal("The Seedlings", ModelInfoClub.club_nom);

        // The wanted card is read before the gift, and exactly one copy of it must leave the
        // player's collection.
        var carte = Demande.monChat.info_demande!.no_carte;
        var copies = Copies(carte);
        Stage.Click("Give", 3);
        Assert.Equal(copies - 1, Copies(carte));

        Stage.Click("Ask for cards").Click(FicheDemandeCartes.instance!.parentFiche.GetBelow<FaceDeCarte>()!).Click("Ask", 1);
        // The player's own request has just been sent, so it is the last entry of the chat.
        var mienne = ModelInfoClub.info_club_chat[^1].info_demande!;
        copies = Copies(mienne.no_carte);
        // One hour on the server's clock is enough for the bots to fill the request completely, so
        // the whole quantity asked for is expected.
        Sauter(() => Serveur.Clock.Advance(TimeSpan.FromHours(1)));
        Assert.Equal(copies + mienne.quantite_demande, Copies(mienne.no_carte));

        // The clan pot is reached in two jumps, to Saturday and then on to Tuesday, each with
        // stage time in which the page can follow. The flowers are read after both, so the
        // increase comes from the pot.
        Sauter(() => Company.WaitFor(DayOfWeek.Saturday));
        Sauter(() => Company.WaitFor(DayOfWeek.Tuesday));
        var fleurs = ModelJoueur.droplets;
        Stage.Advance(6).Click("Collect");
        for (var clic = 0; clic < 80 && AnimationOuverturePot.EnCours; clic++) Stage.Click(Screen.Width / 2, Screen.Height / 2).Advance(0.5f);
        Assert.True(ModelJoueur.droplets > fleurs);
        Assert.DoesNotContain("Collect", Stage.Advance(1).ReadTexts());

        Stage.Click("Friendly duel", 4.5f);
        // The duel that starts must be the one just posted, which is the last entry of the chat.
        Assert.Equal(ModelInfoClub.info_club_chat[^1].id_chat_event, Lanceur.Actuel!.id_chat_event_duel_club);
    }

    /// <summary>
    /// The first three rows fail on the name: empty, a single letter, a swear word. The fourth has
    /// a good name but no emblem on its banner. In each the player stays without a clan, and the
    /// red mark on the button goes away by itself.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("X", true)]
    [InlineData("Merde", true)]
    [InlineData("La Serre", false)]
    public void A_form_without_a_fit_name_or_a_whole_banner_is_marked_and_not_sent(string nom, bool embleme)
    {
        Fonder(nom, embleme);

        Assert.Equal((0, Teinte.Rouge), (ModelJoueur.no_clan, Bouton("Create the clan").Teinte));
        Stage.Advance(4.5f);
        Assert.Equal(Teinte.Vert, Bouton("Create the clan").Teinte);
    }

    [Fact]
    public void A_founder_lands_in_the_new_clan_and_an_edit_keeps_who_may_enter()
    {
        Fonder("La Serre, <b>", embleme: true);
        // The comma and the angle brackets are taken out of the name: "La Serre, <b>" becomes "La
        // Serre b".
        Assert.Contains("La Serre b", Stage.ReadTexts());
        Assert.Equal((30, 1, TypeDeClub.Ferme), (ModelInfoClub.club_logo_fond, ModelInfoClub.club_logo_icone, ModelInfoClub.club_type));

        // Only the required cups are changed here. The banner and the closed entry must come back
        // from the form as they were, not reset to its defaults.
        Stage.Click("icone-infos").Click("crayon").Click("requises+").Click("Save", 1);

        Assert.Equal((30, 100, TypeDeClub.Ferme), (ModelInfoClub.club_logo_fond, ModelInfoClub.club_coupes_min, ModelInfoClub.club_type));
        Assert.Contains("Friendly duel", Stage.ReadTexts());
    }

    [Theory]
    [InlineData("cancelled")]
    [InlineData("link cut")]
    [InlineData("link cut after a level")]
    [InlineData("removed")]
    [InlineData("nobody came")]
    public void A_waiting_duel_holds_the_page_until_it_ends_in_any_way(string fin)
    {
        // The duel is waiting after the first click. The other two must have no effect, which the
        // next check reads from the unchanged clan state and the absence of sheets.
        EnClan().Click("Friendly duel").Click("Search").Click("Ask for cards");
        Assert.Equal(
            (true, EtatHomeDeClan.Clan, 0), (HomeNavigation.CantCLickonItem, HomeClanSprite.instance!.etatActuel, Abs_Fiche.NbPopUps));

        // The status is refreshed while the duel still waits. The cut that follows must release
        // the page all the same.
        if (fin == "link cut after a level") HomeClanSprite.RefreshStatut();
        switch (fin)
        {
            case "cancelled": Stage.Click("Cancel"); break;
            // The server lets a waiting duel lapse with time, so its own clock is moved and not
            // the stage.
            case "nobody came": Serveur.Clock.Advance(TimeSpan.FromMinutes(3)); break;
            case "removed":
                for (var rang = 0; rang < 3; rang++) camarades[0].Act(ClanEvents.Expel, ("no_exclu", ModelJoueur.IDJoueur));
                break;
            // Both rows with a cut link end here and differ in the refresh above.
            default: Serveur.MasterLink!.Dispose(); break;
        }

        Stage.Advance(1);

        Assert.Equal((false, false), (HomeClanSprite.BloqueControlsForDuel, HomeNavigation.CantCLickonItem));
        // Removal is the one ending that also takes the clan away, so the offer to create one
        // appears there and in no other row.
        Assert.Equal(fin == "removed", Stage.ReadTexts().Contains("Create a clan"));
    }

    [Fact]
    public void A_double_click_asks_for_one_duel_and_a_later_click_is_told_that_it_waits()
    {
        // The second click comes 0.1 seconds after the first and is dropped without a word. One
        // that comes later is a deliberate click and gets an answer.
        EnClan().Click("Friendly duel", 0.1f).Click("Friendly duel");
        Assert.DoesNotContain(Textes.DuelAttendDeja, Stage.ReadTexts());

        Assert.Contains(Textes.DuelAttendDeja, Stage.Click("Friendly duel").ReadTexts());
    }

    [Fact]
    public void Only_the_players_own_message_brings_the_chat_down_and_it_arrives_masked()
    {
        // The chat is scrolled up first, so that it has a distance from its end to keep.
        EnClan().TurnWheel(Chat, -8);
        var recul = Chat.Recul;
        camarades[0].Say("<b>hello</b>");
        Stage.Advance(1);
        Assert.True(recul > 0);
        // A mate's message may move the chat by one unit at most. The player's own message further
        // down brings the distance back to zero.
        Assert.Equal(recul, Chat.Recul, 1f);

        Stage.Click("Write here").Type("oh merde").Advance(0.3f);
        Assert.True(HomeNavigation.CantCLickonItem);
        Stage.Press(Key.Enter).Advance(1);

        // The five letters of the swear word come back as five stars. The tags in the mate's
        // message are shown as plain text and not interpreted.
        Assert.Equal(("oh *****", false), (Chat.Items[^1].monChat.texte_auteur, HomeNavigation.CantCLickonItem));
        Assert.Equal(0, Chat.Recul, 1f);
        Assert.Contains("<b>hello</b>", Stage.ReadTexts());
    }

    [Fact]
    public void A_press_on_the_bar_ends_the_writing_and_goes_there_and_the_words_stay()
    {
        EnClan().Click("Write here").Type("not yet").Advance(0.3f);
        // One press has to do two things: close the text field and change the page. If the field
        // swallowed it, the player would have to press twice.
        Stage.Click($"nav {AbsPageHomeSprite.Combat}", 1);
        Assert.Equal((AbsPageHomeSprite.Combat, false), (MenuViewSprite.PageActu, CustomInput.IsOpen));

        Stage.Click($"nav {AbsPageHomeSprite.Clan}", 1);
        Assert.Contains("not yet", Stage.ReadTexts());
    }

    /// <summary>
    /// A duel is withdrawn and two messages arrive while another page is shown. The chat must then
    /// hold the same entries as the model, in the same order.
    /// </summary>
    [Fact]
    public void The_items_follow_the_model_through_deletions_and_mark_what_came_meanwhile()
    {
        EnClan();
        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Combat);
        Stage.Advance(3);
        camarades[5].Act(ClanEvents.CancelDuel, ("ID_chat_event", camarades[5].LastItem()));
        camarades[0].Say("one");
        camarades[0].Say("two");
        Stage.Advance(3);
        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Clan);
        Stage.Advance(1);

        Assert.Equal(ModelInfoClub.info_club_chat, Chat.Items.Select(item => item.monChat));
        // The marker sits on the last entry seen before leaving. "one" and "two" follow it, which
        // makes it the third from the end, and a single entry may carry it.
        Assert.Same(Chat.Items[^3], Assert.Single(Chat.Items, item => item.isNewMessage));
    }

    [Fact]
    public void The_marker_of_new_messages_does_not_hide_with_a_fulfilled_request()
    {
        EnClan();
        var carte = Demande.monChat.info_demande!.no_carte;
        camarades[2].Act(ClanEvents.AskCards, ("no_carte_demandee", carte), ("type_carte_demandee", "fruit"));
        Stage.Advance(1);
        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Combat);
        Stage.Advance(3);

        // A request with nothing left to ask for counts as fulfilled and takes no room. It was the
        // last entry seen, so the marker moves to the one before it, third from the end behind the
        // request and "one".
        Demande.monChat.UpdateInfos(new() { ["info_demande"] = new JsonMap { ["no_carte"] = carte, ["quantite_demande"] = 0 } });
        camarades[0].Say("one");
        Stage.Advance(3);
        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Clan);

        Assert.Contains("New messages", Stage.Advance(1).ReadTexts());
        Assert.Same(Chat.Items[^3], Assert.Single(Chat.Items, item => item.isNewMessage));
    }

    [Fact]
    public void The_bar_grows_with_a_pasted_text_and_Escape_ends_the_writing_and_nothing_else()
    {
        EnClan().Click("Write here");
        var barre = Page.GetBelow<InputFieldClan>()!;
        var hauteur = barre.Height;

        // Twelve times fifteen characters arrive in one go, so the bar has to grow for 180
        // characters at once and not letter by letter.
        Stage.Type(string.Concat(Enumerable.Repeat("Pears, please. ", 12)));
        Assert.True(barre.Height > hauteur);

        // The key is taken by the text field. It must not reach the page behind as well, where it
        // could open a sheet.
        Stage.Press(Key.Back).Advance(1);

        Assert.Equal((0, false), (Abs_Fiche.NbPopUps, HomeNavigation.CantCLickonItem));
    }

    [Fact]
    public void A_VIP_gives_with_the_second_button_and_keeps_the_copies()
    {
        Entrer(AbsPageHomeSprite.Clan, joueur: moi => moi.VipUntil = int.MaxValue, avant: () => Company.LivelyClan()).Advance(0.5f);
        var demande = Demande.monChat;
        // These are the values expected after the gift, worked out beforehand: the same number of
        // copies, one more card received by the mate and five more flowers for the giver.
        var avant = (Copies(demande.info_demande!.no_carte), demande.info_demande.quantite_recu + 1, ModelJoueur.droplets + 5);

        Stage.Click("Give").Click("VIP gift");

        Assert.Equal(avant, (Copies(demande.info_demande.no_carte), demande.info_demande.quantite_recu, ModelJoueur.droplets));
    }

    [Fact]
    public void Accepting_a_mates_challenge_launches_that_duel()
    {
        EnClan();
        // The last entry of this clan's chat is a mate's challenge, and its first button accepts
        // it.
        var defi = Chat.Items[^1];

        Stage.Click(defi.AllBelow<Bouton>().First(), 1);

        Assert.Equal(defi.monChat.id_chat_event, Lanceur.Actuel!.id_chat_event_duel_club);
        // The action flag must be down again after the launch, or further clan actions would be
        // held back.
        Assert.False(ActionsClub.ActionEnCours);
    }

    [Fact]
    public void A_full_clan_tells_its_leader_so_and_keeps_the_applicant_waiting()
    {
        EnClan();
        // The clan is filled up to its limit with new players, who are invited and accept on the
        // server. The count starts at the members already known to the client.
        for (var i = ModelInfoClub.info_club_joueur.Count; i < ParamsJeu.taille_max_club; i++)
        {
            var invite = Company.Person($"Pip {i}");
            camarades[0].Act(ClanEvents.Invite, ("no_joueur_invite", invite.Id));
            invite.Act(ClanEvents.AcceptInvitation, ("no_club", ModelJoueur.no_clan));
        }

        Stage.Advance(1);

        // The last button of an application is the one that admits. Its handler is called
        // directly, so it doesn't matter whether the entry is scrolled into view.
        Chat.Items.OfType<Item_Chat_DemandeARejoindre>().Last().AllBelow<Bouton>().Last().Clic.OnClick!();

        Assert.Contains(Textes.ClanPlein, Stage.Advance(0.5f).ReadTexts());
        // A full clan is an expected answer, so it is told on the page and not as an error dialog
        // that would restart the game.
        Assert.Null(NativeDialogs.Affiche);
    }

    [Fact]
    public void The_short_search_stays_at_home_and_the_advanced_one_sends_its_filters()
    {
        Entrer(AbsPageHomeSprite.Clan, avant: Company.Connect);
        Assert.Equal(["Jam Session", "Royal Orchard", "The Seedlings"], Trouves());

        Stage.Click("Show");
        // Five steps raise the cups and fifteen the lower limit of members. La Compote, which the
        // short search leaves out, is then found, while two smaller results fall away.
        for (var clic = 0; clic < 5; clic++) Stage.Click("coupes+", 0.3f);
        for (var clic = 0; clic < 15; clic++) Stage.Click("de+", 0.3f);
        Stage.Click(Bouton("Search"));

        Assert.Equal(["La Compote", "Royal Orchard"], Trouves());

        // The names found are reduced to those also displayed, and sorted, so the order on screen
        // plays no part in the comparison.
        IEnumerable<string?> Trouves() => ResultatsRechercheClub.Resultats.Select(clan => clan.nom).Intersect(Stage.ReadTexts()).Order();
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(12, false)]
    public void The_house_on_the_hills_is_seen_under_few_clans_and_never_behind_many(int autres, bool vue)
    {
        // The other clans are founded before the player enters, so that the first list already
        // contains them. With twelve more the list covers the hills, and the figures there must be
        // switched off and not just hidden behind it.
        Entrer(AbsPageHomeSprite.Clan, joueur: static moi => moi.Country = "FR", avant: () =>
        {
            for (var i = 0; i < autres; i++) Company.Person($"Pip {i}").Found($"The Peels {i}");
            Company.Connect();
        });

        Assert.Equal(vue, Page.AllBelow<Figurant>().Any(fruit => fruit.ActiveInTree));
    }

    [Fact]
    public void Giving_stops_at_the_limit_and_a_fulfilled_request_takes_no_room()
    {
        EnClan();
        var carte = Demande.monChat.info_demande!.no_carte;
        // Fifty extra copies make sure that the giving ends at the limit and not for want of
        // cards.
        Serveur.Change(moi => moi.AddCards(CardId.Fighter(carte), 50));
        for (var clic = 0; clic < 20 && Demande.isClickable; clic++) Stage.Click("Give", 0.3f);
        var copies = Copies(carte);
        // One more click at the limit brings the message and takes no copy.
        Assert.Contains(Textes.DonLimiteAtteinte, Stage.Click("Give", 0.3f).ReadTexts());
        Assert.Equal(copies, Copies(carte));

        Demande.monChat.UpdateInfos(new() { ["info_demande"] = new JsonMap { ["no_carte"] = carte, ["quantite_demande"] = 0 } });
        Stage.Advance(3);

        // The fulfilled request shrinks to no height, and the header may update its xp again after
        // the gifts.
        Assert.Equal((Abs_Chat_item.SansPlace, true), (Demande.size, HomeHeader.CanMajXP));
    }

    [Fact]
    public void A_leader_admits_an_applicant_writes_to_the_clan_and_finds_a_profile_from_the_chat()
    {
        EnClan().Click(Chat.Items.OfType<Item_Chat_DemandeARejoindre>().Last().AllBelow<Bouton>().Last(), 1);
        Assert.Contains(ModelInfoClub.info_club_joueur, membre => membre.display_pseudo == "Philomène");

        Stage.Click("icone-infos").Click("message", 1);
        // The sheet has more than one thing to fill in, so each of its fields gets a text before
        // it is sent.
        foreach (var champ in GestionFicheMessageClan.instance!.parentFiche.AllBelow<Champ>()) Stage.Click(champ, 0.1f).Type("Hello");
        Stage.Click("Send", 1);
        // Sending closes the message sheet and leaves the clan's sheet under it open, hence a
        // count of one.
        Assert.Equal((false, true, 1), (GestionFicheMessageClan.isOpened, GestionFicheClub.isOpened, Abs_Fiche.NbPopUps));

        CliquerACote().Click(Demande).Click("Profile", 1);
        Assert.Contains("Barnaby", Stage.ReadTexts(GestionFicheJoueur.instance!.parentFiche));
    }

    /// <summary>
    /// The card's sheet takes the place of the request sheet, and closing it brings the request
    /// back. A return that registered the sheet again without removing it first would leave the
    /// count at 2.
    /// </summary>
    [Fact]
    public void The_request_sheet_comes_back_from_a_card_and_is_counted_once()
    {
        EnClan().Click("Ask for cards").Click(FicheDemandeCartes.instance!.parentFiche.GetBelow<FaceDeCarte>()!).Click("Info", 1.5f);
        Assert.False(FicheDemandeCartes.isOpened);

        Stage.Click("fermer", 1.5f);
        Assert.Equal((true, 1), (FicheDemandeCartes.isOpened, Abs_Fiche.NbPopUps));
    }

    [Fact]
    public void The_form_comes_back_from_the_countries_with_the_one_chosen()
    {
        // The countries are asked for before the player enters, so the list is there when the form
        // opens it.
        Entrer(AbsPageHomeSprite.Clan, avant: () => ActionsMenu.GetPays()).Click("Create a clan").Click("Choose").Click("Albania", 1);
        Stage.Click("Choose");
        // The second visit to the list is left by a click beside it. The form must return with the
        // country chosen on the first visit.
        CliquerACote().Advance(0.5f);

        Assert.Superset(new HashSet<string> { "Albania", "Create the clan" }, Stage.ReadTexts().ToHashSet());
    }

    [Fact]
    public void Gifts_that_come_behind_a_sheet_are_shown_after_it()
    {
        EnClan();
        Ouvrir(GestionFicheResumePotsClub.AfficherFicheResumePotClub);
        // The gift is announced while a sheet is open, so it has to wait in dons. Closing the
        // sheet shows it and empties the list.
        NotifDemandeCarte.FromReceptionDon("Tom", 3, id_carte: 1, champi: false);

        Assert.Contains("Tom: 3", CliquerACote().Advance(1.5f).ReadTexts());
        Assert.Empty(NotifDemandeCarte.dons);
    }

    /// <summary>
    /// The lower limit must stay below the upper one: from 49 to 50 it can't rise, and from 10 to
    /// 11 the upper one can't fall. At 0 and 50 the range can't grow outwards. In the last row both
    /// steps are allowed, and 10 to 20 becomes 9 to 21.
    /// </summary>
    [Theory]
    [InlineData(49, 50, 1, 0, 49, 50)]
    [InlineData(10, 11, 0, -1, 10, 11)]
    [InlineData(0, 50, -1, 1, 0, 50)]
    [InlineData(10, 20, -1, 1, 9, 21)]
    public void The_range_of_members_never_closes(int de, int a, int pasDe, int pasA, int nouveauDe, int nouveauA) =>
        Assert.Equal(new(nouveauDe, nouveauA), new FiltresDeRecherche(de, a).ChangeMembersFrom(pasDe).ChangeMembersTo(pasA));

    /// <summary>
    /// The player must already own the fruit, otherwise the lookup gives null and this throws.
    /// </summary>
    private static int Copies(int fruit) => ModelFruitsJoueur.GetFruitJoueur(fruit)!.carte;

    /// <summary>
    /// The legend must be unique on the page. Single throws if no button bears it, and also if two
    /// do.
    /// </summary>
    private static Bouton Bouton(string legende) => Page.AllBelow<Bouton>().Single(bouton => bouton.Texte == legende);

    /// <summary>
    /// The clan is set up before the player enters, so the page opens directly on it. The mates are
    /// kept for the test to act with.
    /// </summary>
    private Stage EnClan() => Entrer(AbsPageHomeSprite.Clan, avant: () => camarades = Company.LivelyClan(weekend: false)).Advance(0.5f);

    /// <summary>
    /// This fills in the form and sends it. Without the emblem the banner stays incomplete, which
    /// is how a caller asks for a refusal.
    /// </summary>
    private void Fonder(string nom, bool embleme)
    {
        Entrer(AbsPageHomeSprite.Clan, avant: Company.Connect).Click("Create a clan").Click("Enter a name").Type(nom);
        Stage.Click("fond-").Click("entree");
        if (embleme) Stage.Click("embleme+");
        Stage.Click("Create the clan", 1.5f);
    }

    /// <summary>
    /// The jump moves the server's clock alone. The stage then runs for 1.5 seconds so that the
    /// news can arrive and be shown.
    /// </summary>
    private void Sauter(Action temps)
    {
        temps();
        Stage.Advance(1.5f);
    }
}
