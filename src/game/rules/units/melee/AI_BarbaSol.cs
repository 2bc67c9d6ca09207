/*
 * Initafter starts a loop that cries at once and then after each Wait.For(8), until viesync falls
 * below zero or the fighter is dying.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Flow;

namespace Pellomar.Game.Units;

/// <summary>Cries as it goes.</summary>
public sealed class AI_BarbaSol : Fruit_Melee
{
    protected override void Initafter() => Run(CallSonBarbie());

    private IEnumerator<Wait> CallSonBarbie()
    {
        while (viesync >= 0 && Actual_State != State.Dying)
        {
            if (!isCrapauted && !PartieController.Stop) SoundManager.CallSound(_IDSon.PleureBarbarigue, 0.75f);
            // Waits after a skipped cry too; otherwise the loop would spin without yielding.
            yield return Wait.For(8);
        }
    }
}
