/*
 * Runs the sheet that follows a match, from its layout to the server's replies. MajFiche fills it
 * from the waiting reward and the state of the pot. Each button raises an overlay, sends its
 * request and ends in a reply handler that lowers the overlay first. Taking and declining the
 * wands are the same request, told apart by a flag; the pot alone and the jackpot have requests of
 * their own. Whichever purchase lacks gems, the player is led to the shop.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Battle;

/// <summary>
/// After a match: gems triple the wands that were won or save those that would be lost, open the growing pot, or do both for less.
/// Closing it declines. Until the server has had an answer, the home opens it again.
/// </summary>
public sealed class GestionFichePertePartie : Fiche<GestionFichePertePartie>
{
    private const float largeurDuCarton = 436;

    private readonly Image lumiere = Cadres.Rayons(400), reine = Icones.Creer("", 290);
    private readonly Label texte = Typo.Brun(taille: Theme.TexteNom).Dans(540, 240).A(Align.Right, -20);
    private readonly Label nbBaguettes = Typo.Blanc(taille: Theme.TexteJouer).A(Align.Center, 80, 100);
    private readonly Image pot = Icones.Creer("", 250).A(Align.Center, 0, 92);
    private readonly Element cartonDuPot;
    private readonly BoutonDePrix bonus, ouvrir, jackpot;
    private Routine? calmWait;

    /// <summary>The match's wands that found no room. Kept here: the answer clears the reward before they fly.</summary>
    private int gaspillage;

    public GestionFichePertePartie()
    {
        bonus = new(ClickOnOui, largeurDuCarton - 56, Theme.HauteurGrandBouton) { Name = "bonus" };
        ouvrir = new(ClickonOpenPot, largeurDuCarton - 56, Theme.HauteurGrandBouton) { Name = "ouvrir", Objet = Textes.OuvrirMaintenant };
        jackpot = new(ClickonJACKPOT, Theme.LargeurContenu, Theme.HauteurGrandBouton) { Name = "jackpot" };
        var soldes = Etiquette.Rouge(Textes.Soldes).CentreSur(Align.TopRight, -90, -10);
        soldes.Rotation = -6;
        jackpot.Add(soldes);

        var baguette = Icones.Creer(Icones.Baguette, 190).A(Align.Center, -80, 96).Flotter();
        cartonDuPot = Carton(ouvrir, pot);
        Corps.Avec(
            Disposition.Zone(Theme.LargeurContenu, 300).Avec(new Element("reine").A(Align.Left, 170).Avec(lumiere, reine), texte),
            new Row(24).Avec(Carton(bonus, baguette, nbBaguettes), cartonDuPot),
            jackpot);
    }

    /// <summary>
    /// The blocker gets no action, so a stray tap on it does not decline the offer.
    /// </summary>
    protected override Action? ActionDuBloqueur => null;

    /// <summary>
    /// Only in these two states is there a pot to sell; in any other, its card and the jackpot are
    /// hidden.
    /// </summary>
    private static bool PotEnCours => ModelPots.GetEtatPot() is EtatPot.UPGRADABLE or EtatPot.EN_COURS;

    public static void AfficherFichePertePartie() => Ouvrir(static fiche => fiche.MajFiche());

    protected override void Remplir()
    {
        Corps.IsOutOfReach = true;
        // A wait left over from an earlier filling would end sooner and unlock the buttons too
        // early.
        calmWait?.Stop();
        calmWait = Run(AttendreLeCalme());
    }

    protected override void Quitter()
    {
        // Declining must reach the server too, or the offer would come back. The sheet closes
        // without waiting for the reply.
        Valider(achat: false);
        Fermer();
    }

    private static Image Carton(Bouton bouton, params Element[] contenu) => Cadres.CreuxCreme(largeurDuCarton, 440)
        .Avec(Cadres.Halo(330).A(Align.Center, 0, 80)).Avec(contenu).Avec(bouton.A(Align.Bottom, 0, 26));

    /// <summary>
    /// A price equal to the player's gems still counts as affordable.
    /// </summary>
    private static void Chiffrer(BoutonDePrix bouton, int gemmes) =>
        bouton.Montrer(Typo.Nombre(gemmes), Icones.Gemme, abordable: gemmes <= ModelJoueur.gem);

    /// <summary>Sells nothing at first: its prices lie where Play was, and a finger may still tap there.</summary>
    private IEnumerator<Wait> AttendreLeCalme()
    {
        const float auMoins = 1.3f, apresUnClic = 0.5f;
        // Lasts at least 1.3. A press when 0.2 is left raises the rest to 0.5, while a press at
        // 1.0 changes nothing, so the buttons unlock no sooner than 0.5 after the last press.
        for (var reste = auMoins; reste > 0; reste -= Time.Delta)
        {
            if (Input.IsDown) reste = Math.Max(reste, apresUnClic);
            yield return Wait.Frame;
        }

        Corps.IsOutOfReach = false;
    }

    private void MajFiche()
    {
        // Read once, so that the words, the visible cards and the prices all rest on the same
        // state of the pot.
        var avecPot = PotEnCours;
        var offre = OffreDApresMatch.Actuelle(avecPot);
        gaspillage = ModelRecompenseEnAttente.magic_point_gaspillage;
        Titre = offre.Titre;
        texte.Text = offre.Texte;
        reine.Source = offre.Victoire ? "emotes/bleue-pompom" : "emotes/bleue-pleure";
        lumiere.Tint = offre.Victoire ? Palette.Or : Palette.Gel;
        nbBaguettes.Text = Typo.Nombre(offre.Baguettes);
        bonus.Objet = offre.Bonus;
        Chiffrer(bonus, ModelRecompenseEnAttente.validation__cout_gem);

        cartonDuPot.Active = jackpot.Active = avecPot;
        // What follows only fills the pot's card and the jackpot, both hidden without a pot.
        if (!avecPot) return;

        pot.Source = HelperImagesPots.GetSpriteImagePot(ModelPots.pot_magique_type);
        jackpot.Objet = offre.Tout;
        Chiffrer(ouvrir, ModelPots.GetCoutGemOuverturePot());
        Chiffrer(jackpot, ModelPots.GetCoutGemValidationBonusEtOuverturePot());
    }

    private void ClickOnOui() => Valider(achat: true);

    private void ClickonOpenPot()
    {
        ScreenLoader.ShowOverlay();
        ActionsPots.ActionPot(RetourAchat, UseGems: true);
    }

    private void ClickonJACKPOT()
    {
        ScreenLoader.ShowOverlay();
        ActionsMenu.ValiderBonusCombatEtOuverture(RetourJackpot);
    }

    private void Valider(bool achat)
    {
        ScreenLoader.ShowOverlay();
        ActionsMenu.ValiderBonusCombat(achat, Retour);
    }

    private void Retour(ResultatValidationCombat resultat)
    {
        // Comes before the test on IsDestroyed: the reply may arrive after the sheet has closed,
        // and the overlay would then stay up.
        ScreenLoader.HideOverlay();
        if (IsDestroyed) return;

        switch (resultat)
        {
            case ResultatValidationCombat.OK:
                MontrerLesBaguettes();
                Fermer();
                break;
            case ResultatValidationCombat.ERREUR:
                ComportementErreurs.ResetGameFromError("ResultatValidationCombat hérreur", ListeErreurs.UNDEFINED);
                break;
            case ResultatValidationCombat.PAS_ASSEZ_GEM:
                AllerAuxGemmes();
                break;
        }
    }

    private void MontrerLesBaguettes()
    {
        // Matches only a gain above zero and names it. With a gain, sMajPot runs before the wands
        // fly; without one, sMajPottout does the refresh.
        if (ActionsMenu.validerBonusCombat_GainBaguetteTotal is > 0 and var gagnees)
        {
            HomeCombatPot.sMajPot();
            HomeCombatPot.DoLanceBaguettes(gagnees, delai: false, gaspillage);
        }
        else HomeCombatPot.sMajPottout();

        // Tested apart from the gain, since a loss has its own animation.
        if (ActionsMenu.validerBonusCombat_PerteBaguette > 0) HomeCombatPot.CallAnimBaguettesPerdues();
    }

    // After a refusal the sheet stays open. If the pot is gone it is offered no more: the same click would now order a new one.
    private void RetourAchat(ResultatActionPot resultat)
    {
        ScreenLoader.HideOverlay();
        if (IsDestroyed) return;

        // Both ok and ouvre lead to the opening. The wands are still undecided at this point,
        // hence the callback that settles them afterwards.
        if (resultat is ResultatActionPot.ok or ResultatActionPot.ouvre) OuvrirLePot(CompleteOuverturePotSansBaguettes);
        else if (resultat == ResultatActionPot.pas_assez_de_gem) AllerAuxGemmes();
        else SuivreLeRefus();
    }

    private void RetourJackpot(ResultatValidationCombat resultat)
    {
        ScreenLoader.HideOverlay();
        if (IsDestroyed) return;

        if (resultat == ResultatValidationCombat.OK) OuvrirLePot(CompleteOuverturePot);
        else if (resultat == ResultatValidationCombat.PAS_ASSEZ_GEM) AllerAuxGemmes();
        else SuivreLeRefus();
    }

    private void SuivreLeRefus()
    {
        // Reads pot and prices again, as they may no longer be what the refused click was based
        // on.
        MajFiche();
        HomeCombatPot.sMajPottout();
    }

    /// <summary>
    /// Prepares the animation, then starts the opening; ensuite holds what is left to do once the
    /// pot has been opened.
    /// </summary>
    private static void OuvrirLePot(Action ensuite)
    {
        MenuViewSprite.AnimeOuverturePot.Prepare(autoHide: true);
        HomeCombatSprite.ActionPotTerminee_OuvrePot(ensuite);
    }

    private void CompleteOuverturePotSansBaguettes()
    {
        HomeCombatPot.sMajPottout();
        // The pot is paid for, but the match's reward still awaits an answer. This declines the
        // wands, and the OK reply closes the sheet through Retour.
        Valider(achat: false);
    }

    private void CompleteOuverturePot()
    {
        // No Valider here: the jackpot's request has already settled wands and pot together, so
        // the sheet can close at once.
        Fermer();
        if (ActionsMenu.validerBonusCombat_GainBaguetteTotal <= 0) return;

        HomeCombatPot.sMajPottout();
        HomeCombatPot.DoLanceBaguettes(ActionsMenu.validerBonusCombat_GainBaguetteTotal, delai: false, gaspillage);
    }

    private void AllerAuxGemmes()
    {
        // If the shop page is not found, only the jump to the gems is skipped. No answer goes to
        // the server on this path, so the offer remains open.
        MenuViewSprite.Page<IPageBoutique>()?.FonceAuxGemmes();
        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Boutique);
        Fermer();
    }
}
