using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Units;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Fight;

// What strikes more than one fighter. Targets are always gathered first: a hit may remove anybody from the lists.
public sealed partial class ControllerCombat
{
    /// <summary>
    /// Hurts the emitter's enemies around a place of the lane; the one named by <paramref name="idcible"/> wherever it stands.
    /// </summary>
    public static void DegatUniteProches(
        bool queljoueur, float posEmitter, float Zone, int degats, Floor floor, bool sky, int idcible = -1, ParamPouvoir? pouvoir = null,
        int IDFrom = -1, float pourcentReducTour = 1, float toleranceCac = ToleranceCac)
    {
        foreach (var ia in Units(!queljoueur).ToArray())
        {
            if (ia.FloorFruit != floor || (!ia.IsTower && ia.isaerien != sky)) continue;
            if (ia.syncid != idcible && Math.Abs(ia.GetDistanceXInverse - posEmitter) >= Zone / 100 + toleranceCac) continue;

            ia.Frapper(degats, pourcentReducTour, pouvoir?.num ?? -1, pouvoir?.niveau ?? -1, IDFrom);
        }
    }

    /// <summary>Pushes back the enemies that stand up to <paramref name="tol"/> in front of a place of the lane.</summary>
    /// <param name="duretourd">How fast they go, in lane units a second; they are stunned meanwhile.</param>
    public static void RepousseUniteDevant(
        bool queljoueur, float posEmitter, float tol, float prair, float prter, float duretourd, Floor floor)
    {
        foreach (var ia in Units(!queljoueur).ToArray())
        {
            if (ia.FloorFruit != floor || ia.IsTower || ia is Fruit_Cactus || (ia.isaerien && prair <= 0)) continue;
            if (ia.GetDistanceXInverse > posEmitter && ia.GetDistanceXInverse < posEmitter + tol)
                ia.DoMeGo(ia.isaerien ? prair : prter, duretourd, 0);
        }
    }

    /// <summary>In a lesson the fall of the queen throws everybody far back.</summary>
    private static bool tutoreine => PartieController.ReineMorte && ModelJoueur.is_tuto;

    /// <summary>A falling tower takes its revenge on those around it. Run it on the tower.</summary>
    public static IEnumerator<Wait> ExploseToutour(bool QuelJoueur, int Degats, Floor floor)
    {
        foreach (var ia in Units(!QuelJoueur).ToArray())
            if (ia.FloorFruit == floor && ia.DistanceParcourueX > 2.3f) ia.DoMeGo(tutoreine ? 75 : 45, tutoreine ? 6 : 2.55f, 0);

        yield return Wait.For(0.05f);

        foreach (var ia in Units(!QuelJoueur).ToArray())
            if (ia.FloorFruit == floor && ia.DistanceParcourueX > 3.8f) ia.DoHitDelayed(Degats, 0.05f, -1);
    }

    /// <summary>The hunter's strike takes a whole half of the field.</summary>
    public static void ExplosionChasseurZone(bool side, bool owner, int puissance)
    {
        Explosion(side);
        foreach (var ia in Units(!owner).ToArray())
            if (ia is not Fruit_Cactus && (side ? ia.Owner.WorldPosition.X < 0 : ia.Owner.WorldPosition.X > 0)) ia.Hit(puissance);
    }

    public static void KillTowers(bool quelJoueur)
    {
        foreach (var ia in Units(quelJoueur).ToArray())
            if (ia.IsTower) ia.Hit(10000);
    }

    public static void KillThemAll()
    {
        foreach (var ia in UnitsJ1.Concat(UnitsJ2).ToArray())
            if (!ia.IsTower) ia.Die();
    }

    /// <summary>The losers leave, all others rest. 1: this device's player won, -1: they lost.</summary>
    public static void KillLoosers(int rslt)
    {
        var tous = UnitsJ1.Concat(UnitsJ2).ToArray();
        if (rslt is 1 or -1)
        {
            foreach (var ia in Units(rslt == -1).ToArray()) ia.DieNoSynchro();
            Units(rslt == -1).Clear();
        }

        foreach (var ia in tous)
            if (ia is not Fruit_Cactus) ia.GoToFinalIdle();
    }

    /// <summary>Where an area power does most, by the bot's estimate: lane position in hundredths, floor, worth.</summary>
    public static (int Position, Floor Floor, int Valeur) GetBestPosExplosion(bool QuelJoueur, float Zone, int degat)
    {
        var cibles = Units(!QuelJoueur);
        var tolerance = Zone.ToDist();
        Abs_IA? meilleur = null;
        var valeur = 0f;
        foreach (var centre in cibles)
        {
            if (centre is Fruit_Cactus) continue;

            var v = ValeurZone(cibles, centre, tolerance, degat);
            if (meilleur is null || v > valeur) (meilleur, valeur) = (centre, v);
        }

        return meilleur is null || meilleur.DistanceParcourueX > 10.75f
            ? (0, Floor.up, -100)
            : ((int)((meilleur.GetDistanceXInverse - 0.75f) * 100), meilleur.FloorFruit, (int)(valeur * 0.2f));
    }

    private static float ValeurZone(List<Abs_IA> cibles, Abs_IA centre, float tolerance, int degat)
    {
        var combien = 0.1f;
        var vie = 0f;
        var prioritaire = false;
        foreach (var ia in cibles)
        {
            if (Math.Abs(centre.DistanceParcourueX - ia.DistanceParcourueX) >= tolerance * 0.5f) continue;

            combien++;
            vie += Math.Min(ia.viesync, degat);
            var cibleDeChoix = AI_brain.isCiblePrio(ia.NumFruit);
            var tourAAchever = ia.IsTower && ia.viesync <= 0.35f * degat;
            if (cibleDeChoix) vie += 3 * degat;
            if (tourAAchever) vie += degat * (PartieController.StarP2 == 2 ? 10 : 2);
            prioritaire |= cibleDeChoix || tourAAchever;
        }

        if (combien > 2) vie *= combien / 5 + 1;
        if (combien < 3 && !prioritaire) vie *= 0.15f;
        if (centre.IsTower && centre.viesync > 0.35f * degat) vie *= 0.15f;
        if (centre.viesync > 1.5f * degat) vie *= 0.35f;
        return vie;
    }
}
