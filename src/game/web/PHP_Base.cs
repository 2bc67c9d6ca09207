namespace Pellomar.Game;

/// <summary>A request to the web services.</summary>
public static class PHP_Base
{
    /// <summary>The session that the first reply opened; every later request carries it.</summary>
    public static string? static_session { get; set; }
}
