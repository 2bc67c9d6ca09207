/*
 * Shows one stage of a duel or a shared match, chosen by the type of the entry: Write sets the
 * title, the icon and the button that fits, WriteDate the names and the score. Accepting and
 * cancelling go to the server, and the answers come to two static handlers that touch no item, so
 * it may have gone by then. The player's own challenge can lock the clan page; these answers, or
 * the loss of the item, free it again.
 */
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

/// <summary>A duel from its challenge to its result, or a match that a member shares.</summary>
public sealed class Item_Chat_Duel : Abs_Chat_item
{
    private const float left = 160, buttonWidth = 270, margin = 36;
    /// <summary>
    /// Passed to Notices.ResetGame when the server does not find the player: the first for a
    /// cancel, the second for an accept.
    /// </summary>
    private const int cancelError = 10127, acceptError = 10128;

    private readonly Image icon = Icons.Create("", 104).CenteredOn(Align.Left, 88, 3);
    private readonly Label Titre = TextPresets.White(size: Theme.NameText).AlignedLeft(), players = TextPresets.Gold().AlignedLeft();
    private readonly Button BoutonRejoindre, BoutonAnnuler, BoutonInfos;

    public Item_Chat_Duel(ModelChatClub monChat) : base(monChat, "ui/panel")
    {
        BoutonRejoindre = new(Texts.Accept, ButtonColor.Green, CallAccepterDuel, buttonWidth);
        BoutonAnnuler = new(Texts.Cancel, ButtonColor.Red, CallAnnulerDuel, buttonWidth);
        BoutonInfos = Button.Square("ui/icon-play", ButtonColor.Blue, CallInfosCeDuel);
        FondItem.With(icon, Titre.At(Align.Left, left, 28), players.At(Align.Left, left, -22));
        // All three share one place at the right edge, so Write must never show two at once. Half
        // the width is taken off because CenteredOn places the middle of a button.
        foreach (var button in (Button[])[BoutonRejoindre, BoutonAnnuler, BoutonInfos])
            FondItem.Add(button.CenteredOn(Align.Right, -margin - button.Width / 2, 2));
        SetHeight(168);
    }

    private bool IsChallenge => monChat.type_message == TypeDeMessage.demande_duel;

    public override void DestroyMe()
    {
        base.DestroyMe();

        // An old duel of the player's that drops out of the chat does not free the one that waits.
        if (IsMine && !ModelInfoClub.info_club_chat.Exists(IsOtherChallenge)) HomeClanSprite.DoDebloqueForClanForDuel();
    }

    protected override void Write()
    {
        var type = monChat.type_message;
        // Keeps the texts clear of the button: 270 wide for a challenge, otherwise the square one,
        // whose room is kept even when it is hidden.
        var room = Theme.PageWidth - left - margin - Theme.Gap - (IsChallenge ? buttonWidth : BoutonInfos.Width);
        icon.Source = type == TypeDeMessage.partage_video ? "icons/history" : "icons/page-battle";
        players.OnOneLine(room);
        Titre.OnOneLine(room).Text = type switch
        {
            TypeDeMessage.demande_duel => Texts.ChatWhoWantsADuel,
            TypeDeMessage.accepte_duel => Texts.DuelAccepted,
            TypeDeMessage.commence_duel => Texts.CurrentDuel,
            TypeDeMessage.resultat_duel => Texts.DuelResult,
            _ => Texts.ChatSharesMatch.With("nom", Author),
        };
        // A challenge offers accept to the others and cancel to its author. The other types offer
        // the details, except a duel that is only accepted or an entry without duel data.
        BoutonRejoindre.Active = IsChallenge && !IsMine;
        BoutonAnnuler.Active = IsChallenge && IsMine;
        BoutonInfos.Active = !IsChallenge && type != TypeDeMessage.accepte_duel && monChat.info_duel is not null;
    }

