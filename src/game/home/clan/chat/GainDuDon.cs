using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>What a gift has earned flies to the header. The player has it already: the counters only catch up.</summary>
internal static class GainDuDon
{
    private const int piecesMax = 50;

    private static Routine? counting;

    /// <param name="depuis">Null when the request has gone meanwhile.</param>
    public static void Lancer(ParamDonClubArene regle, Element? depuis)
    {
        if (HomeHeader.instance is not { } enTete) return;

        HomeHeader.DoDepliageDon();
        HomeHeader.GlingGling(regle.don_droplets, fleurs: true);

        // On the header, which outlives the request.
        counting?.Stop();
        counting = enTete.Run(FxXP(enTete, regle.don_xp));
        if (depuis is null) return;

        LanceGain(regle.don_droplets, Icones.Fleur, depuis, MenuViewSprite.ParentFxDroplets, MenuViewSprite.IcoFleur);
        LanceGain(regle.don_xp, Icones.Xp, depuis, MenuViewSprite.ParentFxXP, MenuViewSprite.IcoXP);
    }

    private static void LanceGain(int nb, string icone, Element depuis, Element parent, Element compteur)
    {
        for (var k = 0; k < Math.Min(nb, piecesMax); k++)
        {
            // From the middle of the page: around the button, at its edge, half of them would burst out of sight.
            var piece = FXGainXP.Creer(icone, depuis, parent);
            piece.WorldPosition = depuis.Centre with { X = Screen.Width / 2f };
            piece.Init(
                default, k, compteur, OnAnimeComplete: null, amplitude: 150, delaiDepartMin: 0.004f, delaiDepartMax: 0.025f,
                scaleTimerGotoDestination: VisualRandom.Between(0.75f, 1.15f));
        }
    }

    private static IEnumerator<Wait> FxXP(HomeHeader enTete, int nb)
    {
        HomeHeader.CanMajXP = false;
        try
        {
            yield return Wait.For(1);

            for (var a = 1; a <= nb; a++)
            {
                enTete.XpUpgrade(ModelJoueur.xp - nb + a);
                yield return Wait.Frame;
            }

            yield return Wait.For(1);

            if (!ModelJoueur.MustShowAnimePassageNiveau) yield break;

            AffichageLevelUp.AfficheLevelUp();
            ModelJoueur.AnimePassageNiveauOK();
        }
        finally
        {
            HomeHeader.CanMajXP = true;
        }
    }
}
