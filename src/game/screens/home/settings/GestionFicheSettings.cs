/*
 * Builds the settings sheet once and refreshes it through Populate, which copies preferences,
 * account states and player data into the buttons. The constructor leaves several captions empty,
 * as Populate runs at every opening and after each switch. Sound and music change on the spot,
 * while the account logins report back later through a callback. Language, name and contact close
 * this sheet first and open their own screen from its closing.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home;

/// <summary>Sound, accounts, language, name and help. What is changed holds at once, and on the next start.</summary>
public sealed class GestionFicheSettings : Sheet<GestionFicheSettings>
{
    private readonly Button boutonSon, boutonMusique, boutonFB, boutonGC, boutonLangue, boutonPseudo, boutonContact;
    private readonly Badge NotifContact;
    private readonly Label Text_ID = TextPresets.Soft().Plain();

    public GestionFicheSettings() : base(Texts.Settings)
    {
        boutonSon = CreateSwitch(CallSon);
        boutonMusique = CreateSwitch(CallMusic);
        boutonFB = CreateSwitch(CallFB);
        boutonGC = CreateSwitch(CallGC);
        boutonLangue = new("", ButtonColor.Violet, () => CloseThen(GestionFicheChoixLangue.AfficherFicheChoixLangue), 320, 88);
        boutonPseudo = new(Texts.ChangeName, ButtonColor.Blue, CallPseudo, Theme.ContentWidth) { Icon = "icons/pencil" };
        boutonContact = new("", ButtonColor.Blue, CallContactUs, 440);
        NotifContact = Badge.On(boutonContact);
        Body.With(
            new Column(10)
            {
                CreateRow("ui/icon-sound", Texts.Sound, boutonSon),
                CreateRow("ui/icon-music", Texts.Music, boutonMusique),
                CreateRow("icons/language", Texts.Language, boutonLangue),
                CreateRow("icons/friends", Texts.SocialAccount, boutonFB),
                CreateRow(Icons.Cup, Texts.GameAccount, boutonGC),
            },
            boutonPseudo,
            new Grid(columns: 2, Theme.Gap)
            {
                boutonContact,
                new Button(Texts.News, ButtonColor.Grey, width: 440) { IsAvailable = false },
                new Button(
                    Texts.Terms,
                    ButtonColor.Violet,
                    static () => ComportementsPlateforme.AfficheIFrame(ParamServeur.URL_TERMS_AND_CONDITIONS),
                    440),
                new Button(
                    Texts.Privacy,
                    ButtonColor.Violet,
                    static () => ComportementsPlateforme.AfficheIFrame(ParamServeur.URL_PRIVACY_POLICIES),
                    440),
            },
            Arrange.Zone(Theme.ContentWidth - 32, 40).With(
                Text_ID.At(Align.Left),
                TextPresets.Soft($"{Texts.Version} {ParamClient.VERSION_CLIENT_COMPLETE}").At(Align.Right)));
    }

    private static bool HasMail => ModelJoueur.messages_crm_non_lus > 0;

    /// <summary>
    /// Once the limit is reached the name button turns grey but still takes clicks, and CallPseudo
    /// answers with a message instead of the name sheet.
    /// </summary>
    private static bool IsNameFinal => ModelJoueur.nom_edite >= PlayerLimits.NameChanges;

    /// <summary>
    /// Also queued by the language sheet on its own closing, which is how the player gets back
    /// here.
    /// </summary>
    public static void AfficherFicheSettings() => Open();

    protected override void Populate()
    {
        ShowState(boutonSon, ParamClient.Pref_Son, Texts.On, Texts.Off);
        ShowState(boutonMusique, ParamClient.Pref_Music, Texts.On, Texts.Off);
        ShowState(boutonFB, FacebookController.IsConnected, Texts.Connected, Texts.Connect, Platform.SocialNetwork.IsAvailable);
        ShowState(boutonGC, ModelJoueur.GameCenterConnected, Texts.Connected, Texts.Connect, Platform.GameService.IsAvailable);
        boutonLangue.Text = ModelLangue.GetNameByIso2(ModelJoueur.Langue);
        // The name can be changed from the third win on: with 2 the button is inactive, with 3 it
        // is active.
        boutonPseudo.Active = ModelJoueur.partie_gagne > 2;
        boutonPseudo.Color = IsNameFinal ? ButtonColor.Grey : ButtonColor.Blue;
        boutonContact.Text = HasMail ? Texts.SupportHasReplied : Texts.ContactUs;
        boutonContact.Click.vibre = HasMail;
        NotifContact.Count = HasMail ? 0 : -1;
        Text_ID.Text = $"{Texts.PlayerNumber} {ModelJoueur.IDJPublic}";
    }

    /// <summary>
    /// While mail is unread the contact button blinks in a cycle of 0.4 seconds, gold for the first
    /// half and red for the second: at 1.3 s the remainder is 0.1, so gold, and at 1.5 s it is 0.3,
    /// so red. The colour is written only when it differs, and only while the sheet is open.
    /// </summary>
    protected override void OnUpdate()
    {
        var tint = !HasMail ? ButtonColor.Blue : Time.Now % 0.4f < 0.2f ? ButtonColor.Gold : ButtonColor.Red;
        if (opened && tint != boutonContact.Color) boutonContact.Color = tint;
    }

    private static Image CreateRow(string icon, string caption, Button button) => Frames.Row(height: 124).With(
        Icons.Create(icon, 68).At(Align.Left, 28, 3),
        TextPresets.Brown(caption, Theme.NameText).OnOneLine(420).AlignedLeft().At(Align.Left, 116, 3),
        button.CenteredOn(Align.Right, -178, 2));

    /// <summary>
    /// An active state wins over availability: a connected account stays green even if its service
    /// is unavailable. Grey appears only when it is both inactive and unavailable, and it changes
    /// the colour alone, not whether the button can be clicked.
    /// </summary>
    private static void ShowState(Button button, bool isActive, string yes, string no, bool isAvailable = true)
    {
        button.Text = isActive ? yes : no;
        button.Color = isActive ? ButtonColor.Green : isAvailable ? ButtonColor.Red : ButtonColor.Grey;
    }

    /// <summary>
    /// The preference is flipped and saved first, so the test below sees the new value: sounds are
    /// stopped only when they have just been turned off.
    /// </summary>
    private static void CallSon()
    {
        ParamClient.Pref_Son = !ParamClient.Pref_Son;
        DeviceStore.Settings.Save();
        if (!ParamClient.Pref_Son) SoundManager.StopAllSounds();
    }

    private static void CallMusic()
    {
        ParamClient.Pref_Music = !ParamClient.Pref_Music;
        DeviceStore.Settings.Save();
        if (ParamClient.Pref_Music) SoundManager.ReinitMusic();
    }

    /// <summary>
    /// The combined delegate runs the change first and Populate second, so the button shows the new
    /// state. An answer that comes later needs a Populate of its own, as in CallFB and GCComplete.
    /// </summary>
    private Button CreateSwitch(Action change) => new("", ButtonColor.Green, change + Populate, 320, 88);

    private void CallPseudo()
    {
        if (IsNameFinal) AffichageInfos.AfficheMessage(Texts.FinalName);
        else CloseThen(GestionFicheChangementPseudo.AfficherFicheChangementPseudo);
    }

    /// <summary>
    /// CloseThen does nothing unless the sheet is open, so a second click during the slide out
    /// cannot queue the chat twice.
    /// </summary>
    private void CallContactUs() => CloseThen(HomeCombat_Chat.CallChat);

    private void CallFB()
    {
        if (FacebookController.IsConnected) FacebookController.DecoFB();
        else FacebookController.ConnectFB(Populate, force: true);
    }

    /// <summary>
    /// The overlay stays up until GCComplete takes it down, so both branches must hand over that
    /// callback.
    /// </summary>
    private void CallGC()
    {
        ScreenLoader.ShowOverlay();
        if (ModelJoueur.GameCenterConnected) ComportementsPlateforme.DeconnectGameCenter(GCComplete);
        else ComportementsPlateforme.ConnectGameCenter(GCComplete);
    }

    private void GCComplete()
    {
        // The answer may come after the sheet has been destroyed: its buttons are then left alone,
        // but the overlay still has to go.
        if (!IsDestroyed) Populate();
        ScreenLoader.HideOverlay();
    }
}
