/*
 * Judges what each card is worth now and where it should land. CalculeAI finds out whether the bot
 * defends, lets Calculer pick the method for the card's role, then adjusts the worth and packs it
 * into a CarteAI, which GetBestCarte ranks and VeutJouer weighs. Places are hundredths of a lane
 * unit that grow towards the enemy's towers, so an enemy who has come 4 units stands at 1000. J1
 * is the enemy, J2 the bot's own side.
 */
using Pellomar.Game.Match.Units;
using Pellomar.Game.Params;
using static Pellomar.Game.Match.Fight.AI_brain;
using static Pellomar.Game.Match.Fight.Helpers_Getters_Fruits;

namespace Pellomar.Game.Match.Fight;

// What a card would be worth now, and where.
public sealed partial class Cerveau
{
    /// <summary>More life than that frightens no more.</summary>
    private const int ratioVieMax = 275;

    /// <summary>Beside the other side's towers.</summary>
    private const int auxTours = 1340;

    /// <summary>
    /// These profiles keep attackers and defending tanks further behind the enemy they aim at.
    /// </summary>
    private bool defousage => Profil is Profils.sage or Profils.defensive;

    private CarteAI CalculeAI(ModelFruit carte)
    {
        // The bot defends as soon as there is any fighter on the field, of either side.
        var defense = UnitsJ1.Exists(Effraie) || UnitsJ2.Exists(Effraie);
        static bool Effraie(Abs_IA ia) => Compte(ia) && Math.Min(ia.monFruit.vielvl1, ratioVieMax) > 0;

        var (potentiel, pos, etage) = Calculer(carte, defense);
        potentiel += carte.bonusIA / 10;
        if (CheckSiAnanasEtMoiPouvoir(carte.num)) potentiel *= 0.75f;
        // This replaces the reckoning so far: a single fighter that costs more than 4 keeps 15
        // percent, so 80 becomes 12, and any other card falls to a flat 1.
        if (CheckSiCosmo) potentiel = carte.cout_nectar > 4 && carte.quantite_spawn < 2 ? potentiel * 0.15f : 1;
        // Zero becomes 0.1, whatever the number of fighters. Otherwise the worth grows with
        // quantite_spawn: 40 with a quantite_spawn of 2 gives 120. VeutJouer compares the result
        // with 15.
        return new(carte, potentiel == 0 ? 0.1f : potentiel * (carte.quantite_spawn + 1), pos, etage);
    }

    private (float Potentiel, int Pos, Floor Floor) Calculer(ModelFruit carte, bool defense) => whoAmI(carte.num) switch
    {
        type_Unite.Tank => CalculTank(carte, defense),
        type_Unite.Soigneur => CalculSoigneur(carte, defense),
        type_Unite.Invocateur => CalculInvocateurs(defense),
        type_Unite.Pampi => CalculPampi(),
        type_Unite.CactusAerien => CalculCactusAerien(carte),
        type_Unite.Ninja => CalculNinjas(carte),
        type_Unite.Tornade => CalculTornade(),
        type_Unite.Buche => CalculBuche(),
        type_Unite.Melon => CalculMelon(),
        type_Unite.Bombe => CalculBombe(carte, defense),
        type_Unite.Slip => CalculBananeSlip(),
        type_Unite.Back => CalculBack(),
        type_Unite.Shaman => CalculShaman(),
        type_Unite.poly => CalculPoly(carte),
        type_Unite.multiples => CalculCassisRaisin(carte, defense),
        type_Unite.Contrattak => CalculContrattak(carte, defense),
        type_Unite.ToLoad => CalculToLoad(),
        _ => CalculAttaquant(carte, defense),
    };

    /// <summary>From a, included, towards b, excluded, whichever is larger.</summary>
    private static int Hasard(int a, int b) => a <= b ? GameRandom.Between(a, b) : a - GameRandom.Between(0, a - b);

    private static bool EstMelee(ModelFruit carte) => carte.attaque_distance <= 0;

    /// <summary>
    /// Converts the range to the scale of places: 2.5 becomes 250.
    /// </summary>
    private static int Portee(ModelFruit carte) => (int)(carte.attaque_distance * 100);

    /// <summary>Lowers the worth of a card that fights hand to hand while an enemy is dangerous at close quarters.</summary>
    private float Loin(ModelFruit carte, float facteur) =>
        EstMelee(carte) && UnitsJ1.Exists(static ia => haveToStayFar(ia.NumFruit)) ? facteur : 1;

