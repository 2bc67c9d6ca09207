namespace Pellomar.Game;

/// <summary>
/// Level and arena changes that the home screen still has to show. The value "before" is the one shown last: it stays
/// while an animation waits, and an unknown one animates nothing.
/// </summary>
public static partial class ModelJoueur
{
    public static bool MustShowAnimePassageNiveau { get; private set; }
    public static int AnimePassageNiveauAvant { get; private set; }
    public static bool MustShowAnimePassageArene { get; private set; }
    public static int AnimePassageAreneAvant { get; private set; }
    public static bool ForceAreneUp { get; private set; }

    public static bool HasAreneUp => AnimePassageAreneAvant < arene_championnat || ForceAreneUp;

    public static void SetAreneChampionnat(int are)
    {
        RetenirArene();
        _arene_championnat = are;
        MustShowAnimePassageArene = AChange(AnimePassageAreneAvant, arene_championnat);
    }

    public static void SetNiveau(int niv)
    {
        RetenirNiveau();
        _niveau = niv;
        MustShowAnimePassageNiveau = AChange(AnimePassageNiveauAvant, niveau);
        HomeHeader.BloqueBarreXPUpgrade(MustShowAnimePassageNiveau ? AnimePassageNiveauAvant : 0);
    }

    public static void SetPassageArene(int avant, int apres)
    {
        _arene_championnat = avant;
        SetAreneChampionnat(apres);
    }

    /// <summary>Plays the way up to arena <paramref name="nb"/> at once, whatever the cups say.</summary>
    public static void CallPassageArene(int nb)
    {
        MustShowAnimePassageArene = true;
        AnimePassageAreneAvant = nb - 1;
        _arene_championnat = nb;
        ForceAreneUp = true;
        HomeCombatSprite.stCallDefile();
    }

    public static void AnimePassageNiveauOK() => (MustShowAnimePassageNiveau, AnimePassageNiveauAvant) = (false, 0);

    public static void AnimePassageAreneOK() => (MustShowAnimePassageArene, AnimePassageAreneAvant, ForceAreneUp) = (false, 0, false);

    private static void RetenirArene()
    {
        if (!MustShowAnimePassageArene) AnimePassageAreneAvant = _arene_championnat;
    }

    private static void RetenirNiveau()
    {
        if (!MustShowAnimePassageNiveau) AnimePassageNiveauAvant = _niveau;
    }

    private static bool AChange(int avant, int apres) => avant >= 0 && avant != apres;
}
