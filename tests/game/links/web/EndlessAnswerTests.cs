/*
 * Checks that requests, downloads and the polling link stop reading from a server that never
 * finishes. Talker stands in for the network in all three tests and adds up in Said how much it
 * has handed out. The tests demand that the client gives up before the lower limit, while the
 * upper limit ends the answer so that a client without a bound fails the assertion instead of
 * reading for ever.
 */
using System.Net;
using Pellomar.Game.Net;
using Pellomar.Game.Web;

namespace Pellomar.Tests.Game.Links.Web;

/// <summary>Another's server, which answers for as long as the game listens.</summary>
public sealed class EndlessAnswerTests : WithServer
{
    /// <summary>
    /// Shifting by 20 multiplies by 1,048,576, so the limits are 20 and 80 MiB.
    /// </summary>
    private const int enough = 20 << 20, farTooMuch = 80 << 20;

    private readonly Talker server = new();

    [Fact]
    public void A_request_fails()
    {
        Server.LogIn();
        ControllerExternalData.CreateHandler = () => server;
        var hasFailed = false;

        ControllerExternalData.SendAction(new PHP_Menu_Affiche { callback_fail = () => hasFailed = true });
        WaitASecond();

        Assert.True(hasFailed);
        Assert.InRange(server.Said, 1, enough);
    }

    [Fact]
    public void A_download_fails()
    {
        Loaders.CreateHandler = () => server;
        // Starts as an empty download because null is the awaited sign of failure; the loop below
        // runs until the callback delivers it.
        Download? file = new([], null);

        WWWLoader.Load("https://images.example/a.png", loaded => file = loaded);
        while (file is not null) Stage.Step();

        // A failed download is tried again and each try may read up to the limit, so the bound
        // grows with the number of tries.
        Assert.InRange(server.Said, 1, WWWLoad.MAX_RETRY * enough);
    }

    [Fact]
    public void A_link_is_left_also_while_the_game_does_not_fetch_what_it_brings()
    {
        var timeout = TimeSpan.FromSeconds(30);
        using var link = new SocketIOClient(new("http://master.example/"), new(SocketTransport.Polling, timeout), server);

        // Nothing here fetches the link's events, so it has to notice the flood by itself. The
        // check comes before the using disposes of the link, so the handler can have been released
        // only by the link giving up.
        Assert.True(SpinWait.SpinUntil(() => server.IsLeft, timeout));
        Assert.InRange(server.Said, 1, enough);
    }

    private sealed class Talker : HttpMessageHandler
    {
        /// <summary>
        /// Volatile because the link may dispose of the handler on another thread than the one that
        /// waits for the flag.
        /// </summary>
        private volatile bool isLeft;

        public bool IsLeft => isLeft;

        /// <summary>In bytes.</summary>
        public long Said { get; private set; }

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            // The order of the cases matters. Other hosts get the endless stream and posts a plain
            // ok. The first poll is known by Said still being 0 and gets the opening packet, whose
            // length moves Said on; later polls bring events of about 1 MiB until the upper limit
            // closes the link.
            HttpContent answer = request switch
            {
                { RequestUri.Host: not "master.example" } => new StreamContent(new Endless(this)),
                { Method.Method: "POST" } => new StringContent("ok"),
                _ when Said == 0 => new StringContent(Say("""0{"sid":"a","pingInterval":10000,"pingTimeout":10000}""")),
                _ when Said > farTooMuch => new StringContent(SocketIOPackets.Close),
                _ => new StringContent(Say(SocketIOPackets.Event + SocketIOPackets.Payload("news", new('x', 1 << 20)))),
            };
            return Task.FromResult(new HttpResponseMessage(HttpStatusCode.OK) { Content = answer });
        }

        protected override void Dispose(bool disposing)
        {
            isLeft = true;
            base.Dispose(disposing);
        }

        private string Say(string text)
        {
            Said += text.Length;
            return text;
        }

        /// <summary>
        /// Since it cannot seek, StreamContent finds no length to announce, and the client has to
        /// count while it reads.
        /// </summary>
        private sealed class Endless(Talker talker) : MemoryStream
        {
            public override bool CanSeek => false;

            public override int Read(Span<byte> buffer)
            {
                buffer.Fill((byte)'x');
                talker.Said += buffer.Length;
                // Returning 0 means the end of the stream.
                return talker.Said < farTooMuch ? buffer.Length : 0;
            }

            /// <summary>
            /// This and the asynchronous overload lead to the span version, so bytes are counted
            /// either way; the inherited ones would read the empty memory buffer.
            /// </summary>
            public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));

            public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellationToken = default) => new(Read(buffer.Span));
        }
    }
}