    /// <summary>
    /// A place found by PosUpFruitAColler replaces the drawn one; -1 means none. The lower limit
    /// comes last and holds for both: with auMoins 100, a found place of 30 becomes 100.
    /// </summary>
    private int Coller(ModelFruit carte, int pos, float marge, int auMoins)
    {
        var colle = EstMelee(carte) ? PosUpFruitAColler(marge, !carte.CanAerien) : -1;
        return Math.Max(auMoins, colle >= 0 ? colle : pos);
    }

    /// <summary>The way to the towers is free, and it is one of those who take it.</summary>
    private bool ChasseTour => Profil == Profils.ChopeuseDeTour && StarJ1 <= 1 && !HasJ1SurBottom && NectarJ1 <= 3 && NoJ1UPNearBorder;

    private (float, int, Floor) CalculAttaquant(ModelFruit carte, bool defense)
    {
        var p = _getPotentiel(carte, UnitsJ1);
        if (carte.num is FruitNom.Orangegivr or FruitNom.Citrongivr && J1HasTank(volants: carte.num == FruitNom.Citrongivr)) p *= 1.2f;
        if (carte.num is FruitNom.MamieKiwi or FruitNom.MamieKiwivolante) p *= CountJ2 switch { >= 6 => 1.5f, >= 3 => 1.25f, _ => 1 };
        if (Profil == Profils.bourrin) p *= 1.2f;
        if (Profil != Profils.Debutant) p *= Loin(carte, 0.35f);
        if (ChasseTour) return (p, auxTours, Floor.up);

        var w = Portee(carte)
            + (carte.num is FruitNom.Carottemortier or FruitNom.Pechecerfvolant ? 500 : defousage ? Hasard(125, 250) : Hasard(0, 100));
        // With the upper floor free of enemies and an own fighter already below, it joins the push
        // at the far end, between 1306 and 1345.
        if (!defense && !HasJ1SurTop && HasJ2SurBottom) return (p, Hasard(1345, 1305), Floor.up);

        // Stays w behind the foremost enemy. In defence, with w 350 and that enemy at 700, it is
        // the smaller of 550 and 350, so 350.
        var c = Math.Min(defense ? 900 - w : 1320, PosPlusAvanceUpJ1(carte, carte.attaque_distance == 0) - w);
        var bas = defense ? Hasard(c, c - 300) : GetNbUnitsJ1 >= 1 ? Hasard(c, c - 200) : Profil == Profils.bourrin ? 1200 : 820;
        // The fixed 820 or 1200 may lie above c; Hasard takes its bounds in either order, so the
        // draw still works.
        return (p, Coller(carte, Hasard(bas, c), 1.5f, defense ? 100 : 10), Floor.up);
    }

    private (float, int, Floor) CalculTank(ModelFruit carte, bool defense)
    {
        // Life adds up to 100 points: 1200 life gives 60, and from 2000 on it stays at 100.
        var p = Math.Min(carte.vie / 20f, 100) + _getPotentiel(carte, UnitsJ1);
        if (defense) p *= CountJ1Up > 1 ? 0.35f : 0.75f;
        if (Nectar - carte.cout_nectar <= -2 && CountJ1 >= 2) p *= 0.5f;
        if (Profil == Profils.defensive) p *= 1.2f;
        if (Profil != Profils.Debutant) p *= Loin(carte, 0.05f);
        // On an empty field, 59 of the 100 possible draws send the tank out early from the bot's
        // own end, to build up behind it.
        if (CountJ1 == 0 && CountJ2 == 0 && Hasard(0, 100) >= 41) return (p * 1.5f, 300, Floor.up);
        if (ChasseTour) return (p, auxTours, Floor.up);

        var d = Portee(carte);
        if (defense)
        {
            var h = Math.Min(900 - d, PosPlusAvanceUpJ1(carte, false) - d);
            // The draw is nested: first a lower bound, then a place between it and h, so places
            // close to h come up more often.
            return (p, Coller(carte, Hasard(Hasard(h, h - 300 - (defousage ? 300 : 0)), h), 1.5f, 50), Floor.up);
        }

        if (!HasJ1SurTop) return (p, 1345, Floor.up);

        // The draw runs over 200 numbers, so a contreAttaqueIA of 50 gives one chance in four.
        var contre = Hasard(0, 200) < joueur.contreAttaqueIA && StarJ1 < 2;
        var l = Math.Min(1315, contre ? Hasard(1280, 1335) : PosPlusAvanceUpJ1(carte, false) - d);
        // The -500 is meant to fall short: Coller lifts anything under 30 to 30. With l at 800,
        // about two draws in five end there, at the bot's own end.
        var bas = CountJ1 > 1 || CountJ2 > 1 ? Hasard(l, l - 200) : Profil == Profils.bourrin ? 1200 : -500;
        return (p, Coller(carte, Hasard(bas, l), 1.5f, 30), Floor.up);
    }

