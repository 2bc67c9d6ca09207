/*
 * Rebuilds a frame's draw lists from a stage: Take empties them, has the stage's root fill them,
 * then sorts, so group lists and crop numbers hold only until the next Take.
 */
namespace Pellomar.Engine;

/// <summary>All that a frame shows, in order: what cameras film, and what lies on the screen.</summary>
internal sealed class Gathering
{
    private readonly List<(Crop Crop, int Above)> crops = [];
    private readonly List<DrawList> groups = [];
    private int groupsUsed;

    public DrawList World { get; } = new();

    public DrawList Screen { get; } = new();

    public int Count
    {
        get
        {
            // A group counts as one entry in its parent list besides its own contents: three
            // entries in World, one a group of four, give 7.
            var count = World.Count + Screen.Count;
            for (var i = 0; i < groupsUsed; i++) count += groups[i].Count;
            return count;
        }
    }

    public void Take(Stage stage)
    {
        crops.Clear();
        // Only the counter goes back, so Group can hand out the same lists again without
        // allocating.
        groupsUsed = 0;
        World.Clear();
        Screen.Clear();
        stage.Root.Gather(this, World, Inherited.Nothing);
        World.Sort();
        Screen.Sort();
        for (var i = 0; i < groupsUsed; i++) groups[i].Sort();
    }

    public DrawList Group(SortGroup by, DrawList around)
    {
        if (groupsUsed == groups.Count) groups.Add(new());
        var group = groups[groupsUsed++];
        // Passing on Top lets a group nested in groups still reach the outermost list.
        group.Clear(around.Top);
        (by.AmongAll ? around.Top : around).Add(group, by);
        return group;
    }

    public int Crop(Crop crop, int above)
    {
        crops.Add((crop, above));
        return crops.Count - 1;
    }

    public (Crop Crop, int Above) CropAt(int index) => crops[index];
}
