/*
 * Pins down the behaviour of single kinds of fighter in a running match: whom they target, when
 * they summon, leap or shoot, and what they leave behind. A test usually opens a match with
 * Commencer, releases fighters with Lacher and stops them with Immobile where walking would
 * disturb the measure. Attendre then steps the stage until a condition holds and returns the
 * seconds it took, which are compared with figures taken from the fighter's own monFruit or
 * written in the test. Changes to monFruit are made after the release, on the fighter in play.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Match.Units;
using Pellomar.Game.Params;

namespace Pellomar.Tests.Game.Match;

/// <summary>The habits of single fighters.</summary>
public sealed class FruitsTests : EnMatch
{
    [Theory]
    [InlineData(FruitNom.MamieKiwi, ParamsJeu.AttaqueType.TERRE, FruitNom.Melongolfiere, true)]
    [InlineData(FruitNom.Superceriseinvo, ParamsJeu.AttaqueType.CIEL, FruitNom.Poire, true)]
    [InlineData(FruitNom.Superceriseinvo, ParamsJeu.AttaqueType.TOUR, FruitNom.Poire, false)]
    [InlineData(FruitNom.PapayeCiel, ParamsJeu.AttaqueType.TERRE, FruitNom.Melongolfiere, true)]
    [InlineData(FruitNom.MamieKiwivolante, ParamsJeu.AttaqueType.TERRE, FruitNom.Melongolfiere, true)]
    [InlineData(FruitNom.Poire, ParamsJeu.AttaqueType.TOUR, FruitNom.Poire, true)]
    [InlineData(FruitNom.NoixdeCoco, ParamsJeu.AttaqueType.TERRE, FruitNom.Poire, true)]
    [InlineData(FruitNom.NoixdeCoco, ParamsJeu.AttaqueType.TOUR, FruitNom.Poire, false)]
    [InlineData(FruitNom.Polymorphe, ParamsJeu.AttaqueType.NON, FruitNom.NoixdeCoco, true)]
    [InlineData(FruitNom.Melongolfiere, ParamsJeu.AttaqueType.TERRE, FruitNom.Poire, true)]
    [InlineData(FruitNom.Melongolfiere, ParamsJeu.AttaqueType.TERRE, FruitNom.Melongolfiere, false)]
    public void Whom_a_fighter_takes_on_contact_is_a_matter_of_its_kind(int fruit, ParamsJeu.AttaqueType carte, int ennemi, bool pris)
    {
        using var partie = Commencer();
        var (ia, autre) = (Lacher(fruit), Lacher(ennemi, joueur: false, x: 8));
        // The card's attack type is overwritten, so a row tests the kind of fighter together with
        // a given card. The same coconut, for instance, takes a pear with TERRE but leaves it
        // alone with TOUR.
        ia.monFruit.attaque_type = carte;

        // Attendre gives back exactly 4 when its 240 images run out, so anything below 4 means
        // that the target was taken in time.
        Assert.Equal(pris, Attendre(partie, () => ia.Cible == autre, 4) < 4);
    }

    [Fact]
    public void A_grandmother_enrages_her_side_until_a_while_after_her_body_is_gone()
    {
        using var partie = Commencer();
        var (mamie, poire) = (Lacher(FruitNom.MamieKiwi), Lacher(FruitNom.Poire, x: 0));
        // The power counts in tenths of a second: a value of 30 would be 3 s.
        var apres = mamie.monFruit.Pouvoir<PouvoirRage>().duree_apres_mort / 10f;
        poire.monFruit.vitesse = 0;
        partie.Avancer(1);
        Assert.False(poire.Raging);

        mamie.Hit(100_000);
        partie.Avancer(0.1f);
        // The rage must last 2 s after the blow plus the time after death, and 0.1 s of that has
        // already gone by. With 3 s after death, 4.9 s would remain.
        Assert.Equal(2 + apres - 0.1f, Attendre(partie, () => !poire.Raging), 0.1f);
    }

    [Fact]
    public void A_summoner_calls_after_its_period_and_again_after_its_pose_its_attack_period_and_its_period()
    {
        using var partie = Commencer();
        var maman = Lacher(FruitNom.Mamanraisin, x: 0);
        var periode = maman.monFruit.Pouvoir<PouvoirInvocation>().frequence / 10f;
        maman.monFruit.vitesse = 0;
        bool Pose() => maman.Actual_State == Abs_IA.State.Loading_Attack;

        // The first call comes after the summoning period alone.
        Assert.Equal(periode, Attendre(partie, Pose), 0.05f);
        Attendre(partie, () => !Pose());
        Assert.Equal(4, Assert.Single(ControllerCombat.UnitsJ1, ia => ia.NumFruit == FruitNom.Raisinstrois).DistanceParcourueX, 0.8f);
        // The wait starts when the first pose is over, so the attack period is added to the
        // summoning period this time.
        Assert.Equal(periode + maman.monFruit.attaque_fequence, Attendre(partie, Pose), 0.05f);
    }

    [Fact]
    public void The_singer_is_her_own_target_for_the_whole_song_and_her_note_wins_an_enemy_over()
    {
        using var partie = Commencer();
        var framboise = Immobile(Lacher(FruitNom.Framboisesexy, x: 1));
        Immobile(Lacher(FruitNom.Poire, joueur: false, x: 8));
        Attendre(partie, () => framboise.Actual_State == Abs_IA.State.Loading_Attack);

        // While she sings she targets herself, so the moment her target changes marks the end of
        // the song, 1.5 s after the pose began.
        Assert.Equal(1.5f, Attendre(partie, () => framboise.Cible != framboise), 0.05f);
        partie.Avancer(1);
        Assert.Contains(ControllerCombat.UnitsJ1, ia => ia.NumFruit == FruitNom.Poire);
    }

    [Fact]
    public void A_stunned_shaman_closes_its_vortex_and_opens_it_again_without_a_word_from_the_match()
    {
        using var partie = Commencer();
        var chaman = Lacher(FruitNom.ShamanVortex, x: 0);
        var vortex = partie.Stage.Root.GetBelow<Vortex>()!;
        Assert.InRange(Attendre(partie, () => vortex.CanAspire), 1, 20);
        chaman.ParalizeMe(1, foudre: false);
        partie.Avancer(0.1f);
        Assert.False(vortex.CanAspire);

        // From here on nothing that the shaman asks for is answered.
        MultiplayerEventsManager.Installer(null!, isGameServer: false);
        // The stun lasts 1 s and 0.1 s of it has passed, which leaves 0.9 s. The manager was
        // replaced before this wait, so the vortex has to reopen from local state.
        Assert.Equal(0.9f, Attendre(partie, () => vortex.CanAspire), 0.1f);
    }

    [Theory]
    [InlineData(FruitNom.PruneNinjasol, FruitNom.Poire, 13, Gestes.SautArriere)]
    [InlineData(FruitNom.PruneNinjasol, FruitNom.Poire, 4, Gestes.SautAvant)]
    [InlineData(FruitNom.PruneNinjaAir, FruitNom.Poire, 13, Gestes.SautAvant)]
    public void A_ninja_turns_a_whole_somersault_towards_the_nearest_of_its_height(int fruit, int ennemi, float ou, string saut)
    {
        using var partie = Commencer();
        var anim = Immobile(Lacher(fruit, x: 4)).Get<Animator>()!;
        Immobile(Lacher(ennemi, joueur: false, ou));

        // The leap must begin about a second after both are in place, and the next line measures
        // its length, 0.65 s. Both fighters are immobile, so neither walks into another case
        // meanwhile.
        Assert.InRange(Attendre(partie, () => anim.State == saut), 0.9f, 1.2f);
        Assert.Equal(0.65f, Attendre(partie, () => anim.State != saut), 0.05f);
    }

    [Theory]
    [InlineData(FruitNom.Citron, FruitNom.MamieKiwivolante, 40, 70)]
    [InlineData(FruitNom.Citron, FruitNom.Poire, 0, 0)]
    [InlineData(FruitNom.Bannanevolante, FruitNom.Poire, -70, -40)]
    [InlineData(FruitNom.Cerisevolanteseule, FruitNom.MamieKiwivolante, -15, 15)]
    public void A_turret_follows_its_target_on_both_sides(int fruit, int ennemi, float min, float max)
    {
        // The two places are swapped along with the sides, yet the expected range stays the same:
        // Angle must not change its sign for a shooter on the other side.
        foreach (var joueur in new[] { true, false })
        {
            using var partie = Commencer();
            var tireur = (Fruit_Distance)Immobile(Lacher(fruit, joueur, x: joueur ? 2 : 9.3f));
            var cible = Immobile(Lacher(ennemi, !joueur, x: joueur ? 9.3f : 2));
            Attendre(partie, () => !cible.isFullLife);

            // Attendre does not fail when time runs out, so the hit is asserted here; otherwise an
            // angle read before any shot could pass.
            Assert.False(cible.isFullLife);
            Assert.InRange(tireur.Angle, min, max);
        }
    }

    [Fact]
    public void The_cherries_of_a_pair_shoot_in_turn()
    {
        using var partie = Commencer();
        var anim = Lacher(FruitNom.Doublecerisesvolantes).Get<Animator>()!;
        Immobile(Lacher(FruitNom.Grombsteque, joueur: false, x: 8.5f));

        foreach (var geste in new[] { Gestes.SecondeFrappe, Gestes.Frappe, Gestes.SecondeFrappe })
        {
            Attendre(partie, () => anim.State is Gestes.Frappe or Gestes.SecondeFrappe);
            Assert.Equal(geste, anim.State);
            // Waiting for the gesture to end keeps the next round from reading the same shot
            // twice.
            Attendre(partie, () => anim.State != geste);
        }
    }

    [Fact]
    public void A_pair_of_cherries_whose_target_goes_before_the_shot_strikes_the_next_one()
    {
        using var partie = Commencer();
        var cerises = Immobile(Lacher(FruitNom.Doublecerisesvolantes));
        Abs_IA[] poires = [Immobile(Lacher(FruitNom.Poire, joueur: false, x: 9.5f)), Immobile(Lacher(FruitNom.Poire, joueur: false, x: 9.5f))];
        Attendre(partie, () => cerises.Get<Animator>()!.State == Gestes.SecondeFrappe);
        // The target is taken away once the gesture has begun but before the shot has landed. The
        // pair must still hurt one of the two pears, and within 5 s, because a wait that runs out
        // returns 30 and falls outside the range.
        cerises.PerteDeLaCible();
        cerises.Viser(poires.First(poire => poire != cerises.Cible));

        Assert.InRange(Attendre(partie, () => poires.Any(poire => !poire.isFullLife)), 0, 5);
    }

    [Theory]
    [InlineData(FruitNom.Doublecerisesvolantes, FruitNom.Cerisevolanteseule)]
    [InlineData(FruitNom.FiguedeBarbarievolante, FruitNom.FiguedeBarbariesol)]
    public void Only_a_true_death_leaves_an_heir(int fruit, int heritier)
    {
        using var partie = Commencer();
        var (tue, gagne) = (Immobile(Lacher(fruit, x: 3)), Lacher(fruit, x: 1));
        partie.Avancer(1);
        tue.Hit(100_000);
        // One of the pair is killed at 3 and the other, released at 1, changes sides by hypnosis.
        // Both leave their old place, but only the killing may produce an heir, so exactly one is
        // expected, near where the dead one stood.
        gagne.Spelled(SpellUtils.Sort.Hypnose, 0, 1);
        partie.Avancer(1.7f);

        Assert.InRange(Assert.Single(ControllerCombat.UnitsJ1, ia => ia.NumFruit == heritier).DistanceParcourueX, 2.5f, 6);
    }

    [Theory]
    [InlineData(FruitNom.Orangegivr, 2, true)]
    [InlineData(FruitNom.Orangete, 2, false)]
    [InlineData(FruitNom.Grombsteque, 1, false)]
    public void Without_a_zone_only_the_oranges_still_splash(int fruit, int touches, bool gele)
    {
        using var partie = Commencer();
        // With the zone set to 0, any second pear that is hurt, 0.1 beside the first, owes it to
        // the kind of fighter and not to its card. Assert.All below also requires that the frosty
        // orange freezes both pears and that the other two fighters freeze neither.
        Lacher(fruit).monFruit.attaque_zone = 0;
        Abs_IA[] poires = [Immobile(Lacher(FruitNom.Poire, joueur: false, x: 9)), Immobile(Lacher(FruitNom.Poire, joueur: false, x: 8.9f))];
        Attendre(partie, () => poires.Any(poire => !poire.isFullLife));

        Assert.Equal(touches, poires.Count(poire => !poire.isFullLife));
        Assert.All(poires, poire => Assert.Equal(gele, poire.Frozen));
    }

    [Fact]
    public void A_baby_whose_blast_has_begun_goes_off_even_when_a_lesson_makes_everybody_rest()
    {
        using var partie = Commencer();
        var bebe = Lacher(FruitNom.bebeExplo, x: 4);
        var poire = Immobile(Lacher(FruitNom.Poire, joueur: false, x: 7));
        Attendre(partie, () => bebe.Actual_State == Abs_IA.State.Fighting);
        // The order matters: everybody is told to rest only after the baby has entered Fighting,
        // so the test covers a blast already under way and not one that has yet to start.
        PartieController.IDLEIAS = true;
        partie.Avancer(0.5f);

        Assert.Equal(Abs_IA.State.Dying, bebe.Actual_State);
        Assert.False(poire.isFullLife);
    }

    [Theory]
    [InlineData(FruitNom.Poire, 1)]
    [InlineData(FruitNom.Melongolfiere, 1.55f)]
    public void A_polymorph_turns_into_the_first_who_strikes_it(int premier, float duree)
    {
        using var partie = Commencer();
        var polymorphe = Lacher(FruitNom.Polymorphe);
        partie.Avancer(1);
        polymorphe.Hit(50, IDFrom: premier);
        // Two blows arrive in the same instant. The first decides the shape, the second must not
        // replace it, and neither may cost life.
        polymorphe.Hit(50, IDFrom: FruitNom.fraise);
        Assert.True(polymorphe.isFullLife);

        Assert.Equal(duree, Attendre(partie, () => ControllerCombat.UnitsJ1.Any(ia => ia.isMorphed)), 0.1f);
        // Towers are listed in UnitsJ1 too, so they are filtered out before a single fighter is
        // expected.
        Assert.Equal(premier, Assert.Single(ControllerCombat.UnitsJ1, ia => !ia.IsTower).NumFruit);
    }

    [Fact]
    public void A_frozen_producer_keeps_the_drop_it_has_begun()
    {
        using var partie = Commencer();
        var pampi = Lacher(FruitNom.PamplemousseShadock, x: 0);
        var periode = pampi.monFruit.Pouvoir<PouvoirNectar>().frequence_production / 10f;
        var gouttes = 0;
        void Compter(bool isleft) => gouttes += isleft ? 1 : 0;
        // The event is static and outlives the match, so the finally block must remove the
        // handler. Only drops of the left side are counted.
        EvenementsDePartie.NectarProduit += Compter;
        try
        {
            Attendre(partie, () => pampi.Actual_State == Abs_IA.State.Fighting);
            partie.Avancer(periode / 2);
            pampi.FreezeMe(1);

            // Half the period is done before the frost, so the frost's 1 s and the other half
            // remain, with 0.1 s of slack. For a period of 8 s that makes 5.1 s; a drop begun
            // afresh would need about 9 s.
            Assert.Equal(periode / 2 + 1.1f, Attendre(partie, () => gouttes == 1), 0.1f);
        }
        finally
        {
            EvenementsDePartie.NectarProduit -= Compter;
        }
    }

    [Fact]
    public void A_boomerang_thrown_at_the_very_end_of_a_frost_flies()
    {
        using var partie = Commencer();
        var banane = (AI_BananeSlip)Immobile(Lacher(FruitNom.BananeSlip, x: 4));
        partie.Avancer(2);
        banane.FreezeMe(1);
        var poire = Immobile(Lacher(FruitNom.Poire, joueur: false, x: 8));
        Attendre(partie, () => !banane.Frozen);
        // The throw is called in the first image without frost, when anything the frost still
        // holds back would swallow it. The pear was added during the frost, so no earlier throw
        // can have hurt it.
        banane.CallLanceBoomerang();

        Assert.InRange(Attendre(partie, () => !poire.isFullLife), 0, 3);
    }

    [Fact]
    public void A_papaya_stops_to_poison_an_enemy_behind_it()
    {
        using var partie = Commencer();
        var papaye = Lacher(FruitNom.PapayeSol, x: 5);
        var poire = Immobile(Lacher(FruitNom.Poire, joueur: false, x: 11.5f));
        Attendre(partie, () => poire.ByFart);

        Assert.True(poire.ByFart);
        // It was released at 5, so this shows that it stopped rather than walked on while
        // poisoning.
        Assert.Equal(5, papaye.DistanceParcourueX, 0.1f);
    }

    [Fact]
    public void Every_fighter_has_looks_of_its_own() =>
        Assert.DoesNotContain(Fruits.Fiches, static fiche => ReferenceEquals(Apparence.De(fiche.Num), Apparence.De(FruitNom.Nada)));

    [Fact]
    public void Fighters_without_a_card_can_be_built_and_every_name_is_given_once()
    {
        using var partie = Commencer();
        Assert.All(Fruits.Dormants, fiche => Assert.NotNull(fiche.Creer().Get<Abs_IA>()));
        // Entries without a Corps are left out, so they may share a name.
        Assert.Distinct(Fruits.Fiches.Concat(Fruits.Dormants).Where(fiche => fiche.Corps is not null).Select(fiche => fiche.Nom));
    }

    [Theory]
    [InlineData(false, Statut.Poison)]
    [InlineData(true, null)]
    public void The_icon_is_that_of_the_first_effect_whose_time_on_show_is_not_over(bool parUnPet, Statut? icone)
    {
        Costumier.EstLa = true;
        try
        {
            using var partie = Commencer();
            var poire = Immobile(Lacher(FruitNom.Poire));
            var icones = (GestionIconesEtats)poire.Owner.Find("loupe/figure/tete/icone")!;
            partie.Avancer(1);
            poire.ImmuMoiIndividuellement(10);
            poire.PoisonneMoi(10, 1, parUnPet);
            var vues = new List<Statut?>();
            // The icon is read 1.5, 2.5 and 3.5 s after both effects began. Immunity came first
            // and is shown first; then the poison has its turn, unless it came from a fart, which
            // shows nothing; at 3.5 s no icon is left.
            foreach (var secondes in new[] { 1.5f, 1, 1 })
            {
                partie.Avancer(secondes);
                vues.Add(icones.Montree);
            }

            Assert.Equal([Statut.Invincible, icone, null], vues);
        }
        finally
        {
            Costumier.EstLa = false;
        }
    }

    /// <summary>
    /// Sets the speed to 0 on the fighter's own monFruit and hands the fighter back, so that the
    /// call can wrap a Lacher. It can still aim, attack and be hit.
    /// </summary>
    private static Abs_IA Immobile(Abs_IA ia)
    {
        ia.monFruit.vitesse = 0;
        return ia;
    }

    /// <summary>Seconds until it holds.</summary>
    private static float Attendre(PartieSansFenetre partie, Func<bool> condition, float auPlus = 30)
    {
        var images = 0;
        // Counts images of a sixtieth of a second: a condition that holds after 90 steps gives
        // 1.5. It is checked before the first step, so one that already holds gives 0. When time
        // runs out the result is simply auPlus, and the caller has to notice.
        for (; images < auPlus * 60 && !condition(); images++) partie.Stage.Step();
        return images / 60f;
    }
}
