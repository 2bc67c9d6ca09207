/*
 * Prepares the stage, camera and raycaster that pointer tests build on. Derived classes add
 * objects through Stage or AddTarget and then move the pointer.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Tests.Game.Kit.Ui;

/// <summary>A world under a pointer, all gates open; a hundred pixels are one unit, and (540, 960) is the middle.</summary>
public abstract class UnderPointer : IDisposable
{
    protected UnderPointer()
    {
        // These switches are static, so values left by an earlier test would decide which clicks
        // arrive.
        MyClickRaycaster.Enabled = true;
        MyClickRaycaster.EnabledOverlay = true;
        MyClickRaycaster.EnabledOverlayTransparent = true;
        MyClickRaycaster.EnabledHomeCombat = true;
        MyClickRaycaster.EnabledIFrame = true;
        MyClickRaycaster.IgnorePadding = false;
        MyClickRaycaster.SetPadding(0, 0);
        // On a screen 1920 pixels high, 1920 / 19.2 gives the 100 pixels per unit.
        Stage.Add(new Camera { ViewHeight = 19.2f });
        Stage.Add(new SceneObject("ray") { new MyClickRaycaster() });
    }

    /// <summary>
    /// The initializer runs before any constructor body, so derived constructors can already use
    /// it.
    /// </summary>
    protected Stage Stage { get; } = new();

    public void Dispose()
    {
        Stage.Dispose();
        GC.SuppressFinalize(this);
    }

    protected SceneObject AddTarget(Component sprite, Vector2 size, float z = 0) =>
        Stage.Add(new SceneObject("sprite") { Position3 = new(0, 0, z), Contents = { new Collider(size.X, size.Y), sprite } });
}
