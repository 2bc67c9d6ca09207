namespace Pellomar.Game.Fight;

/// <summary>
/// What a fighter does on every device of a match at once. The numbers are sent as one byte, and kept in replays: never change one. No two
/// may be the same, since a fighter would then do both.
/// </summary>
public enum FighterAct
{
    FlyIntoVortex = 22,
    MakeNectar = 23,
    ThrowBoomerang = 51,
    NoticeEnemyInRange = 52,
    Fart = 62,
    Strike = 93,
    NoticeEnemyBehind = 94,
    OpenVortex = 99,
    Leap = 127,
    ShowHealing = 157,
    BreatheFart = 159,
    ChangeFloor = 184,
    RestoreToad = 200,
    RestoreEffects = 201,
    Transform = 236,
    LoadToadShot = 251,
}
