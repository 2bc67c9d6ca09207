using Pellomar.Game.Match.Session;

namespace Pellomar.Game.Match.Fight;

// Special acts, by number, so that every device of the match does the same.
public abstract partial class Abs_IA
{
    private const int aspirer = 22, frapper = 93, empester = 159, changerEtage = 184;
    public const int GrosCoeur = 157;

    /// <summary>The newest act that has told its place.</summary>
    private int ida;

    /// <summary>The fighter is in use: alive, or so newly dead that it has not gone back to its pool.</summary>
    public bool HorsDuPool => DoneInit;

    public bool SurLeTerrain => DoneInit && _etat != State.Dying && !IsDestroyed;

    protected void callFunctionFromServer(int id, int a = -1, int b = -1, int c = -1, int d = -1) =>
        MultiplayerEventsManager.SendCallFunction(this, id, a, b, c, d);

    /// <summary>Fighters with numbers of their own call the base first.</summary>
    public virtual void DoCallFunction(int id, int a, int b, int c, int d)
    {
        switch (id)
        {
            case aspirer: Run(DoSwappedVortex(a)); break;
            case frapper: Attack(); break;
            case GrosCoeur: Vue?.PopunGrosCoeur(); break;
            case empester: PoisonneMoi(a / 100f, b, fart: true); break;
            case changerEtage: Run(ChangeEtage()); break;
            case rappelerCrapaud: RappelerCrapaud(a, b, c); break;
            case rappelerEffets: RappelerEffets(a, b, c, d); break;
        }
    }

    /// <summary>Its state, for the devices that follow this one.</summary>
    public InfoAbsIA Instantane() => new(
        IsTower ? NumTour : NumFruit, GetLvl, _isLeft, IsTower, monFruit.vie, _distanceParcourue.X, _distanceParcourue.Y,
        _timerPara, _timerPoison, _timerRallenti, _timerGel, IDAction, IDGroupe, (byte)_etat, FloorFruit);

    /// <summary>Takes over the state of a fighter that the match has just created here.</summary>
    public virtual void SyncFromPop(InfoAbsIA infos)
    {
        monFruit.vie = infos.vie;
        Placer(infos.posx, infos.posy);
        PrendreMinuteurs(infos);
        FloorFruit = infos.floor;
        UpdateMyLayers();
        Vue?.GestionAffichageBarreDeVie();
    }

    /// <summary>Corrects it; what is older than what it knows is ignored.</summary>
    public void SyncFromEvent(InfoAbsIA infos, int idaction)
    {
        if (!SyncXY(infos.posx, infos.posy, idaction)) return;

        PrendreMinuteurs(infos);
        if (!CantRepositionne) FloorFruit = infos.floor;
        doActual_State = (State)infos.EtatFruit;
    }

    public bool SyncXY(float posx, float posy, int idaction)
    {
        if (idaction < ida) return false;

        ida = idaction;
        Placer(posx, posy);
        UpdateMyLayers();
        return true;
    }

    private void Placer(float x, float y)
    {
        _distanceParcourue = new(x, y);
        _setPosition();
    }

    private void PrendreMinuteurs(InfoAbsIA infos)
    {
        _timerPara = infos.timerPara;
        _timerPoison = infos.timerPoison;
        _timerRallenti = infos.timerRallenti;
        _timerGel = infos.timerGel;
    }
}
