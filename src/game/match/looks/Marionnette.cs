using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Looks;

/// <summary>
/// A drawing cut into its parts, standing on its own pivot: shadows stay on the ground, legs and wheels belong to <see cref="Tout"/>, and
/// everything else follows the body in <see cref="Buste"/>.
/// </summary>
public sealed class Marionnette : SceneObject
{
    private const float unite = 0.01f;
    private static readonly string[] auSol = ["ombre", "terre", "mortier"];
    private static readonly string[] mobiles =
        ["bras-", "aile-", "jambe-", "roue-", "cape", "queue", "helice", "tete", "chapeau", "couronne", "vigie", "drapeau", "arme",
            "balcon", "anneau-", "feuilles", "feux", "eclairs", "nuage", "soeur", "boomerang"];
    private static readonly string[] coiffes = ["toit", "tete", "chapeau", "couronne", "ballon", "helice", "aile"];
    private static readonly string[] enBas = ["jambe-arriere", "jambe-avant", "roue-arriere", "roue-avant", "base"];

    public Marionnette(string dessin) : base("marionnette")
    {
        var entier = Pictures.Get(dessin);
        var corps = Pictures.Get(dessin + "#corps");
        Buste = new("buste") { Position = Dessin.Place(entier, corps) };
        Tout = new("tout") { Buste };
        Add(Tout);
        Hauteur = (entier.Pivot.Y - corps.Area.Top) * unite;
        Sommet = Hauteur;

        var ordre = 0;
        foreach (var groupe in Groupes(dessin))
        {
            var nom = groupe.Split(',')[0];
            var partie = new Sprite($"{dessin}#{groupe}", nom) { Order = ordre++ };
            partie.Position = Dessin.Place(entier, partie.Picture);
            var haut = (entier.Pivot.Y - partie.Picture.Area.Top) * unite;
            if (nom == "tete") Hauteur = Math.Max(Hauteur, haut);
            if (coiffes.Contains(nom)) Sommet = Math.Max(Sommet, haut);
            if (auSol.Contains(nom)) Add(partie);
            else if (enBas.Contains(nom)) Tout.Add(partie);
            else
            {
                partie.Position -= Buste.Position;
                Buste.Add(partie);
            }
        }

        Ombre = Find("ombre");

        // The boomerang is drawn with the pivot of the arm that holds it.
        Boomerang = Buste.Find("boomerang");
        Boomerang?.SetParent(Buste.Find("bras-avant"), keepWorld: false);
        Boomerang?.Position = default;
    }

    /// <summary>The whole figure but its shadow.</summary>
    public SceneObject Tout { get; }
    public SceneObject Buste { get; }

    /// <summary>From the ground to the top of its body, or of its head when that is a part of its own.</summary>
    public float Hauteur { get; }

    /// <summary>The same with what it wears, or hangs from.</summary>
    public float Sommet { get; private set; }

    /// <summary>In the hand of the one who throws it.</summary>
    public SceneObject? Boomerang { get; }

    public SceneObject? Ombre { get; }

    /// <summary>
    /// Frees a part of the body for turning by hand: the clips go on moving a holder of its name, and the part turns inside that.
    /// </summary>
    public SceneObject Articuler(string nom)
    {
        var partie = Buste.Find(nom) ?? throw new ArgumentException($"The drawing has no part '{nom}'.");
        var support = new SceneObject(nom) { Position = partie.Position };
        Buste.Add(support);
        support.Add(partie);
        partie.Position = default;
        return partie;
    }

    /// <summary>
    /// Hangs the whole figure on an axle through its middle. The paths of its clips then start at the parent of <see cref="Tout"/>.
    /// </summary>
    public SceneObject Suspendre()
    {
        var milieu = Hauteur / 2;
        var axe = new SceneObject("axe") { new SceneObject("pieds") { Y = -milieu, Contents = { Tout } } };
        axe.Y = milieu;
        Add(axe);
        return axe;
    }

    /// <summary>The names of all the pictures that a drawing is cut into.</summary>
    public static IEnumerable<string> Images(string dessin) => Groupes(dessin).Select(groupe => $"{dessin}#{groupe}").Prepend(dessin);

    // Neighbours that never move on their own are one picture: less to draw for a crowd.
    private static IEnumerable<string> Groupes(string dessin)
    {
        var groupe = "";
        foreach (var nom in Pictures.Parts(dessin))
        {
            if (groupe.Length > 0 && Fixe(nom) && (Fixe(groupe) || groupe.StartsWith("tete", StringComparison.Ordinal)))
            {
                groupe += "," + nom;
                continue;
            }

            if (groupe.Length > 0) yield return groupe;
            groupe = nom;
        }

        yield return groupe;
    }

    private static bool Fixe(string nom) => !auSol.Contains(nom) && !enBas.Contains(nom) && !mobiles.Any(nom.StartsWith);
}
