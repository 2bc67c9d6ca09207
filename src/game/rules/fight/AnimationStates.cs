/*
 * Gives the animation states as compile-time constants, usable in switch cases; an assembly that
 * uses them holds its own copy of the text and must be rebuilt when a value changes.
 */
namespace Pellomar.Game.Fight;

/// <summary>The states of a fighter's animation.</summary>
public static class AnimationStates
{
    public const string Idle = "idle";
    public const string Walk = "walk";
    public const string Strike = "strike";

    // Only some have these.
    public const string SecondStrike = "second-strike";
    public const string JumpForward = "jump-forward";
    public const string JumpBack = "jump-back";
    public const string Transformation = "transformation";
    public const string Incantation = "incantation";
    public const string Plant = "plant";
    public const string Fart = "fart";
    public const string Catch = "catch";

    // After the match.
    public const string Joy = "joy";
    public const string Tenderness = "tenderness";
}
