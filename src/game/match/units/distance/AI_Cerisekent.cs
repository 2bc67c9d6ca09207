/*
 * A shooter that answers its first harmful hit by changing into another fighter. HitEvent leads to
 * LancePouvoirHit, which sets transforme and starts the gesture; from then on walking, aiming and
 * shooting are held back. Monte lifts it and notes the summit, and RemplacerParSuperCerise, which
 * needs that summit for its smoke, brings the successor and removes this one.
 */
using Pellomar.Game.Match.Fight;
using static Pellomar.Game.Params.ParamPouvoir;

namespace Pellomar.Game.Match.Units;

/// <summary>Nothing hurts it: the first who tries meets the super cherry.</summary>
public sealed class AI_Cerisekent : Fruit_Distance_Degats
{
    private const float dureeMontee = 0.3f, hauteurDeVol = 2.85f;
    private bool transforme;

    /// <summary>Where its rise ends, in the world; null before it.</summary>
    private Vector2? sommet;

    public AI_Cerisekent() => CantBeMoved = true;

    protected override bool TientSonGeste => transforme;

    protected override void Initafter()
    {
        transforme = false;
        sommet = null;
    }

    public override void HitEvent(int vieApres, int idPouvoir, int lvlPouvoir, int idproj, int IDFrom)
    {
        if (EstParti) return;

        // A hit counts if it carries a power (-1 is none) or would leave less life than viesync.
        // The life itself is not lowered here.
        if (idPouvoir == (int)TypePouvoir.superhero) HitEventPouvoir(idPouvoir, lvlPouvoir, idproj);
        else if (idPouvoir != -1 || vieApres < viesync) LancePouvoirHit();
    }

    protected override bool LancePouvoirHit()
    {
        // Further hits are answered too, but must not restart the gesture.
        if (transforme) return true;

        transforme = true;
        Redresser();
        _anim?.Restart(Gestes.Transformation);
        return true;
    }

    protected override void Attack()
    {
        // Sets the timer a whole interval below zero, so that no shot falls due during the change.
        if (transforme) _timer = -monFruit.attaque_fequence;
        else base.Attack();
    }

    protected override void Walk()
    {
        if (!transforme) base.Walk();
    }

    protected override void UpdatesEtatsAttaques()
    {
        if (!transforme) base.UpdatesEtatsAttaques();
    }

    public void Monte()
    {
        if (EstParti || EstRemplace) return;

        // Only the rest of the climb is added: at height 1 the summit lies 1.85 above.
        sommet = Owner.WorldPosition + new Vector2(0, hauteurDeVol - DistanceParcourueY);
        Vue?.Decoller();
        Redresser();
        this.Animate(static ia => ia._distanceParcourue.Y, static (ia, y) => ia.Elever(y), hauteurDeVol, dureeMontee);
        Owner.ScaleTo(scaleInitial * 0.9f, dureeMontee);
    }

    private void Elever(float y)
    {
        _distanceParcourue.Y = y;
        if (!EstParti) _setPosition();
    }

    public void RemplacerParSuperCerise()
    {
        // A referee's word that it is gone may come a frame before this moment: the smoke is seen all the same.
        if (sommet is { } place && !cantbeswappedanymore) ControllerCombat.PopunPouf(place - new Vector2(0, 0.5f), 1.5f);
        if (EstParti || EstRemplace) return;

        // Lane places go over in hundredths: from place 3, x is 320.
        Amener(FruitNom.Superceriseinvo, x: (int)((PlaceSurLaVoie + 0.2f) * 100), y: -5);
        Remplacer();
    }
}
