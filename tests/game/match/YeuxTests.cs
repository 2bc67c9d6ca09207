/*
 * Checks whom an archer targets by placing dummies and one archer in a match without a window and
 * reading its Cible. Archer builds the unit by hand with the eyes under test and lets half a
 * second pass, so a target can be chosen before it returns. The table of cases runs without
 * towers; the test of loyalty to a tower needs a match that has them.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Match.Units;
using Pellomar.Game.Params;

namespace Pellomar.Tests.Game.Match;

public sealed class YeuxTests : SurLeTerrain
{
    /// <summary>
    /// Equals what IndexOf returns for a target that is not in the list, so a case without a target
    /// needs no branch.
    /// </summary>
    private const int personne = -1;

    /// <summary>The eyes of an archer at 2 on the lane, who stands where in front of it, and whom it takes.</summary>
    private static readonly Dictionary<string, (Func<Targetting_Distance> Yeux, int Ennemi, float[] Places, int Choisi)> cas = new()
    {
        ["the nearest"] = (static () => new(), AuSol, [6, 4], 1),
        ["the farthest"] = (static () => new() { LastIsFirst = true }, AuSol, [4, 6], 1),
        ["the nearest beyond his margin"] = (static () => new() { _marge = 3 }, AuSol, [4, 6], 1),
        ["nobody out of range"] = (static () => new(), AuSol, [10], personne),
        ["no flyer overhead"] = (static () => new(), EnLAir, [3, 6], 1),
        ["a flyer nearly overhead"] = (static () => new() { noNear = true }, EnLAir, [3, 6], 0),
        ["no flyer with low eyes"] = (static () => new() { IsAtypique = true }, EnLAir, [6], personne),
        ["nobody beyond a box that keeps its size"] = (static () => new() { NoResizing = true }, AuSol, [6], personne),
        ["no enemy as a healer"] = (static () => new() { Heal = true }, AuSol, [4], personne),
    };

    public static TheoryData<string> Cas => [.. cas.Keys];

    [Theory]
    [MemberData(nameof(Cas))]
    public void An_archer_takes(string qui)
    {
        using var partie = SansTours();
        // Choisi is an index into Places, not a position. With the archer at 2 and places 6 and 4,
        // the distances are 4 and 2, so the nearest is index 1.
        var (yeux, ennemi, places, choisi) = cas[qui];
        var ennemis = places.Select(x => Mannequin(ennemi, joueur: false, x)).ToList();
        partie.Avancer(0.1f);

        var archer = Archer(partie, yeux, x: 2);
        Assert.Equal(choisi, ennemis.IndexOf(archer.Cible!));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_archer_leaves_a_tower_for_a_nearer_fighter_unless_told_to_stay(bool fidele)
    {
        using var partie = Commencer();
        var tour = TourAdverse(partie);
        // Five short of the tower is inside the reach of 6, and the fighter added later stands
        // only 2.5 ahead.
        var archer = Archer(partie, () => new() { CantRetargetAfterTower = fidele }, x: tour.GetDistanceXInverse - 5);
        Assert.Same(tour, archer.Cible);

        var ennemi = Mannequin(AuSol, joueur: false, x: archer.DistanceParcourueX + 2.5f);
        partie.Avancer(0.5f);
        Assert.Same(fidele ? tour : ennemi, archer.Cible);
    }

    private static Abs_IA Archer(PartieSansFenetre partie, Func<Targetting_Distance> yeux, float x)
    {
        var carte = ModelsFruits.GetFruitByNumAndLvl(FruitNom.Bannane, 1);
        carte.attaque_distance = 6;
        // Without speed the archer keeps its place, so the distances of the cases stay true.
        carte.vitesse = 0;
        var fiche = new FicheFruit(Fruits.Card(carte.num), "archer", static () => new Fruit_Distance_Degats()) { Yeux = yeux, Taille = 1 };
        var objet = fiche.Creer();
        var archer = partie.Stage.Add(objet).Get<Abs_IA>()!;
        objet.Scale = new(archer.SizeFruit);
        archer.Reinvoc = true;
        archer.Init(carte, player: 0, spawntime: 0, posx: x, posy: 0, idg: -1, canSpawn: true, Floor.up);
        archer.ChangerEtatFruit((int)Abs_IA.State.Walking, null);
        partie.Avancer(0.5f);
        return archer;
    }
}
