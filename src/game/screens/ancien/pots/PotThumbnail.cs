using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Ancien;

/// <summary>A bonus pot on a plate with a few words: what the older buttons of those pots look like.</summary>
public sealed class PotThumbnail : Image
{
    private const int secondsShownBelow = 3610;

    /// <param name="flyer">It stands at the top of the page, with the pot between the lines of its caption.</param>
    public PotThumbnail(TypePot type, bool flyer = false) : base("ui/bouton-gris", "vignette-de-pot")
    {
        this.flyer = flyer;
        Fill = Fill.Sliced;
        Size = flyer ? new(260, 320) : new(440, 180);
        image_pot = Icones.Creer(HelperImagesPots.GetSpriteImagePot(type), 140)
            .CenteredOn(flyer ? Align.Top : Align.Left, flyer ? 0 : 90, flyer ? -95 : 6);
        text = TextPresets.White(size: Theme.NameText).Within(230, 130).At(flyer ? Align.Bottom : Align.Right, flyer ? 0 : -24, flyer ? 20 : 6);
        this.With(image_pot, text);
    }

    public bool flyer { get; }

    public Image image_pot { get; }

    public Label text { get; }

    /// <summary>Seconds until the free pot's caption is due again.</summary>
    public static float UpdateInterval => BonusPots.SecondsToFreePot <= secondsShownBelow ? 1 : 60;

    public void ShowFreePot() =>
        Show(BonusPots.IsFreePotReady, FillIn(BonusPots.IsFreePotReady ? Textes.PotIsFree : Textes.PotReadyInTime, BonusPots.SecondsToFreePot));

    public void ShowStars()
    {
        var count = Textes.CurrentOfTotal.With("actuel", ModelPots.pot_etoile_nb_etoile).With("total", ParamsJeu.pot_etoile_nb_etoiles);
        Show(BonusPots.HasEnoughStars, $"{Textes.Etoiles}<br>{count}");
    }

    public void ShowStarsWait() => Show(isAvailable: false, FillIn(Textes.NextPotIn, BonusPots.SecondsToStarPot));

    private string FillIn(string caption, int remaining) => flyer
        ? caption.Replace("<br>", "<br><br>", StringComparison.Ordinal).With("reste", BonusPots.Duration(remaining))
        : caption.With("reste", $"<br>{BonusPots.Duration(remaining)}");

    private void Show(bool isAvailable, string caption)
    {
        Source = isAvailable ? "ui/bouton-or" : "ui/bouton-gris";
        Alpha = isAvailable ? 0.95f : 0.66f;
        image_pot.Look.Grey = isAvailable ? 0 : 1;
        text.Text = caption;
    }
}
