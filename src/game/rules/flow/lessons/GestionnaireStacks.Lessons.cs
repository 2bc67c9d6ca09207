using Pellomar.Game.Units;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using static Pellomar.Common.FruitNom;

namespace Pellomar.Game.Flow;

// In a lesson the hand is dealt from tables, and at times only one card may be played, at a set place.
public static partial class GestionnaireStacks
{
    public const int Free = -1;

    private const int helicopterSlot = 3;

    /// <summary>Where the card that is asked for lands, by its slot.</summary>
    private static readonly float[]
        lesson1Places = [8.07f, 8.51f, 5.63f, 7],
        lesson2Places = [5.07f, 3.22f, 12.58f, 7],
        lesson2StarPlaces = [6.84f, 6.31f, 12.58f, 7];

    /// <summary>The only slot that may be played, else <see cref="Free"/>. Scripts wait for it to be free again.</summary>
    public static int BlockForNum { get; set; } = Free;

    /// <summary>Where a lesson puts the card that it asks for, wherever the finger is.</summary>
    public static float? GetPosCursor => BlockForNum == Free ? null
        : (ModelJoueur.partie_gagne == 0 ? lesson1Places : PartieController.StarP1 == 0 ? lesson2Places : lesson2StarPlaces)[BlockForNum];

    /// <summary>The lesson wants its card over the attackers.</summary>
    public static bool IsWaitingForHelicopter => BlockForNum == helicopterSlot;

    /// <summary>No lesson asks for another slot than this one.</summary>
    public static bool valideEnvoit(int id) => BlockForNum == Free || BlockForNum == id;

    /// <summary>The second hand of a lesson.</summary>
    public static void ReinitSpecialTuto() => InitSpecialTuto(isSecondHand: true);

    /// <param name="numero">Of the slot, from 1 to 4.</param>
    public static void CallMainTuto(int numero)
    {
        if (numero is >= 1 and <= MesStacks.HandSize && !SlotSpell.handing) TutoMain.Init(numero);
    }

    /// <summary>A hand that shows the only card allowed stays.</summary>
    public static void StopMainsTuto()
    {
        if (BlockForNum == Free) TutoMain.APlus();
    }

    private static void InitSpecialTuto(bool isSecondHand)
    {
        if (!ModelJoueur.is_tuto) return;

        var first = ModelJoueur.partie_gagne == 0;
        MesStacks.Deal((first, isSecondHand) switch
        {
            (true, false) => [Niveau(fraise), Niveau(Poire), Niveau(Bannane), Niveau(Cassiscinq), Niveau(Myrtille)],
            (true, true) => [Niveau(fraise), Niveau(Poire), Niveau(Bannane), Niveau(Cactushelico), Niveau(Myrtille), Niveau(Cassiscinq)],
            (false, false) => [Niveau(Abrico), Niveau(Manguesol), Niveau(fraise), Niveau(Cassiscinq), Niveau(Poire)],
            (false, true) =>
                [Niveau(Figuecollante), Niveau(Bannanevolante), Niveau(fraise), Niveau(Manguesol), Niveau(Abrico, 4), Niveau(Poire)],
        });
        if (first) BlockForNum = isSecondHand ? helicopterSlot : 0;

        static ModelStack Niveau(int num, int niveau = 1) => new(ModelsFruits.GetFruitByNumAndLvl(num, niveau));
    }

    private static PlayRefusal LessonRefusal(int id, Floor lane)
    {
        if (BlockForNum == Free) return PlayRefusal.None;
        if (Tower.IsEnTutoPause) return PlayRefusal.NotNow;
        if (!valideEnvoit(id)) return PlayRefusal.OtherCard;

        return IsWaitingForHelicopter && lane != DropRules.OpponentLane ? PlayRefusal.OnlyOnOpponentLane : PlayRefusal.None;
    }

    /// <summary>A card is played: the lesson goes on.</summary>
    private static void ContinueLesson()
    {
        if (PartieController.IsFirstLesson && BlockForNum == 0)
            MyrtilleBordure.CallTexteMyrtilleNoBlockage(Textes.LessonOffItGoes, temps: 2.5f, DelaiInitial: 0.1f);
        if (IsWaitingForHelicopter) MyrtilleBordure.CallTexteMyrtilleNoBlockage(Textes.LessonWellDone, temps: 2.5f, DelaiInitial: 3);
        if (BlockForNum != Free) PartieController.IDLEIAS = false;

        BlockForNum = Free;
        PartieController.HeurePassageElixirMax = -1;
        StopMainsTuto();
    }
}
