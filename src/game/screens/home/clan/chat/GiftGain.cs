using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>What a gift has earned flies to the header. The player has it already: the counters only catch up.</summary>
internal static class GiftGain
{
    private const int maxCoins = 50;

    private static Routine? counting;

    /// <param name="from">Null when the request has gone meanwhile.</param>
    public static void Launch(ParamDonClubArene rule, Element? from)
    {
        if (HomeHeader.instance is not { } header) return;

        HomeHeader.DoDepliageDon();
        HomeHeader.GlingGling(rule.don_droplets, fleurs: true);

        // On the header, which outlives the request.
        counting?.Stop();
        counting = header.Run(FxXP(header, rule.don_xp));
        if (from is null) return;

        LanceGain(rule.don_droplets, Icons.Flower, from, MenuViewSprite.ParentFxDroplets, MenuViewSprite.IcoFleur);
        LanceGain(rule.don_xp, Icons.Xp, from, MenuViewSprite.ParentFxXP, MenuViewSprite.IcoXP);
    }

    private static void LanceGain(int count, string icon, Element from, Element parent, Element counter)
    {
        for (var i = 0; i < Math.Min(count, maxCoins); i++)
        {
            // From the middle of the page: around the button, at its edge, half of them would burst out of sight.
            var coin = FXGainXP.Create(icon, from, parent);
            coin.WorldPosition = from.Center with { X = Screen.Width / 2f };
            coin.Init(
                default, i, counter, OnAnimeComplete: null, amplitude: 150, delaiDepartMin: 0.004f, delaiDepartMax: 0.025f,
                scaleTimerGotoDestination: VisualRandom.Between(0.75f, 1.15f));
        }
    }

    private static IEnumerator<Wait> FxXP(HomeHeader header, int count)
    {
        HomeHeader.CanMajXP = false;
        try
        {
            yield return Wait.For(1);

            for (var step = 1; step <= count; step++)
            {
                header.XpUpgrade(ModelJoueur.xp - count + step);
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
