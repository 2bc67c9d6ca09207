using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Game.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Session;

/// <summary>
/// What the online session and the replay have in common: another authority decides, and only its version of each event happens. The
/// fighters still walk and ask by themselves, but their requests are ignored.
/// </summary>
public abstract partial class FollowerSession : IMultiplayerEventManager, IMultiplayerEventManager_Client
{
    public bool IsRunning => PartieEnCours;
    public bool IsFinished => PartieFinie;

    /// <summary>The end has been told, and is about to be shown.</summary>
    protected bool IsEnding { get; private set; }

    /// <summary>Seconds by which this session is behind its authority.</summary>
    protected abstract float DECALAGE_GS { get; }

    /// <summary>The clock of the match, in unix seconds.</summary>
    public virtual double GetTimeStamp() => ModelPrincipal.GetTimeStampSec() - DECALAGE_GS;

    public abstract void StartPartie(int fin_partie);

    public abstract void Update();

    public abstract void RecompenseReady(IIncommingMessage recompense);

    public virtual void OnEventReceived_Client(IIncommingMessage message, int idAction) { }

    public virtual bool IsModeLag() => false;

    public virtual void OnConnectionRestored() { }

    public virtual int GetPopFruitWaiting() => 0;

    public virtual void Start()
    {
        IsHote = ParamsPartie.IsHote;
        PartieController.Instance?.syncableView.SetID(1);
        GestionSpells.AssignNumbers(IsHote);
    }

    public virtual void Reset() => SetTimeout.Remove(ShowEnd);

    public virtual void SendStartPartie() =>
        Quillvexs_Client.SendMessage(MessageHelper.Create((short)CustomOpCodes.ClientAction_ValideDataPartie, ModelJoueur.IDJoueur));

    public void SendDestroy(Abs_IA ia)
    {
        if (ListeFruits.GetValueOrDefault(ia.syncid) == ia) ListeFruits.Remove(ia.syncid);
    }

    /// <summary>Takes note of the final stars. The field is still behind: the last ones are shown when their towers fall here too.</summary>
    public virtual void SetFinalStars(int host, int guest)
    {
        PartieController.StarP1Fin = IsHote ? host : guest;
        PartieController.StarP2Fin = IsHote ? guest : host;

        // Should the clock run out on equal stars before that, it brings no sudden death.
        PartieController.StopTimerEndGame = true;
    }

    /// <summary>Takes note of the end of the fight. It is shown a little later, after the last blows.</summary>
    public virtual void FinPartieClient(int status)
    {
        if (PartieFinie || IsEnding) return;

        _lastPartieStatus = IsHote ? status : -status;
        IsEnding = true;
        SetTimeout.Add(ShowEnd, DECALAGE_GS + 0.5f);
    }

    // What the player does.
    public virtual void SendEmote(bool QuelJoueur, int emote) { }
    public virtual void SendStartPouvoirChampi(SlotSpell slotSpell, int pouvoirID, int pouvoirNiv, Floor floor) { }
    public virtual int SendLanceStack(
        int id_stack, int cout_nectar, bool choixJoueur, Floor floor, int defaultIdAction, int posX, bool discount) => 0;
    public virtual void SendPopFruit(
        int id_fruit, float delaiSpawn, int lev, int fromspell, bool joueur_local, int num_ce_joueur, int posx, int posy, int IdAction,
        bool ChoixJoueur, Floor floor, List<int>? SyncStack, int vieActu, byte typeFruit)
    { }

    // What only the authority may decide.
    public void PartieTerminee(int status) { }
    public void SendPopAbsInvoc(bool QuelJoueur, int Quantite, int Degats, int PositionCible, int type, Floor floor) { }
    public void SendLanceProjectileAbsInvoc(Abs_Invocations invoc, int IDCible, Floor floor) { }
    public void SendLanceStackIA(int id_fruit, float delaiSpawn, int lev, bool joueur_local, int num_ce_joueur, Floor floor, int posx) { }
    public void SendPopTour(bool IsLeft, Floor floor) { }
    public void SendChangeEtat(Abs_IA absIa, int Etat, int CibleID) { }
    public void SendHit(Abs_IA absIa, int VieApres, int IDPouvoir, int NivPouvoir, int IDProjectile, int IDFrom) { }
    public void SendLanceProjectile(Abs_IA absIa) { }
    public void SendRepousse(Abs_IA absIa, float perc, float multSpeed, float dureeEtourdi) { }
    public void SendCallFunction(Abs_IA absIa, int idFunction, int int0, int int1, int int2, int int3, bool SendAllDatas) { }
    public void SendInfosFruit(Abs_IA absIa, bool atallcost) { }
    public void SendMajJauge(bool isleft, int NumCeJoueur, bool isBoost, bool isGel, short nectarActu, float Factu, float gainNectar) { }

    /// <summary>That side, as the authority names it, is the one of this device.</summary>
    protected static bool IsMine(bool isHostSide) => isHostSide == IsHote;

    protected virtual void ShowEnd()
    {
        SetTimeout.Remove(ShowEnd);
        IsEnding = false;

        // Without a banner: whoever has just come back has not seen those towers fall.
        PartieController.StarP1 = PartieController.StarP1Fin;
        PartieController.StarP2 = PartieController.StarP2Fin;
        PartieController.EffetFinPartie(_lastPartieStatus);
        PartieFinie = true;
    }
}
