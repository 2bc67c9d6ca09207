/*
 * Measures reach, sight and damage by posing a fighter opposite dummies and waiting until a state,
 * an animation or a loss of life appears. Dummies keep their place and have a huge life, so Perdu
 * gives the damage taken. Fighters that have no card of their own go through PoserAvec, which
 * lends them the resource slot of an existing card for one drop. Static switches and registrations
 * outlive a test, so the code that changes them also sets them back.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Match.Units;
using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Tests.Game.Match;

/// <summary>How far fighters reach, and what they do to dummies.</summary>
public sealed class PorteesTests : SurLeTerrain
{
    [Theory]
    [InlineData(FruitNom.Bannane, EnLAir, 2.2f)]
    [InlineData(FruitNom.PrincesseLeechieterrestre, EnLAir, 2.2f)]
    [InlineData(FruitNom.PrincesseLeechivolante, AuSol, 2.2f)]
    [InlineData(FruitNom.Pechecerfvolant, EnLAir, 3.2f)]
    public void One_who_is_too_near_to_be_shot_does_not_keep_a_shooter_from_the_others(int fruit, int genant, float ecart)
    {
        using var partie = SansTours();
        Mannequin(genant, joueur: false, x: 2 + ecart);
        // The other target is of the opposite kind, ground for air, and stands 0.5 further off:
        // with a gap of 2.2 the two are at 4.2 and 4.7, the shooter at 2.
        var autre = Mannequin(genant == AuSol ? EnLAir : AuSol, joueur: false, x: 2.5f + ecart);
        partie.Avancer(0.1f);
        var tireur = Poser(fruit, joueur: true, x: 2);
        // Without speed the shooter can't walk into a better position, so only its choice of
        // target can pass the test.
        tireur.monFruit.vitesse = 0;

        Attendre(partie, () => tireur.Cible == autre && tireur.Actual_State == Abs_IA.State.Fighting, auPlus: 3);
    }

    /// <summary>A shell comes down behind the place where its target stood: the card's blast must be wide enough to make up for it.</summary>
    [Theory]
    [InlineData(FruitNom.Carotte, AuSol)]
    [InlineData(FruitNom.Carotte, FruitNom.fraise)]
    [InlineData(FruitNom.Carottemortier, AuSol)]
    [InlineData(FruitNom.Manguesol, EnLAir)]
    [InlineData(FruitNom.DragonMangueerien, FruitNom.fraise)]
    public void The_first_shell_hurts_one_who_walks_towards_the_shooter(int fruit, int marcheur)
    {
        using var partie = SansTours();
        var anim = Poser(fruit, joueur: true, x: 0.5f).Get<Animator>()!;
        // Desarmer rather than Mannequin: the target must survive and do no harm, but keep its
        // speed and walk on while the shell is in the air.
        var cible = Desarmer(Poser(marcheur, joueur: false, x: 8.5f));

        Attendre(partie, () => anim.State == Gestes.Frappe);
        // The limit of 1.6 s runs from the start of the strike, to leave time for the first shell
        // and not for a later one.
        Attendre(partie, () => Perdu(cible) > 0, auPlus: 1.6f);
    }

    [Fact]
    public void A_lemon_sees_as_far_as_its_place_in_the_group_says_whatever_it_was_in_its_last_life()
    {
        using var partie = SansTours();
        var citron = Poser(FruitNom.Citron, joueur: true, x: 2);
        var yeux = citron.Owner.GetBelow<Targetting_Distance>()!.Get<Collider>()!;
        // The collider's width is multiplied by SizeFruit so that the two lives are compared on
        // the same scale.
        var seul = yeux.Size.X * citron.SizeFruit;
        citron.DieResync();
        citron.DestroyMeNow();

        // The same object is woken and initialised again, as a reused fighter would be. With idg 2
        // its sight must be 3 * 0.4 = 1.2 wider than in the first life.
        citron.Owner.Active = true;
        citron.Init(
            ModelsFruits.GetFruitByNumAndLvl(FruitNom.Citron, 1), player: 0, spawntime: 0, posx: 1, posy: 0, idg: 2, canSpawn: true,
            Floor.up);
        Assert.Equal(seul + 3 * 0.4f, yeux.Size.X * citron.SizeFruit, 0.01f);
    }

    [Fact]
    public void A_shaman_opens_its_vortex_on_a_device_that_did_not_see_where_it_was_dropped()
    {
        using var partie = SansTours();
        var chaman = Poser(FruitNom.ShamanVortex, joueur: true, x: 4);
        // The manager is replaced after the drop, so the new one has no record of where the shaman
        // was put when the attack starts.
        MultiplayerEventsManager.Installer(null!, isGameServer: false);
        chaman.ChangerEtatFruit((int)Abs_IA.State.Loading_Attack, null);
        partie.Avancer(0.1f);

        Assert.True(partie.Stage.Root.GetBelow<Vortex>()!.CanAspire);
    }

    [Theory]
    [InlineData("AI_MamyMouchoir", FruitNom.Poire, true)]
    [InlineData("AI_BabyCoco", FruitNom.Poire, true)]
    [InlineData("AI_Carotrooper", FruitNom.Bannane, false)]
    [InlineData("AI_CarotrooperAerien", FruitNom.Bannanevolante, false)]
    [InlineData("AI_MamanCoco", FruitNom.Mamanraisin, true)]
    public void A_fighter_without_a_card_fights_with_a_borrowed_one(string nom, int carte, bool blesse)
    {
        using var partie = SansTours();
        var ennemi = Mannequin(AuSol, joueur: false, x: 8);
        var ia = PoserAvec(Fruits.Dormants.Single(fiche => fiche.Nom == nom), carte);

        // Waiting for the strike first makes the cases that expect no damage mean something: the
        // fighter did attack, and 6 s later the dummy is still unhurt.
        Attendre(partie, () => ia.Get<Animator>()!.State == Gestes.Frappe, auPlus: 20);
        partie.Avancer(6);
        Assert.Equal(blesse, Perdu(ennemi) > 0);
    }

    [Theory]
    [InlineData(nameof(AI_Buche))]
    [InlineData(nameof(AI_Eclair))]
    public void A_plain_fighter_walks_past_everybody_and_strikes_only_when_a_part_of_it_says_so(string nom)
    {
        using var partie = SansTours();
        var ennemi = Mannequin(AuSol, joueur: false, x: 3);
        var ia = PoserAvec(Fruits.Dormants.Single(fiche => fiche.Nom == nom), FruitNom.Poire);
        // The dummy stands at 3, so passing 4 without a loss shows that walking by does not
        // strike.
        Attendre(partie, () => ia.DistanceParcourueX > 4);
        Assert.Equal(0, Perdu(ennemi));

        var bras = new CallDaddyHit();
        // The part hangs below the fighter's own object, from where its call has to find the
        // fighter. Cible must be set before the call, which then costs the dummy exactly one
        // Puissance.
        ia.Owner.Add(new SceneObject("bras") { bras });
        ia.Cible = ennemi;
        bras.CallHitEnnemyDaddy();
        Assert.Equal(ia.Puissance, Perdu(ennemi));
    }

    [Theory]
    [InlineData(FruitNom.Polymorphe, 0.73f)]
    [InlineData(FruitNom.Supercerise, 0.88f)]
    public void A_transformation_is_seen_even_when_the_match_tells_of_its_end_a_frame_early(int fruit, float avantLaFin)
    {
        Costumier.EstLa = true;
        try
        {
            using var partie = SansTours();
            var ia = Mannequin(fruit, joueur: true, x: 4);
            partie.Avancer(3);
            ia.Hit(1, IDFrom: FruitNom.Poire);
            partie.Avancer(avantLaFin - 0.02f);
            ia.Die();
            // The list is taken after Die, so an effect counts only if it appears in the following
            // 0.1 s.
            var avant = Effets();
            partie.Avancer(0.1f);

            Assert.NotEmpty(Effets().Except(avant));
        }
        finally
        {
            // The flag is static and would stay on for later tests, even after a failed assertion,
            // without this finally.
            Costumier.EstLa = false;
        }

        static List<SceneObject> Effets() =>
        [
            .. MapController.getParent(Floor.up).Children.Concat(MapController.stParentTousLesFruits.Children).Where(objet => objet.Active),
        ];
    }

    /// <summary>
    /// Drops a fighter built from the given record under a borrowed card number, so it fights with
    /// that card's values. The name check catches a loan that did not take, which would otherwise
    /// test the card's usual fighter.
    /// </summary>
    private static Abs_IA PoserAvec(FicheFruit fiche, int carte)
    {
        var url = $"Jeu/Fruit_{carte}";
        var poule = RessourcesLoader.GetResourceReference(url);
        // Clears the instances already held for this card; one of them could otherwise be handed
        // out instead of a newly built one.
        poule.DestroyAll();
        ResourceReference.Enregistrer(url, fiche.Creer);
        var ia = Poser(carte, joueur: true, x: 1);
        // Registers the usual fighters again, so the loan does not last beyond this drop.
        Fruits.Enregistrer();
        Assert.Equal(fiche.Nom, ia.Owner.Name);
        return ia;
    }
}
