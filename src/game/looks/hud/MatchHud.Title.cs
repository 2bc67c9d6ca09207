/*
 * Builds the strip along the top of the screen. Create calls CreatePlayer once for each side and
 * passes the owners of the results to CreateTitle, which sets them beside the tabs, the panel and
 * the clock. The WonStars that CreatePlayer returns also go to PartieView, which looks up in them
 * where a flying star has to land.
 */
using System.Globalization;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

// Above: both players, each on their colour, and the clock between them.
public static partial class MatchHud
{
    private const float titleY = -48, playerWidth = 288;

    private static Element CreateTitle(SceneObject mine, SceneObject theirs, SceneObject tabs, Visual alert)
    {
        // The panel goes on above the screen, behind any notch.
        const float overhang = 300;
        var timeLabel = new Label("", 46, "time");
        var dial = new Image("ui/dial")
        {
            Fill = Fill.Sliced,
            Anchors = Align.Top,
            Y = titleY - 6,
            Size = new(156, 84),
            Contents = { timeLabel, new MatchClock { TextLabel = timeLabel, Alert = alert } },
        };
        var panel = new Image("ui/panel-top") { Fill = Fill.Sliced }.FillParent(left: -12, right: -12, top: -overhang);
        // The dial is built in either case but joins the title only when the timer is not hidden,
        // so its MatchClock has no place in a lesson without a clock.
        return new("title")
        {
            Anchors = Anchors.AlongTop,
            Pivot = Align.Top,
            SizeDelta = new(0, RepositionnementCote.TitleHeight),
            Contents = { tabs, panel, mine, theirs, ModelJoueur.hide_timer_tuto ? CreateVersusBadge() : dial },
        };
    }

    /// <summary>A lesson has no clock.</summary>
    private static Image CreateVersusBadge() =>
        new("duel/badge") { Anchors = Align.Top, Y = titleY - 4, Size = new(104), Contents = { new Label("VS", 32) } };

    /// <summary>
    /// One layout serves both sides: offsets are distances from the player's own edge, and the sign
    /// mirrors them. A name at 72 stands at 72 on the left and at -72 on the right.
    /// </summary>
    private static WonStars CreatePlayer(bool mine)
    {
        // Laid out from the edge of the screen towards the clock.
        var (side, sign) = mine ? (Align.Left, 1) : (Align.Right, -1);
        var player = mine ? ParamsPartie.PartieClient : ParamsPartie.PartieAdversaire;
        var plate = new Image(PlateOf(mine), mine ? "me" : "opponent")
        {
            Fill = Fill.Sliced,
            Anchors = mine ? Align.TopLeft : Align.TopRight,
            Pivot = side,
            Size = new(playerWidth, 84),
            Position = new(sign * 10, titleY),
        };

        // In a replay both crests come from the data of the match; otherwise this player's comes
        // from ModelInfoClub.
        var (background, icon) = mine && !ParamsPartie.isReplay
            ? (ModelInfoClub.club_logo_fond, ModelInfoClub.club_logo_icone)
            : (player.logo_fond, player.logo_icone);
        // A background of 0 means no crest: the level badge is then 56 wide at (38, 0). Beside a
        // crest it shrinks to 36 and moves to (50, -22).
        var levelBadge = new Image(mine ? "icons/level-blue" : "icons/level-red") { Size = new(background == 0 ? 56 : 36) };
        levelBadge.Add(new Label(player.niveau.ToString(CultureInfo.InvariantCulture), levelBadge.Height * 0.48f, "level"));
        if (background != 0) Put(new Crest(background, icon) { Scale = new(0.32f) }, x: 36, y: 5);
        Put(levelBadge, x: background == 0 ? 38 : 50, y: background == 0 ? 0 : -22);

        // From 72 a width of 202 reaches 274, which stays within the plate's 288.
        Write(CreateLine(player.nom_joueur, 27, width: 202), y: 17);
        // Most clans have too long a name for one line beside the stars.
        var below = new Label(ParamsPartie.IsPartieDouble ? $"+ {PartnerOf(mine).nom_joueur}" : player.nom_clan ?? "", 17, "below")
        {
            IsPlain = true,
            MinFontSize = 11,
            LineSpacing = 0.85f,
            Size = new(102, 32),
            Style = TextStyle.Title with { Color = Palette.LightGold },
        };
        Write(below, y: -16);
        if (ParamsPartie.IsPartieDouble)
            Put(GaugeSigns.Create(mine ? PartieController.GaugeAlly2 : PartieController.GaugeOpponent2, 26, lastMinute: false), x: 30,
                y: 30);

        // Star 0 is nearest the edge, at 192, followed by 225 and 258. LanceLetoile counts on this
        // order: ids 2 and 3 both lead to index 0, so either side fills towards the clock.
        var stars = new Image[3];
        for (var i = 0; i < stars.Length; i++)
            Put(stars[i] = new("ui/star-empty", $"star {i + 1}") { Size = new(34, 33) }, x: 192 + i * 33, y: -17);
        return plate.Attach(new WonStars { IsMine = mine, Stars = stars });

        void Put(Element element, float x, float y)
        {
            element.Anchors = side;
            element.Position = new(sign * x, y);
            plate.Add(element);
        }

        // With pivot and alignment on the player's side, text of any length starts at the same
        // distance from the edge.
        void Write(Label label, float y)
        {
            label.Pivot = side;
            label.Alignment = side;
            Put(label, x: 72, y);
        }
    }

    /// <summary>
    /// Called only in a doubles match, since index 1 needs a second opponent in the list.
    /// </summary>
    private static ParamsPartieJoueur PartnerOf(bool mine) =>
        mine ? ParamsPartie.PartiesClient[ParamsPartie.NumPasCeJoueur] : ParamsPartie.PartiesAdversaire[1];
}
