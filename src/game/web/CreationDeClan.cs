namespace Pellomar.Game;

public static class CreationDeClan
{
    /// <summary>The club screens read the reply: true when it was understood.</summary>
    public static Func<JsonMap, bool>? FromServiceCreeationClub { get; set; }
}
