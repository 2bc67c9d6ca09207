namespace Pellomar.Game.Models;

/// <summary>
/// Level and arena changes that the home screen still has to show. The value "before" is the one shown last: it stays
/// while an animation waits, and an unknown one animates nothing.
/// </summary>
public static partial class ModelJoueur
{
    /// <summary>The level at which the experience bar must stay until its level-up is shown; 0: it is free.</summary>
    public static event Action<int>? LevelHeld;

    /// <summary>The road of the arenas must play its way up now.</summary>
    public static event Action? ArenaUpRequested;

    public static bool MustShowAnimePassageNiveau { get; private set; }
    public static int AnimePassageNiveauAvant { get; private set; }
    public static bool MustShowAnimePassageArene { get; private set; }
    public static int AnimePassageAreneAvant { get; private set; }
    public static bool ForceAreneUp { get; private set; }

    public static bool HasAreneUp => AnimePassageAreneAvant < arene_championnat || ForceAreneUp;

    public static void SetAreneChampionnat(int arena)
    {
        RememberArena();
        _arene_championnat = arena;
        MustShowAnimePassageArene = HasChanged(AnimePassageAreneAvant, arene_championnat);
    }

    public static void SetNiveau(int niv)
    {
        RememberLevel();
        _niveau = niv;
        MustShowAnimePassageNiveau = HasChanged(AnimePassageNiveauAvant, niveau);
        LevelHeld?.Invoke(MustShowAnimePassageNiveau ? AnimePassageNiveauAvant : 0);
    }

    public static void SetPassageArene(int before, int after)
    {
        _arene_championnat = before;
        SetAreneChampionnat(after);
    }

    /// <summary>Plays the way up to arena <paramref name="nb"/> at once, whatever the cups say.</summary>
    public static void CallPassageArene(int nb)
    {
        MustShowAnimePassageArene = true;
        AnimePassageAreneAvant = nb - 1;
        _arene_championnat = nb;
        ForceAreneUp = true;
        ArenaUpRequested?.Invoke();
    }

    public static void AnimePassageNiveauOK()
    {
        MustShowAnimePassageNiveau = false;
        AnimePassageNiveauAvant = 0;
    }

    public static void AnimePassageAreneOK()
    {
        MustShowAnimePassageArene = false;
        AnimePassageAreneAvant = 0;
        ForceAreneUp = false;
    }

    private static void RememberArena()
    {
        if (!MustShowAnimePassageArene) AnimePassageAreneAvant = _arene_championnat;
    }

    private static void RememberLevel()
    {
        if (!MustShowAnimePassageNiveau) AnimePassageNiveauAvant = _niveau;
    }

    private static bool HasChanged(int before, int after) => before >= 0 && before != after;
}
