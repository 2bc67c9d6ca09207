/*
 * A caller that brings the fighter named by its card's power, each time Fruit_Invocateur's timer
 * runs out.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>Calls small fighters of its kind.</summary>
public sealed class AI_Grappe : Fruit_Invocateur
{
    /// <summary>How far ahead they appear.</summary>
    public float Devant { get; init; }
    public _IDSon Son { get; init; }

    /// <summary>
    /// A frequence of 50 and an attaque_fequence of 1.5 make 6.5 seconds.
    /// </summary>
    protected override float TimeLoading => monFruit.Pouvoir<PouvoirInvocation>().frequence / 10f + monFruit.attaque_fequence;

    /// <summary>
    /// It calls even with no enemy on its floor.
    /// </summary>
    protected override bool PeutLancer => true;

    protected override void FAISMOIMONINVOC()
    {
        SoundManager.CallSound(Son, 0.65f);
        Vue?.PopUnPoufSurMoi(1.2f);
        // Whole lane units.
        Amener(monFruit.Pouvoir<PouvoirInvocation>().fruit_id, x: (int)(DistanceParcourueX + Devant) * 100, y: (int)DistanceParcourueY * 100);
    }
}
