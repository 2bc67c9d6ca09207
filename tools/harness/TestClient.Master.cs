using Pellomar.Server;

namespace Pellomar.Harness;

public sealed partial class TestClient
{
    private readonly List<(string Name, JsonMap? Data)> heard = [];

    /// <summary>Null while the player is not connected.</summary>
    public MemoryLink? Link { get; private set; }

    /// <summary>All that the master has sent this player so far.</summary>
    public List<(string Name, JsonMap? Data)> Heard
    {
        get
        {
            while (Link is not null && Link.TryReceive(out var signal))
                if (signal.Kind == LinkSignalKind.Event && Json.Parse(signal.Payload) is JsonList and [string name, string text])
                    heard.Add((name, Json.TryParse(text) as JsonMap));
            return heard;
        }
    }

    /// <summary>Connects by a new link. The first event does so by itself.</summary>
    /// <param name="believedClan">The clan that the game takes its player to be in. Without it, the true one.</param>
    public TestClient Connect(int? believedClan = null)
    {
        var clan = believedClan ?? Read(player => player.Clan);
        Link = new(server.Core.Get<Master>());
        Link.Emit(MasterEvents.Identity, Json.Write(new JsonMap { ["no_joueur"] = id, ["mdp"] = password, ["no_clan"] = clan }));
        return this;
    }

    public void Disconnect()
    {
        Link?.Dispose();
        Link = null;
    }

    /// <summary>
    /// Sends an event of <see cref="ClanEvents"/> or <see cref="FriendDuelEvents"/>; returns its "_moi" answer, if it has one.
    /// </summary>
    public JsonMap? Act(string name, params (string Key, object Value)[] data) =>
        Emit(name, Json.Write(data.ToDictionary(entry => entry.Key, entry => entry.Value)));

    public JsonMap? Say(string text) => Emit(ClanEvents.Say, text);

    /// <returns>The clan's number.</returns>
    public int CreateClan(string name, string entry = Charter.Open, int minCups = 0, string description = "All fruits welcome!") =>
        Ask(Service.Clans, "club_creer", ("club_nom", name), ("club_logo_fond", 5), ("club_logo_icone", 7),
            ("club_description", description),
            ("club_coupes_min", minCups), ("club_ouvert", entry), ("club_pays", "FR")).GetInt(0, "info_club", "club_no");

    /// <summary>The number of the latest chat item that this player has heard of.</summary>
    public int LastItem() =>
        Heard.Select(told => told.Data.GetInt(0, ClanEvents.Room, "chat_ID_unique", "ID_chat_event")).Last(item => item > 0);

    private JsonMap? Emit(string name, string text)
    {
        if (Link is null) Connect();
        var before = Heard.Count;
        Link!.Emit(name, text);
        return Heard.Skip(before).FirstOrDefault(told => told.Name == name + ClanEvents.Answer).Data;
    }
}
