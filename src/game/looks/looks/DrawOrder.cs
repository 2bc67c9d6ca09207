namespace Pellomar.Game.Looks;

/// <summary>What is drawn over what on the battlefield. Fighters stand around 0, those who are nearer in front.</summary>
public static class DrawOrder
{
    public const int Sky = -20000, Hills = -15000, Ground = -12000, Stains = -10000;
    public const int Shots = 500, Effects = 1000, Bars = 2000, Words = 3000;
}
