/*
 * Describes the fighters that strike at close range, first those who hit the one they meet, then
 * those whose blow has a Zone. No row gives Yeux, so where Atteint is set FicheFruit.Creer adds a
 * child object with Bras and casts the creature to Fruit_Melee; a row with Atteint but another
 * kind of creature would fail when its object is made. The rows keep the common strike, and their
 * own gestures are added beside it.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using static Pellomar.Game.Match.Flow.ReglesDeDepot;
using static Pellomar.Game.Match.Units.Size;
using static Pellomar.Game.Match.Units.Traits;
using static Pellomar.Game.Params.ParamPouvoir;
using Role = Pellomar.Game.Match.Fight.AI_brain.type_Unite;

namespace Pellomar.Game.Match.Units;

// Those who strike whom they meet.
public static partial class Fruits
{
    /// <summary>
    /// Shared by the strawberry, the oranges and PasMignon: a change moves all of them. Rows that
    /// do not set MaxDist keep the value of their class.
    /// </summary>
    private const float longsBras = 4.25f;

    /// <summary>
    /// Each read makes a new Cri. Setting Mot to null in a row is not the same as leaving it out,
    /// which keeps what the class starts with.
    /// </summary>
    private static Fruit_Melee.Cri Pow => new(KindOfMomoma.Pow, MemeInvincible: true);
    private static Fruit_Melee.Cri GrandOutch => new(KindOfMomoma.Outch, Haut: true);

    /// <summary>
    /// The reach of MamieKiwi goes up from the ground: 0 to 7, with its centre at 3.5.
    /// </summary>
    private static FicheFruit[] Cogneurs() =>
    [
        new(new(FruitNom.fraise, Role.Attaquant, Medium, noPower, None), "AI_Fraise", static () => new Fruit_Melee
        {
            MaxDist = longsBras,
            AvecCoupCommun = true,
            Sons = [(_IDSon.HitFraise, 1)],
        }),
        new(new(FruitNom.Poire, Role.Tank, Big, noPower, None), "AI_Pear", static () => new Fruit_Melee
        {
            Mot = new(KindOfMomoma.Boing, MemeInvincible: true),
            Sons = [(_IDSon.AttaquePoire, 0.85f), (_IDSon.HitPoire, 0.95f)],
        }),
        new(
            new(FruitNom.Raisinstrois, Role.multiples, Small, noPower, None),
            nameof(AI_Raisin), static () => new AI_Raisin { EnGroupe = Fruit_Melee.Rang.EnFile })
        {
            // The box is in units of the drawing, so it shrinks with Taille: 2.2 by 1.5 at 0.5
            // gives 1.1 by 0.75 on the field, before the match's factor.
            Taille = petit,
            Corps = new(2.2f, 1.5f),
        },
        new(
            new(FruitNom.Superceriseinvo, Role.Attaquant, Medium, noPower, None),
            "AI_SuperCerise", static () => new Fruit_Melee { Contact = Contact.SansEgards, Mot = GrandOutch })
        {
            // From -5 to 2 makes arms 7 high with their centre at -1.5, so they reach far below
            // its feet.
            Atteint = (Bas: -5, Haut: 2, Large: 2.1f),
        },
        new(new(FruitNom.Ananas, Role.Tank, Big, TypePouvoir.invincible, None), nameof(AI_Ananas), static () => new AI_Ananas
        {
            Contact = Contact.Commun with { Naissant = true },
            Mot = Pow,
            Sons = [(_IDSon.HitGromb, 0.55f)],
        }) { Taille = costaud },
        new(
            new(FruitNom.Pastequeboxeur, Role.Attaquant, Medium, TypePouvoir.petit_eclair, KeepAway | NeverBlocks),
            nameof(AI_GrombBoxeur), static () => new AI_GrombBoxeur
            {
                Contact = Contact.SansEgards with { Naissant = true },
                EnGroupe = Fruit_Melee.Rang.EnFile,
            }) { Taille = costaud },
        new(new(FruitNom.NoixdeCoco, Role.Tank, Big, noPower, NeverBlocks), nameof(AI_NoixCoco), static () => new AI_NoixCoco
        {
            Contact = Contact.Belier,
            Rit = true,
            Mot = null,
            Sons = [(_IDSon.HitNodkoko, 1)],
        }) { Taille = costaud },
        new(new(FruitNom.MamieKiwi, Role.Attaquant, Medium, TypePouvoir.rage, None), "AI_MamieKiwi", static () => new AI_Mamie
        {
            Contact = Contact.Tous,
            Mot = null,
            Sons = [(_IDSon.PatatesMamie, 1)],
        }) { Atteint = (Bas: 0, Haut: 7, Large: 2.1f) },
        new(new(FruitNom.MamieKiwivolante, Role.Attaquant, Medium, TypePouvoir.rage, None), "AI_MamiePoppins", static () => new AI_Mamie
        {
            Contact = Contact.CielEtTours,
            Sons = [(_IDSon.PatatesMamie, 1)],
        }),
        new(
            new(FruitNom.Mignon, Role.ToLoad, Medium, TypePouvoir.monstre, Priority),
            nameof(AI_Mignon), static () => new AI_Mignon { Mot = null })
        {
            // Its change of shape lasts one second and calls PopEnPasMignon at 0.9, before the
            // gesture ends and rest takes over.
            Taille = petit,
            Corps = new(1.8f, 1.6f),
            Propres = [Geste<AI_Mignon>(Gestes.Transformation, 1, (0.9f, static ia => ia.PopEnPasMignon()))],
        },
        Papaye(FruitNom.PapayeSol, "AI_PapayeSol", Contact.Tous with { Naissant = true }),
        Papaye(FruitNom.PapayeCiel, "AI_PapayeCiel", Contact.Tous with { MemeEnfoui = true }) with
        {
            Atteint = (Bas: -5, Haut: 2, Large: 2.1f),
        },
        Ninja(FruitNom.PruneNinjasol, Sweeps, "AI_NinjaSol", intervalle: 1.05f, (_IDSon.SautNinja, 0.32f), chanceDuSon: 0.3f),
        Ninja(FruitNom.PruneNinjaAir, None, "AI_NinjaAerien", intervalle: 0.95f, (_IDSon.SautNinjaAir, 0.65f), chanceDuSon: 1),
    ];

    // Their blow reaches all around the one they meet.
    private static FicheFruit[] Eclabousseurs() =>
    [
        Orange(new(FruitNom.Orangete, Role.Attaquant, Small, noPower, Sweeps), "AI_Orange", givree: false),
        Orange(
            new(FruitNom.Orangegivr, Role.Attaquant, Small, TypePouvoir.gel, KeepAway | PowerStrikes | Sweeps),
            "AI_OrangeGivre", givree: true),
        new(new(FruitNom.Grombsteque, Role.Tank, Big, noPower, None), nameof(AI_Pasteque), static () => new AI_Pasteque
        {
            DepuisLeCoup = true,
            Zone = new(),
            Mot = GrandOutch,
            Sons = [(_IDSon.HitGromb, 1)],
        }) { Taille = grand },
        new(new(FruitNom.FiguedeBarbarievolante, Role.Tank, Big, noPower, None), nameof(AI_Barbarigue), static () => new AI_Barbarigue
        {
            Contact = Contact.CielEtTours,
            Zone = new(),
            Mot = GrandOutch,
            Sons = [(_IDSon.HitGromb, 0.8f)],
        }),
        new(new(FruitNom.FiguedeBarbariesol, Role.Attaquant, Medium, noPower, None), nameof(AI_BarbaSol), static () => new AI_BarbaSol
        {
            MaxDistanceOtherSide = 9,
            Zone = new(),
            Mot = Pow,
            Sons = [(_IDSon.HitGromb, 0.65f)],
        }) { Corps = new(2.9f, 2.1f) },
        new(new(FruitNom.PasMignon, Role.Attaquant, Medium, noPower, KeepAway), nameof(AI_PasMignon), static () => new AI_PasMignon
        {
            MaxDist = longsBras,
            Zone = new(Devant: 1.75f, Tolerance: 2.5f),
            Mot = Pow,
            Sons = [(_IDSon.HitGromb, 1), (_IDSon.ExplosionEnflamme, 1)],
        }) { Taille = 0.75f },
    ];

    /// <summary>
    /// givree only decides whether the Zone carries the power; the power itself is in the card. The
    /// two must agree, as in the rows above: gel with true, noPower with false.
    /// </summary>
    private static FicheFruit Orange(FruitCard card, string nom, bool givree) => new(card, nom, () => new Fruit_Melee
    {
        MaxDist = longsBras,
        EnGroupe = Fruit_Melee.Rang.PlusLarge,
        Zone = new(ParRang: 25, Toujours: true, AvecPouvoir: givree),
    });

    /// <summary>
    /// Both papayas share card traits and gesture and differ in contact; the flying one gets its
    /// long arms from the "with" in its row.
    /// </summary>
    private static FicheFruit Papaye(int num, string nom, Contact contact) =>
        new(new(num, Role.Back, Big, TypePouvoir.prout, None), nom, () => new AI_Papaye { Contact = contact, Mot = null })
        {
            // The call comes at 0.68 of 0.8 seconds, about 0.54, which leaves a quarter of a
            // second before rest.
            Propres = [Geste<AI_Papaye>(Gestes.Prout, 0.8f, (0.68f, static ia => ia.InstancieMonProutAuCul()))],
        };

    /// <summary>
    /// The fighter's values are captured and given to each new AI_Ninja, while the card is made
    /// once for the row.
    /// </summary>
    private static FicheFruit Ninja(int num, Traits traits, string nom, float intervalle, UnSon son, float chanceDuSon)
    {
        // Run-up and jump together, taken from AI_Ninja itself, so the gestures keep the length of
        // the movement when either constant changes.
        const float saut = AI_Ninja.Elan + AI_Ninja.DureeJump;
        // Terrain is set apart from the constructor and limits where the card may be laid; both
        // ninjas get the same limit.
        var card = new FruitCard(num, Role.Ninja, Medium, TypePouvoir.ninja, traits) { Terrain = Terrain.LesDeuxMaisPasAuFond };
        return new(card, nom, () => new AI_Ninja { IntervalJump = intervalle, SonSaut = son, ChanceDuSon = chanceDuSon })
        {
            // Forward and backward last equally long and call nothing: they only show the jump,
            // and AI_Ninja has to move the fighter.
            Propres = [Geste(Gestes.SautAvant, saut), Geste(Gestes.SautArriere, saut)],
        };
    }
}
