/*
 * Follows mushrooms from the touch through delay, effect and cooldown, and checks whom they
 * affect. Tests start a match with a chosen mushroom, set fighters down, call UseSpell on one of
 * GestionSpells.Slots and advance the match before they look. Slots 0 and 1 belong to the player,
 * 2 and 3 to the opponent. Profit, built on Avance, Force and Combien, turns the effect of any
 * mushroom into one number for a side.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Params;

namespace Pellomar.Tests.Game.Match;

public sealed class ChampisTests : SurLeTerrain
{
    [Fact]
    public void A_mushroom_works_a_second_after_its_touch_and_grows_again_from_that_touch_on()
    {
        using var partie = Commencer().Avancer(3);
        var rage = GestionSpells.Slots[0];
        rage.UseSpell();
        partie.Avancer(0.5f);
        // The second touch comes half a second after the first, while the mushroom is on its way
        // but still reported as Dispo. It must not start the delay again: the effect is there 1.1
        // s after the first touch.
        rage.UseSpell();
        Assert.Equal((Abs_Pouvoir.State.Dispo, true), (rage.Etat, rage.monSpell!.EnRoute));
        Assert.False(PartieController.EffetsJ1.Enrage > 0);

        partie.Avancer(0.6f);
        Assert.Equal(Abs_Pouvoir.State.Using, rage.Etat);
        Assert.True(PartieController.EffetsJ1.Enrage > 0);

        // With the 1.1 s already gone, this ends 0.2 s before the reload time counted from the
        // first touch, and the next step 0.2 s after it. A cooldown counted from the effect would
        // still be running then.
        partie.Avancer(rage.monSpell!.ReloadTime - 1.3f);
        Assert.Equal(Abs_Pouvoir.State.Waiting, rage.Etat);
        partie.Avancer(0.4f);
        Assert.Equal(Abs_Pouvoir.State.Dispo, rage.Etat);
    }

    [Fact]
    public void Every_mushroom_can_be_cast_by_both_sides()
    {
        Connecter();
        foreach (var num in ParamsJeu.liste_champis.Select(champi => champi.num).Where(num => num > 0))
        {
            using var partie = Commencer(num);
            // Both sides get fighters, so a mushroom finds targets whether it acts on friends or
            // enemies.
            foreach (var cote in new[] { true, false })
            {
                Lacher(3, cote, 5);
                Lacher(30, cote, 4);
            }

            partie.Avancer(3);
            foreach (var slot in GestionSpells.Slots) slot.UseSpell();
            partie.Avancer(12);
            // Twelve seconds after the cast no slot may be ready: one that is was either never
            // used or has reloaded too soon.
            Assert.All(GestionSpells.Slots, slot => Assert.NotEqual(Abs_Pouvoir.State.Dispo, slot.Etat));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_mushroom_works_for_the_side_that_casts_it(bool joueur)
    {
        Connecter();
        var champis = ParamsJeu.liste_champis.Select(champi => champi.num).Where(num => num > 0).ToList();
        Assert.All(champis, champi => Assert.True(Profit(champi, joueur) > 0));
    }

    /// <summary>
    /// A guest sees the pairs swapped: its own slots are 6 and 7, where the host's are 4 and 5, and
    /// likewise for the allies. One number thus means the same player's slot on both devices.
    /// </summary>
    [Theory]
    [InlineData(true, new[] { 4, 5, 6, 7, 8, 9, 10, 11 })]
    [InlineData(false, new[] { 6, 7, 4, 5, 10, 11, 8, 9 })]
    public void Slots_are_numbered_by_seat(bool hote, int[] numeros)
    {
        using var partie = Commencer();
        GestionSpells.Numeroter(hote);

        Assert.Equal(
            [.. GestionSpells.Slots, GestionSpells.slotally1, GestionSpells.slotally2, GestionSpells.slotadv1, GestionSpells.slotadv2],
            numeros.Select(GestionSpells.ParId));
    }

    [Fact]
    public void A_use_that_was_missed_shows_as_the_rest_of_its_cooldown()
    {
        using var partie = Commencer().Avancer(10);
        var slot = GestionSpells.Slot1!;

        // The match stands at about 10 s, so a use at 4 s lies 6 s back, and that much of the
        // reload time has already passed.
        slot.LastUsed = 4;

        Assert.Equal(Abs_Pouvoir.State.Waiting, slot.Etat);
        Assert.Equal(slot.monSpell!.ReloadTime - 6, slot.monSpell.Reste, 0.2f);
    }

    [Fact]
    public void Poison_reaches_the_enemy_only()
    {
        using var partie = Commencer(3);
        // Both fighters stand at the same x value for their side, so the side alone explains why
        // one is poisoned and the other is not.
        var (mien, sien) = (Lacher(13, x: 2), Lacher(13, joueur: false, x: 2));
        partie.Avancer(3);
        GestionSpells.Slots[0].UseSpell();
        partie.Avancer(3);
        Assert.Equal((false, true), (mien.Poisonned, sien.Poisonned));
    }

    [Fact]
    public void The_opponents_frozen_nectar_thaws()
    {
        // The second argument puts this power on mushroom 1, so the test does not depend on which
        // mushroom normally carries it.
        using var partie = Commencer(champi: 1, (int)ParamPouvoir.TypePouvoir.gel_nectar);
        partie.Avancer(3);
        GestionSpells.Slots[0].UseSpell();
        partie.Avancer(1.2f);
        Assert.Equal((false, true), (PartieController.JaugeJ1.Frozen, PartieController.JaugeJ2.Frozen));

        Attendre(partie, () => !PartieController.JaugeJ2.Frozen);
    }

    [Theory]
    [InlineData(ParamPouvoir.TypePouvoir.hypnose, 1, 0)]
    [InlineData(ParamPouvoir.TypePouvoir.crapaud, 0, 1)]
    public void A_mushroom_with_a_fighters_charm_takes_the_foremost_enemy_only(ParamPouvoir.TypePouvoir pouvoir, int gagnes, int crapauds)
    {
        using var partie = Commencer(champi: 1, (int)pouvoir);
        // This one stands at 1 and the next at 6, so the latter is the foremost. Exactly one may
        // change sides or shape, and this one must stay as it was.
        var dernier = Lacher(FruitNom.Grombsteque, joueur: false, x: 1);
        Lacher(FruitNom.Grombsteque, joueur: false, x: 6);
        partie.Avancer(3);
        GestionSpells.Slots[0].UseSpell();
        partie.Avancer(1.2f);

        Assert.Equal(gagnes, ControllerCombat.UnitsJ1.Count(ia => ia.SoyunHypnotizado));
        Assert.Equal(crapauds, ControllerCombat.UnitsJ2.Count(ia => ia.isCrapauted));
        Assert.True(dernier is { SurLeTerrain: true, isCrapauted: false });
    }

    /// <summary>Two armies have passed each other and stand there: what one wins over the other is the mushroom's work.</summary>
    private static int Profit(int champi, bool joueur)
    {
        using var partie = SansTours(champi);
        // Two floors, two sides and two kinds make eight dummies, one walker and one flyer per
        // group, so that mushrooms with narrow targets find one. They are hit beforehand, so
        // regained life can show as profit.
        foreach (var etage in new[] { Floor.up, Floor.bottom })
            foreach (var cote in new[] { true, false })
                foreach (var fruit in new[] { AuSol, FruitNom.Bannanevolante }) Mannequin(fruit, cote, cote ? 9 : 5, etage).Hit(1000);
        // Both gauges start equal and above zero, so nectar that is given, taken or stolen changes
        // the balance.
        PartieController.JaugeJ1.QuantityElixir = PartieController.JaugeJ2.QuantityElixir = 2;
        partie.Avancer(2);
        // Taken just before the cast. The samples below are measured against it, so whatever
        // imbalance the field already had cancels out.
        var avant = Avance(joueur);
        GestionSpells.Slots[joueur ? 0 : 2].UseSpell();

        // Some effects last less than a second, and some fighters come after four.
        var profit = 0;
        // Twenty samples 0.4 s apart cover 8 s. They are added up, so a short effect counts in the
        // samples it touches and a late one in the rest; one look at the end would miss the
        // former.
        for (var i = 0; i < 20; i++)
        {
            partie.Avancer(0.4f);
            profit += Avance(joueur) - avant;
        }

        return profit;
    }

    /// <summary>
    /// What strengthens one's own side and what weakens the other raise this alike, so helpful and
    /// harmful mushrooms share one measure.
    /// </summary>
    private static int Avance(bool joueur) => Force(joueur) - Force(!joueur);

    /// <summary>The life, nectar and good and bad states of a side.</summary>
    private static int Force(bool joueur)
    {
        var jauge = PartieController.Jauge(joueur);
        // One nectar, one reduction and one state each weigh as much as 100 life. A side with 2
        // nectar and a raging fighter of 300 life has 200 + 300 + 100 = 600; if that fighter is
        // frozen as well, 500. Life below zero counts as zero, so a heavy last blow earns nothing
        // extra.
        return 100 * (jauge.QuantityElixir + jauge.nbUseSoldes) + ControllerCombat.Units(joueur).Sum(static ia =>
            Math.Max(0, ia.viesync) + 100 * (Combien(ia.Raging, ia.SuperHeroed, ia.IsInvincible) - Combien(ia.Frozen, ia.Rall, ia.Paralyzed)));
    }

    private static int Combien(params IEnumerable<bool> etats) => etats.Count(static vrai => vrai);
}
