using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Units;
using static Pellomar.Game.Match.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Match.Session;

// What is told of the fighters. The players let them walk by themselves, and put them right with each piece of news.
internal sealed partial class MultiplayerEventManager_Arbitre
{
    /// <summary>Seconds without news of a fighter after which its state is sent anyway.</summary>
    private const float entreDeuxInstantanes = 1;

    /// <summary>A list of the dead takes effect as it comes: it must wait until the slowest timeline has shown those deaths.</summary>
    private const float avantLeFairePart = 2;

    private readonly Dictionary<int, Suivi> vivants = [];
    private readonly Queue<(int Id, double Depuis)> partis = [];
    private readonly List<int> morts = [];

    public override void SendChangeEtat(Abs_IA absIa, int Etat, int CibleID)
    {
        if (absIa.SurLeTerrain && Connu(absIa))
            Raconter(absIa, new GameServer_ActionFruit_ChangeEtat { Etat = Etat, Cible = CibleID });
        base.SendChangeEtat(absIa, Etat, CibleID);
    }

    public override void SendHit(Abs_IA absIa, int VieApres, int IDPouvoir, int NivPouvoir, int IDProjectile, int IDFrom)
    {
        Raconter(absIa, new GameServer_ActionFruit_Hit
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
        Raconter(absIa, new GameServer_ActionFruit_Repousse { Perc = perc, MultiplicateurSpeed = multSpeed, DureeEtourdi = dureeEtourdi });
        base.SendRepousse(absIa, perc, multSpeed, dureeEtourdi);
    }

    public override void SendCallFunction(Abs_IA absIa, int idFunction, int int0, int int1, int int2, int int3, bool SendAllDatas)
    {
        Raconter(absIa, new GameServer_ActionFruit_Fonction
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

    public override void SendInfosFruit(Abs_IA absIa, bool atallcost) => Raconter(absIa, new GameServer_ActionFruit_InfosFruit());

    protected override void Tirer(Abs_IA tireur, int IDProjectile)
    {
        Raconter(tireur, new GameServer_ActionFruit_LanceProjectile { IDProjectile = IDProjectile });
        base.Tirer(tireur, IDProjectile);
    }

    protected override void Poser(GameServer_InstancierTour ordre) => base.Poser(Publier(ordre));

    protected override void Poser(GameServer_InstancierFruit ordre)
    {
        if (ordre.Fromspell == -1) ordre.SyncStack = Cartes(ordre.Owner);

        // Creating the fighters changes the order, and the replay must keep what the players were told: a copy.
        var copie = SerializablePacket.FromBytes(ordre.ToBytes(), new GameServer_InstancierFruit());
        Retenir(ordre.Owner, ordre.IDAction, Publier(copie));
        base.Poser(ordre);

        // Their exact places were drawn by chance here, so the players must be told.
        foreach (var id in ordre.ViewIDs)
            if (vivants.TryGetValue(id, out var suivi)) SendInfosFruit(suivi.Fruit, atallcost: false);
    }

    protected override void AddToListeFruit(int id, Abs_IA fruit)
    {
        base.AddToListeFruit(id, fruit);

        // A power that is played like a fighter comes and goes by itself on every device.
        if (fruit is not Fruit_Cactus) vivants[id] = new(fruit) { Dernier = TempEcoule };
    }

    private static T Decrire<T>(Abs_IA fruit, T action) where T : GameServer_ActionFruitBase
    {
        action.ViewID = fruit.syncid;
        action.InfoAbsIA = fruit.Instantane();
        return action;
    }

    /// <summary>While it is being created, a fighter still bears the number of its last life.</summary>
    private bool Connu(Abs_IA fruit) => vivants.GetValueOrDefault(fruit.syncid)?.Fruit == fruit;

    private void Raconter(Abs_IA fruit, GameServer_ActionFruitBase action)
    {
        if (!fruit.HorsDuPool || (fruit.SurLeTerrain && !Connu(fruit))) return;

        Publier(Decrire(fruit, action));
        if (action is not GameServer_ActionFruit_Fonction) vivants.GetValueOrDefault(fruit.syncid)?.Dernier = TempEcoule;
    }

    /// <summary>
    /// The star comes a moment after the fall, and flies to the place that the count says then: the count must be there first.
    /// </summary>
    protected override void CompterLaTour(Abs_IA tour)
    {
        base.CompterLaTour(tour);
        Publier(Score());
    }

    private GameServer_Score Score() => new() { ScoreJ1 = ToursDeLInvite, ScoreJ2 = ToursDeLHote };

    /// <summary>Finds the fighters that have left: some do so without an event.</summary>
    private void FaireLAppel()
    {
        foreach (var (id, suivi) in vivants)
        {
            var fruit = suivi.Fruit;
            if (!fruit.SurLeTerrain || fruit.syncid != id)
            {
                vivants.Remove(id);
                partis.Enqueue((id, TempEcoule));
            }
            else if (TempEcoule - suivi.Dernier > entreDeuxInstantanes && !fruit.CantRepositionne)
            {
                SendInfosFruit(fruit, atallcost: false);
            }
        }

        var dejaDits = morts.Count;
        while (partis.TryPeek(out var parti) && TempEcoule - parti.Depuis > avantLeFairePart) morts.Add(partis.Dequeue().Id);
        if (morts.Count > dejaDits) diffuser(CustomOpCodes.GameServer_DeadIAs, FairePart(morts[dejaDits..]));
    }

    private static GameServer_DeadIAs FairePart(List<int> ids) => new() { Timestamp = TempEcoule, liste = ids };

    private sealed class Suivi(Abs_IA fruit)
    {
        public Abs_IA Fruit => fruit;

        /// <summary>When the fighter's whole state was last sent.</summary>
        public double Dernier { get; set; }
    }
}
