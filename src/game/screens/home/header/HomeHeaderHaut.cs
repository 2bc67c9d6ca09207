/*
 * Builds the player's name pill and the settings button, then keeps them in step with the player
 * model. Refresh rewrites the name, the notice count and the mail state, while UpdateNotifications
 * redoes the count alone. Show and Hide both go through Fade, which keeps its state in
 * IgnoresPointer. The nested Blinker reads the mail state itself on each update, so its colour
 * does not wait for Refresh.
 */
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>The header's upper half: banner and name, which lead to the profile, and the settings.</summary>
public sealed class HomeHeaderHaut : Element
{
    private readonly Image FondNom = Frames.Create("frames/pill", 540, 72);
    private readonly Label nomJoueur = TextPresets.White(size: Theme.ButtonText).OnOneLine(400).AlignedLeft().Plain();
    private readonly ItemNotifProfil badge = new();
    private readonly Image fondSettings = new("frames/pill", "settings") { Fill = Fill.Sliced };
    private readonly Image icon = Icons.Create("ui/icon-settings", 68);
    private readonly BoutonSprite btnSettings;

    public HomeHeaderHaut() : base("top")
    {
        this.OfSize(Math.Min(MenuViewSprite.Size.X - Theme.Margin, 1200), 100).CenteredOn(Align.Top, 0, -60);
        FondNom.With(nomJoueur.At(Align.Left, 62, 1), badge.CenteredOn(Align.Right, -38));
        var profile = new Element("profile").OfSize(590, 96).With(FondNom.At(Align.Right), Fagnon.ForPlayer(96).At(Align.Left, 4));
        fondSettings.OfSize(108, 72).With(icon).Add(new Blinker());
        var settings = new Element("settings-button").OfSize(108, 96).With(fondSettings).WhenClicked(ViewManager.AfficheSettings);
        btnSettings = settings.Get<BoutonSprite>()!;
        profile.WhenClicked(CallProfil);
        // Each centre offset is half the piece's width, so both sit flush with the row's ends: 295
        // for the 590 wide profile, 54 for the 108 wide button.
        this.With(profile.CenteredOn(Align.Left, 295), settings.CenteredOn(Align.Right, -54));
    }

    public bool IsShow => !IgnoresPointer;

    private static bool HasMail => ModelJoueur.messages_crm_non_lus > 0;

    public void Show() => Fade(visible: true);

    public void Hide() => Fade(visible: false);

    internal void Refresh()
    {
        nomJoueur.Text = ModelJoueur.nom;
        UpdateNotifications();
        icon.Source = HasMail ? "icons/message" : "ui/icon-settings";
        btnSettings.vibre = HasMail;
    }

    internal void UpdateNotifications()
    {
        var count = GestionFicheJoueur.NbNotifsActu;
        FondNom.Tint = count > 0 ? Palette.Signal : Palette.Well;
        badge.Show(count);
    }

    private static void CallProfil() => GestionFicheJoueur.ShowMyProfile();

    private void Fade(bool visible)
    {
        // IsShow is read back from IgnoresPointer, so a repeated call does not restart the fade;
        // input changes at once, before the delayed fade begins.
        if (visible == IsShow) return;

        IgnoresPointer = !visible;
        this.KillTweens();
        this.FadeAllTo(visible ? 1 : 0, 0.1f).After(0.15f);
    }

    private sealed class Blinker : Component<Image>
    {
        /// <summary>
        /// With mail, red for the first 0.2 of each 0.4 seconds, then yellow: at 1.3 the remainder
        /// is 0.1, so red.
        /// </summary>
        protected override void OnUpdate() =>
            Owner.Tint = !HasMail ? Palette.Well : Time.Now % 0.4f < 0.2f ? Palette.PureRed : Palette.PureYellow;
    }
}
