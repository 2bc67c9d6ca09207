/*
 * Builds the catalogue entries of the fighters that strike at close range. An entry joins a card,
 * which the rules and bots read, with measures shared by the whole kind and a factory that
 * FruitKind.Create runs once per fighter. Settings inside the factory's braces therefore belong to
 * one fighter, while Size, Body, Reach and OwnClips outside them belong to the kind. Brawlers and
 * SplashBrawlers list the entries, the latter giving its fighters a Zone; Orange, Papaya and Ninja
 * build variants that differ in a few arguments.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using static Pellomar.Game.Flow.DropRules;
using static Pellomar.Game.Params.ParamPouvoir;
using static Pellomar.Game.Units.Size;
using static Pellomar.Game.Units.Traits;
using Role = Pellomar.Game.Fight.AI_brain.type_Unite;

namespace Pellomar.Game.Units;

// Those who strike whom they meet.
public static partial class Fruits
{
    /// <summary>
    /// Shared as MaxDist by the strawberry, both oranges and PasMignon, so a change here moves all
    /// of them. It is apart from Reach, which adds a collider of its own.
    /// </summary>
    private const float longArms = 4.25f;

    /// <summary>
    /// Read inside the factories, so the word is built when a fighter is created, not when the list
    /// is.
    /// </summary>
    private static Fruit_Melee.HitWord Pow => new(KindOfMomoma.Pow, EvenInvincible: true);
    private static Fruit_Melee.HitWord BigOutch => new(KindOfMomoma.Outch, IsAboveHead: true);

    /// <summary>
    /// A call makes new kinds, and a kind caches its own Clips. Motions added to the clips of one
    /// call's result would be absent from those of another.
    /// </summary>
    private static FruitKind[] Brawlers() =>
    [
        new(new(FruitNom.fraise, Role.Attaquant, Medium, noPower, None), "AI_Fraise", static () => new Fruit_Melee
        {
            MaxDist = longArms,
            HasCommonSound = true,
            Sounds = [(_IDSon.HitFraise, 1)],
        }),
        new(new(FruitNom.Poire, Role.Tank, Big, noPower, None), "AI_Pear", static () => new Fruit_Melee
        {
            Word = new(KindOfMomoma.Boing, EvenInvincible: true),
            Sounds = [(_IDSon.AttaquePoire, 0.85f), (_IDSon.HitPoire, 0.95f)],
        }),
        new(
            new(FruitNom.Raisinstrois, Role.multiples, Small, noPower, None),
            nameof(AI_Raisin), static () => new AI_Raisin { GroupFormation = Fruit_Melee.Formation.InLine })
        {
            // The lower-case size scales the drawing; Small on the card decides how far across the
            // lane it walks. Create lifts the box by half its height, here 0.75, so it spans 0 to
            // 1.5 and stands on the ground.
            Size = small,
            Body = new(2.2f, 1.5f),
        },
        new(
            new(FruitNom.Superceriseinvo, Role.Attaquant, Medium, noPower, None),
            "AI_SuperCerise", static () => new Fruit_Melee { ContactRule = ContactRule.Reckless, Word = BigOutch })
        {
            // Becomes an "arm" collider 2 - (-5) = 7 high, centred at -1.5, beside the usual body.
            // Without CreateTargeting, Create casts the fighter to Fruit_Melee for the arm's
            // sensor, so a factory paired with a Reach must return one.
            Reach = (Bottom: -5, Top: 2, Width: 2.1f),
        },
        new(new(FruitNom.Ananas, Role.Tank, Big, TypePouvoir.invincible, None), nameof(AI_Ananas), static () => new AI_Ananas
        {
            ContactRule = ContactRule.Common with { CanBeSpawning = true },
            Word = Pow,
            Sounds = [(_IDSon.HitGromb, 0.55f)],
        }) { Size = sturdy },
        new(
            new(FruitNom.Pastequeboxeur, Role.Attaquant, Medium, TypePouvoir.petit_eclair, DangerousInMelee | NeverBlocks),
            nameof(AI_GrombBoxeur), static () => new AI_GrombBoxeur
            {
                ContactRule = ContactRule.Reckless with { CanBeSpawning = true },
                GroupFormation = Fruit_Melee.Formation.InLine,
            }) { Size = sturdy },
        new(new(FruitNom.NoixdeCoco, Role.Tank, Big, noPower, NeverBlocks), nameof(AI_NoixCoco), static () => new AI_NoixCoco
        {
            ContactRule = ContactRule.Ram,
            CanLaugh = true,
            Word = null,
            Sounds = [(_IDSon.HitNodkoko, 1)],
        }) { Size = sturdy },
        new(new(FruitNom.MamieKiwi, Role.Attaquant, Medium, TypePouvoir.rage, None), "AI_MamieKiwi", static () => new AI_Granny
        {
            ContactRule = ContactRule.All,
            Word = null,
            Sounds = [(_IDSon.PatatesMamie, 1)],
        }) { Reach = (Bottom: 0, Top: 7, Width: 2.1f) },
        new(new(FruitNom.MamieKiwivolante, Role.Attaquant, Medium, TypePouvoir.rage, None), "AI_MamiePoppins", static () => new AI_Granny
        {
            ContactRule = ContactRule.SkyAndTowers,
            Sounds = [(_IDSon.PatatesMamie, 1)],
        }),
        new(
            new(FruitNom.Mignon, Role.ToLoad, Medium, TypePouvoir.monstre, Priority),
            nameof(AI_Mignon), static () => new AI_Mignon { Word = null })
        {
            // The change into PasMignon hangs on the clip: its callback comes at 0.9 of a length
            // of 1. Create adds an Animator only when there is a Body, so this kind needs both.
            Size = small,
            Body = new(1.8f, 1.6f),
            OwnClips = [CreateClip<AI_Mignon>(AnimationStates.Transformation, 1, (0.9f, static unit => unit.PopEnPasMignon()))],
        },
        Papaya(FruitNom.PapayeSol, "AI_PapayeSol", ContactRule.All with { CanBeSpawning = true }),
        Papaya(FruitNom.PapayeCiel, "AI_PapayeCiel", ContactRule.All with { CanBeBuried = true }) with
        {
            Reach = (Bottom: -5, Top: 2, Width: 2.1f),
        },
        Ninja(FruitNom.PruneNinjasol, Sweeps, "AI_NinjaSol", interval: 1.05f, (_IDSon.SautNinja, 0.32f), soundChance: 0.3f),
        Ninja(FruitNom.PruneNinjaAir, None, "AI_NinjaAerien", interval: 0.95f, (_IDSon.SautNinjaAir, 0.65f), soundChance: 1),
    ];

    // Their blow reaches all around the one they meet.
    private static FruitKind[] SplashBrawlers() =>
    [
        Orange(new(FruitNom.Orangete, Role.Attaquant, Small, noPower, Sweeps), "AI_Orange", isFrosted: false),
        Orange(
            new(FruitNom.Orangegivr, Role.Attaquant, Small, TypePouvoir.gel, DangerousInMelee | StrikesWithPower | Sweeps),
            "AI_OrangeGivre", isFrosted: true),
        new(new(FruitNom.Grombsteque, Role.Tank, Big, noPower, None), nameof(AI_Pasteque), static () => new AI_Pasteque
        {
            HasCooldownFromHit = true,
            Zone = new(),
            Word = BigOutch,
            Sounds = [(_IDSon.HitGromb, 1)],
        }) { Size = large },
        new(new(FruitNom.FiguedeBarbarievolante, Role.Tank, Big, noPower, None), nameof(AI_Barbarigue), static () => new AI_Barbarigue
        {
            ContactRule = ContactRule.SkyAndTowers,
            Zone = new(),
            Word = BigOutch,
            Sounds = [(_IDSon.HitGromb, 0.8f)],
        }),
        new(new(FruitNom.FiguedeBarbariesol, Role.Attaquant, Medium, noPower, None), nameof(AI_BarbaSol), static () => new AI_BarbaSol
        {
            MaxDistanceOtherSide = 9,
            Zone = new(),
            Word = Pow,
            Sounds = [(_IDSon.HitGromb, 0.65f)],
        }) { Body = new(2.9f, 2.1f) },
        new(new(FruitNom.PasMignon, Role.Attaquant, Medium, noPower, DangerousInMelee), nameof(AI_PasMignon), static () => new AI_PasMignon
        {
            MaxDist = longArms,
            Zone = new(Ahead: 1.75f, Tolerance: 2.5f),
            Word = Pow,
            Sounds = [(_IDSon.HitGromb, 1), (_IDSon.ExplosionEnflamme, 1)],
        }) { Size = 0.75f },
    ];

    /// <summary>
    /// The frosted flag must agree with the card: it gives the zone its power, while the card names
    /// that power and carries StrikesWithPower.
    /// </summary>
    private static FruitKind Orange(FruitCard card, string name, bool isFrosted) => new(card, name, () => new Fruit_Melee
    {
        MaxDist = longArms,
        GroupFormation = Fruit_Melee.Formation.Wider,
        Zone = new(PerFighter: 25, Always: true, HasPower: isFrosted),
    });

    /// <summary>
    /// The flying variant is a "with" copy of this result that adds a Reach. The copy also takes
    /// the cached clips, still null at that point, so the two kinds end up with separate
    /// dictionaries.
    /// </summary>
    private static FruitKind Papaya(int num, string name, ContactRule contact) =>
        new(new(num, Role.Back, Big, TypePouvoir.prout, None), name, () => new AI_Papaya { ContactRule = contact, Word = null })
        {
            // Fart is added beside the idle, walk and strike clips; only a clip with one of their
            // names would replace it. The type argument must match the fighter made above, since
            // the callback calls a method of AI_Papaya.
            OwnClips = [CreateClip<AI_Papaya>(AnimationStates.Fart, 0.8f, (0.68f, static unit => unit.InstancieMonProutAuCul()))],
        };

    /// <summary>
    /// The ground ninja passes Sweeps, which is 16 | 32 = 48, so Is answers true for SweepsGround
    /// and for SweepsSky; the flying one passes None.
    /// </summary>
    private static FruitKind Ninja(int num, Traits traits, string name, float interval, UnSon sound, float soundChance)
    {
        // Taken from the fighter's own constants, so that the clips keep the length of wind-up and
        // jump together when those are tuned.
        const float jump = AI_Ninja.WindUp + AI_Ninja.DureeJump;
        // Area has to be set here, as a card left alone may be played only on the player's own
        // floor.
        var card = new FruitCard(num, Role.Ninja, Medium, TypePouvoir.ninja, traits) { Area = Area.BothButNotFarEnd };
        return new(card, name, () => new AI_Ninja { IntervalJump = interval, JumpSound = sound, SoundChance = soundChance })
        {
            // Neither clip has a callback, unlike Papaya's, so nothing in the jump is triggered
            // from here. The common strike clip stays and still lands its blow halfway.
            OwnClips = [CreateClip(AnimationStates.JumpForward, jump), CreateClip(AnimationStates.JumpBack, jump)],
        };
    }
}
