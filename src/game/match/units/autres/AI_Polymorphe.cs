using Pellomar.Game.Match.Fight;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>Strikes nobody. Whoever strikes it first meets himself.</summary>
public sealed class AI_Polymorphe : Abs_IA
{
    private bool isMuting;

    protected override void Initafter() => isMuting = false;

    protected override bool GestionFrom(int num)
    {
        if (num <= 0) return base.GestionFrom(num);

        if (!isMuting) Run(Transformer(num));
        return false;
    }

    private IEnumerator<Wait> Transformer(int num)
    {
        isMuting = CantRepositionne = true;
        var vole = ModelsFruits.GetFruitByNumAndLvl(num, 1).Etage == ParamsJeu.EtageFruit.CIEL;
        Joue(Gestes.Special);
        yield return Wait.For(vole ? 1.3f : 0.75f);
        if (viesync <= 0) yield break;

        var pouvoir = monFruit.Pouvoir<PouvoirMorphing>();
        ControllerCombat.RepousseUniteDevant(
            _isLeft, DistanceParcourueX, pouvoir.explosion_zone, pouvoir.pourcentage_recul_air, pouvoir.pourcentage_recul_terre,
            pouvoir.duree_etourdissement, FloorFruit);
        Vue?.PopUnPoufSurMoi(1.35f);
        AmenerPlusTard(0.25f, num, DistanceParcourueX - 0.15f, DistanceParcourueY, type_fruit: 1);
        Remplacer();
    }

    protected override void Walk()
    {
        if (!isMuting) base.Walk();
    }
}
