/*
 * Builds the rows of the inbox and carries out the answer to an invitation. Each GenererItem
 * overload turns one kind of model into the arguments of the single private constructor, which
 * measures the text and sizes the frame around it. Accept and Decline raise the overlay and call
 * ActionsClub; both answers pass through Reload, which lowers the overlay and has the inbox load
 * its clan side again. An accepted invitation then also refreshes the clan page.
 */
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

/// <summary>
/// One notification, as high as its words: a clan's invitation or answer, a message of the clan, or one of the game's makers.
/// </summary>
public sealed class ItemNotifInterne : Element
{
    private const float width = Theme.ContentWidth - 12, margin = 28, headerHeight = 132, buttonHeight = 88;
    private const float titleWidth = 480, titleLeft = 124;

    private readonly Image ParentItem;

    private ItemNotifInterne(Element emblem, Label titre, string author, string? texte, int heure, Button[] boutons, float delay = 0)
        : base("notification")
    {
        var paragraph = TextPresets.Brown(texte ?? "").AsParagraph(width - 2 * margin).AlignedLeft().Plain();
        // The height follows from the measured text: 100 of text without buttons gives 132 + 100 +
        // 0 + 28 + 6 = 266, and buttons add 88 plus the gap. The paragraph must therefore exist
        // before Size is set.
        var footerHeight = boutons.Length > 0 ? buttonHeight + Theme.Gap : 0;
        Size = new(width, headerHeight + paragraph.TextHeight + footerHeight + margin + 6);
        // Without an author the title takes over the room of that line, 96 high instead of 64, and
        // sits slightly lower.
        Add(ParentItem = Frames.Row(width, Height).With(
            emblem.CenteredOn(Align.TopLeft, margin + 40, -70),
            titre.Within(titleWidth, author == "" ? 96 : 64).AlignedLeft().Plain().At(Align.TopLeft, titleLeft, author == "" ? -22 : -16),
            TextPresets.Soft(author).OnOneLine(width - titleLeft - margin).AlignedLeft().Plain().At(Align.TopLeft, titleLeft, -78),
            TextPresets.Soft(Dates.Ago(heure)).OnOneLine(240).AlignedRight().At(Align.TopRight, -margin, -30),
            paragraph.At(Align.TopLeft, margin, -headerHeight),
            new Row(Theme.Gap).With(boutons).At(Align.Bottom, 0, margin)));
        // The row starts at scale zero, so it stays out of sight until the delay has passed.
        ParentItem.Scale = default;
        ParentItem.ScaleTo(1, 0.35f, Ease.OutBackBy(1.05f)).After(delay);
    }

    public static ItemNotifInterne GenererItem(ReponseClub reply)
    {
        // There are two cases only: any type other than invitation is worded as a rejection and
        // gets no buttons.
        var invitation = reply.TypeReponse == ReponseClub.Type.invitation;
        var title = TextPresets.White(invitation ? Texts.Invitation : Texts.Reply, Theme.NameText);
        var phrase = invitation ? Texts.ClanInvitation : Texts.ClanRejection;
        Button[] buttons = !invitation ? [] :
        [
            new(Texts.Decline, ButtonColor.Red, () => ClickSurRefuser(reply.NumClub), 320, buttonHeight),
            new(Texts.Accept, ButtonColor.Green, () => ClickSurAccepter(reply.NumClub), 320, buttonHeight),
        ];
        var row = new ItemNotifInterne(
            new Fagnon(96).UpdateFagnon(reply.LogoClub_Fond, reply.LogoClub_Icone),
            title.In(invitation ? Palette.Accent : Palette.White),
            author: reply.NomClub ?? "",
            phrase.With("name", reply.NomAuteur).With("club", reply.NomClub),
            reply.Heure,
            buttons);
        // The clickable area stops above the buttons of an invitation. They end 88 + 28 = 116 from
        // the bottom, which is just what is taken off here, so a click on them does not open the
        // clan. An answer without buttons is clickable over its full height.
        var clanLink = new Element("show-clan").OfSize(width, row.Height - (invitation ? buttonHeight + margin : 0));
        row.ParentItem.Add(clanLink.At(Align.Top).WhenClicked(() => GestionFicheJoueur.CloseMessagerieForClub(reply.NumClub)));
        return row;
    }

    /// <summary>
    /// The emblem and the clan's name come from ModelInfoClub, the player's present clan, and not
    /// from the message.
    /// </summary>
    public static ItemNotifInterne GenererItem(MessageDeClub message) => new(
        new Fagnon(96).UpdateFagnon(ModelInfoClub.club_logo_fond, ModelInfoClub.club_logo_icone),
        TextPresets.Brown(message.Titre ?? "", Theme.NameText),
        author: $"{message.NomAuteur} · {ModelInfoClub.club_nom}",
        message.Texte,
        message.Heure,
        boutons: []);

    /// <param name="rang">The lower a row is, the later it pops in.</param>
    public static ItemNotifInterne GenererItem(MessageAdmin message, int rang) => new(
        Icons.Create("icons/message", 84),
        TextPresets.Brown(message.Titre ?? "", Theme.NameText),
        author: "",
        message.Texte,
        message.Heure,
        message is { Bouton: { Length: > 0 } caption, Link: { Length: > 0 } link }
            ? [new(
                TextPresets.WithoutTags(caption), ButtonColor.Blue, () => Device.OpenLink(ParamServeur.AvoidBrowserWarning(link)), 480,
                buttonHeight)]
            : [],
        delay: 0.15f + 0.05f * rang);

    private static void ClickSurAccepter(int club)
    {
        // The overlay stays up until Reload hides it, which happens when the service has answered.
        ScreenLoader.ShowOverlay();
        ActionsClub.AccepterInviteJoueur(club, RetourAccepter);
    }

    private static void ClickSurRefuser(int club)
    {
        ScreenLoader.ShowOverlay();
        ActionsClub.RefuserInviteJoueur(club, Reload);
    }

    private static void RetourAccepter(ResultatServiceAccepterInviteJoueur resultat, int wait)
    {
        // Reload comes first, whatever the result, so that the overlay is lowered for a refusal as
        // well. Only action_ok goes on to change the clan page.
        Reload();
        ClanMessages.Show(ClanMessages.For(resultat), wait);
        if (resultat != ResultatServiceAccepterInviteJoueur.action_ok) return;

        HomeClanSprite.RefreshEtatClub();
        HomeClanSprite.InitModeClanQuandJoin();
    }

    /// <summary>
    /// The inbox chooses the kind again from the current club_no. If that is already above 0 after
    /// an acceptance, the clan's messages are loaded in place of the invitations.
    /// </summary>
    private static void Reload()
    {
        ScreenLoader.HideOverlay();
        GestionFicheJoueur.AskRefreshInvites();
    }
}
