using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Island;

/// <summary>
/// How the island reaches the server. Cheap upgrades happen here at once and are saved a little later; every request tells the levels, so
/// any that leaves makes a save needless.
/// </summary>
public static class IslandSave
{
    private const float delay = 5;

    private static PHP_IAC_SaveGeneral? save;
    private static bool isLoading;

    extension(ModelIleAuxChampis)
    {
        public static void SendActionIAC(PHP_IAC_Base request)
        {
            SetTimeout.Remove(SaveWhenDue);
            ModelIleAuxChampis.SaveWaiting = false;
            ControllerExternalData.RemoveIACActionsFromQueue();
            if (save is { canceled: true }) Forget();
            ControllerExternalData.SendAction(request);
        }

        /// <param name="force">At once and behind the overlay, not after a pause in the changes.</param>
        public static void SaveDatas(bool force = false)
        {
            SetTimeout.Remove(SaveWhenDue);
            ModelIleAuxChampis.IsLoadOutdated = isLoading;
            if (force)
            {
                DoSaveDatas(force: true);
                return;
            }

            ModelIleAuxChampis.SaveWaiting = true;
            SetTimeout.Add(SaveWhenDue, delay);
        }

        public static void ForceSaveIfWaiting()
        {
            if (ModelIleAuxChampis.SaveWaiting && !ModelIleAuxChampis.SaveEnCours) ModelIleAuxChampis.SaveDatas(force: true);
        }

        /// <summary>
        /// Sends the island's levels before the game ends, if a save is due or a request that tells them may not arrive any more. Levels
        /// that are told twice are bought once.
        /// </summary>
        public static void SaveBeforeExit()
        {
            var isWaiting = ModelIleAuxChampis.SaveWaiting || ControllerExternalData.IsPending<PHP_IAC_Base>();
            SetTimeout.Remove(SaveWhenDue);
            ModelIleAuxChampis.SaveWaiting = false;
            if (isWaiting && ModelIleAuxChampis.IsLoaded) ControllerExternalData.SendBeforeExit(new PHP_IAC_SaveGeneral());
        }

        /// <summary>Asks for the whole island, with what has grown; not while a change waits to be saved.</summary>
        public static void Load()
        {
            if (isLoading || ModelIleAuxChampis.SaveWaiting || ModelIleAuxChampis.SaveEnCours) return;
            if (!ControllerExternalData.LoginReady) return;

            isLoading = true;
            ModelIleAuxChampis.SendActionIAC(new PHP_IAC_Load { callback_empty = FinishLoading });
        }

        /// <summary>The island stays on show, but the next account may be another one: it must be loaded again.</summary>
        public static void ResetStatics()
        {
            SetTimeout.Remove(SaveWhenDue);
            ModelIleAuxChampis.SaveWaiting = ModelIleAuxChampis.IsLoaded = false;
            FinishLoading();
            Forget();
        }
    }

    private static void FinishLoading() => isLoading = ModelIleAuxChampis.IsLoadOutdated = false;

    private static void SaveWhenDue() => DoSaveDatas(force: false);

    private static void DoSaveDatas(bool force)
    {
        if (ModelIleAuxChampis.SaveEnCours || !ModelIleAuxChampis.IsLoaded) return;

        if (force) ScreenLoader.ShowOverlay();
        ModelIleAuxChampis.SaveWaiting = false;
        ModelIleAuxChampis.SaveEnCours = true;
        ControllerExternalData.SendAction(save = new() { callback_empty = DataSaved });
    }

    private static void DataSaved()
    {
        Forget();
        if (ModelIleAuxChampis.SaveWaiting) ModelIleAuxChampis.ForceSaveIfWaiting();
        else ScreenLoader.HideOverlay();
    }

    private static void Forget()
    {
        save = null;
        ModelIleAuxChampis.SaveEnCours = false;
    }
}
