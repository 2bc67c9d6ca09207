/*
 * Runs one slot as a small state machine. Setting MonEtat redraws the slot through Apply, stores
 * the state and lets the bed pick the next slot to ripen. A waiting slot takes a deadline from the
 * bed's shared queue and, on the player's side, turns a clock that ends in dispo. A click then
 * opens the bed's menu, and PopMonChampi fills the slot.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Older;

/// <summary>
/// The first value is the default, so a new slot is empty without passing through the setter.
/// </summary>
public enum SlotState { empty, waiting, dispo, full }

public enum champiState { normal, burning, frozen }

/// <summary>A place for one mushroom.</summary>
public sealed class Slots : Component<Element>
{
    private const float TailleGrand = 0.75f, TimeScaleUpDispo = 0.25f, side = 300;

    private readonly GestionStacks mushroomBed;
    private readonly int _indexSlot;
    private readonly bool _isJ1;
    private readonly Image monSprite = Icons.Create("ui/button-mushroom", side);
    private readonly Image CanvasChild = Icons.Create("ui/icon-plus", side * 0.45f);
    private readonly Image Horlogego = Icons.Create("effects/clock-background", side * 0.8f);
    private readonly Image HorlogeNoire = Icons.Create("effects/clock-disc", side * 0.62f);
    private readonly Image Fleche = Horloge.CreateHand();
    private readonly Image statusImage = Icons.Create("effects/flame", side).CenteredOn(Align.Center, -9, 26.6f);
    private readonly Element plant = new("plant") { Active = false };
    private Motion? maturation;
    /// <summary>
    /// Seconds counted since this slot began updating, for comparison with the bed's deadlines.
    /// </summary>
    private float _timerGlobal;

    public Slots(GestionStacks mushroomBed, int index, bool isJ1)
    {
        this.mushroomBed = mushroomBed;
        _indexSlot = index;
        _isJ1 = isJ1;
        Horlogego.Active = Fleche.Active = false;
        HorlogeNoire.FillFrom = FillFrom.CounterClockwise;
        HorlogeNoire.Tint = Palette.Overlay;
        statusImage.Active = false;
        statusImage.Alpha = 0.75f;
        plant.With(MonChampi, statusImage, BarreVerte.CenteredOn(Align.Center, 0, -140), BarreBleue.CenteredOn(Align.Center, 0, -190));
        new Element($"slot {(isJ1 ? "J1" : "J2")} {index}") { Size = new(side), Scale = default }
            .With(monSprite, CanvasChild, Horlogego.With(HorlogeNoire, Fleche), plant)
            .Add(this);
    }

    public Image MonChampi { get; } = Icons.Create("", side).CenteredOn(Align.Center, -9, 26.6f);

    /// <summary>Progress towards the mushroom's next drop of nectar.</summary>
    public Gauge BarreBleue { get; } = new(side * 0.8f);

    /// <summary>What is left of its mushroom's life.</summary>
    public Gauge BarreVerte { get; } = new(side * 0.8f, Gauge.Green);

    /// <summary>Flames or ice lie over the mushroom.</summary>
    public champiState _stateChampi
    {
        get;
        set
        {
            field = value;
            statusImage.Active = value != champiState.normal;
            statusImage.Source = value == champiState.burning ? "effects/flame" : "effects/ice-block";
        }
    }

    public SlotState MonEtat
    {
        get;
        set
        {
            // Apply runs first, so an undefined state throws before it is stored. Ripen comes
            // last, because it looks for waiting slots and must see the new state.
            Apply(value);
            field = value;
            mushroomBed.Ripen();
        }
    }

    /// <summary>Plants a mushroom. The opponent's look the other way.</summary>
    public void PopMonChampi(int numero)
    {
        // The state goes first: Apply can hide the plant but never shows it, so it is switched on
        // below.
        MonEtat = SlotState.full;
        _stateChampi = champiState.normal;
        MonChampi.Source = CardFace.GetPicture(numero, isMushroom: true);
        MonChampi.Scale = new(_isJ1 ? 1 : -1, 1);
        plant.Active = true;
        plant.Scale = default;
        plant.ScaleTo(1, TimeScaleUpDispo, Ease.OutBack);
    }

    protected override void OnUpdate() => _timerGlobal += Time.Delta;

    protected override void OnClick()
    {
        // The opponent's slots take no clicks, and neither do slots that are ripening or full.
        if (_isJ1 && MonEtat == SlotState.dispo) mushroomBed.OpenMenu(_indexSlot);
    }

    private void Apply(SlotState state)
    {
        if (!Enum.IsDefined(state)) throw new ArgumentOutOfRangeException(nameof(state));

        // A slot that leaves waiting early must not be set to dispo later by its old clock.
        maturation?.Kill();
        Owner.KillTweens();
        Horlogego.Active = false;
        plant.Active &= state == SlotState.full;
        CanvasChild.Active = state == SlotState.dispo;
        monSprite.Alpha = state == SlotState.waiting ? 0 : 1;
        // A dispo slot starts from zero so that it can pop up to 0.75; an empty one stays at zero.
        Owner.Scale = new(state is SlotState.empty or SlotState.dispo ? 0 : TailleGrand);
        if (state == SlotState.dispo) Owner.ScaleTo(TailleGrand, TimeScaleUpDispo, Ease.OutBack);
        if (state == SlotState.waiting) WaitingToDispo();
    }

    private void WaitingToDispo()
    {
        // An empty queue leaves the slot waiting without a clock. A deadline is taken for either
        // side, but only the player's slots use it.
        if (!mushroomBed.valuesNextChampis.TryDequeue(out var deadline) || !_isJ1) return;

        Horlogego.Active = true;
        Show(0);
        // Deadlines count from the start, not from here: with deadlines 30 and 60, a slot that
        // begins at second 30 ripens for another 30.
        maturation = Tween.Number(0, 1, deadline - _timerGlobal, Show, owner: this).Then(() => MonEtat = SlotState.dispo);

        void Show(float progress)
        {
            // At a progress of 0.25 the dark disc is still three quarters full and the hand stands
            // at -90 degrees.
            HorlogeNoire.FillAmount = 1 - progress;
            Fleche.Rotation = -360 * progress;
        }
    }
}
