/*
 * Creates the machines that powers send out and puts them on the field. CreeMonAbsInvoc only
 * passes a request to the session layer; DoCreerMonAbsInvoc builds the machine from the same
 * values. Log, tornado and miner are built directly. All of them end in the public Poser, which
 * wraps the machine in a scene object and adds it to the fighters' parent.
 */
using Pellomar.Game.Match.Session;

namespace Pellomar.Game.Match.Fight;

// What powers send over the field.
public sealed partial class ControllerCombat
{
    /// <summary>What a power calls.</summary>
    private static (string Nom, Abs_Invocations Engin)? Engin(int type) => type switch
    {
        Engins.Zeus => ("Zeus", new Zeus()),
        Engins.Helico => ("Helico", new Helico()),
        Engins.Chasseur or Engins.AutreChasseur => ("Chasseur", new Chasseur { Speed = 5 }),
        Engins.Bombardier or Engins.AutreBombardier => ("Bombardier", new Bombardier()),
        Engins.Ovni => ("Ovni", new Ovni { Speed = 4.5f }),
        _ => null,
    };

    public static void CreeMonAbsInvoc(bool QuelJoueur, int Quantite, int Degats, int PositionCible, int type, Floor floor) =>
        MultiplayerEventsManager.SendPopAbsInvoc(QuelJoueur, Quantite, Degats, PositionCible, type, floor);

    /// <summary>For the sessions.</summary>
    public static Abs_Invocations? DoCreerMonAbsInvoc(bool QuelJoueur, int param1, int param2, int param3, int type, Floor _floor)
    {
        // A type that Engin does not know ends here with null, and nothing reaches the field.
        if (Engin(type) is not var (nom, invoc)) return null;

        invoc.NbIte = param1;
        // The first parameter fills both the count and the zone, so a change to its meaning
        // touches both.
        invoc.Zone = param1;
        // The place travels as a whole number of hundredths: 250 becomes 2.5.
        invoc.PosCiblage = param3 / 100f;
        Poser(nom, invoc, QuelJoueur, param2, _floor);
        return invoc;
    }

    public static void CreeMaBuche(bool QuelJoueur, int degats, int pousseeTerre, Floor floor) =>
        Poser("Buche", new Buche { PrctTerre = pousseeTerre }, QuelJoueur, degats, floor);

    public static void CreeMaTornado(bool QuelJoueur, int pousseeAir, int pousseeTerre, float etourdissement, Floor floor, int degats) =>
        Poser("Tornade", new Tornado { PrctAir = pousseeAir, PrctTerre = pousseeTerre, DureeEtourdissement = etourdissement }, QuelJoueur,
            degats, floor);

    public static void CreeMonMineur(bool QuelJoueur, IReadOnlyList<int> positions, Floor floor, int niveau) =>
        Poser("Mineur", new Mineur { Checkpoints = positions, lvl = niveau }, QuelJoueur, 0, floor);

    private static void Poser(string nom, Passage engin, bool side, int puissance, Floor floor)
    {
        // Side, strength and floor must be set before the machine joins the scene, since start
        // code such as Tornado.OnStart already depends on them.
        engin.side = side;
        engin.Puissance = puissance;
        engin.Floor = floor;
        Poser(nom, engin);
    }

    /// <summary>Puts something that moves by itself onto the field.</summary>
    public static void Poser(string nom, Passage engin)
    {
        var objet = new SceneObject(nom) { engin };
        Vues.Costumier?.Engin(objet, nom);
        MapController.stParentTousLesFruits.Add(objet);
    }
}
