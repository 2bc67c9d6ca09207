namespace Pellomar.Engine;

/// <summary>A named level of the picture: everything in it is drawn over everything in layers of a lower rank.</summary>
public sealed record Layer(string Name, short Rank)
{
    public static readonly Layer Default = new("Default", 0);
}
