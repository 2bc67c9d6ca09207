using Pellomar.Game.Audio;

namespace Pellomar.Game.Match.Units;

/// <summary>Wants towers only: it waits, laughing, while somebody stands in its way.</summary>
public sealed class AI_NoixCoco : Fruit_Melee
{
    protected override void ChangeToWaiting()
    {
        SoundManager.CallSound(_IDSon.RireNod);
        base.ChangeToWaiting();
    }

    protected override (float Rayon, bool ParTous)? Arret => (2, false);
}
