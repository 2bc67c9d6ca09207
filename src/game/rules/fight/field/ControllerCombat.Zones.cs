using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Units;

namespace Pellomar.Game.Fight;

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
        foreach (var unit in Units(!queljoueur).ToArray())
        {
            if (unit.FloorFruit != floor || (!unit.IsTower && unit.isaerien != sky)) continue;
            if (unit.syncid != idcible && Math.Abs(unit.GetDistanceXInverse - posEmitter) >= Zone / 100 + toleranceCac) continue;

            unit.TakeBlow(degats, pourcentReducTour, pouvoir?.num ?? -1, pouvoir?.niveau ?? -1, IDFrom);
        }
    }

    /// <summary>Pushes back the enemies that stand up to <paramref name="tol"/> in front of a place of the lane.</summary>
    /// <param name="duretourd">How fast they go, in lane units a second; they are stunned meanwhile.</param>
    public static void RepousseUniteDevant(
        bool queljoueur, float posEmitter, float tol, float prair, float prter, float duretourd, Floor floor)
    {
        foreach (var unit in Units(!queljoueur).ToArray())
        {
            if (unit.FloorFruit != floor || unit.IsTower || unit is Fruit_Cactus || (unit.isaerien && prair <= 0)) continue;
            if (unit.GetDistanceXInverse > posEmitter && unit.GetDistanceXInverse < posEmitter + tol)
                unit.DoMeGo(unit.isaerien ? prair : prter, duretourd, 0);
        }
    }

    /// <summary>In a lesson the fall of the queen throws everybody far back.</summary>
    private static bool tutoreine => PartieController.ReineMorte && ModelJoueur.is_tuto;

    /// <summary>A falling tower takes its revenge on those around it. Run it on the tower.</summary>
    public static IEnumerator<Wait> ExploseToutour(bool QuelJoueur, int Degats, Floor floor)
    {
        foreach (var unit in Units(!QuelJoueur).ToArray())
            if (unit.FloorFruit == floor && unit.DistanceParcourueX > 2.3f) unit.DoMeGo(tutoreine ? 75 : 45, tutoreine ? 6 : 2.55f, 0);

        yield return Wait.For(0.05f);

        foreach (var unit in Units(!QuelJoueur).ToArray())
            if (unit.FloorFruit == floor && unit.DistanceParcourueX > 3.8f) unit.DoHitDelayed(Degats, 0.05f, -1);
    }

    /// <summary>The hunter's strike takes a whole half of the field.</summary>
    public static void ExplosionChasseurZone(bool side, bool owner, int puissance)
    {
        Explosion(side);
        foreach (var unit in Units(!owner).ToArray())
            if (unit is not Fruit_Cactus && (side ? unit.Owner.WorldPosition.X < 0 : unit.Owner.WorldPosition.X > 0)) unit.Hit(puissance);
    }

    public static void KillTowers(bool quelJoueur)
    {
        foreach (var unit in Units(quelJoueur).ToArray())
            if (unit.IsTower) unit.Hit(10000);
    }

    public static void KillThemAll()
    {
        foreach (var unit in UnitsJ1.Concat(UnitsJ2).ToArray())
            if (!unit.IsTower) unit.Die();
    }

    /// <summary>The losers leave, all others rest. 1: this device's player won, -1: they lost.</summary>
    public static void KillLoosers(int rslt)
    {
        var all = UnitsJ1.Concat(UnitsJ2).ToArray();
        if (rslt is 1 or -1)
        {
            foreach (var unit in Units(rslt == -1).ToArray()) unit.DieNoSynchro();
            Units(rslt == -1).Clear();
        }

        foreach (var unit in all)
            if (unit is not Fruit_Cactus) unit.GoToFinalIdle();
    }

    /// <summary>Where an area power does most, by the bot's estimate: lane position in hundredths, floor, worth.</summary>
    public static (int Position, Floor Floor, int Worth) GetBestPosExplosion(bool QuelJoueur, float Zone, int degat)
    {
        var targets = Units(!QuelJoueur);
        var tolerance = Zone.ToDist();
        Abs_IA? best = null;
        var value = 0f;
        foreach (var center in targets)
        {
            if (center is Fruit_Cactus) continue;

            var worth = RateZone(targets, center, tolerance, degat);
            if (best is null || worth > value) (best, value) = (center, worth);
        }

        return best is null || best.DistanceParcourueX > 10.75f
            ? (0, Floor.up, -100)
            : ((int)((best.GetDistanceXInverse - 0.75f) * 100), best.FloorFruit, (int)(value * 0.2f));
    }

    private static float RateZone(List<Abs_IA> targets, Abs_IA center, float tolerance, int damage)
    {
        var count = 0.1f;
        var life = 0f;
        var isPriority = false;
        foreach (var unit in targets)
        {
            if (Math.Abs(center.DistanceParcourueX - unit.DistanceParcourueX) >= tolerance * 0.5f) continue;

            count++;
            life += Math.Min(unit.viesync, damage);
            var isPriorityTarget = AI_brain.isCiblePrio(unit.NumFruit);
            var isTowerToFinish = unit.IsTower && unit.viesync <= 0.35f * damage;
            if (isPriorityTarget) life += 3 * damage;
            if (isTowerToFinish) life += damage * (PartieController.StarP2 == 2 ? 10 : 2);
            isPriority |= isPriorityTarget || isTowerToFinish;
        }

        if (count > 2) life *= count / 5 + 1;
        if (count < 3 && !isPriority) life *= 0.15f;
        if (center.IsTower && center.viesync > 0.35f * damage) life *= 0.15f;
        if (center.viesync > 1.5f * damage) life *= 0.35f;
        return life;
    }
}
