namespace Pellomar.Game.Match.Units;

/// <summary>Arms that reach up to the flyers, or down from them: a second box that touches but is not touched.</summary>
public sealed class Bras(Fruit_Melee fruit, Collider boite) : Component
{
    private const float periode = 0.2f;
    private float reste;

    protected override void OnUpdate()
    {
        reste -= Time.Delta;
        if (reste > 0) return;

        // Whoever stands inside enters again.
        reste = periode;
        boite.Enabled = false;
        boite.Enabled = true;
    }

    protected override void OnTriggerEnter(Collider other) => fruit.Toucher(other);
}
