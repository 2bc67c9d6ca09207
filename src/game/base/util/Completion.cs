namespace Pellomar.Game.Util;

public static class Completion
{
    /// <summary>Empties the place and hands over what it held: a completion runs once, and may begin the next action itself.</summary>
    public static T? Take<T>(ref T? place) where T : Delegate
    {
        var taken = place;
        place = null;
        return taken;
    }
}
