/*
 * Decides a match on this device by applying each request within the call that makes it. Start
 * prepares the counters, StartPartie sets the start and end moments in the manager's static clock
 * fields, and Update moves play time and remaining time on until PartieTerminee freezes the
 * result. Fighters, towers, vehicles and projectiles draw their numbers from one counter, and two
 * tables find objects again by number. The virtual Spawn, Shoot and Send methods are where a
 * subclass can step in before an event happens.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Web;
using static Pellomar.Game.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Session;

/// <summary>
/// The session of a match that this device decides: every event happens at once. A referee, who decides for others, overrides the methods
/// in which they must be told first.
/// </summary>
public partial class MultiplayerEventManager_Local : IMultiplayerEventManager
{
    /// <summary>
    /// Fighters and towers by syncid. SendDestroy takes them out, and lookups for a missing number
    /// yield null, which is passed on as no target.
    /// </summary>
    private readonly Dictionary<int, Abs_IA> ListeFruits = [];
    /// <summary>
    /// Entries stay after a vehicle is destroyed, so a lookup must test IsDestroyed.
    /// </summary>
    private readonly Dictionary<int, Abs_Invocations> ListeAbsInvoc = [];

    /// <summary>Plays that are done with: their fighters came, or they were refused.</summary>
    private readonly HashSet<int> FruitDejaPop = [];
    /// <summary>
    /// The nectar cost given with each paid near-side play, read when its held fighters are
    /// released; a number without an entry counts as 0.
    /// </summary>
    private readonly Dictionary<int, int> CoutNectarIdAction = [];
    /// <summary>
    /// The last number given to an object. Sharing it among all kinds keeps a projectile from
    /// getting the number of a fighter.
    /// </summary>
    private int _nbFruitsTotal;
    private int IDPopFruit;

    /// <summary>How many of the host's towers have fallen.</summary>
    protected int FallenHostTowers { get; private set; }

    /// <summary>
    /// Counts towers whose _isLeft is false; the host's are those on the left.
    /// </summary>
    protected int FallenGuestTowers { get; private set; }

    /// <summary>How many cards have been played.</summary>
    public int PlayCount => IDPopFruit;

    /// <summary>Told of the bots' cards and of all hits, when somebody counts.</summary>
    public static IMatchStatistics? Statistics { get; set; }

    /// <summary>Stops the match clock.</summary>
    public static bool Pause { get; set; }

    /// <summary>
    /// Tables and counters are instance fields, so they go with the session when the manager drops
    /// it.
    /// </summary>
    public void Reset() { }

    public void Start()
    {
        // Static, so a pause left over from an earlier match would otherwise stop this one.
        Pause = false;
        IsHote = true;
        // The first object gets 101, clear of the view number 1 that PartieController takes on the
        // next line.
        _nbFruitsTotal = 100;
        PartieController.Instance?.syncableView.SetID(1);
        GestionSpells.AssignNumbers(IsHote);
    }

    public virtual void StartPartie(int fin_partie)
    {
        var now = (int)ModelPrincipal.GetTimeStampSec();
        // The end lies 2 seconds beyond the duration, and SetTempsRestant caps what is shown. In a
        // normal match of, say, 180 seconds, 180 stays up until second 2 and 179 follows at second
        // 3.
        FinDePartie = now + 2
            + (Quillvexs_Client.type_de_partie == TypeDePartie.tutoriel ? ParamsPartie.DureePartieTuto : ParamsPartie.DureePartie);
        // The start moment is now, so the Update that the manager runs right after this call can
        // already begin the match.
        TSDebutPartie = now;
    }

    public virtual void Update()
    {
        var now = ModelPrincipal.GetTimeStampSec();
        // One branch per frame: play time does not grow while the start is awaited or the match is
        // paused. In a pause the end moves on by the length of the frame, which holds the
        // remaining time still.
        if (StartPartieWaiting) DoStartPartie(now);
        else if (Pause) FinDePartie += Time.Delta;
        else TempEcoule += Time.Delta;
        SetTempsRestant((float)(FinDePartie - (int)now));
        HoldEndForStars();
    }

    public virtual void PartieTerminee(int status)
    {
        // Comes first because the report below reads the final stars that EndFight stores. It also
        // sets PartieFinie, so the manager lets no second end through.
        EndFight(status);
        if (Quillvexs_Client.type_de_partie != TypeDePartie.tutoriel)
        {
            // No server is asked here, so the match is settled at once with an empty result.
            MatchEvents.Settle(status, "{}");
            return;
        }

        ControllerExternalData.SendAction(new PHP_GS_Partie_FinPartie
        {
            type_de_partie = nameof(TypeDePartie.tutoriel),
            joueurs = [$"{ModelJoueur.IDJoueur}", "0"],
            etoiles = [PartieController.StarP1Fin, PartieController.StarP2Fin],
            nectar = [99, 99],
            callback_empty = PartieTermineeTuto,
        });
    }

    /// <summary>A lesson always counts as won.</summary>
    private static void PartieTermineeTuto() => MatchEvents.Settle(1, FromGestionPartie.retour_fin_partie ?? "");

    public void SendStartPartie() { }

    public virtual void SendInfosFruit(Abs_IA absIa, bool atallcost) { }

    public virtual void SendEmote(bool QuelJoueur, int emote) => GestionnaireEmotes.CallEmote(QuelJoueur, emote);

    public void SendPopAbsInvoc(bool QuelJoueur, int Quantite, int Degats, int PositionCible, int type, Floor floor) =>
        Spawn(new GameServer_InstancierAbsInvoc
        {
            Owner = QuelJoueur,
            ViewID = ++_nbFruitsTotal,
            Quantite = Quantite,
            Degats = Degats,
            PositionCible = PositionCible,
            Type = type,
            Etage = floor,
        });

    public void SendLanceProjectileAbsInvoc(Abs_Invocations invoc, int IDCible, Floor floor)
    {
        // The vehicle is looked up by its view number; one that is unknown or destroyed fires
        // nothing and uses no projectile number.
        if (ListeAbsInvoc.GetValueOrDefault(invoc.syncableView.ID) is { IsDestroyed: false } known)
            Shoot(known, new() { InvocID = known.syncableView.ID, IDCible = IDCible, IDProjectile = ++_nbFruitsTotal, Etage = floor });
    }

    public virtual void SendStartPouvoirChampi(SlotSpell slotSpell, int pouvoirID, int pouvoirNiv, Floor floor)
    {
        if (slotSpell.monSpell is { } spell) Statistics?.RecordPlay(spell.getPouvoirNumCarte, isMushroom: true);
        // A slot listed in GestionSpells.Slots starts its power with a delay of 1, any other
        // without delay.
        slotSpell.LancerPouvoir(pouvoirID, pouvoirNiv, delai: GestionSpells.Slots.Contains(slotSpell) ? 1 : 0, (float)TempEcoule);
    }

    public virtual void SendChangeEtat(Abs_IA absIa, int Etat, int CibleID)
    {
        // A fighter already removed by SendDestroy, or never entered, changes no more.
        if (!ListeFruits.TryGetValue(absIa.syncid, out var fruit)) return;

        // Counted before the state changes, so that the end of the match is already on hold when
        // the tower begins to die.
        if (fruit is { IsTower: true, IsOnField: true } && Etat == (int)Abs_IA.State.Dying) CountFallenTower(fruit);
        fruit.ChangerEtatFruit(Etat, ListeFruits.GetValueOrDefault(CibleID));
    }

    public virtual void SendHit(Abs_IA absIa, int VieApres, int IDPouvoir, int NivPouvoir, int IDProjectile, int IDFrom)
    {
        // Recorded before HitEvent, while the victim has not yet been told of the blow.
        Statistics?.RecordHit(absIa, VieApres, IDFrom);
        absIa.HitEvent(VieApres, IDPouvoir, NivPouvoir, IDProjectile, IDFrom);
    }

    public void SendLanceProjectile(Abs_IA absIa)
    {
        if (absIa.Cible is not null) Shoot(absIa, ++_nbFruitsTotal);
    }

    public virtual void SendRepousse(Abs_IA absIa, float perc, float multSpeed, float dureeEtourdi) =>
        absIa.DoRepulse(perc, multSpeed, dureeEtourdi);

    public virtual void SendCallFunction(Abs_IA absIa, int idFunction, int int0, int int1, int int2, int int3, bool SendAllDatas) =>
        absIa.DoCallFunction((FighterAct)idFunction, int0, int1, int2, int3);

    public virtual void SendMajJauge(
        bool isleft, int NumCeJoueur, bool isBoost, bool isGel, short nectarActu, float Factu, float gainNectar) =>
        PartieController.DoMajJauge(isleft, NumCeJoueur, isBoost, isGel, nectarActu, Factu, gainNectar);

    public void SendDestroy(Abs_IA ia) => ListeFruits.Remove(ia.syncid);

    /// <summary>
    /// Updates the hold at once instead of waiting for the next Update. With 2 guest towers down
    /// and StarP1 still at 1, the end timer stops until the second star is counted.
    /// </summary>
    protected virtual void CountFallenTower(Abs_IA tower)
    {
        if (tower._isLeft) FallenHostTowers++;
        else FallenGuestTowers++;
        HoldEndForStars();
    }

    /// <summary>A tower that falls in the last moment counts: its star comes a moment later, and the end waits for it.</summary>
    protected void HoldEndForStars() =>
        PartieController.StopTimerEndGame = FallenGuestTowers > PartieController.StarP1 || FallenHostTowers > PartieController.StarP2;

    protected static void EndFight(int status)
    {
        // The stars are copied before EffetFinPartie runs, and PartieFinie is set before it too,
        // so any card or fighter pop it might ask for is refused.
        PartieController.StarP1Fin = PartieController.StarP1;
        PartieController.StarP2Fin = PartieController.StarP2;
        ControllerCombat.CantPopAI = true;
        PartieFinie = true;
        _lastPartieStatus = status;
        PartieController.EffetFinPartie(status);
    }

    protected virtual void Spawn(GameServer_InstancierAbsInvoc order)
    {
        var vehicle = ControllerCombat.DoCreerMonAbsInvoc(
            order.Owner, order.Quantite, order.Degats, order.PositionCible, order.Type, order.Etage);
        // Without a vehicle nothing is entered; its number stays used.
        if (vehicle is null) return;

        vehicle.syncableView.SetID(order.ViewID);
        ListeAbsInvoc[order.ViewID] = vehicle;
    }

    /// <summary>
    /// A target that has left the table reaches the vehicle as null.
    /// </summary>
    protected virtual void Shoot(Abs_Invocations vehicle, GameServer_LancerProjectileAbsInvoc shot) =>
        vehicle.DoLanceProjectile(ListeFruits.GetValueOrDefault(shot.IDCible), shot.IDProjectile, shot.Etage);

    protected virtual void Shoot(Abs_IA shooter, int IDProjectile) => shooter.LanceProjectile(IDProjectile);
}
