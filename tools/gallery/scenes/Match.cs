using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Gallery.Scenes;

/// <summary>A training match with a finger that plays by itself.</summary>
public static class Match
{
    /// <summary>Drags the first card onto the lower floor, holds it over the upper one, and drops it below.</summary>
    [ShownAt(8.5f)]
    public static SceneObject Drag() => Jouer(static doigt => doigt.Hesiter());

    /// <summary>Plays whatever it can, one card after the other.</summary>
    [ShownAt(16)]
    public static SceneObject Play() => Jouer(static doigt => doigt.Jouer());

    /// <summary>Casts both mushrooms.</summary>
    [ShownAt(18)]
    public static SceneObject Mushrooms() => Jouer(static _ => Lancer());

    /// <summary>Both queens make all their faces; the menu is open.</summary>
    [ShownAt(8)]
    public static SceneObject Faces() => Jouer(static _ => Grimacer());

    /// <summary>The opponent's first tower falls.</summary>
    [ShownAt(13.5f)]
    public static SceneObject Fall() => Jouer(static _ => Abattre());

    /// <summary>A match that ends at once.</summary>
    [ShownAt(12)]
    public static SceneObject Won() => Jouer(static _ => Finir(3, 1));

    [ShownAt(12)]
    public static SceneObject Lost() => Jouer(static _ => Finir(0, 3));

    /// <summary>The shutters close over a victory, and over what it brings.</summary>
    [ShownAt(16)]
    public static SceneObject Rewards() => Jouer(static _ => Recompenser(1, coupe: 30, fleur: 24));

    /// <summary>The same for a defeat.</summary>
    [ShownAt(16)]
    public static SceneObject Comfort() => Jouer(static _ => Recompenser(-1, coupe: -18, fleur: 0));

    /// <summary>A draw that is worth nothing: the stars stay.</summary>
    [ShownAt(16)]
    public static SceneObject Draw() => Jouer(static _ => Recompenser(0, coupe: 0, fleur: 0));

    /// <summary>The way of a whirl is shown while its card is dragged, at lower prices.</summary>
    [ShownAt(7)]
    public static SceneObject Whirl() => Jouer(static doigt => doigt.Viser(FruitNom.ShamanVortex));

    /// <summary>The same for a thrown carrot.</summary>
    [ShownAt(7)]
    public static SceneObject Carrot() => Jouer(static doigt => doigt.Viser(FruitNom.Mignon));

    /// <summary>A producer's nectar glows in the bar, every second.</summary>
    [ShownAt(5.3f)]
    public static SceneObject Glow() => Jouer(static _ => Produire());

    /// <summary>The shutter is closed, and no opponent ever comes.</summary>
    [ShownAt(6)]
    public static SceneObject Search() => Jouer(static _ => Chercher());

    [ShownAt(16)]
    public static SceneObject TwoAgainstTwo() => Installer(joueurs: 4, arene: 6);

    /// <summary>Both players have a clan, one with the longest name there may be.</summary>
    [ShownAt(16)]
    public static SceneObject Clans()
    {
        (ModelInfoClub.club_logo_fond, ModelInfoClub.club_logo_icone) = (3, 7);
        return Installer(joueurs: 2, arene: 6, "Les Pépins Dorés", "Marmalade Volunteers");
    }

    /// <summary>In this arena the opponent's mushrooms are first revealed, after half a minute.</summary>
    [ShownAt(38)]
    public static SceneObject Spy() => Installer(joueurs: 2, arene: 3);

    /// <summary>All fourteen arenas, three seconds each, with a melee on both floors and towers that have less and less life.</summary>
    [ShownAt(46)]
    public static SceneObject Arenas() => Jouer(static doigt => Voyager(doigt.Owner));

    /// <summary>Both hands and the controls of a replay, under a match that is played for real.</summary>
    [ShownAt(36)]
    public static SceneObject ReplayControls()
    {
        foreach (var _ in LancementPartieClient.PreparerSeule()) { }
        var type = ParamsPartie.TypeEnCours;
        ParamsPartie.TypeEnCours = TypeDePartie.replay;
        var scene = SceneDeMatch.Creer();
        ParamsPartie.TypeEnCours = type;
        return scene;
    }

    /// <summary>A match for cups in which bots lend their names and decks to all seats.</summary>
    private static SceneObject Installer(int joueurs, int arene, params string[] clans)
    {
        foreach (var _ in LancementPartieClient.PreparerSeule()) { }
        var bots = Donnees.Lire<JsonList>("bots").Cast<JsonMap>().Skip(8).Take(joueurs).ToList();
        PartieSansFenetre.Preparer(bots[0], bots[1]);
        JsonList sieges = [.. bots.Select((bot, i) => new JsonMap(bot)
        {
            ["no_joueur"] = ModelJoueur.IDJoueur + i,
            ["nom_joueur"] = bot.GetString("nom"),
            ["type"] = 1,
            ["arene"] = arene,
            ["nom_club"] = clans.ElementAtOrDefault(i),
            ["logo_club"] = clans is [] ? null : new JsonList { 5 + i, 12 + i },
        })];
        ParamsPartie.FromDictionary(new() { ["joueur"] = sieges });
        PartieController.isIA = false;
        var scene = SceneDeMatch.Creer();
        scene.Add(new Doigt(static doigt => doigt.Commencer()));
        return scene;
    }

    private static IEnumerator<Wait> Produire()
    {
        while (true)
        {
            yield return Wait.For(1);
            PartieView.DoGlowPampi(isleft: true);
        }
    }

