/*
 * Ties the island into the game: names the pictures it uses, saves its model on disconnection and
 * clears the state held by its static classes on a reset.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;

namespace Pellomar.Game.Island;

public sealed class IslandModule : GameModule
{
    public override (ResetStep Step, Action Act)[] Reset => [(ResetStep.Island, ForgetActions)];

    /// <summary>
    /// A full reset also puts the choice kept by HomeOtherSprite back to 0.
    /// </summary>
    public override Action[] FullReset => [ForgetActions, () => HomeOtherSprite.ChoixMineFermeActu = 0];

    public override IEnumerable<string> Images => [.. Pictures.In("island"), .. IdleFighter.Images(FruitNom.Bannane), "effects/impact-yellow"];

    public override void Wire()
    {
        // Must run once: a second subscription would save twice.
        GameController.Disconnecting += ModelIleAuxChampis.SaveBeforeExit;
    }

    private static void ForgetActions()
    {
        ModelIleAuxChampis.ResetStatics();
        ActionsCaserneRenforts.ResetStatics();
        ActionsChateauDelaReine.ResetStatics();
        ActionsEntrainement.ResetStatics();
        ActionsPotChampis.ResetStatics();
        ActionsZonesProduction.ResetStatics();
    }
}
