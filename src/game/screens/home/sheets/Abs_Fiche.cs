using Pellomar.Game.Audio;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home;

/// <summary>
/// What all sheets share while any is open: their count, the blocker and the veil behind them, the locked bar, and a short pause of
/// all clicks. A new sheet derives from <see cref="Sheet{T}"/>.
/// </summary>
public abstract partial class Abs_Fiche : Component
{
    private const float clickPause = 0.3f;

    private static readonly CustomEvent EraseAll = new();

    private Routine? pause;

    public static int NbPopUps { get; private set; }

    /// <summary>The sheet of that name has stepped aside for others: it comes back when the last of them closes.</summary>
    public static bool InClassement { get; set; }

    /// <inheritdoc cref="InClassement"/>
    public static bool InMessagerie { get; set; }

    /// <inheritdoc cref="InClassement"/>
    public static bool InPotos { get; set; }

    /// <summary>Run once, in their order, halfway through the closing. A sheet opened here keeps the veil up.</summary>
    public List<Action> OnClose { get; private set; } = [];

    /// <summary>Opening and closing do not pause the clicks: that is the caller's affair.</summary>
    public bool NoReactive { get; set; }

    /// <summary>Forgets every open sheet and what was to follow it. The sheets themselves stay where they are.</summary>
    public static void CloseAndEraseAllFiches()
    {
        _ReDo();
        EraseAll.Invoke();
    }

    public static void CloseAndEraseAllNoOverlayStop() => NbPopUps = 0;

    public static void ReinitStatics() => EraseAll.RemoveAllListeners();

    public static void _ReDo()
    {
        NbPopUps = 0;
        InClassement = InMessagerie = InPotos = false;
        Try(MyClickRaycaster.DesignorePadding);
        Try(PopUpManager.DisableBloqueur);
        Try(PopUpManager.DisableOverlay);
        Try(static () => HomeNavigation.CantCLickonItem = HomeClanSprite.BloqueControlsForDuel);
    }

    public void CloseAndEraseAll()
    {
        _ReDo();
        DesactiveRaycasterFor();
        ForgetFollowUps();
    }

    protected void OpenPopUp()
    {
        NbPopUps++;
        MyClickRaycaster.IgnorePadding = true;
        SoundManager.CallSound(_IDSon.OuverturePopUp, 0.65f);
        EraseAll.AddListener(ForgetFollowUps);
        PopUpManager.EnableBloqueur();
        PopUpManager.EnableOverlay();
        HomeNavigation.CantCLickonItem = true;
        DesactiveRaycasterFor();
    }

    protected void ClosePopUp(bool desactiveRaycast)
    {
        NbPopUps--;

        // Taken first: an action may open this sheet again, and chain something to its next closing.
        var next = OnClose;
        ForgetFollowUps();
        foreach (var action in next) action();
        if (NbPopUps > 0) return;

        if (InClassement) GestionFicheClassement.AfficherFicheClassement(reinit: true);
        else if (InMessagerie) GestionFicheJoueur.ShowMyProfile();
        else if (InPotos) GestionFicheAmis.AfficherFichePotos();
        else
        {
            _ReDo();
            if (desactiveRaycast) DesactiveRaycasterFor();
        }
    }

    /// <summary>Pauses all clicks for a moment. Those that somebody else blocks stay blocked afterwards.</summary>
    protected void DesactiveRaycasterFor()
    {
        pause?.Stop();
        if (!NoReactive) pause = Run(Pause());
    }

    private static void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Log.Error($"[Abs_Fiche] {error}");
        }
    }

    private void ForgetFollowUps()
    {
        OnClose = [];
        IsAside = false;
    }

    private IEnumerator<Wait> Pause()
    {
        MyClickRaycaster.Block(this);
        try
        {
            yield return Wait.For(clickPause);
        }
        finally
        {
            MyClickRaycaster.Unblock(this);
        }
    }
}
