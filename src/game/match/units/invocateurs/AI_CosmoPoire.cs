/*
 * A caster whose clock and pose are run by Fruit_Lanceur; LanceOvni is the moment of the cast,
 * which creates the saucer on its own floor.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>Calls a saucer that eats fruit.</summary>
public sealed class AI_CosmoPoire() : Fruit_Lanceur(TolBloq: 2.25f)
{
    protected override float TimeLoading => monFruit.Pouvoir<PouvoirMangeurDeFruit>().recharge / 10f;

    protected override float DureePose => _anim!.Length - 0.02f;

    public void LanceOvni()
    {
        if (EstParti) return;

        // Emptied only here, so a pose broken off earlier keeps its charge.
        _load = 0;
        ControllerCombat.CreeMonAbsInvoc(_isLeft, -1, -1, -1, Engins.Ovni, FloorFruit);
        SoundManager.CallSound(_IDSon.TirCosmoPoire, 0.55f);
        Vue?.RayonDetresse();
    }
}
