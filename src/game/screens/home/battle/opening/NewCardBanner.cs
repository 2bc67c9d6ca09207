/*
 * Announces a new card by widening a mask over a ribbon while two trumpets slide out to its sides
 * and confetti plays. Unroll starts it from a clean state, and RollUp reverses it and returns a
 * motion to wait on. RollUp leaves the element active; Hide is what switches it off.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>For a card that is new: a banner unrolls between two trumpets, under confetti.</summary>
public sealed class NewCardBanner : Element
{
    private const float width = 980, gap = 340;

    private readonly Element mask = Arrange.Zone(0, 260);
    private readonly TextPlate banner = TextPlate.Ribbon("", 740);
    private readonly Element[] trumpets = [CreateTrumpet(), CreateTrumpet()];
    private readonly Particles[] confetti = [RewardParticles.Create(RewardParticles.Confetti), RewardParticles.Create(RewardParticles.Confetti)];

    public NewCardBanner() : base("new-card-banner")
    {
        banner.Scale = new(1.3f);
        // The ribbon keeps its full size and only the mask changes width, so the text is uncovered
        // rather than squeezed.
        mask.With(banner).Add(new Mask());
        confetti[0].Position = new(-gap - 60, 200);
        confetti[1].Position = new(gap + 60, 200);
        this.With(trumpets).With(mask).With(confetti);
        Active = false;
    }

    public void Unroll(bool isMushroom)
    {
        // Kills what is left of an earlier unrolling or rolling up, which would otherwise pull
        // against the new motions.
        Hide();
        Active = true;
        banner.Text = isMushroom ? Texts.NewMushroom : Texts.NewFruit;
        mask.Width = 0;
        mask.SizeTo(new(width, mask.Height), 0.6f, Ease.OutBack);
        foreach (var (index, trumpet) in trumpets.Index())
        {
            // The first trumpet goes to X -340 with a horizontal scale of -1, which mirrors it;
            // the second goes to 340 unmirrored.
            var side = index == 0 ? -1 : 1;
            trumpet.Position = new(0, 150);
            trumpet.Scale = Vector2.Zero;
            trumpet.MoveXTo(side * gap, 0.5f, Ease.OutBack);
            trumpet.ScaleTo(new Vector2(side, 1), 0.5f);
            trumpet.FadeAllTo(1, 0.5f);
            confetti[index].Play();
        }
    }

    /// <returns>The banner rolling up.</returns>
    public Motion RollUp()
    {
        foreach (var (index, trumpet) in trumpets.Index())
        {
            trumpet.MoveXTo(0, 0.2f);
            trumpet.ScaleTo(0, 0.2f);
            trumpet.FadeAllTo(0, 0.2f);
            confetti[index].Stop();
        }

        // The trumpets need 0.2 s and the mask 0.3 s, so waiting for the mask covers both.
        return mask.SizeTo(new(0, mask.Height), 0.3f, Ease.InBack);
    }

    public void Hide()
    {
        mask.KillTweens();
        foreach (var trumpet in trumpets) trumpet.KillTweens();
        Active = false;
    }

    private static Element CreateTrumpet()
    {
        // The sway acts on the inner picture, so it does not disturb the position and scale
        // animated on the wrapper.
        var image = Icons.Create("opening/trumpet", 340);
        image.Add(new Sway { Period = 0.5f, Angle = 3, Stretch = new(0.04f) });
        return new Element("trumpet").With(image);
    }
}
