using Pellomar.Game.Audio;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Hud;

// A match scene that runs alone, in the gallery or by its name on the command line: nobody has launched it.
public static partial class LancementPartieClient
{
    /// <summary>Logs in and sets up a local match, as the way from the home page would have done.</summary>
    public static IEnumerable<float> PrepareAlone()
    {
        if (ParamsPartie.IsReady || GameController.Instance.IsAlive()) yield break;

        ModelPrincipal.Clock = new SceneClock();
        ComportementLogin.LogIn();
        yield return 0.5f;

        Quillvexs_Client.type_de_partie = TypeDePartie.entrainement;
        SetUpSession(online: false);
        GameController.SetAutoSceneActivation(true);
        ControllerExternalData.SendActionAndWait(CreateLocalStart());
        PartieController.isIA = true;
        StartGameWaiting = Now + ParamsPartie.DureePartie;
        yield return 1;
    }

    /// <summary>Starts the match once both players have been shown on the shutters.</summary>
    public static void StartAlone()
    {
        // Sounds and short messages are the shell's, which is not there.
        Stage.Current.Add(SoundManager.Create());
        Stage.Current.Add(AffichageInfos.Create(1020));
        PartieEnCours = Now;
        GestionTransition.LancementJeu(AfficherRecherche: true);
        GestionTransition.PartenaireTrouve(JeuOK);
    }
}
