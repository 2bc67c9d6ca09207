namespace Pellomar.Game.Ui;

/// <summary>Turns its object, that many degrees a second.</summary>
public sealed class TurnEverytime(float vitesse) : Component
{
    protected override void OnUpdate() => Owner.Rotation += vitesse * Time.Delta;
}
