using Pellomar.Game.Util;

namespace Pellomar.Game.Ui;

/// <summary>
/// Tells clickable sprites what the pointer does to them, while all gates are open: a canvas in front does not shield them. Each gate has
/// an owner; any other object that must keep clicks away calls <see cref="Bloquer"/>. All gates start closed.
/// </summary>
public sealed class MyClickRaycaster : Component
{
    private static readonly Vector2 PosNotDown = new(-50000);
    private static readonly List<IDestroyable> bloqueurs = [];

    private static float PaddingTop, PaddingBottom;

    private readonly List<RayHit> touches = [];
    private bool wasDown;

    public static MyClickRaycaster? Instance { get; private set; }

    /// <summary>The gate of the current view.</summary>
    public static new bool Enabled { get; set; }

    public static bool EnabledOverlay { get; set; }
    public static bool EnabledOverlayTransparent { get; set; }
    public static bool EnabledHomeCombat { get; set; }
    public static bool EnabledIFrame { get; set; }

    /// <summary>Presses count under the header and the navigation bar too.</summary>
    public static bool IgnorePadding { get; set; }

    /// <summary>Keeps others from ending <see cref="IgnorePadding"/>.</summary>
    public static bool CantDesignorePadding { get; set; }

    /// <summary>A press anywhere has ended.</summary>
    public static CustomEvent OnClickAnywhere { get; } = new();

    /// <summary>All gates are open, and nobody blocks.</summary>
    public static bool Ouvert
    {
        get
        {
            bloqueurs.RemoveAll(static qui => qui.IsDestroyed);
            return Enabled && EnabledOverlay && EnabledOverlayTransparent && EnabledHomeCombat && EnabledIFrame && bloqueurs.Count == 0;
        }
    }

    /// <summary>The mouse or the first finger; far away while no finger touches the screen.</summary>
    public static Vector2 GetMousePosition() => Input.IsTouchScreen && Input.Touches.IsEmpty ? PosNotDown : Input.Position;

    /// <summary>Pixels at the upper and lower edge of the screen that belong to the header and the navigation bar.</summary>
    public static void SetPadding(float top, float bottom)
    {
        PaddingTop = top;
        PaddingBottom = bottom;
    }

    public static (float Top, float Bottom) GetPadding() => (PaddingTop, PaddingBottom);

    public static void DesignorePadding() => IgnorePadding &= CantDesignorePadding;

    /// <summary>Keeps clicks from all sprites until the same object lets go, or is destroyed.</summary>
    public static void Bloquer(IDestroyable par)
    {
        if (!bloqueurs.Contains(par)) bloqueurs.Add(par);
    }

    public static void Debloquer(IDestroyable par) => bloqueurs.Remove(par);

    internal static void Oublier()
    {
        Enabled = EnabledOverlay = EnabledOverlayTransparent = EnabledHomeCombat = EnabledIFrame = false;
        IgnorePadding = CantDesignorePadding = false;
        SetPadding(0, 0);
        bloqueurs.Clear();
        OnClickAnywhere.RemoveAllListeners();
    }

    protected override void OnCreate()
    {
        if (!Instance.IsAlive())
        {
            Instance = this;
            return;
        }

        Logger.LogError("MyclicAwake DOUBLE INSTANCE !!!!");
        Destroy();
    }

    protected override void OnUpdate()
    {
        if (Instance != this) return;
        if (!Ouvert)
        {
            // A press that ends behind a closed gate is not reported when it opens again.
            wasDown &= Input.IsDown;
            return;
        }

        var position = Input.Position;
        var annule = !IgnorePadding && (position.Y > Screen.Height - PaddingTop || position.Y < PaddingBottom);
        var down = Input.IsDown && !annule;
        // A finger just lifted is still where it was.
        var present = !Input.IsTouchScreen || !Input.Touches.IsEmpty || wasDown;
        if (present && Camera.Main is { } camera) Repartir(camera.Ray(position), down, annule);

        var clic = wasDown && !down;
        wasDown = down;
        if (clic) OnClickAnywhere.Invoke();
    }

    private void Repartir(Ray rayon, bool down, bool annule)
    {
        Stage.Cast(rayon, touches);
        // A sprite that is switched off hears too: a list that holds still keeps telling where the pointer is.
        foreach (var (boite, point, _) in touches)
            if (boite.Get<ClickableSprite>() is { } sprite)
                annule |= sprite.Raycasted(new(point.X, point.Y), down, annule, down && !wasDown);
    }
}
