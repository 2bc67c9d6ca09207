using Pellomar.Game.Session;

namespace Pellomar.Game.Fight;

// Where it does not walk by itself: it is pushed back, backs off, or is taken away.
public abstract partial class Abs_IA
{
    /// <summary>A vortex or a saucer is sucking the fighter up: it has left its lane, and cannot strike.</summary>
    public bool isBeingAspired { get; private set; }
    private bool isCarriedOff;
    protected bool cantbeswappedanymore;

    private Motion? slide;

    /// <summary>Pushes it back by a share of its way, in percent.</summary>
    public void DoMeGo(float percent, float multiplicateurSpeed, float EtourdissementFinal) =>
        MultiplayerEventsManager.SendRepousse(this, percent, multiplicateurSpeed, EtourdissementFinal);

    public virtual void DoRepulse(float percent, float multiplicateurSpeed, float dureetoadd)
    {
        if (CantBeMoved || CantRepositionne) return;

        // Before the beginning of the lane, a share of its way would lead it forwards.
        var arrival = Math.Min(_distanceParcourue.X, (100 - percent) / 100 * _distanceParcourue.X);
        var duration = (_distanceParcourue.X - arrival) / multiplicateurSpeed;
        ParalizeMe(duration + 0.3f + (CantBeParalyzed ? 0 : dureetoadd), lightning: false);
        PerteDeLaCible();
        SlideTo(arrival, duration);
    }

    /// <summary>Moves it along the lane, until the next glide or a change of floor.</summary>
    protected Motion SlideTo(float x, float duration)
    {
        slide?.Kill();
        slide = this.Animate(static unit => unit._distanceParcourue.X, static (unit, x) => unit.Slide(x), x, duration, Ease.OutQuad);
        return slide;
    }

    // Placed at once: in the middle of some gestures it does not do so by itself.
    private void Slide(float x)
    {
        _distanceParcourue.X = x;
        _setPosition();
    }

    /// <summary>Steps back to a place of the lane, unless it is stunned, pushed or changing floor.</summary>
    protected void StepBack(float x)
    {
        if (!CantRepositionne && !Paralyzed) SlideTo(x, 0.35f);
    }

    /// <summary>Some back off after a strike, let go of their target and come again.</summary>
    protected IEnumerator<Wait> BackAway(float distance)
    {
        yield return Wait.For(0.05f);
        StepBack(_distanceParcourue.X - distance);
        yield return Wait.For(0.34f);
        PerteDeLaCible();
    }

    public void CallSwapVortex(int _syncid) => callFunctionFromServer(FighterAct.FlyIntoVortex, _syncid);

    /// <summary>The point a sucked fighter flies to, on those who open a vortex.</summary>
    protected virtual SceneObject? notouchVortex => null;

    private IEnumerator<Wait> DoSwappedVortex(int idshamanVortex)
    {
        if (ControllerCombat.getBySyncID(idshamanVortex)?.notouchVortex is not { } point) yield break;

        SwappedByVortex();
        monFruit.vitesse = 0;
        isCarriedOff = true;
        Owner.KillTweens();
        Owner.ScaleTo(0, 0.75f, Ease.OutQuad);
        Owner.MoveWorldTo(point.WorldPosition + new Vector2(0, 0.22f), 0.55f, Ease.OutQuad);
        Owner.RotateTo(490 * 0.75f, 0.75f);
        cantbeswappedanymore = isBeingAspired = true;
        View?.GestionAffichageBarreDeVie();
        yield return Wait.For(0.75f);
        Disappear();
        yield return Wait.For(0.15f);
        BeSwallowed();
    }

    protected virtual void SwappedByVortex() { }

    public virtual IEnumerator<Wait> DoSwappedOvni()
    {
        monFruit.vitesse = 0;
        isCarriedOff = true;
        Owner.ScaleTo(0, 0.75f, Ease.OutQuad);
        yield return Wait.For(0.25f);
        cantbeswappedanymore = isBeingAspired = true;
        yield return Wait.For(0.5f);
        BeSwallowed();
    }

    private void BeSwallowed()
    {
        Owner.Rotation = 0;
        isBeingAspired = isCarriedOff = CantRepositionne = false;
        Replace();
    }
}
