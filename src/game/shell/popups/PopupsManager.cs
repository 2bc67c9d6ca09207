using Pellomar.Game.Ui;

namespace Pellomar.Game.Shell;

/// <summary>A window that is asked for.</summary>
public record DataPopup
{
    /// <summary>In place of the one on screen, at once.</summary>
    public bool forceAffichage { get; init; }

    /// <summary>The one it takes the place of comes back after it.</summary>
    public bool showSame { get; init; }

    /// <summary>All that wait are dropped, the one that would come back too.</summary>
    public bool clearQueue { get; init; }

    /// <summary>Even between a disconnection and the next login, and over everything of the scene.</summary>
    public bool forceOnTop { get; init; }

    /// <summary>A touch beside it closes it.</summary>
    public bool closeWithOverlay { get; init; }

    /// <summary>Called once when it has been closed, but not when another one took its place.</summary>
    public Action? onClose { get; set; }

    public string? titre { get; init; }
    public string? texte { get; init; }
    public IReadOnlyList<DialogButton> boutons { get; init; } = [];
}

/// <param name="closeOnClick">The action runs when the window is gone.</param>
/// <param name="cancelCloseAction">Then <see cref="DataPopup.onClose"/> does not run.</param>
public sealed record DialogButton(string texte, Action? action = null, bool closeOnClick = true, bool cancelCloseAction = false);

/// <summary>Shows windows over the scene, one at a time; of those that wait, the latest comes first.</summary>
public sealed class PopupsManager : Component<Canvas>
{
    // Over the scene, or over the loading screen too.
    private const int plan = 20, planDevant = 1015;

    private readonly List<DataPopup> file = [];
    private SceneObject? ecran;

    public static PopupsManager? Instance { get; private set; }

    /// <summary>The window on screen.</summary>
    public DataPopup? ActualPopUp_Data { get; private set; }

    public static Canvas Creer() => new("popups", plan) { Match = 0, Contents = { new PopupsManager() } };

    public static void InstancierPopUp(DataPopup param) => Instance?.Demander(param);

    /// <summary>At once, and nobody is told.</summary>
    public static void CloseAllPopUp(bool clear = true) => Instance?.Retirer(clear);

    protected override void OnCreate() => Instance ??= this;

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }

    private void Demander(DataPopup param)
    {
        if (!GameController.PopupAutorise && !param.forceOnTop) return;

        if (ActualPopUp_Data is not null && !param.forceAffichage)
        {
            file.Insert(0, param);
            return;
        }

        if (param.showSame && ActualPopUp_Data is not null) file.Insert(0, ActualPopUp_Data);
        if (param.forceAffichage) Retirer(param.clearQueue);
        Montrer(param);
    }

    private void Montrer(DataPopup param)
    {
        ActualPopUp_Data = param;
        Owner.Order = param.forceOnTop ? planDevant : plan;
        var largeur = param.boutons.Count > 2 ? 480 : 260;
        var panneau = new Panneau(param.titre, param.texte, [.. param.boutons.Select(bouton =>
            Boutons.Creer(bouton.texte, () => Cliquer(param, bouton), bouton.closeOnClick ? "ui/bouton-vert" : "ui/bouton-violet",
                largeur))]);
        var voile = Boutons.Zone(() => { if (param.closeWithOverlay) Fermer(param); }, Palette.Ombre);
        Owner.Add(ecran = new Element("popup") { voile, panneau }.FillParent());
        MyClickRaycaster.Bloquer(ecran);
        panneau.Ouvrir();
    }

    private void Cliquer(DataPopup param, DialogButton bouton)
    {
        if (bouton.cancelCloseAction) param.onClose = null;
        if (bouton.closeOnClick) Fermer(param);
        bouton.action?.Invoke();
    }

    private void Fermer(DataPopup param)
    {
        if (ActualPopUp_Data != param) return;

        Retirer(clear: false);
        GameController.UpdateView();
        if (file.Count > 0)
        {
            var suivant = file[0];
            file.RemoveAt(0);
            Montrer(suivant);
        }

        param.onClose?.Invoke();
    }

    private void Retirer(bool clear)
    {
        if (clear) file.Clear();
        ecran?.Destroy();
        ecran = null;
        ActualPopUp_Data = null;
    }
}
