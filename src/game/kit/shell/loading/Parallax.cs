namespace Pellomar.Game.Shell;

/// <summary>Layers that follow the pointer a little, each as far as it is near; without a pointer they sway.</summary>
public sealed class Parallax(params (SceneObject Layer, float Depth)[] layers) : Component
{
    private const float sway = 0.35f;

    private readonly Vector2[] places = [.. layers.Select(layer => layer.Layer.Position)];
    private Vector2 offset;

    protected override void OnUpdate()
    {
        var goal = new Vector2(MathF.Sin(Time.UnscaledNow * 0.4f), MathF.Cos(Time.UnscaledNow * 0.3f)) * sway;
        if (Input.Position != default) goal += Vector2.Clamp(Input.Position / Screen.Size * 2 - Vector2.One, -Vector2.One, Vector2.One);
        offset = Vector2.Lerp(offset, goal, 1 - MathF.Exp(-4 * Time.UnscaledDelta));
        for (var i = 0; i < layers.Length; i++) layers[i].Layer.Position = places[i] - offset * layers[i].Depth;
    }
}
