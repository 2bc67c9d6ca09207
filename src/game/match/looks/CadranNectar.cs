using SkiaSharp;

namespace Pellomar.Game.Match.Looks;

/// <summary>The dial beside a producer: it fills, slice by slice, until the next drop of nectar.</summary>
public sealed class CadranNectar : SceneObject
{
    private const string dessin = "effets/cadran-nectar";
    private const float taille = 1.15f;

    private readonly Sprite[] parts = [.. Enumerable.Range(1, 8).Select(static i => new Sprite($"{dessin}#part-{i}") { Order = 81 })];

    public CadranNectar() : base("cadran")
    {
        Add(new Sprite($"{dessin}#fond") { Order = 80 });
        foreach (var part in parts) Add(part);
        Add(new Sprite($"{dessin}#goutte") { Order = 82 });
    }

    /// <param name="avance">From 0 to 1; null hides it.</param>
    /// <param name="sens">Its bearer's: it turns clockwise on both sides.</param>
    public void Montrer(float? avance, SKColor camp, float sens)
    {
        Active = avance is not null;
        Scale = new(taille * sens, taille);
        var derniere = avance is { } fraction and < 1 ? (int)(fraction * parts.Length) : 0;
        for (var i = 0; i < parts.Length; i++)
        {
            parts[i].Active = i <= derniere;
            parts[i].Tint = camp;
        }
    }
}
