/*
 * Shows how far a song has charged, through a halo, a star and rising notes that are made once and
 * then switched or scaled by Montrer. It has to be called again and again, since the pulse of a
 * full charge is worked out from the clock at each call.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Looks;

/// <summary>The singer's microphone glows as her song builds up; when it is ready, notes rise from it.</summary>
public sealed class LueurDeMicro : SceneObject
{
    private static readonly ParticleStyle chanson = new("tirs/note")
    {
        Rate = 3, Life = (0.7f, 1), Speed = (0.8f, 1.3f), Direction = (55, 110), Scale = (0.35f, 0.5f), Sizes = [0, 1, 1, 0],
        StaysBehind = false,
    };

    private readonly Sprite glowSprite = new("effets/halo") { Tint = Palette.Magenta, Order = 40 };
    private readonly Sprite etoile = new("effets/etincelle") { Order = 41, Scale = new(0.9f) };
    private readonly Particles notes = new(chanson) { Order = 42 };
    private bool loaded;

    public LueurDeMicro() : base("micro")
    {
        Add(glowSprite);
        Add(etoile);
        Add(notes);
        etoile.Add(new TurnEverytime(120));
    }

    public void Montrer(float charge)
    {
        var pret = charge >= 1;
        // Bursts only on the call that reaches 1; falling below 1 arms it again.
        if (pret && !loaded) etoile.Jaillir(0.9f);
        loaded = pret;
        etoile.Active = pret;
        notes.Active = pret;
        glowSprite.Alpha = Math.Clamp(charge, 0, 1);
        glowSprite.Scale = new(pret ? 1.1f + 0.12f * MathF.Sin(Time.Now * 9) : 0.5f + 0.5f * charge);
    }
}
