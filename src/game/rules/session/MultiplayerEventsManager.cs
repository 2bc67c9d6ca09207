using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Session;

/// <summary>
/// Every event of a match goes through here: it is asked for, and it happens where the installed session applies it. In a local
/// match that is inside the same call, so never trust what you read before a request.
/// </summary>
public static class MultiplayerEventsManager
{
    private const int never = int.MaxValue;

    /// <summary>A clock that shows no more than this has not been set.</summary>
    internal const double MinClock = 1000;

    /// <summary>With fewer seconds than that gone from the clock, a match still begins with its countdown.</summary>
    private const int toleratedDelay = 8;

    private static int cntErr;
    private static bool reseted;

    public static IMultiplayerEventManager? Implementation { get; private set; }

    /// <summary>This device decides the match.</summary>
    public static bool IsGameServer { get; private set; }

    /// <summary>The clock runs.</summary>
    public static bool PartieEnCours { get; private set; }

    /// <summary>The start moment has been reached.</summary>
    public static bool PartieStarted { get; private set; }
    public static bool StartPartieWaiting { get; private set; }
    public static bool PartieFinie { get; set; }

    /// <summary>1 won, 0 draw, -1 lost, -100 none.</summary>
    public static int _lastPartieStatus { get; set; } = -100;

    /// <summary>In unix seconds, like <see cref="TSDebutPartie"/>.</summary>
    public static double FinDePartie { get; set; } = never;
    public static int TSDebutPartie { get; set; }

    /// <summary>Seconds of play.</summary>
    public static double TempEcoule { get; set; }
    public static bool IsHote { get; set; }

    /// <summary>The versions of the rules that the replayed match was played by.</summary>
    public static int VersionFruits { get; private set; }
    public static int VersionCombat { get; private set; }

    public static void StartLocal() => Install(new MultiplayerEventManager_Local(), isGameServer: true);

    public static void StartClient() => Follow(new MultiplayerEventManager_Client());

    /// <summary>Installs the replay of the archive that the server has sent last.</summary>
    /// <exception cref="InvalidDataException">It is missing, cut or damaged: nothing is installed.</exception>
    public static void StartReplay()
    {
        var replay = new MultiplayerEventManager_Replay(FromGestionPartie.replay ?? []);
        VersionFruits = replay.version_fruits;
        VersionCombat = replay.version_combat;
        Follow(replay);
    }

    public static void Install(IMultiplayerEventManager session, bool isGameServer)
    {
        PartieFinie = false;
        IsGameServer = isGameServer;
        Implementation = session;
    }

    public static void Reset()
    {
        PartieFinie = true;
        PartieStarted = false;
        PartieEnCours = false;
        StartPartieWaiting = false;
        FinDePartie = never;
        TSDebutPartie = never;
        TempEcoule = 0;
        _lastPartieStatus = -100;
        Implementation?.Reset();
        Implementation = null;
        SyncableObjects.Reset();
        PartieController.TempsRestant = ParamsPartie.DureePartie;
    }

    /// <summary>Called once, when the objects of the match scene have had their first frame.</summary>
    public static void Start() => Implementation?.Start();

    public static void Update()
    {
        if (!PartieEnCours) return;

        if (Input.IsPressed(Key.Back) && Quillvexs_Client.type_de_partie == TypeDePartie.entrainement) MatchEvents.Abandon();
        else Implementation?.Update();
    }

    /// <summary>Starts the clock. The match begins at the start moment that the session sets.</summary>
    public static void StartPartie(int fin_partie)
    {
        if (PartieEnCours || Implementation is null) return;

        Implementation.StartPartie(fin_partie);
        PartieEnCours = true;
        StartPartieWaiting = true;
        Update();
    }

    /// <summary>Begins the match once its start moment has come; false until then.</summary>
    /// <param name="now">In unix seconds, by the clock of the session.</param>
    internal static bool DoStartPartie(double now)
    {
        if (now <= MinClock || now < TSDebutPartie) return false;

        StartPartieWaiting = false;
        GameShell.Current?.HideLoader();
        if (PartieController.TempsRestant > ParamsPartie.DureePartie - toleratedDelay) PartieController.Instance?.StartPartie();
        else PartieController.Instance?.StartPartieLatter();
        PartieStarted = true;
        return true;
    }

    /// <summary>Ends the match: 1 won, 0 draw, -1 lost, for this device's player. Only the first call counts.</summary>
    public static void PartieTerminee(int status)
    {
        if (!PartieFinie) Implementation?.PartieTerminee(status);
    }

    /// <summary>The time shown only ever goes down.</summary>
    public static void SetTempsRestant(float reste)
    {
        reste = Math.Min(reste, ParamsPartie.DureePartie);
        if (reste < PartieController.TempsRestant) PartieController.TempsRestant = reste;
    }

    /// <summary>
    /// Lets a match that is decided on this machine go on where it was when the machine fell asleep; a server elsewhere has gone on
    /// meanwhile. The next ping would correct the clock too late: a match whose time seems to have run out ends as one without a network.
    /// </summary>
    public static void AddSleepTime(double seconds)
    {
        if (IsGameServer) FinDePartie += seconds;
        else if (ParamServeur.IsServerLocal) SyncableObjects.AddSleepTime(seconds);
    }

    public static bool IsModeLag() => Implementation is IMultiplayerEventManager_Client client && client.IsModeLag();

    public static int GetPopFruitWaiting() => (Implementation as IMultiplayerEventManager_Client)?.GetPopFruitWaiting() ?? 0;

