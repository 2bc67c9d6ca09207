using Pellomar.Game.Fight;
using Pellomar.Game.Net;
using static Pellomar.Game.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Session;

// The fighters that the authority has named, and what it says about them.
public abstract partial class FollowerSession
{
    private readonly Dictionary<int, Abs_IA> ListeFruits = [];

    /// <summary>The numbers of the dead, for the whole match: nothing brings them back.</summary>
    protected HashSet<int> DeadIAs { get; } = [];

    public void HandleDeadIAs(IIncommingMessage message)
    {
        foreach (var id in message.Deserialize(new GameServer_DeadIAs()).liste)
        {
            if (DeadIAs.Contains(id) || !RemoveById(id)) continue;

            DeadIAs.Add(id);
            ListeFruits.Remove(id);
        }
    }

    /// <summary>Fighters are used again after their death: the one under a number may have become another since.</summary>
    protected Abs_IA? FindFruit(int id) =>
        ListeFruits.GetValueOrDefault(id) is { IsDestroyed: false, IsInUse: true } fruit && fruit.syncid == id ? fruit : null;

    /// <summary>Takes a fighter off the field whose death has not been told.</summary>
    protected abstract void Remove(Abs_IA fruit);

    protected void AddToListeFruit(int id, Abs_IA fruit)
    {
        if (FindFruit(id) is { } older && older != fruit) Remove(older);
        fruit.syncid = id;
        fruit.syncableView.SetID(id);
        ListeFruits[id] = fruit;
    }

    protected static float GetRemainingDelay(float delay, ActionHistorique from) => delay - (float)(TempEcoule - from.TempsEcoule);

    /// <summary>One fighter of a group, which cannot act yet.</summary>
    /// <param name="idAction">Decides how far across the lane it stands; -1 leaves that to chance, until the authority tells.</param>
    protected static Abs_IA? Create(GameServer_InstancierFruit order, int group, int idAction)
    {
        var delay = GetRemainingDelay(order.DelaiSpawn, order);
        var fruit = ControllerCombat.AppelFruit(order, IsMine(order.Owner), delay, group, canSpawn: false, idAction);
        fruit?.IDGroupe = group;
        fruit?.IDAction = order.IDAction;
        return fruit;
    }

    /// <summary>The fighter gets its number, and may act.</summary>
    protected void Release(Abs_IA fruit, int id, GameServer_InstancierFruit order, int nectarCost)
    {
        AddToListeFruit(id, fruit);
        fruit.Release(GetRemainingDelay(order.DelaiSpawn, order), nectarCost);
    }

    protected void Apply(GameServer_InstancierTour order)
    {
        var delay = GetRemainingDelay(order.DelaiSpawn, order);
        if (ControllerCombat.InstanciationTour(IsMine(order.Owner), order.IdTour, order.Level, order.ViewID, delay, order.Etage) is { } tower)
            AddToListeFruit(order.ViewID, tower);
    }

    /// <summary>Corrects the fighter by the state that comes with an event, then applies the event.</summary>
    protected void Apply(GameServer_ActionFruitBase action, Abs_IA fruit, int idAction)
    {
        // A dying fighter has been put out of sight, and must not be fetched back.
        if (fruit.IsOnField)
        {
            if (action is GameServer_ActionFruit_Fonction { SendAllDatas: false }) fruit.SyncXY(action.posx, action.posy, idAction);
            else if (!action.isHistory) fruit.SyncFromEvent(action.InfoAbsIA, idAction);
        }

        if (FindFruit(action.ViewID) != fruit) return;

        switch (action)
        {
            case GameServer_ActionFruit_ChangeEtat state:
                fruit.ChangerEtatFruit(state.Etat, FindFruit(state.Cible));
                if (state.Etat == (int)Abs_IA.State.Dying) DeadIAs.Add(state.ViewID);
                break;
            case GameServer_ActionFruit_Hit hit:
                fruit.HitEvent(hit.VieApres, hit.IDPouvoir, hit.NivPouvoir, hit.IDProjectile, hit.IDFrom);
                break;
            case GameServer_ActionFruit_LanceProjectile shot when fruit.Cible is not null:
                fruit.LanceProjectile(shot.IDProjectile);
                break;
            case GameServer_ActionFruit_Repousse knockback:
                fruit.DoRepulse(knockback.Perc, knockback.MultiplicateurSpeed, knockback.DureeEtourdi);
                break;
            case GameServer_ActionFruit_Fonction function:
                fruit.DoCallFunction((FighterAct)function.IdFunction, function.int0, function.int1, function.int2, function.int3);
                break;
        }
    }

    /// <summary>True for an action on a fighter that is gone for good; a shot at it still lands.</summary>
    protected bool DropIfTooLate(GameServer_ActionFruitBase action)
    {
        if (!DeadIAs.Contains(action.ViewID) && !PartieFinie) return false;

        if (action is GameServer_ActionFruit_Hit { IDProjectile: > 0 } hit) ControllerCombat.impactwithid(hit.IDProjectile);
        return true;
    }

    /// <summary>False when nothing here has that number.</summary>
    private bool RemoveById(int id)
    {
        var thing = SyncableObjects.GetSyncableView(id)?.Owner;
        var fruit = FindFruit(id) ?? thing?.Get<Abs_IA>();
        if (fruit is null)
        {
            thing?.Destroy();
            return thing is not null;
        }

        if (fruit.syncid != id || !fruit.IsOnField) return true;

        try
        {
            Remove(fruit);
        }
        // When its death cannot be shown, the fighter must still leave the field.
        catch (Exception error)
        {
            Log.Error($"[FollowerSession] {fruit}: {error}");
            fruit.JustDestroy();
        }

        return true;
    }
}
