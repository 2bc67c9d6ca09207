using Pellomar.Engine;
using static Pellomar.Game.Momomato;

namespace Pellomar.Game;

/// <summary>All fighters, by the number of their card.</summary>
public static partial class Fruits
{
    private const float petit = 0.5f, grand = 0.64f;

    public static IReadOnlyList<FicheFruit> Fiches { get; } =
    [
        // Strike whom they meet.
        new(1, static () => new Fruit_Melee { MaxDist = 4.25f, Sons = [(_IDSon.HitFraise, 1)] }),
        new(3, static () => new Fruit_Melee { Mot = KindOfMomoma.Boing, Sons = [(_IDSon.AttaquePoire, 0.85f), (_IDSon.HitPoire, 0.95f)] }),
        new(8, static () => new AI_Raisin()) { Taille = petit, Corps = new(1.8f, 1.5f) },
        new(23, static () => new AI_Ananas { CantBeParalyzed = true, Mot = KindOfMomoma.Pow, Sons = [(_IDSon.HitGromb, 0.55f)] }) { Taille = 0.6f },
        new(58, static () => new AI_GrombBoxeur()) { Taille = 0.6f },

        // Strike all around the one they meet.
        new(7, static () => new Fruit_Melee { MaxDist = 4.25f, Zone = new(ParRang: 25, AvecPouvoir: true) }),
        new(11, static () => new Fruit_Melee { MaxDist = 4.25f, Zone = new(ParRang: 25) }),
        new(13, static () => new Fruit_Melee { Zone = new(), Sons = [(_IDSon.HitGromb, 1)] }) { Taille = grand },
        new(59, static () => new AI_BarbaSol { MaxDistanceOtherSide = 9, Mot = KindOfMomoma.Pow, Zone = new(), Sons = [(_IDSon.HitGromb, 0.65f)] }),
        new(68, static () => new AI_PasMignon { MaxDist = 4.25f, Mot = KindOfMomoma.Pow, Zone = new(1.75f, Tolerance: 2.5f), Sons = [(_IDSon.HitGromb, 1), (_IDSon.ExplosionEnflamme, 1)] }) { Taille = 0.75f },

        // Only towers.
        new(14, static () => new AI_NoixCoco { Mot = null, Sons = [(_IDSon.HitNodkoko, 1)] }) { Taille = 0.6f },

        // Shoot.
        new(2, static () => new Fruit_Distance { EcartAutreHauteur = 2.5f, EnFile = true, Tir = new("Banane") { Angle = 15, Sons = [(_IDSon.DecocheFleche, 0.85f)] } }) { Yeux = Devant },
        new(5, static () => new Fruit_Distance { Tir = new("Carotte") { Angle = 8, Sons = [(_IDSon.TirRoquette, 0.65f)] } }) { Yeux = Devant },
        new(12, static () => new Fruit_Distance { Tir = new("Fireball") { Bouche = new(0.3f, 1.1f), Sons = [(_IDSon.TirRot, 1)] } }) { Taille = 0.6f, Yeux = Devant },
        new(18, static () => new Fruit_Distance { Tir = new("Tarte") { Angle = 15, AvecPouvoir = true } }) { Yeux = Devant },
        new(24, static () => new AI_Abricot { Tir = new("Abricot") { Bouche = new(0.6f, 1.2f), Pointe = true } }) { Yeux = Devant },
        new(44, static () => new AI_ElectroAbricot()) { Yeux = Devant },
        new(51, static () => new Fruit_Distance { EcartAutreHauteur = 2.5f, Tir = new("Princesse") { Bouche = new(0.8f, 1.2f), Angle = 30, Sons = [(_IDSon.TirPrincesseSol, 0.55f), (_IDSon.Paillettes, 0.65f)] } }) { Yeux = Devant },
    ];

    /// <summary>Makes all templates known: fighters, shots, towers.</summary>
    public static void Enregistrer()
    {
        foreach (var fiche in Fiches) ResourceReference.Enregistrer($"Jeu/Fruit_{fiche.Num}", fiche.Creer);
        GestionnairePoolingProjectile.Enregistrer();
        ZoneDeDegat.Enregistrer();
        Tower.Enregistrer();
    }

    private static Targetting_Distance Devant() => new();
}
