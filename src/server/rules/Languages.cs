namespace Pellomar.Server;

/// <param name="Name">In that language.</param>
/// <param name="Country">Where a new player who speaks it is taken to live.</param>
/// <param name="Newcomer">What a player is called, with their number, until they choose a name.</param>
public sealed record Language(string Code, string Name, string Country, string Newcomer);

/// <summary>The languages that the server speaks; the first stands in for all others.</summary>
public static class Languages
{
    public static Language[] All(Rules rules) => rules.Numbers<Language[]>("languages");

    public static Language? Find(Rules rules, string? code) => Array.Find(All(rules), language => language.Code == code);
}
