using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

// An upgrade is celebrated while the server is asked. The player may leave once both have ended, in either order.
public sealed partial class FicheInfosFruit
{
    private const float patience = 2, accelere = 10;

    private SceneDUpgrade? scene;
    private bool _UpgradeClientOK, _UpgradeServerOK, IsOkToClose, attendLeServeur;

    /// <summary>The game starts again: a celebration closes the sheet at its next step.</summary>
    public static void CancelUpgrade() => Existante?.scene?.Annulee = true;

    public void UpgradeServerOK()
    {
        _UpgradeServerOK = true;
        DoUpgradeComplete();
    }

    /// <summary>A dialogue over the sheet needs the gate that the sheet holds.</summary>
    internal void CederLaMain(bool oui)
    {
        if (oui) MyClickRaycaster.Debloquer(this);
        else if (ouverte) MyClickRaycaster.Bloquer(this);
    }

    private void UpgradeCarte()
    {
        // Taken now: the live record changes before the celebration or in the middle of it.
        var avant = carteActu.Clone();
        GestionDoigtTuto.MasquerDoigtTuto(doigt);
        CloseInfoBulles();
        if (Page is not null) CanStartUpgrade(Page.Ameliorer(avant.id, avant.isChampi()));
        else if (avant.isChampi()) HomeDeckSprite.UpgradeCarteChampi(avant.id, CanStartUpgrade);
        else HomeDeckSprite.UpgradeCarteFruit(avant.id, CanStartUpgrade);

        void CanStartUpgrade(bool oui)
        {
            if (oui) StartUpgrade(avant);
        }
    }

    private void StartUpgrade(ModelFruitJoueur avant)
    {
        _UpgradeClientOK = _UpgradeServerOK = false;
        Add(scene = new SceneDUpgrade(avant, popup.Gains, Toucher).FillParent());
        scene.Jouer(depuis: popup.Carte, fin: Upgrade_Fin, abandon: FermerInfos);
        popup.Carte.Active = false;
        popup.IsOutOfReach = true;
        popup.FadeAllTo(0, 0.1f);
    }

    private void Toucher()
    {
        if (IsOkToClose) RetourApresUpgrade();
        else if (scene!.Upgradencour) Time.Scale = accelere;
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
            minuterie.After(patience, ShowOverlayLoading);
            return;
        }

        NePlusAttendre();
        HomeDeckSprite.OnAnimeUpgradeComplete();
        IsOkToClose = true;
    }

    private void ShowOverlayLoading()
    {
        attendLeServeur = true;
        ScreenLoader.ShowOverlay();
    }

    private void NePlusAttendre()
    {
        minuterie.Cancel(ShowOverlayLoading);
        if (attendLeServeur) ScreenLoader.HideOverlay();
        attendLeServeur = false;
    }

    private void RetourApresUpgrade()
    {
        ouverte = IsOkToClose = false;
        minuterie.After(0.9f, FermerInfos);
        if (Page is not null) Page.LancerGainXpUpgrade(FromUpgradeCarte.LastXPUpgrade, scene!.Carte);
        else HomeDeckSprite.LanceFXGainXP(scene!.Carte);
        scene.Quitter();
    }

    /// <summary>Whatever an upgrade has begun is undone, wherever it stood.</summary>
    private void ResetAfterupgrade()
    {
        NePlusAttendre();
        minuterie.CancelAll();
        scene?.DestroyNow();
        scene = null;
        Time.Scale = 1;
        _UpgradeClientOK = _UpgradeServerOK = IsOkToClose = false;
        CloseInfoBulles();
        this.KillTweens();
        popup.KillTweens();
        popup.Look.Alpha = 1;
        popup.IsOutOfReach = false;
    }
}
