using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Session;

/// <summary>Counts what the cards do in a local match.</summary>
public interface IBilanDeMatch
{
    void Jouer(int num, bool champi = false);

    /// <summary>A fighter of that kind has struck; shots and blows name theirs, powers do not.</summary>
    void Frapper(Abs_IA victime, int vieApres, int num);
}
