using Pellomar.Game.Ui;

namespace Pellomar.Game.Looks;

/// <summary>
/// A drawing cut into its parts, standing on its own pivot: shadows stay on the ground, legs and wheels belong to <see cref="Whole"/>, and
/// everything else follows the body in <see cref="UpperBody"/>.
/// </summary>
public sealed class Rig : SceneObject
{
    private const float unit = 0.01f;
    private static readonly string[] onGround = ["shadow", "earth", "mortar"];
    private static readonly string[] movingParts =
        ["arm-", "wing-", "leg-", "wheel-", "cape", "tail", "propeller", "head", "hat", "crown", "lookout", "flag", "weapon",
            "balcony", "ring-", "leaves", "lights", "bolts", "cloud", "sister", "boomerang"];
    private static readonly string[] headgear = ["roof", "head", "hat", "crown", "balloon", "propeller", "wing"];
    private static readonly string[] lowerParts = ["leg-back", "leg-front", "wheel-back", "wheel-front", "base"];

    public Rig(string drawing) : base("rig")
    {
        var whole = Pictures.Get(drawing);
        var body = Pictures.Get(drawing + "#body");
        UpperBody = new("bust") { Position = Drawing.GetPosition(whole, body) };
        Whole = new("whole") { UpperBody };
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
            if (name == "head") Height = Math.Max(Height, top);
            if (headgear.Contains(name)) Top = Math.Max(Top, top);
            if (onGround.Contains(name)) Add(part);
            else if (lowerParts.Contains(name)) Whole.Add(part);
            else
            {
                part.Position -= UpperBody.Position;
                UpperBody.Add(part);
            }
        }

        Shadow = Find("shadow");

        // The boomerang is drawn with the pivot of the arm that holds it.
        Boomerang = UpperBody.Find("boomerang");
        Boomerang?.SetParent(UpperBody.Find("arm-front"), keepWorld: false);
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
    public SceneObject AddPivot()
    {
        var middle = Height / 2;
        var pivot = new SceneObject("axle") { new SceneObject("feet") { Y = -middle, Contents = { Whole } } };
        pivot.Y = middle;
        Add(pivot);
        return pivot;
    }

    /// <summary>The names of all the pictures that a drawing is cut into.</summary>
    public static IEnumerable<string> Images(string drawing) => Groups(drawing).Select(group => $"{drawing}#{group}").Prepend(drawing);

    // Neighbours that never move on their own are one picture: less to draw for a crowd.
    private static IEnumerable<string> Groups(string drawing)
    {
        var group = "";
        foreach (var name in Pictures.Parts(drawing))
        {
            if (group.Length > 0 && IsFixed(name) && (IsFixed(group) || group.StartsWith("head", StringComparison.Ordinal)))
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
