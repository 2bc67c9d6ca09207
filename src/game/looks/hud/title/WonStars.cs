using Pellomar.Game.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>The stars of one side. A new one lights up when the star that flies from the fallen tower arrives.</summary>
public sealed class WonStars : Component
{
    /// <summary>From the fall of a tower until its star is in its place.</summary>
    private const float FlightTime = StarFromFruit.DelaiAvantdeBouger + StarFromFruit.TempsObjectif;

    private int shownStars;

    public required bool IsMine { get; init; }

    /// <summary>In the order in which they are won.</summary>
    public required Image[] Stars { get; init; }

    protected override void OnUpdate() => UpdateUIStars(Math.Clamp(PartieController.GetStars(IsMine), 0, Stars.Length));

    private void UpdateUIStars(int won)
    {
        for (; shownStars < won; shownStars++) After(FlightTime, LightUp(Stars[shownStars]));
        shownStars = won;
    }

    private static Action LightUp(Image star) => () =>
    {
        star.Source = "ui/star";
        star.Jolt(1.7f);
    };
}
