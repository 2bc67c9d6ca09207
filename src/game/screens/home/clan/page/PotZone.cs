/*
 * Draws up to two wells, one under the other: the weekend pot with its gauge and countdown, and
 * the pot that the player can collect. The constructor builds both once; MajPotClub then reads
 * ModelInfoClub, switches each well on or off and sets the zone's height, which is 0 until the
 * first such call. HomeClanSprite makes that call in MajDatasClan just before it lays out the
 * page, so the height is up to date by then.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>The clan's pot on the wood: how it fills at the weekend, and the one that waits to be collected.</summary>
public sealed class PotZone : Element
{
    public const string Pot = "pots/09";

    /// <summary>
    /// step is one well and the gap of 20 below it. left clears the pot's picture, which is 128
    /// wide around x = 80 and so ends at 144.
    /// </summary>
    private const float wellHeight = 140, step = wellHeight + 20, left = 160, right = 28;

    /// <summary>How much of its gauge an empty level still shows.</summary>
    private const float gaugeMin = 0.05f;

    private readonly Image ParentWeekEnd = CreateWell(), ParentZoneBoutonClub = CreateWell();
    private readonly Label NombreDeCoffresActuels = TextPresets.White().OnOneLine(340).AlignedLeft();
    private readonly Label TimerTempRestantPot = TextPresets.Gold(size: Theme.CaptionText).OnOneLine(480).AlignedRight();
    private readonly Label NbCoffresDansCePot = TextPresets.Gold().OnOneLine(400).AlignedLeft();
    private readonly Gauge gauge = new(Theme.PageWidth - left - right - Theme.Gap, Gauge.Gold, Icons.Star);

    public PotZone(Action collect) : base("pot")
    {
        var collectButton = new Button(Texts.SeasonCollect, ButtonColor.Gold, collect, 340);
        collectButton.Click.vibre = true;
        ParentWeekEnd.Name = "weekend-pot";
        ParentWeekEnd.WhenClicked(GestionFicheResumePotsClub.AfficherFicheResumePotClub).With(
            NombreDeCoffresActuels.At(Align.Left, left, 32),
            TimerTempRestantPot.At(Align.Right, -right, 32),
            gauge.At(Align.Right, -right, -28));
        ParentZoneBoutonClub.With(
            TextPresets.White(Texts.ClanChest, Theme.NameText).OnOneLine(440).AlignedLeft().At(Align.Left, left, 24),
            NbCoffresDansCePot.At(Align.Left, left, -24),
            collectButton.CenteredOn(Align.Right, -right - collectButton.Width / 2));
        this.OfSize(Theme.PageWidth, 0).With(ParentWeekEnd, ParentZoneBoutonClub);
    }

    /// <summary>Shows the clan's pot, and takes the height that this needs.</summary>
    public void MajPotClub(bool weekEnd)
    {
        var me = ModelInfoClub.GetMoi();
        ParentWeekEnd.Active = weekEnd;
        // Also hidden while GetMoi gives no member, or the member has no list of pots.
        ParentZoneBoutonClub.Active = me?.pot_club is { Count: > 0 };
        // Alone, this well sits at -70 and the zone is 160 high; under the weekend pot it drops
        // one step to -230, and the zone is 320 high.
        ParentZoneBoutonClub.Y = -wellHeight / 2 - (weekEnd ? step : 0);
        Height = (weekEnd ? step : 0) + (ParentZoneBoutonClub.Active ? step : 0);
        NbCoffresDansCePot.Text = FormatLevel(me?.GetPotARecolter() ?? 0);
        if (!weekEnd) return;

        var (stars, goal) = (ModelInfoClub.clubs_pot_current, ModelInfoClub.clubs_pot_target);
        NombreDeCoffresActuels.Text = $"{Texts.ClanChest} {TextPresets.Colorize(FormatLevel(ModelInfoClub.clubs_pot_level), Palette.Accent)}";
        TimerTempRestantPot.CountDown(ModelInfoClub.clubs_pot_fin, static remaining => $"{Texts.ChestIsFilling} {Countdown.Duration(remaining)}");
        gauge.Caption.Text = $"{TextPresets.Number(stars)}/{TextPresets.Number(goal)}";
        // The 0.01 on both sides keeps a goal of 0 from dividing by zero. With 50 stars of 100 the
        // share is about 0.5, so the gauge fills to 0.05 + 0.95 * 0.5, about 0.525.
        gauge.FillTo(float.Lerp(gaugeMin, 1, (stars + 0.01f) / (goal + 0.01f)), 0.25f);
    }

    /// <summary>"4/10".</summary>
    internal static string FormatLevel(int level) => $"{TextPresets.Number(level)}/{TextPresets.Number(ModelInfoClub.clubs_pot_max_level)}";

    /// <summary>
    /// Static because the field initialisers call it. Both wells start at the same place;
    /// MajPotClub moves only the second.
    /// </summary>
    private static Image CreateWell() => Frames.Well(Theme.PageWidth, wellHeight).CenteredOn(Align.Top, 0, -wellHeight / 2)
        .With(Icons.Create(Pot, 128).CenteredOn(Align.Left, 80, 2));
}
