namespace Pellomar.Game;

/// <summary>The comic words of the battlefield.</summary>
public static class Momomato
{
    public enum KindOfMomoma
    {
        Smack,
        Boing,
        Outch,
        Pow,
        Boom,
        Zit,
        ZitJaune,
        Splat,
    }
}
