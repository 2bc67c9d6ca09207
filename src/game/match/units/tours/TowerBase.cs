/*
 * Configures Tower as number 1: its shots come from Pool_Proj_Tour_1, with the arrow sound at
 * 0.85.
 */
using Pellomar.Game.Audio;
using static Pellomar.Game.Match.Fight.GestionnairePoolingProjectile;

namespace Pellomar.Game.Match.Units;

public sealed class TowerBase : Tower
{
    protected override int NumEtoile => 1;

    public TowerBase() => Tir = new(Pool_Proj_Tour_1) { Bouche = new(0.9f, 2), Pointe = true, Sons = [(_IDSon.DecocheFleche, 0.85f)] };
}
