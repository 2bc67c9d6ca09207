/*
 * Shows what labels make of their text. Titles is composed by hand: outlines, two-coloured
 * letters, several scripts, markup, and texts that must fit a frame, which Box builds. Its long
 * markup line holds an unknown tag and one that is never closed, as test input, so leave them
 * unrepaired. Looks instead follows TextStyles.Names, so a name added there appears without a
 * change here.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Gallery.Scenes;

public static class TextScenes
{
    /// <summary>
    /// Whatever is not named here comes from TextStyle.Title, so a change to that style reaches
    /// this one too.
    /// </summary>
    private static readonly TextStyle golden = TextStyle.Title with
    {
        Color = new(0xfffff3a0),
        BottomColor = new(0xffff9d1f),
        Shadow = TextStyle.Ink,
    };

    public static SceneObject Titles() => new Canvas
    {
        Match = 0,
        Contents =
        {
            new Image { Tint = new(0xff5b3a8e) }.FillParent(),
            new Label("Margaux", 42) { Position = new(-250, 430) },
            new Label("Barnabé", 42) { Position = new(250, 430) },
            new Label("2:14", 66)
            {
                Position = new(0, 430),
                Style = TextStyle.Plain with { Color = new(0xff5a2d0c), Outline = new(0xfffff3cf), OutlineWidth = 0.03f },
            },
            new Label("Victoire !", 110) { Position = new(0, 300), Style = golden },
            new Label("Привет, שלום, ½ + ⅓, مرحبا", 40) { Position = new(0, 190) },
            new Label("<b>Fort</b>, <i>penché</i>, <color=#FD6DEA>rose</color>, <size=150%>grand</size>, <size=20>petit</size><br><uppercase>crié</uppercase>, <mspace=24px>1:11</mspace>, <nobr>ne coupez pas</nobr>, <ceci> n'est pas une balise <color=#85FA22>et rien n'est fermé", 30)
            {
                Position = new(0, 60), Width = 640, Font = Fonts.Body, Style = TextStyle.Plain,
            },
            new Label("<b>Les balises</b> d'un autre <joueur>", 28)
            {
                Position = new(0, -50),
                IsPlain = true,
                Style = TextStyle.Plain,
                Font = Fonts.Body,
            },
            Box(-250, "Une longue phrase qui rapetisse pour tenir dans son cadre", Align.Center),
            Box(0, "En haut à gauche", Align.TopLeft),
            Box(250, "En bas à droite", Align.BottomRight),
            new Label("Elle s'efface d'un seul tenant", 44) { Position = new(0, -330), Alpha = 0.4f },
        },
    };

    /// <summary>Every look that the game's texts ask for by name.</summary>
    public static SceneObject Looks()
    {
        var list = new Column(4) { Alignment = Align.Center };
        // The caption is the part after the last underscore, so "a_b_Gold" would show "Gold"; a
        // name without one is shown whole. The material still gets the full name.
        foreach (var name in TextStyles.Names)
            list.Add(new Label(
                $"<font=\"{TextStyles.FontName}\" material=\"{name}\">{name.Split('_')[^1]} 12 <sprite=2> 340 <sprite=4>", 44));
        return new Canvas { new Image { Tint = new(0xff7fc96a) }.FillParent(), list };
    }

    /// <summary>
    /// The margins of 10 leave 200 by 130 for the text. Its size is 40 and may go down to 10, which
    /// the long sentence relies on; the short ones are there to show the alignment.
    /// </summary>
    private static Image Box(float x, string text, Vector2 alignment) => new()
    {
        Position = new(x, -190),
        Size = new(220, 150),
        Tint = new(0xff33205c),
        Contents = { new Label(text, 40) { MinFontSize = 10, Alignment = alignment }.FillParent(10, 10, 10, 10) },
    };
}
