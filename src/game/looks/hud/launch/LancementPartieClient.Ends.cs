/*
 * Closes a match, whether it ended with a result, without one, or was left. PartieTerminee and
 * PartieTermineeNoInternet call End, then have GestionTransition show the outcome and hand it
 * RetourMenuFinDePartie for the way back to the menu. Leaving early goes through GiveUp instead,
 * which shows no result. The match state cleared here is static, so whatever a path leaves set is
 * still there at the next launch.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Hud;

public static partial class LancementPartieClient
{
    /// <summary>The last online result was a forfeit.</summary>
    public static bool IsAbandon { get; private set; }

    /// <summary>1 won, 0 draw, -1 lost.</summary>
    public static int _lastPartieGagne { get; private set; }

    /// <param name="json_recompense">{"recompense":[host, guest]}, where the kind of match has rewards.</param>
    public static void PartieTerminee(int status, string json_recompense)
    {
        ScreenLoader.PreventHideLoaderOnViewReady = false;
        _lastPartieGagne = status;
        // Comes before the switch, so the match is closed even when a case below throws.
        End();

        var results = (Json.TryParse(json_recompense) as JsonMap).GetRecords("recompense", ResultatPartie.FromDictionary);
        switch (Quillvexs_Client.type_de_partie)
        {
            // These kinds ignore the rewards in the JSON; the status stored above still counts.
            case TypeDePartie.entrainement or TypeDePartie.ami or TypeDePartie.double_ami or TypeDePartie.spectateur or TypeDePartie.replay:
                ShowWithoutReward();
                break;
            // Needs at least two records, host first. With fewer the guard fails and the next case
            // throws, so the order of the two cases matters.
            case TypeDePartie.tutoriel or TypeDePartie.normal when results is [var host, var guest, ..]:
                // Both players receive the same pair; IsHote picks this player's record.
                var mine = ParamsPartie.IsHote ? host : guest;
                IsAbandon = mine.resultat_en_attente == RecompenseResultat.ABANDON;
                GestionTransition.AfficherRecompense(mine.coupe, mine.droplet, juice: 0, IsAbandon, RetourMenuFinDePartie);
                break;
            case TypeDePartie.tutoriel or TypeDePartie.normal or TypeDePartie.double_normal:
                throw new MyException($"[LancementPartieClient] PartieTerminee :: Erreur recupérartion resulat partie : {json_recompense}");
            case var type:
                throw new MyException($"[LancementPartieClient] PartieTerminee :: Type de partie non supporté : {type}");
        }
    }

    /// <summary>The match is over, and its result has not come.</summary>
    public static void PartieTermineeNoInternet()
    {
        ScreenLoader.PreventHideLoaderOnViewReady = false;
        Quillvexs_Client.Stop(resetTypePartie: true);
        // Without a result the match counts as a draw.
        _lastPartieGagne = 0;
        End();
        ShowWithoutReward();
        ComportementErreurs.ResetGameFromError(RetourServeur.NO_INTERNET, null, -1);
    }

    /// <summary>The player leaves a training match.</summary>
    public static void FinPartieEntrainement()
    {
        // Once the match has been stopped, leaving does nothing, so its regular end is not cut
        // short.
        if (PartieController.Stop) return;

        GiveUp();
        ViewManager.AfficheMenu(appelServeurAvant: true);
    }

    /// <inheritdoc cref="IMatchLauncher.GiveUpDuel"/>
    public static void GiveUpDuel()
    {
        // Both are needed: a friend match still waiting and a search that has timed out. Otherwise
        // the call does nothing.
        if (partie_en_attente_ami is not null && QuillvexClientIO.HasSearchTimeout) ReturnWithoutMatch();
    }

    internal static void GiveUp()
    {
        // Shared by the ways out that show no result. It does not change the view; the callers do
        // that afterwards.
        Reset();
        // At home no kind of match may be set, or duels would be refused and the lessons hidden.
        Quillvexs_Client.type_de_partie = TypeDePartie.none;
        GestionTransition.Reinit();
    }

    private static void ReturnWithoutMatch()
    {
        GiveUp();
        // At home there is no view to go back to, so ActionsJeu is told instead.
        if (GameController.VueActuelle != GameController.Scenes.Home) ViewManager.AfficheMenu(cancelPartie: true);
        else ActionsJeu.PartieTerminee();
    }

    private static void ShowWithoutReward() =>
        GestionTransition.AfficherRecompense(coupe: 0, flowers: 0, juice: 0, abandon: false, RetourMenuFinDePartie);

    private static void RetourMenuFinDePartie()
    {
        // Loads the local rules again and drops the replay mark, so that a replay's rules do not
        // carry over into the next match.
        ParamsJeu.FromLocalFile();
        hasReplayRules = false;
        Quillvexs_Client.Stop(resetTypePartie: true);
        // End has already run when the result was shown. It assigns fixed values, so a second run
        // changes nothing more.
        End();
        ViewManager.AfficheMenu(appelServeurAvant: true, cancelPartie: true);
        MultiplayerEventsManager.Reset();
        GestionTransition.Reinit();
    }

    /// <summary>No launch and no match is under way any more.</summary>
    private static void End()
    {
        // The screen may sleep again now that no match needs it.
        Device.StayAwake = false;
        PartieEnCours = none;
        enCoursJeu = false;
        IsPartieOK = false;
    }
}
