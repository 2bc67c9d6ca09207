using System.Web;

namespace Pellomar.Common;

/// <summary>An invitation is shared as an address of the server's site; the game is opened by a link of its own.</summary>
public static class Invitation
{
    public const string Scheme = "pellomar";

    public const string Friend = "friend_request", Clan = "club_request";

    /// <summary>A real one has fewer than fifty characters. A longer one would only be refused by the server, at every start.</summary>
    public const int LongestLink = 2048;

    /// <summary>The link that a shared address stands for, whatever words precede it. Any other text is returned as it is.</summary>
    public static string ToLink(string address)
    {
        if (!Uri.TryCreate(address.Trim().Split(' ')[^1], UriKind.Absolute, out var uri)) return address;

        var query = HttpUtility.ParseQueryString(uri.Query);
        return (query["invit"], query["ami"]) is (Friend or Clan, { Length: > 0 } inviter)
            ? $"{Scheme}://{query["invit"]}?ami={Uri.EscapeDataString(inviter)}"
            : address;
    }
}
