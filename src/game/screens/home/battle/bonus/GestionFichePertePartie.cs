/*
 * Offers three purchases after a match and turns each server answer into an animation on the home
 * or a refreshed sheet. MajFiche fills the sheet from the pending-reward and pot models. Each
 * button, and leaving, puts up the loading overlay and sends one request, whose callback takes the
 * overlay down and stops there if the sheet is destroyed. The wands' button and leaving share
 * Validate and Retour. Buying the pot alone does not settle the wands, so a decline follows its
 * opening.
 */
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Battle;

/// <summary>
/// After a match: gems triple the wands that were won or save those that would be lost, open the growing pot, or do both for less.
/// Closing it declines. Until the server has had an answer, the home opens it again.
/// </summary>
public sealed class GestionFichePertePartie : Sheet<GestionFichePertePartie>
{
    private const float boxWidth = 436;

    private readonly Image light = Frames.Rays(400), queen = Icons.Create("", 290);
    private readonly Label text = TextPresets.Brown(size: Theme.NameText).Within(540, 240).At(Align.Right, -20);
    private readonly Label wandCount = TextPresets.White(size: Theme.PlayText).At(Align.Center, 80, 100);
    private readonly Image pot = Icons.Create("", 250).At(Align.Center, 0, 92);
    private readonly Element potBox;
    private readonly PriceButton bonus, open, jackpot;
    /// <summary>
    /// Kept so that Populate can stop a countdown still running; otherwise the older one would
    /// unlock Body too early for the new prices.
    /// </summary>
    private Routine? earlyClickBlock;

    /// <summary>The match's wands beyond the player's maximum. Kept here: the answer clears the reward before they fly.</summary>
    private int excessWands;

    public GestionFichePertePartie()
    {
        bonus = new(ClickOnOui, boxWidth - 56, Theme.BigButtonHeight) { Name = "bonus" };
        open = new(ClickonOpenPot, boxWidth - 56, Theme.BigButtonHeight) { Name = "open", ActionText = Texts.OpenNow };
        jackpot = new(ClickonJACKPOT, Theme.ContentWidth, Theme.BigButtonHeight) { Name = "jackpot" };
        var sale = TextPlate.Red(Texts.Sale).CenteredOn(Align.TopRight, -90, -10);
        sale.Rotation = -6;
        jackpot.Add(sale);

        var wand = Icons.Create(Icons.Wand, 190).At(Align.Center, -80, 96).Float();
        potBox = CreateBox(open, pot);
        Body.With(
            Arrange.Zone(Theme.ContentWidth, 300).With(new Element("queen").At(Align.Left, 170).With(light, queen), text),
            new Row(24).With(CreateBox(bonus, wand, wandCount), potBox),
            jackpot);
    }

    protected override Action? BlockerAction => null;

    /// <summary>
    /// Only these two states let the pot be sold; in any other, MajFiche hides the pot's box and
    /// the jackpot together.
    /// </summary>
    private static bool IsPotGrowing => ModelPots.GetEtatPot() is EtatPot.UPGRADABLE or EtatPot.EN_COURS;

    public static void AfficherFichePertePartie() => Open(static sheet => sheet.MajFiche());

    protected override void Populate()
    {
        // Set before the routine starts, so that the prices are locked from the first moment. Only
        // the end of BlockEarlyClicks unlocks them.
        Body.IgnoresPointer = true;
        earlyClickBlock?.Stop();
        earlyClickBlock = Run(BlockEarlyClicks());
    }

    /// <summary>
    /// Leaving counts as an answer, so a decline is sent first and the sheet closes without waiting
    /// for the reply. If it is destroyed by then, Retour only takes the overlay away.
    /// </summary>
    protected override void Leave()
    {
        Validate(isPurchase: false);
        Close();
    }

    private static Image CreateBox(Button button, params Element[] content) => Frames.CreamWell(boxWidth, 440)
        .With(Frames.Halo(330).At(Align.Center, 0, 80)).With(content).With(button.At(Align.Bottom, 0, 26));

    /// <summary>
    /// A price equal to the player's gems still counts as affordable: with 50 gems, 50 passes and
    /// 51 does not. The callbacks handle an answer of too few gems all the same.
    /// </summary>
    private static void SetPrice(PriceButton button, int gems) =>
        button.Show(TextPresets.Number(gems), Icons.Gem, affordable: gems <= ModelJoueur.gem);

    /// <summary>Sells nothing at first: its prices lie where Play was, and a finger may still tap there.</summary>
    private IEnumerator<Wait> BlockEarlyClicks()
    {
        const float atLeast = 1.3f, afterClick = 0.5f;
        for (var remaining = atLeast; remaining > 0; remaining -= Time.Delta)
        {
            // A finger that is down keeps at least 0.5 seconds on the clock. Lifted at 1.2
            // seconds, when only 0.1 would be left, it moves the unlocking to about 1.7; lifted at
            // 0.3 it changes nothing, as 1.0 is left anyway.
            if (Input.IsDown) remaining = Math.Max(remaining, afterClick);
            yield return Wait.Frame;
        }

        Body.IgnoresPointer = false;
    }

