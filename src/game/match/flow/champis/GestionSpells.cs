using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Flow;

/// <summary>The mushrooms of both sides in this match.</summary>
public static class GestionSpells
{
    private const int parJoueur = 2;

    private static readonly List<SlotSpell> slots = [];

    /// <summary>This player's, then the opponent's.</summary>
    public static IReadOnlyList<SlotSpell> Slots => slots;

    /// <summary>For a new match scene.</summary>
    public static SceneObject Creer()
    {
        slots.Clear();
        var champis = new SceneObject("champis");
        foreach (var moi in new[] { true, false })
            for (var pos = 0; pos < parJoueur; pos++)
            {
                if (ModelsFruits.GetPouvoirAtPos(pos, moi) is not { } carte) continue;

                slots.Add(new() { monPouvoir = carte, Moi = moi });
                champis.Add(new SceneObject($"champi {carte.num}") { slots[^1] });
            }

        return champis;
    }
}
