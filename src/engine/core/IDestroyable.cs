using System.Diagnostics.CodeAnalysis;

namespace Pellomar.Engine;

/// <summary>Something that can be destroyed while others still hold a reference to it.</summary>
public interface IDestroyable
{
    bool IsDestroyed { get; }
}

public static class DestroyableExtensions
{
    /// <summary>False for null and for what was destroyed: the test to make before using a kept reference.</summary>
    public static bool IsAlive([NotNullWhen(true)] this IDestroyable? thing) => thing is { IsDestroyed: false };
}
