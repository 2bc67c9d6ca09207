using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Units;

// Those who neither strike nor shoot.
public static partial class Fruits
{
    // They call others, or something worse.
    private static FicheFruit[] Appelants() =>
    [
        Invocateur(FruitNom.Mamanraisin, "AI_Grappe", pose: 0.9f, static () => new()
        {
            MaxDistanceOtherSide = 4.5f,
            Berceau = new(4.02f, 0.2f),
            Pouf = (new(3.85f, -0.68f), 1.15f),
            Son = (_IDSon.InvoRaisin, 0.65f),
        }),
        Invocateur(FruitNom.Papacassis, "AI_PapaCassis", pose: 1.4f, static () => new()
        {
            MaxDistanceOtherSide = 5.35f,
            Berceau = new(1.45f, 0),
            Pouf = (new(1.07f, 2.5f), 1.05f),
            Son = (_IDSon.CapeCassis, 1),
            AvantLaFin = 0.5f,
            MemeSansVie = true,
        }),
        Lanceur<AI_CosmoPoire>(FruitNom.Poirecosmonaute, static ia => ia.LanceOvni()),
        Lanceur<AI_PommeZeus>(FruitNom.PommeverteZeus, static ia => ia.LanceZeus()),
        Lanceur<AI_Framboise>(FruitNom.Framboisesexy, static ia => ia.Lancenote()),
    ];

    // They have ways of their own.
    private static FicheFruit[] Originaux() =>
    [
        new(FruitNom.PamplemousseShadock, nameof(AI_Pamplemousse), static () => new AI_Pamplemousse())
        {
            Propres = [Geste(Gestes.Pose, 0.6f)],
        },
        new(FruitNom.ShamanVortex, nameof(AI_ShamanVortex), static () => new AI_ShamanVortex())
        {
            Propres = [new(Gestes.Incantation, 0.9f) { Then = Gestes.Incantation }],
        },
        new(FruitNom.Polymorphe, nameof(AI_Polymorphe), static () => new AI_Polymorphe()) { Propres = [Geste(Gestes.Transformation, 1.3f)] },
        new(FruitNom.BananeSlip, nameof(AI_BananeSlip), static () => new AI_BananeSlip())
        {
            Propres = [Geste<AI_BananeSlip>(Gestes.Frappe, 0.42f, (0.5f, static ia => ia.LanceBoomerang())), Geste(Gestes.Reception, 0.65f)],
        },
        new(FruitNom.Pommerougebombe, nameof(AI_PommeBombe), static () => new AI_PommeBombe())
        {
            Propres = [Geste<AI_PommeBombe>(Gestes.Frappe, 0.5f, (0.5f, static ia => ia.LanceAttackSpe()))],
        },
        new(FruitNom.bebeExplo, nameof(AI_BabyExplosif), static () => new AI_BabyExplosif())
        {
            Taille = petit,
            Corps = new(1.7f, 1.6f),
            Propres = [Geste<AI_BabyExplosif>(Gestes.Frappe, 0.42f, (0.5f, static ia => ia.HitExplo()),
                (0.55f, static ia => ia.CreveLefruit()))],
        },
        new(FruitNom.Mine, nameof(Ai_Mine), static () => new Ai_Mine()) { Taille = petit, Corps = new(1.8f, 1.2f) },
    ];

    /// <param name="pose">Seconds; the call comes halfway.</param>
    private static FicheFruit Invocateur(int num, string nom, float pose, Func<Fruit_Invocateur> creature) =>
        new(num, nom, creature) { Propres = [Geste<Fruit_Invocateur>(Gestes.Frappe, pose, (0.5f, static ia => ia.FAISMOIMONINVOC()))] };

    private static FicheFruit Lanceur<T>(int num, Action<T> lancer) where T : Fruit_Lanceur, new() =>
        new(num, typeof(T).Name, static () => new T()) { Propres = [Geste(Gestes.Frappe, 1.5f, (0.5f, lancer))] };
}
