using Pellomar.Game.Models;

namespace Pellomar.Game.Flow;

// When a beginner waits with nectar to spare, the hand points at a card.
public sealed partial class PartieController
{
    private const float hintDelay = 0.5f, hintCheckInterval = 0.1f, never = 10000;

    /// <summary>
    /// After this many seconds without a fighter the player gets a hint even where the lesson gives none, or nothing would ever happen.
    /// </summary>
    private const float maxEmptyFieldTime = 4;

    private static int LastCarteTuto = -1;
    private static float emptyFieldTime;
    private static bool CantSendortForTuto2;

    /// <summary>Seconds for which no hint comes.</summary>
    public static float NoHandFor { get; set; } = -1;

    /// <summary>Since when the player has had the nectar for any card; 1 or less without it.</summary>
    public static float HeurePassageElixirMax { get; set; }

    public static bool CantShowHandTutoNectar { get; set; }

    /// <summary>The first lesson is playing a scene: no hints come.</summary>
    public static bool CantSendort { get; set; }

    /// <summary>With more nectar than this, every card of the hand can be paid.</summary>
    public static int ElixirTuto => (MesStacks.Hand.Max(card => card?.Price) ?? 5) - 1;

    private static bool CantPlayTooManyVrobs => FruitsJ1.DistinctBy(unit => unit.NumFruit).Count() >= (IsFirstLesson ? 2 : 3);

    private static bool AreHintsOff => emptyFieldTime < maxEmptyFieldTime
        && (IsFirstLesson ? StarP1 == 0 || CantShowHandTutoNectar || CantSendort : CantSendortForTuto2);

    private static bool CanShowHint =>
        GestionnaireStacks.BlockForNum == GestionnaireStacks.AnySlot && !TutoPopUp.CantPlacer && !StopAIS && !IDLEIAS && !Stop;

    public static void GestionMainTutoSiLeMecSendort()
    {
        if (AreHintsOff) return;

        if (_quantityElixir <= ElixirTuto) HeurePassageElixirMax = -1;
        else if (HeurePassageElixirMax <= 1 && CanShowHint && !CantPlayTooManyVrobs && NoHandFor < 0) HeurePassageElixirMax = Time.Now;

        if (HeurePassageElixirMax <= 1 || Time.Now <= HeurePassageElixirMax + hintDelay || !CanShowHint) return;

        LastCarteTuto = ChooseHint([.. MesStacks.Hand.Select(card => card?.StackFruit.num ?? 0)], LastCarteTuto);
        GestionnaireStacks.CallMainTuto(LastCarteTuto);
        HeurePassageElixirMax = Time.Now + never;
    }

    /// <summary>The first slot, from 1, whose card can attack a tower; not the last one again if there is another. -1 for none.</summary>
    public static int ChooseHint(int[] cards, int last) => Enumerable.Range(1, cards.Length)
        .Where(slot => cards[slot - 1] is not (0 or FruitNom.Myrtille or FruitNom.Cactushelico))
        .OrderBy(slot => slot == last)
        .FirstOrDefault(-1);

    private static IEnumerator<Wait> OfferHints()
    {
        while (ModelJoueur.is_tuto && !Stop)
        {
            emptyFieldTime = CanShowHint && !FruitsJ1.Any() ? emptyFieldTime + hintCheckInterval : 0;
            if (_quantityElixir < ElixirTuto) GestionnaireStacks.StopMainsTuto();
            GestionMainTutoSiLeMecSendort();
            yield return Wait.For(hintCheckInterval);
        }
    }

    private static void ForgetHint()
    {
        HeurePassageElixirMax = 0;
        LastCarteTuto = -1;
        NoHandFor = -1;
        emptyFieldTime = 0;
        CantShowHandTutoNectar = false;
        CantSendortForTuto2 = false;
    }
}
