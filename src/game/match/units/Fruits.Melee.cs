using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Units;

// Those who strike whom they meet.
public static partial class Fruits
{
    private const float longsBras = 4.25f;

    private static Fruit_Melee.Cri Pow => new(KindOfMomoma.Pow, MemeInvincible: true);
    private static Fruit_Melee.Cri GrandOutch => new(KindOfMomoma.Outch, Haut: true);

    private static FicheFruit[] Cogneurs() =>
    [
        new(FruitNom.fraise, "AI_Fraise", static () => new Fruit_Melee
        {
            MaxDist = longsBras,
            AvecCoupCommun = true,
            Sons = [(_IDSon.HitFraise, 1)],
        }),
        new(FruitNom.Poire, "AI_Pear", static () => new Fruit_Melee
        {
            Mot = new(KindOfMomoma.Boing, MemeInvincible: true),
            Sons = [(_IDSon.AttaquePoire, 0.85f), (_IDSon.HitPoire, 0.95f)],
        }),
        new(FruitNom.Raisinstrois, nameof(AI_Raisin), static () => new AI_Raisin { EnGroupe = Fruit_Melee.Rang.EnFile })
        {
            Taille = petit,
            Corps = new(2.2f, 1.5f),
        },
        new(FruitNom.Superceriseinvo, "AI_SuperCerise", static () => new Fruit_Melee { Contact = Contact.SansEgards, Mot = GrandOutch })
        {
            Atteint = (Bas: -5, Haut: 2, Large: 2.1f),
        },
        new(FruitNom.Ananas, nameof(AI_Ananas), static () => new AI_Ananas
        {
            Contact = Contact.Commun with { Naissant = true },
            Mot = Pow,
            Sons = [(_IDSon.HitGromb, 0.55f)],
        }) { Taille = costaud },
        new(FruitNom.Pastequeboxeur, nameof(AI_GrombBoxeur), static () => new AI_GrombBoxeur
        {
            Contact = Contact.SansEgards with { Naissant = true },
            EnGroupe = Fruit_Melee.Rang.EnFile,
        }) { Taille = costaud },
        new(FruitNom.NoixdeCoco, nameof(AI_NoixCoco), static () => new AI_NoixCoco
        {
            Contact = Contact.Belier,
            Rit = true,
            Mot = null,
            Sons = [(_IDSon.HitNodkoko, 1)],
        }) { Taille = costaud },
        new(FruitNom.MamieKiwi, "AI_MamieKiwi", static () => new AI_Mamie
        {
            Contact = Contact.Tous,
            Mot = null,
            Sons = [(_IDSon.PatatesMamie, 1)],
        }) { Atteint = (Bas: 0, Haut: 7, Large: 2.1f) },
        new(FruitNom.MamieKiwivolante, "AI_MamiePoppins", static () => new AI_Mamie
        {
            Contact = Contact.CielEtTours,
            Sons = [(_IDSon.PatatesMamie, 1)],
        }),
        new(FruitNom.Mignon, nameof(AI_Mignon), static () => new AI_Mignon { Mot = null })
        {
            Taille = petit,
            Corps = new(1.8f, 1.6f),
            Propres = [Geste<AI_Mignon>(Gestes.Transformation, 1, (0.9f, static ia => ia.PopEnPasMignon()))],
        },
        Papaye(FruitNom.PapayeSol, "AI_PapayeSol", Contact.Tous with { Naissant = true }),
        Papaye(FruitNom.PapayeCiel, "AI_PapayeCiel", Contact.Tous with { MemeEnfoui = true }) with
        {
            Atteint = (Bas: -5, Haut: 2, Large: 2.1f),
        },
        Ninja(FruitNom.PruneNinjasol, "AI_NinjaSol", intervalle: 1.05f, (_IDSon.SautNinja, 0.32f), chanceDuSon: 0.3f),
        Ninja(FruitNom.PruneNinjaAir, "AI_NinjaAerien", intervalle: 0.95f, (_IDSon.SautNinjaAir, 0.65f), chanceDuSon: 1),
    ];

    // Their blow reaches all around the one they meet.
    private static FicheFruit[] Eclabousseurs() =>
    [
        Orange(FruitNom.Orangete, "AI_Orange", givree: false),
        Orange(FruitNom.Orangegivr, "AI_OrangeGivre", givree: true),
        new(FruitNom.Grombsteque, nameof(AI_Pasteque), static () => new AI_Pasteque
        {
            DepuisLeCoup = true,
            Zone = new(),
            Mot = GrandOutch,
            Sons = [(_IDSon.HitGromb, 1)],
        }) { Taille = grand },
        new(FruitNom.FiguedeBarbarievolante, nameof(AI_Barbarigue), static () => new AI_Barbarigue
        {
            Contact = Contact.CielEtTours,
            Zone = new(),
            Mot = GrandOutch,
            Sons = [(_IDSon.HitGromb, 0.8f)],
        }),
        new(FruitNom.FiguedeBarbariesol, nameof(AI_BarbaSol), static () => new AI_BarbaSol
        {
            MaxDistanceOtherSide = 9,
            Zone = new(),
            Mot = Pow,
            Sons = [(_IDSon.HitGromb, 0.65f)],
        }) { Corps = new(2.9f, 2.1f) },
        new(FruitNom.PasMignon, nameof(AI_PasMignon), static () => new AI_PasMignon
        {
            MaxDist = longsBras,
            Zone = new(Devant: 1.75f, Tolerance: 2.5f),
            Mot = Pow,
            Sons = [(_IDSon.HitGromb, 1), (_IDSon.ExplosionEnflamme, 1)],
        }) { Taille = 0.75f },
    ];

    private static FicheFruit Orange(int num, string nom, bool givree) => new(num, nom, () => new Fruit_Melee
    {
        MaxDist = longsBras,
        EnGroupe = Fruit_Melee.Rang.PlusLarge,
        Zone = new(ParRang: 25, Toujours: true, AvecPouvoir: givree),
    });

    private static FicheFruit Papaye(int num, string nom, Contact contact) =>
        new(num, nom, () => new AI_Papaye { Contact = contact, Mot = null })
    {
        Propres = [Geste<AI_Papaye>(Gestes.Prout, 0.8f, (0.68f, static ia => ia.InstancieMonProutAuCul()))],
    };

    private static FicheFruit Ninja(int num, string nom, float intervalle, UnSon son, float chanceDuSon)
    {
        const float saut = AI_Ninja.Elan + AI_Ninja.DureeJump;
        return new(num, nom, () => new AI_Ninja { IntervalJump = intervalle, SonSaut = son, ChanceDuSon = chanceDuSon })
        {
            Propres = [Geste(Gestes.SautAvant, saut), Geste(Gestes.SautArriere, saut)],
        };
    }
}
