/*
 * Configures Tower as number 2: shots come from Pool_Proj_Tour_2, leaving from a higher, more
 * forward Bouche.
 */
using Pellomar.Game.Audio;
using static Pellomar.Game.Match.Fight.GestionnairePoolingProjectile;

namespace Pellomar.Game.Match.Units;

public sealed class TowerMedium : Tower
{
    protected override int NumEtoile => 2;

    public TowerMedium() => Tir = new(Pool_Proj_Tour_2) { Bouche = new(1.2f, 2.4f), Pointe = true, Sons = [(_IDSon.DecocheFleche, 0.85f)] };
}
