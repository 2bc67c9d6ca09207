/*
 * Feeds server messages to the static club, duel, ranking and news models and checks what they
 * then hold and which events they raise. The club messages come from club.json, where every entry
 * pairs a "room" block to send with the events, members and chat ids expected after it. Entries
 * build on one another, so a test replays the earlier ones before the one it looks at. Player and
 * club numbers are shared static state too, and tests that depend on them set them first.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Tests.Game.Data.Models;

public class ClubTests : FreshModels
{
    /// <summary>
    /// Passes the index rather than the message, since a step needs all the messages before it as
    /// well. The display name takes the entry's "quoi" text, so a failure names its step.
    /// </summary>
    public static IEnumerable<TheoryDataRow<int>> Steps =>
        ReadEvents().Select((e, i) => new TheoryDataRow<int>(i) { TestDisplayName = $"Club event {i + 1}: {e.GetString("quoi")}" });

    [Theory]
    [MemberData(nameof(Steps))]
    public void The_clubs_connection_tells_members_chat_and_events_in_order(int step)
    {
        ModelJoueur.IDJoueur = 1;
        var events = ReadEvents();
        foreach (var before in events[..step]) Receive(before);

        // Listening starts after the earlier events have been replayed, so heard holds just what
        // this step raises, in order.
        List<string> heard = [];
        Listen(heard);
        Receive(events[step]);

        Assert.Equal(events[step].GetList("evenements").GetListString()!, heard);
        Assert.Equal(events[step].GetString("membres"), string.Join(", ", ModelInfoClub.info_club_joueur.Select(j => j.display_pseudo)));
        Assert.Equal(events[step].GetListInt("chat"), ModelInfoClub.info_club_chat.ConvertAll(c => c.id_chat_event));
    }

    [Fact]
    public void Requests_for_cards_refresh_together_one_frame_later()
    {
        using var stage = new Stage();
        var times = 0;
        foreach (var clanEvent in ReadEvents()[..5]) Receive(clanEvent);
        // The listener is attached after the messages have come in and still hears the refresh,
        // because that is put off to a later frame. One step is too early; the following second
        // brings a single call.
        ModelInfoClub.GetItemChatByID(11)!.OnChange.AddListener(() => times++);

        stage.Step();
        Assert.Equal(0, times);
        stage.Advance(1);
        Assert.Equal(1, times);
    }

    /// <summary>
    /// The numbers in club_s_pot are the sizes of successive tiers, not running totals. 60 stars
    /// fill 20 and 40, which leaves 0 inside the tier of 60 at level 1. Level -1 means that no tier
    /// is full yet. 99999 exceeds the sum of 1940, so the last tier shows as full, 480 of 480.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 20, -1)]
    [InlineData(21, 1, 40, 0)]
    [InlineData(60, 0, 60, 1)]
    [InlineData(99999, 480, 480, 9)]
    public void Stars_fill_the_chest_step_by_step(int stars, int inside, int tier, int level)
    {
        ParamsJeu.FromDictionary(Map("""{"general": {"club_s_pot": [20, 40, 60, 90, 130, 180, 240, 310, 390, 480]}}"""), FromServer: true);
        ModelInfoClub.FromSocketEvent(Map($$$"""{"CLUB_SERVER__service_room": {"somme_etoiles": {{{stars}}}}}"""));
        Assert.Equal(
            (inside, tier, level), (ModelInfoClub.clubs_pot_current, ModelInfoClub.clubs_pot_target, ModelInfoClub.clubs_pot_level));
    }

    [Fact]
    public void The_chat_is_read_up_to_the_last_item_seen_online()
    {
        foreach (var clanEvent in ReadEvents()[..2]) Receive(clanEvent);
        // Without HasJoinedRoom this save does not move the mark, so one item stays unread. The
        // same call after joining does move it, and the item received next is then the one unread.
        ModelInfoClub.SaveLastChatItem();
        Assert.Equal(1, ModelInfoClub.GetUnreadChat());

        ModelInfoClub.HasJoinedRoom = true;
        ModelInfoClub.SaveLastChatItem();
        Receive(ReadEvents()[3]);
        Assert.Equal((1, 0), (ModelInfoClub.GetUnreadChat(), ModelInfoClub.GetLastMessageRead()));
    }

    [Fact]
    public void A_lively_chat_waits_for_its_pause_to_reach_the_disk()
    {
        using var stage = new Stage();
        var file = DataFolder.File("reglages.json");
        DeviceStore.Settings = new(file);
        ModelInfoClub.HasJoinedRoom = true;
        foreach (var clanEvent in ReadEvents()[..5])
        {
            Receive(clanEvent);
            ModelInfoClub.SaveLastChatItem();
            // One second between saves is too short a pause for the file to be written, so after
            // five of them the mark is held in memory alone. The three quiet seconds further down
            // let the write happen.
            stage.Advance(1);
        }

        Assert.Equal((0, false), (ModelInfoClub.GetUnreadChat(), File.Exists(file)));
        stage.Advance(3);
        // A new store on the same file has nothing in memory, so an unread count of 0 proves that
        // the mark was read from disk.
        DeviceStore.Settings = new(file);
        Assert.Equal(0, ModelInfoClub.GetUnreadChat());
    }

    [Fact]
    public void The_clubs_name_outlives_the_run_for_its_members_only()
    {
        ModelJoueur.no_clan = 40;
        Receive(ReadEvents()[0]);
        ModelInfoClub.SaveState();

        // The reset brings the saved name back while no_clan is still 40, the value at the time of
        // saving. With 41 the same reset leaves null, so a player who changed clubs does not see
        // the old name.
        ModelInfoClub.ResetTout();
        Assert.Equal("Les Pépins", ModelInfoClub.club_nom);

        ModelJoueur.no_clan = 41;
        ModelInfoClub.ResetTout();
        Assert.Null(ModelInfoClub.club_nom);
    }

    /// <summary>
    /// The player is number 1 of club 5. When neither side is theirs, as in the last row, moi is
    /// the second player, 3, but the one to spectate is the first, 2.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 2, 0, "1", 1)] // One's own side.
    [InlineData(2, 5, 1, 5, "1", 1)] // Even against a member of one's club.
    [InlineData(2, 5, 3, 6, "2", 2)] // Else the side of one's club.
    [InlineData(2, 6, 3, 5, "3", 3)]
    [InlineData(2, 6, 3, 7, "3", 2)]
    public void A_duel_is_shown_from_our_side(int j1, int club1, int j2, int club2, string me, int spectated)
    {
        ModelJoueur.IDJoueur = 1;
        ModelJoueur.no_clan = 5;
        var duel = ModelInfoDuel.FromDictionary(Map($$"""
            {"type_de_partie": "ami", "joueurs": [{"no_joueur": {{j1}}, "club_no": {{club1}}, "resultat_etoiles": {{j1}}}, {"no_joueur": {{j2}}, "club_no": {{club2}}, "resultat_etoiles": {{j2}}}]}
            """))!;
        Assert.Equal((me, spectated, TypeDePartie.ami), ($"{duel.moi!.no_joueur}", duel.GetBestToSpectate(), duel.typeDePartie));
        // The stars of both players equal their numbers, so a mix-up of the two sides would show
        // here.
        Assert.Equal(duel.moi.no_joueur, duel.etoilesMoi);
    }

    [Fact]
    public void Ranking_rows_are_json_inside_a_text()
    {
        // Row fields are read by position: "300" in a text becomes the number 300, and [2, 5] is
        // spread over two fields. The short row and the bare 7 must not make the reading throw.
        Ranking(-1, """[[1, "Zoé", "300", 40, "Les Pépins", [2, 5], 1], [2, "Malo"], 7]""", """[[40, "Les Pépins", [2, 5], 12, 9000]]""");
        Assert.Equal(new ElementClassement(1, "Zoé", 300, 40, "Les Pépins", 2, 5, true), ModelClassement.ClassementJoueurMondial.Elements[0]);
        Assert.Equal(
            new ElementClassementClub(40, "Les Pépins", 2, 5, 12, 9000, false), ModelClassement.ClassementClubMondial.Elements.Single());

        // Request 0 concerns the first list, whose broken text leaves it without data. List 2
        // still counts as having data, although this reply carries an empty one.
        Ranking(0, "[oops", "[]");
        Assert.Equal((false, true), (ModelClassement.HasData(0), ModelClassement.HasData(2)));

        // The two lists sit at positions 0 and 2 of "classement", with a null between them that
        // the reader has to pass over.
        static void Ranking(int request, string players, string clubs) => UpdateRanking(new JsonMap
        {
            ["classement_demande"] = request,
            ["classement"] = new JsonList { new JsonMap { ["json"] = players }, null, new JsonMap { ["json"] = clubs } },
        });

        static void UpdateRanking(JsonMap block) =>
            ModelPrincipal.UpdateModels(ActionsServeur.SERVICE_CLASSEMENT, new() { ["xml_id"] = 7, ["CLIENT__aff_classement"] = block }, 7);
    }

    [Fact]
    public void News_are_new_until_their_kind_is_opened()
    {
        // The second entry has no type_invit and is read as a refusal.
        Receive(ActionsServeur.SERVICE_NOTIFS_INTERNES, $$"""
            "CLIENT__aff_notifs_internes": {"service_demande": 0, "notif": [{"no_club": 4, "type_invit": "invitation", "heure": {{Now}}}, {"no_club": 4, "heure": 5}]}
            """);
        Assert.Equal([ReponseClub.Type.invitation, ReponseClub.Type.refus], ModelNotifsInternes.ReponsesClub.Select(r => r.TypeReponse));
        Assert.Equal(2, ModelNotifsInternes.NewReponsesClub);

        ModelNotifsInternes.ValideOuvertureNotifs(0);
        // Both entries name club 4, yet removing its invitation leaves one of them in the list.
        ModelNotifsInternes.RemoveInvite(4);
        Assert.Equal((0, 1), (ModelNotifsInternes.NewReponsesClub, ModelNotifsInternes.ReponsesClub.Count));
    }

    /// <summary>
    /// Parses the file again on every call, so callers do not share maps. Entries that are not
    /// objects are dropped, which matters for the indexes used above.
    /// </summary>
    private static List<JsonMap> ReadEvents() =>
        [.. ((JsonList)Json.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "game", "data", "models", "club.json")))!)
            .OfType<JsonMap>()];

    private static void Receive(JsonMap clanEvent) =>
        ModelInfoClub.FromSocketEvent(new() { ["CLUB_SERVER__service_room"] = clanEvent.GetDictionary("room") });

    /// <summary>
    /// Deletions are heard for the players and items that exist at the time of this call; one added
    /// later has no listener here.
    /// </summary>
    private static void Listen(List<string> heard)
    {
        ModelInfoClub.OnChange.AddListener(() => heard.Add("change"));
        ModelInfoClub.OnAddJoueur.AddListener(() => heard.Add("joueur+"));
        ModelInfoClub.OnAddChat.AddListener(() => heard.Add("chat+"));
        ModelInfoClub.OnClearJoueurs.AddListener(() => heard.Add("joueur-"));
        NotifDemandeCarte.OnNotif.AddListener(() => heard.Add("don"));
        foreach (var player in ModelInfoClub.info_club_joueur) player.OnDelete.AddListener(() => heard.Add($"-joueur {player.Id}"));
        foreach (var item in ModelInfoClub.info_club_chat) item.OnDelete.AddListener(() => heard.Add($"-chat {item.Id}"));
    }
}
