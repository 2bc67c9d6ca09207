/*
 * Takes a UUID, an address and a port by hand, then asks the launcher for the online game.
 * AfficherFormulaire opens the form held in Instance; Envoyer copies its fields into static
 * properties, closes it and calls the launcher. Those values outlive the form, until another
 * sending replaces them or Oublier clears them.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Ancien;

/// <summary>Launches an online match by hand. It keeps the address that is typed, but the launch still asks the master for one.</summary>
public sealed class FormulaireLancementPartieMultiplay : FormulaireAncien
{
    private const string activite = "formulaire multiplay";

    private readonly Champ InputUUID, InputIP, InputPort;

    public FormulaireLancementPartieMultiplay() : base(Textes.LancerUnePartieAncien)
    {
        InputUUID = Ligne("UUID");
        InputIP = Ligne("IP");
        InputPort = Ligne("Port");
    }

    public static FormulaireLancementPartieMultiplay? Instance { get; private set; }

    public static string UUID { get; private set; } = "";

    public static string IP { get; private set; } = "";

    public static int PORT { get; private set; }

    /// <returns>False if nobody has made one.</returns>
    public static bool AfficherFormulaire()
    {
        if (Instance is not { } formulaire) return false;

        // This hold and the click block are both released in MasquerFormulaire, so close the form
        // through it rather than by Fenetre.Active alone.
        InactivityChecker.PreventResetAfterFocusIn(activite);
        MyClickRaycaster.Bloquer(formulaire);
        formulaire.Vider();
        formulaire.Fenetre.Active = true;
        return true;
    }

    public override void MasquerFormulaire()
    {
        InactivityChecker.StopPreventResetAfterFocusIn(activite);
        MyClickRaycaster.Debloquer(this);
        Vider();
        base.MasquerFormulaire();
    }

    internal static void Oublier()
    {
        UUID = IP = "";
        PORT = 0;
    }

    protected override void Envoyer()
    {
        // The fields are read before MasquerFormulaire, which empties them.
        UUID = InputUUID.Texte;
        IP = InputIP.Texte;
        PORT = TypeFromServer.GetInt(InputPort.Texte);
        MasquerFormulaire();
        Lanceur.Actuel?.AfficheJeuOnline();
    }

    protected override void OnCreate()
    {
        Instance?.Owner.Destroy();
        Instance = this;
    }

    protected override void OnDestroy()
    {
        // When a new form replaces this one, Instance may already hold the new one, which must
        // stay.
        if (Instance == this) Instance = null;
    }

    private void Vider() => InputUUID.Texte = InputIP.Texte = InputPort.Texte = "";
}
