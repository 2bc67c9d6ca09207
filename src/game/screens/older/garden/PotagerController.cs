namespace Pellomar.Game.Older;

/// <summary>
/// Brings a bed to life: the mushroom that is chosen is planted, gives a drop at each turn of the clock, and withers after a few.
/// </summary>
public sealed class PotagerController(GestionStacks mushroomBed) : Component
{
    private const float turnDuration = 4;
    private const int turnsToLive = 5;

    private readonly Dictionary<Slots, int> turnsLeft = [];

    protected override void OnStart()
    {
        mushroomBed.MushroomChosen += Plant;
        mushroomBed.monHorloge.LanceHorloge = EndTurn;
        mushroomBed.monHorloge.TourneLaFleche(turnDuration);
    }

    private void Plant(Slots slot, int mushroomIndex)
    {
        slot.PopMonChampi(mushroomIndex + 1);
        slot.BarreVerte.Fraction = 1;
        slot.BarreBleue.Fraction = 0;
        turnsLeft[slot] = turnsToLive;
    }

    private void EndTurn()
    {
        foreach (var slot in turnsLeft.Keys.ToList()) Collect(slot);
        mushroomBed.monHorloge.TourneLaFleche(turnDuration);
    }

    private void Collect(Slots slot)
    {
        var drop = Goutte.Create();
        mushroomBed.Owner.Add(drop);
        drop.WorldPosition = slot.MonChampi.Center;
        drop.MoveYTo(drop.Y + 170, 0.3f, Ease.OutBack);

        var left = --turnsLeft[slot];
        slot.BarreVerte.FillTo((float)left / turnsToLive);
        slot.BarreBleue.Fraction = 0;
        slot.BarreBleue.FillTo(1, turnDuration);
        if (left > 0) return;

        turnsLeft.Remove(slot);
        slot.MonEtat = SlotState.dispo;
    }
}
