using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Game.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Session;

/// <summary>A recorded match, played on its own clock and from the side of the player who is watched. Its speed is the stage's.</summary>
public sealed class MultiplayerEventManager_Replay : FollowerSession
{
    /// <summary>Seconds to wait for the result after the end of the fight; its record is due after one second.</summary>
    private const float resultWait = 5;

    private static readonly (Key Key, float Speed)[] speeds = [(Key.O, 0.25f), (Key.P, 1), (Key.M, 2)];

    private readonly EventQueue<ActionHistorique> ListeActions;

    /// <summary>The clock of the replay, in unix seconds.</summary>
    private double TActu = -1;
    private bool isSettled;

    /// <exception cref="InvalidDataException">The archive is cut or damaged.</exception>
    public MultiplayerEventManager_Replay(byte[] bytes)
    {
        var archive = ReplayArchive.FromBytes(bytes);
        version_fruits = archive.version_fruits;
        version_combat = archive.version_combat;
        ListeActions = new((action, _) => LancerActionHistorique(action));
        foreach (var action in archive.Records) ListeActions.Add(action);
    }

    public int version_fruits { get; }
    public int version_combat { get; }

    protected override float DECALAGE_GS => 0;

    public override void Reset()
    {
        base.Reset();
        SetTimeout.Remove(SettleWithoutResult);

        // The replay's speed must not stay for the home.
        Time.Scale = 1;
    }

    public override void StartPartie(int fin_partie)
    {
        var start = (int)GetTimeStamp();
        TActu = TSDebutPartie = start;

        // As in the match itself: the last minute, whose fighters walk faster, and sudden death must begin where the records have them.
        FinDePartie = start + MultiplayerEventManager_Client.Countdown + ParamsPartie.DureePartie;
    }

    public override void Update()
    {
        if (ReadKeys()) return;

        var isClockSet = GetTimeStamp() > MinClock;
        if (isClockSet) TActu += Time.Delta;
        SetTempsRestant(isClockSet ? (float)(FinDePartie - TActu) : ParamsPartie.DureePartie);

        // Also after the end of the fight: the result is a record like the others.
        if (PartieStarted && TempEcoule > 0) ListeActions.ApplyUntil(TempEcoule);
        if (!PartieEnCours) return;

        // From zero at its first frame, whatever part of a second the device's clock shows.
        if (!StartPartieWaiting || DoStartPartie(GetTimeStamp())) TempEcoule = TActu - TSDebutPartie;
    }

    public override void RecompenseReady(IIncommingMessage recompense) => Settle(recompense.Deserialize(new GameServer_FinPartieResultat()));

    /// <summary>From here on the player has no way to leave: an archive whose result is lost must not trap them.</summary>
    protected override void ShowEnd()
    {
        base.ShowEnd();
        SetTimeout.Add(SettleWithoutResult, resultWait);
    }

    protected override void Remove(Abs_IA fruit)
    {
        if (fruit.IsTower) fruit.JustDestroy();
        else fruit.DieNoSynchro();
    }

    private static bool ReadKeys()
    {
        if (Input.IsPressed(Key.Back))
        {
            MatchEvents.LeaveReplay();
            return true;
        }

        foreach (var (key, speed) in speeds)
        {
            if (!Input.IsPressed(key)) continue;

            Time.Scale = speed;
            return true;
        }

        return false;
    }

    private void SettleWithoutResult() => Settle(new());

    private void Settle(GameServer_FinPartieResultat end)
    {
        if (isSettled) return;

        isSettled = true;
        MatchEvents.Settle(_lastPartieStatus, end.resultat);
    }

    private void LancerActionHistorique(ActionHistorique action)
    {
        switch (action)
        {
            case GameServer_ActionFruitBase fighterAction:
                // Unlike a live match, a replay has all records: an unknown fighter is not created from its state.
                if (FindFruit(fighterAction.ViewID) is { } fruit) Apply(fighterAction, fruit, idAction: 0);
                else DropIfTooLate(fighterAction);
                break;
            case GameServer_InstancierFruit order: Spawn(order); break;
            case GameServer_InstancierTour tower: Apply(tower); break;
            case GameServer_InstancierAbsInvoc order: Apply(order); break;
            case GameServer_LancerProjectileAbsInvoc shot: Apply(shot); break;
            case GameServer_StartPouvoir cast: Apply(cast); break;
            case GameServer_MajSlotSpell lastUse: Apply(lastUse); break;
            case GameServer_MajJauge gauge: Apply(gauge); break;
            case GameServer_MajDeck hands: Apply(hands); break;
            case GameServer_Score score: Apply(score); break;
            case GameServer_AfficheEmote emote: Apply(emote); break;
            case GameServer_FinPartie end:
                SetFinalStars(end.EtoileJ1, end.EtoileJ2);
                FinPartieClient(end.Etat);
                break;
            case GameServer_FinPartieResultat result: Settle(result); break;
        }
    }

    private void Spawn(GameServer_InstancierFruit order)
    {
        if (!order.Autorise) return;

        var idAction = IsMine(order.Owner) && order.Fromspell == -1 ? order.IDAction : -1;
        for (var i = 0; i < order.ViewIDs.Count; i++)
            if (Create(order, group: i - 1, idAction) is { } fruit) Release(fruit, order.ViewIDs[i], order, nectarCost: -1);

        ReadHand(order);
    }
}
