/*
 * Sends a power's call through MultiplayerEventsManager, and builds the called object from the
 * function registered for its type. A type must be registered before DoCreerMonAbsInvoc meets it,
 * or the result is null and nothing joins the stage.
 */
using Pellomar.Engine;

namespace Pellomar.Game;

public sealed partial class ControllerCombat
{
    private static readonly Dictionary<int, Func<SceneObject>> invocations = [];

    /// <summary>Names the function that builds what a power calls: 1 god of lightning, 2 helicopter, 3 and 4 hunter, 5 and 6 bomber, 7 saucer.</summary>
    public static void EnregistrerInvocation(int type, Func<SceneObject> gabarit) => invocations[type] = gabarit;

    public static void CreeMonAbsInvoc(bool QuelJoueur, int Quantite, int Degats, int PositionCible, int type, Floor floor) =>
        MultiplayerEventsManager.SendPopAbsInvoc(QuelJoueur, Quantite, Degats, PositionCible, type, floor);

    /// <summary>For the sessions.</summary>
    public static Abs_Invocations? DoCreerMonAbsInvoc(bool QuelJoueur, int param1, int param2, int param3, int type, Floor _floor)
    {
        if (!invocations.TryGetValue(type, out var gabarit)) return null;

        // The first number fills both NbIte and Zone; the third is in hundredths, so 250 aims at
        // 2.5. All is set before the object joins the stage.
        var invoc = gabarit().Get<Abs_Invocations>()!;
        (invoc.NbIte, invoc.Zone, invoc.Puissance, invoc.PosCiblage) = (param1, param1, param2, param3 / 100f);
        (invoc.side, invoc.Floor) = (QuelJoueur, _floor);
        Stage.Current.Add(invoc.Owner);
        return invoc;
    }
}
