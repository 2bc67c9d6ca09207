/*
 * Lays out the name banner and the settings button, and keeps both in step with the player's data.
 * HomeHeader drives it: Rafraichir rewrites everything, MajNotifs the badge and banner alone, and
 * Show and Hide fade the whole strip. The settings background is coloured apart from these, by a
 * component that checks for mail at each update.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>The header's upper half: banner and name, which lead to the profile, and the settings.</summary>
public sealed class HomeHeaderHaut : Element
{
    private readonly Image FondNom = Cadres.Creer("cadres/pilule", 540, 72);
    private readonly Label nomJoueur = Typo.Blanc(taille: Theme.TexteBouton).SurUneLigne(400).AGauche().Brut();
    private readonly ItemNotifProfil notif = new();
    private readonly Image fondSettings = new("cadres/pilule", "reglages") { Fill = Fill.Sliced };
    private readonly Image icone = Icones.Creer("ui/icone-reglages", 68);
    private readonly BoutonSprite btnSettings;

    public HomeHeaderHaut() : base("haut")
    {
        this.De(Math.Min(MenuViewSprite.Taille.X - Theme.Marge, 1200), 100).CentreSur(Align.Top, 0, -60);
        // The banner starts at 590 - 540 = 50 and the name 62 further, at 112, just clear of the
        // portrait, which ends at 100.
        FondNom.Avec(nomJoueur.A(Align.Left, 62, 1), notif.CentreSur(Align.Right, -38));
        var profil = new Element("profil").De(590, 96).Avec(FondNom.A(Align.Right), Fagnon.DuJoueur(96).A(Align.Left, 4));
        fondSettings.De(108, 72).Avec(icone).Add(new Clignotant());
        var reglages = new Element("bouton-reglages").De(108, 96).Avec(fondSettings).Cliquable(ViewManager.AfficheSettings);
        // Must follow Cliquable, which supplies the button.
        btnSettings = reglages.Get<BoutonSprite>()!;
        profil.Cliquable(CallProfil);
        this.Avec(profil.CentreSur(Align.Left, 295), reglages.CentreSur(Align.Right, -54));
    }

    public bool IsShow => !IsOutOfReach;

    private static bool ADuCourrier => ModelJoueur.messages_crm_non_lus > 0;

    public void Show() => Fondre(visible: true);

    public void Hide() => Fondre(visible: false);

    internal void Rafraichir()
    {
        nomJoueur.Text = ModelJoueur.nom;
        MajNotifs();
        icone.Source = ADuCourrier ? "icones/message" : "ui/icone-reglages";
        btnSettings.vibre = ADuCourrier;
    }

    internal void MajNotifs()
    {
        // With no handler set the count is 0, which gives the quiet banner and the "i".
        var nombre = Liens.NbNotifsActu?.Invoke() ?? 0;
        FondNom.Tint = nombre > 0 ? Palette.Signal : Palette.Creux;
        notif.Montrer(nombre);
    }

    private static void CallProfil() => Liens.AfficherMonProfil?.Invoke();

    private void Fondre(bool visible)
    {
        if (visible == IsShow) return;

        // Set before the fade, so clicks stop at once and IsShow already gives the new state.
        IsOutOfReach = !visible;
        this.KillTweens();
        this.FadeAllTo(visible ? 1 : 0, 0.1f).After(0.15f);
    }

    private sealed class Clignotant : Component<Image>
    {
        /// <summary>
        /// Red for the first 0.2 s of each 0.4 s, then yellow: at 1.3 s the remainder is 0.1, so
        /// red.
        /// </summary>
        protected override void OnUpdate() =>
            Owner.Tint = !ADuCourrier ? Palette.Creux : Time.Now % 0.4f < 0.2f ? Palette.RougePur : Palette.JaunePur;
    }
}
