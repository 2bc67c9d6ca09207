using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Hud;
using Pellomar.Game.Looks;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Gallery.Scenes;

/// <summary>A training match with a finger that plays by itself.</summary>
public static class Match
{
    /// <summary>Drags the first card onto the lower floor, holds it over the upper one, and drops it below.</summary>
    [ShownAt(8.5f)]
    public static SceneObject Drag() => WithFinger(static finger => finger.Hesitate());

    /// <summary>Plays whatever it can, one card after the other.</summary>
    [ShownAt(16)]
    public static SceneObject Play() => WithFinger(static finger => finger.Play());

    /// <summary>Casts both mushrooms.</summary>
    [ShownAt(18)]
    public static SceneObject Mushrooms() => WithFinger(static _ => CastMushrooms());

    /// <summary>Both queens make all their faces; the menu is open.</summary>
    [ShownAt(8)]
    public static SceneObject Faces() => WithFinger(static _ => MakeFaces());

    /// <summary>The opponent's first tower falls.</summary>
    [ShownAt(13.5f)]
    public static SceneObject Fall() => WithFinger(static _ => FellTower());

    /// <summary>A match that ends at once.</summary>
    [ShownAt(12)]
    public static SceneObject Won() => WithFinger(static _ => GiveStars(3, 1));

    [ShownAt(12)]
    public static SceneObject Lost() => WithFinger(static _ => GiveStars(0, 3));

    /// <summary>The shutters close over a victory, and over what it brings.</summary>
    [ShownAt(16)]
    public static SceneObject Rewards() => WithFinger(static _ => ShowReward(1, cups: 30, flowers: 24));

    /// <summary>The shutters close over a defeat, and over what it costs.</summary>
    [ShownAt(16)]
    public static SceneObject Comfort() => WithFinger(static _ => ShowReward(-1, cups: -18, flowers: 0));

    /// <summary>A draw that is worth nothing: the stars stay.</summary>
    [ShownAt(16)]
    public static SceneObject Draw() => WithFinger(static _ => ShowReward(0, cups: 0, flowers: 0));

    /// <summary>The way of a whirl is shown while its card is dragged, at lower prices.</summary>
    [ShownAt(7)]
    public static SceneObject Whirl() => WithFinger(static finger => finger.Aim(FruitNom.ShamanVortex));

    /// <summary>The way of a thrown carrot is shown while its card is dragged, at lower prices.</summary>
    [ShownAt(7)]
    public static SceneObject Carrot() => WithFinger(static finger => finger.Aim(FruitNom.Mignon));

    /// <summary>A producer's nectar glows in the bar, every second.</summary>
    [ShownAt(5.3f)]
    public static SceneObject Glow() => WithFinger(static _ => Produce());

    /// <summary>The shutter is closed, and no opponent ever comes.</summary>
    [ShownAt(6)]
    public static SceneObject Search() => WithFinger(static _ => KeepSearching());

    [ShownAt(16)]
    public static SceneObject TwoAgainstTwo() => SetUp(players: 4, arena: 6);

    /// <summary>Both players have a clan, one with the longest name there may be.</summary>
    [ShownAt(16)]
    public static SceneObject Clans()
    {
        (ModelInfoClub.club_logo_fond, ModelInfoClub.club_logo_icone) = (3, 7);
        return SetUp(players: 2, arena: 6, "Les Pépins Dorés", "Marmalade Volunteers");
    }

    /// <summary>In this arena the opponent's mushrooms are first revealed, after half a minute.</summary>
    [ShownAt(38)]
    public static SceneObject Spy() => SetUp(players: 2, arena: 3);

    /// <summary>All fourteen arenas, three seconds each, with a melee on both floors and towers that have less and less life.</summary>
    [ShownAt(46)]
    public static SceneObject Arenas() => WithFinger(static finger => Travel(finger.Owner));

    /// <summary>Both hands and the controls of a replay, under a match that is played for real.</summary>
    [ShownAt(36)]
    public static SceneObject ReplayControls()
    {
        foreach (var _ in LancementPartieClient.PrepareAlone()) { }
        var type = ParamsPartie.CurrentType;
        ParamsPartie.CurrentType = TypeDePartie.replay;
        var scene = MatchScene.Create();
        ParamsPartie.CurrentType = type;
        return scene;
    }

    /// <summary>A match for cups in which bots lend their decks to all seats, and their names to the others.</summary>
    private static SceneObject SetUp(int players, int arena, params string[] clans)
    {
        foreach (var _ in LancementPartieClient.PrepareAlone()) { }
        var bots = GameData.Read<JsonList>("bots").Cast<JsonMap>().Skip(8).Take(players).ToList();
        HeadlessMatch.Prepare(bots[0], bots[1]);
        JsonList seats = [.. bots.Select((bot, i) => new JsonMap(bot)
        {
            ["no_joueur"] = ModelJoueur.IDJoueur + i,
            ["nom_joueur"] = bot.GetString("nom"),
            ["type"] = 1,
            ["arene"] = arena,
            ["nom_club"] = clans.ElementAtOrDefault(i),
            ["logo_club"] = clans is [] ? null : new JsonList { 5 + i, 12 + i },
        })];
        ParamsPartie.FromDictionary(new() { ["joueur"] = seats });
        PartieController.isIA = false;
        var scene = MatchScene.Create();
        scene.Add(new Finger(static finger => finger.Begin()));
        return scene;
    }

    private static IEnumerator<Wait> Produce()
    {
        while (true)
        {
            yield return Wait.For(1);
            PartieView.DoGlowPampi(isleft: true);
        }
    }

    private static IEnumerator<Wait> KeepSearching()
    {
        yield return Wait.For(4);
        GestionTransition.LancementJeu(AfficherRecherche: true);
    }

