using Pellomar.Game.Session;

namespace Pellomar.Game.Fight;

// Special acts, so that every device of the match does the same.
public abstract partial class Abs_IA
{
    /// <summary>The number of the newest event that has corrected its place. Older ones are ignored.</summary>
    private int ida;

    /// <summary>The fighter is in use: alive, or so newly dead that it has not gone back to its pool.</summary>
    public bool IsInUse => DoneInit;

    public bool IsOnField => DoneInit && _etat != State.Dying && !IsDestroyed;

    protected void callFunctionFromServer(FighterAct id, int a = -1, int b = -1, int c = -1, int d = -1) =>
        MultiplayerEventsManager.SendCallFunction(this, (int)id, a, b, c, d);

    /// <summary>Does a special act that the match has confirmed. Overrides call the base first.</summary>
    public virtual void DoCallFunction(FighterAct id, int a, int b, int c, int d)
    {
        switch (id)
        {
            case FighterAct.FlyIntoVortex: Run(DoSwappedVortex(a)); break;
            case FighterAct.Strike: Attack(); break;
            case FighterAct.ShowHealing: View?.PopunGrosCoeur(); break;
            case FighterAct.BreatheFart: PoisonneMoi(a / 100f, b, fart: true); break;
            case FighterAct.ChangeFloor: Run(ChangeEtage()); break;
            case FighterAct.RestoreToad: RestoreToad(a, b, c); break;
            case FighterAct.RestoreEffects: RestoreEffects(a, b, c, d); break;
        }
    }

    /// <summary>Its state, for the devices that follow this one.</summary>
    public InfoAbsIA TakeSnapshot() => new(
        IsTower ? NumTour : NumFruit, GetLvl, _isLeft, IsTower, monFruit.vie, _distanceParcourue.X, _distanceParcourue.Y,
        _timerPara, _timerPoison, _timerRallenti, _timerGel, IDAction, IDGroupe, (byte)_etat, FloorFruit);

    /// <summary>Takes over the state of a fighter that the match has just created here.</summary>
    public virtual void SyncFromPop(InfoAbsIA infos)
    {
        monFruit.vie = infos.vie;
        PlaceAt(infos.posx, infos.posy);
        ApplyTimers(infos);
        FloorFruit = infos.floor;
        UpdateMyLayers();
        View?.GestionAffichageBarreDeVie();
    }

    /// <summary>Corrects the fighter by a state from the match, unless it has had a newer one.</summary>
    public void SyncFromEvent(InfoAbsIA infos, int idaction)
    {
        if (!SyncXY(infos.posx, infos.posy, idaction)) return;

        ApplyTimers(infos);
        if (!CantRepositionne) FloorFruit = infos.floor;
        doActual_State = (State)infos.EtatFruit;
    }

    public bool SyncXY(float posx, float posy, int idaction)
    {
        if (idaction < ida) return false;

        ida = idaction;
        PlaceAt(posx, posy);
        UpdateMyLayers();
        return true;
    }

    private void PlaceAt(float x, float y)
    {
        _distanceParcourue = new(x, y);
        _setPosition();
    }

    private void ApplyTimers(InfoAbsIA infos)
    {
        _timerPara = infos.timerPara;
        _timerPoison = infos.timerPoison;
        _timerRallenti = infos.timerRallenti;
        _timerGel = infos.timerGel;
    }
}
