using Pellomar.Game.Util;

namespace Pellomar.Game.Home;

/// <summary>The five places for pages, each with its ground.</summary>
public static class PagesDeLAccueil
{
    private static readonly Dictionary<int, Func<AbsPageHomeSprite>> fabriques = [];

    public static IReadOnlyList<string> Fonds { get; } = ["fonds/boutique", "fonds/cartes", "fonds/combat", "fonds/clan", "fonds/ile"];

    /// <summary>A room brings its page, in its <see cref="Salle.Enregistrer"/>.</summary>
    public static void Inscrire(int numero, Func<AbsPageHomeSprite> creer) => fabriques[numero] = creer;

    internal static AbsPageHomeSprite Creer(int numero) =>
        fabriques.TryGetValue(numero, out var creer) ? creer() : throw new InvalidOperationException($"No room has entered page {numero}.");

    /// <summary>A page on its ground, which reaches to those of its neighbours.</summary>
    internal static Element Poser(AbsPageHomeSprite page, int numero)
    {
        var taille = MenuViewSprite.Taille;

        // Sliced without margins: at rest it is then kept in just its size, and copied instead of scaled.
        var fond = Cadres.Creer(Fonds[numero], taille.X + MenuViewSprite.MARGINS_TOTAL * Theme.Unite + 2, taille.Y);

        // The content wakes when this box touches that of the view, which is just before it can be seen.
        var boite = new Collider(taille.X + 2 * Theme.GrandEcart, taille.Y);
        var place = new Element($"page {numero}") { fond, page.Contenu, new SortGroup(), new HorsChamp(fond), boite, page };
        place.Add(new TriggerItemHome { ChildItem = page.Contenu, page = page });
        return place.De(taille.X, taille.Y);
    }

    private sealed class HorsChamp(Image fond) : Component
    {
        protected override void OnLateUpdate() =>
            Owner.IsCulled = fond.ToWorld(new Vector2(fond.Rect.Right, 0)).X < 0
                || fond.ToWorld(new Vector2(fond.Rect.Left, 0)).X > Screen.Width;
    }
}
