/*
 * Takes what the player types and sends it to the clan, masked and trimmed. The events of the text
 * box drive it: a change of text and the opening or closing of the keyboard run Resize, which fits
 * the field and the bar to the text and raises Resized once the new height is set. The chat list
 * is moved through static calls on GestionItemsChat. A guard closes the keyboard when a sheet is
 * open.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

/// <summary>The bar below the chat, in which the player writes. It grows with the text from the third line on.</summary>
public sealed class InputFieldClan : Image
{
    private const float margin = 18, bottomMargin = 40, sizeMin = 100, sendWidth = 216, cancelWidth = 88;

    private readonly Field textField = new(Texts.WriteHere, TextLimits.Chat, height: sizeMin);
    private readonly Button BoutonAnnulMessage;

    public InputFieldClan() : base(name: "input")
    {
        var sendButton = new Button(Texts.Send, ButtonColor.Green, SendMessage, sendWidth);
        BoutonAnnulMessage = Button.Square("ui/icon-close", ButtonColor.Red, AnnulMessage, cancelWidth);
        Tint = Palette.Violet;
        Width = HomeClanSprite.SceneryWidth;
        this.With(
            textField.At(Align.BottomLeft, (Width - Theme.PageWidth) / 2, bottomMargin),
            sendButton.CenteredOn(Align.Bottom, (Theme.PageWidth - sendWidth) / 2, bottomMargin + sizeMin / 2),
            BoutonAnnulMessage.CenteredOn(
                Align.Bottom, (Theme.PageWidth - cancelWidth) / 2 - sendWidth - Theme.Gap, bottomMargin + sizeMin / 2));

        monInputField.Multiligne = true;
        monInputField.LineSpacing = 0.9f;
        monInputField.AutoCloseWhenClickedOutside = false;
        monInputField.OnTextSend = SendMessage;
        monInputField.OnTextChange += Resize;
        monInputField.OnKeyboardOpenedEvent += Resize;
        // Subscribed after Resize, so that the bar has its new height by the time the chat moves;
        // the closing below keeps the same order.
        monInputField.OnKeyboardOpenedEvent += GestionItemsChat.RetourEnBasDirect;
        monInputField.OnKeyboardClosedEvent += Resize;
        monInputField.OnKeyboardClosedEvent += GestionItemsChat.ReplaceAfterKB;
        Add(new KeyboardGuard());
        Resize();
    }

    public event Action? Resized;

    public Custom_TMP_TextInput monInputField => textField.InputBox;

    /// <summary>Ends the writing; the words stay in the field.</summary>
    public void AnnulMessage() => monInputField.CloseKeyboard();

    private void SendMessage()
    {
        // Blanks alone trim to nothing and are not sent, but the keyboard closes and the field
        // empties all the same. The text must be read here, before it is cleared.
        var message = Profanity.Mask(textField.Text).Trim();
        if (message != "") ActionsClub.EnvoyerMessageChat(message);
        monInputField.CloseKeyboard();
        textField.Text = "";
        GestionItemsChat.EnvoiMessageRetourEnBas();
    }

    private void Resize()
    {
        const int maxLines = 14;
        BoutonAnnulMessage.Active = monInputField.isKeyboardOpen;
        textField.Width = Theme.PageWidth - sendWidth - Theme.Gap - (BoutonAnnulMessage.Active ? cancelWidth + Theme.Gap : 0);
        var lineCount = monInputField.LineCount;
        // TextHeight covers all the lines, so past 14 only their share counts: 20 lines give 14/20
        // of it, plus 36 for the margins. One or two lines keep the field at 100.
        textField.Height = lineCount <= 2 ? sizeMin : monInputField.TextHeight * Math.Min(lineCount, maxLines) / lineCount + 2 * margin;
        Height = bottomMargin + textField.Height + margin;
        Resized?.Invoke();
    }

    // Behind an open sheet the chat takes no keys.
    private sealed class KeyboardGuard : Component<InputFieldClan>
    {
        protected override void OnUpdate()
        {
            if (Abs_Fiche.NbPopUps > 0 && Owner.monInputField.isKeyboardOpen) Owner.AnnulMessage();
        }
    }
}
