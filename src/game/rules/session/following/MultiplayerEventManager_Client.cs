/*
 * Turns the server's messages into events of the running match and drives the match clock.
 * OnEventReceived_Client applies a few kinds at once and puts the others into one queue per kind.
 * Update, called each frame, first empties those queues up to TempEcoule and only then moves
 * TempEcoule on. StartPartie has to set TSDebutPartie and FinDePartie beforehand, since elapsed
 * and remaining time are counted from them.
 */
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Game.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Session;

/// <summary>
/// A match that a game server decides. It is shown a little behind the server's clock, so that each event is there before its moment.
/// </summary>
public sealed partial class MultiplayerEventManager_Client : FollowerSession
{
    /// <summary>Seconds from the zero of a match's clock to the moment when its time begins to run down.</summary>
    public const int Countdown = 4;

    /// <summary>Whoever starts later than that many seconds has missed something.</summary>
    private const int maxDelay = 5;

    private readonly EventQueue<GameServer_InstancierTour> ListePopTours;
    private readonly EventQueue<GameServer_InstancierFruit> ListePopFruits;
    private readonly EventQueue<GameServer_ActionFruitBase> ListeActionFruits;
    private readonly EventQueue<GameServer_InstancierAbsInvoc> PopAbsInvocWaiting;
    private readonly EventQueue<GameServer_LancerProjectileAbsInvoc> ProjectileAbsInvocWaiting;
    private readonly EventQueue<GameServer_MajJauge> MajJaugesWaiting;
    private readonly EventQueue<GameServer_Score> MajScoreWaiting;

    public MultiplayerEventManager_Client()
    {
        // The queues are built here because their callbacks need the instance. Spawn, Act and
        // UpdateGauge also take the envelope's number, which UpdateGauge compares with that of the
        // last fighters.
        ListePopTours = new((tower, _) => Apply(tower));
        ListePopFruits = new(Spawn);
        ListeActionFruits = new(Act);
        PopAbsInvocWaiting = new((invoc, _) => Apply(invoc));
        ProjectileAbsInvocWaiting = new((shot, _) => Apply(shot));
        MajJaugesWaiting = new(UpdateGauge);
        MajScoreWaiting = new((score, _) => Apply(score));
    }

    protected override float DECALAGE_GS => Quillvexs_Client.DecalageGS;

    public override double GetTimeStamp() => base.GetTimeStamp() - SyncableObjects.DecalageLocal;

    public override void Start()
    {
        base.Start();
        nb_mode_lag = 0;
        UserActionsWaiting = 0;
        ModeLag = false;
        // Numbering goes on from ParamsPartie, not from zero: the referee answers a number it
        // knows with the stored reply, so a reused one would play nothing.
        IDAction = ParamsPartie.IDAction;
    }

    public override void Reset()
    {
        base.Reset();
        // Start clears ModeLag without touching the shell, so the notice has to be taken down
        // here.
        if (ModeLag) GameShell.Current?.ShowNetworkError(false);
    }

    public override void StartPartie(int fin_partie)
    {
        FinDePartie = fin_partie;
        // With a DureePartie of 180 and an end at 1000, zero is at 816; at 820, after the
        // countdown, exactly 180 seconds remain.
        TSDebutPartie = fin_partie - ParamsPartie.DureePartie - Countdown;
    }

    public override void Update()
    {
        var now = GetTimeStamp();
        SetTempsRestant(now > MinClock ? (float)(FinDePartie - now) : ParamsPartie.DureePartie);
        if (PartieStarted)
        {
            HandleLag();
            if (TempEcoule > 0 && !PartieFinie) ApplyDue();
        }

        CheckTimeout();
        if (!PartieEnCours) return;

        // Read before DoStartPartie, so that the catch-up below depends on how the frame began.
        var isStarting = StartPartieWaiting;
        if (isStarting && !DoStartPartie(now)) return;

        TempEcoule = now - TSDebutPartie;
        if (!isStarting) return;

        // The countdown counts too: 5 is one second into the running time.
        if (TempEcoule > maxDelay) DemandeResync();
        missedEnd?.Invoke();
    }

    public override void OnEventReceived_Client(IIncommingMessage message, int idAction)
    {
        var matchEvent = DatasHelper.Create((CustomOpCodes)message.OpCode);
        if (matchEvent is null || (matchEvent is not GameServer_AfficheEmote && (!PartieEnCours || PartieFinie))) return;

        switch (message.Deserialize(matchEvent))
        {
            case GameServer_InstancierFruit order:
                // A refusal counts as an answer as well, and it counts on arrival, while the order
                // itself still waits in its queue.
                if (IsMine(order.Owner)) MarkAnswered(CustomOpCodes.ClientAction_ClicStack, order.IDAction);
                ListePopFruits.Receive(order, idAction, TempEcoule);
                break;
            case GameServer_InstancierTour tower: ListePopTours.Receive(tower, idAction, TempEcoule); break;
            case GameServer_ActionFruitBase action: ListeActionFruits.Add(action, idAction); break;
            case GameServer_InstancierAbsInvoc order: PopAbsInvocWaiting.Receive(order, idAction, TempEcoule); break;
            case GameServer_LancerProjectileAbsInvoc shot: ProjectileAbsInvocWaiting.Receive(shot, idAction, TempEcoule); break;
            case GameServer_MajJauge gauge: MajJaugesWaiting.Receive(gauge, idAction, TempEcoule); break;
            // LastMajScore is set on arrival, ahead of the moment when the score is applied.
            case GameServer_Score score: MajScoreWaiting.Receive(LastMajScore = score, idAction, TempEcoule); break;
            // Needs no queue: the referee puts the start, OnlineDelay ahead, into TempEcouleStart.
            case GameServer_StartPouvoir cast: Confirm(cast); break;
            case GameServer_MajSlotSpell lastUse: Apply(lastUse); break;
            // While own cards await their answer, hands are dropped, not kept for later: they may
            // not count those cards yet.
            case GameServer_MajDeck hands when ListePopFruitsWaiting.Count == 0: Apply(hands); break;
            case GameServer_AfficheEmote emote: Apply(emote); break;
        }
    }

    /// <summary>
    /// Applies the events that are due by the clock of the frame before. The order of their kinds is part of the protocol: no fighter acts
    /// before it is there.
    /// </summary>
    private void ApplyDue()
    {
        ListePopTours.ApplyUntil(TempEcoule);
        ListePopFruits.ApplyUntil(TempEcoule);
        ListeActionFruits.ApplyUntil(TempEcoule);
        PopAbsInvocWaiting.ApplyUntil(TempEcoule);
        ProjectileAbsInvocWaiting.ApplyUntil(TempEcoule);
        RetryRequests();
        // Must follow the fighters: Spawn takes the answered card out of ListePopFruitsWaiting,
        // and UpdateGauge skips the player's own gauge while any card is left there.
        MajJaugesWaiting.ApplyUntil(TempEcoule);
        MajScoreWaiting.ApplyUntil(TempEcoule);
        ExpirePredictions();
    }
}
