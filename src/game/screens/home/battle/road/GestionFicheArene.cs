/*
 * Builds its pots, labels and quotas once in the constructor and refills them for whichever arena
 * is shown. AfficherFicheArenes stops the road's scrolling, opens the sheet with the arena's data
 * and moves the road to that arena. Populate writes the numbers from that data, and OnClosing lets
 * the road scroll again. The texts and the pots' clicks share the datas field, so both follow the
 * arena set last.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Home.Battle;

/// <summary>What an arena is worth: its pots, the flowers of a victory, the cards that may be asked for and given.</summary>
public sealed class GestionFicheArene : Sheet<GestionFicheArene>
{
    private const int secondsPerHour = 3600;

    private static readonly TypePot[] potTypes =
    [
        TypePot.RARE_POT, TypePot.STARY_POT, TypePot.EARTHEN_POT, TypePot.GOLDEN_POT,
        TypePot.GIANT_POT, TypePot.LEGENDARY_POT, TypePot.GOLDEN_LEGENDARY_POT, TypePot.MUSHROOM_POT,
    ];

    /// <summary>
    /// CreatePot adds one label for each entry of potTypes, so that Populate can rewrite the counts
    /// without building the pots again.
    /// </summary>
    private readonly Dictionary<TypePot, Label> potCardCounts = [];
    private readonly InfobulleCoffre infoBulle = new();
    private readonly Tile DropletsNb = new(Icons.Flower, Texts.FlowersPerVictory, width: Theme.ContentWidth);
    private readonly Quota requests = new(Texts.ArenaRequests.With("nb", ParamsJeu.duree_demande_max / secondsPerHour));
    private readonly Quota gifts = new(Texts.ArenaGifts);
    /// <summary>
    /// Null until AfficherFicheArenes sets it through Open. Populate and the pots' clicks read it
    /// without a check, so it has to be set before either runs.
    /// </summary>
    private ParamArene datas = null!;

    public GestionFicheArene()
    {
        var pots = new Grid(columns: 4, spacing: 4);
        foreach (var type in potTypes) pots.Add(CreatePot(type));
        Body.With(
            Frames.CreamWell(Theme.ContentWidth, 500).With(pots),
            CreateSection(Texts.VictoryReward),
            DropletsNb,
            CreateSection(Texts.RequestsAndGifts),
            new Row(24) { requests, gifts });
        parentFiche.Add(infoBulle);
    }

    public static void AfficherFicheArenes(ParamArene datas)
    {
        HomeCombatDefile.ManageScroller(false);
        Open(sheet => sheet.datas = datas);
        // The road takes 1 off the number to get an index, so arena 3 brings its third entry,
        // index 2, into view.
        HomeCombatDefile.GotoArene(datas.num, smoothie: true);
    }

    /// <summary>
    /// Rewrites the numbers from the datas already held; without an instance it does nothing.
    /// </summary>
    public static void CallMajPopUpArenes() => instance?.Populate();

    protected override void Populate()
    {
        Title = ModelTexte.GetTexte(ModelTexte.NOMS_ARENE[datas.num]);
        foreach (var (type, count) in potCardCounts)
            count.Text = $"{Icons.InText(Icons.Cards)} {TextPresets.Times(datas.GetDatasPot(type).nbCartes)}";
        DropletsNb.Value.Text = TextPresets.Times(datas.gain_victoire);

        // The entry of a rarity may be null; its quotas then count as 0.
        var common = datas.infos_don[(int)TypeCarte.COMMON];
        var rare = datas.infos_don[(int)TypeCarte.RARE];
        requests.Show(common?.recu_max ?? 0, rare?.recu_max ?? 0);
        gifts.Show(common?.don_max ?? 0, rare?.don_max ?? 0);
    }

    protected override void OnClosing() => HomeCombatDefile.ManageScroller(true);

    private static Label CreateSection(string title) => TextPresets.Brown(title, Theme.NameText).OnOneLine(Theme.ContentWidth);

    private Element CreatePot(TypePot type)
    {
        var pot = new Element(type.ToString()).OfSize(212, 232);
        potCardCounts[type] = TextPresets.Brown().OnOneLine(200).At(Align.Bottom, 0, 4);
        // The lambda reads datas when the click comes, not when the pot is made: during the
        // constructor it is still null.
        return pot.With(Icons.Create(HelperImagesPots.GetSpriteImagePot(type), 180).At(Align.Top), potCardCounts[type])
            .WhenClicked(() => infoBulle.GenereretPlacerInfobulle(datas.GetDatasPot(type), pot));
    }

    /// <summary>How many common cards, or how many rare ones.</summary>
    private sealed class Quota : Element
    {
        private readonly Label common = TextPresets.Brown(size: Theme.NameText), rare = TextPresets.Brown(size: Theme.NameText);

        public Quota(string caption) : base("quota") => this.OfSize(436, 236).With(
            Frames.Row(Width, Height),
            TextPresets.Soft(caption, 30).Within(Width - 48, 88).At(Align.Top, 0, -18),
            new Row(4) { common, CreateCard(TypeCarte.COMMON), TextPresets.Soft(Texts.ArenaOr).OfSize(56, 40), rare, CreateCard(TypeCarte.RARE) }
                .At(Align.Bottom, 0, 30));

        public void Show(int commonCount, int rareCount)
        {
            common.Text = $"{TextPresets.Number(commonCount)}x";
            rare.Text = $"{TextPresets.Number(rareCount)}x";
        }

        private static Image CreateCard(TypeCarte rarity) => Icons.Create(HelperImagesFruits.GetCardBackground(rarity), 84);
    }
}
