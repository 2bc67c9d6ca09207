/*
 * Builds a glow, a star and rising notes once, and leaves everything that changes to Show. Each
 * call derives the looks from the charge, and the pulse reads the clock, so it moves only while
 * calls keep coming.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Game.Looks;

/// <summary>The singer's microphone glows as her song builds up; when it is ready, notes rise from it.</summary>
public sealed class MicrophoneGlow : SceneObject
{
    private static readonly ParticleStyle song = new("shots/note")
    {
        Rate = 3, Life = (0.7f, 1), Speed = (0.8f, 1.3f), Direction = (55, 110), Scale = (0.35f, 0.5f), Sizes = [0, 1, 1, 0],
        StaysBehind = false,
    };

    private readonly Sprite glowSprite = new("effects/glow") { Tint = Palette.Magenta, Order = 40 };
    private readonly Sprite star = new("effects/spark") { Order = 41, Scale = new(0.9f) };
    private readonly Particles notes = new(song) { Order = 42 };
    private bool isReady;

    public MicrophoneGlow() : base("microphone")
    {
        Add(glowSprite);
        Add(star);
        Add(notes);
        star.Add(new TurnEverytime(120));
    }

    public void Show(float charge)
    {
        var ready = charge >= 1;
        // Compares with the previous call, so isReady may only be overwritten afterwards;
        // otherwise the star would never pop.
        if (ready && !isReady) star.PopIn(0.9f);
        isReady = ready;
        star.Active = ready;
        notes.Active = ready;
        glowSprite.Alpha = Math.Clamp(charge, 0, 1);
        // Ready, the scale swings between 0.98 and 1.22; a charge of 0.5 gives 0.75.
        glowSprite.Scale = new(ready ? 1.1f + 0.12f * MathF.Sin(Time.Now * 9) : 0.5f + 0.5f * charge);
    }
}
