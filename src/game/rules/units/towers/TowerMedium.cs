/*
 * Sets up a side's second tower, which Tower lets advance without waiting for an enemy on its
 * floor.
 */
using Pellomar.Game.Audio;
using static Pellomar.Game.Fight.GestionnairePoolingProjectile;

namespace Pellomar.Game.Units;

public sealed class TowerMedium : Tower
{
    protected override int NumEtoile => 2;

    public TowerMedium() => Shot = new(Pool_Proj_Tower_2)
    {
        Muzzle = new(1.2f, 2.4f), PointsAtTarget = true, Sounds = [(_IDSon.DecocheFleche, 0.85f)],
    };
}
