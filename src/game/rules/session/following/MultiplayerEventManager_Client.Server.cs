using Pellomar.Game.Fight;
using Pellomar.Game.Units;
using Pellomar.Game.Params;

namespace Pellomar.Game.Session;

// The server's events, where they meet what this device has shown ahead of them, or has missed.
public sealed partial class MultiplayerEventManager_Client
{
    /// <summary>The place in its group of the first fighter of a play; that of a power too.</summary>
    private const int first = -1;

    /// <summary>Plays that have happened, for each fighter of their group: the server may tell one twice.</summary>
    private readonly HashSet<(int Action, int Group)> ListeActionsValides = [];

    /// <summary>The envelope of the last fighters that came, of either side.</summary>
    private int LastIdActionPopFruit;
    private int LastMajJaugeOwner = -1;
    private int LastMajJaugeNotOwner = -1;

    protected override void Remove(Abs_IA fruit) => fruit.DieResync();

    private void Spawn(GameServer_InstancierFruit pop, int idAction)
    {
        if (IsMine(pop.Owner)) ListePopFruitsWaiting.Remove(pop.IDAction);

        var isNew = false;
        for (var i = 0; i < pop.ViewIDs.Count; i++)
        {
            if (pop.IDAction > 0 && !ListeActionsValides.Add((pop.IDAction, first + i))) continue;

            isNew = true;
            SpawnOne(pop, first + i, pop.ViewIDs[i]);
        }

        if (!isNew) return;

        if (idAction > 0) LastIdActionPopFruit = idAction;
        if (pop.Autorise) ReadHand(pop);
    }

    private void SpawnOne(GameServer_InstancierFruit pop, int group, int id)
    {
        // An answer that was lost with the connection comes again, after its fighters have been told otherwise.
        if (DeadIAs.Contains(id) || (pop.Autorise && Fruit(id)?.NumFruit == pop.IdFruit)) return;

        var isMyCard = IsMine(pop.Owner) && pop.Fromspell == -1;
        if (!pop.Autorise)
        {
            if (IsMine(pop.Owner)) RetractPrediction((pop.IDAction, group));
            return;
        }

        var fruit = isMyCard
            ? Resume((pop.IDAction, group), pop.IdFruit) ?? Create(pop, group, pop.IDAction)
            : Create(pop, group, idAction: -1);
        if (fruit is null) return;

        Release(fruit, id, pop, isMyCard ? CoutNectarIdAction.GetValueOrDefault(pop.IDAction) : 0);

        // A power that is played like a fighter leaves by itself: nothing that the server says of it may bring it back.
        if (fruit is Fruit_Cactus) DeadIAs.Add(id);
    }

    private void Act(GameServer_ActionFruitBase action, int idAction)
    {
        if ((Fruit(action.ViewID) ?? Recreate(action)) is { } fruit) Apply(action, fruit, idAction);
    }

    /// <summary>A fighter that is not known here is created from the state that comes with its action.</summary>
    private Abs_IA? Recreate(GameServer_ActionFruitBase action)
    {
        if (action is GameServer_ActionFruit_Fonction { SendAllDatas: false } || DropIfTooLate(action)) return null;
        if (action.ViewID <= 0 || action.isHistory || action.EtatFruit == (byte)Abs_IA.State.Dying) return null;

        var infos = action.InfoAbsIA;
        var fruit = infos.isTower ? RecreateTower(infos, action.ViewID) : RecreateFruit(infos);
        if (fruit is null) return null;

        fruit.SyncFromPop(infos);
        AddToListeFruit(action.ViewID, fruit);
        return fruit;
    }

    private static Abs_IA? RecreateTower(InfoAbsIA infos, int id)
    {
        var player = IsMine(infos.isLeft) ? ParamsPartie.PartieClient : ParamsPartie.PartieAdversaire;
        return ControllerCombat.InstanciationTour(IsMine(infos.isLeft), infos.num, player.niveau, id, delaiSpawn: 0, infos.floor);
    }

    private Abs_IA? RecreateFruit(InfoAbsIA infos)
    {
        if (IsMine(infos.isLeft))
        {
            ListePopFruitsWaiting.Remove(infos.IDAction);
            if (Resume((infos.IDAction, infos.IDGroupe), infos.num) is { } predicted)
            {
                predicted.Release(spawntime: 0, CoutNectarIdAction.GetValueOrDefault(infos.IDAction));
                return predicted;
            }
        }

        // Alone, as if another fighter brought it: the rest of its group has been told by itself.
        var pop = new GameServer_InstancierFruit
        {
            IdFruit = infos.num,
            Level = infos.level,
            Etage = infos.floor,
            Fromspell = 1,
            posx = -1,
            posy = -1,
            vieactu = -1,
        };
        var fruit = ControllerCombat.AppelFruit(pop, IsMine(infos.isLeft), delaiSpawn: 0, infos.IDGroupe, canSpawn: true, idaction: -1);
        fruit?.IDAction = infos.IDAction;
        fruit?.IDGroupe = infos.IDGroupe;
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
        if (cast.IDAction <= 0 || ListeActionsValides.Add((cast.IDAction, first))) Apply(cast);
    }
}
