/*
 * Draws a pot with its halo, sparks and smoke, in proportion to the size given at construction.
 * Show sets the look for a type, and Hide, Emerge and Bounce then move only the picture. Hide
 * leaves the picture at scale zero, so it stays unseen until Emerge or Bounce brings it back.
 */
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>A closed pot on show, in the light and the sparks of its kind.</summary>
public sealed class DisplayedPot : Element
{
    private static readonly ParticleStyle smoke = new("effects/puff-1")
    {
        Burst = 9,
        Life = (0.35f, 0.55f),
        Speed = (3, 6),
        Drag = 6,
        Area = new(0.6f),
        Scale = (0.6f, 1),
        Rotation = (0, 360),
        Sizes = [0.6f, 1, 0.9f, 0],
    };

    private readonly Image halo, pot;
    private readonly Element effects = new("effects");
    private readonly Particles Poufpouf = RewardParticles.Create(smoke);
    /// <summary>
    /// Null until the first Show, so that even an empty pot is set up once. Afterwards a repeated
    /// call returns early and the sparks are not rebuilt.
    /// </summary>
    private (TypePot Type, bool IsNext)? shown;

    public DisplayedPot(float size) : base("pot")
    {
        Size = new(size);
        halo = Frames.Halo(size * 1.35f, Palette.Sun);
        pot = Icons.Create("", size);
        pot.Look.FlashColor = Palette.FirGreen;
        // A size of 350 gives the sparks a scale of 0.7. The smoke is multiplied by about 1.35
        // instead, to keep the scale it was created with.
        effects.Scale = new(size / 500);
        Poufpouf.Scale *= size / 260;
        this.With(halo, pot, effects, Poufpouf);
    }

    /// <param name="isNext">Only its shadow: it is the one to come.</param>
    public DisplayedPot Show(TypePot type, bool isNext = false)
    {
        if (shown == (type, isNext)) return this;

        shown = (type, isNext);
        pot.Active = type > TypePot.NONE;
        halo.Active = pot.Active && !isNext;
        // Cleared before the early returns, so an empty place or a shadow keeps no sparks from the
        // pot shown before.
        effects.Clear();
        if (!pot.Active) return this;

        pot.Source = HelperImagesPots.GetSpriteImagePot(type);
        pot.Look.Flash = isNext ? 1 : 0;
        if (isNext) return this;

        var look = PotStyle.Of(type);
        halo.Tint = look.RaysColor ?? Palette.GoldHalo;
        if (look.Vapor is not { } vapor) return this;

        var sparks = RewardParticles.Create(vapor with { Scale = (0.5f, 1) });
        sparks.PlaysWhenActivated = true;
        effects.Add(sparks);
        return this;
    }

    public void Hide()
    {
        pot.KillTweens();
        pot.Scale = default;
        Poufpouf.Clear();
    }

    /// <summary>Hops out of nothing.</summary>
    public void Emerge()
    {
        Hide();
        pot.Y = -8;
        pot.ScaleTo(1, 0.3f, Ease.OutBackBy(1.85f));
        // The hop takes 0.24 s and runs alongside the 0.3 s growth, so the pot lands just before
        // it reaches full size.
        new Sequence(pot).Add(pot.MoveYTo(50, 0.1f, Ease.OutQuad)).Add(pot.MoveYTo(0, 0.14f, Ease.InQuad)).Start();
    }

    public void Bounce()
    {
        pot.KillTweens();
        // A hop or growth cut short may have left the pot off its place or half grown, so both
        // values are reset first.
        pot.Y = 0;
        pot.Scale = Vector2.One;
        new Sequence(pot).Add(pot.ScaleTo(1.15f, 0.185f, Ease.OutQuad)).Add(pot.ScaleTo(1, 0.15f, Ease.OutBack)).Start();
    }

    public void Puff() => Poufpouf.Play();
}
