using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Older;

/// <summary>A bonus pot on a plate with a few words: what the older buttons of those pots look like.</summary>
public sealed class PotThumbnail : Image
{
    private const int secondsShownBelow = 3610;

    /// <param name="isAtTop">It stands at the top of the page, with the pot between the lines of its caption.</param>
    public PotThumbnail(TypePot type, bool isAtTop = false) : base("ui/button-grey", "pot-thumbnail")
    {
        this.isAtTop = isAtTop;
        Fill = Fill.Sliced;
        Size = isAtTop ? new(260, 320) : new(440, 180);
        image_pot = Icons.Create(HelperImagesPots.GetSpriteImagePot(type), 140)
            .CenteredOn(isAtTop ? Align.Top : Align.Left, isAtTop ? 0 : 90, isAtTop ? -95 : 6);
        text = TextPresets.White(size: Theme.NameText).Within(230, 130)
            .At(isAtTop ? Align.Bottom : Align.Right, isAtTop ? 0 : -24, isAtTop ? 20 : 6);
        this.With(image_pot, text);
    }

    public bool isAtTop { get; }

    public Image image_pot { get; }

    public Label text { get; }

    /// <summary>Seconds until the free pot's caption is due again.</summary>
    public static float UpdateInterval => BonusPots.SecondsToFreePot <= secondsShownBelow ? 1 : 60;

    public void ShowFreePot() =>
        Show(BonusPots.IsFreePotReady, FillIn(BonusPots.IsFreePotReady ? Texts.PotIsFree : Texts.PotReadyInTime, BonusPots.SecondsToFreePot));

    public void ShowStars()
    {
        var count = Texts.CurrentOfTotal.With("actuel", ModelPots.pot_etoile_nb_etoile).With("total", ParamsJeu.pot_etoile_nb_etoiles);
        Show(BonusPots.HasEnoughStars, $"{Texts.Stars}<br>{count}");
    }

    public void ShowStarsWait() => Show(isAvailable: false, FillIn(Texts.NextPotIn, BonusPots.SecondsToStarPot));

    private string FillIn(string caption, int remaining) => isAtTop
        ? caption.Replace("<br>", "<br><br>", StringComparison.Ordinal).With("reste", BonusPots.Duration(remaining))
        : caption.With("reste", $"<br>{BonusPots.Duration(remaining)}");

    private void Show(bool isAvailable, string caption)
    {
        Source = isAvailable ? "ui/button-gold" : "ui/button-grey";
        Alpha = isAvailable ? 0.95f : 0.66f;
        image_pot.Look.Grey = isAvailable ? 0 : 1;
        text.Text = caption;
    }
}
