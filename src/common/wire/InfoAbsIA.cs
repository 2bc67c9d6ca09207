namespace Pellomar.Common;

/// <summary>The state of a fighter as the referee tells it.</summary>
/// <param name="num">The number of its card; for a tower, 1 to 3.</param>
/// <param name="isLeft">It is on the host's side.</param>
public sealed record InfoAbsIA(
    int num, int level, bool isLeft, bool isTower, int vie, float posx, float posy,
    float timerPara, float timerPoison, float timerRallenti, float timerGel, int IDAction, int IDGroupe, byte EtatFruit, Floor floor);
