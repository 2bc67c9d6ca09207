namespace Pellomar.Trials;

/// <summary>The player cannot go on: what she waits for does not come, or takes no click.</summary>
public sealed class DeadEndException(string message) : Exception(message);
