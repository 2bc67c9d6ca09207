/*
 * Stands in for a game on both of its channels: events over a MemoryLink to the master, and
 * requests handed straight to the core without a network. Both carry the same id and password, the
 * requests also the session. Connect has to come before any event is sent or heard, while requests
 * work without a link.
 */
using System.Net;
using Pellomar.Server;

namespace Pellomar.Tests.Server;

/// <summary>A player who speaks to the master and the web service by hand.</summary>
public sealed class Caller(ServerCore core, int id, string password, string session)
{
    /// <summary>
    /// Numbers the requests from 1 as xml_id; it goes on counting when the caller connects again.
    /// </summary>
    private int requests;

    public int Id => id;

    public string Password => password;

    public MemoryLink Link { get; private set; } = null!;

    /// <summary>By a new link; the old one is not closed.</summary>
    /// <param name="from">The player's address, if not this machine's.</param>
    public Caller Connect(IPAddress? from = null)
    {
        // Only the property is replaced, so a test that wants to look at the former link has to
        // keep it before calling this.
        Link = new(core.Get<Master>(), from);
        Emit(MasterEvents.Identity, new() { ["no_joueur"] = id, ["mdp"] = password });
        return this;
    }

    public void Emit(string name, JsonMap data) => Link.Emit(name, Json.Write(data));

    public void Search(bool forceBot = false, params int[] recentOpponents) => Emit(MasterEvents.Search,
        new() { ["version"] = MasterEvents.Version, ["force_ia"] = forceBot ? 1 : 0, ["joueurs_affrontes"] = recentOpponents });

    /// <summary>
    /// Both ids are given by the test, so the caller need not be either of them.
    /// </summary>
    public void Duel(int inviter, int invited) => Emit(MasterEvents.Duel,
        new() { ["version"] = MasterEvents.Version, ["no_joueur_inviteur"] = inviter, ["no_joueur_invite"] = invited });

    /// <summary>What the master has sent since the last look.</summary>
    public List<(string Name, JsonMap? Data)> Heard() =>
        [.. Events(Link).Select(heard => (heard.Name, Json.TryParse(heard.Text) as JsonMap))];

    /// <summary>
    /// Takes signals off the link as it is enumerated, so an event is seen once only. Other kinds
    /// of signal, and payloads that are not a pair of strings, are taken off and passed over.
    /// </summary>
    public static IEnumerable<(string Name, string Text)> Events(IMasterLink link)
    {
        while (link.TryReceive(out var signal))
            if (signal.Kind == LinkSignalKind.Event && Json.Parse(signal.Payload) is JsonList and [string name, string text])
                yield return (name, text);
    }

    /// <summary>The root object of the answer.</summary>
    public JsonMap Ask(Service service, object requestKind, params (string Name, object Value)[] fields) =>
        (Json.Parse(Post(service, requestKind, fields).Text) as JsonMap).GetDictionary(service.Root!)!;

    /// <summary>
    /// The format D turns an enum value into its number and leaves a string as it is, so
    /// "verification" goes out unchanged.
    /// </summary>
    public Reply Post(Service service, object requestKind, params (string Name, object Value)[] fields)
    {
        (string Name, object Value)[] all =
        [
            ("xml_id", ++requests), ("uid", 1), ("lid", 1), ("no_joueur", id), ("mdp", password), ("session", session),
            ("service_demande", $"{requestKind:D}"), .. fields,
        ];
        return core.Handle(service.Script, new(all.Select(field => (field.Name, $"{field.Value}"))), new("https://garden.example"));
    }

    public string? Verify() => Ask(Service.Match, "verification").GetString("action");

    /// <summary>
    /// Finds the player by id at each call, so it sees what earlier events and requests have
    /// stored.
    /// </summary>
    public T Read<T>(Func<Player, T> read) => core.Transact(work => read(work.Players[id]));
}
