using Pellomar.Game.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>What hurries or holds a gauge: the mushroom's boost, frost, the last minute.</summary>
public sealed class GaugeSigns : Component
{
    public required NectarGauge Gauge { get; init; }
    public required Element Boost { get; init; }
    public required Element Frost { get; init; }
    public required Element X2 { get; init; }

    /// <param name="lastMinute">False for the partners, who show only what is their own.</param>
    public static Row Create(NectarGauge gauge, float size, bool lastMinute = true)
    {
        var signs = new GaugeSigns
        {
            Gauge = gauge,
            Boost = new Image("ui/nectar-boost", "boost") { Size = new(size), Active = false },
            Frost = new Image("effects/status-frozen", "frost") { Size = new(size), Active = false },
            X2 = new Label("×2", size * 0.8f, "x2") { Style = TextStyle.Title with { Color = Palette.LightGold }, Active = false },
        };
        var row = new Row(2, "signs") { signs.Boost, signs.Frost, signs };
        if (lastMinute) row.Add(signs.X2);
        row.IgnoresPointer = true;
        return row;
    }

    protected override void OnUpdate()
    {
        Boost.Active = Gauge.NectarBoost;
        Frost.Active = Gauge.Frozen;
        X2.Active = PartieController.TimeSoonOver;
    }
}
