using SkiaSharp;

namespace Pellomar.Game.Match.Looks;

/// <summary>
/// A short visual effect on the field: pictures that one clip moves, each by its own name, and particles that burst from it. Copies that
/// are over wait to be shown again.
/// </summary>
/// <param name="Duree">In seconds.</param>
public sealed record Effet(float Duree)
{
    private readonly Stack<Copie> libres = [];

    public IReadOnlyList<string> Images { get; init; } = [];
    public Clip? Geste { get; init; }
    public IReadOnlyList<ParticleStyle> Eclats { get; init; } = [];

    /// <summary>Where it lies between what is on the field.</summary>
    public int Plan { get; init; } = Plans.Effets;

    /// <param name="parent">A floor, or whatever it goes along with.</param>
    /// <param name="image">Instead of the first picture.</param>
    public SceneObject Jouer(
        SceneObject parent, Vector2 place, float taille = 1, SKColor? teinte = null, string? image = null, bool miroir = false)
    {
        Copie? copie = null;
        while (copie is null && libres.TryPop(out var vieille))
            if (!vieille.IsDestroyed) copie = vieille;

        copie ??= new(this);
        copie.Active = false;
        copie.SetParent(parent, keepWorld: false);
        copie.WorldPosition = place;
        copie.Scale = new(miroir ? -taille : taille, taille);
        copie.Preparer(teinte ?? SKColors.White, image);
        copie.Active = true;
        return copie;
    }

    private sealed class Copie : SceneObject
    {
        private readonly List<Visual> teints = [];
        private readonly Animator? anim;
        private readonly string? geste;

        public Copie(Effet effet) : base("effet")
        {
            Add(new SortGroup { Order = effet.Plan, AmongAll = true });
            geste = effet.Geste?.Name;
            foreach (var image in effet.Images) Ajouter(new Sprite(image));
            foreach (var eclats in effet.Eclats) Ajouter(new Particles(eclats));
            if (effet.Geste is not null) Add(anim = new Animator(effet.Geste) { Blend = 0 });
            Add(new DureeDeVie(effet, this));
        }

        public void Preparer(SKColor teinte, string? image)
        {
            foreach (var teint in teints) teint.Tint = teinte;
            if (image is not null) ((Sprite)teints[0]).Source = image;
            if (geste is not null) anim!.Restart(geste);
        }

        private void Ajouter(Visual visuel)
        {
            teints.Add(visuel);
            Add(visuel);
        }
    }

    private sealed class DureeDeVie(Effet effet, Copie copie) : Component
    {
        private float reste;

        protected override void OnEnable() => reste = effet.Duree;

        protected override void OnUpdate()
        {
            reste -= Time.Delta;
            if (reste > 0) return;

            copie.Active = false;
            effet.libres.Push(copie);
        }
    }
}
