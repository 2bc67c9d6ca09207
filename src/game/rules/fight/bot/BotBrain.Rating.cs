/*
 * Rates a card for the present state of the field and names the place and floor where it would go.
 * GetBestAI calls CalculeAI for each of the four current cards; Calculate picks the Calcul method
 * for the card's type, and CalculeAI then applies the adjustments shared by all types. Places are
 * in hundredths from the bot's own end and floors are as the bot sees them, until
 * GestionDeCreationDesFruits translates the floor. Places are partly drawn at random, so rating
 * the same card twice can give different answers.
 */
using Pellomar.Game.Params;
using Pellomar.Game.Units;
using static Pellomar.Game.Fight.AI_brain;
using static Pellomar.Game.Fight.Helpers_Getters_Fruits;

namespace Pellomar.Game.Fight;

// What a card would be worth now, and where.
public sealed partial class BotBrain
{
    /// <summary>Life beyond this makes a fighter no more threatening.</summary>
    private const int ratioVieMax = 275;

    /// <summary>The far end of the bot's own floor: from there the way to the other side's towers is shortest.</summary>
    private const int atTowers = 1340;

    /// <summary>
    /// These two profiles place attackers and tanks further back.
    /// </summary>
    private bool defousage => profile is Profile.sage or Profile.defensive;

    private CarteAI CalculeAI(ModelFruit card)
    {
        // The bot defends as soon as there is any fighter on the field, of either side.
        var isDefending = Enemies.Exists(IsThreatening) || Friends.Exists(IsThreatening);
        static bool IsThreatening(Abs_IA unit) => IsActiveFighter(unit) && Math.Min(unit.monFruit.vielvl1, ratioVieMax) > 0;

        var (potential, pos, floor) = Calculate(card, isDefending);
        // Added before the factors below, so they scale the bonus too.
        potential += card.bonusIA / 10;
        if (CheckSiAnanasEtMoiPouvoir(card.num)) potential *= 0.75f;
        // Here a dear card that spawns fewer than two keeps 15% of its rating, so 200 becomes 30,
        // while any other card gets a flat 1 whatever it was worth.
        if (CheckSiCosmo) potential = card.cout_nectar > 4 && card.quantite_spawn < 2 ? potential * 0.15f : 1;
        // A rating of 40 with a quantite_spawn of 2 becomes 120. The same factor pushes a negative
        // rating further down, and an exact zero becomes 0.1, which still ranks above the negative
        // ones.
        return new(card, potential == 0 ? 0.1f : potential * (card.quantite_spawn + 1), pos, floor);
    }

    /// <summary>
    /// A type without an arm of its own is rated as a plain attacker.
    /// </summary>
    private (float Potential, int Pos, Floor Floor) Calculate(ModelFruit card, bool isDefending) => whoAmI(card.num) switch
    {
        type_Unite.Tank => CalculTank(card, isDefending),
        type_Unite.Soigneur => CalculSoigneur(card, isDefending),
        type_Unite.Invocateur => CalculInvocateurs(isDefending),
        type_Unite.Pampi => CalculPampi(),
        type_Unite.CactusAerien => CalculCactusAerien(card),
        type_Unite.Ninja => CalculNinjas(card),
        type_Unite.Tornade => CalculTornade(),
        type_Unite.Buche => CalculBuche(),
        type_Unite.Melon => CalculMelon(),
        type_Unite.Bombe => CalculBombe(card, isDefending),
        type_Unite.Slip => CalculBananeSlip(),
        type_Unite.Back => CalculBack(),
        type_Unite.Shaman => CalculShaman(),
        type_Unite.poly => CalculPoly(card),
        type_Unite.multiples => CalculCassisRaisin(card, isDefending),
        type_Unite.Contrattak => CalculContrattak(card, isDefending),
        type_Unite.ToLoad => CalculToLoad(),
        _ => CalculAttaquant(card, isDefending),
    };

