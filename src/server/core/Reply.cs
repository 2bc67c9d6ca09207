using System.Text;

namespace Pellomar.Server;

/// <summary>What goes back to the client.</summary>
public sealed record Reply(byte[] Body, string ContentType = "application/octet-stream")
{
    public Reply(string text)
        : this(Encoding.UTF8.GetBytes(text), $"{(text.StartsWith('{') ? "application/json" : "text/plain")}; charset=utf-8")
    {
    }

    public string Text => Encoding.UTF8.GetString(Body);
}
