/*
 * Turns the unit lists of both sides into the counts, yes-or-no signs and landing places that the
 * bot weighs before a move. Vit, SurLeTerrain and Compte are the shared filters, and Vu puts
 * floors into the bot's own view. HasToPlay polls J1DetectSage, CountJ1 and CountJ2 to decide
 * whether to act. Nothing is stored here, so two reads may differ, the more so where a random
 * margin is drawn.
 */
using Pellomar.Game.Match.Units;
using Pellomar.Game.Params;
using static Pellomar.Game.Match.Fight.AI_brain;
using static Pellomar.Game.Match.Fight.Helpers_Getters_Fruits;

namespace Pellomar.Game.Match.Fight;

// What it reads off the field.
public sealed partial class Cerveau
{
    private List<Abs_IA> UnitsJ1 => ControllerCombat.Units(!siege.Cote);
    private List<Abs_IA> UnitsJ2 => ControllerCombat.Units(siege.Cote);

    private bool EnHaut(Abs_IA ia) => Vu(ia) == Floor.up;
    /// <summary>
    /// Vrai swaps the floors only when siege.Cote is true, and a second swap undoes the first, so
    /// the one method translates both ways between the field and the bot's view.
    /// </summary>
    private Floor Vu(Abs_IA ia) => Vrai(ia.FloorFruit);
    private static bool Vit(Abs_IA ia) => ia.viesync > 0;
    /// <summary>
    /// The bounds are uneven: a unit at exactly -2 is out, one at exactly 15 is in.
    /// </summary>
    private static bool SurLeTerrain(Abs_IA ia) => ia.DistanceParcourueX is > -2 and <= 15;
    private static bool Compte(Abs_IA ia) => ia is not Fruit_Cactus && !ia.IsTower && Vit(ia) && SurLeTerrain(ia);

    private int CountJ1 => Compter(UnitsJ1, Compte);
    private int CountJ2 => Compter(UnitsJ2, Compte);
    /// <summary>
    /// This count and the next overlap near the ends: an enemy on the lower floor at 12 is in both,
    /// and so is one on the upper floor at 1. Their sum can therefore exceed CountJ1.
    /// </summary>
    private int CountJ1Up => Compter(UnitsJ1, ia => Compte(ia) && !ia.PasMechant && (EnHaut(ia) || ia.DistanceParcourueX >= 10.5f));
    private int CountJ1Bottom => Compter(UnitsJ1, ia => Compte(ia) && !ia.PasMechant && (!EnHaut(ia) || ia.DistanceParcourueX <= 1.5f));
    /// <summary>
    /// Unlike CountJ1, this asks for life but not for a position, so a living unit outside the
    /// bounds of SurLeTerrain still counts.
    /// </summary>
    private int GetNbUnitsJ1 =>
        Compter(UnitsJ1, static ia => !ia.IsTower && ia is not Fruit_Cactus && Vit(ia) && ia.NumFruit != FruitNom.Cassiscinq);
    private int GetNbUnitsFortesJ2 =>
        Compter(UnitsJ2, static ia => !ia.IsTower && ia is not Fruit_Cactus && Vit(ia)
            && ia.NumFruit is not (FruitNom.Raisinstrois or FruitNom.Cassiscinq));
    private int GetNbUnitsJ2 => Compter(UnitsJ2, static ia => !ia.IsTower && ia is not Fruit_Cactus && Vit(ia));
    /// <summary>
    /// Drops attack type TERRE, which CantShoot bars from flyers, and TOUR. No floor is tested, so
    /// enemies on both are counted.
    /// </summary>
    private int NombreMenacesPourAeriensSurBottom =>
        Compter(UnitsJ1, static ia => !ia.IsTower && Vit(ia) && SurLeTerrain(ia) && !ia.PasMechant
        && ia.monFruit.attaque_type is not (ParamsJeu.AttaqueType.TERRE or ParamsJeu.AttaqueType.TOUR));

