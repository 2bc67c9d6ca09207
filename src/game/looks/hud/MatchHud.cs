/*
 * Assembles the whole display around a match and wires its pieces together. Create makes the
 * players, the title and the lower panel first, then hands them to RepositionnementCote, which
 * fits them to the screen, and to PartieView, through which the running match moves them. Whether
 * the lower panel is that of a game or of a replay is settled once, and a null Hand carries that
 * choice to the later steps.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>Builds what surrounds the battlefield: names, clock and stars above; the hand, its nectar and the mushrooms below.</summary>
public static partial class MatchHud
{
    public static SceneObject Create()
    {
        // The same DropAim lies over the battlefield and goes to the game panel. In a replay
        // nobody receives it, and it stays blank because its constructor hides its signs.
        var aim = new DropAim().FillParent();
        var alert = new Image("ui/alert") { Fill = Fill.Sliced, TakesInput = false, Active = false }.FillParent();
        var message = new Label("", 34, "message") { Width = 480 };
        var announcements = new Element("announcements") { IgnoresPointer = true, Contents = { message, new AffichageResultat() } }.FillParent();
        var battlefield = new Element("outline") { aim, alert, announcements, new CentralMessage { TextLabel = message } };

        var (mine, theirs) = (CreatePlayer(mine: true), CreatePlayer(mine: false));
        var tabs = OpponentTabs.Create();
        var title = CreateTitle(mine.Owner, theirs.Owner, tabs.Owner, alert);

        var bottom = ParamsPartie.isReplay ? CreateReplayPanel() : CreateGamePanel(aim);
        // A copy, so that the exit can join what shrinks away at the last blow while
        // bottom.SideButtons, which the lessons receive, stays without it.
        List<Element> sideButtons = [.. bottom.SideButtons];
        if (Quillvexs_Client.type_de_partie == TypeDePartie.entrainement)
        {
            var exit = CreateExit();
            battlefield.Add(exit);
            sideButtons.Add(exit);
        }

        var continueButton = CreateContinueButton();
        var bottomBackground = CreateBottomBackground();
        var sky = new Element("sky") { IgnoresPointer = true }.FillParent();
        var score = new Score();
        // Heights and offsets of these elements are set in OnResolutionChanged, so values given to
        // them elsewhere for the same properties are overwritten there.
        var zones = new RepositionnementCote
        {
            ZoneTitre = title,
            FondBas = bottomBackground,
            ZoneBasse = bottom.BottomZone,
            PodiumStacks = bottom.Podium,
            Contour = battlefield,
            Hand = bottom.Hand,
        };
        var frame = new Element("frame")
        {
            battlefield, title, bottomBackground, bottom.BottomZone, bottom.Podium, sky, score, continueButton.Owner, zones,
        };
        if (bottom.Hand is not null)
            frame.Add(ModelJoueur.is_tuto ? CreateLessons(bottom) : GestionEmotes.Create(bottom.BottomZone, new(leftX, nectarY + 6)));
        // PartieView publishes itself as Instance when it is created; until then its static
        // methods find no view and do nothing. It comes last, when all it refers to has been
        // built.
        frame.Add(new PartieView
        {
            Hand = bottom.Hand,
            JaugeA = bottom.Gauge,
            EncartChampis = tabs,
            Zones = zones,
            Sky = sky,
            StarsJ1 = mine,
            StarsJ2 = theirs,
            TopHud = score,
            BoutonContinue = continueButton,
            SideButtons = sideButtons,
            Controls = [bottom.Podium, (Element)bottom.Gauge.Owner],
        });
        return RepositionnementCote.CreateFramedCanvas("HUD", order: 100, frame);
    }

    /// <summary>Blue is this player's, red the opponent's.</summary>
    public static string PlateOf(bool mine) => mine ? "duel/plate-blue" : "duel/plate-red";

    /// <summary>One line that shrinks to fit. Whatever players wrote is shown as it is.</summary>
    public static Label CreateLine(string text, float size, float width) =>
        new(text, size, "row") { IsPlain = true, Wraps = false, MinFontSize = size * 0.45f, Size = new(width, size * 1.35f) };

    /// <summary>A training match has no button to leave it: its way out stands under this player's name.</summary>
    private static Label CreateExit()
    {
        var exit = CreateLine(Texts.TrainingMatchExit, 20, width: 288);
        exit.Anchors = exit.Pivot = Align.TopLeft;
        exit.Alignment = Align.Left;
        // Counted from the top left corner of the battlefield element, whose top edge
        // RepositionnementCote lays along the lower edge of the title.
        exit.Position = new(16, -6);
        return exit;
    }

    /// <summary>
    /// Hidden and dead at first: DoShowContinue pops it in and sets clickable only once that has
    /// ended, so a touch during the animation does not lead on. The Clickable is returned because
    /// PartieView switches it, and reaches the button through its Owner.
    /// </summary>
    private static Clickable CreateContinueButton()
    {
        var button = CanvasButtons.Create(Texts.Continue, GestionTransition.CallContinue, width: 380, height: 108);
        button.Name = "continue";
        button.Active = false;
        var click = button.Get<Clickable>()!;
        click.clickable = false;
        return click;
    }

    /// <summary>
    /// Called only when Hand is not null, which the exclamation mark relies on.
    /// </summary>
    private static Element CreateLessons(BottomPanel bottom) => new Element("lessons")
    {
        GuideBubble.Create(),
        LessonPointer.Create(bottom.Hand!, bottom.SideButtons),
        QueenDialog.Create(),
        LessonPage.Create(),
    }.FillParent();
}