    /// <summary>From a, included, towards b, excluded, whichever is larger.</summary>
    private static int RandomBetween(int a, int b) => a <= b ? GameRandom.Between(a, b) : a - GameRandom.Between(0, a - b);

    private static bool IsMelee(ModelFruit card) => card.attaque_distance <= 0;

    /// <summary>
    /// Turns lane units into the hundredths used for places: a reach of 2.5 gives 250.
    /// </summary>
    private static int GetRange(ModelFruit card) => (int)(card.attaque_distance * 100);

    /// <summary>Lowers the worth of a card that fights hand to hand while an enemy is dangerous at close quarters.</summary>
    private float MeleeRiskFactor(ModelFruit card, float factor) =>
        IsMelee(card) && Enemies.Exists(static unit => haveToStayFar(unit.NumFruit)) ? factor : 1;

    /// <summary>
    /// A negative answer from PosUpFruitAColler means no place close to an enemy, and pos is used
    /// instead, as it is for cards with a reach. Either way the result is raised to atLeast, so
    /// callers may pass a pos below zero.
    /// </summary>
    private int GetClosePosition(ModelFruit card, int pos, float margin, int atLeast)
    {
        var closePos = IsMelee(card) ? PosUpFruitAColler(margin, !card.CanAerien) : -1;
        return Math.Max(atLeast, closePos >= 0 ? closePos : pos);
    }

    /// <summary>The way to the towers is free, and the bot's profile takes it.</summary>
    private bool IsHuntingTower => profile == Profile.ChopeuseDeTour && StarJ1 <= 1 && !HasJ1SurBottom && NectarJ1 <= 3 && NoJ1UPNearBorder;

    private (float, int, Floor) CalculAttaquant(ModelFruit card, bool isDefending)
    {
        var potential = _getPotentiel(card, Enemies);
        if (card.num is FruitNom.Orangegivr or FruitNom.Citrongivr && J1HasTank(flying: card.num == FruitNom.Citrongivr)) potential *= 1.2f;
        if (card.num is FruitNom.MamieKiwi or FruitNom.MamieKiwivolante) potential *= CountJ2 switch { >= 6 => 1.5f, >= 3 => 1.25f, _ => 1 };
        if (profile == Profile.bourrin) potential *= 1.2f;
        if (profile != Profile.Debutant) potential *= MeleeRiskFactor(card, 0.35f);
        if (IsHuntingTower) return (potential, atTowers, Floor.up);

        // How far behind the foremost enemy to stand: a reach of 4 gives 400, plus 125 to 249 for
        // the cautious profiles or 0 to 99 for the others.
        var gap = GetRange(card)
            + (card.num is FruitNom.Carottemortier or FruitNom.Pechecerfvolant ? 500 : defousage ? RandomBetween(125, 250) : RandomBetween(0, 100));
        if (!isDefending && !HasJ1SurTop && HasJ2SurBottom) return (potential, RandomBetween(1345, 1305), Floor.up);

        // When defending with a gap of 350, the front is at most 900 - 350 = 550; an enemy at 700
        // pulls it back to 350.
        var front = Math.Min(isDefending ? 900 - gap : 1320, PosPlusAvanceUpJ1(card, card.attaque_distance == 0) - gap);
        // May lie beyond front, for instance 1200 against 1000; RandomBetween takes its bounds in
        // either order. Drawing min first and the place after it makes places near the front
        // likelier.
        var min = isDefending ? RandomBetween(front, front - 300)
            : GetNbUnitsJ1 >= 1 ? RandomBetween(front, front - 200)
            : profile == Profile.bourrin ? 1200 : 820;
        return (potential, GetClosePosition(card, RandomBetween(min, front), 1.5f, isDefending ? 100 : 10), Floor.up);
    }

