/*
 * Builds gallery scenes of the deck page, with steps that play on it once it stands. Most scenes
 * go through Page, which gives the player two cards of known level and copies and then runs the
 * steps half a second apart, so that a step can use what the one before it opened. The steps look
 * up cards and buttons in the live page, through HomeDeckSprite.Instance and Stage.Current, and
 * throw if what they seek is not there yet. DeckLocked and DeckFirstUpgrade call SampleHome.Page
 * themselves, because they need a player at the start of the game.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Server;

namespace Pellomar.Gallery.Scenes;

/// <summary>The page of the cards, and their sheet.</summary>
public static class DeckScenes
{
    public static SceneObject Deck() => Page();

    public static SceneObject DeckCollection() => Page(() => ScrollTo(1200), () => CardOf(FruitNom.Poire).SelectForUpgrade());

    public static SceneObject DeckToDiscover() => Page(() => ScrollTo(2850));

    public static SceneObject DeckChoice() => Page(() => HomeDeckSprite.ModeChoisisUneCarteFruitAMettreDansLeDeck(FruitNom.Abrico));

    public static SceneObject DeckLocked() => SampleHome.Page(AbsPageHomeSprite.Deck, player: player => player.Wins = 1);

    /// <summary>After two wins the finger leads to a first upgrade.</summary>
    public static SceneObject DeckFirstUpgrade() => SampleHome.Page(AbsPageHomeSprite.Deck, player: Beginner);

    public static SceneObject FruitSheet() => Page(() => CardOf(FruitNom.Abrico).AfficheInfos());

    public static SceneObject MushroomSheet() => Page(() => FicheInfosFruit.AfficherPopupInfoChampi(3, 4, addOverlay: true));

    /// <summary>
    /// The click handler sits two levels above the object found by the name "i". Press reads the
    /// component from exactly the object it is given, so the climb has to match the way the button
    /// is built.
    /// </summary>
    public static SceneObject SheetWithTooltip() => Page(
        () => FicheInfosFruit.AfficherPopupInfoFruit(FruitNom.Mamanraisin, 5, addOverlay: true),
        () => Press(Stage.Current.FindVisible("i").Parent!.Parent!));

    [ShownAt(11)]
    public static SceneObject GrowingCard() =>
        Page(() => CardOf(FruitNom.Abrico).AfficheInfos(), () => Press(Stage.Current.FindVisible("upgrade")));

    /// <summary>
    /// Takes the first mushroom card that can be upgraded, whichever it is, and throws if the
    /// player has none.
    /// </summary>
    [ShownAt(8)]
    public static SceneObject GrowingMushroom() => Page(
        () => HomeDeckSprite.Instance!.Content.AllBelow<CarteDeck>().First(card => card.IsUpgradable() && card.modelCarte!.isChampi())
            .AfficheInfos(),
        () => Press(Stage.Current.FindVisible("upgrade")));

    public static SceneObject PowerSheet() => Page(
        () => FicheInfosFruit.AfficherPopupInfoFruit(FruitNom.Supercerise, 9, addOverlay: true),
        () => Press(Stage.Current.FindVisible(Texts.PowerStat).Parent!));

    /// <summary>The sheet's card as a page uses it: in a deck, offering its place to another card, selected, and an empty place.</summary>
    public static SceneObject PageCards() => Page(() =>
    {
        var board = Frames.Panel(Theme.PageWidth, 760);
        MenuViewSprite.Instance!.PageDeck.Zone.Add(board);
        var cards = Enumerable.Range(0, 4).Select(_ => new CarteDeckFruit()).ToArray();
        foreach (var (i, card) in cards.Index())
        {
            board.Add(card);
            // Cards 0 to 2 show the player's fruits 1 to 3, and card 3 gets null for the empty
            // place. Only card 0 gets deck place 0; the others get -1.
            card.Init(i < 3 ? ModelFruitsJoueur.GetFruitJoueur(i + 1) : null, deck: i == 0 ? 0 : -1);
            // Centres the four cards around zero, 240 apart: x is -360, -120, 120 and 360.
            card.SetPosition((i - 1.5f) * 240, 80, i, anim: false);
        }

        cards[1].ModeChoisisMoi();
        cards[2].ModeSelect();
    });

    public static SceneObject CardWithoutFlowers() => Page(
        () =>
        {
            // Has to be set before the sheet opens, so that both the sheet and the press that
            // follows meet a balance of 12.
            ModelJoueur.droplets = 12;
            CardOf(FruitNom.Abrico).AfficheInfos();
        },
        () => Press(Stage.Current.FindVisible("upgrade")));

    /// <summary>Two wins, and one card of the deck that has the copies to grow.</summary>
    public static void Beginner(Player player)
    {
        player.Wins = 2;
        // Loops over a copy of the cards, since Put changes the player's collection on the way.
        foreach (var card in player.Cards.ToArray())
            player.Put(card with { Level = Rules.Default.Card(card.Id)!.FirstLevel, Copies = 0 });
        // Comes after the loop, which sets all copies to zero; earlier, these 12 would be wiped
        // out. Only the second fighter of the deck gets them.
        player.AddCards(CardId.Fighter(player.Deck.Fighters[1]), 12);
    }

    private static SceneObject Page(params Action[] steps)
    {
        var scene = SampleHome.Page(AbsPageHomeSprite.Deck, player: Collector);
        // The tween changes nothing and serves as a timer. With PageDelay added, the first step
        // runs after 0.65 seconds and the second after 1.15.
        foreach (var (i, step) in steps.Index())
            Tween.Number(0, 1, SampleHome.PageDelay + 0.65f + i * 0.5f, _ => { }, owner: scene).Then(step);
        return scene;

        static void Collector(Player margaux)
        {
            margaux.Put(new(CardId.Fighter(FruitNom.Abrico), Level: 4, Copies: 63));
            margaux.Put(new(CardId.Fighter(FruitNom.Poire), Level: 6, Copies: 120));
        }
    }

    /// <summary>
    /// Cards without a fruit model compare as null and are passed over. First throws when no card
    /// on the page shows the fruit.
    /// </summary>
    private static CarteDeck CardOf(int fruit) =>
        HomeDeckSprite.Instance!.Content.AllBelow<CarteDeck>().First(card => card.modelCarte?.modelFruit?.num == fruit);

    private static void ScrollTo(float height) => HomeDeckSprite.Instance!.Content.GetBelow<ScrollArea>()!.GoTo(height);

    /// <summary>
    /// Calls the handler directly, without a pointer event, and throws if the object has no
    /// BoutonSprite or no handler.
    /// </summary>
    private static void Press(SceneObject button) => button.Get<Game.Ui.BoutonSprite>()!.OnClick!();
}
