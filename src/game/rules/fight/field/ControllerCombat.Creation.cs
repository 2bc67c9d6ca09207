using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Units;

namespace Pellomar.Game.Fight;

// How fighters, towers and walls come onto the field.
public sealed partial class ControllerCombat
{
    private static readonly float[] offsets = [-1.545f, -2.775f, 0.33f, -0.467f, 0.99f];
    private static readonly float[] babyOffsets = [-0.85f, -1.7f, 0.85f, 1.7f, -2.55f];

    /// <summary>Asks the match for a card's fighters, or for a single one when a spell brings it.</summary>
    public static void CreerFruitPlayer(
        int id_fruit, float delaiSpawn, int lev, bool fromspell, bool joueur_local, int IdAction = -1, bool ChoixJoueur = false,
        int posx = -1, Floor floor = Floor.bottom, List<int>? SyncStack = null) =>
        MultiplayerEventsManager.SendPopFruit(
            id_fruit, delaiSpawn, lev, fromspell ? 1 : -1, joueur_local, ParamsPartie.NumCeJoueur, posx, IdAction: IdAction,
            ChoixJoueur: ChoixJoueur, floor: floor, SyncStack: SyncStack);

    /// <summary>
    /// Brings another fighter after a while, at a place in lane units. Run it on the fighter that leaves the other one behind.
    /// </summary>
    public static IEnumerator<Wait> CallSendPopFruitLatter(
        float wait, int id_fruit, bool joueur_local, int lev, int fromspell, float x, float y, Floor floor, byte typeFruit)
    {
        yield return Wait.For(wait);
        MultiplayerEventsManager.SendPopFruit(
            id_fruit, delaiSpawn: 0.01f, lev, fromspell, joueur_local, posx: (int)(x * 100), posy: (int)(y * 100), floor: floor,
            typeFruit: typeFruit);
    }

    /// <summary>For the sessions: creates one of the fighters that an order names.</summary>
    /// <param name="isleft">True for the side of the player at this device; the order itself names sides as the host sees them.</param>
    /// <param name="idgrp">Its place in the group that a card brings; -1 for the first of them.</param>
    /// <param name="canSpawn">False: its shape is there, but it waits. One that another fighter brings never waits.</param>
    /// <param name="idaction">Decides how far across the lane it stands; -1 leaves that to chance.</param>
    public static Abs_IA? AppelFruit(
        GameServer_InstancierFruit order, bool isleft, float delaiSpawn, int idgrp, bool canSpawn, int idaction) =>
        order.Fromspell > 0 ? invocFruit(order, isleft, delaiSpawn) : InstanciationFruit(order, isleft, delaiSpawn, idgrp, canSpawn, idaction);

    private static Abs_IA? InstanciationFruit(
        GameServer_InstancierFruit order, bool isleft, float delaiSpawn, int idgrp, bool canSpawn, int idaction)
    {
        var num = Math.Max(1, order.IdFruit);
        if (TakeFromPool(num, isleft, order.Etage) is not { } fruit) return null;

        var x = order.posx / 100f;
        if (idgrp >= 0)
        {
            var places = num == FruitNom.bebeExplo ? babyOffsets : offsets;
            x = idgrp < places.Length ? x + places[idgrp] : GameRandom.Between(x - 2.15f, x + 0.75f);
        }

        var y = idgrp switch
        {
            0 => 0.31f,
            1 => -0.31f,
            >= 3 => idgrp % 7 * 0.125f - 0.3f,
            _ => order.posy != -1 ? order.posy / 100f : GetPosYFruit(num, idaction),
        };

        fruit.Reinvoc = false;
        fruit.InGroupe = idgrp >= 0;
        fruit.Init(
            ModelsFruits.GetFruitByNumAndLvl(num, order.Level), isleft ? 0 : 1, delaiSpawn, x, y, idgrp, canSpawn, order.Etage, order.vieactu,
            order.typeFruit);
        if (fruit is Fruit_Cactus cactus) cactus.choix = order.ChoixJoueur;
        Units(isleft).Add(fruit);
        return fruit;
    }

