/*
 * Builds gallery scenes for older home screens, lobby, garden and forms. Page scenes go through
 * OlderHome, which logs a player in, creates the home alone and, on timers, turns to a page and
 * then runs an optional step. Most sheets are wrapped by Created, which makes the pop-up and then
 * calls the static method that opens it. OlderMatch instead starts the whole game and swaps the
 * registered home for as long as its object lives. The server, the current player and the Instance
 * fields are shared, so each scene sets up what it needs before it opens anything.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Older;
using Pellomar.Game.Shell;
using Pellomar.Server;

namespace Pellomar.Gallery.Scenes;

/// <summary>The screens that the game no longer leads to.</summary>
public static class OlderScreens
{
    /// <summary>The whole game around the older home, from its start.</summary>
    public static SceneObject OlderMatch()
    {
        // The account must exist before OlderGame starts, since its OnStart loads the start scene
        // straight away.
        TestServer.SetLanguage(SampleHome.Language);
        TestServer.Current.SignUp(SamplePlayer.InArena(5, "Margaux"));
        // OlderGame loads another scene from its own OnStart, and its OnDestroy registers the
        // usual home again. Kept across scenes, it outlives that load, and the older home stays
        // registered while the game runs.
        return new("older-game") { KeepAcrossScenes = true, Contents = { new OlderGame() } };
    }

    public static SceneObject OlderHomePage() => OlderHome(AbsPageHomeSprite.Battle);

    public static SceneObject OlderDeck() => OlderHome(AbsPageHomeSprite.Deck);

    public static SceneObject OlderPlaceChoice() => OlderHome(AbsPageHomeSprite.Deck, static () =>
    {
        // Needs at least one owned card outside the deck: First throws if there is none. The list
        // is filled by then, because OlderHome runs this step after the login and the page change.
        var outside = ModelFruitsJoueur.liste_fruits!.First(card => !ModelDecksJoueur.IsInDeck(card));
        PageHomeDeck.Instance!.ModeChoisisUneCarteFruitAMettreDansLeDeck(outside.id);
    });

    public static SceneObject OlderCollection() =>
        OlderHome(AbsPageHomeSprite.Deck, static () => PageHomeDeck.Instance!.Owner.GetBelow<ScrollView>()!.GlideTo(2900));

    public static SceneObject OlderClan() => OlderHome(AbsPageHomeSprite.Clan);

    public static SceneObject OlderShop() => OlderHome(AbsPageHomeSprite.Boutique);

    public static SceneObject OlderIsland() => OlderHome(AbsPageHomeSprite.Island);

    public static SceneObject OlderClanForm() =>
        SampleHome.Page(AbsPageHomeSprite.Clan, static () => MenuViewSprite.Instance!.PageClan.AfficherFormulaireCreationClan());

    public static SceneObject OlderLaunch() => SampleHome.Sheet(static () =>
    {
        // AfficherFormulaire is static and is given no form, so the form is created before the
        // call.
        OlderForm.Create<FormulaireLancementPartieMultiplay>();
        FormulaireLancementPartieMultiplay.AfficherFormulaire();
    });

    public static SceneObject OlderSending() => SampleHome.Sheet(static () => OlderForm.Create<DebugSendMessageUI>()!.EnableMe());

    public static SceneObject OlderMail() =>
        SampleHome.Page(then: Created<GestionFicheMessagerie>(GestionFicheMessagerie.AfficherFicheMessagerie), before: () => OtherPlayers.Inbox());

    /// <summary>
    /// The message is written here and handed straight to the sheet, so unlike OlderMail this scene
    /// asks for no inbox.
    /// </summary>
    public static SceneObject OlderLetter() => SampleHome.Sheet(Created<GestionFicheLectureMessage>(static () =>
        GestionFicheLectureMessage.AfficherFicheLectureMessage(
            new(1, "Your pot", "We found it behind the shed, and have watered it.", heure_expedition: 0, lu: true, moi: false, note: 0))));

    public static SceneObject OlderWriting() =>
        SampleHome.Sheet(Created<GestionFicheEcritureMessage>(GestionFicheEcritureMessage.AfficherFicheEcritureMessage));

    public static SceneObject OlderLevelUp() => SampleHome.Sheet(Created<GestionFicheLVLUP>(GestionFicheLVLUP.AfficherFicheLVLUP));

    /// <summary>The four older buttons of the bonus pots, over the battle page, which opens their pots for them.</summary>
    public static SceneObject OlderPotButtons() => SampleHome.Sheet(static () =>
    {
        var free = new HomeCombatFreePot();
        var star = new HomeCombatStaryPot();
        var canvasFree = new PotsGratuits();
        var canvasStar = new PotEtoile();
        var buttons = new Column(Theme.BigGap)
        {
            new Row(Theme.Gap) { new PotThumbnail(TypePot.FREE_POT) { free }, new PotThumbnail(TypePot.STARY_POT) { star } },
            new Row(Theme.Gap)
            {
                new PotThumbnail(TypePot.FREE_POT, isAtTop: true) { canvasFree },
                new PotThumbnail(TypePot.STARY_POT, isAtTop: true) { canvasStar },
            },
        };
        RefPopUpsHome.instance!.BelowSheets.Add(Frames.Panel(Theme.PageWidth, 680).With(buttons));
        canvasStar.UpdateElement();
        // Both buttons of a kind lead to the same opening method; the first pair is wired through
        // an event, the canvas pair through a click listener.
        free.OnClick += HomeCombatSprite.OuvrePotGratuit;
        star.OnClick += HomeCombatSprite.OuvrePotEtoile;
        canvasFree.AddClickListener(HomeCombatSprite.OuvrePotGratuit);
        canvasStar.AddClickListener(HomeCombatSprite.OuvrePotEtoile);
    });

    /// <summary>A server that was full comes back to its lobby, and frees its seats.</summary>
    public static SceneObject OlderLobby()
    {
        // A2S is static: a new one with its players set replaces the last visit's before the lobby
        // is created.
        MultiplayUtilities.A2S = new();
        MultiplayUtilities.A2S.SetPlayers(2);
        return MultiplayLobby.Create();
    }

    /// <summary>Tap a ripe slot and choose a mushroom; touch its drops to gather them.</summary>
    public static SceneObject OlderGarden()
    {
        var garden = new GestionStacks();
        garden.Owner.Add(new PotagerController(garden));
        var scale = MenuViewSprite.Size.X / TailleZoneChampi.BaseWidth;
        // The offset is multiplied by the scale because it applies outside the scaled element.
        // With a scale of 2 and a Middle of 100, Y is -200, which brings the zone's middle to the
        // origin.
        var world = new Element("world") { Scale = new(scale), Y = -TailleZoneChampi.Middle * scale };
        var scenery = new Column(Theme.Gap) { TextPlate.Signboard(Texts.OldHomeMushroomBed), Icons.Create("island/castle", 620) };
        var canvas = MenuViewSprite.CreateCanvas("garden", out var screen);
        screen.With(new Image("backgrounds/island").FillParent(), scenery.CenteredOn(Align.Center, 0, 280), world.With(garden.Owner));
        return canvas.DoAfter(0.5f, () =>
        {
            // Shows one slot per state, in enum order, so SlotsJ2 needs at least as many slots as
            // there are states. Slot 0 gets mushroom 1 and a full bar, slot 1 mushroom 2 and 0.7,
            // slot 2 mushroom 3 and 0.4.
            foreach (var (i, state) in Enum.GetValues<champiState>().Index())
            {
                garden.SlotsJ2[i].PopMonChampi(i + 1);
                // Set after PopMonChampi, so that it replaces whatever state that call leaves.
                garden.SlotsJ2[i]._stateChampi = state;
                garden.SlotsJ2[i].BarreVerte.Fraction = 1 - i * 0.3f;
            }
        });
    }

    /// <summary>The button changes the home's background.</summary>
    public static SceneObject OlderBackground()
    {
        var background = new Image().FillParent();
        // The changer is attached to the image it changes, and the button below only calls it.
        var changer = background.Attach(new ChangeFond([.. HomePages.Backgrounds]));
        var canvas = MenuViewSprite.CreateCanvas("grounds", out var screen);
        screen.With(background, new Button(Texts.OtherScenery, ButtonColor.Gold, changer.ChangeArene, 560));
        return canvas;
    }

    /// <summary>The older home on a page, for Margaux.</summary>
    public static SceneObject OlderHome(int page, Action? then = null, Action<Player>? player = null)
    {
        SampleHome.LogIn(player);
        // The page is turned at 0.2 s and the extra step comes later, so that step can rely on the
        // page's Instance.
        return HomeModule.CreateStandalone(MenuView.Create()).DoAfter(0.2f, () => MenuView.AfficheUnePage(page)).DoAfter(1.5f, () => then?.Invoke());
    }

    /// <summary>
    /// Returns an action and creates nothing yet: the pop-up is made when the scene runs it, by
    /// which time RefPopUpsHome must be usable.
    /// </summary>
    private static Action Created<T>(Action open) where T : Abs_Fiche, new() => () =>
    {
        RefPopUpsHome.CreerPopUp<T>();
        open();
    };

    private sealed class OlderGame : Component
    {
        protected override void OnStart()
        {
            // Registered before the start scene is loaded, so that the way from there leads to the
            // older home.
            Engine.Scenes.Register(GameScenes.Home, MenuView.Create);
            Stage.Scenes.Load(GameScenes.Start);
        }

        /// <summary>
        /// Registers the usual home again, or scenes opened later would still get the older one.
        /// </summary>
        protected override void OnDestroy() => new HomeModule().Register();
    }
}
