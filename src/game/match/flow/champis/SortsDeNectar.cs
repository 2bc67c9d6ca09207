/*
 * Spells that act on the caster's or the opponent's gauge rather than on fighters. UseIt writes to
 * the gauge and sets usingTime. Only the nectar bonus has a StopIt, since its flag stays on until
 * it is cleared; the freeze is written as a time and the discount as a number of uses.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Flow;

// Spells on a gauge, and on prices.

public sealed class Spell_BonusNectar : Abs_Pouvoir<PouvoirNectar>
{
    /// <summary>In the first lesson there is time to see what more nectar does.</summary>
    private const float dureeLecon = 17;

    protected override void UseIt()
    {
        ParamNectar.Booster(Pouvoir);
        // Only the game server raises the flag, and StopIt lowers it under the same condition.
        if (MultiplayerEventsManager.IsGameServer) PartieController.Jauge(Moi).NectarBoost = true;
        usingTime = ModelJoueur.SpeedNectar ? dureeLecon : Secondes(Pouvoir.duree);
    }

    protected override void StopIt()
    {
        if (MultiplayerEventsManager.IsGameServer) PartieController.Jauge(Moi).NectarBoost = false;
    }
}

public sealed class Spell_GelElixir : Abs_Pouvoir<PouvoirGelNectar>
{
    protected override void UseIt()
    {
        usingTime = Secondes(Pouvoir.duree);
        PartieController.Jauge(!Moi)._freezeElixir = usingTime;
        SoundManager.CallSound(_IDSon.GelNectar);
    }
}

public sealed class Spell_Discount : Abs_Pouvoir<PouvoirDiscount>
{
    protected override void UseIt()
    {
        PartieController.Jauge(Moi).nbUseSoldes = Pouvoir.utilisations;
        // Called after the new count is written, so that it works from that count.
        GestionnaireStacks.MajDiscount();
        usingTime = 3.5f;
    }
}
