/*
 * Sets up a side's first tower: number 1 selects its stats in Tower, and its shots use their own
 * pool.
 */
using Pellomar.Game.Audio;
using static Pellomar.Game.Fight.GestionnairePoolingProjectile;

namespace Pellomar.Game.Units;

public sealed class TowerBase : Tower
{
    protected override int NumEtoile => 1;

    public TowerBase() => Shot = new(Pool_Proj_Tower_1)
    {
        Muzzle = new(0.9f, 2), PointsAtTarget = true, Sounds = [(_IDSon.DecocheFleche, 0.85f)],
    };
}
