/*
 * Starts matches and replays through the current launcher, and remembers whether a match is under
 * way. A replay takes two steps: LancerReplay stores the request and asks for the archive, then
 * RetourLancerReplay hands the bytes to the launcher. Repondre tells the caller how it went, at
 * most once for each request.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Web;

/// <summary>What the screens ask for to play a match, or to watch one again.</summary>
public static class ActionsJeu
{
    /// <summary>
    /// These three carry a replay request over to its reply. There is one set, so a later request
    /// takes the place of an earlier one.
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

    /// <summary>
    /// The flag is set before the launcher runs, so whatever that triggers already sees a match in
    /// progress.
    /// </summary>
    public static void AfficheJeu()
    {
        PartieEnCours = true;
        Lanceur.Actuel?.AfficheJeuOnline();
    }

    public static void AfficheJeuOffline()
    {
        PartieEnCours = true;
        Lanceur.Actuel?.AfficheJeuOffline();
    }

    public static void PartieTerminee() => PartieEnCours = false;

    public static void LancerReplay(ModelInfoDuel infoPartie, int NoJoueur, Action<StatusLancerReplay>? OnReponse)
    {
        // A null match fails this pattern as well as a number of 0 or less. The answer is given at
        // once, and a request already waiting is left alone.
        if (infoPartie is not { idArchive: > 0, serveurArchive: > 0 })
        {
            OnReponse?.Invoke(StatusLancerReplay.replay_non_disponible);
            return;
        }

        // Stored before sending, because the reply reads them.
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

    /// <summary>
    /// The waiting callback is dropped without being called; an archive that arrives later finds no
    /// match and starts nothing.
    /// </summary>
    public static void Reset()
    {
        OnLancerReplayReponse = null;
        PartieReplay = null;
        NoJoueurReplay = 0;
        PartieEnCours = false;
    }

    private static void RetourLancerReplay(byte[] archive)
    {
        // A duel has begun meanwhile: somebody waits for the player there, and nobody for this.
        if (Lanceur.EnLancement)
        {
            // Dropped without an answer, not even a failure.
            OnLancerReplayReponse = null;
            return;
        }

        if (archive is not { Length: > 0 } || PartieReplay is null || Lanceur.Actuel is null)
        {
            Repondre(lance: false);
            return;
        }

        try
        {
            // Set before the launch and taken back if that throws, so no broken archive is left
            // behind.
            FromGestionPartie.replay = archive;
            Lanceur.Actuel.LancerReplay(PartieReplay, NoJoueurReplay, Repondre);
        }
        // Whatever is wrong with an archive, the home goes on.
        catch (Exception erreur)
        {
            Log.Warn($"[ActionsJeu] RetourLancerReplay: {erreur.Message}");
            FromGestionPartie.replay = null;
            Repondre(lance: false);
        }
    }

    private static void Repondre(bool lance)
    {
        // Emptied before the call. If the launcher has already answered and then throws, the
        // second answer from the catch finds nothing to call.
        var reponse = OnLancerReplayReponse;
        OnLancerReplayReponse = null;
        reponse?.Invoke(lance ? StatusLancerReplay.ok : StatusLancerReplay.replay_non_disponible);
    }
}
