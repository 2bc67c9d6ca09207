/*
 * Lays out a profile once, in the constructor, and refills the same elements at each Show.
 * GestionFicheJoueur calls Show when the player's data has arrived, and again when its clan model
 * changes. Because the panel is reused, Show sets each optional part both ways, on or off, so that
 * nothing remains of the previous content. The clan button only runs the callback that the sheet
 * passed in.
 */
using System.Globalization;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Social;

/// <summary>What a profile tells: level, cups, donations, arena, clan and deck.</summary>
public sealed class ProfilePanel : Element
{
    /// <summary>
    /// The sheet gives this height to the profile's zone and to the inbox as well, so both tabs
    /// take the same room; a change here moves all of them.
    /// </summary>
    public const float FixedHeight = 960;

    private const float width = Theme.ContentWidth;

    private readonly Badge levelIcon = new(Badge.Level, 150);
    private readonly Counter cups = new(Icons.Cup, 270), gifts = new("icons/gift", 270);
    /// <summary>
    /// Holds the caption and the counter together, so that both disappear at once for a player
    /// without a clan.
    /// </summary>
    private readonly Column parentDons;
    private readonly Image spArene = Icons.Create("", 280);
    private readonly TextPlate TxtNumArene = TextPlate.Wood("", 300);
    private readonly FagnonOnPlate fagnon = new(88);
    private readonly Label TxtNomClub = TextPresets.Brown(size: Theme.NameText).OnOneLine(480).AlignedLeft().Plain();
    private readonly Label TxtRangClub = TextPresets.Soft().OnOneLine(480).AlignedLeft();
    private readonly Label TxtMesFruits = TextPresets.Brown(size: Theme.NameText).OnOneLine(380).AlignedLeft();
    private readonly Label TxtCoutMoyen = TextPresets.Brown(size: Theme.CaptionText).OnOneLine(480).AlignedRight();
    private readonly Button boutonclub;
    private readonly DeckCards deck;

    public ProfilePanel(Abs_Fiche sheet, Action showClan) : base("player")
    {
        Size = new(width, FixedHeight);
        // The deck is not added itself: its Fruits and Mushrooms are placed in the two wells
        // below, and its Show fills both.
        deck = new(sheet, Theme.SheetCardWidth);
        boutonclub = new(Texts.SeeClan, ButtonColor.Blue, showClan, 250, 88);
        parentDons = new(4) { TextPresets.Brown(Texts.Gifts, Theme.CaptionText).OnOneLine(260), gifts };
        TxtNumArene.Scale = new(0.8f);
        // The vertical positions add up by hand to FixedHeight. The green row is 300 high, the
        // clan row starts at 316 and ends at 440, the two captions start at 456 and 464, and the
        // wells, 440 high, begin at 960 - 440 = 520. Changing one height means moving what lies
        // below it.
        this.With(
            Frames.Row(width, 300, "frames/row-green").At(Align.Top).With(
                Frames.Halo(340).CenteredOn(Align.Right, -185, 10),
                levelIcon.CenteredOn(Align.Left, 115, 4),
                new Column(20) { cups, parentDons }.CenteredOn(Align.Left, 355, 4),
                spArene.CenteredOn(Align.Right, -185, 16),
                TxtNumArene.CenteredOn(Align.Right, -185, -98)),
            Frames.Row(width, 124).At(Align.Top, 0, -316).With(
                fagnon.At(Align.Left, 24, 3),
                TxtNomClub.At(Align.Left, 128),
                TxtRangClub.At(Align.Left, 128, -20),
                boutonclub.CenteredOn(Align.Right, -143, 2)),
            TxtMesFruits.At(Align.TopLeft, 8, -456),
            TxtCoutMoyen.At(Align.TopRight, -8, -464),
            Frames.CreamWell(692, 440).At(Align.BottomLeft).With(new Grid(columns: 4, 12).With(deck.Fruits)),
            Frames.CreamWell(190, 440).At(Align.BottomRight).With(new Column(12).With(deck.Mushrooms)));
    }

    public void Show(ResultatRechercheClub_InfoJoueur player)
    {
        // The number alone does not decide: an AI player with the same number as the player is
        // still shown as an opponent.
        var me = player.no_joueur == ModelJoueur.IDJoueur && !player.JoueurIA;
        var hasClan = player.club_no > 0;
        levelIcon.Source = me ? Badge.Level : Badge.OpponentLevel;
        levelIcon.Text = TextPresets.Number(player.niveau);
        cups.Value = player.coupes;
        gifts.Value = player.dons;
        parentDons.Active = hasClan;
        // An arena without a picture gives an empty source, and the next line then hides the
        // image.
        spArene.Source = HomeCombatSprite.GetAreneSprite(player.arene) ?? "";
        spArene.Active = spArene.Source != "";
        TxtNumArene.Text = Texts.ArenaX.With("x", player.arene);

        fagnon.Show(player.club_logo_fond, player.club_logo_icone, isMyClan: player.club_no == ModelInfoClub.club_no);
        TxtNomClub.Text = string.IsNullOrEmpty(player.club_nom) ? Texts.NoClan : player.club_nom;
        // With a clan the name moves up to 21, leaving room for the rank at -20; without one it
        // sits near the middle, at 4, as the rank is blank.
        TxtNomClub.Y = hasClan ? 21 : 4;
        TxtRangClub.Text = hasClan ? player.rang.GetTitle() : "";
        boutonclub.Active = hasClan;

        TxtMesFruits.Text = me ? Texts.MyFruit : Texts.TheirFruit;
        // A missing deck and an empty one both leave the caption blank. The check also protects
        // AverageCost, since Average throws on an empty list.
        TxtCoutMoyen.Text = player.deck?.fruits is { Count: > 0 } fruits ? AverageCost(fruits) : "";
        deck.Show(player.deck);
    }

    private static string AverageCost(List<CarteFruit> fruits)
    {
        // Costs of 3, 4 and 4 average 3.67 and show as 3.7, or as 3,7 where the current culture
        // writes a decimal comma.
        var average = fruits.Average(fruit => ModelsFruits.GetCoutFruitByNum(fruit.num)).ToString("0.0", CultureInfo.CurrentCulture);
        return $"{Texts.ProfileAverageNectar.With("nbnect", average)} {Icons.InText(Icons.Nectar)}";
    }
}
