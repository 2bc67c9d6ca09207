/*
 * Chooses and animates a single icon for the effects on a fighter. UpdateTimerIcone gives an
 * effect its display time, and Avancer runs the times down and chooses again every 0.1 second. An
 * icon needs both time left and an effect that still holds on the fighter.
 */
using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Looks;

/// <summary>The one icon over a fighter's head: that of the first effect that holds, for a while after it began.</summary>
public sealed class GestionIconesEtats : Sprite
{
    private const float intervalle = 0.1f, taille = 0.42f;

    /// <summary>Seconds that outlast any effect.</summary>
    private const float toujours = 100;

    /// <summary>
    /// Earlier rows win. A freeze of 5 seconds shows its icon for 3, then leaves the place to the
    /// next row that qualifies.
    /// </summary>
    private static readonly (Statut Statut, string Image, float Duree, Func<Abs_IA, bool> Tient)[] icones =
    [
        (Statut.Gel, "effets/etat-gele", 3, static ia => ia.Frozen),
        (Statut.Invincible, "effets/etat-invincible", 2, static ia => ia.IsInvincible),
        (Statut.Rage, "effets/etat-enrage", toujours, static ia => ia.Raging),
        (Statut.SuperHeros, "effets/etat-super", toujours, static ia => ia.SuperHeroed),
        (Statut.Etourdi, "effets/etat-etourdi", toujours, static ia => ia.IsParalyzed),
        (Statut.Ralenti, "effets/etat-ralenti", toujours, static ia => ia.Rall),
        (Statut.Poison, "effets/etat-malade", 3, static ia => ia.Poisonned),
    ];

    /// <summary>
    /// Seconds left to show, row for row with icones; they run on below zero, which counts as
    /// spent.
    /// </summary>
    private readonly float[] restes = new float[icones.Length];
    private int montree = -1;
    private float avantLeChoix;
    private float age;

    public GestionIconesEtats() : base(icones[0].Image, "icone") => Alpha = 0;

    /// <summary>The effect whose icon is seen.</summary>
    public Statut? Montree => montree < 0 ? null : icones[montree].Statut;

    /// <summary>An effect begins, or begins again.</summary>
    public void UpdateTimerIcone(Statut statut)
    {
        // A status without a row here changes nothing.
        for (var i = 0; i < icones.Length; i++)
            if (icones[i].Statut == statut) restes[i] = icones[i].Duree;
    }

    public void Oublier()
    {
        Array.Clear(restes);
        // Makes the next Avancer choose at once.
        avantLeChoix = 0;
        EnableDisableIcones(-1);
    }

    public void Avancer(Abs_IA ia)
    {
        for (var i = 0; i < restes.Length; i++) restes[i] -= Time.Delta;
        avantLeChoix -= Time.Delta;
        if (avantLeChoix <= 0)
        {
            avantLeChoix = intervalle;
            EnableDisableIcones(GestionDesIcones(ia));
        }

        if (montree < 0) return;

        age += Time.Delta;
        // The icon pops in at nearly 0.63, is about 0.5 after a tenth of a second, and settles at
        // 0.42.
        var sursaut = taille * (1 + 0.5f * MathF.Exp(-10 * age));
        // The hero's mask looks where the hero walks.
        Scale = new(Montree == Statut.SuperHeros ? sursaut * ia.Sens : sursaut, sursaut);
    }

    private int GestionDesIcones(Abs_IA ia)
    {
        if (ia.isCrapauted || ia.isBeingAspired || !ia.Initialized) return -1;

        for (var i = 0; i < icones.Length; i++)
            if (restes[i] > 0 && icones[i].Tient(ia)) return i;

        return -1;
    }

    private void EnableDisableIcones(int id)
    {
        // Keeping the same icon leaves its age alone, so the pop plays only when the choice
        // changes.
        if (id == montree) return;

        montree = id;
        age = 0;
        Alpha = id < 0 ? 0 : 1;
        if (id >= 0) Source = icones[id].Image;
    }
}
