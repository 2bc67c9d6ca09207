/*
 * Drives the clan page with clicks, typing, swipes and the wheel, against a server on which other
 * players act as well. EnterClan puts the player into a lively clan and keeps its members in
 * clanmates, through whom tests send messages, invitations or expulsions. Tests without a clan
 * enter with OtherPlayers.Connect and use the search or the form. Results are read from the page,
 * from the static ModelInfoClub and from the navigation locks. Other players' actions need some
 * stage time to arrive, so a Stage.Advance comes between an act and its check.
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

namespace Pellomar.Tests.Game.Screens.Home.Clan;

/// <summary>The clan page under the pointer, against the real server.</summary>
public sealed class ClanPageTests : AtHome
{
    /// <summary>
    /// Filled by EnterClan and empty otherwise, so a test that indexes it has to enter that way
    /// first.
    /// </summary>
    private TestClient[] clanmates = [];

    private static Element Page => HomeClanSprite.instance!.Content;

    private static GestionItemsChat Chat => Page.GetBelow<GestionItemsChat>()!;

    /// <summary>
    /// The newest card request from somebody else. It is looked up anew at each use, so it can mean
    /// another item after the chat has changed, and Last throws if there is none.
    /// </summary>
    private static Item_Chat_DemanderFruits Request =>
        Chat.Items.OfType<Item_Chat_DemanderFruits>().Last(item => item.monChat.no_auteur != ModelJoueur.IDJoueur);

    [Fact]
    public void A_lone_player_joins_bots_gives_and_gets_cards_opens_the_pot_and_duels()
    {
        // Has to stand before the duel at the end starts, as it decides which referee that match
        // gets.
        Server.StartReferee = (order, heard) => new ScriptedReferee(order, heard);
        OtherPlayers.WaitFor(DayOfWeek.Wednesday);
        EnterHome(AbsPageHomeSprite.Clan, before: OtherPlayers.Connect).Click("The Seedlings").Click("Join", 2);
        Assert.Equal("The Seedlings", ModelInfoClub.club_nom);

        var card = Request.monChat.info_demande!.no_carte;
        // Own copies are counted before and after: giving costs one.
        var copies = Copies(card);
        Stage.Click("Give", 3);
        Assert.Equal(copies - 1, Copies(card));

        Stage.Click("Ask for cards").Click(FicheDemandeCartes.instance!.parentFiche.GetBelow<CardFace>()!).Click("Ask", 1);
        // The newest chat item is the player's own request. An hour later the clan's bots have
        // filled it, so the copies grow by the full quantity asked.
        var mine = ModelInfoClub.info_club_chat[^1].info_demande!;
        copies = Copies(mine.no_carte);
        Skip(() => Server.Clock.Advance(TimeSpan.FromHours(1)));
        Assert.Equal(copies + mine.quantite_demande, Copies(mine.no_carte));

        // Saturday is played for a moment before the clock goes on to Tuesday, so the game lives
        // through the weekend instead of jumping over it.
        Skip(() => OtherPlayers.WaitFor(DayOfWeek.Saturday));
        Skip(() => OtherPlayers.WaitFor(DayOfWeek.Tuesday));
        var flowers = ModelJoueur.droplets;
        Stage.Advance(6).Click("Collect");
        for (var clicks = 0; clicks < 80 && AnimationOuverturePot.IsInProgress; clicks++) Stage.Click(Screen.Width / 2, Screen.Height / 2).Advance(0.5f);
        Assert.True(ModelJoueur.droplets > flowers);
        Assert.DoesNotContain("Collect", Stage.Advance(1).ReadTexts());

        Stage.Click("Friendly duel", 4.5f);
        // The match that starts must carry the id of the newest chat event, which is the duel just
        // asked for.
        Assert.Equal(ModelInfoClub.info_club_chat[^1].id_chat_event, MatchLauncher.Current!.id_chat_event_duel_club);
    }

    /// <summary>
    /// One XP below the threshold of the clan's first level keeps the page shut; the exact
    /// threshold opens it.
    /// </summary>
    [Theory]
    [InlineData(-1, false)]
    [InlineData(0, true)]
    public void The_page_opens_with_the_clans_level(int xp, bool isOpen)
    {
        var first = Rules.Levels.First(level => level.Number == ClanNumbers.FirstLevel(Rules));

        EnterHome(AbsPageHomeSprite.Clan, player => player.Xp = first.Xp + xp);

        Assert.Equal(isOpen, Stage.ReadTexts().Contains("Create a clan"));
    }

    /// <summary>
    /// The cases cover the locked page with 0 XP, the open one with 5000, and a form already begun
    /// whose banner has been changed.
    /// </summary>
    [Theory]
    [InlineData(AbsPageHomeSprite.Battle, 0)]
    [InlineData(AbsPageHomeSprite.Clan, 5000)]
    [InlineData(AbsPageHomeSprite.Battle, 5000, "Create a clan", "background-")]
    public void A_clans_sheet_leaves_the_page_as_it_was(int openedOn, int xp, params string[] clicks)
    {
        EnterHome(AbsPageHomeSprite.Clan, player => player.Xp = xp);
        foreach (var click in clicks) Stage.Click(click, thenWait: 1);
        // The snapshot is taken before the sheet opens, possibly over another page, and compared
        // after the return, so whatever the sheet leaves changed on the clan page shows up.
        var before = ReadPage();

        MenuViewSprite.AfficheUnePage(openedOn);
        Open(() => GestionFicheClub.OpenWithDetails(new() { no_club = 1, ClubIA = true })).Click("close", thenWait: 1);
        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Clan);
        Stage.Advance(1);

        Assert.Equal(before, ReadPage());

        // What lies beside the screen comes into sight with a swipe.
        static string?[] ReadPage() => [.. Page.AllBelow<Element>().Where(part => part.ActiveInTree)
            .Select(part => part is Label label ? label.VisibleText : (part as Image)?.Source)];
    }

    /// <summary>
    /// Each case lacks one thing: a name, a long enough name, a decent name, or the emblem on the
    /// banner.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("X", true)]
    [InlineData("Merde", true)]
    [InlineData("La Serre", false)]
    public void A_form_without_a_fit_name_or_a_whole_banner_is_marked_and_not_sent(string name, bool emblem)
    {
        CreateClan(name, emblem);

        Assert.Equal((0, ButtonColor.Red), (ModelJoueur.no_clan, FindButton("Create the clan").Color));
        // A letter that finds no room marks the field itself.
        Stage.Click(Page.GetBelow<ClanForm>()!.GetBelow<Field>()!).Type(new string('x', TextLimits.ClanName + 1)).Advance(4.5f);
        // The red mark is temporary: after 4.5 seconds the button is green again, although the
        // form may still be unfit.
        Assert.Equal(ButtonColor.Green, FindButton("Create the clan").Color);
    }

    [Fact]
    public void A_founder_lands_in_the_new_clan_and_an_edit_keeps_who_may_enter()
    {
        CreateClan("La Serre, <b>", emblem: true);
        // The comma and the angle brackets are dropped from the name and the rest is kept: "La
        // Serre, <b>" becomes "La Serre b".
        Assert.Contains("La Serre b", Stage.ReadTexts());
        Assert.Equal((30, 1, TypeDeClub.Ferme), (ModelInfoClub.club_logo_fond, ModelInfoClub.club_logo_icone, ModelInfoClub.club_type));

        Stage.Click("icon-info").Click("pencil").Click("required+").Click("Save", 1);

        // The edit raises the required cups to 100; the banner's background and the closed entry,
        // which were not touched, must come back unchanged.
        Assert.Equal((30, 100, TypeDeClub.Ferme), (ModelInfoClub.club_logo_fond, ModelInfoClub.club_coupes_min, ModelInfoClub.club_type));
        Assert.Contains("Friendly duel", Stage.ReadTexts());
    }

    [Theory]
    [InlineData("cancelled")]
    [InlineData("link cut")]
    [InlineData("link cut after a level")]
    [InlineData("removed")]
    [InlineData("nobody came")]
    public void A_waiting_duel_holds_the_page_until_it_ends_in_any_way(string end)
    {
        // The clicks on Search and on the card request come while the duel waits and must have no
        // effect: the page stays on the clan and no sheet opens.
        EnterClan().Click("Friendly duel").Click("Search").Click("Ask for cards");
        Assert.Equal(
            (true, EtatHomeDeClan.Clan, 0), (HomeNavigation.CantCLickonItem, HomeClanSprite.instance!.etatActuel, Abs_Fiche.NbPopUps));

        // The status is refreshed while the duel waits, so this case checks that the lock can
        // still be lifted after it.
        if (end == "link cut after a level") HomeClanSprite.RefreshStatut();
        switch (end)
        {
            case "cancelled": Stage.Click("Cancel"); break;
            case "nobody came": Server.Clock.Advance(TimeSpan.FromMinutes(3)); break;
            case "removed":
                for (var rank = 0; rank < 3; rank++) clanmates[0].Act(ClanEvents.Expel, ("no_exclu", ModelJoueur.IDJoueur));
                break;
            // Both cases of a cut link end here; they differ in the status refresh above.
            default: Server.MasterLink!.Dispose(); break;
        }

        Stage.Advance(1);

        Assert.Equal((false, false), (HomeClanSprite.BloqueControlsForDuel, HomeNavigation.CantCLickonItem));
        // Being removed is the one end that leaves the player without a clan, so the offer to
        // create one appears in that case alone.
        Assert.Equal(end == "removed", Stage.ReadTexts().Contains("Create a clan"));
    }

    [Theory]
    [InlineData("pot")]
    [InlineData("refused pot")]
    [InlineData("level")]
    public void A_waiting_duel_still_holds_the_page_after_a(string interruption)
    {
        // Outside the weekend and with a chest, the page offers both the friendly duel and the pot
        // to collect.
        EnterHome(AbsPageHomeSprite.Clan, before: () => OtherPlayers.LivelyClan(weekend: false, chest: true)).Advance(0.5f);
        // News is late during the click alone and is set back before the taps, so the refusal
        // meets the pot and not the rest of the test.
        Server.NewsIsLate = interruption == "refused pot";
        Stage.Click("Friendly duel");
        if (interruption == "level")
        {
            AffichageLevelUp.AfficheLevelUp();
            Stage.Advance(12).Click("Close", 1);
        }
        else Stage.Click("Collect");

        Server.NewsIsLate = false;
        for (var clicks = 0; clicks < 80 && AnimationOuverturePot.IsInProgress; clicks++) Stage.Click(Screen.Width / 2, Screen.Height / 2).Advance(0.5f);
        // The same swipe is made twice: held by the waiting duel it leaves the clan page in place,
        // and after Cancel it reaches the battle page.
        Swipe();
        Assert.Equal((AbsPageHomeSprite.Clan, true), (MenuViewSprite.PageActu, HomeNavigation.CantCLickonItem));

        Stage.Click("Cancel", 1);
        Swipe();
        Assert.Equal((AbsPageHomeSprite.Battle, false), (MenuViewSprite.PageActu, HomeNavigation.CantCLickonItem));

        void Swipe() => Stage.Drag(new(300, 1000), new(900, 1000), frames: 6).Advance(1);
    }

    [Fact]
    public void A_member_who_comes_back_from_the_search_without_a_link_sees_no_empty_clan()
    {
        EnterClan().Click("Search");
        Server.MasterLink!.Dispose();
        Stage.Step();

        // The tab is found by its label and checked with no further wait, so the page is seen
        // before a new link could hide an empty clan.
        Stage.Click(Page.AllBelow<Label>().First(label => label.IsNamed("Clan")), thenWait: 0);

        Assert.Equal((EtatHomeDeClan.Clan, false), (HomeClanSprite.instance!.etatActuel, Stage.ReadTexts().Contains("0 of 0 online")));
    }

    [Fact]
    public void A_double_click_asks_for_one_duel_and_a_later_click_is_told_that_it_waits()
    {
        // The second click comes 0.1 seconds after the first and is swallowed without a word; the
        // third, made later, gets the notice.
        EnterClan().Click("Friendly duel", 0.1f).Click("Friendly duel");
        Assert.DoesNotContain(Texts.DuelWaitsForYou, Stage.ReadTexts());

        Assert.Contains(Texts.DuelWaitsForYou, Stage.Click("Friendly duel").ReadTexts());
    }

    [Fact]
    public void Only_the_players_own_message_brings_the_chat_down_and_it_arrives_masked()
    {
        EnterClan().TurnWheel(Chat, -8);
        // The chat is scrolled away from its end first. A clanmate's message must leave this
        // distance as it is, within one unit, while the player's own brings it to 0.
        var offsetFromBottom = Chat.OffsetFromBottom;
        clanmates[0].Say("<b>hello</b>");
        Stage.Advance(1);
        Assert.True(offsetFromBottom > 0);
        Assert.Equal(offsetFromBottom, Chat.OffsetFromBottom, 1f);

        Stage.Click("Write here").Type("oh merde").Advance(0.3f);
        Assert.True(HomeNavigation.CantCLickonItem);
        Stage.Press(Key.Enter).Advance(1);

        Assert.Equal(("oh *****", false), (Chat.Items[^1].monChat.texte_auteur, HomeNavigation.CantCLickonItem));
        Assert.Equal(0, Chat.OffsetFromBottom, 1f);
        // Tags in a message are shown as typed and not taken as formatting, while the rude word in
        // the player's own message became five stars.
        Assert.Contains("<b>hello</b>", Stage.ReadTexts());
    }

    [Fact]
    public void A_press_on_the_bar_ends_the_writing_and_goes_there_and_the_words_stay()
    {
        EnterClan().Click("Write here").Type("not yet").Advance(0.3f);
        Stage.Click($"nav {AbsPageHomeSprite.Battle}", 1);
        Assert.Equal((AbsPageHomeSprite.Battle, false), (MenuViewSprite.PageActu, CustomInput.IsOpen));

        Stage.Click($"nav {AbsPageHomeSprite.Clan}", 1);
        // The unsent words survive the change to another page and back.
        Assert.Contains("not yet", Stage.ReadTexts());
    }

    [Fact]
    public void The_items_follow_the_model_through_deletions_and_mark_what_came_meanwhile()
    {
        EnterClan();
        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Battle);
        Stage.Advance(3);
        // A deletion and two new messages happen while another page is shown, so the list must
        // both lose an item and gain some when it returns.
        clanmates[5].Act(ClanEvents.CancelDuel, ("ID_chat_event", clanmates[5].LastItem()));
        clanmates[0].Say("one");
        clanmates[0].Say("two");
        Stage.Advance(3);
        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Clan);
        Stage.Advance(1);

        Assert.Equal(ModelInfoClub.info_club_chat, Chat.Items.Select(item => item.monChat));
        // The third item from the end stands just before "one" and "two", where the reading
        // stopped, and it alone carries the mark.
        Assert.Same(Chat.Items[^3], Assert.Single(Chat.Items, item => item.isNewMessage));
    }

    [Fact]
    public void The_marker_of_new_messages_does_not_hide_with_a_fulfilled_request()
    {
        EnterClan();
        var card = Request.monChat.info_demande!.no_carte;
        // This request is the newest item when the page is left, so it is the one that will carry
        // the mark.
        clanmates[2].Act(ClanEvents.AskCards, ("no_carte_demandee", card), ("type_carte_demandee", "fruit"));
        Stage.Advance(1);
        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Battle);
        Stage.Advance(3);

        // A quantity of 0 counts as fulfilled and leaves the item without room; the marker it
        // carries must be seen all the same.
        Request.monChat.UpdateInfos(new() { ["info_demande"] = new JsonMap { ["no_carte"] = card, ["quantite_demande"] = 0 } });
        clanmates[0].Say("one");
        Stage.Advance(3);
        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Clan);

        Assert.Contains("New messages", Stage.Advance(1).ReadTexts());
        Assert.Same(Chat.Items[^3], Assert.Single(Chat.Items, item => item.isNewMessage));
    }

    [Fact]
    public void The_bar_grows_with_a_pasted_text_and_Escape_ends_the_writing_and_nothing_else()
    {
        EnterClan().Click("Write here");
        var bar = Page.GetBelow<InputFieldClan>()!;
        var height = bar.Height;

        // Twelve repetitions arrive as one text, long enough to need more lines than the bar had.
        Stage.Type(string.Concat(Enumerable.Repeat("Pears, please. ", 12)));
        Assert.True(bar.Height > height);

        Stage.Press(Key.Back).Advance(1);

        // The key ends the writing and frees the navigation, and no sheet has opened in answer to
        // it.
        Assert.Equal((0, false), (Abs_Fiche.NbPopUps, HomeNavigation.CantCLickonItem));
    }

    [Fact]
    public void A_VIP_gives_with_the_second_button_and_keeps_the_copies()
    {
        EnterHome(AbsPageHomeSprite.Clan, player: me => me.VipUntil = int.MaxValue, before: () => OtherPlayers.LivelyClan()).Advance(0.5f);
        var request = Request.monChat;
        // Holds the expected result rather than the old state: the same copies, one more card
        // received by the mate, and 5 more flowers for the giver.
        var before = (Copies(request.info_demande!.no_carte), request.info_demande.quantite_recu + 1, ModelJoueur.droplets + 5);

        Stage.Click("Give").Click("VIP gift");

        Assert.Equal(before, (Copies(request.info_demande.no_carte), request.info_demande.quantite_recu, ModelJoueur.droplets));
    }

    [Fact]
    public void Accepting_a_mates_challenge_launches_that_duel()
    {
        EnterClan();
        // The newest item of the sample clan is a clanmate's challenge; its id must be the one of
        // the match that is launched.
        var challenge = Chat.Items[^1];

        Stage.Click(challenge.AllBelow<Button>().First(), 1);

        Assert.Equal(challenge.monChat.id_chat_event, MatchLauncher.Current!.id_chat_event_duel_club);
        Assert.False(ActionsClub.ActionEnCours);
    }

    [Fact]
    public void A_full_clan_tells_its_leader_so_and_keeps_the_applicant_waiting()
    {
        EnterClan();
        // Counts from the present number of members to the limit, so the clan is exactly full when
        // the applicant is admitted.
        for (var i = ModelInfoClub.info_club_joueur.Count; i < ParamsJeu.taille_max_club; i++)
        {
            var guest = OtherPlayers.Person($"Pip {i}");
            clanmates[0].Act(ClanEvents.Invite, ("no_joueur_invite", guest.Id));
            guest.Act(ClanEvents.AcceptInvitation, ("no_club", ModelJoueur.no_clan));
        }

        Stage.Advance(1);

        // Calls the button's handler directly, so it does not matter whether the item lies within
        // sight.
        Chat.Items.OfType<Item_Chat_DemandeARejoindre>().Last().AllBelow<Button>().Last().Click.OnClick!();

        Assert.Contains(Texts.ClanFull, Stage.Advance(0.5f).ReadTexts());
        // The refusal is told on the page; a native dialog would mean that it was treated as an
        // error.
        Assert.Null(NativeDialogs.Current);
    }

    [Fact]
    public void The_short_search_stays_at_home_and_the_advanced_one_sends_its_filters()
    {
        EnterHome(AbsPageHomeSprite.Clan, before: OtherPlayers.Connect);
        Assert.Equal(["Jam Session", "Royal Orchard", "The Seedlings"], ReadFoundClans());

        Stage.Click("Show");
        for (var clicks = 0; clicks < 5; clicks++) Stage.Click("cups+", 0.3f);
        for (var clicks = 0; clicks < 15; clicks++) Stage.Click("from+", 0.3f);
        // The tab bears the word Search too, so the button is picked by its exact caption.
        Stage.Click(FindButton("Search"));

        Assert.Equal(["La Compote", "Royal Orchard"], ReadFoundClans());

        // Counts a clan as found when the search returned it and its name is also on the screen,
        // and sorts the names so their order does not matter.
        IEnumerable<string?> ReadFoundClans() => ResultatsRechercheClub.Resultats.Select(clan => clan.nom).Intersect(Stage.ReadTexts()).Order();
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(12, false)]
    public void The_house_on_the_hills_is_seen_under_few_clans_and_never_behind_many(int others, bool isSeen)
    {
        // The player and the founded clans are prepared before the page opens, so its first list
        // already holds them.
        EnterHome(AbsPageHomeSprite.Clan, player: static me => me.Country = "FR", before: () =>
        {
            for (var i = 0; i < others; i++) OtherPlayers.Person($"Pip {i}").CreateClan($"The Peels {i}");
            OtherPlayers.Connect();
        });

        Assert.Equal(isSeen, Page.AllBelow<IdleFighter>().Any(fruit => fruit.ActiveInTree));
    }

    [Fact]
    public void Giving_stops_at_the_limit_and_a_fulfilled_request_takes_no_room()
    {
        EnterClan();
        var card = Request.monChat.info_demande!.no_carte;
        // Fifty extra copies make sure that the giving ends at the limit and not for lack of
        // cards.
        Server.Change(me => me.AddCards(CardId.Fighter(card), 50));
        for (var clicks = 0; clicks < 20 && Request.isClickable; clicks++) Stage.Click("Give", 0.3f);
        var copies = Copies(card);
        Assert.Contains(Texts.GiftLimitReached, Stage.Click("Give", 0.3f).ReadTexts());
        // The click past the limit shows the notice and costs no copy.
        Assert.Equal(copies, Copies(card));

        Request.monChat.UpdateInfos(new() { ["info_demande"] = new JsonMap { ["no_carte"] = card, ["quantite_demande"] = 0 } });
        Stage.Advance(3);

        // The fulfilled request has shrunk to no height, and the header may update its XP again
        // after the gifts.
        Assert.Equal((Abs_Chat_item.NoRoom, true), (Request.size, HomeHeader.CanMajXP));
    }

    [Fact]
    public void A_leader_admits_an_applicant_writes_to_the_clan_and_finds_a_profile_from_the_chat()
    {
        // An applicant's item has several buttons; the last one admits, as the member list
        // confirms.
        EnterClan().Click(Chat.Items.OfType<Item_Chat_DemandeARejoindre>().Last().AllBelow<Button>().Last(), 1);
        Assert.Contains(ModelInfoClub.info_club_joueur, member => member.display_pseudo == "Philomène");

        Stage.Click("icon-info").Click("message", 1);
        foreach (var textField in GestionFicheMessageClan.instance!.parentFiche.AllBelow<Field>()) Stage.Click(textField, 0.1f).Type("Hello");
        Stage.Click("Send", 1);
        // Sending closes the message sheet and leaves the clan's sheet below it, counted as the
        // one that is open.
        Assert.Equal((false, true, 1), (GestionFicheMessageClan.isOpened, GestionFicheClub.isOpened, Abs_Fiche.NbPopUps));

        ClickBeside().Click(Request).Click("Profile", 1);
        Assert.Contains("Barnaby", Stage.ReadTexts(GestionFicheJoueur.instance!.parentFiche));
    }

    [Fact]
    public void The_request_sheet_comes_back_from_a_card_and_is_counted_once()
    {
        EnterClan().Click("Ask for cards").Click(FicheDemandeCartes.instance!.parentFiche.GetBelow<CardFace>()!).Click("Info", 1.5f);
        // The card's information replaces the request sheet; closing it brings the sheet back, and
        // the count must be 1 again, not 2.
        Assert.False(FicheDemandeCartes.isOpened);

        Stage.Click("close", 1.5f);
        Assert.Equal((true, 1), (FicheDemandeCartes.isOpened, Abs_Fiche.NbPopUps));
    }

    [Fact]
    public void The_form_comes_back_from_the_countries_with_the_one_chosen()
    {
        // The list of countries is fetched before the page opens, as the form's choice depends on
        // it.
        EnterHome(AbsPageHomeSprite.Clan, before: () => ActionsMenu.GetPays()).Click("Create a clan").Click("Choose").Click("Albania", 1);
        Stage.Click("Choose");
        // Leaves the second choice without picking, which must keep both the form and the country
        // chosen before.
        ClickBeside().Advance(0.5f);

        Assert.Superset(new HashSet<string> { "Albania", "Create the clan" }, Stage.ReadTexts().ToHashSet());
    }

    [Fact]
    public void Gifts_that_come_behind_a_sheet_are_shown_after_it()
    {
        EnterClan();
        Open(GestionFicheResumePotsClub.AfficherFicheResumePotClub);
        // The gift arrives while a sheet is open and has to wait; closing the sheet shows it and
        // empties the queue.
        NotifDemandeCarte.FromReceptionDon("Tom", 3, id_carte: 1, champi: false);

        Assert.Contains("Tom: 3", ClickBeside().Advance(1.5f).ReadTexts());
        Assert.Empty(NotifDemandeCarte.dons);
    }

    /// <summary>
    /// A step that would make both ends meet or leave 0 to 50 is ignored: from 49 to 50 the lower
    /// end stays at 49, and 0 to 50 cannot widen. Between the limits 10 to 20 becomes 9 to 21.
    /// </summary>
    [Theory]
    [InlineData(49, 50, 1, 0, 49, 50)]
    [InlineData(10, 11, 0, -1, 10, 11)]
    [InlineData(0, 50, -1, 1, 0, 50)]
    [InlineData(10, 20, -1, 1, 9, 21)]
    public void The_range_of_members_never_closes(int from, int to, int fromStep, int toStep, int newFrom, int newTo) =>
        Assert.Equal(new(newFrom, newTo), new SearchFilters(from, to).ChangeMembersFrom(fromStep).ChangeMembersTo(toStep));

    /// <summary>
    /// The player must have the fruit in the model, otherwise the lookup gives nothing to read the
    /// copies from.
    /// </summary>
    private static int Copies(int fruit) => ModelFruitsJoueur.GetFruitJoueur(fruit)!.carte;

    private static Button FindButton(string caption) => Page.AllBelow<Button>().Single(button => button.Text == caption);

    /// <summary>
    /// The clan is built in the step before the entry, so the page finds it complete, and its
    /// members are kept for the test to act through.
    /// </summary>
    private Stage EnterClan() => EnterHome(AbsPageHomeSprite.Clan, before: () => clanmates = OtherPlayers.LivelyClan(weekend: false)).Advance(0.5f);

    /// <summary>
    /// Fills the form and sends it without checking the outcome, because some tests expect a
    /// refusal. Without the emblem the banner stays incomplete.
    /// </summary>
    private void CreateClan(string name, bool emblem)
    {
        EnterHome(AbsPageHomeSprite.Clan, before: OtherPlayers.Connect).Click("Create a clan").Click("Enter a name").Type(name);
        Stage.Click("background-").Click("entry");
        if (emblem) Stage.Click("emblem+");
        Stage.Click("Create the clan", 1.5f);
    }

    private void Skip(Action passTime)
    {
        passTime();
        // Moving the clock alone changes nothing on the page; the stage has to run for the game to
        // hear what the time has brought.
        Stage.Advance(1.5f);
    }
}
