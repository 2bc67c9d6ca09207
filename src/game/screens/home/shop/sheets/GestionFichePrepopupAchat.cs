/*
 * Shows a confirmation before a pot, flowers or a card is bought, and runs the purchase action on
 * the first click. Each AfficherFichePrepopUpAchat overload goes through Display, which fills in
 * the common parts and then lets a callback draw the article. The data kept here, datasCarte,
 * datasFleur and request, is what the answer handlers read later. Closing runs the request's
 * ActionClose and may bring the promotion's sheet back.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>What the confirmation says, and what its button does.</summary>
/// <param name="ActionClose">Follows the closing, unless flowers are flying.</param>
public sealed record Confirmation(
    string Title, string Text, string ButtonCaption, Action ActionAchat, Action? ActionClose = null, ButtonColor Color = ButtonColor.Green);

/// <summary>Asks before gems or flowers are spent. Its button works once for each opening.</summary>
public sealed partial class GestionFichePrepopupAchat : Sheet<GestionFichePrepopupAchat>
{
    /// <summary>
    /// Limits both the cards drawn in the hand and the sounds played when they leave.
    /// </summary>
    private const int maxCards = 5;

    private readonly Element display = Arrange.Zone(Theme.ContentWidth, 400);
    private readonly Label TxtTexte = TextPresets.Brown(size: Theme.TitleText).OfSize(Theme.ContentWidth, 64);
    private readonly Column ParentPots = new(Theme.Gap, "content");
    private readonly Button button;
    /// <summary>
    /// In the order of the hand, index 0 in front; the leaving animation takes its delays from this
    /// order.
    /// </summary>
    private readonly List<CardFace> FondCarte = [];
    private Confirmation? request;
    private ModelCarteDuJour? datasCarte;
    private ModelOffreFleur? datasFleur;
    /// <summary>
    /// Set by Populate and cleared by the first click, so a refused purchase needs a new opening
    /// before the button works again.
    /// </summary>
    private bool CanClik;

    public GestionFichePrepopupAchat()
    {
        button = new("", ButtonColor.Green, ClickBoutonAchat, width: 480, Theme.BigButtonHeight) { Name = "confirm" };
        var panel = Frames.Panel(Theme.ContentWidth, 440).With(Frames.Halo(0, Palette.MauveHalo).OfSize(800, 420), display);
        Body.With(panel, TxtTexte, ParentPots, button);
    }

    /// <summary>The promotion's sheet stepped aside, and comes back after this one.</summary>
    public static bool ReshowPromo { get; set; }

    public static void AfficherFichePrepopUpAchat(Confirmation request, ModelOffrePot pot) =>
        Display(request, sheet => sheet.ShowPot(pot));

    public static void AfficherFichePrepopUpAchat(Confirmation request, ModelOffreFleur fleurs, int IDOffreFleur) =>
        Display(request, sheet =>
    {
        sheet.datasFleur = fleurs;
        // The picture number is one above the offer's index: offer 0 shows picture 1.
        sheet.display.Add(Icons.Create(HomeBoutiqueSprite.helperDroplets(IDOffreFleur + 1), 400).Float());
    });

    public static void AfficherFichePrepopUpAchat(Confirmation request, ModelCarteDuJour carte) =>
        Display(request, sheet => sheet.ShowCards(carte));

    protected override void Populate() => CanClik = true;

    protected override void OnHalfClosed()
    {
        request?.ActionClose?.Invoke();
        if (ReshowPromo) OnClose.Add(FichePromo.reshow);
        // The request to come back counts for one closing; left set, it would reopen the promotion
        // after the next purchase too.
        ReshowPromo = false;
    }

    private static void Display(Confirmation request, Action<GestionFichePrepopupAchat> show) => Open(sheet =>
    {
        sheet.request = request;
        sheet.Title = request.Title;
        sheet.TxtTexte.Text = request.Text;
        sheet.TxtTexte.Active = true;
        sheet.button.Text = request.ButtonCaption;
        sheet.button.Color = request.Color;
        sheet.ParentPots.Active = false;
        sheet.FondCarte.Clear();
        sheet.display.Clear();
        // Must come last: the callback adds to the zones cleared above, and ShowPot reverses the
        // visibility of the text and the list.
        show(sheet);
    });

    private void ClickBoutonAchat()
    {
        if (!CanClik) return;

        // Cleared before the action runs, so a click that comes during the action is already
        // ignored.
        CanClik = false;
        request?.ActionAchat();
    }

    /// <summary>A hand of cards, the first in front.</summary>
    private void ShowCards(ModelCarteDuJour card)
    {
        datasCarte = card;
        var count = Math.Min(card.quantite, maxCards);
        // Goes from the back card to the front one, so that card 0 is added last and lies on top.
        // Inserting at 0 still leaves FondCarte in ascending order.
        for (var i = count - 1; i >= 0; i--)
        {
            // Distance from the middle of the hand. With 5 cards, card 0 gets 2, hence x 168, y
            // -16 and a rotation of -14; card 2 gets 0, hence x 0, y 8 and no rotation. With 2
            // cards the offsets are 0.5 and -0.5.
            var offset = (count - 1) / 2f - i;
            var face = new CardFace(240) { HasCost = false, HasLevel = false, Rotation = -7 * offset };
            display.Add(face.Show(card.no_carte, card.type_carte == TypeCarte.CHAMPIGNON)
                .At(Align.Center, 84 * offset, 8 - 6 * offset * offset));
            FondCarte.Insert(0, face);
        }
    }

    private void ShowPot(ModelOffrePot offer)
    {
        var pot = ParamsJeu.GetInfoPot(ModelJoueur.arene, offer.typePot);
        var flowers = TextPresets.Times(pot.dropletsMin, pot.dropletsMax);
        List<Tile> tiles = [new(Icons.Cards, Texts.CardsPage, TextPresets.Times(pot.nbCartes))];
        if (pot.dropletsMin > 0 || pot.dropletsMax > 0) tiles.Add(new Tile(Icons.Flower, Texts.ShopFlowers, flowers));
        // A guaranteed CHAMPIGNON takes the place of the rare and legendary tiles.
        if (pot.nbChampi > 0) tiles.Add(CreateGuarantee(TypeCarte.CHAMPIGNON, pot.nbChampi));
        else tiles.AddRange(CreateGuarantee(TypeCarte.RARE, pot.nbRare), CreateGuarantee(TypeCarte.LEGENDARY, pot.nbLegend));

        display.Add(new DisplayedPot(400).Show(offer.typePot));
        // Display only hides this column, so the rows of the previous pot are removed here.
        ParentPots.Clear();
        ParentPots.With(TextPresets.Soft(Texts.Contains, Theme.BodyText)).Active = true;
        // Two tiles to a row: three tiles give a row of two and a row of one.
        foreach (var pair in tiles.Chunk(2)) ParentPots.Add(new Row(Theme.Gap).With(pair));
        TxtTexte.Active = false;

        static Tile CreateGuarantee(TypeCarte rarity, int count) =>
            new(HelperImagesFruits.GetCardBackground(rarity), Wording.Rarity(rarity), TextPresets.Times(count));
    }
}
