/*
 * Shows a VIP's state and lets the waiting gems be collected, while players with neither status
 * nor gems are sent to the offer instead. Remplir redraws everything from ModelJoueur and starts
 * both countdowns again. It runs anew when the subscription ends and after each server answer.
 * When the gems' countdown ends, DemanderLesGemmes asks the server whether some have arrived; the
 * button then collects them through CallRecupGems.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>A VIP's privileges, the time left, and the gems that wait.</summary>
public sealed class FicheVIP : Fiche<FicheVIP>
{
    private const int entreDeuxQuestions = 60;

    private readonly Label TxtTitrePrivi = Typo.Brun(taille: Theme.TexteBouton).SurUneLigne(Theme.LargeurContenu);
    private readonly Label txtPasDeBonus = Typo.Doux(Textes.PasDeBonus, Theme.TexteCorps).SurUneLigne(Theme.LargeurContenu);
    private readonly Tuile ParentTimerTempsRestant = new(Icones.Horloge, Textes.VipTempsRestant);
    private readonly Tuile parentTimerNextGems = new(Icones.Gemme, Textes.VipProchainesGemmes);
    private readonly Bouton bouton;
    /// <summary>
    /// Earliest time for another question. It starts at 0, so the first countdown follows
    /// VIPNextGems alone.
    /// </summary>
    private int prochaineQuestion;

    public FicheVIP()
    {
        string[] lignes = [Textes.VipPotsMoitiePrix, Textes.VipPotEtoileDouble, Textes.VipDonsGratuits, Textes.VipGemmesChaqueJour];
        var privileges = Cadres.CreuxCreme(Theme.LargeurContenu, 400);
        foreach (var (i, ligne) in lignes.Index())
        {
            // Four rows 90 apart, centred on the panel: 135, 45, -45 and -135. A fifth would need
            // another step, and a matching entry in SlotPromo_VIP.Images.
            var y = 135 - 90 * i;
            privileges.Avec(
                Icones.Creer(SlotPromo_VIP.Images[i], 72).CentreSur(Align.Left, 72, y),
                Typo.Brun(ligne, Theme.TexteNom).SurUneLigne(730).AGauche().A(Align.Left, 132, y));
        }

        bouton = new("", Teinte.Or, CallRecupGems, largeur: 640, Theme.HauteurGrandBouton) { Name = "recolter" };
        var delais = new Row(Theme.Ecart) { ParentTimerTempsRestant, parentTimerNextGems };
        Corps.Avec(FichePromo_vip.Couronne(), TxtTitrePrivi, privileges, delais, txtPasDeBonus, bouton);
    }

    /// <summary>
    /// A subscription that has ended with gems still waiting does not count as nothing: the player
    /// can come and collect them.
    /// </summary>
    private static bool SansRien => !ModelJoueur.IsVIP && ModelJoueur.NBGemsLivraisonVIP < 1;

    /// <summary>A player who has nothing to see here gets the offer.</summary>
    public static void AfficherFicheVIP()
    {
        if (SansRien) FichePromo_vip.AfficherFichepromoVIP();
        else Ouvrir();
    }

    protected override void Remplir()
    {
        var vip = ModelJoueur.IsVIP;
        Titre = vip ? Textes.TuEsVip : Textes.VipTermine;
        Cadre.Legende.En(vip ? Palette.Accent : Palette.TropCher);
        TxtTitrePrivi.Text = vip ? Textes.VipPrivileges : Textes.VipCeQueTuAvais;
        txtPasDeBonus.Active = SansRien;

        bouton.Texte = $"{Textes.VipRecolter} {Mots.Gemmes(ModelJoueur.NBGemsLivraisonVIP)}";
        bouton.Active = ModelJoueur.MustShowLivraisonVIP;
        bouton.Clic.vibre = ModelJoueur.NBGemsLivraisonVIP > 0;

        ParentTimerTempsRestant.Active = vip;
        // The wait for the next gems is hidden while there are some to collect.
        parentTimerNextGems.Active = vip && !bouton.Active;
        ParentTimerTempsRestant.Valeur.Decompter(ModelJoueur.VIPExpiration, fin: Remplir);
        // The later of the two dates counts. If VIPNextGems is 1000 and the question was asked at
        // 1005, the next comes at 1065, even if the answer left the date at 1000.
        parentTimerNextGems.Valeur.Decompter(Math.Max(ModelJoueur.VIPNextGems, prochaineQuestion), fin: DemanderLesGemmes);
    }

    protected override void Depart()
    {
        if (!ModelJoueur.IsVIP) HomeBoutiqueSprite.DoReinitPromos();
    }

    /// <summary>
    /// Tested again at the end, because the last gems may have been collected while the sheet was
    /// open.
    /// </summary>
    protected override void Disparition()
    {
        if (SansRien && ModelPaiements.magasin_fictif) FichePromo_vip.AfficherFichepromoVIP();
        HomeHeader.CheckHavetoVIP();
    }

    private void DemanderLesGemmes()
    {
        // Asking for gems that have been announced would collect them unseen.
        if (ModelJoueur.MustShowLivraisonVIP)
        {
            Remplir();
            return;
        }

        // Set before the request, since Repondu calls Remplir, which needs the new date for its
        // countdown.
        prochaineQuestion = ModelPrincipal.GetTimeStamp() + entreDeuxQuestions;
        ScreenLoader.ShowOverlay();
        ActionsBoutique.RefreshVIPStatus(Repondu);
    }

    private void CallRecupGems()
    {
        // Read before the request, so that the animation shows the amount announced on the button
        // even if the answer changes the count.
        var nbGemsToAdd = ModelJoueur.NBGemsLivraisonVIP;
        ScreenLoader.ShowOverlay();
        // Holds the header's gem counter until the animation adds the gems. If the request fails
        // or there is nothing to add, no animation runs and the counter is released below.
        HomeHeader.CanMajGems = false;
        ActionsBoutique.RecupererGemsVIP(ok =>
        {
            Repondu();
            if (ok && nbGemsToAdd > 0) HomeCombatSprite.LanceAnimgainGems(nbGemsToAdd, UpdateNb: true);
            else HomeHeader.CanMajGems = true;
        });
    }

    /// <summary>
    /// The overlay comes down even if the sheet was destroyed during the wait; otherwise it would
    /// stay over the game.
    /// </summary>
    private void Repondu()
    {
        ScreenLoader.HideOverlay();
        if (!IsDestroyed) Remplir();
    }
}
