using Pellomar.Game.Audio;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Hud;
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Battle;

// What flies into the header, and what a purchase delivers.
public sealed partial class HomeCombatSprite
{
    private const int maxCoins = 50, coinsPerChime = 5;

    /// <summary>A purchase has been paid, and is shown as soon as there is a home.</summary>
    public static bool ValidePaiementWaiting { get; private set; }

    /// <param name="UpdateNb">The header's counter runs up with them.</param>
    public static void LanceAnimgainDroplets(int nb, bool UpdateNb) => instance?.LanceGain(nb, gems: false, UpdateNb);

    /// <inheritdoc cref="LanceAnimgainDroplets"/>
    public static void LanceAnimgainGems(int nb, bool UpdateNb) => instance?.LanceGain(nb, gems: true, UpdateNb);

    /// <inheritdoc cref="LanceAnimgainDroplets"/>
    public static void LanceAnimgainCoupes(int nb, bool UpdateNb)
    {
        if (instance is null || nb <= 0) return;

        if (UpdateNb) HomeHeader.GlingGling(nb, coupes: true);
        for (var i = 0; i < Math.Min(nb, maxCoins); i++)
        {
            var size = VisualRandom.Between(0.85f, 1.2f);
            CreateCoin(Icons.Cup, MenuViewSprite.ParentFxCoupes)
                .Init(default, i, MenuViewSprite.IcoCoupes, null, amplitude: 200, 0.004f, 0.03f, size, NoOverride: true);
        }
    }

    /// <summary>Shows what the last validated purchase brought.</summary>
    public static void ValidePaiement()
    {
        // What came in the middle of another opening, or of the wait for its pot, would never be shown.
        if (RefPopUpsHome.Find<AnimationOuverturePot>() is { Active: true })
        {
            SetTimeout.Add(ValidePaiement, 0);
            return;
        }

        ModelPaiements.MajOffresDecouverteDeCartes();
        ValidePaiementWaiting = instance is null || LancementPartieClient.enCoursJeu;
        if (ValidePaiementWaiting) return;

        switch (FromValidePaiementMobile.type_transaction)
        {
            case "carte_decouverte":
                MenuViewSprite.AnimeOuverturePot.LanceAnimeDecouverteDeCarte(
                    ReleaseShop, FromValidePaiementMobile.carte_decouverte_id, FromValidePaiementMobile.carte_decouverte_quant, false);
                break;
            case "offre_vip": DeliverVipGems(FromValidePaiementMobile.nb_gem_livre); break;
            default: ValidePaiement_STD(); break;
        }
    }

    /// <summary>Delivers a purchase that waited for the home.</summary>
    public void DoValidePaiementWaiting()
    {
        if (ValidePaiementWaiting) ValidePaiement();
    }

    private static void ReleaseShop() => HomeBoutiqueSprite.WaitFinAnim = false;

    private static void DeliverVipGems(int gems)
    {
        if (gems <= 0) return;

        HomeHeader.SetGems(ModelJoueur.gem - gems);
        HomeHeader.CanMajGems = false;
        LanceAnimgainGems(gems, UpdateNb: true);
    }

    /// <summary>The offer's pots one after the other, then its flowers and gems.</summary>
    private static void ValidePaiement_STD()
    {
        // The header shows the old totals until the gains have flown in.
        HomeHeader.CanMajFleurs = HomeHeader.CanMajGems = false;
        if (ActionsBoutique.GetNextOuverturePotPromo())
        {
            MenuViewSprite.AnimeOuverturePot.Prepare(autoHide: false);
            MenuViewSprite.AnimeOuverturePot.StartAnime(ValidePaiement_STD);
            return;
        }

        RefPopUpsHome.Find<AnimationOuverturePot>()?.HideAnime();
        var flowers = FromValidePaiementMobile.nb_droplets_livre;
        var gems = FromValidePaiementMobile.nb_gem_livre;
        HomeHeader.SetFleurs(ModelJoueur.droplets - flowers);
        HomeHeader.SetGems(ModelJoueur.gem - gems);
        LanceAnimgainDroplets(flowers, UpdateNb: true);
        LanceAnimgainGems(gems, UpdateNb: true);

        // With flowers to count, the end of their animation lifts this.
        HomeHeader.CanMajFleurs = flowers <= 0;
        HomeHeader.GlingGling(gems);
        ReleaseShop();
    }

    // From the middle of the screen, whichever page is on it.
    private static FXGainXP CreateCoin(string icon, Element counter) =>
        FXGainXP.Create(icon, RefPopUpsHome.instance!.ParentPopUps, counter);

    private static IEnumerator<Wait> Chime(_IDSon sound)
    {
        const float volume = 0.35f;

        SoundManager.CallSound(sound, volume);
        yield return Wait.For(0.885f);

        SoundManager.CallSound(sound, volume);
        yield return Wait.For(0.185f);

        SoundManager.CallSound(sound, volume);
    }

    private void LanceGain(int nb, bool gems, bool UpdateNb)
    {
        if (nb <= 0) return;

        var (icon, parent, target, sound) = gems
            ? (Icons.Gem, MenuViewSprite.ParentFxGems, MenuViewSprite.IcoGems, _IDSon.GainGems)
            : (Icons.Flower, MenuViewSprite.ParentFxDroplets, MenuViewSprite.IcoFleur, _IDSon.GainFleurs);
        if (UpdateNb) HomeHeader.GlingGling(nb, fleurs: !gems);

        for (var i = 0; i < Math.Min(nb, maxCoins); i++)
        {
            if (i % coinsPerChime == 0) Run(Chime(sound));
            var size = VisualRandom.Between(0.75f, 1.15f);
            CreateCoin(icon, parent).Init(default, i, target, null, amplitude: 150, 0.004f, 0.025f, size, NoOverride: gems);
        }
    }
}
