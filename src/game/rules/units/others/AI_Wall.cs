using Pellomar.Game.Fight;

namespace Pellomar.Game.Units;

/// <summary>Stands in the way until it is broken down. Neither rage nor poison mean anything to it.</summary>
public sealed class AI_Wall : Abs_IA
{
    public AI_Wall()
    {
        CantBeMoved = true;
        CantBeTargettedByHypnose = true;
    }

    protected override void BehaviourFruit() => GestionEtats();

    protected override void GestionRage() { }

    protected override void GestionPoison() { }

    // No play brought it: the match has no number for it, and cannot tell it to fall.
    public override void Die() => DieNoSynchro();

    /// <summary>The other side gets what is left of it, in the same place.</summary>
    protected override void ChangeMoiDeBord()
    {
        ControllerCombat.InstanciationWall(
            _isRight, 0.1f, fromspell: false, GetLvl, viesync, GetDistanceXInverse, DistanceParcourueY, FloorFruit);
        Replace();
    }
}
