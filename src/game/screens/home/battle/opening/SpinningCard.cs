/*
 * Plays the suspense before a precious card. Spin is a routine that raises the speed, flashes and
 * fades, and the Spinner turns that speed into the card's width, the halo and the rings at each
 * update. CutShort ends the acceleration early, which lets the waiting routine go on to the flash.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Home.Battle;

/// <summary>The wait for a legendary or a mushroom: a card, face down, spins ever faster in a growing light.</summary>
public sealed class SpinningCard : Element
{
    private const float accelerationDuration = 2.5f, turnsPerSecond = 5;

    private readonly Element card = new("card"), light = new("light");
    private readonly Image back = new Image("ui/card-back").OfSize(330, 420), halo = Frames.Halo(700), flash = Frames.Halo(2400);
    private readonly Image[] rings = [Icons.Create("opening/ring", 1100), Icons.Create("opening/ring", 1100)];
    private Motion? acceleration;
    private float speed, turns;

    public SpinningCard() : base("spinning-card")
    {
        this.With(light.With(halo).With(rings), card.With(back), flash).Add(new Spinner());
        Active = false;
    }

    /// <summary>Spins the card. The routine ends when the real card is to appear, while this one is still fading.</summary>
    public IEnumerator<Wait> Spin(TypeCarte rarity)
    {
        // Stops the fade of an earlier spin, whose end would otherwise hide the card during this
        // one.
        Hide();
        // Reset before activation, because the Spinner updates as soon as it is enabled and would
        // show the last spin's values.
        speed = turns = 0;
        Active = true;
        halo.Tint = rings[0].Tint = rings[1].Tint = HelperImagesFruits.GetCouleurRarete(rarity);
        light.Look.Alpha = 1;
        flash.Alpha = 0;
        SoundManager.CallSound(_IDSon.GainCarteLegendaire, 1, StopMusic: true);
        AppartitionSprite(isMushroom: rarity == TypeCarte.CHAMPIGNON);
        yield return acceleration = Tween.Number(0.1f, 1, accelerationDuration, part => speed = part, Ease.InQuad, this);

        flash.FadeTo(1, 0.4f, Ease.InQuad).Then(() => flash.FadeTo(0, 0.5f));
        yield return Wait.For(0.2f);

        // The routine ends about 0.5 seconds after the flash began, with the card still fading.
        // Hide follows at about 1 second, just after the flash has died out at 0.9; a shorter fade
        // could cut the flash off.
        card.FadeAllTo(0, 0.8f, Ease.OutCubic).Then(Hide);
        yield return light.FadeAllTo(0, 0.3f);
    }

    /// <summary>Goes straight to the flash.</summary>
    public void CutShort() => acceleration?.Complete();

    public void Hide()
    {
        // The list includes this element because it owns the acceleration tween.
        foreach (var part in (Element[])[this, card, light, flash]) part.KillTweens();
        Active = false;
    }

    private void AppartitionSprite(bool isMushroom)
    {
        card.Scale = new(0.5f);
        card.Y = -140;
        card.Look.Alpha = 0;
        card.ScaleTo(isMushroom ? 1.2f : 1, 0.3f, Ease.OutBack);
        card.MoveYTo(70, 0.2f, Ease.OutSine).Then(() => card.MoveYTo(0, 0.1f, Ease.InSine));
        card.FadeAllTo(1, 0.4f);
    }

    private sealed class Spinner : Component<SpinningCard>
    {
        protected override void OnEnable() => OnUpdate();

        protected override void OnUpdate()
        {
            var speed = Owner.speed;
            var turns = Owner.turns += speed * turnsPerSecond * Time.Delta;
            // Fakes the turn by narrowing the picture: full width at 0 turns, edge-on at 0.25,
            // full again at 0.5.
            Owner.back.Scale = new(MathF.Abs(MathF.Cos(turns * MathF.Tau)), 1);
            Owner.back.Look.Flash = speed * speed * speed;
            Owner.halo.Scale = new(1 + speed);

            // Rings of light close in on it, one after the other.
            for (var i = 0; i < Owner.rings.Length; i++)
            {
                // Half a cycle apart: at 0.2 turns the two rings are at 0.2 and 0.7.
                var progress = (turns + (float)i / Owner.rings.Length) % 1;
                Owner.rings[i].Scale = new(1 - 0.75f * progress);
                // Zero at both ends of the cycle, which conceals the jump from small back to
                // large. The second factor dims the rings until the speed reaches a third.
                Owner.rings[i].Alpha = MathF.Sin(progress * MathF.PI) * Math.Min(1, 3 * speed);
            }
        }
    }
}
