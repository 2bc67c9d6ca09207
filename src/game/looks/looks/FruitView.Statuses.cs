/*
 * Keeps which statuses are on and turns them into visuals, a body tint and an icon. Show records
 * each change in the active array, and the tint, the toad's hiding of other visuals and IsToad are
 * all worked out from that array. AdvanceStatuses refreshes gauge and icon on late updates, and
 * ForgetStatuses clears everything for a new life.
 */
using Pellomar.Game.Fight;
using SkiaSharp;

namespace Pellomar.Game.Looks;

// What shows on a fighter that is under an effect: something around it, a colour, and one icon over its head.
public partial class FruitView
{
    private static readonly int statusCount = Enum.GetValues<Status>().Length;

    private readonly GestionIconesEtats MesIcones = new();
    private readonly GestionCrapaud toadGauge = new() { Y = -0.2f };
    /// <summary>
    /// Indexed by the number of the status, so the enum's values must run from 0 without gaps.
    /// </summary>
    private readonly bool[] active = new bool[statusCount];
    private readonly SceneObject?[] statusVisuals = new SceneObject?[statusCount];

    private bool IsToad => active[(int)Status.Toad];

    public void Show(Status status, bool isActive)
    {
        var i = (int)status;
        // Comes before the early return, so that a status renewed while still on restarts its
        // icon's time.
        if (isActive) MesIcones.UpdateTimerIcone(status);
        if (active[i] == isActive) return;

        active[i] = isActive;
        if (isActive && statusVisuals[i] is null && StatusVisuals.Create(status, Body.Height) is { } statusVisual)
            figure.Add(statusVisuals[i] = statusVisual);
        // A status that begins on a toad is recorded but stays hidden until the toad ends.
        if (statusVisuals[i] is { } visual) visual.Active = isActive && (status == Status.Toad || !IsToad);
        if (status == Status.Toad) BecomeToad(isActive);
        Body.Look.Tint = StatusTint();
    }

    /// <summary>
    /// Resets directly instead of through Show, which would play the toad's puff.
    /// </summary>
    private void ForgetStatuses()
    {
        Array.Clear(active);
        foreach (var statusVisual in statusVisuals)
            if (statusVisual is not null) statusVisual.Active = false;
        Body.Look.Tint = SKColors.White;
        Body.Active = true;
        MesIcones.Forget();
    }

    private void BecomeToad(bool toad)
    {
        PopUnPoufSurMoi(1.2f);
        Body.Active = !toad;
        // The toad's own visual is left out, as Show has just set it.
        for (var i = 0; i < statusCount; i++)
            if (i != (int)Status.Toad && statusVisuals[i] is { } statusVisual) statusVisual.Active = active[i] && !toad;
    }

    /// <summary>
    /// With several statuses on, the first match in the order of Tints wins.
    /// </summary>
    private SKColor StatusTint()
    {
        foreach (var (status, color) in StatusVisuals.Tints)
            if (active[(int)status]) return color;

        return SKColors.White;
    }

    private void AdvanceStatuses()
    {
        // Hypnosis is read from the fighter here, and the check on active keeps Show from running
        // again.
        if (Fighter.SoyunHypnotizado && !active[(int)Status.Hypnotized]) Show(Status.Hypnotized, true);
        toadGauge.Follow(Fighter);
        // Reads the bar's alpha, so AdvanceLife must run first.
        MesIcones.Y = bar.Alpha > 0 ? 0.5f : 0.42f;
        MesIcones.Advance(Fighter);
    }
}
