namespace Pellomar.Game.Home.Deck;

/// <summary>Lends delays and routines to an element, which has none of its own.</summary>
internal sealed class RoutineRunner : Component;