    private (float, int, Floor) CalculSoigneur(ModelFruit carte, bool defense)
    {
        var p = _getPotentielHealer(carte, UnitsJ2);
        // The healer stands its own reach behind the foremost friend, so that this one is just
        // within range.
        var c = PosPlusAvanceUpJ2 - Portee(carte);
        if (!defense) c = Math.Min(1300, c);
        var pos = HasJ2StrongBottom ? Hasard(1310, 1345) : Hasard(Hasard(c - 100, c - 200), c);
        return (p, Math.Max(defense ? 50 : 10, pos), Floor.up);
    }

    private (float, int, Floor) CalculCassisRaisin(ModelFruit carte, bool defense)
    {
        var p = _getPotentiel(carte, UnitsJ1) * Loin(carte, 0.35f);
        if (CountJ1 == 0) p *= 0.1f;
        // An enemy that HasZoneFruit reports for the card's height leaves a fortieth of the worth:
        // 80 becomes 2.
        if (HasZoneFruit(carte.Etage == ParamsJeu.EtageFruit.TERRE)) p *= 0.025f;
        if (ChasseTour) return (p, auxTours, Floor.up);

        var devant = PosPlusAvanceUpJ1(carte, carte.attaque_distance == 0) - Portee(carte);
        return defense
            ? (p, Coller(carte, Hasard(150, Math.Min(900 - Portee(carte), devant)), 1.15f, 35), Floor.up)
            : (p, Coller(carte, Hasard(720, Math.Min(1320, devant)), 1.15f, 10), Floor.up);
    }

    private (float, int, Floor) CalculContrattak(ModelFruit carte, bool defense)
    {
        var p = _getPotentiel(carte, UnitsJ1);
        // With a reach this long they always stay at their own end.
        var copie = carte._clone();
        // Portee turns the extra 300 into 30000, which pushes the place in CalculAttaquant far
        // below zero, and Coller lifts it to 100 in defence or 10 otherwise.
        if (carte.num is FruitNom.Carottemortier or FruitNom.Pechecerfvolant) copie.attaque_distance += 300;
        // Only the cautious way sees the lowered damage; p was reckoned before from the full one.
        if (carte.num == FruitNom.Pechecerfvolant) copie.attaque_degat = (int)(carte.attaque_degat * 0.05f);

        // Any one reason is enough for caution. If the first two do not hold, a contreAttaqueIA of
        // 30 lets it dare in 30 draws of 100.
        var prudent = CountJ1Bottom > 0 || (defense && (StarJ1 > 1 || CountJ1Up > 2)) || Hasard(0, 100) >= joueur.contreAttaqueIA;
        return prudent ? CalculAttaquant(copie, defense) : (p * 1.25f, Hasard(1385, 1345), Floor.up);
    }

    private (float, int, Floor) CalculNinjas(ModelFruit carte)
    {
        var (pos, etage) = PosPlusAvanceJ1(carte.num);
        // On the lower floor a place beyond 900 is pulled back to between 875 and 899.
        // GetBestCarte does not shift it afterwards.
        return (_getPotentiel(carte, UnitsJ1), pos > 900 && etage == Floor.bottom ? Hasard(875, 900) : pos, etage);
    }

    private (float, int, Floor) CalculCactusAerien(ModelFruit carte)
    {
        // Without a power that has a zone there is nothing to aim; the worth of 0 then becomes 0.1
        // in CalculeAI.
        if (carte.pouvoir is not PouvoirDeCactus { zone: > 0 } frappe) return (0, 0, Floor.up);

        var (x, etage, valeur) = ControllerCombat.GetBestPosExplosion(siege.Cote, frappe.zone, frappe.degats_percants);
        return x <= 1980 ? (valeur, x, Vrai(etage)) : (0, 0, Floor.up);
    }

    private (float, int, Floor) CalculBuche()
    {
        // It starts in debt, so a few targets are needed: four ordinary ones give 10, while one
        // tower under 400 life gives 15 by itself.
        var p = -50f;
        foreach (var ia in UnitsJ1)
            if (ia is not Fruit_Cactus && !EnHaut(ia) && !ia.isaerien) p += ia is { IsTower: true, viesync: < 400 } ? 65 : 15;
        return (p, 0, Floor.bottom);
    }

