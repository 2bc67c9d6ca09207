/*
 * Carries out a mushroom's effect once the match has agreed to the cast. SlotSpell calls UseIt
 * when the delay has run out; UseIt picks a branch by the type of the parameters, acts on one
 * side's effects, gauge, fighters or lanes, and returns a number of seconds. The slot compares
 * that number with the time since the cast, not since the work began, and calls StopIt when it is
 * passed. StopIt therefore only undoes what does not end by itself here. The nectar flag and the
 * healing are applied on the game server alone.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Game.Match.Fight.ControllerCombat;

namespace Pellomar.Game.Match.Flow;

/// <summary>What each mushroom does.</summary>
public static class Sorts
{
    /// <summary>
    /// Returned by branches that give the slot no length of their own. It decides how long the slot
    /// stays in Using and is not handed to what the spell creates.
    /// </summary>
    private const float bref = 3;

    /// <summary>In the first lesson there is time to see what more nectar does.</summary>
    private const float dureeLecon = 17;

    /// <summary>Sets it to work, and says for how many seconds it is seen working.</summary>
    public static float UseIt(SlotSpell sort)
    {
        var (moi, pouvoir) = (sort.Moi, sort.monPouvoir.paramPouvoir);
        // True when the caster is the host: either this player casts and hosts, or the opponent
        // casts and this device does not host. Comparing the two flags lets both devices reach the
        // same answer although moi differs between them.
        var (niveau, hote) = (pouvoir.niveau, moi == ParamsPartie.IsHote);
        // Lanes depend on the host, not on moi, so both devices pick the same one. A host's
        // lightning goes to up and his tornado to bottom; for a guest the two are swapped.
        var (voieHote, voieInvite) = hote ? (Floor.up, Floor.bottom) : (Floor.bottom, Floor.up);
        var (mien, sien) = (PartieController.Jauge(moi), PartieController.Jauge(!moi));
        switch (pouvoir)
        {
            case PouvoirRage rage:
                var effets = PartieController.Effets(moi);
                // Percentages become fractions and tenths become seconds: 35 gives 0.35, and a
                // duree of 80 gives 8 seconds.
                effets.prctVitRage = rage.pourcentage_vitesse / 100f;
                effets.prctFreqRage = rage.pourcentage_frequence / 100f;
                // In the tutorial the player's own rage follows duree_tuto, while the slot is
                // still told duree.
                effets.Enrage = (moi && ModelJoueur.is_tuto ? rage.duree_tuto : rage.duree) / 10f;
                return rage.duree / 10f;

            case PouvoirNectar nectar:
                ParamNectar.Booster(nectar);
                // The flag belongs to the game server; StopIt clears it under the same condition,
                // so the two must change together.
                if (MultiplayerEventsManager.IsGameServer) mien.NectarBoost = true;
                return ModelJoueur.SpeedNectar ? dureeLecon : nectar.duree / 10f;

            case PouvoirPoison poison:
                SendSpellTeam(!moi, SpellUtils.Sort.Poison, poison.pv_sec, niveau);
                return poison.duree / 10f;

            case PouvoirFoudre foudre:
                CreeMonAbsInvoc(moi, foudre.quant_unite, foudre.pv, -1, Engins.Zeus, voieHote);
                return bref;

            case PouvoirPetitEclair eclair:
                SendSpellTeam(!moi, SpellUtils.Sort.Eclair, eclair.degats_percants, niveau);
                SoundManager.CallSound(_IDSon.ChampiElectrique, 0.725f);
                return eclair.duree_etourdissement / 10f;

            case PouvoirRalentissement lenteur:
                SendSpellTeam(!moi, SpellUtils.Sort.Ralentissement, 0, niveau);
                return lenteur.duree / 10f;

            case PouvoirGel gel:
                SendSpellTeam(!moi, SpellUtils.Sort.Gel, 0, niveau);
                return gel.duree_etourdissement / 10f;

            case PouvoirGelNectar gel:
                // The opponent's gauge gets the time, and the slot shows the same number of
                // seconds.
                sien._freezeElixir = gel.duree / 10f;
                SoundManager.CallSound(_IDSon.GelNectar);
                return gel.duree / 10f;

            case PouvoirTornade tornade:
                // One static value serves both sides, so it is written just before the tornado is
                // made, and the next cast replaces it.
                PourcentTour_Tornade = tornade.pourcent_reduc_tour / 100f;
                CreeMaTornado(
                    moi,
                    tornade.pourcentage_recul_air,
                    tornade.pourcentage_recul_terre,
                    tornade.duree_etourdissement_sec,
                    voieInvite,
                    tornade.degats);
                return bref;

            case PouvoirBuche buche:
                PourcentTour_Buche = buche.pourcent_reduc_tour / 100f;
                CreeMaBuche(moi, buche.degats_percants, buche.pourcentage_recul_terre, voieHote);
                return bref;

            case PouvoirInvincible invincible:
                PartieController.Effets(moi).Invinci = invincible.duree_invincibilite / 10f;
                return invincible.duree_invincibilite / 10f;

            case PouvoirSoin soin:
                if (MultiplayerEventsManager.IsGameServer) Soigner(moi, soin.pv);
                return bref;

            case PouvoirSuperHero heros:
                SendSpellTeam(moi, SpellUtils.Sort.superhero, 0, niveau);
                return heros.duree / 10f;

            case PouvoirMangeurDeFruit:
                CreeMonAbsInvoc(moi, -1, -1, -1, Engins.Ovni, voieInvite);
                return bref;

            case PouvoirDiscount soldes:
                mien.nbUseSoldes = soldes.utilisations;
                return 3.5f;

            case PouvoirTerrainMine mine:
                CreeMonMineur(moi, mine.positions, voieInvite, niveau);
                return bref;

            case PouvoirInvocation appel:
                // The calls run on the slot as a routine; UseIt returns at once and the first
                // fighter comes only after one interval.
                sort.Run(Appeler(moi, appel.fruit_id, appel.niv, appel.frequence / 10f, appel.duree / 10f, voieInvite));
                return appel.duree / 10f;

            case PouvoirDerniereChance chance:
                sort.Run(Appeler(moi, chance.fruit_id, niveau, chance.frequence / 10f, chance.duree / 10f, Floor.bottom, Floor.up));
                // The slot works for at least 3.5 seconds: a duree of 20 gives 2 seconds to
                // Appeler but 3.5 to the slot.
                return Math.Max(3.5f, chance.duree / 10f);

            // A new kind of parameters needs its own case above, or its cast ends here.
            default:
                throw new MyException($"Erreur: Abs pouvoir get pouvoir pouvoir inconnu : {pouvoir.type}");
        }
    }

    /// <summary>Its time is over.</summary>
    public static void StopIt(SlotSpell sort)
    {
        if (sort.monPouvoir.paramPouvoir is PouvoirNectar && MultiplayerEventsManager.IsGameServer)
            PartieController.Jauge(sort.Moi).NectarBoost = false;
    }

    /// <summary>Reaches every fighter of a side, but those who are toads at the moment.</summary>
    private static void SendSpellTeam(bool QuelJoueur, SpellUtils.Sort sort, int degats, int lvl)
    {
        // The copy lets a spell change the list of units while the loop runs.
        foreach (var ia in ControllerCombat.Units(QuelJoueur).ToArray())
            if (ia is { IsDestroyed: false, Initialized: true, isCrapauted: false }) ia.Spelled(sort, degats, lvl);
    }

    /// <summary>
    /// Does not check for the game server itself; UseIt does so before calling.
    /// </summary>
    private static void Soigner(bool cote, int pv)
    {
        foreach (var ia in ControllerCombat.Units(cote).ToArray())
        {
            // Fighters with no life left are passed over, or the negative hit below would give
            // them life again.
            if (ia.IsTower || ia.CantBeHealed || ia.viesync <= 0) continue;

            ia.Hit(-pv);
            MultiplayerEventsManager.SendCallFunction(ia, Abs_IA.GrosCoeur);
        }
    }

    /// <summary>Fighters come one after the other; at least one.</summary>
    private static IEnumerator<Wait> Appeler(bool cote, int fruit, int niveau, float frequence, float duree, params Floor[] voies)
    {
        // With 10 seconds and an interval of 3, the count is 3 and fighters come at 3, 6 and 9.
        // With 2 seconds and an interval of 3 it is 0, yet one still comes at 3, because the count
        // is tested only after the call.
        for (var reste = (int)(duree / frequence); ; reste--)
        {
            yield return Wait.For(frequence);
            // The match may have stopped during the wait, so this is asked again before each call.
            if (PartieController.Stop) yield break;

            foreach (var voie in voies) CreerFruitPlayer(fruit, 0.51f, niveau, true, cote, -1, false, 0, voie, null);
            if (reste <= 1) yield break;
        }
    }
}
