using Pellomar.Game.Home;

namespace Pellomar.Game.Older;

/// <summary>
/// The mushroom bed: a row of slots for each side, which ripen on a clock, and a menu of mushrooms. Without a
/// <see cref="PotagerController"/> choosing one plants nothing, and its own clock stands still.
/// </summary>
public sealed class GestionStacks : Component<Element>
{
    private const int slotsPerRow = 5;
    private const float slotStep = 240, edge = 64;

    private readonly TailleZoneChampi _TZC = new();
    private readonly Element RangUp, RangMiddle;

    public GestionStacks()
    {
        MenudeChoix = new(this);
        SlotsJ1 = CreateSlots(isJ1: true);
        SlotsJ2 = CreateSlots(isJ1: false);
        RangUp = CreateRow(SlotsJ2);
        RangMiddle = CreateRow(SlotsJ1);
        var zone = Frames.Create("garden/bed", 0, 0);
        zone.Pivot = Align.TopLeft;
        monHorloge.Owner.CenteredOn(Align.TopRight, -155);
        TargetNectar.CenteredOn(Align.BottomRight, -155, 190);
        zone.With(RangUp, RangMiddle, monHorloge.Owner, TargetNectar, MenudeChoix.Owner);
        zone.Add(_TZC);
        zone.Add(this);
    }

    /// <summary>A mushroom was chosen in the menu: tells the slot, and the mushroom's place in the menu.</summary>
    public event Action<Slots, int>? MushroomChosen;

    public static GestionStacks? instance { get; private set; }

    public MenuChoix MenudeChoix { get; }

    public Horloge monHorloge { get; } = new();

    /// <summary>The element that the drops of nectar fly to.</summary>
    public Element TargetNectar { get; } = Icons.Create("ui/button-mushroom", 170).With(Icons.Create(Icons.Nectar, 100));

    public IReadOnlyList<Slots> SlotsJ1 { get; }

    public IReadOnlyList<Slots> SlotsJ2 { get; }

    /// <summary>When the next slots are ripe, in seconds since the bed was made.</summary>
    public Queue<int> valuesNextChampis { get; private set; } = [];

    public int NbChampisDispos { get; private set; } = 2;

    /// <summary>The slot that the menu was opened for.</summary>
    public int indexSlot { get; private set; }

    /// <summary>The menu is open.</summary>
    public bool StateSlot { get; private set; }

    /// <summary>The heights of two rows, from the top of a zone.</summary>
    /// <param name="parts">How many rows would fill the zone, apart from its gaps.</param>
    public static (float Up, float Middle) GetRows(float height, float parts)
    {
        var row = (height - 300) / parts;
        return (-50 - row, -150 - 2 * row);
    }

    public void OnResolutionChanged()
    {
        (RangUp.Y, RangMiddle.Y) = GetRows(_TZC.Height, parts: 2);
        monHorloge.Owner.Y = -_TZC.Height / 2;
        MenudeChoix.PlaceRows(_TZC.Height);
    }

    /// <summary>Lets the player's next empty slot ripen, unless one is ripening already.</summary>
    internal void Ripen()
    {
        if (valuesNextChampis.Count > 0 && SlotsJ1.All(slot => slot.MonEtat != SlotState.waiting))
            SlotsJ1.FirstOrDefault(slot => slot.MonEtat == SlotState.empty)?.MonEtat = SlotState.waiting;
    }

    internal void OpenMenu(int slot)
    {
        if (StateSlot) return;

        indexSlot = slot;
        StateSlot = true;
        MenudeChoix.Open();
    }

    internal void Choose(int mushroomIndex)
    {
        if (!StateSlot) return;

        NbChampisDispos--;
        StateSlot = false;
        MenudeChoix.Close();
        MushroomChosen?.Invoke(SlotsJ1[indexSlot], mushroomIndex);
    }

    protected override void OnStart()
    {
        instance = this;
        _TZC.OnResolutionChanged();
        InitSlots();
    }

    protected override void OnDestroy()
    {
        if (instance == this) instance = null;
    }

    private static Element CreateRow(IReadOnlyList<Slots> slots)
    {
        var row = new Element("row").At(Align.TopLeft);
        foreach (var (i, slot) in slots.Index())
        {
            var x = edge + (i + 0.5f) * slotStep;
            row.With(Icons.Create("garden/mound", slotStep).CenteredOn(Align.Center, x, 50), slot.Owner.CenteredOn(Align.Center, x, 130));
        }

        return row;
    }

    private Slots[] CreateSlots(bool isJ1) => [.. Enumerable.Range(0, slotsPerRow).Select(index => new Slots(this, index, isJ1))];

    private void InitSlots()
    {
        valuesNextChampis = new([30, 60, 120]);
        SlotsJ1[2].MonEtat = SlotState.waiting;
        SlotsJ1[1].MonEtat = SlotState.dispo;
        SlotsJ1[0].MonEtat = SlotState.dispo;
    }
}
