namespace Pellomar.Engine;

/// <summary>A named level of the picture: everything in it is drawn over everything in layers of a lower rank.</summary>
/// <param name="Mask">The bits by which a camera chooses what it sees; see <see cref="Camera.LayerMask"/>.</param>
public sealed record Layer(string Name, short Rank, uint Mask = 1)
{
    public static readonly Layer Default = new("Default", 0);
}
