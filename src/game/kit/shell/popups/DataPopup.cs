using static Pellomar.Game.Shell.PopupsManager;

namespace Pellomar.Game.Shell;

/// <summary>A window that is asked for.</summary>
public record DataPopup
{
    public KindOfPopup ID { get; init; }

    /// <summary>Replaces the window on screen, at once.</summary>
    public bool forceAffichage { get; init; }

    /// <summary>The window that it replaces comes back after it.</summary>
    public bool showSame { get; init; }

    /// <summary>All that wait are dropped, the one that would come back too.</summary>
    public bool clearQueue { get; init; }

    /// <summary>Even between a disconnection and the next login, and over everything of the scene.</summary>
    public bool forceOnTop { get; init; }

    /// <summary>For kinds of windows that may have a close button; dialogues have none.</summary>
    public bool showClose { get; init; }

    /// <summary>A touch beside it closes it.</summary>
    public bool closeWithOverlay { get; init; }

    /// <summary>Called once when it has been closed, but not when another one took its place.</summary>
    public Action? onClose { get; set; }
}

public sealed record DataPopup_Dialogue : DataPopup
{
    public string? titre { get; init; }
    public string? texte { get; init; }
    public IReadOnlyList<DialogButton> boutons { get; init; } = [];
}

/// <param name="texte">Null keeps the caption that the button had before.</param>
/// <param name="closeOnClick">The action runs when the window is gone.</param>
/// <param name="cancelCloseAction">Then <see cref="DataPopup.onClose"/> does not run.</param>
public sealed record DialogButton(string? texte, Action? action = null, bool closeOnClick = true, bool cancelCloseAction = false)
{
    /// <summary>Runs once: the press takes it.</summary>
    public Action? action { get; set; } = action;
}
