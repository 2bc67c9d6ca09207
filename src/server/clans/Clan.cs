using System.Text.Json.Serialization;

namespace Pellomar.Server;

/// <summary>The ranks in a clan, from lowest to highest.</summary>
public enum Rank { Member, Elder, VicePresident, President }

public sealed class Member
{
    public required int Id { get; init; }
    public Rank Rank { get; set; }
    public int Since { get; init; }

    /// <summary>For the chest of the latest weekend.</summary>
    public int Stars { get; set; }
    public int CardsGiven { get; set; }

    public bool IsBot => Id >= Side.BotIds;

    public bool Leads => Rank >= Rank.VicePresident;
}

/// <summary>What its leaders may change in a clan.</summary>
/// <param name="Entry">Who may join, in the client's word.</param>
public sealed record Charter(int Ground, int Emblem, string Description, string Country, int MinCups, string Entry)
{
    public const string Open = "oui", OnRequest = "non", ByInvitation = "prive";

    private const int maxDrawings = 100;

    [JsonIgnore]
    public JsonList Banner => [Ground, Emblem];

    /// <summary>The charter cleaned up, as it is stored; null for one that the game's own form cannot make.</summary>
    /// <param name="homeland">Takes the place of a country that is not known.</param>
    public Charter? Checked(Rules rules, string homeland) =>
        Ground is >= 0 and < maxDrawings && Emblem is >= 0 and < maxDrawings && MinCups >= 0
            && Entry is Open or OnRequest or ByInvitation && Description.Length <= TextLimits.ClanDescription
            ? this with
            {
                Description = Names.Clean(Description),
                Country = Countries.Of(rules).Names.ContainsKey(Country) ? Country : homeland,
            }
            : null;
}

/// <summary>A leader's message to the inbox of every member.</summary>
public sealed record Notice(string Author, string Title, string Text, int At);

/// <summary>A clan's record. It is changed only inside <see cref="Clans.Update"/>.</summary>
public sealed class Clan
{
    [JsonIgnore]
    public int Id { get; internal set; }

    public required string Name { get; init; }
    public required Charter Charter { get; set; }
    public List<Member> Members { get; init; } = [];

    /// <summary>By expelled player: when they may come back.</summary>
    public Dictionary<int, int> Bans { get; init; } = [];
    public List<Notice> Notices { get; init; } = [];

    /// <summary>The number of the latest chat item.</summary>
    public int LastItem { get; set; }

    /// <summary>The one that the members' stars belong to.</summary>
    public Weekend Weekend { get; set; }
    public bool IsChestPaid { get; set; }

    /// <summary>When one of its bots asks for cards.</summary>
    public int NextBotRequest { get; set; }

    public bool HasBots => Members.Exists(member => member.IsBot);

    [JsonIgnore]
    public IEnumerable<Member> People => Members.Where(member => !member.IsBot);

    public Member? Find(int player) => Members.Find(member => member.Id == player);
}
