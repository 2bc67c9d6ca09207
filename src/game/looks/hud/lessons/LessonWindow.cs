/*
 * Base of the lesson windows: Assemble puts a full-size overlay and the component under one
 * element, and ShowWindow and HideWindow fade content in and out above it. Assemble has to come
 * first, as ShowWindow adds to Owner. A replaced window lives on until its closing tween destroys
 * it.
 */
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Hud;

/// <summary>What a lesson puts in front of the match: it darkens all else, and keeps the pointer from it.</summary>
public abstract class LessonWindow(SKColor overlayColor) : Component
{
    private readonly Image overlay = new Image("", "overlay") { Tint = overlayColor, Alpha = 0, Active = false }.FillParent();
    private Element? openWindow;

    protected Element Assemble(string name) => new Element(name) { overlay, this }.FillParent();

    protected void ShowWindow(Element content)
    {
        HideWindow();
        openWindow = content;
        // HideWindow may just have queued the overlay's switching off, which would strike 0.4
        // seconds into the new window.
        overlay.KillTweens();
        overlay.Active = true;
        overlay.TakesInput = true;
        overlay.FadeTo(1, 0.25f);
        Owner.Add(content);
        content.Look.Alpha = 0;
        content.FadeAllTo(1, 0.25f).After(0.15f);
        content.PopIn(duration: 0.25f).After(0.125f);
    }

    protected void HideWindow()
    {
        if (openWindow is not { } content) return;

        // Cleared at once, so a second call during the closing does nothing.
        openWindow = null;
        content.IgnoresPointer = true;
        // An entry still running would pull against the fade and the shrinking.
        content.KillTweens();
        content.FadeAllTo(0, 0.25f);
        content.ScaleTo(0, 0.25f, Ease.InBack).Then(content.Destroy);
        // The overlay lets go of the pointer at once, while the dark is still fading.
        overlay.TakesInput = false;
        overlay.FadeTo(0, 0.25f).After(0.15f).Then(() => overlay.Active = false);
    }

    protected static Image CreateButton(string caption, Action onClick, float y)
    {
        var button = CanvasButtons.Create(caption, onClick, width: 300, height: 100);
        button.Name = "next";
        button.Y = y;
        button.Get<Clickable>()!.vibre = true;
        return button;
    }
}