    /// <summary>Somebody comes for its towers. Asked in every frame of its patience: a loop takes no memory.</summary>
    private bool J1DetectSage
    {
        get
        {
            // The range opens at 0.5, later than in SurLeTerrain, so an enemy at 0 does not yet
            // rouse the bot.
            foreach (var ia in UnitsJ1)
                if (!ia.IsTower && Vit(ia) && ia.DistanceParcourueX is >= 0.5f and <= 15 && EnHaut(ia)) return true;

            return false;
        }
    }

    private bool HasJ1SurTop => UnitsJ1.Exists(ia => Compte(ia) && EnHaut(ia));
    private bool HasJ1SurBottom => UnitsJ1.Exists(ia => Compte(ia) && !EnHaut(ia));
    private bool HasJ2SurBottom => UnitsJ2.Exists(ia => Compte(ia) && !EnHaut(ia));
    /// <summary>
    /// Also true when there is no enemy at all; a healer near the border does not make it false.
    /// </summary>
    private bool NoJ1UPNearBorder => !UnitsJ1.Exists(ia => Compte(ia) && EnHaut(ia) && ia.DistanceParcourueX < 1.5f && !ia.isHealer);
    private bool HasJ2StrongBottom =>
        UnitsJ2.Exists(ia => Compte(ia) && ia.viesync >= 1000 && !ia.CantBeHealed && !ia.PasMechant && !EnHaut(ia));
    private bool J2HasTank => ControllerCombat.HasTank(siege.Cote);
    private bool CheckSiCosmo => UnitsJ1.Exists(static ia => SurLeTerrain(ia) && Vit(ia) && ia.NumFruit == FruitNom.Poirecosmonaute);
    /// <summary>The card strikes with a power, and an enemy on the field feels none.</summary>
    private bool CheckSiAnanasEtMoiPouvoir(int num) =>
        isTapeurAvecPouvoir(num) && UnitsJ1.Exists(static ia => ia.NumFruit == FruitNom.Ananas);
    /// <summary>
    /// With volants false, a flying tank is passed over.
    /// </summary>
    private bool J1HasTank(bool volants) => UnitsJ1.Exists(ia => Compte(ia) && ia.WhatAmI == type_Unite.Tank && (volants || !ia.isaerien));
    private bool HasZoneFruit(bool auSol) => UnitsJ1.Exists(ia => ia is not Fruit_Cactus && ia.DistanceParcourueX is >= 0 and <= 14
        && Fruits.Card(ia.NumFruit).Is(auSol ? Traits.SweepsGround : Traits.SweepsSky));

    /// <summary>Its lightning would be worth it.</summary>
    public bool ZeusUtile
    {
        get
        {
            var vus = 0;
            foreach (var ia in UnitsJ1)
            {
                // Cards in isNotForZeus drop out before either test below, so they can't count
                // even as priority targets.
                if (!Compte(ia) || isNotForZeus(ia.NumFruit)) continue;
                // One priority target is enough; otherwise it takes two ordinary ones.
                if (isCiblePrio(ia.NumFruit) || ++vus >= 2) return true;
            }

            return false;
        }
    }

    /// <summary>Where an enemy stands, counted from the bot's own end.</summary>
    private static int Place(float x) => (int)(1400 - 100 * x);

    private static bool CantShoot(ModelFruit carte, Abs_IA ia) =>
        carte.attaque_type == (ia.isaerien ? ParamsJeu.AttaqueType.TERRE : ParamsJeu.AttaqueType.CIEL);

    /// <summary>
    /// Just behind the enemy who has come furthest above and whom the card can hit; maybe no further than the first supporter.
    /// </summary>
    private int PosPlusAvanceUpJ1(ModelFruit carte, bool arretAuxSoutiens)
    {
        var a = 0f;
        foreach (var ia in UnitsJ1)
        {
            if (!EnHaut(ia) || ia is Fruit_Cactus || !SurLeTerrain(ia) || !Vit(ia) || CantShoot(carte, ia)) continue;

            // The margin stays in a, so a later enemy must pass the padded value: after one at 6,
            // which leaves a near 7.5, one at 7 changes nothing.
            if (ia.DistanceParcourueX > a) a = ia.DistanceParcourueX + GameRandom.Between(1.35f, 1.65f);
            // The supporter's own distance has been weighed before the loop stops. One that the
            // card cannot hit was skipped above and stops nothing.
            if (arretAuxSoutiens && ia.PasMechant) break;
        }

        // An enemy at 6 with a margin of 1.5 gives 650; with nobody to hit, a is still 0 and the
        // place is 1400.
        return Place(a);
    }

