/*
 * Builds the rows of the fighters that call others, cast a power, or act through a class of their
 * own; Kinds joins both arrays to the list of fighters. A row holds a card, a name, a factory that
 * makes the fighter, and often clips. Summoner and Caster fill in what their rows share, while the
 * rows of Specials are written out in full. Effects hang on the gestures: at a given share of its
 * length, a clip fetches the named class from the fighter and calls one of its methods, so that
 * class must be present on the fighter.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using static Pellomar.Game.Params.ParamPouvoir;
using static Pellomar.Game.Units.Size;
using static Pellomar.Game.Units.Traits;
using Role = Pellomar.Game.Fight.AI_brain.type_Unite;

namespace Pellomar.Game.Units;

// Those who neither strike nor shoot.
public static partial class Fruits
{
    // They call other fighters, or cast a power.
    private static FruitKind[] Summoners() =>
    [
        Summoner(SummonerCard(FruitNom.Mamanraisin, TypePouvoir.invocation_1_raisin), "AI_Grappe", poseDuration: 0.9f, static () => new()
        {
            MaxDistanceOtherSide = 4.5f,
            SpawnOffset = new(4.02f, 0.2f),
            Puff = (new(3.85f, -0.68f), 1.15f),
            Sound = (_IDSon.InvoRaisin, 0.65f),
        }),
        Summoner(SummonerCard(FruitNom.Papacassis, TypePouvoir.invocation_2_cassis), "AI_PapaCassis", poseDuration: 1.4f, static () => new()
        {
            MaxDistanceOtherSide = 5.35f,
            SpawnOffset = new(1.45f, 0),
            Puff = (new(1.07f, 2.5f), 1.05f),
            Sound = (_IDSon.CapeCassis, 1),
            SecondsBeforeEnd = 0.5f,
            CanBeLifeless = true,
        }),
        Caster<AI_CosmoPoire>(FruitNom.Poirecosmonaute, TypePouvoir.mangeur_de_fruit, static unit => unit.LanceOvni()),
        Caster<AI_PommeZeus>(FruitNom.PommeverteZeus, TypePouvoir.foudre, static unit => unit.LanceZeus()),
        Caster<AI_Framboise>(FruitNom.Framboisesexy, TypePouvoir.hypnose, static unit => unit.Lancenote()),
    ];

    // They have ways of their own.
    private static FruitKind[] Specials() =>
    [
        new(
            new(FruitNom.PamplemousseShadock, Role.Pampi, Medium, TypePouvoir.nectar, NeverBlocks),
            nameof(AI_Pamplemousse), static () => new AI_Pamplemousse())
        {
            // Without moments this is the plain CreateClip: a gesture of 0.6 that calls nothing
            // and gives way to Idle. The Incantation of the shaman below is built by hand because
            // its Then names Incantation itself, so it follows itself instead of coming to rest.
            OwnClips = [CreateClip(AnimationStates.Plant, 0.6f)],
        },
        new(
            new(FruitNom.ShamanVortex, Role.Shaman, Small, TypePouvoir.vortex, Priority | DangerousInMelee),
            nameof(AI_ShamanVortex), static () => new AI_ShamanVortex())
        {
            OwnClips = [new(AnimationStates.Incantation, 0.9f) { Then = AnimationStates.Incantation }],
        },
        new(
            new(FruitNom.Polymorphe, Role.poly, Medium, TypePouvoir.polymorphe, Priority),
            nameof(AI_Polymorphe), static () => new AI_Polymorphe())
        {
            OwnClips = [CreateClip(AnimationStates.Transformation, 1.3f)],
        },
        new(
            new(FruitNom.BananeSlip, Role.Slip, Big, TypePouvoir.boomerang, DangerousInMelee | Sweeps),
            nameof(AI_BananeSlip), static () => new AI_BananeSlip())
        {
            OwnClips =
            [
                CreateClip<AI_BananeSlip>(AnimationStates.Strike, 0.42f, (0.5f, static unit => unit.LanceBoomerang())),
                CreateClip(AnimationStates.Catch, 0.65f),
            ],
        },
        new(
            new(FruitNom.Pommerougebombe, Role.Bombe, Small, TypePouvoir.derniere_chance, Priority | DangerousInMelee),
            nameof(AI_PommeBombe), static () => new AI_PommeBombe())
        {
            OwnClips = [CreateClip<AI_PommeBombe>(AnimationStates.Strike, 0.5f, (0.5f, static unit => unit.LanceAttackSpe()))],
        },
        new(
            new(FruitNom.bebeExplo, Role.Attaquant, Small, noPower, Priority | DangerousInMelee | Sweeps),
            nameof(AI_BabyExplosif), static () => new AI_BabyExplosif())
        {
            Size = small,
            Body = new(1.7f, 1.6f),
            OwnClips = [CreateClip<AI_BabyExplosif>(AnimationStates.Strike, 0.42f, (0.5f, static unit => unit.HitExplo()),
                (0.55f, static unit => unit.CreveLefruit()))],
        },
        new(new(FruitNom.Mine, Role.Attaquant, Medium, TypePouvoir.invocation_1_raisin, None), nameof(Ai_Mine), static () => new Ai_Mine())
        {
            Size = small,
            Body = new(1.8f, 1.2f),
        },
    ];

    /// <summary>
    /// Summoners and casters share this card, so a change of role, size or traits here touches both
    /// groups; number and power are all that a row can vary.
    /// </summary>
    private static FruitCard SummonerCard(int num, TypePouvoir power) => new(num, Role.Invocateur, Medium, power, Priority | NeverBlocks);

    /// <param name="poseDuration">Seconds; the call comes halfway.</param>
    private static FruitKind Summoner(FruitCard card, string name, float poseDuration, Func<Fruit_Invocateur> createFighter) =>
        new(card, name, createFighter)
        {
            OwnClips = [CreateClip<Fruit_Invocateur>(AnimationStates.Strike, poseDuration, (0.5f, static unit => unit.FAISMOIMONINVOC()))],
        };

    /// <summary>
    /// T does three things: its name becomes the name of the row, its constructor makes the
    /// fighter, and it fixes what launch accepts, so a row cannot name a method that its fighter
    /// lacks. Renaming such a class renames its row too.
    /// </summary>
    private static FruitKind Caster<T>(int num, TypePouvoir power, Action<T> launch) where T : Fruit_Caster, new() =>
        new(SummonerCard(num, power), typeof(T).Name, static () => new T())
        {
            // T is inferred from launch. The moment is a share and not a time: 0.5 of 1.5 seconds
            // lets the power go after 0.75 seconds, and a longer gesture would delay it in
            // proportion.
            OwnClips = [CreateClip(AnimationStates.Strike, 1.5f, (0.5f, launch))],
        };
}
