using Pellomar.Game.Home.Shop;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

// What is shown to a player who comes back from a match.
public sealed partial class HomeCombatSprite
{
    private const int lessonWins = 2;

    private float timeLancement;
    private bool Dofxdone;

    /// <summary>A newcomer is led to the second arena once, after the first upgrade; until then they see the first.</summary>
    private bool DoneFeujageArene, DoNotshowarene2, CantChangeForArene1;

    private bool isShowingRoad;
    private Routine? proposition;

    private static bool HasBonusToValidate => ModelRecompenseEnAttente.status == RecompenseStatus.A_VALIDER;

    private static bool AreGainsFlying => MenuViewSprite.ParentFxDroplets.Children.Count + MenuViewSprite.ParentFxCoupes.Children.Count > 0;

    /// <summary>Leads the player along the road to the new arena.</summary>
    public static void stCallDefile() => instance?.doCallDefile();

    private static void GotoHome()
    {
        MenuViewSprite.AfficheUnePage(Battle);
        ModelJoueur.CallPassageArene(2);
    }

    private static bool OfferPromotion()
    {
        if (ModelPaiements.AffichePopupPromo() is not ({ } offer, var pack, var index)) return false;

        SharedObjects.LastPopupPromo = ModelPrincipal.GetTimeStamp();
        FichePromo.AfficherFichePromo(offer, pack, index);
        return true;
    }

    private void DoFXRecompense()
    {
        if (!active || !started) return;

        if (Dofxdone) OnNextVisit();
        else OnFirstVisit();

        // The wands of a reward that has no bonus to decide count from now on.
        LePot.Wands.MajPoints();
    }

    /// <summary>One thing only is shown: the first of these that applies.</summary>
    private void OnFirstVisit()
    {
        DoNotshowarene2 = ModelJoueur.xp > 0;
        Dofxdone = true;
        timeLancement = Time.Now;

        if (ModelRecompenseChampionatEnAttente.status)
        {
            FicheResultatSaison.AfficherFicheResultatSaison();

            // This sheet tells what became of the cups: the road need not show it again after the next match.
            ModelJoueur.AnimePassageAreneOK();

            // A season may end during a match: its bonus is still to be offered.
            ModelRecompenseEnAttente.RecompenseOK();
        }
        else if (ModelJoueur.nom_edite == 0 && ModelJoueur.partie_gagne <= lessonWins && ModelJoueur.xp <= 0)
        {
            SetFondTableauEtNum(last: true, forcelvl1: true);
            CantChangeForArene1 = true;
            ParentJaugeCompletion.Active = false;

            // The counter leaves out the wands of a pending reward, and the player is about to spend those of the lesson.
            ModelRecompenseEnAttente.RecompenseOK();
        }
        else if (ModelJoueur.MustShowAnimePassageArene)
        {
            SetFondTableauEtNum(last: true, forcelvl1: false);
            ParentJaugeCompletion.Active = false;
            doCallDefile();
            ModelRecompenseEnAttente.RecompenseOK();
            FichePromo.DestroyInstance();
        }
        else if (HasBonusToValidate) GestionFichePertePartie.AfficherFichePertePartie();
        else if (OfferPromotion()) ModelRecompenseEnAttente.RecompenseOK();
        else if (ModelRecompenseEnAttente.status == RecompenseStatus.A_LIVRER) DeliverReward();
    }

    private void OnNextVisit()
    {
        var isPastLessons = ModelJoueur.partie_gagne == lessonWins && ModelJoueur.xp > 0 && ModelJoueur.nom_edite == 0;
        if (isPastLessons && !DoneFeujageArene && !DoNotshowarene2)
        {
            After(0.25f, GotoHome);
            DoneFeujageArene = true;
            ScreenLoader.ShowOverlayTransparent();
            MenuViewSprite.StopScroll();
            MenuViewSprite.AfficheUnePage(Battle);
        }

        // The road and the promotion open that sheet themselves, when they close.
        if (HasBonusToValidate && !isShowingRoad && Abs_Fiche.NbPopUps == 0) GestionFichePertePartie.AfficherFichePertePartie();
    }

    private void DeliverReward()
    {
        var flowers = ModelRecompenseEnAttente.droplets;
        var cups = ModelRecompenseEnAttente.coupe;
        HomeHeader.SetFleurs(ModelJoueur.droplets - flowers);
        if (cups > 0) HomeHeader.SetCoupes(ModelJoueur.coupe - cups);

        // The header keeps the old totals until the gains have flown in: their animation lifts this.
        if (flowers > 0) HomeHeader.CanMajFleurs = false;
        if (cups > 0) HomeHeader.CanMajCoupes = false;

        After(0.65f, () =>
        {
            LanceAnimgainDroplets(flowers, UpdateNb: true);
            LanceAnimgainCoupes(cups, UpdateNb: true);

            // A player who has gone to another page gets the sheet there, or at the next visit here.
            if (active && HasBonusToValidate) proposition = Run(OfferBonus());
        });
        ModelRecompenseEnAttente.RecompenseOK();
    }

    /// <summary>
    /// Offers the match's bonus once all that the match has brought is in the header, and nothing else lies over the page.
    /// </summary>
    private IEnumerator<Wait> OfferBonus()
    {
        yield return Wait.Until(
            () => active && !AreGainsFlying && !HomeCombat_Chat.IsOpen && MyClickRaycaster.IsOpen && Abs_Fiche.NbPopUps == 0);

        if (HasBonusToValidate) GestionFichePertePartie.AfficherFichePertePartie();
    }

    private void doCallDefile()
    {
        StopRoutines();
        Run(CallCallDefile());
    }

    private IEnumerator<Wait> CallCallDefile()
    {
        var up = ModelJoueur.HasAreneUp;
        isShowingRoad = true;
        yield return Wait.For(0.1f);

        Defile.CallDefile(direk: true);
        yield return Wait.For(up ? 5.5f : 3);

        ScreenLoader.HideOverlayTransparent();
        isShowingRoad = CantChangeForArene1 = false;
        SetFondTableauEtNum(last: false, forcelvl1: false);
        MyClickRaycaster.EnabledHomeCombat = true;
    }
}
