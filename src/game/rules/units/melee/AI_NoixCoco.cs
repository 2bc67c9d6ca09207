using Pellomar.Game.Audio;

namespace Pellomar.Game.Units;

/// <summary>Wants towers only: it waits while somebody stands in its way.</summary>
public sealed class AI_NoixCoco : Fruit_Melee
{
    /// <summary>The fighter laughs at whoever holds it up.</summary>
    public bool CanLaugh { get; init; }

    protected override void Initafter() => BlockingRule = IsTowerShooter ? new(TolBloq: 2) { ShouldSkipTowers = true } : null;

    protected override void ChangeToWaiting()
    {
        // A lesson calls this in every frame to make everybody rest, without changing the state: no laugh then.
        if (CanLaugh && Actual_State == State.waiting) SoundManager.CallSound(_IDSon.RireNod);
        base.ChangeToWaiting();
    }
}
