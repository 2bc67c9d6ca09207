using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Params;
using static Pellomar.Game.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Session;

// What the players ask for. Nothing that they claim is believed: the seat tells who is asking.
internal sealed partial class MultiplayerEventManager_Referee
{
    /// <summary>A refusal names as many fighters as were asked for, by numbers from here on, which nothing in a match bears.</summary>
    private const int firstFreeNumber = 50;

    /// <summary>
    /// Seconds from the start of the countdown. Players see their cards half a second later at the earliest, and hear of the match with
    /// half a second's delay: that is room for a clock that is fast.
    /// </summary>
    private const double firstPlayTime = 2;

    public void PlayCard(Seat seat, ClientAction_ClickStack_Packet play)
    {
        if (RepeatReply(seat, play.IDAction)) return;

        var card = seat.Hand.CardAt(play.IdStack);
        var floor = play.Etage.Other;
        var player = (seat.IsHost, 0);
        if (card is null || !IsAcceptable(seat, play.Owner, play.IDAction) || !seat.Hand.CanPlace(card.num, floor, play.PosX)
            || !Pay(player, PartieController.GetPrice(card.cout_nectar, player)))
        {
            Refuse(seat, play, card);
            return;
        }

        var gauge = PartieController.GetGauge(seat.IsHost);
        if (gauge.DiscountsLeft > 0) gauge.DiscountsLeft--;
        seat.Hand.Cycle(play.IdStack);
        MultiplayerEventsManager.SendPopFruit(
            card.num, card.temps_spawn, card.Level, fromspell: -1, seat.IsHost, posx: play.PosX, IdAction: play.IDAction,
            ChoixJoueur: true, floor: floor);
        Publish(CreateGauge(seat.IsHost));
        gauge.RecordafterSent();
    }

    public void PlayPower(Seat seat, GameServer_StartPouvoir request)
    {
        if (RepeatReply(seat, request.IDAction)) return;

        var slot = GestionSpells.ById(request.ViewID);
        if (IsAcceptable(seat, request.Owner, request.IDAction) && slot?.IsMine == seat.IsHost
            && slot.monSpell is { _Now: Abs_Pouvoir.State.Dispo, IsStarting: false } spell
            && (spell.ID, spell.NIV) == (request.PouvoirID, request.PouvoirNiv))
        {
            Launch(slot, request);
            return;
        }

        request.Autorise = false;
        request.Owner = seat.IsHost;
        Reply(seat, request.IDAction, StampForOne(request));

        // The player may have missed that this mushroom was used: send the time of that.
        if (slot is not null) seat.Send(StampForOne(CreateLastUse(slot)));
    }

    /// <summary>Sends the whole state of the match to a player who has missed a part of it, or all.</summary>
    public void Resync(Seat seat)
    {
        if (!IsPlaying) return;

        seat.Send(CustomOpCodes.GameServer_DeadIAs, CreateDeathNotice(dead));
        var fruits = trackedFighters.Values.Select(tracked => tracked.Fruit).Where(fruit => fruit.IsOnField && IsKnown(fruit)).ToList();
        foreach (var fruit in fruits) seat.Send(StampForOne(Describe(fruit, new GameServer_ActionFruit_InfosFruit())));

        foreach (var fruit in fruits)
            foreach (var action in CreateDetailActions(fruit)) seat.Send(StampForOne(Describe(fruit, action)));

        seat.Send(StampForOne(CreateGauge(isHost: true)));
        seat.Send(StampForOne(CreateGauge(isHost: false)));
        foreach (var slot in GestionSpells.Slots) seat.Send(StampForOne(CreateLastUse(slot)));
        seat.Send(StampForOne(CreateHands()));
        seat.Send(StampForOne(CreateScore()));
    }

    /// <summary>What a state alone does not bring: the life of a fighter that is known already, its target, and the spells on it.</summary>
    private static IEnumerable<GameServer_ActionFruitBase> CreateDetailActions(Abs_IA fruit)
    {
        yield return new GameServer_ActionFruit_Hit { VieApres = fruit.viesync };
        if (fruit.Cible is { } target)
            yield return new GameServer_ActionFruit_ChangeEtat { Etat = (int)fruit.Actual_State, Cible = target.syncid };

        foreach (var action in fruit.CreateEffectActions()) yield return action;
    }

    private static bool IsAcceptable(Seat seat, bool isHostSide, int action) =>
        IsPlaying && TempEcoule >= firstPlayTime && isHostSide == seat.IsHost && seat.Owns(action);

    private static GameServer_MajSlotSpell CreateLastUse(SlotSpell slot) => new() { IdSlot = slot.syncableView.ID, LastUsed = slot.LastUsed };

    private static void Reply(Seat seat, int action, ActionHistorique reply)
    {
        seat.Remember(action, reply);
        seat.Send(reply);
    }

    /// <summary>A play that comes twice gets the same answer, and never happens twice.</summary>
    private bool RepeatReply(Seat seat, int action)
    {
        if (seat.FindReply(action) is not { } reply) return false;

        seat.Send(reply);

        // The stored answer holds the hands as they were then: send today's too.
        seat.Send(StampForOne(CreateHands()));
        return true;
    }

    private void Remember(bool isHost, int action, ActionHistorique reply) =>
        seats.FirstOrDefault(seat => seat.IsHost == isHost)?.Remember(action, reply);

    private void Launch(SlotSpell slot, GameServer_StartPouvoir cast)
    {
        cast.TempEcouleStart = TempEcoule + Abs_Pouvoir.OnlineDelay;
        cast.ViewID = slot.syncableView.ID;
        cast.Owner = slot.IsMine;
        cast.Autorise = true;
        Remember(slot.IsMine, cast.IDAction, Publish(cast));
        slot.LancerPouvoir(cast.PouvoirID, cast.PouvoirNiv, Abs_Pouvoir.OnlineDelay, (float)TempEcoule);
    }

    /// <summary>
    /// The player's device has taken the price and shows the fighters: it gets the refusal, then what the player really has.
    /// </summary>
    private void Refuse(Seat seat, ClientAction_ClickStack_Packet play, ModelFruit? card)
    {
        Reply(seat, play.IDAction, new GameServer_InstancierFruit
        {
            IdFruit = card?.num ?? 0,
            Owner = seat.IsHost,
            ViewIDs = [.. Enumerable.Range(firstFreeNumber, (card?.quantite_spawn ?? 0) + 1).Select(id => (ushort)id)],
            Fromspell = -1,
            Autorise = false,
            IDAction = play.IDAction,
        });
        seat.Send(StampForOne(CreateGauge(seat.IsHost)));
        seat.Send(StampForOne(CreateHands()));
    }
}
