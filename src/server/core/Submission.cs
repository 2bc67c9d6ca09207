namespace Pellomar.Server;

/// <summary>A request as it arrives, before anything in it has been checked.</summary>
/// <param name="Origin">Scheme, host and port by which the client reached us.</param>
public sealed record Submission(string Script, Form Form, Uri Origin);
