/*
 * Builds the rows of the fighters that shoot from the ground, shoot in flight, or heal; Kinds
 * joins the three arrays to the list of fighters. Each row pairs a card with a factory, and the
 * factory sets the Shot and the aiming rules on the fighter it makes. Shooter adds default
 * targeting, Lemon and Princess build on Shooter for near twins, and healers bring their own
 * targeting. Shared shots such as Arrow are starting points: a row changes its copy through
 * "with", and what it does not name stays as it was.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using static Pellomar.Game.Fight.GestionnairePoolingProjectile;
using static Pellomar.Game.Params.ParamPouvoir;
using static Pellomar.Game.Units.Size;
using static Pellomar.Game.Units.Traits;
using Role = Pellomar.Game.Fight.AI_brain.type_Unite;

namespace Pellomar.Game.Units;

// Those who shoot.
public static partial class Fruits
{
    // Shots that several fighters use.
    private static Shot Arrow => new(Pool_Proj_Banane) { Muzzle = new(0.3f, 0.9f), Sounds = [(_IDSon.DecocheFleche, 0.85f)] };
    /// <summary>
    /// Being a property and not a field, it builds a new Shot at each read. The flying mango, for
    /// example, puts its own Muzzle (0.6, 0.5) and Angle 7 on it and keeps the projectile and the
    /// TirRot sound.
    /// </summary>
    private static Shot Fire => new(Pool_Proj_Fireball) { Muzzle = new(0.3f, 1.1f), Sounds = [(_IDSon.TirRot, 1)] };
    /// <summary>
    /// No sound is set here: both fighters that use it are AI_Abricot and bring a ToadSound, set on
    /// the fighter and not on the shot.
    /// </summary>
    private static Shot Magic => new(Pool_Proj_Abricot) { Muzzle = new(0.6f, 1.2f) };
    /// <summary>
    /// HasPower is part of the shared shot, so a card whose fighter throws it needs a power to go
    /// with it; the four rows that do so all name poison.
    /// </summary>
    private static Shot Potion =>
        new(Pool_Proj_Cerise) { Muzzle = new(0.6f, 0.6f), IsUntargeted = true, HasPower = true, Sounds = [(_IDSon.DecocheFleche, 0.65f)] };
    /// <summary>
    /// Both healers start from this. The one on foot adds IsUntargeted, the flying one swaps the
    /// projectile, and muzzle and sound stay common to the two.
    /// </summary>
    private static Shot Kiss => new(Pool_Proj_Myrtille) { Muzzle = new(0.4f, 0.7f), Sounds = [(_IDSon.TirBisou, 0.625f)] };

    /// <summary>
    /// Mind where a value is set. Inside the factory it belongs to the fighter, as Shot and Aim do;
    /// in a "with" after the call to Shooter it belongs to the row, as Size, OwnClips and
    /// CreateTargeting do, and there it replaces what Shooter put in. A bare new() makes a plain
    /// Fruit_Distance_Degats; rows with behaviour of their own name their class. In 10 / 50f the f
    /// matters: whole numbers would give 0 instead of 0.2.
    /// </summary>
    private static FruitKind[] Shooters() =>
    [
        Shooter(new(FruitNom.Carotte, Role.Attaquant, Medium, noPower, SweepsGround), "AI_Carotte", static () => new()
        {
            Shot = new(Pool_Proj_Carotte) { Angle = 8, HitsGround = true, Sounds = [(_IDSon.TirRoquette, 0.65f)] },
        }),
        Shooter(new(FruitNom.Bannane, Role.Attaquant, Medium, noPower, None), "AI_Banana", static () => new()
        {
            Shot = Arrow with { Angle = 15 },
            Laugh = (_IDSon.RireBananeMale, 10 / 50f),
            HasCooldownFromHit = true,
            OtherHeightGap = 2.5f,
            IsInLine = true,
        }),
        Shooter(new(FruitNom.Figuecollante, Role.Attaquant, Medium, TypePouvoir.ralentissement, StrikesWithPower), "AI_Figue", static () => new()
        {
            Shot = new(Pool_Proj_Tarte) { Angle = 15, HasPower = true },
            HasCooldownFromHit = true,
        }),
        Princess(FruitNom.PrincesseLeechieterrestre, "AI_PrincesseTerrestre", _IDSon.TirPrincesseSol),
        Shooter(new(FruitNom.Manguesol, Role.Tank, Big, noPower, Sweeps), "AI_DragoMangueSol", static () => new()
        {
            Shot = Fire with { BurstsAtHeight = true },
            OtherHeightAngle = 15,
            HasCooldownFromHit = true,
        }) with { Size = sturdy },
        Shooter(
            new(FruitNom.Abricotmagicienelectrique, Role.Attaquant, Medium, TypePouvoir.petit_eclair, StrikesWithPower),
            nameof(AI_ElectroAbricot), static () => new AI_ElectroAbricot()),
        Shooter(
            new(FruitNom.Abrico, Role.Attaquant, Medium, TypePouvoir.crapaud, DangerousInMelee | StrikesWithPower),
            nameof(AI_Abricot), static () => new AI_Abricot
            {
                Shot = Magic with { PointsAtTarget = true },
                ToadSound = (_IDSon.TirCrapaudMale, 0.85f),
            }),

        // With a head that turns.
        Lemon(new(FruitNom.Citron, Role.Attaquant, Small, noPower, None), "AI_Citron", new(Pool_Proj_Citron_Ete)),
        Lemon(
            new(FruitNom.Citrongivr, Role.Attaquant, Small, TypePouvoir.gel, StrikesWithPower),
            "AI_CitronGivre", new(Pool_Proj_Citron_Hiver) { HasPower = true }),
        Shooter(new(FruitNom.Fraisefille, Role.Attaquant, Medium, noPower, None), "AI_FraiseFille", static () => new()
        {
            Shot = new(Pool_Proj_Fraisette) { Muzzle = new(0.7f, 0.8f), Size = 0.9f, Sounds = [(_IDSon.TirFraiseFille, 0.75f)] },
            Aim = Aim.Head,
        }),
        Shooter(
            new(FruitNom.Cerisesol, Role.Attaquant, Small, TypePouvoir.poison, StrikesWithPower),
            "AI_CeriseSol", static () => new() { Shot = Potion, Aim = Aim.Head }),
        Shooter(
            new(FruitNom.Supercerise, Role.Attaquant, Medium, TypePouvoir.poison, StrikesWithPower),
            nameof(AI_Cerisekent), static () => new AI_Cerisekent { Shot = Potion, Aim = Aim.Head }) with
        {
            OwnClips =
            [
                CreateClip<AI_Cerisekent>(
                    AnimationStates.Transformation, 1, (0.55f, static unit => unit.Monte()), (0.9f, static unit => unit.RemplacerParSuperCerise())),
            ],
        },

        // With distances of their own.
        Shooter(
            new(FruitNom.Carottemortier, Role.Contrattak, Medium, noPower, NeverBlocks),
            nameof(AI_CarotteMortier), static () => new AI_CarotteMortier
            {
                Shot = new(Pool_Proj_Carotte_Mortier)
                {
                    Muzzle = new(0.4f, 0.9f),
                    Angle = 70,
                    HitsGround = true,
                    Sounds = [(_IDSon.TirMortier, 0.85f)],
                },
            }) with { CreateTargeting = static () => new() { _marge = AI_CarotteMortier.TooNear } },
        Shooter(
            new(FruitNom.Pechecerfvolant, Role.Contrattak, Medium, noPower, Priority | NeverBlocks),
            nameof(AI_PecheCerfVolant), static () => new AI_PecheCerfVolant
            {
                Shot = new(Pool_Proj_Tir_Peche) { Muzzle = new(1, 2.6f), Sounds = [(_IDSon.TirRoquette, 0.5f)] },
                OtherHeightGap = 3.5f,
            }),
    ];

    /// <summary>
    /// Kinds merely joins this array to the others, so a place in it does not by itself make a
    /// fighter fly. In the blackcurrant row, Small is the size on the card, while lower-case small
    /// is the number 0.5 for the row's Size. The twin cherries add a clip for SecondStrike, which
    /// calls HitEnnemy at half of 0.42, that is after 0.21 seconds.
    /// </summary>
    private static FruitKind[] FlyingShooters() =>
    [
        Shooter(new(FruitNom.Dragonruit, Role.Attaquant, Medium, noPower, SweepsSky), "AI_DragonFruit", static () => new()
        {
            Shot = new(Pool_Proj_Fireball_NoRota) { Muzzle = new(0.05f, 0.85f) },
            HasCooldownFromHit = true,
            HasRecoil = true,
        }),
        Shooter(new(FruitNom.DragonMangueerien, Role.Attaquant, Big, noPower, Sweeps), "AI_Mangue", static () => new()
        {
            Shot = Fire with { Muzzle = new(0.6f, 0.5f), Angle = 7 },
            Aim = Aim.Mango,
            HasCooldownFromHit = true,
            HasRecoil = true,
        }),
        Princess(FruitNom.PrincesseLeechivolante, "AI_PrincesseAerienne", _IDSon.TirPrincesseAir),
        Shooter(new(FruitNom.Pechedeltaplane, Role.Contrattak, Medium, noPower, Priority), "AI_PecheDeltaplane", static () => new()
        {
            Shot = new(Pool_Proj_Tir_Peche) { Muzzle = new(0.7f, 0.9f), Sounds = [(_IDSon.TirRoquette, 0.55f)] },
            IsInLine = true,
            HasRecoil = true,
        }),
        Shooter(
            new(FruitNom.Abricotvolant, Role.Attaquant, Medium, TypePouvoir.crapaud, DangerousInMelee | StrikesWithPower),
            "AI_AbricotPotter", static () => new AI_Abricot
            {
                Shot = Magic with { Duration = 2.5f },
                OtherHeightAngle = -60,
                ToadSound = (_IDSon.TirCrapaudFemale, 0.75f),
                HasRecoil = true,
            }),
        // Its eyes are narrow: it must be over its target, or its bombs fall short. They end below the flyers, whom no bomb hurts.
        Shooter(
            new(FruitNom.Melongolfiere, Role.Melon, Big, noPower, None),
            nameof(AI_Melon), static () => new AI_Melon { Shot = new(Pool_Proj_Melon) { Muzzle = new(0, -0.2f) } })
            with { Reach = (Bottom: -5, Top: -1.5f, Width: 1), CreateTargeting = static () => new() { OnlyNear = true } },
        Shooter(new(FruitNom.Bannanevolante, Role.Attaquant, Medium, noPower, None), "AI_BananeVolante", static () => new()
        {
            Shot = Arrow with { Muzzle = new(0.45f, 0.5f), Angle = 6 },
            Aim = Aim.Banana,
            Laugh = (_IDSon.RireBananeFemale, 11 / 50f),
            HasCooldownFromHit = true,
            IsInLine = true,
            HasRecoil = true,
        }),
        Shooter(new(FruitNom.Cassiscinq, Role.multiples, Small, noPower, None), nameof(AI_CassisVolant), static () => new AI_CassisVolant
        {
            Shot = new(Pool_Proj_Cassis) { Muzzle = new(0.4f, 0.5f), IsUntargeted = true },
            Aim = Aim.Blackcurrant,
            IsInLine = true,
        }) with { Size = small, Body = new(1.7f, 1.6f) },
        Shooter(
            new(FruitNom.Cerisevolanteseule, Role.Attaquant, Medium, TypePouvoir.poison, None),
            "AI_CeriseVolanteSolo", static () => new() { Shot = Potion, Aim = Aim.Cherry, HasRecoil = true }),
        Shooter(
            new(FruitNom.Doublecerisesvolantes, Role.Attaquant, Medium, TypePouvoir.poison, StrikesWithPower),
            nameof(AI_CerisesVolantesBinome), static () => new AI_CerisesVolantesBinome
            {
                Shot = Potion,
                Aim = Aim.Cherry,
                HasRecoil = true,
            }) with { OwnClips = [CreateClip<Abs_IA>(AnimationStates.SecondStrike, 0.42f, (0.5f, static unit => unit.HitEnnemy()))] },
    ];

    /// <summary>
    /// These rows skip Shooter and call the constructor directly, so they must name a
    /// CreateTargeting themselves. Both make an AI_Myrtille; the name, the card, the shot and the
    /// aim tell the two apart.
    /// </summary>
    private static FruitKind[] Healers() =>
    [
        new(
            new(FruitNom.Myrtille, Role.Soigneur, Small, noPower, Priority | NeverBlocks),
            nameof(AI_Myrtille), static () => new AI_Myrtille { Shot = Kiss with { IsUntargeted = true } })
        {
            // The method itself is handed over, not its result, so the targeting is made when the
            // row's delegate is called.
            CreateTargeting = CreateHealerTargeting,
        },
        new(new(FruitNom.MyrtilleAnge, Role.Soigneur, Medium, noPower, Priority), "AI_MyrtilleVolante", static () => new AI_Myrtille
        {
            Shot = Kiss with { Projectile = Pool_Proj_Myrtille_Volante },
            Aim = Aim.Blueberry,
        }) { CreateTargeting = CreateHealerTargeting },
    ];

    /// <summary>
    /// The factory must return a Fruit_Distance_Degats or a class derived from it. Targeting is
    /// made by a delegate, so each call gives a new object with default settings; a row that needs
    /// others replaces the delegate through "with".
    /// </summary>
    private static FruitKind Shooter(FruitCard card, string name, Func<Fruit_Distance_Degats> createFighter) =>
        new(card, name, createFighter) { CreateTargeting = static () => new() };

    /// <summary>
    /// The caller's shot supplies the projectile and HasPower. Muzzle, Size and Sounds are
    /// overwritten here, so setting them in a row has no effect. The lambda captures shot and
    /// therefore cannot be static like its neighbours.
    /// </summary>
    private static FruitKind Lemon(FruitCard card, string name, Shot shot) => Shooter(card, name, () => new()
    {
        Shot = shot with { Muzzle = new(0.6f, 0.95f), Size = 0.9f, Sounds = [(_IDSon.TirCitron, 0.375f)] },
        Aim = Aim.Head,
        HasRangeByRank = true,
    });

    /// <summary>
    /// Serves the princess on the ground and the one in the air, which differ in number, name and
    /// first sound. The sparkle of Paillettes accompanies both, and a change of angle or height gap
    /// here reaches both.
    /// </summary>
    private static FruitKind Princess(int num, string name, _IDSon sound) =>
        Shooter(new(num, Role.Attaquant, Small, noPower, None), name, () => new()
        {
            Shot = new(Pool_Proj_Princesse) { Muzzle = new(0.8f, 1.2f), Angle = 30, Sounds = [(sound, 0.55f), (_IDSon.Paillettes, 0.65f)] },
            OtherHeightGap = 2.5f,
        });

    /// <summary>
    /// Returns a new object at each call, so two healers do not share targeting state through it.
    /// Heal is the one setting that departs from the defaults.
    /// </summary>
    private static Targetting_Distance CreateHealerTargeting() => new() { Heal = true };
}
