namespace Pellomar.Game.Fight;

/// <summary>What a fighter tells its picture. Nothing here may change the course of a match.</summary>
public interface IFruitView : IAbilityView
{
    int SortingOrderFruit { get; set; }

    void Prepare(Abs_IA unit);
    void EffectCantSpawn();
    void EffectCanSpawn();
    void PopSpawnFX();
    void CountDown(float seconds);

    void GestionAffichageBarreDeVie();
    void Degat_Subit(bool poison, bool isQuiet);
    void Soin_subit();
    void DoWhiteTint();
    void Show(Status status, bool isActive);

    void DoFxCoupSurFruit();
    void PopMomoOnMe(KindOfMomoma word, float height = 1);
    void PopUnPoufSurMoi(float size);
    void PopunGrosCoeur();
    void PopunSide(bool arrives);
    void StrikeWithLightning();

    void Burst();

    /// <param name="onLanded">Called for each piece of it that lands.</param>
    void Fall(Action onLanded);
}

/// <summary>What a tower tells its picture.</summary>
public interface ITowerView : IFruitView
{
    /// <summary>Turns its weapon to a point of the world, or back to rest.</summary>
    void AimAt(Vector2? target);
    void ShowHealingRay(Abs_IA? target);
    void ThrowStar(int number);

    /// <summary>The figure on top falls and bursts.</summary>
    void killfruit();

    /// <summary>The queen hangs in the air, falls, and stays crying on the ground.</summary>
    void Dethrone(float wait, float fall);

    /// <summary>Only its ruins are left.</summary>
    void DisableTour();
}

/// <summary>What a shot tells its picture.</summary>
public interface IShotView
{
    void Launch();

    /// <summary>The shot has struck.</summary>
    void Burst();

    /// <summary>Its flight is over, with or without a strike.</summary>
    void Finish();
}

/// <summary>What a power's object tells its picture.</summary>
public interface IHazardView
{
    /// <summary>One dart, arrow or bolt.</summary>
    void Shoot();
    void ShowBeam(bool isOn);
    void Rise(float height);

    /// <summary>Turns it like a wheel that covers this many units a second.</summary>
    void Spin(float speed);

    /// <summary>What appears in the air has none at first.</summary>
    void ShowShadow();
    void Fade(float alpha, float duration, float? from = null);
}
