using Pellomar.Game.Fight;
using Pellomar.Game.Params;
using Pellomar.Game.Units;

namespace Pellomar.Game.Session;

// The server's events, where they meet what this device has shown ahead of them, or has missed.
public sealed partial class MultiplayerEventManager_Client
{
    /// <summary>The number of a play's first fighter in its group. The cast of a mushroom is noted under it, too.</summary>
    private const int firstInGroup = -1;

    /// <summary>Plays that have happened, for each fighter of their group: the server may tell one twice.</summary>
    private readonly HashSet<(int Action, int Group)> ListeActionsValides = [];

    /// <summary>The envelope of the last fighters that came, of either side.</summary>
    private int LastIdActionPopFruit;
    private int LastMajJaugeOwner = -1;
    private int LastMajJaugeNotOwner = -1;

    protected override void Remove(Abs_IA fruit) => fruit.DieResync();

    private void Spawn(GameServer_InstancierFruit order, int idAction)
    {
        if (IsMine(order.Owner)) ListePopFruitsWaiting.Remove(order.IDAction);

        var isNew = false;
        for (var i = 0; i < order.ViewIDs.Count; i++)
        {
            if (order.IDAction > 0 && !ListeActionsValides.Add((order.IDAction, firstInGroup + i))) continue;

            isNew = true;
            SpawnOne(order, firstInGroup + i, order.ViewIDs[i]);
        }

        if (!isNew) return;

        if (idAction > 0) LastIdActionPopFruit = idAction;
        if (order.Autorise) ReadHand(order);
    }

    private void SpawnOne(GameServer_InstancierFruit order, int group, int id)
    {
        // An answer that was lost with the connection comes again: by then its fighters may be known from other events.
        if (DeadIAs.Contains(id) || (order.Autorise && FindFruit(id)?.NumFruit == order.IdFruit)) return;

        var isMyCard = IsMine(order.Owner) && order.Fromspell == -1;
        if (!order.Autorise)
        {
            if (IsMine(order.Owner)) RetractPrediction((order.IDAction, group));
            return;
        }

        var fruit = isMyCard
            ? TakePrediction((order.IDAction, group), order.IdFruit) ?? Create(order, group, order.IDAction)
            : Create(order, group, idAction: -1);
        if (fruit is null) return;

        Release(fruit, id, order, isMyCard ? CoutNectarIdAction.GetValueOrDefault(order.IDAction) : 0);

        // A power that is played like a fighter leaves by itself: nothing that the server says of it may bring it back.
        if (fruit is Fruit_Cactus) DeadIAs.Add(id);
    }

    private void Act(GameServer_ActionFruitBase action, int idAction)
    {
        if ((FindFruit(action.ViewID) ?? Recreate(action)) is { } fruit) Apply(action, fruit, idAction);
    }

    /// <summary>A fighter that is not known here is created from the state that comes with its action.</summary>
    private Abs_IA? Recreate(GameServer_ActionFruitBase action)
    {
        if (action is GameServer_ActionFruit_Fonction { SendAllDatas: false } || DropIfTooLate(action)) return null;
        if (action.ViewID <= 0 || action.isHistory || action.EtatFruit == (byte)Abs_IA.State.Dying) return null;

        var info = action.InfoAbsIA;
        var fruit = info.isTower ? RecreateTower(info, action.ViewID) : RecreateFruit(info);
        if (fruit is null) return null;

        fruit.SyncFromPop(info);
        AddToListeFruit(action.ViewID, fruit);
        return fruit;
    }

    private static Abs_IA? RecreateTower(InfoAbsIA info, int id)
    {
        var player = IsMine(info.isLeft) ? ParamsPartie.PartieClient : ParamsPartie.PartieAdversaire;
        return ControllerCombat.InstanciationTour(IsMine(info.isLeft), info.num, player.niveau, id, delaiSpawn: 0, info.floor);
    }

    private Abs_IA? RecreateFruit(InfoAbsIA info)
    {
        if (IsMine(info.isLeft))
        {
            ListePopFruitsWaiting.Remove(info.IDAction);
            if (TakePrediction((info.IDAction, info.IDGroupe), info.num) is { } predicted)
            {
                predicted.Release(spawntime: 0, CoutNectarIdAction.GetValueOrDefault(info.IDAction));
                return predicted;
            }
        }

        // Alone, as if another fighter brought it: the rest of its group has been told by itself.
        var order = new GameServer_InstancierFruit
        {
            IdFruit = info.num,
            Level = info.level,
            Etage = info.floor,
            Fromspell = 1,
            posx = -1,
            posy = -1,
            vieactu = -1,
        };
        var fruit = ControllerCombat.AppelFruit(order, IsMine(info.isLeft), delaiSpawn: 0, info.IDGroupe, canSpawn: true, idaction: -1);
        fruit?.IDAction = info.IDAction;
        fruit?.IDGroupe = info.IDGroupe;
        return fruit;
    }

    private void UpdateGauge(GameServer_MajJauge gauge, int idAction)
    {
        ref var last = ref gauge.Owner ? ref LastMajJaugeOwner : ref LastMajJaugeNotOwner;
        if (gauge.IDAction < last) return;

        last = gauge.IDAction;

        // Cards that the server had yet to receive when it counted are paid here already: its number is too high.
        var isLate = ListePopFruitsWaiting.Count > 0 || idAction < LastIdActionPopFruit;
        if (!IsMine(gauge.Owner) || !isLate) Apply(gauge);
    }

    private void Confirm(GameServer_StartPouvoir cast)
    {
        if (IsMine(cast.Owner)) MarkAnswered(CustomOpCodes.ClientAction_ClicPouvoirChampi, cast.IDAction);
        if (cast.IDAction <= 0 || ListeActionsValides.Add((cast.IDAction, firstInGroup))) Apply(cast);
    }
}
