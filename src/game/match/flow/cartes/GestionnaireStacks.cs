using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Session;

namespace Pellomar.Game.Match.Flow;

/// <summary>The plays of this player's hand.</summary>
public static class GestionnaireStacks
{
    /// <summary>What the match takes for the card at that place; -1 when there is none.</summary>
    public static int GetstackPrice(int id, bool discount) => Carte(id)?.getprix(discount) ?? -1;

    /// <summary>Plays a card: its fighters come to that place of the lane, counted from the own side's end.</summary>
    public static void Jouer(int id, Floor voie, float x)
    {
        if (Carte(id) is not { StackFruit: var fruit } stack) return;

        var posX = (int)(x * 100);
        // A play names the floor from the other side.
        var action = MultiplayerEventsManager.SendLanceStack(id, stack.Price, true, voie.Autre, -1, posX, PartieController.SoldesJ1);
        // Inside that call the hand may have moved on.
        ControllerCombat.CreerFruitPlayer(fruit.num, fruit.temps_spawn, fruit.Level, false, true, action, true, posX, voie, null);
    }

    /// <summary>For the sessions: the play is paid, the next card comes.</summary>
    public static void LanceStack(int id)
    {
        if (PartieController.SoldesJ1) PartieController.nbUseSoldesJ1--;
        MesStacks.MachineAStack(id);
    }

    private static ModelStack? Carte(int id) => id is >= 0 and < MesStacks.TailleMain ? MesStacks.Main[id] : null;
}
