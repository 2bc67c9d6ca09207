/*
 * Lays out the wizard's bench and keeps its look in step with ModelPots. The static methods are
 * the way in for other screens and do nothing when there is no bench. MajPot is the ordinary
 * refresh: it updates the picture, then the look for the current state, then the wand count,
 * unless CantMajFond holds it back. Clicks go to the server, and the reply compares with lastetat
 * to choose an effect. OnEnable repairs what a page change interrupted and starts MajTimer, which
 * polls twice a second so that time alone can make the pot ready.
 */
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Battle;

/// <summary>The wizard's bench under the Play button: the magic pot is planted, sped up and collected here.</summary>
public sealed partial class HomeCombatPot : Component
{
    public const string FingerId = "homePot";

    private const float width = Theme.PageWidth, height = 324, middle = -42, side = 306;
    private const string spFondVert = "battle/bench-green", spFondJaune = "battle/bench-gold";

    private readonly Element parentGlobal = Arrange.Zone(width, height);
    private readonly Image spFond = new Image(spFondVert, "magic-pot").OfSize(width, height);
    private readonly IdleFighter Abricot = new(FruitNom.Abrico, size: 1.08f, facesLeft: false) { IgnoresPointer = true };
    private readonly PotTimer timer = new();
    private readonly DisplayedPot fondPot = new(240);
    private readonly Particles fxpotMonte = RewardParticles.Create(RewardParticles.Vapor(Palette.AppleGreen, 3) with { Area = new(2.2f, 0.5f) });
    private readonly PriceButton boutonPot;
    private readonly FXParentScale pulse;

    /// <summary>The state before the last action: it chooses the effect.</summary>
    private EtatPot lastetat;

    /// <summary>The look is locked: the models may already hold the next pot while this one is still being shown.</summary>
    private bool CantMajFond;

    /// <summary>Wands have been spent, and the server has not yet agreed.</summary>
    private bool CantBeJaune;

    /// <summary>
    /// Both keep the pot's picture from changing, the first during an opening and the second until
    /// the planting spark lands. Only a forced AfficherPotFX passes them.
    /// </summary>
    private bool CantForOuvrePot, CantChangerPot;

    public HomeCombatPot()
    {
        boutonPot = new(ClickBouton, 344, 92) { Name = "pot-action" };
        pulse = new() { WhoIScale = Abricot };
        spFond.WhenClicked(FondBouton).Get<BoutonSpriteTuned>()!.Amplitude = 0;
        Abricot.Position = new(-378, -124);
        timer.Position = new(middle, 22);
        Wands.Position = new(middle, -88);
        boutonPot.Position = new(side, -88);
        fxpotMonte.PlaysWhenActivated = true;
        fondPot.With(fxpotMonte, fxsPouf, fxsPoufGems).X = side;
        parentGlobal.With(spFond, Abricot, timer, fondPot, boutonPot, Wands).Add(pulse);
        new Element("pot-row") { parentGlobal }.Add(this);
    }

    public static HomeCombatPot? instance => HomeCombatSprite.instance?.LePot;

    /// <summary>The purchase sheet was opened because wands were missing: where they come from is told when it closes.</summary>
    public static bool HasToShowInfobulle { get; set; }

    public WandCounter Wands { get; } = new();

    /// <summary>
    /// Compares the real balance, not magic_point_affichage, which the counter displays. Having
    /// exactly the price is enough.
    /// </summary>
    private static bool HasEnoughWands => ModelJoueur.magic_point >= ModelPots.cout_next_clic;

    public static void sMajPot()
    {
        // Applies the look without asking CantMajFond, and leaves the pot's picture as it is.
        if (instance is { } pot) pot.After(0.85f, pot.SetEtat);
    }

    public static void sMajPottout()
    {
        // Force passes CantMajFond only: UpdatePot still calls AfficherPotFX without force, so the
        // two picture locks hold.
        instance?.UpdatePot(force: true);
        instance?.SetEtat();
        instance?.Wands.MajPoints();
    }

    public static void ForceMajSiBonEtat()
    {
        // Here the picture locks are passed as well, but only for a pot that is ready.
        if (ModelPots.GetEtatPot() == EtatPot.OUVRABLE) instance?.AfficherPotFX(force: true);
    }

    public static void DoShowInfobulleIfNeeded()
    {
        if (HasToShowInfobulle) CallInfoBulleBaguettes();
        // Cleared whether or not the tooltip was shown, so one missing-wands visit explains itself
        // once.
        HasToShowInfobulle = false;
    }

    public static void CallInfoBulleBaguettes() => instance?.Wands.Explain(duration: 3);

    /// <summary>The wands of a match fly into the counter.</summary>
    /// <inheritdoc cref="WandCounter.LanceBaguettes"/>
    public static void DoLanceBaguettes(int nb, bool delai, int excess = 0)
    {
        instance?.Wands.LanceBaguettes(nb, delai, excess);
        instance?.After(2, AskForReview);
    }

    public static void CallAnimBaguettesPerdues() => instance?.Wands.DoAnimBaguettesPerdues();

    public void InitPot()
    {
        // Gives lastetat a starting value, without which the first accepted action could not pick
        // the right effect.
        lastetat = ModelPots.GetEtatPot();
        MajPot();
    }

