/*
 * Lays out one written message in a bubble as high as its text. The constructor fixes the side,
 * the frame and the colours by whether the entry is the player's own; Write fills in the name, the
 * rank and the text, and then sets the height.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>What a member has written: the player's own in blue at the right, the others' in cream at the left.</summary>
public sealed class Item_Chat_Message : Abs_Chat_item
{
    private const float width = 860, margin = 28, tail = 20, header = 68, textWidth = width - 2 * margin - tail, dateWidth = 250;

    private readonly Label NomJoueur = TextPresets.Brown().OnOneLine(textWidth - dateWidth).AlignedLeft();
    private readonly Label DateMessage = TextPresets.Soft().OnOneLine(dateWidth).AlignedRight();
    private readonly Label ContenuMessage = TextPresets.Brown().AsParagraph(textWidth).AlignedLeft().Plain();

    public Item_Chat_Message(ModelChatClub monChat) : base(monChat, "frames/bubble-other", width)
    {
        // The others' bubble has its tail on the left, so their text starts at 48 instead of 28;
        // both leave 784 for it.
        var left = IsMine ? margin : margin + tail;
        if (IsMine) FondItem.Source = "frames/bubble-mine";
        FondItem.X = (IsMine ? 1 : -1) * (Theme.PageWidth - width) / 2;
        FondItem.With(
            NomJoueur.In(IsMine ? Palette.BlueText : Palette.VioletText).At(Align.TopLeft, left, -16),
            DateMessage.In(DimColor).At(Align.TopLeft, left + textWidth - dateWidth, -21),
            ContenuMessage.At(Align.TopLeft, left, -header + 4));
        OfferProfile(() => (monChat.no_auteur, monChat.nom_auteur));
    }

    private uint DimColor => IsMine ? Palette.BlueText : Palette.SoftText;

    protected override void Write()
    {
        // The rank comes from the list of members, not from the entry; an author who is not in
        // that list gets none.
        var member = ModelInfoClub.GetJoueurByID(monChat.no_auteur);
        var rank = member is null ? "" : ModelTexte.GetTexte(ModelTexte.ClubTexte_Rangs[(int)member.rang]);
        NomJoueur.Text = $"{Author}  <size=82%>{TextPresets.Colorize(rank, DimColor)}</size>";
        ContenuMessage.Text = monChat.texte_auteur ?? "";
        // Measured only after the text is set; a short message still gets at least the height of
        // SectionText.
        SetHeight(header + Math.Max(Theme.SectionText, ContenuMessage.TextHeight) + Theme.Gap);
    }

    protected override void WriteDate() => DateMessage.Text = Age;
}
