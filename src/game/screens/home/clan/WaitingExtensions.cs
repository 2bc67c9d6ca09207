namespace Pellomar.Game.Home.Clan;

internal static class WaitingExtensions
{
    /// <summary>Does something later, even while the page sleeps; not if its owner is destroyed, or its tweens are killed.</summary>
    public static Motion After(this SceneObject item, float seconds, Action then) =>
        Tween.Number(0, 1, seconds, static _ => { }, owner: item).Then(then);
}
