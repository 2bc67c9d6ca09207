/*
 * Checks how much life blows, heals, blasts, splashes, poison and vehicles take from a fighter or
 * a tower. Most tests use a field without towers and a dummy from AddWounded with 400 of 500 life,
 * so that both a loss and a heal can be read from the number. The table pairs an act with the life
 * expected after it; the act runs first, then the match is moved on, because some effects need
 * time to land.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Tests.Game.Rules;

public sealed class DamageTests : OnField
{
    /// <summary>What is done to a fighter with 400 of 500 life, at 5 on the upper floor, and the life that it has a moment later.</summary>
    private static readonly Dictionary<string, (Action<Abs_IA> Act, int Life)> cases = new()
    {
        ["a blow"] = (static unit => unit.Hit(120), 280),
        ["a heal"] = (static unit => unit.Hit(-60), 460),
        ["a heal past full life"] = (static unit => unit.Hit(-160), 500),
        ["a told life past full life"] = (static unit => unit.HitEvent(900, -1, -1, -1, -1), 500),
        ["the same event twice"] = (static unit =>
        {
            // The event tells the life that is left, not the loss, so hearing it twice still ends
            // at 350.
            unit.HitEvent(350, -1, -1, -1, -1);
            unit.HitEvent(350, -1, -1, -1, -1);
        }, 350),
        ["a blow on the invincible"] = (static unit =>
        {
            // The protection lasts 5 seconds and so covers the half second that the test waits.
            unit.ImmuMoiIndividuellement(5);
            unit.Hit(120);
        }, 400),
        ["a blow on a superhero"] = (static unit =>
        {
            // The first call does no damage but casts the superhero card; of the blow of 100 that
            // follows, 60 get through.
            unit.Hit(0, ChampiNom.superhero, Level: 1);
            unit.Hit(100);
        }, 340),
        ["a blow of which towers take a share"] = (static unit => unit.TakeBlow(75, towerFactor: 0.5f), 325),
        ["a blast"] = (static unit => Blast(unit, Floor.up), 325),
        ["a blast that names the other floor"] = (static unit => Blast(unit, Floor.bottom), 400),
        ["a blast of his own side"] = (static unit => Blast(unit, Floor.up, left: false), 400),
        ["a blast beside him"] = (static unit => Blast(unit, Floor.up, offset: new(2.2f, 0)), 400),
        ["a blast above him"] = (static unit => Blast(unit, Floor.up, offset: new(0, 3.5f)), 400),
        ["a splash"] = (static _ => ControllerCombat.DegatUniteProches(true, 3.6f, 50, 75, Floor.up, sky: false), 325),
        ["a splash out of reach"] = (static _ => ControllerCombat.DegatUniteProches(true, 3.4f, 50, 75, Floor.up, sky: false), 400),
        ["a splash that names him"] = (static unit => ControllerCombat.DegatUniteProches(true, 0, 50, 75, Floor.up, false, unit.syncid), 325),
        ["a splash in the air"] = (static _ => ControllerCombat.DegatUniteProches(true, 5, 50, 75, Floor.up, sky: true), 400),
        ["a splash on the other floor"] =
            (static unit => ControllerCombat.DegatUniteProches(true, 5, 50, 75, Floor.bottom, false, unit.syncid), 400),
    };

    /// <summary>
    /// The rows carry just the names, and the test looks up the act and the expected life by name.
    /// </summary>
    public static TheoryData<string> Cases => [.. cases.Keys];

    [Theory]
    [MemberData(nameof(Cases))]
    public void Life_changes_as_it_should_after(string what)
    {
        using var match = StartWithoutTowers();
        var unit = AddWounded(match);
        cases[what].Act(unit);
        match.Advance(0.5f);
        Assert.Equal(cases[what].Life, unit.viesync);
    }

    /// <summary>
    /// With 400 life a blow of 399 leaves one point. Death and the removal from the list are
    /// checked without moving the match on, so both must happen within the blow itself.
    /// </summary>
    [Theory]
    [InlineData(399, false)]
    [InlineData(400, true)]
    public void A_fighter_dies_with_its_last_point_of_life(int blow, bool dies)
    {
        using var match = StartWithoutTowers();
        var unit = AddWounded(match);
        unit.Hit(blow);
        Assert.Equal(dies, unit.Actual_State == Abs_IA.State.Dying);
        Assert.Equal(dies, !ControllerCombat.UnitsJ2.Contains(unit));
    }

    /// <summary>
    /// With 2.5 seconds of poison the bites fall at about 0, 1 and 2 seconds: 30 are lost at 0.9,
    /// 60 at 1.2, and 90 in the end, since a fourth bite would come too late.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 30)]
    [InlineData(0.9f, 30)]
    [InlineData(1.2f, 60)]
    [InlineData(6, 90)]
    public void Poison_bites_at_once_and_then_every_second_while_it_lasts(float after, int loss)
    {
        using var match = StartWithoutTowers();
        var unit = AddWounded(match);
        unit.CallEmpoisonnedByFart(2.5f, 30);
        match.Advance(after);
        Assert.Equal(400 - loss, unit.viesync);
    }

    /// <summary>
    /// A bite is 20 plus 5 percent of the present life: 600 gives 20 + 30 = 50, and 2000 gives 20 +
    /// 100 = 120.
    /// </summary>
    [Theory]
    [InlineData(600, 50)]
    [InlineData(2000, 120)]
    public void A_cards_poison_bites_deeper_into_those_with_more_life(int life, int bite)
    {
        using var match = StartWithoutTowers();
        var poison = Map("""{"num": 3, "pv_sec": 20, "pv_pourcif_sec": 5, "duree": 30}""");
        ParamsJeu.liste_pouvoirs.Insert(0, ParamPouvoir.FromDictionary(poison, 0));
        var unit = AddWounded(match);
        // This goes beyond the dummy's initial 500, which tells a share of the present life from
        // one of the initial life: the latter would bite 45 in both rows.
        unit.viesync = life;
        unit.Hit(0, ChampiNom.Toxique, Level: 1);
        match.Advance(0.5f);
        Assert.Equal(life - bite, unit.viesync);
    }

    [Theory]
    [InlineData("blast")]
    [InlineData("splash")]
    [InlineData("log")]
    [InlineData("tornado")]
    [InlineData("plane")]
    [InlineData("helicopter")]
    [InlineData("bomb")]
    public void A_tower_takes_only_its_share_of_a(string weapon)
    {
        using var match = StartMatch();
        var tower = BringOutOpponentTower(match);
        // The vehicles take the place in whole hundredths, so the splash divides it by 100 again.
        var place = (int)(tower.GetDistanceXInverse * 100);
        // The weapon under test gets a share of a half and the others keep 1, so a weapon that
        // read the share of another would take the full 75.
        ControllerCombat.PourcentTour_Buche = weapon == "log" ? 0.5f : 1;
        ControllerCombat.PourcentTour_Tornade = weapon == "tornado" ? 0.5f : 1;
        ControllerCombat.PourcentTour_Chasseur = weapon == "plane" ? 0.5f : 1;
        ControllerCombat.PourcentTour_Helico = weapon == "helicopter" ? 0.5f : 1;
        ControllerCombat.PourcentTour_Bombardier = weapon == "bomb" ? 0.5f : 1;
        switch (weapon)
        {
            case "blast": Blast(tower, Floor.up); break;
            case "splash": ControllerCombat.DegatUniteProches(true, place / 100f, 50, 75, Floor.up, true, pourcentReducTour: 0.5f); break;
            case "log": ControllerCombat.CreeMaBuche(true, 75, 20, Floor.up); break;
            case "tornado": ControllerCombat.CreeMaTornado(true, 20, 20, 1, Floor.up, 75); break;
            case "plane": ControllerCombat.CreeMonAbsInvoc(true, 300, 75, place, Vehicles.Chasseur, Floor.up); break;
            case "helicopter": ControllerCombat.CreeMonAbsInvoc(true, 300, 75, place, Vehicles.Helico, Floor.up); break;
            case "bomb": ControllerCombat.CreeMonAbsInvoc(true, 300, 75, place, Vehicles.Bombardier, Floor.up); break;
        }

        match.Advance(6);
        // Half of 75 is 37.5, and the tower loses 37. The six seconds before give vehicles, log
        // and tornado the time to reach it.
        Assert.Equal(37, LostLife(tower));
    }

    private static Abs_IA AddWounded(HeadlessMatch match)
    {
        var unit = SpawnDummy(OnGround, mine: false, x: 5);
        // The initial life is raised along with the present one, because heals stop there: 400 +
        // 160 ends at 500.
        unit.monFruit.Vie_Initiale_fruit = 500;
        unit.viesync = 400;
        match.Advance(0.2f);
        return unit;
    }

    /// <summary>
    /// The centre is taken from where the unit stands now, so the offset alone decides whether it
    /// is hit. The tower factor has no effect on the dummy, which loses the full 75.
    /// </summary>
    private static void Blast(Abs_IA unit, Floor floor, bool left = true, Vector2 offset = default) =>
        ZoneDeDegat.Explode(left, floor, unit.Owner.WorldPosition + offset, width: 100, damage: 75, from: -1, towerFactor: 0.5f);
}
