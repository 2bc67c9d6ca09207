using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using static Pellomar.Game.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Session;

/// <summary>
/// The local session, deciding for players who are elsewhere. The near side is the host's. Each event is told before it is applied, since
/// applying it may lead to the next: a hit comes before the death that it causes.
/// </summary>
/// <param name="seats">The seats of people; a bot has none.</param>
/// <param name="broadcast">Gets what all players are to hear.</param>
internal sealed partial class MultiplayerEventManager_Referee(IReadOnlyList<Seat> seats, Action<CustomOpCodes, SerializablePacket> broadcast)
    : MultiplayerEventManager_Local
{
    /// <summary>
    /// Seconds between two events of one frame; the 32 bits of the wire still tell them apart at the end of the longest match.
    /// </summary>
    private const double minGap = 0.0001;

    private double lastMoment;
    private int gaugeUpdates;

    /// <summary>All that has been told, for the replay.</summary>
    public List<ActionHistorique> History { get; } = [];

    /// <summary>How it has ended; null while it runs.</summary>
    public GameServer_FinPartie? End { get; private set; }

    protected override bool IsPlayerPresent => false;

    /// <summary>The fight is on, and events are sent. Before its start the players' devices would throw them away.</summary>
    private static bool IsPlaying => PartieEnCours && !StartPartieWaiting && !PartieFinie;

    public override void StartPartie(int fin_partie)
    {
        FinDePartie = fin_partie;
        TSDebutPartie = fin_partie - ParamsPartie.DureePartie - MultiplayerEventManager_Client.Countdown;
    }

    public override void Update()
    {
        var now = ModelPrincipal.GetTimeStampSec();
        if (StartPartieWaiting)
        {
            if (!DoStartPartie(now)) return;

            Publish(CreateHands());
            Publish(CreateGauge(isHost: true));
            Publish(CreateGauge(isHost: false));
        }

        TempEcoule = now - TSDebutPartie;
        SetTempsRestant((float)(FinDePartie - now));
        if (IsPlaying) FindDeparted();
        HoldEndForStars();
    }

    public override void PartieTerminee(int status)
    {
        EndFight(status);
        End = Stamp(new GameServer_FinPartie { Etat = status, EtoileJ1 = PartieController.StarP1, EtoileJ2 = PartieController.StarP2 });
    }

    /// <summary>Emotes are sent at any time, even before the start and after the end.</summary>
    public override void SendEmote(bool QuelJoueur, int emote)
    {
        var packet = Stamp(new GameServer_AfficheEmote { Owner = QuelJoueur, IdEmote = emote });
        if (IsPlaying) History.Add(packet);
        broadcast(packet.OpCode, packet);
        base.SendEmote(QuelJoueur, emote);
    }

    public override void SendStartPouvoirChampi(SlotSpell slotSpell, int pouvoirID, int pouvoirNiv, Floor floor) =>
        Launch(slotSpell, new() { PouvoirID = pouvoirID, PouvoirNiv = pouvoirNiv, Etage = floor });

    public override void SendMajJauge(
        bool isleft, int NumCeJoueur, bool isBoost, bool isGel, short nectarActu, float Factu, float gainNectar) =>
        Publish(CreateGauge(isleft));

    protected override void Spawn(GameServer_InstancierAbsInvoc order) => base.Spawn(Publish(order));

    protected override void Shoot(Abs_Invocations vehicle, GameServer_LancerProjectileAbsInvoc shot) => base.Shoot(vehicle, Publish(shot));

    private T Stamp<T>(T matchEvent) where T : ActionHistorique
    {
        matchEvent.TempsEcoule = lastMoment = Math.Max(TempEcoule, lastMoment + minGap);
        return matchEvent;
    }

    /// <summary>Dates an event that only one player hears. However much that one asks, the date that both share does not move.</summary>
    private T StampForOne<T>(T matchEvent) where T : ActionHistorique
    {
        matchEvent.TempsEcoule = Math.Max(TempEcoule, lastMoment);
        return matchEvent;
    }

    private T Publish<T>(T matchEvent) where T : ActionHistorique
    {
        if (!IsPlaying) return matchEvent;

        History.Add(Stamp(matchEvent));
        broadcast(matchEvent.OpCode, matchEvent);
        return matchEvent;
    }

    private GameServer_MajJauge CreateGauge(bool isHost)
    {
        var gauge = PartieController.GetGauge(isHost);
        return new()
        {
            IDAction = ++gaugeUpdates,
            Owner = isHost,
            IsBoost = gauge.NectarBoost,
            IsGel = gauge.Frozen,
            NectarActu = gauge.QuantityElixir,
            Factu = gauge.valueFantome,
            GainNectar = gauge.SecondsPerUnit,
        };
    }

    private GameServer_MajDeck CreateHands() => new()
    {
        SyncStackHote = CardsOf(isHost: true),
        SyncStackAdv = CardsOf(isHost: false),
        SyncUseSolde = PartieController.nbUseSoldesJ1,
        SyncUseSoldeJ2 = PartieController.nbUseSoldesJ2,
    };

    private List<int> CardsOf(bool isHost) =>
        seats.FirstOrDefault(seat => seat.IsHost == isHost)?.Hand.GetCardOrder() ?? PartieController.SyncStackWriteAdv((isHost, 0));
}
