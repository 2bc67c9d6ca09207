/*
 * Covers small helpers of the game: grid layout, number formatting, alpha and collider helpers,
 * fades, and items that show only inside a window. The first three tests call the helper and
 * compare at once; the last two need a Stage, whose frames carry the fades and the collisions.
 */
using System.Globalization;
using Pellomar.Game.Ui;

namespace Pellomar.Tests.Game;

public sealed class OutilsTests
{
    [Theory]
    [InlineData(0.5f, 12.5f, 125)]
    [InlineData(1, 20, 240)]
    public void A_grid_spreads_its_cards_over_the_room(float alignement, float premiere, float derniere)
    {
        var grille = new GridLayoutGroupSpacingAuto
        {
            Size = new(350, 400),
            Alignment = new(alignement, 0.5f),
            MaxHorizontalSpacing = alignement == 1 ? 10 : 1000,
        };
        for (var i = 0; i < 7; i++) grille.Add(new Element { Size = new(100), Pivot = Align.TopLeft });
        grille.Arrange();
        // Three cards fit in a row. Centred, the 50 left over make four gaps of 12.5, and the
        // seventh card, alone in its row, sits at (350 − 100) / 2 = 125. Aligned right with gaps
        // of at most 10, the row starts at 350 − 10 − 320 = 20 and the last card at 240. Rows are
        // 125 apart: −25, −150, −275.
        Assert.Equal([new(premiere, -25), new(derniere, -275)], new[] { grille.Children[0].Position, grille.Children[6].Position });
    }

    [Fact]
    public void Numbers_keep_only_the_decimals_they_need()
    {
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("fr-FR");
        // With one decimal, 1.04 is not whole and keeps its zero as "1,0"; with two, 1.004 and
        // 1.999 are rounded first and lose their decimals.
        Assert.Equal(["2", "2,5", "1,0"], new[] { 2, 2.5f, 1.04f }.Select(ExtensionsMethods.MyToStringF1));
        Assert.Equal(["3", "0,25", "1", "2"], new[] { 3, 0.25f, 1.004f, 1.999f }.Select(ExtensionsMethods.MyToStringF2));
    }

    [Fact]
    public void Two_helpers_measure_in_their_own_way()
    {
        var (image, boite) = (new Image(), new Collider(2, 2));
        image.SetAlpha(51);
        boite.CenterSizeY(6.2f);
        Assert.Equal(0.2f, image.Alpha);
        // 51 of 255 is 0.2. CenterSizeY gives the height half its argument and the offset the
        // whole of it.
        Assert.Equal((new Vector2(2, 3.1f), new Vector2(0, 6.2f)), (boite.Size, boite.Offset));
    }

    [Fact]
    public void A_fade_starts_over_and_always_tells_its_end()
    {
        using var stage = new Stage();
        var fins = 0;
        var fondu = new FadeObjectInOut { OnFadeComplete = () => fins++ };
        var objet = stage.Add(new SceneObject("objet") { fondu });
        fondu.SetAlpha(0.5f);
        fondu.FadeIn(1);
        stage.Advance(0.25f);
        // The fade begins at 0 and not at the 0.5 set before, so a quarter of a second gives 0.25.
        Assert.Equal((0.25f, 0), (MathF.Round(fondu.alphaActu, 2), fins));

        stage.Advance(1);
        fondu.FadeIn(1, delay: 1);
        stage.Advance(1.9f);
        // Delay and fade take 2 s together, so at 1.9 s the second end has not been told.
        Assert.Equal((1, 1), (fondu.alphaActu, fins));

        objet.Active = false;
        // On an inactive object no frame would carry the fade, so it jumps to its final value and
        // tells its end within the call.
        fondu.FadeOut(1);
        Assert.Equal((0, 2), (fondu.alphaActu, fins));
    }

    [Fact]
    public void An_item_is_there_only_while_the_window_touches_it()
    {
        using var stage = new Stage();
        var contenu = new SceneObject("contenu");
        var item = stage.Add(
            new SceneObject("item") { new Collider(1, 1), new TriggerItem3D { ChildItem = contenu }, contenu }, at: new(0, 5));
        stage.Add(new SceneObject("fenetre") { Tag = "TriggerParent", Contents = { new Collider(4, 4) } });
        stage.Step();
        Assert.False(contenu.Active);

        // The window reaches from −2 to 2 and the item from 1.5 to 2.5, so they overlap. At 5 and
        // −5 they are apart.
        item.Y = 2;
        stage.Step();
        Assert.True(contenu.Active);

        item.Y = -5;
        stage.Step();
        Assert.False(contenu.Active);
    }
}
