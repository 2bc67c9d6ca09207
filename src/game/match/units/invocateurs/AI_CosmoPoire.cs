using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>Calls a saucer that eats fruit.</summary>
public sealed class AI_CosmoPoire : Fruit_Invocateur
{
    protected override float TimeLoading => monFruit.Pouvoir<PouvoirMangeurDeFruit>().recharge / 10f;

    protected override void FAISMOIMONINVOC()
    {
        SoundManager.CallSound(_IDSon.TirCosmoPoire, 0.55f);
        ControllerCombat.CreeMonAbsInvoc(_isLeft, -1, -1, -1, Engins.Ovni, FloorFruit);
    }
}
