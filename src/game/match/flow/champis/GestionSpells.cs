namespace Pellomar.Game.Match.Flow;

/// <summary>The mushrooms of both sides in this match.</summary>
public sealed class GestionSpells : Component
{
    /// <summary>The numbers by which slots travel: two for each of host, guest, the host's partner and the guest's.</summary>
    private const int idHote = 4, idInvite = 6, versPartenaire = 4;

    private static SlotSpell[] tous = [];

    /// <summary>Those with a spell: this player's two, then the opponent's.</summary>
    public static IReadOnlyList<SlotSpell> Slots { get; private set; } = [];

    public static SlotSpell? Slot1 => Place(0);
    public static SlotSpell? Slot2 => Place(1);
    public static SlotSpell? Slot3 => Place(2);
    public static SlotSpell? Slot4 => Place(3);
    public static SlotSpell? slotally1 => Place(4);
    public static SlotSpell? slotally2 => Place(5);
    public static SlotSpell? slotadv1 => Place(6);
    public static SlotSpell? slotadv2 => Place(7);

    /// <summary>For a new match scene.</summary>
    public static SceneObject Creer()
    {
        tous = [.. Enumerable.Range(0, 8).Select(i => new SlotSpell { Moi = i % 4 < 2 })];
        Slots = tous[..4];
        for (var i = 0; i < Slots.Count; i++) Slots[i].Init(pos: i % 2);

        var champis = new SceneObject("champis") { new GestionSpells() };
        foreach (var slot in tous) champis.Add(new SceneObject("champi") { slot });
        return champis;
    }

    /// <summary>Gives each slot the number of its seat, so that host and guest mean the same by it.</summary>
    public static void Numeroter(bool isHote)
    {
        for (var i = 0; i < tous.Length; i++)
            tous[i].syncableView.SetID((tous[i].Moi == isHote ? idHote : idInvite) + i % 2 + (i < Slots.Count ? 0 : versPartenaire));
    }

    public static SlotSpell? ParId(int id) => Array.Find(tous, slot => slot.syncableView.ID == id);

    /// <summary>The lesson points at the rage when there are fighters for it, else at the nectar.</summary>
    public static void CallMainTuto() => (PartieController.FruitsJ1.Count() < 2 ? Slot2 : Slot1)?.CallHandTuto();

    protected override void OnDestroy()
    {
        if (Slot1?.Owner.Parent != Owner) return;

        tous = [];
        Slots = [];
    }

    private static SlotSpell? Place(int i) => i < tous.Length ? tous[i] : null;
}
