namespace Pellomar.Game.Ui;

/// <summary>For a clip or a button that ends its own object.</summary>
public sealed class Destruction : Component
{
    public void Detruismoi() => Owner.Destroy();
}

/// <summary>For a clip or a button that hides its own object.</summary>
public sealed class Disablable : Component
{
    public void DisableMe() => Owner.Active = false;
}

/// <summary>For a clip or a button that sets off an effect.</summary>
public sealed class CallPlayParticle(Particles system) : Component
{
    public void CallParticles() => system.Play();
}

/// <summary>Shows its hidden object after a while.</summary>
public sealed class SetActiveDelayed : Component
{
    public void ActiveMoiDelayed(float delay) => After(delay, () => Owner.Active = true);
}
