using Pellomar.Game.Audio;
using Pellomar.Game.Match.Session;

namespace Pellomar.Game.Match.Flow;

/// <summary>The pages that explain the game in the first lesson. While one is open, clock, fighters and gauges stand still.</summary>
public static class TutoPopUp
{
    public enum Page
    {
        Aucune,
        JouerTesCartes,
        TP,
        Defense,
        Nectar,
        Champi,
        Strategie,
    }

    private static Action? after;
    private static bool PopUpTPDone;

    public static Page Ouverte { get; private set; }

    /// <summary>No card may be taken.</summary>
    public static bool CantPlacer { get; set; }

    /// <summary>The player has been shown what nectar is for.</summary>
    public static bool TutoNectarDone { get; private set; }

    /// <summary>The player has read it, too.</summary>
    public static bool FiniNectar { get; private set; }

    /// <summary>The player knows what mushrooms are: the hand may point at them.</summary>
    public static bool CanHandChampis { get; set; }

    public static void sCallPopUpJouerTesCartes() => Ouvrir(Page.JouerTesCartes, () => GestionnaireStacks.CallMainTuto(1));

    /// <summary>A fighter comes to the end of its floor. Explained once, and never over another page.</summary>
    public static void sCallPopUpTP()
    {
        if (PopUpTPDone || Ouverte != Page.Aucune || MyrtilleBordure.open || TutoMyrtilleParlante.Replique is not null) return;

        PopUpTPDone = true;
        Ouvrir(Page.TP, PartieController.ApresLePassage);
    }

    public static void sCallPopUpDefense()
    {
        PartieController.IDLEIAS = false;
        Ouvrir(Page.Defense, PartieController.Defendre);
    }

    public static void sCallPopUpNectar()
    {
        TutoNectarDone = true;
        Ouvrir(Page.Nectar, null);
    }

    public static void sCallPopUpChampi()
    {
        PartieController.ShowChampisNow();
        Ouvrir(Page.Champi, PartieController.EssayerLesChampis);
    }

    public static void sCallPopUpStrat() => Ouvrir(Page.Strategie, () =>
    {
        GestionnaireStacks.CallMainTuto(2);
        PartieController.TempsRestant = 180;
    });

    /// <summary>The button of the open page.</summary>
    public static void Close()
    {
        if (Ouverte == Page.Aucune) return;

        Ouverte = Page.Aucune;
        Figer(false);
        PartieController.CantShowHandTutoNectar = false;
        FiniNectar = TutoNectarDone;
        var suite = after;
        after = null;
        suite?.Invoke();
    }

    internal static void Oublier()
    {
        Ouverte = Page.Aucune;
        after = null;
        PopUpTPDone = false;
        CantPlacer = false;
        TutoNectarDone = false;
        FiniNectar = false;
        CanHandChampis = false;
        Figer(false);
    }

    private static void Ouvrir(Page page, Action? suite)
    {
        if (PartieController.Instance is null || PartieController.Stop) return;

        Ouverte = page;
        after = suite;
        Figer(true);
        SoundManager.StopAllSounds();
        SoundManager.CallSound(_IDSon.OuverturePopUpPotNormal, 0.55f);
    }

    private static void Figer(bool fige)
    {
        PartieController.StopAIS = fige;
        MultiplayerEventManager_Local.Pause = fige;
    }
}
