using Pellomar.Game.Match.Fight;
using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Units;

/// <summary>Each blow throws back all on foot in front of it.</summary>
public sealed class AI_PasMignon : Fruit_Melee
{
    protected override void HitCac()
    {
        // As strong at every level.
        var recul = ParamsJeu.GetPouvoir<PouvoirMonstre>(31, 1).pourcentage_recul_terre;
        ControllerCombat.RepousseUniteDevant(_isLeft, DistanceParcourueX, 3.5f, 0, recul, 1, FloorFruit);
        Secousse.DoShakeCamera(0.2f, 0.04f);
        base.HitCac();
    }
}