    private static Abs_IA? invocFruit(GameServer_InstancierFruit order, bool isleft, float delaiSpawn)
    {
        var isRandom = order.posy is 0 or -1;
        var y = isRandom ? GameRandom.Between(-340, 270) * 0.1f : order.posy;

        var num = Math.Max(1, order.IdFruit);
        if (TakeFromPool(num, isleft, order.Etage) is not { } fruit) return null;

        fruit.Owner.Position = Vector2.Zero;
        fruit.Reinvoc = true;
        fruit.InGroupe = false;
        fruit.Init(
            ModelsFruits.GetFruitByNumAndLvl(num, order.Level), isleft ? 0 : 1, delaiSpawn, order.posx / 100f, y / 100, idg: -1, canSpawn: true,
            order.Etage, order.vieactu, order.typeFruit);
        fruit.DoWhiteTintOnAI();
        Units(isleft).Add(fruit);
        if (isRandom) PopunPouf(fruit.Owner.WorldPosition - new Vector2(0.2f), 1.2f);
        return fruit;
    }

    /// <summary>The height of a fighter on its lane depends on the number of its play, so that every device finds the same.</summary>
    public static float GetPosYFruit(int num, int idaction)
    {
        if (idaction == -1) return GameRandom.Between(-0.325f, 0.265f);

        var step = idaction * 43;
        return (isSmallFruit(num) ? step % 60 - 180 : isBigFruit(num) ? step % 63 + 75 : step % 140 - 70) / 100f * 0.225f;
    }

    public static bool isSmallFruit(int id) => Fruits.Card(id).Size == Size.Small;

    public static bool isBigFruit(int id) => Fruits.Card(id).Size == Size.Big;

    public static Abs_IA? InstanciationTour(bool isleft, int NumTour, int lvl, int viewID, float delaiSpawn, Floor _floor)
    {
        if (Tower.Create(isleft, NumTour) is not { } thing) return null;

        var tower = Spawn(thing, isleft, _floor);
        tower.NumTour = NumTour;
        tower.syncid = viewID;
        tower.syncableView.SetID(viewID);
        tower.Init(ModelsFruits.GetTowerModelFruit(1, lvl), isleft ? 0 : 1, delaiSpawn, posx: -6, posy: 0, idg: -1, canSpawn: true, _floor);
        Units(isleft).Add(tower);
        return tower;
    }

    /// <summary>Puts a wall with that much life in the way.</summary>
    public static void InstanciationWall(
        bool isleft, float delaiSpawn, bool fromspell, int level, int pv, float Posx, float PosY, Floor _floor)
    {
        var wall = Spawn(Fruits.WallFruit.Create(), isleft, _floor);
        wall.Init(
            ModelsFruits.GetWallModelFruit(pv, level), isleft ? 0 : 1, delaiSpawn, fromspell ? 7 : Posx, PosY, idg: -1, canSpawn: true, _floor);
        Units(isleft).Add(wall);
    }

    /// <summary>A fighter off the field waits to be used again; towers and walls are gone for good.</summary>
    public static void RetourneDansTaPoule(Abs_IA fruit)
    {
        var num = fruit.NumFruit;
        if (num >= 1 && num <= VendelsFruits.Length) VendelsFruits[num - 1].ReturnInstanceToPool(fruit.Owner);
        else fruit.Owner.Destroy();
    }

    private static Abs_IA? TakeFromPool(int num, bool isleft, Floor floor) =>
        VendelsFruits.ElementAtOrDefault(num - 1)?.GetInstance() is { } thing ? Spawn(thing, isleft, floor) : null;

    private static Abs_IA Spawn(SceneObject thing, bool isleft, Floor floor)
    {
        thing.SetParent(MapController.Get_transformSpawn(isleft, floor), keepWorld: false);
        var fruit = thing.Get<Abs_IA>() ?? throw new InvalidOperationException($"The template '{thing.Name}' holds no fighter.");
        thing.Scale = new(isleft ? fruit.SizeFruit : -fruit.SizeFruit, fruit.SizeFruit);
        return fruit;
    }
}
