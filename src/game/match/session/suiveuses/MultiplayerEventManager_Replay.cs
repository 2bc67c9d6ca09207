using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Game.Match.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Match.Session;

/// <summary>A recorded match, played on its own clock and from the side of the player who is watched. Its speed is the stage's.</summary>
public sealed class MultiplayerEventManager_Replay : SessionSuiveuse
{
    /// <summary>Seconds after the end of the fight; the result's record follows it by one.</summary>
    private const float attenteDuResultat = 5;

    private static readonly (Key Touche, float Vitesse)[] vitesses = [(Key.O, 0.25f), (Key.P, 1), (Key.M, 2)];

    private readonly Agenda<ActionHistorique> ListeActions;

    /// <summary>The clock of the replay, in unix seconds.</summary>
    private double TActu = -1;
    private bool estRegle;

    /// <exception cref="InvalidDataException">The archive is cut or damaged.</exception>
    public MultiplayerEventManager_Replay(byte[] octets)
    {
        var archive = ReplayArchive.FromBytes(octets);
        version_fruits = archive.version_fruits;
        version_combat = archive.version_combat;
        ListeActions = new((action, _) => LancerActionHistorique(action));
        foreach (var action in archive.Records) ListeActions.Ajouter(action);
    }

    public int version_fruits { get; }
    public int version_combat { get; }

    protected override float DECALAGE_GS => 0;

    public override void Reset()
    {
        base.Reset();
        ListeActions.Clear();
        SetTimeout.Remove(ReglerSansResultat);

        // The replay's speed must not stay for the home.
        Time.Scale = 1;
    }

    public override void StartPartie(int fin_partie)
    {
        if (PartieEnCours) return;

        var debut = (int)GetTimeStamp();
        TActu = debut;

        // As in the match itself: the last minute, whose fighters walk faster, and sudden death must begin where the records have them.
        LancerLHorloge(debut, fin: debut + MultiplayerEventManager_Client.CompteARebours + ParamsPartie.DureePartie);
    }

    public override void Update()
    {
        if (!PartieEnCours || LireLesTouches()) return;

        var aLHeure = GetTimeStamp() > horlogeMin;
        if (aLHeure) TActu += Time.Delta;
        SetTempsRestant(aLHeure ? (float)(FinDePartie - TActu) : ParamsPartie.DureePartie);

        // Also after the end of the fight: the result is a record like the others.
        if (PartieStarted && TempEcoule > 0) ListeActions.AppliquerJusqua(TempEcoule);
        if (!PartieEnCours) return;

        // From zero at its first frame, whatever part of a second the device's clock shows.
        if (!StartPartieWaiting || DoStartPartie()) TempEcoule = TActu - TSDebutPartie;
    }

    public override void RecompenseReady(IIncommingMessage recompense) => Regler(recompense.Deserialize(new GameServer_FinPartieResultat()));

    /// <summary>From here on the player has no way to leave: an archive whose result is lost must not trap them.</summary>
    protected override void MontrerLaFin()
    {
        base.MontrerLaFin();
        SetTimeout.Add(ReglerSansResultat, attenteDuResultat);
    }

    protected override void Retirer(Abs_IA fruit)
    {
        if (fruit.IsTower) fruit.JustDestroy();
        else fruit.DieNoSynchro();
    }

    private static bool LireLesTouches()
    {
        if (Input.IsPressed(Key.Back))
        {
            EvenementsDePartie.QuitterLeReplay();
            return true;
        }

        foreach (var (touche, vitesse) in vitesses)
        {
            if (!Input.IsPressed(touche)) continue;

            Time.Scale = vitesse;
            return true;
        }

        return false;
    }

    private void ReglerSansResultat() => Regler(new());

    private void Regler(GameServer_FinPartieResultat fin)
    {
        if (estRegle) return;

        estRegle = true;
        EvenementsDePartie.Regler(_lastPartieStatus, fin.resultat);
    }

    private void LancerActionHistorique(ActionHistorique action)
    {
        switch (action)
        {
            case GameServer_ActionFruitBase geste:
                // Unlike a live match, a replay has all records: an unknown fighter is not created from its state.
                if (Fruit(geste.ViewID) is { } fruit) Appliquer(geste, fruit, idAction: 0);
                else TropTard(geste);
                break;
            case GameServer_InstancierFruit pop: Amener(pop); break;
            case GameServer_InstancierTour tour: Appliquer(tour); break;
            case GameServer_InstancierAbsInvoc invoc: Appliquer(invoc); break;
            case GameServer_LancerProjectileAbsInvoc tir: Appliquer(tir); break;
            case GameServer_StartPouvoir usage: Appliquer(usage); break;
            case GameServer_MajSlotSpell date: Appliquer(date); break;
            case GameServer_MajJauge jauge: Appliquer(jauge); break;
            case GameServer_MajDeck mains: Appliquer(mains); break;
            case GameServer_Score score: Appliquer(score); break;
            case GameServer_AfficheEmote emote: Appliquer(emote); break;
            case GameServer_FinPartie fin:
                EtoilesFinales(fin.EtoileJ1, fin.EtoileJ2);
                FinPartieClient(fin.Etat);
                break;
            case GameServer_FinPartieResultat resultat: Regler(resultat); break;
        }
    }

    private void Amener(GameServer_InstancierFruit pop)
    {
        if (!pop.Autorise) return;

        var idaction = AMoi(pop.Owner) && pop.Fromspell == -1 ? pop.IDAction : -1;
        for (var i = 0; i < pop.ViewIDs.Count; i++)
            if (Creer(pop, groupe: i - 1, idaction) is { } fruit) Lacher(fruit, pop.ViewIDs[i], pop, coutnectar: -1);

        LireLaMain(pop);
    }
}
