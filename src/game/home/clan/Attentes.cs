namespace Pellomar.Game.Home.Clan;

internal static class Attentes
{
    /// <summary>Does something later, even while the page sleeps; not if its owner is destroyed, or its tweens are killed.</summary>
    public static Motion Attendre(this SceneObject chose, float secondes, Action puis) =>
        Tween.Number(0, 1, secondes, static _ => { }, owner: chose).Then(puis);
}
