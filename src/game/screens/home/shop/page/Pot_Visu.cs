using Pellomar.Game.Home.Battle;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>One of the three royal pots, breathing at its own pace.</summary>
public sealed class Pot_Visu : Element
{
    private readonly DisplayedPot pot;

    public Pot_Visu(float size) : base("royal-pot")
    {
        Size = new(size);
        pot = new DisplayedPot(size).At(Align.Bottom);
        pot.Add(new Sway
        {
            Period = 2.4f / VisualRandom.Between(0.98f, 1.02f),
            Phase = VisualRandom.Value,
            Stretch = new(-0.012f, 0.02f),
        });
        Add(pot);
    }

    public static IReadOnlyList<TypePot> RoyalPots { get; } = [TypePot.LEGENDARY_POT, TypePot.GOLDEN_LEGENDARY_POT, TypePot.MUSHROOM_POT];

    /// <summary>Shows one of the royal pots. Any other kind changes nothing.</summary>
    public Pot_Visu ActivePot(TypePot type)
    {
        if (RoyalPots.Contains(type)) pot.Show(type);
        return this;
    }
}
