/*
 * Turns the server's messages into a match on this device's screen. OnEventReceived_Client answers
 * a few kinds at once and files the rest in one agenda per kind; Update then calls
 * AppliquerLesEchus, which plays whatever has come due. TempEcoule, the seconds since
 * TSDebutPartie, is what both sides of that exchange measure by. StartPartie must have set the
 * clock before Update or any message but an emote has an effect, and Reset empties the agendas and
 * the records of plays between matches.
 */
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Game.Match.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Match.Session;

/// <summary>
/// A match that a game server decides. It is shown a little behind the server's clock, so that each event is there before its moment.
/// </summary>
public sealed partial class MultiplayerEventManager_Client : SessionSuiveuse
{
    /// <summary>Seconds from the zero of a match's clock to the moment when its time begins to run down.</summary>
    public const int CompteARebours = 4;

    /// <summary>Whoever starts later than that many seconds has missed something.</summary>
    private const int retardMax = 5;

    private readonly Agenda<GameServer_InstancierTour> ListePopTours;
    private readonly Agenda<GameServer_InstancierFruit> ListePopFruits;
    private readonly Agenda<GameServer_ActionFruitBase> ListeActionFruits;
    private readonly Agenda<GameServer_InstancierAbsInvoc> PopAbsInvocWaiting;
    private readonly Agenda<GameServer_LancerProjectileAbsInvoc> ProjectileAbsInvocWaiting;
    private readonly Agenda<GameServer_MajJauge> MajJaugesWaiting;
    private readonly Agenda<GameServer_Score> MajScoreWaiting;

    public MultiplayerEventManager_Client()
    {
        // Lambdas drop the envelope's number where the order alone is enough; Amener, Agir and
        // MajJauge keep it, to compare it with what has already been applied.
        ListePopTours = new((tour, _) => Appliquer(tour));
        ListePopFruits = new(Amener);
        ListeActionFruits = new(Agir);
        PopAbsInvocWaiting = new((invoc, _) => Appliquer(invoc));
        ProjectileAbsInvocWaiting = new((tir, _) => Appliquer(tir));
        MajJaugesWaiting = new(MajJauge);
        MajScoreWaiting = new((score, _) => Appliquer(score));
    }

    protected override float DECALAGE_GS => Quillvexs_Client.DecalageGS;

    public override double GetTimeStamp() => base.GetTimeStamp() - SyncableObjects.DecalageLocal;

    public override void Start()
    {
        base.Start();
        nb_mode_lag = 0;
        UserActionsWaiting = 0;
        ModeLag = false;
        IDAction = ParamsPartie.IDAction;
    }

    public override void Reset()
    {
        base.Reset();
        ListePopTours.Clear();
        ListePopFruits.Clear();
        ListeActionFruits.Clear();
        PopAbsInvocWaiting.Clear();
        ProjectileAbsInvocWaiting.Clear();
        MajJaugesWaiting.Clear();
        MajScoreWaiting.Clear();
        // A pair left here would make Amener take a play of the next match for one already told,
        // and skip its fighters.
        ListeActionsValides.Clear();
        ListeFruitsIDAction.Clear();
        ListePopFruitsWaiting.Clear();
        sansReponse.Clear();
        if (ModeLag) Coquille.Actuelle?.MontrerErrReseau(false);
    }

    /// <summary>
    /// The start is counted back from the end: with an end at 1000 and a match of 180 seconds, the
    /// clock's zero is 1000 - 180 - 4 = 816. A repeated call while the match runs changes nothing.
    /// </summary>
    public override void StartPartie(int fin_partie)
    {
        if (!PartieEnCours) LancerLHorloge(debut: fin_partie - ParamsPartie.DureePartie - CompteARebours, fin_partie);
    }

