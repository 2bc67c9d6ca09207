/*
 * Writes a reward's name, description and, for a card, its level and copies gauge. Prepare comes
 * first: it fills the rows while they are invisible and stores the card that SetRemaining reads.
 * Enter then slides and fades the rows in, while Complete and Hide stop those tweens and jump to
 * the visible or invisible state. SetRemaining can be called again and again as copies are
 * counted, and the glow it switches on is what UpgradeHint watches at each update.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>The words of a reward: its name, what it is and, for a card, its level and the gauge of its copies.</summary>
public sealed class RewardCaption : Element
{
    private const float width = 960, entryOffset = 45;

    private readonly Label name = TextPresets.White(size: 72).OnOneLine(width).At(Align.Center, 0, 72);
    private readonly Label rarity = TextPresets.White(size: 44).OnOneLine(width);
    private readonly Label level = TextPresets.White().OnOneLine(170).AlignedRight().At(Align.Center, -225);
    private readonly Element groupeJauge = new Element("copies").At(Align.Center, 0, -68);
    private readonly Gauge gauge = CopiesGauge.Create(320).At(Align.Center, 60);
    private readonly Image glow = Frames.Halo(0, Palette.NeonGreen).OfSize(520, 150).At(Align.Center, 60);
    private readonly Element[] rows;
    private ModelFruitJoueur? card;
    private int? shown;

    public RewardCaption() : base("caption")
    {
        // The order here is the order of entry: with a gap of 0.1, the name starts at 0, the
        // rarity at 0.1 and the gauge at 0.2 seconds.
        rows = [name, rarity, groupeJauge.With(glow, level, gauge)];
        this.With(rows).Add(new UpgradeHint());
    }

    /// <summary>Writes the words of a reward, still invisible.</summary>
    public void Prepare(Reward reward)
    {
        Hide();
        card = reward.Card;
        // Null makes the next SetRemaining write the gauge even if the last card had the same
        // count, and set it at once instead of filling it.
        shown = null;
        (name.Text, rarity.Text) = reward.Kind switch
        {
            RewardKind.Flowers => (Texts.Flowers, Texts.ShopFlowersTagline),
            RewardKind.Gems => (Texts.Gems, Texts.ShopGemsTagline),
            _ => (ModelTexte.GetTexte((card!.isChampi() ? ModelTexte.NOMS_CHAMPIGNONS : ModelTexte.NOMS_FRUITS)[card.id]),
                ModelTexte.GetTexte(ModelTexte.RARETE_CARTE[(int)reward.Rarity])),
        };
        var color = reward.Kind switch
        {
            RewardKind.Flowers => Palette.LightPink,
            RewardKind.Gems => Palette.Turquoise,
            _ when reward.Rarity == TypeCarte.CHAMPIGNON => Palette.PaleMauve,
            _ => (uint)HelperImagesFruits.GetCouleurRarete(reward.Rarity),
        };
        rarity.In(color);
        groupeJauge.Active = card is not null;
        if (card is not null) level.In(color).Text = $"{Texts.ShortLevel} {TextPresets.Number(card.niv)}";
    }

    /// <param name="gap">Seconds between one line and the next.</param>
    public void Enter(float gap)
    {
        foreach (var (index, row) in rows.Index())
        {
            row.X = entryOffset;
            row.FadeAllTo(1, 0.2f).After(index * gap);
            row.MoveXTo(0, 0.2f, Ease.OutBack).After(index * gap);
        }
    }

    /// <param name="remaining">The copies that are not counted yet.</param>
    public void SetRemaining(int remaining)
    {
        if (card is null) return;

        // The card's total already holds the new copies, so those still to come are taken off: 12
        // owned with 5 remaining shows 7.
        var copies = Math.Max(card.carte - remaining, 0);
        if (copies == shown) return;

        // Read before ShowCopies changes the gauge, so that the fill below can start from the old
        // level.
        var before = gauge.Fraction;
        var required = CopiesGauge.GetRequired(card.typeCarte, card.niv);
        gauge.ShowCopies(card, copies);
        if (required is null) gauge.Caption.Text = Texte.ToSpacedString(copies);
        // Without a required number this comparison is false, so the glow stays off.
        glow.Active = copies >= required;
        if (shown is not null)
        {
            var after = gauge.Fraction;
            gauge.Fraction = before;
            gauge.FillTo(after, 0.1f);
        }

        shown = copies;
    }

    public void Complete() => Freeze(alpha: 1);

    public void Hide() => Freeze(alpha: 0);

    private void Freeze(float alpha)
    {
        foreach (var row in rows)
        {
            // A tween left running would overwrite the values set next.
            row.KillTweens();
            row.X = 0;
            row.Look.Alpha = alpha;
        }
    }

    /// <summary>A card that can grow says so: its arrow hops and its gauge glows.</summary>
    private sealed class UpgradeHint : Component<RewardCaption>
    {
        protected override void OnUpdate()
        {
            // Swings between 0 and 1, which lifts the arrow from 2 to 14 and the glow from 0.3 to
            // 0.7.
            var bounce = Owner.glow.Active ? MathF.Abs(MathF.Sin(Time.Now * 5)) : 0;
            Owner.gauge.Icon.Y = 2 + 12 * bounce;
            Owner.glow.Alpha = 0.3f + 0.4f * bounce;
        }
    }
}
