namespace Pellomar.Engine;

/// <summary>
/// Draws its object's whole branch as one thing, at one place of the order; orders inside the branch count only among themselves.
/// Switched off, the branch mixes with its surroundings.
/// </summary>
public sealed class SortGroup : Component
{
    public Layer Layer { get; set; } = Layer.Default;

    public int Order { get; set; }

    /// <summary>Finds its place among the whole picture, not inside the group around it.</summary>
    public bool IsTopLevel { get; set; }

    protected override void OnEnable() => Owner.sortGroup = this;

    protected override void OnDisable()
    {
        if (Owner.sortGroup == this) Owner.sortGroup = null;
    }
}
