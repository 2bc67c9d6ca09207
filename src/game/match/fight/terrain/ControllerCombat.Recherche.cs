using Pellomar.Game.Match.Units;

namespace Pellomar.Game.Match.Fight;

// Who is on the field, and which shots are on their way.
public sealed partial class ControllerCombat
{
    private static readonly Dictionary<int, Abs_Projectile> mesproj = [];

    /// <summary>Among the enemies of a side.</summary>
    public static Abs_IA? getBySyncID(int id, bool player)
    {
        foreach (var ia in Units(!player))
            if (ia.syncid == id) return ia;

        return null;
    }

    public static Abs_IA? getBySyncID(int id) => getBySyncID(id, true) ?? getBySyncID(id, false);

    /// <summary>That enemy of the side is still on that floor.</summary>
    public static bool HasThisKey(int key, bool Side, Floor _f) =>
        getBySyncID(key, Side) is { } ia and not Fruit_Cactus && ia.FloorFruit == _f;

    /// <summary>With a place of the lane, only enemies that have not passed it count.</summary>
    public static bool HasEnnemyOnHisFloor(bool isleft, Floor _floor, bool justeAuSol, float posx = -1)
    {
        foreach (var ia in Units(!isleft))
        {
            if (ia.IsTower || ia.isCrapauted || ia is Fruit_Cactus || ia.FloorFruit != _floor || (justeAuSol && ia.isaerien)) continue;
            if (posx <= -1 || ia.GetDistanceXInverse >= posx - 0.5f) return true;
        }

        return false;
    }

    /// <summary>How far the foremost fighter of a side has come; -100 when it has none.</summary>
    public static float getPosPlusAvance(bool quelPlayer, Floor _floor, bool justeAuSol = false)
    {
        var avance = -100f;
        foreach (var ia in Units(quelPlayer))
            if (ia.FloorFruit == _floor && !ia.isHealer && !ia.IsTower && !ia.CantBeHealed && !(justeAuSol && ia.isaerien))
                avance = Math.Max(avance, ia.DistanceParcourueX);

        return avance;
    }

    public static bool HasTank(bool isleft) =>
        Units(isleft).Exists(static ia => ia.WhatAmI == AI_brain.type_Unite.Tank && ia.viesync > 0);

    /// <summary>A fighter is no longer on the field; <paramref name="key"/> is its temporary number.</summary>
    public static void RetraitModelfruit(int key)
    {
        Retirer(UnitsJ1);
        Retirer(UnitsJ2);

        void Retirer(List<Abs_IA> units)
        {
            for (var i = units.Count - 1; i >= 0; i--)
                if (units[i].GetIDTemporaire == key) units.RemoveAt(i);
        }
    }

    /// <summary>False when the number is taken: the first shot keeps it.</summary>
    public static bool AjouterProjectile(int id, Abs_Projectile projectile) => mesproj.TryAdd(id, projectile);

    /// <summary>A hit names the shot it comes from: the shot bursts now.</summary>
    public static void impactwithid(int id)
    {
        if (mesproj.Remove(id, out var projectile) && !projectile.IsDestroyed) projectile.Impact();
    }

    public static void RemoveImpactAtID(int id) => mesproj.Remove(id);
}
