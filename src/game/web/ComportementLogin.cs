using Pellomar.Game.Models;
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ModelPrincipal;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Game.Web;

/// <summary>
/// From a start to a player who is logged in. What fails ends in <see cref="ComportementErreurs"/>, never in the completion.
/// </summary>
public static class ComportementLogin
{
    private const int xml_id = 1;
    private static int essai;

    /// <summary>Who answers: this device, while there is no server.</summary>
    public static Func<ActionsServeur, Task<string>> Service { get; set; } = SurPlace;

    public static void Start(Action<bool> OnComplete) => _ = Connecter(OnComplete, ++essai);

    /// <summary>What still comes is ignored.</summary>
    public static void Stop() => essai++;

    public static Task<string> SurPlace(ActionsServeur service) => Task.FromResult(Json.Write(ReponseLocale.Repondre(service, xml_id)));

    private static async Task<bool> Accepter(int celui)
    {
        var accord = new TaskCompletionSource();
        EcransDuWeb.Actuels?.DemanderAccord(accord.SetResult);
        await accord.Task;
        return celui == essai;
    }

    private static async Task Connecter(Action<bool> OnComplete, int celui)
    {
        try
        {
            ControllerChargement.ChangeLangue(ControllerChargement.LangueDeDepart);
            EcransDuWeb.Actuels?.TextesPrets();
            ModelPrincipal.Init();
            foreach (var service in (ActionsServeur[])[ActionsServeur.INIT, ActionsServeur.LOGIN])
            {
                var texte = await Service(service);
                await Task.Yield();
                if (celui != essai) return;

                var retour = UpdateModels(service, ReponseServeur.Lire(texte), xml_id);
                if (retour != RetourServeur.SUCCESS) throw new EchecServeur(retour);
                EcransDuWeb.Actuels?.EtapeFranchie();
                if (service == ActionsServeur.INIT && !await Accepter(celui)) return;
            }

            if (ModelJoueur.etat is not (null or "actif")) throw new EchecServeur(RetourServeur.JOUEUR_SUSPENDU);

            ControllerChargement.ChangeLangue(ModelJoueur.Langue);
            EcransDuWeb.Actuels?.LoginTermine();
            OnComplete(true);
        }
        catch (Exception erreur) when (celui == essai)
        {
            var (cas, id) = erreur switch
            {
                EchecServeur echec => (echec.Cas, echec.ID),
                HttpRequestException or TimeoutException => (RetourServeur.NO_INTERNET, -1),
                _ => (RetourServeur.ERREUR, -1),
            };
            ComportementErreurs.ResetGameFromError(cas, erreur is EchecServeur ? erreur.Message : erreur.ToString(), id);
        }
        catch (Exception erreur)
        {
            Log.Warn($"[ComportementLogin] a login that was given up: {erreur.Message}");
        }
    }
}
