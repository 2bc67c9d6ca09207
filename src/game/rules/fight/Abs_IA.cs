using System.Globalization;
using Pellomar.Game.Flow;
using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Game.Fight;

/// <summary>
/// Every fighter on the field: those of cards, those called by others, towers and mines. It decides by itself, asks the match
/// (<see cref="MultiplayerEventsManager"/>) and does what the match answers. Fighters are used again after their death: each life starts
/// from the template's values.
/// </summary>
public abstract partial class Abs_IA : SyncableMobel
{
    /// <summary>The length of a lane.</summary>
    public const float TailleMap = 14;

    public const string TagJ1 = "fruitj1";
    public const string TagJ2 = "fruitj2";

    /// <summary>Fighters may walk; otherwise they stand as if turned to stone.</summary>
    public static bool canMove
    {
        get;
        set
        {
            field = value;
            foreach (var unit in ControllerCombat.UnitsJ1.Concat(ControllerCombat.UnitsJ2))
                if (unit._anim is { } anim) anim.Enabled = value;
        }
    } = true;

    // Set by the template of its kind.
    public float SizeFruitOriginal { get; set; } = 1;

    /// <summary>One of the three towers of a side.</summary>
    public bool IsTower { get; init; }
    public bool CantBeHealed { get => field || isMorphed; set; }
    public bool CantBeMoved { get => field || isCarriedOff; set; }

    /// <summary>A push stuns it no longer than the push lasts.</summary>
    public bool CantBeParalyzed { get; set; }

    /// <summary>Only flyers see it from afar; by touch, only a rule with <see cref="ContactRule.CanBeBuried"/> takes it.</summary>
    public bool CantBeTargettedByFloor { get; set; }
    public bool CantBeTargettedByHypnose { get; set; }
    public bool cantbeInvincible { get; set; }
    public bool CantSwappeEtage { get; set; }

    /// <summary>How far it walks, the floor of the enemy's towers included.</summary>
    public float MaxParcours { get; set; } = 14.75f;
    public float MaxDistanceOtherSide { get; set; } = 9.7f;

    /// <summary>The reach of its arms.</summary>
    public float MaxDist { get; set; } = 3;

    // Set when it comes onto the field.
    public ModelFruit monFruit { get; private set; } = null!;

    /// <summary>0 for the side of the player at this device, 1 for the other.</summary>
    public int Player { get; private set; }
    public int syncid { get; set; }

    /// <summary>The play that brought it, and its place among those of the same play: -1 for the first.</summary>
    public int IDAction { get; set; }
    public int IDGroupe { get; set; }
    public int IdGrp { get; private set; }
    public int NumTour { get; set; }

    /// <summary>Brought without a card, as by another fighter or a spell: it stands there at once.</summary>
    public bool Reinvoc { get; set; }
    public bool InGroupe { get; set; }

    /// <summary>The fighter may act; before that, only its shape is there.</summary>
    public bool Initialized { get; private set; }
    public bool isMorphed { get; private set; }
    public bool SoyunHypnotizado { get; private set; }
    public Abs_IA? Cible { get; set; }

    /// <summary>Along the lane from the own side's end (x) and across it (y).</summary>
    protected Vector2 _distanceParcourue;

    protected Animator? _anim { get; private set; }

    /// <summary>Its view. Null in headless matches: no rule may ask it anything.</summary>
    public IFruitView? View { get; private set; }

    public bool _isLeft => Player == 0;
    public bool _isRight => Player == 1;
    public int NumFruit => monFruit?.num ?? -1;
    public int GetLvl => monFruit.Level;
    public int GetIDTemporaire => monFruit.ID_Temporaire;
    public int viesync { get => monFruit.vie; set => monFruit.vie = value; }
    public bool isaerien => monFruit.Etage == ParamsJeu.EtageFruit.CIEL;
    public bool canAerien => monFruit.CanAerien;
    public bool IsTowerShooter => monFruit.attaque_type == ParamsJeu.AttaqueType.TOUR;
    public bool isHealer => monFruit.attaque_degat < 0;
    public bool isAHealer => AI_brain.whoAmI(NumFruit) == AI_brain.type_Unite.Soigneur;
    public bool _isDistance => monFruit.attaque_distance >= 1;
    public AI_brain.type_Unite WhatAmI => AI_brain.whoAmI(monFruit.num);
    public bool PasMechant => WhatAmI is AI_brain.type_Unite.Pampi or AI_brain.type_Unite.Soigneur or AI_brain.type_Unite.Invocateur;
    public int Puissance => SuperHeroed ? (int)(monFruit.attaque_degat * valueBonusDegat) : monFruit.attaque_degat;
    public float DistanceParcourueX => _distanceParcourue.X;
    public float DistanceParcourueY => _distanceParcourue.Y;
    public bool isOutMap => _distanceParcourue.X is <= -2 or > 15;

    /// <summary>Its place on the lane as the other side counts.</summary>
    public float GetDistanceXInverse => TailleMap - _distanceParcourue.X;
    public float SizeFruit => SizeFruitOriginal * PartieController.SizeGlobale;
    public Floor FloorFruit { get; protected set; }
    public bool isFullLife => monFruit.vie >= monFruit.Vie_Initiale_fruit;
    public float getPourcentHP => (float)monFruit.vie / monFruit.Vie_Initiale_fruit;
    public float WorldX => Owner.WorldPosition.X;

    /// <summary>1 when it walks to the right, -1 to the left.</summary>
    public float Direction => _isLeft ? 1 : -1;

    /// <summary>It is on the floor where the enemy's towers stand.</summary>
    public bool NotMyFloor => FloorFruit == ControllerCombat.FloorOfTowers(!_isLeft);

    public override string ToString() => monFruit is null ? Owner.Name : string.Create(CultureInfo.InvariantCulture,
        $"{Owner.Name} num :{NumFruit} istower :{IsTower} Isleft :{_isLeft} distance parcourue : {DistanceParcourueX} état : {_etat}"
        + $" avancement : {(int)(DistanceParcourueX / TailleMap * 100)}% etage : {monFruit.Etage} can aerien ?{canAerien}"
        + $" id temporaire : {GetIDTemporaire} is aerien ?{isaerien} size : {SizeFruit} floor : {FloorFruit}"
        + $" tempsSpawn :{monFruit.temps_spawn} sync id :{syncid}");
}
