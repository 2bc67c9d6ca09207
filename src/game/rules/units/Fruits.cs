using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Util;
using static Pellomar.Game.Flow.DropRules;
using static Pellomar.Game.Params.ParamPouvoir;
using static Pellomar.Game.Units.Size;
using static Pellomar.Game.Units.Traits;
using Role = Pellomar.Game.Fight.AI_brain.type_Unite;

namespace Pellomar.Game.Units;

/// <summary>All fighters, a row for each, family by family.</summary>
public static partial class Fruits
{
    private const float small = 0.5f, sturdy = 0.6f, large = 0.64f;

    private const TypePouvoir noPower = 0;

    /// <summary>The card of fighters whom no card brings.</summary>
    private static readonly FruitCard noCard = new(0, Role.Attaquant, Medium, noPower, None);

    /// <summary>The fighters that cards and other fighters bring.</summary>
    public static IReadOnlyList<FruitKind> Kinds { get; } =
        [.. Brawlers(), .. SplashBrawlers(), .. Shooters(), .. FlyingShooters(), .. Healers(), .. Summoners(), .. Specials(), .. Cacti()];

    /// <summary>Fighters that have neither a card nor a drawing yet.</summary>
    public static IReadOnlyList<FruitKind> Unreleased { get; } =
    [
        new(noCard, "AI_MamyMouchoir", static () => new Fruit_Melee
        {
            Zone = new(Always: true),
            GroupFormation = Fruit_Melee.Formation.Farther,
            Word = null,
        }),
        new(noCard, "AI_BabyCoco", static () => new AI_NoixCoco
        {
            ContactRule = ContactRule.Ram,
            Word = null,
            Sounds = [(_IDSon.HitNodkoko, 0.5f)],
        })
        {
            Size = small,
        },
        Shooter(noCard, "AI_Carotrooper", static () => new()),
        Shooter(noCard, "AI_CarotrooperAerien", static () => new()),
        Summoner(noCard, "AI_MamanCoco", poseDuration: 0.9f, static () => new()
        {
            MaxDistanceOtherSide = 4.5f,
            SpawnOffset = new(2, 0.2f),
            Puff = (new(1.85f, -0.68f), 1.15f),
            Sound = (_IDSon.InvoRaisin, 0.65f),
        }),
        new(noCard, nameof(AI_Buche), static () => new AI_Buche()),
        new(noCard, nameof(AI_Eclair), static () => new AI_Eclair()),
    ];

    /// <summary>No card brings it.</summary>
    public static FruitKind WallFruit { get; } =
        new(noCard, nameof(AI_Wall), static () => new AI_Wall()) { Size = 0.75f, Body = new(1.6f, 2) };

    private static readonly FruitCard[] cards =
        [noCard, .. Enumerable.Range(1, Math.Max(FruitNom.Last, Kinds.Max(static kind => kind.Num))).Select(Find)];

    /// <summary>What is known of a card. Towers, walls and unknown numbers get the answer for no card.</summary>
    public static FruitCard Card(int num) => (uint)num < (uint)cards.Length ? cards[num] : noCard;

    /// <summary>Makes the templates of all fighters known.</summary>
    public static void Register()
    {
        foreach (var kind in Kinds) ResourceReference.Register($"Jeu/Fruit_{kind.Num}", kind.Create);
    }

    // A card that brings several fighters of another one has no row of its own.
    private static FruitCard Find(int num) =>
        num <= FruitNom.Last && Kinds.FirstOrDefault(kind => kind.Num == RessourcesLoader.GetDrawingNumber(num)) is { } kind ? kind.Card
            : throw new InvalidOperationException($"Card {num} needs a row in Fruits, and FruitNom.Last must be the last card.");

    // Powers that are played like fighters.
    private static FruitKind[] Cacti() =>
    [
        Cactus<CactusTornade>(FruitNom.CactusTornade, Role.Tornade, TypePouvoir.tornade),
        Cactus<CactusBowling>(FruitNom.Cactusbowling, Role.Buche, TypePouvoir.buche, Area.OpponentFloor),
        Cactus<CactusChasseur>(FruitNom.CactusChasseur, Role.CactusAerien, TypePouvoir.cactus_boule),
        Cactus<CactusHelico>(FruitNom.Cactushelico, Role.CactusAerien, TypePouvoir.cactus_piquants),
        Cactus<CactusBombardier>(FruitNom.Cactusbombardier, Role.CactusAerien, TypePouvoir.cactus_bombe),
    ];

    private static FruitKind Cactus<T>(int num, Role role, TypePouvoir power, Area area = Area.Both)
        where T : Fruit_Cactus, new() =>
        new(new(num, role, Medium, power, None) { Area = area }, typeof(T).Name, static () => new T()) { Body = null };

    /// <summary>A gesture after which the fighter rests.</summary>
    private static Clip CreateClip(string name, float duration) => new(name, duration) { Then = AnimationStates.Idle };

    /// <summary>A gesture after which the fighter rests, and which calls something at certain shares of its length.</summary>
    private static Clip CreateClip<T>(string name, float duration, params ReadOnlySpan<(float Moment, Action<T> Call)> moments) where T : Abs_IA
    {
        var gesture = CreateClip(name, duration);
        foreach (var (moment, call) in moments) gesture.Add(moment, it => call(it.Get<T>()!));
        return gesture;
    }
}
