using System.Numerics;
using Pellomar.Engine;

namespace Pellomar.Game;

/// <summary>
/// A drawing cut into its parts, standing on its own pivot: shadows stay on the ground, legs and wheels belong to <see cref="Tout"/>, and
/// everything else follows the body in <see cref="Buste"/>.
/// </summary>
public sealed class Marionnette : SceneObject
{
    private const float unite = 0.01f;
    private static readonly string[] auSol = ["ombre", "terre", "mortier"];
    private static readonly string[] enBas = ["jambe-arriere", "jambe-avant", "roue-arriere", "roue-avant", "base"];

    public Marionnette(string dessin) : base("marionnette")
    {
        var entier = Pictures.Get(dessin);
        var corps = Pictures.Get(dessin + "#corps");
        Vector2 Place(Picture image) => new Vector2(image.Pivot.X - entier.Pivot.X, entier.Pivot.Y - image.Pivot.Y) * unite;

        Buste = new("buste") { Position = Place(corps) };
        Tout = new("tout") { Buste };
        Add(Tout);
        var parties = Pictures.Parts(dessin);
        var sommet = parties.Contains("toit") ? Pictures.Get(dessin + "#toit") : corps;
        Hauteur = (entier.Pivot.Y - sommet.Area.Top) * unite;

        var ordre = 0;
        foreach (var nom in parties)
        {
            var partie = new Sprite($"{dessin}#{nom}", nom) { Order = ordre++ };
            partie.Position = Place(partie.Picture);
            if (auSol.Contains(nom)) Add(partie);
            else if (enBas.Contains(nom)) Tout.Add(partie);
            else
            {
                partie.Position -= Buste.Position;
                Buste.Add(partie);
            }
        }
    }

    /// <summary>The whole figure but its shadow.</summary>
    public SceneObject Tout { get; }
    public SceneObject Buste { get; }

    /// <summary>From the ground to the top of its body, or its roof.</summary>
    public float Hauteur { get; }

    public SceneObject? Ombre => Find("ombre");
}
