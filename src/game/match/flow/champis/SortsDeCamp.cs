/*
 * Helpful spells address the caster's side (Moi) and harmful ones the other (!Moi). Most go
 * through SendSpellTeam with a Sort, a damage figure and the level, then set usingTime. Rage and
 * invincibility instead write timers on the side's shared effects, and their Reprendre can start
 * them part of the way through. Healing touches fighters directly, on the game server only, and
 * the bewitching picks a single enemy.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Match.Units;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using static Pellomar.Game.Match.Flow.SpellUtils;

namespace Pellomar.Game.Match.Flow;

// Spells that all fighters of a side feel.

public sealed class Spell_Rage : Abs_Pouvoir<PouvoirRage>
{
    /// <summary>
    /// A fresh cast is a resumption with nothing elapsed, so both paths share one calculation.
    /// </summary>
    protected override void UseIt() => Reprendre(depuis: 0);

    protected override void Reprendre(float depuis)
    {
        var effets = PartieController.Effets(Moi);
        effets.prctVitRage = Pouvoir.pourcentage_vitesse / 100f;
        effets.prctFreqRage = Pouvoir.pourcentage_frequence / 100f;
        // Only the time left is written: a length of 8 seconds resumed after 3 leaves 5. usingTime
        // below keeps the full length, and in the tutorial it follows duree even when the player's
        // rage follows duree_tuto.
        effets.Enrage = Secondes(Moi && ModelJoueur.is_tuto ? Pouvoir.duree_tuto : Pouvoir.duree) - depuis;
        usingTime = Secondes(Pouvoir.duree);
    }
}

public sealed class Spell_Invincible : Abs_Pouvoir<PouvoirInvincible>
{
    protected override void UseIt() => Reprendre(depuis: 0);

    protected override void Reprendre(float depuis)
    {
        // Set first because the line below subtracts the elapsed time from it.
        usingTime = Secondes(Pouvoir.duree_invincibilite);
        PartieController.Effets(Moi).Invinci = usingTime - depuis;
    }
}

public sealed class Spell_SuperHero : Abs_Pouvoir<PouvoirSuperHero>
{
    protected override void UseIt()
    {
        SendSpellTeam(Moi, Sort.superhero, Degats: 0, NIV);
        usingTime = Secondes(Pouvoir.duree);
    }
}

public sealed class Spell_Soin : Abs_Pouvoir<PouvoirSoin>
{
    protected override void UseIt()
    {
        // Life is changed in one place only; the other devices are told to show the healing by the
        // call sent for each fighter.
        if (!MultiplayerEventsManager.IsGameServer) return;

        foreach (var ia in ControllerCombat.Units(Moi).ToArray())
        {
            // Towers and fighters without life are left out, as a negative hit adds life to
            // whatever it reaches.
            if (ia.IsTower || ia.CantBeHealed || ia.viesync <= 0) continue;

            ia.Hit(-Pouvoir.pv);
            MultiplayerEventsManager.SendCallFunction(ia, (int)FighterAct.ShowHealing);
        }
    }
}

public sealed class Spell_Poison : Abs_Pouvoir<PouvoirPoison>
{
    protected override void UseIt()
    {
        SendSpellTeam(!Moi, Sort.Poison, Pouvoir.pv_sec, NIV);
        usingTime = Secondes(Pouvoir.duree);
    }
}

public sealed class Spell_Eclair : Abs_Pouvoir<PouvoirPetitEclair>
{
    protected override void UseIt()
    {
        // The sound is played once per cast, however many fighters are reached.
        SendSpellTeam(!Moi, Sort.Eclair, Pouvoir.degats_percants, NIV);
        SoundManager.CallSound(_IDSon.ChampiElectrique, 0.725f);
        usingTime = Secondes(Pouvoir.duree_etourdissement);
    }
}

public sealed class Spell_Ralentissement : Abs_Pouvoir<PouvoirRalentissement>
{
    protected override void UseIt()
    {
        SendSpellTeam(!Moi, Sort.Ralentissement, Degats: 0, NIV);
        usingTime = Secondes(Pouvoir.duree);
    }
}

public sealed class Spell_Gel : Abs_Pouvoir<PouvoirGel>
{
    protected override void UseIt()
    {
        SendSpellTeam(!Moi, Sort.Gel, Degats: 0, NIV);
        usingTime = Secondes(Pouvoir.duree_etourdissement);
    }
}

/// <summary>Wins over the enemy who has come furthest, or turns it into a toad. On a whole side either would end a match.</summary>
public sealed class Spell_Envoutement : Abs_Pouvoir
{
    /// <summary>
    /// Tuples compare their first part first, and true ranks above false: (true, 3) beats (false,
    /// 12), so distance only decides between fighters with the same NotMyFloor. With no one left to
    /// choose, MaxBy gives null and nothing happens. The hit does no damage and carries the spell's
    /// ID and level.
    /// </summary>
    protected override void UseIt() =>
        ControllerCombat.Units(!Moi).Where(EstSensible).MaxBy(static ia => (ia.NotMyFloor, ia.DistanceParcourueX))?.Hit(0, ID, NIV);

    /// <summary>
    /// The pattern reads as "not a cactus, and also all of these"; the not covers only the type.
    /// </summary>
    private static bool EstSensible(Abs_IA ia) =>
        ia is not Fruit_Cactus and { Initialized: true, isCrapauted: false, CantBeTargettedByHypnose: false };
}
