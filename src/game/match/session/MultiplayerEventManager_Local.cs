/*
 * Plays a match on this device: what a fighter or a card asks for through a Send method is carried
 * out within the same call. Start sets up the numbering, StartPartie sets the clock, and Update
 * then advances it until PartieTerminee stops the fight and settles the result. The clock and the
 * match flags are static state, while fighters and summons are found again by number in two
 * tables. Summons and shots pass through the overridable Poser and Tirer, so that a subclass can
 * announce them first.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using static Pellomar.Game.Match.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Match.Session;

/// <summary>
/// The session of a match that this device decides: every event happens at once. What can be overridden is where a referee, who decides
/// for others, tells them first.
/// </summary>
public partial class MultiplayerEventManager_Local : IMultiplayerEventManager
{
    private readonly Dictionary<int, Abs_IA> ListeFruits = [];
    private readonly Dictionary<int, Abs_Invocations> ListeAbsInvoc = [];

    /// <summary>Plays that are done with: their fighters came, or they were refused.</summary>
    private readonly HashSet<int> FruitDejaPop = [];
    private readonly Dictionary<int, int> CoutNectarIdAction = [];
    /// <summary>
    /// The last number given out. Summons and projectiles draw from this one counter, so no two of
    /// them share a number within a match.
    /// </summary>
    private int _nbFruitsTotal;
    private int IDPopFruit;

    /// <summary>The host's towers that have fallen, and below those of the guest.</summary>
    protected int ToursDeLHote { get; private set; }

    protected int ToursDeLInvite { get; private set; }

    /// <summary>How many cards have been played.</summary>
    public int Coups => IDPopFruit;

    /// <summary>Told of the bots' cards and of all hits, when somebody counts.</summary>
    public static IBilanDeMatch? Bilan { get; set; }

    /// <summary>Stops the match clock.</summary>
    public static bool Pause { get; set; }

    /// <summary>
    /// Forgets the numbers only; the objects behind them are not destroyed here.
    /// </summary>
    public void Reset()
    {
        ListeFruits.Clear();
        ListeAbsInvoc.Clear();
    }

    /// <summary>
    /// Must run before anything is numbered: the counter starts at 100, so the first summon or shot
    /// after it gets at least 101, clear of the 1 that the controller's view takes.
    /// </summary>
    public void Start()
    {
        Pause = false;
        IsHote = true;
        _nbFruitsTotal = 100;
        PartieController.Instance?.syncableView.SetID(1);
        GestionSpells.Numeroter(IsHote);
    }

    /// <summary>
    /// The argument is ignored here, since the end is worked out from this device's clock: begun at
    /// second 5000 with a duration of 180, the match ends at 5182. A call during a running match
    /// does nothing.
    /// </summary>
    public virtual void StartPartie(int fin_partie)
    {
        if (PartieEnCours) return;

        var now = (int)ModelPrincipal.GetTimeStampSec();
        FinDePartie = now + 2
            + (Quillvexs_Client.type_de_partie == TypeDePartie.tutoriel ? ParamsPartie.DureePartieTuto : ParamsPartie.DureePartie);
        TempEcoule = 0;
        TSDebutPartie = now;
        PartieEnCours = true;
        StartPartieWaiting = true;
        // The start second was rounded down, so it has already been reached, and this call
        // normally starts the fight at once instead of a frame later.
        Update();
    }

    public virtual void Update()
    {
        if (Input.IsPressed(Key.Back) && Quillvexs_Client.type_de_partie == TypeDePartie.entrainement)
        {
            EvenementsDePartie.Abandonner();
            return;
        }

        var now = ModelPrincipal.GetTimeStampSec();
        // While paused, the end moves away as fast as the clock runs, which keeps the remaining
        // time steady, and the elapsed time stands still. While the start is awaited, neither
        // changes.
        if (StartPartieWaiting) DoStartPartie(now);
        else if (Pause) FinDePartie += Time.Delta;
        else TempEcoule += Time.Delta;
        SetTempsRestant((float)(FinDePartie - (int)now));
        // Checked again on each update because the stars catch up later: the hold on the end must
        // be lifted once they have.
        AttendreLesEtoiles();
    }

    protected static void DoStartPartie(double now)
    {
        if (now <= 1000 || now < TSDebutPartie) return;

        // Cleared before the rest, so that the start happens once; until then each update tries
        // again.
        StartPartieWaiting = false;
        Coquille.Actuelle?.HideLoader();
        PartieController.Instance?.StartPartie();
        PartieStarted = true;
        TempEcoule = 0;
    }

    /// <summary>
    /// Arreter comes first because it fixes the final stars, which the tutorial's request reads. A
    /// tutorial is settled only when that request calls back; other matches are settled
    /// immediately.
    /// </summary>
    public virtual void PartieTerminee(int status)
    {
        Arreter(status);
        if (Quillvexs_Client.type_de_partie != TypeDePartie.tutoriel)
        {
            EvenementsDePartie.Regler(status, "{}");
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
    private static void PartieTermineeTuto() => EvenementsDePartie.Regler(1, FromGestionPartie.retour_fin_partie ?? "");

    public void SendStartPartie() { }

    public virtual void SendInfosFruit(Abs_IA absIa, bool atallcost) { }

    public virtual void SendEmote(bool QuelJoueur, int emote) => GestionnaireEmotes.CallEmote(QuelJoueur, emote);

    public void SendPopAbsInvoc(bool QuelJoueur, int Quantite, int Degats, int PositionCible, int type, Floor floor) =>
        Poser(new GameServer_InstancierAbsInvoc
        {
            Owner = QuelJoueur,
            ViewID = ++_nbFruitsTotal,
            Quantite = Quantite,
            Degats = Degats,
            PositionCible = PositionCible,
            Type = type,
            Etage = floor,
        });

    /// <summary>
    /// A summon that is unknown or already destroyed does not shoot, and uses up no number.
    /// </summary>
    public void SendLanceProjectileAbsInvoc(Abs_Invocations invoc, int IDCible, Floor floor)
    {
        if (ListeAbsInvoc.GetValueOrDefault(invoc.syncableView.ID) is { IsDestroyed: false } connu)
            Tirer(connu, new() { InvocID = connu.syncableView.ID, IDCible = IDCible, IDProjectile = ++_nbFruitsTotal, Etage = floor });
    }

    /// <summary>
    /// A slot that belongs to GestionSpells.Slots gets a delay of 1, any other slot 0. The tally
    /// hears of the power only if the slot holds a spell.
    /// </summary>
    public virtual void SendStartPouvoirChampi(SlotSpell slotSpell, int pouvoirID, int pouvoirNiv, Floor floor)
    {
        if (slotSpell.monSpell is { } sort) Bilan?.Jouer(sort.getPouvoirNumCarte, champi: true);
        slotSpell.LancerPouvoir(pouvoirID, pouvoirNiv, delai: GestionSpells.Slots.Contains(slotSpell) ? 1 : 0, (float)TempEcoule);
    }

    /// <summary>
    /// News of a fighter that is no longer in the table is dropped. A target number that is not
    /// found becomes null, so the state still changes, but without a target.
    /// </summary>
    public virtual void SendChangeEtat(Abs_IA absIa, int Etat, int CibleID)
    {
        if (!ListeFruits.TryGetValue(absIa.syncid, out var fruit)) return;

        // Counted before the state changes, because the test needs the tower to be still on the
        // field.
        if (fruit is { IsTower: true, SurLeTerrain: true } && Etat == (int)Abs_IA.State.Dying) CompterLaTour(fruit);
        fruit.ChangerEtatFruit(Etat, ListeFruits.GetValueOrDefault(CibleID));
    }

    /// <summary>
    /// VieApres is the life left after the hit, not the damage. The tally is told first, while the
    /// hit has not yet been applied.
    /// </summary>
    public virtual void SendHit(Abs_IA absIa, int VieApres, int IDPouvoir, int NivPouvoir, int IDProjectile, int IDFrom)
    {
        Bilan?.Frapper(absIa, VieApres, IDFrom);
        absIa.HitEvent(VieApres, IDPouvoir, NivPouvoir, IDProjectile, IDFrom);
    }

    public void SendLanceProjectile(Abs_IA absIa)
    {
        if (absIa.Cible is not null) Tirer(absIa, ++_nbFruitsTotal);
    }

    public virtual void SendRepousse(Abs_IA absIa, float perc, float multSpeed, float dureeEtourdi) =>
        absIa.DoRepulse(perc, multSpeed, dureeEtourdi);

    /// <summary>
    /// SendAllDatas has no effect here, where nothing is sent; it matters to an override that
    /// passes the call on to other devices.
    /// </summary>
    public virtual void SendCallFunction(Abs_IA absIa, int idFunction, int int0, int int1, int int2, int int3, bool SendAllDatas) =>
        absIa.DoCallFunction((FighterAct)idFunction, int0, int1, int2, int3);

    public virtual void SendMajJauge(
        bool isleft, int NumCeJoueur, bool isBoost, bool isGel, short nectarActu, float Factu, float gainNectar) =>
        PartieController.DoMajJauge(isleft, NumCeJoueur, isBoost, isGel, nectarActu, Factu, gainNectar);

    /// <summary>
    /// From here on, a change of state for this number is ignored, and a summon's shot at it finds
    /// no target.
    /// </summary>
    public void SendDestroy(Abs_IA ia) => ListeFruits.Remove(ia.syncid);

    /// <summary>
    /// The left side is the host's. A fallen tower is a star for the other side: with two guest
    /// towers down and StarP1 still at 1, the end is held back at once, without waiting for the
    /// next update.
    /// </summary>
    protected virtual void CompterLaTour(Abs_IA tour)
    {
        if (tour._isLeft) ToursDeLHote++;
        else ToursDeLInvite++;
        AttendreLesEtoiles();
    }

    /// <summary>A tower that falls in the last moment counts: its star comes a moment later, and the end waits for it.</summary>
    protected void AttendreLesEtoiles() =>
        PartieController.StopTimerEndGame = ToursDeLInvite > PartieController.StarP1 || ToursDeLHote > PartieController.StarP2;

    /// <summary>The fight ends.</summary>
    protected static void Arreter(int status)
    {
        // Copies taken before the end effects start: a star that arrives later no longer changes
        // the result.
        PartieController.StarP1Fin = PartieController.StarP1;
        PartieController.StarP2Fin = PartieController.StarP2;
        ControllerCombat.CantPopAI = true;
        PartieFinie = true;
        _lastPartieStatus = status;
        PartieController.EffetFinPartie(status);
    }

    protected virtual void Poser(GameServer_InstancierAbsInvoc ordre)
    {
        var invoc = ControllerCombat.DoCreerMonAbsInvoc(
            ordre.Owner, ordre.Quantite, ordre.Degats, ordre.PositionCible, ordre.Type, ordre.Etage);
        // Nothing was created, so nothing is registered; the number is simply skipped.
        if (invoc is null) return;

        // The view's number and the table's key must be the same, because a later shot looks the
        // summon up by its view's number.
        invoc.syncableView.SetID(ordre.ViewID);
        ListeAbsInvoc[ordre.ViewID] = invoc;
    }

    /// <summary>
    /// The target may have left since the order was given; the shot is then launched with null as
    /// its target.
    /// </summary>
    protected virtual void Tirer(Abs_Invocations invoc, GameServer_LancerProjectileAbsInvoc tir) =>
        invoc.DoLanceProjectile(ListeFruits.GetValueOrDefault(tir.IDCible), tir.IDProjectile, tir.Etage);

    protected virtual void Tirer(Abs_IA tireur, int IDProjectile) => tireur.LanceProjectile(IDProjectile);
}
