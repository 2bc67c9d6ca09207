using Pellomar.Game.Home.Battle;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>Keeps the one sheet of each kind, and the one of each full-screen display, for as long as the home lives.</summary>
public sealed class RefPopUpsHome : Component
{
    private readonly Dictionary<Type, object> existing = [];

    public static RefPopUpsHome? instance { get; private set; }

    /// <summary>Where the sheets are. It takes no clicks while <see cref="MyClickRaycaster"/> blocks them.</summary>
    public required Element ParentPopUps { get; init; }

    /// <summary>Over the sheets, for what takes the whole screen. It takes clicks even while those on the sheets are blocked.</summary>
    public required Element Canvasparent { get; init; }

    /// <summary>Over header and bar, but under the sheets and their veil: for a display that opens dialogues.</summary>
    public required Element BelowSheets { get; init; }

    public static T? Find<T>() where T : class =>
        instance?.existing.GetValueOrDefault(typeof(T)) is T and IDestroyable { IsDestroyed: false } alive ? (T)alive : null;

    /// <summary>The sheet of that kind, made if need be; null without a home.</summary>
    public static T? CreerPopUp<T>() where T : Abs_Fiche, new()
    {
        if (instance is null) return null;
        if (Find<T>() is { } known) return known;

        var sheet = new T();
        instance.existing[typeof(T)] = sheet;
        instance.ParentPopUps.Add(sheet.Owner);
        return sheet;
    }

    /// <summary>Null without a home.</summary>
    public static AffichageLevelUp? CreerLevelUp() => CreateFullScreen<AffichageLevelUp>();

    /// <summary>
    /// The display of that kind (a level-up, a pot that opens, a card's sheet), made if need be; null without a home. It fills the
    /// screen, in front of the others.
    /// </summary>
    public static T? CreateFullScreen<T>() where T : Element, new()
    {
        if (instance is null) return null;

        if (Find<T>() is not { } screen)
        {
            instance.existing[typeof(T)] = screen = new T().FillParent();
            screen.Add(new SortGroup());
            instance.Canvasparent.Add(screen);
        }

        screen.SiblingIndex = int.MaxValue;
        return screen;
    }

    protected override void OnCreate() => instance = this;

    protected override void OnDestroy()
    {
        if (instance == this) instance = null;
    }
}
