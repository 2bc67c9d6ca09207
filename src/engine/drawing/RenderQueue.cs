namespace Pellomar.Engine;

/// <summary>All that a frame shows, in order: what cameras film, and what lies on the screen.</summary>
internal sealed class RenderQueue
{
    private readonly List<DrawList> groups = [];
    private int groupsUsed;

    public List<(Crop Crop, int Above)> Crops { get; } = [];

    /// <summary>The opacities of the branches that fade as a whole.</summary>
    public List<float> Fades { get; } = [];

    public DrawList World { get; } = new();

    public DrawList Screen { get; } = new();

    public int Count
    {
        get
        {
            var count = World.Count + Screen.Count;
            for (var i = 0; i < groupsUsed; i++) count += groups[i].Count;
            return count;
        }
    }

    public void Collect(Stage stage)
    {
        Crops.Clear();
        Fades.Clear();
        for (var i = 0; i < groupsUsed; i++) groups[i].Clear();
        groupsUsed = 0;
        World.Clear();
        Screen.Clear();
        stage.Root.Gather(this, World, Inherited.Nothing);
        World.Sort();
        Screen.Sort();
        for (var i = 0; i < groupsUsed; i++) groups[i].Sort();
    }

    public DrawList Group(SortGroup by, DrawList around, in Inherited state)
    {
        if (groupsUsed == groups.Count) groups.Add(new());
        var group = groups[groupsUsed++];
        group.Clear(around.Top);
        (by.IsTopLevel ? around.Top : around).Add(group, by, state);
        return group;
    }

    /// <summary>
    /// What a branch takes over from a look. The outermost fade holds for the branch as a whole; those inside it only make each thing more
    /// transparent.
    /// </summary>
    public Inherited Inherit(Look look, in Inherited above)
    {
        var alpha = look.Alpha * (look.Tint.Alpha / 255f);
        var state = above with { Shade = above.Shade.With(look) };
        if (alpha >= 1) return state;
        if (above.Fade >= 0 || alpha <= 0) return state with { Alpha = above.Alpha * alpha };

        Fades.Add(alpha);
        return state with { Fade = Fades.Count - 1 };
    }

    public Inherited Inherit(Crop crop, in Inherited above)
    {
        Crops.Add((crop, above.Crop));
        return above with { Crop = Crops.Count - 1 };
    }
}
