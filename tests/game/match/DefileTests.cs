/*
 * Plays the gallery's review of all fighters inside a real match and compares the outcome with the
 * cards. The review runs as an object on the match's stage until it is over; its list of bouts is
 * then checked for fighters left behind and for harm that the card promises or rules out. The
 * names of active objects, taken before and after, show whether anything stayed on the field.
 */
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Params;

namespace Pellomar.Tests.Game.Match;

public sealed class DefileTests : EnMatch
{
    [Fact]
    public void Every_fighter_hurts_whom_its_card_says_and_leaves_nothing_behind_however_it_dies()
    {
        // Static, so it is set before the match begins and cleared in the finally block for the
        // tests that follow.
        Costumier.EstLa = true;
        try
        {
            using var partie = Commencer();
            var revue = new Review(Review.Fighters);
            partie.Stage.Add(new SceneObject("revue") { revue });
            partie.Avancer(5.9f);
            var avant = SurLeTerrain();

            // Plays a minute at a time, for an hour at most, so a review that hangs fails at the
            // count below. The 13 seconds after it let the last remains vanish.
            for (var minute = 0; minute < 60 && !revue.IsOver; minute++) partie.Avancer(60);
            partie.Avancer(13);

            Assert.Equal(3 * Review.Fighters.Count(), revue.Bouts.Count);
            Assert.Empty(revue.Bouts.Where(combat => combat.Left > 0).Select(Nommer).ToList());
            // Null equals neither true nor false, so bouts on which the card is silent pass. If
            // harm is due and none was done, true == !false holds and the bout is reported.
            Assert.All(revue.Bouts, combat => Assert.False(DoitBlesser(combat) == !combat.Hurt, Nommer(combat)));
            Assert.Equal(avant, SurLeTerrain());
        }
        finally
        {
            Costumier.EstLa = false;
        }
    }

    private static string Nommer(Review.Bout combat) => $"{combat.Fighter.Nom}/{combat.Foe}";

    /// <summary>Null where the card does not say: a blast or a power may reach anybody.</summary>
    private static bool? DoitBlesser(Review.Bout combat)
    {
        var carte = ModelsFruits.GetFruitByNumAndLvl(combat.Fighter.Num, 1);
        if (carte.attaque_degat <= 0 || carte.num is FruitNom.Mine or FruitNom.bebeExplo or FruitNom.Supercerise or FruitNom.PapayeSol)
            return null;

        return combat.Foe switch
        {
            Review.Foe.Walker => carte.attaque_type is ParamsJeu.AttaqueType.TERRE or ParamsJeu.AttaqueType.LES2,
            Review.Foe.Flyer => carte.CanAerien,
            _ => true,
        };
    }

    /// <summary>
    /// Inactive objects are left out and duplicates are kept, so one more object with a known name
    /// still makes a difference.
    /// </summary>
    private static string[] SurLeTerrain() =>
    [
        .. new[] { MapController.getParent(Floor.up), MapController.getParent(Floor.bottom), MapController.stParentTousLesFruits }
            .Concat([MapController.Get_transformSpawn(true, Floor.up), MapController.Get_transformSpawn(false, Floor.up)])
            .SelectMany(parent => parent.Children)
            .Where(objet => objet.Active)
            .Select(objet => objet.Name)
            .Order(),
    ];
}
