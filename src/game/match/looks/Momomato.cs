using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Looks;

/// <summary>The comic words of the battlefield. Two never stand on top of each other.</summary>
public static class Momomato
{
    private const float ecart = 1.75f;
    private const float duree = 1;
    private static readonly string[] mots = ["smack", "boing", "ouille", "pow", "boum", "zit", "zit-jaune", "splat"];
    private static readonly List<(Vector2 Place, float Fin)> MesMomoma = [];

    public static void PopUnMomomaAtPos(Vector2 place, KindOfMomoma mot, Floor floor)
    {
        if (!Costumier.EstLa || !CheckDistanceOtherMomomatopees(place)) return;

        MesMomoma.Add((place, Time.Now + duree));
        Effets.Mot.Jouer(MapController.getParent(floor), place, VisualRandom.Between(0.9f, 1.1f), null, "effets/mot-" + mots[(int)mot]);
    }

    /// <summary>There is room for a word.</summary>
    public static bool CheckDistanceOtherMomomatopees(Vector2 place)
    {
        GestionMomomas();
        foreach (var (autre, _) in MesMomoma)
            if (Vector2.Distance(autre, place) < ecart) return false;
        return true;
    }

    /// <summary>Forgets those whose time is up, and those of another match, whose clock has started again.</summary>
    private static void GestionMomomas() => MesMomoma.RemoveAll(static mot => mot.Fin <= Time.Now || mot.Fin > Time.Now + duree);
}