    private (float, int, Floor) CalculTank(ModelFruit card, bool isDefending)
    {
        // Life counts up to 2000: 1500 gives 75 points, 3000 gives 100.
        var potential = Math.Min(card.vie / 20f, 100) + _getPotentiel(card, Enemies);
        if (isDefending) potential *= CountJ1Up > 1 ? 0.35f : 0.75f;
        // Cards are rated before they can be paid for: with 3 nectar, a tank costing 5 is halved
        // once two enemies are there.
        if (Nectar - card.cout_nectar <= -2 && CountJ1 >= 2) potential *= 0.5f;
        if (profile == Profile.defensive) potential *= 1.2f;
        if (profile != Profile.Debutant) potential *= MeleeRiskFactor(card, 0.05f);
        // On an empty field 59 draws in 100 open with the tank at 300. This comes before the tower
        // hunt, which therefore gets only the other draws there.
        if (CountJ1 == 0 && CountJ2 == 0 && RandomBetween(0, 100) >= 41) return (potential * 1.5f, 300, Floor.up);
        if (IsHuntingTower) return (potential, atTowers, Floor.up);

        var range = GetRange(card);
        if (isDefending)
        {
            var defensiveFront = Math.Min(900 - range, PosPlusAvanceUpJ1(card, false) - range);
            // With a front of 500 the rear is 200, or -100 for the cautious profiles;
            // GetClosePosition raises the result to at least 50.
            var rear = defensiveFront - 300 - (defousage ? 300 : 0);
            var place = RandomBetween(RandomBetween(defensiveFront, rear), defensiveFront);
            return (potential, GetClosePosition(card, place, 1.5f, 50), Floor.up);
        }

        if (!HasJ1SurTop) return (potential, 1345, Floor.up);

        // Drawn out of 200, so a contreAttaqueIA of 100 succeeds half the time, and only while the
        // other side has fewer than two stars.
        var isCounterattack = RandomBetween(0, 200) < player.contreAttaqueIA && StarJ1 < 2;
        var front = Math.Min(1315, isCounterattack ? RandomBetween(1280, 1335) : PosPlusAvanceUpJ1(card, false) - range);
        // The -500 is meant to be cut off: with a front of 500, about half the draws fall below 30
        // and end at exactly 30, the others spread up to the front.
        var min = CountJ1 > 1 || CountJ2 > 1 ? RandomBetween(front, front - 200) : profile == Profile.bourrin ? 1200 : -500;
        return (potential, GetClosePosition(card, RandomBetween(min, front), 1.5f, 30), Floor.up);
    }

    private (float, int, Floor) CalculSoigneur(ModelFruit card, bool isDefending)
    {
        var potential = _getPotentielHealer(card, Friends);
        // Keeps the healer its own reach behind the bot's foremost place: 800 with a reach of 3
        // gives 500, and the draw below then falls between 301 and 499.
        var front = PosPlusAvanceUpJ2 - GetRange(card);
        if (!isDefending) front = Math.Min(1300, front);
        var pos = HasJ2StrongBottom ? RandomBetween(1310, 1345) : RandomBetween(RandomBetween(front - 100, front - 200), front);
        return (potential, Math.Max(isDefending ? 50 : 10, pos), Floor.up);
    }

    private (float, int, Floor) CalculCassisRaisin(ModelFruit card, bool isDefending)
    {
        var potential = _getPotentiel(card, Enemies) * MeleeRiskFactor(card, 0.35f);
        if (CountJ1 == 0) potential *= 0.1f;
        // Multiplies with the factor above: with no enemy and such a fighter present, only 0.0025
        // of the rating is left.
        if (HasZoneFruit(card.Etage == ParamsJeu.EtageFruit.TERRE)) potential *= 0.025f;
        if (IsHuntingTower) return (potential, atTowers, Floor.up);

        var ahead = PosPlusAvanceUpJ1(card, card.attaque_distance == 0) - GetRange(card);
        return isDefending
            ? (potential, GetClosePosition(card, RandomBetween(150, Math.Min(900 - GetRange(card), ahead)), 1.15f, 35), Floor.up)
            : (potential, GetClosePosition(card, RandomBetween(720, Math.Min(1320, ahead)), 1.15f, 10), Floor.up);
    }

