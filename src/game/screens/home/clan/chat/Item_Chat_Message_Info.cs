/*
 * Announces a change of rank in one line: the subject is the member it concerns, the author the
 * one who made it. No age is shown, so Write does all the writing and WriteDate stays empty.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>A member was promoted or demoted.</summary>
public sealed class Item_Chat_Message_Info(ModelChatClub entry) : Announcement(entry)
{
    protected override (int Number, string? Name) Subject => (monChat.no_lecteur, monChat.nom_lecteur);

    protected override void GenerateItem() => Emerge().After(0.5f);

    protected override void Write()
    {
        var promoted = monChat.type_message == TypeDeMessage.a_ete_promu;
        FondItem.Tint = promoted ? Palette.Gain : Palette.SoftText;
        Announce($"{(promoted ? Texts.ChatPromotedBy : Texts.ChatDemotedBy)} {Author}");
    }

    protected override void WriteDate() { }
}
