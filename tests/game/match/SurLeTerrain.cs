using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Session;

namespace Pellomar.Tests.Game.Match;

/// <summary>A field of dummies: they stand where they are put, hurt nobody and never die.</summary>
public abstract class SurLeTerrain : EnMatch
{
    protected const int AuSol = FruitNom.Poire, EnLAir = FruitNom.MamieKiwivolante;
    private const int increvable = 100_000;

    /// <summary>One fighter, whose place counts from the left end of the lane whatever its side.</summary>
    protected static Abs_IA Poser(int fruit, bool joueur, float x, Floor etage = Floor.up, float y = 0.01f)
    {
        var place = (int)((joueur ? x : Abs_IA.TailleMap - x) * 100);
        MultiplayerEventsManager.SendPopFruit(
            fruit, delaiSpawn: 0.01f, lev: 1, fromspell: 1, joueur, posx: place, posy: (int)(y * 100), floor: etage);
        return ControllerCombat.Units(joueur)[^1];
    }

    protected static Abs_IA Mannequin(int fruit, bool joueur, float x, Floor etage = Floor.up, float y = 0.01f)
    {
        var ia = Desarmer(Poser(fruit, joueur, x, etage, y));
        ia.monFruit.vitesse = 0;
        return ia;
    }

    protected static Abs_IA Desarmer(Abs_IA ia)
    {
        ia.monFruit.vie = ia.monFruit.Vie_Initiale_fruit = increvable;
        ia.monFruit.attaque_degat = 0;
        return ia;
    }

    /// <summary>Both first towers leave: nobody shoots but those whom the test brings.</summary>
    protected static PartieSansFenetre SansTours(int champi = 0)
    {
        var partie = Commencer(champi);
        foreach (var tour in ControllerCombat.UnitsJ1.Concat(ControllerCombat.UnitsJ2).ToArray()) tour.DieResync();
        return partie.Avancer(0.6f);
    }

    /// <summary>The opponent's first tower, rolled into its place.</summary>
    protected static Abs_IA TourAdverse(PartieSansFenetre partie)
    {
        var tour = ControllerCombat.UnitsJ2[0];
        var appat = Mannequin(AuSol, joueur: true, x: 0.5f);
        partie.Avancer(5);
        appat.Die();
        return tour;
    }

    protected static int Perdu(Abs_IA ia) => ia.monFruit.Vie_Initiale_fruit - ia.viesync;

    /// <summary>Seconds until it holds.</summary>
    protected static float Attendre(PartieSansFenetre partie, Func<bool> fini, float auPlus = 12)
    {
        var debut = Time.Now;
        while (!fini() && Time.Now - debut < auPlus) partie.Stage.Step();
        Assert.True(fini(), $"Still waiting after {auPlus} s.");
        return Time.Now - debut;
    }
}
