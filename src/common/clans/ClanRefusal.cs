namespace Pellomar.Common;

/// <summary>Why a clan action is refused. Each action knows only some of these reasons; after any other, the game restarts.</summary>
public enum ClanRefusal
{
    ClanUnreadable = 2010,
    BadEvent = 6001,
    ClanNotFound = 6003,
    ClanClosedDown = 6004,
    AlreadyInClan = 6008,
    InviterNotFound = 6009,
    RankTooLow = 6011,
    PlayerNotFound = 6012,
    NoChest = 6013,
    AskedTooSoon = 6015,
    CardNotOwned = 6016,
    NotInThisPeriod = 6017,
    BadChatItem = 6018,
    ReceivedEnough = 6019,
    TooFewCards = 6020,
    ChatItemNotFound = 6022,
    RankTooHigh = 6023,
    PrivateClan = 6024,
    OtherRequestPending = 6025,
    DuelFull = 6026,
    GaveEnough = 6027,
    ToOneself = 6028,
    RequestWaiting = 6029,
}
