using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>A member or a chat item: the server updates it in place, and the screens listen to it.</summary>
public abstract class ClanItem
{
    public CustomEvent OnChange { get; } = new();

    /// <summary>Raised just before the clan drops it.</summary>
    public CustomEvent OnDelete { get; } = new();

    /// <summary>What the server recognises it by.</summary>
    public abstract int Id { get; }

    /// <summary>Takes what the map brings and keeps the rest.</summary>
    public abstract void UpdateInfos(JsonMap datas);
}
