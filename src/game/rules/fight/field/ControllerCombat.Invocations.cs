/*
 * Builds the moving hazards that powers call and puts them onto the field. CreeMonAbsInvoc only
 * sends a request to the match, while DoCreerMonAbsInvoc creates the vehicle itself; the other
 * creators work directly, without a request. All creation ends in the public Spawn, which needs a
 * live MapController.
 */
using Pellomar.Game.Session;

namespace Pellomar.Game.Fight;

// What powers send over the field.
public sealed partial class ControllerCombat
{
    /// <summary>
    /// Makes a new object on each call, because side, strength and target are written into it. The
    /// name also selects the view, so both Chasseur types look alike to the factory.
    /// </summary>
    private static (string Name, Abs_Invocations Vehicle)? Vehicle(int type) => type switch
    {
        Vehicles.Zeus => ("Zeus", new Zeus()),
        Vehicles.Helico => ("Helico", new Helico()),
        Vehicles.Chasseur or Vehicles.OtherChasseur => ("Chasseur", new Chasseur { Speed = 5 }),
        Vehicles.Bombardier or Vehicles.OtherBombardier => ("Bombardier", new Bombardier()),
        Vehicles.Ovni => ("Ovni", new Ovni { Speed = 4.5f }),
        _ => null,
    };

    public static void CreeMonAbsInvoc(bool QuelJoueur, int Quantite, int Degats, int PositionCible, int type, Floor floor) =>
        MultiplayerEventsManager.SendPopAbsInvoc(QuelJoueur, Quantite, Degats, PositionCible, type, floor);

    /// <summary>Puts what a power calls onto the field, for the sessions; null for an unknown type.</summary>
    public static Abs_Invocations? DoCreerMonAbsInvoc(bool QuelJoueur, int param1, int param2, int param3, int type, Floor _floor)
    {
        if (Vehicle(type) is not var (name, vehicle)) return null;

        // One number fills both fields, so changing it for one changes the other.
        vehicle.NbIte = param1;
        vehicle.Zone = param1;
        // The place comes in whole hundredths: 450 becomes 4.5.
        vehicle.PosCiblage = param3 / 100f;
        Spawn(name, vehicle, QuelJoueur, param2, _floor);
        return vehicle;
    }

    public static void CreeMaBuche(bool QuelJoueur, int degats, int groundPush, Floor floor) =>
        Spawn("Buche", new Buche { PrctTerre = groundPush }, QuelJoueur, degats, floor);

    public static void CreeMaTornado(bool QuelJoueur, int airPush, int groundPush, float etourdissement, Floor floor, int degats) =>
        Spawn("Tornade", new Tornado { PrctAir = airPush, PrctTerre = groundPush, DureeEtourdissement = etourdissement }, QuelJoueur,
            degats, floor);

    /// <summary>
    /// Its strength is 0; the level is passed instead.
    /// </summary>
    public static void CreeMonMineur(bool QuelJoueur, IReadOnlyList<int> positions, Floor floor, int niveau) =>
        Spawn("Mineur", new Mineur { Checkpoints = positions, lvl = niveau }, QuelJoueur, 0, floor);

    /// <summary>
    /// Sets these before the hazard joins the scene, so it never enters with default values.
    /// </summary>
    private static void Spawn(string name, Hazard hazard, bool side, int puissance, Floor floor)
    {
        hazard.side = side;
        hazard.Puissance = puissance;
        hazard.Floor = floor;
        Spawn(name, hazard);
    }

    /// <summary>Puts something that moves by itself onto the field.</summary>
    public static void Spawn(string name, Hazard hazard)
    {
        var thing = new SceneObject(name) { hazard };
        Views.Factory?.AddHazardView(thing, name);
        // This parent belongs to no floor, so hiding a floor leaves the hazard active; only its
        // Floor field ties it to one.
        MapController.stParentTousLesFruits.Add(thing);
    }
}
