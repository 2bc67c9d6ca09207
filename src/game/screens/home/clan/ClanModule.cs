/*
 * Connects the clan page to the game: what it resets, which pictures it needs, and which of its
 * methods answer the club's events.
 */
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

/// <summary>The clan page: search, founding, chat, card requests, duels and the clan's pot.</summary>
public sealed class ClanModule : GameModule
{
    public override (ResetStep Step, Action Act)[] Reset => [(ResetStep.ClanDuel, HomeClanSprite.DoDebloqueForClanForDuel)];

    public override Action[] FullReset => [HomeClanSprite.Forget];

    public override IEnumerable<string> Images =>
        [.. Pictures.In("clan"), .. Pictures.In("banners"), .. ClanHouse.Images, PotZone.Pot];

    public override void Wire()
    {
        // Read anew at each call, so later changes of the flag are seen.
        ActionsClub.BloqueControlsForDuel = static () => HomeClanSprite.BloqueControlsForDuel;
        ActionsClub.Admitted += HomeClanSprite.InitModeClanQuandJoin;
        ActionsClub.Expelled += HomeClanSprite.DesinitModeClanStatic;
        // Handlers run in the order they are added: the old chat must go before GenereChats builds
        // the new one.
        ActionsClub.RoomJoined += GestionItemsChat.DesinitChat;
        ActionsClub.RoomJoined += GestionItemsChat.GenereChats;
        ActionsClub.RoomJoined += GestionFicheClub.UpdateButtons;
    }
}
