/*
 * Sets the contract between the static manager and the session it has installed, so that callers
 * need not know who decides the match. The manager calls Start once the scene's objects exist,
 * StartPartie to set the clock, then Update for as long as the clock runs. PartieTerminee ends the
 * play, and Reset comes last, just before the manager drops the session. The Send methods are
 * requests: the session decides whether and when they take effect.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;

namespace Pellomar.Game.Session;

/// <summary>What a match session does with every event of the match. Nobody calls it but <see cref="MultiplayerEventsManager"/>.</summary>
public interface IMultiplayerEventManager
{
    /// <summary>The session is given up; another match gets a new one. Stops whatever would outlive it.</summary>
    void Reset();
    void StartPartie(int fin_partie);
    void PartieTerminee(int status);
    void Update();
    void SendStartPartie();
    void Start();
    void SendDestroy(Abs_IA ia);
    void SendEmote(bool QuelJoueur, int emote);
    void SendPopAbsInvoc(bool QuelJoueur, int Quantite, int Degats, int PositionCible, int type, Floor floor);
    void SendLanceProjectileAbsInvoc(Abs_Invocations invoc, int IDCible, Floor floor);
    void SendStartPouvoirChampi(SlotSpell slotSpell, int pouvoirID, int pouvoirNiv, Floor floor);
    /// <summary>
    /// Returns the number of the play, which SendPopFruit takes as IdAction when the fighters of
    /// that play come.
    /// </summary>
    int SendLanceStack(int id_stack, int cout_nectar, bool choixJoueur, Floor floor, int defaultIdAction, int posX, bool discount);
    void SendLanceStackIA(int id_fruit, float delaiSpawn, int lev, bool joueur_local, int num_ce_joueur, Floor floor, int posx);
    /// <summary>
    /// The manager's method of this name fills in the defaults; here -1 in posx, posy or IdAction
    /// means not given.
    /// </summary>
    void SendPopFruit(
        int id_fruit, float delaiSpawn, int lev, int fromspell, bool joueur_local, int num_ce_joueur, int posx, int posy, int IdAction,
        bool ChoixJoueur, Floor floor, List<int>? SyncStack, int vieActu, byte typeFruit);
    void SendPopTour(bool IsLeft, Floor floor);
    void SendChangeEtat(Abs_IA absIa, int Etat, int CibleID);
    void SendHit(Abs_IA absIa, int VieApres, int IDPouvoir, int NivPouvoir, int IDProjectile, int IDFrom);
    void SendLanceProjectile(Abs_IA absIa);
    void SendRepousse(Abs_IA absIa, float perc, float multSpeed, float dureeEtourdi);
    void SendCallFunction(Abs_IA absIa, int idFunction, int int0, int int1, int int2, int int3, bool SendAllDatas);
    void SendInfosFruit(Abs_IA absIa, bool atallcost);
    void SendMajJauge(bool isleft, int NumCeJoueur, bool isBoost, bool isGel, short nectarActu, float Factu, float gainNectar);
}
