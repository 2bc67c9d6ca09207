using Pellomar.Game.Ui;

namespace Pellomar.Game.Looks;

/// <summary>
/// A drawing cut into its parts, standing on its own pivot: shadows stay on the ground, legs and wheels belong to <see cref="Whole"/>, and
/// everything else follows the body in <see cref="UpperBody"/>.
/// </summary>
public sealed class Rig : SceneObject
{
    private const float unit = 0.01f;
    private static readonly string[] onGround = ["ombre", "terre", "mortier"];
    private static readonly string[] movingParts =
        ["bras-", "aile-", "jambe-", "roue-", "cape", "queue", "helice", "tete", "chapeau", "couronne", "vigie", "drapeau", "arme",
            "balcon", "anneau-", "feuilles", "feux", "eclairs", "nuage", "soeur", "boomerang"];
    private static readonly string[] headgear = ["toit", "tete", "chapeau", "couronne", "ballon", "helice", "aile"];
    private static readonly string[] lowerParts = ["jambe-arriere", "jambe-avant", "roue-arriere", "roue-avant", "base"];

    public Rig(string drawing) : base("marionnette")
    {
        var whole = Pictures.Get(drawing);
        var body = Pictures.Get(drawing + "#corps");
        UpperBody = new("buste") { Position = Drawing.GetPosition(whole, body) };
        Whole = new("tout") { UpperBody };
        Add(Whole);
        Height = (whole.Pivot.Y - body.Area.Top) * unit;
        Top = Height;

        var order = 0;
        foreach (var group in Groups(drawing))
        {
            var name = group.Split(',')[0];
            var part = new Sprite($"{drawing}#{group}", name) { Order = order++ };
            part.Position = Drawing.GetPosition(whole, part.Picture);
            var top = (whole.Pivot.Y - part.Picture.Area.Top) * unit;
            if (name == "tete") Height = Math.Max(Height, top);
            if (headgear.Contains(name)) Top = Math.Max(Top, top);
            if (onGround.Contains(name)) Add(part);
            else if (lowerParts.Contains(name)) Whole.Add(part);
            else
            {
                part.Position -= UpperBody.Position;
                UpperBody.Add(part);
            }
        }

        Shadow = Find("ombre");

        // The boomerang is drawn with the pivot of the arm that holds it.
        Boomerang = UpperBody.Find("boomerang");
        Boomerang?.SetParent(UpperBody.Find("bras-avant"), keepWorld: false);
        Boomerang?.Position = default;
    }

    /// <summary>The figure without what stays on the ground, such as its shadow.</summary>
    public SceneObject Whole { get; }
    public SceneObject UpperBody { get; }

    /// <summary>From the ground to the top of its body, or of its head when that is a part of its own.</summary>
    public float Height { get; }

    /// <summary>From the ground to the top of what it wears, or hangs from.</summary>
    public float Top { get; private set; }

    /// <summary>The boomerang, in the hand of the one who throws it; null for all others.</summary>
    public SceneObject? Boomerang { get; }

    public SceneObject? Shadow { get; }

    /// <summary>
    /// Frees a part of the body for turning by hand: the clips go on moving a holder of its name, and the part turns inside that.
    /// </summary>
    public SceneObject FreePart(string name)
    {
        var part = UpperBody.Find(name) ?? throw new ArgumentException($"The drawing has no part '{name}'.");
        var holder = new SceneObject(name) { Position = part.Position };
        UpperBody.Add(holder);
        holder.Add(part);
        part.Position = default;
        return part;
    }

    /// <summary>
    /// Hangs the whole figure on an axle through its middle. The paths of its clips then start at the parent of <see cref="Whole"/>.
    /// </summary>
    public SceneObject Hang()
    {
        var middle = Height / 2;
        var axle = new SceneObject("axe") { new SceneObject("pieds") { Y = -middle, Contents = { Whole } } };
        axle.Y = middle;
        Add(axle);
        return axle;
    }

    /// <summary>The names of all the pictures that a drawing is cut into.</summary>
    public static IEnumerable<string> Images(string drawing) => Groups(drawing).Select(group => $"{drawing}#{group}").Prepend(drawing);

    // Neighbours that never move on their own are one picture: less to draw for a crowd.
    private static IEnumerable<string> Groups(string drawing)
    {
        var group = "";
        foreach (var name in Pictures.Parts(drawing))
        {
            if (group.Length > 0 && IsFixed(name) && (IsFixed(group) || group.StartsWith("tete", StringComparison.Ordinal)))
            {
                group += "," + name;
                continue;
            }

            if (group.Length > 0) yield return group;
            group = name;
        }

        yield return group;
    }

    private static bool IsFixed(string name) => !onGround.Contains(name) && !lowerParts.Contains(name) && !movingParts.Any(name.StartsWith);
}
