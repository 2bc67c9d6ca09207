/*
 * Reaches a side in one of three ways. Rage and invincibility write their strength or remaining
 * time into the effects that the side shares. Superhero, poison, lightning, slowness and frost go
 * through SendSpellTeam to the fighters present at that moment, so later arrivals are not reached.
 * Healing and charm call Hit on chosen units. Nothing here overrides StopIt: usingTime only says
 * how long the spell counts as working.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Units;
using static Pellomar.Game.Flow.SpellUtils;

namespace Pellomar.Game.Flow;

// Spells that all fighters of a side feel.

public sealed class Spell_Rage : Abs_Pouvoir<PouvoirRage>
{
    protected override void UseIt() => Resume(from: 0);

    /// <summary>
    /// A device that missed the cast enters here through CatchUp, with the seconds already gone: a
    /// duree of 80 and a from of 3 leave 5 seconds of rage.
    /// </summary>
    protected override void Resume(float from)
    {
        var effects = PartieController.GetEffects(IsMine);
        effects.RageSpeed = Power.pourcentage_vitesse / 100f;
        effects.RageFrequency = Power.pourcentage_frequence / 100f;
        // The longer or shorter lesson time holds for this player's own rage only; usingTime keeps
        // the normal one.
        effects.Enrage = ToSeconds(IsMine && ModelJoueur.is_tuto ? Power.duree_tuto : Power.duree) - from;
        usingTime = ToSeconds(Power.duree);
    }
}

public sealed class Spell_Invincible : Abs_Pouvoir<PouvoirInvincible>
{
    protected override void UseIt() => Resume(from: 0);

    protected override void Resume(float from)
    {
        // Not shortened by from, because Update compares it with the whole time since the cast.
        usingTime = ToSeconds(Power.duree_invincibilite);
        PartieController.GetEffects(IsMine).Invinci = usingTime - from;
    }
}

public sealed class Spell_SuperHero : Abs_Pouvoir<PouvoirSuperHero>
{
    protected override void UseIt()
    {
        SendSpellTeam(IsMine, Sort.superhero, Degats: 0, NIV);
        usingTime = ToSeconds(Power.duree);
    }
}

public sealed class Spell_Soin : Abs_Pouvoir<PouvoirSoin>
{
    protected override void UseIt()
    {
        // Life is changed by the game server alone; the other devices learn of the healing through
        // the call sent below.
        if (!MultiplayerEventsManager.IsGameServer) return;

        // The copy keeps the loop valid should the list of units change on the way.
        foreach (var unit in ControllerCombat.Units(IsMine).ToArray())
        {
            // A fighter without life left is passed over, so healing brings nobody back.
            if (unit.IsTower || unit.CantBeHealed || unit.viesync <= 0) continue;

            // Healing is negative damage: a pv of 200 becomes a hit of -200.
            unit.Hit(-Power.pv);
            MultiplayerEventsManager.SendCallFunction(unit, (int)FighterAct.ShowHealing);
        }
    }
}

public sealed class Spell_Poison : Abs_Pouvoir<PouvoirPoison>
{
    protected override void UseIt()
    {
        SendSpellTeam(!IsMine, Sort.Poison, Power.pv_sec, NIV);
        usingTime = ToSeconds(Power.duree);
    }
}

public sealed class Spell_Eclair : Abs_Pouvoir<PouvoirPetitEclair>
{
    protected override void UseIt()
    {
        SendSpellTeam(!IsMine, Sort.Eclair, Power.degats_percants, NIV);
        SoundManager.CallSound(_IDSon.ChampiElectrique, 0.725f);
        usingTime = ToSeconds(Power.duree_etourdissement);
    }
}

public sealed class Spell_Ralentissement : Abs_Pouvoir<PouvoirRalentissement>
{
    protected override void UseIt()
    {
        SendSpellTeam(!IsMine, Sort.Ralentissement, Degats: 0, NIV);
        usingTime = ToSeconds(Power.duree);
    }
}

public sealed class Spell_Gel : Abs_Pouvoir<PouvoirGel>
{
    protected override void UseIt()
    {
        SendSpellTeam(!IsMine, Sort.Gel, Degats: 0, NIV);
        usingTime = ToSeconds(Power.duree_etourdissement);
    }
}

/// <summary>Wins over the enemy who has come furthest, or turns it into a toad. On a whole side either would end a match.</summary>
public sealed class Spell_Charm : Abs_Pouvoir
{
    /// <summary>
    /// NotMyFloor is compared first, and the distance only decides between equals. Without a
    /// susceptible enemy MaxBy gives null and nothing happens. The hit does no damage, but carries
    /// the spell's number and level.
    /// </summary>
    protected override void UseIt() =>
        ControllerCombat.Units(!IsMine).Where(IsSusceptible).MaxBy(static unit => (unit.NotMyFloor, unit.DistanceParcourueX))?.Hit(0, ID, NIV);

    private static bool IsSusceptible(Abs_IA unit) =>
        unit is not Fruit_Cactus and { Initialized: true, isCrapauted: false, CantBeTargettedByHypnose: false };
}
