/*
 * Summons a saucer for its side and floor whenever LanceOvni is called on a living caster.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Params;

namespace Pellomar.Game.Units;

/// <summary>Calls a saucer that eats fruit.</summary>
public sealed class AI_CosmoPoire() : Fruit_Caster(TolBloq: 2.25f)
{
    /// <summary>
    /// The card counts in tenths of a second: 120 means 12 seconds.
    /// </summary>
    protected override float TimeLoading => monFruit.Power<PouvoirMangeurDeFruit>().recharge / 10f;

    protected override float PoseDuration => _anim!.Length - 0.02f;

    public void LanceOvni()
    {
        if (IsGone) return;

        // Emptied only when the saucer comes, so a broken-off cast keeps its load.
        _load = 0;
        ControllerCombat.CreeMonAbsInvoc(_isLeft, -1, -1, -1, Vehicles.Ovni, FloorFruit);
        SoundManager.CallSound(_IDSon.TirCosmoPoire, 0.55f);
        View?.RayonDetresse();
    }
}
