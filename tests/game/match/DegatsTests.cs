/*
 * Checks how much life a blow, heal, blast, splash, poison or weapon takes from a fighter or a
 * tower. The fighter cases share a victim made by Blesse on a field without towers; a table maps
 * the name of each deed to the action and the life expected after it. The tower cases start a full
 * match and give only the weapon under test a reduced share.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;

namespace Pellomar.Tests.Game.Match;

public sealed class DegatsTests : SurLeTerrain
{
    /// <summary>What is done to a fighter with 400 of 500 life, at 5 on the upper floor, and the life that it has a moment later.</summary>
    private static readonly Dictionary<string, (Action<Abs_IA> Faire, int Vie)> cas = new()
    {
        ["a blow"] = (static ia => ia.Hit(120), 280),
        ["a heal"] = (static ia => ia.Hit(-60), 460),
        ["a heal past full life"] = (static ia => ia.Hit(-160), 500),
        ["a told life past full life"] = (static ia => ia.HitEvent(900, -1, -1, -1, -1), 500),
        ["the same event twice"] = (static ia =>
        {
            // HitEvent states the life that remains and not a loss, so telling it twice must leave
            // 350 and not take 50 again.
            ia.HitEvent(350, -1, -1, -1, -1);
            ia.HitEvent(350, -1, -1, -1, -1);
        }, 350),
        ["a blow on the invincible"] = (static ia =>
        {
            // The immunity must come first, since it only holds off blows that follow it.
            ia.ImmuMoiIndividuellement(5);
            ia.Hit(120);
        }, 400),
        ["a blow on a superhero"] = (static ia =>
        {
            // The first call deals nothing and only brings the heroism. The blow of 100 then costs
            // 60, which leaves 340.
            ia.Hit(0, ChampiNom.superhero, Level: 1);
            ia.Hit(100);
        }, 340),
        ["a blow of which towers take a share"] = (static ia => ia.Frapper(75, surTours: 0.5f), 325),
        ["a blast"] = (static ia => Souffler(ia, Floor.up), 325),
        ["a blast that names the other floor"] = (static ia => Souffler(ia, Floor.bottom), 400),
        ["a blast of his own side"] = (static ia => Souffler(ia, Floor.up, gauche: false), 400),
        ["a blast beside him"] = (static ia => Souffler(ia, Floor.up, ecart: new(2.2f, 0)), 400),
        ["a blast above him"] = (static ia => Souffler(ia, Floor.up, ecart: new(0, 3.5f)), 400),
        ["a splash"] = (static _ => ControllerCombat.DegatUniteProches(true, 3.6f, 50, 75, Floor.up, sky: false), 325),
        ["a splash out of reach"] = (static _ => ControllerCombat.DegatUniteProches(true, 3.4f, 50, 75, Floor.up, sky: false), 400),
        ["a splash that names him"] = (static ia => ControllerCombat.DegatUniteProches(true, 0, 50, 75, Floor.up, false, ia.syncid), 325),
        ["a splash in the air"] = (static _ => ControllerCombat.DegatUniteProches(true, 5, 50, 75, Floor.up, sky: true), 400),
        ["a splash on the other floor"] =
            (static ia => ControllerCombat.DegatUniteProches(true, 5, 50, 75, Floor.bottom, false, ia.syncid), 400),
    };

    /// <summary>
    /// Only the names go to xUnit, so a failure is shown by its name and the test fetches the
    /// action from the table itself.
    /// </summary>
    public static TheoryData<string> Cas => [.. cas.Keys];

    [Theory]
    [MemberData(nameof(Cas))]
    public void Life_changes_as_it_should_after(string quoi)
    {
        using var partie = SansTours();
        var ia = Blesse(partie);
        // Neighbouring cases mark the limits. For a victim at 5, a splash at 3.6 reaches it and
        // one at 3.4 does not; naming its syncid lifts the limit of distance, even from 0, but not
        // that of the floor.
        cas[quoi].Faire(ia);
        partie.Avancer(0.5f);
        Assert.Equal(cas[quoi].Vie, ia.viesync);
    }

    [Theory]
    [InlineData(399, false)]
    [InlineData(400, true)]
    public void A_fighter_dies_with_its_last_point_of_life(int coup, bool meurt)
    {
        using var partie = SansTours();
        var ia = Blesse(partie);
        // Nothing is played after the blow: 399 leaves 1 point and life goes on, while 400 must
        // change the state and take the fighter off the list at once.
        ia.Hit(coup);
        Assert.Equal(meurt, ia.Actual_State == Abs_IA.State.Dying);
        Assert.Equal(meurt, !ControllerCombat.UnitsJ2.Contains(ia));
    }

    [Theory]
    [InlineData(0.1f, 30)]
    [InlineData(0.9f, 30)]
    [InlineData(1.2f, 60)]
    [InlineData(6, 90)]
    public void Poison_bites_at_once_and_then_every_second_while_it_lasts(float apres, int perte)
    {
        using var partie = SansTours();
        var ia = Blesse(partie);
        // With a length of 2.5 there are bites at the start, after 1 second and after 2. That
        // makes 30 until the first second is over, 60 at 1.2 and still 90 at 6, long after the
        // end.
        ia.CallEmpoisonnedByFart(2.5f, 30);
        partie.Avancer(apres);
        Assert.Equal(400 - perte, ia.viesync);
    }

    [Theory]
    [InlineData(600, 50)]
    [InlineData(2000, 120)]
    public void A_cards_poison_bites_deeper_into_those_with_more_life(int vie, int morsure)
    {
        using var partie = SansTours();
        // A bite is 20 plus 5 percent of the present life: 20 + 30 = 50 for 600, and 20 + 100 =
        // 120 for 2000. The initial life of 500 plays no part, or both cases would lose the same.
        var poison = Map("""{"num": 3, "pv_sec": 20, "pv_pourcif_sec": 5, "duree": 30}""");
        ParamsJeu.liste_pouvoirs.Insert(0, ParamPouvoir.FromDictionary(poison, 0));
        var ia = Blesse(partie);
        ia.viesync = vie;
        ia.Hit(0, ChampiNom.Toxique, Level: 1);
        // Half a second covers the first bite only.
        partie.Avancer(0.5f);
        Assert.Equal(vie - morsure, ia.viesync);
    }

    [Theory]
    [InlineData("blast")]
    [InlineData("splash")]
    [InlineData("log")]
    [InlineData("tornado")]
    [InlineData("plane")]
    [InlineData("helicopter")]
    [InlineData("bomb")]
    public void A_tower_takes_only_its_share_of_a(string arme)
    {
        using var partie = Commencer();
        var tour = TourAdverse(partie);
        // Aircraft take their place in hundredths, while the splash takes it undivided and so
        // divides by 100 again.
        var place = (int)(tour.GetDistanceXInverse * 100);
        // All five shares are written each time, so none is left over from an earlier case. The
        // others are set to 1, so a weapon that read the wrong share would take the full 75.
        ControllerCombat.PourcentTour_Buche = arme == "log" ? 0.5f : 1;
        ControllerCombat.PourcentTour_Tornade = arme == "tornado" ? 0.5f : 1;
        ControllerCombat.PourcentTour_Chasseur = arme == "plane" ? 0.5f : 1;
        ControllerCombat.PourcentTour_Helico = arme == "helicopter" ? 0.5f : 1;
        ControllerCombat.PourcentTour_Bombardier = arme == "bomb" ? 0.5f : 1;
        switch (arme)
        {
            case "blast": Souffler(tour, Floor.up); break;
            case "splash": ControllerCombat.DegatUniteProches(true, place / 100f, 50, 75, Floor.up, true, pourcentReducTour: 0.5f); break;
            case "log": ControllerCombat.CreeMaBuche(true, 75, 20, Floor.up); break;
            case "tornado": ControllerCombat.CreeMaTornado(true, 20, 20, 1, Floor.up, 75); break;
            case "plane": ControllerCombat.CreeMonAbsInvoc(true, 300, 75, place, Engins.Chasseur, Floor.up); break;
            case "helicopter": ControllerCombat.CreeMonAbsInvoc(true, 300, 75, place, Engins.Helico, Floor.up); break;
            case "bomb": ControllerCombat.CreeMonAbsInvoc(true, 300, 75, place, Engins.Bombardier, Floor.up); break;
        }

        partie.Avancer(6);
        // Half of 75 is 37.5, and the fraction is dropped.
        Assert.Equal(37, Perdu(tour));
    }

    private static Abs_IA Blesse(PartieSansFenetre partie)
    {
        // The victim starts 100 below its full life, so that a heal of 60 shows in full and one of
        // 160 is seen to stop at 500.
        var ia = Mannequin(AuSol, joueur: false, x: 5);
        ia.monFruit.Vie_Initiale_fruit = 500;
        ia.viesync = 400;
        partie.Avancer(0.2f);
        return ia;
    }

    /// <summary>
    /// The blast is centred on the victim unless ecart shifts it, and it comes from the player's
    /// side unless gauche is false. With this width, a shift of 2.2 along the lane or 3.5 upwards
    /// already misses.
    /// </summary>
    private static void Souffler(Abs_IA ia, Floor etage, bool gauche = true, Vector2 ecart = default) =>
        ZoneDeDegat.Exploser(gauche, etage, ia.Owner.WorldPosition + ecart, largeur: 100, puissance: 75, from: -1, surTours: 0.5f);
}
