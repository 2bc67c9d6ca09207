using Pellomar.Game.Fight;

namespace Pellomar.Game.Looks;

/// <summary>The comic words of the battlefield. Two never stand on top of each other.</summary>
public static class Momomato
{
    private const float gap = 1.75f;
    private const float duration = 1;
    private static readonly string[] words = ["smack", "boing", "ouch", "pow", "boom", "zit", "zit-yellow", "splat"];
    private static readonly List<(Vector2 Place, float End)> MesMomoma = [];

    public static void PopUnMomomaAtPos(Vector2 place, KindOfMomoma word, Floor floor)
    {
        if (!ViewFactory.IsEnabled || !CheckDistanceOtherMomomatopees(place)) return;

        MesMomoma.Add((place, Time.Now + duration));
        Effects.Word.Play(MapController.getParent(floor), place, VisualRandom.Between(0.9f, 1.1f), null, "effects/word-" + words[(int)word]);
    }

    /// <summary>There is room for a word.</summary>
    public static bool CheckDistanceOtherMomomatopees(Vector2 place)
    {
        GestionMomomas();
        foreach (var (other, _) in MesMomoma)
            if (Vector2.Distance(other, place) < gap) return false;
        return true;
    }

    /// <summary>Forgets those whose time is up, and those of another match, whose clock has started again.</summary>
    private static void GestionMomomas() => MesMomoma.RemoveAll(static word => word.End <= Time.Now || word.End > Time.Now + duration);
}
