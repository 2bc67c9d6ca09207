/*
 * Move flies the plane to the drop point and asks the match for the bomb; DoLanceProjectile then
 * takes one from the pool and launches it.
 */
using Pellomar.Game.Audio;

namespace Pellomar.Game.Fight;

/// <summary>Drops one bomb.</summary>
public sealed class Bombardier : Abs_Invocations
{
    private bool Shot;

    /// <summary>The bomb is sent to a point deep under the ground, a little beyond the target.</summary>
    private float PosLargage => TargetProgress + (Floor == Floor.up ? 1 : 0.7f);

    protected override void Init()
    {
        base.Init();
        SoundManager.CallSound(_IDSon.MoteurBombardier, 0.5f);
    }

    protected override void Move()
    {
        base.Move();
        // With TargetProgress 2 on Floor.up, PosLargage is 3 and the bomb is asked for from 1.5
        // on.
        if (Shot || Progress < PosLargage - 1.5f) return;

        Shot = true;
        LanceProjectile(null);
    }

    public override void DoLanceProjectile(Abs_IA? cible, int id, Floor floor)
    {
        // Set here too: if the order comes before the plane reaches its point, Move asks for no
        // second bomb.
        Shot = true;
        var bomb = GestionnairePoolingProjectile.Pool_Proj_Bomb.Get<ProjectileBombardier>();
        bomb._posDest = new(Facing * PosLargage, -3.65f);
        bomb._player = side ? 0 : 1;
        bomb.id = id;
        bomb.floor = floor;
        bomb.puissance = Puissance;
        bomb.Launch(Owner.WorldPosition, heading: side ? 0 : 180, size: 1);
    }
}
