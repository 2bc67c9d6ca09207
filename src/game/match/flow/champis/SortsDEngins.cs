/*
 * Each UseIt hands its parameters to a creator in ControllerCombat, which puts the thing on the
 * field. The lane comes from SaVoie: lightning and the log take the other lane, the rest take
 * SaVoie itself. No class here sets usingTime.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Params;
using static Pellomar.Game.Match.Fight.ControllerCombat;

namespace Pellomar.Game.Match.Flow;

// Spells that send something over the field.

public sealed class Spell_Foudre : Abs_Pouvoir<PouvoirFoudre>
{
    protected override void UseIt() => CreeMonAbsInvoc(Moi, Pouvoir.quant_unite, Pouvoir.pv, -1, Engins.Zeus, SaVoie.Autre);
}

public sealed class Spell_MangeurDeFruit : Abs_Pouvoir
{
    /// <summary>
    /// Reads no parameters, hence the plain base class; the quantity and life that lightning fills
    /// in are -1 here.
    /// </summary>
    protected override void UseIt() => CreeMonAbsInvoc(Moi, -1, -1, -1, Engins.Ovni, SaVoie);
}

public sealed class Spell_Tornade : Abs_Pouvoir<PouvoirTornade>
{
    protected override void UseIt()
    {
        // Static and shared by both sides, so it must be written before the tornado is made.
        PourcentTour_Tornade = Pouvoir.pourcent_reduc_tour / 100f;
        CreeMaTornado(
            Moi, Pouvoir.pourcentage_recul_air, Pouvoir.pourcentage_recul_terre, Pouvoir.duree_etourdissement_sec, SaVoie, Pouvoir.degats);
    }
}

public sealed class Spell_Buche : Abs_Pouvoir<PouvoirBuche>
{
    protected override void UseIt()
    {
        PourcentTour_Buche = Pouvoir.pourcent_reduc_tour / 100f;
        CreeMaBuche(Moi, Pouvoir.degats_percants, Pouvoir.pourcentage_recul_terre, SaVoie.Autre);
    }
}

public sealed class Spell_Mine : Abs_Pouvoir<PouvoirTerrainMine>
{
    protected override void UseIt() => CreeMonMineur(Moi, Pouvoir.positions, SaVoie, NIV);
}
