/*
 * Shows how the pending season ended and leads to its reward. Populate starts the Reveal routine,
 * which counts the cups down, shows the pot or a line of advice, and brings the button last. With
 * a pot, the button runs OpenPotsSaison, which closes the sheet and hands itself to the opening
 * scene as the callback; the call that finds no pot left clears the season. Without one, the
 * button runs Leave, which closes the sheet and clears the season itself.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

using Season = Pellomar.Game.Models.ModelRecompenseChampionatEnAttente;

namespace Pellomar.Game.Home.Battle;

/// <summary>A season's end: the cups run down to where the next one begins, and the pot of the tier that was reached is opened.</summary>
public sealed class FicheResultatSaison : Sheet<FicheResultatSaison>
{
    private const int countdownFrames = 70;
    private const float closingDelay = 0.1375f;

    private readonly Label TxtNbCoupes = TextPresets.White(size: 110).OnOneLine(380).At(Align.Center, 90);
    private readonly Label TxtAmelioretoi = TextPresets.Brown(size: Theme.NameText).Within(760, 300);
    private readonly Image badge = Icons.Create("", 220).At(Align.Center, 150, -70);
    private readonly Element RecompenseFondPot = new("pot"), buttonHolder = new("rewards-button");
    private readonly Button boutonRecolter;
    /// <summary>
    /// Kept so that Populate can stop a reveal that is still running; two at once would write
    /// different cups into the same label.
    /// </summary>
    private Routine? reveal;

    public FicheResultatSaison() : base(Texts.SeasonEnd)
    {
        boutonRecolter = new("", ButtonColor.Gold, LanceRecolte, 560, Theme.BigButtonHeight);
        RecompenseFondPot.With(
            Frames.Rays(440, Palette.Gold), Icons.Create(HelperImagesPots.GetSpriteImagePot(TypePot.CHAMPION_POT), 380), badge);
        Body.With(
            TextPresets.Soft(Texts.YourCups, Theme.NameText),
            Arrange.Zone(Theme.ContentWidth, 160).With(Icons.Create(Icons.Cup, 160).At(Align.Center, -180), TxtNbCoupes),
            TextPresets.Soft(Texts.YourReward, Theme.NameText),
            Frames.CreamWell(Theme.ContentWidth, 450).With(RecompenseFondPot, TxtAmelioretoi),
            Arrange.Zone(Theme.ContentWidth, Theme.BigButtonHeight).With(buttonHolder.With(boutonRecolter)));
    }

    protected override Action? BlockerAction => null;

    public static void AfficherFicheResultatSaison() => Open();

    /// <param name="reac">It closes for the pot's opening, which takes the input itself.</param>
    public static void CloseFiche(bool reac)
    {
        // Does nothing when no sheet is open, so callers need not ask first.
        if (instance is { opened: true } sheet) sheet.After(closingDelay, () => sheet.Close(desactiveRaycast: !reac));
    }

    /// <summary>
    /// Opens the season's pot. Called again when that opening has ended: no pot is left then, and the season is forgotten.
    /// </summary>
    public static void OpenPotsSaison()
    {
        var scene = MenuViewSprite.AnimeOuverturePot;
        if (Season.GetPotRecompense())
        {
            scene.Prepare(autoHide: false);
            scene.StartAnime(OpenPotsSaison);
            CloseFiche(reac: true);
        }
        else
        {
            scene.HideAnime();
            Season.RecompenseOK();
        }
    }

    protected override void Leave()
    {
        CloseFiche(reac: false);

        // Seen, and nothing to collect: it is not to come back after every match and at every start.
        if (Season.palier_pot == 0) Season.RecompenseOK();
    }

    protected override void Populate()
    {
        var withPot = Season.palier_pot > 0;
        boutonRecolter.Text = withPot ? Texts.SeasonCollect : Texts.SeasonContinue;
        if (withPot) badge.Source = ChampionshipTiers.GetBadge(Season.palier_pot);
        reveal?.Stop();
        reveal = Run(Reveal(withPot));
    }

    private void LanceRecolte()
    {
        // Leave would not do for a season with a pot: it clears only one whose palier_pot is 0, so
        // the pot would stay pending.
        if (Season.palier_pot > 0) OpenPotsSaison();
        else Leave();
    }

    private static void ShowUp(Element item, float duration, Ease ease)
    {
        item.FadeAllTo(1, duration);
        item.ScaleTo(1, duration, ease);
    }

    private IEnumerator<Wait> Reveal(bool withPot)
    {
        var cups = Season.coupes_avant;
        TxtAmelioretoi.Text = "";
        TxtNbCoupes.Text = TextPresets.Number(cups);
        foreach (var hidden in (Element[])[TxtNbCoupes, RecompenseFondPot, buttonHolder])
        {
            // Tweens left from an earlier reveal go first, or they would pull the item away from
            // the zero scale and alpha it has to start from.
            hidden.KillTweens();
            hidden.Scale = Vector2.Zero;
            hidden.Look.Alpha = 0;
        }

        SoundManager.CallSound(_IDSon.AreneUp);
        yield return Wait.For(1.05f);

        ShowUp(TxtNbCoupes, 0.25f, Ease.OutBackBy(1.5f));
        yield return Wait.For(0.35f);

        // Whole cups per frame, at least 1 so that the count ends: 4700 down to 4000 goes by 10 in
        // 70 frames, 4030 down to 4000 by 1 in 30. The Math.Max in the loop stops it exactly on
        // the target, and a player who has lost no cups skips the loop.
        var step = Math.Max(1, (cups - ModelJoueur.coupe) / countdownFrames);
        while (cups > ModelJoueur.coupe)
        {
            cups = Math.Max(cups - step, ModelJoueur.coupe);
            TxtNbCoupes.Text = TextPresets.Number(cups);
            yield return Wait.Frame;
        }

        if (withPot)
        {
            yield return Wait.For(0.25f);

            ShowUp(RecompenseFondPot, 0.3f, Ease.OutBack);
        }
        else TxtAmelioretoi.Text = Texts.SeasonHigher;
        // The pot takes 0.3 s to appear, so it gets a longer pause than the plain text before the
        // button follows.
        yield return Wait.For(withPot ? 1 : 0.5f);

        ShowUp(buttonHolder, 0.3f, Ease.OutBack);
    }
}
