using Pellomar.Game.Fight;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Game.Params.ParamPouvoir;

namespace Pellomar.Game.Units;

/// <summary>Each blow throws back all on foot in front of it.</summary>
public sealed class AI_PasMignon : Fruit_Melee
{
    protected override void Punch(Abs_IA target)
    {
        SonHitCac();
        CameraShake.DoShakeCamera(0.2f, 0.04f);
        // As strong at every level.
        var knockback = ParamsJeu.GetPower<PouvoirMonstre>(TypePouvoir.monstre, 1).pourcentage_recul_terre;
        ControllerCombat.RepousseUniteDevant(_isLeft, DistanceParcourueX, tol: 3.5f, prair: 0, knockback, duretourd: 1, FloorFruit);
        base.Punch(target);
    }
}
