using Pellomar.Game.Fight;
using Pellomar.Game.Session;

namespace Pellomar.Game.Flow;

/// <summary>Why a card may not be played there, or not now.</summary>
public enum PlayRefusal
{
    None,
    NotOnOpponentFloor,
    OnlyOnOpponentFloor,
    NotEnoughNectar,

    /// <summary>A lesson asks for another card.</summary>
    WrongCard,

    /// <summary>The match, a lesson or the last play of that slot has to go on first.</summary>
    NotNow,
}

/// <summary>The plays of this player's hand.</summary>
public static partial class GestionnaireStacks
{
    /// <summary>Seconds after which a card comes back whose play the match has not confirmed.</summary>
    private const float maxWait = 3;

    private static readonly (ModelStack? Card, float ReturnTime)[] played = new (ModelStack?, float)[MesStacks.HandSize];

    /// <summary>Deals the cards of a new match.</summary>
    public static void InitStacks()
    {
        Array.Clear(played);
        MesStacks.InitStackMachine();
        InitSpecialTuto(isSecondHand: false);
    }

    /// <summary>False from a play until the match has brought the next card: the slot is empty, and refuses the finger.</summary>
    public static bool CanAfficher(int id) => Card(id) != played[id].Card || Time.Now >= played[id].ReturnTime;

    /// <summary>What the match takes for the card at that place; -1 when there is none.</summary>
    public static int GetstackPrice(int id, bool discount) => Card(id)?.getprix(discount) ?? -1;

    /// <summary>Why a card can't be played on that floor now; a lack of nectar is named only when nothing else is in the way.</summary>
    public static PlayRefusal CheckCanLance(int id, Floor floor)
    {
        if (Card(id) is not { } stack || !CanAfficher(id) || TutoPopUp.CantPlacer) return PlayRefusal.NotNow;
        if (GetLessonRefusal(id, floor) is not PlayRefusal.None and var refusal) return refusal;
        if (!DropRules.IsAllowed(stack.StackFruit.num, floor))
            return floor == DropRules.OwnFloor ? PlayRefusal.OnlyOnOpponentFloor : PlayRefusal.NotOnOpponentFloor;

        return stack.isFull ? PlayRefusal.None : PlayRefusal.NotEnoughNectar;
    }

    /// <summary>Plays a card: its fighters come to that place of the lane, counted from the own side's end.</summary>
    public static PlayRefusal Play(int id, Floor floor, float x)
    {
        if (CheckCanLance(id, floor) is not PlayRefusal.None and var refusal) return refusal;

        var stack = Card(id)!;
        var fruit = stack.StackFruit;
        var posX = (int)((GetPosCursor ?? x) * 100);
        var isDiscounted = PartieController.SoldesJ1;
        ContinueLesson();
        played[id] = (stack, Time.Now + maxWait);

        // A play names the floor from the other side. Inside this call the hand may move on.
        var action = MultiplayerEventsManager.SendLanceStack(id, stack.Price, choixJoueur: true, floor.Other, -1, posX, isDiscounted);
        if (isDiscounted) PartieController.nbUseSoldesJ1--;
        ControllerCombat.CreerFruitPlayer(
            fruit.num, fruit.temps_spawn, fruit.Level, fromspell: false, joueur_local: true, action, ChoixJoueur: true, posX, floor);
        MajDiscount();
        return PlayRefusal.None;
    }

    /// <summary>For the sessions that decide the match: the play is paid, the next card comes.</summary>
    public static void LanceStack(int id)
    {
        if (Card(id) is not null) MesStacks.MachineAStack(id);
    }

    /// <summary>Takes over the order of this player's cards from the match: the hand, then those to come.</summary>
    public static void ReinitStacks(IReadOnlyList<int> id_Stack) => MesStacks.Reorganisation(id_Stack);

    /// <summary>The order of the cards of another seat.</summary>
    public static List<int> CreateListStacksAdv((bool OwnTeam, int Index) joueur) => MesStacks.listeFruitsAdvSync(joueur);

    /// <summary>The number of cheaper plays has changed.</summary>
    public static void MajDiscount() => MatchEvents.ChangePrices();

    /// <summary>The fighters of a play are on the field.</summary>
    public static void DoPopStackFini() => MatchEvents.FinishPlay();

    private static ModelStack? Card(int id) => id is >= 0 and < MesStacks.HandSize ? MesStacks.Hand[id] : null;
}
