using Pellomar.Game.Audio;

namespace Pellomar.Game.Fight;

/// <summary>What all flyers have in common. Flying is a matter of the card, not of the class: brawlers, shooters and healers may.</summary>
public static class Fruit_Volant
{
    /// <summary>From the lane, where their shadows lie, to their feet.</summary>
    public const float Altitude = 3;

    /// <summary>The body falls, and is heard when it lands.</summary>
    public static void DecomposeFruit(Abs_IA ia) => ia.View?.Fall(onLanded: DoSonMort);

    private static void DoSonMort() => SoundManager.CallSound(_IDSon.MortAir, 0.5f);
}
