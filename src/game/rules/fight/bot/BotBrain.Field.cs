/*
 * Turns the units on the field into the counts, yes-or-no answers and places by which the bot
 * weighs its cards. J1 stands for the enemies and J2 for the bot's own side, whichever side its
 * seat is on. Nothing is stored: each read walks the lists of ControllerCombat again, and several
 * searches add a random lead, so two reads may differ. Units count their distance from their own
 * end, while places count from the bot's end in hundredths: FromOwnEnd turns an enemy at 5 into
 * 900.
 */
using Pellomar.Game.Params;
using Pellomar.Game.Units;
using static Pellomar.Game.Fight.AI_brain;
using static Pellomar.Game.Fight.Helpers_Getters_Fruits;

namespace Pellomar.Game.Fight;

// What it reads off the field.
public sealed partial class BotBrain
{
    private List<Abs_IA> Enemies => ControllerCombat.Units(!seat.Side);
    private List<Abs_IA> Friends => ControllerCombat.Units(seat.Side);

    private bool IsUp(Abs_IA unit) => SeenFloor(unit) == Floor.up;
    private Floor SeenFloor(Abs_IA unit) => RealFloor(unit.FloorFruit);
    private static bool IsAlive(Abs_IA unit) => unit.viesync > 0;
    /// <summary>
    /// The exact opposite of Abs_IA.isOutMap; the two ranges must change together.
    /// </summary>
    private static bool IsOnField(Abs_IA unit) => unit.DistanceParcourueX is > -2 and <= 15;
    private static bool IsActiveFighter(Abs_IA unit) => unit is not Fruit_Cactus && !unit.IsTower && IsAlive(unit) && IsOnField(unit);

    private int CountJ1 => Count(Enemies, IsActiveFighter);
    private int CountJ2 => Count(Friends, IsActiveFighter);
    /// <summary>
    /// Fighters near a change of floor count for both: one on the lower floor at 11 is in this
    /// count and in CountJ1Bottom, as is one up here at 1. The two may thus add up to more than
    /// CountJ1.
    /// </summary>
    private int CountJ1Up =>
        Count(Enemies, unit => IsActiveFighter(unit) && !unit.PasMechant && (IsUp(unit) || unit.DistanceParcourueX >= 10.5f));
    private int CountJ1Bottom =>
        Count(Enemies, unit => IsActiveFighter(unit) && !unit.PasMechant && (!IsUp(unit) || unit.DistanceParcourueX <= 1.5f));
    /// <summary>
    /// Unlike CountJ1 it does not ask whether the unit is within the lane, and it leaves out
    /// Cassiscinq. ShouldPlay relies on it through CantPlayForNiaise.
    /// </summary>
    private int GetNbUnitsJ1 =>
        Count(Enemies, static unit => !unit.IsTower && unit is not Fruit_Cactus && IsAlive(unit) && unit.NumFruit != FruitNom.Cassiscinq);
    private int GetNbUnitsFortesJ2 =>
        Count(Friends, static unit => !unit.IsTower && unit is not Fruit_Cactus && IsAlive(unit)
            && unit.NumFruit is not (FruitNom.Raisinstrois or FruitNom.Cassiscinq));
    private int GetNbUnitsJ2 => Count(Friends, static unit => !unit.IsTower && unit is not Fruit_Cactus && IsAlive(unit));
    /// <summary>
    /// Whoever can strike flyers. The floor is not asked, so enemies on both floors count.
    /// </summary>
    private int NombreMenacesPourAeriensSurBottom =>
        Count(Enemies, static unit => !unit.IsTower && IsAlive(unit) && IsOnField(unit) && !unit.PasMechant
        && unit.monFruit.attaque_type is not (ParamsJeu.AttaqueType.TERRE or ParamsJeu.AttaqueType.TOUR));

    /// <summary>An enemy is on the floor of the bot's towers. Asked in every frame, hence a loop: it allocates nothing.</summary>
    private bool J1DetectSage
    {
        get
        {
            foreach (var unit in Enemies)
                if (!unit.IsTower && IsAlive(unit) && unit.DistanceParcourueX is >= 0.5f and <= 15 && IsUp(unit)) return true;

            return false;
        }
    }

