namespace Pellomar.Game.Match.Looks;

/// <summary>What is drawn over what on the battlefield. Fighters stand around 0, those who are nearer in front.</summary>
public static class Plans
{
    public const int Ciel = -20000, Collines = -15000, Sol = -12000, Taches = -10000;
    public const int Tirs = 500, Effets = 1000, Barres = 2000, Mots = 3000;
}
