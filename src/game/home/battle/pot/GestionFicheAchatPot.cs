/*
 * Shows the planted magic pot: its contents, the time it needs and the buttons to open it, hurry
 * it with gems or go through VIP. Remplir fills the sheet from ModelPots and starts UpdateTimer,
 * which repeats MajEtats while the pot grows. The buttons lead to AchatPot, OuvrirPotOuvrable or
 * the VIP offer; the first two share CantClickOnPot, which Remplir lowers. The sheet is told to
 * close before HomeCombatPot plays the purchase or receives the result of an opening.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Battle;

/// <summary>What the growing magic pot holds, when it will be ready, and what it costs not to wait.</summary>
public sealed class GestionFicheAchatPot : Fiche<GestionFicheAchatPot>
{
    private const string doigt = "homePopUpAchatPot";
    /// <summary>
    /// 100 minutes: up to there the time is refreshed each second, above it each minute.
    /// </summary>
    private const int secondesAuDetail = 6000;
    private const float demi = 436;

    private readonly PotEnVitrine spPot = new(350);
    private readonly Label OuvrirPlusTotDebloquageDans = Typo.Lilas(taille: Theme.TexteNom).SurUneLigne(380);
    private readonly Etiquette OuvrirPlusTotDebloquageDansTemps = Etiquette.Creme("", Theme.TexteTitre, largeurMax: 400);
    private readonly Tuile NbDroplets = new(Icones.Fleur, Textes.FleursDuPot, largeur: demi);
    private readonly Tuile NbCartes = new(Icones.Cartes, Textes.CartesDuPot, largeur: demi);
    private readonly Image ParentContientAuMoins = Cadres.CreuxCreme(Theme.LargeurContenu, 200);
    private readonly Row garanties = new(48);
    private readonly Bouton BoutonOuvrir;
    private readonly BoutonDePrix BoutonOuvrirPlusTot, BoutonVIP;

    private TypePot typePot;
    private Routine? countdown;

    /// <summary>Each showing takes one purchase or one opening.</summary>
    private bool CantClickOnPot;

    public GestionFicheAchatPot()
    {
        BoutonOuvrir = new(Textes.Ouvrir, Teinte.Or, OuvrirPotOuvrable, demi, Theme.HauteurGrandBouton) { Name = "ouvrir" };
        BoutonOuvrirPlusTot = new(AchatPot, demi, Theme.HauteurGrandBouton) { Objet = Textes.OuvrirPlusTot, Name = "plus-tot" };
        BoutonVIP = new(ClickVIP, demi, Theme.HauteurGrandBouton) { Objet = Textes.OuvrirPlusTot, Name = "bouton-vip" };
        Corps.Avec(
            Cadres.Panneau(Theme.LargeurContenu, 410).Avec(
                spPot.A(Align.Center, -210, 6),
                OuvrirPlusTotDebloquageDans.A(Align.Center, 200, 74),
                OuvrirPlusTotDebloquageDansTemps.A(Align.Center, 200, -20)),
            new Row(24) { NbCartes, NbDroplets },
            ParentContientAuMoins.Avec(
                Typo.Doux(Textes.ContientAuMoins, Theme.TexteCorps).SurUneLigne(800).A(Align.Top, 0, -16),
                garanties.A(Align.Bottom, 0, 22)),
            new Row(24) { BoutonVIP, BoutonOuvrir, BoutonOuvrirPlusTot });
    }

    private static bool Pousse => ModelPots.GetEtatPot() is EtatPot.UPGRADABLE or EtatPot.EN_COURS;

    /// <summary>Nothing while the slot is empty.</summary>
    public static void AfficherFicheAchatPot()
    {
        if (ModelPots.pot_magique_type > TypePot.NONE) Ouvrir();
    }

    /// <summary>Without the pause of the clicks: a pot may open next.</summary>
    public static new void CloseFiche() => instance?.Fermer(desactiveRaycast: false);

    /// <summary>
    /// Equal bounds give a single number: 10 and 10 make x10, 10 and 20 make x10-20. A maximum of 0
    /// gives x0, whatever the minimum.
    /// </summary>
    public static string Fleurs(InfoPot pot) =>
        pot.dropletsMax == 0 || pot.dropletsMin == pot.dropletsMax
            ? $"x{Typo.Nombre(pot.dropletsMax)}"
            : $"x{Typo.Nombre(pot.dropletsMin)}-{Typo.Nombre(pot.dropletsMax)}";

    /// <summary>Mushrooms hide whatever else is promised.</summary>
    public static IEnumerable<(TypeCarte Rarete, int Nombre)> Garanties(InfoPot pot) =>
        pot.nbChampi > 0 ? [(TypeCarte.CHAMPIGNON, pot.nbChampi)] : InfobulleCoffre.Garanties(pot);

    /// <summary>
    /// Leaves through the CloseFiche of this class, so that desactiveRaycast is false here too.
    /// </summary>
    protected override void Quitter() => CloseFiche();

    protected override void Remplir()
    {
        typePot = ModelPots.pot_magique_type;
        CantClickOnPot = false;
        var datas = ParamsJeu.GetInfoPot(ModelJoueur.arene, typePot);
        Titre = ModelTexte.GetTexte(ModelTexte.POTS_TITRES_TYPE[(int)typePot]);
        NomDuPot.Animer(Cadre.Legende, typePot);
        NbDroplets.Valeur.Text = Fleurs(datas);
        NbCartes.Valeur.Text = $"x{Typo.Nombre(datas.nbCartes)}";
        // The row keeps its children from one filling to the next, so it is emptied first; its
        // count then decides whether the frame is shown.
        garanties.Vider();
        foreach (var (rarete, nombre) in Garanties(datas)) garanties.Add(InfobulleCoffre.Garantie(rarete, nombre));
        ParentContientAuMoins.Active = garanties.Children.Count > 0;

        if (typePot is TypePot.FREE_POT or TypePot.EARTHEN_POT or TypePot.GOLDEN_POT)
            SoundManager.CallSound(_IDSon.OuverturePopUpPotNormal, 0.45f);
        else SoundManager.CallSound(_IDSon.OuverturePopUpPotRare, 0.55f);

        // Only one loop may run: a second filling would otherwise leave the old one refreshing
        // beside the new.
        countdown?.Stop();
        countdown = Run(UpdateTimer());
        // The pot starts hidden and springs up half a second later; Cancel drops a Surgir that an
        // earlier filling left waiting.
        spPot.Montrer(typePot).Cacher();
        Cancel(Surgir);
        After(0.5f, Surgir);
        HomeCombatSprite.CallUpdatePots();
        var bouton = Pousse ? BoutonOuvrirPlusTot : BoutonOuvrir;
        if (ModelJoueur.OpenPots) GestionDoigtTuto.AfficherDoigtTuto(doigt, bouton, new(demi / 4, -20), delay: 0.55f);
    }

    protected override void Depart()
    {
        HomeCombatPot.DoShowInfobulleIfNeeded();
        GestionDoigtTuto.MasquerDoigtTuto(doigt);
        HomeCombatDefile.ManageScroller(true);
    }

    protected override void Disparition()
    {
        // The loop must not outlive the showing, nor must the tweens of Legende, which Remplir
        // hands to NomDuPot.Animer.
        countdown?.Stop();
        Cadre.Legende.KillTweens();
    }

    private static void RetourAction(ResultatActionPot resultat)
    {
        CloseFiche();
        HomeCombatPot.CallRetourClick(resultat);
    }

    private void Surgir()
    {
        // The sheet may have been closed during the half second of waiting.
        if (!opened) return;

        SoundManager.CallSound(_IDSon.Pouf1);
        spPot.Surgir();
        spPot.Pouf();
    }

    private IEnumerator<Wait> UpdateTimer()
    {
        MajEtats();
        while (Pousse)
        {
            // When the pot ripens during this wait, MajEtats runs once more and shows
            // BoutonOuvrir, and only then does the loop end.
            yield return Wait.For(ModelPots.GetTempsRestantOuverture() <= secondesAuDetail ? 1 : 60);

            // When the slot is empty the pot has been bought, and this sheet is closing.
            if (ModelPots.GetEtatPot() != EtatPot.COMMANDABLE) MajEtats();
        }
    }

    private void MajEtats()
    {
        var pret = ModelPots.GetEtatPot() == EtatPot.OUVRABLE;
        var vip = ModelJoueur.IsVIP;
        var reste = Pousse ? ModelPots.GetTempsRestantOuverture() : ModelPots.GetTempsTotalOuverture();
        OuvrirPlusTotDebloquageDans.Text = Pousse ? Textes.PotPretDans : Textes.PotPousseEn;
        OuvrirPlusTotDebloquageDansTemps.Texte = Texte.ToTimeMinSec(reste);

        var prix = ParamsJeu.GetPrixDeblocagePot(reste);
        // A VIP pays through BoutonVIP, so this price is never marked as too high for them.
        BoutonOuvrirPlusTot.Montrer(Typo.Nombre(prix), Icones.Gemme, abordable: vip || ModelJoueur.gem >= prix).Active = Pousse;
        BoutonOuvrir.Active = pret;
        BoutonOuvrir.Disponible = BoutonOuvrirPlusTot.Disponible = !vip;

        var prixVip = ModelPots.GetCoutGemVIP();
        BoutonVIP.Active = ModelPaiements.ShowsVip;
        BoutonVIP.Teinte = vip ? Teinte.Vert : Teinte.Or;
        BoutonVIP.Icone = vip ? "icones/vip-or" : "icones/vip-argent";
        // The opposite rule: only a VIP can pay this price, so only for them is it compared with
        // the gems; to others it is an offer.
        if (Pousse && prixVip > 0) BoutonVIP.Montrer(Typo.Nombre(prixVip), Icones.Gemme, abordable: !vip || ModelJoueur.gem >= prixVip);
        else BoutonVIP.Texte = pret ? Textes.Ouvrir : Textes.VipMoitiePrix;
    }

    /// <summary>
    /// Without enough gems the player goes to EnvoyerAuxGemmes and HasToShowInfobulle is left as it
    /// was, so Depart may still explain the wands.
    /// </summary>
    private void AchatPot()
    {
        if (CantClickOnPot) return;

        CantClickOnPot = true;
        if (ModelJoueur.gem < ModelPots.GetCoutGemOuverturePot())
        {
            CloseFiche();
            HomeCombatSprite.EnvoyerAuxGemmes();
            return;
        }

        // Lowered before the closing, because Depart reads it through DoShowInfobulleIfNeeded; a
        // paid pot needs no talk of missing wands.
        HomeCombatPot.HasToShowInfobulle = false;
        CloseFiche();
        HomeCombatPot.CallAnimGems();
    }

    /// <summary>
    /// Raises CantClickOnPot before the request, so a second click sends nothing. The sheet stays
    /// until RetourAction gets the result.
    /// </summary>
    private void OuvrirPotOuvrable()
    {
        if (CantClickOnPot) return;

        CantClickOnPot = true;
        HomeCombatPot.CanOuvrePotTrue();
        ScreenLoader.ShowOverlay();
        ActionsPots.ActionPot(RetourAction);
    }

    /// <summary>
    /// A VIP takes the same two paths as the ordinary buttons, which MajEtats makes unavailable to
    /// them.
    /// </summary>
    private void ClickVIP()
    {
        if (!ModelJoueur.IsVIP)
        {
            // Queued before CloseFiche, so that the offer follows the closing of this sheet.
            OnClose.Add(GestionFichePots.ProposerLeVip);
            FichePromo_vip.SetCallAchatPots();
            CloseFiche();
        }
        else if (ModelPots.GetEtatPot() == EtatPot.OUVRABLE) OuvrirPotOuvrable();
        else AchatPot();
    }
}
