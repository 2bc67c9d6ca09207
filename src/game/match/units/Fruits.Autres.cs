/*
 * Describes the fighters that act by calling others or in ways of their own, one row each.
 * Appelants and Originaux run once, when Fiches is filled; the creature functions in the rows run
 * later, each time FicheFruit.Creer makes an object. Gestures in Propres are written by name over
 * the common rest, walk and strike. One named Gestes.Frappe therefore takes the place of the
 * common strike together with its HitEnnemy call, and must bring a call of its own; any other name
 * is added beside them.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using static Pellomar.Game.Match.Units.Size;
using static Pellomar.Game.Match.Units.Traits;
using static Pellomar.Game.Params.ParamPouvoir;
using Role = Pellomar.Game.Match.Fight.AI_brain.type_Unite;

namespace Pellomar.Game.Match.Units;

// Those who neither strike nor shoot.
public static partial class Fruits
{
    // They call others, or something worse.
    private static FicheFruit[] Appelants() =>
    [
        Invocateur(Summoner(FruitNom.Mamanraisin, TypePouvoir.invocation_1_raisin), "AI_Grappe", pose: 0.9f, static () => new()
        {
            MaxDistanceOtherSide = 4.5f,
            Berceau = new(4.02f, 0.2f),
            Pouf = (new(3.85f, -0.68f), 1.15f),
            Son = (_IDSon.InvoRaisin, 0.65f),
        }),
        Invocateur(Summoner(FruitNom.Papacassis, TypePouvoir.invocation_2_cassis), "AI_PapaCassis", pose: 1.4f, static () => new()
        {
            MaxDistanceOtherSide = 5.35f,
            Berceau = new(1.45f, 0),
            Pouf = (new(1.07f, 2.5f), 1.05f),
            Son = (_IDSon.CapeCassis, 1),
            AvantLaFin = 0.5f,
            MemeSansVie = true,
        }),
        Lanceur<AI_CosmoPoire>(FruitNom.Poirecosmonaute, TypePouvoir.mangeur_de_fruit, static ia => ia.LanceOvni()),
        Lanceur<AI_PommeZeus>(FruitNom.PommeverteZeus, TypePouvoir.foudre, static ia => ia.LanceZeus()),
        Lanceur<AI_Framboise>(FruitNom.Framboisesexy, TypePouvoir.hypnose, static ia => ia.Lancenote()),
    ];

    // They have ways of their own.
    private static FicheFruit[] Originaux() =>
    [
        new(
            new(FruitNom.PamplemousseShadock, Role.Pampi, Medium, TypePouvoir.nectar, NeverBlocks),
            nameof(AI_Pamplemousse), static () => new AI_Pamplemousse())
        {
            // It has its own name, so the common strike and its HitEnnemy call stay. It calls
            // nothing while it plays and then goes back to rest, unlike the shaman's Incantation
            // below, which follows itself and goes on until another clip is started.
            Propres = [Geste(Gestes.Pose, 0.6f)],
        },
        new(
            new(FruitNom.ShamanVortex, Role.Shaman, Small, TypePouvoir.vortex, Priority | KeepAway),
            nameof(AI_ShamanVortex), static () => new AI_ShamanVortex())
        {
            Propres = [new(Gestes.Incantation, 0.9f) { Then = Gestes.Incantation }],
        },
        new(
            new(FruitNom.Polymorphe, Role.poly, Medium, TypePouvoir.polymorphe, Priority),
            nameof(AI_Polymorphe), static () => new AI_Polymorphe())
        {
            Propres = [Geste(Gestes.Transformation, 1.3f)],
        },
        new(
            new(FruitNom.BananeSlip, Role.Slip, Big, TypePouvoir.boomerang, KeepAway | Sweeps),
            nameof(AI_BananeSlip), static () => new AI_BananeSlip())
        {
            Propres = [Geste<AI_BananeSlip>(Gestes.Frappe, 0.42f, (0.5f, static ia => ia.LanceBoomerang())), Geste(Gestes.Reception, 0.65f)],
        },
        new(
            new(FruitNom.Pommerougebombe, Role.Bombe, Small, TypePouvoir.derniere_chance, Priority | KeepAway),
            nameof(AI_PommeBombe), static () => new AI_PommeBombe())
        {
            Propres = [Geste<AI_PommeBombe>(Gestes.Frappe, 0.5f, (0.5f, static ia => ia.LanceAttackSpe()))],
        },
        new(
            new(FruitNom.bebeExplo, Role.Attaquant, Small, noPower, Priority | KeepAway | Sweeps),
            nameof(AI_BabyExplosif), static () => new AI_BabyExplosif())
        {
            Taille = petit,
            Corps = new(1.7f, 1.6f),
            Propres = [Geste<AI_BabyExplosif>(Gestes.Frappe, 0.42f, (0.5f, static ia => ia.HitExplo()),
                (0.55f, static ia => ia.CreveLefruit()))],
        },
        new(new(FruitNom.Mine, Role.Attaquant, Medium, TypePouvoir.invocation_1_raisin, None), nameof(Ai_Mine), static () => new Ai_Mine())
        {
            Taille = petit,
            Corps = new(1.8f, 1.2f),
        },
    ];

    /// <summary>
    /// Gives every caller the same role, size and traits, so a change here reaches the rows of
    /// Invocateur and Lanceur that take their card from it. Only the number and the power differ.
    /// </summary>
    private static FruitCard Summoner(int num, TypePouvoir power) => new(num, Role.Invocateur, Medium, power, Priority | NeverBlocks);

    /// <param name="pose">Seconds; the call comes halfway.</param>
    private static FicheFruit Invocateur(FruitCard card, string nom, float pose, Func<Fruit_Invocateur> creature) =>
        new(card, nom, creature) { Propres = [Geste<Fruit_Invocateur>(Gestes.Frappe, pose, (0.5f, static ia => ia.FAISMOIMONINVOC()))] };

    /// <summary>
    /// T supplies both the object's name and a new fighter for each object, so a row needs only its
    /// number, power and call. The call comes at half of 1.5 seconds, thus after 0.75. The clip is
    /// shared by the whole kind: lancer must work on the fighter it is handed, which is looked up
    /// on the playing object, and keep nothing of its own between calls.
    /// </summary>
    private static FicheFruit Lanceur<T>(int num, TypePouvoir power, Action<T> lancer) where T : Fruit_Lanceur, new() =>
        new(Summoner(num, power), typeof(T).Name, static () => new T()) { Propres = [Geste(Gestes.Frappe, 1.5f, (0.5f, lancer))] };
}
