/*
 * Shows chillies, wands and gems in a bar that slides in and out at the top of the island page.
 * The constructor builds it hidden, and the page then calls Show and Hide. Refresh copies the
 * models' values into the displays; it runs on Show, on every update and through the static
 * UpdateInfos, which reaches the bar by Instance.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Island;

/// <summary>The island's own bar at the top: chillies, wands and gems.</summary>
public sealed class HeaderIleAuxChampis : Component
{
    public const float FixedHeight = 140;

    /// <summary>
    /// Positive y goes up, so this moves the bar out past the top edge.
    /// </summary>
    private const float hiddenY = 200 * Theme.Unit;

    private readonly StockDisplay stockDisplay = new(470);
    private readonly Counter NbBaguettes = new(Icons.Wand, 230) { Value = 0 };
    private readonly Counter NbGem =
        new(Icons.Gem, 270, ModelPaiements.HasPlayMoneyStore ? HomeHeader.OpenBoutiqueGems : null) { Value = 0 };

    public HeaderIleAuxChampis()
    {
        var notch = AspectUtility.SafeZoneTop * Theme.Unit;
        // The bar grows by the notch while its counters hang on the bottom edge, which keeps them
        // below it: a notch of 50 gives a height of 190.
        new Element("island-header") { Anchors = Anchors.AlongTop, Pivot = Align.Top, Height = FixedHeight + notch }.With(
            new Image("frames/bar-top") { Fill = Fill.Sliced }.FillParent(bottom: -31),
            Arrange.Zone(Theme.PageWidth + Theme.Margin, FixedHeight).At(Align.Bottom, 0, 2).With(
                stockDisplay.At(Align.Left), NbBaguettes.At(Align.Center, 102), NbGem.At(Align.Right))).Add(this);
        Hide(animated: false);
    }

    public static HeaderIleAuxChampis? Instance { get; private set; }

    public static void UpdateInfos() => Instance?.Refresh();

    public void Show(bool animated)
    {
        Slide(0, animated);
        Refresh();
    }

    public void Hide(bool animated) => Slide(hiddenY, animated);

    protected override void OnCreate() => Instance = this;

    protected override void OnUpdate() => Refresh();

    protected override void OnDestroy()
    {
        // A newer header may have registered itself already and must not be cleared by the old
        // one.
        if (Instance == this) Instance = null;
    }

    private void Slide(float y, bool animated)
    {
        // A slide still running would go on moving the bar away from the new position.
        Owner.KillTweens();
        if (animated) Owner.MoveYTo(y, 0.2f, Ease.OutQuad);
        else Owner.Y = y;
    }

    private void Refresh()
    {
        stockDisplay.Refresh();
        if (NbGem.Value != ModelJoueur.gem) NbGem.Value = ModelJoueur.gem;
        if (NbBaguettes.Value != ModelJoueur.magic_point) NbBaguettes.Value = ModelJoueur.magic_point;
    }
}
