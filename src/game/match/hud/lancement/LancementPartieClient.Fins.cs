/*
 * Ends a match, or a launch that is given up, and takes the player back to the menu. A settled
 * result goes through PartieTerminee to the reward transition, whose callback
 * RetourMenuFinDePartie restores the rules, stops the client and opens the menu. A lost connection
 * takes the same transition with zeros. Leaving with no result goes through Renoncer, which resets
 * the launcher and leaves the choice of the next screen to its caller.
 */
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Match.Hud;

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
        // Done before the result is read, so the launch state is cleared even when a case below
        // throws.
        Clore();

        var resultats = (Json.TryParse(json_recompense) as JsonMap).GetRecords("recompense", ResultatPartie.FromDictionary);
        switch (Quillvexs_Client.type_de_partie)
        {
            case TypeDePartie.entrainement or TypeDePartie.ami or TypeDePartie.double_ami or TypeDePartie.spectateur or TypeDePartie.replay:
                AfficherSansRecompense();
                break;
            // The pattern needs at least two records, host first. With fewer, the match falls
            // through to the case that throws with the raw JSON in its message.
            case TypeDePartie.tutoriel or TypeDePartie.normal when resultats is [var hote, var invite, ..]:
                var mien = ParamsPartie.IsHote ? hote : invite;
                IsAbandon = mien.resultat_en_attente == RecompenseResultat.ABANDON;
                GestionTransition.AfficherRecompense(mien.coupe, mien.droplet, jus: 0, IsAbandon, RetourMenuFinDePartie);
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
        _lastPartieGagne = 0;
        Clore();
        AfficherSansRecompense();
        ComportementErreurs.ResetGameFromError(RetourServeur.NO_INTERNET, null, -1);
    }

    /// <summary>The player leaves a training match.</summary>
    public static void FinPartieEntrainement()
    {
        // Once the match has stopped, nothing is reset and no menu is opened from here.
        if (PartieController.Stop) return;

        Renoncer();
        ViewManager.AfficheMenu(appelServeurAvant: true);
    }

    /// <inheritdoc cref="ILanceurDeParties.RenoncerAuDuel"/>
    public static void RenoncerAuDuel()
    {
        if (partie_en_attente_ami is not null && QuillvexClientIO.RechercheMinutee) RentrerSansMatch();
    }

    /// <summary>
    /// Also runs when a replay cannot begin and when a held scene is abandoned, so it opens no menu
    /// itself.
    /// </summary>
    internal static void Renoncer()
    {
        Reset();
        // At home no kind of match is set: duels would be refused, and the lessons hidden.
        Quillvexs_Client.type_de_partie = TypeDePartie.none;
        GestionTransition.Reinit();
    }

    private static void RentrerSansMatch()
    {
        Renoncer();
        // Away from home the menu scene has to be loaded; at home it is already there, and only
        // the match actions are told.
        if (GameController.VueActuelle != GameController.Scenes.Home) ViewManager.AfficheMenu(cancelPartie: true);
        else ActionsJeu.PartieTerminee();
    }

    private static void AfficherSansRecompense() =>
        GestionTransition.AfficherRecompense(coupe: 0, fleur: 0, jus: 0, abandon: false, RetourMenuFinDePartie);

    /// <summary>
    /// Besides the reward transition, AnnulerReco uses it as the answer to an automatic rejoin that
    /// failed.
    /// </summary>
    private static void RetourMenuFinDePartie()
    {
        ParamsJeu.FromLocalFile();
        // The rules have just been reloaded, so clearing the flag spares RendreLesRegles a second
        // load.
        reglesEmpruntees = false;
        Quillvexs_Client.Stop(resetTypePartie: true);
        Clore();
        ViewManager.AfficheMenu(appelServeurAvant: true, cancelPartie: true);
        MultiplayerEventsManager.Reset();
        GestionTransition.Reinit();
    }

    /// <summary>No launch and no match is under way any more.</summary>
    private static void Clore()
    {
        Device.StayAwake = false;
        // Verifier compares this value with the one it kept before its request, so changing it
        // makes a late answer go unheeded.
        PartieEnCours = aucun;
        enCoursJeu = false;
        IsPartieOK = false;
    }
}
