/*
 * Turns the two-byte type at the head of an archive record into an empty packet, then lets that
 * packet read its own body. ReplayArchive.FromBytes calls GetPacketFromType until no bytes remain,
 * and each call leaves the reader where the next record begins. Create alone decides which types
 * count as events of a match.
 */
using static Pellomar.Common.CustomOpCodes;

namespace Pellomar.Common;

public static class DatasHelper
{
    /// <summary>One record of an archive: its type, then its body.</summary>
    public static ActionHistorique GetPacketFromType(EndianBinaryReader reader)
    {
        // The cast accepts a number that has no name in the enum, so an unknown type only shows
        // when Create returns null.
        var type = (CustomOpCodes)reader.ReadInt16();
        // A record carries no length, so one of unknown type cannot be skipped: nothing tells
        // where the next would start.
        var packet = Create(type) ?? throw new InvalidDataException($"[DatasHelper] GetPacketFromType type non supporté: {type}");
        // The type is already consumed, so the packet starts at its first field.
        packet.FromBinaryReader(reader);
        return packet;
    }

    /// <summary>An empty record of that type; null for anything that is not an event of a match.</summary>
    public static ActionHistorique? Create(CustomOpCodes type) => type switch
    {
        GameServerAction_EndGame => new GameServer_FinPartie(),
        GameServerAction_EndGameResults => new GameServer_FinPartieResultat(),
        GameServerAction_InstancierFruit => new GameServer_InstancierFruit(),
        GameServerAction_InstancierTour => new GameServer_InstancierTour(),
        GameServerAction_StartPouvoirChampi => new GameServer_StartPouvoir(),
        GameServerAction_ActionFruit_ChangeEtat => new GameServer_ActionFruit_ChangeEtat(),
        GameServerAction_ActionFruit_Hit => new GameServer_ActionFruit_Hit(),
        GameServerAction_ActionFruit_LanceProjectile => new GameServer_ActionFruit_LanceProjectile(),
        GameServerAction_ActionFruit_Repousse => new GameServer_ActionFruit_Repousse(),
        GameServerAction_InstancierAbsInvoc => new GameServer_InstancierAbsInvoc(),
        GameServerAction_ProjectileAbsInvoc => new GameServer_LancerProjectileAbsInvoc(),
        GameServerAction_ActionFruit_InfosFruit => new GameServer_ActionFruit_InfosFruit(),
        GameServerAction_MajJauge => new GameServer_MajJauge(),
        GameServerAction_MajSlotSpell => new GameServer_MajSlotSpell(),
        GameServerAction_MajDeck => new GameServer_MajDeck(),
        GameServerAction_ActionFruit_Fonction => new GameServer_ActionFruit_Fonction(),
        GameServerAction_Score => new GameServer_Score(),
        ClientAction_SendEmote => new GameServer_AfficheEmote(),
        _ => null,
    };
}