    public override void Update()
    {
        if (!PartieEnCours) return;

        if (Input.IsPressed(Key.Back) && Quillvexs_Client.type_de_partie == TypeDePartie.entrainement)
        {
            EvenementsDePartie.Abandonner();
            return;
        }

        var maintenant = GetTimeStamp();
        // Until the clock has passed horlogeMin, the full duration is shown instead of a
        // difference with an unset time.
        SetTempsRestant(maintenant > horlogeMin ? (float)(FinDePartie - maintenant) : ParamsPartie.DureePartie);
        if (PartieStarted)
        {
            GestionLag();
            if (TempEcoule > 0 && !PartieFinie) AppliquerLesEchus();
        }

        Patienter();
        // The match may have ended in the calls above, and its clock must then stay where it is.
        if (!PartieEnCours) return;

        if (!StartPartieWaiting)
        {
            // Set after the agendas have been played, so what comes due through this value is
            // applied on the next frame.
            TempEcoule = maintenant - TSDebutPartie;
        }
        else if (DoStartPartie())
        {
            // A start at 6 seconds asks for the whole state again; one at exactly 5 does not.
            if (TempEcoule > retardMax) DemandeResync();
            finManquee?.Invoke();
        }
    }

    public override void OnEventReceived_Client(IIncommingMessage message, int idAction)
    {
        var evenement = DatasHelper.Create((CustomOpCodes)message.OpCode);
        // Emotes pass even before the match and after its end; everything else is dropped then,
        // not kept for later.
        if (evenement is null || (evenement is not GameServer_AfficheEmote && (!PartieEnCours || PartieFinie))) return;

        switch (message.Deserialize(evenement))
        {
            case GameServer_InstancierFruit pop:
                // The answer is noted on arrival, while the fighters themselves wait in the agenda
                // for their moment.
                if (AMoi(pop.Owner)) Repondu(CustomOpCodes.ClientAction_ClicStack, pop.IDAction);
                ListePopFruits.Recevoir(pop, idAction, TempEcoule);
                break;
            case GameServer_InstancierTour tour: ListePopTours.Recevoir(tour, idAction, TempEcoule); break;
            case GameServer_ActionFruitBase action: ListeActionFruits.Ajouter(action, idAction); break;
            case GameServer_InstancierAbsInvoc invoc: PopAbsInvocWaiting.Recevoir(invoc, idAction, TempEcoule); break;
            case GameServer_LancerProjectileAbsInvoc tir: ProjectileAbsInvocWaiting.Recevoir(tir, idAction, TempEcoule); break;
            case GameServer_MajJauge jauge: MajJaugesWaiting.Recevoir(jauge, idAction, TempEcoule); break;
            // LastMajScore takes the score on arrival, so it can be ahead of the one on screen.
            case GameServer_Score score: MajScoreWaiting.Recevoir(LastMajScore = score, idAction, TempEcoule); break;
            case GameServer_StartPouvoir usage: Confirmer(usage); break;
            case GameServer_MajSlotSpell date: Appliquer(date); break;
            // A hand that comes while plays still await their answer may not count them yet. It is
            // dropped, not put off.
            case GameServer_MajDeck mains when ListePopFruitsWaiting.Count == 0: Appliquer(mains); break;
            case GameServer_AfficheEmote emote: Appliquer(emote); break;
        }
    }

    /// <summary>
    /// By the clock of the frame before. The order of the kinds is part of the protocol: no fighter acts before it is there.
    /// </summary>
    private void AppliquerLesEchus()
    {
        ListePopTours.AppliquerJusqua(TempEcoule);
        ListePopFruits.AppliquerJusqua(TempEcoule);
        ListeActionFruits.AppliquerJusqua(TempEcoule);
        PopAbsInvocWaiting.AppliquerJusqua(TempEcoule);
        ProjectileAbsInvocWaiting.AppliquerJusqua(TempEcoule);
        Relancer();
        // Gauges come after the fighters because MajJauge reads ListePopFruitsWaiting and
        // LastIdActionPopFruit, which Amener has just brought up to date.
        MajJaugesWaiting.AppliquerJusqua(TempEcoule);
        MajScoreWaiting.AppliquerJusqua(TempEcoule);
        // Last, so that an answer due on this very frame is used before its prediction can expire.
        ExpirerLesPredictions();
    }
}
