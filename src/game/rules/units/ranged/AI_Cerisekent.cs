/*
 * Turns a hit into a transformation instead of a loss of life. HitEvent starts it through
 * LancePouvoirHit, and isTransforming then holds back walking, aiming and striking. Monte lifts
 * the unit and notes the peak; RemplacerParSuperCerise must come after it, since it shows the
 * smoke at that peak before it summons the successor and replaces the unit.
 */
using Pellomar.Game.Fight;
using static Pellomar.Game.Params.ParamPouvoir;

namespace Pellomar.Game.Units;

/// <summary>Nothing hurts it: the first who tries meets the super cherry.</summary>
public sealed class AI_Cerisekent : Fruit_Distance_Degats
{
    private const float riseDuration = 0.3f, flightHeight = 2.85f;
    private bool isTransforming;

    /// <summary>Where its rise ends, in the world; null before it.</summary>
    private Vector2? peak;

    public AI_Cerisekent() => CantBeMoved = true;

    protected override bool IsAnimationLocked => isTransforming;

    protected override void Initafter()
    {
        isTransforming = false;
        peak = null;
    }

    public override void HitEvent(int vieApres, int idPouvoir, int lvlPouvoir, int idproj, int IDFrom)
    {
        // The superhero power takes its own path. Otherwise a power or a drop in life starts the
        // change, while a plain event with idPouvoir -1 and no loss, such as a heal, does nothing.
        if (IsGone) return;

        if (idPouvoir == (int)TypePouvoir.superhero) HitEventPouvoir(idPouvoir, lvlPouvoir, idproj);
        else if (idPouvoir != -1 || vieApres < viesync) LancePouvoirHit();
    }

    protected override bool LancePouvoirHit()
    {
        if (isTransforming) return true;

        isTransforming = true;
        ResetAim();
        _anim?.Restart(AnimationStates.Transformation);
        return true;
    }

    protected override void Attack()
    {
        // Keeps the strike timer a whole interval below zero, so no strike falls due during the
        // change.
        if (isTransforming) _timer = -monFruit.attaque_fequence;
        else base.Attack();
    }

    protected override void Walk()
    {
        if (!isTransforming) base.Walk();
    }

    protected override void UpdatesEtatsAttaques()
    {
        if (!isTransforming) base.UpdatesEtatsAttaques();
    }

    public void Monte()
    {
        if (IsGone || IsReplaced) return;

        // Only the height still missing is added: at 0.35 it rises by 2.5 to reach 2.85.
        peak = Owner.WorldPosition + new Vector2(0, flightHeight - DistanceParcourueY);
        View?.TakeOff();
        ResetAim();
        this.Animate(static unit => unit._distanceParcourue.Y, static (unit, y) => unit.RiseTo(y), flightHeight, riseDuration);
        Owner.ScaleTo(scaleInitial * 0.9f, riseDuration);
    }

    private void RiseTo(float y)
    {
        _distanceParcourue.Y = y;
        if (!IsGone) _setPosition();
    }

    public void RemplacerParSuperCerise()
    {
        // A referee's word that it is gone may come a frame before this moment: the smoke is seen all the same.
        if (peak is { } place && !cantbeswappedanymore) ControllerCombat.PopunPouf(place - new Vector2(0, 0.5f), 1.5f);
        if (IsGone || IsReplaced) return;

        // Summon takes x in hundredths: a PlaceOnLane of 4 becomes 420.
        Summon(FruitNom.Superceriseinvo, x: (int)((PlaceOnLane + 0.2f) * 100), y: -5);
        Replace();
    }
}
