namespace Pellomar.Server;

/// <summary>
/// The numbers of clan life that only the server knows, all times in seconds; and those of the client's rules that it checks.
/// </summary>
public sealed record ClanNumbers(
    int ChatLength, int ApplicationsKept, int NoticesKept, int BetweenNotices, int Ban, int Application, int Invitation, int Inactivity,
    int DuelOffer, int DuelStart, int DuelMatch, int SharedReplay, int SearchResults, int RankingLength)
{
    public static ClanNumbers Of(Rules rules) => rules.Numbers<ClanNumbers>("clans");

    public static int MaxMembers(Rules rules) => Section(rules).GetInt("taille_max_club");

    public static int FirstLevel(Rules rules) => Section(rules).GetInt("niv_deblocage_club");

    /// <summary>How long a request for cards stands, which is also how long its author waits for the next.</summary>
    public static int RequestLasts(Rules rules) => Section(rules).GetInt("duree_demande_max");

    /// <summary>
    /// How many copies a player of that arena may ask for and give, and what a gift earns. Nothing for a card that is unknown.
    /// </summary>
    public static ParamDonClubArene Gifts(Rules rules, CardId card, int arena)
    {
        var rarity = rules.Card(card)?.Rarity ?? TypeCarte.NON_INVOQUEE;
        return Section(rules).GetRecords("dons", (row, place) => new ParamDonClub(row, place))!
            .Find(row => row.typeCarte == rarity)?.ToParamClubDonArene(arena) ?? new(rarity, 0, 0, 0, 0);
    }

    /// <summary>The number of steps that these stars fill.</summary>
    public static int ChestLevel(Rules rules, int stars) =>
        Math.Max(0, ChestProgress.Of(rules.Section("general").GetListInt("club_s_pot")!, stars).Level);

    private static JsonMap Section(Rules rules) => rules.Section("arene_et_club");
}
