namespace Pellomar.Game.Home;

/// <summary>
/// A sheet in the common frame: its constructor puts what is its own into <see cref="Body"/>, <see cref="Abs_Fiche.Populate"/> writes
/// the values. Each kind exists once in a home, from its first use on.
/// </summary>
[System.Diagnostics.CodeAnalysis.SuppressMessage("Design", "CA1000", Justification = "Called by the name of the sheet, never with T.")]
public abstract class Sheet<T> : Abs_Fiche where T : Sheet<T>, new()
{
    protected Sheet(string title = "") : base(new SheetFrame())
    {
        Title = title;
        Frame.Add(boutonclose = Button.ForClosing(Leave).CenteredOn(Align.TopRight, -30, -30));
    }

    /// <summary>Null until it is first shown.</summary>
    public static T? instance => RefPopUpsHome.Find<T>();

    public static bool isOpened => instance is { opened: true };

    public string Title { get => Frame.Title; protected set => Frame.Title = value; }

    /// <summary>The sheet's content: a column of <see cref="Theme.ContentWidth"/>, whose height the frame follows.</summary>
    protected Column Body => Frame.Body;

    protected SheetFrame Frame => (SheetFrame)parentFiche;

    protected Image boutonclose { get; }

    public static void CloseFiche() => instance?.Close();

    /// <summary>Shows the sheet; without a home, nothing.</summary>
    /// <param name="prepare">Hands it what it is to show, before it is filled; even when it is open already.</param>
    public static void Open(Action<T>? prepare = null, bool viaLeft = false)
    {
        if (RefPopUpsHome.CreerPopUp<T>() is not { } sheet) return;

        prepare?.Invoke(sheet);
        sheet.AfficherFiche(viaLeft);
    }
}