    /// <summary>A star has been won. No session has anything to do then: a referee has told the score at the tower's fall.</summary>
    public static void SendScore() { }

    public static void SendStartPartie() => Implementation?.SendStartPartie();

    public static void SendDestroy(Abs_IA ia) => Implementation?.SendDestroy(ia);

    public static void SendEmote(bool QuelJoueur, int emote) => Implementation?.SendEmote(QuelJoueur, emote);

    public static void SendPopAbsInvoc(bool QuelJoueur, int Quantite, int Degats, int PositionCible, int type, Floor floor) =>
        Implementation?.SendPopAbsInvoc(QuelJoueur, Quantite, Degats, PositionCible, type, floor);

    public static void SendLanceProjectileAbsInvoc(Abs_Invocations invoc, int IDCible, Floor floor) =>
        Implementation?.SendLanceProjectileAbsInvoc(invoc, IDCible, floor);

    public static void SendStartPouvoirChampi(SlotSpell slotSpell, int pouvoirID, int pouvoirNiv, Floor floor) =>
        Implementation?.SendStartPouvoirChampi(slotSpell, pouvoirID, pouvoirNiv, floor);

    /// <summary>The number of the play, even when it was refused; -1 without a match.</summary>
    public static int SendLanceStack(
        int id_stack, int cout_nectar, bool choixJoueur, Floor floor, int defaultIdAction, int posX, bool discount) =>
        Implementation?.SendLanceStack(id_stack, cout_nectar, choixJoueur, floor, defaultIdAction, posX, discount) ?? -1;

    public static void SendLanceStackIA(int id_fruit, float delaiSpawn, int lev, bool joueur_local, int num_ce_joueur, Floor floor, int posx)
    {
        if (!PartieFinie) Implementation?.SendLanceStackIA(id_fruit, delaiSpawn, lev, joueur_local, num_ce_joueur, floor, posx);
    }

    /// <summary>
    /// Asks for fighters to come onto the field. Pass the optional arguments by name; the default floor is the bottom one.
    /// </summary>
    /// <param name="fromspell">-1 for a card play, whose whole group comes; else 1 or the id of the fighter that brings this one.</param>
    /// <param name="posx">Hundredths of a lane unit; so is <paramref name="posy"/>. Without them they come where that fighter
    /// stands.</param>
    /// <param name="IdAction">The number of the play: what comes twice under the same one comes once.</param>
    /// <param name="vieActu">Above 0: the damage it has already taken, plus 1.</param>
    /// <param name="typeFruit">1: it has been transformed.</param>
    public static void SendPopFruit(
        int id_fruit, float delaiSpawn, int lev, int fromspell, bool joueur_local, int num_ce_joueur = 0, int posx = -1, int posy = -1,
        int IdAction = -1, bool ChoixJoueur = false, Floor floor = Floor.bottom, List<int>? SyncStack = null, int vieActu = -1,
        byte typeFruit = 0) =>
        Implementation?.SendPopFruit(
            id_fruit, delaiSpawn, lev, fromspell, joueur_local, num_ce_joueur, posx, posy, IdAction, ChoixJoueur, floor, SyncStack, vieActu,
            typeFruit);

    public static void SendPopTour(bool IsLeft, Floor floor) => Implementation?.SendPopTour(IsLeft, floor);

    public static void SendChangeEtat(Abs_IA absIa, int Etat, int CibleID)
    {
        if (Implementation is not null)
        {
            cntErr = 0;
            reseted = false;
            Implementation.SendChangeEtat(absIa, Etat, CibleID);
            return;
        }

        // A fighter that outlived its match asks every frame: one reset is enough.
        if (cntErr++ <= 1000 || reseted) return;

        reseted = true;
        GameShell.Current?.ResetGame();
    }

    public static void SendHit(Abs_IA absIa, int VieApres, int IDPouvoir, int NivPouvoir, int IDProjectile, int IDFrom) =>
        Implementation?.SendHit(absIa, VieApres, IDPouvoir, NivPouvoir, IDProjectile, IDFrom);

    public static void SendLanceProjectile(Abs_IA absIa) => Implementation?.SendLanceProjectile(absIa);

    public static void SendRepousse(Abs_IA absIa, float perc, float multSpeed, float dureeEtourdi) =>
        Implementation?.SendRepousse(absIa, perc, multSpeed, dureeEtourdi);

    /// <param name="SendAllDatas">Other devices are told its whole state with it, not only its place.</param>
    public static void SendCallFunction(
        Abs_IA absIa, int idFunction, int int0 = -1, int int1 = -1, int int2 = -1, int int3 = -1, bool SendAllDatas = false) =>
        Implementation?.SendCallFunction(absIa, idFunction, int0, int1, int2, int3, SendAllDatas);

    public static void SendInfosFruit(Abs_IA absIa) => Implementation?.SendInfosFruit(absIa, atallcost: false);

    public static void SendMajJauge(
        bool isleft, int NumCeJoueur, bool isBoost, bool isGel, short nectarActu, float Factu, float gainNectar) =>
        Implementation?.SendMajJauge(isleft, NumCeJoueur, isBoost, isGel, nectarActu, Factu, gainNectar);

    /// <summary>Puts everything back as it was at the start of the process.</summary>
    internal static void Forget()
    {
        Reset();
        IsGameServer = IsHote = reseted = false;
        VersionFruits = VersionCombat = cntErr = 0;
    }

    private static void Follow(FollowerSession session)
    {
        Install(session, isGameServer: false);
        Quillvexs_Client.eventManager = session;
    }
}
