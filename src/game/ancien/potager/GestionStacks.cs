using Pellomar.Game.Home;

namespace Pellomar.Game.Ancien;

/// <summary>
/// The mushroom bed: a row of slots for each side, which ripen on a clock, and a menu of mushrooms. Without a
/// <see cref="PotagerController"/> choosing one plants nothing, and its own clock stands still.
/// </summary>
public sealed class GestionStacks : Component<Element>
{
    private const int slotsParRang = 5;
    private const float pasDesSlots = 240, bord = 64;

    private readonly TailleZoneChampi _TZC = new();
    private readonly Element RangUp, RangMiddle;

    public GestionStacks()
    {
        MenudeChoix = new(this);
        SlotsJ1 = CreerLesSlots(isJ1: true);
        SlotsJ2 = CreerLesSlots(isJ1: false);
        RangUp = Rang(SlotsJ2);
        RangMiddle = Rang(SlotsJ1);
        var zone = Cadres.Creer("potager/carre", 0, 0);
        zone.Pivot = Align.TopLeft;
        monHorloge.Owner.CentreSur(Align.TopRight, -155);
        TargetNectar.CentreSur(Align.BottomRight, -155, 190);
        zone.Avec(RangUp, RangMiddle, monHorloge.Owner, TargetNectar, MenudeChoix.Owner);
        zone.Add(_TZC);
        zone.Add(this);
    }

    /// <summary>Told the slot, and the mushroom's place in the menu.</summary>
    public event Action<Slots, int>? ChampiChoisi;

    public static GestionStacks? instance { get; private set; }

    public MenuChoix MenudeChoix { get; }

    public Horloge monHorloge { get; } = new();

    /// <summary>Where drops of nectar fly.</summary>
    public Element TargetNectar { get; } = Icones.Creer("ui/bouton-champi", 170).Avec(Icones.Creer(Icones.Nectar, 100));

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
    /// <param name="parts">What is left of the zone between its gaps is cut into this many.</param>
    public static (float Up, float Middle) Rangs(float hauteur, float parts)
    {
        var rang = (hauteur - 300) / parts;
        return (-50 - rang, -150 - 2 * rang);
    }

    public void OnResolutionChanged()
    {
        (RangUp.Y, RangMiddle.Y) = Rangs(_TZC.Height, parts: 2);
        monHorloge.Owner.Y = -_TZC.Height / 2;
        MenudeChoix.Placer(_TZC.Height);
    }

    /// <summary>One of the player's slots ripens at a time.</summary>
    internal void FaireMurir()
    {
        if (valuesNextChampis.Count > 0 && SlotsJ1.All(slot => slot.MonEtat != SlotState.waiting))
            SlotsJ1.FirstOrDefault(slot => slot.MonEtat == SlotState.empty)?.MonEtat = SlotState.waiting;
    }

    internal void OuvrirLeMenu(int slot)
    {
        if (StateSlot) return;

        indexSlot = slot;
        StateSlot = true;
        MenudeChoix.Ouvrir();
    }

    internal void Choisir(int indexChampi)
    {
        if (!StateSlot) return;

        NbChampisDispos--;
        StateSlot = false;
        MenudeChoix.Fermer();
        ChampiChoisi?.Invoke(SlotsJ1[indexSlot], indexChampi);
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

    private static Element Rang(IReadOnlyList<Slots> slots)
    {
        var rang = new Element("rang").A(Align.TopLeft);
        foreach (var (i, slot) in slots.Index())
        {
            var x = bord + (i + 0.5f) * pasDesSlots;
            rang.Avec(Icones.Creer("potager/motte", pasDesSlots).CentreSur(Align.Center, x, 50), slot.Owner.CentreSur(Align.Center, x, 130));
        }

        return rang;
    }

    private Slots[] CreerLesSlots(bool isJ1) => [.. Enumerable.Range(0, slotsParRang).Select(index => new Slots(this, index, isJ1))];

    private void InitSlots()
    {
        valuesNextChampis = new([30, 60, 120]);
        SlotsJ1[2].MonEtat = SlotState.waiting;
        SlotsJ1[1].MonEtat = SlotState.dispo;
        SlotsJ1[0].MonEtat = SlotState.dispo;
    }
}
