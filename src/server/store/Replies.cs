namespace Pellomar.Server;

/// <summary>What makes a re-post the same request.</summary>
/// <param name="Run">One start of the client.</param>
/// <param name="Number">Counts that run's requests.</param>
internal readonly record struct RequestKey(string Run, int Number, int Id, Service Service)
{
    public static RequestKey Of(Service service, Form form) =>
        new(form.Text("uid", maxLength: 32), form.Int("lid", min: 0), form.Int("xml_id", min: 0), service);

    public string Script => Service.Script;

    public bool IsLogin => Service.IsLogin;
}

/// <summary>The latest answers to each player, so that a request that is posted again acts once.</summary>
internal sealed class Replies
{
    private const int keptPerPlayer = 16;
    private const int keptSecrets = 256;

    public static readonly Tables Tables = new("replies", """
        CREATE TABLE replies (
            player INTEGER NOT NULL, run TEXT NOT NULL, number INTEGER NOT NULL, id INTEGER NOT NULL, script TEXT NOT NULL,
            body TEXT NOT NULL,
            PRIMARY KEY (player, run, number, id, script)) WITHOUT ROWID
        """);

    private readonly OrderedDictionary<(string Session, RequestKey Key), Reply> secrets = [];

    public Reply? Find(Work work, Player player, RequestKey key)
    {
        var body = work.Db.Scalar<string>($"""
            SELECT body FROM replies
            WHERE player = {player.Id} AND run = {key.Run} AND number = {key.Number} AND id = {key.Id} AND script = {key.Script}
            """);
        if (body is not null) return new(body);

        // A login begins the count anew.
        if (key.IsLogin) return null;

        // Its answer may have been dropped already, and nobody waits for it any more.
        var latest = work.Db.Scalar<long>($"SELECT max(number) FROM replies WHERE player = {player.Id} AND run = {key.Run}");
        return key.Number <= latest - keptPerPlayer ? throw Refusal.BadRequest("stale request") : null;
    }

    public void Keep(Work work, Player player, RequestKey key, Reply reply)
    {
        work.Db.Execute($"""
            DELETE FROM replies
            WHERE player = {player.Id} AND ({key.IsLogin} OR run <> {key.Run} OR number <= {key.Number - keptPerPlayer})
            """);
        work.Db.Execute($"INSERT INTO replies VALUES ({player.Id}, {key.Run}, {key.Number}, {key.Id}, {key.Script}, {reply.Text})");
    }

    public Reply? FindSecret(string session, RequestKey key) => secrets.GetValueOrDefault((session, key));

    /// <summary>A reply that carries a password never reaches the disk.</summary>
    public void KeepSecret(string session, RequestKey key, Reply reply)
    {
        if (secrets.Count == keptSecrets) secrets.RemoveAt(0);
        secrets[(session, key)] = reply;
    }
}
