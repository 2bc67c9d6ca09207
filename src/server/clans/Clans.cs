namespace Pellomar.Server;

/// <summary>Keeps the clans, and is the one door to changing one.</summary>
public sealed class Clans : Feature, IDisposable
{
    /// <summary>For the clans in which somebody is connected: the next moment when something happens by itself.</summary>
    private readonly Dictionary<int, Alarm> alarms = [];

    // The numbers up to 1000 are those of the bots' clans.
    public override Tables Tables { get; } = new("clans", """
        CREATE TABLE clans (id INTEGER PRIMARY KEY AUTOINCREMENT, record TEXT NOT NULL, chat TEXT NOT NULL DEFAULT '[]');
        INSERT INTO sqlite_sequence VALUES ('clans', 1000)
        """, ClanList.Table);

    private Master Master => Core.Get<Master>();

    /// <summary>A clan to read, or null. Only <see cref="Update"/> stores changes.</summary>
    public static Clan? Find(Work work, int id) =>
        id > 0 ? work.Db.Query($"SELECT record FROM clans WHERE id = {id}", row => Read(id, row.GetString(0))).FirstOrDefault() : null;

    /// <returns>Its number.</returns>
    public int CreateClan(Player founder, string name, Charter charter)
    {
        var work = founder.Work;
        var record = Documents.Write(new Clan { Name = name, Charter = charter });
        var id = work.Db.Scalar<int>($"INSERT INTO clans (record) VALUES ({record}) RETURNING id");
        Update(work, id, room => room.Enrol(founder, Rank.President));
        return id;
    }

    /// <summary>Brings a clan up to the present, lets the caller change it, and stores it. False when there is no such clan.</summary>
    public bool Update(Work work, int id, Action<ClanRoom> act)
    {
        if (Find(work, id) is not { } clan) return false;

        var chat = Documents.Read<List<ChatItem>>(work.Db.Scalar<string>($"SELECT chat FROM clans WHERE id = {id}")!);
        var room = new ClanRoom(work, clan, chat);
        ClanChest.BringUpToDate(room);
        ClanBots.BringUpToDate(room);
        ClanDuels.BringUpToDate(room);
        room.DropWhere(item => item.Until <= work.Now);
        room.Shorten();
        ClanAdmission.BringUpToDate(room);
        act(room);
        room.TellDrops();
        Store(room);
        work.AfterCommit(() => SetAlarm(room));
        return true;
    }

    /// <summary>An action of a member in the member's own clan, whichever clan the event names.</summary>
    public void OnMember(string name, Func<ClanRoom, Member, MasterEvent, ClanResult> act) => On(name, message =>
    {
        ClanResult result = ClanRefusal.PlayerNotFound;
        Update(message.Work, message.Sender.Clan, room => result = act(room, room.Clan.Find(message.Sender.Id)!, message));
        return result;
    });

    /// <summary>An action that anybody may try.</summary>
    public void On(string name, Func<MasterEvent, ClanResult> act) =>
        Master.On(name, message => message.Reply(name + ClanEvents.Answer, act(message).ToJson()));

    /// <summary>Adds the player's clan to their seat in a match set-up.</summary>
    public static void DescribeSeat(Player player, JsonMap seat)
    {
        if (Find(player.Work, player.Clan) is not { } clan) return;

        seat["no_club"] = clan.Id;
        seat["nom_club"] = clan.Name;
        seat["logo_club"] = clan.Charter.Banner;
    }

    public void Dispose()
    {
        lock (Core.Gate)
            foreach (var alarm in alarms.Values) alarm.Dispose();
    }

    private static Clan Read(int id, string record)
    {
        var clan = Documents.Read<Clan>(record);
        clan.Id = id;
        return clan;
    }

    /// <summary>A clan ends with its last member.</summary>
    private static void Store(ClanRoom room)
    {
        var db = room.Work.Db;
        var id = room.Clan.Id;
        var record = Documents.Write(room.Clan);
        var chat = Documents.Write(room.Chat);
        if (room.Clan.Members.Count == 0)
        {
            db.Execute($"DELETE FROM clans WHERE id = {id}");
            ClanList.Remove(room.Work, id);
        }
        else if (db.Execute(
            $"UPDATE clans SET record = {record}, chat = {chat} WHERE id = {id} AND (record, chat) != ({record}, {chat})") > 0)
        {
            ClanList.Put(room.Work, room.Clan);
        }
    }

    private void SetAlarm(ClanRoom room)
    {
        var clan = room.Clan;
        if (alarms.Remove(clan.Id, out var earlier)) earlier.Dispose();
        if (!clan.People.Any(member => Master.IsOnline(member.Id))) return;

        var next = room.Chat.SelectMany(item => new[] { item.Until, item.BotsTurn })
            .Append(ClanBots.NextAction(room))
            .Append(clan.Weekend.NextChange(room.Now))
            .Min()!.Value;
        alarms[clan.Id] = new(Core, Math.Max(next - room.Now, 1), later => Update(later, clan.Id, _ => { }));
    }
}
