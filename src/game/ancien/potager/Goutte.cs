using Pellomar.Game.Home;

namespace Pellomar.Game.Ancien;

/// <summary>A drop of nectar. It flies to the bed's bowl when the pointer touches it, or by itself after a while.</summary>
public sealed class Goutte : Component
{
    private const float _TempsAvantGOTOObj = 2.5f, vol = 0.35f;

    private bool _gone;

    public static Image Creer() => new(Icones.Nectar, "goutte") { Size = new(110), KeepsShape = true, Contents = { new Goutte() } };

    protected override void OnCreate() => After(_TempsAvantGOTOObj, Partir);

    protected override void OnPointerEnter() => Partir();

    private void Partir()
    {
        if (_gone || GestionStacks.instance is not { } potager) return;

        _gone = true;
        Owner.KillTweens();
        Owner.MoveWorldTo(potager.TargetNectar.Centre, vol).Then(Owner.Destroy);
    }
}