    private bool HasJ1SurTop => Enemies.Exists(unit => IsActiveFighter(unit) && IsUp(unit));
    private bool HasJ1SurBottom => Enemies.Exists(unit => IsActiveFighter(unit) && !IsUp(unit));
    private bool HasJ2SurBottom => Friends.Exists(unit => IsActiveFighter(unit) && !IsUp(unit));
    /// <summary>
    /// Also true when there is no enemy at all. Healers near the border do not matter.
    /// </summary>
    private bool NoJ1UPNearBorder =>
        !Enemies.Exists(unit => IsActiveFighter(unit) && IsUp(unit) && unit.DistanceParcourueX < 1.5f && !unit.isHealer);
    private bool HasJ2StrongBottom =>
        Friends.Exists(unit => IsActiveFighter(unit) && unit.viesync >= 1000 && !unit.CantBeHealed && !unit.PasMechant && !IsUp(unit));
    private bool J2HasTank => ControllerCombat.HasTank(seat.Side);
    private bool CheckSiCosmo => Enemies.Exists(static unit => IsOnField(unit) && IsAlive(unit) && unit.NumFruit == FruitNom.Poirecosmonaute);
    /// <summary>The card strikes with a power, and an enemy on the field feels none.</summary>
    private bool CheckSiAnanasEtMoiPouvoir(int num) =>
        isTapeurAvecPouvoir(num) && Enemies.Exists(static unit => unit.NumFruit == FruitNom.Ananas);
    /// <summary>
    /// Without the flag only tanks on the ground count; with it, those in the air do too.
    /// </summary>
    private bool J1HasTank(bool flying) =>
        Enemies.Exists(unit => IsActiveFighter(unit) && unit.WhatAmI == type_Unite.Tank && (flying || !unit.isaerien));
    private bool HasZoneFruit(bool onGround) => Enemies.Exists(unit => unit is not Fruit_Cactus && unit.DistanceParcourueX is >= 0 and <= 14
        && Fruits.Card(unit.NumFruit).Is(onGround ? Traits.SweepsGround : Traits.SweepsSky));

    /// <summary>Its lightning would be worth it.</summary>
    public bool ZeusUtile
    {
        get
        {
            var seen = 0;
            foreach (var unit in Enemies)
            {
                // This comes first, so a unit too small for lightning does not count even if it is
                // a priority.
                if (!IsActiveFighter(unit) || isNotForZeus(unit.NumFruit)) continue;
                // One priority target is enough; of the others it takes two.
                if (isCiblePrio(unit.NumFruit) || ++seen >= 2) return true;
            }

            return false;
        }
    }

    /// <summary>Where an enemy stands, counted from the bot's own end.</summary>
    private static int FromOwnEnd(float x) => (int)(1400 - 100 * x);

    /// <summary>
    /// A card for the ground misses flyers, and one for the sky misses those on foot. Cards for
    /// towers are not ruled out here.
    /// </summary>
    private static bool CantShoot(ModelFruit card, Abs_IA unit) =>
        card.attaque_type == (unit.isaerien ? ParamsJeu.AttaqueType.TERRE : ParamsJeu.AttaqueType.CIEL);

    /// <summary>
    /// Just in front of the foremost enemy that the card can hit on the bot's own floor; with <paramref name="stopAtSupports"/> the search
    /// ends at the first supporter.
    /// </summary>
    private int PosPlusAvanceUpJ1(ModelFruit card, bool stopAtSupports)
    {
        var a = 0f;
        foreach (var unit in Enemies)
        {
            if (!IsUp(unit) || unit is Fruit_Cactus || !IsOnField(unit) || !IsAlive(unit) || CantShoot(card, unit)) continue;

            // The lead is part of what the next unit must beat: after an enemy at 6 with a lead of
            // 1.5, one at 7 changes nothing, but one at 8 does. The answer for 7.5 is 650.
            if (unit.DistanceParcourueX > a) a = unit.DistanceParcourueX + GameRandom.Between(1.35f, 1.65f);
            if (stopAtSupports && unit.PasMechant) break;
        }

        // When no enemy fits, this is 1400, the far end of the lane.
        return FromOwnEnd(a);
    }

