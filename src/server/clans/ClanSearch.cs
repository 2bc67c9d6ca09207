using System.Globalization;

namespace Pellomar.Server;

/// <summary>What a player looks for in a clan. A field that his form leaves out filters nothing.</summary>
/// <param name="homeland">His own country, which the game's short form sends unasked.</param>
internal sealed class ClanSearch(Form form, string homeland)
{
    private const string notPrivate = "nonprive";
    private const CompareOptions loosely = CompareOptions.IgnoreCase | CompareOptions.IgnoreNonSpace;

    private readonly string name = form.OptionalText("nom_specifique")?.Trim() ?? "";

    public bool Finds(Clan clan, int cups) =>
        CultureInfo.InvariantCulture.CompareInfo.IndexOf(clan.Name, name, loosely) >= 0
        && FitsCountry(clan.Charter.Country)
        && FitsEntry(clan.Charter.Entry)
        && FitsSize(clan.Members.Count)
        && FitsCups(clan.Charter.MinCups, "coupe_min")
        && FitsCups(cups, "coupe");

    // Who types the name of a friend's clan wants to find it abroad too.
    private bool FitsCountry(string country) =>
        form.OptionalText("pays_de_recherche") is not { } wanted || wanted == country || (wanted == homeland && name != "");

    private bool FitsEntry(string entry) => form.OptionalText("ouvert") switch
    {
        null => true,
        notPrivate => entry != Charter.ByInvitation,
        var wanted => entry == wanted,
    };

    private bool FitsSize(int members) =>
        members >= (form.OptionalInt("membre_min") ?? 0) && members <= (form.OptionalInt("membre_max") ?? int.MaxValue);

    private bool FitsCups(int cups, string field) =>
        form.OptionalInt(field) is not { } bound || (form.OptionalText($"{field}_sign") == "<=" ? cups <= bound : cups >= bound);
}
