/*
 * Stages one reward at a time above the pot. Preparer clears the place and creates the card,
 * Eclore plays its entrance with the flash and the ring, Jaillir fires the sparks and Flotter
 * makes it bob. Achever jumps to the card's settled state and Vider destroys it. The fields carte
 * and gain are set and cleared together.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>The place above the pot where each reward blooms: its card, the flash and the sparks, and a legendary's petals.</summary>
public sealed class Floraison : Element
{
    private const float balancement = 8;

    /// <summary>
    /// Two levels, so that Poser can reset the scale of flottant to 1 without losing the 1.3 of
    /// support.
    /// </summary>
    private readonly Element flottant = new("flottant"), support = new("support") { new SortGroup() };
    private readonly Image corolle = Icones.Creer("cadres/corolle", 840), eclair = Cadres.Halo(900);
    private readonly Image onde = Icones.Creer("ouverture/anneau", 500);
    /// <summary>
    /// Built once and replayed for each reward; mushrooms have sparks but no petals.
    /// </summary>
    private readonly Dictionary<TypeCarte, Particles[]> gerbes = new()
    {
        [TypeCarte.COMMON] = Sources(Eclats.Gerbe(Palette.Ivoire, 16), Eclats.Petales(6)),
        [TypeCarte.RARE] = Sources(Eclats.Gerbe(Palette.Ciel, 30), Eclats.Petales(12)),
        [TypeCarte.LEGENDARY] = Sources(Eclats.Gerbe(Palette.Jaune, 56), Eclats.Petales(36)),
        [TypeCarte.CHAMPIGNON] = Sources(Eclats.Gerbe(Palette.MauvePale, 48)),
    };

    private CarteGainFruit? carte;
    private Recompense? gain;

    public Floraison() : base("floraison")
    {
        support.Scale = new(1.3f);
        this.Avec(eclair, onde, flottant.Avec(corolle, support));
        foreach (var source in gerbes.Values.SelectMany(static sources => sources)) Add(source);
        Vider();
    }

    public void Preparer(Recompense suivant)
    {
        Vider();
        gain = suivant;
        support.Add(carte = CarteGainFruit.Creer(suivant));
    }

    public void Eclore()
    {
        // Nothing to show before Preparer or after Vider.
        if (gain is null || carte is null) return;

        eclair.Alpha = onde.Alpha = 1;
        eclair.FadeTo(0, 0.5f);
        onde.Scale = new(0.3f);
        onde.ScaleTo(gain.Precieuse ? 3.2f : 2, 0.5f, Ease.OutCubic);
        onde.FadeTo(0, 0.5f);
        // A precious card does its own growing, so flottant keeps the scale of 1 that Poser gave
        // it.
        if (gain.Precieuse) carte.AppartionFruitLegendaire();
        else
        {
            flottant.Scale = Vector2.Zero;
            flottant.ScaleTo(1, 0.35f);
            carte.AppartionFruit();
        }

        if (gain.Rarete != TypeCarte.LEGENDARY) return;

        // Only a legendary gets the corolla, which grows from the 0 set by Vider while it turns
        // back from 70 degrees.
        corolle.Rotation = 70;
        corolle.ScaleTo(1, 0.6f, Ease.OutBack);
        corolle.RotateTo(0, 0.9f, Ease.OutCubic);
    }

    public void Jaillir(TypeCarte rarete)
    {
        // A rarity without an entry gets the common sparks.
        foreach (var source in gerbes.GetValueOrDefault(rarete, gerbes[TypeCarte.COMMON])) source.Play();
    }

    public void Flotter()
    {
        Poser();
        // Goes from the middle to 8 in 0.9 s, then swings over the full 16 in 1.8 s, so the pace
        // stays even.
        flottant.MoveYTo(balancement, 0.9f, Ease.InOutSine)
            .Then(() => flottant.MoveYTo(-balancement, 1.8f, Ease.InOutSine).Loop(backAndForth: true));
    }

    /// <summary>Ends the floating.</summary>
    public void Poser()
    {
        flottant.KillTweens();
        flottant.Y = 0;
        // Eclore grows flottant from 0; killing that tween midway would otherwise leave the card
        // small.
        flottant.Scale = Vector2.One;
    }

    public void Achever()
    {
        Poser();
        carte?.AppartionFruitFin();
    }

    public void Vider()
    {
        Poser();
        foreach (var image in (Image[])[corolle, eclair, onde]) image.KillTweens();
        corolle.Scale = Vector2.Zero;
        eclair.Alpha = onde.Alpha = 0;
        carte?.HideFruit();
        carte?.Destroy();
        carte = null;
        gain = null;
    }

    private static Particles[] Sources(params ParticleStyle[] styles) => Array.ConvertAll(styles, Eclats.Creer);
}
