namespace Pellomar.Game.Audio;

/// <summary>A sound and how loud it is played, written as a pair: <c>(_IDSon.Pouf1, 0.5f)</c>.</summary>
public readonly record struct UnSon(_IDSon leSon, float leVolume)
{
    public static implicit operator UnSon((_IDSon leSon, float leVolume) pair) => new(pair.leSon, pair.leVolume);
}
