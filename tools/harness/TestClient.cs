using System.Globalization;
using Pellomar.Server;

namespace Pellomar.Harness;

/// <summary>A player who speaks to the server by hand: for its own tests, and as company for the game's player.</summary>
public sealed partial class TestClient(TestServer server, int id, string password)
{
    private int requests;

    public int Id => id;

    public string Password => password;

    public string Session { get; } = Accounts.NewSecret();

    /// <summary>The root object of the answer. A refusal throws.</summary>
    public JsonMap Ask(Service service, object? requestKind, params (string Name, object Value)[] fields)
    {
        var text = Post(service, Fill(requestKind, fields)).Text;
        return (Json.TryParse(text) as JsonMap).GetDictionary(service.Root!) ?? throw new InvalidOperationException($"Refused: {text}");
    }

    /// <summary>The form of the next request. The given fields replace the player's own ones of the same name.</summary>
    public Form Fill(object? requestKind, params (string Name, object Value)[] fields) =>
        new(Fields(requestKind, fields).Select(field => (field.Key, field.Value)));

    /// <inheritdoc cref="Fill"/>
    public Dictionary<string, string> Fields(object? requestKind, params (string Name, object Value)[] fields)
    {
        requests++;
        (string Name, object Value)[] own =
        [
            ("xml_id", 1000 + requests), ("uid", 1), ("lid", requests), ("no_joueur", id), ("mdp", password), ("session", Session),
            ("version_client", LoginService.Version), ("service_demande", $"{requestKind:D}"),
        ];
        Dictionary<string, string> all = [];
        foreach (var (name, value) in own.Concat(fields)) all[name] = Convert.ToString(value, CultureInfo.InvariantCulture)!;
        return all;
    }

    public Reply Post(Service service, Form form) => server.Core.Handle(service.Script, form, TestServer.Origin);

    public void Change(Action<Player> change) => server.Core.Transact(work => change(work.Players[id]));

    public T Read<T>(Func<Player, T> read) => server.Core.Transact(work => read(work.Players[id]));
}
