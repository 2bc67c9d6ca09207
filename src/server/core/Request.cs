using System.Net;

namespace Pellomar.Server;

/// <summary>
/// A request whose account, password and session have been checked. A public service needs none of them, and a full login brings a new
/// session.
/// </summary>
public sealed class Request(Service service, Form form, Uri origin, Work work, Player? player, IPAddress? sender = null)
{
    public Service Service => service;

    public Form Form => form;

    /// <summary>Scheme, host and port by which the client reached us.</summary>
    public Uri Origin => origin;

    /// <inheritdoc cref="RawRequest.Sender"/>
    public IPAddress? Sender => sender;

    public Work Work => work;

    public Player Player => player ?? throw new InvalidOperationException($"{service.Key} is asked without an account.");

    public Rules Rules => work.Rules;

    public int Now => work.Now;

    /// <summary>
    /// The common block holds the player's whole state: at a login and on the way home. Otherwise it leaves out what the client
    /// would rebuild or replay on reading it, unless that has changed.
    /// </summary>
    public bool WantsEverything { get; set; }

    /// <summary>Entries for the top of the reply, beside its root object.</summary>
    public JsonMap Top { get; } = [];

    /// <summary>Names an event for the client's analytics.</summary>
    public void Report(string name) => Top["adjust_event"] = name;
}
