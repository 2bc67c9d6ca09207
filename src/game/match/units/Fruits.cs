using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Units;

/// <summary>All fighters, by the number of their card.</summary>
public static partial class Fruits
{
    private const float petit = 0.5f, grand = 0.64f;

    // Shots that several know.
    private static readonly Tir Fleche = new("Banane") { Bouche = new(0.3f, 0.9f), Sons = [(_IDSon.DecocheFleche, 0.85f)] };
    private static readonly Tir Feu = new("Fireball") { Bouche = new(0.3f, 1.1f), Sons = [(_IDSon.TirRot, 1)] };
    private static readonly Tir Magie = new("Abricot") { Bouche = new(0.6f, 1.2f), Pointe = true };
    private static readonly Tir Potion = new("Cerise")
    {
        Bouche = new(0.6f, 0.8f),
        Pointe = true,
        AvecPouvoir = true,
        Sons = [(_IDSon.DecocheFleche, 0.65f)],
    };
    private static readonly Tir Paillettes = new("Princesse")
    {
        Bouche = new(0.8f, 1.2f),
        Angle = 30,
        Sons = [(_IDSon.TirPrincesseSol, 0.55f), (_IDSon.Paillettes, 0.65f)],
    };
    private static readonly Tir Baiser = new("Myrtille") { Bouche = new(0.4f, 0.7f), Sons = [(_IDSon.TirBisou, 0.625f)] };

