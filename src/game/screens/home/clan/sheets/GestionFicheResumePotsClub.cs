/*
 * Lists what the clan's pot holds at levels 1 to 10. Populate reads level n from the params of
 * arena n and builds one ItemResumePotClub for it, which lays out the flowers, the number of cards
 * and the guaranteed rarities.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Clan;

/// <summary>What the clan's pot holds at each of its levels. The rules keep that in the rows of the first arenas.</summary>
public sealed class GestionFicheResumePotsClub : Sheet<GestionFicheResumePotsClub>
{
    private const int levels = 10;

    private readonly Column mesItems = new(12);

    public GestionFicheResumePotsClub() : base(Texts.PotByLevel) => Body.Add(new ScrollArea(mesItems).OfSize(Theme.ContentWidth, 1220));

    public static void AfficherFicheResumePotClub() => Open();

    protected override void Populate()
    {
        // The rows are built anew each time because their constructor fixes the blue frame: a kept
        // row would not follow a change of clubs_pot_level.
        mesItems.Clear();
        // A level whose arena has no params is left out and the next one follows directly.
        for (var num = 1; num <= levels; num++)
            if (ParamsJeu.GetParamArene(num) is { } arena) mesItems.Add(new ItemResumePotClub(num, arena.GetDatasPot(TypePot.CLUBS_POT)));
    }
}

/// <summary>The pot of one level; the one that the clan has reached is blue.</summary>
public sealed class ItemResumePotClub : Image
{
    public ItemResumePotClub(int niveau, InfoPot Datas)
        : base(niveau == ModelInfoClub.clubs_pot_level ? Frames.MyRow : Frames.CreamRow, "level")
    {
        // A range is written only when its ends differ: 20 and 30 show both numbers, 20 and 20
        // show one.
        var flowers = TextPresets.Times(Datas.dropletsMin)
            + (Datas.dropletsMin == Datas.dropletsMax ? "" : $" - {TextPresets.Number(Datas.dropletsMax)}");
        (TypeCarte Rarity, int Count)[] promises =
            [(TypeCarte.RARE, Datas.nbRare), (TypeCarte.CHAMPIGNON, Datas.nbChampi), (TypeCarte.LEGENDARY, Datas.nbLegend)];
        // Rarities with a count of 0 are dropped and the others keep their order: 5 rare, 0
        // mushrooms and 1 legendary give two entries.
        SceneObject[] guarantees = [.. promises.Where(p => p.Count > 0).Select(p => InfobulleCoffre.CreateGuarantee(p.Rarity, p.Count))];

        Fill = Fill.Sliced;
        this.OfSize(Theme.ContentWidth, guarantees.Length > 0 ? 280 : Theme.RowHeight).With(
            TextPlate.Dark(Texts.PotLevel.With("nb", niveau), 240).At(Align.TopLeft, 24, -22),
            CreateAmount(Icons.Flower, flowers, 300).At(Align.TopLeft, 280, -22),
            CreateAmount(Icons.Cards, TextPresets.Times(Datas.nbCartes), 150).At(Align.TopLeft, 650, -22));
        // Without guarantees the row has only RowHeight, so the caption and the lower line, which
        // need the height of 280, are not added.
        if (guarantees.Length == 0) return;

        this.With(TextPresets.Soft(Texts.ContainsAtLeast).OnOneLine(800).At(Align.Top, 0, -98),
            new Row(8).With(guarantees).At(Align.Bottom, 0, 16));
    }

    private static Row CreateAmount(string icon, string amount, float width) =>
        new(8) { Icons.Create(icon, 64), TextPresets.Brown(amount, Theme.NameText).OnOneLine(width).AlignedLeft() };
}
