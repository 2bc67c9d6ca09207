using System.Net;
using Pellomar.Game.Net;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>Sits on the game's lines to the web service and to the master: it records what passes, and slips in what it is given.</summary>
public sealed class Wiretap(TestServer server)
{
    private readonly Queue<string> slipped = [];

    public bool IsRecording { get; set; } = true;

    public List<(Service Service, JsonMap Fields)> Forms { get; } = [];

    public List<(string Name, string Text)> Emitted { get; } = [];

    /// <summary>The master's packets.</summary>
    public List<string> Heard { get; } = [];

    /// <summary>May put another body in the place of a reply's.</summary>
    public Func<Post, byte[], byte[]>? Tamper { get; set; }

    /// <summary>To be called again whenever the server has been plugged in.</summary>
    public void PlugIn()
    {
        ControllerExternalData.CreateHandler = () => new Handler(this, server.Network.NewHandler());
        MasterSocketIO.OpenLink = (_, _) => new Link(this, new(server.Core.Get<Master>()));
    }

    /// <summary>The game gets that packet from the master, ahead of all others.</summary>
    public void Slip(string packet) => slipped.Enqueue(packet);

    private sealed class Handler(Wiretap tap, HttpMessageHandler inner) : DelegatingHandler(inner)
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            var response = await base.SendAsync(request, cancellationToken).ConfigureAwait(false);
            var service = Service.All.First(known => known.Script == request.RequestUri!.Segments[^1]);
            var form = await request.Content!.ReadAsStringAsync(cancellationToken).ConfigureAwait(false);
            var fields = form.Split('&').Select(pair => pair.Split('='));
            if (tap.IsRecording)
                tap.Forms.Add((service, new(fields.ToDictionary(pair => pair[0], object? (pair) => WebUtility.UrlDecode(pair[1])))));

            var body = await response.Content.ReadAsByteArrayAsync(cancellationToken).ConfigureAwait(false);
            response.Content = new ByteArrayContent(tap.Tamper?.Invoke(new(service, Form.Parse(form)), body) ?? body);
            return response;
        }
    }

    private sealed class Link(Wiretap tap, MemoryLink inner) : IMasterLink
    {
        public void Emit(string name, string text)
        {
            if (tap.IsRecording) tap.Emitted.Add((name, text));
            inner.Emit(name, text);
        }

        public bool TryReceive(out LinkSignal signal)
        {
            if (tap.slipped.TryDequeue(out var packet)) signal = new(LinkSignalKind.Event, packet);
            else if (!inner.TryReceive(out signal)) return false;

            if (tap.IsRecording && signal.Kind == LinkSignalKind.Event) tap.Heard.Add(signal.Payload);
            return true;
        }

        public void Dispose() => inner.Dispose();
    }
}
