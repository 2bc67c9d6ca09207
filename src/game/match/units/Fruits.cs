using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Util;
using static Pellomar.Game.Match.Flow.ReglesDeDepot;
using static Pellomar.Game.Match.Units.Size;
using static Pellomar.Game.Match.Units.Traits;
using static Pellomar.Game.Params.ParamPouvoir;
using Role = Pellomar.Game.Match.Fight.AI_brain.type_Unite;

namespace Pellomar.Game.Match.Units;

/// <summary>All fighters, a row for each, family by family.</summary>
public static partial class Fruits
{
    private const float petit = 0.5f, costaud = 0.6f, grand = 0.64f;

    private const TypePouvoir noPower = 0;

    /// <summary>For those whom no card brings.</summary>
    private static readonly FruitCard sansCarte = new(0, Role.Attaquant, Medium, noPower, None);

    /// <summary>Those that cards and other fighters bring.</summary>
    public static IReadOnlyList<FicheFruit> Fiches { get; } =
        [.. Cogneurs(), .. Eclabousseurs(), .. Tireurs(), .. TireursVolants(), .. Soigneurs(), .. Appelants(), .. Originaux(), .. Cactees()];

    /// <summary>Ready for the day when they get a card and a drawing.</summary>
    public static IReadOnlyList<FicheFruit> Dormants { get; } =
    [
        new(sansCarte, "AI_MamyMouchoir", static () => new Fruit_Melee
        {
            Zone = new(Toujours: true),
            EnGroupe = Fruit_Melee.Rang.PlusLoin,
            Mot = null,
        }),
        new(sansCarte, "AI_BabyCoco", static () => new AI_NoixCoco
        {
            Contact = Contact.Belier,
            Mot = null,
            Sons = [(_IDSon.HitNodkoko, 0.5f)],
        })
        {
            Taille = petit,
        },
        Tireur(sansCarte, "AI_Carotrooper", static () => new()),
        Tireur(sansCarte, "AI_CarotrooperAerien", static () => new()),
        Invocateur(sansCarte, "AI_MamanCoco", pose: 0.9f, static () => new()
        {
            MaxDistanceOtherSide = 4.5f,
            Berceau = new(2, 0.2f),
            Pouf = (new(1.85f, -0.68f), 1.15f),
            Son = (_IDSon.InvoRaisin, 0.65f),
        }),
        new(sansCarte, nameof(AI_Buche), static () => new AI_Buche()),
        new(sansCarte, nameof(AI_Eclair), static () => new AI_Eclair()),
    ];

    /// <summary>No card brings it.</summary>
    public static FicheFruit WallFruit { get; } =
        new(sansCarte, nameof(AI_Wall), static () => new AI_Wall()) { Taille = 0.75f, Corps = new(1.6f, 2) };

    private static readonly FruitCard[] cards =
        [sansCarte, .. Enumerable.Range(1, Math.Max(FruitNom.Dernier, Fiches.Max(static fiche => fiche.Num))).Select(Find)];

    /// <summary>What is known of a card. Towers, walls and unknown numbers get the answer for no card.</summary>
    public static FruitCard Card(int num) => (uint)num < (uint)cards.Length ? cards[num] : sansCarte;

    /// <summary>Makes all templates known: fighters and towers.</summary>
    public static void Enregistrer()
    {
        foreach (var fiche in Fiches) ResourceReference.Enregistrer($"Jeu/Fruit_{fiche.Num}", fiche.Creer);
        Tower.Enregistrer();
    }

    // A card that brings several fighters of another one has no row of its own.
    private static FruitCard Find(int num) =>
        num <= FruitNom.Dernier && Fiches.FirstOrDefault(fiche => fiche.Num == RessourcesLoader.Dessin(num)) is { } fiche ? fiche.Card
            : throw new InvalidOperationException($"Card {num} needs a row in Fruits, and FruitNom.Dernier must be the last card.");

    // Powers that are played like fighters.
    private static FicheFruit[] Cactees() =>
    [
        Cactus<CactusTornade>(FruitNom.CactusTornade, Role.Tornade, TypePouvoir.tornade),
        Cactus<CactusBowling>(FruitNom.Cactusbowling, Role.Buche, TypePouvoir.buche, Terrain.VoieAdverse),
        Cactus<CactusChasseur>(FruitNom.CactusChasseur, Role.CactusAerien, TypePouvoir.cactus_boule),
        Cactus<CactusHelico>(FruitNom.Cactushelico, Role.CactusAerien, TypePouvoir.cactus_piquants),
        Cactus<CactusBombardier>(FruitNom.Cactusbombardier, Role.CactusAerien, TypePouvoir.cactus_bombe),
    ];

    private static FicheFruit Cactus<T>(int num, Role role, TypePouvoir power, Terrain terrain = Terrain.LesDeux)
        where T : Fruit_Cactus, new() =>
        new(new(num, role, Medium, power, None) { Terrain = terrain }, typeof(T).Name, static () => new T()) { Corps = null };

    /// <summary>A gesture after which the fighter rests.</summary>
    private static Clip Geste(string nom, float duree) => new(nom, duree) { Then = Gestes.Repos };

    /// <summary>The same, with what it does at certain shares of its length.</summary>
    private static Clip Geste<T>(string nom, float duree, params ReadOnlySpan<(float Moment, Action<T> Appel)> moments) where T : Abs_IA
    {
        var geste = Geste(nom, duree);
        foreach (var (moment, appel) in moments) geste.Add(moment, it => appel(it.Get<T>()!));
        return geste;
    }
}
