using Pellomar.Game.Home.Battle;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>One of the three royal pots, breathing at its own pace.</summary>
public sealed class Pot_Visu : Element
{
    private readonly PotEnVitrine pot;

    public Pot_Visu(float taille) : base("pot royal")
    {
        Size = new(taille);
        pot = new PotEnVitrine(taille).A(Align.Bottom);
        pot.Add(new Bercement
        {
            Periode = 2.4f / VisualRandom.Between(0.98f, 1.02f),
            Depart = VisualRandom.Unit,
            Souffle = new(-0.012f, 0.02f),
        });
        Add(pot);
    }

    public static IReadOnlyList<TypePot> Royaux { get; } = [TypePot.LEGENDARY_POT, TypePot.GOLDEN_LEGENDARY_POT, TypePot.MUSHROOM_POT];

    /// <summary>Any other kind of pot changes nothing.</summary>
    public Pot_Visu ActivePot(TypePot type)
    {
        if (Royaux.Contains(type)) pot.Montrer(type);
        return this;
    }
}