    private static IEnumerator<Wait> Chercher()
    {
        yield return Wait.For(4);
        GestionTransition.LancementJeu(AfficherRecherche: true);
    }

    private static IEnumerator<Wait> Voyager(SceneObject scene)
    {
        int[] melee =
            [FruitNom.Grombsteque, FruitNom.Raisinstrois, FruitNom.fraise, FruitNom.Cassiscinq, FruitNom.Bannane, FruitNom.PruneNinjasol];
        yield return Wait.For(5);
        for (var i = 0; ; i++)
        {
            scene.Children.OfType<Paysage>().Single().Destroy();
            scene.Add(new Paysage(1 + i % ImagesDArene.Derniere));
            Entamer(1 - i % ImagesDArene.Derniere / (float)ImagesDArene.Derniere);
            foreach (var joueur in new[] { true, false })
                foreach (var etage in new[] { Floor.up, Floor.bottom })
                {
                    var presents = ControllerCombat.Units(joueur).Where(ia => !ia.IsTower && ia.FloorFruit == etage).ToList();
                    foreach (var ia in presents) ia.Die();
                    foreach (var (rang, num) in melee.Index().Where(carte => (carte.Index + i + (joueur ? 0 : 1)) % 3 > 0))
                        MultiplayerEventsManager.SendPopFruit(
                            num, delaiSpawn: 0.1f, lev: 3, fromspell: -1, joueur, posx: 600 - 45 * rang, floor: etage);
                }

            yield return Wait.For(3);
        }
    }

    private static void Entamer(float reste)
    {
        foreach (var tour in ControllerCombat.Units(true).Concat(ControllerCombat.Units(false)).Where(static ia => ia.IsTower).ToList())
            tour.HitEvent((int)(tour.monFruit.Vie_Initiale_fruit * reste), -1, -1, -1, -1);
    }

    private static IEnumerator<Wait> Recompenser(int rslt, int coupe, int fleur)
    {
        yield return Wait.For(4);
        PartieController.StarP1Fin = 2 + rslt;
        PartieController.StarP2Fin = 2 - rslt;
        GestionTransition.LancementFinDePartie(rslt);
        GestionTransition.AfficherRecompense(coupe, fleur, jus: 0, abandon: false, after: null);
        GestionTransition.CallContinue();
    }

    private static SceneObject Jouer(Func<Doigt, IEnumerator<Wait>> faire)
    {
        foreach (var _ in LancementPartieClient.PreparerSeule()) { }
        var scene = SceneDeMatch.Creer();
        scene.Add(new Doigt(faire));
        return scene;
    }

    private static IEnumerator<Wait> Grimacer()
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

    private static IEnumerator<Wait> Abattre()
    {
        yield return Wait.For(4);
        MultiplayerEventsManager.SendPopFruit(13, delaiSpawn: 0.6f, lev: 9, fromspell: -1, joueur_local: true, posx: 300, floor: Floor.up);
        yield return Wait.For(8);
        ControllerCombat.KillTowers(false);
    }

    private static IEnumerator<Wait> Lancer()
    {
        yield return Wait.For(12);
        foreach (var champi in GestionSpells.Slots)
        {
            champi.UseSpell();
            yield return Wait.For(3);
        }
    }

    private static IEnumerator<Wait> Finir(int moi, int lui)
    {
        yield return Wait.For(4);
        for (; moi > 0; moi--) GestionStars.AddStarTo(true);
        for (; lui > 0; lui--) GestionStars.AddStarTo(false);
    }

    private sealed class Doigt(Func<Doigt, IEnumerator<Wait>> faire) : Component
    {
        private static readonly Vector2 carte = new(0.23f, 0.14f), bas = new(0.4f, 0.42f), haut = new(0.6f, 0.65f);

        public IEnumerator<Wait> Hesiter()
        {
            yield return Wait.For(5);
            yield return Run(Aller(carte, haut, 1));
            yield return Wait.For(1);
            yield return Run(Aller(haut, bas, 1));
            yield return Wait.For(1);
            Input.Release(bas * Screen.Size);
        }

        public IEnumerator<Wait> Viser(int fruit)
        {
            MesStacks.Main[0] = new(ModelsFruits.GetFruitByNumAndLvl(fruit, 1));
            yield return Wait.For(5);
            PartieController.nbUseSoldesJ1 = 2;
            GestionnaireStacks.MajDiscount();
            yield return Run(Aller(carte, bas, 1));
        }

        public IEnumerator<Wait> Commencer()
        {
            yield return Wait.For(1.5f);
            MultiplayerEventsManager.StartPartie(0);
            yield return Run(Jouer());
        }

        public IEnumerator<Wait> Jouer()
        {
            yield return Wait.For(4);
            for (var i = 0; ; i = (i + 1) % 4)
            {
                var depart = carte + new Vector2(0.177f * i, 0);
                yield return Run(Aller(depart, bas, 0.5f));
                Input.Release(bas * Screen.Size);
                yield return Wait.For(2.5f);
            }
        }

        protected override void OnStart() => Run(faire(this));

        private static IEnumerator<Wait> Aller(Vector2 de, Vector2 a, float duree)
        {
            Input.Move(de * Screen.Size);
            if (!Input.IsDown) Input.Press(de * Screen.Size);
            for (var t = 0f; t < 1; t += Time.Delta / duree)
            {
                Input.Move(Vector2.Lerp(de, a, t) * Screen.Size);
                yield return Wait.Frame;
            }
        }
    }
}
