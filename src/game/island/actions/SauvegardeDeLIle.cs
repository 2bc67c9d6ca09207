using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Island;

/// <summary>
/// How the island reaches the server. Cheap upgrades happen here at once and are saved a little later; every request tells the levels, so
/// any that leaves makes a save needless.
/// </summary>
public static class SauvegardeDeLIle
{
    private const float delai = 5;

    private static PHP_IAC_SaveGeneral? sauvegarde;
    private static bool chargementEnCours;

    extension(ModelIleAuxChampis)
    {
        public static void SendActionIAC(PHP_IAC_Base demande)
        {
            SetTimeout.Remove(Echeance);
            ModelIleAuxChampis.SaveWaiting = false;
            ControllerExternalData.RemoveIACActionsFromQueue();
            if (sauvegarde is { canceled: true }) Oublier();
            ControllerExternalData.SendAction(demande);
        }

        /// <param name="force">At once and behind the overlay, not after a pause in the changes.</param>
        public static void SaveDatas(bool force = false)
        {
            SetTimeout.Remove(Echeance);
            ModelIleAuxChampis.ChargementDepasse = chargementEnCours;
            if (force)
            {
                DoSaveDatas(force: true);
                return;
            }

            ModelIleAuxChampis.SaveWaiting = true;
            SetTimeout.Add(Echeance, delai);
        }

        public static void ForceSaveIfWaiting()
        {
            if (ModelIleAuxChampis.SaveWaiting && !ModelIleAuxChampis.SaveEnCours) ModelIleAuxChampis.SaveDatas(force: true);
        }

        /// <summary>
        /// What waits for its save, or is being told by a request that may not arrive any more. Levels that are told twice are bought once.
        /// </summary>
        public static void SaveAvantLaFin()
        {
            var attendue = ModelIleAuxChampis.SaveWaiting || ControllerExternalData.EstEnRoute<PHP_IAC_Base>();
            SetTimeout.Remove(Echeance);
            ModelIleAuxChampis.SaveWaiting = false;
            if (attendue && ModelIleAuxChampis.Chargee) ControllerExternalData.SendAvantLaFin(new PHP_IAC_SaveGeneral());
        }

        /// <summary>Asks for the whole island, with what has grown; not while a change waits to be saved.</summary>
        public static void Charger()
        {
            if (chargementEnCours || ModelIleAuxChampis.SaveWaiting || ModelIleAuxChampis.SaveEnCours) return;
            if (!ControllerExternalData.LoginReady) return;

            chargementEnCours = true;
            ModelIleAuxChampis.SendActionIAC(new PHP_IAC_Charger { callback_empty = FinirLeChargement });
        }

        /// <summary>The island stays on show, but the next account may be another one: it must be loaded again.</summary>
        public static void ResetStatics()
        {
            SetTimeout.Remove(Echeance);
            ModelIleAuxChampis.SaveWaiting = ModelIleAuxChampis.Chargee = false;
            FinirLeChargement();
            Oublier();
        }
    }

    /// <summary>What a request tells of the island; nothing before it is loaded.</summary>
    internal static EtatIle? Etat() => ModelIleAuxChampis.Chargee
        ? new(ModelIleAuxChampis.GetNivProduction(), IACCaserne.NivActu, ModelIleAuxChampis.LastMaj, ModelIleAuxChampis.NBPiments)
        : null;

    private static void FinirLeChargement() => chargementEnCours = ModelIleAuxChampis.ChargementDepasse = false;

    private static void Echeance() => DoSaveDatas(force: false);

    private static void DoSaveDatas(bool force)
    {
        if (ModelIleAuxChampis.SaveEnCours || !ModelIleAuxChampis.Chargee) return;

        if (force) ScreenLoader.ShowOverlay();
        ModelIleAuxChampis.SaveWaiting = false;
        ModelIleAuxChampis.SaveEnCours = true;
        ControllerExternalData.SendAction(sauvegarde = new() { callback_empty = DataSaved });
    }

    private static void DataSaved()
    {
        Oublier();
        if (ModelIleAuxChampis.SaveWaiting) ModelIleAuxChampis.ForceSaveIfWaiting();
        else ScreenLoader.HideOverlay();
    }

    private static void Oublier()
    {
        sauvegarde = null;
        ModelIleAuxChampis.SaveEnCours = false;
    }
}
