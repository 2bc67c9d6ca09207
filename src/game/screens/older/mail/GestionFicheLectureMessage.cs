/*
 * Shows one letter: the static method stores it on the existing sheet and opens that, and Populate
 * copies it into the labels.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Older;

/// <summary>One letter of the support.</summary>
public sealed class GestionFicheLectureMessage : Sheet<GestionFicheLectureMessage>
{
    private const float minHeight = 200, maxHeight = 900;

    private readonly Label TxtSujet = TextPresets.Brown(size: Theme.SectionText).AsParagraph().Plain();
    private readonly Label TxtContenu = TextPresets.Brown().AsParagraph().AlignedLeft().Plain();
    private readonly ScrollArea scroller;
    private Message? datas;

    public GestionFicheLectureMessage() : base(Texts.Support)
    {
        scroller = new(new Column { TxtContenu }) { Width = Theme.ContentWidth };
        Body.With(Icons.Create("icons/message", 140), TxtSujet, scroller);
    }

    public static void AfficherFicheLectureMessage(Message letter)
    {
        // Stored before opening, because Populate reads it. Without a sheet both lines do nothing.
        instance?.datas = letter;
        instance?.AfficherFiche();
    }

    protected override void Populate()
    {
        TxtSujet.Text = datas?.sujet ?? "";
        TxtContenu.Text = datas?.message ?? "";
        // Measured after the text is set: a height of 120 becomes 200, 500 stays, and 1500 becomes
        // 900 and scrolls.
        scroller.Height = Math.Clamp(TxtContenu.TextHeight, minHeight, maxHeight);
        scroller.GoTo(0);
    }
}
