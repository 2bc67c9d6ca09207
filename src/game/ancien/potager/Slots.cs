/*
 * Holds one place of the bed and shows its state: hidden, counting down, ready with a plus sign,
 * or holding a mushroom. Setting MonEtat redraws it through Appliquer, then calls FaireMurir on
 * the bed. When set to waiting, a slot with _isJ1 takes a deadline from valuesNextChampis, runs
 * its clock until then and sets itself to dispo. PopMonChampi moves it to full and grows the
 * plant.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Ancien;

public enum SlotState { empty, waiting, dispo, full }

public enum champiState { normal, burning, frozen }

/// <summary>A place for one mushroom.</summary>
public sealed class Slots : Component<Element>
{
    private const float TailleGrand = 0.75f, TimeScaleUpDispo = 0.25f, cote = 300;

    private readonly GestionStacks potager;
    private readonly int _indexSlot;
    private readonly bool _isJ1;
    private readonly Image monSprite = Icones.Creer("ui/bouton-champi", cote);
    private readonly Image CanvasChild = Icones.Creer("ui/icone-plus", cote * 0.45f);
    private readonly Image Horlogego = Icones.Creer("effets/horloge-fond", cote * 0.8f);
    private readonly Image HorlogeNoire = Icones.Creer("effets/horloge-disque", cote * 0.62f);
    private readonly Image Fleche = Horloge.Aiguille();
    private readonly Image mal = Icones.Creer("effets/flamme", cote).CentreSur(Align.Center, -9, 26.6f);
    private readonly Element plant = new("plant") { Active = false };
    private Motion? maturation;
    /// <summary>
    /// Adds up this slot's own updates; the deadlines from the queue are measured against it, in
    /// seconds.
    /// </summary>
    private float _timerGlobal;

    public Slots(GestionStacks potager, int index, bool isJ1)
    {
        this.potager = potager;
        _indexSlot = index;
        _isJ1 = isJ1;
        Horlogego.Active = Fleche.Active = false;
        HorlogeNoire.FillFrom = FillFrom.CounterClockwise;
        HorlogeNoire.Tint = Palette.Voile;
        mal.Active = false;
        mal.Alpha = 0.75f;
        plant.Avec(MonChampi, mal, BarreVerte.CentreSur(Align.Center, 0, -140), BarreBleue.CentreSur(Align.Center, 0, -190));
        new Element($"slot {(isJ1 ? "J1" : "J2")} {index}") { Size = new(cote), Scale = default }
            .Avec(monSprite, CanvasChild, Horlogego.Avec(HorlogeNoire, Fleche), plant)
            .Add(this);
    }

    public Image MonChampi { get; } = Icones.Creer("", cote).CentreSur(Align.Center, -9, 26.6f);

    /// <summary>The way to its mushroom's next drop.</summary>
    public Jauge BarreBleue { get; } = new(cote * 0.8f);

    /// <summary>What is left of its mushroom's life.</summary>
    public Jauge BarreVerte { get; } = new(cote * 0.8f, Jauge.Verte);

    /// <summary>Flames or ice lie over the mushroom.</summary>
    public champiState _stateChampi
    {
        get;
        set
        {
            field = value;
            mal.Active = value != champiState.normal;
            mal.Source = value == champiState.burning ? "effets/flamme" : "effets/bloc-glace";
        }
    }

    public SlotState MonEtat
    {
        get;
        set
        {
            // Appliquer comes first, so an undefined value throws before the field changes.
            // Assigning the current state again still runs all of this.
            Appliquer(value);
            field = value;
            potager.FaireMurir();
        }
    }

    /// <summary>The opponent's mushrooms look the other way.</summary>
    public void PopMonChampi(int numero)
    {
        // This must come before plant.Active is set to true: Appliquer can hide the plant but
        // never shows it.
        MonEtat = SlotState.full;
        _stateChampi = champiState.normal;
        MonChampi.Source = FaceDeCarte.Image(numero, isChampi: true);
        MonChampi.Scale = new(_isJ1 ? 1 : -1, 1);
        plant.Active = true;
        plant.Scale = default;
        plant.ScaleTo(1, TimeScaleUpDispo, Ease.OutBack);
    }

    protected override void OnUpdate() => _timerGlobal += Time.Delta;

    protected override void OnClick()
    {
        if (_isJ1 && MonEtat == SlotState.dispo) potager.OuvrirLeMenu(_indexSlot);
    }

    private void Appliquer(SlotState etat)
    {
        if (!Enum.IsDefined(etat)) throw new ArgumentOutOfRangeException(nameof(etat));

        // A countdown left running would later turn the slot to dispo, whatever state it had been
        // given since.
        maturation?.Kill();
        Owner.KillTweens();
        Horlogego.Active = false;
        plant.Active &= etat == SlotState.full;
        CanvasChild.Active = etat == SlotState.dispo;
        monSprite.Alpha = etat == SlotState.waiting ? 0 : 1;
        // An empty slot stays at 0; a dispo slot starts from 0 so that the next line can grow it
        // to 0.75.
        Owner.Scale = new(etat is SlotState.empty or SlotState.dispo ? 0 : TailleGrand);
        if (etat == SlotState.dispo) Owner.ScaleTo(TailleGrand, TimeScaleUpDispo, Ease.OutBack);
        if (etat == SlotState.waiting) WaitingToDispo();
    }

    private void WaitingToDispo()
    {
        // The dequeue comes first, so an opponent's slot uses up a deadline too, though it shows
        // no clock. With an empty queue the slot just stays waiting.
        if (!potager.valuesNextChampis.TryDequeue(out var echeance) || !_isJ1) return;

        Horlogego.Active = true;
        Montrer(0);
        // With a deadline of 12 and a timer at 9, the clock takes 3 seconds. At a part of 0.25 the
        // disc is 0.75 full and the hand stands at -90.
        maturation = Tween.Number(0, 1, echeance - _timerGlobal, Montrer, owner: this).Then(() => MonEtat = SlotState.dispo);

        void Montrer(float part)
        {
            HorlogeNoire.FillAmount = 1 - part;
            Fleche.Rotation = -360 * part;
        }
    }
}
