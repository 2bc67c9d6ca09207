using Pellomar.Game.Fight;

namespace Pellomar.Game.Session;

/// <summary>Counts what the cards do in a local match.</summary>
public interface IMatchStatistics
{
    void RecordPlay(int num, bool isMushroom = false);

    /// <summary>A fighter of that kind has struck; shots and blows name theirs, powers do not.</summary>
    void RecordHit(Abs_IA victim, int lifeAfter, int num);
}
