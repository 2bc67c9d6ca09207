/*
 * Lays out the chat's text field with its send and cancel buttons, and turns what is written into
 * a chat message. Text changes and the opening or closing of the keyboard lead to Resize, which
 * works out the bar's height and raises Redimensionne so that a listener can follow. The send
 * button and the field's own send event share SendMessage. A nested component checks on its
 * updates whether a sheet is open, and then closes the keyboard.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

/// <summary>The bar below the chat, in which the player writes. It grows with the text from the third line on.</summary>
public sealed class InputFieldClan : Image
{
    private const float marge = 18, sous = 40, sizeMin = 100, largeurEnvoi = 216, largeurAnnul = 88;

    private readonly Champ champ = new(Textes.EcrisIci, TextLimits.Chat, hauteur: sizeMin);
    private readonly Bouton BoutonAnnulMessage;

    public InputFieldClan() : base(name: "saisie")
    {
        var BoutonEnvoiMessage = new Bouton(Textes.Envoyer, Teinte.Vert, SendMessage, largeurEnvoi);
        BoutonAnnulMessage = Bouton.Carre("ui/icone-fermer", Teinte.Rouge, AnnulMessage, largeurAnnul);
        Tint = Palette.Violet;
        Width = HomeClanSprite.LargeurDuDecor;
        this.Avec(
            champ.A(Align.BottomLeft, (Width - Theme.LargeurPage) / 2, sous),
            BoutonEnvoiMessage.CentreSur(Align.Bottom, (Theme.LargeurPage - largeurEnvoi) / 2, sous + sizeMin / 2),
            BoutonAnnulMessage.CentreSur(
                Align.Bottom, (Theme.LargeurPage - largeurAnnul) / 2 - largeurEnvoi - Theme.Ecart, sous + sizeMin / 2));

        monInputField.Multiligne = true;
        monInputField.LineSpacing = 0.9f;
        monInputField.AutoCloseWhenClickedOutside = false;
        monInputField.OnTextSend = SendMessage;
        monInputField.OnTextChange += Resize;
        monInputField.OnKeyboardOpenedEvent += Resize;
        // Handlers run in the order they were added, so the bar has its new height before the chat
        // scrolls.
        monInputField.OnKeyboardOpenedEvent += GestionItemsChat.RetourEnBasDirect;
        monInputField.OnKeyboardClosedEvent += Resize;
        monInputField.OnKeyboardClosedEvent += GestionItemsChat.ReplaceAfterKB;
        Add(new Discretion());
        Resize();
    }

    public event Action? Redimensionne;

    public Custom_TMP_TextInput monInputField => champ.Saisie;

    /// <summary>Ends the writing; the words stay in the field.</summary>
    public void AnnulMessage() => monInputField.CloseKeyboard();

    private void SendMessage()
    {
        // A text of nothing but spaces is trimmed to "" and not sent, yet the keyboard still
        // closes and the field is still emptied.
        var message = Profanity.Mask(champ.Texte).Trim();
        if (message != "") ActionsClub.EnvoyerMessageChat(message);
        monInputField.CloseKeyboard();
        champ.Texte = "";
        GestionItemsChat.EnvoiMessageRetourEnBas();
    }

    private void Resize()
    {
        const int lignesMax = 14;
        BoutonAnnulMessage.Active = monInputField.isKeyboardOpen;
        // The width is set before the lines are counted, because the wrapping can depend on it.
        champ.Width = Theme.LargeurPage - largeurEnvoi - Theme.Ecart - (BoutonAnnulMessage.Active ? largeurAnnul + Theme.Ecart : 0);
        var lignes = monInputField.LineCount;
        // Beyond 14 lines the height stops growing: 20 lines that measure 800 give 800 * 14 / 20 +
        // 36 = 596. A count of zero takes the first branch, so it never divides.
        champ.Height = lignes <= 2 ? sizeMin : monInputField.TextHeight * Math.Min(lignes, lignesMax) / lignes + 2 * marge;
        Height = sous + champ.Height + marge;
        Redimensionne?.Invoke();
    }

    // Behind an open sheet the chat takes no keys.
    private sealed class Discretion : Component<InputFieldClan>
    {
        protected override void OnUpdate()
        {
            if (Abs_Fiche.NbPopUps > 0 && Owner.monInputField.isKeyboardOpen) Owner.AnnulMessage();
        }
    }
}
