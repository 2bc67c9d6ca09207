using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

// An upgrade is celebrated while the server is asked. The player may leave once both have ended, in either order.
public sealed partial class FicheInfosFruit
{
    private const float overlayDelay = 2, fastTimeScale = 10;

    private UpgradeScene? scene;
    private bool _UpgradeClientOK, _UpgradeServerOK, IsOkToClose, isAwaitingServer;

    /// <summary>The game starts again: a celebration closes the sheet at its next step.</summary>
    public static void CancelUpgrade() => Existing?.scene?.IsCancelled = true;

    public void UpgradeServerOK()
    {
        _UpgradeServerOK = true;
        DoUpgradeComplete();
    }

    /// <summary>Lets clicks through to a dialogue over the sheet, which otherwise blocks them.</summary>
    internal void SetBehindDialog(bool yes)
    {
        if (yes) MyClickRaycaster.Unblock(this);
        else if (isOpen) MyClickRaycaster.Block(this);
    }

    private void UpgradeCarte()
    {
        // Taken now: the live record changes before the celebration or in the middle of it.
        var before = carteActu.Clone();
        GestionDoigtTuto.MasquerDoigtTuto(fingerId);
        CloseInfoBulles();
        if (Page is not null) CanStartUpgrade(Page.Upgrade(before.id, before.isChampi()));
        else if (before.isChampi()) HomeDeckSprite.UpgradeCarteChampi(before.id, CanStartUpgrade);
        else HomeDeckSprite.UpgradeCarteFruit(before.id, CanStartUpgrade);

        void CanStartUpgrade(bool yes)
        {
            if (yes) StartUpgrade(before);
        }
    }

    private void StartUpgrade(ModelFruitJoueur before)
    {
        _UpgradeClientOK = _UpgradeServerOK = false;
        Add(scene = new UpgradeScene(before, popup.Gains, Touch).FillParent());
        scene.Play(from: popup.Card, onEnd: Upgrade_Fin, onCancelled: FermerInfos);
        popup.Card.Active = false;
        popup.IgnoresPointer = true;
        popup.FadeAllTo(0, 0.1f);
    }

    private void Touch()
    {
        if (IsOkToClose) RetourApresUpgrade();
        else if (scene!.Upgradencour) Time.Scale = fastTimeScale;
    }

    private void Upgrade_Fin()
    {
        _UpgradeClientOK = true;
        DoUpgradeComplete();
    }

    private void DoUpgradeComplete()
    {
        if (!_UpgradeClientOK) return;
        if (!_UpgradeServerOK)
        {
            After(overlayDelay, ShowOverlayLoading);
            return;
        }

        StopWaiting();
        HomeDeckSprite.OnAnimeUpgradeComplete();
        IsOkToClose = true;
    }

    private void ShowOverlayLoading()
    {
        isAwaitingServer = true;
        ScreenLoader.ShowOverlay();
    }

    private void StopWaiting()
    {
        Cancel(ShowOverlayLoading);
        if (isAwaitingServer) ScreenLoader.HideOverlay();
        isAwaitingServer = false;
    }

    private void RetourApresUpgrade()
    {
        isOpen = IsOkToClose = false;
        After(0.9f, FermerInfos);
        if (Page is not null) Page.LancerGainXpUpgrade(FromUpgradeCarte.LastXPUpgrade, scene!.Card);
        else HomeDeckSprite.LanceFXGainXP(scene!.Card);
        scene.Leave();
    }

    /// <summary>Whatever an upgrade has begun is undone, wherever it stood.</summary>
    private void ResetAfterupgrade()
    {
        StopWaiting();
        CancelAll();
        scene?.DestroyNow();
        scene = null;
        Time.Scale = 1;
        _UpgradeClientOK = _UpgradeServerOK = IsOkToClose = false;
        CloseInfoBulles();
        this.KillTweens();
        popup.KillTweens();
        popup.Look.Alpha = 1;
        popup.IgnoresPointer = false;
    }
}
