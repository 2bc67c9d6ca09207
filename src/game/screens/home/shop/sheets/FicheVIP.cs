/*
 * Shows the VIP sheet from the state of ModelJoueur; Populate redraws it when the subscription's
 * countdown ends and after each server answer. The server is reached in two ways: the button
 * collects the waiting gems through RecupererGemsVIP, and the end of the gems' countdown calls
 * RefreshVIPStatus. Both put up the overlay first and end in OnAnswered, which takes it down.
 * nextRequest spaces out the automatic requests.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>A VIP's privileges, the time left, and the gems that wait.</summary>
public sealed class FicheVIP : Sheet<FicheVIP>
{
    private const int requestInterval = 60;

    private readonly Label TxtTitrePrivi = TextPresets.Brown(size: Theme.ButtonText).OnOneLine(Theme.ContentWidth);
    private readonly Label txtPasDeBonus = TextPresets.Soft(Texts.NoBonus, Theme.BodyText).OnOneLine(Theme.ContentWidth);
    private readonly Tile ParentTimerTempsRestant = new(Icons.Clock, Texts.VipTimeLeft);
    private readonly Tile parentTimerNextGems = new(Icons.Gem, Texts.VipNextGems);
    private readonly Button button;
    private int nextRequest;

    public FicheVIP()
    {
        string[] lines = [Texts.VipHalfPricePots, Texts.VipDoubleStarPot, Texts.VipFreeGifts, Texts.VipDailyGems];
        var privileges = Frames.CreamWell(Theme.ContentWidth, 400);
        foreach (var (i, line) in lines.Index())
        {
            // The four rows sit at 135, 45, -45 and -135, evenly about the middle of the well.
            // SlotPromo_VIP.Images is read by the same index, so its order must match the lines.
            var y = 135 - 90 * i;
            privileges.With(
                Icons.Create(SlotPromo_VIP.Images[i], 72).CenteredOn(Align.Left, 72, y),
                TextPresets.Brown(line, Theme.NameText).OnOneLine(730).AlignedLeft().At(Align.Left, 132, y));
        }

        button = new("", ButtonColor.Gold, CallRecupGems, width: 640, Theme.BigButtonHeight) { Name = "collect" };
        var timers = new Row(Theme.Gap) { ParentTimerTempsRestant, parentTimerNextGems };
        Body.With(FichePromo_vip.CreateCrown(), TxtTitrePrivi, privileges, timers, txtPasDeBonus, button);
    }

    /// <summary>
    /// A former VIP with gems still waiting does have something to see, and so gets this sheet.
    /// </summary>
    private static bool HasNothing => !ModelJoueur.IsVIP && ModelJoueur.NBGemsLivraisonVIP < 1;

    /// <summary>A player who has nothing to see here gets the offer.</summary>
    public static void AfficherFicheVIP()
    {
        if (HasNothing) FichePromo_vip.AfficherFichepromoVIP();
        else Open();
    }

    protected override void Populate()
    {
        var vip = ModelJoueur.IsVIP;
        Title = vip ? Texts.YouAreVip : Texts.VipEnded;
        Frame.Caption.In(vip ? Palette.Accent : Palette.TooExpensive);
        TxtTitrePrivi.Text = vip ? Texts.VipPrivileges : Texts.VipWhatYouHad;
        txtPasDeBonus.Active = HasNothing;

        button.Text = $"{Texts.VipCollect} {Wording.Gems(ModelJoueur.NBGemsLivraisonVIP)}";
        button.Active = ModelJoueur.MustShowLivraisonVIP;
        button.Click.vibre = ModelJoueur.NBGemsLivraisonVIP > 0;

        ParentTimerTempsRestant.Active = vip;
        // The countdown to the next gems gives way to the button once there are gems to collect.
        parentTimerNextGems.Active = vip && !button.Active;
        ParentTimerTempsRestant.Value.CountDown(ModelJoueur.VIPExpiration, onEnd: Populate);
        // The later time wins. If VIPNextGems is 990 and a request went out at 1000, nextRequest
        // is 1060 and the countdown runs to 1060; without it, a past time would set off request
        // after request.
        parentTimerNextGems.Value.CountDown(Math.Max(ModelJoueur.VIPNextGems, nextRequest), onEnd: RequestGems);
    }

    protected override void OnClosing()
    {
        if (!ModelJoueur.IsVIP) HomeBoutiqueSprite.DoReinitPromos();
    }

    protected override void OnHidden()
    {
        // Reached, for example, when a former VIP has just collected the last gems: the offer
        // follows, provided that the store can sell it.
        if (HasNothing && ModelPaiements.HasPlayMoneyStore) FichePromo_vip.AfficherFichepromoVIP();
        HomeHeader.CheckHavetoVIP();
    }

    private void RequestGems()
    {
        // Asking for gems that have been announced would collect them unseen.
        if (ModelJoueur.MustShowLivraisonVIP)
        {
            Populate();
            return;
        }

        // Set before the request, so that the Populate that follows the answer already counts from
        // it.
        nextRequest = ModelPrincipal.GetTimeStamp() + requestInterval;
        ScreenLoader.ShowOverlay();
        ActionsBoutique.RefreshVIPStatus(OnAnswered);
    }

    private void CallRecupGems()
    {
        // Read before the request, because the answer may change the number in the model while the
        // animation needs the amount collected.
        var gems = ModelJoueur.NBGemsLivraisonVIP;
        ScreenLoader.ShowOverlay();
        HomeHeader.CanMajGems = false;
        ActionsBoutique.RecupererGemsVIP(ok =>
        {
            OnAnswered();
            // CanMajGems is restored here only when no animation starts, after a refusal or with
            // no gems.
            if (ok && gems > 0) HomeCombatSprite.LanceAnimgainGems(gems, UpdateNb: true);
            else HomeHeader.CanMajGems = true;
        });
    }

    private void OnAnswered()
    {
        ScreenLoader.HideOverlay();
        // The sheet may have been destroyed during the request; the overlay has to go in either
        // case.
        if (!IsDestroyed) Populate();
    }
}
