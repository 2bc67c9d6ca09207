/*
 * Follows TutoMyrtilleParlante.Speech: a new text opens a scene with the queen, her bubble and a
 * button, and null puts it away. The button calls Close over there, and the window itself changes
 * only when an update sees another Speech.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>The queen, large, with what she has to say. She takes the place of the hand: what she speaks of stays in sight.</summary>
public sealed class QueenDialog() : LessonWindow(Palette.VeryThinOverlay)
{
    private string? shownText;

    public static Element Create() => new QueenDialog().Assemble("dialog");

    protected override void OnUpdate()
    {
        // Strings compare by their content, so setting the same sentence again does not open the
        // scene anew.
        if (shownText == TutoMyrtilleParlante.Speech) return;

        shownText = TutoMyrtilleParlante.Speech;
        if (shownText is null) HideWindow();
        else ShowWindow(Scene(shownText));
    }

    private static Element Scene(string text)
    {
        // Half of this lifts the scene from the bottom edge to the middle of the bottom band. The
        // panel is 200 taller and sits 100 lower, so its top still meets the top of the band and
        // the surplus runs below the edge.
        var height = RepositionnementCote.BottomHeight;
        var words = new Label(text, 31, "text") { Size = new(460, 150), MinFontSize = 20, Style = GuideBubble.Ink, Y = 18 };
        var queen = new Image("duel/queen-blue-happy", "queen") { Size = new(256), Position = new(-256, -14) };
        queen.Add(new Sway { Period = 1.2f, Travel = new(0, 6), Angle = 2, Stretch = new(-0.015f, 0.02f) });
        var button = CreateButton(Texts.Continue, TutoMyrtilleParlante.Close, y: -96);
        button.X = 190;
        return new("queen")
        {
            Anchors = Align.Bottom,
            Y = height / 2,
            Contents =
            {
                new Image("ui/panel-bottom") { Fill = Fill.Sliced, Size = new(792, height + 200), Y = -100 },
                new Image("ui/bubble") { Fill = Fill.Sliced, Size = new(510, 214), Position = new(118, 34), Contents = { words } },
                queen,
                button,
            },
        };
    }
}
