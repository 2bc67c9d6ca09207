namespace Pellomar.Game.Shell;

/// <summary>Layers that follow the pointer a little, each as far as it is near; without a pointer they sway.</summary>
public sealed class Parallaxe(params (SceneObject Calque, float Profondeur)[] calques) : Component
{
    private const float bercement = 0.35f;

    private readonly Vector2[] places = [.. calques.Select(calque => calque.Calque.Position)];
    private Vector2 regard;

    protected override void OnUpdate()
    {
        var but = new Vector2(MathF.Sin(Time.UnscaledNow * 0.4f), MathF.Cos(Time.UnscaledNow * 0.3f)) * bercement;
        if (Input.Position != default) but += Vector2.Clamp(Input.Position / Screen.Size * 2 - Vector2.One, -Vector2.One, Vector2.One);
        regard = Vector2.Lerp(regard, but, 1 - MathF.Exp(-4 * Time.UnscaledDelta));
        for (var i = 0; i < calques.Length; i++) calques[i].Calque.Position = places[i] - regard * calques[i].Profondeur;
    }
}
