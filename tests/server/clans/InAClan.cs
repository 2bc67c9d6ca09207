/*
 * Sets up the clan that the tests derived from it start with, and gives them short forms for
 * common acts and checks. The constructor runs for each test, as xUnit makes a new instance every
 * time, so no test sees the clan of another. Acts go through TestClient as a game would send them;
 * Stored, Apples and Change work on the stored data directly.
 */
using Pellomar.Server;
using Pellomar.Tests.Game;
using static Pellomar.Common.ClanEvents;

namespace Pellomar.Tests.Server;

/// <summary>
/// A Friday, an open clan with one of each rank, and a stranger. All are connected, and own ten copies of <see cref="Apple"/>.
/// </summary>
public abstract class InAClan : FreshModels
{
    protected InAClan()
    {
        President = Person("Paula");
        Vice = Person("Victor");
        Elder = Person("Elsa");
        Member = Person("Max");
        Stranger = Person("Sam");
        ClanId = President.CreateClan("Fruit Salad");
        // The steps are promotions after joining: two make a vice-president, one an elder, none
        // leaves a plain member. Joining comes first because only a member has a rank to raise.
        foreach (var (mate, steps) in new[] { (Vice, 2), (Elder, 1), (Member, 0) })
        {
            mate.Act(Join, ("no_club", ClanId));
            for (var i = 0; i < steps; i++) President.Act(Promote, ("no_promotion", mate.Id));
        }
    }

    protected static CardId Apple { get; } = Rules.Default.Cards.First(card => card is { Rarity: TypeCarte.COMMON, Arena: <= 1 }).Id;

    protected TestClient President { get; }
    protected TestClient Vice { get; }
    protected TestClient Elder { get; }
    protected TestClient Member { get; }
    protected TestClient Stranger { get; }
    protected int ClanId { get; }

    /// <summary>
    /// Looks the clan up anew at each use, so it shows the latest state, and is null once the clan
    /// is not found.
    /// </summary>
    protected Clan? Stored => Server.Core.Transact(work => Clans.Find(work, ClanId));

    protected static TestClient Person(string name)
    {
        var person = OtherPlayers.Person(name).Connect();
        person.Change(player => player.Put(new(Apple, Level: 3, Copies: 10)));
        return person;
    }

    /// <summary>The name of the refusal, the status word of the answer, or "OK".</summary>
    protected static string? Outcome(JsonMap? answer) => answer.GetDictionary("status") is { } refusal
        ? $"{(ClanRefusal)refusal.GetInt("id")}"
        : answer.GetStringS(answer.GetString("status"), Room, "status");

    /// <summary>
    /// The type sent follows from the card itself, so the two cannot disagree.
    /// </summary>
    protected static JsonMap? Ask(TestClient who, CardId card) =>
        who.Act(AskCards, ("no_carte_demandee", card.Number), ("type_carte_demandee", card.IsMushroom ? "champi" : "fruit"));

    protected static JsonMap? Donate(TestClient who, int item, int copies = 1) =>
        who.Act(Give, ("ID_chat_event", item), ("quantite_donnee", copies));

    protected static int Apples(TestClient who) => who.Read(player => player.Card(Apple)!.Copies);

    /// <summary>
    /// Gives null if no such event has been heard since Heard was last cleared.
    /// </summary>
    protected static JsonMap? Last(TestClient who, string name) => who.Heard.LastOrDefault(told => told.Name == name).Data;

    /// <summary>
    /// Sends all the fields each time, so whatever a caller leaves out is set to the default here
    /// and does not keep its former value.
    /// </summary>
    protected static JsonMap? Redraw(TestClient who, string entry = Charter.Open, int minCups = 0, string description = "Fresh daily") =>
        who.Act(Edit,
        ("club_logo", new JsonList { 2, 3 }), ("club_description", description), ("club_pays", "DE"), ("club_coupes_min", minCups),
        ("club_ouvert", entry));

    /// <summary>Both ask for their duel, or the first searches alone; the match then ends with these stars.</summary>
    protected void Play(Action ask, int hostStars, int guestStars)
    {
        ScriptedReferee? referee = null;
        // Has to be in place before ask runs, because the match that ask brings about fills in the
        // referee. If no match starts, the next use of referee throws.
        Server.StartReferee = (order, heard) => referee = new(order, heard);
        ask();
        referee!.Listen().Begin().End(hostStars, guestStars, archive: [1, 2, 3]);
    }
}
