/*
 * Takes payment for cards, numbers the plays and brings fighters and towers onto the field. A card
 * of the near side comes in two steps, SendLanceStack and then SendPopFruit with the same play
 * number, while SendLanceStackIA does both in one call. Each pop fills an order and hands it to a
 * Spawn method, which a subclass can override; Spawn has ControllerCombat make the object and
 * enters it in ListeFruits. IDPopFruit numbers the plays and _nbFruitsTotal the objects.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Params;
using static Pellomar.Game.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Session;

// Cards played, and the fighters and towers that come of them.
public partial class MultiplayerEventManager_Local
{
    /// <summary>Own fighters appear at once, but are let go only after this time: as long as an answer of a server would take.</summary>
    private const float holdDelay = 0.5f;

    /// <summary>The near side is played at this device.</summary>
    protected virtual bool IsPlayerPresent => true;

    public int SendLanceStack(int id_stack, int cout_nectar, bool choixJoueur, Floor floor, int defaultIdAction, int posX, bool discount)
    {
        // Taken before payment, so a refused play has a number too. That number goes straight into
        // FruitDejaPop, and a later SendPopFruit under it then brings nothing.
        var action = ++IDPopFruit;
        var me = (true, ParamsPartie.NumCeJoueur);
        if (!Pay(me, GestionnaireStacks.GetstackPrice(id_stack, discount)))
        {
            FruitDejaPop.Add(action);
            return action;
        }

        // Known before the card is played: its fighters may come within the same call.
        CoutNectarIdAction[action] = cout_nectar;
        GestionnaireStacks.LanceStack(id_stack);
        return action;
    }

    public void SendLanceStackIA(int id_fruit, float delaiSpawn, int lev, bool joueur_local, int num_ce_joueur, Floor floor, int posx)
    {
        // A card that is not in that player's deck ends here, before anything is paid or counted.
        if (PartieFinie || ModelsFruits.FindInDeck(id_fruit, joueur_local, num_ce_joueur) is not { } model) return;

        var player = (joueur_local, num_ce_joueur);
        if (!Pay(player, PartieController.GetPrice(model.cout_nectar, player))) return;

        // Only a paid play uses up a discount, and only after its price has been worked out.
        if (PartieController.GetGauge(player) is { DiscountsLeft: > 0 } gauge) gauge.DiscountsLeft--;
        Statistics?.RecordPlay(id_fruit);
        MultiplayerEventsManager.SendPopFruit(
            id_fruit, delaiSpawn, lev, fromspell: -1, joueur_local, num_ce_joueur, posx, IdAction: ++IDPopFruit, floor: floor);
    }

    public void SendPopFruit(
        int id_fruit, float delaiSpawn, int lev, int fromspell, bool joueur_local, int num_ce_joueur, int posx, int posy, int IdAction,
        bool ChoixJoueur, Floor floor, List<int>? SyncStack, int vieActu, byte typeFruit)
    {
        // Add returns false for a number already in the set, which stops both a second arrival and
        // a refused play. Numbers of 0 or less skip the check, so pops without a play number can
        // repeat.
        if (PartieFinie || (IdAction > 0 && !FruitDejaPop.Add(IdAction))) return;

        // For a card of a present near player the hold is added to the delay: 1 second becomes
        // 1.5. DoPopFruitListe takes it off again when it lets the fighter go.
        var order = new GameServer_InstancierFruit
        {
            TempsEcoule = TempEcoule,
            NumCeJoueur = num_ce_joueur,
            IDAction = IdAction,
            DelaiSpawn = delaiSpawn + (fromspell < 0 && joueur_local && IsPlayerPresent ? holdDelay : 0),
            IdFruit = id_fruit,
            Owner = joueur_local,
            ChoixJoueur = ChoixJoueur,
            Etage = floor,
            Level = lev,
            Fromspell = fromspell,
            Autorise = true,
            posx = posx,
            posy = -1,
            vieactu = vieActu,
            typeFruit = typeFruit,
            SyncStack = SyncStack,
            SyncUseSolde = joueur_local ? PartieController.nbUseSoldesJ1 : PartieController.nbUseSoldesJ2,
        };
        // Places are in hundredths: a source at 3.25 gives 325. Objects are numbered from 101 once
        // Start has run, so a fromspell of 1 finds no source and leaves -1 unless a place is
        // passed.
        if (fromspell > 0)
        {
            if (ListeFruits.GetValueOrDefault(fromspell) is { IsDestroyed: false } source)
            {
                order.posx = (int)(source.DistanceParcourueX * 100);
                order.posy = (int)(source.DistanceParcourueY * 100);
            }

            // A place given by the caller wins over that of the source, each axis for itself.
            if (posx != -1) order.posx = posx;
            if (posy != -1) order.posy = posy;
        }

        // quantite_spawn counts the companions of the first fighter, so 3 makes a group of 4.
        // Unknown models, and pops brought by a spell or fighter, get one number.
        var count = fromspell == -1 ? (ModelsFruits.GetFruitByNumAndLvl(id_fruit, lev)?.quantite_spawn ?? 0) + 1 : 1;
        for (var i = 0; i < count; i++) order.ViewIDs.Add((ushort)++_nbFruitsTotal);
        Spawn(order);
        if (joueur_local && fromspell == -1) GestionnaireStacks.DoPopStackFini();
    }

    protected virtual void Spawn(GameServer_InstancierFruit order)
    {
        // Three numbers give the groups -1, 0 and 1. The first fighter must be made first, because
        // it sets the posy that the order carries for the rest.
        for (var i = 0; i < order.ViewIDs.Count; i++) DoPopFruitListe(order, i - 1, order.ViewIDs[i]);
    }

    private void DoPopFruitListe(GameServer_InstancierFruit order, int IDGroupe, int ViewID)
    {
        if (!order.Autorise) return;

        // What is left of the delay if the order is carried out late: 1.5 seconds ordered at 10.0
        // and spawned at 10.2 leave 1.3.
        var delay = order.DelaiSpawn - (float)(TempEcoule - order.TempsEcoule);
        var isHeld = order.Owner && IsPlayerPresent;
        var fruit = ControllerCombat.AppelFruit(order, order.Owner, delay, IDGroupe, canSpawn: !isHeld, order.IDAction);
        if (fruit is null) return;

        fruit.IDAction = order.IDAction;
        fruit.IDGroupe = IDGroupe;
        fruit.syncid = ViewID;
        fruit.syncableView.SetID(ViewID);
        // The hold has used up part of the delay, so 1.5 leaves 1.0 to wait. A fighter brought by
        // a spell had no hold added, and Max keeps its rest from going below 0.
        if (isHeld)
            fruit.After(holdDelay, () => fruit.Release(Math.Max(0, delay - holdDelay), CoutNectarIdAction.GetValueOrDefault(order.IDAction)));

        AddToListeFruit(ViewID, fruit);
        if (IDGroupe == -1) order.posy = (int)(fruit.DistanceParcourueY * 100);
    }

    public void SendPopTour(bool IsLeft, Floor floor)
    {
        // The step moves on with each request, even when the next line then brings no tower.
        var step = IsLeft ? ++ControllerCombat.TowerJ1 : ++ControllerCombat.TowerJ2;
        if (step is ControllerCombat.ActualKing.none or >= ControllerCombat.ActualKing.dead) return;

        var level = (IsLeft ? ParamsPartie.PartieClient : ParamsPartie.PartieAdversaire).niveau;
        Spawn(new GameServer_InstancierTour
        {
            DelaiSpawn = 0.51f,
            IdTour = (int)step,
            Owner = IsLeft,
            ViewID = ++_nbFruitsTotal,
            Level = level,
            Etage = floor,
        });
    }

    protected virtual void Spawn(GameServer_InstancierTour order)
    {
        var tower = ControllerCombat.InstanciationTour(order.Owner, order.IdTour, order.Level, order.ViewID, order.DelaiSpawn, order.Etage);
        if (tower is not null) AddToListeFruit(order.ViewID, tower);
    }

    /// <summary>
    /// Takes the price only if all of it is there: 5 nectar pay a price of 5 and leave 0. A
    /// negative price is refused, as it would add nectar.
    /// </summary>
    protected static bool Pay((bool, int) player, int price)
    {
        var nectar = PartieController.GetQuantityElixir(player);
        if (price < 0 || nectar < price) return false;

        PartieController.SetQuantityElixir(player, nectar - price);
        return true;
    }

    /// <summary>
    /// A number stands for one living object. The older one is destroyed before the new entry is
    /// written, because SendDestroy removes by number alone and would otherwise take out the
    /// newcomer. Entering the same object again destroys nothing.
    /// </summary>
    protected virtual void AddToListeFruit(int id, Abs_IA fruit)
    {
        if (ListeFruits.GetValueOrDefault(id) is { IsDestroyed: false } older && older != fruit) older.JustDestroy();
        ListeFruits[id] = fruit;
    }
}
