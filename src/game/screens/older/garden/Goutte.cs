using Pellomar.Game.Home;

namespace Pellomar.Game.Older;

/// <summary>A drop of nectar. It flies to the bed's bowl when the pointer touches it, or by itself after a while.</summary>
public sealed class Goutte : Component
{
    private const float _TempsAvantGOTOObj = 2.5f, flight = 0.35f;

    private bool _gone;

    public static Image Create() => new(Icons.Nectar, "drop") { Size = new(110), KeepsShape = true, Contents = { new Goutte() } };

    protected override void OnCreate() => After(_TempsAvantGOTOObj, FlyAway);

    protected override void OnPointerEnter() => FlyAway();

    private void FlyAway()
    {
        if (_gone || GestionStacks.instance is not { } mushroomBed) return;

        _gone = true;
        Owner.KillTweens();
        Owner.MoveWorldTo(mushroomBed.TargetNectar.Center, flight).Then(Owner.Destroy);
    }
}
