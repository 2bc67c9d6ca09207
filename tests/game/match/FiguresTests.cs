/*
 * Watches the visible figure of a fighter, not only its state, through a somersault and a
 * boomerang throw. Both scenes run inside Regarder, which turns Costumier.EstLa on so that there
 * is a Marionnette for Figure to find. Montrer then steps the stage and poses it image by image.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Match.Session;

namespace Pellomar.Tests.Game.Match;

/// <summary>What is seen of the fighters' own tricks.</summary>
public sealed class FiguresTests : SurLeTerrain
{
    [Theory]
    [InlineData(null)]
    [InlineData(Statut.Etourdi)]
    [InlineData(Statut.Gel)]
    public void A_ninja_stands_upright_after_a_somersault_however_it_ends(Statut? effet) => Regarder(partie =>
    {
        var ninja = Poser(FruitNom.PruneNinjasol, joueur: true, x: 1);
        var figure = Figure(ninja).Tout;
        Attendre(partie, () => ninja.Get<Animator>()!.State == Gestes.SautAvant);
        Montrer(partie, images: 20);
        if (effet == Statut.Etourdi) ninja.ParalizeMe(3, foudre: false);
        if (effet == Statut.Gel) ninja.FreezeMe(3);
        Montrer(partie, images: 21);

        for (var image = 0; image < 10; image++)
        {
            Montrer(partie, images: 1);
            // The remainder folds whole turns away: 350 degrees gives -10 and 720 gives 0, so only
            // a visible tilt beyond 25 degrees fails.
            Assert.InRange(MathF.IEEERemainder(figure.Rotation, 360), -25, 25);
        }
    });

    [Fact]
    public void A_boomerang_is_in_the_hand_or_in_the_air_never_both() => Regarder(partie =>
    {
        var lanceur = Poser(FruitNom.BananeSlip, joueur: true, x: 3);
        var cible = Mannequin(AuSol, joueur: false, x: 6);
        var enMain = Figure(lanceur).Boomerang!;

        Attendre(partie, () => Perdu(cible) > 0);
        Assert.False(enMain.Active);
        Attendre(partie, () => lanceur.Get<Animator>()!.State == Gestes.Reception);
        Assert.True(enMain.Active);

        Attendre(partie, () => !enMain.Active);
        lanceur.ParalizeMe(3, foudre: false);
        // The stun cuts the throw short, and the hand must be full again within 0.1 s.
        Attendre(partie, () => enMain.Active, auPlus: 0.1f);
    });

    private static Marionnette Figure(Abs_IA ia) => (Marionnette)ia.Owner.Find("loupe/figure/marionnette")!;

    private static void Montrer(PartieSansFenetre partie, int images)
    {
        for (var image = 0; image < images; image++)
        {
            partie.Stage.Step();
            partie.Stage.Pose();
        }
    }

    private static void Regarder(Action<PartieSansFenetre> scene)
    {
        Costumier.EstLa = true;
        try
        {
            using var partie = SansTours();
            scene(partie);
        }
        finally
        {
            // EstLa is static, so it is reset even when the scene throws; otherwise later tests
            // would run with it on.
            Costumier.EstLa = false;
        }
    }
}
