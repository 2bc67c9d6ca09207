using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Net;
using static Pellomar.Game.Match.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Match.Session;

// The fighters that the authority has named, and what it says about them.
public abstract partial class SessionSuiveuse
{
    private readonly Dictionary<int, Abs_IA> ListeFruits = [];

    /// <summary>The numbers of the dead, for the whole match: nothing brings them back.</summary>
    protected HashSet<int> DeadIAs { get; } = [];

    public void HandleDeadIAs(IIncommingMessage message)
    {
        foreach (var id in message.Deserialize(new GameServer_DeadIAs()).liste)
        {
            if (DeadIAs.Contains(id) || !Enlever(id)) continue;

            DeadIAs.Add(id);
            ListeFruits.Remove(id);
        }
    }

    /// <summary>Fighters are used again after their death: the one under a number may have become another since.</summary>
    protected Abs_IA? Fruit(int id) =>
        ListeFruits.GetValueOrDefault(id) is { IsDestroyed: false, HorsDuPool: true } fruit && fruit.syncid == id ? fruit : null;

    /// <summary>Takes a fighter off the field whose death has not been told.</summary>
    protected abstract void Retirer(Abs_IA fruit);

    protected void AddToListeFruit(int id, Abs_IA fruit)
    {
        if (Fruit(id) is { } ancien && ancien != fruit) Retirer(ancien);
        fruit.syncid = id;
        fruit.syncableView.SetID(id);
        ListeFruits[id] = fruit;
    }

    protected static float DelaiRestant(float delai, ActionHistorique depuis) => delai - (float)(TempEcoule - depuis.TempsEcoule);

    /// <summary>One fighter of a group, which cannot act yet.</summary>
    /// <param name="idaction">Decides how far across the lane it stands; -1 leaves that to chance, until the authority tells.</param>
    protected static Abs_IA? Creer(GameServer_InstancierFruit pop, int groupe, int idaction)
    {
        var delai = DelaiRestant(pop.DelaiSpawn, pop);
        var fruit = ControllerCombat.AppelFruit(pop, AMoi(pop.Owner), delai, groupe, canSpawn: false, idaction);
        fruit?.IDGroupe = groupe;
        fruit?.IDAction = pop.IDAction;
        return fruit;
    }

    /// <summary>The fighter gets its number, and may act.</summary>
    protected void Lacher(Abs_IA fruit, int id, GameServer_InstancierFruit pop, int coutnectar)
    {
        AddToListeFruit(id, fruit);
        fruit.Liberer(DelaiRestant(pop.DelaiSpawn, pop), coutnectar);
    }

    protected void Appliquer(GameServer_InstancierTour ordre)
    {
        var delai = DelaiRestant(ordre.DelaiSpawn, ordre);
        if (ControllerCombat.InstanciationTour(AMoi(ordre.Owner), ordre.IdTour, ordre.Level, ordre.ViewID, delai, ordre.Etage) is { } tour)
            AddToListeFruit(ordre.ViewID, tour);
    }

    /// <summary>First the fighter is put right, then the thing happens to it.</summary>
    protected void Appliquer(GameServer_ActionFruitBase action, Abs_IA fruit, int idAction)
    {
        // A dying fighter has been put out of sight, and must not be fetched back.
        if (fruit.SurLeTerrain)
        {
            if (action is GameServer_ActionFruit_Fonction { SendAllDatas: false }) fruit.SyncXY(action.posx, action.posy, idAction);
            else if (!action.isHistory) fruit.SyncFromEvent(action.InfoAbsIA, idAction);
        }

        if (Fruit(action.ViewID) != fruit) return;

        switch (action)
        {
            case GameServer_ActionFruit_ChangeEtat etat:
                fruit.ChangerEtatFruit(etat.Etat, Fruit(etat.Cible));
                if (etat.Etat == (int)Abs_IA.State.Dying) DeadIAs.Add(etat.ViewID);
                break;
            case GameServer_ActionFruit_Hit coup:
                fruit.HitEvent(coup.VieApres, coup.IDPouvoir, coup.NivPouvoir, coup.IDProjectile, coup.IDFrom);
                break;
            case GameServer_ActionFruit_LanceProjectile tir when fruit.Cible is not null:
                fruit.LanceProjectile(tir.IDProjectile);
                break;
            case GameServer_ActionFruit_Repousse recul:
                fruit.DoRepulse(recul.Perc, recul.MultiplicateurSpeed, recul.DureeEtourdi);
                break;
            case GameServer_ActionFruit_Fonction fonction:
                fruit.DoCallFunction((FighterAct)fonction.IdFunction, fonction.int0, fonction.int1, fonction.int2, fonction.int3);
                break;
        }
    }

    /// <summary>True for an action on a fighter that is gone for good; a shot at it still lands.</summary>
    protected bool TropTard(GameServer_ActionFruitBase action)
    {
        if (!DeadIAs.Contains(action.ViewID) && !PartieFinie) return false;

        if (action is GameServer_ActionFruit_Hit { IDProjectile: > 0 } coup) ControllerCombat.impactwithid(coup.IDProjectile);
        return true;
    }

    /// <summary>False when nothing here has that number.</summary>
    private bool Enlever(int id)
    {
        var objet = SyncableObjects.GetSyncableView(id)?.Owner;
        var fruit = Fruit(id) ?? objet?.Get<Abs_IA>();
        if (fruit is null)
        {
            objet?.Destroy();
            return objet is not null;
        }

        if (fruit.syncid != id || !fruit.SurLeTerrain) return true;

        try
        {
            Retirer(fruit);
        }
        // When its death cannot be shown, the fighter must still leave the field.
        catch (Exception erreur)
        {
            Log.Error($"[SessionSuiveuse] {fruit}: {erreur}");
            fruit.JustDestroy();
        }

        return true;
    }
}
