namespace Pellomar.Server;

/// <summary>Brings HTTP requests to a server of the same process without a socket: the answer is there when the call returns.</summary>
public sealed class InlineHandler(ServerCore core) : HttpMessageHandler
{
    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var address = request.RequestUri!;
        var form = Form.Parse(await request.Content!.ReadAsStringAsync(cancellationToken).ConfigureAwait(false));
        var reply = core.Handle(address.Segments[^1], form, new(address, "/"));
        return new() { Content = new ByteArrayContent(reply.Body) };
    }
}