    public static IReadOnlyList<FicheFruit> Fiches { get; } =
    [
        // Strike whom they meet.
        new(FruitNom.fraise, static () => new Fruit_Melee { MaxDist = 4.25f, Sons = [(_IDSon.HitFraise, 1)] }),
        new(FruitNom.Poire, static () => new Fruit_Melee
        {
            Mot = KindOfMomoma.Boing,
            Sons = [(_IDSon.AttaquePoire, 0.85f), (_IDSon.HitPoire, 0.95f)],
        }),
        new(FruitNom.Raisinstrois, static () => new AI_Raisin()) { Taille = petit, Corps = new(2.2f, 1.5f) },
        new(FruitNom.Superceriseinvo, static () => new Fruit_Melee()) { Atteint = (-5, 2) },
        new(FruitNom.Ananas,
            static () => new AI_Ananas { CantBeParalyzed = true, Mot = KindOfMomoma.Pow, Sons = [(_IDSon.HitGromb, 0.55f)] })
            {
                Taille = 0.6f,
            },
        new(FruitNom.Pastequeboxeur, static () => new AI_GrombBoxeur()) { Taille = 0.6f },
        new(FruitNom.MamieKiwi, static () => new AI_Mamie { Sons = [(_IDSon.PatatesMamie, 1)] }) { Atteint = (0, 7) },
        new(FruitNom.MamieKiwivolante, static () => new AI_Mamie { Sons = [(_IDSon.PatatesMamie, 1)] }),
        new(FruitNom.PapayeSol, static () => new AI_Papaye()) { Special = 0.6f },
        new(FruitNom.PapayeCiel, static () => new AI_Papaye()) { Special = 0.6f, Atteint = (-5, 2) },
        new(FruitNom.Mignon, static () => new AI_Mignon { Mot = null }) { Taille = petit, Corps = new(1.8f, 1.6f), Special = 1 },
        new(FruitNom.PruneNinjasol, static () => new AI_Ninja()) { Special = 0.55f },
        new(FruitNom.PruneNinjaAir, static () => new AI_Ninja { IntervalJump = 0.95f, SonSaut = _IDSon.SautNinjaAir }) { Special = 0.55f },

        // Strike all around the one they meet.
        new(FruitNom.Orangegivr, static () => new Fruit_Melee { MaxDist = 4.25f, Zone = new(ParRang: 25, AvecPouvoir: true) }),
        new(FruitNom.Orangete, static () => new Fruit_Melee { MaxDist = 4.25f, Zone = new(ParRang: 25) }),
        new(FruitNom.Grombsteque, static () => new Fruit_Melee { DepuisLeCoup = true, Zone = new(), Sons = [(_IDSon.HitGromb, 1)] })
        {
            Taille = grand,
        },
        new(FruitNom.FiguedeBarbarievolante, static () => new AI_Barbarigue { Zone = new(), Sons = [(_IDSon.HitGromb, 0.8f)] }),
        new(FruitNom.FiguedeBarbariesol,
            static () => new AI_BarbaSol { MaxDistanceOtherSide = 9, Mot = KindOfMomoma.Pow, Zone = new(),
                Sons = [(_IDSon.HitGromb, 0.65f)] }) { Corps = new(2.9f, 2.1f) },
        new(FruitNom.PasMignon,
            static () => new AI_PasMignon { MaxDist = 4.25f, Mot = KindOfMomoma.Pow, Zone = new(1.75f, Tolerance: 2.5f),
                Sons = [(_IDSon.HitGromb, 1), (_IDSon.ExplosionEnflamme, 1)] }) { Taille = 0.75f },

        // Only towers.
        new(FruitNom.NoixdeCoco, static () => new AI_NoixCoco { Mot = null, Sons = [(_IDSon.HitNodkoko, 1)] }) { Taille = 0.6f },

        // Shoot, on foot.
        new(FruitNom.Bannane,
            static () => new Fruit_Distance { DepuisLeCoup = true, EcartAutreHauteur = 2.5f, EnFile = true,
                Tir = Fleche with { Angle = 15 } }) { Yeux = Devant },
        new(FruitNom.Carotte, static () => new Fruit_Distance
        {
            Tir = new("Carotte") { Angle = 8, AuSol = true, Sons = [(_IDSon.TirRoquette, 0.65f)] },
        })
        {
            Yeux = Devant,
        },
        new(FruitNom.Manguesol, static () => new Fruit_Distance { DepuisLeCoup = true, Tir = Feu }) { Taille = 0.6f, Yeux = Devant },
        new(FruitNom.Citrongivr,
            static () => new Fruit_Distance { Tir =
                new("Citron_Hiver") { Bouche = new(0.7f, 0.9f), AvecPouvoir = true, Sons = [(_IDSon.TirCitron, 0.375f)] } })
                {
                    Yeux = Devant,
                },
        new(FruitNom.Citron,
            static () => new Fruit_Distance { Tir = new("Citron_Ete") { Bouche = new(0.7f, 0.9f), Sons = [(_IDSon.TirCitron, 0.375f)] } })
            {
                Yeux = Devant,
            },
        new(FruitNom.Cerisesol, static () => new Fruit_Distance { Tir = Potion }) { Yeux = Devant },
        new(FruitNom.Figuecollante,
            static () => new Fruit_Distance { DepuisLeCoup = true, Tir = new("Tarte") { Angle = 15, AvecPouvoir = true } })
            {
                Yeux = Devant,
            },
        new(FruitNom.Fraisefille,
            static () => new Fruit_Distance { Tir =
                new("Fraisette") { Bouche = new(0.7f, 0.9f), Sons = [(_IDSon.TirFraiseFille, 0.75f)] } }) { Yeux = Devant },
        new(FruitNom.Carottemortier,
            static () => new AI_CarotteMortier { Tir =
                new("Carotte_Mortier") { Bouche = new(0.4f, 0.9f), Angle = 70, AuSol = true, Sons = [(_IDSon.TirMortier, 0.85f)] } })
                {
                    Yeux = static () => new() { _marge = AI_CarotteMortier.TropPres },
                },
        new(FruitNom.Abrico, static () => new AI_Abricot { Tir = Magie }) { Yeux = Devant },
        new(FruitNom.Pechecerfvolant,
            static () => new AI_PecheCerfVolant { EcartAutreHauteur = 3.5f,
                Tir = new("Tir_Peche") { Bouche = new(1, 2.6f), Sons = [(_IDSon.TirRoquette, 0.5f)] } }) { Yeux = Devant },
        new(FruitNom.Abricotmagicienelectrique, static () => new AI_ElectroAbricot()) { Yeux = Devant },
        new(FruitNom.PrincesseLeechieterrestre, static () => new Fruit_Distance { EcartAutreHauteur = 2.5f, Tir = Paillettes })
        {
            Yeux = Devant,
        },
        new(FruitNom.Supercerise, static () => new AI_Cerisekent { Tir = Potion }) { Special = 1, Yeux = Devant },

        // Shoot, from the air.
        new(FruitNom.DragonMangueerien,
            static () => new Fruit_Distance { DepuisLeCoup = true, Recule = true, Tir = Feu with { Bouche = new(0.6f, 0.5f) } })
            {
                Yeux = Devant,
            },
        new(FruitNom.Cerisevolanteseule, static () => new Fruit_Distance { Recule = true, Tir = Potion }) { Yeux = Devant },
        new(FruitNom.Doublecerisesvolantes, static () => new AI_CerisesVolantesBinome { Recule = true, Tir = Potion }) { Yeux = Devant },
        new(FruitNom.Bannanevolante,
            static () => new Fruit_Distance { DepuisLeCoup = true, EnFile = true, Recule = true, Tir = Fleche with { Pointe = true } })
            {
                Yeux = Devant,
            },
        new(FruitNom.Cassiscinq,
            static () => new AI_CassisVolant { EnFile = true, Tir = new("Cassis") { Bouche = new(0.4f, 0.5f), Pointe = true } })
            {
                Taille = petit,
                Corps = new(1.7f, 1.6f),
                Yeux = Devant,
            },
        new(FruitNom.Melongolfiere, static () => new AI_Melon { Tir = new("Melon") { Bouche = new(0, -0.2f) } }) { Atteint = (-5, 1) },
        new(FruitNom.Pechedeltaplane,
            static () => new Fruit_Distance { EnFile = true, Recule = true,
                Tir = new("Tir_Peche") { Bouche = new(0.7f, 0.9f), Sons = [(_IDSon.TirRoquette, 0.55f)] } }) { Yeux = Devant },
        new(FruitNom.Dragonruit,
            static () => new Fruit_Distance { DepuisLeCoup = true, Recule = true,
                Tir = new("Fireball_NoRota") { Bouche = new(0.05f, 0.85f) } }) { Yeux = Devant },
        new(FruitNom.Abricotvolant, static () => new AI_Abricot { Recule = true, SonGrenouille = _IDSon.TirCrapaudFemale, Tir = Magie })
        {
            Yeux = Devant,
        },
        new(FruitNom.PrincesseLeechivolante,
            static () => new Fruit_Distance { EcartAutreHauteur = 2.5f,
                Tir = Paillettes with { Sons = [(_IDSon.TirPrincesseAir, 0.55f), (_IDSon.Paillettes, 0.65f)] } }) { Yeux = Devant },

        // Heal.
        new(FruitNom.Myrtille, static () => new AI_Myrtille { Tir = Baiser }) { Yeux = Amis },
        new(FruitNom.MyrtilleAnge, static () => new AI_Myrtille { Tir = Baiser with { Projectile = "Myrtille_Volante", Pointe = true } })
        {
            Yeux = Amis,
        },

        // Call others, or something worse.
        new(FruitNom.Mamanraisin,
            static () => new AI_Grappe { TolBloq = 3, BloqueParTous = false, MaxDistanceOtherSide = 4.5f, Devant = 4.02f,
                Son = _IDSon.InvoRaisin }) { Frappe = 0.9f },
        new(FruitNom.Papacassis,
            static () => new AI_Grappe { TolBloq = 3, BloqueParTous = false, MaxDistanceOtherSide = 5.35f, Devant = 1.45f,
                Son = _IDSon.CapeCassis }) { Frappe = 0.9f },
        new(FruitNom.Framboisesexy, static () => new AI_Framboise { PauseEtage = 1.25f }) { Frappe = 1.5f },
        new(FruitNom.PommeverteZeus, static () => new AI_PommeZeus { PauseEtage = 0.75f }) { Frappe = 1.5f },
        new(FruitNom.Poirecosmonaute, static () => new AI_CosmoPoire { TolBloq = 2.25f }) { Frappe = 1.5f },
        new(FruitNom.PamplemousseShadock, static () => new AI_Pamplemousse()) { Special = 0.6f },
        new(FruitNom.ShamanVortex, static () => new AI_ShamanVortex()) { Special = 0.6f },

        // Powers that are played like fighters.
        Cactus(FruitNom.CactusTornade, Tornade),
        Cactus(FruitNom.Cactusbowling, Buche),
        Cactus(FruitNom.CactusChasseur, Chasseur),
        Cactus(FruitNom.Cactushelico, Helico),
        Cactus(FruitNom.Cactusbombardier, Bombardier),

        // Have ways of their own.
        new(FruitNom.Pommerougebombe, static () => new AI_PommeBombe()) { Frappe = 0.5f },
        new(FruitNom.Mine, static () => new Ai_Mine()) { Taille = petit, Corps = new(1.8f, 1.2f) },
        new(FruitNom.Polymorphe, static () => new AI_Polymorphe()) { Special = 0.7f },
        new(FruitNom.BananeSlip, static () => new AI_BananeSlip()),
        new(FruitNom.bebeExplo, static () => new AI_BabyExplosif()) { Taille = petit, Corps = new(1.7f, 1.6f) },
    ];

    /// <summary>No card brings it.</summary>
    public static FicheFruit WallFruit { get; } = new(0, static () => new AI_Wall()) { Taille = 0.75f, Corps = new(1.6f, 2) };

    /// <summary>Makes all templates known: fighters, shots, towers.</summary>
    public static void Enregistrer()
    {
        foreach (var fiche in Fiches) ResourceReference.Enregistrer($"Jeu/Fruit_{fiche.Num}", fiche.Creer);
        GestionnairePoolingProjectile.Enregistrer();
        ZoneDeDegat.Enregistrer();
        Prout.Enregistrer();
        Tower.Enregistrer();
    }

    private static Targetting_Distance Devant() => new();
    private static Targetting_Distance Amis() => new() { Heal = true };
}
