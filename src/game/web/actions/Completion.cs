namespace Pellomar.Game.Web;

internal static class Completion
{
    /// <summary>Empties the place and hands over what it held: a completion runs once, and may begin the next action itself.</summary>
    public static T? Prendre<T>(ref T? place) where T : Delegate
    {
        var prise = place;
        place = null;
        return prise;
    }
}
