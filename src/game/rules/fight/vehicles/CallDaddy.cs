namespace Pellomar.Game.Fight;

/// <summary>Lets the animation of a log set it rolling.</summary>
public sealed class CallDaddyFunc(Buche daddy) : Component
{
    /// <summary>The log begins to spin, still on the spot.</summary>
    public void Rota() => Get<IHazardView>()?.Spin(daddy.Speed);

    public void GotoDaddy()
    {
        daddy.DoMove();
        Get<IHazardView>()?.ShowShadow();
    }
}

/// <summary>Lets an animation that plays on a part of a fighter deal the fighter's blow.</summary>
public sealed class CallDaddyHit : Component
{
    public void CallHitEnnemyDaddy() => Owner.GetAbove<Abs_IA>()?.HitEnnemy();
}
