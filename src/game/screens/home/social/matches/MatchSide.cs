/*
 * Draws one player's half of a match card, mirrored by onLeft. The constructor fixes the layout,
 * and Show fills it and keeps the participant for a later click. A click on a card only sets the
 * sheet aside, through DeckCards, while a click on the profile closes it first and then opens the
 * player's own.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Social;

/// <summary>One player of a past match: banner, names and deck, drawn towards that player's edge.</summary>
public sealed class MatchSide : Element
{
    /// <summary>
    /// The width holds four cards and three gaps: 4 * 98 + 3 * 6 = 410.
    /// </summary>
    public const float FixedWidth = 412, FixedHeight = 516;

    private const float cardWidth = 98, gap = 6, nameWidth = 236;

    private readonly FagnonOnPlate fagnon = new(84);
    private readonly Label name = TextPresets.White().OnOneLine(nameWidth).Plain();
    private readonly Label club = TextPresets.Soft().OnOneLine(nameWidth).Plain();
    private readonly DeckCards deck;

    private ParamsPartieJoueur? player;

    public MatchSide(Abs_Fiche sheet, bool onLeft, float cardDelay) : base(onLeft ? "j1" : "j2")
    {
        var edge = onLeft ? Align.Left : Align.Right;
        // Names start 88 from the edge, past the banner of 84. The profile is 236 + 88 = 324 wide,
        // so moving its centre by half of 88 puts it against the edge: (412 - 324) / 2 = 44.
        var x = onLeft ? 88 : -88;
        Size = new(FixedWidth, FixedHeight);
        deck = new(sheet, cardWidth, cardDelay);
        name.In(onLeft ? Palette.OwnLight : Palette.OpponentLight).Alignment = club.Alignment = edge;
        this.With(
            new Element("profile") { fagnon.At(edge), name.At(edge, x), club.At(edge, x, -20) }
                .OfSize(nameWidth + 88, 100)
                .CenteredOn(Align.Top, -x / 2f, -50)
                .WhenClicked(() => sheet.CloseThen(ShowProfile)),
            new Grid(columns: 4, gap).With(deck.Fruits).At(Align.Top, 0, -116),
            new Row(gap).With(deck.Mushrooms).At(onLeft ? Align.BottomLeft : Align.BottomRight, 0, 12));
    }

    public void Show(ParamsPartieJoueur participant, bool withLevels)
    {
        player = participant;
        name.Text = participant.nom_joueur;
        club.Text = participant.nom_clan ?? "";
        // With a clan below it the name moves up by 19; alone, it stays level with the banner.
        name.Y = club.Text == "" ? 0 : 19;
        fagnon.Show(participant.logo_fond, participant.logo_icone, isMyClan: participant.nom_clan == ModelInfoClub.club_nom);
        deck.Show(participant.deck, withLevels);
    }

    private void ShowProfile()
    {
        if (player is null) return;

        // A number of 0 or less cannot be used to look a player up, so the profile is made from
        // the match's own data. Otherwise the number and the isIA flag are enough.
        var profile = player.no_joueur <= 0
            ? ResultatRechercheClub_InfoJoueur.FromHistoriquePartieIA(player)
            : new() { no_joueur = player.no_joueur, JoueurIA = player.isIA };
        GestionFicheJoueur.AfficherFicheJoueur(profile);
    }
}
