using System.Numerics;

namespace Pellomar.Engine;

/// <summary>Tells components what one pointer does to them: enter and exit, press and release, click, drag.</summary>
internal sealed class PointerTracker(Stage stage, Hits hits, int id)
{
    /// <summary>Pixels of the logical screen that a press may wander before it becomes a drag.</summary>
    private const float dragDistance = 10;

    /// <summary>Seconds within which a press makes a double click of the one before it.</summary>
    private const float doubleClickTime = 0.4f;

    /// <summary>
    /// Seconds in which further presses are ignored after <see cref="Input.IgnoreQuickClicks"/>: a triple click must not buy twice either,
    /// but whoever keeps tapping is heard again.
    /// </summary>
    private const float spentClickTime = 0.7f;

    private List<SceneObject> over = [];
    private List<SceneObject> now = [];
    private SceneObject? pressed;
    private SceneObject? clicked;
    private SceneObject? dragged;
    private bool dragging;
    private (Vector2 At, float Time) lastPress = (default, float.MinValue);
    private SceneObject? lastClicked;

    public int Id => id;

    public void Step(in Pointer pointer)
    {
        Input.Pointer = pointer;
        var present = pointer.Phase != PointerPhase.Hover || !Input.IsTouchScreen;
        var hit = present ? hits.At(pointer.Position) : null;

        Hover(hit);
        if (id == 0) TellCursor(FindTarget(hit, Steps.Click));
        switch (pointer.Phase)
        {
            case PointerPhase.Began: Press(hit, pointer.Position); break;
            case PointerPhase.Held when pointer.Delta != default: Drag(pointer); break;
            case PointerPhase.Ended or PointerPhase.Cancelled: Release(hit, pointer); break;
        }

        // A lifted finger is over nothing.
        if (pointer.HasEnded && (id > 0 || Input.IsTouchScreen)) Hover(null);

        foreach (var thing in over) Tell(thing, Steps.Hover, static component => component.OnPointerOver());
        if (id == 0 && Input.Wheel != default && FindTarget(hit, Steps.Scroll) is { } scrolled)
            Tell(scrolled, Steps.Scroll, static component => component.OnScroll());
    }

    // The pointer is over an object and over everything that holds it.
    private void Hover(SceneObject? hit)
    {
        now.Clear();
        for (var at = FindTarget(hit, Steps.Hover); at is not null; at = FindTarget(at.Parent, Steps.Hover)) now.Add(at);

        foreach (var thing in over)
            if (!now.Contains(thing)) Tell(thing, Steps.Hover, static component => component.OnPointerExit());
        foreach (var thing in now)
            if (!over.Contains(thing)) Tell(thing, Steps.Hover, static component => component.OnPointerEnter());
        (over, now) = (now, over);
    }

    private void Press(SceneObject? hit, Vector2 at)
    {
        dragging = false;
        pressed = FindTarget(hit, Steps.Press);
        clicked = FindTarget(hit, Steps.Click);
        dragged = FindTarget(hit, Steps.Drag);

        var soon = Input.IgnoresQuickClicks ? spentClickTime : doubleClickTime;
        Input.IsDoubleClick = !Input.AllowsQuickClicks
            && Time.UnscaledNow - lastPress.Time < soon && Vector2.Distance(at, lastPress.At) < dragDistance;
        if (Input.IsDoubleClick && (Input.IgnoresQuickClicks || (lastClicked is not null && lastClicked != clicked)))
        {
            // Meant for what was there before: whoever closes a sheet by a double click doesn't want what lay beneath it.
            pressed = clicked = null;
            return;
        }

        lastPress = (at, Time.UnscaledNow);
        lastClicked = null;
        Input.IgnoresQuickClicks = Input.AllowsQuickClicks = false;
        if (pressed is not null) Tell(pressed, Steps.Press, static component => component.OnPointerDown());
    }

    private void Drag(in Pointer pointer)
    {
        if (!dragging)
        {
            if (dragged is null || Vector2.Distance(pointer.Start, pointer.Position) < dragDistance) return;
            if (!StartDrag()) return;
        }

        if (dragged is not null) Tell(dragged, Steps.Drag, static component => component.OnDrag());
    }

    // Whoever takes the drag takes the press from the others: a list that is pulled by one of its buttons doesn't click it.
    private bool StartDrag()
    {
        do
        {
            Input.DragPassed = false;
            Tell(dragged!, Steps.Drag, static component => component.OnDragStart());
            if (Input.DragPassed) dragged = FindTarget(dragged!.Parent, Steps.Drag);
        }
        while (Input.DragPassed && dragged is not null);

        dragging = dragged is not null;
        if (!dragging) return false;

        if (clicked != dragged) clicked = null;
        if (pressed != dragged) LetGo();
        return true;
    }

    private void Release(SceneObject? hit, in Pointer pointer)
    {
        LetGo();
        if (clicked is not null && clicked == FindTarget(hit, Steps.Click) && pointer.Phase == PointerPhase.Ended)
        {
            lastClicked = clicked;
            Tell(clicked, Steps.Click, static component => component.OnClick());
        }

        if (dragging && dragged is not null) Tell(dragged, Steps.Drag, static component => component.OnDragEnd());
        clicked = null;
        dragged = null;
        dragging = false;
    }

    private void LetGo()
    {
        if (pressed is not null) Tell(pressed, Steps.Press, static component => component.OnPointerUp());
        pressed = null;
    }

    private static void TellCursor(SceneObject? under)
    {
        Input.IsOverClickable = Input.IsOverText = false;
        if (under is null) return;

        foreach (var component in under.components)
        {
            if (!Takes(component, Steps.Click)) continue;

            Input.IsOverText |= component.ShowsTextCursor;
            Input.IsOverClickable |= component.ShowsHand;
        }
    }

    public static SceneObject? FindTarget(SceneObject? from, Steps step)
    {
        for (var at = from; at is not null; at = at.Parent)
            foreach (var component in at.components)
                if (Takes(component, step)) return at;

        return null;
    }

    private void Tell(SceneObject thing, Steps step, Action<Component> news)
    {
        for (var i = 0; i < thing.Components.Count; i++)
        {
            var component = thing.Components[i];
            if (Takes(component, step)) stage.Guard(component, news);
        }
    }

    private static bool Takes(Component component, Steps step) =>
        component is { Running: true, started: true, HearsPointer: true } && (component.steps & step) != 0;
}
