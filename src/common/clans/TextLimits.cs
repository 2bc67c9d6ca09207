namespace Pellomar.Common;

/// <summary>How many characters a player may write, in a field of the game as on the server.</summary>
public static class TextLimits
{
    public const int Chat = 254;
    public const int ClanName = 20;
    public const int ClanDescription = 60;
    public const int Title = 60;
    public const int ClanMessage = 500;
    public const int SupportMessage = 2000;
}
