/*
 * Builds the settings sheet once in its constructor and leaves what can change to Remplir, which
 * reads the preferences, the player's model and the account states afresh. A switch runs its own
 * action and then Remplir, so its label follows the stored state and is not flipped by hand.
 * Account connections may finish later, and their callbacks call Remplir again. OnUpdate handles
 * just the blinking of the contact button. Language, name and support close this sheet before what
 * follows them opens.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home;

/// <summary>Sound, accounts, language, name and help. What is changed holds at once, and on the next start.</summary>
public sealed class GestionFicheSettings : Fiche<GestionFicheSettings>
{
    private readonly Bouton boutonSon, boutonMusique, boutonFB, boutonGC, boutonLangue, boutonPseudo, boutonContact;
    private readonly Pastille NotifContact;
    private readonly Label Text_ID = Typo.Doux().Brut();

    public GestionFicheSettings() : base(Textes.Reglages)
    {
        // The switches, the language button and the contact button start without a text and stay
        // blank until Remplir has run.
        boutonSon = Interrupteur(CallSon);
        boutonMusique = Interrupteur(CallMusic);
        boutonFB = Interrupteur(CallFB);
        boutonGC = Interrupteur(CallGC);
        boutonLangue = new("", Teinte.Violet, () => FermerPuis(GestionFicheChoixLangue.AfficherFicheChoixLangue), 320, 88);
        boutonPseudo = new(Textes.ChangerDeNom, Teinte.Bleu, CallPseudo, Theme.LargeurContenu) { Icone = "icones/crayon" };
        boutonContact = new("", Teinte.Bleu, CallContactUs, 440);
        NotifContact = Pastille.Sur(boutonContact);
        Corps.Avec(
            new Column(10)
            {
                Ligne("ui/icone-son", Textes.Son, boutonSon),
                Ligne("ui/icone-musique", Textes.Musique, boutonMusique),
                Ligne("icones/langue", Textes.Langue, boutonLangue),
                Ligne("icones/amis", Textes.CompteSocial, boutonFB),
                Ligne(Icones.Coupe, Textes.CompteDeJeu, boutonGC),
            },
            boutonPseudo,
            new Grid(columns: 2, Theme.Ecart)
            {
                boutonContact,
                new Bouton(Textes.Nouvelles, Teinte.Gris, largeur: 440) { Disponible = false },
                new Bouton(
                    Textes.Conditions,
                    Teinte.Violet,
                    static () => ComportementsPlateforme.AfficheIFrame(ParamServeur.URL_TERMS_AND_CONDITIONS),
                    440),
                new Bouton(
                    Textes.Confidentialite,
                    Teinte.Violet,
                    static () => ComportementsPlateforme.AfficheIFrame(ParamServeur.URL_PRIVACY_POLICIES),
                    440),
            },
            Disposition.Zone(Theme.LargeurContenu - 32, 40).Avec(
                Text_ID.A(Align.Left),
                Typo.Doux($"{Textes.Version} {ParamClient.VERSION_CLIENT_COMPLETE}").A(Align.Right)));
    }

    /// <summary>
    /// Read by both Remplir and OnUpdate, so the contact button's text and its blinking follow the
    /// same count.
    /// </summary>
    private static bool ADuCourrier => ModelJoueur.messages_crm_non_lus > 0;

    private static bool NomDefinitif => ModelJoueur.nom_edite >= PlayerLimits.NameChanges;

    public static void AfficherFicheSettings() => Ouvrir();

    protected override void Remplir()
    {
        Basculer(boutonSon, ParamClient.Pref_Son, Textes.Active, Textes.Desactive);
        Basculer(boutonMusique, ParamClient.Pref_Music, Textes.Active, Textes.Desactive);
        Basculer(boutonFB, FacebookController.IsConnected, Textes.Connecte, Textes.Connecter);
        Basculer(boutonGC, ModelJoueur.GameCenterConnected, Textes.Connecte, Textes.Connecter);
        boutonLangue.Texte = ModelLangue.GetNameByIso2(ModelJoueur.Langue);
        // The third game won opens the right to a new name: 2 wins leave the button inactive, 3
        // make it active.
        boutonPseudo.Active = ModelJoueur.partie_gagne > 2;
        // Grey does not disable the button here: Active is left alone, and CallPseudo answers the
        // click with a message.
        boutonPseudo.Teinte = NomDefinitif ? Teinte.Gris : Teinte.Bleu;
        boutonContact.Texte = ADuCourrier ? Textes.SupportARepondu : Textes.NousContacter;
        boutonContact.Clic.vibre = ADuCourrier;
        NotifContact.Nombre = ADuCourrier ? 0 : -1;
        Text_ID.Text = $"{Textes.NumeroDeJoueur} {ModelJoueur.IDJPublic}";
    }

    protected override void OnUpdate()
    {
        // With mail waiting, the tint alternates in steps of 0.2: at 1.3 the remainder is 0.1 and
        // gives gold, at 1.5 it is 0.3 and gives red. Once the mail is read it returns to blue,
        // whichever colour the blinking had reached.
        var teinte = !ADuCourrier ? Teinte.Bleu : Time.Now % 0.4f < 0.2f ? Teinte.Or : Teinte.Rouge;
        // The tint is written just when it differs from the button's own, and not while the sheet
        // is closed.
        if (opened && teinte != boutonContact.Teinte) boutonContact.Teinte = teinte;
    }

    private static Image Ligne(string icone, string legende, Bouton bouton) => Cadres.Ligne(hauteur: 124).Avec(
        Icones.Creer(icone, 68).A(Align.Left, 28, 3),
        Typo.Brun(legende, Theme.TexteNom).SurUneLigne(420).AGauche().A(Align.Left, 116, 3),
        bouton.CentreSur(Align.Right, -178, 2));

    private static void Basculer(Bouton bouton, bool actif, string oui, string non)
    {
        bouton.Texte = actif ? oui : non;
        bouton.Teinte = actif ? Teinte.Vert : Teinte.Rouge;
    }

    private static void CallSon()
    {
        ParamClient.Pref_Son = !ParamClient.Pref_Son;
        Memoire.Reglages.Save();
        // The preference has already been flipped, so this tests the new value: the sounds stop
        // when the switch has just gone off.
        if (!ParamClient.Pref_Son) SoundManager.StopAllSounds();
    }

    private static void CallMusic()
    {
        ParamClient.Pref_Music = !ParamClient.Pref_Music;
        Memoire.Reglages.Save();
        if (ParamClient.Pref_Music) SoundManager.ReinitMusic();
    }

    /// <summary>
    /// Delegates joined with + run in order, so changer has stored the new state before Remplir
    /// reads it back. An action that completes later needs another Remplir of its own, as in CallFB
    /// and CallGC.
    /// </summary>
    private Bouton Interrupteur(Action changer) => new("", Teinte.Vert, changer + Remplir, 320, 88);

    /// <summary>
    /// A refusal leaves the sheet open. Otherwise the next page is reached through a hook in Liens;
    /// while that hook is unset, the sheet closes and nothing follows.
    /// </summary>
    private void CallPseudo()
    {
        if (NomDefinitif) AffichageInfos.AfficheMessage(Textes.NomDefinitif);
        else FermerPuis(static () => Liens.AfficherFicheChangementPseudo?.Invoke());
    }

    private void CallContactUs() => FermerPuis(static () => Liens.CallChat?.Invoke());

    private void CallFB()
    {
        if (FacebookController.IsConnected) FacebookController.DecoFB();
        else FacebookController.ConnectFB(Remplir, force: true);
    }

    private void CallGC()
    {
        ScreenLoader.ShowOverlay();
        if (ModelJoueur.GameCenterConnected) ComportementsPlateforme.DeconnectGameCenter(GCComplete);
        else ComportementsPlateforme.ConnectGameCenter(GCComplete);
    }

    /// <summary>
    /// Connecting and disconnecting both end here. The sheet may have been destroyed while the
    /// platform was at work, so the redraw is conditional, but the overlay raised by CallGC comes
    /// down in either case.
    /// </summary>
    private void GCComplete()
    {
        if (!IsDestroyed) Remplir();
        ScreenLoader.HideOverlay();
    }
}
