/*
 * Takes a title and a text, masks profanity in both and sends them to the clan. DoEnvoitMessage
 * checks the lengths and starts the request under the loader overlay; DoCompleteEnvoitMessage
 * lifts the overlay and announces the result. Only a success closes the sheet, so after a refusal
 * the player can still edit or resend the message.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

/// <summary>A leader writes to the whole clan. The clan's sheet comes back afterwards.</summary>
public sealed class GestionFicheMessageClan : Sheet<GestionFicheMessageClan>
{
    private const int minLength = 2;

    private readonly Field FieldTitre = new("", TextLimits.Title), FieldSujet = new("", TextLimits.ClanMessage, height: 640);

    public GestionFicheMessageClan() : base(Texts.MessageToClan)
    {
        // The two fields point at each other, so moving on from the second returns to the first.
        FieldTitre.Next = FieldSujet;
        FieldSujet.Next = FieldTitre;
        Body.With(
            CreateFormRow(Texts.MessageTitle, FieldTitre),
            CreateFormRow(Texts.MessageBody, FieldSujet),
            new Button(Texts.Send, ButtonColor.Green, DoEnvoitMessage, height: 120) { Icon = "icons/message" });
    }

    public static void AfficherFicheMessageClan() => Open();

    protected override void Populate()
    {
        // Clears the red that a rejected attempt may have left on the fields.
        FieldTitre.Tint = FieldSujet.Tint = Palette.White;
        OnClose.Add(GestionFicheClub.DoReshowClub);
    }

    protected override void OnHidden() => HomeClanSprite.DoShowEditClub(true);

    private static Column CreateFormRow(string caption, Field textField) =>
        new(8) { TextPresets.Soft(caption, Theme.BodyText).AsParagraph().AlignedLeft(), textField };

    private static void DoCompleteEnvoitMessage(ResultatEcrireMessageDeClub resultat, int delai)
    {
        // Lifted before the switch, which throws on an unknown result: the screen is then not left
        // covered.
        ScreenLoader.HideOverlay();
        Notices.Show(resultat switch
        {
            ResultatEcrireMessageDeClub.fail => Texts.ActionImpossible,
            ResultatEcrireMessageDeClub.action_ok => Texts.MessageSent,
            ResultatEcrireMessageDeClub.rang_trop_faible => Texts.RankTooLow,
            ResultatEcrireMessageDeClub.delai => Texts.NextMessageIn.With("temps", Texte.ToCoCTime(delai)),
            _ => throw Notices.UnknownResult(resultat),
        });
        if (resultat == ResultatEcrireMessageDeClub.action_ok) CloseFiche();
    }

    private void DoEnvoitMessage()
    {
        // Lengths are measured after masking and trimming, so a title of one letter between spaces
        // counts as 1 and is refused. Both fields turn red even if only one is too short.
        var title = Profanity.Mask(FieldTitre.Text).Trim();
        var text = Profanity.Mask(FieldSujet.Text).Trim();
        if (title.Length >= minLength && text.Length >= minLength)
        {
            ScreenLoader.ShowOverlay();
            ActionsClub.EcrireMessageDeClub(title, text, DoCompleteEnvoitMessage);
            return;
        }

        FieldTitre.Redden();
        FieldSujet.Redden();
    }
}
