/*
 * Plays the spells as timed routines that share three gestures: CastSpell swings the wand,
 * LanceProjectile sends the spark and CallPouf shows the hit. EffetSpawnPot and
 * LanceAnimAccelerationPot follow an accepted action, while CallPoufLatterGems sends its own
 * request in the middle of the show. The routines raise flags that hold back the bench's look, and
 * must lower them again for it to follow the models.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Battle;

// The wizard's spells: he swings his wand, a spark flies into the pot, and it puffs.
public sealed partial class HomeCombatPot
{
    /// <summary>
    /// TempsProj is both the flight time of the spark and the wait after its launch, which keeps
    /// the puff on the landing.
    /// </summary>
    private const float TempsProj = 0.175f, castTime = 0.3f;
    private static readonly Vector2 wandTip = new(-250, 50);

    private readonly Particles fxsPouf = RewardParticles.Create(RewardParticles.Burst(Palette.Sun, 14) with { Speed = (4, 9) });
    private readonly Particles fxsPoufGems =
        RewardParticles.Create(RewardParticles.Leaves with { Picture = Icons.Gem, Scale = (0.25f, 0.45f), Speed = (5, 10) });

    private IEnumerator<Wait> EffetSpawnPot()
    {
        CantChangerPot = true;
        CastSpell(_IDSon.Pouf1);
        yield return Wait.For(castTime);

        LanceProjectile(gros: false);
        yield return Wait.For(TempsProj);

        // Must come before the next call: without force, AfficherPotFX returns early while this
        // flag is set.
        CantChangerPot = false;
        AfficherPotFX(force: false);
        fondPot.Emerge();
        CallPouf(potscale: false, gems: false);
    }

    private IEnumerator<Wait> LanceAnimAccelerationPot()
    {
        CastSpell(_IDSon.Pouf1);
        Run(timer.EffectTimer(ModelPots.GetTempsRestantOuvertureAvantUpgrade(), ModelPots.GetTempsRestantOuverture()));
        yield return Wait.For(castTime);

        // With a pot that is already gone there is no spark, but the wait and the puff still
        // follow.
        if (ModelPots.GetEtatPot() != EtatPot.COMMANDABLE) LanceProjectile(gros: false);
        yield return Wait.For(TempsProj);

        CallPouf(potscale: true, gems: false);
    }

    private IEnumerator<Wait> CallPoufLatterGems()
    {
        CantClickFor(2.5f);
        CantMajFond = CantForOuvrePot = true;
        ScreenLoader.ShowOverlayTransparent();
        yield return Wait.For(0.45f);

        CastSpell(_IDSon.Pouf2);
        // Sent at 0.45 s, while CanOuvrePot turns true at about 2.13 s. An opening answered sooner
        // waits for the flag; a later one starts at once.
        ActionsPots.ActionPot(CallRetourClick, UseGems: true);
        yield return Wait.For(0.35f);

        LanceProjectile(gros: true);
        yield return Wait.For(TempsProj);

        CallPouf(potscale: true, gems: true);
        yield return Wait.For(0.5f);

        // The state is passed in, not read, so the pot looks ready whatever the models hold by
        // now.
        ApplyLook(EtatPot.OUVRABLE);
        yield return Wait.For(0.65f);

        CanOuvrePot = true;
        yield return Wait.For(2.5f);

        // The look just applied has locked itself, so MajPot would return without this.
        CantMajFond = false;
        MajPot();
    }

    private void CastSpell(_IDSon sound)
    {
        Abricot.Strike();
        pulse.DoScale();
        SoundManager.CallSound(sound);
    }

    private void LanceProjectile(bool gros)
    {
        var projectile = new Element("spell")
        {
            Frames.Halo(gros ? 260 : 170, gros ? Palette.Turquoise : Palette.Sun),
            Icons.Create(gros ? Icons.Gem : Icons.Star, gros ? 110 : 72),
        };
        projectile.Position = wandTip;
        projectile.Rotation = 10;
        // The spark shares its parent with fondPot, so wandTip and the pot's position are in the
        // same coordinates.
        parentGlobal.Add(projectile);
        projectile.RotateTo(-60, TempsProj);
        projectile.JumpTo(fondPot.Position, (gros ? 0.75f : 0.45f) * Theme.WorldUnit, TempsProj).Then(projectile.Destroy);
    }

    private void CallPouf(bool potscale, bool gems)
    {
        fondPot.Puff();
        SoundManager.CallSound(gems ? _IDSon.PoufGem : _IDSon.Accel);
        if (potscale) fondPot.Bounce();
        (gems ? fxsPoufGems : fxsPouf).Play();
    }
}
