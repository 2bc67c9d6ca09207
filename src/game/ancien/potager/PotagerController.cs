namespace Pellomar.Game.Ancien;

/// <summary>
/// Brings a bed to life: the mushroom that is chosen is planted, gives a drop at each turn of the clock, and withers after a few.
/// </summary>
public sealed class PotagerController(GestionStacks potager) : Component
{
    private const float dureeDuTour = 4;
    private const int toursDeVie = 5;

    private readonly Dictionary<Slots, int> toursRestants = [];

    protected override void OnStart()
    {
        potager.ChampiChoisi += Planter;
        potager.monHorloge.LanceHorloge = FinirLeTour;
        potager.monHorloge.TourneLaFleche(dureeDuTour);
    }

    private void Planter(Slots slot, int indexChampi)
    {
        slot.PopMonChampi(indexChampi + 1);
        slot.BarreVerte.Part = 1;
        slot.BarreBleue.Part = 0;
        toursRestants[slot] = toursDeVie;
    }

    private void FinirLeTour()
    {
        foreach (var slot in toursRestants.Keys.ToList()) Recolter(slot);
        potager.monHorloge.TourneLaFleche(dureeDuTour);
    }

    private void Recolter(Slots slot)
    {
        var goutte = Goutte.Creer();
        potager.Owner.Add(goutte);
        goutte.WorldPosition = slot.MonChampi.Centre;
        goutte.MoveYTo(goutte.Y + 170, 0.3f, Ease.OutBack);

        var restants = --toursRestants[slot];
        slot.BarreVerte.Remplir((float)restants / toursDeVie);
        slot.BarreBleue.Part = 0;
        slot.BarreBleue.Remplir(1, dureeDuTour);
        if (restants > 0) return;

        toursRestants.Remove(slot);
        slot.MonEtat = SlotState.dispo;
    }
}
