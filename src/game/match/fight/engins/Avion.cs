using Pellomar.Game.Audio;

namespace Pellomar.Game.Match.Fight;

/// <summary>Sweeps a stretch of the lane with its guns; towers take their share.</summary>
public sealed class Avion : Abs_Invocations
{
    /// <summary>How far ahead of it the shots land.</summary>
    public float Devant { get; init; }
    public required Func<float> SurTours { get; init; }
    public _IDSon Moteur { get; init; }

    protected override void Init()
    {
        base.Init();
        SoundManager.CallSound(Moteur, 0.6f);
    }

    protected override void Move()
    {
        base.Move();
        var impact = Owner.X + Sens * Devant;
        var tire = Math.Abs(impact - Centre) <= Zone / 200f;
        Vue?.Tirer(tire);
        if (tire) Rencontrer(new(impact, Owner.WorldPosition.Y - 3), new(0.6f, 4));
    }

    protected override bool Rencontre(Abs_IA ia)
    {
        ia.Frapper(Puissance, SurTours());
        return true;
    }
}
