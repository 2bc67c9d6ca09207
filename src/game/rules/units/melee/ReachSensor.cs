namespace Pellomar.Game.Units;

/// <summary>Arms that reach up to the flyers, or down from them: a second box that touches but is not touched.</summary>
public sealed class ReachSensor(Fruit_Melee fruit, Collider box) : Component
{
    private const float period = 0.2f;
    private float remaining;

    protected override void OnUpdate()
    {
        remaining -= Time.Delta;
        if (remaining > 0) return;

        // Whoever stands inside enters again.
        remaining = period;
        box.Enabled = false;
        box.Enabled = true;
    }

    protected override void OnTriggerEnter(Collider other) => fruit.Touch(other);
}
