using System.Numerics;
using System.Runtime.InteropServices;

namespace Pellomar.Engine;

// Reports of the window, or of a test, wait here for the next frame.
public static partial class Input
{
    private enum Kind { Move, Press, Release, Cancel, Wheel, KeyDown, KeyUp, Stroke }

    private readonly record struct InputEvent(Kind Kind, int Id = 0, Vector2 At = default, Key Key = default, Stroke Stroke = default);

    private static readonly Queue<InputEvent> waiting = [];

    // The first one is always there: the mouse, or the place of the last finger.
    private static readonly List<Pointer> pointers = [default];

    internal static ReadOnlySpan<Pointer> Pointers => CollectionsMarshal.AsSpan(pointers);

    public static void Move(Vector2 at, int id = 0) => waiting.Enqueue(new(Kind.Move, id, at));

    public static void Press(Vector2 at, int id = 0) => waiting.Enqueue(new(Kind.Press, id, at));

    public static void Release(Vector2 at, int id = 0) => waiting.Enqueue(new(Kind.Release, id, at));

    /// <summary>The system took the pointer away: no click comes of it.</summary>
    public static void Cancel(int id = 0) => waiting.Enqueue(new(Kind.Cancel, id));

    /// <summary>Cancels every press when the window loses the focus: releases are no longer reported here.</summary>
    internal static void CancelAll()
    {
        foreach (var pointer in pointers) Cancel(pointer.Id);
    }

    public static void Scroll(Vector2 notches) => waiting.Enqueue(new(Kind.Wheel, At: notches));

    /// <summary>A key that repeats while held is reported each time.</summary>
    public static void KeyDown(Key key) => waiting.Enqueue(new(Kind.KeyDown, Key: key));

    public static void KeyUp(Key key) => waiting.Enqueue(new(Kind.KeyUp, Key: key));

    public static void Type(string text) => waiting.Enqueue(new(Kind.Stroke, Stroke: new(text)));

    /// <summary>The unfinished text of an input method; empty when it ends.</summary>
    public static void Compose(string text) => waiting.Enqueue(new(Kind.Stroke, Stroke: new(text, IsComposition: true)));

    internal static void Reset()
    {
        waiting.Clear();
        held.Clear();
        TextInput.Forget();
        HasPointer = false;
        IsOverClickable = IsOverText = IsDoubleClick = IgnoresQuickClicks = AllowsQuickClicks = false;
        pointers.Clear();
        pointers.Add(default);
        Advance();
    }

    internal static void Advance()
    {
        StartFrame();
        while (waiting.TryPeek(out var input) && Take(input)) waiting.Dequeue();

        touches.Clear();
        foreach (var pointer in pointers)
            if (pointer.Phase != PointerPhase.Hover) touches.Add(pointer);
        Pointer = pointers[0];
    }

    private static void StartFrame()
    {
        pressed.Clear();
        Wheel = default;
        AnyKeyPressed = false;
        for (var i = pointers.Count - 1; i >= 0; i--)
        {
            var pointer = pointers[i];
            if (pointer.HasEnded && i > 0) pointers.RemoveAt(i);
            else pointers[i] = pointer with { Delta = default, Phase = pointer.IsDown ? PointerPhase.Held : PointerPhase.Hover };
        }
    }

    // A quick tap may begin and end between two frames: the game must still see both, one after the other.
    private static bool Take(in InputEvent input)
    {
        switch (input.Kind)
        {
            case Kind.Wheel:
                Wheel += input.At;
                return true;
            case Kind.KeyDown:
                var isNew = held.Add(input.Key);
                AnyKeyPressed |= isNew;

                // Some systems report AltGr as Control and Alt together.
                var commands = IsHeld(Key.Control) && !IsHeld(Key.Alt);
                if (TextInput.Current is not null) HandOn(new(Key: input.Key, Shift: IsHeld(Key.Shift), Control: commands));
                else if (isNew) pressed.Add(input.Key);
                return true;
            case Kind.KeyUp:
                held.Remove(input.Key);
                return true;
            case Kind.Stroke:
                HandOn(input.Stroke);
                return true;
        }

        HasPointer = true;
        var at = 0;
        while (at < pointers.Count && pointers[at].Id != input.Id) at++;
        if (at == pointers.Count)
        {
            if (input.Kind != Kind.Press) return true;
            pointers.Add(new(input.Id, input.At, default, PointerPhase.Hover, input.At));
        }

        var known = pointers[at];
        if (known.Phase is PointerPhase.Began or PointerPhase.Ended or PointerPhase.Cancelled) return false;

        var place = input.Kind == Kind.Cancel ? known.Position : input.At;
        pointers[at] = new(known.Id, place, known.Delta + place - known.Position, input.Kind switch
        {
            Kind.Press => PointerPhase.Began,
            Kind.Release when known.IsDown => PointerPhase.Ended,
            Kind.Cancel when known.IsDown => PointerPhase.Cancelled,
            _ => known.Phase,
        }, input.Kind == Kind.Press ? place : known.Start);
        return true;
    }

    // The text is laid out, and its listeners run, at once. A stroke that fails there is used up like any other, or it would come again in
    // each frame.
    private static void HandOn(in Stroke stroke)
    {
        if (TextInput.Current is { } open) Stage.Current.Guard((open, stroke), static typed => typed.open.Take(typed.stroke));
    }
}
