namespace Pellomar.Game.Fight;

/// <summary>What only some fighters tell their picture: the signs by which the player reads their tricks.</summary>
public interface IAbilityView
{
    /// <summary>Where its weapon points, in degrees above straight ahead.</summary>
    void SetAimAngle(float angle);

    /// <summary>A still drawing in place of the moving one.</summary>
    void ShowStill(bool isStill);

    /// <summary>The fighter leaves the ground; its shadow stays there.</summary>
    void TakeOff();

    /// <summary>Its boomerang is in its hand, or on its way.</summary>
    void ShowBoomerang(bool inHand);

    /// <summary>A spell slides off.</summary>
    void ShowResistance();

    /// <summary>Lightning from it to another.</summary>
    void ShootLightning(Abs_IA target);

    /// <summary>Its blast, that far ahead of it.</summary>
    void Explo(float ahead, float size);

    /// <summary>How far the next nectar is, from 0 to 1; null hides the sign.</summary>
    void MonElixir(float? progress);

    void NectarPlusUn();

    /// <summary>How far the next song is; from 1 on it is ready.</summary>
    void Micro(float charge);

    /// <summary>The beam that calls a saucer.</summary>
    void RayonDetresse();

    /// <summary>The bolt that calls a thundercloud.</summary>
    void FoudreZeusFX();
}
