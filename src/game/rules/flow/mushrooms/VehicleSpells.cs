/*
 * Gives every spell here a UseIt that makes one creation call, carrying the side, a floor and
 * whatever figures the spell has. Two of them first store a reduction percentage as a shared
 * fraction. IsMine, OwnFloor and Power are not set here, so they must be ready before UseIt runs.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Params;
using static Pellomar.Game.Fight.ControllerCombat;

namespace Pellomar.Game.Flow;

// Spells that send something over the field.

public sealed class Spell_Foudre : Abs_Pouvoir<PouvoirFoudre>
{
    protected override void UseIt() => CreeMonAbsInvoc(IsMine, Power.quant_unite, Power.pv, -1, Vehicles.Zeus, OwnFloor.Other);
}

public sealed class Spell_MangeurDeFruit : Abs_Pouvoir
{
    protected override void UseIt() => CreeMonAbsInvoc(IsMine, -1, -1, -1, Vehicles.Ovni, OwnFloor);
}

public sealed class Spell_Tornade : Abs_Pouvoir<PouvoirTornade>
{
    protected override void UseIt()
    {
        // 35 percent is stored as 0.35; the float divisor keeps the decimals of a whole percent.
        PourcentTour_Tornade = Power.pourcent_reduc_tour / 100f;
        CreeMaTornado(
            IsMine, Power.pourcentage_recul_air, Power.pourcentage_recul_terre, Power.duree_etourdissement_sec, OwnFloor, Power.degats);
    }
}

public sealed class Spell_Buche : Abs_Pouvoir<PouvoirBuche>
{
    protected override void UseIt()
    {
        PourcentTour_Buche = Power.pourcent_reduc_tour / 100f;
        CreeMaBuche(IsMine, Power.degats_percants, Power.pourcentage_recul_terre, OwnFloor.Other);
    }
}

public sealed class Spell_Mine : Abs_Pouvoir<PouvoirTerrainMine>
{
    protected override void UseIt() => CreeMonMineur(IsMine, Power.positions, OwnFloor, NIV);
}
