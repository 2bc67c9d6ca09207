using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Params;
using static Pellomar.Common.CustomOpCodes;
using static Pellomar.Game.Match.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Match.Session;

// What the player does. A card is paid and seen at once, ahead of the server's answer; a mushroom waits for it.
public sealed partial class MultiplayerEventManager_Client
{
    private const float entreDeuxEnvois = 2.5f;

    /// <summary>After that many repetitions the line counts as bad.</summary>
    private const int relancesTolerees = 3;

    /// <summary>Seconds for which fighters wait for the server's word, besides the delay of the timeline.</summary>
    private const float vieDesPredictions = 1;

    /// <summary>Cards and mushrooms that are sent again and again, until the server answers.</summary>
    private readonly List<Demande> sansReponse = [];

    /// <summary>Own card plays whose answer has not been applied yet.</summary>
    private readonly List<int> ListePopFruitsWaiting = [];

    /// <summary>The fighters that are shown ahead, and since when.</summary>
    private readonly Dictionary<(int Action, int Groupe), (Abs_IA Fruit, double time)> ListeFruitsIDAction = [];
    private readonly Dictionary<int, int> CoutNectarIdAction = [];

    /// <summary>The number of this player's last play.</summary>
    private int IDAction;

    private static bool Spectateur => ParamsPartie.ForSpectator > 0;

    public override int GetPopFruitWaiting() => ListePopFruitsWaiting.Count;

    /// <summary>
    /// Plays that went into a dead connection are repeated at once, not when their turn comes: the field would stand still meanwhile.
    /// </summary>
    public override void LigneRetablie() => sansReponse.ForEach(Renvoyer);

    /// <summary>The face is shown when it comes back.</summary>
    public override void SendEmote(bool QuelJoueur, int emote) => Envoyer(ClientAction_SendEmote, new GameServer_AfficheEmote
    {
        Owner = QuelJoueur == IsHote,
        NumCeJoueur = ParamsPartie.NumCeJoueur,
        IdEmote = emote,
    });

    public override int SendLanceStack(
        int id_stack, int cout_nectar, bool choixJoueur, Floor floor, int defaultIdAction, int posX, bool discount)
    {
        if (Spectateur) return 0;

        ListePopFruitsWaiting.Add(++IDAction);
        PartieController._quantityElixir -= cout_nectar;
        CoutNectarIdAction[IDAction] = cout_nectar;
        Demander(ClientAction_ClicStack, new ClientAction_ClickStack_Packet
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
        if (IdAction == -1 || fromspell != -1 || !joueur_local || Spectateur) return;

        var pop = new GameServer_InstancierFruit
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
        for (var groupe = premier; groupe < ParamsJeu.GetQuantSpawn(id_fruit); groupe++)
        {
            if ((Reprendre((IdAction, groupe), id_fruit) ?? Creer(pop, groupe, IdAction)) is not { } fruit) continue;

            fruit.syncid = -1;
            ListeFruitsIDAction[(IdAction, groupe)] = (fruit, TempEcoule);

            // As the server places them: the others of a group count from the first.
            if (groupe == premier) pop.posy = (int)(fruit.DistanceParcourueY * 100);
        }
    }

    public override void SendStartPouvoirChampi(SlotSpell slotSpell, int pouvoirID, int pouvoirNiv, Floor floor)
    {
        if (Spectateur) return;

        Demander(ClientAction_ClicPouvoirChampi, new GameServer_StartPouvoir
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

    private static void Envoyer(CustomOpCodes opCode, SerializablePacket paquet) =>
        Quillvexs_Client.SendMessage(MessageHelper.Create((short)opCode, paquet));

    private void Demander(CustomOpCodes opCode, SerializablePacket paquet)
    {
        sansReponse.Add(new(opCode, IDAction, paquet) { LastTry = TempEcoule });
        Envoyer(opCode, paquet);
    }

    private static void Renvoyer(Demande demande)
    {
        demande.LastTry = TempEcoule;
        Envoyer(demande.OpCode, demande.Paquet);
    }

    private void Repondu(CustomOpCodes opCode, int action) =>
        sansReponse.RemoveAll(demande => demande.OpCode == opCode && demande.IDAction == action);

    private void Relancer()
    {
        UserActionsWaiting = 0;
        foreach (var demande in sansReponse)
        {
            if (demande.LastTry < TempEcoule - entreDeuxEnvois)
            {
                demande.NBRetry++;
                Renvoyer(demande);
            }

            if (demande.NBRetry >= relancesTolerees) UserActionsWaiting++;
        }
    }

    /// <summary>
    /// The fighter that was shown ahead, if it is of that kind; one of another kind dies. Either way it is predicted no more.
    /// </summary>
    private Abs_IA? Reprendre((int Action, int Groupe) cle, int num)
    {
        if (!ListeFruitsIDAction.Remove(cle, out var predit) || predit.Fruit is not { SurLeTerrain: true, syncid: -1 } fruit) return null;
        if (fruit.NumFruit == num) return fruit;

        fruit.DieResync();
        return null;
    }

    private void Dementir((int Action, int Groupe) cle) => Reprendre(cle, num: 0);

    /// <summary>The play goes on: if its answer comes later, its fighters come then.</summary>
    private void ExpirerLesPredictions()
    {
        foreach (var (cle, predit) in ListeFruitsIDAction)
            if (predit.time < TempEcoule - DECALAGE_GS - vieDesPredictions) Dementir(cle);
    }

    private sealed record Demande(CustomOpCodes OpCode, int IDAction, SerializablePacket Paquet)
    {
        public double LastTry { get; set; }
        public int NBRetry { get; set; }
    }
}
