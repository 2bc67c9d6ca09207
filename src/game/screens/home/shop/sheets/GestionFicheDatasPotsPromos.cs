/*
 * Shows how many cards each royal pot holds in one arena and, below, the text on what the packs
 * give. AfficherFicheDatasPotsPromos stores the arena and the choice, from which Populate fills
 * the counts and the text. A click on a pot opens the info bubble, which closes with the sheet.
 * Whoever sets ReshowPromo before opening gets the promotion's sheet back afterwards.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Shop;

/// <summary>The small print of the offers: what the royal pots hold in an arena, and what each pack gives.</summary>
public sealed class GestionFicheDatasPotsPromos : Sheet<GestionFicheDatasPotsPromos>
{
    private const float MaxSize = 2.73f * Theme.WorldUnit, edge = 28;

    /// <summary>
    /// Two edges narrower than the scroll area, which leaves 28 free on either side of the text.
    /// </summary>
    private readonly Label texteDetails = TextPresets.Brown().AsParagraph(Theme.ContentWidth - 3 * edge).AlignedLeft();
    /// <summary>
    /// In the order of RoyalPots: the constructor and Populate both find a pot's label by its index
    /// there.
    /// </summary>
    private readonly Label[] potCardCounts = [.. Pot_Visu.RoyalPots.Select(_ => TextPresets.White(size: Theme.NameText))];
    private readonly InfobulleCoffre infoBulle = new();
    private readonly ScrollArea scroll;
    private ParamArene? datas;
    private (string Promo, int Pack) choix;

    public GestionFicheDatasPotsPromos() : base(Texts.PotsAndOffers)
    {
        var pots = new Row(Theme.BigGap);
        foreach (var (i, type) in Pot_Visu.RoyalPots.Index())
        {
            var pot = new Element(Wording.Pot(type)).OfSize(250, 320).With(
                new Pot_Visu(250).ActivePot(type).At(Align.Top),
                new Row(8) { Icons.Create(Icons.Cards, 56), potCardCounts[i] }.At(Align.Bottom, 0, 8));
            pots.Add(pot.WhenClicked(() => ShowDetails(type, pot)));
        }

        scroll = new ScrollArea(new Element("text") { texteDetails.At(Align.Top) }).OfSize(Theme.ContentWidth - edge, MaxSize);
        Body.With(
            Frames.Panel(Theme.ContentWidth, 380).With(pots),
            TextPresets.Brown(Texts.Contents, Theme.ButtonText),
            Frames.CreamWell(Theme.ContentWidth, MaxSize + 2 * edge).With(scroll));
        Frame.Add(infoBulle);
    }

    /// <summary>The promotion's sheet stepped aside, and comes back after this one.</summary>
    public static bool ReshowPromo { get; set; }

    /// <inheritdoc cref="OfferDetails.Format"/>
    public static void AfficherFicheDatasPromos(ParamArene? datas, (string Promo, int Pack) choix) => Open(sheet =>
    {
        sheet.datas = datas;
        sheet.choix = choix;
    });

    protected override void Populate()
    {
        // Without an arena the counts show zero, and ShowDetails opens no bubble.
        foreach (var (i, type) in Pot_Visu.RoyalPots.Index())
            potCardCounts[i].Text = TextPresets.Times(datas?.GetDatasPot(type).nbCartes ?? 0);
        texteDetails.Text = OfferDetails.Format(choix);
        // Measured after the text is set. The content is at least as tall as the window, and
        // scrolling is allowed only for text that exceeds it.
        scroll.View.Content.Height = Math.Max(MaxSize, texteDetails.TextHeight);
        scroll.CanScroll = texteDetails.TextHeight > MaxSize;
        scroll.GoTo(0, 0.25f);
    }

    protected override void OnClosing() => infoBulle.CloseInfoBulle();

    protected override void OnHalfClosed()
    {
        if (ReshowPromo) OnClose.Add(FichePromo.reshow);
        // Used once: left set, it would bring the promotion back after a later visit that did not
        // come from it.
        ReshowPromo = false;
    }

    private void ShowDetails(TypePot type, Element pot)
    {
        if (datas is not null) infoBulle.GenereretPlacerInfobulle(datas.GetDatasPot(type), pot);
    }
}
