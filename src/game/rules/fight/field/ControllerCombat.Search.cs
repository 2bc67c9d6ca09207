using Pellomar.Game.Units;

namespace Pellomar.Game.Fight;

// Who is on the field, and which shots are on their way.
public sealed partial class ControllerCombat
{
    private static readonly Dictionary<int, Abs_Projectile> mesproj = [];

    /// <summary>The fighter with this number among the enemies of a side; null when there is none.</summary>
    public static Abs_IA? getBySyncID(int id, bool player)
    {
        foreach (var unit in Units(!player))
            if (unit.syncid == id) return unit;

        return null;
    }

    public static Abs_IA? getBySyncID(int id) => getBySyncID(id, true) ?? getBySyncID(id, false);

    /// <summary>That enemy of the side is still on that floor.</summary>
    public static bool HasThisKey(int key, bool Side, Floor _f) =>
        getBySyncID(key, Side) is { } unit and not Fruit_Cactus && unit.FloorFruit == _f;

    /// <summary>An enemy fighter is on that floor. With a place of the lane, only those that have not passed it count.</summary>
    public static bool HasEnnemyOnHisFloor(bool isleft, Floor _floor, bool justeAuSol, float posx = -1)
    {
        foreach (var unit in Units(!isleft))
        {
            if (unit.IsTower || unit.isCrapauted || unit is Fruit_Cactus || unit.FloorFruit != _floor || (justeAuSol && unit.isaerien)) continue;
            if (posx <= -1 || unit.GetDistanceXInverse >= posx - 0.5f) return true;
        }

        return false;
    }

    /// <summary>How far the foremost fighter of a side has come; -100 when it has none.</summary>
    public static float getPosPlusAvance(bool quelPlayer, Floor _floor, bool justeAuSol = false)
    {
        var progress = -100f;
        foreach (var unit in Units(quelPlayer))
            if (unit.FloorFruit == _floor && !unit.isHealer && !unit.IsTower && !unit.CantBeHealed && !(justeAuSol && unit.isaerien))
                progress = Math.Max(progress, unit.DistanceParcourueX);

        return progress;
    }

    public static bool HasTank(bool isleft) =>
        Units(isleft).Exists(static unit => unit.WhatAmI == AI_brain.type_Unite.Tank && unit.viesync > 0);

    /// <summary>Takes a fighter off the lists of the field; <paramref name="key"/> is its temporary number.</summary>
    public static void RetraitModelfruit(int key)
    {
        Remove(UnitsJ1);
        Remove(UnitsJ2);

        void Remove(List<Abs_IA> units)
        {
            for (var i = units.Count - 1; i >= 0; i--)
                if (units[i].GetIDTemporaire == key) units.RemoveAt(i);
        }
    }

    /// <summary>False when the number is taken: the first shot keeps it.</summary>
    public static bool AddProjectile(int id, Abs_Projectile projectile) => mesproj.TryAdd(id, projectile);

    /// <summary>A hit names the shot it comes from: the shot bursts now.</summary>
    public static void impactwithid(int id)
    {
        if (mesproj.Remove(id, out var projectile) && !projectile.IsDestroyed) projectile.Impact();
    }

    public static void RemoveImpactAtID(int id) => mesproj.Remove(id);
}