    protected override void WriteDate()
    {
        // A challenge names its author alone, as does an entry without duel data. A result puts
        // the stars between the two names, such as 2 - 1; the other types put the versus text
        // there.
        var names = !IsChallenge && monChat.info_duel is { } duel
            ? $"{TextPresets.WithoutTags(duel.j1?.nom_joueur)} {Between(duel)} {TextPresets.WithoutTags(duel.j2?.nom_joueur)}"
            : Author;
        players.Text = $"{names}  {Dim(Age)}";

        string Between(ModelInfoDuel duel) => monChat.type_message == TypeDeMessage.resultat_duel
            ? TextPresets.Colorize($"{TextPresets.Number(duel.etoilesJ1)} - {TextPresets.Number(duel.etoilesJ2)}", Palette.White)
            : Dim(Texts.DuelVersus);

        static string Dim(string text) => $"<size=82%>{TextPresets.Colorize(text, Palette.Caption)}</size>";
    }

    private static void AnnulerDuelComplete(ResultatServicesClub resultat)
    {
        switch (resultat)
        {
            case ResultatServicesClub.action_ok: HomeClanSprite.DoDebloqueForClanForDuel(); break;
            case ResultatServicesClub.autre_action_en_cours: break;
            case ResultatServicesClub.action_impossible: Notices.Show(Texts.ActionImpossible); break;
            case ResultatServicesClub.joueur_non_trouve: Notices.ResetGame(resultat, cancelError); break;
            default: throw Notices.UnknownResult(resultat);
        }
    }

    private static void AccepterDuelComplete(ResultatServicesAccepterDuel resultat)
    {
        switch (resultat)
        {
            // A challenge that is no longer found frees the page just as an accepted one does,
            // without a notice.
            case ResultatServicesAccepterDuel.action_ok or ResultatServicesAccepterDuel.chat_item_non_trouve:
                HomeClanSprite.DoDebloqueForClanForDuel();
                break;
            case ResultatServicesAccepterDuel.autre_action_en_cours: break;
            case ResultatServicesAccepterDuel.action_impossible: Notices.Show(Texts.ActionImpossible); break;
            case ResultatServicesAccepterDuel.joueur_non_trouve: Notices.ResetGame(resultat, acceptError); break;
            case ResultatServicesAccepterDuel.demande_en_attente: Notices.Show(Texts.DuelAlreadyWaiting); break;
            case ResultatServicesAccepterDuel.duel_plein: Notices.Show(Texts.DuelTooLate); break;
            default: throw Notices.UnknownResult(resultat);
        }
    }

    /// <summary>
    /// Leaves out this very entry, which the model may still hold while its item goes. DestroyMe
    /// tests IsMine first, so the author compared there is the player.
    /// </summary>
    private bool IsOtherChallenge(ModelChatClub entry) =>
        entry != monChat && entry.type_message == TypeDeMessage.demande_duel && entry.no_auteur == monChat.no_auteur;

    private void CallAnnulerDuel()
    {
        // Whoever could lock the page with a challenge must be able to free it.
        if (HomeClanSprite.BloqueControlsForDuel || !Notices.WarnIfTooNew()) ActionsClub.AnnulerDuel(monChat.id_chat_event, AnnulerDuelComplete);
    }

    private void CallAccepterDuel()
    {
        // Unlike a cancel, this stops whenever WarnIfTooNew returns true, whether the page is
        // locked or not.
        if (!Notices.WarnIfTooNew()) ActionsClub.AccepterDuel(monChat.id_chat_event, AccepterDuelComplete);
    }

    private void CallInfosCeDuel()
    {
        // True only for a duel that has begun; results and shared matches open the same sheet with
        // false.
        var inProgress = monChat.type_message == TypeDeMessage.commence_duel;
        if (monChat.info_duel is { } duel) GestionFicheInfosCombat.AfficherFicheInfosCombat(duel, inProgress);
    }
}
