/*
 * Answers for an AI that makes no move: HasToPlay is false, GetBestAI returns fruit -1 at level 0,
 * no target has priority, and the setup and emote methods do nothing.
 */
namespace Pellomar.Game;

public static partial class AI_brain
{
    public static float tNect10 { get; set; }
    public static int MinViva { get; set; }
    public static int MaxViva { get; set; }
    public static void InitAI() { }
    public static bool HasToPlay() => false;
    public static (int Fruit, (float, int Position, Floor Floor), int Niveau) GetBestAI((bool, int) siege) => (-1, default, 0);
    public static bool isCiblePrio(int num) => false;
    public static void ManagerEmotes() { }
    public static void DoEmoteMortTour(bool isleft, int cout) { }
    public static void DoEmoteCasMortFruit(bool isleft, int cout) { }
}
