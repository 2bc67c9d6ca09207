using System.Net;

namespace Pellomar.Server;

/// <summary>A request as it arrives, before anything in it has been checked.</summary>
/// <param name="Origin">Scheme, host and port by which the client reached us.</param>
/// <param name="Sender">Where it comes from, by <see cref="PeerAddress"/>; null for one of this process, which has no limits.</param>
public sealed record RawRequest(string Script, Form Form, Uri Origin, IPAddress? Sender = null);
