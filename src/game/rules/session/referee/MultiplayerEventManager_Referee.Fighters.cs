using Pellomar.Game.Fight;
using Pellomar.Game.Units;
using static Pellomar.Game.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Session;

// What is told of the fighters. The players let them walk by themselves, and put them right with each piece of news.
internal sealed partial class MultiplayerEventManager_Referee
{
    /// <summary>Seconds without news of a fighter after which its state is sent anyway.</summary>
    private const float snapshotInterval = 1;

    /// <summary>A list of the dead takes effect as it comes: it must wait until the slowest timeline has shown those deaths.</summary>
    private const float deathNoticeDelay = 2;

    private readonly Dictionary<int, TrackedFighter> trackedFighters = [];
    private readonly Queue<(int Id, double Since)> departed = [];
    private readonly List<int> dead = [];

    public override void SendChangeEtat(Abs_IA absIa, int Etat, int CibleID)
    {
        if (absIa.IsOnField && IsKnown(absIa))
            Report(absIa, new GameServer_ActionFruit_ChangeEtat { Etat = Etat, Cible = CibleID });
        base.SendChangeEtat(absIa, Etat, CibleID);
    }

    public override void SendHit(Abs_IA absIa, int VieApres, int IDPouvoir, int NivPouvoir, int IDProjectile, int IDFrom)
    {
        Report(absIa, new GameServer_ActionFruit_Hit
        {
            // This travels as a short: a huge blow must not overflow into a positive life.
            VieApres = Math.Max(VieApres, short.MinValue),
            IDPouvoir = IDPouvoir,
            NivPouvoir = NivPouvoir,
            IDProjectile = IDProjectile,
            IDFrom = IDFrom,
        });
        base.SendHit(absIa, VieApres, IDPouvoir, NivPouvoir, IDProjectile, IDFrom);
    }

    public override void SendRepousse(Abs_IA absIa, float perc, float multSpeed, float dureeEtourdi)
    {
        Report(absIa, new GameServer_ActionFruit_Repousse { Perc = perc, MultiplicateurSpeed = multSpeed, DureeEtourdi = dureeEtourdi });
        base.SendRepousse(absIa, perc, multSpeed, dureeEtourdi);
    }

    public override void SendCallFunction(Abs_IA absIa, int idFunction, int int0, int int1, int int2, int int3, bool SendAllDatas)
    {
        Report(absIa, new GameServer_ActionFruit_Fonction
        {
            IdFunction = idFunction,
            int0 = int0,
            int1 = int1,
            int2 = int2,
            int3 = int3,
            SendAllDatas = SendAllDatas,
        });
        base.SendCallFunction(absIa, idFunction, int0, int1, int2, int3, SendAllDatas);
    }

    public override void SendInfosFruit(Abs_IA absIa, bool atallcost) => Report(absIa, new GameServer_ActionFruit_InfosFruit());

    protected override void Shoot(Abs_IA shooter, int IDProjectile)
    {
        Report(shooter, new GameServer_ActionFruit_LanceProjectile { IDProjectile = IDProjectile });
        base.Shoot(shooter, IDProjectile);
    }

    protected override void Spawn(GameServer_InstancierTour order) => base.Spawn(Publish(order));

    protected override void Spawn(GameServer_InstancierFruit order)
    {
        if (order.Fromspell == -1) order.SyncStack = CardsOf(order.Owner);

        // Creating the fighters changes the order, and the replay must keep what the players were told: a copy.
        var copy = SerializablePacket.FromBytes(order.ToBytes(), new GameServer_InstancierFruit());
        Remember(order.Owner, order.IDAction, Publish(copy));
        base.Spawn(order);

        // Their exact places were drawn by chance here, so the players must be told.
        foreach (var id in order.ViewIDs)
            if (trackedFighters.TryGetValue(id, out var tracked)) SendInfosFruit(tracked.Fruit, atallcost: false);
    }

    protected override void AddToListeFruit(int id, Abs_IA fruit)
    {
        base.AddToListeFruit(id, fruit);

        // A power that is played like a fighter comes and goes by itself on every device.
        if (fruit is not Fruit_Cactus) trackedFighters[id] = new(fruit) { LastSent = TempEcoule };
    }

    private static T Describe<T>(Abs_IA fruit, T action) where T : GameServer_ActionFruitBase
    {
        action.ViewID = fruit.syncid;
        action.InfoAbsIA = fruit.TakeSnapshot();
        return action;
    }

    /// <summary>While it is being created, a fighter still bears the number of its last life.</summary>
    private bool IsKnown(Abs_IA fruit) => trackedFighters.GetValueOrDefault(fruit.syncid)?.Fruit == fruit;

    private void Report(Abs_IA fruit, GameServer_ActionFruitBase action)
    {
        if (!fruit.IsInUse || (fruit.IsOnField && !IsKnown(fruit))) return;

        Publish(Describe(fruit, action));
        if (action is not GameServer_ActionFruit_Fonction) trackedFighters.GetValueOrDefault(fruit.syncid)?.LastSent = TempEcoule;
    }

    /// <summary>
    /// The star comes a moment after the fall, and flies to the place that the count says then: the count must be there first.
    /// </summary>
    protected override void CountFallenTower(Abs_IA tower)
    {
        base.CountFallenTower(tower);
        Publish(CreateScore());
    }

    private GameServer_Score CreateScore() => new() { ScoreJ1 = FallenGuestTowers, ScoreJ2 = FallenHostTowers };

    /// <summary>Finds the fighters that have left: some do so without an event.</summary>
    private void FindDeparted()
    {
        foreach (var (id, tracked) in trackedFighters)
        {
            var fruit = tracked.Fruit;
            if (!fruit.IsOnField || fruit.syncid != id)
            {
                trackedFighters.Remove(id);
                departed.Enqueue((id, TempEcoule));
            }
            else if (TempEcoule - tracked.LastSent > snapshotInterval && !fruit.CantRepositionne)
            {
                SendInfosFruit(fruit, atallcost: false);
            }
        }

        var alreadyTold = dead.Count;
        while (departed.TryPeek(out var gone) && TempEcoule - gone.Since > deathNoticeDelay) dead.Add(departed.Dequeue().Id);
        if (dead.Count > alreadyTold) broadcast(CustomOpCodes.GameServer_DeadIAs, CreateDeathNotice(dead[alreadyTold..]));
    }

    private static GameServer_DeadIAs CreateDeathNotice(List<int> ids) => new() { Timestamp = TempEcoule, liste = ids };

    private sealed class TrackedFighter(Abs_IA fruit)
    {
        public Abs_IA Fruit => fruit;

        /// <summary>When the fighter's whole state was last sent.</summary>
        public double LastSent { get; set; }
    }
}
