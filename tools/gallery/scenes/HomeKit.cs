/*
 * Shows the building blocks of the home, such as buttons, counters, card faces and a list, in
 * their different states. KitButtons and KitCards hand their rows to Board as a function, and
 * Board logs in before calling it, because the rows read texts and game data while they are built.
 * Board then puts them into one scrolling column. KitList opens SampleSheet instead, a real sheet
 * whose tabs lead to a full, an empty and a waiting list.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Gallery.Scenes;

/// <summary>What the home is made of.</summary>
public static class HomeKit
{
    /// <summary>
    /// Places variants of a widget next to each other: prices that are affordable, out of reach and
    /// zero, and gauges below and above their goal, such as 18 of 50 and 62 of 50.
    /// </summary>
    public static SceneObject KitButtons() => Board(() =>
    [
        new Grid(3, Theme.Gap).With([.. Enum.GetValues<ButtonColor>().Select(tint => new Button($"{tint}", tint, width: 320))]),
        RowOf(
            new Button(Texts.Accept, ButtonColor.Green, width: 320) { IsAvailable = false },
            new Button(Texts.TrainingMatch, ButtonColor.Blue, width: 400) { Icon = "ui/icon-swords" },
            Button.Square("icons/ranking", ButtonColor.Violet, null, 132),
            new Button("2", ButtonColor.Violet, null, 100, 80)),
        RowOf(
            new PriceButton(width: 240).Show(280, Icons.Gem),
            new PriceButton(width: 240).Show(8000, Icons.Flower, affordable: false),
            new PriceButton(width: 240).Show(3, Icons.Wand),
            new PriceButton(width: 240).Show(0, Icons.Gem)),
        RowOf(
            new Button(Texts.Play, ButtonColor.Gold, null, 580, 208) { Detail = Texts.OpenYourFreePot },
            new PriceButton(null, 410, Theme.BigButtonHeight) { ActionText = Texts.LevelUp }.Show(400, Icons.Flower)),
        RowOf(new Counter(Icons.Flower, 290, () => { }) { Value = 4250 }, new Counter(Icons.Cup) { Value = 812 },
            new Counter(Icons.Wand) { Value = 12 }),
        RowOf(new Gauge(300).Show(18, 50), new Gauge(300, Gauge.Green).Show(62, 50), new Gauge(300, Gauge.Gold, Icons.Star)
            .Show(7, 10)),
        RowOf(
            new Badge { Count = 2 },
            new Badge(Badge.Green) { Count = 13 },
            Button.Info(() => { }),
            TextPlate.Red(Texts.New),
            new Badge(Badge.Level, 84) { Count = 6 },
            new Badge(Badge.OpponentLevel, 84) { Count = 7 },
            Button.ForClosing(() => { }),
            Placeholders.Waiting(100)),
        TextPlate.Signboard(Texts.NewCardsOfTheDay),
        TextPresets.Lilac(size: Theme.BodyText)
            .CountDown(
                ModelPrincipal.GetTimeStamp() + 18_720, left => Texts.NewCardsIn.With("time", Countdown.Duration(left))),
        RowOf(TextPlate.Wood(Texts.IslandPage), TextPlate.Cream("2h 41min"), TextPlate.Dark($"{Icons.InText(Icons.Cup)} 950+")),
        TextPlate.Ribbon(Texts.NewArena),
        RowOf([.. Enumerable.Range(0, 7).Select(number => new Fagnon(140).UpdateFagnon(number, number))]),
    ]);

    /// <summary>
    /// Shows the card face by rarity, as a mushroom, undiscovered, empty, at the highest fruit
    /// level, and with its cost or level hidden. The rows below repeat it at the width used on
    /// sheets.
    /// </summary>
    public static SceneObject KitCards() => Board(() =>
    [
        new Grid(4) { Spacing = new(44, 90), Padding = new(0, 60, 0, 0) }.With(
            CardFace(TypeCarte.COMMON, copies: 62),
            CardFace(TypeCarte.RARE, copies: 1),
            CardFace(TypeCarte.LEGENDARY, copies: 0, isNew: true),
            new CardFace { HasGauge = true }.Show(2, isMushroom: true),
            new CardFace().Show(ModelFruitJoueur.CreateUndiscovered(13, isChampi: false)),
            new CardFace(),
            new CardFace { HasGauge = true }.Show(3, isMushroom: false, ParamsJeu.niv_max_fruit),
            new CardFace { HasCost = false, HasLevel = false }.Show(8, isMushroom: false)),
        RowOf([.. Enumerable.Range(1, 4).Append(11).Select(id => new CardFace(Theme.SheetCardWidth).Show(id, isMushroom: true))]),
        RowOf([.. Enumerable.Range(20, 5).Select(id => new CardFace(Theme.SheetCardWidth) { HasCost = false }.Show(id, false, 4))]),
        RowOf(
            Frames.Box(480, 330).With(Frames.Rays(320, Palette.Gold), Icons.Create("shop/gems-5", 220).Pulse()),
            Frames.Panel(480, 330).With(Icons.Create("arenas/05", 270).Float())),
        Placeholders.Locked(Texts.LockedClans.With("niv", 3)),
    ]);

    public static SceneObject KitList() => SampleHome.Sheet(() => SampleSheet.Open());

    /// <summary>
    /// Builds a face for the first fruit of the given rarity in the parameters, and throws if there
    /// is none. The gauge then shows the given copies instead of the player's.
    /// </summary>
    private static CardFace CardFace(TypeCarte rarity, int copies, bool isNew = false)
    {
        var face = new CardFace { HasGauge = true, IsNew = isNew };
        face.Show(ParamsJeu.params_fruits.Find(fruit => fruit.GetTypeCarte() == rarity)!.no_fruit, isMushroom: false);
        // Has to follow Show: the copies are measured against face.Card, which is there only once
        // a card is shown.
        face.Gauge.ShowCopies(face.Card!, copies);
        return face;
    }

    private static Row RowOf(params SceneObject[] things) => new Row(Theme.Gap).With(things);

    /// <summary>
    /// Takes a function rather than finished rows, so that nothing is built before LogIn has run.
    /// </summary>
    private static Canvas Board(Func<SceneObject[]> rows)
    {
        SampleHome.LogIn();
        var board = new Canvas("board") { Match = 0 };
        // The column is laid out 1080 wide and then scaled to the canvas's reference width, so the
        // sizes in the rows above count in 1080ths of the width.
        var scroller = new ScrollArea(new Column(28) { Padding = Theme.Margin }.With(rows())) { Scale = new(Canvas.Reference.X / 1080) };
        // The height follows from the same 1080 units, so the scroller covers the screen: an
        // aspect of 0.5 gives 2160.
        return board.With(new Image("backgrounds/shop").FillParent(), scroller.OfSize(1080, 1080 / Screen.Aspect));
    }

    private sealed class SampleSheet : Sheet<SampleSheet>
    {
        /// <summary>
        /// Chosen to try the row's text: one name carries markup, one has an accent, and one is too
        /// long.
        /// </summary>
        private static readonly string[] names =
            ["Capitaine Kiwi", "Noisette", "<b>Barnabé</b>", "A name that is far too long for its row", "Margaux"];

        /// <summary>
        /// Rows are made empty by the first function and filled by Write, which depends on nothing
        /// but the row and its number.
        /// </summary>
        private readonly RecyclingList<ListRow> list = new(() => new(), Write);

        public SampleSheet() : base(Texts.ClanPage) => Body.With(
            new Tabs([Texts.Profile, Texts.News, Texts.Loading], SelectTab),
            list.OfSize(Theme.ContentWidth, 690),
            new Row(Theme.Gap)
            {
                new Tile("icons/life", "Hit points", $"638 {TextPresets.Colorize("+64", Palette.Gain)}"),
                new Tile("icons/target", "Targets", "Ground and air"),
            },
            new Row(Theme.Gap) { new Field("Write here", width: 600), new Button(Texts.Accept, ButtonColor.Green, CloseFiche, 280) });

        /// <summary>
        /// Opens on the first tab, so the list has its 200 rows before anyone presses a tab.
        /// </summary>
        protected override void Populate() => SelectTab(0);

        /// <summary>
        /// Sets every part on each call, also the clan when it is blank, so that a row used before
        /// keeps nothing of its former number.
        /// </summary>
        private static void Write(ListRow row, int number)
        {
            row.Rank = number + 1;
            // The first argument runs through 0 to 6 and starts again, while the second goes on
            // counting: row 7 passes 1 and 8.
            row.Fagnon.UpdateFagnon((number + 1) % 7, number + 1);
            // Falls by 7 from row to row and stays positive to the end: row 199 still has 67.
            row.Cups.Value = 1460 - 7 * number;
            // The five names repeat, and rows 1, 8, 15 and so on have no clan. Row 0 gets the gold
            // frame and row 4 the player's own.
            row.Show(names[number % names.Length], number % 7 == 1 ? "" : "The Jam Jars", number switch
            {
                0 => Frames.GoldRow,
                4 => Frames.MyRow,
                _ => Frames.CreamRow,
            });
        }

        /// <summary>
        /// Tab 0 shows 200 rows, tab 1 shows none and therefore the text for an empty list, and tab
        /// 2 shows the waiting state. The numbers follow the order of the titles given to Tabs.
        /// </summary>
        private void SelectTab(int tab)
        {
            if (tab == 2) list.ShowWaiting();
            else list.Show(tab == 0 ? 200 : 0, ifEmpty: "Not a word so far.");
        }
    }
}
