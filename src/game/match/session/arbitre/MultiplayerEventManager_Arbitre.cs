using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using static Pellomar.Game.Match.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Match.Session;

/// <summary>
/// The local session, deciding for players who are elsewhere. The near side is the host's. Each event is told before it is applied, since
/// applying it may lead to the next: a hit comes before the death that it causes.
/// </summary>
/// <param name="sieges">The seats of people; a bot has none.</param>
/// <param name="diffuser">Gets what all players are to hear.</param>
internal sealed partial class MultiplayerEventManager_Arbitre(IReadOnlyList<Siege> sieges, Action<CustomOpCodes, SerializablePacket> diffuser)
    : MultiplayerEventManager_Local
{
    /// <summary>Between two events of one frame; the 32 bits of the wire still tell them apart at the end of the longest match.</summary>
    private const double unInstant = 0.0001;

    private double dernierInstant;
    private int majJauges;

    /// <summary>All that has been told, for the replay.</summary>
    public List<ActionHistorique> Historique { get; } = [];

    /// <summary>How it has ended; null while it runs.</summary>
    public GameServer_FinPartie? Fin { get; private set; }

    protected override bool JoueurPresent => false;

    /// <summary>Before its own start a player throws events away.</summary>
    private static bool EnJeu => PartieEnCours && !StartPartieWaiting && !PartieFinie;

    public override void StartPartie(int fin_partie)
    {
        FinDePartie = fin_partie;
        TSDebutPartie = fin_partie - ParamsPartie.DureePartie - MultiplayerEventManager_Client.CompteARebours;
        PartieEnCours = true;
        StartPartieWaiting = true;
    }

    public override void Update()
    {
        var maintenant = ModelPrincipal.GetTimeStampSec();
        if (StartPartieWaiting)
        {
            DoStartPartie(maintenant);
            if (StartPartieWaiting) return;

            Publier(Mains());
            Publier(Jauge(hote: true));
            Publier(Jauge(hote: false));
        }

        TempEcoule = maintenant - TSDebutPartie;
        SetTempsRestant((float)(FinDePartie - maintenant));
        if (EnJeu) FaireLAppel();
        AttendreLesEtoiles();
    }

    public override void PartieTerminee(int status)
    {
        Arreter(status);
        Fin = Dater(new GameServer_FinPartie { Etat = status, EtoileJ1 = PartieController.StarP1, EtoileJ2 = PartieController.StarP2 });
    }

    /// <summary>Faces travel at any time, even before the start and after the end.</summary>
    public override void SendEmote(bool QuelJoueur, int emote)
    {
        var paquet = Dater(new GameServer_AfficheEmote { Owner = QuelJoueur, IdEmote = emote });
        if (EnJeu) Historique.Add(paquet);
        diffuser(paquet.OpCode, paquet);
        base.SendEmote(QuelJoueur, emote);
    }

    public override void SendStartPouvoirChampi(SlotSpell slotSpell, int pouvoirID, int pouvoirNiv, Floor floor) =>
        Lancer(slotSpell, new() { PouvoirID = pouvoirID, PouvoirNiv = pouvoirNiv, Etage = floor });

    public override void SendMajJauge(
        bool isleft, int NumCeJoueur, bool isBoost, bool isGel, short nectarActu, float Factu, float gainNectar) =>
        Publier(Jauge(isleft));

    protected override void Poser(GameServer_InstancierAbsInvoc ordre) => base.Poser(Publier(ordre));

    protected override void Tirer(Abs_Invocations invoc, GameServer_LancerProjectileAbsInvoc tir) => base.Tirer(invoc, Publier(tir));

    private T Dater<T>(T evenement) where T : ActionHistorique
    {
        evenement.TempsEcoule = dernierInstant = Math.Max(TempEcoule, dernierInstant + unInstant);
        return evenement;
    }

    /// <summary>For what only one player hears: however much that one asks, the date that both share stays where it is.</summary>
    private T DaterPourUn<T>(T evenement) where T : ActionHistorique
    {
        evenement.TempsEcoule = Math.Max(TempEcoule, dernierInstant);
        return evenement;
    }

    private T Publier<T>(T evenement) where T : ActionHistorique
    {
        if (!EnJeu) return evenement;

        Historique.Add(Dater(evenement));
        diffuser(evenement.OpCode, evenement);
        return evenement;
    }

    private GameServer_MajJauge Jauge(bool hote)
    {
        var jauge = PartieController.Jauge(hote);
        return new()
        {
            IDAction = ++majJauges,
            Owner = hote,
            IsBoost = jauge.NectarBoost,
            IsGel = jauge.Frozen,
            NectarActu = jauge.QuantityElixir,
            Factu = jauge.valueFantome,
            GainNectar = jauge.ValueIncrementation,
        };
    }

    private GameServer_MajDeck Mains() => new()
    {
        SyncStackHote = Cartes(hote: true),
        SyncStackAdv = Cartes(hote: false),
        SyncUseSolde = PartieController.nbUseSoldesJ1,
        SyncUseSoldeJ2 = PartieController.nbUseSoldesJ2,
    };

    private List<int> Cartes(bool hote) =>
        sieges.FirstOrDefault(siege => siege.Hote == hote)?.Main.Ordre() ?? PartieController.SyncStackWriteAdv((hote, 0));
}
