namespace Pellomar.Game.Web;

/// <summary>
/// Gives up a request that takes too long, with a <see cref="TimeoutException"/>: that tells it from one that was cancelled.
/// </summary>
public sealed class TimeoutHandler(HttpMessageHandler inner) : DelegatingHandler(inner)
{
    public TimeSpan DefaultTimeout { get; set; } = TimeSpan.FromSeconds(100);

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        using var timeout = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken);
        timeout.CancelAfter(request.GetTimeout() ?? DefaultTimeout);
        try
        {
            return await base.SendAsync(request, timeout.Token).ConfigureAwait(false);
        }
        catch (OperationCanceledException) when (!cancellationToken.IsCancellationRequested)
        {
            throw new TimeoutException();
        }
    }
}

public static class HttpRequestExtensions
{
    /// <summary>The request's own time-out, if it has one.</summary>
    public static TimeSpan? GetTimeout(this HttpRequestMessage request) =>
        request.Options.TryGetValue(new HttpRequestOptionsKey<TimeSpan>("RequestTimeout"), out var timeout) ? timeout : null;
}
