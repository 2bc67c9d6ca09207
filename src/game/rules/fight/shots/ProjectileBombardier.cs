using Pellomar.Game.Audio;
using Pellomar.Game.Util;

namespace Pellomar.Game.Fight;

/// <summary>The bomber's bomb. It goes off on the ground, or among the flyers when it touches one of them first.</summary>
public sealed class ProjectileBombardier : Projectile_Degats_Simple
{
    /// <summary>How far a blast of scale 1 reaches to each side, in hundredths of a lane unit.</summary>
    private const float blastReach = 75;

    private float? hitHeight;

    /// <summary>Where it is sent, on its floor: below the ground, so that it still falls fast when it gets there.</summary>
    public Vector2 _posDest { get; set; }

    /// <summary>The damage of its blast; the touch itself does none.</summary>
    public int puissance { get; set; }
    public float SizeZoneDegats { get; init; } = 200;

    protected override void Initialisation()
    {
        hitHeight = null;
        Owner.RotateTo(Owner.Rotation - Direction * 90, 0.85f, Ease.OutQuad);
        Owner.MoveTo(_posDest, 1.7f, Ease.OutQuad).Then(Impact);
    }

    protected override void Deplacement()
    {
        if (Owner.Y <= 0) Impact();
    }

    protected override void _doHit(Abs_IA ia)
    {
        hitHeight = ia.Owner.WorldPosition.Y;
        base._doHit(ia);
    }

    protected override void Burst()
    {
        SoundManager.CallSound(_IDSon.ExplosionCactus);
        CameraShake.DoShakeCamera(0.3f, 0.045f);
        var place = Owner.WorldPosition with { Y = hitHeight ?? Owner.WorldPosition.Y };
        ZoneDeDegat.Explode(
            owner, floor, place, SizeZoneDegats / 130 * blastReach, puissance, from: -1, ControllerCombat.PourcentTour_Bombardier);
    }
}
