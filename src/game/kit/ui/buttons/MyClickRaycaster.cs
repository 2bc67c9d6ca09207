using Pellomar.Game.Util;

namespace Pellomar.Game.Ui;

/// <summary>
/// Tells clickable sprites what the pointer does to them, while all gates are open: a canvas in front does not shield them. Each gate has
/// an owner; any other object that must keep clicks away calls <see cref="Block"/>. All gates start closed.
/// </summary>
public sealed class MyClickRaycaster : Component
{
    private static readonly Vector2 PosNotDown = new(-50000);
    private static readonly List<IDestroyable> blockers = [];

    private static float PaddingTop, PaddingBottom;

    private readonly List<Collider> touches = [];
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
    public static bool IsOpen
    {
        get
        {
            blockers.RemoveAll(static blocker => blocker.IsDestroyed);
            return Enabled && EnabledOverlay && EnabledOverlayTransparent && EnabledHomeCombat && EnabledIFrame && blockers.Count == 0;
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
    public static void Block(IDestroyable blocker)
    {
        if (!blockers.Contains(blocker)) blockers.Add(blocker);
    }

    public static void Unblock(IDestroyable blocker) => blockers.Remove(blocker);

    internal static void Forget()
    {
        Enabled = EnabledOverlay = EnabledOverlayTransparent = EnabledHomeCombat = EnabledIFrame = false;
        IgnorePadding = CantDesignorePadding = false;
        SetPadding(0, 0);
        blockers.Clear();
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
        if (!IsOpen)
        {
            // A press that ends behind a closed gate is not reported when it opens again.
            wasDown &= Input.IsDown;
            return;
        }

        var position = Input.Position;
        var canceled = !IgnorePadding && (position.Y > Screen.Height - PaddingTop || position.Y < PaddingBottom);
        var down = Input.IsDown && !canceled;
        // A finger just lifted is still where it was.
        var present = !Input.IsTouchScreen || !Input.Touches.IsEmpty || wasDown;
        if (present && Camera.Main is { } camera) Dispatch(camera.ScreenToWorld(position), down, canceled);

        var isClick = wasDown && !down;
        wasDown = down;
        if (isClick) OnClickAnywhere.Invoke();
    }

    private void Dispatch(Vector2 point, bool down, bool canceled)
    {
        Stage.FindColliders(point, touches);
        // A sprite that is switched off hears too: a list that holds still keeps telling where the pointer is.
        foreach (var box in touches)
            if (box.Get<ClickableSprite>() is { } sprite) canceled |= sprite.Raycasted(point, down, canceled, down && !wasDown);
    }
}