    private (float, int, Floor) CalculContrattak(ModelFruit card, bool isDefending)
    {
        var potential = _getPotentiel(card, Enemies);
        // With a reach this long they always stay at their own end.
        var copy = card._clone();
        // Changed on the copy, so that the card itself keeps its reach. GetRange turns the 300
        // into 30000, which drives the front far below zero, and CalculAttaquant's lower limit of
        // 100 or 10 becomes the place, unless one of its early returns sends the card to the far
        // end.
        if (card.num is FruitNom.Carottemortier or FruitNom.Pechecerfvolant) copy.attaque_distance += 300;
        if (card.num == FruitNom.Pechecerfvolant) copy.attaque_degat = (int)(card.attaque_degat * 0.05f);

        // With a contreAttaqueIA of 30 even a calm field leads to the cautious choice in 70 draws
        // of 100.
        var isCautious = CountJ1Bottom > 0 || (isDefending && (StarJ1 > 1 || CountJ1Up > 2)) || RandomBetween(0, 100) >= player.contreAttaqueIA;
        return isCautious ? CalculAttaquant(copy, isDefending) : (potential * 1.25f, RandomBetween(1385, 1345), Floor.up);
    }

    private (float, int, Floor) CalculNinjas(ModelFruit card)
    {
        var (pos, floor) = PosPlusAvanceJ1(card.num);
        // Only the lower floor is limited: a place of 1100 there becomes 875 to 899, on the upper
        // floor it stays.
        return (_getPotentiel(card, Enemies), pos > 900 && floor == Floor.bottom ? RandomBetween(875, 900) : pos, floor);
    }

    private (float, int, Floor) CalculCactusAerien(ModelFruit card)
    {
        if (card.pouvoir is not CactusPower { zone: > 0 } power) return (0, 0, Floor.up);

        var (x, floor, value) = ControllerCombat.GetBestPosExplosion(seat.Side, power.zone, power.degats_percants);
        // RealFloor is applied again when the card is sent; for a seat that sees the floors
        // swapped, the two swaps cancel out.
        return x <= 1980 ? (value, x, RealFloor(floor)) : (0, 0, Floor.up);
    }

    private (float, int, Floor) CalculBuche()
    {
        // The start of -50 asks for enough targets: three ordinary ones give -5, four give 10, and
        // a single tower below 400 life gives 15.
        var potential = -50f;
        foreach (var unit in Enemies)
            if (unit is not Fruit_Cactus && !IsUp(unit) && !unit.isaerien) potential += unit is { IsTower: true, viesync: < 400 } ? 65 : 15;
        return (potential, 0, Floor.bottom);
    }

    private (float, int, Floor) CalculBombe(ModelFruit card, bool isDefending)
    {
        var targetLife = 0;
        foreach (var unit in Enemies)
            if (unit is not Fruit_Cactus && !unit.IsTower && IsUp(unit) && !unit.isaerien) targetLife += Math.Min(unit.viesync, 300);
        // Targets with 1000 and 200 life count 300 + 200, which gives 250, or 425 with the nectar
        // lead.
        var potential = targetLife * 0.5f + (!isDefending && Nectar - NectarJ1 >= 3 ? 175 : 0);
        return (potential, PosPlusAvanceUpJ1(card, false) - RandomBetween(30, 150), Floor.up);
    }

    private (float, int, Floor) CalculBananeSlip()
    {
        // Amid the enemies, drawn a little towards the far end.
        var targets = Enemies.FindAll(unit => unit is not Fruit_Cactus && IsUp(unit) && unit.DistanceParcourueX is >= 0 and <= 14);
        // The 1200 counts as one more target, which also keeps the divisor above zero: a single
        // enemy at distance 10 stands at 400, and the middle is 800.
        var middle = (1200 + Sum(targets, static unit => 1400 - 100 * unit.DistanceParcourueX)) / (targets.Count + 1);
        return (50 * targets.Count, (int)GameRandom.Between(middle - 60, middle + 20), Floor.up);
    }

