namespace Pellomar.Server;

/// <summary>What makes a re-post the same request.</summary>
/// <param name="Run">One start of the client.</param>
/// <param name="Number">Counts that run's requests.</param>
internal readonly record struct RequestKey(string Run, int Number, int Id, string Script)
{
    public static RequestKey Of(Service service, Form form) =>
        new(form.Text("uid", maxLength: 32), form.Int("lid", min: 0), form.Int("xml_id", min: 0), service.Script);

    public bool IsLogin => Script == Service.Login.Script || Script == Service.LoginSession.Script;
}

/// <summary>The latest answers to each player, so that a request that is posted again acts once.</summary>
internal sealed class Replies
{
    private const int keptPerPlayer = 16;
    private const int keptSecrets = 256;

    // The rules are most of a login's answer, and the same for everybody: only their place is kept.
    private const string rules = "\"param\":", left = rules + "null";

    // Each player has a ring of slots, which their requests take in turn: the table never grows, and a write touches one page.
    public static readonly Tables Tables = new("replies", """
        CREATE TABLE replies (
            slot INTEGER PRIMARY KEY, run TEXT NOT NULL, number INTEGER NOT NULL, id INTEGER NOT NULL, script TEXT NOT NULL,
            body TEXT NOT NULL)
        """);

    private readonly OrderedDictionary<(string Session, RequestKey Key), Reply> secrets = [];

    public static Reply? Find(Work work, Player player, RequestKey key, Form form)
    {
        var kept = work.Db.Query(
            $"SELECT run, number, id, script FROM replies WHERE slot = {Slot(player, key.Number)}",
            row => new RequestKey(row.GetString(0), row.GetInt32(1), row.GetInt32(2), row.GetString(3))).FirstOrDefault();
        if (kept == key)
        {
            var body = work.Db.Scalar<string>($"SELECT body FROM replies WHERE slot = {Slot(player, key.Number)}")!;
            return new(body.Contains(left, StringComparison.Ordinal) ? body.Replace(left, RulesFor(form, work), StringComparison.Ordinal) : body);
        }

        // Its answer has been written over, and nobody waits for it any more.
        return kept.Run == key.Run && kept.Number > key.Number && !key.IsLogin ? throw Refusal.BadRequest("stale request") : null;
    }

    public static void Keep(Work work, Player player, RequestKey key, Form form, Reply reply)
    {
        // A login begins its run's count anew. The answers to the run before it stay: a re-post of that one may still be on its way.
        if (key.IsLogin)
        {
            work.Db.Execute(
                $"DELETE FROM replies WHERE slot BETWEEN {Slot(player, 0)} AND {Slot(player, keptPerPlayer - 1)} AND run = {key.Run}");
        }

        var body = reply.Text;
        if (body.Contains(rules, StringComparison.Ordinal)) body = body.Replace(RulesFor(form, work), left, StringComparison.Ordinal);
        work.Db.Execute($"""
            INSERT OR REPLACE INTO replies VALUES ({Slot(player, key.Number)}, {key.Run}, {key.Number}, {key.Id}, {key.Script}, {body})
            """);
    }

    public Reply? FindSecret(string session, RequestKey key) => secrets.GetValueOrDefault((session, key));

    /// <summary>A reply that carries a password never reaches the disk.</summary>
    public void KeepSecret(string session, RequestKey key, Reply reply)
    {
        if (secrets.Count == keptSecrets) secrets.RemoveAt(0);
        secrets[(session, key)] = reply;
    }

    private static string RulesFor(Form form, Work work) => rules + Json.Write(work.Rules.NewerThan(form));

    private static long Slot(Player player, int number) => (long)player.Id * keptPerPlayer + number % keptPerPlayer;
}
