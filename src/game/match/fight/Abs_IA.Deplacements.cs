using Pellomar.Game.Match.Session;

namespace Pellomar.Game.Match.Fight;

// Where it does not walk by itself: it is pushed back, backs off, or is taken away.
public abstract partial class Abs_IA
{
    /// <summary>The fighter is being sucked away: it has no place and no death of its own.</summary>
    public bool isBeingAspired { get; private set; }
    private bool emporte;
    protected bool cantbeswappedanymore;

    private Motion? glissade;

    /// <summary>Pushes it back by a share of its way, in percent.</summary>
    public void DoMeGo(float prct, float multiplicateurSpeed, float EtourdissementFinal) =>
        MultiplayerEventsManager.SendRepousse(this, prct, multiplicateurSpeed, EtourdissementFinal);

    public virtual void DoRepulse(float prct, float multiplicateurSpeed, float dureetoadd)
    {
        if (CantBeMoved || CantRepositionne) return;

        // Before the beginning of the lane, a share of its way would lead it forwards.
        var arrivee = Math.Min(_distanceParcourue.X, (100 - prct) / 100 * _distanceParcourue.X);
        var duree = (_distanceParcourue.X - arrivee) / multiplicateurSpeed;
        ParalizeMe(duree + 0.3f + (CantBeParalyzed ? 0 : dureetoadd), foudre: false);
        PerteDeLaCible();
        GlisserVers(arrivee, duree);
    }

    /// <summary>Moves it along the lane, until the next glide or a change of floor.</summary>
    protected Motion GlisserVers(float x, float duree)
    {
        glissade?.Kill();
        glissade = this.Animate(static ia => ia._distanceParcourue.X, static (ia, x) => ia.Glisser(x), x, duree, Ease.OutQuad);
        return glissade;
    }

    // Placed at once: in the middle of some gestures it does not do so by itself.
    private void Glisser(float x)
    {
        _distanceParcourue.X = x;
        _setPosition();
    }

    /// <summary>A step of its own, unless it is being pushed or changes floor.</summary>
    protected void FaireUnPasEnArriere(float x)
    {
        if (!CantRepositionne && !Paralyzed) GlisserVers(x, 0.35f);
    }

    /// <summary>Some back off after a strike, let go of their target and come again.</summary>
    protected IEnumerator<Wait> Reculer(float distance)
    {
        yield return Wait.For(0.05f);
        FaireUnPasEnArriere(_distanceParcourue.X - distance);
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
        emporte = true;
        Owner.KillTweens();
        Owner.ScaleTo(0, 0.75f, Ease.OutQuad);
        Owner.MoveWorldTo(point.WorldPosition + new Vector2(0, 0.22f), 0.55f, Ease.OutQuad);
        Owner.RotateTo(490 * 0.75f, 0.75f);
        cantbeswappedanymore = isBeingAspired = true;
        Vue?.GestionAffichageBarreDeVie();
        yield return Wait.For(0.75f);
        Disparaitre();
        yield return Wait.For(0.15f);
        EtreAvale();
    }

    protected virtual void SwappedByVortex() { }

    public virtual IEnumerator<Wait> DoSwappedOvni()
    {
        monFruit.vitesse = 0;
        emporte = true;
        Owner.ScaleTo(0, 0.75f, Ease.OutQuad);
        yield return Wait.For(0.25f);
        cantbeswappedanymore = isBeingAspired = true;
        yield return Wait.For(0.5f);
        EtreAvale();
    }

    private void EtreAvale()
    {
        Owner.Rotation = 0;
        isBeingAspired = emporte = CantRepositionne = false;
        Remplacer();
    }
}