    /// <summary>
    /// Reads the models afresh on each call, so it serves both the opening of the sheet and the
    /// return to it after a refusal.
    /// </summary>
    private void MajFiche()
    {
        // Read once, so that the words of the offer and the boxes on show agree about the pot.
        var withPot = IsPotGrowing;
        var offer = PostMatchOffer.GetCurrent(withPot);
        excessWands = ModelRecompenseEnAttente.magic_point_gaspillage;
        Title = offer.Title;
        text.Text = offer.Text;
        queen.Source = offer.IsVictory ? "emotes/blue-pompom" : "emotes/blue-cry";
        light.Tint = offer.IsVictory ? Palette.Gold : Palette.Frost;
        wandCount.Text = TextPresets.Number(offer.Wands);
        bonus.ActionText = offer.BonusCaption;
        SetPrice(bonus, ModelRecompenseEnAttente.validation__cout_gem);

        potBox.Active = jackpot.Active = withPot;
        // Without a pot its picture and both prices keep their old values, which is harmless while
        // their elements are inactive.
        if (!withPot) return;

        pot.Source = HelperImagesPots.GetSpriteImagePot(ModelPots.pot_magique_type);
        jackpot.ActionText = offer.JackpotCaption;
        SetPrice(open, ModelPots.GetCoutGemOuverturePot());
        SetPrice(jackpot, ModelPots.GetCoutGemValidationBonusEtOuverturePot());
    }

    private void ClickOnOui() => Validate(isPurchase: true);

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

    /// <summary>
    /// One request serves for buying and for declining, and the reply to either comes to Retour.
    /// </summary>
    private void Validate(bool isPurchase)
    {
        ScreenLoader.ShowOverlay();
        ActionsMenu.ValiderBonusCombat(isPurchase, Retour);
    }

    private void Retour(ResultatValidationCombat resultat)
    {
        // Comes before the test for a destroyed sheet, because the overlay does not go away with
        // the sheet and would stay over the game.
        ScreenLoader.HideOverlay();
        if (IsDestroyed) return;

        switch (resultat)
        {
            case ResultatValidationCombat.OK:
                ShowWands();
                Close();
                break;
            case ResultatValidationCombat.ERREUR:
                // An error here resets the game, whereas the two pot callbacks refresh the sheet
                // and let the player choose again.
                ComportementErreurs.ResetGameFromError("ResultatValidationCombat hérreur", ListeErreurs.UNDEFINED);
                break;
            case ResultatValidationCombat.PAS_ASSEZ_GEM:
                GoToGems();
                break;
        }
    }

    private void ShowWands()
    {
        // Reads the totals held by ActionsMenu, so it belongs after a successful answer. A gain of
        // zero or less only refreshes the home, and a loss is played separately from either case.
        if (ActionsMenu.validerBonusCombat_GainBaguetteTotal is > 0 and var won)
        {
            HomeCombatPot.sMajPot();
            HomeCombatPot.DoLanceBaguettes(won, delai: false, excessWands);
        }
        else HomeCombatPot.sMajPottout();

        if (ActionsMenu.validerBonusCombat_PerteBaguette > 0) HomeCombatPot.CallAnimBaguettesPerdues();
    }

    // After a refusal the sheet stays open. If the pot is gone it is offered no more: the same click would now order a new one.
    private void RetourAchat(ResultatActionPot resultat)
    {
        ScreenLoader.HideOverlay();
        if (IsDestroyed) return;

        // Both results lead to the opening. The wands are still undecided here, hence a completion
        // that differs from the jackpot's.
        if (resultat is ResultatActionPot.ok or ResultatActionPot.ouvre) OpenPot(CompleteOuverturePotSansBaguettes);
        else if (resultat == ResultatActionPot.pas_assez_de_gem) GoToGems();
        else ShowRefusal();
    }

    private void RetourJackpot(ResultatValidationCombat resultat)
    {
        ScreenLoader.HideOverlay();
        if (IsDestroyed) return;

        if (resultat == ResultatValidationCombat.OK) OpenPot(CompleteOuverturePot);
        else if (resultat == ResultatValidationCombat.PAS_ASSEZ_GEM) GoToGems();
        else ShowRefusal();
    }

    private void ShowRefusal()
    {
        MajFiche();
        HomeCombatPot.sMajPottout();
    }

    private static void OpenPot(Action afterwards)
    {
        // The scene hides itself at the end, as no other pot follows in a chain.
        MenuViewSprite.AnimeOuverturePot.Prepare(autoHide: true);
        HomeCombatSprite.ActionPotTerminee_OuvrePot(afterwards);
    }

    private void CompleteOuverturePotSansBaguettes()
    {
        HomeCombatPot.sMajPottout();
        // Settles the match after the pot was bought alone; Retour then shows the wands and closes
        // the sheet.
        Validate(isPurchase: false);
    }

    /// <summary>
    /// The jackpot's request has already settled the wands, so this sends nothing more. The sheet
    /// closes even when no wands were won.
    /// </summary>
    private void CompleteOuverturePot()
    {
        Close();
        if (ActionsMenu.validerBonusCombat_GainBaguetteTotal <= 0) return;

        HomeCombatPot.sMajPottout();
        HomeCombatPot.DoLanceBaguettes(ActionsMenu.validerBonusCombat_GainBaguetteTotal, delai: false, excessWands);
    }

    private void GoToGems()
    {
        HomeBoutiqueSprite.FonceAuxGemmes();
        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Boutique);
        // Calls Close and not Leave, so no decline is sent: the match stays unanswered while the
        // player is at the shop.
        Close();
    }
}