    private static IEnumerator<Wait> Travel(SceneObject scene)
    {
        int[] melee =
            [FruitNom.Grombsteque, FruitNom.Raisinstrois, FruitNom.fraise, FruitNom.Cassiscinq, FruitNom.Bannane, FruitNom.PruneNinjasol];
        yield return Wait.For(5);
        for (var i = 0; ; i++)
        {
            scene.Children.OfType<Landscape>().Single().Destroy();
            scene.Add(new Landscape(1 + i % ArenaPictures.Last));
            DamageTowers(1 - i % ArenaPictures.Last / (float)ArenaPictures.Last);
            foreach (var firstPlayer in new[] { true, false })
                foreach (var floor in new[] { Floor.up, Floor.bottom })
                {
                    var present = ControllerCombat.Units(firstPlayer).Where(unit => !unit.IsTower && unit.FloorFruit == floor).ToList();
                    foreach (var unit in present) unit.Die();
                    foreach (var (rank, num) in melee.Index().Where(card => (card.Index + i + (firstPlayer ? 0 : 1)) % 3 > 0))
                        MultiplayerEventsManager.SendPopFruit(
                            num, delaiSpawn: 0.1f, lev: 3, fromspell: -1, firstPlayer, posx: 600 - 45 * rank, floor: floor);
                }

            yield return Wait.For(3);
        }
    }

    private static void DamageTowers(float left)
    {
        foreach (var tower in ControllerCombat.Units(true).Concat(ControllerCombat.Units(false)).Where(static unit => unit.IsTower).ToList())
            tower.HitEvent((int)(tower.monFruit.Vie_Initiale_fruit * left), -1, -1, -1, -1);
    }

    private static IEnumerator<Wait> ShowReward(int result, int cups, int flowers)
    {
        yield return Wait.For(4);
        PartieController.StarP1Fin = 2 + result;
        PartieController.StarP2Fin = 2 - result;
        GestionTransition.LancementFinDePartie(result);
        GestionTransition.AfficherRecompense(cups, flowers, juice: 0, abandon: false, after: null);
        GestionTransition.CallContinue();
    }

    private static SceneObject WithFinger(Func<Finger, IEnumerator<Wait>> script)
    {
        foreach (var _ in LancementPartieClient.PrepareAlone()) { }
        var scene = MatchScene.Create();
        scene.Add(new Finger(script));
        return scene;
    }

    private static IEnumerator<Wait> MakeFaces()
    {
        yield return Wait.For(4);
        for (var i = 0; ; i++)
        {
            GestionnaireEmotes.CallEmote(true, i % 12);
            GestionnaireEmotes.CallEmote(false, (i + 5) % 12);
            yield return Wait.For(1.5f);
            Input.Press(new Vector2(0.07f, 0.043f) * Screen.Size);
            yield return Wait.For(0.1f);
            Input.Release(new Vector2(0.07f, 0.043f) * Screen.Size);
            yield return Wait.For(1.5f);
        }
    }

    private static IEnumerator<Wait> FellTower()
    {
        yield return Wait.For(4);
        MultiplayerEventsManager.SendPopFruit(13, delaiSpawn: 0.6f, lev: 9, fromspell: -1, joueur_local: true, posx: 300, floor: Floor.up);
        yield return Wait.For(8);
        ControllerCombat.KillTowers(false);
    }

    private static IEnumerator<Wait> CastMushrooms()
    {
        yield return Wait.For(12);
        foreach (var mushroom in GestionSpells.Slots)
        {
            mushroom.UseSpell();
            yield return Wait.For(3);
        }
    }

    private static IEnumerator<Wait> GiveStars(int mine, int theirs)
    {
        yield return Wait.For(4);
        for (; mine > 0; mine--) GestionStars.AddStarTo(true);
        for (; theirs > 0; theirs--) GestionStars.AddStarTo(false);
    }

    private sealed class Finger(Func<Finger, IEnumerator<Wait>> script) : Component
    {
        private static readonly Vector2 card = new(0.23f, 0.14f), low = new(0.4f, 0.42f), high = new(0.6f, 0.65f);

        public IEnumerator<Wait> Hesitate()
        {
            yield return Wait.For(5);
            yield return Run(DragTo(card, high, 1));
            yield return Wait.For(1);
            yield return Run(DragTo(high, low, 1));
            yield return Wait.For(1);
            Input.Release(low * Screen.Size);
        }

        public IEnumerator<Wait> Aim(int fruit)
        {
            MesStacks.Hand[0] = new(ModelsFruits.GetFruitByNumAndLvl(fruit, 1));
            yield return Wait.For(5);
            PartieController.nbUseSoldesJ1 = 2;
            GestionnaireStacks.MajDiscount();
            yield return Run(DragTo(card, low, 1));
        }

        public IEnumerator<Wait> Begin()
        {
            yield return Wait.For(1.5f);
            MultiplayerEventsManager.StartPartie(0);
            yield return Run(Play());
        }

        public IEnumerator<Wait> Play()
        {
            yield return Wait.For(4);
            for (var i = 0; ; i = (i + 1) % 4)
            {
                var start = card + new Vector2(0.177f * i, 0);
                yield return Run(DragTo(start, low, 0.5f));
                Input.Release(low * Screen.Size);
                yield return Wait.For(2.5f);
            }
        }

        protected override void OnStart() => Run(script(this));

        private static IEnumerator<Wait> DragTo(Vector2 from, Vector2 to, float duration)
        {
            Input.Move(from * Screen.Size);
            if (!Input.IsDown) Input.Press(from * Screen.Size);
            for (var t = 0f; t < 1; t += Time.Delta / duration)
            {
                Input.Move(Vector2.Lerp(from, to, t) * Screen.Size);
                yield return Wait.Frame;
            }
        }
    }
}
