namespace Pellomar.Engine;

public enum Key
{
    Other,

    /// <summary>Escape, and a phone's back button.</summary>
    Back,
    Enter, Tab, Space, Backspace, Insert, Delete,
    Left, Right, Up, Down, Home, End, PageUp, PageDown,
    Shift, Control, Alt,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
}

/// <summary>What a text entry receives, in the order it was typed: a text, an unfinished composition, or a key that edits.</summary>
public readonly record struct Stroke(
    string? Text = null, Key Key = Key.Other, bool IsComposition = false, bool Shift = false, bool Control = false);
