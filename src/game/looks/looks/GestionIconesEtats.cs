/*
 * Chooses and animates one status icon for a fighter. UpdateTimerIcone gives an effect its time,
 * and Advance counts the times down, chooses again every tenth of a second and lets a new icon
 * bounce. An effect qualifies only while it has time left and the unit still reports it.
 */
using Pellomar.Game.Fight;

namespace Pellomar.Game.Looks;

/// <summary>The one icon over a fighter's head: that of the first effect that holds, for a while after it began.</summary>
public sealed class GestionIconesEtats : Sprite
{
    private const float intervalle = 0.1f, size = 0.42f;

    /// <summary>Seconds that outlast any effect.</summary>
    private const float forever = 100;

    /// <summary>
    /// The order is the priority. If invincibility and poison begin together and both last, the
    /// first shows for 2 seconds and poison for the remaining one.
    /// </summary>
    private static readonly (Status Status, string Image, float Duration, Func<Abs_IA, bool> Holds)[] icons =
    [
        (Status.Frozen, "effects/status-frozen", 3, static unit => unit.Frozen),
        (Status.Invincible, "effects/status-invincible", 2, static unit => unit.IsInvincible),
        (Status.Rage, "effects/status-rage", forever, static unit => unit.Raging),
        (Status.SuperHero, "effects/status-super", forever, static unit => unit.SuperHeroed),
        (Status.Stunned, "effects/status-stunned", forever, static unit => unit.IsParalyzed),
        (Status.Slowed, "effects/status-slowed", forever, static unit => unit.Rall),
        (Status.Poison, "effects/status-poison", 3, static unit => unit.Poisonned),
    ];

    /// <summary>
    /// Runs parallel to icons, index for index.
    /// </summary>
    private readonly float[] remainingTimes = new float[icons.Length];
    /// <summary>
    /// Index into icons, or -1 when none is seen.
    /// </summary>
    private int shown = -1;
    private float untilChoice;
    private float age;

    public GestionIconesEtats() : base(icons[0].Image, "icon") => Alpha = 0;

    /// <summary>The effect whose icon is seen.</summary>
    public Status? Shown => shown < 0 ? null : icons[shown].Status;

    /// <summary>An effect begins, or begins again.</summary>
    public void UpdateTimerIcone(Status statut)
    {
        // A status without an entry in the table changes nothing.
        for (var i = 0; i < icons.Length; i++)
            if (icons[i].Status == statut) remainingTimes[i] = icons[i].Duration;
    }

    public void Forget()
    {
        Array.Clear(remainingTimes);
        // Makes the next Advance choose at once instead of waiting out the interval.
        untilChoice = 0;
        EnableDisableIcones(-1);
    }

    public void Advance(Abs_IA unit)
    {
        for (var i = 0; i < remainingTimes.Length; i++) remainingTimes[i] -= Time.Delta;
        untilChoice -= Time.Delta;
        if (untilChoice <= 0)
        {
            untilChoice = intervalle;
            EnableDisableIcones(GestionDesIcones(unit));
        }

        if (shown < 0) return;

        age += Time.Delta;
        // Starts near 0.63, is about 0.5 after a tenth of a second, and settles at 0.42.
        var bounce = size * (1 + 0.5f * MathF.Exp(-10 * age));
        // The hero's mask looks where the hero walks.
        Scale = new(Shown == Status.SuperHero ? bounce * unit.Direction : bounce, bounce);
    }

    private int GestionDesIcones(Abs_IA ia)
    {
        // Toads, units being drawn in and units not yet initialized show no icon, though their
        // times keep running.
        if (ia.isCrapauted || ia.isBeingAspired || !ia.Initialized) return -1;

        for (var i = 0; i < icons.Length; i++)
            if (remainingTimes[i] > 0 && icons[i].Holds(ia)) return i;

        return -1;
    }

    private void EnableDisableIcones(int id)
    {
        // An unchanged choice must stop here, or age would restart and the icon would bounce at
        // every choice.
        if (id == shown) return;

        shown = id;
        age = 0;
        Alpha = id < 0 ? 0 : 1;
        if (id >= 0) Source = icons[id].Image;
    }
}