    /// <summary>Close in front of an enemy who is helpless at close quarters; -1 when there is none.</summary>
    private int PosUpFruitAColler(float margin, bool groundOnly)
    {
        if (ParamsPartie.Arene <= 2 && !isTraining) return -1;

        foreach (var unit in Enemies)
        {
            if (!IsUp(unit) || unit is Fruit_Cactus || (groundOnly && unit.isaerien) || haveToStayFar(unit.NumFruit)) continue;
            // The first match in the list wins, not the foremost. An enemy at 6 with a margin of 1
            // gives 700. A shooter with 50 life or less is not worth it, unless it is a priority.
            if ((unit._isDistance && unit.viesync >= 51) || isCiblePrio(unit.NumFruit)) return FromOwnEnd(unit.DistanceParcourueX + margin);
        }

        return -1;
    }

    /// <summary>Where a ninja lands.</summary>
    private (int, Floor) PosPlusAvanceJ1(int num)
    {
        var (a, floor, place) = (0f, Floor.up, 0);
        foreach (var unit in Enemies)
        {
            if (unit is Fruit_Cactus || (!IsOnField(unit) && !unit.IsTower) || !IsAlive(unit)) continue;
            // PruneNinjasol passes over flyers, every other card passes over those on foot. Towers
            // suit both.
            if (!unit.IsTower && unit.isaerien == (num == FruitNom.PruneNinjasol)) continue;

            if (unit.DistanceParcourueX > a) (a, floor) = (unit.DistanceParcourueX + GameRandom.Between(0.55f, 1.75f), SeenFloor(unit));
            place = FromOwnEnd(a);
            // On the lower floor it lands no farther than 900: an enemy at 3 with a lead of 1
            // would give 1000.
            if (place > 900 && floor == Floor.bottom) place = 900;
            // The first healer, summoner, counter-attacker or shooting attacker ends the search,
            // so the order of the list matters.
            if (!unit.IsTower
                && (unit.WhatAmI is type_Unite.Contrattak or type_Unite.Soigneur or type_Unite.Invocateur
                || (unit.WhatAmI == type_Unite.Attaquant && unit._isDistance)))
                return (place, SeenFloor(unit));
        }

        return (place, floor);
    }

    /// <summary>Where its healers are of use.</summary>
    private int PosPlusAvanceUpJ2
    {
        get
        {
            var progress = 0f;
            foreach (var unit in Friends)
            {
                if (unit is Fruit_Cactus) continue;
                // One sturdy friend on the lower floor settles it, however far the others have
                // come.
                if (!IsUp(unit) && unit.viesync > 400) return 1320;

                progress = Math.Max(progress, unit.DistanceParcourueX);
            }

            // Friends already count from the bot's end, so nothing is turned round. The cast comes
            // first: 7.8 gives 700.
            return 100 * (int)progress;
        }
    }

    /// <summary>What the foremost enemy is worth to a fighter that can turn into it.</summary>
    private int PrixPlusAvanceJ1
    {
        get
        {
            var (b, cost) = (0f, 0);
            foreach (var unit in Enemies)
            {
                if (unit is Fruit_Cactus || unit.IsTower || !IsUp(unit) || unit.WhatAmI is type_Unite.Soigneur or type_Unite.Invocateur) continue;
                if (unit.DistanceParcourueX > b)
                    (b, cost) = (unit.DistanceParcourueX + GameRandom.Between(0.55f, 1.75f), ModelsFruits.GetCoutFruitByNum(unit.NumFruit));
            }

            // A cost of 4 gives 50 and a cost of 2 gives 0; with nobody to turn into it is -50.
            return cost * 25 - 50;
        }
    }
}