    public void UpdatePot(bool force)
    {
        if (CantMajFond && !force) return;

        AfficherPotFX(force: false);
        parentGlobal.Active = !ModelPots.MustHidePot();
    }

    protected override void OnEnable()
    {
        // Changing the page may have cut an animation short: show the state that it was leading to.
        if (Wands.Resume() || CantChangerPot)
        {
            // Has to be lowered before the update, which would otherwise keep the old picture.
            CantChangerPot = false;
            sMajPottout();
        }

        // A run-down cut short leaves the timer refusing new values; this lets it accept them
        // again.
        timer.Resume();

        // Wands are spent on other pages too.
        Wands.MajPoints();
        ColorButton(ModelPots.GetEtatPot());
        Run(MajTimer());
        if (ModelJoueur.pot_recolte <= 1 && ModelPots.PotEnAttente()) ShowFinger();
    }

    protected override void OnUpdate()
    {
        const float period = 0.375f, beat = 0.175f, swelling = 0.03f;

        // A triangle wave: 0 at the start of each period, 1 at 0.175 s, back to 0 at 0.35 s, then
        // flat until 0.375 s. The peak gives a scale of 1.03. Outside OUVRABLE the scale is
        // written as 1, which also ends a beat cut short.
        var pulse = Math.Max(0, 1 - Math.Abs(Time.Now % period / beat - 1));
        parentGlobal.Scale = new(ModelPots.GetEtatPot() == EtatPot.OUVRABLE ? 1 + swelling * pulse : 1);
    }

    /// <summary>At a pot that grows it points from above: below it are the price and the bottom bar.</summary>
    private void ShowFinger()
    {
        var ready = ModelPots.GetEtatPot() == EtatPot.OUVRABLE;
        GestionDoigtTuto.AfficherDoigtTuto(FingerId, parentGlobal, new(side + 40, ready ? 0 : 120), fromAbove: !ready);
    }

    private static void AskForReview()
    {
        // The rating is asked for only if no notification request was shown, so the player never
        // gets both from one call.
        if (!ComportementNotifsMobile.AfficheDemandeNotif() && ComportementsPlateforme.AffichePopupRating())
            FichePromo.DestroyInstance();
    }

    private void MajPot()
    {
        if (CantMajFond) return;

        UpdatePot(force: false);
        SetEtat();
        Wands.MajPoints();
    }

    private void AfficherPotFX(bool force)
    {
        if (!force && (CantChangerPot || CantForOuvrePot)) return;

        // Without a current pot the next one is shown, marked as such.
        if (ModelPots.pot_magique_type > TypePot.NONE) fondPot.Show(ModelPots.pot_magique_type);
        else fondPot.Show(ModelPots.pot_magique_type_next, isNext: true);
    }

    private void SetEtat() => ApplyLook(ModelPots.GetEtatPot());

    private void ApplyLook(EtatPot state)
    {
        var ready = state == EtatPot.OUVRABLE;
        // This only ever sets the lock. Once a planted pot's look is applied, MajPot does nothing
        // until a server reply or the end of the gem spell lowers the flag.
        CantMajFond |= state != EtatPot.COMMANDABLE;
        spFond.Source = ready ? spFondJaune : spFondVert;
        timer.ApplyLook(state);
        fondPot.Y = ready ? 22 : 72;
        fondPot.Scale = new(ready ? 1.25f : 1);
        fxpotMonte.Active = state is EtatPot.UPGRADABLE or EtatPot.EN_COURS;

        // A ready pot has no button: a click on the bench collects it. MajTimer also reads this as
        // the sign that the ready look is in place.
        boutonPot.Active = !ready;
        boutonPot.Click.vibre = state == EtatPot.COMMANDABLE && HasEnoughWands;
        boutonPot.ActionText = state == EtatPot.COMMANDABLE ? Texts.Plant : Texts.SpeedUp;
        // In EN_COURS a fixed text replaces the price in wands.
        if (state == EtatPot.EN_COURS) boutonPot.Text = Texts.OpenSooner;
        else boutonPot.Show(TextPresets.Number(ModelPots.cout_next_clic), Icons.Wand, HasEnoughWands);
        ColorButton(state);
    }

    /// <summary>
    /// EN_COURS is green whatever the wands. In the other states gold needs enough wands and no
    /// spending still awaiting its answer.
    /// </summary>
    private void ColorButton(EtatPot state) =>
        boutonPot.Color = state == EtatPot.EN_COURS ? ButtonColor.Green : HasEnoughWands && !CantBeJaune ? ButtonColor.Gold : ButtonColor.Grey;

    private IEnumerator<Wait> MajTimer()
    {
        while (true)
        {
            var state = ModelPots.GetEtatPot();
            // Applying the ready look hides the button, so this branch runs once and not at every
            // poll.
            if (state == EtatPot.OUVRABLE && boutonPot.Active) ApplyLook(state);
            else if (state is EtatPot.UPGRADABLE or EtatPot.EN_COURS) timer.Show(ModelPots.GetTempsRestantOuverture());
            yield return Wait.For(0.5f);
        }
    }
}
