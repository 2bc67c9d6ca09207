using Pellomar.Game.Models;

namespace Pellomar.Game.Flow;

/// <summary>The hand that shows a beginner which card to drag, and where to.</summary>
public static class TutoMain
{
    /// <summary>The slot that it points at, from 1 to 4; 0 while there is no hand.</summary>
    public static int id { get; private set; }

    /// <summary>The hand carries the card to the opponent's floor.</summary>
    public static bool isHelicoTuto => GestionnaireStacks.IsWaitingForHelicopter;

    /// <summary>The place on the lane that it carries the card to: where the lesson wants it, else where it is of most use.</summary>
    public static float GetPosMain => GestionnaireStacks.GetPosCursor ?? (ModelJoueur.partie_gagne, PartieController.StarP1) switch
    {
        (0, > 1) => GestionSpells.Slot1 is { CantUseForTutorage: false } ? 10.1f : 7.4f,
        (0, _) => id == 3 ? 5.6f : 7.9f,
        _ => 12.5f,
    };

    public static void Init(int numero)
    {
        if (!PartieController.Stop) id = numero;
    }

    /// <summary>Takes the hand away: the card was played, or the hint is withdrawn.</summary>
    public static void APlus() => id = 0;
}
