/*
 * Starts matches and training through MatchLauncher.Current, and fetches an archived match from
 * the server to watch it again. LancerReplay keeps the match, the player's number and the
 * completion in static fields, because the archive arrives later in RetourLancerReplay, which
 * gives all of it to OpenReplay. Reply then turns the outcome into a status for the caller.
 * PartieEnCours rises when a match or training is asked for, and falls in PartieTerminee or Reset.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>What the screens ask for to play a match, or to watch one again.</summary>
public static class ActionsJeu
{
    /// <summary>
    /// There is one slot for a replay request: a second LancerReplay before the answer replaces
    /// these three values.
    /// </summary>
    private static Action<StatusLancerReplay>? OnLancerReplayReponse;
    private static ModelInfoDuel? PartieReplay;
    private static int NoJoueurReplay;

    public enum StatusLancerReplay
    {
        ok,
        replay_non_disponible,
    }

    /// <summary>From the click until the home is shown again.</summary>
    public static bool PartieEnCours { get; private set; }

    public static void AfficheJeu()
    {
        PartieEnCours = true;
        MatchLauncher.Current?.LaunchMatch();
    }

    public static void AfficheJeuOffline()
    {
        PartieEnCours = true;
        MatchLauncher.Current?.LaunchTraining();
    }

    public static void PartieTerminee() => PartieEnCours = false;

    public static void LancerReplay(ModelInfoDuel infoPartie, int NoJoueur, Action<StatusLancerReplay>? OnReponse)
    {
        // The pattern also fails on a null infoPartie. An idArchive of 12 with a serveurArchive of
        // 0 is refused at once, and the stored request stays as it was.
        if (infoPartie is not { idArchive: > 0, serveurArchive: > 0 })
        {
            OnReponse?.Invoke(StatusLancerReplay.replay_non_disponible);
            return;
        }

        PartieReplay = infoPartie;
        NoJoueurReplay = NoJoueur;
        OnLancerReplayReponse = OnReponse;
        ControllerExternalData.SendAction(new PHP_Client_Partie_RecupArchive
        {
            id_archive = infoPartie.idArchive,
            serveur_archive = infoPartie.serveurArchive,
            callback_binary = RetourLancerReplay,
        });
    }

    public static void Reset()
    {
        OnLancerReplayReponse = null;
        // An archive that arrives after this finds no match to open and takes the failure path in
        // RetourLancerReplay.
        PartieReplay = null;
        NoJoueurReplay = 0;
        PartieEnCours = false;
    }

    private static void RetourLancerReplay(byte[] archive)
    {
        // A duel has begun meanwhile: somebody waits for the player there, and nobody for this.
        if (MatchLauncher.IsLaunching)
        {
            OnLancerReplayReponse = null;
            return;
        }

        if (archive is not { Length: > 0 } || PartieReplay is null || MatchLauncher.Current is null)
        {
            Reply(isLaunched: false);
            return;
        }

        try
        {
            // Set before OpenReplay is called, and cleared again in the catch so that a failed
            // archive does not stay behind.
            FromGestionPartie.replay = archive;
            MatchLauncher.Current.OpenReplay(PartieReplay, NoJoueurReplay, Reply);
        }
        // Whatever is wrong with an archive, the home goes on.
        catch (Exception error)
        {
            Log.Warn($"[ActionsJeu] RetourLancerReplay: {error.Message}");
            FromGestionPartie.replay = null;
            Reply(isLaunched: false);
        }
    }

    private static void Reply(bool isLaunched)
    {
        Completion.Take(ref OnLancerReplayReponse)?.Invoke(isLaunched ? StatusLancerReplay.ok : StatusLancerReplay.replay_non_disponible);
    }
}
