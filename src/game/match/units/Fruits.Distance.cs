/*
 * Describes the fighters that act from afar, on the ground, in the air and as healers, with the
 * shots they use. Each row gives Yeux, from which FicheFruit.Creer makes a child object that holds
 * a collider and the targeting. No row replaces Gestes.Frappe or sets Frappe, so the common strike
 * calls HitEnnemy after 0.21 seconds, half of 0.42. The shared shots are read inside the creature
 * functions, so every fighter gets a Tir built for it, and a row can change its copy without
 * touching the others.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using static Pellomar.Game.Match.Fight.GestionnairePoolingProjectile;
using static Pellomar.Game.Match.Units.Size;
using static Pellomar.Game.Match.Units.Traits;
using static Pellomar.Game.Params.ParamPouvoir;
using Role = Pellomar.Game.Match.Fight.AI_brain.type_Unite;

namespace Pellomar.Game.Match.Units;

// Those who shoot.
public static partial class Fruits
{
    // Shots that several know.
    private static Tir Fleche => new(Pool_Proj_Banane) { Bouche = new(0.3f, 0.9f), Sons = [(_IDSon.DecocheFleche, 0.85f)] };
    /// <summary>
    /// A row's "with" replaces only what it names. The ground mango keeps this mouth and sound and
    /// adds SecuY; the flying one moves the mouth to (0.6, 0.5), adds an angle and still keeps the
    /// sound.
    /// </summary>
    private static Tir Feu => new(Pool_Proj_Fireball) { Bouche = new(0.3f, 1.1f), Sons = [(_IDSon.TirRot, 1)] };
    /// <summary>
    /// Names no sounds: the two rows that use it set SonGrenouille on the fighter instead.
    /// </summary>
    private static Tir Magie => new(Pool_Proj_Abricot) { Bouche = new(0.6f, 1.2f) };
    /// <summary>
    /// AvecPouvoir goes with the card: each row that throws this has the poison power. A new row
    /// without a power would have to turn the flag off again.
    /// </summary>
    private static Tir Potion =>
        new(Pool_Proj_Cerise) { Bouche = new(0.6f, 0.6f), SansCible = true, AvecPouvoir = true, Sons = [(_IDSon.DecocheFleche, 0.65f)] };
    /// <summary>
    /// The ground healer adds SansCible, the flying one swaps the projectile; mouth and sound stay
    /// common to both.
    /// </summary>
    private static Tir Baiser => new(Pool_Proj_Myrtille) { Bouche = new(0.4f, 0.7f), Sons = [(_IDSon.TirBisou, 0.625f)] };

    /// <summary>
    /// Rows that need nothing special write new() and get a plain Fruit_Distance_Degats under a
    /// name of their own; the others name their class. Supercerise keeps its common strike and
    /// gains a change of shape of one second: Monte comes at 0.55, and RemplacerParSuperCerise at
    /// 0.9, while the gesture is still playing. The mortar replaces the plain eyes that Tireur gave
    /// it, with a margin read from AI_CarotteMortier.
    /// </summary>
    private static FicheFruit[] Tireurs() =>
    [
        Tireur(new(FruitNom.Carotte, Role.Attaquant, Medium, noPower, SweepsGround), "AI_Carotte", static () => new()
        {
            Tir = new(Pool_Proj_Carotte) { Angle = 8, AuSol = true, Sons = [(_IDSon.TirRoquette, 0.65f)] },
        }),
        Tireur(new(FruitNom.Bannane, Role.Attaquant, Medium, noPower, None), "AI_Banana", static () => new()
        {
            Tir = Fleche with { Angle = 15 },
            Rire = (_IDSon.RireBananeMale, 10 / 50f),
            DepuisLeCoup = true,
            EcartAutreHauteur = 2.5f,
            EnFile = true,
        }),
        Tireur(new(FruitNom.Figuecollante, Role.Attaquant, Medium, TypePouvoir.ralentissement, PowerStrikes), "AI_Figue", static () => new()
        {
            Tir = new(Pool_Proj_Tarte) { Angle = 15, AvecPouvoir = true },
            DepuisLeCoup = true,
        }),
        Princesse(FruitNom.PrincesseLeechieterrestre, "AI_PrincesseTerrestre", _IDSon.TirPrincesseSol),
        Tireur(new(FruitNom.Manguesol, Role.Tank, Big, noPower, Sweeps), "AI_DragoMangueSol", static () => new()
        {
            Tir = Feu with { SecuY = true },
            AngleAutreHauteur = 15,
            DepuisLeCoup = true,
        }) with { Taille = costaud },
        Tireur(
            new(FruitNom.Abricotmagicienelectrique, Role.Attaquant, Medium, TypePouvoir.petit_eclair, PowerStrikes),
            nameof(AI_ElectroAbricot), static () => new AI_ElectroAbricot()),
        Tireur(
            new(FruitNom.Abrico, Role.Attaquant, Medium, TypePouvoir.crapaud, KeepAway | PowerStrikes),
            nameof(AI_Abricot), static () => new AI_Abricot
            {
                Tir = Magie with { Pointe = true },
                SonGrenouille = (_IDSon.TirCrapaudMale, 0.85f),
            }),

        // With a head that turns.
        Citron(new(FruitNom.Citron, Role.Attaquant, Small, noPower, None), "AI_Citron", new(Pool_Proj_Citron_Ete)),
        Citron(
            new(FruitNom.Citrongivr, Role.Attaquant, Small, TypePouvoir.gel, PowerStrikes),
            "AI_CitronGivre", new(Pool_Proj_Citron_Hiver) { AvecPouvoir = true }),
        Tireur(new(FruitNom.Fraisefille, Role.Attaquant, Medium, noPower, None), "AI_FraiseFille", static () => new()
        {
            Tir = new(Pool_Proj_Fraisette) { Bouche = new(0.7f, 0.8f), Taille = 0.9f, Sons = [(_IDSon.TirFraiseFille, 0.75f)] },
            Visee = Visee.Tete,
        }),
        Tireur(
            new(FruitNom.Cerisesol, Role.Attaquant, Small, TypePouvoir.poison, PowerStrikes),
            "AI_CeriseSol", static () => new() { Tir = Potion, Visee = Visee.Tete }),
        Tireur(
            new(FruitNom.Supercerise, Role.Attaquant, Medium, TypePouvoir.poison, PowerStrikes),
            nameof(AI_Cerisekent), static () => new AI_Cerisekent { Tir = Potion, Visee = Visee.Tete }) with
        {
            Propres =
            [
                Geste<AI_Cerisekent>(
                    Gestes.Transformation, 1, (0.55f, static ia => ia.Monte()), (0.9f, static ia => ia.RemplacerParSuperCerise())),
            ],
        },

        // With distances of their own.
        Tireur(
            new(FruitNom.Carottemortier, Role.Contrattak, Medium, noPower, NeverBlocks),
            nameof(AI_CarotteMortier), static () => new AI_CarotteMortier
            {
                Tir = new(Pool_Proj_Carotte_Mortier)
                {
                    Bouche = new(0.4f, 0.9f),
                    Angle = 70,
                    AuSol = true,
                    Sons = [(_IDSon.TirMortier, 0.85f)],
                },
            }) with { Yeux = static () => new() { _marge = AI_CarotteMortier.TropPres } },
        Tireur(
            new(FruitNom.Pechecerfvolant, Role.Contrattak, Medium, noPower, Priority | NeverBlocks),
            nameof(AI_PecheCerfVolant), static () => new AI_PecheCerfVolant
            {
                Tir = new(Pool_Proj_Tir_Peche) { Bouche = new(1, 2.6f), Sons = [(_IDSon.TirRoquette, 0.5f)] },
                EcartAutreHauteur = 3.5f,
            }),
    ];

    /// <summary>
    /// The melon's Atteint gives its eyes a collider 1 wide and 3.5 high, from -1.5 down to -5,
    /// with its centre at -3.25, so all of it lies below the fighter. The pair of cherries has two
    /// striking gestures, the common one and SecondeFrappe, and each calls HitEnnemy once, halfway
    /// through.
    /// </summary>
    private static FicheFruit[] TireursVolants() =>
    [
        Tireur(new(FruitNom.Dragonruit, Role.Attaquant, Medium, noPower, SweepsSky), "AI_DragonFruit", static () => new()
        {
            Tir = new(Pool_Proj_Fireball_NoRota) { Bouche = new(0.05f, 0.85f) },
            DepuisLeCoup = true,
            Recule = true,
        }),
        Tireur(new(FruitNom.DragonMangueerien, Role.Attaquant, Big, noPower, Sweeps), "AI_Mangue", static () => new()
        {
            Tir = Feu with { Bouche = new(0.6f, 0.5f), Angle = 7 },
            Visee = Visee.Mangue,
            DepuisLeCoup = true,
            Recule = true,
        }),
        Princesse(FruitNom.PrincesseLeechivolante, "AI_PrincesseAerienne", _IDSon.TirPrincesseAir),
        Tireur(new(FruitNom.Pechedeltaplane, Role.Contrattak, Medium, noPower, Priority), "AI_PecheDeltaplane", static () => new()
        {
            Tir = new(Pool_Proj_Tir_Peche) { Bouche = new(0.7f, 0.9f), Sons = [(_IDSon.TirRoquette, 0.55f)] },
            EnFile = true,
            Recule = true,
        }),
        Tireur(
            new(FruitNom.Abricotvolant, Role.Attaquant, Medium, TypePouvoir.crapaud, KeepAway | PowerStrikes),
            "AI_AbricotPotter", static () => new AI_Abricot
            {
                Tir = Magie with { Duree = 2.5f },
                AngleAutreHauteur = -60,
                SonGrenouille = (_IDSon.TirCrapaudFemale, 0.75f),
                Recule = true,
            }),
        // Its eyes are narrow: it must be over its target, or its bombs fall short. They end below the flyers, whom no bomb hurts.
        Tireur(
            new(FruitNom.Melongolfiere, Role.Melon, Big, noPower, None),
            nameof(AI_Melon), static () => new AI_Melon { Tir = new(Pool_Proj_Melon) { Bouche = new(0, -0.2f) } })
            with { Atteint = (Bas: -5, Haut: -1.5f, Large: 1), Yeux = static () => new() { OnlyNear = true } },
        Tireur(new(FruitNom.Bannanevolante, Role.Attaquant, Medium, noPower, None), "AI_BananeVolante", static () => new()
        {
            Tir = Fleche with { Bouche = new(0.45f, 0.5f), Angle = 6 },
            Visee = Visee.Banane,
            Rire = (_IDSon.RireBananeFemale, 11 / 50f),
            DepuisLeCoup = true,
            EnFile = true,
            Recule = true,
        }),
        Tireur(new(FruitNom.Cassiscinq, Role.multiples, Small, noPower, None), nameof(AI_CassisVolant), static () => new AI_CassisVolant
        {
            Tir = new(Pool_Proj_Cassis) { Bouche = new(0.4f, 0.5f), SansCible = true },
            Visee = Visee.Cassis,
            EnFile = true,
        }) with { Taille = petit, Corps = new(1.7f, 1.6f) },
        Tireur(
            new(FruitNom.Cerisevolanteseule, Role.Attaquant, Medium, TypePouvoir.poison, None),
            "AI_CeriseVolanteSolo", static () => new() { Tir = Potion, Visee = Visee.Cerise, Recule = true }),
        Tireur(
            new(FruitNom.Doublecerisesvolantes, Role.Attaquant, Medium, TypePouvoir.poison, PowerStrikes),
            nameof(AI_CerisesVolantesBinome), static () => new AI_CerisesVolantesBinome
            {
                Tir = Potion,
                Visee = Visee.Cerise,
                Recule = true,
            }) with { Propres = [Geste<Abs_IA>(Gestes.SecondeFrappe, 0.42f, (0.5f, static ia => ia.HitEnnemy()))] },
    ];

    /// <summary>
    /// These rows do not go through Tireur, so each must name its eyes itself. With neither Yeux
    /// nor Atteint, Creer would add no child object, and the healer would have nothing to find its
    /// friends with.
    /// </summary>
    private static FicheFruit[] Soigneurs() =>
    [
        new(
            new(FruitNom.Myrtille, Role.Soigneur, Small, noPower, Priority | NeverBlocks),
            nameof(AI_Myrtille), static () => new AI_Myrtille { Tir = Baiser with { SansCible = true } }) { Yeux = Amis },
        new(new(FruitNom.MyrtilleAnge, Role.Soigneur, Medium, noPower, Priority), "AI_MyrtilleVolante", static () => new AI_Myrtille
        {
            Tir = Baiser with { Projectile = Pool_Proj_Myrtille_Volante },
            Visee = Visee.Myrtille,
        }) { Yeux = Amis },
    ];

    /// <summary>
    /// Supplies the plain eyes, which a row may replace through "with". Such a copy also takes over
    /// the clips already built, if there are any. Propres or Frappe must therefore be changed
    /// before Clips is first read, as the rows here do; later the copy would go on with the old
    /// gestures.
    /// </summary>
    private static FicheFruit Tireur(FruitCard card, string nom, Func<Fruit_Distance_Degats> creature) =>
        new(card, nom, creature) { Yeux = static () => new() };

    /// <summary>
    /// Mouth, size and sound are set here and override what the given shot says about them; its
    /// projectile and AvecPouvoir remain, which is how the frosted lemon keeps its power. The
    /// "with" runs for each new fighter and leaves the given shot as it was.
    /// </summary>
    private static FicheFruit Citron(FruitCard card, string nom, Tir tir) => Tireur(card, nom, () => new()
    {
        Tir = tir with { Bouche = new(0.6f, 0.95f), Taille = 0.9f, Sons = [(_IDSon.TirCitron, 0.375f)] },
        Visee = Visee.Tete,
        PorteeParRang = true,
    });

    /// <summary>
    /// The ground and the flying princess differ only in number, name and first sound. Both sounds
    /// are in the list, so the glitter is common to them.
    /// </summary>
    private static FicheFruit Princesse(int num, string nom, _IDSon son) =>
        Tireur(new(num, Role.Attaquant, Small, noPower, None), nom, () => new()
        {
            Tir = new(Pool_Proj_Princesse) { Bouche = new(0.8f, 1.2f), Angle = 30, Sons = [(son, 0.55f), (_IDSon.Paillettes, 0.65f)] },
            EcartAutreHauteur = 2.5f,
        });

    /// <summary>
    /// Heal is all that sets these apart from the plain eyes. The rows hand over the method itself,
    /// not its result, so each healer gets new eyes.
    /// </summary>
    private static Targetting_Distance Amis() => new() { Heal = true };
}
