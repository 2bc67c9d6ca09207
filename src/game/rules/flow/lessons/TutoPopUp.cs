using Pellomar.Game.Audio;
using Pellomar.Game.Session;
using Pellomar.Game.Util;

namespace Pellomar.Game.Flow;

/// <summary>The pages that explain the game in the first lesson. While one is open, clock, fighters and gauges stand still.</summary>
public static class TutoPopUp
{
    public enum Page
    {
        None,
        PlayYourCards,
        TP,
        Defense,
        Nectar,
        Mushrooms,
        Strategy,
    }

    private static Action? after;
    private static bool PopUpTPDone;

    public static Page OpenPage { get; private set; }

    /// <summary>No card may be taken.</summary>
    public static bool CantPlacer { get; set; }

    /// <summary>The player has been shown what nectar is for.</summary>
    public static bool TutoNectarDone { get; private set; }

    /// <summary>The player has closed the page about nectar.</summary>
    public static bool FiniNectar { get; private set; }

    /// <summary>The player knows what mushrooms are: the hand may point at them.</summary>
    public static bool CanHandChampis { get; set; }

    public static void sCallPopUpJouerTesCartes() => Open(Page.PlayYourCards, () => GestionnaireStacks.CallMainTuto(1));

    /// <summary>Explains the change of floor when a fighter first comes to the end of one; never over another page.</summary>
    public static void sCallPopUpTP()
    {
        if (PopUpTPDone || OpenPage != Page.None || MyrtilleBordure.open || TutoMyrtilleParlante.Speech is not null) return;

        PopUpTPDone = true;
        Open(Page.TP, PartieController.ExplainFloorChange);
    }

    public static void sCallPopUpDefense()
    {
        PartieController.IDLEIAS = false;
        Open(Page.Defense, PartieController.Defend);
    }

    public static void sCallPopUpNectar()
    {
        TutoNectarDone = true;
        Open(Page.Nectar, null);
    }

    public static void sCallPopUpChampi()
    {
        PartieController.ShowChampisNow();
        Open(Page.Mushrooms, PartieController.TryMushrooms);
    }

    public static void sCallPopUpStrat() => Open(Page.Strategy, () =>
    {
        GestionnaireStacks.CallMainTuto(2);
        PartieController.TempsRestant = 180;
    });

    /// <summary>Closes the open page, at a touch of its button, and goes on with the lesson.</summary>
    public static void Close()
    {
        if (OpenPage == Page.None) return;

        OpenPage = Page.None;
        Freeze(false);
        PartieController.CantShowHandTutoNectar = false;
        FiniNectar = TutoNectarDone;
        Completion.Take(ref after)?.Invoke();
    }

    internal static void Forget()
    {
        OpenPage = Page.None;
        after = null;
        PopUpTPDone = false;
        CantPlacer = false;
        TutoNectarDone = false;
        FiniNectar = false;
        CanHandChampis = false;
        Freeze(false);
    }

    private static void Open(Page page, Action? next)
    {
        if (PartieController.Instance is null || PartieController.Stop) return;

        OpenPage = page;
        after = next;
        Freeze(true);
        SoundManager.StopAllSounds();
        SoundManager.CallSound(_IDSon.OuverturePopUpPotNormal, 0.55f);
    }

    private static void Freeze(bool isFrozen)
    {
        PartieController.StopAIS = isFrozen;
        MultiplayerEventManager_Local.Pause = isFrozen;
    }
}
