/*
 * Shows a request to join with its three buttons, or only a text once it is answered. A click on
 * accept or decline goes out through ActionsClub, and the result comes back to DoMajDemande.
 * Success writes the item anew, with text, buttons and height taken from the type the entry has by
 * then; the other known results show a notice, restart the game or do nothing.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

/// <summary>Somebody asks to join, or has had the answer. Every member sees the buttons; the action knows who may use them.</summary>
public sealed class Item_Chat_DemandeARejoindre : Abs_Chat_item
{
    private const float margin = 36, buttonWidth = 400;
    /// <summary>
    /// Passed to Notices.ResetGame, a different number for each of the two answers that restart the
    /// game.
    /// </summary>
    private const int playerError = 10125, itemError = 10126;

    private readonly Label info = TextPresets.Brown().Within(640, 88).AlignedLeft();
    private readonly Label DateMessage = TextPresets.Soft().OnOneLine(230).AlignedRight();
    private readonly Row ParentDemande;

    public Item_Chat_DemandeARejoindre(ModelChatClub monChat) : base(monChat, "ui/frame-cream")
    {
        ParentDemande = new(Theme.Gap)
        {
            Button.Square("ui/icon-info", ButtonColor.Blue, () => ShowProfile(monChat.no_auteur)),
            new Button(Texts.Decline, ButtonColor.Red, DoRefuser, buttonWidth),
            new Button(Texts.Accept, ButtonColor.Green, DoAccepter, buttonWidth),
        };
        FondItem.With(
            Icons.Create("icons/friends", 64).CenteredOn(Align.TopLeft, margin + 28, -62),
            info.At(Align.TopLeft, margin + 76, -18),
            DateMessage.At(Align.TopRight, -margin, -43),
            ParentDemande.At(Align.Bottom, 0, 30));
    }

    protected override void Write()
    {
        var text = monChat.type_message switch
        {
            TypeDeMessage.demande_a_rejoindre => Texts.ChatWantsToJoin,
            TypeDeMessage.a_accepte => Texts.ChatRequestAccepted,
            _ => Texts.ChatRequestRefused,
        };
        info.Text = text.With("name", TextPresets.Colorize(Author, Palette.VioletText)).With("byname", OtherPlayer);
        // The row of buttons decides the height too: 240 with it, 130 once the request is answered
        // and only the text is left.
        ParentDemande.Active = monChat.type_message == TypeDeMessage.demande_a_rejoindre;
        SetHeight(ParentDemande.Active ? 240 : 130);
    }

    protected override void WriteDate() => DateMessage.Text = Age;

    // None of the server's answers means "full": it could only refuse with one that restarts the game.
    private void DoAccepter()
    {
        // Counted before anything is sent: with 50 places and 50 members the notice shows and no
        // request leaves. Declining takes no place, so DoRefuser has no such check.
        if (ModelInfoClub.info_club_joueur.Count >= ParamsJeu.taille_max_club) Notices.Show(Texts.ClanFull);
        else ActionsClub.AccepterUneDemandeARejoindre(monChat.id_chat_event, DoMajDemande);
    }

    private void DoRefuser() => ActionsClub.RefuserUneDemandeARejoindre(monChat.id_chat_event, DoMajDemande);

    private void DoMajDemande(ResultatServiceAccepterDemande resultat)
    {
        switch (resultat)
        {
            // Nothing is switched by hand here: the item reads its entry again, and the buttons go
            // only if the type of the entry has changed.
            case ResultatServiceAccepterDemande.action_ok: MajItem(Maj: true); break;
            case ResultatServiceAccepterDemande.autre_action_en_cours: break;
            case ResultatServiceAccepterDemande.action_impossible: Notices.Show(Texts.ActionImpossible); break;
            case ResultatServiceAccepterDemande.rang_trop_faible: Notices.Show(Texts.RankTooLow); break;
            case ResultatServiceAccepterDemande.joueur_non_trouve: Notices.ResetGame(resultat, playerError); break;
            case ResultatServiceAccepterDemande.item_chat_non_trouve: Notices.ResetGame(resultat, itemError); break;
            case ResultatServiceAccepterDemande.joueur_deja_dans_un_club: Notices.Show(Texts.PlayerAlreadyInAClan); break;
            default: throw Notices.UnknownResult(resultat);
        }
    }
}
