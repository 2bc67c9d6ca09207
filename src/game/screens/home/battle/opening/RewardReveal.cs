/*
 * Stages the entrance of one reward at a time. Prepare clears the previous reward and creates the
 * new card, Show plays its entrance with the flash and the wave, and PlaySparks sets off the
 * particles separately. Float then keeps the card swaying until Settle, Complete or Clear stops
 * it. The card and the reward are set and dropped together, so Show does nothing before Prepare or
 * after Clear.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>The place above the pot where each reward appears: its card, the flash and the sparks, and a legendary's petals.</summary>
public sealed class RewardReveal : Element
{
    private const float sway = 8;

    private readonly Element floating = new("floating"), cardHolder = new("support") { new SortGroup() };
    private readonly Image corolla = Icons.Create("frames/corolla", 840), flash = Frames.Halo(900);
    private readonly Image wave = Icons.Create("opening/ring", 500);
    /// <summary>
    /// Built once and kept as children, so that each reward replays the sources of its rarity
    /// instead of creating new ones.
    /// </summary>
    private readonly Dictionary<TypeCarte, Particles[]> bursts = new()
    {
        [TypeCarte.COMMON] = CreateParticles(RewardParticles.Burst(Palette.Ivory, 16), RewardParticles.Petals(6)),
        [TypeCarte.RARE] = CreateParticles(RewardParticles.Burst(Palette.Sky, 30), RewardParticles.Petals(12)),
        [TypeCarte.LEGENDARY] = CreateParticles(RewardParticles.Burst(Palette.Yellow, 56), RewardParticles.Petals(36)),
        [TypeCarte.CHAMPIGNON] = CreateParticles(RewardParticles.Burst(Palette.PaleMauve, 48)),
    };

    private CarteGainFruit? card;
    private Reward? reward;

    public RewardReveal() : base("bloom")
    {
        cardHolder.Scale = new(1.3f);
        this.With(flash, wave, floating.With(corolla, cardHolder));
        foreach (var source in bursts.Values.SelectMany(static sources => sources)) Add(source);
        Clear();
    }

    public void Prepare(Reward next)
    {
        Clear();
        reward = next;
        cardHolder.Add(card = CarteGainFruit.Create(next));
    }

    public void Show()
    {
        if (reward is null || card is null) return;

        flash.Alpha = wave.Alpha = 1;
        flash.FadeTo(0, 0.5f);
        wave.Scale = new(0.3f);
        wave.ScaleTo(reward.IsPrecious ? 3.2f : 2, 0.5f, Ease.OutCubic);
        wave.FadeTo(0, 0.5f);
        // A precious card relies on its own entrance, so the holder keeps the full scale that
        // Settle gave it; other cards grow with the holder from zero.
        if (reward.IsPrecious) card.AppartionFruitLegendaire();
        else
        {
            floating.Scale = Vector2.Zero;
            floating.ScaleTo(1, 0.35f);
            card.AppartionFruit();
        }

        // Clear left the corolla at scale zero, so it stays unseen for the other rarities.
        if (reward.Rarity != TypeCarte.LEGENDARY) return;

        corolla.Rotation = 70;
        corolla.ScaleTo(1, 0.6f, Ease.OutBack);
        corolla.RotateTo(0, 0.9f, Ease.OutCubic);
    }

    public void PlaySparks(TypeCarte rarity)
    {
        // Flowers and gems have a rarity without an entry and get the common sparks. The fallback
        // is looked up on each call, so the COMMON entry must exist.
        foreach (var source in bursts.GetValueOrDefault(rarity, bursts[TypeCarte.COMMON])) source.Play();
    }

    public void Float()
    {
        Settle();
        // The first move covers 8 in 0.9 seconds and the loop 16 in 1.8, so the pace stays the
        // same.
        floating.MoveYTo(sway, 0.9f, Ease.InOutSine)
            .Then(() => floating.MoveYTo(-sway, 1.8f, Ease.InOutSine).Loop(backAndForth: true));
    }

    /// <summary>Ends the floating.</summary>
    public void Settle()
    {
        floating.KillTweens();
        floating.Y = 0;
        floating.Scale = Vector2.One;
    }

    public void Complete()
    {
        // Only the card is brought to its end; the flash, wave and corolla play on.
        Settle();
        card?.AppartionFruitFin();
    }

    public void Clear()
    {
        Settle();
        foreach (var image in (Image[])[corolla, flash, wave]) image.KillTweens();
        corolla.Scale = Vector2.Zero;
        flash.Alpha = wave.Alpha = 0;
        card?.HideFruit();
        card?.Destroy();
        card = null;
        reward = null;
    }

    private static Particles[] CreateParticles(params ParticleStyle[] styles) => Array.ConvertAll(styles, RewardParticles.Create);
}
