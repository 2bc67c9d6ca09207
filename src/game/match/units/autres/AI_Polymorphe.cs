using Pellomar.Game.Match.Fight;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>Strikes nobody, but stands up to whom it meets. The first to strike it meets a copy of itself.</summary>
public sealed class AI_Polymorphe : Abs_IA
{
    private const float hauteurDeVol = 3;
    private bool isMuting;

    private bool EstLa => !EstParti && !EstRemplace;

    protected override bool TientSonGeste => isMuting;

    protected override void Initafter() => isMuting = false;

    protected override void OnTriggerEnter(Collider other) => PrendreAuContact(other, Contact.Tous);

    // No blow; the short wait only keeps it from asking for one in every frame.
    protected override void Attack() => _timer = -0.2f;

    protected override void HitCac() { }

    protected override void Walk()
    {
        if (!isMuting) base.Walk();
    }

    protected override void ChangeToLoading_Attack()
    {
        if (!isMuting) base.ChangeToLoading_Attack();
    }

    protected override bool GestionFrom(int num)
    {
        if (num <= 0) return base.GestionFrom(num);

        if (!isMuting) Run(Muter(num));
        return false;
    }

    private IEnumerator<Wait> Muter(int num)
    {
        isMuting = true;
        var vole = ModelsFruits.GetFruitByNumAndLvl(num, 1).Etage == ParamsJeu.EtageFruit.CIEL;
        var place = Owner.WorldPosition;
        _anim?.Restart(Gestes.Transformation);
        yield return Wait.For(vole ? 1.05f : 0.75f);
        if (vole && EstLa)
        {
            place = Owner.WorldPosition;
            CantRepositionne = true;
            Vue?.Decoller();
            yield return Owner.MoveYTo(Owner.Y + hauteurDeVol, 0.25f, Ease.OutQuad);
        }

        if (viesync <= 0 || cantbeswappedanymore) yield break;

        // A referee's word that it is gone often comes a frame before its own gesture ends: the wave is seen all the same.
        var onde = place + (vole ? new Vector2(0, hauteurDeVol + 0.5f) : new Vector2(Sens * 0.35f, 1.38f));
        ControllerCombat.PopuneOnde(onde, SizeFruit * 1.35f, vole, _isLeft);
        if (EstLa) Transformer(num);
    }

    private void Transformer(int num)
    {
        var pouvoir = monFruit.Pouvoir<PouvoirMorphing>();
        ControllerCombat.RepousseUniteDevant(
            _isLeft, DistanceParcourueX, pouvoir.explosion_zone, pouvoir.pourcentage_recul_air, pouvoir.pourcentage_recul_terre,
            pouvoir.duree_etourdissement, FloorFruit);
        AmenerPlusTard(0.25f, num, PlaceSurLaVoie - 0.15f, DistanceParcourueY, typeFruit: 1);
        CantRepositionne = false;
        Remplacer();
    }
}
