/*
 * Draws one row of a farm, which switches between a hired worker and an offer to hire. Init and
 * InitAchat set zp first, and ApplyLook then takes the whole look from whether zp is null. The
 * rows are reused between farms, so each of the two resets what the other may have left. An
 * upgrade runs through the worker's own Upgrade, which is given DoEffetUpgrade for the glow and
 * the impact, and then calls changed so that the sheet refreshes.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Island;

/// <summary>One place of a farm: a worker on the way to the next milestone, or the offer to hire one.</summary>
internal sealed class ItemMine : Image
{
    private const float height = 196, left = 190, gaugeWidth = 300, textWidth = 390, buttonWidth = 280;
    private const float idlePace = 0.5f, pacePerTier = 0.15f;

    private readonly IdleFighter banana = new IdleFighter(FruitNom.Bannane, 0.72f, facesLeft: false).At(Align.BottomLeft, 40, 18);
    private readonly Image impact = Icons.Create("effects/impact-yellow", 190).CenteredOn(Align.Left, 100);
    private readonly Label nomNiv = TextPresets.Brown(size: Theme.NameText).OnOneLine(textWidth).AlignedLeft().At(Align.Left, left, 54);
    private readonly Label production = TextPresets.Gain().OnOneLine(textWidth).AlignedLeft().At(Align.Left, left, 6);
    private readonly Gauge bar = new Gauge(gaugeWidth, Gauge.Gold).At(Align.Left, left, -48);
    private readonly Label NextPalier = TextPresets.Gold().OnOneLine(84).AlignedLeft().At(Align.Right, 94);
    private readonly Image Lueur = Frames.Halo(110, Palette.Sun).CenteredOn(Align.Left);
    private readonly Button upgrade, hireButton;
    /// <summary>
    /// The worker shown, or null while the row offers a hire or is hidden.
    /// </summary>
    private IACUniteProduction? zp;

    /// <param name="changed">Called after an upgrade.</param>
    public ItemMine(Action hired, Action changed) : base(Frames.CreamRow, "worker")
    {
        Fill = Fill.Sliced;
        Size = new(Theme.ContentWidth, height);
        upgrade = new("", ButtonColor.Gold, AcheteUpgrade, buttonWidth, Theme.BigButtonHeight, repeats: true) { Name = "upgrade" };
        hireButton = new("", ButtonColor.Blue, hired, buttonWidth, Theme.BigButtonHeight) { Name = "hire" };
        // Scale zero keeps both effects out of sight until the first upgrade.
        impact.Scale = Lueur.Scale = default;
        this.With(impact, banana, nomNiv, production, bar.With(Lueur, NextPalier));
        foreach (var button in (Button[])[upgrade, hireButton]) Add(button.CenteredOn(Align.Right, -20 - buttonWidth / 2, 2));

        void AcheteUpgrade()
        {
            zp?.Upgrade(DoEffetUpgrade);
            changed();
        }
    }

    public void Init(IACUniteProduction worker)
    {
        // Each load of the island brings new records of the same workers.
        if (zp?.Zone.Taille != worker.Zone.Taille) SetPace(VisualRandom.Between(0.605f, 0.695f) + worker.NbPaliers * pacePerTier);
        // Replaced only after the comparison above, which needs the old worker, and before
        // ApplyLook, which reads the new one. The pace therefore keeps its random part while the
        // row stays in the same farm, and is drawn again after an offer to hire.
        zp = worker;
        ApplyLook();
        nomNiv.Text = Texts.ShortLevelX.With("niv", worker.NivActu);
        production.Text = Chillies.PerMinute(worker.ProductionActuelle);
        bar.Fraction = worker.Progress;

        // A next multiplier of 0 means that no milestone is left: both texts are emptied, while
        // the gauge still shows Progress.
        var hasTier = worker.NextMultiplicatorValue > 0;
        bar.Caption.Text = hasTier ? $"{TextPresets.Number(worker.NivActu)}/{TextPresets.Number(worker.NextMultiplicatorLvl)}" : "";
        NextPalier.Text = hasTier ? $"X{TextPresets.Number(worker.NextMultiplicatorValue)}" : "";
        // A worker that can be upgraded but not paid for keeps its price on a button that is not
        // available.
        upgrade.IsAvailable = worker.Upgradable && ModelIleAuxChampis.CanUpgrade(worker.CoutUpgrade);
        if (worker.Upgradable) upgrade.ShowPrice(Texts.Upgrade, worker.CoutUpgrade);
        else upgrade.Text = Texts.Max;
    }

    /// <param name="place">Null hides it.</param>
    public void InitAchat(IleUniteProduction? place)
    {
        // Cleared even when the row is to be hidden, so that a later Init sees a change of farm
        // and sets the pace again.
        zp = null;
        Active = place is not null;
        if (place is null) return;

        ApplyLook();
        SetPace(idlePace);
        nomNiv.Text = Texts.BuyWorker;
        production.Text = Chillies.PerMinute(place.production_initiale);
        hireButton.ShowPrice(Texts.Hire, place.cout_deblocage, place.baguette_deblocage);
        // Hiring needs both currencies, wands and chillies.
        hireButton.IsAvailable = ModelJoueur.magic_point >= place.baguette_deblocage && ModelIleAuxChampis.CanUpgrade(place.cout_deblocage);
    }

    private void ApplyLook()
    {
        var hired = zp is not null;
        // Undoes the hiding done by InitAchat when a reused row is needed again.
        Active = true;
        Source = hired ? Frames.CreamRow : "frames/well-cream";
        banana.Look.Grey = hired ? 0 : 1;
        bar.Active = upgrade.Active = hired;
        hireButton.Active = !hired;
        // An offer has no gauge, so its two texts move down to fill the height.
        nomNiv.Y = hired ? 54 : 26;
        production.Y = hired ? 6 : -24;
    }

    private void SetPace(float pace) => banana.Get<Animator>()!.Speed = pace;

    /// <summary>The faster a held button repeats, the larger and quicker it is.</summary>
    private void DoEffetUpgrade()
    {
        // Comes from the shared state of the held button, and drives both the width of the glow
        // and the speed of the impact.
        var momentum = BoutonSpriteTunedLong.curAmpli;
        // Needs a hired worker: zp must still be set when Upgrade calls this.
        var fraction = zp!.Progress;
        // With momentum 0 the glow is 0.35 wide, with 1 it is 1.6. Brightness runs from 0.25 for
        // an empty gauge to 0.75 for a full one.
        var width = momentum * 1.25f + 0.35f;
        var brightness = fraction * 0.5f + 0.25f;

        // A held button calls this again before the last glow has ended. Without the stop, old and
        // new tweens would write the same values; the new ones start from the present scale and
        // alpha, so nothing jumps.
        Lueur.KillTweens();
        // Puts the glow at the end of the filled part: half full gives x = 150 of 300.
        Lueur.X = fraction * gaugeWidth;
        Stretch(Lueur.Scale.X, width, 0.12f).After(0.1f).Then(() => Stretch(width, 0, 0.1f));
        LightUp(Lueur.Look.Alpha, brightness, 0.1f).Then(() => LightUp(brightness, 0, 0.2f).After(0.1f));

        impact.KillTweens();
        // Lasts 0.3 seconds with momentum 0 and 0.15 with momentum 1.
        Tween.Number(0, 1, 0.45f / (momentum * 1.5f + 1.5f), Strike, Ease.OutQuad, impact);
        // A new milestone quickens the worker at once: each one adds 0.15, so two add 0.3 to the
        // random base.
        SetPace(VisualRandom.Between(0.625f, 0.675f) + zp.NbPaliers * pacePerTier);

        Motion Stretch(float from, float to, float duration) => Tween.Number(from, to, duration, x => Lueur.Scale = new(x, 1), owner: Lueur);

        Motion LightUp(float from, float to, float duration) => Tween.Number(from, to, duration, alpha => Lueur.Look.Alpha = alpha, owner: Lueur);

        void Strike(float progress)
        {
            impact.Scale = new(0.5f + 0.5f * progress);
            // Squaring keeps the impact bright early on: halfway, alpha is still 0.75, and it
            // reaches 0 at full size.
            impact.Look.Alpha = 1 - progress * progress;
        }
    }
}
