/*
 * Shows the stock of chillies and, beneath it, the production per minute with any running boost.
 * Watcher calls Refresh when it is enabled and on every update, and the header calls it too.
 * Refresh gathers the models' values in a tuple and redraws only if they differ from those in
 * shown.
 */
using System.Text.RegularExpressions;
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Island;

/// <summary>The stock of chillies over what the workers add to it. It keeps itself up to date.</summary>
internal sealed partial class StockDisplay : Element
{
    private readonly Image ImgPiment = Icons.Create(Chillies.GetIcon(default), 108).CenteredOn(Align.Left, 44, 2);
    private readonly Label NbPiment = TextPresets.White(size: 44);
    private readonly Label ProductionTotale = TextPresets.White(size: Theme.CaptionText).In(Palette.AppleGreen);
    /// <summary>
    /// Null until the first Refresh, which therefore always draws, but without a jolt, since no
    /// number compares as greater than null.
    /// </summary>
    private (double Stock, double Production, int Boost, int Remaining)? shown;

    public StockDisplay(float width) : base("stock")
    {
        const float left = 100, right = 28;
        Size = new(width, 100);
        this.With(
            new Image("frames/counter") { Fill = Fill.Sliced }.FillParent(left: 30),
            ImgPiment,
            NbPiment.OnOneLine(width - left - right).At(Align.Left, left, 19),
            ProductionTotale.OnOneLine(width - left - right).At(Align.Left, left, -24));
        Add(new Watcher());
    }

    [GeneratedRegex("[0-9]+")]
    private static partial Regex Digits { get; }

    public void Refresh()
    {
        var boost = ModelIleAuxChampis.BoostActu;
        // Held at 0 without a boost, so that passing time alone causes no redraw; with one, the
        // countdown changes the tuple.
        var remaining = boost > 1 ? ModelIleAuxChampis.EcheanceBoost - ModelPrincipal.GetTimeStamp() : 0;
        var current = (ModelIleAuxChampis.NBPiments, ModelIleAuxChampis.ProductionTotale, boost, remaining);
        if (current == shown) return;

        // Only a growing stock jolts the icon: 100 to 120 does, 120 to 80 does not. Must run
        // before shown is overwritten.
        if (current.NBPiments > shown?.Stock) ImgPiment.Jolt(1.1f);
        shown = current;

        var (stock, scale) = IleAuxChampisExtensions.AffichageStock(current.NBPiments, forcedScale: -1, addZeros: true);
        // Gives each digit the same width, so the number doesn't shift sideways as it changes;
        // signs between the digits keep their own.
        NbPiment.Text = Digits.Replace(stock, "<mspace=28px>$0</mspace>");
        ImgPiment.Source = Chillies.GetIcon((DevisePiment)scale);
        ProductionTotale.Text = Chillies.PerMinute(current.ProductionTotale)
            + (boost > 1 ? " " + TextPresets.Colorize($"{TextPresets.Times(boost)} {Texte.ToCoCTime(remaining, 1)}", Palette.TooExpensive) : "");
    }

    private sealed class Watcher : Component<StockDisplay>
    {
        /// <summary>
        /// Brings the values up to date on reappearing, without waiting for the next update.
        /// </summary>
        protected override void OnEnable() => Owner.Refresh();

        protected override void OnUpdate() => Owner.Refresh();
    }
}