    /// <summary>Close behind somebody who is helpless at close quarters; -1 when there is nobody.</summary>
    private int PosUpFruitAColler(float marge, bool solSeulement)
    {
        if (ParamsPartie.Arene <= 2 && !entrainement) return -1;

        foreach (var ia in UnitsJ1)
        {
            if (!EnHaut(ia) || ia is Fruit_Cactus || (solSeulement && ia.isaerien) || haveToStayFar(ia.NumFruit)) continue;
            // The first match in list order wins, not the furthest. A ranged enemy needs 51 life
            // or more, a priority target has no such threshold.
            if ((ia._isDistance && ia.viesync >= 51) || isCiblePrio(ia.NumFruit)) return Place(ia.DistanceParcourueX + marge);
        }

        return -1;
    }

    /// <summary>Where a ninja lands.</summary>
    private (int, Floor) PosPlusAvanceJ1(int num)
    {
        var (a, etage, place) = (0f, Floor.up, 0);
        foreach (var ia in UnitsJ1)
        {
            if (ia is Fruit_Cactus || (!SurLeTerrain(ia) && !ia.IsTower) || !Vit(ia)) continue;
            // PruneNinjasol looks only at enemies on the ground, any other card only at flyers;
            // towers pass for both.
            if (!ia.IsTower && ia.isaerien == (num == FruitNom.PruneNinjasol)) continue;

            if (ia.DistanceParcourueX > a) (a, etage) = (ia.DistanceParcourueX + GameRandom.Between(0.55f, 1.75f), Vu(ia));
            place = Place(a);
            // On the lower floor the place is capped: a at 4 would give 1000 and becomes 900.
            if (place > 900 && etage == Floor.bottom) place = 900;
            // A support or ranged unit ends the search at once. The place may still come from an
            // earlier, more advanced enemy, while the floor is this unit's own.
            if (!ia.IsTower
                && (ia.WhatAmI is type_Unite.Contrattak or type_Unite.Soigneur or type_Unite.Invocateur
                || (ia.WhatAmI == type_Unite.Attaquant && ia._isDistance)))
                return (place, Vu(ia));
        }

        return (place, etage);
    }

    /// <summary>Where its healers are of use.</summary>
    private int PosPlusAvanceUpJ2
    {
        get
        {
            var avance = 0f;
            foreach (var ia in UnitsJ2)
            {
                if (ia is Fruit_Cactus) continue;
                // One unit of its own on the lower floor with more than 400 life settles the
                // place, whatever the others do.
                if (!EnHaut(ia) && ia.viesync > 400) return 1320;

                avance = Math.Max(avance, ia.DistanceParcourueX);
            }

            // The cast comes before the product, so 7.8 gives 700, and an empty list gives 0.
            return 100 * (int)avance;
        }
    }

    /// <summary>What becoming the foremost enemy would be worth.</summary>
    private int PrixPlusAvanceJ1
    {
        get
        {
            var (b, cout) = (0f, 0);
            foreach (var ia in UnitsJ1)
            {
                if (ia is Fruit_Cactus || ia.IsTower || !EnHaut(ia) || ia.WhatAmI is type_Unite.Soigneur or type_Unite.Invocateur) continue;
                if (ia.DistanceParcourueX > b)
                    (b, cout) = (ia.DistanceParcourueX + GameRandom.Between(0.55f, 1.75f), ModelsFruits.GetCoutFruitByNum(ia.NumFruit));
            }

            // A card costing 4 gives 50, one costing 2 gives 0, and no eligible enemy gives -50.
            return cout * 25 - 50;
        }
    }
}
