using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using static Pellomar.Common.CustomOpCodes;
using static Pellomar.Game.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Session;

// What the player does. A card is paid and seen at once, ahead of the server's answer; a mushroom waits for it.
public sealed partial class MultiplayerEventManager_Client
{
    private const float sendInterval = 2.5f;

    /// <summary>After that many repetitions the line counts as bad.</summary>
    private const int toleratedRetries = 3;

    /// <summary>Seconds for which fighters wait for the server's word, besides the delay of the timeline.</summary>
    private const float predictionLifetime = 1;

    /// <summary>Cards and mushrooms that are sent again and again, until the server answers.</summary>
    private readonly List<Request> unanswered = [];

    /// <summary>Own card plays whose answer has not been applied yet.</summary>
    private readonly List<int> ListePopFruitsWaiting = [];

    /// <summary>The fighters that are shown ahead, and since when.</summary>
    private readonly Dictionary<(int Action, int Group), (Abs_IA Fruit, double time)> ListeFruitsIDAction = [];
    private readonly Dictionary<int, int> CoutNectarIdAction = [];

    /// <summary>The number of this player's last play.</summary>
    private int IDAction;

    private bool isFieldShown;

    private static bool IsSpectator => ParamsPartie.ForSpectator > 0;

    public override int GetPopFruitWaiting() => ListePopFruitsWaiting.Count;

    public override void SendStartPartie()
    {
        isFieldShown = true;
        base.SendStartPartie();
    }

    /// <summary>
    /// What went into a dead connection is repeated at once: without the player the match would not begin, and while plays wait for their
    /// turn, the field would stand still.
    /// </summary>
    public override void OnConnectionRestored()
    {
        if (isFieldShown && !IsRunning) base.SendStartPartie();
        unanswered.ForEach(SendAgain);
    }

    /// <summary>The emote is shown when the server sends it back.</summary>
    public override void SendEmote(bool QuelJoueur, int emote) => Send(ClientAction_SendEmote, new GameServer_AfficheEmote
    {
        Owner = QuelJoueur == IsHote,
        NumCeJoueur = ParamsPartie.NumCeJoueur,
        IdEmote = emote,
    });

    public override int SendLanceStack(
        int id_stack, int cout_nectar, bool choixJoueur, Floor floor, int defaultIdAction, int posX, bool discount)
    {
        if (IsSpectator) return 0;

        ListePopFruitsWaiting.Add(++IDAction);
        PartieController._quantityElixir -= cout_nectar;
        CoutNectarIdAction[IDAction] = cout_nectar;
        Ask(ClientAction_ClicStack, new ClientAction_ClickStack_Packet
        {
            Timestamp = GetTimeStamp(),
            IdStack = id_stack,
            ChoixJoueur = choixJoueur,
            Owner = IsHote,
            IDAction = IDAction,
            Etage = floor,
            PosX = posX,
            Discount = discount,
            NumCeJoueur = ParamsPartie.NumCeJoueur,
        });
        return IDAction;
    }

    /// <summary>Shows the fighters of an own card ahead of the answer; all others come from the server alone.</summary>
    public override void SendPopFruit(
        int id_fruit, float delaiSpawn, int lev, int fromspell, bool joueur_local, int num_ce_joueur, int posx, int posy, int IdAction,
        bool ChoixJoueur, Floor floor, List<int>? SyncStack, int vieActu, byte typeFruit)
    {
        if (IdAction == -1 || fromspell != -1 || !joueur_local || IsSpectator) return;

        var order = new GameServer_InstancierFruit
        {
            TempsEcoule = TempEcoule,
            DelaiSpawn = delaiSpawn,
            IdFruit = id_fruit,
            Owner = IsHote,
            Level = lev,
            Fromspell = fromspell,
            posx = posx,
            posy = -1,
            vieactu = vieActu,
            IDAction = IdAction,
            ChoixJoueur = ChoixJoueur,
            Etage = floor,
            typeFruit = typeFruit,
        };
        for (var group = firstInGroup; group < ParamsJeu.GetQuantSpawn(id_fruit); group++)
        {
            if ((TakePrediction((IdAction, group), id_fruit) ?? Create(order, group, IdAction)) is not { } fruit) continue;

            fruit.syncid = -1;
            ListeFruitsIDAction[(IdAction, group)] = (fruit, TempEcoule);

            // As the server places them: the others of a group count from the first.
            if (group == firstInGroup) order.posy = (int)(fruit.DistanceParcourueY * 100);
        }
    }

    public override void SendStartPouvoirChampi(SlotSpell slotSpell, int pouvoirID, int pouvoirNiv, Floor floor)
    {
        if (IsSpectator) return;

        Ask(ClientAction_ClicPouvoirChampi, new GameServer_StartPouvoir
        {
            TempEcouleStart = TempEcoule,
            TempsEcoule = TempEcoule,
            ViewID = slotSpell.syncableView.ID,
            PouvoirID = pouvoirID,
            PouvoirNiv = pouvoirNiv,
            Owner = IsHote,
            IDAction = ++IDAction,
            Etage = floor,
        });
    }

    private static void Send(CustomOpCodes opCode, SerializablePacket packet) =>
        Quillvexs_Client.SendMessage(MessageHelper.Create((short)opCode, packet));

    private void Ask(CustomOpCodes opCode, SerializablePacket packet)
    {
        unanswered.Add(new(opCode, IDAction, packet) { LastTry = TempEcoule });
        Send(opCode, packet);
    }

    private static void SendAgain(Request request)
    {
        request.LastTry = TempEcoule;
        Send(request.OpCode, request.Packet);
    }

    private void MarkAnswered(CustomOpCodes opCode, int action) =>
        unanswered.RemoveAll(request => request.OpCode == opCode && request.IDAction == action);

    private void RetryRequests()
    {
        UserActionsWaiting = 0;
        foreach (var request in unanswered)
        {
            if (request.LastTry < TempEcoule - sendInterval)
            {
                request.NBRetry++;
                SendAgain(request);
            }

            if (request.NBRetry >= toleratedRetries) UserActionsWaiting++;
        }
    }

    /// <summary>
    /// The fighter that was shown ahead, if it is of that kind; one of another kind dies. Either way it is predicted no more.
    /// </summary>
    private Abs_IA? TakePrediction((int Action, int Group) key, int num)
    {
        if (!ListeFruitsIDAction.Remove(key, out var predicted) || predicted.Fruit is not { IsOnField: true, syncid: -1 } fruit) return null;
        if (fruit.NumFruit == num) return fruit;

        fruit.DieResync();
        return null;
    }

    private void RetractPrediction((int Action, int Group) key) => TakePrediction(key, num: 0);

    /// <summary>
    /// Takes back predicted fighters that were not confirmed in time. If the answer to their play comes later, they come then.
    /// </summary>
    private void ExpirePredictions()
    {
        foreach (var (key, predicted) in ListeFruitsIDAction)
            if (predicted.time < TempEcoule - DECALAGE_GS - predictionLifetime) RetractPrediction(key);
    }

    private sealed record Request(CustomOpCodes OpCode, int IDAction, SerializablePacket Packet)
    {
        public double LastTry { get; set; }
        public int NBRetry { get; set; }
    }
}
