using System.Globalization;
using System.Text.RegularExpressions;

namespace Pellomar.Game.Ui;

public static partial class ExtensionsMethods
{
    /// <summary>Sets the opacity, from 0 to 1. A larger value counts out of 255.</summary>
    public static void SetAlpha(this Image image, float value) => image.Alpha = value > 1 ? value / 255 : value;

    /// <summary>Makes the box half this high, with its middle this far above its object.</summary>
    public static void CenterSizeY(this Collider box, float size)
    {
        box.Size = box.Size with { Y = size / 2 };
        box.Offset = box.Offset with { Y = size };
    }

    /// <summary>Makes the box this high, hanging below its object.</summary>
    public static void CenterLessSizeY(this Collider box, float size)
    {
        box.Size = box.Size with { Y = size };
        box.Offset = box.Offset with { Y = -size / 2 };
    }

    /// <summary>The position that an element with these anchors and this pivot needs under another parent to cover this one.</summary>
    public static Vector2 GetPosInOtherParent(this Element element, Element parent, Vector2 anchors, Vector2 pivot)
    {
        var point = parent.ToLocal(element.ToWorld((pivot - element.Pivot) * element.Size));
        return point - (anchors - parent.Pivot) * parent.Size;
    }

    /// <summary>Stretches a sliced sprite to another height.</summary>
    public static Tween TweenSizeY(this Sprite sprite, float value, float timeto) =>
        sprite.Animate(static it => it.Size.Y, static (it, y) => it.Size = it.Size with { Y = y }, value, timeto, Ease.OutQuad);

    /// <summary>Plays a state from the point that a common clock gives, so that all who play it move in step.</summary>
    public static void PlaySynchro(this Animator animator, string state)
    {
        if (!animator.Running) return;

        var duration = animator.Clips[state].Length;
        animator.Restart(state, Time.Now % duration / duration);
    }

    /// <summary>More than <paramref name="delai"/> seconds of the game have passed since then.</summary>
    public static bool delaiExpire(this float t, float delai) => Time.Now > t + delai;

    /// <summary>One decimal; none for a whole number.</summary>
    public static string MyToStringF1(this float value) => value.ToString(value % 1 == 0 ? "F0" : "F1", CultureInfo.CurrentCulture);

    /// <summary>As many decimals as needed, two at most.</summary>
    public static string MyToStringF2(this float value) => value.ToString("0.##", CultureInfo.CurrentCulture);

    public static int GetNumberOfWords(this string texte) => Word().Count(texte);

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();
}
