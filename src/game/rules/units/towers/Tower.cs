using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Net;
using Pellomar.Game.Params;

namespace Pellomar.Game.Units;

/// <summary>
/// One of the three towers of a side. It rolls in from behind, cannot be hurt before it is there, and knows no effects. Its fall is
/// worth a star, and brings the next one.
/// </summary>
public abstract partial class Tower : Fruit_Distance_Degats
{
    private const float GroundHeight = 0.31f;
    private float PrctAvancementMax = 6;
    private bool CanGo;
    private bool PlacementFini;

    /// <summary>Shared by all towers. Motions of the parts can be added to them before the first one is seen.</summary>
    public static IReadOnlyDictionary<string, Clip> Clips { get; } = FruitKind.CreateClips(0.42f);

    protected new ITowerView? View => base.View as ITowerView;

    /// <summary>1, 2, and 3 for the king.</summary>
    protected abstract int NumEtoile { get; }

    private bool IsQueen => NumEtoile == 3;

    protected bool CanAttackAvancement { get; private set; }

    private float MaxAvancement => PrctAvancementMax / 100 * TailleMap;

    protected Tower()
    {
        IsTower = true;
        CantBeMoved = true;
        CantBeHealed = true;
        CantBeTargettedByHypnose = true;
        SizeFruitOriginal = 0.75f;
    }

    /// <summary>The tower of that number, 1 to 3; null for any other.</summary>
    public static SceneObject? Create(bool isleft, int num)
    {
        Tower? tower = num switch
        {
            1 => new TowerBase(),
            2 => new TowerMedium(),
            3 => new TowerKing(),
            _ => null,
        };
        if (tower is null) return null;

        var thing = new SceneObject($"Tower_{num}")
        {
            new Collider(2.7f, 4.4f) { Offset = new(0, 2.2f) },
            new Animator(Clips),
            tower,
            new SceneObject("eyes") { new Collider(), new Targetting_Distance { CanTargetBoth = tower is TowerKing } },
        };
        Views.Factory?.AddTowerView(thing, isleft, num);
        return thing;
    }

    /// <summary>The tower comes out of the ground; the king is too tall for that.</summary>
    protected override void SpecialPop(ref float posx, ref float posy)
    {
        if (!IsQueen) posy = -0.51f;
    }

    protected override void Initafter()
    {
        var stats = ParamsJeu.GetModelTourByNum(NumEtoile, Math.Max(1, GetLvl));
        monFruit.vie = PartieController.GetTowerLife(stats.pv, _isLeft);
        monFruit.attaque_fequence = stats.frequence;
        monFruit.attaque_degat = stats.degat;
        monFruit.attaque_distance = stats.portee;
        monFruit.attaque_zone = stats.degat_zone;
        monFruit.vitesse = stats.vitesse;
        PrctAvancementMax = stats.pourcif_map;
        DegatsExplosionFinale = (int)stats.degat_mort;
        if (_isLeft) ControllerCombat.floorJ1 = FloorFruit;
        else ControllerCombat.floorJ2 = FloorFruit;

        // Only the first one waits for somebody to come.
        CanGo = NumEtoile > 1;
        if (!CanGo) Run(CheckGo());
    }

    /// <summary>A tower that has left its start no longer waits for an enemy.</summary>
    public override void SyncFromPop(InfoAbsIA infos)
    {
        CanGo |= infos.posx > DistanceParcourueX;
        CanAttackAvancement = infos.posx >= MaxAvancement;
        base.SyncFromPop(infos);
    }

    private IEnumerator<Wait> CheckGo()
    {
        while (!IsEnemyOnMyFloor()) yield return Wait.For(0.2f);

        MapController.CallEmoteMyrtille(_isLeft, MyrtilleBordure.TowerArrived);
        yield return Wait.For(0.825f);
        CanGo = true;
    }

    private bool IsEnemyOnMyFloor()
    {
        // A fighter without a number is one that the server has not confirmed: the server's own tower does not see it yet either.
        foreach (var unit in ControllerCombat.Units(!_isLeft))
            if (unit is not (Fruit_Cactus or { syncid: -1 }) && unit.FloorFruit == FloorFruit) return true;

        return false;
    }

    protected override void Walk()
    {
        PlayAnimation(AnimationStates.Idle);
        View?.AimAt(null);
        if (!CanGo) return;

        var place = MaxAvancement;
        CanAttackAvancement = DistanceParcourueX >= place;
        TargetCollider.Owner.Active = CanAttackAvancement;
        if (CanAttackAvancement) return;

        if (DistanceParcourueY < GroundHeight)
            _distanceParcourue.Y += Time.Delta * 1.055f * Math.Max(0.75f, Math.Abs(DistanceParcourueY - GroundHeight) * 0.65f);
        _distanceParcourue.X += (PartieController.TimeSoonOver ? 1.95f : 1.5f) * Time.Delta * Math.Max(
            0.85f, Math.Abs(DistanceParcourueX - place) * 1.35f);
        _setPosition();
    }

    protected override void BehaviourFruit()
    {
        PlacementFini |= DistanceParcourueX > MaxAvancement * (Quillvexs_Client.type_de_partie == TypeDePartie.tutoriel ? 0.8f : 0.92f);
        base.BehaviourFruit();
    }

    /// <summary>No effect lasts on a tower.</summary>
    protected override void GestionEtats() => PurifyMeLord();

    protected override void InviMoi() { }

    protected override void ImmuMoi() { }

    public override void Hit(int Degats_Recus, int pouvoirID = -1, int Level = -1, int idProj = -1, int IDFrom = -1)
    {
        if (PlacementFini) base.Hit(Degats_Recus, pouvoirID, Level, idProj, IDFrom);
    }

    protected override void ChangeToLoading_Attack()
    {
        if (CanAttackAvancement) base.ChangeToLoading_Attack();
    }

    protected override void ChangeStateToFighting()
    {
        if (CanAttackAvancement) base.ChangeStateToFighting();
    }

    protected override bool CheckIfTargetTooNearAndNotSameStage
    {
        get
        {
            if (Cible is null) return false;

            var ahead = DistanceTo(Cible);
            return ahead is >= -2.35f and <= TailleMap && (Math.Abs(ahead) >= 0.25f || !Cible.isaerien);
        }
    }

    protected override void UpdatesEtatsAttaques()
    {
        if (Cible is not { } target || target.FloorFruit != FloorFruit) PerteDeLaCible();
        else View?.AimAt(target.Owner.WorldPosition + new Vector2(0, 0.75f));
    }

    protected override void ChangeMoiDeBord() { }
}
