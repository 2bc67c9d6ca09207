using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;

namespace Pellomar.Trials;

/// <summary>Matches in which the bot plays both sides: to balance the cards, and to find what breaks.</summary>
public static class MatchDeBots
{
    public sealed record Resultat(int Seed, string J1, string J2, int Coups, int Etoiles1, int Etoiles2, float Duree, int Statut, int Restes)
    {
        public override string ToString() => FormattableString.Invariant(
            $"match {Seed,5}  {J1,-14} {Etoiles1}:{Etoiles2} {J2,-14} {Coups,3} plays {Duree,6:0.0} s  {(Statut > 0 ? "J1 wins" : Statut < 0 ? "J2 wins" : "draw")}{(Restes > 0 ? $"  {Restes} objects left" : "")}");
    }

    /// <summary>Reads the rules, once.</summary>
    public static void Preparer()
    {
        PartieSansFenetre.LireLesRegles();
        LocaleParser.LoadOffline("en");
    }

    public static List<JsonMap> DeLArene(int arene) =>
        [.. Donnees.Lire<JsonList>("bots").Cast<JsonMap>().Where(bot => bot.GetInt("arene") == arene)];

    /// <summary>The same seed plays the same match.</summary>
    /// <param name="bilan">Counts what each card does. Then both sides draw their cards, all of one level, from those of their arena.</param>
    /// <param name="arene">Both bots are of that arena.</param>
    /// <param name="interdits">Looks at every frame.</param>
    public static Resultat Jouer(int seed, BilanDesCartes? bilan = null, int? arene = null, Interdits? interdits = null)
    {
        var tirage = new Random(seed);
        var bots = arene is { } num ? DeLArene(num) : [.. Donnees.Lire<JsonList>("bots").Cast<JsonMap>()];
        // Neighbours in the list are of the same arena, or of the next one.
        var premier = tirage.Next(bots.Count - 1);
        var (j1, j2) = (bots[premier], bots[premier + 1]);
        if (tirage.Next(2) == 0) (j1, j2) = (j2, j1);
        if (bilan is not null) (j1, j2) = bilan.Distribuer(j1, j2, tirage);

        MultiplayerEventManager_Local.Bilan = bilan;
        using var partie = new PartieSansFenetre(j1, j2, seed, botDesDeuxCotes: true);
        partie.ApresLImage = interdits?.Surveiller(seed);
        for (var t = 0; t < 300; t += 10)
        {
            partie.Avancer(10);
            if (Cerveau.Journal is { } journal)
                foreach (var ia in ControllerCombat.UnitsJ1.Concat(ControllerCombat.UnitsJ2)) journal($"        {ia}");
        }

        var statut = MultiplayerEventsManager._lastPartieStatus;
        bilan?.Finir(statut);
        return new(seed, j1.GetString("nom") ?? "", j2.GetString("nom") ?? "", partie.Coups, PartieController.StarP1, PartieController.StarP2,
            (float)MultiplayerEventsManager.TempEcoule, statut, partie.Quitter());
    }
}
