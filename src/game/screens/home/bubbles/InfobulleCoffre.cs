/*
 * Pops a bubble up over a pot, with its cards, its flowers and the kinds it guarantees.
 * GenereretPlacerInfobulle fills one reusable bubble, sizes it, places it and switches on an
 * overlay, whose click leads to CloseInfoBulle. The size has to be settled before the placing,
 * which reads the frame's height. GetGuarantees and CreateGuarantee keep no state and need no
 * tooltip.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>
/// Tells what a pot holds. Add it last to what it is to cover, a sheet's <see cref="Abs_Fiche.parentFiche"/> for one: while it is shown,
/// a click anywhere only closes it.
/// </summary>
public sealed class InfobulleCoffre : Element
{
    private const float width = 640, shortHeight = 150, fullHeight = 390;

    /// <summary>
    /// Twice the view's size each way, which leaves slack where the tooltip's own origin is not in
    /// the middle of the screen.
    /// </summary>
    private readonly Element overlayClick = Arrange.Zone(MenuViewSprite.Size.X * 2, MenuViewSprite.Size.Y * 2);
    /// <summary>
    /// Scale zero keeps it unseen until PopIn. It ignores the pointer so that a click on the bubble
    /// reaches the overlay and closes it too.
    /// </summary>
    private readonly Bubble bubble = new(width, shortHeight) { Scale = default, IgnoresPointer = true };
    private readonly Label NbCartes = TextPresets.Brown(size: Theme.NameText), NbDroplets = TextPresets.Brown(size: Theme.NameText);
    private readonly Row guarantees = new(Theme.Gap);
    private readonly Element ParentLong;

    public InfobulleCoffre() : base("chest-tooltip")
    {
        // Off until a pot is shown, or it would catch clicks meant for what lies below.
        overlayClick.Active = false;
        overlayClick.Add(new ClickArea(CloseInfoBulle));
        ParentLong = Frames.CreamWell(width - 48, 220).At(Align.Bottom, 0, 26);
        ParentLong.With(TextPresets.Soft(Texts.ContainsAtLeast).OnOneLine(width - 96).At(Align.Top, 0, -16), guarantees.At(Align.Bottom, 0, 18));
        var content = new Row(12)
        {
            Icons.Create(Icons.Cards, 80),
            NbCartes,
            Arrange.Zone(16, 0),
            Icons.Create(Icons.Flower, 72),
            NbDroplets,
        };
        bubble.Frame.With(content.CenteredOn(Align.Top, 0, -shortHeight / 2), ParentLong);
        this.With(overlayClick, bubble).Add(new SortGroup { Order = 1 });
    }

    /// <summary>The kinds that are promised, two at most: mushrooms take the place of rare cards.</summary>
    public static IEnumerable<(TypeCarte Rarity, int Count)> GetGuarantees(InfoPot pot) => new (TypeCarte Rarity, int Count)[]
    {
        (TypeCarte.RARE, pot.nbChampi > 0 ? 0 : pot.nbRare),
        (TypeCarte.LEGENDARY, pot.nbLegend),
        (TypeCarte.CHAMPIGNON, pot.nbChampi),
    }.Where(guarantee => guarantee.Count > 0);

    /// <summary>Fills it, and pops it up over a pot.</summary>
    public void GenereretPlacerInfobulle(InfoPot infopot, Element pot)
    {
        overlayClick.Active = true;
        NbCartes.Text = TextPresets.Times(infopot.nbCartes);
        NbDroplets.Text = TextPresets.Times(infopot.dropletsMin, infopot.dropletsMax);
        // The same row serves each pot, so the previous pot's guarantees have to go first.
        guarantees.Clear();
        foreach (var (rarity, count) in GetGuarantees(infopot)) guarantees.Add(CreateGuarantee(rarity, count));
        ParentLong.Active = guarantees.Children.Count > 0;
        // Without guarantees the well is hidden and the frame shrinks from 390 to 150.
        bubble.Frame.Height = ParentLong.Active ? fullHeight : shortHeight;

        // Above the pot's middle by 0.4 of its height: 80 for a pot 200 high.
        bubble.Position = ToLocal(pot.Center) + new Vector2(0, pot.Height * 0.4f);

        // On a low screen it rather covers the pot than leaves by the top.
        bubble.Y = Math.Min(bubble.Y, FromScreen(Screen.Size).Y - bubble.Frame.Y - bubble.Frame.Height - Theme.Gap);
        // How far the frame's middle may lie from the page's middle before an edge leaves the
        // page.
        var leeway = (Theme.PageWidth - width) / 2;
        // The bubble stays at the pot and only its frame shifts. With a leeway of 180, a bubble at
        // 300 shifts its frame by -120. The outer limits, -248 and 248, keep the pot's position at
        // least 72 inside the frame's edges, even if the frame then sticks out of the page.
        bubble.Frame.X = Math.Clamp(Math.Clamp(bubble.X, -leeway, leeway) - bubble.X, 72 - width / 2, width / 2 - 72);
        // A closing that still runs would shrink the bubble while it pops in.
        bubble.KillTweens();
        bubble.PopIn(duration: 0.15f);
    }

    public void CloseInfoBulle()
    {
        // Goes off at once, so the screen takes clicks again while the bubble still shrinks.
        overlayClick.Active = false;
        bubble.KillTweens();
        bubble.ShrinkAway(0.15f);
    }

    public static Element CreateGuarantee(TypeCarte rarity, int count)
    {
        // Whatever is neither rare nor legendary is captioned as a mushroom, so a new kind needs
        // its own case here.
        var (name, color) = rarity switch
        {
            TypeCarte.RARE => (Texts.SheetRare, Palette.RareText),
            TypeCarte.LEGENDARY => (Texts.SheetLegendary, Palette.LegendaryText),
            _ => (Texts.SheetMushroom, Palette.MushroomText),
        };
        var words = TextPresets.White($"{TextPresets.Times(count)}<br><size=75%>{TextPresets.Colorize(name, color)}", Theme.NameText)
            .Within(184, 110).AlignedLeft();
        return Arrange.Zone(272, 130)
            .With(Icons.Create(HelperImagesFruits.GetCardBackground(rarity), 96).At(Align.Left, -8), words.At(Align.Right));
    }
}
