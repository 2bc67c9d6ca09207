/*
 * Turns played cards into fighters, and tower stages into towers, for a match run at this device.
 * A play is paid for in nectar and given an action number; SendPopFruit then makes one order with
 * a view id for each fighter, and Poser carries it out. Fighters and towers share the counter
 * _nbFruitsTotal and the table ListeFruits, so an id stands for one of either kind. Poser and
 * AddToListeFruit are the steps that a subclass can replace.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Params;
using static Pellomar.Game.Match.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Match.Session;

// Cards played, and the fighters and towers that come of them.
public partial class MultiplayerEventManager_Local
{
    /// <summary>Own fighters appear at once, but are let go only after this time: as long as an answer of a server would take.</summary>
    private const float retenue = 0.5f;

    /// <summary>The near side is played at this device.</summary>
    protected virtual bool JoueurPresent => true;

    public int SendLanceStack(int id_stack, int cout_nectar, bool choixJoueur, Floor floor, int defaultIdAction, int posX, bool discount)
    {
        var action = ++IDPopFruit;
        var moi = (true, ParamsPartie.NumCeJoueur);
        if (!Payer(moi, GestionnaireStacks.GetstackPrice(id_stack, discount)))
        {
            // An unpaid action is marked as already done, so SendPopFruit will ignore its number.
            // The number is returned all the same.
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
        // The card must be in the deck of that very seat, and nothing is charged if it is not.
        if (PartieFinie || ModelsFruits.DansLeDeck(id_fruit, joueur_local, num_ce_joueur) is not { } modele) return;

        var siege = (joueur_local, num_ce_joueur);
        if (!Payer(siege, PartieController.Prix(modele.cout_nectar, siege))) return;

        // One discounted use is taken off only after the card has been paid for.
        if (PartieController.Jauge(siege) is { nbUseSoldes: > 0 } jauge) jauge.nbUseSoldes--;
        Bilan?.Jouer(id_fruit);
        MultiplayerEventsManager.SendPopFruit(
            id_fruit, delaiSpawn, lev, fromspell: -1, joueur_local, num_ce_joueur, posx, IdAction: ++IDPopFruit, floor: floor);
    }

    public void SendPopFruit(
        int id_fruit, float delaiSpawn, int lev, int fromspell, bool joueur_local, int num_ce_joueur, int posx, int posy, int IdAction,
        bool ChoixJoueur, Floor floor, List<int>? SyncStack, int vieActu, byte typeFruit)
    {
        // A positive action number is accepted once, since Add returns false the second time. Zero
        // and negative numbers are not checked, so they can repeat.
        if (PartieFinie || (IdAction > 0 && !FruitDejaPop.Add(IdAction))) return;

        var ordre = new GameServer_InstancierFruit
        {
            TempsEcoule = TempEcoule,
            NumCeJoueur = num_ce_joueur,
            IDAction = IdAction,
            DelaiSpawn = delaiSpawn + (fromspell < 0 && joueur_local && JoueurPresent ? retenue : 0),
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
        // Fighters called by another start where that one stands, in hundredths: 2.5 becomes 250.
        // A given posx or posy other than -1 overrides this, and is all there is if the source is
        // gone.
        if (fromspell > 0)
        {
            if (ListeFruits.GetValueOrDefault(fromspell) is { IsDestroyed: false } source)
            {
                ordre.posx = (int)(source.DistanceParcourueX * 100);
                ordre.posy = (int)(source.DistanceParcourueY * 100);
            }

            if (posx != -1) ordre.posx = posx;
            if (posy != -1) ordre.posy = posy;
        }

        // A played card brings one fighter more than quantite_spawn: 2 gives three, and an unknown
        // card gives one. Any other origin brings a single fighter.
        var combien = fromspell == -1 ? (ModelsFruits.GetFruitByNumAndLvl(id_fruit, lev)?.quantite_spawn ?? 0) + 1 : 1;
        for (var i = 0; i < combien; i++) ordre.ViewIDs.Add((ushort)++_nbFruitsTotal);
        Poser(ordre);
        if (joueur_local && fromspell == -1) GestionnaireStacks.DoPopStackFini();
    }

    protected virtual void Poser(GameServer_InstancierFruit ordre)
    {
        // The first fighter has group number -1 and the next ones 0, 1 and so on. It must come
        // first, because it sets the height for the rest.
        for (var i = 0; i < ordre.ViewIDs.Count; i++) DoPopFruitListe(ordre, i - 1, ordre.ViewIDs[i]);
    }

    private void DoPopFruitListe(GameServer_InstancierFruit ordre, int IDGroupe, int ViewID)
    {
        if (!ordre.Autorise) return;

        // Time gone by since the order was given is taken off the delay.
        var delai = ordre.DelaiSpawn - (float)(TempEcoule - ordre.TempsEcoule);
        // An own card with a delay of 1 is ordered with 1.5: its fighter appears at once, is held
        // for 0.5, and is then released with 1 left. Fighters from a spell get no such addition,
        // so their remainder may fall below zero and is kept at 0.
        var retenu = ordre.Owner && JoueurPresent;
        var fruit = ControllerCombat.AppelFruit(ordre, ordre.Owner, delai, IDGroupe, canSpawn: !retenu, ordre.IDAction);
        if (fruit is null) return;

        fruit.IDAction = ordre.IDAction;
        fruit.IDGroupe = IDGroupe;
        fruit.syncid = ViewID;
        fruit.syncableView.SetID(ViewID);
        if (retenu)
            fruit.After(retenue, () => fruit.Liberer(Math.Max(0, delai - retenue), CoutNectarIdAction.GetValueOrDefault(ordre.IDAction)));

        AddToListeFruit(ViewID, fruit);
        // The order is shared by the whole group, so the followers are created with the leader's
        // height.
        if (IDGroupe == -1) ordre.posy = (int)(fruit.DistanceParcourueY * 100);
    }

    public void SendPopTour(bool IsLeft, Floor floor)
    {
        // The side's stage moves on even when no tower comes of it, as with none, dead or beyond.
        var etape = IsLeft ? ++ControllerCombat.TowerJ1 : ++ControllerCombat.TowerJ2;
        if (etape is ControllerCombat.ActualKing.none or >= ControllerCombat.ActualKing.dead) return;

        var niveau = (IsLeft ? ParamsPartie.PartieClient : ParamsPartie.PartieAdversaire).niveau;
        Poser(new GameServer_InstancierTour
        {
            DelaiSpawn = 0.51f,
            IdTour = (int)etape,
            Owner = IsLeft,
            ViewID = ++_nbFruitsTotal,
            Level = niveau,
            Etage = floor,
        });
    }

    protected virtual void Poser(GameServer_InstancierTour ordre)
    {
        var tour = ControllerCombat.InstanciationTour(ordre.Owner, ordre.IdTour, ordre.Level, ordre.ViewID, ordre.DelaiSpawn, ordre.Etage);
        if (tour is not null) AddToListeFruit(ordre.ViewID, tour);
    }

    /// <summary>
    /// Checks and takes the price in one step. A price equal to the nectar held passes and leaves
    /// 0; a negative one is refused, as it would add nectar.
    /// </summary>
    protected static bool Payer((bool, int) joueur, int prix)
    {
        var nectar = PartieController.GetQuantityElixir(joueur);
        if (prix < 0 || nectar < prix) return false;

        PartieController.SetQuantityElixir(joueur, nectar - prix);
        return true;
    }

    protected virtual void AddToListeFruit(int id, Abs_IA fruit)
    {
        // A living fighter already under this id is destroyed before it is replaced, or it would
        // stay on the field without an entry. Adding the same one again leaves it alone.
        if (ListeFruits.GetValueOrDefault(id) is { IsDestroyed: false } ancien && ancien != fruit) ancien.JustDestroy();
        ListeFruits[id] = fruit;
    }
}
