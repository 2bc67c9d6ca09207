namespace Pellomar.Game.Flow;

/// <summary>The mushrooms of both sides in this match.</summary>
public sealed class GestionSpells : Component
{
    /// <summary>The numbers by which slots travel: two for each of host, guest, the host's partner and the guest's.</summary>
    private const int hostId = 4, guestId = 6, partnerOffset = 4;

    private static SlotSpell[] all = [];

    /// <summary>The mushrooms with a spell: this player's two, then the opponent's.</summary>
    public static IReadOnlyList<SlotSpell> Slots { get; private set; } = [];

    public static SlotSpell? Slot1 => SlotAt(0);
    public static SlotSpell? Slot2 => SlotAt(1);
    public static SlotSpell? Slot3 => SlotAt(2);
    public static SlotSpell? Slot4 => SlotAt(3);
    public static SlotSpell? slotally1 => SlotAt(4);
    public static SlotSpell? slotally2 => SlotAt(5);
    public static SlotSpell? slotadv1 => SlotAt(6);
    public static SlotSpell? slotadv2 => SlotAt(7);

    /// <summary>Creates the object that holds the mushrooms of a new match scene.</summary>
    public static SceneObject Create()
    {
        all = [.. Enumerable.Range(0, 8).Select(i => new SlotSpell { IsMine = i % 4 < 2 })];
        Slots = all[..4];
        for (var i = 0; i < Slots.Count; i++) Slots[i].Init(pos: i % 2);

        var mushrooms = new SceneObject("mushrooms") { new GestionSpells() };
        foreach (var slot in all) mushrooms.Add(new SceneObject("mushroom") { slot });
        return mushrooms;
    }

    /// <summary>Gives each slot the number of its seat, so that host and guest mean the same by it.</summary>
    public static void AssignNumbers(bool isHost)
    {
        for (var i = 0; i < all.Length; i++)
            all[i].syncableView.SetID((all[i].IsMine == isHost ? hostId : guestId) + i % 2 + (i < Slots.Count ? 0 : partnerOffset));
    }

    public static SlotSpell? ById(int id) => Array.Find(all, slot => slot.syncableView.ID == id);

    /// <summary>The lesson points at the rage when there are fighters for it, else at the nectar.</summary>
    public static void CallMainTuto() => (PartieController.FruitsJ1.Count() < 2 ? Slot2 : Slot1)?.CallHandTuto();

    protected override void OnDestroy()
    {
        if (Slot1?.Owner.Parent != Owner) return;

        all = [];
        Slots = [];
    }

    private static SlotSpell? SlotAt(int i) => i < all.Length ? all[i] : null;
}
