/*
 * Shows one championship tier as a sheet: time left, cups after the reset, and what its pot holds.
 * The constructor lays out the parts that are the same for each tier, and Write fills in the rest.
 * AfficherFicheResumeSaison is the way in: it stops the arena scroller, moves the arenas to the
 * tier and then has the sheet written. OnHalfClosed gives the scroller back.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>A tier of the championship: when the season ends, where the cups then go back to, and the pot that the tier earns.</summary>
public sealed class FicheSaison : Sheet<FicheSaison>
{
    /// <summary>
    /// The highest remaining time that counts as about to end: 59 gets that text, 60 still gets a
    /// countdown.
    /// </summary>
    private const int lastMinute = 59;

    private readonly Image badge = Icons.Create("", 280).CenteredOn(Align.Left, 160);
    private readonly Label timeLeft = TextPresets.Brown(size: Theme.NameText).Within(540, 130).At(Align.TopRight, -10, -10);
    private readonly Tile cupsAfterReset = new Tile(Icons.Cup, Texts.CupsBackTo, width: 540).At(Align.BottomRight, -10, 14);
    private readonly Tile flowers = new Tile(Icons.Flower, Texts.Flowers, width: 520).At(Align.TopRight, -30, -30);
    private readonly Tile cards = new Tile(Icons.Cards, Texts.CardsPage, width: 520).At(Align.TopRight, -30, -156);
    private readonly Row rarities = new Row(20).At(Align.Bottom, 0, 30);

    public FicheSaison()
    {
        // The pot's picture does not depend on the tier, so it is set once here; only its numbers
        // change in Write.
        var pot = Icons.Create(HelperImagesPots.GetSpriteImagePot(TypePot.CHAMPION_POT), 280).CenteredOn(Align.TopLeft, 170, -150);
        var atLeast = TextPresets.Soft(Texts.ContainsAtLeast, Theme.BodyText).OnOneLine(800).At(Align.Top, 0, -300);
        Body.With(
            Arrange.Zone(Theme.ContentWidth, 290)
                .With(Frames.Rays(340, Palette.Gold).CenteredOn(Align.Left, 160), badge, timeLeft, cupsAfterReset),
            TextPlate.Ribbon(Texts.SeasonReward, Theme.ContentWidth),
            Frames.CreamWell(Theme.ContentWidth, 620).With(pot, flowers, cards, atLeast, rarities));
    }

    /// <param name="num">The tier, from 1.</param>
    public static void AfficherFicheResumeSaison(ParamChampionnat datas, int num) => Open(sheet =>
    {
        HomeCombatDefile.ManageScroller(false);
        // The tiers follow the arenas, so tier 1 lies at NbArenes + 1.
        HomeCombatDefile.GotoArene(ParamsJeu.NbArenes + num, smoothie: true);
        // A sheet that is already open keeps its content; only the scroller and the arena position
        // are set again.
        if (!sheet.opened) sheet.Write(datas, num);
    });

    /// <summary>
    /// Undoes the ManageScroller(false) of the opening; without it the arenas would stay blocked.
    /// </summary>
    protected override void OnHalfClosed() => HomeCombatDefile.ManageScroller(true);

    private void Write(ParamChampionnat tier, int num)
    {
        var remaining = ModelPrincipal.GetTempsRestantTo(ModelJoueur.fin_chamionnat);
        // Tiers count from 1 and the names from 0: tier 1 reads entry 0.
        Title = ModelTexte.GetTexte(ModelTexte.CHAMPION_NOM_Paliers[num - 1]);
        badge.Source = ChampionshipTiers.GetBadge(tier.type_pot);
        timeLeft.Text = remaining > lastMinute
            ? Texts.SeasonEndsIn.With("time", Texte.NOBR(Texte.ToCoCTimeNoSec(remaining)))
            : Texts.SeasonAboutToEnd;
        cupsAfterReset.Value.Text = TextPresets.Number(ParamsChampionnat.reinit_championnat);

        // A champion's pot has a row for each tier where the others have one for each arena.
        var pot = ParamsJeu.GetInfoPot(tier.type_pot, TypePot.CHAMPION_POT);
        // One bound above zero is enough to show the flowers: 0 to 5 is shown, 0 to 0 is not.
        flowers.Active = pot.dropletsMin > 0 || pot.dropletsMax > 0;
        flowers.Value.Text = TextPresets.Times(pot.dropletsMin, pot.dropletsMax);
        cards.Value.Text = TextPresets.Times(pot.nbCartes);
        // AddGuarantee only appends, so without this a second Write would add its cards to the
        // earlier ones.
        rarities.Clear();
        AddGuarantee(pot.nbRare, TypeCarte.RARE, Texts.SheetRare, Palette.RareText);
        AddGuarantee(pot.nbLegend, TypeCarte.LEGENDARY, Texts.SheetLegendary, Palette.LegendaryText);
        AddGuarantee(pot.nbChampi, TypeCarte.CHAMPIGNON, Texts.SheetMushroom, Palette.MushroomText);
    }

    private void AddGuarantee(int count, TypeCarte rarity, string caption, uint color)
    {
        // A kind that is not promised adds no zone, so it leaves no gap in the row.
        if (count <= 0) return;

        var card = new Image(HelperImagesFruits.GetCardBackground(rarity)).OfSize(143, 182).At(Align.Top);
        card.Add(TextPresets.White(TextPresets.Times(count), Theme.SectionText).OnOneLine(120));
        rarities.Add(Arrange.Zone(260, 232).With(card, TextPresets.White(caption).In(color).OnOneLine(260).At(Align.Bottom)));
    }
}
