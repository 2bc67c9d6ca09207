namespace Pellomar.Game.Fight;

/// <summary>The comic words of the battlefield.</summary>
public enum KindOfMomoma
{
    none = -1,
    Smack,
    Boing,
    Outch,
    Pow,
    Boom,
    Zit,
    ZitJaune,
    Splat,
}
