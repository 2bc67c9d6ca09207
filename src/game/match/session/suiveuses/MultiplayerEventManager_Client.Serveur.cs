using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Units;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Session;

// The server's events, where they meet what this device has shown ahead of them, or has missed.
public sealed partial class MultiplayerEventManager_Client
{
    /// <summary>The place in its group of the first fighter of a play; that of a power too.</summary>
    private const int premier = -1;

    /// <summary>Plays that have happened, for each fighter of their group: the server may tell one twice.</summary>
    private readonly HashSet<(int Action, int Groupe)> ListeActionsValides = [];

    /// <summary>The envelope of the last fighters that came, of either side.</summary>
    private int LastIdActionPopFruit;
    private int LastMajJaugeOwner = -1;
    private int LastMajJaugeNotOwner = -1;

    protected override void Retirer(Abs_IA fruit) => fruit.DieResync();

    private void Amener(GameServer_InstancierFruit pop, int idAction)
    {
        if (AMoi(pop.Owner)) ListePopFruitsWaiting.Remove(pop.IDAction);

        var nouveau = false;
        for (var i = 0; i < pop.ViewIDs.Count; i++)
        {
            if (pop.IDAction > 0 && !ListeActionsValides.Add((pop.IDAction, premier + i))) continue;

            nouveau = true;
            AmenerUn(pop, premier + i, pop.ViewIDs[i]);
        }

        if (!nouveau) return;

        if (idAction > 0) LastIdActionPopFruit = idAction;
        if (pop.Autorise) LireLaMain(pop);
    }

    private void AmenerUn(GameServer_InstancierFruit pop, int groupe, int id)
    {
        // An answer that was lost with the connection comes again, after its fighters have been told otherwise.
        if (DeadIAs.Contains(id) || (pop.Autorise && Fruit(id)?.NumFruit == pop.IdFruit)) return;

        var maCarte = AMoi(pop.Owner) && pop.Fromspell == -1;
        if (!pop.Autorise)
        {
            if (AMoi(pop.Owner)) Dementir((pop.IDAction, groupe));
            return;
        }

        var fruit = maCarte
            ? Reprendre((pop.IDAction, groupe), pop.IdFruit) ?? Creer(pop, groupe, pop.IDAction)
            : Creer(pop, groupe, idaction: -1);
        if (fruit is null) return;

        Lacher(fruit, id, pop, maCarte ? CoutNectarIdAction.GetValueOrDefault(pop.IDAction) : 0);

        // A power that is played like a fighter leaves by itself: nothing that the server says of it may bring it back.
        if (fruit is Fruit_Cactus) DeadIAs.Add(id);
    }

    private void Agir(GameServer_ActionFruitBase action, int idAction)
    {
        if ((Fruit(action.ViewID) ?? Recreer(action)) is { } fruit) Appliquer(action, fruit, idAction);
    }

    /// <summary>A fighter that is not known here is created from the state that comes with its action.</summary>
    private Abs_IA? Recreer(GameServer_ActionFruitBase action)
    {
        if (action is GameServer_ActionFruit_Fonction { SendAllDatas: false } || TropTard(action)) return null;
        if (action.ViewID <= 0 || action.isHistory || action.EtatFruit == (byte)Abs_IA.State.Dying) return null;

        var infos = action.InfoAbsIA;
        var fruit = infos.isTower ? RecreerTour(infos, action.ViewID) : RecreerFruit(infos);
        if (fruit is null) return null;

        fruit.SyncFromPop(infos);
        AddToListeFruit(action.ViewID, fruit);
        return fruit;
    }

    private static Abs_IA? RecreerTour(InfoAbsIA infos, int id)
    {
        var joueur = AMoi(infos.isLeft) ? ParamsPartie.PartieClient : ParamsPartie.PartieAdversaire;
        return ControllerCombat.InstanciationTour(AMoi(infos.isLeft), infos.num, joueur.niveau, id, delaiSpawn: 0, infos.floor);
    }

    private Abs_IA? RecreerFruit(InfoAbsIA infos)
    {
        if (AMoi(infos.isLeft))
        {
            ListePopFruitsWaiting.Remove(infos.IDAction);
            if (Reprendre((infos.IDAction, infos.IDGroupe), infos.num) is { } predit)
            {
                predit.Liberer(spawntime: 0, CoutNectarIdAction.GetValueOrDefault(infos.IDAction));
                return predit;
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
        var fruit = ControllerCombat.AppelFruit(pop, AMoi(infos.isLeft), delaiSpawn: 0, infos.IDGroupe, canSpawn: true, idaction: -1);
        fruit?.IDAction = infos.IDAction;
        fruit?.IDGroupe = infos.IDGroupe;
        return fruit;
    }

    private void MajJauge(GameServer_MajJauge jauge, int idAction)
    {
        ref var derniere = ref jauge.Owner ? ref LastMajJaugeOwner : ref LastMajJaugeNotOwner;
        if (jauge.IDAction < derniere) return;

        derniere = jauge.IDAction;

        // Cards that the server had yet to receive when it counted are paid here already: its number is too high.
        var enRetard = ListePopFruitsWaiting.Count > 0 || idAction < LastIdActionPopFruit;
        if (!AMoi(jauge.Owner) || !enRetard) Appliquer(jauge);
    }

    private void Confirmer(GameServer_StartPouvoir usage)
    {
        if (AMoi(usage.Owner)) Repondu(CustomOpCodes.ClientAction_ClicPouvoirChampi, usage.IDAction);
        if (usage.IDAction <= 0 || ListeActionsValides.Add((usage.IDAction, premier))) Appliquer(usage);
    }
}
