using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Units;
using static Pellomar.Common.FruitNom;

namespace Pellomar.Game.Flow;

// In a lesson the hand is dealt from tables, and at times only one card may be played, at a set place.
public static partial class GestionnaireStacks
{
    public const int AnySlot = -1;

    private const int helicopterSlot = 3;

    /// <summary>Where the card that is asked for lands, by its slot.</summary>
    private static readonly float[]
        lesson1Places = [8.07f, 8.51f, 5.63f, 7],
        lesson2Places = [5.07f, 3.22f, 12.58f, 7],
        lesson2StarPlaces = [6.84f, 6.31f, 12.58f, 7];

    /// <summary>The only slot that may be played, else <see cref="AnySlot"/>. Scripts wait for it to be free again.</summary>
    public static int BlockForNum { get; set; } = AnySlot;

    /// <summary>Where a lesson puts the card that it asks for, wherever the finger is.</summary>
    public static float? GetPosCursor => BlockForNum == AnySlot ? null
        : (ModelJoueur.partie_gagne == 0 ? lesson1Places : PartieController.StarP1 == 0 ? lesson2Places : lesson2StarPlaces)[BlockForNum];

    /// <summary>The lesson waits for the helicopter card, to be played over the attackers.</summary>
    public static bool IsWaitingForHelicopter => BlockForNum == helicopterSlot;

    /// <summary>No lesson asks for another slot than this one.</summary>
    public static bool valideEnvoit(int id) => BlockForNum == AnySlot || BlockForNum == id;

    /// <summary>Deals the cards for the second part of a lesson.</summary>
    public static void ReinitSpecialTuto() => InitSpecialTuto(isSecondHand: true);

    /// <param name="numero">Of the slot, from 1 to 4.</param>
    public static void CallMainTuto(int numero)
    {
        if (numero is >= 1 and <= MesStacks.HandSize && !SlotSpell.handing) TutoMain.Init(numero);
    }

    /// <summary>Takes the pointing hand away, unless it shows the only card allowed.</summary>
    public static void StopMainsTuto()
    {
        if (BlockForNum == AnySlot) TutoMain.APlus();
    }

    private static void InitSpecialTuto(bool isSecondHand)
    {
        if (!ModelJoueur.is_tuto) return;

        var isFirstLesson = ModelJoueur.partie_gagne == 0;
        MesStacks.Deal((isFirstLesson, isSecondHand) switch
        {
            (true, false) => [CreateStack(fraise), CreateStack(Poire), CreateStack(Bannane), CreateStack(Cassiscinq), CreateStack(Myrtille)],
            (true, true) =>
            [
                CreateStack(fraise), CreateStack(Poire), CreateStack(Bannane),
                CreateStack(Cactushelico), CreateStack(Myrtille), CreateStack(Cassiscinq),
            ],
            (false, false) => [CreateStack(Abrico), CreateStack(Manguesol), CreateStack(fraise), CreateStack(Cassiscinq), CreateStack(Poire)],
            (false, true) =>
                [
                CreateStack(Figuecollante), CreateStack(Bannanevolante), CreateStack(fraise),
                CreateStack(Manguesol), CreateStack(Abrico, 4), CreateStack(Poire),
            ],
        });
        if (isFirstLesson) BlockForNum = isSecondHand ? helicopterSlot : 0;

        static ModelStack CreateStack(int num, int level = 1) => new(ModelsFruits.GetFruitByNumAndLvl(num, level));
    }

    private static PlayRefusal GetLessonRefusal(int id, Floor floor)
    {
        if (BlockForNum == AnySlot) return PlayRefusal.None;
        if (Tower.IsEnTutoPause) return PlayRefusal.NotNow;
        if (!valideEnvoit(id)) return PlayRefusal.WrongCard;

        return IsWaitingForHelicopter && floor != DropRules.OpponentFloor ? PlayRefusal.OnlyOnOpponentFloor : PlayRefusal.None;
    }

    /// <summary>A card is played: the lesson goes on.</summary>
    private static void ContinueLesson()
    {
        if (PartieController.IsFirstLesson && BlockForNum == 0)
            MyrtilleBordure.CallTexteMyrtilleNoBlockage(Texts.LessonOffItGoes, temps: 2.5f, DelaiInitial: 0.1f);
        if (IsWaitingForHelicopter) MyrtilleBordure.CallTexteMyrtilleNoBlockage(Texts.LessonWellDone, temps: 2.5f, DelaiInitial: 3);
        if (BlockForNum != AnySlot) PartieController.IDLEIAS = false;

        BlockForNum = AnySlot;
        PartieController.HeurePassageElixirMax = -1;
        StopMainsTuto();
    }
}
