namespace Pellomar.Game;

/// <summary>The connection to the game server of a match.</summary>
public static class Quillvexs_Client
{
    /// <summary>Set by whoever launches a match.</summary>
    public static TypeDePartie type_de_partie { get; set; } = TypeDePartie.none;
}
