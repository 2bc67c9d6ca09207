using System.Net;

namespace Pellomar.Server;

/// <summary>
/// The whole server as plain calls: a script and a form in, a reply out. Any thread may call; they take turns at <see cref="Gate"/>.
/// </summary>
public sealed class ServerCore : IDisposable
{
    /// <summary>In characters: an exception may repeat all that a peer has sent.</summary>
    private const int longestRefusal = 4000;

    // For a database that another program has locked. A game gives up its request after 5 seconds.
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(2), betweenTries = TimeSpan.FromSeconds(1);

    private readonly Backup? backup;
    private readonly Database database;
    private readonly Random random;
    private readonly Dispatcher dispatcher;
    private Work? current;
    private bool ended;

    // The actions to run after a commit that several requests share; null at other times.
    private List<Action>? heldBack;

    /// <exception cref="InvalidDataException">
    /// The database is damaged, without a good backup, or of a newer version. It is left as it is.
    /// </exception>
    public ServerCore(ServerOptions options)
    {
        Options = options;
        random = new(options.Seed);
        backup = options is { Folder: { } folder, KeepsBackup: true } ? new(folder, options) : null;
        database = Schema.Open(options, Features, backup);
        Limits = new(options.Limits ?? options.Rules.Numbers<LimitNumbers>("limits"));
        dispatcher = new(this);
        foreach (var feature in Features) feature.Start(this, Routes);
        backup?.Start();
        database.Patience = patience;
    }

    public ServerOptions Options { get; }

    public Limits Limits { get; }

    public Routes Routes { get; } = new();

    public IReadOnlyList<Feature> Features { get; } = Server.Features.Create();

    /// <summary>Held during every transaction. What a feature keeps in memory is guarded by it too, so no two locks can cross.</summary>
    public Lock Gate { get; } = new();

    /// <summary>Unix seconds.</summary>
    public int Now => (int)Options.Clock.GetUtcNow().ToUnixTimeSeconds();

    public T Get<T>() where T : Feature => Features.OfType<T>().Single();

    /// <summary>Answers a request of the web service. Whatever it is given, it does not throw.</summary>
    /// <param name="origin">Scheme, host and port by which the client reached us.</param>
    public Reply Handle(string script, Form form, Uri origin) => Handle(new(script, form, origin));

    /// <inheritdoc cref="Handle(string, Form, Uri)"/>
    public Reply Handle(RawRequest rawRequest) => dispatcher.Handle(rawRequest);

    /// <summary>
    /// Answers requests as <see cref="Handle(RawRequest)"/> does, each in a transaction that fails by itself, but with one write to the
    /// disk for all. It may stop early: the replies are those of the requests that it has taken.
    /// </summary>
    public List<Reply> HandleTogether(IEnumerable<RawRequest> rawRequests)
    {
        using var next = rawRequests.GetEnumerator();
        if (!next.MoveNext()) return [];

        lock (Gate)
        {
            List<Reply> replies = [];
            var afterwards = heldBack = [];
            try
            {
                database.Transact(() =>
                {
                    // Ends with a request that has left work for after the commit: the next one may need its effect.
                    do replies.Add(Handle(next.Current));
                    while (afterwards.Count == 0 && next.MoveNext());
                    return true;
                });
            }
            catch (Exception error)
            {
                Options.Log(Database.IsLocked(error)
                    ? "a request is refused: another program has locked the database"
                    : $"a commit failed: {error}");
                return [.. Enumerable.Repeat(Refusal.After(error).Reply, Math.Max(replies.Count, 1))];
            }
            finally
            {
                heldBack = null;
            }

            Committed(afterwards);
            return replies;
        }
    }

    /// <summary>
    /// Runs a transaction: all its changes are stored, or none when it throws. Inside another transaction it is a part of that one.
    /// </summary>
    public T Transact<T>(Func<Work, T> body)
    {
        lock (Gate)
        {
            if (current is not null) return body(current);

            var work = new Work(this, database, random);
            T result;
            try
            {
                current = work;
                result = database.Transact(() =>
                {
                    var done = body(work);
                    work.Players.Save();
                    return done;
                });
            }
            finally
            {
                current = null;
            }

            if (heldBack is null) Committed(work.Afterwards);
            else heldBack.AddRange(work.Afterwards);
            return result;
        }
    }

    /// <inheritdoc cref="Transact{T}"/>
    public void Transact(Action<Work> body) => Transact(work =>
    {
        body(work);
        return true;
    });

    /// <summary>
    /// For work that nobody would ask for again, such as a timer's: a failure is logged, and a server that has ended does nothing. While
    /// another program has locked the database, it waits.
    /// </summary>
    /// <param name="peer">Where the event comes from.</param>
    public void TryTransact(string what, Action<Work> body, IPAddress? peer = null)
    {
        while (!TryOnce(what, body, peer)) Task.Delay(betweenTries).Wait();
    }

    /// <summary>As <see cref="TryTransact"/>, but does not wait: false, and nothing has happened, while the database is locked.</summary>
    public bool TryOnce(string what, Action<Work> body, IPAddress? peer = null)
    {
        try
        {
            lock (Gate)
                if (!ended) Transact(body);
        }
        catch (Exception error)
        {
            if (Database.IsLocked(error)) return false;

            LogRefusal(peer, $"{what} failed: {error}");
        }

        return true;
    }

    /// <summary>
    /// Logs what a peer was refused, or has made fail. That could go on without end, so the log takes only so much from each address.
    /// </summary>
    /// <param name="peer">Null for this process itself.</param>
    public void LogRefusal(IPAddress? peer, string what)
    {
        if (!Limits.AllowLoggedRefusal(peer)) return;

        if (what.Length > longestRefusal) what = what[..longestRefusal] + "…";
        Options.Log(peer is null ? what : $"{peer}: {what}");
    }

    public void Dispose()
    {
        lock (Gate) ended = true;
        foreach (var feature in Features.OfType<IDisposable>()) feature.Dispose();
        backup?.Dispose();
        lock (Gate) database.Dispose();
        Limits.Dispose();
    }

    private void Committed(List<Action> afterwards)
    {
        foreach (var action in afterwards)
        {
            try
            {
                action();
            }
            // The change is stored: whoever asked for it must hear so.
            catch (Exception error)
            {
                Options.Log($"after a commit: {error}");
            }
        }
    }
}
