namespace Pellomar.Game;

/// <summary>One of the two lanes that lie above each other. The near side's towers stand on the bottom one.</summary>
public enum Floor
{
    bottom,
    up,
}