    private (float, int, Floor) CalculBack()
    {
        // Behind the last of them.
        var targets = Enemies.FindAll(unit => unit is not Fruit_Cactus && IsUp(unit) && unit.DistanceParcourueX is >= 0.75f and <= 13);
        // The appended 1200 keeps Max from throwing when there are no targets, and is the least
        // that last can be.
        var last = targets.Select(static unit => FromOwnEnd(unit.DistanceParcourueX)).Append(1200).Max();
        return (50 * targets.Count, Math.Min(1345, last + RandomBetween(25, 95)), Floor.up);
    }

    private (float, int, Floor) CalculInvocateurs(bool isDefending)
    {
        // With three enemies, a tank of its own and nothing to defend against, the sum is -50 +
        // 150 + 20 = 120.
        var potential = Enemies.Count < 3 ? 100 : -50;
        if (J2HasTank) potential += 150;
        if (!isDefending) potential += 20;
        return (potential, RandomBetween(10, 310), Floor.up);
    }

    private (float, int, Floor) CalculPampi() => (Nectar * 10 - 50 * Enemies.Count + 100, RandomBetween(35, 550), Floor.up);

    /// <summary>
    /// An upper-floor fighter that CountJ1 includes counts in both terms, for 70 in all.
    /// </summary>
    private (float, int, Floor) CalculTornade() => (20 * CountJ1 + 50 * Count(Enemies, unit => IsActiveFighter(unit) && IsUp(unit)), 0, Floor.up);

    private (float, int, Floor) CalculMelon()
    {
        // One such threat outweighs the 150 for a tank; a nectar-poor opponent, worth 300, can
        // make up for it.
        var potential = -225 * NombreMenacesPourAeriensSurBottom - 20 * CountJ1;
        if (Nectar > 7) potential += 100;
        if (J2HasTank) potential += 150;
        if (NectarJ1 < 3) potential += 300;
        return (potential, RandomBetween(1295, 1350), Floor.up);
    }

    private (float, int, Floor) CalculShaman()
    {
        var tankBonus = J2HasTank ? 250 : 0;
        // The rating jumps at 5 nectar: without a tank from 0 to 150, with one from 50 to 400.
        // Each further nectar adds 150, each threat takes 200.
        var potential = Nectar < 5 ? tankBonus * 0.2f : tankBonus + Nectar * 150 - 600;
        return (potential - 200 * ThreatCount, RandomBetween(10, Enemies.Count <= 1 ? 510 : 310), Floor.up);
    }

    private (float, int, Floor) CalculToLoad()
    {
        // With 5 nectar, nobody on the upper floor and one enemy at 13 on the lower, 500 - 200 -
        // 200 leaves 100.
        var potential = HasJ1SurTop ? -500 : 500;
        if (Nectar < 7) potential -= 200;
        return (potential - 200 * ThreatCount, RandomBetween(10, Enemies.Count <= 1 ? 160 : 150), Floor.up);
    }

    /// <summary>
    /// The rating comes from the enemy side and not from the card's damage; the place is 200 to 349
    /// nearer the bot's own end than the enemy's.
    /// </summary>
    private (float, int, Floor) CalculPoly(ModelFruit card) =>
        (PrixPlusAvanceJ1, PosPlusAvanceUpJ1(card, stopAtSupports: false) + RandomBetween(-200, -350), Floor.up);

    /// <summary>The enemies on the floor of its own towers, or about to come there: each makes a card that needs time worth less.</summary>
    private int ThreatCount =>
        Count(Enemies, unit => unit is not Fruit_Cactus && !unit.IsTower && IsAlive(unit) && (IsUp(unit) || unit.DistanceParcourueX >= 12));
}
