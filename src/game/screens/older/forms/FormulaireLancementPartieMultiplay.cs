/*
 * Takes a UUID, an IP and a port by hand and keeps them in static properties, which outlive the
 * form until Forget resets them. AfficherFormulaire opens the one Instance and blocks both the
 * inactivity reset and the click raycaster; MasquerFormulaire releases them.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Older;

/// <summary>Launches an online match by hand. It keeps the address that is typed, but the launch still asks the master for one.</summary>
public sealed class FormulaireLancementPartieMultiplay : OlderForm
{
    /// <summary>
    /// Both InactivityChecker calls must pass the same name, or the block would not be matched by
    /// its release.
    /// </summary>
    private const string activity = "formulaire multiplay";

    private readonly Field InputUUID, InputIP, InputPort;

    public FormulaireLancementPartieMultiplay() : base(Texts.OldHomeStartMatch)
    {
        InputUUID = Row("UUID");
        InputIP = Row("IP");
        InputPort = Row("Port");
    }

    public static FormulaireLancementPartieMultiplay? Instance { get; private set; }

    public static string UUID { get; private set; } = "";

    public static string IP { get; private set; } = "";

    public static int PORT { get; private set; }

    /// <returns>False if no such form has been created.</returns>
    public static bool AfficherFormulaire()
    {
        if (Instance is not { } form) return false;

        InactivityChecker.PreventResetAfterFocusIn(activity);
        MyClickRaycaster.Block(form);
        form.Clear();
        form.Window.Active = true;
        return true;
    }

    public override void MasquerFormulaire()
    {
        InactivityChecker.StopPreventResetAfterFocusIn(activity);
        MyClickRaycaster.Unblock(this);
        Clear();
        base.MasquerFormulaire();
    }

    internal static void Forget()
    {
        UUID = IP = "";
        PORT = 0;
    }

    protected override void Send()
    {
        // The fields are read before MasquerFormulaire, which empties them.
        UUID = InputUUID.Text;
        IP = InputIP.Text;
        PORT = TypeFromServer.GetInt(InputPort.Text);
        MasquerFormulaire();
        MatchLauncher.Current?.LaunchMatch();
    }

    protected override void OnCreate()
    {
        // Only one form may exist, so a new one destroys the former. The check in OnDestroy keeps
        // the old form from clearing the new Instance.
        Instance?.Owner.Destroy();
        Instance = this;
    }

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }

    private void Clear() => InputUUID.Text = InputIP.Text = InputPort.Text = "";
}
