/*
 * Works on the nectar gauges and on card prices. The base class calls UseIt when the spell starts
 * and StopIt once the time since the cast passes usingTime. Only the nectar boost has something to
 * undo then; the freeze and the discount hand the gauge a value at the start and leave it there.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Game.Flow;

// Spells on a gauge, and on prices.

public sealed class Spell_BonusNectar : Abs_Pouvoir<PouvoirNectar>
{
    /// <summary>In the first lesson there is time to see what more nectar does.</summary>
    private const float lessonDuration = 17;

    protected override void UseIt()
    {
        ParamNectar.Boost(Power);
        if (MultiplayerEventsManager.IsGameServer) PartieController.GetGauge(IsMine).NectarBoost = true;
        // This also decides when StopIt ends the boost: a duree of 100 gives 10 seconds, a lesson
        // 17 whatever the card says.
        usingTime = ModelJoueur.SpeedNectar ? lessonDuration : ToSeconds(Power.duree);
    }

    protected override void StopIt()
    {
        if (MultiplayerEventsManager.IsGameServer) PartieController.GetGauge(IsMine).NectarBoost = false;
    }
}

public sealed class Spell_GelElixir : Abs_Pouvoir<PouvoirGelNectar>
{
    protected override void UseIt()
    {
        usingTime = ToSeconds(Power.duree);
        PartieController.GetGauge(!IsMine)._freezeElixir = usingTime;
        SoundManager.CallSound(_IDSon.GelNectar);
    }
}

public sealed class Spell_Discount : Abs_Pouvoir<PouvoirDiscount>
{
    protected override void UseIt()
    {
        PartieController.GetGauge(IsMine).DiscountsLeft = Power.utilisations;
        GestionnaireStacks.MajDiscount();
        // Discounts are counted in uses, so the end of this time takes none of them back.
        usingTime = 3.5f;
    }
}
