/*
 * Shows one of three states read from ModelAmis: a bonus to collect, the progress towards the next
 * one, or nothing. The button shares its area with the label and gauge, and Show decides which of
 * them is visible. It reads the model only when called, so the owner calls it again after the
 * friends are fetched or a bonus is collected.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Social;

/// <summary>
/// The gems that friends bring: a button to collect them or, until then, how many friends it takes. Hidden once all are collected.
/// </summary>
public sealed class ReferralPanel : Image
{
    /// <summary>
    /// The shift of 120 keeps the texts, the gauge and the button clear of the gems on the left.
    /// </summary>
    private const float width = 580, x = 120;

    private readonly Button BoutonRecuperer;
    private readonly Gauge JaugeCompletionAmis = new(width - 40, Gauge.Gold, "icons/friends");
    private readonly Label TextTroisamis = TextPresets.Brown(size: Theme.CaptionText).Within(width, 80);

    public ReferralPanel(Action collect) : base(Frames.GoldRow, "referral")
    {
        Fill = Fill.Sliced;
        Size = new(Theme.ContentWidth, 270);
        BoutonRecuperer = new("", ButtonColor.Green, collect, 480, 112);
        BoutonRecuperer.Click.vibre = true;
        this.With(
            Frames.Halo(280).CenteredOn(Align.Left, 150),
            Icons.Create("shop/gems-3", 220).CenteredOn(Align.Left, 150, 4),
            TextPresets.White(Texts.EarnGems, Theme.SectionText).OnOneLine(width).At(Align.Center, x, 80),
            TextTroisamis.At(Align.Center, x, 4),
            JaugeCompletionAmis.At(Align.Center, x + 10, -72),
            BoutonRecuperer.At(Align.Center, x, -36));
    }

    public void Show()
    {
        var due = ModelAmis.bonus_ami_recoltable;
        var next = ModelAmis.next_bonus_ami_recoltable;
        // A bonus that is due wins over the next one when both are set; with neither, the whole
        // panel is hidden.
        Active = due is not null || next is not null;
        BoutonRecuperer.Active = due is not null;
        TextTroisamis.Active = JaugeCompletionAmis.Active = due is null;
        if (due is not null) BoutonRecuperer.Text = $"{Texts.CollectNumber.With("nb", due.gems)} {Icons.InText(Icons.Gem)}";
        else if (next is not null)
        {
            var phrase = next.amis_requis == 1 ? Texts.OneFriendInTheGarden : Texts.FriendsInTheGarden;
            TextTroisamis.Text = phrase.With("amis", next.amis_requis).With("nb", next.gems);
            // The count comes from the fetched list: three friends out of five required passes 3
            // and 5 to the gauge.
            JaugeCompletionAmis.Show(ModelAmis.liste_amis.Count, next.amis_requis);
        }
    }
}
