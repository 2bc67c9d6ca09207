namespace Pellomar.Common;

// What the game asks of its web services. The numbers travel as "service_demande"; clans and matches are asked by words.

/// <summary>Everyday requests of the home.</summary>
public enum MenuRequest
{
    /// <summary>The player's whole state.</summary>
    Home = 1,

    /// <summary>No game sends it, yet an answer to it is accepted.</summary>
    Reserved = 2,

    OpenStarPot = 6,
    OpenFreePot = 7,
    ListMatches = 8,
    Rename = 9,
    ListCountries = 10,
    ChooseLanguage = 11,
    KeepAlive = 12,
    OrderMagicPot = 13,

    /// <summary>Opens it before it is ready, for gems.</summary>
    BuyMagicPot = 14,

    OpenMagicPot = 15,
    SpeedUpMagicPot = 16,

    /// <summary>Buys or declines the bonus of the last match.</summary>
    DecideBonus = 17,

    /// <summary>Buys that bonus and opens the magic pot, for one price.</summary>
    TakeBonusAndPot = 18,
}

public enum CardsRequest
{
    EditDeck = 1,
    Upgrade = 2,
}

public enum ShopRequest
{
    /// <summary>Delivers what the store has sold, by its receipt. The offer of a card can be paid in gems too.</summary>
    BuyOffer = 1,

    BuyFlowers = 2,
    BuyPot = 3,
    BuyDailyCard = 4,
    ListOffers = 5,

    /// <summary>Keeps a promotion for the player while the store is asked.</summary>
    Reserve = 6,

    Release = 7,
    CollectVipGems = 8,
}

public enum MailboxRequest
{
    List = 1,
    MarkRead = 2,
    Write = 3,

    /// <summary>Lets the player's browser send one letter. One who may not write gets no ticket.</summary>
    HandOutTicket = 4,
}

public enum FriendsRequest
{
    /// <inheritdoc cref="MenuRequest.Reserved"/>
    Reserved = 1,

    /// <summary>Makes friends with the player whose link was followed.</summary>
    FollowLink = 2,

    List = 3,
    LinkSocialNetwork = 4,
    CollectBonus = 5,
}

/// <summary>From <see cref="Farm"/> on, each is a part of the island, and a field like "action_ferme" says what to do there.</summary>
public enum IslandRequest
{
    Load = 0,
    Save = 1,
    Farm = 2,
    Barracks = 3,
    Production = 4,
    Training = 5,
    Castle = 6,
    Boosters = 7,
}
