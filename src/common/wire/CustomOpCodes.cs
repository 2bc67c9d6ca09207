namespace Pellomar.Common;

/// <summary>What a message between a player and the referee of their match is about.</summary>
public enum CustomOpCodes : short
{
    GameServer_ClientConnected = 0,
    Client2Master_RequestGame = 1,
    Master2Client_MatchDetails = 2,
    GameServer2Master_MatchComplete = 3,
    SyncableObjects_Update = 4,
    GameServer_DeadIAs = 5,
    GameServerAction_DataPartie = 6,

    /// <summary>One number: the unix second at which play ends.</summary>
    GameServerAction_StartGame = 7,
    GameServerAction_EndGame = 8,
    GameServerAction_EndGameResults = 9,
    GameServerAction_InstancierFruit = 10,
    GameServerAction_InstancierTour = 11,
    GameServerAction_StartPouvoirChampi = 12,

    /// <summary>A text, without its length before it.</summary>
    GameServerAction_Error = 13,
    GameServerAction_ActionFruit_ChangeEtat = 14,
    GameServerAction_ActionFruit_Hit = 15,
    GameServerAction_ActionFruit_LanceProjectile = 16,
    GameServerAction_ActionFruit_Repousse = 17,
    GameServerAction_InstancierAbsInvoc = 18,
    GameServerAction_ProjectileAbsInvoc = 19,
    GameServerAction_ActionFruit_InfosFruit = 20,
    GameServerAction_MajJauge = 21,
    GameServerAction_MajSlotSpell = 22,
    GameServerAction_MajDeck = 23,
    GameServerAction_ActionFruit_Fonction = 24,
    GameServerAction_Score = 25,

    /// <summary>The player's number, as soon as they are connected.</summary>
    ClientAction_SendIDJ = 30,

    /// <summary>The player's number, when their match scene is up.</summary>
    ClientAction_ValideDataPartie = 31,
    ClientAction_ClicStack = 32,
    ClientAction_ClicPouvoirChampi = 33,

    /// <summary>Sent both ways. The answer is the only one without a <see cref="ServerEnvelope"/>.</summary>
    ClientAction_Ping = 34,
    ClientAction_Debug = 35,
    ClientAction_DemandeResync = 36,

    /// <summary>The number of an envelope that asked to be acknowledged.</summary>
    ClientAction_ValideAction = 37,

    /// <summary>Sent by a player, and passed on by the referee.</summary>
    ClientAction_SendEmote = 38,
}
