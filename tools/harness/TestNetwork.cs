using Pellomar.Server;

namespace Pellomar.Harness;

/// <summary>A request as it has arrived.</summary>
public sealed record Post(Service Service, Form Form)
{
    public bool Is(Service service, object? requestKind = null) =>
        Service == service && (requestKind is null || Form.RequestKind == $"{requestKind:D}");
}

/// <summary>The way from the game to a <see cref="TestServer"/>: a plain call, and whatever can go wrong on it.</summary>
public sealed class TestNetwork(TestServer server)
{
    private readonly List<Trouble> troubles = [];
    private readonly List<Action> held = [];

    /// <summary>Every post so far, repeated ones included.</summary>
    public List<Post> Posts { get; } = [];

    /// <summary>No connection can be made.</summary>
    public bool IsDown { get; set; }

    public int Count(Service service, object? requestKind = null) => Posts.Count(post => post.Is(service, requestKind));

    /// <summary>Disturbs the next posts of that kind: call a method of the result to say how. Otherwise their connection breaks.</summary>
    public Trouble Next(Service service, object? requestKind = null, int times = 1)
    {
        troubles.Add(new(this, post => post.Is(service, requestKind), times));
        return troubles[^1];
    }

    /// <summary>
    /// Disturbs the next posts, of whatever kind: call a method of the result to say how. Otherwise their connection breaks.
    /// </summary>
    public Trouble Next(int times = 1)
    {
        troubles.Add(new(this, _ => true, times));
        return troubles[^1];
    }

    /// <summary>Lets the replies through that were held back, and says how many.</summary>
    public int Release()
    {
        var count = held.Count;

        // With the stage's context set, the code that awaits them would continue on the thread pool, in any frame.
        var context = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(null);
        held.ForEach(deliver => deliver());
        held.Clear();
        SynchronizationContext.SetSynchronizationContext(context);
        return count;
    }

    /// <summary>Ends all trouble: posts reach the server again.</summary>
    public void Mend()
    {
        troubles.Clear();
        IsDown = false;
    }

    public HttpMessageHandler NewHandler() => new Handler(this);

    private Task<Reply> Carry(Post post)
    {
        Posts.Add(post);
        if (IsDown) throw new HttpRequestException("Connection refused");
        return troubles.Find(trouble => trouble.Takes(post))?.Fate(post) ?? Task.FromResult(Ask(post));
    }

    private Reply Ask(Post post) => server.Core.Handle(post.Service.Script, post.Form, TestServer.Origin);

    public sealed class Trouble(TestNetwork network, Func<Post, bool> concerns, int times)
    {
        internal Func<Post, Task<Reply>> Fate { get; private set; } = _ => throw new HttpRequestException("Connection reset");

        /// <summary>The server acts; its reply waits for <see cref="Release"/>, and is lost without it.</summary>
        public void HoldBack() => Fate = post =>
        {
            var reply = network.Ask(post);
            var delivery = new TaskCompletionSource<Reply>();
            network.held.Add(() => delivery.SetResult(reply));
            return delivery.Task;
        };

        /// <summary>The reply comes at once, but from another thread: the server's work is not counted as the game's.</summary>
        public void ServeAside() => Fate = post =>
        {
            var reply = Task.Factory.StartNew(() => network.Ask(post), default, TaskCreationOptions.LongRunning, TaskScheduler.Default);
            return Task.FromResult(reply.GetAwaiter().GetResult());
        };

        /// <summary>The server never hears of it, and no reply comes.</summary>
        public void Lose() => Fate = _ => new TaskCompletionSource<Reply>().Task;

        /// <summary>The server never hears of it: this text comes back.</summary>
        public void Say(string text) => Say(_ => text);

        /// <inheritdoc cref="Say(string)"/>
        public void Say(Func<Post, string> text) => Fate = post => Task.FromResult(new Reply(text(post)));

        public void Refuse(int id) => Say(new Refusal(id, "refused").Reply.Text);

        /// <summary>The server never hears of it: a good reply comes back, with this root object.</summary>
        public void Answer(JsonMap root) => Fate = post => Task.FromResult(new Reply(Json.Write(new JsonMap
        {
            ["status"] = "OK",
            ["xml_id"] = post.Form.Int("xml_id"),
            [post.Service.Root!] = new JsonMap(root) { ["service_demande"] = post.Form.RequestKind },
        })));

        /// <summary>The server acts; its whole reply is changed on the way.</summary>
        public void Rewrite(Action<JsonMap> change) => Fate = post =>
        {
            var reply = (JsonMap)Json.Parse(network.Ask(post).Text)!;
            change(reply);
            return Task.FromResult(new Reply(Json.Write(reply)));
        };

        internal bool Takes(Post post) => concerns(post) && times-- > 0;
    }

    private sealed class Handler(TestNetwork network) : HttpMessageHandler
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            var service = Service.All.FirstOrDefault(known => known.Script == request.RequestUri!.Segments[^1])
                ?? throw new HttpRequestException($"Nothing listens at {request.RequestUri}.");
            var body = await request.Content!.ReadAsStringAsync(cancellationToken).ConfigureAwait(false);

            // As on a real port, which lets nothing longer in.
            var reply = body.Length > Form.MaxBytes
                ? Refusal.BadRequest("unreadable request").Reply
                : await network.Carry(new(service, Form.Parse(body))).ConfigureAwait(false);
            return new() { Content = new ByteArrayContent(reply.Body) };
        }
    }
}
