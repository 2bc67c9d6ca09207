namespace Pellomar.Engine;

/// <summary>
/// What a thing to draw takes over from the branches it is in; crop and fade by their number in the <see cref="RenderQueue"/>, or -1.
/// </summary>
internal readonly record struct Inherited(float Alpha, Shade Shade, int Crop, int Fade)
{
    public static readonly Inherited Nothing = new(1, Shade.None, -1, -1);
}

/// <summary>Visuals and groups of them, put in the order of drawing. Kept from frame to frame, so that it allocates nothing.</summary>
internal sealed class DrawList
{
    internal record struct Entry(Visual? Visual, DrawList? Group, Inherited From);

    private Entry[] items = new Entry[16];
    private long[] keys = new long[16];
    private int[] places = new int[16];
    private bool sorted;

    public DrawList() => Top = this;

    /// <summary>The list of the whole picture that this one is part of; itself when it is that list.</summary>
    public DrawList Top { get; private set; }

    public int Count { get; private set; }

    public ref readonly Entry this[int at] => ref items[places[at]];

    public void Clear(DrawList? top = null)
    {
        // Unused places must not keep what they held: a screen that is gone would stay in memory.
        Array.Clear(items, 0, Count);
        Count = 0;
        sorted = true;
        Top = top ?? this;
    }

    public void Add(Visual visual, in Inherited from) =>
        Add(new(visual, null, from), Layer.Default, visual.Order, visual.World.M43);

    public void Add(DrawList group, SortGroup by, in Inherited from) => Add(new(null, group, from), by.Layer, by.Order, by.Owner.World.M43);

    private void Add(in Entry item, Layer layer, int order, float depth)
    {
        if (Count == items.Length)
        {
            Array.Resize(ref items, Count * 2);
            Array.Resize(ref keys, Count * 2);
            Array.Resize(ref places, Count * 2);
        }

        // Layer, order, far before near, then the order of the tree: 16 bits each.
        var far = (long)Math.Clamp(-depth * 100, short.MinValue, short.MaxValue) - short.MinValue;
        var place = (long)Math.Clamp(order, short.MinValue, short.MaxValue) - short.MinValue;
        var key = (long)layer.Rank << 48 | place << 32 | far << 16 | (long)(Count & 0xFFFF);

        items[Count] = item;
        keys[Count] = key;
        places[Count] = Count;
        if (Count > 0 && key < keys[Count - 1]) sorted = false;
        Count++;
    }

    public void Sort()
    {
        if (sorted) return;

        Array.Sort(keys, places, 0, Count);
        sorted = true;
    }
}
