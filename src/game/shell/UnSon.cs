namespace Pellomar.Game;

/// <summary>A sound as loud as it is to be, written as a pair.</summary>
public readonly record struct UnSon(_IDSon leSon, float leVolume)
{
    public static implicit operator UnSon((_IDSon leSon, float leVolume) paire) => new(paire.leSon, paire.leVolume);
}