    private (float, int, Floor) CalculBombe(ModelFruit carte, bool defense)
    {
        var s = 0;
        foreach (var ia in UnitsJ1)
            if (ia is not Fruit_Cactus && !ia.IsTower && EnHaut(ia) && !ia.isaerien) s += Math.Min(ia.viesync, 300);
        return (s * 0.5f + (!defense && Nectar - NectarJ1 >= 3 ? 175 : 0), PosPlusAvanceUpJ1(carte, false) - Hasard(30, 150), Floor.up);
    }

    private (float, int, Floor) CalculBananeSlip()
    {
        // Amid the enemies, drawn a little towards the far end.
        var ennemis = UnitsJ1.FindAll(ia => ia is not Fruit_Cactus && EnHaut(ia) && ia.DistanceParcourueX is >= 0 and <= 14);
        // The extra 1200 does the drawing and also keeps the divisor above zero when nobody is
        // there. Enemies at 1000 and 800 give 3000 / 3 = 1000.
        var milieu = (1200 + Somme(ennemis, static ia => 1400 - 100 * ia.DistanceParcourueX)) / (ennemis.Count + 1);
        return (50 * ennemis.Count, (int)GameRandom.Between(milieu - 60, milieu + 20), Floor.up);
    }

    private (float, int, Floor) CalculBack()
    {
        // Behind the last of them.
        var ennemis = UnitsJ1.FindAll(ia => ia is not Fruit_Cactus && EnHaut(ia) && ia.DistanceParcourueX is >= 0.75f and <= 13);
        // The largest place belongs to the enemy who has come least far. The added 1200 is a lower
        // limit and spares Max an empty list.
        var dernier = ennemis.Select(static ia => Place(ia.DistanceParcourueX)).Append(1200).Max();
        return (50 * ennemis.Count, Math.Min(1345, dernier + Hasard(25, 95)), Floor.up);
    }

    private (float, int, Floor) CalculInvocateurs(bool defense)
    {
        var p = UnitsJ1.Count < 3 ? 100 : -50;
        if (J2HasTank) p += 150;
        if (!defense) p += 20;
        return (p, Hasard(10, 310), Floor.up);
    }

    /// <summary>
    /// With 8 nectar and three enemy units: 80 - 150 + 100 = 30.
    /// </summary>
    private (float, int, Floor) CalculPampi() => (Nectar * 10 - 50 * UnitsJ1.Count + 100, Hasard(35, 550), Floor.up);

    /// <summary>
    /// Enemies on the upper floor count in both terms: three enemies, two of them above, give 60 +
    /// 100 = 160.
    /// </summary>
    private (float, int, Floor) CalculTornade() => (20 * CountJ1 + 50 * Compter(UnitsJ1, ia => Compte(ia) && EnHaut(ia)), 0, Floor.up);

    private (float, int, Floor) CalculMelon()
    {
        var p = -225 * NombreMenacesPourAeriensSurBottom - 20 * CountJ1;
        if (Nectar > 7) p += 100;
        if (J2HasTank) p += 150;
        if (NectarJ1 < 3) p += 300;
        return (p, Hasard(1295, 1350), Floor.up);
    }

    private (float, int, Floor) CalculShaman()
    {
        var abri = J2HasTank ? 250 : 0;
        // From 5 nectar on each one more adds 150: 5 gives 150 and 7 gives 450, before the shelter
        // of a tank. Below 5 only a fifth of that shelter counts.
        var p = Nectar < 5 ? abri * 0.2f : abri + Nectar * 150 - 600;
        return (p - 200 * Menaces, Hasard(10, UnitsJ1.Count <= 1 ? 510 : 310), Floor.up);
    }

    private (float, int, Floor) CalculToLoad()
    {
        var p = HasJ1SurTop ? -500 : 500;
        if (Nectar < 7) p -= 200;
        return (p - 200 * Menaces, Hasard(10, UnitsJ1.Count <= 1 ? 160 : 150), Floor.up);
    }

    /// <summary>
    /// The place lies 200 to 349 behind the foremost enemy; the card's own strength plays no part
    /// in the worth.
    /// </summary>
    private (float, int, Floor) CalculPoly(ModelFruit carte) =>
        (PrixPlusAvanceJ1, PosPlusAvanceUpJ1(carte, arretAuxSoutiens: false) + Hasard(-200, -350), Floor.up);

    /// <summary>The enemies on the floor of its own towers, or about to come there: each makes a card that needs time worth less.</summary>
    private int Menaces =>
        Compter(UnitsJ1, ia => ia is not Fruit_Cactus && !ia.IsTower && Vit(ia) && (EnHaut(ia) || ia.DistanceParcourueX >= 12));
}
