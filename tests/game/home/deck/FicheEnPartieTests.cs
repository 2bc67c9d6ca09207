/*
 * Plays fighters in a match and compares them with the rows of their sheet at level 7. For a card
 * with hit points, Cibles picks the kinds of dummy it can hit, and a fresh match without towers is
 * played against each. Jouer brings the units in, then Coups steps the match and gives the dummy's
 * losses to compare with the damage row. Dit turns a row into a number for these checks.
 */
using System.Globalization;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;
using Pellomar.Tests.Game.Match;
using static Pellomar.Game.Params.ParamsJeu;

namespace Pellomar.Tests.Game.Home.Deck;

/// <summary>What a card's sheet says is what the card does.</summary>
public sealed class FicheEnPartieTests : SurLeTerrain
{
    private const int niveau = 7;

    [Fact]
    public void Every_fighter_comes_with_the_number_the_life_and_the_blow_of_its_sheet()
    {
        Connecter();

        Assert.All(Pellomar.Server.Rules.Shipped.Cards.Where(regle => !regle.Id.IsMushroom), regle =>
        {
            var carte = GetModelFruitByNum(regle.Id.Number, niveau);
            var fiche = HelperInfosFruits.GetInfosFruit(carte, nextLevelFruit: null);
            // A card whose sheet has no hit points has nothing to compare and is passed over.
            if (Dit(fiche, TypeInfo.point_de_vie) is not { } vie) return;

            foreach (var cible in Cibles(carte))
            {
                // Disposed at the end of each round, so no unit or dummy is left for the next
                // target.
                using var partie = SansTours();
                var mannequin = Mannequin(cible, joueur: false, x: 8.5f);
                var venus = Jouer(carte);
                // A sheet without a row for the number of units means one. The comparison covers
                // the count and the life of every unit together.
                Assert.Equal(Enumerable.Repeat(vie, Dit(fiche, TypeInfo.nombre_unite) ?? 1), venus.Select(ia => ia.viesync));

                // Only one may strike: two blows in the same frame would be read as one of twice
                // the damage.
                foreach (var autre in venus.Skip(1)) autre.DieResync();
                // Those that attack only towers would leave the dummy alone, so their blow is not
                // measured.
                if (carte.attaque_type != AttaqueType.TOUR && Dit(fiche, TypeInfo.degats) is { } degats)
                    Assert.Contains(degats, Coups(partie, mannequin));
            }
        });
    }

    /// <summary>
    /// Null means the row is missing. A value that is no whole number, such as one with a unit,
    /// makes the parse throw.
    /// </summary>
    private static int? Dit(InfoFruit[] fiche, TypeInfo type) =>
        Array.Find(fiche, ligne => ligne.Type == type) is { } ligne ? int.Parse(ligne.Valeur, CultureInfo.InvariantCulture) : null;

    private static int[] Cibles(ModelFruit carte) => carte.attaque_type switch
    {
        AttaqueType.LES2 => [AuSol, EnLAir],
        AttaqueType.CIEL => [EnLAir],
        _ => [AuSol],
    };

    private static List<Abs_IA> Jouer(ModelFruit carte)
    {
        // Far enough for those who cannot shoot up close; but one turns into another on a long walk.
        var place = carte.num == FruitNom.Mignon ? 600 : 200;
        ControllerCombat.CreerFruitPlayer(
            carte.num, carte.temps_spawn, niveau, fromspell: false, joueur_local: true, IdAction: 1, ChoixJoueur: true, place, Floor.up);
        // Other units on the player's side are left out, so the count is that of the card itself.
        return [.. ControllerCombat.UnitsJ1.Where(ia => ia.NumFruit == carte.num)];
    }

    /// <summary>What it loses, frame by frame, for a quarter of a minute at most.</summary>
    private static IEnumerable<int> Coups(PartieSansFenetre partie, Abs_IA mannequin)
    {
        // Time.Now moves with the steps, so the limit is in game time. Frames without a loss yield
        // nothing.
        for (var fin = Time.Now + 15; Time.Now < fin;)
        {
            var avant = Perdu(mannequin);
            partie.Stage.Step();
            if (Perdu(mannequin) > avant) yield return Perdu(mannequin) - avant;
        }
    }
}
