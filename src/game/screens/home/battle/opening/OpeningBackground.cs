/*
 * Colours the backdrop of an opening after the rarity of the reward on show. Prepare resets it for
 * a pot, StartParticules is called for a reward and remembers its rarity in seen, and ReplayAll
 * then plays the twinkles of all remembered rarities at once. Recolor tints the rays and the halo
 * for all three.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>The night behind an opening: its rays and its twinkles take the colour of each reward.</summary>
public sealed class OpeningBackground : Element
{
    private readonly TurningRays rays = new();
    private readonly Image halo = Frames.Halo(1200);
    private readonly Dictionary<TypeCarte, Particles> particlesByRarity = new()
    {
        [TypeCarte.COMMON] = RewardParticles.Create(RewardParticles.Twinkles(Palette.Ivory, 5)),
        [TypeCarte.RARE] = RewardParticles.Create(RewardParticles.Twinkles(Palette.OwnLight, 9)),
        [TypeCarte.LEGENDARY] = RewardParticles.Create(RewardParticles.Twinkles(Palette.Sun, 16)),
        [TypeCarte.CHAMPIGNON] = RewardParticles.Create(RewardParticles.Twinkles(Palette.PalePink, 12)),
    };

    /// <summary>
    /// A set, so a rarity that comes up twice is replayed once.
    /// </summary>
    private readonly HashSet<TypeCarte> seen = [];

    public OpeningBackground() : base("background")
    {
        rays.Alpha = 0.13f;
        halo.Alpha = 0.75f;
        this.With(halo, rays);
        foreach (var particles in particlesByRarity.Values) Add(particles);
    }

    public void Prepare()
    {
        // Without this, ReplayAll would also play rarities from the previous pot.
        seen.Clear();
        foreach (var particles in particlesByRarity.Values) particles.Clear();
        Recolor(TypeCarte.COMMON, duration: 0);
    }

    public void StartParticules(TypeCarte rarity)
    {
        // This value has no entry in particlesByRarity, so the look-up below would throw on it.
        if (rarity == TypeCarte.NON_INVOQUEE) rarity = TypeCarte.COMMON;
        seen.Add(rarity);
        // The others stop first, so that only the twinkles of the current reward are being
        // emitted.
        foreach (var particles in particlesByRarity.Values) particles.Stop();
        particlesByRarity[rarity].Play();
        Recolor(rarity, duration: 0.8f);
    }

    /// <summary>The twinkles of every rarity that this pot has shown, all together.</summary>
    public void ReplayAll()
    {
        foreach (var rarity in seen) particlesByRarity[rarity].Play();
        Recolor(TypeCarte.COMMON, duration: 0.5f);
    }

    private void Recolor(TypeCarte rarity, float duration)
    {
        var color = rarity switch
        {
            TypeCarte.RARE => Palette.Rare,
            TypeCarte.LEGENDARY => Palette.Apricot,
            TypeCarte.CHAMPIGNON => Palette.Magenta,
            _ => Palette.Mauve,
        };
        foreach (var light in (Element[])[rays, halo])
        {
            // A tint still under way would compete with the new one when rewards follow each other
            // quickly.
            light.KillTweens();
            light.TintTo(color, duration);
        }
    }
}
