/*
 * Builds the pictures with captions that show what a pack contains. Gems, Flowers, Pot and
 * ExtraCard end in Create, which gives them one common 200 by 290 zone so that they line up in a
 * row; Card returns a bare card in its halo, sized by the caller.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>One of the things in a pack: a picture over its amount.</summary>
public static class ItemStack
{
    private const float width = 200, height = 290;

    /// <summary>
    /// The pack chooses the picture and the amount by separate fields, so a new amount does not
    /// change the pile drawn.
    /// </summary>
    public static Element Gems(ModelOffreGems pack) => CreatePile(HomeBoutiqueSprite.helperGems(pack.carte_gem_aff), Wording.Gems(pack.gems));

    public static Element Flowers(ModelOffreGems pack) =>
        CreatePile(HomeBoutiqueSprite.helperDroplets(pack.carte_fleur_aff), Wording.Flowers(pack.droplets));

    public static Element Pot(TypePot type, string caption) => Create(new Pot_Visu(240).ActivePot(type), caption);

    /// <summary>A card in its light: gold for a legendary one.</summary>
    public static Element Card(int number, int copies, float width)
    {
        var face = new CardFace(width) { HasCost = false, HasLevel = false }.Show(number, isMushroom: false);
        // A face without a card falls to the paler light as well.
        var light = face.Card?.typeCarte == TypeCarte.LEGENDARY ? Palette.Sun : Palette.Ice;
        face.Caption = TextPresets.Times(copies);
        return Arrange.Zone(width, face.Height).With(Frames.Halo(width * 2, light), face);
    }

    public static Element ExtraCard(ModelOffreGems pack)
    {
        var card = Card(pack.carte_id, pack.carte_quant, Theme.SheetCardWidth);
        // The caption is empty because the card already bears its count; the red plate takes that
        // place at the bottom.
        return Create(card, "").With(TextPlate.Red(Texts.New, width).At(Align.Bottom, 0, 2));
    }

    private static Element CreatePile(string image, string caption) => Create(Icons.Create(image, 220), caption);

    private static Element Create(Element image, string caption) => Arrange.Zone(width, height).With(
        image.CenteredOn(Align.Center, 0, 14),
        TextPresets.White(caption, Theme.ButtonText).OnOneLine(width).At(Align.Bottom));
}
